/*
 * Decides when the case is packed and plays the ending. An event on the bus prompts a delayed
 * check of all items; if it passes, the win is fixed, things still in hand are put down and the
 * lid closes. Apart from that, each item let go makes the traveller nod or refuse.
 */
import { audio, burst, bus, cubicIn, type Node, needs, overlap, type Sound, tween } from '#engine';
import { playFinale } from '#finale';
import { boxesMeet, vantu_collision } from '#gestures';
import { ClassicLevel } from '#level';
import { Friend } from '#puppet';
import { Luggage } from './Luggage';

/** Long enough for a contact that goes on to mark its items again. */
const TEST_DELAY = 0.1;
/**
 * Lid and win are both timed from the moment of success. The lid lands at 0.9 + 0.3 = 1.2 seconds
 * and the finale starts at 1.6, before the win at 2.2.
 */
const LID_DELAY = 0.9;
const FINALE_DELAY = 0.4;
const WIN_DELAY = 2.2;
const LID_RISE = 50;
export const LID_SCALE = 1.1;

/** Everything must lie in the case without touching anything else; then the lid shuts. */
export class Packing extends ClassicLevel {
  items!: Node[];
  /** The lid. */
  gai!: Node;
  boxing!: Sound;
  traveller = needs(Friend);
  protected override winTimes = { start: 0.5, before: 0.2, after: 1 };

  override onLoad() {
    overlap.on = true;
    bus.on('gameRightAnim', this.gameRightAnim, this);
    // The quarter of a second outlasts the 0.1 in which Luggage slips the item into line, so the
    // comment judges its final place.
    for (const item of this.items) item.parent!.on('end', () => this.after(0.25, () => this.comment(item)), this);
  }

  gameRightAnim() {
    this.after(TEST_DELAY, () => {
      // Tested after the delay, as an item may have been marked again meanwhile; several events in
      // a row also lead to one win.
      if (!this.takesMoves() || this.items.some(item => item.bs !== 'n')) return;
      this.decideWin();
      for (const item of this.items) item.parent!.get(Luggage)!.stopMove();
      this.traveller.feel('amazed').act('clap');
      this.after(LID_DELAY, () => this.completeNodeAmin());
      this.after(WIN_DELAY, () => this.gameRight());
    });
  }

  completeNodeAmin() {
    const { gai } = this;
    const { x, y } = gai;
    // Starts 50 too high, large and faint, then drops to the place it had before.
    Object.assign(gai, { active: true, y: y - LID_RISE, opacity: 50, scale: 2 });
    tween(gai)
      .together(
        shut => shut.to(0.3, { scale: LID_SCALE }, cubicIn),
        show => show.to(0.3, { y, opacity: 255 }),
      )
      .call(() => {
        audio.effect(this.boxing);
        burst(this.node, 'stars', { x, y }, { amount: 26, speed: 800 });
        this.traveller.cheer();
        this.after(FINALE_DELAY, () => playFinale(this.node));
      });
  }

  private comment(item: Node) {
    if (!this.takesMoves()) return;
    if (item.bs === 'n') this.traveller.feel('happy', 0.8).act('nod');
    else if (boxesMeet(item, item.get(vantu_collision)!.rootNode)) this.traveller.refuse('sweat');
  }
}
