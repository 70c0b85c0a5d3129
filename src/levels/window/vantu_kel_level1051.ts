import {
  type Color,
  Drawing,
  Mask,
  type NodeSpec,
  node,
  OverlapPolygon,
  type Point,
  part,
  picture,
  point,
  Shape,
  shape,
  type Touch,
} from '#engine';
import { PolyMask } from '#lens';
import { BagDrag, level } from '#level';
import { coral, ink, lilac, park, square, veil, water, white } from '#scenery';
import { drag } from '#solving';

/** A window in the shape of a rabbit shows the foggy meadow in the sun: slide it over the shadow that it fits. */
export class vantu_kel_level1051 extends BagDrag {
  protected reach = { low: -450, high: 450 };

  protected canMove(index: number) {
    return index === 0;
  }

  protected pressed(index: number) {
    this.raise(index);
  }

  protected moved(index: number, touch: Touch) {
    const window = this.bagArray[index]!;
    this.carry(index, touch, [window.child(1)!]);
  }

  protected released(index: number) {
    const fits = index === 0 && this.isOnTarget(index, 1 / 8);
    const node = this.bagArray[index]!;
    this.clickMusic();
    if (fits) {
      this.isFinsh = true;
      const fog = node.parent!.child('item4Temp');
      if (fog) fog.active = false;
      this.onBtn({ node }, index);
    }
    this.lower(index);
  }

  protected solved() {
    const { target } = this;
    const { x, y } = target;
    const rabbit = target.child(0)!;
    this.bagArray[0]!.active = false;
    rabbit.active = true;
    this.jumpForJoy(rabbit, () => this.playRightAction(this.node, { x: x + 75, y: y - 175 }));
  }
}

// biome-ignore format: pairs of x and y around the rabbit's picture
const corners = [
  15, 107, 17, 112, 16, 120, 15, 126, 12, 130, 6, 136, 1, 139, -4, 140, -10, 140, -15, 139, -20, 136, -73, 100,
  -89, 97, -105, 90, -114, 84, -120, 78, -130, 65, -147, 27, -150, 13, -149, 0, -146, -11, -140, -21, -130, -30,
  -120, -36, -110, -39, -80, -40, -80, -110, -81, -112, -90, -118, -97, -127, -100, -138, -99, -143, -98, -146,
  -94, -149, -91, -150, -10, -150, 68, -149, 76, -147, 84, -144, 91, -140, 97, -134, 104, -126, 108, -118, 127, -60,
  129, -49, 130, -38, 129, -27, 127, -16, 136, -10, 142, -4, 147, 5, 150, 16, 149, 30, 143, 43, 138, 49, 131, 54,
  118, 59, 104, 60, 94, 57, 82, 49, 74, 38, 72, 37, 56, 40, 36, 40, 44, 41, 50, 43, 57, 47, 63, 53, 67, 60, 70, 68,
  70, 76, 68, 85, 65, 92, 60, 99, 55, 102, 48, 106, 37, 108,
];
const outline: Point[] = corners.flatMap((x, i) => (i % 2 ? [] : [{ x, y: corners[i + 1]! }]));
const SIZE = { width: 320, height: 320 };

const half = (radius: number): Point[] =>
  Array.from({ length: 33 }, (_, i) => point.turned({ x: radius, y: 0 }, (i * 180) / 32));
const colors: Color[] = [coral, '#FFB35C', '#FFE173', '#A6DA70', water, lilac];
const rainbow = colors.map((line, i) =>
  shape(
    `arc ${i}`,
    { x: -60, y: -206 },
    { form: 'line', points: half(370 - i * 26), line, lineWidth: 28, round: false },
  ),
);

const meadow = (...more: NodeSpec[]) =>
  park(
    { bare: true },
    picture('mushroom', 'mushroom', square(-285, -265, 110)),
    picture('tulip', 'tulip', square(-160, -330, 130)),
    picture('sunflower', 'sunflower', square(300, -400, 150)),
    picture('blossom', 'blossom', square(-290, -420, 90)),
    ...rainbow,
    picture('oak', 'deciduous-tree', square(-290, -95, 270)),
    picture('butterfly', 'butterfly', { ...square(190, 100, 110), angle: -15 }),
    ...more,
  );

const fog = veil('item4Temp', '#E4E8EAD4');

const shadow = shape(
  'shadow',
  { ...SIZE, x: 90, y: -225 },
  { form: 'polygon', points: outline, fill: '#49322299' },
  picture('rabbit', 'rabbit', { ...SIZE, active: false }),
);

const START = { x: -135, y: 150 };
const window = node(
  'window',
  { ...SIZE, ...START, zIndex: 1 },
  part(Shape, { form: 'polygon', points: outline, line: ink, lineWidth: 40 }),
  part(Shape, { form: 'polygon', points: outline, line: white, lineWidth: 28 }),
  part(OverlapPolygon, { points: outline }),
  part(Drawing),
  part(Mask, { shape: 'drawing' }),
  part(PolyMask),
  shape('gloss', { x: -70, y: 90, width: 60, height: 400, angle: -35, zIndex: 1 }, { fill: '#FFFFFF55' }),
  node('sunny meadow', { x: -START.x, y: -START.y }, meadow()),
);

export default level(
  vantu_kel_level1051,
  '小兔子该站在哪里？',
  { bagArray: [window, shadow] },
  meadow(),
  fog,
  shadow,
  window,
);

export const solve = [drag('window', { to: 'shadow' })];
