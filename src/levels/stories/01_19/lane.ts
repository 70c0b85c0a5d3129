/*
 * Draws the props and the two backgrounds of the story: a lane with a bakery at dawn, and an old
 * tree with a hedge. Small props are SVG strings, where y grows downwards; the scenery uses the
 * `paint` helpers, where y grows upwards. In both, later shapes cover earlier ones. Nodes that the
 * level moves or listens to, such as the shadow, the shop door and the basket under the tree, are
 * exported beside the scenes.
 */
import { Mask, type NodeSpec, node, part, picture } from '#engine';
import { dot, drawn, hand, inArms, inked, mirrored, moved, oval, ownHands, stroke, tube } from '#puppet';
import { coral, groundShadow, ink, meadow, paint, painting, street, white } from '#scenery';
import { bakery } from '../sets/bakery';
import { bakedFish } from '../sets/fishBiscuit';

const { at, block, disc, dome, edged, merged, outlined, polygon, row } = paint;

/**
 * SVG applies these from right to left: shrink, turn, then shift. So x is in the basket's own
 * units and isn't scaled.
 */
const fish = (x: number, angle: number) =>
  `<g transform="translate(${x} -8) rotate(${angle}) scale(.72)">${bakedFish}</g>`;
/**
 * The handle comes first and the body after the fish, so that the fish stick out of the basket
 * with their lower ends hidden.
 */
export const basketPicture = drawn(
  'basket of fish biscuits',
  [-100, -100, 200, 200],
  () =>
    tube('M-72 14C-76-116 76-116 72 14', 9, '#C98A55', 5) +
    fish(-40, 68) +
    fish(42, 112) +
    fish(0, 90) +
    inked('M-88 12H88L70 84Q68 92 58 92H-58Q-68 92-70 84Z', '#C98A55', 6) +
    stroke('M-76 42H76M-70 68H70M-44 16L-38 88M44 16L38 88', '#A56A3A', 5) +
    moved(0, 40, mirrored(inked('M0 0L40-20Q48 0 40 20Z', coral, 5)) + dot(0, 0, 10, coral, 5)),
);
export const carriesBasket = ownHands('fishBasket', which => [...hand(which, [70, 70]), ...inArms(basketPicture)]);

export const spiderPicture = drawn('toy spider on a thread', [-90, -70, 180, 140], () => {
  const legs = tube('M30-16Q66-58 78-20M36 0Q78-20 80 16M34 14Q70 8 68 46M24 26Q50 32 46 60', 5, '#7B5FB0', 4);
  const eye = dot(17, -4, 15, white, 4) + dot(14, 0, 6, ink);
  return (
    mirrored(legs) +
    oval(0, -10, 48, 54, '#7B5FB0', 6) +
    mirrored(eye + inked('M6 24L11 36L16 22Z', white, 3)) +
    stroke('M-20 20Q0 30 20 20', ink, 5)
  );
});

export const notePicture = drawn(
  'card from the admirer',
  [-70, -50, 140, 100],
  () =>
    inked('M-62-42H62V42H-62Z', white, 6) +
    inked('M-28 20C-66-8-42-32-28-12C-14-32 10-8-28 20Z', coral, 4) +
    stroke('M8-18H48M8 0H48M8 18H34', '#B9A48F', 5),
);

/** Small enough for the whole shop to be seen. */
const BAKERY = { x: -108, scale: 0.78 };
/** They take the touches. */
export const shopWindow = node('cakes', { x: -120, y: 180, width: 330, height: 350 });
export const shopDoor = node('shop door', { x: 190, y: 197, width: 190, height: 400 });
export const DOORSTEP = { x: 40, y: -205 };
/**
 * Five prints, 95 apart, with every second one 34 lower, like left and right feet. The toes lie at
 * x 38, so the trail points to the right, away from the door.
 */
const paws = row(5, 95, (x, i) =>
  at(x, -(i % 2) * 34, [paint.oval(0, 0, 56, 26, `${ink}26`), ...[-13, 0, 13].map(y => disc(38, y, 12, `${ink}26`))]),
);

/** The bakery's door at dawn, and the lane that leads away from it to the right. */
export const lane = node(
  'lane',
  {},
  street({ variant: 2, time: 'dawn', width: 2600 }),
  bakery(BAKERY, { lit: true }, shopWindow, shopDoor),
  painting('step', { x: DOORSTEP.x, y: -290 }, outlined(block(0, 0, 250, 60, '#D8CFC6', 12))),
  painting('footprints', { x: 330, y: -310 }, paws),
);

/**
 * One opaque colour for both ovals and the ears, so that no darker patches show where they
 * overlap.
 */
const SHADOW = '#A8907F';
/** Points to the left, with its ears first. */
export const foxShadow = painting('fox shadow', { x: 1300, y: -365 }, [
  paint.oval(150, 0, 170, 130, SHADOW),
  paint.oval(620, 0, 820, 140, SHADOW),
  [-1, 1].map(side => [
    polygon(SHADOW, 0, side * 62, 140, side * 62, 90, side * 8),
    polygon('#FFF1B0', 126, side * 42, 146, side * 12, 156, side * 38),
  ]),
]);

const BARK = '#B98556';
const LEAVES = '#7DBE62';
/**
 * The underside of the branch at its tip. It slopes to 330 at the trunk, so at x -20, where the
 * level ties the thread, it is about 340, and the knot at 345 lies just inside the wood.
 */
export const BRANCH_Y = 345;
/**
 * The leaves follow the trunk so that they hide its cut-off top, and the last two discs hide the
 * blunt end of the branch at x -200.
 */
const oldTree = [
  edged(
    polygon(
      BARK,
      250,
      -300,
      480,
      -300,
      430,
      -200,
      420,
      600,
      300,
      600,
      300,
      410,
      -200,
      BRANCH_Y + 26,
      -200,
      BRANCH_Y,
      300,
      330,
      296,
      -200,
    ),
  ),
  merged(
    disc(380, 640, 420, LEAVES),
    disc(130, 640, 340, LEAVES),
    disc(-90, 700, 300, LEAVES),
    disc(560, 520, 300, LEAVES),
  ),
  merged(disc(-230, 368, 84, LEAVES), disc(-180, 388, 64, LEAVES)),
];
/**
 * Domes 140 wide and 100 apart overlap by 40, which leaves no gaps; the block gives them a
 * straight foot.
 */
const hedge = merged(
  row(14, 100, x => dome(x, 70, 140, 60, '#9BD08A')),
  block(0, 0, 1500, 80, '#9BD08A'),
);

export const prey = picture('basket', basketPicture, { x: 10, y: -355, width: 165, height: 165 });

/** `watcher` stands behind the hedge, whose foot is his y 0. */
export const underTheTree = (watcher: NodeSpec) =>
  node(
    'old tree',
    {},
    meadow({ variant: 0, bare: true, sunless: true }),
    node('behind the hedge', { y: -220, width: 750, height: 500, anchorY: 0 }, part(Mask), watcher),
    painting('hedge', { y: -230 }, hedge),
    painting('tree', {}, oldTree),
    groundShadow(10, -428, 150),
    prey,
  );
