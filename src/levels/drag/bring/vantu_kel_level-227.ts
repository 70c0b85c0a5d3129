/*
 * A long downward swipe makes the leaping dog sit; the toys are there to mislead. The drag of the
 * toys comes from DragItemLevel, to which this class adds moved() and released(), both ending in
 * the same rejection. The game's state and marks belong to `gameBase`, a separate component, so
 * they are reached through that field. sit() starts a clip that swaps the leaping picture for the
 * sitting one.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  pics,
  picture,
  point,
  type Sound,
  smooth,
  sound,
  type Touch,
  track,
  tween,
} from '#engine';
import { DragItem, onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { farm, groundShadow, lilac, standingAt } from '#scenery';
import { drag, swipe } from '#solving';
import { DragItemLevel } from './DragItemLevel';

const SWIPE = 150;
/** A toy this near to the dog's snout is a wrong move at once. */
const SNOUT = { height: 300, reach: 100 };

/** Toys only make the dog wilder; the command is a long swipe down. */
export class vantu_kel_level_227 extends DragItemLevel {
  /** The dog. */
  role!: Node;
  trainer = needs(Friend);
  endSound!: Sound;

  override start() {
    // Keeps the setup of DragItemLevel, to which the swipe is then added.
    super.start();
    const start = () => this.gameBase.onClickSound();
    // Listens on the whole level, so the swipe need not begin on the dog. It must go down at least
    // SWIPE; the solution's 240 is ample.
    onSwipe(this, this.node, { way: 'down', min: SWIPE, sideways: 'any', early: true, start, hit: () => this.sit() });
  }

  protected moved(touch: Touch, item: number) {
    // The point 300 above the dog's base is turned into world coordinates to match the touch. With
    // the dog at (140, -250) it lies at (140, 50) in the level, where the wrong move below drops
    // the bone.
    if (point.distance(touch.point, this.role.toWorld({ x: 0, y: SNOUT.height })) < SNOUT.reach)
      this.released(touch, item);
  }

  protected released(touch: Touch, item: number) {
    this.reject(touch, item);
    // The toy is rejected in any case, but trainer and dog react only while the game is on.
    if (!this.gameBase.isGame) return;
    this.trainer.refuse('dizzy');
    // Turns the picture inside `leap` and not `leap` itself, whose angle the endless clip keeps
    // writing. A full 360 leaves the picture upright again.
    tween(this.role.find('leap/wild')!).by(0.5, { angle: 360 });
  }

  private sit() {
    this.node.get(ClipPlayer)!.play();
    this.trainer.cheer();
    this.gameBase.gameRight();
    audio.effect(this.endSound);
  }
}

/**
 * Starts and ends at y 200 and angle 0, so the loop has no visible seam.
 */
const leap = clip('leap', {
  tracks: [track('', evenly(1.2, { y: [200, 400, 200, 400, 200], angle: [0, 12, 0, -12, 0] }, smooth))],
  times: Number.POSITIVE_INFINITY,
});
/**
 * Holds both poses at once: the leaping one visible, the sitting one waiting at opacity 0 for the
 * clip.
 */
const dog = node(
  'dog',
  { x: 140, y: -250 },
  groundShadow(0, 0, 260),
  node(
    'leap',
    { y: 200 },
    part(ClipPlayer, { clips: [leap], playsOnLoad: true }),
    picture('wild', 'pup-leaping', { scale: 1.1 }),
  ),
  picture('good', 'pup-sitting', { width: 396, height: 418, anchorY: 0.02, opacity: 0 }),
);
/**
 * The leaping dog is switched off at time 0 and the sitting one is opaque from the first key, so
 * they change places without a blend. The squash to 0.85 works from near the feet, where the
 * picture has its anchor.
 */
const sit = clip('sit', {
  tracks: [
    track('dog/leap', { active: [[0, false]] }),
    track('dog/good', evenly(0.3, { opacity: [255, 255], y: [120, 0, 0], scaleY: [1.1, 0.85, 1] })),
  ],
});
const trainer = friend(
  'trainer',
  { animal: 'horse', wears: 'tracksuit', color: lilac, hat: 'cowboy', feels: 'sweat', does: 'point' },
  { x: -225, y: -290, size: 540 },
);
const toys = pics('softball', 'bone', 'flying-disc').map((icon, i) =>
  picture(icon.name, icon, standingAt((i - 1) * 230, -480, 150)),
);
const dragItem = part(DragItem, { items: toys });
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_227,
  '让小狗坐下。',
  { gameBase, dragItem, role: dog, trainer, endSound: sound('bark') },
  gameBase,
  dragItem,
  part(ClipPlayer, { clips: [sit] }),
  farm({ variant: 2, horizon: -110 }),
  trainer,
  dog,
  ...toys,
  rightMark({ x: 140, y: 290 }),
);

export const solve = [swipe([140, 250], { by: [0, -240] })];
export const wrong = [drag('bone', { to: [140, 50] })];
