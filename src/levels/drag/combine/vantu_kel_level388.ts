import {
  audio,
  backOut,
  burst,
  copy,
  type Node,
  needs,
  node,
  picture,
  point,
  random,
  sound,
  type Touch,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { squash } from '#gestures';
import { BagDrag, level } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  desert,
  groundShadow,
  ink,
  paint,
  painting,
  pink,
  square,
  standingAt,
  WINDOW,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

const GROWTH = 0.1;
/** How much a cloud's picture grows, beyond `GROWTH`, for each cloud inside it. */
const SWELL = 0.2;
/** Further right, the edge of the screen would cut the right mark. */
const RIGHTMOST_MARK = 280;
const GROUND = -460;
const SKY = '#8FD0F2';

/** None of the four clouds is the biggest: push them all into one. */
export class vantu_kel_level388 extends BagDrag {
  gardener = needs(Friend);
  raindrop!: Node;
  protected override reach = { low: -400, high: 350 };
  umbrella!: Node;
  private finshNum = 0;
  /** How many other clouds each cloud holds. */
  private readonly swallowed = new Map<Node, number>();

  override onLoad() {
    super.onLoad();
    this.finshNum = this.bagArray.length;
  }

  protected canMove(index: number) {
    return this.bagArray[index]!.active;
  }

  protected pressed(index: number) {
    this.raise(index);
  }

  protected moved(index: number, touch: Touch) {
    const cloud = this.bagArray[index]!;
    if (!point.length(this.carry(index, touch))) return;
    const met = this.bagArray.findIndex((_, i) => i !== index && this.meets(i, cloud.position, cloud, 1 / 2, 1 / 8));
    if (met < 0) return;
    this.merge(this.bagArray[Math.min(index, met)]!, this.bagArray[Math.max(index, met)]!);
    if (--this.finshNum > 1) return;
    this.isFinsh = true;
    this.isMoving = false;
    this.onBtn({ node: cloud }, 0);
  }

  protected released(index: number, _touch: Touch, travel: number) {
    if (travel < 1) this.onBtn({ node: this.bagArray[index]! }, index);
    this.lower(index);
  }

  override onBtn(event: { node: Node }, index: number | string) {
    if (this.isFinsh) super.onBtn(event, index);
    else this.playWrongAction(event.node, { x: -50, y: 0 });
  }

  protected solved() {
    const { x, y } = this.target;
    this.playRightAction(this.node, { x: Math.min(x + 120, RIGHTMOST_MARK), y: y - 140 });
    this.gardener.feel('laugh');
    tween(this.umbrella).show().to(0.3, { scale: 1 }, backOut);
    tween(this.target).to(0.6, { x: 40, y: 170 }, backOut);
    audio.effect(sound('splash'));
    this.every(0.03, () => this.rain(), 150);
    playFinale(this.node);
  }

  private merge(small: Node, big: Node) {
    const inside = (this.swallowed.get(big) ?? 0) + (this.swallowed.get(small) ?? 0) + 1;
    this.swallowed.set(big, inside);
    small.active = false;
    tween(big.child('vapour')!).to(0.3, { scale: 1 + SWELL * inside }, backOut);
    tween(big).by(0.2, { scale: GROWTH });
    squash(big.find('vapour/puff')!, 0.25);
    burst(this.node, 'dust', small.position, { startColor: white });
    this.clickMusic();
    this.gardener.feel('amazed', 0.8);
  }

  private rain() {
    const { x, y, width } = this.target;
    const drop = this.raindrop.parent!.add(copy(this.raindrop));
    Object.assign(drop, { x: x + (random() - 0.5) * width * 1.8, y: y - 60, active: true });
    tween(drop).to(0.6, { y: GROUND }).remove();
  }
}

const { arc, at, block, bothSides, curve, disc, inked, line, merged, outlined, oval, polygon } = paint;
const puff = [
  inked(merged(block(0, -62, 220, 76, white, 38), disc(-44, 14, 96, white), disc(30, 18, 112, white))),
  bothSides([oval(28, -8, 12, 17, ink), oval(54, -26, 24, 14, pink)]),
  curve(ink, 5, arc(0, -22, 13, 11, 200, 340)),
];
const cloud = (name: string, x: number, y: number, size: number) =>
  node(
    name,
    { x, y, width: 220 * size, height: 150 * size },
    node('vapour', {}, node('puff', {}, painting('face', {}, at(0, 0, puff, size), breathing(1.6 + size)))),
  );
const clouds = [
  cloud('cloud 1', -215, 310, 0.8),
  cloud('cloud 2', 190, 290, 0.9),
  cloud('cloud 3', -200, 60, 1),
  cloud('cloud 4', 170, 30, 1.15),
];

const wilted = [
  curve('#8FA050', 10, [{ x: 0, y: 0 }, ...arc(28, 60, 28, 34, 180, 0)]),
  outlined(oval(56, 40, 40, 52, '#D9B65C')),
];
const pot = outlined(polygon('#E08A5F', -34, 0, 34, 0, 44, 62, -44, 62), block(0, 56, 104, 24, '#EDA27A', 8));
const flowerPots = ['tulip', 'sunflower', 'tulip'].flatMap((flower, i) => {
  const x = i * 130 + 10;
  return [
    groundShadow(x, GROUND, 110),
    painting('wilted', { x, y: GROUND + 70 }, wilted, vanishesAtEnd()),
    node('bloom', { x, y: GROUND + 70, scale: 0 }, picture('flower', flower, standingAt(0, 0, 140)), appearsAtEnd()),
    painting('pot', { x, y: GROUND }, pot),
  ];
});
const raindrop = painting('raindrop', { active: false }, line(paint.darker(water), 9, 0, 0, 0, 30));
const umbrella = picture('umbrella', 'umbrella', { ...square(50, 20, 420), anchorY: 0.15, scale: 0, active: false });
const gardener = friend(
  'gardener',
  { animal: 'frog', wears: 'gardener', feels: 'sweat', carries: { paw: umbrella }, reacts: true },
  { x: -210, y: GROUND, size: 340 },
);

export default level(
  vantu_kel_level388,
  '怎样得到最大的一朵云？',
  { bagArray: clouds, gardener, raindrop, umbrella },
  desert({ variant: 2, horizon: -260, bare: true, sunless: true, wall: SKY }),
  // covers the backdrop's own clouds, which would pass for pieces
  painting('clear sky', {}, block(0, 0, WINDOW.width, WINDOW.height / 2, SKY)),
  node('rain', {}, raindrop),
  ...flowerPots,
  gardener,
  ...clouds,
);

export const solve = [drag('cloud 4', { through: ['cloud 2', 'cloud 1'], to: 'cloud 3' })];
export const wrong = [tap('cloud 4')];
