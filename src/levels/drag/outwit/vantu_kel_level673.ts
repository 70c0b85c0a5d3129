import {
  audio,
  burst,
  clamp,
  type Node,
  needs,
  node,
  type Picture,
  pics,
  picture,
  point,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { squash } from '#gestures';
import { BagDrag, level } from '#level';
import { Friend, friend } from '#puppet';
import { farm, groundShadow, paint, painting, remark, speakUp, square, wood } from '#scenery';
import { drag, tap, wait } from '#solving';

const FIRST_EGG = 2;
const CHICK = 3;
/** From the hen's middle to her beak. */
const BEAK = { x: 0, y: 75 };
const GROUND = -458;

/** The hen knocks at three eggs, and only one holds a chick. The list holds the hen, her beak and the eggs. */
export class vantu_kel_level673 extends BagDrag {
  bagArraySpriteFrame!: Picture[];
  hen = needs(Friend);
  reminder!: Node;
  /** Explains why a second egg stays shut. */
  excuse!: Node;
  shadow!: Node;
  private readonly finshArr = [0, 0, 0];
  /** One drag opens one egg: the first shut one that the beak touches. */
  private pecked: number | null = null;
  /** True once the same drag has reached another egg that is still shut. */
  private isOverdoing = false;

  protected get answer() {
    return CHICK;
  }

  protected canMove(index: number) {
    return index === 0;
  }

  protected pressed(index: number) {
    super.pressed(index);
    this.reminder.active = this.excuse.active = false;
    this.swell(this.bagArray[index]!, index);
  }

  protected moved(index: number, touch: Touch) {
    super.moved(index, touch);
    const beak = this.bagArray[1]!;
    beak.position = point.add(this.bagArray[0]!.position, BEAK);
    this.shadow.x = beak.x;
    // the probe reaches a quarter of its width to the left, and half of it to the right
    const middle = { x: beak.x + beak.width / 8, y: beak.y };
    const probe = { width: (beak.width * 3) / 4, height: beak.height };
    const egg = this.finshArr.findIndex((isOpen, i) => !isOpen && this.meets(FIRST_EGG + i, middle, probe, 1 / 2));
    if (egg < 0) return;
    this.pecked ??= egg;
    if (egg === this.pecked) this.crack(egg);
    else this.isOverdoing = true;
  }

  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.bagArray[index]!;
    this.shrink(node, index);
    if (index === 0) this.flutterDown(node);
    if (this.isOverdoing) this.say(this.excuse);
    this.pecked = null;
    this.isOverdoing = false;
    if (travel >= 1) return;
    if (!this.isFinsh) this.say(this.reminder);
    this.onBtn({ node }, index);
  }

  protected solved() {
    const chick = this.bagArray[CHICK]!;
    const mother = this.bagArray[0]!;
    const besideHer = { x: mother.x + (mother.x > 0 ? -1 : 1) * 160, y: GROUND + 90 };
    tween(chick.child(0)!)
      .jump(0.8, point.sub(besideHer, chick.position), 120, 1)
      .call(() => burst(this.node, 'hearts', besideHer));
    this.playRightAction(this.node, point.add(chick.position, { x: 100, y: -50 }));
  }

  private say(bubble: Node) {
    this.reminder.active = this.excuse.active = false;
    bubble.x = clamp(this.bagArray[0]!.x, EGG_X[0]!, EGG_X.at(-1)!);
    speakUp(bubble);
  }

  /** The hen lands on the ground again, so that neither she nor her beak covers an egg. */
  private flutterDown(hen: Node) {
    const x = clamp(hen.x, EGG_X[0]!, EGG_X.at(-1)!);
    const ground = { x, y: this.initPos[0]!.pos.y };
    tween(hen).to(0.4, ground);
    this.bagArray[1]!.position = point.add(ground, BEAK);
    tween(this.shadow).to(0.4, { x });
  }

  private crack(egg: number) {
    const target = this.bagArray[FIRST_EGG + egg]!;
    const content = target.child(0)!;
    content.get(Sprite)!.picture = this.bagArraySpriteFrame[egg]!;
    target.width = content.width;
    this.finshArr[egg] = 1;
    this.isFinsh = this.finshArr.every(Boolean);
    this.clickMusic();
    audio.effect(sound('crunch'));
    squash(content, 0.3);
    burst(this.node, 'dust', target.position);
    this.hen.feel(FIRST_EGG + egg === CHICK ? 'love' : 'surprise', 1.5);
  }
}

const { block, bothSides, dome, edged, line, outlined, polygon, row } = paint;
const SHELF = 50;
const EGG_X = [-225, 0, 225];
const coop = painting('coop', { y: SHELF }, [
  edged(bothSides(block(330, -330, 28, 340, '#CFA572', 6)), block(0, 0, 700, 280, '#C99B66')),
  row(3, 225, x => block(x, 0, 204, 256, '#A87C50', 14)),
  edged(polygon('#E8937C', -372, 266, 372, 266, 330, 346, -330, 346), block(0, -26, 730, 30, wood, 10)),
]);
const nests = painting(
  'nests',
  { y: SHELF + 50 },
  row(3, 225, x => [
    outlined(dome(x, 0, 200, -50, '#F5D77A')),
    row(5, 32, (dx, i) => line('#D1A94A', 5, x + dx - 10, -12 - (i % 2) * 12, x + dx + 12, -20)),
  ]),
);
const eggs = EGG_X.map((x, i) =>
  node(`egg ${i + 1}`, { x, y: SHELF + 120, width: 140, height: 170 }, picture('content', 'egg', square(0, 0, 190))),
);
const hen = friend(
  'mother',
  { animal: 'hen', wears: 'apron', feels: 'think', reacts: true, shadow: false },
  { y: -195, size: 390 },
);
const body = node('hen', { x: -150, y: -265, width: 220, height: 390 }, hen);
const shadow = groundShadow(-150, GROUND, 190);
const beak = node('beak', square(-150, -265 + BEAK.y, 60));
const BUBBLE = { y: 30, width: 290, height: 110 };
const reminder = remark('reminder', '先让我把三个蛋都啄一啄！', BUBBLE, 'below');
const excuse = remark('excuse', '飞一次只能啄一个！', BUBBLE, 'below');

export default level(
  vantu_kel_level673,
  '小鸡躲在哪个蛋里？',
  {
    bagArray: [body, beak, ...eggs],
    bagArraySpriteFrame: pics('socks', 'hatching-chick', 'soccer-ball'),
    hen,
    reminder,
    excuse,
    shadow,
  },
  farm({ variant: 7, bare: true, sunless: true }),
  coop,
  ...eggs,
  nests,
  shadow,
  beak,
  body,
  reminder,
  excuse,
);

export const solve = [
  ...EGG_X.flatMap(x => [drag('hen', { through: [[x, -200]], to: [x, 60] }), wait(0.5)]),
  tap('egg 2'),
];
export const wrong = [tap('egg 2')];
