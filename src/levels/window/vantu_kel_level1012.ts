import { type Color, node, type Place, type Point, picture, point, shape, type Touch, tween } from '#engine';
import { moveWindow } from '#gestures';
import { lens, roundMask } from '#lens';
import { BagDrag, level, STAGE } from '#level';
import { coral, ink, leaf, lilac, papered, sky, square, sun, white } from '#scenery';
import { drag, tap } from '#solving';

/** A lens shows what the presents hold: stop where the kitten is, or tap once it lies under the middle. */
export class vantu_kel_level1012 extends BagDrag {
  protected slack = 5;
  protected reach = { low: -450, high: 450 };
  /** 1 while the lens was last left over the kitten. */
  protected finshArr = [0];

  /** The entry that decides is the spot in the middle of the lens. */
  protected get answer() {
    return this.bagArray.length - 2;
  }

  /** The picture inside the lens. */
  private get view() {
    return this.bagArray[0]!.child(0)!.child(0)!;
  }

  protected canMove(index: number) {
    return index === 0;
  }

  protected moved(index: number, touch: Touch) {
    this.carry(index, touch, [this.view]);
  }

  protected released(index: number, touch: Touch, travel: number) {
    // the spot is a child of the lens, so the same touch arrives once more for the lens
    if (index === this.answer) return;
    const left = point.sub(this.target.position, this.bagArray[0]!.position);
    if (Math.abs(left.x) < 78.5 && Math.abs(left.y) < 25) {
      moveWindow(this.bagArray[0]!, [this.view], this.target.position);
      this.isFinsh = true;
      return this.onBtn(touch, this.answer);
    }
    const judged = index || this.answer;
    const node = this.bagArray[judged]!;
    const at = index ? node.position : node.toSpaceOf(this.node);
    const last = this.bagArray.length - 1;
    const found = judged === this.answer && this.meets(last, at, node, 1 / 4);
    const isTap = travel < 5;
    this.clickMusic();
    if (this.finshArr[0] && isTap && judged === this.answer) this.isFinsh = true;
    this.finshArr[0] = found ? 1 : 0;
    if (isTap || this.isFinsh) this.onBtn(touch, judged);
  }

  /** The wrong mark shows at the finger. */
  onBtn(touch: Touch, index: number) {
    if (this.isEnd || (index === this.answer && this.isFinsh)) return super.onBtn(touch, index);
    this.playWrongAction(this.node, this.node.fromWorld(touch.point));
  }

  protected solved() {
    this.target.zIndex = 999;
    tween(this.target)
      .to(0.3, { opacity: 255 })
      .call(() => this.playRightAction(this.node, { x: 233, y: -290 }));
  }
}

const kitten = { x: 120, y: -185 };
const hidden: [thing: string, place: Point, paper: Color, ribbon: Color][] = [
  ['teddy-bear', { x: 0, y: -15 }, sky, coral],
  ['socks', { x: -106, y: -185 }, coral, sun],
  ['soccer-ball', { x: -212, y: -355 }, sun, leaf],
  ['trumpet', { x: 0, y: -355 }, leaf, white],
  ['running-shoe', { x: 212, y: -355 }, lilac, sun],
];

/** A wrapped box, 210 px wide and high. */
function present(name: string, place: Place, paper: Color, ribbon: Color) {
  const loop = (side: number) =>
    shape(
      `loop ${side}`,
      { x: side * 32, y: 84, width: 72, height: 48, angle: side * 20 },
      { form: 'circle', fill: ribbon, line: ink },
    );
  return node(
    name,
    { width: 210, height: 210, ...place },
    loop(-1),
    loop(1),
    shape('box', { y: -35, width: 168, height: 126 }, { fill: paper, line: ink, radius: 14 }),
    shape('lid', { y: 40, width: 196, height: 50 }, { fill: paper, line: ink, radius: 14 }),
    shape('ribbon', { y: -16, width: 36, height: 156 }, { fill: ribbon }),
    shape('knot', { y: 72, width: 42, height: 36 }, { fill: ribbon, line: ink, radius: 14 }),
  );
}

const gifts = hidden.map(([, place, ...colors], i) => present(`gift ${i}`, place, ...colors));

const START = { x: -200, y: 230 };
const glimpse = (name: string, place: Point, paper: Color, ribbon: Color) => [
  present('wrapped', { ...place, opacity: 60 }, paper, ribbon),
  picture(name, name, square(place.x, place.y - 20, 120)),
];
const seen = node(
  'seen',
  { x: -START.x, y: -START.y },
  shape('light', { width: STAGE.width, height: STAGE.width }, { fill: '#FFF6D6' }),
  ...hidden.flatMap(each => glimpse(...each)),
  ...glimpse('cat-face', kitten, white, coral),
);
const probe = node('probe', { width: 4, height: 4 });
const glass = lens('lens', 105, START, roundMask('hole', 105, {}, seen), probe);

const target = picture('kitten', 'grinning-cat-with-smiling-eyes', { width: 180, height: 180, ...kitten, opacity: 0 });

export default level(
  vantu_kel_level1012,
  '小猫藏在哪个礼盒里？',
  { bagArray: [glass, ...gifts, probe, target] },
  papered({ variant: 7 }),
  ...gifts,
  present('kitten box', kitten, white, coral),
  target,
  glass,
);

export const solve = [drag('lens', { to: [125, -195] })];
export const wrong = [tap('gift 2'), tap('lens')];
