/*
 * Judges a small picture formula: one toilet in the first slot, then a toilet and a phone in the
 * other two, in either order. The items can be dropped freely, and after a drop the whole board is
 * judged afresh from the positions, with no record of which slot holds what. An unfinished board
 * stays silent, while a crowded or full but wrong one makes the dog object. A right one snaps the
 * items into their slots, and then the clock runs on an hour and the queue slides in.
 */
import {
  audio,
  backOut,
  box,
  label,
  type Node,
  needs,
  node,
  type Picture,
  part,
  pic,
  picture,
  shape,
  smooth,
  sound,
  tween,
} from '#engine';
import { boxesMeet, draggable, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import {
  bathroom,
  blue,
  coral,
  FloatEffect,
  ink,
  paint,
  painting,
  remark,
  sky,
  speakUp,
  square,
  white,
} from '#scenery';
import { drag } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';

/** A toilet takes five minutes; a toilet and a phone take an hour, as the queue at the door knows. */
export class vantu_kel_level_25 extends ClassicLevel {
  /** The queue. */
  bgNode!: Node;
  closestoolNode!: Node[];
  /**
   * In formula order: slot 0 stands before '=5min', slots 1 and 2 before '=1h'.
   */
  containerNode!: Node[];
  phoneNode!: Node;
  minuteHand!: Node;
  hourHand!: Node;
  /** The dog's word on two things in one slot, and on five minutes with a phone. */
  queueUp!: Node;
  asIf!: Node;
  dog = needs(Friend);
  protected override winTimes = { start: 0.2, before: 0.2, after: 1.5, front: false };

  private get items() {
    return [...this.closestoolNode, this.phoneNode];
  }

  override start() {
    this.bgNode.active = false;
    // No target or fitting test is given, so drops arrive through miss, and judgeResult does the
    // whole judging.
    for (const item of this.items)
      draggable(this, item, { oneFinger: true, home: false, miss: () => this.judgeResult(item) });
  }

  judgeResult(dropped: Node) {
    const isInSlot = (item: Node) => this.containerNode.some(slot => boxesMeet(item, slot));
    if (isInSlot(dropped)) {
      audio.effect(sound('pop'));
      squash(dropped);
    }
    // All slots are gone through, not just the one dropped on, because an item taken away has to
    // bring back the question mark it covered.
    for (const slot of this.containerNode)
      slot.children[0]!.opacity = this.items.some(item => boxesMeet(item, slot)) ? 0 : 255;
    // The formula is tried before the crowding test, so a right answer still counts when an item
    // also touches a neighbouring slot.
    const pairNode = this.formula();
    if (!pairNode) {
      // An item may count for two slots at once. Slots 1 and 2 leave a gap of 85 between them and
      // an item is 150 wide, so one dropped at x -97 touches both.
      const isCrowded = this.containerNode.some(slot => this.items.filter(item => boxesMeet(item, slot)).length > 1);
      // While nothing is crowded and some item is still outside the slots, the player is only part
      // of the way there and gets no reproach.
      if (!isCrowded && !this.items.every(isInSlot)) return;
      this.dog.refuse('cross');
      return speakUp(isCrowded ? this.queueUp : this.asIf);
    }
    this.decideWin();
    // The items come back in slot order, so the same index gives each its slot. Slots and items
    // share a parent, which lets the position be used as it is.
    for (const [i, item] of pairNode.entries()) tween(item).to(0.2, this.containerNode[i]!.position);
    // Waits out the 0.2 seconds of the snap above.
    this.after(0.2, () => {
      LogUtils.log('测试啊啊啊');
      this.gameRight(() => this.anHourPasses());
    });
  }

  /** The item of each slot, if the formula is right. */
  private formula() {
    const [first, second, third] = this.containerNode as [Node, Node, Node];
    // Stricter than the other slots: the toilet's centre has to lie inside the first slot, where a
    // mere touch is enough for the second and third.
    const alone = this.closestoolNode.find(toilet => box.holds(first.plainBox('parent'), toilet.position));
    if (!alone) return LogUtils.warn('第一个位置就不对！');
    const other = this.closestoolNode.find(toilet => toilet !== alone)!;
    // Both orders of phone and second toilet are right. Which toilet stands alone doesn't matter,
    // since it was looked up by place.
    const orders = [
      [alone, this.phoneNode, other],
      [alone, other, this.phoneNode],
    ];
    return orders.find(([, left, right]) => boxesMeet(left!, second) && boxesMeet(right!, third));
  }

  private anHourPasses() {
    for (const item of this.items) item.children[0]!.get(FloatEffect)!.stop();
    audio.effect(sound('time-flies'));
    // One full turn of the minute hand goes with a twelfth of a turn, 30 degrees, of the hour
    // hand. Negative angles run clockwise.
    tween(this.minuteHand).by(1.2, { angle: -360 }, smooth);
    tween(this.hourHand).by(1.2, { angle: -30 }, smooth);
    this.dog.wear({ accessory: 'beard' }).feel('sleep').act('stand');
    // The queue is moved to the left while still hidden, so it isn't seen jumping there before it
    // slides in.
    tween(this.bgNode).set({ x: -600 }).show().to(0.6, { x: 0 }, backOut);
  }
}

const { at, block, disc, line, outlined, times } = paint;
const [UPPER, LOWER] = [290, 50];
const board = painting('board', {}, [
  outlined(block(0, -66, 700, 474, blue, 30), block(0, -48, 664, 438, white, 18)),
  line(sky, 5, -300, 170, 300, 170),
]);
/**
 * The question mark has to stay the first child, because judgeResult fades it by that index.
 */
const slot = (i: number, x: number, y: number) =>
  shape(
    `slot ${i}`,
    square(x, y, 170),
    { fill: '#E8F5FC', line: blue, lineWidth: 5, radius: 26 },
    label('question', '?', { color: sky }, { size: 90 }),
  );
const containerNode = [slot(0, -225, UPPER), slot(1, -225, LOWER), slot(2, 30, LOWER)];
/**
 * Both hands are drawn from (0, 0), the centre of the clock, so turning the node turns them about
 * the middle of the dial.
 */
const minuteHand = painting('minute hand', {}, line(coral, 7, 0, 0, 0, 46));
const hourHand = painting('hour hand', {}, line(ink, 8, 0, 0, -26, -14));
const clock = painting(
  'clock',
  { x: 242, y: UPPER },
  [outlined(disc(0, 0, 140, white)), times(12, i => at(0, 0, disc(0, 56, 6, ink), 1, i * 30))],
  hourHand,
  minuteHand,
);
/**
 * The floating effect sits on the inner picture, apart from the outer node whose box and position
 * are judged. anHourPasses finds it there as the first child.
 */
const item = (name: string, shows: Picture, x: number) =>
  node(name, square(x, -340, 150), picture('picture', shows, square(0, 0, 150), part(FloatEffect)));
const closestoolNode = [item('toilet 1', pic('shiny-toilet'), -270), item('toilet 2', pic('shiny-toilet'), 50)];
const phoneNode = item('phone', pic('grinning-phone'), -110);
const dog = friend(
  'dog',
  { animal: 'dog', wears: 'bathrobe', holds: pic('roll-of-paper'), feels: 'sweat', does: 'tremble', looks: 'left' },
  { x: 250, y: -465, size: 390 },
);
const queue: FriendLook[] = [
  { animal: 'duck', wears: 'sleeper', feels: 'cry', does: 'tremble' },
  { animal: 'frog', wears: 'swimRing', feels: 'bored' },
  { animal: 'raccoon', wears: 'bathrobe', feels: 'angry', does: 'stomp' },
];
const bgNode = node(
  'queue',
  {},
  ...queue.map((look, i) => friend(look.animal, look, { x: i * 165 - 270, y: -465, size: 330 })),
);

const besideDog = { x: -20, y: -160, width: 330, height: 110 };
const queueUp = remark('queue up', '一格一个，请排队！', besideDog, 'right');
const asIf = remark('as if', '手机只看五分钟？谁信！', besideDog, 'right');

export default level(
  vantu_kel_level_25,
  '完成公式。',
  { bgNode, closestoolNode, containerNode, phoneNode, minuteHand, hourHand, dog, queueUp, asIf },
  bathroom({ variant: 8, tone: 'rose', floor: '#CFE8EE', bare: true }),
  board,
  clock,
  label('short', '=5min', { x: 5, y: UPPER }, { size: 76 }),
  label('plus', '+', { x: -97, y: LOWER }, { size: 84 }),
  label('long', '=1h', { x: 222, y: LOWER, color: coral }, { size: 92 }),
  bgNode,
  dog,
  node('formula', {}, ...containerNode, ...closestoolNode, phoneNode),
  queueUp,
  asIf,
  rightMark({ x: 215, y: 160, width: 140, height: 140 }),
);

export const solve = [
  drag('toilet 1', { to: 'slot 0' }),
  drag('phone', { to: 'slot 1' }),
  drag('toilet 2', { to: 'slot 2' }),
];
