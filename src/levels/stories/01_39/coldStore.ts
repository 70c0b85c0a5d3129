/*
 * Builds the four rooms of the cold store: the entrance with its statues, the rink with its
 * judges, the corridor with the barber's lasers, and the vault with its sensor eyes. `hall` gives
 * every room the same ice, floor and icicles and lays the room's own things on top. Parts that a
 * story may move, show or wipe are exported beside the room that holds them, so both lead to the
 * same nodes. Things meant for later start inactive, at scale 0 or at opacity 0. Several places
 * are worked out from shared points such as `POST`, `AT_BARBER` and `SENSORS`.
 */
import {
  box,
  type Color,
  label,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  type Point,
  particles,
  pic,
  picture,
  point,
  shape,
} from '#engine';
import { accessoryPicture, animals, canePicture, friend, hatPicture, headPicture, outfitOf, ownOutfit } from '#puppet';
import { glow, ink, paint, painting, square, sun, swaying, white } from '#scenery';
import { DaubComponent, puffs, wipeLayer } from '#wipe';
import { board, CEILING, place } from '../sets/places';
import { knob } from '../sets/props';

const ICE = '#C9F0FF';
/**
 * Where wall and floor meet. Doorways stand 4 below it, at -154, unless they are given a y of
 * their own.
 */
const HORIZON = -150;

const { arc, block, curve, dome, edged, lighter, line, merged, polygon, row, times } = paint;

/** A room of ice blocks; each has its own colour. */
const hall = (name: string, wall: Color, ...things: NodeSpec[]) =>
  place(
    name,
    { wall, floor: '#BFE4F7', horizon: HORIZON },
    painting('ice', {}, [
      times(6, i =>
        row(11, 170, x => block(x + (i % 2) * 85, HORIZON + 10 + i * 96, 158, 84, lighter(wall, 0.14), 14)),
      ),
      block(0, HORIZON - 70, 1700, 66, `${wall}50`),
      row(6, 290, (x, i) =>
        polygon('#FFFFFF40', x, HORIZON - 4, x + 40 + (i % 2) * 50, HORIZON - 4, x - 260, -950, x - 400, -950),
      ),
      block(0, CEILING, 1700, 540, '#E2F5FD'),
    ]),
    ...[-2, -1, 0, 1, 2].map(i => picture(`icicles ${i}`, 'icicle-row', { x: i * 340, y: CEILING - 50 })),
    ...things,
  );

/** How tall a guard of the lookout's size stands. */
const STATUE = 177;
/**
 * Has to be spread after a normal outfit, so that ice replaces its colours while the cut stays.
 */
const frozen = { fur: ICE, color: ICE, legs: ICE, shoes: ICE, hatColor: ICE } as const;
/** Boss Oink has had himself carved, more than once. */
const iceStatue = (hat: 'top' | 'crown', where: Place) =>
  friend(
    `${hat} statue`,
    {
      animal: 'pig',
      wears: ownOutfit(`${hat} statue`, { top: 'suit', ...frozen, hat }),
      feels: 'proud',
      hands: 'hips',
      shadow: false,
    },
    { ...where, size: STATUE },
  );
/** A guard stands in the middle of its ledge. It is as tall as he is, so that he may be let go anywhere in it. */
const niche = (name: string, x: number) =>
  shape(
    name,
    { x, y: POST.y, width: 108, height: STATUE + 12, anchorY: 0 },
    { fill: '#3F93A6', line: '#3A7F90', radius: 54 },
    shape('ledge', { y: 1, width: 112, height: 22 }, { fill: '#E2F5FD', line: ink, radius: 11 }),
  );

/**
 * A function rather than one picture, since each doorway needs a leaf of its own. It is anchored
 * at its right edge, so narrowing it would draw it back to that side.
 */
const doorLeaf = () => picture('leaf', 'vault-door-leaf', { x: 170, anchorX: 1, anchorY: 0 });
const doorway = (where: Place, ...inside: NodeSpec[]) =>
  node(
    'doorway',
    { y: HORIZON - 4, ...where },
    board('frame', { width: 376, height: 430, anchorY: 0 }, '#6F7F94'),
    ...inside,
  );

/**
 * Laid out for three sweets, at x -100, 0 and 100; a fourth would stand at 200, past the plank's
 * end at 170.
 */
const shelf = (y: number, ...sweets: Picture[]) =>
  node(
    `shelf ${y}`,
    { x: -215, y, width: 340, height: 120, anchorY: 0 },
    ...sweets.map((sweet, i) => picture(sweet.name, sweet, { ...square(i * 100 - 100, 55, 100), opacity: 190 })),
    shape('plank', { width: 340, height: 20 }, { fill: white, radius: 10 }),
  );

// ---- the lookout

export const lockedDoor = doorLeaf();
/** Between two statues one is missing. */
export const POST = { x: 200, y: -176 };
const NEXT = 116;
/**
 * `niche` reads `POST` when it is called, so no niche can be made above the line that defines
 * `POST`.
 */
export const emptyNiche = niche('empty niche', POST.x);
export const statues = [
  iceStatue('top', { x: POST.x - NEXT, y: POST.y }),
  iceStatue('crown', { x: POST.x + NEXT, y: POST.y }),
];
/** Pokey stands before it until he hides. */
const catFlap = shape(
  'cat flap',
  { x: 19, y: 8, width: 100, height: 84, anchorY: 0 },
  { fill: '#35507A', line: ink, radius: 30 },
);
export const entrance = hall(
  'entrance',
  '#5FB3C4',
  doorway({ x: -165, scale: 0.8 }, lockedDoor, catFlap),
  glow(emptyNiche),
  emptyNiche,
  ...[-NEXT, NEXT].map(x => niche(`niche ${x}`, POST.x + x)),
  ...statues,
);
/** The lookout between them. */
export const iceGuard = ownOutfit('iceGuard', { ...outfitOf('driver'), ...frozen });
export const g1_roleEndPosNode = node('post', { ...POST, active: false });
/** It looks like a hideout, but he would stand in front of it. */
export const snowdrift = painting('snowdrift', { x: 225, y: -530, width: 250, height: 150, active: false }, [
  merged(dome(-70, 0, 130, 80, white), dome(10, 0, 170, 130, white), dome(85, 0, 110, 60, white)),
  curve('#BFE4F7', 10, arc(10, 62, 48, 34, 20, 120)),
]);
export const snail = picture(
  'snail',
  'snail',
  { ...square(-150, -125, 120), scaleX: -0.35, scaleY: 0.35, opacity: 0 },
  picture('loot', 'shortcake', { ...square(18, 58, 84), angle: 8 }),
);

// ---- the rink

const JUDGES = [20, 150, 280];
const judge = (x: number, i: number) =>
  friend(
    `judge ${i}`,
    {
      animal: 'penguin',
      wears: 'suit',
      hat: i === 1 ? 'beanie' : undefined,
      feels: 'bored',
      hands: 'raise',
      looks: 'left',
      shadow: false,
    },
    { x, y: -130, size: 270 },
  );
export const judges = JUDGES.map(judge);
/**
 * Puts one card before each judge, 55 to the left: the first at 20 - 55 = -35. `marks` may not be
 * longer than `JUDGES`, or a card would get no valid x. `swaying` is given 1.3, 1.5 and 1.7, so
 * that the cards don't move in step.
 */
const scores = (name: string, marks: string[], fill: Color, where: Place) =>
  node(
    name,
    { y: 200, ...where },
    ...marks.map((mark, i) =>
      node(
        `card ${i}`,
        { x: JUDGES[i]! - 55 },
        swaying(5, 1.3 + i * 0.2),
        board('stick', { y: -110, width: 14, height: 140 }),
        board('sheet', square(0, 0, 104), fill, label('mark', mark, {}, { size: 64 })),
      ),
    ),
  );
/** The cold store's penguins mark Minnow's skating. */
export const blankMarks = scores('blank marks', ['', '', ''], white, { active: false });
/**
 * Lies exactly where the blank cards and the full marks lie, so one set has to be hidden when
 * another is shown.
 */
export const poorMarks = scores('poor marks', ['2', '0', '1'], white, { active: false });
export const fullMarks = scores('full marks', ['10', '10', '10'], '#FFE08A', { active: false });
export const prizes = shelf(200, pic('ice-cream-plain'), pic('shaved-ice-plain'), pic('soft-ice-cream-plain'));
export const rink = hall(
  'rink',
  '#A793DC',
  prizes,
  blankMarks,
  poorMarks,
  fullMarks,
  ...judges,
  painting('desk and skid marks', {}, [
    edged(
      row(3, 136, x => block(150 + x, -185, 136, 130, ICE, 14)),
      block(150, -62, 430, 26, white, 13),
    ),
    row(3, 136, x => line(white, 8, 110 + x, -120, 140 + x, -90)),
    curve(white, 7, arc(-150, -435, 170, 46, -60, 250)),
    curve(white, 7, arc(-110, -440, 90, 24, 100, 420)),
    curve(white, 7, arc(-560, -330, 420, 110, 270, 330)),
  ]),
);
/**
 * With anchorY 0.4, 140 of its 350 lie below the origin, so its foot is at -330 - 140 = -470. The
 * snow heap reaches from -495 to -425 and covers that foot.
 */
export const g2_item = picture('candy cane', canePicture(), { x: 240, y: -330, width: 200, height: 350, anchorY: 0.4 });
export const snowHeap = node(
  'snow heap',
  { x: 240, y: -460, active: false },
  shape('heap', { width: 190, height: 70 }, { form: 'circle', fill: white, line: ink }),
);

// ---- the lasers

const laser = (name: string, where: Place, length: number) =>
  shape(
    name,
    { width: length, height: 20, anchorX: 0, ...where },
    { fill: '#FF4B5555', radius: 10 },
    shape('core', { width: length, height: 7, anchorX: 0 }, { fill: '#F5293B', radius: 3 }),
  );
/**
 * Hands back the ray beside the node, so that it can be stretched by itself. The ray starts at
 * scaleX 0 and is anchored at its left end, so it grows out of the lens; it comes first in the
 * node and thus runs beneath mount and lens.
 */
const beamer = (name: string, x: number, angle: number, length: number) => {
  const ray = laser('ray', { angle, scaleX: 0 }, length);
  const lens = shape('lens', square(0, 0, 50), { form: 'circle', fill: '#F5293B', line: ink });
  return {
    ray,
    node: node(
      name,
      { x, y: 130, width: 70, height: 130 },
      ray,
      board('mount', { y: 34, width: 62, height: 54 }, '#6F7F94'),
      lens,
    ),
  };
};
/** Minnow's feet while she is served. */
export const AT_BARBER = { x: 185, y: -185 };
/** The beams meet half-way up Minnow, so that she is at the barber's wherever the finger holds her. */
const FOCUS = { x: AT_BARBER.x, y: AT_BARBER.y + 112 };
/**
 * Angle and length come from the way to `FOCUS`: from (115, 130) to (185, -73) is 70 across and
 * 203 down, which gives about -71 degrees and 214. The right one mirrors this, and the middle one
 * hangs straight above. Moving `AT_BARBER` or a beamer means working these out anew.
 */
export const barber = beamer('barber', 115, -71, 214);
export const beamers = [barber, beamer('middle', 185, -90, 203), beamer('right', 255, -109, 214)];
export const focus = shape(
  'focus',
  { ...square(FOCUS.x, FOCUS.y, 44), scale: 0 },
  { form: 'circle', fill: '#FF4B5577' },
  shape('core', square(0, 0, 22), { form: 'circle', fill: '#FFD9DC' }),
);
/**
 * The focus comes last and covers the ends of the rays. Switching this node on shows only mounts
 * and lenses at first, since rays and focus still have scale 0.
 */
export const lasers = node('lasers', { active: false }, ...beamers.map(each => each.node), focus);
export const singe = particles('singe', 'stars', { x: AT_BARBER.x, y: -35, active: false });

const moustache = (where: Place) => picture('moustache', accessoryPicture('moustache'), where);

/** The cake is for gentlemen only. */
export const gentsDoor = doorLeaf();
export const beforeGents = node('before the gentlemen', { x: -180, y: AT_BARBER.y });
export const gentsSign = board(
  'gentlemen sign',
  { x: -180, y: 262, width: 190, height: 136 },
  '#FFE08A',
  picture('hat', hatPicture('top'), { y: 0, scale: 0.5 }),
  moustache(square(0, 4, 230)),
);
/** Boss Oink's own, which reaches out of his touch area. */
export const topHat = node('top hat', { x: -285, y: -318, width: 90, height: 76 });
/** Whoever stands here leaves with a moustache. */
export const g3_endpos = node("at the barber's", AT_BARBER);
export const portrait = board(
  'portrait',
  { x: 185, y: 264, width: 150, height: 132 },
  white,
  picture('head', headPicture(animals.penguin, 'proud'), square(0, 2, 120)),
  moustache(square(0, -9, 120)),
);
const pole = (x: number) =>
  painting(`pole ${x}`, { x, y: HORIZON }, [
    edged(block(0, 0, 34, 210, white, 10)),
    times(4, i => line(i % 2 ? '#4F86D9' : '#E2574C', 12, -10, 26 + i * 46, 10, 46 + i * 46)),
    edged(block(0, -6, 46, 20, sun, 8), block(0, 204, 46, 20, sun, 8)),
  ]);
export const barberDoor = board(
  'barber door',
  { x: 185, y: HORIZON - 4, width: 190, height: 212, anchorY: 0 },
  '#E58F7B',
  // on either side of the beams' crossing
  ...[pic('scissors'), pic('salon-comb')].map((tool, i) =>
    shape(
      `pane ${i}`,
      { x: i * 92 - 46, y: 126, width: 76, height: 132 },
      { fill: '#FFF3D6', line: ink, radius: 14 },
      picture('tool', tool, { ...square(0, 0, 66), angle: i * 90 }),
    ),
  ),
  knob(-66, 32, 24),
);
/**
 * The inner doorway is scaled twice, 0.78 * 0.62, about 0.48, which makes it look far away.
 * `gentsDoor` comes last in the outer one and covers the inside while it is closed.
 */
export const corridor = hall(
  'corridor',
  '#3D4C86',
  doorway(
    { scale: 0.78, x: -180 },
    shape('inside', { y: 6, width: 324, height: 400, anchorY: 0 }, { fill: '#35507A', radius: 20 }),
    doorway({ y: 10, scale: 0.62 }, doorLeaf()),
    gentsDoor,
  ),
  gentsSign,
  beforeGents,
  topHat,
  barberDoor,
  portrait,
  pole(60),
  pole(310),
  g3_endpos,
);

// ---- the vault

const SENSORS = [
  { x: -240, y: 290, angle: -48 },
  { x: 0, y: 325, angle: -90 },
  { x: 240, y: 290, angle: -132 },
];
/**
 * All three end at about the same height: the middle one at 325 - 480 = -155, the outer ones,
 * which run at a slant, at 290 - 600 * sin 48°, about -156.
 */
export const g4_redLines = SENSORS.map((where, i) => laser(`red line ${i}`, where, i === 1 ? 480 : 600));
/**
 * Kept apart from the eyes so that each can be moved to look about. `glance` gives a place 20 from
 * the centre: for the first eye and a figure at (245, -110) that is about (15, -13).
 */
export const irises = SENSORS.map((_, i) =>
  shape(
    `iris ${i}`,
    square(0, -4, 64),
    { form: 'circle', fill: '#58B85C', line: ink },
    shape('pupil', square(0, 0, 32), { form: 'circle', fill: ink }),
    shape('gleam', square(-10, 12, 17), { form: 'circle', fill: white }),
  ),
);
export const g4_eyes = SENSORS.map(({ x, y }, i) =>
  picture(`sensor ${i}`, 'sensor-eye', square(x, y, 170), irises[i]!),
);
/** The place of an eye's iris while it looks at something. */
export const glance = (eye: Point, at: Point) => point.times(point.unit(point.sub(at, eye)), 20);
/** The same while all look at the figure at the right. */
export const SIDELONG = SENSORS.map(eye => glance(eye, { x: 245, y: -110 }));
/** Frost that is left around an eye doesn't keep it from seeing. */
const outline = box.corners({ x: -70, y: -70, width: 140, height: 140 });
/**
 * Made from `SENSORS` like the eyes and red lines, so equal indexes belong together and each frost
 * lies right over its eye.
 */
export const g4_Daubs = SENSORS.map(({ x, y }, i) =>
  wipeLayer(
    `frost ${i}`,
    picture('frost', 'sensor-frost', square(0, 0, 170)),
    { type: DaubComponent, sheds: puffs(white), outline },
    { x, y },
  ),
);
export const vaultDoor = doorLeaf();
/**
 * The order of layers matters: red lines first, so that they come out from under the eyes, and the
 * frost last, over the eyes.
 */
export const vault = hall(
  'vault',
  '#6F9FDC',
  doorway(
    { scale: 0.95, y: -174 },
    shape('inside', { y: 6, width: 324, height: 400, anchorY: 0 }, { fill: '#35507A', radius: 20 }),
    board('stand', { y: 46, width: 200, height: 80 }, ICE),
    picture('cake', 'tiered-cake-bitten', { y: 82, anchorY: 0 }),
    vaultDoor,
  ),
  ...g4_redLines,
  ...g4_eyes,
  ...g4_Daubs,
);
/**
 * The end colour has alpha 00, so each puff fades away while it shrinks from 34 to 16.
 */
export const hiccup = particles(
  'hiccup',
  'dust',
  { x: 245, y: -130, active: false },
  {
    startColor: '#E3A857',
    endColor: '#FF9DBE00',
    size: 34,
    endSize: 16,
    amount: 30,
    speed: 420,
    direction: 150,
    spread: 30,
  },
);
