/*
 * Builds the back-door yard and the movable things in it: the door, the camera and cups, the
 * aiming fan, the cake trolley and the bride's phone. Nodes that change during play are exported
 * one by one and also placed inside their parents, so the level can move the door or siren while
 * the scene around it stays put. Parts that begin with scale 0 or active false wait for a story
 * step or the level to reveal them.
 */
import { type Color, keys, node, part, pic, picture, point, shape } from '#engine';
import { animals, hand, hatPicture, headPicture, inHand, ownHands } from '#puppet';
import { beckoning, cream, ink, paint, painting, square, swaying, white } from '#scenery';
import { thoughtCloud } from '#story';
import { HIT_ANGLES, SWING, TakeAim } from '#targets';
import { board, place } from '../sets/places';
import { knob } from '../sets/props';

/**
 * The line where wall meets floor. The lowest step reaches down to -354 and so overlaps the floor
 * a little.
 */
const GROUND = -330;
/** The top of the steps. */
export const LANDING = -130;
const STONE = '#D8D2C8';

/**
 * Turns one pair from the list below into a shape; the index keeps the names apart.
 */
const brick = ([x, y]: number[], i: number) =>
  shape(`brick ${i}`, { x: x!, y: y!, width: 110, height: 44 }, { fill: '#EDBFA0', radius: 10 });
const bricks = [
  [-280, 370],
  [-220, 315],
  [20, 250],
  [-40, -70],
  [-300, -170],
  [-110, 590],
  [260, 560],
  [-470, 100],
  [480, 420],
];
/**
 * With anchorY 0 the y is the lower edge: the opening runs from -190 up to 352, and from x 130 to
 * 334. Door and dark inside share these numbers, so the closed door covers the inside exactly.
 */
const DOORWAY = { x: 232, y: LANDING - 60, width: 204, height: 542, anchorY: 0 };
/**
 * Opening is a squeeze towards the right edge. In AJAR the door is about 31 wide around x 320 and
 * still ends near 335, so it seems to hang on that side; changing its width means working out AJAR
 * again.
 */
export const door = shape('door', DOORWAY, { fill: '#7FB8A4', line: ink, radius: 40 }, knob(-60, 260));
/** The door's place when it stands open. */
export const AJAR = { x: DOORWAY.x + 88, scaleX: 0.15 };
/**
 * Order matters: the inside lies behind the door and shows when that opens, and the steps come
 * last to cover the door's lower edge. Steps are 80 high but 76 apart, so they overlap by 4 and
 * leave no gap.
 */
export const yard = place(
  'yard',
  { wall: '#F8DCC0', floor: '#B9BFC9', horizon: GROUND },
  ...bricks.map(brick),
  shape(
    'arch',
    { x: DOORWAY.x, y: LANDING - 60, width: 246, height: 566, anchorY: 0 },
    { fill: cream, line: ink, radius: 60 },
  ),
  shape('inside', DOORWAY, { fill: '#8C6153', line: ink, radius: 40 }),
  door,
  ...[0, 1, 2].map(i =>
    board(
      `step ${i}`,
      { x: 100 - i * 50, y: LANDING + 8 - i * 76, width: 800, height: 80, anchorX: 0, anchorY: 1 },
      STONE,
    ),
  ),
);

/** Whoever wants to go in wears this cap. */
export const guardsOnly = shape(
  'guards only',
  { x: 232, y: 215, width: 160, height: 130, active: false },
  { fill: white, line: ink, radius: 20 },
  picture('cap', hatPicture('cap'), { width: 150, height: 115 }),
);

export const g1_cameraSp = picture('camera', 'wall-camera-watching', { x: -226, y: 70, scale: 1.3 });
/** A hit ends 100 px below this marker, on the lens. */
export const g1_endpos = node('over the lens', { x: -130, y: 180 });
/**
 * Stands on the landing until Minnow takes it; the story then hides it and gives her cupInPaw
 * instead.
 */
export const g1_cup = picture('spare cup', 'paper-cup', { x: 175, y: LANDING + 34, scale: 0.6 });
/** The cup's angle in flight: its opening first. */
export const IN_FLIGHT = 96;
/**
 * The cup that flies. It stays hidden until the throw, and the level places it at Minnow's paw
 * first.
 */
export const g1_cupClone = picture('flying cup', 'paper-cup', { angle: IN_FLIGHT, scale: 1.25, active: false });
export const cupInPaw = ownHands('cupInPaw', which => [
  ...hand(which, [124, 190]),
  ...inHand(which, pic('paper-cup')),
  ...keys(`item${which}`, { scaleX: [1.7], scaleY: [1.7] }),
]);

/** From Minnow's paw to the lens, and to where the coloured fan ends, clear of camera and phone. */
const THROW = 330;
const FAN = 205;
/**
 * Draws a band between radius 70 and 205. Each arc has 13 points, from one angle to the other in
 * 12 equal parts, and the inner arc is reversed so that the outline runs round without crossing
 * itself. Angles count from straight up.
 */
const ray = (name: string, from: number, to: number, fill: Color) => {
  const arc = (y: number) =>
    Array.from({ length: 13 }, (_, i) => point.turned({ x: 0, y }, from + ((to - from) * i) / 12));
  return shape(name, {}, { form: 'polygon', points: [...arc(FAN), ...arc(70).reverse()], fill, line: ink });
};
/**
 * Turns as one piece while aiming. The dots lie at 78, 114 and so on to 258, leading to the pale
 * cup at 330, so the last ones reach beyond the coloured fan.
 */
const needle = node(
  'needle',
  {},
  painting(
    'way',
    {},
    paint.times(6, i => paint.edged(paint.disc(0, 78 + i * 36, 16, white))),
  ),
  picture('cup to be', 'paper-cup', { y: THROW, scale: 0.9, opacity: 190 }),
);
const noItem = node('no item');
/** Shows where the cup would land; the green way ends on the lens. */
export const g1_takeAim = node(
  'aim',
  { x: 190, y: 112, angle: -8, active: false },
  part(TakeAim, { aimNode: needle, item: noItem, showItem: false }),
  ray('misses', ...SWING, '#FF7F6B90'),
  ray('hits', HIT_ANGLES.from, HIT_ANGLES.to, '#7FD05AB0'),
  needle,
  noItem,
);

/**
 * Scale 0 keeps it out of sight until the end of stage two. As a child of the trolley it travels
 * with the cake.
 */
export const siren = node(
  'siren',
  { y: 375, scale: 0 },
  picture('light', 'police-car-light', square(0, 0, 120), beckoning(0.15, 0.4)),
);
export const trolley = node(
  'trolley',
  { x: -75, y: -410, width: 280, height: 400, anchorY: 0, scale: 0.8 },
  picture('cart', 'cake-trolley', { anchorY: 0 }),
  picture('cake', 'tiered-cake-patched', { y: 130, anchorY: 0 }),
  siren,
);

// ---- what the bride sees

const SCREEN = { width: 210, height: 140 };
/**
 * The moods share one spot and size, so one has to be hidden whenever another is shown. snooping
 * is the one that starts visible.
 */
const bride = (mood: 'sly' | 'surprise' | 'yum', active: boolean) =>
  picture(mood, headPicture(animals.rabbit, mood), { ...square(-125, 0, 180), active });
export const snooping = bride('sly', true);
export const baffled = bride('surprise', false);
/** She takes the hint. */
export const havingCoffee = node(
  'having coffee',
  { active: false },
  bride('yum', true),
  picture('her coffee', 'hot-beverage', { ...square(-62, -52, 96), angle: 12 }),
);
/**
 * As large as the screen and last inside the phone, so it hides the cake, the baker and the
 * recording dot at once.
 */
export const cupBottom = shape(
  'cup bottom',
  { ...SCREEN, active: false },
  { fill: '#E9DCCB', radius: 10 },
  shape('bottom', square(0, 0, 120), { form: 'circle', fill: white, line: '#B98A5E', lineWidth: 10 }),
  picture('print', 'hot-beverage', square(0, 4, 74)),
);
/**
 * Starts at scale 0 and is opened by a story step. The flowers come after the three heads and
 * therefore stay on top of whichever is showing.
 */
export const bridesPhone = shape(
  "bride's phone",
  { x: -165, y: 274, width: 460, height: 220, scale: 0 },
  { fill: '#FFE1EA', line: ink, radius: 44 },
  snooping,
  baffled,
  havingCoffee,
  picture('flowers', hatPicture('flowers'), { x: -125, y: 48, scale: 0.55 }),
  shape(
    'phone',
    { x: 88, width: 240, height: 164 },
    { fill: '#3B3642', line: ink, radius: 24 },
    swaying(2),
    shape('screen', SCREEN, { fill: '#F8DCC0', radius: 10 }),
    picture('cake', 'tiered-cake-patched', { x: -30, y: -64, anchorY: 0, scale: 0.4 }),
    picture('baker', headPicture(animals.bear, 'sweat'), square(55, -15, 96)),
    shape('recording', square(-84, 50, 20), { form: 'circle', fill: '#EE3B52' }),
    cupBottom,
  ),
);

/** Bun's only thought: the cake behind that door. */
export const wish = node(
  'wish',
  { x: 20, y: 250, active: false },
  ...thoughtCloud({ width: 220, height: 156 }, [-62, -104, 30], [-76, -134, 18]),
  shape('doorway', { y: 4, width: 92, height: 124 }, { fill: '#8C6153', line: ink, lineWidth: 5, radius: 16 }),
  picture('cake', 'tiered-cake-patched', { y: -54, anchorY: 0, scale: 0.34 }),
);
