/*
 * Empties two handbags, one thing per tap on a bag or its owner. Each tap goes through takeOut,
 * which makes the next thing jump from the bag to its place and then calls a landing handler for
 * that bag. After the fourth tap the handlers chain two more things without the player, so six
 * come out of a bag. The thief's chain ends in the win, the other one merely gives the game back
 * to the player. Both bags share the isAnim flag, which holds off further moves during a jump.
 */
import {
  audio,
  type Node,
  type NodeSpec,
  needsAll,
  node,
  type Picture,
  pics,
  picture,
  type Sound,
  sound,
  tween,
} from '#engine';
import { endsUp } from '#finale';
import { onTap, shake } from '#gestures';
import { level, rightMark, type WrongForm } from '#level';
import { type Animal, animals, dot, Friend, friend, inked, mirrored, oval, patterned } from '#puppet';
import { beckoning, counter, groundShadow, shop, square, sun, WINDOW } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { Front } from '../../../frame/layers';
import { CaseLevel, lines } from './CaseLevel';

/**
 * These two are indices into pocketNode, owners and pocketClickTimes alike, so those arrays must
 * keep the thief first.
 */
const THIEF = 0;
const INNOCENT = 1;
/** After so many taps the rest of a bag's things come out by themselves. */
const TAPS = 4;
/** The thief's face changes once so many things are out. */
const NERVOUS_AT = 2;
const SECONDS_OUT = 0.2;

/** Two birds, two handbags: one is full of lunch, the other of jewels. */
export class vantu_kel_level_210 extends CaseLevel {
  bgNode!: Node;
  /** The thief's bag, then the other one. */
  pocketNode!: Node[];
  owners = needsAll(Friend);
  /** The things in the two bags; each is hidden where it will land. */
  badNode!: Node[];
  goodNode!: Node[];
  boxSound!: Sound;
  protected override wrongForm: WrongForm = { form: 'locked' };
  /** True while a thing is coming out. */
  private isAnim = false;
  /**
   * Counts taps, not things: the last two things of a bag leave it at TAPS.
   */
  private readonly pocketClickTimes = [0, 0];
  private startZIndex: number = Front.Held;

  override onLoad() {
    super.onLoad();
    onTap(this, this.bgNode, touch => this.wrongAt(touch), { oneFinger: true });
    for (const [bag, pocket] of this.pocketNode.entries()) {
      // Stops the count at TAPS, so a tap can only ask for the things 0 to 3; indices 4 and 5 are
      // left to the landing handlers.
      const when = () => this.pocketClickTimes[bag]! < TAPS;
      const landed = () => (bag === THIEF ? this.onAnimStop() : this.onAnimStop_2());
      // The old count is the index of the thing, and the raised one is what the landing handler
      // sees: the first tap takes thing 0 and lands with a count of 1.
      const search = () => this.takeOut(bag, this.pocketClickTimes[bag]!++, landed);
      onTap(this, [pocket, this.owners[bag]!.node], search, { oneFinger: true, when });
    }
  }

  /**
   * After the thief's last thing isAnim is never cleared, so no move is accepted once the case is
   * closed.
   */
  override takesMoves() {
    return !this.isAnim;
  }

  private takeOut(bag: number, index: number, landed: () => void) {
    const pocket = this.pocketNode[bag]!;
    const thing = (bag === THIEF ? this.badNode : this.goodNode)[index]!;
    // The hidden thing still stands where it will land, so the way must be worked out before its
    // position is set to the bag's. For the ring it is (-292 + 180, -280 + 105) = (-112, -175).
    const way = { x: thing.x - pocket.x, y: thing.y - pocket.y };
    this.isAnim = true;
    // The fourth tap settles the win, although two more things have yet to come out.
    if (bag === THIEF && index === TAPS - 1) this.decideWin();
    this.playAnim(pocket);
    Object.assign(thing, { active: true, position: pocket.position });
    // This comes after the 0.2 second jump, so a thing is raised once it has landed. The growing
    // number puts later things above earlier ones.
    this.after(0.3, () => void (thing.zIndex = ++this.startZIndex));
    tween(thing)
      .jump(SECONDS_OUT, way, 260)
      .call(() => bag === INNOCENT && this.owners[bag]!.feel('yum', 0.8))
      .call(landed);
  }

  private playAnim(pocket: Node) {
    shake(pocket);
    audio.effect(this.boxSound);
  }

  /** A thing has landed that the player tapped out of the thief's bag; the last two follow by themselves. */
  private onAnimStop() {
    const taps = this.pocketClickTimes[THIEF];
    // On the fourth tap takeOut sets this again within the same call, so no move can slip in
    // between.
    this.isAnim = false;
    if (taps === NERVOUS_AT) this.owners[THIEF]!.feel('sweat');
    if (taps === TAPS) this.takeOut(THIEF, TAPS, () => this.onAnimStop2());
  }

  private onAnimStop2() {
    this.takeOut(THIEF, TAPS + 1, () => {
      this.closeCase();
      this.gameRight();
    });
  }

  /** The same for the other bag, which proves nothing. */
  private onAnimStop_2() {
    this.isAnim = false;
    if (this.pocketClickTimes[INNOCENT] === TAPS) this.takeOut(INNOCENT, TAPS, () => this.onAnimStop3());
  }

  private onAnimStop3() {
    // Clearing the flag here lets the player go on to the thief's bag.
    this.takeOut(INNOCENT, TAPS + 1, () => void (this.isAnim = false));
  }
}

const HEAD = 'M0 6C8 6 13 11.5 13 19C13 26.5 7.5 30 0 30C-7.5 30-13 26.5-13 19C-13 11.5-8 6 0 6Z';
/**
 * Whatever is not overridden comes from the penguin. In draw the crest is first, so that the head
 * covers its lower edge, and the beak is last.
 */
const magpie: Animal = {
  ...animals.penguin,
  name: 'magpie',
  fur: '#39405E',
  draw: fur =>
    inked('M-3 7Q-7 1-2 1L1 4L4 0Q8 2 4 7Z', fur, 0.9) +
    patterned(HEAD, fur, mirrored(dot(5, 17, 4.6, '#FFFDF8')) + oval(0, 28, 8, 6, '#FFFDF8'), 0.9) +
    inked('M-3 19.5Q0 17 3 19.5L0 23.6Z', '#9FAABD', 0.6),
};
const parrot: Animal = {
  ...animals.penguin,
  name: 'parrot',
  fur: '#F0584A',
  draw: fur =>
    inked('M-4 8Q-10 2-5 1L-2 4Q-2-.4 1 0L2 4Q7-.4 8 3L4 8Z', sun, 0.9) +
    patterned(HEAD, fur, mirrored(oval(5.2, 17.5, 4.4, 5, '#FFF1D6')), 0.9) +
    inked('M-3 18.5Q0 15 3 18.5Q3 22 0 24Q-3 22-3 18.5Z', sun, 0.6),
};

const SIDE = 180;
/** Wide enough for the wings and the crest: beside them a tap is wrong. */
const BIRD = { size: 520, width: 330, height: 640 };
const owners = [
  friend(
    'magpie',
    { animal: magpie, wears: 'designerCoat', hat: undefined, feels: 'proud' },
    { x: -SIDE, y: -250, ...BIRD },
    endsUp('blush', 'shrug'),
  ),
  friend(
    'parrot',
    { animal: parrot, wears: 'beachShirt', feels: 'sly', looks: 'left' },
    { x: SIDE, y: -250, ...BIRD },
    endsUp('surprise'),
  ),
];
const pocketNode = [
  picture('left bag', 'handbag', square(-SIDE, -105, 220), beckoning(0.04, 1.6)),
  picture('right bag', 'purse', square(SIDE, -110, 210), beckoning(0.04, 1.8)),
];
/**
 * Three columns 112 apart in two rows, each thing 5 units larger than the last. With x -180, index
 * 4 falls in the middle column: (-180, -390), size 116.
 */
const contents = (x: number, icons: Picture[]): NodeSpec[] =>
  icons.map((icon, i) =>
    picture(icon.name, icon, { ...square(x + ((i % 3) - 1) * 112, i < 3 ? -280 : -390, 96 + i * 5), active: false }),
  );
/**
 * Must hold TAPS + 2 entries, since takeOut reads up to index TAPS + 1. The frog is the sixth and
 * so comes out last.
 */
const badNode = [
  ...contents(-SIDE, pics('ring', 'coin', 'key', 'watch', 'gem-stone')),
  friend(
    'frog king',
    { animal: 'frog', wears: 'royal', feels: 'angry', hands: 'hips', looks: 'left' },
    { x: 62, y: -450, size: 270, active: false },
  ),
];
const goodNode = contents(SIDE, pics('peanuts', 'chestnut', 'sunflower', 'ear-of-corn', 'cherries', 'cookie'));
const bgNode = node('bg', WINDOW);
const { fields, bubbles } = lines({
  punchLine: ['是它们自己跳进来的！', { x: -SIDE, y: 265, width: 560 }],
  reply: ['我可没跳！', { x: 62, y: -110 }],
});

export default level(
  vantu_kel_level_210,
  '谁拿走了闪亮的宝贝？',
  { ...fields, bgNode, pocketNode, owners, badNode, goodNode, boxSound: sound('pop') },
  shop({ variant: 7, horizon: -100 }),
  bgNode,
  ...owners,
  counter({ y: -90, depth: 375, top: '#9C7BC8' }),
  ...[-SIDE, SIDE].map(x => groundShadow(x, -198, 210)),
  ...badNode,
  ...goodNode,
  ...pocketNode,
  ...bubbles,
  rightMark(square(-300, -110, 130)),
);

export const solve = repeat(TAPS, tap('left bag'), wait(0.6));
/**
 * The birds' areas are 330 wide around x -180 and 180, which leaves a gap from -15 to 15 for this
 * tap.
 */
export const wrong = [tap([0, 340])];
