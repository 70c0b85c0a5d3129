import { type Color, type Node, type NodeSpec, node, type PartSpec, pics, picture, smooth, tween } from '#engine';
import { Friend, friend } from '#puppet';
import {
  blue,
  coral,
  cream,
  groundShadow,
  ink,
  openSky,
  paint,
  painting,
  standingAt,
  sun,
  white,
  wood,
} from '#scenery';

const { arc, at, block, bothSides, curve, dome, edged, line, outlined, oval, polygon, row, times } = paint;
/** Where the balloon's strings begin. */
export const KNOT = { x: -40, y: -20 };
/** Where the basket hangs in the end. */
export const HANGING = { x: KNOT.x, y: KNOT.y - 100 };
/** How far the ground sinks when the balloon takes off. */
const CLIMB = 950;

/** The balloon's outline, or a stripe that is this share of its width. */
const gore = (share: number, color: Color): paint.Stroke => ({
  color,
  points: [...arc(0, 275, 175 * share, 150, -35, 215), { x: -42 * share, y: 92 }, { x: 42 * share, y: 92 }],
});
const windsock = [
  line('#B98A55', 8, 0, 0, 0, 190),
  times(4, i => edged(block(-16 - i * 24, 146 + i * 3, 24, 42 - i * 7, i % 2 ? white : '#F5A794'))),
];
const field = [
  edged(dome(-330, -200, 760, 130, '#C4DD9A'), dome(380, -200, 820, 100, '#D5E4A0')),
  block(0, -900, 1400, 720, '#F3DC94'),
  row(15, 90, x => edged(block(x, -190, 14, 56, cream, 5))),
  line(cream, 8, -700, -156, 700, -156),
  at(-250, -200, windsock),
  oval(KNOT.x, -250, 400, 96, '#FFF6E3'),
  oval(KNOT.x, -250, 340, 70, '#F3DC94'),
  oval(KNOT.x, -250, 190, 36, '#F5A794'),
  times(18, i => at(((i * 263) % 960) - 480, -330 - i * 26, bothSides(line('#DDBF6B', 5, 3, 0, 12, 20)))),
];

/** The scene; `button` gives the parts that make a thing answer with its code. */
export function airfield(button: (code: string) => PartSpec[] = () => []) {
  const balloon = painting(
    'balloon',
    { ...KNOT, width: 340, height: 425, anchorY: 0 },
    [
      bothSides(line(ink, 5, 38, 84, 88, -96)),
      outlined(gore(1, coral), gore(0.68, cream), gore(0.28, sun), block(0, 76, 100, 24, blue, 10)),
      curve('#FFFFFFAA', 12, arc(0, 275, 150, 124, 140, 175)),
    ],
    ...button('1'),
  );
  const handle = [ink, '#D9A566' as const].map((color, i) => curve(color, 18 - i * 10, arc(0, 0, 84, 70, 0, 180)));
  const weave = painting(
    'weave',
    { scaleY: -1 },
    at(0, -80, [
      outlined(polygon(wood, -78, 0, 78, 0, 96, 84, -96, 84)),
      row(5, 32, x => line('#B98A55', 5, x * 0.9, 8, x * 1.1, 74)),
      [26, 52].map(y => line('#B98A55', 5, -78, y, 78, y)),
      outlined(block(0, 76, 208, 24, '#D9A566', 12)),
    ]),
    painting('handle', { y: 20, scaleY: 1.4 }, handle),
  );
  const basket = node('basket', { x: 240, y: 44, width: 200, height: 170 }, weave);
  const junk = pics('hiking-boot', 'banana', 'soccer-ball').map((icon, i) =>
    picture(icon.name, icon, standingAt(i * 190 - 240, -460, 140), ...button(`${i + 3}`)),
  );
  const pilot = friend(
    'pilot',
    { animal: 'hamster', wears: 'anorak', hat: 'curls', feels: 'think', looks: 'left' },
    { x: 240, y: -300, size: 340 },
  );
  const scene: NodeSpec[] = [
    openSky({ variant: 0 }),
    painting('airfield', {}, field, ...junk.map(({ props }) => groundShadow(props.x!, -458, 130)), ...junk),
    balloon,
    pilot,
    basket,
  ];
  return { scene, things: [balloon, basket, ...junk], pilot };
}

/** Puts the basket on the pilot's head, upside down, with its handle for a chin strap. */
export const putOn = (basket: Node, pilot: Node) => pilot.get(Friend)!.attach(basket, 'head', { x: 0, y: 20 });

export function takeOffHat(basket: Node, pilot: Node) {
  pilot.get(Friend)!.detach(basket).feel('surprise');
  tween(basket).to(0.25, { angle: 0 });
  const weave = basket.child('weave')!;
  tween(weave).to(0.25, { scaleY: 1 });
  tween(weave.child('handle')!).to(0.25, { scaleY: 1 });
}

/** The pilot hops into the basket, and the ground drops away below them. */
export function takeOff(balloon: Node, basket: Node, pilot: Node) {
  pilot.get(Friend)!.feel('laugh').act('wave');
  tween(basket.child('weave')!.child('handle')!).to(0.3, { scaleY: -0.6 });
  tween(pilot).times(0.5, { scaleX: 0.66, scaleY: 0.66 });
  tween(pilot).jump(0.5, { x: HANGING.x - pilot.x, y: HANGING.y - 64 - pilot.y }, 150);
  tween(balloon.parent!.child('airfield')!).wait(0.3).by(1.5, { y: -CLIMB }, smooth);
}
