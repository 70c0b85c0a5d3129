import { label, type Node, needsAll, node, picture, shape } from '#engine';
import { endsUp } from '#finale';
import { closeWithPicture, level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { beach, coral, groundShadow, saying } from '#scenery';
import { drag } from '#solving';
import { BlankLevel, glide, isInside, land, startPositions } from './BlankLevel';

const END_HOLD = 2.5;
const RETURN_SECONDS = 0.25;

/** Fair shares, as the little monkey sees them: the big banana is "mine". */
export class vantu_kel_level_6 extends BlankLevel {
  bigBanana!: Node;
  smallBanana!: Node;
  /** "Mine" and "Yours". */
  containerNode!: Node[];
  endWordNode!: Node;
  /** Who waits behind each box. */
  monkeys = needsAll(Friend);
  protected override winTimes = { start: 0.2, before: 0.2, after: 0, front: false, open: true };
  protected override wrongForm: WrongForm = { form: 'shrinking' };
  /** The banana in each box. */
  private pairData: (Node | null)[] = [null, null];
  private starts = startPositions([]);

  onLoad() {
    this.starts = startPositions([this.bigBanana, this.smallBanana]);
    for (const banana of this.starts.keys()) {
      this.offer(banana, {
        when: () => !this.pairData.includes(banana),
        blank: () => this.containerNode.find((box, i) => !this.pairData[i] && isInside(banana, box)),
        dropped: box => this.judgeResult(banana, box),
      });
    }
  }

  private judgeResult(banana: Node, box?: Node) {
    banana.position = box ?? this.starts.get(banana)!;
    if (!box) return;
    const index = this.containerNode.indexOf(box);
    this.pairData[index] = banana;
    land(banana);
    this.monkeys[index]!.feel(banana === this.bigBanana ? 'love' : 'sad', 1.5);
    if (!this.pairData.every(Boolean)) return;
    if (this.pairData[0] === this.bigBanana) this.winOnce(() => closeWithPicture(this.endWordNode, END_HOLD));
    else this.takeBack();
  }

  private takeBack() {
    this.gameError(this.containerNode[0]!.position);
    this.monkeys[0]!.feel('angry', 1.5).act('stomp', 1.5);
    const empty = () => void (this.pairData = [null, null]);
    for (const [banana, start] of this.starts) {
      glide(banana, start, banana === this.smallBanana ? empty : undefined, RETURN_SECONDS);
    }
  }
}

const crates = ['我的', '你的'].map((words, i) =>
  picture(
    `box ${i}`,
    'banana-crate',
    { x: i ? 175 : -175, y: -140, width: 250, height: 240 },
    label('owner', words, { y: -84 }, { size: 44 }),
  ),
);
const bigBanana = picture('big banana', 'whole-banana', { x: -120, y: -400, width: 260, height: 177, anchorY: 0.4 });
const smallBanana = picture('small banana', 'whole-banana', { x: 160, y: -425, width: 132, height: 90, anchorY: 0.3 });
const monkeys = [
  friend(
    'little monkey',
    { animal: 'monkey', wears: 'starShirt', color: coral, feels: 'sly', hands: 'hips' },
    { x: -175, y: -120, size: 330 },
    endsUp('laugh', 'cheer'),
  ),
  friend(
    'big monkey',
    { animal: 'monkey', fur: '#6F6670', wears: 'braces', feels: 'yum', looks: 'left' },
    { x: 190, y: -220, size: 620 },
    endsUp('cry', 'cry'),
  ),
];
const caption = label('words', '大的归我，小的归你！', { width: 340, height: 120 }, { size: 32, wraps: true });
const endWordNode = node(
  'end',
  { opacity: 0 },
  saying('boast', { x: -165, y: 335, width: 390, height: 150 }, { tail: -10 }, caption),
);

export default level(
  vantu_kel_level_6,
  '把香蕉分一分。',
  { bigBanana, smallBanana, containerNode: crates, endWordNode, monkeys },
  beach({ variant: 0, time: 'dusk', horizon: -40 }),
  ...monkeys,
  ...[-175, 175].map(x => groundShadow(x, -256, 290)),
  ...crates,
  shape('mat', { y: -432, width: 620, height: 110 }, { form: 'circle', fill: '#9CCB6B', line: '#7DAE55' }),
  bigBanana,
  smallBanana,
  endWordNode,
  rightMark({ y: -360 }),
);

export const solve = [drag('big banana', { to: 'box 0' }), drag('small banana', { to: 'box 1' })];
export const wrong = [drag('small banana', { to: 'box 0' }), drag('big banana', { to: 'box 1' })];
