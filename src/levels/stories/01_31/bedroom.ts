/*
 * Paints a bedroom with its bed, alarm clock, tub, window and clothes rail, and the props for a
 * wedding that goes wrong. Pieces that must line up are placed from shared constants: the bed, its
 * covers and the falling water from `PILLOW`, the clock and its lines from `CLOCK`, the window's
 * layers from `PANE`. Several pieces begin inactive and wait for the level to switch them on. Some
 * art is used twice, so that a thing looks the same before and after it has been moved.
 */
import {
  ClipPlayer,
  type Color,
  clip,
  evenly,
  keys,
  Mask,
  type NodeSpec,
  node,
  part,
  particles,
  picture,
  shape,
  track,
} from '#engine';
import { type Hat, hatPicture, ownAction, type Top, topPicture } from '#puppet';
import {
  beckoning,
  coral,
  ink,
  paint,
  painting,
  papered,
  sky,
  square,
  sun,
  swaying,
  water,
  white,
  wood,
} from '#scenery';
import { ClockAnimEvent, SOUNDS } from '#story';

const { at, block, bothSides, disc, line, outlined, oval, polygon, row, shade, times } = paint;
const TIMBER: Color = '#D9995F';

export const walls = papered({ variant: 3, tone: 'lilac', horizon: -330 });

/** Where Minnow's head lies. */
export const PILLOW = { x: -150, y: -265 };
/** Asleep with her head over her node, which the tub is measured from. */
export const snooze = ownAction('snooze', {
  seconds: 3.2,
  motions: [keys('figure', { x: [465], y: [108], angle: [90] })],
  hands: 'sleep',
});

/**
 * Only what lies behind the sleeper. The footboard is part of `quilt`, which is drawn in front of
 * her, and both use the same y so that the halves meet.
 */
export const bed = painting('bed', { y: PILLOW.y }, [
  at(0, -125, shade(700)),
  outlined(
    block(-312, -125, 46, 340, TIMBER, 20),
    block(0, -80, 600, 90, white, 20),
    block(-190, -8, 200, 76, white, 36),
  ),
]);
/**
 * The six fish fill a grid of three columns and two rows: i = 4 gives column 1 and row 1, so it
 * swims at (128, 5).
 */
export const quilt = painting('quilt', { y: PILLOW.y }, [
  outlined(block(110, -70, 360, 232, '#7CC7E8', 60), block(-52, -70, 50, 232, white, 24)),
  times(6, i =>
    at(40 + (i % 3) * 88, 100 - Math.floor(i / 3) * 95, [
      oval(0, 0, 50, 30, white),
      polygon(white, 14, 0, 40, 16, 40, -16),
    ]),
  ),
  outlined(block(0, -100, 600, 44, TIMBER, 12), block(305, -125, 46, 240, TIMBER, 20)),
]);
/** Hides her legs when she has jumped up. */
export const sheet = painting('sheet', { x: PILLOW.x, y: PILLOW.y, active: false }, [
  outlined(block(10, -58, 280, 150, '#7CC7E8', 50)),
  row(3, 70, x => oval(x, 30, 44, 22, '#B5E2F5')),
]);

/**
 * The movement fills the first 1.5 of the 3 seconds and the rest is a pause. Both rows of values
 * begin and end at 0, so the loop closes without a jerk and time 0 shows the clock at rest. The
 * track's name must stay that of the picture inside `alarm`.
 */
const ringing = clip('ringing', {
  seconds: 3,
  times: Number.POSITIVE_INFINITY,
  tracks: [
    track('clock', {
      ...evenly(1.5, { y: [0, 36, 0, 36, 0, 36, 0] }),
      ...evenly(1.5, { angle: [0, ...times(11, i => (i % 2 ? 14 : -14)), 0] }),
    }),
  ],
  events: [[0.1, 'playSound', SOUNDS.alarmClock]],
});
const CLOCK = { x: -230, y: -425 };
export const alarm = node(
  'alarm',
  square(CLOCK.x, CLOCK.y, 180),
  part(ClipPlayer, { clips: [ringing], playsOnLoad: true }),
  part(ClockAnimEvent),
  picture('clock', 'alarm-clock', square(0, 0, 150)),
);
/**
 * Kept apart from the clock so that the lines can vanish while the clock stays. They start 92 from
 * their centre, outside the clock's half width of 75.
 */
export const ringingLines = painting(
  'ringing lines',
  CLOCK,
  bothSides([-20, 10, 40].map(angle => at(0, 20, line(ink, 7, 92, 0, 120, 0), 1, angle))),
  beckoning(0.15, 0.25),
);

/**
 * Drawn once for the upright tub and once for the tipped one. The sides widen from 78 at the foot
 * to 100 at the rim, and the staves lean with them: the outer one goes from x 48 to about 55.
 */
const tubArt = [
  outlined(oval(0, 122, 200, 54, water), polygon(wood, -100, 120, -60, 106, 60, 106, 100, 120, 78, 0, -78, 0)),
  row(3, 48, x => line('#C99A62', 5, x * 1.15, 100, x, 6)),
  outlined(block(0, 24, 176, 18, '#9FAABD', 6), block(0, 74, 194, 18, '#9FAABD', 6)),
];
/**
 * Used for the duck in the tub and the stranded one. In the tub it is painted before the staves,
 * so that the water covers its underside.
 */
const duckArt = [
  outlined(
    polygon(coral, -30, 66, -62, 56, -30, 44),
    polygon(sun, 20, 30, 54, 50, 40, 8),
    oval(4, 20, 84, 50, sun),
    disc(-14, 58, 50, sun),
  ),
  disc(-22, 64, 9, ink),
];
/** Its node lies in its middle, so that it counts from right over her head down to her nose. */
export const tub = node(
  'tub',
  { x: 190, y: -420, width: 230, height: 230, anchorY: 0.43 },
  painting('duck', { x: 20, y: 50 }, duckArt, swaying(8, 1.4)),
  painting('staves', { y: -70 }, tubArt),
);
/** Shows where the tub belongs. */
export const tubOutline = painting(
  'tub outline',
  { x: PILLOW.x, y: PILLOW.y + 110, active: false },
  [
    polygon('#FFFFFFA0', -100, 135, 100, 135, 78, 0, -78, 0),
    outlined(at(0, 70, polygon(water, -16, 36, 16, 36, 16, 0, 38, 0, 0, -44, -38, 0, -16, 0))),
  ],
  beckoning(0.05),
);
/**
 * Starts high above the pillow, because the story lets it fall to y 95 when the water has gone.
 */
export const duck = painting('stranded duck', { x: PILLOW.x, y: 300, active: false }, duckArt);
/**
 * The stream is anchored at its top, so it hangs from y 215 down to -205, above the pillow. Its
 * own opacity of 170 is separate from the node's, which the level fades.
 */
export const downpour = node(
  'downpour',
  { x: PILLOW.x, active: false },
  shape('stream', { y: 215, width: 130, height: 420, anchorY: 1, opacity: 170 }, { fill: water, radius: 40 }),
  painting('tipped tub', { x: 30, y: 320, angle: 165 }, tubArt),
  particles('splash', 'water', { y: 60 }, { endless: true, amount: 60, spread: 90, size: 40 }),
);

/**
 * Mask, frame, outline and blind all derive from this size. The white line is 18 wide on a box 16
 * larger than the pane, so its outer edge is at 250 + 16 + 18 = 284, just the width of the ink
 * outline.
 */
const PANE = { width: 250, height: 280 };
/** An open window; the figure in it counts its place from the window's middle. */
export const openWindow = (...inside: NodeSpec[]) =>
  shape(
    'window',
    { x: 200, y: 130, ...PANE },
    { fill: sky },
    node('view', PANE, part(Mask), ...inside),
    shape('frame', { width: PANE.width + 16, height: PANE.height + 16 }, { line: white, lineWidth: 18, radius: 14 }),
    shape('outline', { width: PANE.width + 34, height: PANE.height + 34 }, { line: ink, radius: 22 }),
    shape('sill', { y: -152, width: 310, height: 32 }, { fill: white, line: ink, radius: 12 }),
  );
/** Down while she dresses. */
export const blind = painting('blind', { y: PANE.height / 2, scaleY: 0 }, [
  outlined(block(0, -PANE.height, PANE.width, PANE.height, '#FFC9D6')),
  times(5, i => line('#F2A3B8', 5, -120, -46 * (i + 1), 120, -46 * (i + 1))),
]);
export const bowTie = painting(
  'bow tie',
  { y: -92, active: false },
  outlined(bothSides(polygon('#E2574C', 0, 0, 46, 26, 46, -26)), disc(0, 0, 22, '#E2574C')),
);

/**
 * The hangers' hooks end at y 230 + 170 = 400, within the bar's thickness of 387 to 403. Moving
 * the rail means moving the outfits too.
 */
export const rail = painting('rail', { y: 395, active: false }, [
  outlined(block(0, -8, 700, 16, TIMBER, 8), bothSides(disc(350, 0, 34, sun))),
]);
/**
 * The box of 225 is what the player can grab. With the hangers 235 apart, neighbours keep a gap of
 * 10 and do not compete for a touch.
 */
const onHanger = (name: string, x: number, top: Top, hat: Hat) =>
  node(
    name,
    { x, y: 230, width: 225, height: 320, active: false },
    painting('hanger', {}, [line(ink, 7, 0, 170, 0, 60), outlined(polygon(TIMBER, 0, 90, -80, 50, 80, 50))]),
    picture('clothes', topPicture(top), { y: -28, scale: 0.74 }),
    picture('hat', hatPicture(hat), { y: 140, scale: 0.62 }),
  );
/**
 * The level picks the skin by index, so this order must match its `SKINS`.
 */
export const outfits = [
  onHanger('whites', -235, 'whites', 'chef'),
  onHanger('mint dress', 0, 'partyDress', 'flowers'),
  onHanger('wedding dress', 235, 'brideDress', 'veil'),
];

/**
 * Every third plate sticks out to the left, the others to the right, which makes the pile look
 * unsteady.
 */
export const dishes = painting(
  'dishes',
  { x: 212, y: -240, scale: 0.72 },
  times(7, i => outlined(oval(i % 3 ? 7 : -9, i * 24, 150, 36, i % 2 ? '#DCEBFA' : white))),
);
/**
 * The shapes are merged before inking, so that one outline runs round the whole hedge. The
 * remainders scatter the blossoms in the same way each time: i = 6 gives (-342, -32), in white
 * since 6 divides by 3.
 */
export const hedge = painting('hedge', { x: 520, y: -520, active: false }, [
  paint.inked(
    paint.merged(
      block(0, -400, 1000, 640, '#7DB872', 40),
      row(9, 115, x => disc(x, 225, 140, '#7DB872')),
      times(6, i => disc(-480, 130 - i * 105, 140, '#7DB872')),
    ),
  ),
  times(22, i => disc(((i * 173) % 920) - 460, 220 - ((i * 97) % 330), 22, i % 3 ? '#9BD08A' : white)),
]);
