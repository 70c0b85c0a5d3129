/*
 * Builds a snowy street front with two windows, each a masked room for figures handed in by the
 * level. A frost layer for each window shows tinted silhouettes and is exported apart, because the
 * level has it wiped. WINDOWS places rooms, frames and frost by index, 0 left and 1 right, and
 * PANE gives their size. The string and the bowl start folded away at HOIST for the ending.
 */
import { Mask, type NodeSpec, node, part, particles, picture, shape } from '#engine';
import { dot, drawn, oval as ovalSvg, plain, repeated, stroke } from '#puppet';
import {
  beckoning,
  cream,
  groundShadow,
  ink,
  paint,
  painting,
  square,
  standingAt,
  sun,
  swaying,
  white,
} from '#scenery';
import { puffs, wipeLayer } from '#wipe';

const { at, block, bothSides, dome, edged, line, outlined, oval, polygon, row, times } = paint;

/**
 * The frost paths have the halves, 130 and 150, written in, so a new size must be carried over
 * there.
 */
const PANE = { width: 260, height: 300 };
const WINDOWS = [
  { x: -152, y: 90 },
  { x: 152, y: 90 },
];
const PAVEMENT = -340;

/** The room behind a window, which shows the upper half of its figures. */
const room = (n: number, ...inside: NodeSpec[]) =>
  node(
    `room ${n}`,
    { ...PANE, ...WINDOWS[n] },
    part(Mask),
    shape('wall', PANE, { fill: '#FFDF9E' }),
    shape('lamp', { x: n ? -90 : 90, y: 120, width: 90, height: 60 }, { fill: sun, line: ink, radius: 26 }),
    ...inside,
  );
/**
 * The pot reaches from -183 to -33, so the mask cuts off its base at the pane's lower edge, -150.
 */
const hotpot = node(
  'hotpot',
  { x: 6, y: -108 },
  picture('steam', 'steam', { y: 80, width: 110, height: 73, opacity: 200 }, swaying(8, 1.1)),
  picture('pot', 'pot-of-food', square(0, 0, 150), beckoning(0.05, 0.3)),
);

const SHADOW = '#C4B7B4';
/** What shows through the frost: somebody with pointed ears, and something that steams. */
const shadows = [
  plain('M-84-110L-36-70H36L84-110L92-10L108 20Q60 84 40 84L80 150H-80L-40 84Q-60 84-108 20L-92-10Z', SHADOW),
  plain('M-84 70H84Q84 150 40 150H-40Q-84 150-84 70Z', SHADOW) +
    stroke('M-104 84H104', SHADOW, 16) +
    repeated(3, i => stroke(`M${i * 46 - 46} 44q-22-26 0-52t0-52`, SHADOW, 13)),
];
/**
 * Three strokes through one centre. With 0.87 across and 0.5 up, the slanted ones come out as long
 * as the upright one, giving six equal arms.
 */
const crystal = (x: number, y: number, size: number) =>
  stroke(
    `M${x} ${y - size}v${2 * size}M${x - size * 0.87} ${y - size / 2}l${size * 1.74} ${size}M${x - size * 0.87} ${y + size / 2}l${size * 1.74} ${-size}`,
    white,
    6,
  );
/**
 * The dots are scattered by fixed arithmetic, so the frost looks the same each time: i = 3 gives x
 * = 291 % 240 - 120 = -69 and y = 477 % 280 - 140 = 57.
 */
const frost = (n: number) =>
  drawn(`hotpot house frost ${n}`, [-130, -150, PANE.width, PANE.height], () =>
    [
      plain('M-130-150H130V150H-130Z', '#D5EAF7') + ovalSvg(0, 10, 124, 140, '#F6EFD9'),
      shadows[n],
      crystal(-100, -120, 20) + crystal(98, -116, 24) + crystal(-102, 116, 18) + crystal(104, 122, 16),
      repeated(16, i => dot(((i * 97) % 240) - 120, ((i * i * 53) % 280) - 140, 4, white)),
    ].join(''),
  );
export const daubs = WINDOWS.map((where, i) =>
  wipeLayer(`daub${i}`, picture('frost', frost(i), PANE), { sheds: puffs(white) }, where),
);

const frame = (n: number) =>
  shape(
    `frame ${n}`,
    { ...WINDOWS[n], width: PANE.width + 34, height: PANE.height + 34 },
    { line: ink, radius: 22 },
    shape('wood', { width: PANE.width + 22, height: PANE.height + 22 }, { line: '#F2C879', lineWidth: 14, radius: 18 }),
    painting('sill', { y: -184 }, [
      row(6, 46, (x, i) => edged(polygon('#DDF1FB', x - 12, 2, x + 12, 2, x, -26 - (i % 3) * 12))),
      outlined(block(0, 0, PANE.width + 44, 28, white, 14)),
    ]),
  );
/**
 * Painted from back to front. Odd brick rows shift by 75, half the pitch of 150, and the top row
 * ends at 314, just under the band that starts at 320.
 */
const facade = painting('facade', {}, [
  block(0, 380, 1700, 570, '#3E4C86'),
  block(0, PAVEMENT, 1700, 720, '#B85C4E'),
  times(9, i => row(12, 150, x => block(x + (i % 2) * 75, PAVEMENT + 16 + i * 76, 84, 30, '#C46B5A', 8))),
  edged(
    block(0, 320, 1720, 70, '#4F8F86'),
    row(25, 70, x => dome(x, 322, 70, -28, '#5FA398')),
  ),
  paint.merged(
    block(0, 376, 1720, 40, white),
    row(12, 150, x => oval(x, 384, 170, 56, white)),
  ),
  block(0, -950, 1700, 950 + PAVEMENT, '#DFE9F8'),
  row(11, 160, (x, i) => oval(x, PAVEMENT, 220, 50 + (i % 3) * 14, '#DFE9F8')),
  bothSides(polygon('#FFE9A850', 30, -380, 270, -380, 380, -600, 60, -600)),
  times(6, i => at(-20 + i * 70, -500 + (i % 2) * 24, oval(0, 0, 38, 16, '#C5D3EA'))),
]);
const menu = node(
  'menu',
  { x: 215, y: -430 },
  groundShadow(0, 0, 230),
  painting('easel', {}, [
    outlined(bothSides(polygon('#C98A55', 70, 0, 92, 0, 72, 240, 52, 240))),
    outlined(block(0, 50, 190, 200, '#C98A55', 14), block(0, 66, 158, 168, cream, 8)),
    outlined(block(0, 240, 204, 28, white, 14)),
  ]),
  picture('dish', 'pot-of-food-plain', standingAt(0, 120, 110)),
  ...[-46, 0, 46].map(x => picture(`chilli ${x}`, 'hot-pepper-plain', square(x, 96, 48))),
);
/**
 * Anchored at its top edge, so it swings from where it hangs and not about its middle.
 */
const lantern = (x: number) =>
  picture(`lantern ${x}`, 'red-paper-lantern', { ...square(x, 310, 110), anchorY: 1 }, swaying(6, 2.4));

/**
 * With no gravity or drag a flake covers 150 * 9 = 1350 in its life, from y 700 down to about
 * -650.
 */
const snow = { amount: 70, endless: true, lasts: 9, speed: 150, direction: -90, spread: 12, gravity: 0, drag: 0 };
const flakes = { size: 16, endSize: 16, startColor: white, endColor: white };

/**
 * The figures become children of their rooms, so their positions count from the window's centre.
 * The frames come after the rooms to cover their edges.
 */
export const hotpotHouse = (caller: NodeSpec, guest: NodeSpec) =>
  node(
    'street',
    {},
    facade,
    room(0, caller),
    room(1, guest, hotpot),
    frame(0),
    frame(1),
    lantern(-335),
    lantern(335),
    menu,
    particles('snow', 'dust', { y: 700, width: 1700, height: 10 }, { ...snow, ...flakes }),
  );

/** A bowl for Minnow, let down from the window on a string. */
export const HOIST = { x: -30, y: -60, drop: 190 };
export const string = shape(
  'string',
  { x: HOIST.x, y: HOIST.y, width: 6, height: HOIST.drop, anchorY: 1, scaleY: 0 },
  { fill: ink },
);
/**
 * Its origin is where the sling meets the string, so lowering it by HOIST.drop while the string
 * unrolls keeps the two joined.
 */
export const bowl = node(
  'bowl',
  { x: HOIST.x, y: HOIST.y, scale: 0 },
  swaying(5, 1.2),
  painting('sling', {}, line(ink, 5, -58, -76, 0, 0, 58, -76)),
  picture('noodles', 'steaming-bowl', square(0, -72, 140)),
);
