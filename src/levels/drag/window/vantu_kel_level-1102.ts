/*
 * A magnifier is dragged over a pond and shows what lies beneath the weed. The view inside the
 * lens is drawn in stage coordinates and held still while the lens moves, so each hidden thing
 * seems to have a fixed place in the water. When the middle of the lens lies in the target around
 * the fish, `found` centres the lens, cheers the girl and reports the win, and `leap` follows
 * shortly after.
 */
import { audio, burst, type Node, needs, node, pic, picture, sound, tween } from '#engine';
import { type Drag, dragWindow, liesIn } from '#gestures';
import { lens, roundMask } from '#lens';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { meadow, paint, painting, pink, square, sun, swaying } from '#scenery';
import { drag } from '#solving';

/** The magnifier looks under the duckweed of the pond; among the junk swims one fish. */
export class vantu_kel_level_1102 extends vantu_kel_level_normal {
  moveNode!: Node;
  /** What lies under the water. */
  viewNode!: Node;
  /**
   * Has no picture of its own; it marks the area that counts as the fish and the point the lens
   * glides to.
   */
  targetNode!: Node;
  /** The middle of the lens. */
  checkNode!: Node;
  girl = needs(Friend);
  /** The fish as it leaps out of the water. */
  leaper!: Node;

  override start() {
    // The `hit` callback uses `glass` itself, which works because it runs on a later drag, when
    // the constant has been assigned.
    const glass: Drag = dragWindow(this, this.moveNode, this.viewNode, {
      early: true,
      fits: () => liesIn(this.checkNode, this.targetNode),
      start: () => this.gameBase.onClickSound(),
      hit: () => this.found(glass),
    });
  }

  private found(glass: Drag) {
    glass.glideTo(this.targetNode.position, 0.2);
    // The glide takes 0.2 s, so the lens rests over the fish for about a quarter of a second
    // before the leap.
    this.after(0.45, () => this.leap());
    this.girl.feel('love').act('fallinlove');
    this.gameBase.gameRight(0.5);
  }

  private leap() {
    const { leaper } = this;
    // The fish in the lens has to go as the leaping one appears, or there would be two.
    this.viewNode.child('fish')!.active = false;
    audio.effect(sound('splash'));
    burst(this.node, 'water', leaper.position);
    tween(leaper).show().jump(2.1, { x: 0, y: 0 }, 240, 3);
  }
}

const { at, disc, edged, line, oval, polygon } = paint;
const POND = { y: -205, width: 740, height: 560 };
/**
 * The bubbles, the fish in the lens, the target and the leaping fish are all placed from this
 * point; move the fish here and they stay together.
 */
const FISH = { x: 190, y: -310 };
const LENS = { x: 170, y: 230 };
/**
 * Both the pond's surface and its bed use this oval, so the shore seen through the lens lines up
 * with the one outside.
 */
const pool = (color: `#${string}`) => oval(0, POND.y, POND.width, POND.height, color);
const pad = [edged(oval(0, 0, 130, 76, '#8FD14F')), polygon('#5FB3A8', 0, 0, 68, -8, 60, -26)];
const lily = [
  pad,
  edged(
    [-40, 0, 40].map(angle => at(-12, 4, oval(0, 22, 26, 52, pink), 1, angle)),
    disc(-12, 8, 20, sun),
  ),
];
/**
 * The 46 leaves follow a spiral whose radius grows with the square root of `i`. The last one, at
 * `i` = 45, lies at most about 329 px across and 248 px up or down from the middle, inside the
 * pool's half axes of 370 and 280.
 */
const pond = painting('pond', {}, [
  edged(oval(0, POND.y - 4, POND.width + 56, POND.height + 56, '#D9C9A3'), pool('#5FB3A8')),
  paint.times(46, i =>
    at(
      0,
      POND.y,
      oval(Math.cos(i * 2.4) * 49 * Math.sqrt(i), Math.sin(i * 2.4) * 37 * Math.sqrt(i), 26, 14, '#86CB98'),
    ),
  ),
  at(-220, -140, lily),
  at(40, -40, pad, 0.8),
  at(230, -170, pad),
  at(-90, -380, pad, 1.1),
  at(-10, -220, lily, 0.9),
  // bubbles give the fish away
  [0, 1, 2].map(i => edged(disc(FISH.x - 50 + (i % 2) * 18, FISH.y + 20 + i * 24, 12 + i * 5, '#D9F2FB'))),
]);
const junk = [
  [pic('hiking-boot'), -230, -200],
  [pic('old-key'), 20, -50],
  [pic('crab'), -110, -370],
  [pic('canned-food'), 230, -110],
  [pic('spiral-shell'), -20, -210],
] as const;
const weed = line('#5DBB7A', 12, 0, 0, -12, 26, 8, 54, -8, 84);
/**
 * Shifted back by the lens's starting place, so that its children can use stage coordinates: 170 -
 * 170 + 190 puts the fish at x = 190.
 */
const seen = node(
  'seen',
  { x: -LENS.x, y: -LENS.y },
  painting('bed', {}, [pool('#BDEBFA'), [-300, -130, 100, 310].map((x, i) => at(x, -300 + (i % 2) * 110, weed))]),
  ...junk.map(([icon, x, y]) => picture(icon.name, icon, square(x, y, 120))),
  picture('fish', 'tropical-fish', square(FISH.x, FISH.y, 130), swaying(8, 1)),
);
const checkNode = node('middle', square(0, 0, 20));
const glass = lens(
  'lens',
  110,
  LENS,
  painting('glass', {}, disc(0, 0, 220, '#FFFFFF55')),
  roundMask('hole', 110, {}, seen),
  checkNode,
);
const targetNode = node('target', square(FISH.x, FISH.y, 160));
const leaper = picture('leaper', 'tropical-fish', { ...square(FISH.x, FISH.y, 160), active: false });
const cat = friend(
  'cat',
  { animal: 'cat', fur: '#F6EFE4', wears: 'raincoat', does: 'kneel', feels: 'think' },
  { x: -210, y: 40, size: 350 },
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_1102,
  '鱼藏在哪儿？',
  { gameBase: base, moveNode: glass, viewNode: seen, targetNode, checkNode, girl: cat, leaper },
  base,
  meadow({ variant: 2, horizon: 150 }),
  pond,
  cat,
  targetNode,
  glass,
  leaper,
  rightMark({ x: 150, y: 230 }),
);

export const solve = [drag('lens', { through: [[-200, -200]], to: 'target' })];
