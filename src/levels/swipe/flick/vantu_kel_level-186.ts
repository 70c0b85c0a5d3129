/*
 * Makes the player shake a bottle up and then down until it bursts open. The finger is tracked
 * over the whole level: the bottle follows it within limits, and lifting tests the gesture against
 * the direction awaited now. A match calls advance, which shows the next picture and, after the
 * second shake, wins. The one stateIndex picks the direction, the visible picture and the limits,
 * so these must stay in the same order.
 */
import {
  audio,
  burst,
  clamp,
  type Node,
  needs,
  node,
  particles,
  picture,
  type Sound,
  sound,
  type Touch,
  tween,
} from '#engine';
import { isSwipe, squash, trackFinger } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { beach, breathing, groundShadow, swaying } from '#scenery';
import { swipe, wait } from '#solving';

/** The swipe that each state waits for. */
const SHAKE = ['up', 'down'] as const;
/** How far the bottle goes along with the finger. */
const GIVE = 70;

/** The soda is flat until it is shaken: up, then down. */
export class vantu_kel_level_186 extends vantu_kel_level_base {
  /** The bottle still, bubbling and open; they share a parent. */
  gameStateNode!: Node[];
  brokenSound!: Sound;
  guest = needs(Friend);
  private stateIndex = 0;

  override start() {
    const bottle = this.gameStateNode[0]!.parent!;
    trackFinger(
      this,
      this.node,
      { hearsCancel: false },
      {
        start: () => {
          this.onClickSound();
          // A new touch may cut short the return or the squash from the last one, so the scale is
          // put back to 1 by hand.
          bottle.stopTweens();
          bottle.scale = 1;
        },
        // The still bottle can only rise: a finger 120 up gives 70, and 120 down gives 0. Once it
        // bubbles, the range is -70 to 70.
        move: touch => void (bottle.y = clamp(touch.point.y - touch.start.y, this.stateIndex ? -GIVE : 0, GIVE)),
        lift: (touch, counts) => {
          // Runs on every lift, so a gesture that fails the test still brings the bottle back.
          tween(bottle).to(0.1, { y: 0 });
          if (counts && this.shakes(touch)) this.advance(bottle);
        },
      },
    );
  }

  /**
   * Holds only while stateIndex is 0 or 1, since SHAKE has two entries.
   */
  private shakes(touch: Touch) {
    return isSwipe(touch, { way: SHAKE[this.stateIndex]!, sideways: 'any' });
  }

  private advance(bottle: Node) {
    this.gameStateNode[this.stateIndex]!.active = false;
    this.gameStateNode[++this.stateIndex]!.active = true;
    // The bubbling picture is itself placed 70 higher, so y 0 keeps it where a full push left the
    // still one: 256 + 70 either way.
    bottle.y = this.stateIndex === 1 ? 0 : GIVE;
    squash(bottle);
    // After the first shake stateIndex is 1 and the method ends here; after the second it is 2 and
    // the win follows.
    if (this.stateIndex < SHAKE.length) return void this.guest.feel('afraid').poseHands('ears');
    this.gameRight(1);
    audio.effect(this.brokenSound);
    this.playLikeAnimSound();
    this.guest.wear({ hat: 'dollop' }).cheer();
    burst(this.node, 'confetti', { x: BOTTLE.x, y: 120 });
  }
}

const BOTTLE = { x: 110, y: -440 };
/** From the bottle's foot to the middle of its picture. */
const MIDDLE = 256;
/**
 * The order is that of stateIndex, with one picture more than there are shakes. All but the first
 * start inactive.
 */
const states = [
  picture('still', 'soda-still', { y: MIDDLE }),
  picture('bubbling', 'soda-shaken', { y: MIDDLE + GIVE, active: false }, swaying(3, 0.16)),
  node(
    'open',
    { active: false },
    picture('foam', 'soda-foam', { y: 490, anchorY: 0 }, breathing(0.3)),
    picture('glass', 'soda-open', { y: MIDDLE }),
    particles('spray', 'water', { y: 700 }, { endless: true, startColor: '#FFB45E', endColor: '#FFE0B0AA' }),
  ),
];
const guest = friend(
  'guest',
  { animal: 'otter', wears: 'beachShirt', legLength: 0.5, feels: 'bored' },
  { x: -205, y: -440, size: 470 },
);

export default level(
  vantu_kel_level_186,
  '让汽水冒泡。',
  { gameStateNode: states, brokenSound: sound('bang'), guest },
  beach({ variant: 6 }),
  guest,
  groundShadow(BOTTLE.x, BOTTLE.y, 280),
  node('place', BOTTLE, node('bottle', {}, ...states)),
  rightMark({ x: -220, y: 250 }),
);

export const solve = [swipe('still', { by: [0, 120] }), wait(0.3), swipe('bubbling', { by: [0, -120] })];
