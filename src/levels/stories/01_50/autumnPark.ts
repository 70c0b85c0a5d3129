/*
 * Builds the still scenery of an autumn park and the small nodes that a story moves about in it.
 * The paintings are put together from shapes at fixed coordinates, with colours and heights cycled
 * by index, so nothing here is random. The scenery is exported as a list to be spread into a scene
 * node, while the branch height, seat height and sky spot are exported as numbers so that a story
 * can line its own nodes up with the drawing. Things that appear later begin inactive or with zero
 * opacity.
 */
import { type Color, label, node, type Place, particles, picture, shape } from '#engine';
import { dot, drawn, inked, oval, stroke, tube } from '#puppet';
import { breathing, ink, paint, painting, park, sun, swaying, white } from '#scenery';
import { parkBench } from '../sets/streetFurniture';

const { at, block, cycle, disc, edged, line, merged, outlined, polygon, row, times } = paint;
const AUTUMN: Color[] = ['#F3B45E', '#EE9460', '#F6CD6B'];
const BARK = '#B98A62';

/** The tree reaches in from the left; the coats hang from its branch. */
export const BRANCH = 340;
/**
 * The oval is as wide as the row of discs: for a count of 6, both come from 6 steps of 95, or 570.
 * Each step puts one disc above and one below the middle, shifted 20 to opposite sides, and the
 * cycled heights keep the edge uneven.
 */
const crown = (color: Color, x: number, y: number, count: number) =>
  merged(
    paint.oval(x, y, count * 95, 190, color),
    row(count, 95, (along, i) =>
      [1, -1].map(side => disc(x + along + side * 20, y + side * cycle([70, 50, 84], i), 135, color)),
    ),
  );
/**
 * Each leaf is centred 36 above the origin and then turned about that origin, so the three fan out
 * from one stem.
 */
const sprig = (x: number, y: number, angle: number) =>
  at(
    x,
    y,
    edged([-50, 0, 50].map((turn, i) => at(0, 0, paint.oval(0, 36, 30, 62, cycle(AUTUMN, i)), 1, turn))),
    1,
    angle,
  );
/**
 * The branch is the second bark polygon, which near x -50 lies between y 334 and 352. BRANCH is a
 * separate number within that span, so redrawing the branch means changing BRANCH too, or the
 * coats hang in the air.
 */
const oak = [
  crown(AUTUMN[1]!, -400, 690, 6),
  merged(
    polygon(BARK, -470, -270, -290, -270, -325, -190, -335, 100, -320, 560, -440, 560, -435, -180),
    polygon(BARK, -340, 250, -290, 310, -230, 332, -50, 334, 20, 356, 40, 390, 6, 368, -56, 352, -240, 358, -340, 340),
    polygon(BARK, -150, 350, -120, 410, -90, 440, -132, 418, -176, 350),
  ),
  sprig(30, 380, -35),
  sprig(-10, 350, -110),
  crown(AUTUMN[0]!, -390, 520, 7),
  times(14, i =>
    at(-660 + i * 42, cycle([470, 560, 510, 590, 450], i), paint.oval(0, 0, 40, 20, AUTUMN[2]!), 1, i * 50),
  ),
];
/**
 * Size scales from the trunk's foot, which stays at y -225. At 1.3 the top disc's centre, 230 up,
 * comes to 299 above the foot, at y 74.
 */
const farTree = (x: number, size: number, color: Color) =>
  at(
    x,
    -225,
    [
      edged(block(0, 0, 26, 150, '#D2AE88')),
      merged(disc(-50, 170, 120, color), disc(50, 170, 120, color), disc(0, 230, 150, color)),
    ],
    size,
  );
/**
 * Multiplying by the index and taking the remainder scatters the leaves the same way each time:
 * leaf 3 gets x 171 - 600 = -429 and y -270 - 393 = -663. No leaf lies higher than -270.
 */
const fallenLeaves = times(36, i =>
  at(((i * 457) % 1200) - 600, -270 - ((i * 131) % 520), paint.oval(0, 0, 36, 15, cycle(AUTUMN, i)), 1, i * 47),
);
export const autumn = [
  park({ variant: 1, bare: true, sunless: true, floor: '#CFD882' }),
  painting('trees', {}, [
    farTree(-130, 0.9, '#F6D78C'),
    farTree(90, 1.1, '#F4BC8A'),
    farTree(340, 1.3, '#F6D78C'),
    fallenLeaves,
    oak,
  ]),
];

/**
 * Not derived from the bench's y of -350, so moving the bench calls for the same change here.
 */
export const SEAT = -240;
export const bench = parkBench({ y: -350 });

/**
 * Five petals at 72 degrees each close the full circle around the flower's middle at y 80.
 */
const blossom = (color: Color) => [
  line('#5FA83C', 8, 0, 0, 0, 70),
  paint.inked(merged(times(5, i => at(0, 80, disc(0, 18, 28, color), 1, i * 72)))),
  disc(0, 80, 20, sun),
];
export const flowerBed = painting('flower bed', { x: -150, y: -500 }, [
  outlined(paint.oval(0, 0, 390, 84, '#9A6B47')),
  row(7, 52, (x, i) =>
    at(x, cycle([0, 14, 4], i), blossom(cycle([white, '#F7A3B7', '#B79BE0'], i)), cycle([0.85, 1], i), -x / 12),
  ),
]);

/**
 * The box reaches from -140 to 35 downwards, so its origin is 35 of 175 above the bottom edge.
 * That is the anchorY of 0.2 used by the sleeper.
 */
const leafPicture = drawn(
  'ladybird asleep on a leaf',
  [-125, -140, 250, 175],
  () =>
    tube('M-92 4Q-108 2-114-12', 5, '#B9774B', 4) +
    inked('M-96 4Q-70-44-36-30Q-6-52 26-32Q70-44 118-8Q84 26 40 18Q8 38-26 20Q-66 34-96 4Z', '#F08A3C', 6) +
    stroke('M-90 3Q10 14 100-6', '#C5602A', 5) +
    inked('M-66-12Q-68-88-8-88Q44-88 44-12Q-10 0-66-12Z', '#EE3B52', 6) +
    dot(-40, -38, 10, ink) +
    dot(-16, -64, 10, ink) +
    dot(-2, -28, 9, ink) +
    dot(54, -40, 33, '#6B5A60', 6) +
    stroke('M38-40q7 8 14 0M62-40q7 8 14 0', white, 4) +
    oval(58, -23, 5, 4, '#F7A3B7') +
    inked('M24-58Q30-104-4-116Q72-122 86-58Q54-72 24-58Z', '#9FC4F0', 5) +
    dot(-6, -116, 11, white, 5),
);
/**
 * The idle motions belong to the inner picture and label, which leaves the outer node's position
 * and scale free for the story.
 */
export const sleeper = (name: string, place: Place) =>
  node(
    name,
    { width: 250, height: 175, anchorY: 0.2, ...place },
    picture('leaf', leafPicture, { width: 250, height: 175, anchorY: 0.2 }, breathing()),
    label('z', 'z', { x: 104, y: 104 }, { size: 44, outline: { color: white, width: 5 } }, swaying(14)),
  );

/**
 * A function rather than a constant, so that each coat gets a hook of its own.
 */
export const hook = () =>
  picture(
    'hook',
    drawn('hook over a branch', [-40, -60, 80, 120], () =>
      stroke('M0 56V0Q26-4 24-28Q20-50 0-50Q-20-50-24-30', ink, 10),
    ),
    { y: 180, width: 80, height: 120 },
  );

export const fallingLeaves = particles(
  'falling leaves',
  'confetti',
  { x: -180, y: 500, active: false },
  {
    picture: drawn('falling leaf', [-24, -24, 48, 48], () => inked('M-21 0Q0-24 21 0Q0 24-21 0Z', white, 3)),
    colors: AUTUMN,
    size: 54,
    endSize: 54,
    direction: -45,
    spread: 70,
    speed: 1000,
  },
);

/**
 * Where cloud and sun meet. The cloud starts at the same height at x 600 and so slides in level,
 * while the sun comes down from above.
 */
export const SKY_SPOT = { x: 170, y: 400 };
export const yolk = shape(
  'sun',
  { x: 280, y: 620, width: 130, height: 130, opacity: 0 },
  { form: 'circle', fill: '#FFB52E', line: '#F08A3C' },
  shape('shine', { x: -24, y: 26, width: 36, height: 20, angle: 35 }, { form: 'circle', fill: '#FFE9A8' }),
);
/** A cloud, until the sun sinks into its middle. */
export const eggWhite = painting('cloud', { ...SKY_SPOT, x: 600, active: false }, [
  merged(
    paint.oval(0, 0, 320, 180, white),
    paint.oval(-60, 40, 190, 150, white),
    paint.oval(80, -34, 200, 140, white),
    paint.oval(60, 50, 150, 120, white),
    paint.oval(-70, -50, 150, 100, white),
  ),
]);
