/*
 * Opens a tent by its zip once two campers have finished talking. Their conversation sets
 * canTouch, and until then a swipe merely shakes the zip pull. After it, open plays the tent's
 * clip and starts a timer of the same length, which wakes the bear, cheers the campers and starts
 * the greeting. The win comes when that greeting is over, so talk, clip and talk follow one
 * another.
 */
import {
  audio,
  backOut,
  ClipPlayer,
  clip,
  Mask,
  type Node,
  needsAll,
  node,
  part,
  pic,
  picture,
  smooth,
  sound,
  track,
} from '#engine';
import { onSwipe, shake } from '#gestures';
import { BaseLevel, BesideBase, level, levelBase, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, breathing, groundShadow, leaf, lilac, meadow, square, WINDOW } from '#scenery';
import { field, swipe, tap, until } from '#solving';
import { converse, Dialogue, dialogue } from '#talk';

/**
 * Serves as both the clip's length and the delay before the bear greets, so the two end together.
 */
const OPENING_SECONDS = 2.17;

/** Something snores in the tent. Let the campers finish, then open the zip. */
export class vantu_kel_level_223 extends BesideBase {
  /** The two campers' lines, then the sleeper's. */
  dialogueNode = needsAll(Dialogue);
  /** The tent, whose clip opens it. */
  gameNode!: Node;
  bellyTouchNode!: Node;
  /** The snoring. */
  babyNode!: Node;
  zipPull!: Node;
  campers = needsAll(Friend);
  /**
   * Turns true when the campers' talk ends and false again as the tent opens, so a second swipe
   * can't start the opening twice.
   */
  private canTouch = false;

  override onLoad() {
    // Takes just the question and the answer; the greeting is held back for open.
    converse(this.dialogueNode.slice(0, 2), () => {
      this.canTouch = true;
      this.zipPull.get(ClipPlayer)!.speed = 1;
    });
    // Holds the pull's beckoning still until the talk is over, so it doesn't invite a swipe too
    // early. The lookup relies on the pull having a ClipPlayer.
    this.zipPull.get(ClipPlayer)!.speed = 0;
    onSwipe(this, this.bellyTouchNode, {
      way: 'right',
      sideways: 'less',
      hit: () => (this.canTouch ? this.open() : shake(this.zipPull)),
    });
  }

  private open() {
    const [question, answer, greeting] = this.dialogueNode;
    this.canTouch = false;
    this.base.decideWin();
    audio.effect(this.base.clickSound);
    audio.effect(sound('ratchet'));
    this.gameNode.get(ClipPlayer)!.play();
    for (const camper of this.campers) camper.feel('afraid').act('tremble').poseHands('cheeks');
    // on its cheek, the torch would hide an eye
    this.campers[0]!.poseHands('holdthing');
    this.after(OPENING_SECONDS, () => {
      answer!.node.active = this.babyNode.active = false;
      question!.node.opacity = 0;
      // The same path names the bear's track in the clip, so renaming the doorway or the bear
      // touches both places.
      this.gameNode.find('doorway/bear')!.get(Friend)!.feel('happy').act('wave');
      for (const camper of this.campers) camper.feel('laugh').act('stand').poseHands(null);
      // gameRight is passed as the callback of the greeting, so the level isn't finished before
      // the line is.
      greeting!.init(() => this.base.gameRight());
    });
  }
}

const ZIP = { y: -214, from: -120, to: 150 };
const pull = picture('pull', 'tent-zip-pull', {}, beckoning(0.14));
/**
 * The steps follow one another: the zip runs until 0.5 and fades by 0.7, the flap folds from 0.6
 * to 1.1, and the bear pops up from 1.3 to 1.9. That leaves 0.27 seconds of rest before the
 * greeting.
 */
const opening = clip('open', {
  seconds: OPENING_SECONDS,
  tracks: [
    track('zip', {
      x: [
        [0, ZIP.from],
        [0.5, ZIP.to, smooth],
      ],
      opacity: [
        [0.5, 255],
        [0.7, 0],
      ],
    }),
    track('flap', {
      scaleY: [
        [0.6, 1],
        [1.1, 0.1, smooth],
      ],
      scaleX: [
        [0.6, 1],
        [1.1, 0.8, smooth],
      ],
    }),
    track('doorway/bear', {
      y: [
        [1.3, -560],
        [1.9, -220, backOut],
      ],
    }),
  ],
});
/**
 * Starts at the clip's first y, -560, below the doorway's lower edge, where the mask hides it
 * until it rises to -220.
 */
const bear = friend(
  'bear',
  { animal: 'bear', wears: 'sleeper', feels: 'sleep', shadow: false },
  { y: -560, size: 470 },
);
/**
 * The clip finds its targets by name below this node, so zip, flap and doorway must keep their
 * names. The flap hangs from its top edge, which is why scaling it down rolls it upwards.
 */
const tent = node(
  'tent',
  { y: -170 },
  part(ClipPlayer, { clips: [opening] }),
  picture('canvas', 'snoring-tent'),
  picture('flap', 'tent-flap', { y: 55, anchorY: 1 }),
  node('doorway', { y: -248, width: 420, height: 420, anchorY: 0 }, part(Mask), bear),
  node('zip', { x: ZIP.from, y: ZIP.y }, pull),
);
/**
 * Much larger than the zip, which lies at -170 - 214 = -384, within the area's span from -475 to
 * -145.
 */
const swipeArea = node('swipe area', { y: -310, width: 560, height: 330 });
const snoring = node('snoring', { x: 20, y: 175 }, picture('zzz', 'zzz', square(0, 0, 130), breathing(1.2)));
const campers = [
  friend(
    'fox',
    { animal: 'fox', wears: 'anorak', color: leaf, feels: 'surprise', holds: pic('flashlight') },
    { x: -262, y: -215, size: 390 },
  ),
  friend(
    'pig',
    { animal: 'pig', wears: 'jumper', color: lilac, feels: 'sweat', hands: 'ears', looks: 'left' },
    { x: 262, y: -215, size: 380 },
  ),
];
/**
 * The order matters: the first two are the campers' talk and the third is the greeting, and the
 * class tells them apart by position.
 */
const bubbles = [
  dialogue('question', '什么声音？', { x: -255, y: 190, width: 290 }),
  dialogue('answer', '从帐篷里传来的！', { x: 255, y: 180, width: 290 }),
  dialogue('greeting', '早上好！', { x: 0, y: -110 }),
];
const camp = node('camp', WINDOW);

export default level(
  vantu_kel_level_223,
  '谁在帐篷里打呼噜？',
  { dialogueNode: bubbles, gameNode: tent, bellyTouchNode: swipeArea, babyNode: snoring, zipPull: pull, campers },
  levelBase(BaseLevel, { bgNode: camp }),
  meadow({ variant: 1, time: 'dawn', horizon: -120 }),
  camp,
  ...campers,
  groundShadow(0, -446, 740),
  tent,
  swipeArea,
  snoring,
  ...bubbles,
  rightMark({ x: 120, y: 280 }),
);

/**
 * Waits for the talk to end, since an earlier swipe would do no more than shake the pull.
 */
export const solve = [until(field('canTouch')), swipe('swipe area', { by: [140, 0] })];
export const wrong = [tap('fox')];
