/*
 * Two bananas are dragged into two boxes, and the level is decided once both boxes are full. The
 * big banana in the first box wins: after a pause it is swapped for a peeled one with a tiny
 * fruit, and the big monkey laughs. The other way round, both bananas glide back and can be
 * dragged again. `pairData` holds the state: it says which boxes are taken, which bananas are
 * locked, and when to judge. Boxes, monkeys and `pairData` share one index, so their order must
 * agree.
 */
import { audio, label, type Node, needsAll, node, pic, picture, sound } from '#engine';
import { endsUp, showInstead } from '#finale';
import { squash } from '#gestures';
import { closeWithPicture, level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { coral, forest, groundShadow, paint, painting, remark, saying, sky, speakUp, white, wood } from '#scenery';
import { drag } from '#solving';
import { BlankLevel, glide, isInside, land, startPositions } from './BlankLevel';

const END_HOLD = 2.5;
const RETURN_SECONDS = 0.25;

/** Fair shares, as the little monkey sees them: the big banana is "mine". It is mostly peel. */
export class vantu_kel_level_6 extends BlankLevel {
  bigBanana!: Node;
  smallBanana!: Node;
  /** "Mine" and "Yours". */
  containerNode!: Node[];
  endWordNode!: Node;
  /** Who waits behind each box. */
  monkeys = needsAll(Friend);
  claim!: Node;
  /** What is in the big banana. */
  peeled!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 0, front: false, open: true };
  protected override wrongForm: WrongForm = { form: 'shrinking' };
  /** The banana in each box. */
  private pairData: (Node | null)[] = [null, null];
  /**
   * An empty map until the bananas are there; `onLoad` fills it.
   */
  private starts = startPositions([]);

  override onLoad() {
    this.starts = startPositions([this.bigBanana, this.smallBanana]);
    for (const banana of this.starts.keys()) {
      this.offer(banana, {
        // A banana that lies in a box stays locked, so a first choice can't be changed before the
        // second is made.
        when: () => !this.pairData.includes(banana),
        // A full box is passed over, so a banana dropped on it counts as dropped beside the boxes.
        blank: () => this.containerNode.find((box, i) => !this.pairData[i] && isInside(banana, box)),
        dropped: box => this.judgeResult(banana, box),
      });
    }
  }

  private judgeResult(banana: Node, box?: Node) {
    // Dropped beside the boxes, a banana jumps straight to its start and `pairData` stays as it
    // was.
    banana.position = box ?? this.starts.get(banana)!;
    if (!box) return;
    const index = this.containerNode.indexOf(box);
    this.pairData[index] = banana;
    land(banana);
    // The feeling depends on the size of the banana alone, not on whether the choice is right: the
    // big monkey is sad about the small banana even when that wins.
    this.monkeys[index]!.feel(banana === this.bigBanana ? 'amazed' : 'sad', 1.5);
    if (!this.pairData.every(Boolean)) return;
    // One look is enough: both boxes are full and no banana can be in two, so the big one in box 0
    // means the small one is in box 1.
    if (this.pairData[0] === this.bigBanana) this.winOnce(() => this.share());
    else this.takeBack();
  }

  private share() {
    closeWithPicture(this.endWordNode, END_HOLD);
    this.after(1.8, () => {
      const [little, big] = this.monkeys;
      // The peeled banana was built at the place of box 0, where the winning big banana lies, so
      // the swap happens on the spot.
      showInstead(this.bigBanana, this.peeled);
      squash(this.peeled, 0.3);
      audio.effect(sound('pop'));
      little!.feel('surprise').act('stand');
      big!.feel('laugh').act('laugh');
    });
  }

  private takeBack() {
    this.gameError(this.containerNode[0]!.position);
    const [little, big] = this.monkeys;
    little!.feel('angry', 1.5).act('stomp', 1.5);
    big!.feel('sad', 1.5);
    speakUp(this.claim);
    // Emptied only when the small banana has arrived. Until then both count as placed, which keeps
    // them from being dragged out of their glide. They take the same time, so one callback does
    // for both.
    const empty = () => void (this.pairData = [null, null]);
    for (const [banana, start] of this.starts) {
      glide(banana, start, banana === this.smallBanana ? empty : undefined, RETURN_SECONDS);
    }
  }
}

const { arc, at, block, curve, dome, edged, line, outlined, oval, polygon, row } = paint;
const BARK = '#A9744A';
const PLATES = [-185, 175];
const PLATE_Y = -190;

const stump = (x: number, words: string) =>
  painting(
    'stump',
    { x, y: -470 },
    [
      outlined(polygon(BARK, -168, 0, 168, 0, 146, 50, 146, 220, -146, 220, -146, 50), oval(0, 220, 292, 100, wood)),
      row(4, 76, (each, i) => line('#8A5A36', 5, each, 16 + (i % 2) * 14, each, 150)),
      outlined(block(0, 50, 210, 84, '#FFF6E3', 14)),
    ],
    label('owner', words, { y: 92 }, { size: 52 }),
  );
/**
 * The area that takes a banana, 320 by 380, is much taller than the painted plate, so a drop
 * somewhat above it still counts.
 */
const plates = PLATES.map((x, i) =>
  painting(`box ${i}`, { x, y: PLATE_Y, width: 320, height: 380 }, [
    outlined(oval(0, -44, 290, 96, white)),
    curve(sky, 8, arc(0, -44, 112, 30, 0, 360)),
  ]),
);
const swag = arc(0, 560, 560, 160, 180, 360);
/**
 * Two short stalks and the swag, with a leaf on every second point; `i % 4` tilts these leaves in
 * turn to -60 and 50.
 */
const liana = painting('liana', {}, [
  [-96, 42].map(x => line('#4E8F4A', 9, x, 406, x, 340)),
  curve('#4E8F4A', 20, swag),
  swag.map(({ x, y }, i) => i % 2 === 0 && at(x, y, edged(oval(0, 30, 36, 70, '#7CC576')), 1, i % 4 ? 50 : -60)),
]);
const bigBanana = picture('big banana', 'whole-banana', { x: -200, y: 258, width: 260, height: 177, anchorY: 0.4 });
const smallBanana = picture('small banana', 'whole-banana', { x: -10, y: 305, width: 132, height: 90, anchorY: 0.5 });
/**
 * Inactive until `share` puts it in place of the big banana.
 */
const peeled = node(
  'peeled banana',
  { x: PLATES[0], y: PLATE_Y, active: false },
  picture('peel', 'banana-peel', { y: 30, width: 248, height: 215, angle: 180 }),
  painting('tiny fruit', { y: 50 }, [outlined(dome(0, 0, 46, 62, '#FFF6DC')), line('#E8D3A0', 5, 0, 16, 0, 38)]),
);
const claim = remark('claim', '大的归我！', { x: -190, y: 170, width: 270, height: 84 }, 'below');
/**
 * The little monkey must come first: it belongs to box 0 and to the stump marked "mine".
 */
const monkeys = [
  friend(
    'little monkey',
    { animal: 'monkey', wears: 'starShirt', color: coral, feels: 'sly', holds: pic('cutlery') },
    { x: -185, y: -280, size: 380 },
    endsUp('laugh', 'cheer'),
  ),
  friend(
    'big monkey',
    { animal: 'monkey', fur: '#6F6670', wears: 'braces', feels: 'yum', looks: 'left' },
    { x: 185, y: -420, size: 740 },
    endsUp('cry', 'cry'),
  ),
];
const caption = label('words', '大的归我，小的归你！', { width: 370, height: 120 }, { size: 32, wraps: true });
const endWordNode = node(
  'end',
  { opacity: 0 },
  saying('boast', { x: -160, y: 240, width: 400, height: 130 }, { tail: -10 }, caption),
);

/**
 * Later nodes lie over earlier ones, so the stumps hide the monkeys' lower halves and the bananas
 * stay on top of the plates.
 */
export default level(
  vantu_kel_level_6,
  '把香蕉分一分。',
  { bigBanana, smallBanana, containerNode: plates, endWordNode, monkeys, claim, peeled },
  forest({ variant: 0, horizon: -230, tone: 'mint' }),
  liana,
  ...monkeys,
  ...PLATES.map(x => groundShadow(x, -470, 370)),
  stump(PLATES[0]!, '我的'),
  stump(PLATES[1]!, '你的'),
  ...plates,
  bigBanana,
  smallBanana,
  peeled,
  claim,
  endWordNode,
  rightMark({ y: -100 }),
);

export const solve = [drag('big banana', { to: 'box 0' }), drag('small banana', { to: 'box 1' })];
export const wrong = [drag('small banana', { to: 'box 0' }), drag('big banana', { to: 'box 1' })];
