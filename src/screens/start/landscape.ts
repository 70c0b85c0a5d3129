/*
 * Supplies the title's scenery as lists of nodes, with two small components that keep parts of it
 * moving. One pushes clouds across the window frame by frame, the other runs an endless tween to
 * and fro around the place where a node starts. The exports are split by depth, so that the scene
 * can put the cow and the title between them.
 */
import {
  Align,
  type Color,
  Component,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  screen,
  shape,
  smooth,
  tween,
} from '#engine';
import { ink, leaf } from '../../play/scenery/palette';
import { square } from '../../play/scenery/placing';
import { Turns } from '../parts/Turns';

/** Moves its node to the right, wrapping around at the window's edge. */
class Drifts extends Component {
  /** Px a second. */
  speed = 12;

  override update(seconds: number) {
    const { node } = this;
    // Half the window plus half the node, so a cloud is fully out of sight before it jumps. In a
    // window 720 wide a cloud of 190 leaves at 455 and comes back at -455.
    const edge = (screen.visible.width + node.width) / 2;
    node.x += this.speed * seconds;
    if (node.x > edge) node.x = -edge;
  }
}

/** Moves and turns its node to and fro. */
class Sways extends Component {
  x = 0;
  y = 0;
  angle = 0;
  /** Seconds for one direction. */
  seconds = 2;

  override start() {
    const { x, y, angle, seconds } = this;
    // Both steps are relative and cancel out, so the node is back at its start after twice the
    // seconds and does not wander off.
    tween(this.node).forever(way =>
      way.by(seconds, { x, y, angle }, smooth).by(seconds, { x: -x, y: -y, angle: -angle }, smooth),
    );
  }
}

const cloud = (x: number, y: number, size: number, speed: number) =>
  picture('cloud', 'cloud', square(x, y, size), part(Drifts, { speed }));

/** Something that hangs in the air. */
const floating = (icon: Picture, place: Place, y: number, seconds: number) =>
  picture(icon.name, icon, place, part(Sways, { y, angle: 6, seconds }));

/**
 * The circle's centre lies half its size below the crest: a top of -150 with size 900 puts it at
 * -600.
 */
const hill = (x: number, top: number, size: number, fill: Color) =>
  shape('hill', square(x, top - size / 2, size), { form: 'circle', fill, line: ink });

/**
 * The anchor near the foot lets the picture stand on the given height, with 6 % of it below: 9 of
 * 150.
 */
const grown = (icon: Picture, x: number, ground: number, size: number) =>
  picture(icon.name, icon, { ...square(x, ground, size), anchorY: 0.06 });

/**
 * Three nested sways with periods of 4.6, 3.4 and 0.6 seconds add up to an irregular flight. Each
 * has a node of its own, so their moves combine.
 */
const butterfly = node(
  'butterfly',
  { x: 230, y: -380 },
  part(Sways, { x: -60, y: 70, seconds: 2.3 }),
  node(
    'flutter',
    {},
    part(Sways, { x: 50, y: -30, seconds: 1.7 }),
    picture('wings', 'butterfly', { ...square(0, 0, 64), angle: 15 }, part(Sways, { y: 12, angle: 20, seconds: 0.3 })),
  ),
);

export const skyThings: NodeSpec[] = [
  picture('sun', 'sun', square(0, 0, 160), part(Align, { top: 90, right: 44 }), part(Turns, { speed: -8 })),
  cloud(-240, 440, 190, 9),
  cloud(170, 350, 130, 14),
  cloud(-420, 640, 150, 11),
  cloud(60, 740, 210, 7),
];

export const hills: NodeSpec[] = [
  hill(-330, -150, 900, '#C3E894'),
  grown(pic('deciduous-tree'), -318, -160, 150),
  grown(pic('house-with-garden'), 302, -238, 140),
  hill(420, -215, 1000, '#B4E07F'),
];

/**
 * Kept apart from the other hills because the scene draws it between the cow's back part and its
 * front.
 */
export const nearHill = hill(0, -262, 2200, leaf);

export const ideas: NodeSpec[] = [
  floating(pic('puzzle-piece'), square(-225, 10, 105), 22, 1.9),
  floating(pic('light-bulb'), square(268, 50, 110), 20, 2.2),
];

export const meadow: NodeSpec[] = [
  grown(pic('tulip'), -320, -420, 76),
  grown(pic('blossom'), 312, -520, 64),
  grown(pic('blossom'), -250, -640, 56),
  grown(pic('mushroom'), 300, -660, 60),
  grown(pic('tulip'), 230, -800, 76),
  grown(pic('sunflower'), -300, -800, 90),
  butterfly,
];
