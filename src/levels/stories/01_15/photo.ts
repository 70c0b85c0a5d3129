import { Mask, node, part, particles, pic, picture, shape } from '#engine';
import { animals, puppet } from '#puppet';
import { guideHand, ink, paint, painting, pink, square, sun, white } from '#scenery';
import { cameraFlash } from '#story';

/** The corners of the viewfinder. */
export const corners = [
  [-1, 1],
  [1, 1],
  [1, -1],
  [-1, -1],
].map(([x, y]) => {
  const points = [
    { x: -70 * x!, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: -70 * y! },
  ];
  return node(
    `corner ${x} ${y}`,
    { x: 340 * x!, y: y! > 0 ? 390 : -470, width: 140, height: 140 },
    shape('edges', {}, { form: 'line', points, line: white, lineWidth: 14 }),
  );
});

/** How far left of Radish Pokey belongs, her own x, and where he dawdles: the swans show between them. */
export const SIDE = 150;
export const COUPLE = 280;
export const LATE = -266;
/** Small enough to stand that close without hiding each other. */
export const IN_PHOTO = { size: 0.8 };

const { at, block, bothSides, curve, disc, edged, line, outlined, oval, polygon, times } = paint;
const { fur } = animals.cat;
/** Minnow takes the picture: all that it shows of her are her ears. */
export const photographer = painting('photographer', { x: -140, y: -575, width: 230, height: 230, active: false }, [
  outlined(block(0, -400, 280, 345, '#F7C948', 70)),
  outlined(bothSides(polygon(fur, 22, 76, 84, 142, 92, 24)), oval(0, 0, 214, 184, fur)),
  [-24, 0, 24].map(x => line('#DB8420', 9, x, 76 - Math.abs(x) / 5, x * 0.9, 46)),
]);

const onHeart = (share: number) => {
  const turn = 2 * Math.PI * share;
  const height = 13 * Math.cos(turn) - 5 * Math.cos(2 * turn) - 2 * Math.cos(3 * turn) - Math.cos(4 * turn);
  return { x: 222 * Math.sin(turn) ** 3, y: 340 + 19 * height };
};
const blooms = [0, 0.1, 0.145, 0.19, 0.24, 0.29, 0.33, 0.37, 0.41].flatMap(share => [share, -share]).map(onHeart);
const rose = (i: number) => [
  edged(oval(0, 0, 84, 26, '#7FBF6A')),
  edged(times(5, petal => at(0, 0, disc(0, 17, 30, i % 4 < 2 ? pink : white), 1, petal * 72))),
  disc(0, 0, 18, sun),
];
const ARCH = { x: 140, y: -266, active: false };
/** A heart of roses with room for two. */
export const roseArch = painting('rose arch', ARCH, [
  { color: '#F7789B', points: times(60, i => onHeart(i / 60)) },
  curve(
    '#5FA04E',
    20,
    times(61, i => onHeart(i / 60)),
  ),
  edged(block(0, -10, 110, 44, '#C98A55', 12)),
  blooms.map(({ x, y }, i) => at(x, y, rose(i), 1, i * 50)),
]);
export const archLights = painting(
  'arch lights',
  ARCH,
  blooms.map(({ x, y }) => [disc(x, y, 70, '#FFF3B850'), paint.star(x, y, 54, '#FFF8D8', 4)]),
);
/** The first notes of the next stage's song. */
export const farTune = particles(
  'far tune',
  'hearts',
  { x: 300, y: 215, active: false },
  {
    picture: pic('musical-note'),
    startColor: white,
    endColor: '#ffffff00',
    size: 70,
    endSize: 90,
    endless: true,
    amount: 4,
    speed: 170,
    direction: 160,
  },
);
export const g3_guide = guideHand('guide pokey', { x: LATE, y: -190 }, [COUPLE - SIDE - LATE, 0]);
export const flash = cameraFlash();

/** The photo, with everybody who wanted to be in it. */
export const snapshot = shape(
  'snapshot',
  { x: -170, y: 385, width: 330, height: 370, scale: 0, angle: 40 },
  { fill: white, line: ink, radius: 14 },
  node(
    'picture',
    { y: 22, width: 286, height: 280 },
    part(Mask),
    shape('sky', { width: 300, height: 300 }, { fill: '#F7A9BE' }),
    puppet('fibs in the photo', 'fibs', { x: -6, y: -150, scale: 0.48 }, { animation: 'anim_face_wink_0' }),
    puppet('pokey in the photo', 'pokey', { x: -74, y: -250, scale: 0.5 }, { animation: 'anim_face_blush_0' }),
    puppet('radish in the photo', 'radish', { x: 50, y: -250, scale: 0.5 }, { animation: 'anim_face_happy_0' }),
    picture('swan', 'swan-in-love', { ...square(104, -122, 130), scaleX: -1 }),
  ),
  shape('edge', { y: 22, width: 286, height: 280 }, { line: ink, lineWidth: 6 }),
);
