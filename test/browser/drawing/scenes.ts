/*
 * Holds the scenes that the drawing tests show, each with colours expected at chosen points. The
 * key is both the test's title and the name by which the page finds the scene. The page builds the
 * node tree, lets it run for some frames and reads the points; the test compares them with this
 * list. Two small components give scenes something to do during those frames.
 */
import {
  Camera,
  type Color,
  Component,
  Drawing,
  jiggle,
  label,
  Mask,
  type NodeSpec,
  node,
  type Place,
  part,
  pic,
  Sprite,
  shape,
} from '../../../src/engine';

/** Something to see, and the colours at some points, counted from the middle with y up. */
interface Scene {
  scene: NodeSpec;
  colors: [x: number, y: number, color: Color][];
}

/**
 * Also the colour of places where nothing is drawn, so a black point means that something is
 * hidden, cut off or absent.
 */
const black = '#000000';
const red = '#ff0000';
const green = '#00ff00';
const blue = '#0000ff';

/**
 * A square of 200 unless `place` says otherwise: it is spread last and so overrides the size.
 */
const box = (name: string, color: Color, place: Place, ...inside: Parameters<typeof node>[2][]) =>
  shape(name, { width: 200, height: 200, ...place }, { fill: color }, ...inside);

/**
 * Wider than the canvas of 750 but not as high as its 1334, so moving it down leaves room above:
 * at y -430 its upper edge lies at -30, below the bar in the picture scene.
 */
const all = { width: 800, height: 800 };

/** Fills circles into the drawing on its node, one a frame. */
class Stamps extends Component {
  circles: { x: number; y: number }[] = [];
  override update() {
    // Takes the circle off the list; once the list is empty, the drawing stays as it is.
    const next = this.circles.shift();
    if (!next) return;
    const drawing = this.node.get(Drawing)!;
    drawing.circle(next.x, next.y, 50);
    drawing.fill();
  }
}
/**
 * Each circle has a radius of 50. In the scene of nested masks the one at x 190 would reach 240,
 * but the window ends at 200: (195, 5) is green and (205, 5) black.
 */
const wiped = (...circles: { x: number; y: number }[]) => [part(Drawing), part(Stamps, { circles })];

/** Rocks its node, which stays where it is. */
class Rocking extends Component {
  override onLoad() {
    // The point is the left end of a bar 400 wide. So (-195, 0), close to it, stays red while the
    // bar turns, and (150, 0), 350 away, is left black. A turn about the middle would uncover
    // both.
    jiggle(this.node, { x: -200, y: 0 }, 90);
  }
}

/**
 * The first two overlap: (65, 0) is 65 from the first centre but 35 from the second, so it is
 * wiped by the second alone. The third reaches down to -220, past the window's edge at -200.
 */
const spots = [
  { x: 0, y: 0 },
  { x: 30, y: 0 },
  { x: 0, y: -170 },
];
/**
 * The wipe hides the pane as well as the red behind it: (0, 0) lies inside both the pane and a
 * circle, and is black. The pane spans y -10 to 90, so (0, 80), outside the circles, is green and
 * (0, 110) red. 'beside' is no child of 'dirt', so strokes cannot touch it, and (0, 210) lies
 * outside the window.
 */
const wipeInWindow = (circles: typeof spots): Scene => ({
  scene: node(
    'window',
    { width: 400, height: 400 },
    part(Mask),
    node(
      'dirt',
      {},
      part(Mask, { shape: 'drawing', inverted: true }),
      ...wiped(...circles),
      box('behind', red, all),
      node('pane', { y: 40, width: 100, height: 100 }, part(Mask), box('inside', green, all)),
      box('in front', blue, { x: 150, width: 40, height: 40 }),
    ),
    box('beside', blue, { x: -150, width: 40, height: 40 }),
  ),
  colors: [
    [0, 0, black],
    [65, 0, black],
    [0, -170, black],
    [0, 80, green],
    [0, 110, red],
    [0, -80, red],
    [150, 0, blue],
    [-150, 0, blue],
    [0, 210, black],
  ],
});

/**
 * Some points worked out. Opacity 128 of 255 halves white and red to 80 in hex; the child's own
 * 128 halves it again to 40, and it stays grey because the parent's red does not pass down. The
 * camera at x 100 with zoom 2 shows x as (x - 100) * 2, so the green square from 50 to 150 fills
 * -100 to 100, while 'front', outside the group, stays at 60 to 100. A quarter of the bar from
 * -200 to 200 ends at -100. The pie's negative share runs clockwise from the top, so its right
 * half shows.
 */
export const scenes: Record<string, Scene> = {
  'a thing that jiggles turns about a point of its own': {
    scene: box('bar', red, { width: 400, height: 40 }, part(Rocking)),
    colors: [
      [-195, 0, red],
      [150, 0, black],
    ],
  },
  'z-order beats the place among siblings': {
    scene: node(
      'root',
      {},
      box('front', red, { zIndex: 1 }),
      box('middle', green, { x: 50 }),
      box('back', blue, { x: 100, zIndex: -1 }),
    ),
    colors: [
      [0, 0, red],
      [120, 0, green],
      [180, 0, blue],
      [250, 0, black],
    ],
  },
  'place, anchor, turn and mirror': {
    scene: node(
      'root',
      { x: 100, scaleX: -1 },
      box('arm', red, { x: 100, y: 50, width: 200, height: 20, anchorX: 0, angle: 90 }),
    ),
    colors: [
      [0, 150, red],
      [0, 40, black],
      [40, 50, black],
    ],
  },
  'opacity multiplies down, colour tints only the own picture': {
    scene: node(
      'root',
      { opacity: 128 },
      box('parent', '#ffffff', { color: red }, box('child', '#ffffff', { x: 200, opacity: 128 })),
    ),
    colors: [
      [0, 0, '#800000'],
      [200, 0, '#404040'],
    ],
  },
  'masks in masks: a window, a wipe and a hole': {
    scene: node(
      'window',
      { width: 400, height: 400 },
      part(Mask),
      node(
        'wipe',
        {},
        part(Mask, { shape: 'drawing' }),
        ...wiped({ x: 0, y: 0 }, { x: 100, y: 0 }, { x: 190, y: 0 }),
        node('hole', { x: 100, width: 40, height: 40 }, part(Mask, { inverted: true }), box('all', green, all)),
        box('beside', blue, { ...all, y: -420 }),
      ),
    ),
    colors: [
      [0, 30, green],
      [100, 10, black],
      [100, 30, green],
      [195, 5, green],
      [205, 5, black],
      [0, 60, black],
      [0, -40, blue],
    ],
  },
  'a wipe that hides, in a window and with another window inside': wipeInWindow(spots),
  'the same after many strokes': wipeInWindow([...Array(9).fill(spots[0]), ...spots]),
  'a wipe that hides, and an empty one of each kind': {
    scene: node(
      'root',
      {},
      node(
        'dirt',
        { x: -200 },
        part(Mask, { shape: 'drawing', inverted: true }),
        ...wiped({ x: 0, y: 0 }),
        box('a', red, {}),
      ),
      node(
        'still dirty',
        { x: 200 },
        part(Mask, { shape: 'drawing', inverted: true }),
        part(Drawing),
        box('b', green, {}),
      ),
      node('unseen', { y: 300 }, part(Mask, { shape: 'drawing' }), part(Drawing), box('c', blue, {})),
    ),
    colors: [
      [-200, 0, black],
      [-200, 80, red],
      [200, 0, green],
      [0, 300, black],
    ],
  },
  'a group under its own camera keeps its place in the order': {
    scene: node(
      'root',
      {},
      node('camera', { x: 100 }, part(Camera, { groups: ['story'], zoom: 2 })),
      box('back', red, all),
      box('scene', green, { x: 100, width: 100, height: 100, group: 'story' }),
      box('front', blue, { x: 80, width: 40, height: 40 }),
    ),
    colors: [
      [0, 0, green],
      [-90, 90, green],
      [-110, 0, red],
      [80, 0, blue],
      [110, 0, red],
    ],
  },
  'a text stands in the middle of its line, at its side of the box': {
    scene: node(
      'root',
      {},
      label('free', '■', { color: red }, { size: 200 }),
      label('left', '■', { color: green, y: 300, width: 600, height: 200 }, { size: 200, wraps: true, align: 'left' }),
    ),
    colors: [
      [0, 0, red],
      [60, 60, red],
      [-60, -60, red],
      [110, 0, black],
      [0, 110, black],
      [-200, 300, green],
      [0, 300, black],
    ],
  },
  'a share of a picture': {
    scene: node(
      'root',
      {},
      node('bar', { width: 400, height: 50 }, part(Sprite, { picture: pic('red-square'), cut: 'x', share: 0.25 })),
      node(
        'pie',
        { ...all, y: -430 },
        part(Sprite, { picture: pic('red-square'), cut: 'around', share: -0.5, from: 90 }),
      ),
    ),
    colors: [
      [-150, 0, '#f8312f'],
      [-50, 0, black],
      [100, -200, '#f8312f'],
      [-100, -200, black],
    ],
  },
};
