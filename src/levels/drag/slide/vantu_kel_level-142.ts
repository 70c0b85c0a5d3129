/*
 * Puts a keypad that can't succeed beside a phone that can be dragged. Digits arrive through
 * onBtn, gather in code and are drawn by show; the fourth one leads to refuse, whatever the digits
 * are. The win comes through letGo, which tests the phone's position and then takes the photo that
 * opens the padlock. Arm, phone and photo are handed to the StretchingArm base class, which this
 * level narrows down with reach, isInPlace and letGo.
 */
import {
  audio,
  Label,
  label,
  type Node,
  needs,
  node,
  pic,
  picture,
  type Sound,
  Sprite,
  shape,
  sound,
  type Touch,
} from '#engine';
import { type Bounds, clicks } from '#gestures';
import { level, rightMark } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { blue, cafe, coral, counter, cream, glow, ink, leaf, square, white } from '#scenery';
import { drag, tap } from '#solving';
import { Platform } from '../../../hosts/Platform';
import { StretchingArm } from './StretchingArm';

const CODE = 4;
/** From this x on the phone sees its owner. */
const BEFORE_FACE = -36.299;

/** No code opens this phone. It wants to see its owner's face. */
export class vantu_kel_level_142 extends StretchingArm {
  openSound!: Sound;
  /** Its children are the placeholders of the digits. */
  nunNode!: Node;
  answerNode!: Node;
  padlock = needs(Sprite);
  owner = needs(Friend);
  private code = '';
  private isArrive = false;

  override onLoad() {
    super.onLoad();
    this.show('');
  }

  override update() {
    super.update();
    // Done after the base class's update, so the arm takes the height that the phone has by then.
    this.handNode.y = this.handsetNode.y;
  }

  /**
   * The phone starts at y -50, so it may go 90 down and 85 up. The right limit of 0 lies beyond
   * BEFORE_FACE; a limit below that would make the level unsolvable.
   */
  protected reach(): Bounds {
    return { x: [this.home.x, 0], y: [-140, 35] };
  }

  protected get isInPlace() {
    return this.handsetNode.x >= BEFORE_FACE;
  }

  /**
   * Returns while the phone is short of the face, and also once isArrive is set, so the photo is
   * started a single time. The padlock changes and the win is reported in the callback of
   * takePhoto, not right away.
   */
  protected letGo() {
    if (this.isArrive || !this.isInPlace) return;
    this.isArrive = true;
    Platform.instance.vibrate(true);
    audio.effect(this.openSound);
    this.owner.act('stand').feel('surprise');
    this.takePhoto(0.2, () => {
      this.padlock.picture = pic('unlocked');
      this.owner.feel('happy');
      this.gameRight();
    });
  }

  onBtn(_touch: Touch, digit: string) {
    if (this.gameState === 1) return;
    this.onBtnSound();
    // A code whose value is still 0 is replaced instead of extended, so leading zeros don't pile
    // up: 0 then 7 gives 7, while 7 then 0 gives 70.
    const code = Number(this.code) > 0 ? this.code + digit : digit;
    // Ignores a fifth digit typed in the half second before refuse clears the row.
    if (code.length > CODE) return;
    this.show(code);
    if (code.length === CODE) this.after(0.5, () => this.refuse());
  }

  private refuse() {
    this.show('');
    this.gameError();
  }

  /**
   * Keeps the stored code and both rows in step, so each place shows either its digit or its
   * placeholder. For 42, places 0 and 1 get digits while the hints at 2 and 3 stay visible. Both
   * nodes need at least CODE children.
   */
  private show(code: string) {
    this.code = code;
    for (let i = 0; i < CODE; i++) {
      this.answerNode.child(i)!.get(Label)!.text = code[i] ?? '';
      this.nunNode.child(i)!.active = i >= code.length;
    }
  }
}

const KEY = { width: 110, height: 100 };
/**
 * Two rows of five with the 0 at the end: the 8 has index 7, so it lands in column 2 of the lower
 * row, at x 0 and y -396.
 */
const keys = [...'1234567890'].map((digit, i) =>
  shape(
    `key ${digit}`,
    { ...KEY, x: (i % 5) * 126 - 252, y: i < 5 ? -278 : -396 },
    { fill: white, line: ink, radius: 32 },
    clicks(vantu_kel_level_142, 'onBtn', { text: digit, grow: 0.92 }),
    label('digit', digit, {}, { size: 56 }),
  ),
);

/**
 * The centres are -84, 20, 124 and 228. Hints, digits and boxes share them so that they line up,
 * and their number has to match CODE.
 */
const places = [0, 1, 2, 3].map(i => i * 104 - 84);
const hints = node(
  'hints',
  { y: -158 },
  ...places.map((x, i) => shape(`hint ${i}`, { x, width: 26, height: 26 }, { form: 'circle', fill: '#D9C9AE' })),
);
const digits = node('digits', { y: -158 }, ...places.map((x, i) => label(`place ${i}`, '', { x }, { size: 60 })));
const lock = picture(
  'lock',
  'locked',
  square(-240, -158, 96),
  clicks(vantu_kel_level_142, 'onBtnSound', { grow: 0.92 }),
);

/**
 * Chooses both the figure and the face in the photo, so the two can't differ.
 */
const OWNER = 'bear';
const photo = shape(
  'photo',
  { width: 120, height: 216, scale: 0 },
  { fill: leaf, radius: 14 },
  picture('face', headPicture(animals[OWNER]), square(0, 30, 104)),
  picture('open', 'unlocked', square(0, -62, 64)),
);
const flash = shape('flash', { ...square(90, 0, 420), opacity: 0 }, { form: 'circle', fill: white });
/**
 * Hides the end of the arm, which lies at -1600 + 1300 = -300: the phone is centred at -250 and
 * drawn after it.
 */
const phone = picture(
  'phone',
  'phone',
  { x: -250, y: -50, width: 150, height: 250, scale: 1.15 },
  shape('cuff', { x: -112, width: 44, height: 116 }, { fill: white, line: ink, radius: 16 }),
  picture('lock', 'locked', square(0, 20, 76)),
  photo,
  ...[60, 14, -32].map((y, i) =>
    shape(`finger ${i}`, { x: -66, y, width: 60, height: 46 }, { fill: '#FFB02E', line: ink, radius: 23 }),
  ),
  flash,
);
/** The arm begins far outside, so that wide windows don't show its end. */
const arm = shape(
  'arm',
  { x: -1600, y: -50, width: 1300, height: 110, anchorX: 0 },
  { fill: coral, line: ink, radius: 55 },
);

const owner = friend(
  'owner',
  { animal: OWNER, wears: 'jumper', color: blue, does: 'think', looks: 'left', reacts: true },
  { x: 212, y: -262, size: 580 },
);

export default level(
  vantu_kel_level_142,
  '解锁手机。',
  {
    openSound: sound('magic'),
    nunNode: hints,
    answerNode: digits,
    handNode: arm,
    handsetNode: phone,
    photoNode: photo,
    lightNode: flash,
    padlock: lock,
    owner,
  },
  cafe({ variant: 2, tone: 'butter', horizon: -110 }),
  owner,
  counter({ y: -70, depth: 420 }),
  node('selfie', { y: 205 }, arm, glow(phone, { width: 200, height: 260 }), phone),
  shape('keypad', { y: -282, width: 690, height: 368 }, { fill: cream, line: ink, radius: 46 }),
  ...places.map((x, i) =>
    shape(`box ${i}`, { x, y: -158, width: 92, height: 92 }, { fill: white, line: ink, radius: 26 }),
  ),
  hints,
  digits,
  lock,
  ...keys,
  rightMark({ x: -210, y: 310 }),
);

/**
 * Takes the phone from x -250 to -20, which is past BEFORE_FACE.
 */
export const solve = [drag('phone', { by: [230, 0] })];
export const wrong = [tap('key 1'), tap('key 2'), tap('key 3'), tap('key 4')];
