import { type Color, type Picture, type Place, type Point, picture, point } from '#engine';
import { darker, dot, drawn, inked, oval, plain, stroke, tube } from '#puppet';
import { ink } from '#scenery';
import type { Patch } from './patches';

// A paw that reaches over the table towards the player. Its pictures share one frame around the paw's middle.

export const PAW_SIZE = { width: 560, height: 560 };
const FRAME = [-280, -280, PAW_SIZE.width, PAW_SIZE.height] as const;

/** Where the claws sit, and how they are turned. The thumb comes last. */
export const CLAWS = [
  { x: 184, y: -48, angle: 38 },
  { x: 102, y: -112, angle: 17 },
  { x: 0, y: -134, angle: 0 },
  { x: -102, y: -112, angle: -17 },
  { x: -184, y: -48, angle: -38 },
];
type Claw = (typeof CLAWS)[number];

/** A point so far from a claw's root towards its tip. */
export const along = (claw: Claw, way: number): Point => point.add(claw, point.turned({ x: 0, y: -way }, claw.angle));

/** The claw pictures are white, to be tinted. */
export const clawPicture = (name: string, shows: Picture, claw: Claw, place: Place = {}) =>
  picture(name, shows, { ...claw, anchorY: 120 / 170, ...place });

const onEachClaw = (markup: string) =>
  CLAWS.map(({ x, y, angle }) => `<g transform="translate(${x} ${-y}) rotate(${-angle})">${markup}</g>`).join('');

export const pawPicture = (fur: Color) =>
  drawn(`salon paw ${fur}`, FRAME, () => {
    const body = (color: string, more: number) =>
      oval(0, -16, 168 + more, 108 + more, color) + onEachClaw(stroke('M0-90V2', color, 96 + 2 * more));
    return body(ink, 7) + body(fur, 0) + onEachClaw(stroke('M-16-66Q0-58 16-66', darker(fur, 0.25), 5));
  });

/** The arm, which ends at the customer's shoulder; a long one ends below the table. */
export const sleevePicture = (color: Color, isLong = false) =>
  drawn(
    `salon sleeve ${color} ${isLong}`,
    [-280, -420, 560, 420],
    () =>
      inked(
        isLong ? 'M-112-110-104-410H104L112-110Z' : 'M-104-110Q-132-156-122-180-100-202-62-190 56-168 108-110Z',
        color,
        7,
      ) + tube('M-100-112Q0-140 100-112', 30, '#FFFFFF', 7),
  );

const SHAPES = {
  short: 'M-30-14A30 28 0 0 1 30-14V20A30 26 0 0 1-30 20Z',
  ragged: 'M-31-14A31 29 0 0 1 31-14V40L28 92 14 72 2 110-12 76-24 90-31 44Z',
};

/** All five claws as one picture, for a layer and for what lies under it. */
export const clawsPicture = (shape: keyof typeof SHAPES, color: Color = '#FFFFFF') =>
  drawn(`salon claws ${shape} ${color}`, FRAME, () =>
    onEachClaw(inked(SHAPES[shape], color, 6) + stroke('M-14-16V14', darker(color, 0.1), 8)),
  );

export const clawPatches = (length: number): Patch[] =>
  CLAWS.map(claw => {
    const { x, y } = along(claw, length / 2 - 40);
    return [x, y, 32, length / 2];
  });

export const DIRTY_PATCH: Patch = [0, -14, 165, 88];

export const dirtPicture = (color: Color, specks: Color) =>
  drawn(
    `salon dirt ${color}`,
    FRAME,
    () =>
      inked(
        'M-170-20Q-176-70-116-64-90-100-40-80 10-104 56-78 120-96 134-52 190-44 172 6 196 60 140 66 130 124 84 100 50 96 36 108 0 150-30 108-60 92-84 104-132 118-138 68-200 50-170-20Z',
        color,
        5,
      ) +
      plain('M-90-30q30-30 60 0-30 24-60 0M40 30q36-26 66 4-34 22-66-4', darker(color)) +
      [
        [-120, 20],
        [-40, 50],
        [10, -40],
        [100, -30],
        [10, 80],
        [140, 20],
      ]
        .map(([x, y]) => dot(x!, y!, 9, specks))
        .join(''),
  );
