/*
 * Draws the scenery and props of a stage play: backcloth, curtains, seats and audience, then a
 * throne with dough, a bin, a shopping list, a prompt box and sewing things. Nothing here handles
 * touches; it exports nodes and pictures for a level to place and animate. Several parts start
 * inactive or squeezed, ready to be shown or unrolled. APRON, the front edge of the stage, sets
 * the height of a number of them.
 */
import { type Color, node, type Place, picture, shape } from '#engine';
import { animals, dot, drawn, headPicture, inked, mirrored, oval as ovalSvg, stroke, tube } from '#puppet';
import { breathing, coral, cream, ink, leaf, paint, painting, square, sun, swaying, white, wood } from '#scenery';

/**
 * `oval` here is the one for paintings. The puppet module's `oval`, imported as `ovalSvg`, gives
 * SVG text for the `drawn` pictures further down, and the two can't be exchanged.
 */
const { at, block, bothSides, disc, dome, edged, line, outlined, oval, peak, polygon, row, star, times } = paint;

const WIDTH = 1700;
const VELVET: Color = '#D9483F';
const FOLD: Color = '#C43D38';
const NIGHT: Color = '#6F78BF';
const DOUGH: Color = '#FFF1CF';
const JADE: Color = '#5BBFB5';
/** The y of the stage's front edge. */
const APRON = -450;

/**
 * Strips 66 px wide stand 64 px apart, so they overlap by 2 px and no gap shows between the folds;
 * odd and even ones differ in colour.
 */
const folds = (count: number, y: number) => row(count, 64, (x, i) => block(x, y, 66, 1300, i % 2 ? VELVET : FOLD, 24));

/**
 * The stars look scattered but come out the same each time, since they are reckoned from the
 * index: star 1 lies at x 263 - 350 = -87 and y -20 + 151 = 131, with size 36. The stage floor
 * fills the strip from APRON up to -200.
 */
export const backcloth = painting('backcloth', {}, [
  block(0, -200, WIDTH, 1150, NIGHT),
  times(14, i => star(((i * 263) % 700) - 350, -20 + ((i * 151) % 420), 26 + (i % 3) * 10, '#9FA6DD')),
  edged(dome(-200, -200, 560, 150, '#5F86A8'), dome(220, -200, 620, 190, '#6797AE')),
  block(0, APRON, WIDTH, -200 - APRON, wood),
  times(5, i => line('#D3A874', 4, -WIDTH / 2, -200 - i * 52, WIDTH / 2, -200 - i * 52)),
  bothSides(at(628, 0, folds(9, -250))),
]);

export const moon = node(
  'moon',
  { x: 190, y: 520 },
  node(
    'swing',
    {},
    swaying(5, 3),
    shape('string', { y: -80, width: 4, height: 200 }, { fill: cream }),
    picture('crescent', 'crescent-moon-plain', square(-24, -205, 130)),
  ),
);

/**
 * The lumps are merged before they are inked, so that the line runs round the whole dough and not
 * through it where they overlap. The breathing works on the inner painting, which leaves the outer
 * scale of 0.4 free to be changed.
 */
export const dough = node(
  'dough',
  { y: 140, scale: 0.4 },
  painting(
    'lump',
    {},
    [
      paint.inked(
        paint.merged(
          oval(0, 60, 250, 130, DOUGH),
          disc(-50, 140, 150, DOUGH),
          disc(48, 150, 160, DOUGH),
          disc(0, 220, 150, DOUGH),
        ),
      ),
      oval(-22, 250, 50, 26, white),
      [
        [-60, 120],
        [50, 170],
        [20, 80],
      ].map(([x, y]) => disc(x!, y!, 18, '#EFD9A6')),
    ],
    breathing(),
  ),
);
/** Bun has left his dough on the cardboard throne. */
export const throne = painting(
  'throne',
  { x: -215, y: -235 },
  edged(
    row(3, 56, x => peak(x, 250, 58, 56, '#E8B95A')),
    block(0, 0, 170, 256, '#E8B95A', 8),
    block(0, 90, 120, 140, '#D98277', 26),
    block(0, 70, 196, 34, '#D98277', 16),
  ),
  dough,
  painting('bowl', { y: 150 }, edged(dome(0, 0, 130, -50, '#BFE6F7'))),
);

export const pelmet = painting('pelmet', {}, [
  block(0, 440, WIDTH, 520, VELVET),
  row(11, 170, x => edged(dome(x, 442, 174, -56, VELVET))),
  block(0, 436, WIDTH, 12, sun),
]);
export const apron = painting('apron', {}, [
  block(0, -950, WIDTH, 950 + APRON, '#4B3550'),
  outlined(block(0, APRON - 24, WIDTH, 26, '#B9774B')),
  row(13, 130, x => edged(dome(x, APRON + 2, 40, 20, '#FFF0A8'))),
]);
/**
 * 11 seats in one row and 12 in the next shift the second by half a step, 75 px, so the seats are
 * staggered.
 */
export const seats = painting(
  'seats',
  {},
  [-640, -780].map((y, i) => row(11 + i, 150, x => edged(block(x, y - 60, 136, 130, '#96414B', 40)))),
);
/** The two halves of the curtain, drawn back. */
export const curtains = [-1, 1].map(side =>
  painting(`curtain ${side}`, { x: side * 1300 }, at(0, 0, folds(14, APRON + 14))),
);

const SHADE: Color = '#2F2238';
const earsOf = [disc(40, 48, 44, SHADE), oval(24, 80, 30, 100, SHADE), polygon(SHADE, 10, 46, 54, 88, 54, 16)];
/**
 * `cycle` deals out three kinds of ears by index, so heads 0, 3, 6 and 9 get the same round ones.
 * The heads use the same count and step as the first row of seats.
 */
export const audience = painting(
  'audience',
  { active: false },
  row(11, 150, (x, i) =>
    at(x, -548, [disc(0, 0, 116, SHADE), bothSides(paint.cycle(earsOf, i)), block(0, -190, 130, 150, SHADE, 44)]),
  ),
);

export const peel = picture('peel', 'banana-peel', { x: -60, y: -385, width: 150, height: 130 });
/**
 * An empty place between the rear rim and the front, in drawing order: what is added to it appears
 * to be inside the bin.
 */
export const binMouth = node('bin mouth', {});
export const bin = painting(
  'bin',
  { x: 270, y: -265, active: false },
  outlined(oval(0, 0, 176, 50, '#35603F')),
  binMouth,
  painting('front', {}, [
    outlined(polygon('#6DBE7B', -86, -8, 86, -8, 76, -172, -76, -172), block(0, -28, 186, 26, '#8AD197', 12)),
    row(3, 44, x => line('#4E9C5E', 8, x, -54, x * 0.9, -146)),
  ]),
);

const tick = (y: number) => line(leaf, 14, 18, y, 38, y - 22, 76, y + 34);
const SECOND_ROW = -140;
const checkbox = (x: number, y: number, size: number) => edged(block(x, y - size / 2, size, size, white, 5));
export const listTicks = [-56, SECOND_ROW + 4].map(y => painting(`tick ${y}`, { active: false }, tick(y)));
/**
 * The paper hangs from y 0 downwards, so its upper edge stays put when `scaleY` goes from 0.4 to 1
 * and the sheet unrolls to 330 px.
 */
export const listSheet = painting(
  'sheet',
  { scaleY: 0.4 },
  [
    outlined(block(0, -330, 160, 330, cream)),
    checkbox(42, SECOND_ROW, 48),
    times(3, i => [checkbox(42, -210 - i * 42, 24), line('#B8A58C', 6, -56, -210 - i * 42, 10, -210 - i * 42)]),
  ],
  picture('sandwich', 'sandwich', square(-34, SECOND_ROW, 76)),
);
/** The part of the list that lies on the floor; it grows to the left. */
export const listTail = painting('tail', { x: 80, y: -360, scaleX: 0 }, [
  outlined(block(-550, -34, 1100, 68, cream)),
  times(25, i => [checkbox(-36 - i * 42, -16, 18), line('#B8A58C', 6, -36 - i * 42, 4, -36 - i * 42, 22)]),
]);
/**
 * The banana row belongs to the list and not to the sheet, so the sheet's squeezed scale doesn't
 * touch it. The ticks come last to lie over the boxes.
 */
export const list = node(
  'list',
  { x: 120, y: -50, active: false },
  listSheet,
  listTail,
  painting('top', {}, [outlined(block(0, -10, 184, 30, cream, 14)), checkbox(42, -60, 48)]),
  picture('banana', 'banana', square(-34, -60, 76)),
  ...listTicks,
);

export const cross = painting(
  'cross',
  { y: -300, active: false },
  outlined(bothSides(polygon(coral, -104, 22, -66, 34, 104, -22, 66, -34))),
);
export const spotlight = painting('spotlight', { active: false }, [
  polygon('#FFF7C455', -40, 440, 40, 440, 170, -300, -170, -300),
  oval(0, -300, 340, 90, '#FFF7C4AA'),
]);
export const rattle = painting(
  'rattle',
  { y: -270, active: false },
  bothSides([-22, 4, 30].map(y => line(ink, 6, 122, y, 156, y * 1.6))),
  swaying(5, 0.16),
);

export const prompter = picture('prompter', headPicture(animals.cat, 'standard'), {
  ...square(0, 190, 190),
  active: false,
});
export const script = picture('script', 'open-book', square(0, 64, 100));
/**
 * Drawing order makes the cat rise out of the box: the opening lies behind the prompter and the
 * hood in front, hiding whatever is below its edge.
 */
export const promptBox = node(
  'prompt box',
  { x: 230, y: APRON, active: false },
  painting('opening', {}, outlined(oval(0, 152, 196, 46, ink))),
  prompter,
  painting('hood', {}, outlined(block(0, 0, 210, 146, '#B9774B', 12), block(0, 128, 226, 26, sun, 12)), script),
);

const RED: Color = '#E2574C';
const holes = (colour: Color) => [-10, 10].map(y => row(2, 20, x => disc(x, y, 9, colour)));
export const robeButton = (name: string, place: Place) =>
  painting(name, { active: false, ...place }, [
    outlined(disc(0, 0, 66, JADE)),
    disc(0, 0, 50, '#7FD6CD'),
    holes(ink),
    [line(RED, 6, -10, -10, 10, 10), line(RED, 6, -10, 10, 10, -10, 30, -22)],
  ]);
/** Where the button was: its pale print, and an end of the thread. */
export const tornSpot = painting('torn spot', { x: -20, y: -186, active: false }, [
  disc(0, 0, 66, '#D5F0ED'),
  times(12, i => disc(32 * Math.cos(i * 0.5236), 32 * Math.sin(i * 0.5236), 8, '#3E948B')),
  holes('#8CCBC4'),
  line(RED, 6, -10, 10, 10, -10, 18, -24),
]);

/** From the needle's middle to its tip. */
export const NEEDLE_TIP = { x: -25, y: -75 };
/**
 * SVG counts y downwards and the scene upwards, so the blade's point at -25, 75 in this drawing is
 * -25, -75 in NEEDLE_TIP. The hilt goes over the blade but under the red thread.
 */
const threaded = (name: string, hilt = '') =>
  drawn(name, [-70, -95, 140, 190], () =>
    [
      inked('M-25 75L10-62Q18-86 30-82Q42-76 34-54Z', '#E6EEF5', 5),
      hilt,
      stroke('M25-70L20-54', ink, 6),
      tube('M24-62Q66-70 52-24T56 34', 6, RED, 3),
    ].join(''),
  );
/** With its broad blade and its hilt it passes for the emperor's sword. */
export const needlePicture = threaded(
  'emperor needle',
  [
    inked('M-25 75L-13-22L27-9Z', '#E6EEF5', 5),
    stroke('M-18 52L5-12', '#A9B7C6', 4),
    tube('M10-24L19-48', 17, '#8A5BB8', 5),
    tube('M-33-34L51-4', 15, sun, 5),
    dot(-36, -35, 11, coral, 5) + dot(54, -3, 11, coral, 5),
  ].join(''),
);
export const plainNeedle = threaded('plain needle');
export const spool = drawn('emperor spool', [-40, -45, 80, 90], () =>
  [
    inked('M-24-30H24V30H-24Z', RED, 5),
    stroke('M-22-12L22-6M-22 8L22 14', '#B83C35', 4),
    ovalSvg(0, -32, 34, 9, wood, 5) + ovalSvg(0, 32, 34, 9, wood, 5),
    dot(0, -32, 3, ink),
  ].join(''),
);
/** Hangs over the stage for whoever wants to sew on it. */
export const noNeedles = node(
  'no needles',
  { x: 246, y: 116, width: 142, height: 142, active: false },
  swaying(3, 2.4),
  shape('string', { y: 190, width: 5, height: 250 }, { fill: ink }),
  shape('plate', square(0, 0, 142), { form: 'circle', fill: white, line: ink }),
  picture('needle', plainNeedle, { x: 4, scale: 0.62 }),
  shape('ban', square(0, 0, 120), { form: 'circle', line: '#F8312F', lineWidth: 15 }),
  painting('bar', {}, line('#F8312F', 15, -42, 42, 42, -42)),
);
/**
 * The crossed needles are drawn first, so that the ball covers their middle.
 */
export const knitting = drawn('red knitting', [-75, -75, 150, 150], () =>
  [
    mirrored(tube('M-50 58L44-52', 9, '#E8B95A', 4) + dot(48, -56, 9, wood, 4)),
    dot(0, 14, 46, RED, 5),
    stroke('M-40 2Q0-26 34-14M-44 22Q0-8 43 8M-34 42Q4 14 42 30M-16-28Q-2 14-20 54M12-30Q30 12 10 58', '#B83C35', 5),
  ].join(''),
);
