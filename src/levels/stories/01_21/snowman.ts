/*
 * Draws the snowman with his tears and nose, the snowball, the sun and the puddle that he leaves.
 * Drawings count y downwards and nodes count it upwards, so the head drawn at -300 is at `FACE_Y`,
 * 300 above his base. The nose is a node of its own, placed from `SNOWMAN` and `FACE_Y`: tilting
 * or flattening `snowman` does not move it, so a clip that moves him has to move the nose too.
 */
import { node, picture } from '#engine';
import { dot, drawn, inked, mirrored, oval, stroke, tube } from '#puppet';
import { blue, coral, ink, paint, painting, sky, square, water, white } from '#scenery';

export const SNOWMAN = { x: 120, y: -350 };
export const FACE_Y = 300;
const SHADE = '#DCEAF7';

export const snowballPicture = drawn(
  'mega snowball',
  [-55, -55, 110, 110],
  () => dot(0, 0, 50, white, 6) + stroke('M-30 22Q-4 46 28 26M14-26h8M-22-14h6', '#BFD6EE', 7),
);

const body = drawn(
  'snow boyfriend',
  [-130, -430, 260, 440],
  () =>
    mirrored(tube('M56-200L112-250M94-234L118-226', 6, '#A9764A', 3)) +
    oval(0, -80, 92, 82, white, 6) +
    stroke('M-60-40Q0 0 60-40', SHADE, 12) +
    oval(0, -190, 70, 62, white, 6) +
    dot(0, -300, 66, white, 6) +
    [-184, -150, -96].map(y => dot(0, y, 8, ink)).join('') +
    mirrored(dot(24, -318, 8, ink) + oval(42, -290, 11, 7, '#FFC9C9') + inked('M0-232L38-250V-214Z', coral, 5)) +
    dot(0, -232, 9, coral, 5) +
    stroke('M-24-272Q0-254 24-272', ink, 5) +
    inked('M-44-356L-38-420H38L44-356Z', blue, 6) +
    tube('M-62-354H62', 8, blue, 5),
);
const tear = drawn('snow boyfriend tear', [-16, -26, 32, 48], () => inked('M0-20Q24 16 0 18Q-24 16 0-20Z', water, 4));

export const tears = node(
  'tears',
  { y: FACE_Y - 6, active: false },
  ...[-30, 30].map(x => picture(`tear ${x}`, tear, { x, width: 32, height: 48 })),
);
/**
 * The drawing reaches 10 below its own zero, so the picture's bottom is at y -10. That puts the
 * drawing's zero on the node's origin, and scaling the node squashes him towards the ground.
 */
export const snowman = node(
  'snowman',
  SNOWMAN,
  picture('body', body, { y: -10, width: 260, height: 440, anchorY: 0 }),
  tears,
);
export const carrot = picture(
  'nose',
  drawn(
    'snow boyfriend nose',
    [-48, -22, 96, 44],
    () => inked('M-42 4L30-16Q46 0 30 16Z', '#FF9440', 5) + stroke('M8-8V0M-10 2V7', ink, 3),
  ),
  { x: SNOWMAN.x - 28, y: SNOWMAN.y + FACE_Y - 4, width: 84, height: 38 },
);
/**
 * Scale 0 keeps it out of sight until a clip spreads it under him.
 */
export const puddle = painting('puddle', { ...SNOWMAN, scale: 0 }, paint.outlined(paint.oval(0, 0, 250, 62, sky)));
export const winterSun = picture('sun', 'sun-with-face', { ...square(130, 340, 210), scale: 0 });
