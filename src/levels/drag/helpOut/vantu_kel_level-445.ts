/*
 * Sets up a search with a draggable lens: sliding it over two haystacks shows what lies inside
 * them, and stopping on a key brings that key out. A found key then becomes draggable itself and
 * opens the lock with the same index. Every list handed to the level is built from `sides` in the
 * same order, so one index ties together a haystack's inside, key, ring, lock, cage and pet. The
 * level is won once both keys have been used up, in whichever order they were found.
 */
import {
  audio,
  backOut,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  type Picture,
  part,
  pic,
  picture,
  shape,
  sound,
  track,
} from '#engine';
import { showInstead } from '#finale';
import { draggable, liesIn, moveWindow } from '#gestures';
import { lensFrame, roundMask } from '#lens';
import { closeRing, level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import { coral, farm, glow, groundShadow, ink, leaf, paint, painting, square, sun, wood } from '#scenery';
import { drag, wait } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * Seconds between a key starting its pop clip and the key accepting a drag. The lens stays blocked
 * for the same stretch.
 */
const KEY_SECONDS = 0.67;

/** Two keys lie in two haystacks, along with the famous needle. Lists are indexed by key. */
export class vantu_kel_level_445 extends HelpLevel {
  /** The lens; its second child is the glass. */
  mirror!: Node;
  /** The window of the lens; its children are the haystacks' insides. */
  maskNode!: Node;
  keyNode!: Node[];
  redCirle!: Node[];
  checkNode!: Node[];
  lockedNode!: Node[];
  unlockingNode!: Node[];
  lockGirlNode!: Node[];
  girlNode!: Node[];
  /**
   * True from the moment a key is found until it can be dragged; it holds back the lens and a key
   * that is already out.
   */
  private isAnim = false;
  /**
   * Indices of the keys already found. Nothing is removed, so a key can be found only once, even
   * while it still lies under the lens.
   */
  private readonly findKey: number[] = [];

  override onLoad() {
    draggable(this, this.mirror, {
      home: false,
      front: false,
      again: true,
      when: () => !this.isAnim,
      move: () => this.alignWindow(),
      fits: () => this.keyInSight() >= 0,
      hit: () => this.find(this.keyInSight()),
    });
  }

  /**
   * Gives the index of the first unfound key inside the glass, or -1 when there is none, which is
   * why `fits` tests for 0 or more before `find` uses the result.
   */
  private keyInSight() {
    return this.keyNode.findIndex((key, i) => !this.findKey.includes(i) && liesIn(key, this.mirror.child(1)!));
  }

  private alignWindow() {
    moveWindow(this.maskNode, this.maskNode.children, this.mirror.position);
  }

  /**
   * The index is recorded before anything else, so `keyInSight` stops offering this key at once.
   * The lens is then centred on the key; as that sets its position from code, the window has to be
   * brought along by a separate call.
   */
  private find(i: number) {
    const key = this.keyNode[i]!;
    this.findKey.push(i);
    this.isAnim = true;
    this.mirror.position = key.toSpaceOf(this.mirror.parent!);
    this.alignWindow();
    audio.effect(sound('star'));
    closeRing(this.redCirle[i]!)
      .hide()
      .call(() => {
        // The key seen through the lens and the key in `keyNode` are two pictures at the same
        // spot. The inner one goes just as the outer one pops up, so only one is seen.
        this.maskNode.child(i)!.child('key')!.active = false;
        key.get(ClipPlayer)!.play();
      })
      .wait(KEY_SECONDS)
      .call(() => {
        this.isAnim = false;
        // The key gets its drag only here, so an unfound key, which is merely transparent, cannot
        // be picked up by chance.
        draggable(this, key, {
          target: this.checkNode[i]!,
          early: true,
          home: false,
          when: () => !this.isAnim,
          hit: () => this.unlock(i),
        });
      });
  }

  private unlock(i: number) {
    showInstead(this.lockedNode[i]!, this.unlockingNode[i]!);
    showInstead(this.lockGirlNode[i]!, this.girlNode[i]!);
    this.maskNode.child(i)!.active = this.keyNode[i]!.active = false;
    audio.effect(sound('clink'));
    burst(this.node, 'hearts', this.checkNode[i]!.position);
    // An inactive key counts as used. After the first unlock one key is still active, so `every`
    // fails; the second unlock makes it pass.
    if (this.keyNode.every(key => !key.active)) this.gameBase.gameRight();
  }
}

const { block, line, outlined, row } = paint;
const RADIUS = 110;
const LENS = { x: 0, y: 270 };
const STACK_Y = 50;
const CAGE_Y = -465;
/**
 * Opacity starts at 0 because the key waits invisible, and the scale ends at 1.25, so a found key
 * stays larger than it lay in the hay.
 */
const popOut = clip('pop out', {
  tracks: [track('', evenly(0.6, { opacity: [0, 255, 255], scale: [1, 1.6, 1.25] }, backOut))],
});
const bars = row(4, 56, x => [line(ink, 14, x, 20, x, 230), line('#DDE3EC', 6, x, 20, x, 230)]);

/**
 * One haystack with its key, and the cage that key opens. The cage stands on the opposite half of
 * the stage: a stack at x -182 goes with a cage at x 190.
 */
interface Side {
  x: number;
  /** From the middle of the haystack. */
  keyAt: [number, number];
  key: Picture;
  locked: Picture;
  open: Picture;
  junk: [Picture, number, number];
  cageX: number;
  pet: FriendLook;
}
const sides: Side[] = [
  {
    x: -182,
    keyAt: [-60, -90],
    key: pic('haystack-key-red'),
    locked: pic('pet-padlock-red'),
    open: pic('pet-padlock-red-open'),
    junk: [pic('lost-needle'), 30, 60],
    cageX: 190,
    pet: { animal: 'cat', wears: 'tshirt', color: leaf },
  },
  {
    x: 182,
    keyAt: [50, -50],
    key: pic('haystack-key-blue'),
    locked: pic('pet-padlock-blue'),
    open: pic('pet-padlock-blue-open'),
    junk: [pic('socks'), -70, -100],
    cageX: -190,
    pet: { animal: 'dog', wears: 'tshirt', color: sun },
  },
];
/**
 * Inside pictures are placed relative to the lens, the outer keys on the stage, and both must land
 * on the same point. For the red key the stage place is -182 - 60 = -242 and 50 - 90 = -40;
 * through the window, y is 270 + (50 - 270) - 90 = -40 as well.
 */
const built = sides.map(({ x, keyAt: [keyX, keyY], key, locked, open, junk: [junk, junkX, junkY], cageX, pet }, i) => {
  const place = square(x + keyX, STACK_Y + keyY, 100);
  const cage = { x: cageX, y: CAGE_Y };
  return {
    stack: [groundShadow(x, STACK_Y - 170, 370), picture(`haystack ${i}`, 'needle-haystack', { x, y: STACK_Y })],
    inside: picture(
      `inside ${i}`,
      'needle-haystack-inside',
      { x: x - LENS.x, y: STACK_Y - LENS.y },
      picture('key', key, square(keyX, keyY, 100)),
      picture('junk', junk, square(junkX, junkY, 90)),
    ),
    key: picture(`${i}`, key, { ...place, opacity: 0 }, part(ClipPlayer, { clips: [popOut] })),
    circle: shape(
      `circle ${i}`,
      { ...place, width: 150, height: 150, active: false },
      { form: 'circle', line: coral, lineWidth: 10 },
    ),
    cage: [
      groundShadow(cageX, CAGE_Y, 300),
      painting(
        `carrier ${i}`,
        cage,
        outlined(
          block(0, 250, 110, 36, wood, 16),
          block(0, 0, 280, 260, wood, 36),
          block(0, 20, 236, 214, '#9A7A5C', 22),
        ),
      ),
    ],
    sad: friend(
      `caged pet ${i}`,
      { ...pet, feels: 'sad', does: 'sit', shadow: false },
      { x: cageX, y: CAGE_Y + 24, size: 230 },
    ),
    glad: friend(
      `free pet ${i}`,
      { ...pet, feels: 'laugh', does: 'cheer' },
      { x: cageX, y: CAGE_Y - 10, size: 300, active: false },
    ),
    locked: painting(`bars ${i}`, cage, bars, picture('padlock', locked, { x: 92, y: 90 })),
    open: picture(`open padlock ${i}`, open, { x: cageX + 110, y: CAGE_Y + 30, angle: -30, active: false }),
    lock: node(`lock ${i}`, { x: cageX + 40, y: CAGE_Y + 100, width: 180, height: 140 }),
  };
});
/**
 * Collects one field from both sides, keeping the order of `sides`, on which the shared index
 * depends.
 */
const all = <K extends keyof (typeof built)[number]>(name: K) => built.map(side => side[name]);
const window = roundMask('window', RADIUS, LENS, ...all('inside'));
// The judged glass is larger than the drawn one, so that a key which shows at the rim counts.
const mirror = node(
  'mirror',
  { ...LENS, width: 280, height: 280 },
  lensFrame(RADIUS),
  node('glass', square(0, 0, 290)),
);

export default level(
  vantu_kel_level_445,
  '找到钥匙，放小动物回家。',
  {
    gameBase,
    mirror,
    maskNode: window,
    keyNode: all('key'),
    redCirle: all('circle'),
    checkNode: all('lock'),
    lockedNode: all('locked'),
    unlockingNode: all('open'),
    lockGirlNode: all('sad'),
    girlNode: all('glad'),
  },
  gameBase,
  farm({ variant: 1, bare: true, horizon: -20 }),
  ...all('stack').flat(),
  ...all('cage').flat(),
  ...all('sad'),
  ...all('locked'),
  ...all('glad'),
  ...all('open'),
  ...all('lock'),
  glow(mirror),
  window,
  mirror,
  ...all('circle'),
  ...all('key'),
  rightMark({ y: 300 }),
);

/**
 * The pause has to outlast the ring and the 0.67 seconds after it, since the key takes no drag
 * before then.
 */
export const solve = [0, 1].flatMap(i => [
  drag('mirror', { to: `${i}` }),
  wait(1.1),
  drag(`${i}`, { to: `lock ${i}` }),
]);
