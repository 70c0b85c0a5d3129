/*
 * Draws the props of a three-scene story and arranges them as nodes that the level moves, hides
 * and shows. SVG strings become pictures through `drawn` and `picture`; paths count y downwards
 * while nodes count it upwards, which is why signs flip between the two. The pistol, kilt and tutu
 * use one corner list both for the outline to trace and, through `pathOf`, for the finished thing,
 * so the two match. Things that turn up later start inactive, at scale 0 or at opacity 0, and the
 * level has to bring them out.
 */
import { tracing } from '#drawing';
import { type Color, type NodeSpec, node, type Place, type Point, picture, shape } from '#engine';
import { dot, drawn, inked, lighter, oval, patterned, repeated, stroke, tube } from '#puppet';
import {
  beckoning,
  breathing,
  coral,
  groundShadow,
  ink,
  pink,
  square,
  sun,
  swaying,
  water,
  white,
  wood,
} from '#scenery';
import { thoughtCloud } from '#story';
import { AXLE } from '../sets/pedalCar';

const MAGIC_INK: Color = '#9B6BE0';

const corners = (...pairs: [x: number, y: number][]): Point[] => pairs.map(([x, y]) => ({ x, y }));
/** An outline as an SVG path, so that the finished thing has the very shape that was traced. */
const pathOf = (outline: Point[]) => `M${outline.map(({ x, y }) => `${x} ${-y}`).join('L')}Z`;

const magicPencil = drawn(
  'magic pencil',
  [-30, -130, 60, 260],
  () =>
    inked('M-20 92V112Q0 132 20 112V92Z', pink, 5) +
    patterned(
      'M-20-70H20V94H-20Z',
      MAGIC_INK,
      repeated(5, i => stroke(`M-24 ${i * 34 - 44}l48-20`, sun, 9)),
      5,
    ) +
    inked('M-20-70L0-124L20-70Z', wood, 5) +
    inked('M-7-104L0-124L7-104Z', ink, 4),
);
export const pencil = (name: string, place: Place, ...on: NodeSpec[]) =>
  picture(
    name,
    magicPencil,
    { width: 60, height: 260, ...place },
    picture('magic', 'sparkles', square(52, 112, 64), beckoning(0.25)),
    ...on,
  );

// ---- the barbecue

const GRILL = { x: 35, y: -450 };
const kettle = drawn(
  'oink barbecue',
  [-140, -220, 280, 230],
  () =>
    tube('M-50-90L-84-4M50-90L84-4', 10, '#8A94A0', 5) +
    inked('M-128-180Q-120-70 0-70Q120-70 128-180Z', '#E2574C', 6) +
    oval(0, -180, 128, 32, '#5A4A44', 6) +
    repeated(5, i => stroke(`M${i * 42 - 84}-200v40`, '#B9C2CC', 5)),
);
const sausages = (name: string, color: Color) =>
  drawn(name, [-120, -50, 240, 100], () =>
    repeated(
      3,
      i => tube(`M${i * 70 - 88} 22q0-34 36-44`, 26, color, 5) + stroke(`M${i * 70 - 82} 4l8-10`, '#FFFFFF88', 5),
    ),
  );
/**
 * Shared by the grilled and the boiled sausages, so that the swap from `blaze` to `soup` leaves
 * them in the same spot.
 */
const ON_GRILL = { y: 200, width: 240, height: 100 };
const cloud = (name: string, fill: Color) => {
  const puff = (x: number, y: number, size: number) =>
    shape(`puff ${y}`, square(x, y, size), { form: 'circle', fill }, beckoning(0.18, 0.6 + size / 200));
  return node(
    name,
    { y: 260, active: false },
    puff(-30, 40, 90),
    puff(30, 90, 110),
    puff(-20, 150, 120),
    puff(40, 190, 80),
  );
};
export const smoke = cloud('smoke', '#6F6A70D0');
export const steam = cloud('steam', '#FFFFFFD0');
/**
 * Anchored at their foot, the flames stand on y 185 although the middle one is 150 high and its
 * neighbours 115. The grilled sausages belong to this node, so hiding the blaze takes them away
 * too.
 */
export const blaze = node(
  'blaze',
  {},
  ...[-70, 0, 70].map((x, i) =>
    picture(
      `flame ${i}`,
      'fire',
      { ...square(x, 185, i % 2 ? 150 : 115), anchorY: 0 },
      beckoning(0.15, 0.4 + i * 0.07),
    ),
  ),
  picture('grilled', sausages('grilled sausages', '#9C5230'), ON_GRILL),
);
/**
 * The water's surface is at the path's y 0, 30 above the box's middle. With the picture at y 150
 * in `soup` it lands on y 180, level with the kettle's rim.
 */
const pond = drawn(
  'flooded barbecue',
  [-140, -40, 280, 140],
  () => tube('M-100 14V56M-60 24V84M84 18V64', 14, water, 4) + oval(0, 0, 126, 31, water, 6),
);
export const soup = node(
  'soup',
  { active: false },
  picture('water', pond, { y: 150, width: 280, height: 140 }),
  picture('boiled', sausages('boiled sausages', '#E0703C'), ON_GRILL, swaying(5, 1)),
  picture('bubbles', 'bubbles', square(70, 275, 80), breathing(0.8)),
);
export const hotDogs = [-85, 0, 85].map(x => picture(`hot dog ${x}`, 'hot-dog', { ...square(x, 215, 125), scale: 0 }));
export const barbecue = node(
  'barbecue',
  GRILL,
  groundShadow(0, 0, 240),
  smoke,
  steam,
  picture('kettle', kettle, { y: 105, width: 280, height: 230 }),
  blaze,
  soup,
  ...hotDogs,
);

const PISTOL_AT = { x: -110, y: 225 };
const PISTOL = corners(
  [-195, 20],
  [-170, 70],
  [-125, 85],
  [-115, 135],
  [-50, 155],
  [15, 135],
  [25, 85],
  [85, 65],
  [115, 35],
  [190, 75],
  [190, -45],
  [115, -5],
  [70, -45],
  [-40, -55],
  [-60, -140],
  [-150, -140],
  [-145, -50],
  [-180, -25],
);
export const pistolTrace = tracing('pistol outline', PISTOL_AT, PISTOL, { lineColor: MAGIC_INK });
/**
 * Tank, nozzle and grip are cut larger than the outline, the nozzle to x 200 where the corners end
 * at 190, and go in as the pattern, so that their colour reaches the edge.
 */
const toy = drawn('pencilled water pistol', [-205, -165, 410, 330], () => {
  const tank = inked('M-140-170H40V-84H-140Z', water, 6) + dot(-75, -118, 11, white) + dot(-30, -108, 7, white);
  const nozzle = inked('M115-90H200V60H115Z', coral, 6);
  const grip = inked('M-170 54H-20V160H-170Z', coral, 6);
  const drop = inked('M-50-58Q-14-10-22 10Q-50 44-78 10Q-86-10-50-58Z', water, 5);
  return patterned(pathOf(PISTOL), sun, tank + nozzle + grip + drop + stroke('M40-70V50M74-70V50', '#8FD14F', 16), 6);
});
const spray = drawn(
  'pencilled jet',
  [-30, -30, 160, 500],
  () => tube('M0 0Q110 10 80 170Q56 300-10 440', 26, water, 5) + stroke('M30 4Q100 40 74 170', white, 6),
);
/**
 * The box's middle is (50, 220) in the path, so with the picture at (235, -205) the jet starts at
 * (185, 15), halfway up the nozzle's end between y 75 and -45.
 */
export const jet = picture('jet', spray, { x: 235, y: -205, width: 160, height: 500 }, beckoning(0.03, 0.2));
export const pistol = node(
  'pistol',
  { ...PISTOL_AT, active: false },
  jet,
  picture('toy', toy, { width: 410, height: 330 }),
);

// ---- the getaway car

const balloonTyre = (name: string, color: Color, isBurst: boolean) =>
  drawn(`balloon tyre ${name}`, [-80, -80, 160, 160], () =>
    isBurst
      ? inked(
          'M-20-16Q-10-34 12-22Q30-14 24 8Q46 14 44 36Q58 52 36 62Q20 64 16 46Q-4 54-10 34Q-44 38-40 16Q-36 0-20-16Z',
          color,
          5,
        ) + dot(0, 0, 12, white, 5)
      : inked('M0 58L-13 76H13Z', color, 5) +
        dot(0, 0, 62, color, 6) +
        stroke('M-42-14Q-36-36-14-42', white, 9) +
        dot(0, 0, 12, white, 5),
  );
/** For each tyre its round look, then its burst one. */
export const tyreLooks = [sun, water].map(color =>
  [false, true].map(isBurst => {
    // False comes before true, so round is index 0 and burst index 1. The level flattens the pairs
    // and relies on that: tyre 1 has its looks at 2 and 3.
    const name = isBurst ? 'burst' : 'round';
    return picture(name, balloonTyre(`${name} ${color}`, color, isBurst), { ...square(0, 0, 160), active: !isBurst });
  }),
);
/**
 * Tyre 0 sits at -AXLE, but the car is mirrored, so on screen it is the right one. The solution
 * taps the tyres by these names.
 */
export const tyres = tyreLooks.map((looks, k) => node(`tyre ${k}`, square(k ? AXLE : -AXLE, -20, 160), ...looks));
export const squareWheels = [-AXLE, AXLE].map(x =>
  shape(
    `square wheel ${x}`,
    { ...square(x, -10, 104), scale: 0 },
    { fill: '#4A4757', line: ink, radius: 6 },
    shape('hub', square(0, 0, 48), { fill: white, line: ink, lineWidth: 5, radius: 4 }),
  ),
);

// ---- the kilt

const SKIRT = { lineColor: MAGIC_INK, fill: '#FFFFFF00', near: 45, reach: 40 } as const;
const KILT_AT = { x: 182, y: 262 };
const KILT = corners([-110, 88], [110, 88], [158, -75], [79, -92], [-79, -92], [-158, -75]);
export const kiltTrace = tracing('kilt outline', KILT_AT, KILT, SKIRT);
const TARTAN = '#C8403A';
/**
 * The upright stripes fan out, from 44 apart at the top to 60 at the bottom, as a skirt widens. At
 * 60% opacity they darken where they cross the horizontal ones. The bagpipes use this pattern too.
 */
const checks =
  repeated(7, i => stroke(`M${i * 44 - 132}-110L${i * 60 - 180} 160`, '#2F724899', 18)) +
  repeated(4, i => stroke(`M-190 ${i * 56 - 40}H190`, '#2F724899', 18) + stroke(`M-190 ${i * 56 - 14}H190`, sun, 4));
const cloth = drawn(
  'pencilled kilt',
  [-166, -100, 332, 200],
  () =>
    patterned(pathOf(KILT), TARTAN, checks + stroke('M-150-74H150', '#5B3C28', 28), 8) +
    oval(0, -10, 32, 38, white, 7) +
    dot(0, -24, 8, sun, 5),
);
/**
 * Equal to the drawings' box of 332 by 200, so one path unit is one node unit and the cloth fits
 * the traced corners.
 */
const CLOTH = { width: 332, height: 200 };
/** What the dots will make: no cloud may show through it. */
const FAINT = 210;
/**
 * Same drawing as `kilt`, but paler at 210 of 255 and not inactive at the start; `kilt` replaces
 * it once the outline is traced.
 */
export const kiltSketch = picture('kilt sketch', cloth, { ...KILT_AT, ...CLOTH, opacity: FAINT });
export const kilt = node('kilt', { ...KILT_AT, active: false }, picture('cloth', cloth, CLOTH));

/** Right above Boss Oink, and not what a Scottish detective wears. */
const TUTU_AT = { x: -182, y: 262 };
const TUTU = corners(
  [-84, 84],
  [84, 84],
  [136, 36],
  [160, -30],
  [112, -76],
  [40, -92],
  [-40, -92],
  [-112, -76],
  [-160, -30],
  [-136, 36],
);
export const tutuTrace = tracing('tutu outline', TUTU_AT, TUTU, SKIRT);
/** Layers of tulle, and a band that goes round whoever wears it. */
const net = drawn('pencilled tutu', [-166, -100, 332, 200], () => {
  // The tiers shorten upwards so that all three show: the outline reaches down to y 92, this one
  // to 47 and the upper one to 3.
  const middle =
    'M-84-84H84Q128-46 138-2Q112 30 82 16Q56 52 28 32Q0 62-28 32Q-56 52-82 16Q-112 30-138-2Q-128-46-84-84Z';
  const upper = 'M-84-84H84Q104-62 112-38Q92-12 68-26Q46 6 23-10Q0 16-23-10Q-46 6-68-26Q-92-12-112-38Q-104-62-84-84Z';
  const band = inked('M-88-96Q0-74 88-96V-66Q0-42-88-66Z', coral, 5);
  return patterned(
    pathOf(TUTU),
    pink,
    inked(middle, lighter(pink, 0.35), 4) + inked(upper, lighter(pink), 4) + band,
    8,
  );
});
export const tutu = picture('tutu', net, { ...TUTU_AT, ...CLOTH, opacity: FAINT });

const pipes = drawn(
  'pencilled bagpipes',
  [-150, -190, 300, 320],
  () =>
    tube('M-70-30L-110-150M-40-40L-56-164M-8-40L4-156', 20, '#7A5234', 5) +
    tube('M-104-132L-110-150M-54-146L-56-164M2-138L4-156', 30, white, 5) +
    tube('M60 10L96 112', 16, '#7A5234', 5) +
    tube('M70-20L116-92', 14, '#7A5234', 5) +
    `<g transform="rotate(8)">${patterned('M-120 6Q-116-64-20-56Q84-60 96 0Q84 66-20 62Q-112 66-120 6Z', '#5B8FD6', checks, 7)}</g>`,
);
export const bagpipes = node(
  'bagpipes',
  { x: -196, y: -262, scale: 0 },
  picture('pipes', pipes, { y: 10, width: 300, height: 320 }, beckoning(0.06, 0.22)),
);
/** What Boss Oink dreams of, in the pattern that a Scot wears. */
export const dream = node(
  'dream',
  { x: 44, y: 86, active: false },
  ...thoughtCloud({ width: 180, height: 132 }, [-92, -70, 26], [-108, -96, 18]),
  picture('dreamt pipes', pipes, { width: 114, height: 122 }),
);
/**
 * Side -1 gives x -320 and side 1 gives -60, to the left and right of Boss Oink's -190. They start
 * transparent, and the level fades them in while they rise to y 60.
 */
export const notes = [-1, 1].map(side =>
  picture(`notes ${side}`, 'musical-notes', { ...square(-190 + side * 130, -60, 90), opacity: 0 }),
);
