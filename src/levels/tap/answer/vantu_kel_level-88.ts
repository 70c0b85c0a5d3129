/*
 * Has the player bring four boxed computers from a trolley to the owners of four decades. A drop
 * on an owner's place goes to `present`, which unpacks the computer and compares its name with the
 * index of the place. A match is kept in `pairNode` for good; a mismatch stays loose, draws a
 * complaint and can be dragged on. `refusedIn` finds such loose computers afresh from their
 * positions, and `ask`, `makeRoom` and the owners' moods build on it. When all four match, the
 * level is won and the phones are handed out.
 */
import {
  burst,
  label,
  type Node,
  type NodeSpec,
  needsAll,
  node,
  type Picture,
  pic,
  picture,
  pop,
  shape,
  type Touch,
  tween,
} from '#engine';
import { isSwipe, onTap, popUp, shiver } from '#gestures';
import { level, rightMark, SLOW_WIN } from '#level';
import { drawn, Friend, type FriendLook, friend } from '#puppet';
import {
  coral,
  hush,
  ink,
  leaf,
  lilac,
  oneLine,
  paint,
  painting,
  papered,
  pink,
  remark,
  saying,
  sky,
  speakUp,
  square,
  sun,
  wood,
} from '#scenery';
import { drag } from '#solving';
import { BlankLevel, isInside, snapInto, takeUp } from './BlankLevel';

/**
 * The index of the last decade, whose owner complains even about the right computer.
 */
const PHONE = 3;
/** Refused computers make way for the right one: small in a row at the front, the third and fourth above them. */
const REFUSED = { size: 80, x: 42, y: 44 };

/** The height of the balloon above the middle of what hangs on it. */
const hangsAt = (height: number) => height / 2 + 44;

/**
 * Every decade gets its computer. The newest comes in the largest box, but something sticks out of each. In the end all
 * four owners stare at a phone.
 */
export class vantu_kel_level_88 extends BlankLevel {
  /** Holds the computers, each named by the index of its slot. */
  goodsRootNode!: Node;
  /**
   * The index of a slot is its decade, and the owners, complaints, wishes and phones follow the
   * same order.
   */
  containerNode!: Node[];
  owners = needsAll(Friend);
  phones!: Node[];
  /** What each owner says of a newer computer and of an older one. The last one has only the huge box to wonder at. */
  complaints!: Node[][];
  /** What each owner waits for. */
  wishes!: Node[];
  /** What two neighbours write to each other. */
  chat!: Node[];
  question!: Node;
  /** What is heard when somebody knocks on a box, in the order of the boxes. */
  noises!: Node[];
  /** When the last computer has come off the trolley, but not all stand in their own places. */
  verdict!: Node;
  protected override winTimes = SLOW_WIN;
  /**
   * Entry i is filled only by the computer named i and is not emptied again, so four filled
   * entries mean that the level is solved.
   */
  private readonly pairNode: (Node | null)[] = [null, null, null, null];
  /**
   * True once all the computers lie in places with at least one wrong, until one is dropped
   * outside. It keeps the verdict from being repeated at each wrong drop.
   */
  private isStored = false;

  override onLoad() {
    this.after(0.4, () => speakUp(this.question, 4));
    for (const [i, owner] of this.owners.entries()) {
      onTap(this, owner.node, () => this.ask(i), { when: () => this.takesMoves() });
    }
    // `i` is the place on the trolley at load. It stays with its box for the noise, although
    // taking a box up reorders the children later.
    for (const [i, item] of this.goodsRootNode.children.entries()) {
      const handle = item.children[0]!;
      // A lift that ends a swipe of 30 or more belongs to a drag; only a shorter one knocks.
      const knock = (touch: Touch) => isSwipe(touch, { way: 'any', min: 30 }) || this.knock(item, i);
      onTap(this, handle, knock, { on: 'lift', when: () => this.takesMoves() });
      this.offer(item, {
        handle,
        // A computer in its own place is fixed there.
        when: () => !this.pairNode.includes(item),
        // Offers only places that haven't got their right computer yet. The drop below looks at
        // all the places, so one let go on a served owner is refused as well.
        blank: () => this.containerNode.find((slot, i) => !this.pairNode[i] && isInside(item, slot)),
        start: () => {
          item.index = Number.POSITIVE_INFINITY;
          takeUp(item);
          this.float(item, false);
        },
        // Goes by the lower edge of the box: the shadow shows below -480, and the balloon further
        // down needs more than -420. In the band between, around the trolley's -450, there is
        // neither.
        move: () => {
          // before the trolley it stands on the floor
          item.find('computer/shadow')!.active = item.y - item.height / 2 < TROLLEY - 30;
        },
        dropped: () => {
          const decade = this.containerNode.findIndex(slot => isInside(item, slot));
          if (decade >= 0) {
            this.present(item, decade);
          } else {
            // One lies outside again, so the verdict may be spoken the next time all are in
            // places.
            this.isStored = false;
            this.float(item, item.y - item.height / 2 > TROLLEY + 30);
          }
          // Run after both outcomes, because a move can also free the place that the computer came
          // from. Such an owner goes back to `standard`; served owners keep their mood.
          for (const [i, owner] of this.owners.entries()) {
            if (!this.pairNode[i]) owner.feel(this.refusedIn(i).length ? 'bored' : 'standard');
          }
        },
      });
    }
  }

  /** What is let go in mid-air hangs on a balloon. */
  private float(item: Node, isInAir: boolean) {
    tween(item.find('computer/balloon')!).to(0.25, { scale: isInAir ? 1 : 0 }, pop);
  }

  private ask(decade: number) {
    if (this.pairNode[decade]) return;
    // A computer that lies refused in the place comes before the wish, so the owner speaks of what
    // is in front of them.
    const [refused] = this.refusedIn(decade);
    if (refused) this.complain(refused, decade);
    else speakUp(this.wishes[decade]!);
  }

  private complain(item: Node, decade: number) {
    // The names are the decades in order. Computer '0' at decade 1 is older and gets the second
    // complaint, '2' at decade 1 gets the first. The right phone at decade 3 isn't older than 3,
    // so it gets the first as well.
    const isOlder = Number(item.name) < decade;
    speakUp(this.complaints[decade]![isOlder ? 1 : 0]!);
  }

  private present(item: Node, decade: number) {
    const owner = this.owners[decade]!;
    const slot = this.containerNode[decade]!;
    // Unpacked before it is judged, whether it fits or not. This changes its size, which
    // `makeRoom` uses for the scale.
    this.unpack(item);
    if (Number(item.name) !== decade) {
      owner.refuse('bored');
      // Without the right computer in the place, a refused one stays as it was dropped.
      if (this.pairNode[decade]) this.makeRoom(decade);
      const wasStored = this.isStored;
      // Counts the computers in their own places too, so it is true when none is left on the
      // trolley, the floor or a balloon.
      this.isStored = this.goodsRootNode.children.every(each => this.containerNode.some(slot => isInside(each, slot)));
      // The verdict takes the place of the complaint, so that the two aren't said at once. Moving
      // a computer from one wrong place straight to another brings the complaint again.
      if (this.isStored && !wasStored) speakUp(this.verdict);
      else this.complain(item, decade);
      return;
    }
    // Silences the earlier talk first; after the next line it would cut off the phone owner's
    // complaint.
    hush(...this.complaints.flat(), ...this.wishes);
    if (decade === PHONE) this.complain(item, decade);
    // Has to come before `makeRoom`: `refusedIn` leaves out what is in `pairNode`, and without
    // this entry the right computer would be shrunk along with the refused ones.
    this.pairNode[decade] = item;
    // Once in place it goes below its siblings, so that refused computers in front of it can still
    // be taken.
    snapInto(item, slot, () => void (item.index = 0));
    this.makeRoom(decade);
    owner.feel('love').act('dance');
    // the last complaint has only just been said
    if (this.pairNode.every(Boolean)) this.winOnce(() => this.after(0.4, () => this.handOutPhones()));
  }

  private unpack(item: Node) {
    const parcel = item.find('computer/parcel')!;
    // The hidden parcel marks a computer as unpacked, so this happens once for each.
    if (!parcel.active) return;
    const computer = item.find('computer/inside')!;
    parcel.active = false;
    popUp(computer);
    const { width, height } = computer;
    // The item and its handle take the size of the computer. The handle's anchor returns to the
    // middle, since nothing sticks out above any more.
    for (const box of [item, item.children[0]!]) Object.assign(box, { width, height, anchorY: 0.5 });
    // The balloon and the shadow were set for the box. For the laptop the balloon moves from 116
    // to 119 above the middle, and the shadow from -72 to -75.
    item.find('computer/balloon')!.y = hangsAt(computer.height);
    item.find('computer/shadow')!.y = -computer.height / 2;
    burst(this.node, 'stars', item.position);
  }

  private refusedIn(decade: number) {
    const slot = this.containerNode[decade]!;
    // Worked out from the positions at each call, so a computer that is dragged away needs no
    // clearing up.
    return this.goodsRootNode.children.filter(item => !this.pairNode.includes(item) && isInside(item, slot));
  }

  private makeRoom(decade: number) {
    const slot = this.containerNode[decade]!;
    // Sorted by age, so the older ones stand in the lower row and a newcomer finds a fixed order.
    const refused = this.refusedIn(decade).sort((a, b) => Number(a.name) - Number(b.name));
    for (const [i, item] of refused.entries()) {
      // Only the handle moves, by its offset from the item. The item itself stays where it was let
      // go and so still counts as inside the slot. Even indexes go to the left and odd ones to the
      // right.
      const x = slot.x - item.x + (i % 2 ? REFUSED.x : -REFUSED.x);
      const y = slot.y - item.y + (i < 2 ? -REFUSED.y : REFUSED.y);
      // Scales by the longer side: a laptop of 150 gets 80 / 150, about 0.53.
      tween(item.children[0]!).to(0.2, { x, y, scale: REFUSED.size / Math.max(item.width, item.height) });
    }
  }

  private knock(item: Node, i: number) {
    // in a place it has been judged already
    if (this.containerNode.some(slot => isInside(item, slot))) return;
    shiver(item.find('computer/parcel')!);
    speakUp(this.noises[i]!);
  }

  private handOutPhones() {
    // The last owner's complaint is still up from the final drop and would hang over the chat.
    hush(...this.complaints.flat());
    for (const [i, owner] of this.owners.entries()) {
      owner.act('stand').feel('amazed').poseHands('hold');
      // so that the computers don't hide the phones
      tween(owner.node).by(0.3, { y: 58 });
      // Each phone is a child of its owner's chest, so it rises with the owner.
      popUp(this.phones[i]!);
    }
    // The first message comes at once, the answer 0.6 seconds later.
    for (const [i, message] of this.chat.entries()) this.after(i * 0.6, () => popUp(message));
  }
}

/**
 * Gives -267, -89, 89 and 267: four columns 178 apart around the middle.
 */
const xOf = (i: number) => i * 178 - 267;
/**
 * The position in this list is the decade's index, which ties together slots, owners, phones, talk
 * and the names of the computers.
 */
const decades = [
  ["80'S", pink, { animal: 'lion', wears: 'tracksuit', color: pink, hat: 'headband' }],
  ["90'S", leaf, { animal: 'dog', wears: 'checkedShirt', hat: 'peaked' }],
  ["00'S", sky, { animal: 'panda', wears: 'shirtAndTie', hat: 'headphones', looks: 'left' }],
  ["2010'S", sun, { animal: 'fox', color: lilac, hat: 'beanie', hatColor: coral, looks: 'left' }],
] as const satisfies [string, string, FriendLook][];
const COUNTER = -130;
/** A place on the counter, and whoever stands behind it: a box that is given to its owner lands there too. */
const PLACE = { width: 174, height: 580, box: 180 };
const edge = `stroke="${ink}" stroke-width="5" stroke-dasharray="14 12" stroke-linecap="round"`;
const place = drawn(
  'place on the counter',
  [0, 0, PLACE.width, PLACE.height],
  () => `<rect x="6" y="203" width="162" height="174" rx="22" fill="#FFFFFF" ${edge}/>`,
);
/**
 * Centred at -40 and 580 high, a slot reaches from -330 to 250 and so takes in the owner behind
 * the counter. At 174 wide in columns of 178, neighbours don't overlap.
 */
const slots = decades.map((_, i) =>
  picture(`slot ${i}`, place, { x: xOf(i), y: COUNTER + PLACE.box / 2, width: PLACE.width, height: PLACE.height }),
);
/**
 * Made before the owners, who carry them, and kept in a list so that the level can show them at
 * the end.
 */
const phones = decades.map(() => picture('phone', 'mobile-phone', { ...square(0, 0, 170), active: false }));
const owners = decades.map(([, , look], i) =>
  friend(
    `owner ${i}`,
    { ...look, carries: { chest: node('phone in hand', { y: -20 }, phones[i]!) } },
    { x: xOf(i), y: -92, size: 335 },
  ),
);
/**
 * Keeps the bubbles of the outer columns on the screen: 267 is cut to 225 with its sign kept,
 * while 89 stays as it is.
 */
const says = (name: string, words: string, decade: number) =>
  remark(
    name,
    words,
    { x: Math.sign(xOf(decade)) * Math.min(Math.abs(xOf(decade)), 225), y: 348, width: 270, height: 100 },
    'below',
  );
/**
 * In each pair the first is for a newer computer and the second for an older one, as `complain`
 * picks them.
 */
const complaints = [
  ['这是飞碟吗？', ''],
  ['电线呢？', '鼠标呢？'],
  ['键盘呢？', '背包装不下！'],
  ['大箱子就装这个？', '口袋装不下！'],
].map((words, decade) => words.map(each => says('complaint', each, decade)));
const wishes = ['我用软盘！', '我的带鼠标！', '充电器呢？', '99个赞等我看！'].map((words, decade) =>
  says('wish', words, decade),
);
const question = says('question', '哪箱该放我这格？', 1);
/**
 * In the order of the trolley, not of the decades: each hints at what is in the box at that
 * position.
 */
const noises = [
  '里面说：“电量不足！”',
  '里面说：“请插入磁盘！”',
  '叮！叮！叮！响了99次！',
  '吱嘎嘎……它在拨号上网！',
].map((words, i) => says('noise', words, i));
const verdict = says('verdict', '有放错的！拿出来！', 1);
const chatPlace = { y: 384, width: 280, height: 76, active: false };
const chat = [
  saying('message', { ...chatPlace, x: -150 }, { tail: 61 }, oneLine('你在哪儿？', 236, 34)),
  saying('answer', { ...chatPlace, x: 150 }, { tail: -61 }, oneLine('在你旁边。', 236, 34)),
];
const plaques = decades.map(([words, fill], i) =>
  shape(
    'plaque',
    { x: xOf(i), y: COUNTER - 62, width: 164, height: 60 },
    { fill, line: ink, radius: 20 },
    label('decade', words, {}, { size: 40 }),
  ),
);
const { arc, block, curve, disc, line, outlined, oval, polygon } = paint;
/**
 * Drawn upwards from its lower edge, which is set at the bottom of a square as large as its longer
 * side. So the `boxed` size in `computers` has to equal that side: 144 for the parcel of 144 by
 * 112. What is `behind` is drawn before the box and looks out over its top.
 */
const parcel = (width: number, height: number, before: NodeSpec[], behind: NodeSpec[] = []) =>
  node(
    'parcel',
    { y: -Math.max(width, height) / 2 },
    ...behind,
    painting('box', {}, [
      outlined(block(0, 0, width, height, '#D9A66B', 8)),
      block(0, height - 27, width - 6, 24, '#E8C08A', 6),
      block(0, height - 44, 30, 41, '#F6E3BE'),
      line(ink, 4, 3 - width / 2, height - 27, width / 2 - 3, height - 27),
      [-1, 1].map(side => line('#A87843', 5, side * 9 + width * 0.3, 14, side * 9 + width * 0.3, 34)),
    ]),
    ...before,
  );
const cable = (x: number, y: number, length: number) => [
  curve(ink, 7, [...arc(x + 12, y, 12, 16, 0, 180), { x, y: y - length }]),
];
const mouse = painting('mouse', {}, [
  cable(-30, 122, 46),
  outlined(oval(-30, 52, 42, 58, '#F1F1F6')),
  line(ink, 4, -50, 62, -10, 62),
  line(ink, 4, -30, 62, -30, 80),
]);
const plug = [
  painting('cable', {}, cable(34, 98, 40)),
  picture('plug', 'electric-plug', { ...square(34, 42, 56), angle: 45 }),
];
const likes = node(
  'likes',
  { x: -26, y: 186 },
  painting('like', {}, [
    outlined(polygon(coral, -12, -22, 12, -22, 0, -42), block(0, -27, 108, 54, coral, 16)),
    block(0, -24, 24, 8, coral),
    [-9, 9].map(x => disc(x - 26, 5, 20, '#FFFFFF')),
    polygon('#FFFFFF', -44, 0, -8, 0, -26, -19),
  ]),
  label('number', '99', { x: 20 }, { size: 34 }),
);
const floppy = picture('floppy', 'floppy-disk', { ...square(14, 124, 80), angle: -10 });
/** The size of a box tells nothing of the age: what sticks out does. */
const computers: [string, Picture, number, number, NodeSpec][] = [
  ['2', pic('laptop'), 150, 144, parcel(144, 112, plug)],
  ['0', pic('eighties-computer'), 122, 112, parcel(112, 112, [], [floppy])],
  ['3', pic('mobile-phone'), 104, 164, parcel(164, 154, [likes])],
  ['1', pic('nineties-computer'), 158, 138, parcel(138, 132, [mouse])],
];
/**
 * The level on which the boxes stand. The shadow and the balloon are switched at 30 below and
 * above it.
 */
const TROLLEY = -450;
/** The height of what a box holds that shows above it. */
const STICKS_OUT = 60;
/**
 * The handle is 60 higher than the box, and its anchor keeps the lower edges together: for a box
 * of 112 it is 56 / 172, about 0.33. `onLoad` relies on the handle being the first child and finds
 * the parts inside it by name.
 */
const goods = node(
  'goods',
  {},
  ...computers.map(([name, icon, size, boxed, box], i) =>
    node(
      name,
      square(xOf(i), TROLLEY + boxed / 2, boxed),
      node(
        'computer',
        // what sticks out takes the finger too
        { width: boxed, height: boxed + STICKS_OUT, anchorY: boxed / 2 / (boxed + STICKS_OUT) },
        painting('shadow', { y: -boxed / 2, active: false }, paint.shade(boxed + 40)),
        picture('inside', icon, { ...square(0, 0, size), active: false }),
        box,
        picture('balloon', 'balloon', { ...square(0, hangsAt(boxed), 110), scale: 0 }),
      ),
    ),
  ),
);
const plank = (y: number) => shape('plank', { y, width: 736, height: 30 }, { fill: wood, line: ink, radius: 12 });
const wheel = (x: number) => shape('wheel', square(x, TROLLEY - 40, 46), { form: 'circle', fill: coral, line: ink });

/**
 * The order of the nodes is the drawing order: the owners stand behind the counter, and the goods
 * pass in front of places and bubbles.
 */
export default level(
  vantu_kel_level_88,
  '电脑的进化。',
  { goodsRootNode: goods, containerNode: slots, owners, phones, complaints, wishes, chat, question, noises, verdict },
  papered({ variant: 2, tone: 'blue', horizon: -150 }),
  ...owners,
  shape('counter', { y: COUNTER - 62, width: 736, height: 100 }, { fill: '#C98F5A', line: ink, radius: 12 }),
  plank(COUNTER - 8),
  ...plaques,
  ...slots,
  ...[-290, 290].map(wheel),
  plank(TROLLEY - 12),
  ...complaints.flat(),
  ...wishes,
  ...noises,
  verdict,
  question,
  goods,
  ...chat,
  rightMark({ x: 260, y: -350 }),
);

/**
 * A computer is named by its decade, so each goes to the slot with the same number.
 */
export const solve = decades.map((_, i) => drag(`goods/${i}`, { to: `slot ${i}` }));
