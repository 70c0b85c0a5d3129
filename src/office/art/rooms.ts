/*
 * Draws the background of an office from a table of looks. room picks a row and stacks its layers
 * from back to front: wall, pattern, floor, boards, bunting, skirting, window, hanging things and
 * standing things. Later layers cover earlier ones, which lets the wall run on below the floor
 * line and the skirting hide the seam. Positions count from the room's own node, with y going up
 * and the floor line at FLOOR.
 */
import { type Color, mixColors, type NodeSpec, node, type Picture, pic, picture, shape } from '#engine';
import { ink, shadowed, sky, square, standingAt, swaying, white, wood } from '#scenery';

/** Where wall and floor meet. */
const FLOOR = 10;
/** Beyond every window. */
const FAR = 2400;

/** An icon with its x, its y and its size. */
type Thing = [icon: Picture, x: number, y: number, size: number];

/**
 * Holds what differs between offices; the bunting, the skirting and the size and place of the
 * window are the same for all and are set in room.
 */
interface Room {
  wall: Color;
  floor: Color;
  /** Repeats all over the wall. */
  pattern: 'bricks' | 'stripes' | { icon: Picture };
  /** The window behind the desk; what it shows counts from its middle. */
  view: { sky: Color; radius?: number; things: Thing[] };
  /**
   * These sway in place, while the things in the window hang still.
   */
  hanging: Thing[];
  /** On the floor; their y is that of the foot. */
  standing: Thing[];
}

/** By office, from 1. */
const rooms: Room[] = [
  {
    wall: '#F0C3A0',
    floor: '#D5CFC6',
    pattern: 'bricks',
    view: { sky, things: [[pic('cloud-plain'), -110, 70, 100]] },
    hanging: [[pic('hammer-and-wrench'), -110, 190, 90]],
    standing: [
      [pic('bicycle'), -255, -20, 220],
      [pic('toolbox'), -95, -40, 90],
      [pic('wheel'), 440, -20, 130],
    ],
  },
  {
    wall: '#CDEFD9',
    floor: wood,
    pattern: 'stripes',
    view: {
      sky,
      things: [
        [pic('deciduous-tree-plain'), 115, -40, 170],
        [pic('sun-plain'), -125, 75, 80],
      ],
    },
    hanging: [[pic('framed-picture'), -150, 185, 100]],
    standing: [
      [pic('potted-plant'), -300, -20, 170],
      [pic('chair'), -150, -30, 140],
    ],
  },
  {
    wall: '#CFE3F7',
    floor: '#B9C6D8',
    pattern: 'stripes',
    view: {
      sky: '#9ED7F5',
      things: [
        [pic('cityscape-plain'), -90, -35, 180],
        [pic('cityscape-plain'), 90, -35, 180],
      ],
    },
    hanging: [[pic('chart-increasing'), -140, 185, 100]],
    standing: [
      [pic('file-cabinet'), -300, -20, 190],
      [pic('fax-machine'), -160, -30, 110],
      [pic('books'), 440, -20, 120],
    ],
  },
  {
    wall: '#FFD3E4',
    floor: '#C9A7DE',
    pattern: { icon: pic('musical-notes-plain') },
    view: {
      sky: '#7B68B8',
      things: [
        [pic('mirror-ball'), -115, 60, 100],
        [pic('sparkles-plain'), 125, 70, 70],
      ],
    },
    hanging: [[pic('saxophone'), -110, 185, 110]],
    standing: [
      [pic('drum'), -295, -20, 150],
      [pic('musical-keyboard'), -150, -30, 120],
    ],
  },
  {
    wall: '#E1D6F5',
    floor: '#F0DDB8',
    pattern: 'stripes',
    view: {
      sky,
      things: [
        [pic('office-building-plain'), -120, -45, 160],
        [pic('office-building-plain'), 120, -45, 160],
      ],
    },
    hanging: [
      [pic('laptop'), -290, 200, 90],
      [pic('laptop'), -150, 200, 90],
    ],
    standing: [
      [pic('cactus'), -290, -20, 150],
      [pic('cactus'), -150, -20, 150],
    ],
  },
  {
    wall: '#FFDDEB',
    floor: '#FFF1C9',
    pattern: { icon: pic('cloud-plain') },
    view: { sky: '#D5F0FF', radius: 110, things: [[pic('rainbow-plain'), -95, -10, 130]] },
    hanging: [[pic('candy'), -130, 190, 90]],
    standing: [
      [pic('lollipop'), -300, -20, 210],
      [pic('cupcake'), -150, -30, 140],
    ],
  },
  {
    wall: '#CBF0F0',
    floor: '#FFD9A0',
    pattern: { icon: pic('star-plain') },
    view: {
      sky,
      radius: 150,
      things: [
        [pic('balloon'), -120, 20, 90],
        [pic('cloud-plain'), 120, 30, 90],
      ],
    },
    hanging: [[pic('balloon'), -110, 180, 120]],
    standing: [
      [pic('ferris-wheel'), -280, -20, 200],
      [pic('popcorn'), -120, -35, 90],
    ],
  },
  {
    wall: '#4B4F8F',
    floor: '#9C9FD0',
    pattern: { icon: pic('sparkles-plain') },
    view: {
      sky: '#23264F',
      radius: 90,
      things: [
        [pic('ringed-planet'), -115, 50, 110],
        [pic('rocket'), 120, 55, 90],
      ],
    },
    hanging: [[pic('light-bulb'), -115, 190, 100]],
    standing: [
      [pic('telescope'), -280, -20, 210],
      [pic('robot'), -120, -35, 100],
    ],
  },
];

/**
 * Lists cells row by row, with the columns centred on 0 and odd rows moved right by half a column,
 * as in a brick wall. With 8 columns, row 0 runs from -3.5 to 3.5 and row 1 from -3 to 4. Rows
 * count from 0.
 */
const grid = (columns: number, rows: number) =>
  Array.from({ length: columns * rows }, (_, i) => ({
    column: (i % columns) - (columns - 1) / 2 + (Math.floor(i / columns) % 2) / 2,
    row: Math.floor(i / columns),
  }));

function wallPattern({ wall, pattern }: Room): NodeSpec[] {
  // The pattern is the wall's own colour with a little ink in it, so stripes and bricks suit a new
  // wall without a colour of their own.
  const fill = mixColors(wall, ink, 0.06);
  if (pattern === 'stripes') {
    // anchorY 0 puts the foot of the stripe on the floor line, from where it rises.
    const stripe = { y: FLOOR, width: 50, height: FAR, anchorY: 0 };
    // Eleven columns give x from -550 to 550. Stripes of 50 on a step of 110 leave 60 of bare wall
    // between them.
    return grid(11, 1).map(({ column }) => shape('_stripe', { x: column * 110, ...stripe }, { fill }));
  }
  if (pattern === 'bricks') {
    // Bricks of 138 by 58 on a step of 150 by 70 leave joints of 12 both ways. The 13 rows run
    // from y 80 up to 80 + 12 * 70 = 920.
    const place = (column: number, row: number) => ({ x: column * 150, y: 80 + row * 70, width: 138, height: 58 });
    return grid(8, 13).map(({ column, row }) => shape('_brick', place(column, row), { fill, radius: 10 }));
  }
  // Both string patterns have returned above, so what is left is the object with an icon. Prints
  // of 70 on a step of 200 by 160 stand well apart.
  return grid(6, 6).map(({ column, row }) =>
    picture('_print', pattern.icon, { ...square(column * 200, 110 + row * 160, 70), opacity: 70 }),
  );
}

/** They get wider towards the front. */
function floorboards(floor: Color) {
  const fill = mixColors(floor, ink, 0.08);
  // The step grows with the row: the gaps lie at y -50, -119, -202, -299 and so on, which makes
  // boards of 69, 83 and 97. That gives the flat floor its depth. With a single column, the column
  // value isn't needed.
  return grid(1, 9).map(({ row }) => shape('_gap', { y: -50 - row * (62 + row * 7), width: FAR, height: 5 }, { fill }));
}

const hung = ([icon, x, y, size]: Thing) => picture('_thing', icon, square(x, y, size));

/** Wall, floor and furniture of an office. */
export function room(office: number) {
  // Offices 1 to 8 have a row; another number gives undefined, and taking it apart on the next
  // line throws.
  const look = rooms[office - 1]!;
  const { wall, floor, view, hanging, standing } = look;
  // The corner radius of the pane. The frame is 16 wider on each side and gets 12 more, so by
  // default its corners have 36 around the pane's 24 and the two outlines run nearly parallel.
  const radius = view.radius ?? 24;
  // The wall reaches 2400 up and down from 0, and the floor, hung from y 10 by its anchorY of 1,
  // covers the lower part. The skirting is centred on y 22 and 34 high, so it spans 5 to 39 and
  // lies over the seam at 10. Changing the order of the children would uncover these overlaps.
  return node(
    `s${office}`,
    {},
    shape('_wall', { width: FAR, height: 2 * FAR }, { fill: wall }),
    ...wallPattern(look),
    shape('_floor', { y: FLOOR, width: FAR, height: FAR, anchorY: 1 }, { fill: floor }),
    ...floorboards(floor),
    picture('_bunting', 'office-bunting', { y: 545, anchorY: 1, scale: 1.04 }),
    shape('_skirting', { y: FLOOR + 12, width: FAR, height: 34 }, { fill: white, line: ink }),
    shape(
      '_window',
      { x: 160, y: 250, width: 410, height: 300 },
      { fill: white, line: ink, radius: radius + 12 },
      shape('_pane', { width: 378, height: 268 }, { fill: view.sky, line: ink, lineWidth: 4, radius }),
      ...view.things.map(hung),
    ),
    ...hanging.map(([icon, x, y, size]) => picture('_thing', icon, square(x, y, size), swaying(3, 3))),
    ...standing.flatMap(([icon, x, y, size]) => shadowed(picture('_thing', icon, standingAt(x, y, size)))),
  );
}
