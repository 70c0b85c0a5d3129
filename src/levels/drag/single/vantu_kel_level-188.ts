/*
 * Plays a three-step scene in which cake, soap and record have to be brought to one spot in that
 * order. A single step index says which item is accepted next, and by going up it also picks the
 * reaction that follows. An item brought too early goes back to its plate with a wrong mark. The
 * reactions use delayed calls that look at the state again, since the next item may arrive before
 * the last reaction has ended.
 */
import { audio, burst, type Node, needs, node, pic, picture, point, sound, type Touch, tween } from '#engine';
import { type Drag, draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { counter, kitchen, paint, painting, square, standingAt, white } from '#scenery';
import { drag, wait } from '#solving';

/** The next item is taken from this far; another one is refused from this far. */
const REACH = { next: 240, other: 170 };

/** The panda's evening has an order: cake, then soap for the mess, then the record. */
export class vantu_kel_level_188 extends vantu_kel_level_base {
  /**
   * The order of this array is the order in which the items are accepted.
   */
  items!: Node[];
  /** It shares its parent with the items. */
  endPosNode!: Node;
  roleArmature = needs(Friend);
  /** The smudge that the cake leaves. */
  blackPoint!: Node;
  /**
   * Index of the item due next, which equals the number already delivered.
   */
  private stateIndex = 0;
  /**
   * Runs parallel to items, so refuse can find the drag of an item by the same index.
   */
  private drags: Drag[] = [];

  override start() {
    this.drags = this.items.map((item, i) =>
      draggable(this, item, {
        home: false,
        early: true,
        start: () => this.onClickSound(),
        fits: () => i === this.stateIndex && this.gapOf(item) < REACH.next,
        hit: () => this.deliver(item),
        // At home the items lie outside both ranges. The record, for instance, starts at (0,
        // -350), about 363 from the spot, so sending an item home also ends the reason to refuse
        // it.
        move: touch => i !== this.stateIndex && this.gapOf(item) < REACH.other && this.refuse(i, touch),
      }),
    );
  }

  private gapOf(item: Node) {
    return point.distance(item, this.endPosNode);
  }

  private refuse(index: number, touch: Touch) {
    const drag = this.drags[index]!;
    drag.glideTo(drag.home, 0);
    this.showWrong(touch);
    this.roleArmature.refuse('cross');
  }

  private deliver(item: Node) {
    item.position = this.endPosNode.position;
    // The index goes up before the comparison: cake makes it 1 and soap 2, which hides them, while
    // the record makes it 3 and stays visible for the dance.
    item.active = ++this.stateIndex === this.items.length;
    if (this.stateIndex === 1) this.eat();
    else if (this.stateIndex === 2) this.wash();
    else this.dance(item);
  }

  private eat() {
    this.roleArmature.hold(pic('shortcake')).feel('chew').act('eat', 0.6);
    audio.effect(sound('crunch'));
    tween(this.blackPoint).wait(0.5).to(0.2, { opacity: 255 });
    // If the soap comes within these 0.6 seconds the index is already 2, and the check keeps the
    // sweating face from replacing the washed one.
    this.after(0.6, () => this.stateIndex === 1 && this.roleArmature.hold(null).feel('sweat'));
  }

  private wash() {
    this.roleArmature.hold(null).feel('happy').poseHands('cheeks');
    audio.effect(sound('splash'));
    burst(this.node, 'smoke', this.endPosNode.position, {
      startColor: '#FFFFFF',
      endColor: '#BFE6F700',
      spread: 180,
      speed: 200,
      during: 0.7,
      lasts: 1,
    });
    // The cake's smudge is fully visible 0.7 seconds after its delivery, so this wait keeps the
    // fade from starting sooner, however quickly the soap follows.
    tween(this.blackPoint).wait(0.7).to(0.5, { opacity: 0 });
    this.after(1.2, () => this.isGame && this.roleArmature.poseHands(null).feel('whistle'));
  }

  private dance(record: Node) {
    this.gameRight(1);
    this.roleArmature.poseHands(null).feel('laugh').act('dance');
    // From the spot at (-50, 10) this leads to (180, 140), and the negative zIndex puts the record
    // behind its siblings, the panda among them. The confetti below reads the position after the
    // move.
    record.moveBy({ x: 230, y: 130 });
    record.zIndex = -1;
    tween(record)
      .to(0.3, { scale: 1.8 })
      .forever(turn => turn.by(8, { angle: -360 }));
    burst(this.node, 'confetti', record.position);
  }
}

const TABLE = -420;
const SPOT = { x: -50, y: 10 };
const smudge = picture('smudge', 'cream-smudge', { y: -8, opacity: 0 });
const panda = friend(
  'panda',
  { animal: 'panda', wears: 'starSuit', feels: 'yum', carries: { mouth: smudge } },
  { x: SPOT.x, y: -385, size: 640 },
);
const cake = picture('cake', 'shortcake', standingAt(230, TABLE, 180));
const soap = picture('soap', 'soap', standingAt(-230, TABLE, 170));
const record = picture('record', 'dance-record', square(0, TABLE + 70, 170));
const spot = node('spot', SPOT);

export default level(
  vantu_kel_level_188,
  '吃饭、洗脸、跳舞！',
  { items: [cake, soap, record], endPosNode: spot, roleArmature: panda, blackPoint: smudge },
  kitchen({ variant: 8, time: 'night', horizon: -150 }),
  node(
    'evening',
    {},
    panda,
    counter({ y: -300, depth: 170 }),
    painting(
      'plates',
      { y: TABLE + 14 },
      paint.row(3, 230, x => paint.edged(paint.oval(x, 0, 210, 70, white))),
    ),
    spot,
    soap,
    record,
    cake,
  ),
  rightMark({ x: 220, y: -120 }),
);

export const solve = ['cake', 'soap', 'record'].flatMap(item => [drag(item, { to: 'spot' }), wait(0.8)]);
/**
 * The soap fails here because the index is still 0 and the cake is due.
 */
export const wrong = [drag('soap', { to: 'spot' })];
