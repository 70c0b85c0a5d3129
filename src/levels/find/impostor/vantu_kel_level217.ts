/*
 * Seats a masked tiger among cats in a canteen and asks for it. The tiger's button sends 2, which
 * is the answer, and the other guests' buttons send 1. A wrong guest looks cross and shakes, while
 * the right one is unmasked after a gasp.
 */
import { audio, type Node, sound, type Touch } from '#engine';
import { clicks, shake } from '#gestures';
import { level, rightMark } from '#level';
import { type Exceptions, tap } from '#solving';
import { catCanteen, showMood, TIGER_SEAT, unmaskTiger } from './catCanteen';
import { redCircle, TigerHunt } from './TigerHunt';

/** A tiger behind a paper mask has come for the cat food. */
export class vantu_kel_level217 extends TigerHunt {
  protected readonly answer = 2;

  /**
   * The touch point is turned from world coordinates into the level's own, whichever guest was
   * tapped.
   */
  protected wrongPlace(touch: Touch) {
    return this.node.fromWorld(touch.point);
  }

  protected accused(cat: Node) {
    showMood(cat, 'cross');
    shake(cat);
  }

  protected found() {
    audio.effect(sound('gasp'));
    unmaskTiger(this.node.child('guests')!);
  }
}

const redCircleNode = redCircle(TIGER_SEAT, 100);

export default level(
  vantu_kel_level217,
  '哪只小猫其实是老虎？',
  { redCircleNode },
  ...catCanteen(isTiger => [clicks(vantu_kel_level217, 'onBtn', { text: isTiger ? '2' : '1' })]),
  redCircleNode,
  rightMark({ x: TIGER_SEAT.x + 70, y: TIGER_SEAT.y - 130 }),
);

export const solve = [tap('tiger')];
export const wrong = [tap('cat 8')];
export const exceptions: Exceptions = { announcesTwice: 'Both the red ring and the right mark announce the win.' };
