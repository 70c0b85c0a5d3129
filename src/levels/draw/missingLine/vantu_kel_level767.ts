import { backOut, evenly, node, pic, picture, smooth, sound, track } from '#engine';
import { paint, painting, sky, square, swaying, veil, WINDOW } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The sun has no mouth, and the day is grey. His smile drives the clouds away and brings out the flowers.

const line = [
  [-90, -60],
  [-50, -95],
  [0, -110],
  [50, -95],
  [90, -60],
] as const;

// Every outdoor place has a sun of its own.
const hills = painting('backdrop', {}, [
  paint.block(0, -WINDOW.height / 2, WINDOW.width, WINDOW.height, sky),
  paint.dome(-330, -400, 900, 150, '#C9EAA6'),
  paint.dome(360, -400, 860, 110, '#BDE594'),
  paint.block(0, -WINDOW.height / 2, WINDOW.width, WINDOW.height / 2 - 390, '#A9DC7A'),
]);
const glum = picture('glum face', 'sun-glum');
// its sparkle comes from the mouth, for stars before the eyes would look like gaps in them
const smile = drawnPart({ y: -110 }, picture('beaming face', 'sun-beaming', { y: 110 }));
const rays = picture('rays', 'sun-rays', { scale: 0.8 });
const sun = node('sun', { y: 10 }, rays, picture('disc', 'sun-disc'), glum, smile);
const flowers = [-280, -140, 0, 140, 280].map((x, i) =>
  node(
    `flower ${i}`,
    { x, y: i % 2 ? -440 : -480, scale: 0 },
    picture('blossom', i % 2 ? pic('tulip') : pic('sunflower'), { ...square(0, 0, 170), anchorY: 0.06 }, swaying(6, 1)),
  ),
);

export default missingLine({
  title: '给太阳画个笑脸。',
  line,
  color: '#8E2440',
  leeway: 85,
  pic1: glum,
  pic2: smile,
  subject: sun,
  mark: { x: 250, y: -190 },
  finaleSound: sound('laugh'),
  finale: [
    track('gloom', evenly(0.6, { opacity: [110, 0] })),
    track('left cloud', evenly(1, { x: [-250, -720] }, smooth)),
    track('right cloud', evenly(1, { x: [260, 720] }, smooth)),
    track('sun/rays', {
      scale: [
        [0, 0.8],
        [0.5, 1, backOut],
      ],
      angle: [
        [0, 0],
        [6, -180],
      ],
    }),
    ...flowers.map(({ name }, i) =>
      track(name, {
        scale: [
          [0.1 * i, 0],
          [0.1 * i + 0.4, 1, backOut],
        ],
      }),
    ),
  ],
  scene: [
    hills,
    veil('gloom', '#5A6478', 110),
    sun,
    picture('left cloud', 'glum-cloud', { x: -250, y: 200 }),
    picture('right cloud', 'glum-cloud', { x: 260, y: -190, scaleX: -1 }),
    ...flowers,
  ],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
