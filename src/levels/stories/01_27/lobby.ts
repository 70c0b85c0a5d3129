/*
 * Draws a lobby with a lift, stairs, signs and a call button, and offers the parcels and
 * marshmallows used in it. The pieces share a few measurements, so that the doors, the opening in
 * the wall and the touch area fit each other. Depth comes from negative zIndex values: shaft and
 * cabin at −3, whoever rides at −2, doors and wall at −1, which leaves 0 and above for those in
 * front. `lobby` puts everything under one node and adds the caller's own nodes last.
 */
import { type Color, label, type NodeSpec, node, type Place, picture, shape } from '#engine';
import { animals, dot, drawn, inked } from '#puppet';
import { beckoning, coral, cream, ink, leaf, paint, painting, square, sun, swaying, white } from '#scenery';
import { thoughtCloud } from '#story';

const { block, bothSides, disc, edged, line, outlined, oval, polygon, row, times } = paint;

/** The y of the lift's threshold. */
export const SILL = -280;
/**
 * Distance of each door's middle from the middle of the lift. A door is 198 wide, so at 99 the two
 * meet at 0. At 302 their inner edges are at 203, behind the brass posts, which reach from 197 to
 * 227.
 */
export const DOOR_X = { shut: 99, open: 302 };
/** The zIndex of whoever stands in the lift: before the cabin, behind doors and wall. */
export const IN_LIFT = -2;

const WALL: Color = '#CFE8DD';
const BRASS: Color = '#EDC46A';
/**
 * Height of the opening, shared by the cabin, the doors, the doorway and the wall. With the sill
 * at −280 the top is at 310.
 */
const HEIGHT = 590;

/**
 * Dark ground that shows above the cabin when it sinks below its place.
 */
const shaft = shape('shaft', { width: 420, height: 700, zIndex: -3 }, { fill: '#3B3642' });
export const cabin = painting('cabin', { y: SILL, zIndex: -3 }, [
  block(0, 0, 420, HEIGHT, '#FFE9B8'),
  edged(block(0, 250, 300, 260, '#E3F2F7', 20), block(0, 200, 400, 16, BRASS, 8), block(0, 0, 420, 44, '#C9785F')),
  edged(oval(0, HEIGHT - 22, 150, 36, white)),
  line('#9A94A5', 12, 0, HEIGHT, 0, HEIGHT + 200),
]);

/**
 * The left door comes first and the right one second. Code that slides them takes the sign from
 * the index.
 */
export const doors = [-1, 1].map(side =>
  painting(`door ${side}`, { x: side * DOOR_X.shut, y: SILL, zIndex: -1 }, [
    outlined(block(0, 0, 198, HEIGHT, '#C5CED8')),
    edged(block(0, 40, 130, 510, '#D6DEE6', 14)),
  ]),
);

/** Where the doors can be touched. */
export const doorway = node('doorway', { y: SILL + HEIGHT / 2, width: 396, height: HEIGHT, zIndex: -1 });

/**
 * Leaves the opening free by painting around it: the side blocks begin 200 from the middle, and
 * another block sits on top. The floor tiles are painted where row and column add up to an even
 * number. The brass frame comes last, to cover the seams.
 */
const wall = painting('wall', { y: SILL, zIndex: -1 }, [
  bothSides([block(525, 0, 650, 1250, WALL), edged(block(525, 0, 650, 130, '#9CC7B6'))]),
  block(0, HEIGHT, 420, 660, WALL),
  block(0, -700, 1700, 700, '#F3E2C4'),
  times(6, i => row(15, 120, (x, k) => (i + k) % 2 === 0 && block(x, -90 - i * 90, 120, 90, '#E8D0A9'))),
  line(ink, 6, -850, 0, 850, 0),
  outlined(bothSides(block(212, 0, 30, HEIGHT + 10, BRASS)), block(0, HEIGHT, 470, 32, BRASS, 8)),
]);

export const FIRST_STEP = -300;
/** Where the stairs' left edge and their foot are. */
export const STAIRS = { x: 220, y: FIRST_STEP - 50 };
/**
 * Step i has its left edge at 220 + 70 × i, and all of them end at 1020 on the right. The lowest
 * therefore starts at x 220 and y −350, the values in `STAIRS`, which must change along with this.
 */
const stairs = painting(
  'stairs',
  { y: FIRST_STEP, zIndex: -1 },
  times(9, i =>
    edged(
      block(620 + i * 35, -50 + i * 50, 800 - i * 70, 50, '#E3B9A0'),
      block(616 + i * 35, -12 + i * 50, 808 - i * 70, 14, '#D98277', 6),
    ),
  ),
);
/**
 * Width and height are given so that the painting has a box that touches can be tested against.
 */
export const stairsSign = painting('stairs sign', { x: 305, y: 355, width: 120, height: 124, zIndex: -1 }, [
  edged(block(0, -62, 120, 124, '#6DBE7B', 16)),
  polygon(white, -42, -10, -42, 8, -14, 8, -14, 26, 14, 26, 14, 44, 42, 44, 42, -10),
  [line(white, 8, -34, -36, 34, -36), line(white, 8, 20, -48, 34, -36, 20, -24)],
]);

/**
 * Shared by the display and its alarm, so that the alarm covers the plate exactly.
 */
const PLATE = { y: 378, width: 190, height: 76 };
/**
 * Lies inside the display, hence y 0 in place of the plate's own y.
 */
export const alarm = shape(
  'alarm',
  { ...PLATE, y: 0, active: false },
  { fill: coral, line: ink, radius: 20 },
  beckoning(0.18, 0.35),
  picture('warning', 'warning', square(0, 2, 62)),
);
/**
 * The alarm is the last child, so once shown it hides the arrow and the floor number.
 */
export const display = shape(
  'display',
  { ...PLATE, zIndex: -1 },
  { fill: '#3B3642', line: ink, radius: 20 },
  painting('up', { x: -44 }, polygon(leaf, -20, -16, 20, -16, 0, 20)),
  label('floor', '1', { x: 26, color: sun }, { size: 52 }),
  alarm,
);

/**
 * Both states have the same outline and differ only in the colour of the disc, so swapping the
 * pictures does not make the button jump.
 */
const buttonPicture = (name: string, fill: Color) =>
  drawn(`lift button ${name}`, [-60, -75, 120, 150], () =>
    [
      inked('M-36-70H36Q55-70 55-51V51Q55 70 36 70H-36Q-55 70-55 51V-51Q-55-70-36-70Z', BRASS, 6),
      dot(0, 0, 41, fill, 6),
      inked('M-18 13H18L0-19Z', ink, 4),
    ].join(''),
  );
export const litButton = buttonPicture('lit', leaf);
export const button = picture('button', buttonPicture('dark', cream), {
  x: -297,
  y: -40,
  width: 120,
  height: 150,
  zIndex: -1,
});

/** Minnow can't press it: her paws are full. */
export const wish = node(
  'wish',
  { x: 265, y: 216, width: 178, height: 146, active: false },
  ...thoughtCloud({ width: 178, height: 146 }, [34, -84, 28]),
  picture('pressed button', litButton, { x: -30, y: 0, width: 82, height: 102 }),
  painting('paw', { x: 26, y: -2 }, outlined(oval(20, -6, 76, 42, animals.cat.fur), disc(-4, 0, 50, animals.cat.fur))),
);

/** Nothing may be put down here. */
const puddles = painting(
  'puddles',
  { x: -300, y: -502 },
  [
    [0, 0, 290, 44],
    [290, 32, 150, 26],
    [500, 2, 190, 30],
  ].map(([x, y, width, height]) => [
    oval(x!, y!, width!, height!, '#BFE3F2'),
    oval(x! - width! / 6, y! + 4, width! / 3, height! / 4, white),
  ]),
);
/** High enough to stand above the buttons of a small phone. */
export const wetFloorSign = painting('wet floor sign', { x: -300, y: -446, width: 110, height: 130 }, [
  outlined(polygon(sun, -52, -56, 52, -56, 30, 66, -30, 66)),
  edged(disc(0, -16, 38, '#58AEDD'), polygon('#58AEDD', -17, -8, 17, -8, 0, 36)),
]);

/**
 * Nodes with equal zIndex keep this order, so the wall covers the doors as they slide aside.
 */
export const lobby = (...inside: NodeSpec[]) =>
  node(
    'lobby',
    {},
    shaft,
    cabin,
    ...doors,
    doorway,
    wall,
    stairs,
    stairsSign,
    display,
    button,
    puddles,
    wetFloorSign,
    ...inside,
  );

/**
 * The size of the parcel's box before any scale, with its middle at the origin: the bottom is 110
 * below.
 */
const CARTON = { width: 260, height: 220 };
const carton = [
  outlined(block(0, -110, 260, 220, '#DDA66B', 10), block(0, 76, 272, 38, '#E9BC85', 8)),
  block(0, 30, 44, 80, '#F8E3B9'),
  edged(block(0, -84, 130, 92, white, 10)),
];

/** The parcel for the eighteenth floor. With `paws` it wobbles in somebody's arms. */
export function parcel(name: string, place: Place, paws?: Color, ...more: NodeSpec[]) {
  const address = label('address', '18', { y: -38 }, { size: 64 });
  // Without `paws` the list is empty, and the parcel neither sways nor shows hands.
  const held = paws ? [swaying(3, 0.9), painting('paws', {}, outlined(bothSides(disc(126, -56, 52, paws))))] : [];
  // What is passed in `more` is drawn before the carton, so it stays hidden behind it until it
  // moves out.
  return node(name, { ...CARTON, ...place }, ...more, painting('carton', {}, carton, address, ...held));
}

/**
 * Hidden unless `place` says otherwise, because `place` is spread after the default.
 */
export const marshmallow = (name: string, place: Place, fill: Color = white) =>
  painting(name, { active: false, ...place }, outlined(block(0, -32, 62, 62, fill, 18), oval(0, 20, 60, 24, fill)));
