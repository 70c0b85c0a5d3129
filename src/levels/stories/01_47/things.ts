/*
 * Builds the props of the story as node specs: supper and bees, the clock and hearts of the night,
 * then the soot, toast and photo of the morning. Many of them start with active false, so they can
 * stand in the scene unseen until a stage shows them. Things needed more than once, such as
 * skewers, hives and bees, are functions that take a name and a place. Node places and paint
 * shapes count y upwards, while the path strings count it downwards as SVG does.
 */
import { type NodeSpec, node, type Place, part, particles, picture, shape } from '#engine';
import { dot, drawn, type Headwear, hatPicture, inked, mirrored, oval as ovalMarkup, stroke } from '#puppet';
import { beckoning, coral, cream, FloatEffect, ink, paint, painting, square, sun, swaying, white } from '#scenery';
import { cameraFlash } from '#story';
import { puffs, wipeLayer } from '#wipe';

const { at, block, disc, line, outlined, oval, times } = paint;
const HONEY = '#FFB92E';
const MALLOW = '#FFD0DE';

// ---- supper

const marshmallow = (i: number) => outlined(block(0, -22, 56, 44, i % 2 ? MALLOW : white, 14));
const stick = (length: number) => [line(ink, 14, 0, 0, 0, length), line('#D9A571', 6, 0, 0, 0, length)];
/**
 * Threads the pieces from the tip down: with length 220 and count 2 they sit at 184 and 138. The
 * step of 46 leaves a gap of 2 between pieces 44 high.
 */
export const skewer = (name: string, place: Place, length: number, count: number) =>
  painting(name, place, [stick(length), times(count, i => at(0, length - 36 - i * 46, marshmallow(i)))]);

/** Fibs's helping; it is put on the stick piece by piece. */
export const helping = times(11, i => painting(`piece ${i}`, { y: 80 + i * 46, active: false }, marshmallow(i)));
/**
 * The eleven pieces sit at 80 to 540 on a stick of 570, so the tip still shows above the top one.
 * They are children of the tower and sway with it, but each is inactive until the story shows it.
 */
export const tower = painting('tower', { x: 88, y: -100, active: false }, stick(570), swaying(3, 1.2), ...helping);

/**
 * The outer node takes the name and the place, and the inner one carries FloatEffect, so tweens on
 * the bee and the effect work on different nodes. Extra parts go into the inner node and hover
 * along, like the captain's cap.
 */
export const bee = (name: string, place: Place, ...more: NodeSpec[]) =>
  node(name, place, node('hovering', {}, part(FloatEffect), picture('bee', 'honeybee', square(0, 0, 80)), ...more));
/**
 * The tiers are 52 high but only 44 apart, so each overlaps the one below by 8 and no gap shows.
 */
export const hive = (name: string, place: Place) =>
  painting(name, place, [
    outlined(block(20, -130, 22, 70, HONEY, 11), block(-36, -112, 18, 50, HONEY, 9)),
    outlined([150, 196, 176, 120].map((width, i) => block(0, -84 + i * 44, width, 52, '#F3C565', 26))),
    oval(0, -20, 46, 52, ink),
  ]);

const choice = (name: string, x: number, ...things: NodeSpec[]) =>
  shape(
    name,
    { x, y: -365, width: 250, height: 260 },
    { fill: cream, line: ink, radius: 40 },
    beckoning(0.03, 1.6),
    ...things,
  );
/**
 * The order is a contract with the stage class, where index 1 wins and index 0 ends badly. The
 * three skewers fan out from their lower ends: the one turned by 17 stands at x -17, the one
 * turned by -17 at x 17.
 */
export const menu = [
  choice('beehive', -225, hive('hive', { y: 10 }), bee('guard', { x: 76, y: 88 })),
  choice('marshmallows', 225, ...[17, 0, -17].map(angle => skewer('skewer', { x: -angle, y: -110, angle }, 220, 2))),
];

/** Worn like a hat. */
export const runnyHoney: Headwear = {
  name: 'runny honey',
  color: HONEY,
  draw: color =>
    inked(
      'M-88 6Q-70-34 0-34T88 6Q92 34 72 32Q60 4 46 12Q40 40 22 32Q14 6-8 12Q-16 38-34 32Q-44 2-62 14Q-88 40-88 6Z',
      color,
      6,
    ) + stroke('M-44-12Q-26-22-4-20', '#FFEDB0', 7),
};

/**
 * Nine bees spread over x -232 to 232, in heights that repeat as -50, 12, 74. The swarm starts at
 * scale 0, so showing it reveals nothing until the first move of the chase lets it grow.
 */
export const swarm = node(
  'swarm',
  { y: -330, scale: 0, active: false },
  ...times(9, i => bee(`bee ${i}`, { x: (i - 4) * 58, y: (i % 3) * 62 - 50 })),
);
export const captain = bee(
  'captain',
  { x: 560, y: 260, scale: 2, active: false },
  picture('cap', hatPicture('peaked'), { x: -20, y: 36, width: 58, height: 45 }),
  painting('salute', {}, line(ink, 4, -18, -8, -50, 2, -38, 20)),
);

// ---- the night

const needle = (name: string, length: number, width: number, angle: number, color = ink) =>
  painting(name, { angle }, line(color, width, 0, -10, 0, length));
/** Three o'clock, so that a quarter turn of the hour hand makes it six. */
export const needles = [
  needle('hours', 52, 14, -90),
  needle('minutes', 76, 9, 0),
  needle('seconds', 84, 4, 140, coral),
];
/**
 * The hands come last so that they lie over the face, in the order hours, minutes, seconds on
 * which the turns in passNight depend. Of the twelve dots, those with i divisible by 3 are 13 wide
 * instead of 7, which marks the quarters.
 */
export const clock = painting(
  'clock',
  { ...square(0, -385, 260), active: false },
  [
    paint.bothSides(
      outlined(at(66, -92, block(0, -42, 22, 50, sun, 10), 1, 25), at(72, 84, paint.dome(0, 0, 96, 56, sun), 1, -38)),
    ),
    outlined(disc(0, 0, 236, coral), disc(0, 0, 194, white)),
    times(12, i => at(0, 0, disc(0, 80, i % 3 ? 7 : 13, ink), 1, i * 30)),
  ],
  ...needles,
);
/**
 * Endless, because the player may take any time to tap the clock; passNight switches them off when
 * the night is over.
 */
export const hearts = particles('hearts', 'hearts', { y: 250, active: false }, { endless: true, amount: 6 });
export const grumble = painting(
  'grumble',
  { y: -130, active: false },
  paint.bothSides([70, 100, 130].map(radius => paint.curve(sun, 9, paint.arc(0, 0, radius, radius, -32, 32)))),
  beckoning(0.2, 0.25),
);

// ---- the morning

const CLOUD =
  'M-70-160Q0-200 70-160Q150-170 150-90Q190-30 156 30Q160 90 116 110Q140 200 60 196Q0 220-60 196Q-140 200-116 110Q-160 90-156 30Q-190-30-150-90Q-150-170-70-160Z';
/**
 * The box is 360 by 430 around 0, 0, the same size as the picture in the soot layer below, so the
 * drawing keeps its scale.
 */
const sootPicture = drawn(
  'campfire soot',
  [-180, -215, 360, 430],
  () =>
    inked(CLOUD, '#4A4753') +
    stroke('M-96-110q20-26 44-8M50 120q26 18 48-8M-84 130q16 22 40 14M60-124q24-14 42 10', '#6B6877', 9) +
    mirrored(ovalMarkup(52, -34, 27, 32, white) + dot(48, -30, 12, ink)),
);
/**
 * The radii of 160 and 195 stay 20 inside the picture's box on each side, so the outline follows
 * the round cloud and not the empty corners.
 */
const SOOTY = paint.arc(0, 0, 160, 195, 0, 360);
export const soot = wipeLayer('soot', picture('cloud', sootPicture, { width: 360, height: 430 }), {
  canDraw: false,
  outline: SOOTY,
  sheds: puffs('#6B6877'),
});
/**
 * The story shows this holder, while the stage class gets the soot layer inside it; both have to
 * stay in step if either is replaced.
 */
export const sootyFace = node('sooty face', { y: 10, active: false }, soot);
/**
 * The puffs leave the fire up and to the left, towards the face. They grow from 90 to 190, and the
 * end colour has alpha 00, so they thin out to nothing.
 */
export const smoke = particles(
  'smoke',
  'dust',
  { x: 240, y: -300, active: false },
  {
    direction: 128,
    amount: 50,
    speed: 1100,
    spread: 22,
    size: 90,
    endSize: 190,
    lasts: 1,
    startColor: '#4A4753',
    endColor: '#8E8B9900',
  },
);
/**
 * Turned by -135, the stick points down to the right: 200 long, it ends near x 263, y -326, above
 * the fire that the fifth stage moves to x 255.
 */
export const toast = skewer('toast', { x: 122, y: -185, angle: -135, active: false }, 200, 1);
/**
 * Starts small near the toast; the story then lets it grow to 0.95 in the middle of the view.
 */
export const splat = painting('splat', { x: 120, y: -150, scale: 0.2, active: false }, [
  outlined(
    block(-80, -160, 40, 90, MALLOW, 20),
    block(60, -180, 44, 110, MALLOW, 22),
    block(0, -120, 270, 230, MALLOW, 100),
  ),
  oval(-20, 74, 130, 30, '#F0C48A'),
  paint.bothSides([outlined(oval(46, 0, 54, 64, white)), disc(40, -2, 24, ink)]),
]);
/**
 * Neither shape is given a fill, so the scene behind shows through as the picture in the frame.
 */
export const photo = node(
  'photo',
  { y: -80, angle: 1, active: false },
  shape('border', { width: 724, height: 904 }, { line: white, lineWidth: 30, radius: 20 }),
  shape('edge', { width: 736, height: 916 }, { line: ink, radius: 24 }),
);
export const flash = cameraFlash();
