/*
 * Draws the close-up of a paw and a ring, with the small nest, chick and web pictures for the
 * story around it. The ring is split into a front and a back half, and `paw` stacks them with the
 * finger in between, so that the ring seems to go round it. The halves are siblings, so whoever
 * moves one must move the other.
 */
import { node, picture, shape } from '#engine';
import { animals, dot, drawn, inked, oval, plain, stroke, tube } from '#puppet';
import { beckoning, guideHand, paint, painting, pink, square, white } from '#scenery';

const { fur } = animals.rabbit;
const PAD = '#FFB9C8';
/** From knuckle to tip; the ring finger stands at x 0. */
const FINGERS = [
  [-110, 215, -196, 158],
  [-118, 130, -174, 6],
  [62, 130, 100, 26],
  [-66, 100, -94, -52],
  [0, 100, 0, -56],
] as const;

/**
 * The last fur oval has no outline and covers the lines where the fingers meet the palm, so it
 * must come after `FINGERS`. The drawing's origin lies on the ring finger, and `finger` is
 * anchored at that point.
 */
const openPaw = drawn('paw held out', [-250, -110, 470, 640], () =>
  [
    inked('M-112 290Q-116 420-70 480Q-40 516 20 506L170 488V426L64 410L56 290Z', pink, 8),
    plain('M150 430H186V484H150Z', pink),
    oval(-30, 176, 130, 112, fur, 8),
    ...FINGERS.map(
      ([x, y, tipX, tipY]) => tube(`M${x} ${y}L${tipX} ${tipY}`, 66, fur) + oval(tipX, tipY + 2, 16, 20, PAD),
    ),
    oval(-30, 180, 125, 104, fur),
    plain('M-30 236C-120 180-80 112-30 156C20 112 60 180-30 236Z', PAD),
    inked('M-122 266Q-30 292 66 266L70 316Q-30 342-124 316Z', '#F27E9C', 8),
    dot(34, 300, 9, white, 4) + stroke('M-40 440Q-10 420 20 436', '#E87C9A', 6),
  ].join(''),
);

const RING = { y: 340, width: 160, height: 131 };
const HALF = { width: 138, height: 113 };
export const ring = node(
  'ring',
  RING,
  picture('front', 'ring-front', HALF),
  picture('glint', 'sparkles', square(70, 20, 64), beckoning(0.3, 0.8)),
);
/**
 * Takes its place from `RING` and its size from `HALF`, so it starts exactly behind the front
 * half.
 */
export const ringDown = picture('ring, behind', 'ring-back', { ...RING, ...HALF });
export const ringDownLayer = node('behind the finger');
/** Its place is where the ring sits. */
export const finger = picture('finger', openPaw, { y: 170, anchorX: 250 / 470, anchorY: 530 / 640 });

const PAW_X = -60;
export const paw = node('paw', { x: PAW_X }, ringDown, ringDownLayer, finger, ring);
export const g2_guide = guideHand('guide ring', { x: PAW_X + 40, y: 330 }, [0, -180]);

const { at, disc, times } = paint;
/**
 * Twelve rays turned by 30 degrees each make the full circle around the paw. The backdrop starts
 * hidden until the story shows it.
 */
export const closeUp = shape(
  'close-up',
  { width: 1700, height: 1900, active: false },
  { fill: { from: '#F58FA8', to: '#FFE3C2' } },
  painting('rays', {}, [
    times(12, i => at(PAW_X, 200, paint.polygon('#FFFFFF30', 0, 0, -170, 1400, 170, 1400), 1, i * 30)),
    disc(PAW_X, 250, 330, '#FFF6D060'),
    times(22, i => disc(((i * 397) % 1100) - 550, ((i * i * 53) % 1400) - 700, 40 + (i % 4) * 22, '#FFF6D050')),
  ]),
);
export const nest = picture('nest', 'nest-with-eggs', { ...square(190, 92, 120), active: false });
/** The eggs have waited long enough. */
export const chick = picture('chick', 'hatching-chick', { ...square(200, 130, 130), anchorY: 0.3, scale: 0 });
export const web = picture('web', 'spider-web-plain', { ...square(285, -70, 120), active: false });
