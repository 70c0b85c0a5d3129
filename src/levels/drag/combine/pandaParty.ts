/*
 * Builds the party scene around the panda and the change that ends it. The disco lights and the
 * mirror ball are in the scene from the start, one transparent and the other far above, and wait
 * for the finale to bring them in. Most props are shared constants, whereas the cake is made by a
 * function so that a caller can give it extra parts.
 */
import { burst, type Node, node, type PartSpec, picture, tween } from '#engine';
import { dawnsAtEnd, movesAtEnd, playFinale } from '#finale';
import { Friend, friend } from '#puppet';
import { counter, ink, paint, painting, papered, pink, square, sun, swaying, WINDOW, water, white } from '#scenery';

const { arc, bothSides, curve, disc, line, outlined } = paint;
/**
 * Spectacles, disco beams and the burst of stars are all centred here, so they stay lined up with
 * the face.
 */
export const EYES = { x: 0, y: 190 };
/** The sunglasses' scale on the panda's nose. */
export const WORN = 0.7;

export const watermelon = node('watermelon', {}, picture('slice', 'watermelon', square(10, 30, 130)));
export const panda = friend(
  'panda',
  { animal: 'panda', wears: 'beachShirt', feels: 'bored', carries: { paw: watermelon } },
  { y: -410, size: 760 },
);
/**
 * Nine beams at steps of 40 degrees fill the full circle, and the three colours repeat three times
 * around it. The dark sheet is drawn first, behind them.
 */
const disco = node(
  'disco',
  { ...EYES, opacity: 0 },
  painting('dark', {}, paint.block(0, -400, WINDOW.width, WINDOW.height, '#3A2C6B')),
  painting(
    'beams',
    {},
    paint.times(9, i =>
      paint.at(0, 0, paint.peak(0, -1000, 320, 1000, `${paint.cycle([pink, sun, water], i)}77`), 1, i * 40),
    ),
    swaying(25, 1.6),
  ),
  dawnsAtEnd(),
);
/**
 * Starts at a height of 1300 and comes down by 1000 at the finale.
 */
const mirrorBall = node(
  'mirror ball',
  { x: -265, y: 1300 },
  painting('cord', {}, line(white, 4, 0, 0, 0, 600)),
  picture('ball', 'mirror-ball', square(0, 0, 170)),
  movesAtEnd({ x: -265, y: 300 }),
);
export const party = [
  papered({ variant: 7 }),
  disco,
  mirrorBall,
  panda,
  counter({ y: -150, depth: 320, top: '#F7C9D4' }),
];

export const spectacles = node(
  'spectacles',
  { ...EYES, width: 230, height: 100 },
  painting('frames', {}, [
    bothSides([
      disc(54, 0, 92, '#FFFFFF33'),
      curve('#C9694A', 9, arc(54, 0, 46, 46, 0, 360)),
      line('#C9694A', 8, 100, 4, 126, 12),
    ]),
    line('#C9694A', 8, -9, 6, 9, 6),
  ]),
);
export const sunglasses = painting('sunglasses', { x: 165, y: -385, width: 330, height: 130 }, [
  line(ink, 20, -172, 50, 172, 50),
  bothSides(
    outlined({ color: '#2F2B3D', points: [{ x: 10, y: 56 }, ...arc(84, 10, 74, 74, 180, 360), { x: 158, y: 56 }] }),
  ),
  [-84, 84].map(x => [line(white, 10, x - 38, 0, x - 10, 32), line('#FFFFFF88', 7, x - 18, -8, x + 16, 32)]),
]);
export const trinkets = [
  picture('bow', 'ribbon', square(-255, -385, 140)),
  picture('ice', 'ice', square(-100, -385, 140)),
  picture('broccoli', 'broccoli', square(20, -230, 140)),
  picture('socks', 'socks', square(230, -225, 140)),
];
export const cake = (...parts: PartSpec[]) => picture('cake', 'birthday-cake', square(-240, -170, 210), ...parts);

/** The old spectacles fly off, and the panda is the coolest guest at the party. */
export function turnCool(figure: Node, old: Node, shades: Node) {
  // All values are relative: the spectacles move off to the upper right while they spin and fade
  // out.
  tween(old).by(0.5, { x: 330, y: 160, angle: -300, opacity: -255 });
  // The finale runs on the panda's parent, so the disco and the mirror ball must be under that
  // same node.
  playFinale(figure.parent!);
  burst(figure.parent!, 'stars', EYES);
  figure.get(Friend)!.feel('sly').act('wave').attach(shades, 'face');
}
