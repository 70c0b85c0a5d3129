/*
 * Tells a fetch-and-pour scene in which the thing to drag is the child, not the watering can.
 * Bringing the child to the can replaces both with their pouring versions, swaps the picture of
 * the dry tree and lets it grow before the win is called. Tapping the can makes the child wave, as
 * a hint. A longer drag that misses is marked wrong, and a flag closes the drag once the goal is
 * reached.
 */
import { audio, type Node, node, pic, picture, point, Sprite, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { draggable, glideFrom, onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { breathing, coral, glow, groundShadow, paint, painting, park, sun, water } from '#scenery';
import { drag } from '#solving';

const GROWTH = { scale: 1.2, seconds: 1 };

/** The little tree is thirsty, and the can won't walk by itself: the child has to go and fetch it. */
export class vantu_kel_level_461 extends vantu_kel_level_normal {
  /** The child, without the can and with it. */
  boy0!: Node;
  boy1!: Node;
  /** The watering can. */
  boyPos!: Node;
  dog!: Node;
  /** The water from the can. */
  urine!: Node;
  tree!: Node;
  /**
   * A release this close to where the touch began counts as a slip of the finger and not as a
   * wrong answer.
   */
  private minLength = 50;
  private isWin = false;

  override start() {
    // Most players reach for the can first; the child waves to be taken there.
    onTap(this, this.boyPos, () => this.boy0.get(Friend)!.feel('idea', 1.2).act('wave', 1.2));
    draggable(this, this.boy0, {
      target: this.boyPos,
      // Without this check the child could be dragged again while the win is still playing.
      when: () => !this.isWin,
      hit: () => this.pour(),
      miss: touch => {
        if (point.distance(touch.start, touch.point) > this.minLength) this.gameBase.showWrong(touch);
      },
    });
  }

  private pour() {
    this.isWin = true;
    this.gameBase.decideWin();
    this.stepBack(this.boy0, this.boy1);
    // The can gets the same exchange as the child, so the pouring one seems to be lifted from
    // where the can stood.
    this.stepBack(this.boyPos, this.urine);
    audio.effect(sound('pour'));
    this.dog.get(Friend)!.feel('laugh');
    tween(this.dog).jump(0.5, { x: 0, y: 0 }, 90);
    // Just the picture changes. The node is the same, so the growth below carries on from the old
    // tree's place and size.
    this.tree.get(Sprite)!.picture = pic('quenched-koala-sapling');
    tween(this.tree)
      .to(GROWTH.seconds, { scale: GROWTH.scale })
      .call(() => this.gameBase.gameRight(1));
  }

  /** What replaces the other comes from where that is. */
  private stepBack(before: Node, after: Node) {
    // Hiding a node leaves its position readable, so the glide can still start from where the
    // player let go. The child moves from there to (-190, -440) in a quarter of a second.
    showInstead(before, after);
    glideFrom(after, before.position, 0.25);
  }
}

/**
 * Shared by both versions of the child, so the exchange isn't noticed as a change of clothes.
 */
const CHILD = { animal: 'koala', wears: 'dungarees', color: sun } as const;
const child = friend('child', { ...CHILD, feels: 'think', reacts: true }, { x: -255, y: -440, size: 400 });
const watering = friend(
  'watering child',
  { ...CHILD, feels: 'happy', hands: 'holdthing' },
  { x: -190, y: -440, size: 400, active: false },
);
const can = picture('can', 'tipping-tin-can', { x: 70, y: -415, width: 170, height: 125 }, groundShadow(-6, -58, 130));
/**
 * Odd and even steps lie at 14 and -10, which gives the left and right feet of a trail.
 */
const footprints = painting(
  'footprints',
  { x: -90, y: -450 },
  paint.row(4, 42, (x, i) => paint.oval(x, i % 2 ? 14 : -10, 32, 16, '#6E9A45')),
);
const { arc: bend, curve, dome, outlined } = paint;
const pouring = node(
  'pouring can',
  { x: -34, y: -285, active: false },
  painting(
    'water',
    {},
    [60, 90, 120].map(reach => curve(water, 9, bend(86, -90, reach, 82, 0, 90))),
    breathing(0.3),
  ),
  picture('tipped can', 'tipping-tin-can', { width: 190, height: 140, angle: -35 }),
);
/**
 * With its anchor at the foot, the tree grows upwards out of the soil and not down into it.
 */
const tree = picture('tree', 'parched-koala-sapling', { x: 150, y: -375, anchorY: 0 });
const dog = friend(
  'dog',
  { animal: 'dog', fur: '#F0E2CC', wears: 'tshirt', color: coral, feels: 'sly', looks: 'left' },
  { x: 290, y: -465, size: 260 },
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_461,
  '给小树浇浇水。',
  { gameBase: base, boy0: child, boy1: watering, boyPos: can, dog, urine: pouring, tree },
  base,
  park({ variant: 7 }),
  tree,
  painting('soil', { x: 150, y: -390 }, outlined(dome(0, 0, 210, 44, '#B98B55'))),
  footprints,
  can,
  dog,
  glow(child, { width: 260, height: 260 }),
  pouring,
  watering,
  child,
  rightMark({ x: -200, y: 200 }),
);

/**
 * The drop is near the can at (70, -415).
 */
export const solve = [drag('child', { to: [40, -300] })];
/**
 * Straight up by 300 leads away from the can and is well over the 50 that pass as a slip.
 */
export const wrong = [drag('child', { by: [0, 300] })];
