/*
 * Opens a safe with a code typed on its door. Every change to the entry goes through one method,
 * which stores the digits, fills the slots and sets the blinking marker, so the three can't drift
 * apart. Confirming compares the entry with CODE: a match swings the door aside and wins, and a
 * mismatch shakes it and clears the entry once the error mark is gone. The pictures on the wall
 * are painted from the same CODE, so clue and answer agree.
 */
import {
  audio,
  Button,
  burst,
  type Color,
  Label,
  label,
  type Node,
  needs,
  node,
  type Picture,
  part,
  pic,
  picture,
  pop,
  type Sound,
  Sprite,
  shape,
  sound,
  tween,
} from '#engine';
import { clicks, onTap, shake } from '#gestures';
import { ClassicLevel, level, rightMark, sayWhy } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  groundShadow,
  ink,
  keyButton,
  leaf,
  paint,
  painting,
  papered,
  pill,
  square,
  sun,
  white,
  wood,
} from '#scenery';
import { tap, wait } from '#solving';

/** How many stars each picture on the wall has. */
const CODE = [9, 5, 3] as const;

/** The mouse has forgotten the code of his safe. He hung it on the wall so that he wouldn't. */
export class vantu_kel_level_175 extends ClassicLevel {
  /** The digit keys, each named by its digit. */
  goodsRootNode!: Node;
  /** The slots, each with a label as its first child. */
  answerNode!: Node;
  /** A marker for each slot; that of the next free one blinks. */
  tipNode!: Node;
  boxNode!: Node;
  door!: Node;
  openedSpriteFrame!: Picture;
  textLabel = needs(Label);
  /** Its first two children click when they are touched. */
  bgNode!: Node;
  openSound!: Sound;
  owner = needs(Friend);
  protected override winTimes = { start: 1, before: 0.2, after: 2 };
  private entered = '';

  override start() {
    onTap(this, this.goodsRootNode.children, ({ current }) => this.enter(current.name), { oneFinger: true });
    onTap(this, this.bgNode.children.slice(0, 2), () => this.onBtnSound(), { always: true });
    this.showEntry('');
  }

  /**
   * Runs for the reset button and again when an error mark goes away. The button finds it by its
   * name as a string, so a rename must reach that call too.
   */
  resetHandle() {
    if (!this.takesMoves()) return;
    this.onBtnSound();
    this.showEntry('');
  }

  confirmHandle() {
    if (!this.takesMoves()) return;
    this.onBtnSound();
    // The comparison is between strings, here with '953', so order counts and an unfinished '95'
    // is an error like any other.
    if (this.entered === CODE.join('')) return this.open();
    shake(this.door);
    this.gameError(undefined, { gone: () => this.resetHandle() });
    // errorNode is read without a null check, so gameError has to come first.
    sayWhy(this.errorNode!, '密码我挂哪儿了？', ABOVE_OWNER);
  }

  private enter(digit: string) {
    this.onBtnSound();
    // With three digits in, a further key clicks but changes nothing.
    if (this.entered.length < CODE.length) this.showEntry(this.entered + digit);
  }

  /**
   * For '95' the slots show 9, 5 and nothing, and the marker at index 2 blinks. A full entry has
   * length 3, which no marker index equals, so none blinks.
   */
  private showEntry(digits: string) {
    this.entered = digits;
    for (const [i, slot] of this.answerNode.children.entries()) slot.child(0)!.get(Label)!.text = digits[i] ?? '';
    for (const [i, marker] of this.tipNode.children.entries()) {
      // A stopped blink can leave the marker half faded, hence the full opacity before the next
      // choice.
      marker.stopTweens();
      marker.opacity = 255;
      if (i !== digits.length) continue;
      tween(marker).forever(blink => blink.to(0.2, { opacity: 255 }).wait(0.3).to(0.2, { opacity: 0 }));
    }
  }

  private open() {
    this.boxNode.get(Sprite)!.picture = this.openedSpriteFrame;
    this.textLabel.node.active = true;
    this.tipNode.active = this.answerNode.active = false;
    tween(this.door).to(0.6, { scaleX: 0.08 }, pop);
    audio.effect(this.openSound);
    this.owner.feel('love').act('clap');
    burst(this.node, 'stars', this.boxNode.position);
    this.winOnce();
  }
}

const { at, block, dome, outlined, star } = paint;
/**
 * Flat lists of x and y in turn. List i needs at least 2 * CODE[i] numbers, now 18, 10 and 6, so a
 * larger digit in CODE calls for more pairs.
 */
const STARS = [
  [-54, 76, 0, 82, 54, 74, -50, 28, 4, 34, 56, 24, -56, -20, -2, -14, 52, -24],
  [-48, 70, 50, 74, 0, 30, -50, -10, 48, -12],
  [-44, 66, 46, 38, -22, -8],
];
const nightPiece = (i: number, sky: Color, land: Color) => [
  outlined(block(0, -128, 212, 256, wood, 10), block(0, -110, 176, 220, sky)),
  dome(0, -107, 168, 50, land),
  paint.times(CODE[i]!, k => star(STARS[i]![2 * k]!, STARS[i]![2 * k + 1]!, 44 + 6 * i, '#FFE066')),
];
const gallery = painting('gallery', { y: 272, width: 690, height: 256 }, [
  at(-236, 0, nightPiece(0, '#34448C', '#5FA87A')),
  nightPiece(1, '#5B3F8C', '#E7C193'),
  at(236, 0, nightPiece(2, '#22607A', '#E4F1F7')),
]);

const SAFE = { x: -70, y: -180 };
const safe = picture('safe', 'safe-shut', SAFE);
const wall = node('wall', {}, gallery, safe);
const SLOTS = [-130, 0, 130];
const slots = node(
  'slots',
  { y: 164 },
  ...SLOTS.map(x =>
    shape(
      'slot',
      { x, width: 112, height: 120 },
      { fill: '#E6F7D4', line: ink, radius: 18 },
      label('digit', '', { y: 8 }, { size: 72 }),
    ),
  ),
);
const markers = node(
  'markers',
  { y: 124 },
  ...SLOTS.map(x => shape('marker', { x, width: 64, height: 9 }, { fill: ink, radius: 4 })),
);
/**
 * Ten keys in two rows of five: '1' has i = 0 and x = -198, '0' has i = 9 and x = 198 in the lower
 * row. The node's name is what gets typed.
 */
const keys = node(
  'keys',
  {},
  ...[...'1234567890'].map((digit, i) =>
    keyButton(digit, digit, square(((i % 5) - 2) * 99, i < 5 ? 36 : -72, 92), {}, part(Button, { grow: 1.2 })),
  ),
);
const BUTTON = { y: -180, width: 230, height: 90 };
const HALF_DOOR = 264;
/**
 * The node stands on the door's left edge, at -70 - 264 = -334, and the front is shifted back by
 * 264. Narrowing scaleX therefore folds the door towards that edge.
 */
const door = node(
  'door',
  { x: SAFE.x - HALF_DOOR, y: SAFE.y + 11 },
  shape(
    'front',
    { x: HALF_DOOR, width: 2 * HALF_DOOR, height: 506 },
    { fill: '#A9B8D4', line: ink, radius: 26 },
    ...[-216, 216].map(x => shape('bolt', square(x, 204, 34), { form: 'circle', fill: sun, line: ink })),
    slots,
    markers,
    keys,
    pill('reset', '清除', { ...BUTTON, x: -125 }, { fill: coral }, clicks(vantu_kel_level_175, 'resetHandle')),
    pill('confirm', '开锁', { ...BUTTON, x: 125 }, { fill: leaf }, clicks(vantu_kel_level_175, 'confirmHandle')),
  ),
);
/** Words below this point cover no star, slot or key. */
const ABOVE_OWNER = { x: 262, y: 250 };
const owner = friend(
  'owner',
  { animal: 'mouse', wears: 'gentleman', does: 'think', looks: 'left', reacts: true },
  { x: 262, y: -485, size: 290 },
);
const opened = label(
  'opened',
  '打开了！',
  { x: SAFE.x, y: 10, active: false },
  { size: 68, outline: { color: white, width: 8 } },
);

export default level(
  vantu_kel_level_175,
  '打开保险箱。',
  {
    goodsRootNode: keys,
    answerNode: slots,
    tipNode: markers,
    boxNode: safe,
    door,
    openedSpriteFrame: pic('safe-open'),
    textLabel: opened,
    bgNode: wall,
    openSound: sound('door'),
    owner,
  },
  papered({ variant: 3, tone: 'rose' }),
  groundShadow(SAFE.x, -464, 620),
  wall,
  door,
  opened,
  owner,
  rightMark({ x: 270, y: 30 }),
);

export const solve = [...CODE.map(digit => tap(`keys/${digit}`)), tap('confirm')];
/**
 * The right digits in the wrong order.
 */
export const wrong = [tap('keys/3'), tap('keys/5'), tap('keys/9'), tap('confirm'), wait(0.3)];
