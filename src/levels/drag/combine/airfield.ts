import { type Node, type NodeSpec, type PartSpec, picture, smooth, tween } from '#engine';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, meadow, paint, painting, standingAt, wood } from '#scenery';

const { arc, at, block, bothSides, curve, line, outlined, oval, peak, polygon, row } = paint;
/** Where the balloon's strings begin. */
export const KNOT = { x: -40, y: -20 };
/** Where the basket hangs in the end. */
export const HANGING = { x: KNOT.x, y: KNOT.y - 100 };
const CLIMB = 110;

/** The scene; `button` gives the parts that make a thing answer with its code. */
export function airfield(button: (code: string) => PartSpec[] = () => []) {
  const balloon = painting(
    'balloon',
    { ...KNOT, width: 260, height: 320, anchorY: 0 },
    [
      bothSides(line(ink, 5, 0, 4, 84, -96)),
      outlined(peak(0, 0, 40, 34, coral), oval(0, 170, 260, 300, coral)),
      curve('#FFFFFFAA', 14, arc(0, 170, 96, 116, 112, 155)),
    ],
    ...button('1'),
  );
  const basket = painting('basket', { x: -250, y: -375, width: 200, height: 170 }, [
    at(0, -80, [
      outlined(polygon(wood, -78, 0, 78, 0, 96, 84, -96, 84)),
      row(5, 32, x => line('#B98A55', 5, x * 0.9, 8, x * 1.1, 74)),
      [26, 52].map(y => line('#B98A55', 5, -78, y, 78, y)),
      outlined(block(0, 76, 208, 24, '#D9A566', 12)),
    ]),
    [ink, '#D9A566' as const].map((color, i) => curve(color, 18 - i * 10, arc(0, 20, 84, 70, 0, 180))),
  ]);
  const junk = ['hiking-boot', 'banana', 'soccer-ball'].map((icon, i) =>
    picture(icon, icon, standingAt(-50 + i * 160, -460, 140), ...button(`${i + 3}`)),
  );
  const pilot = friend(
    'pilot',
    { animal: 'hamster', wears: 'anorak', hat: 'helmet', feels: 'think', looks: 'left' },
    { x: 240, y: -280, size: 300 },
  );
  const scene: NodeSpec[] = [
    meadow({ variant: 9, horizon: -170 }),
    ...junk.map(({ props }) => groundShadow(props.x!, -458, 130)),
    ...junk,
    balloon,
    pilot,
    basket,
  ];
  return { scene, things: [balloon, basket, ...junk], pilot };
}

/** The pilot hops into the basket, and all three rise. */
export function takeOff(balloon: Node, basket: Node, pilot: Node) {
  pilot.get(Friend)!.feel('laugh').act('wave');
  tween(pilot).times(0.5, { scaleX: 0.56, scaleY: 0.56 });
  tween(pilot)
    .jump(0.5, { x: HANGING.x - pilot.x, y: HANGING.y - 76 - pilot.y }, 150)
    .call(() => {
      for (const node of [balloon, basket, pilot]) tween(node).by(1.8, { x: -50, y: CLIMB }, smooth);
    });
}
