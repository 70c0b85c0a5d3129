/*
 * Asks which of two cats ate the cake, with a selfie on a phone as the proof. Until the phone has
 * been tapped, an answer merely pops up a tip. The tap sets a flag, plays the pick-up clip and
 * fades the lock screen off the selfie. After that, the second cat is refused as wrong, while the
 * first starts the ending: the phone goes down, the denials give way to an excuse, and a reply
 * follows after 0.8 seconds.
 */
import {
  audio,
  backOut,
  ClipPlayer,
  type Color,
  clip,
  evenly,
  label,
  Mask,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  Shape,
  type Sound,
  shape,
  sound,
  track,
  tween,
} from '#engine';
import { listen, onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import {
  cafe,
  counter,
  groundShadow,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  pink,
  sky,
  square,
  swaying,
  white,
} from '#scenery';
import { tap, wait } from '#solving';
import { Dialogue, dialogue, selfTyping } from '#talk';
import { evidenceTip, popTip } from '../deduce/evidence';

const TINTS = { normal: '#4184F5', pressed: '#59BC32' } as const;

/** Both cats deny it. One of them took a selfie. */
export class vantu_kel_level_220 extends vantu_kel_level_base {
  phoneNode!: Node;
  /** "A", which is right, and "B". */
  btnAnswers!: Node[];
  /** Tapping a suspect is the same as tapping their button. */
  roles!: Node[];
  tips!: Node;
  /** What the two say until one of them is caught. */
  denials!: Node;
  excuse = needs(Dialogue);
  reply = needs(Dialogue);
  strawberry!: Node;
  xiuSound!: Sound;
  private isClickPhone = false;

  override start() {
    // The wrong answer belongs to the second cat, so its mark is placed once, at that cat's x.
    this.wrongNode.position = { x: this.roles[1]!.x, y: -90 };
    listen(this, this.node, { start: () => this.onClickSound() });
    for (const [i, button] of this.btnAnswers.entries()) {
      // Gives false when isGame is false, and the press handler relies on that: no colour then
      // means no answer either.
      const tint = (color: Color) => this.isGame && Object.assign(button.get(Shape)!, { fill: color });
      const start = () => tint(TINTS.pressed) && this.onBtnAnswerClick(`${i}`);
      for (const choice of [button, this.roles[i]!]) listen(this, choice, { start, lift: () => tint(TINTS.normal) });
    }
    onTap(this, this.phoneNode, touch => {
      // Stopping the touch comes before the check, so a tap on an open phone goes no further
      // either.
      touch.stop();
      if (!this.isClickPhone) this.openPhone();
    });
    onTap(this, this.strawberry, () => {
      for (const role of this.roles) role.get(Friend)!.feel('yum', 1);
    });
  }

  /**
   * Receives the index as a string: '0' is button A and the ginger cat, '1' is B and the grey one.
   */
  private onBtnAnswerClick(answer: string) {
    if (!this.isClickPhone) return void popTip(this.tips, 1);
    const [culprit, sleeper] = this.roles.map(role => role.get(Friend)!);
    if (answer !== '0') {
      sleeper!.refuse('cross');
      return this.showWrong();
    }
    // a quick player answers while the phone is still being picked up
    this.phoneNode.get(ClipPlayer)!.stop();
    // The stopped clip may not have faded the lock screen yet, and the selfie has to be visible in
    // the end.
    this.phoneNode.find('case/lock screen')!.opacity = 0;
    tween(this.phoneNode).to(0.3, PUT_DOWN, backOut);
    this.denials.active = false;
    this.excuse.init();
    culprit!.feel('blush').poseHands('cheeks');
    sleeper!.feel('angry').poseHands('hips');
    // The strawberry leaves the plate in the same step in which the grey cat holds one, so there
    // seems to be a single berry.
    this.after(0.8, () => {
      this.strawberry.active = false;
      sleeper!.feel('sly').poseHands(null).hold(pic('strawberry'));
      this.reply.init();
    });
    this.gameRight(0.6);
  }

  /**
   * The flag is set at the start of the clip, so a second tap can't replay it and an answer counts
   * right away.
   */
  private openPhone() {
    this.isClickPhone = true;
    this.phoneNode.get(ClipPlayer)!.play();
    audio.effect(this.xiuSound);
    this.after(0.3, () => void (this.phoneNode.zIndex = 1));
  }
}

const GREY = '#A9B2C3';
const ginger = friend(
  'ginger',
  { animal: 'cat', wears: 'cardigan', color: leaf, feels: 'whistle' },
  { x: -250, y: -330, size: 520 },
);
const grey = friend(
  'grey',
  { animal: 'cat', fur: GREY, wears: 'pyjamas', color: lilac, feels: 'bored', looks: 'left' },
  { x: 250, y: -330, size: 520 },
);

/**
 * Selfie and lock screen share this size, so the lock covers the picture fully until it fades.
 */
const SCREEN = { width: 228, height: 384 };
const selfie = node(
  'selfie',
  SCREEN,
  part(Mask),
  shape('wall', SCREEN, { fill: '#FFE9B8' }),
  picture('sleeper', headPicture({ ...animals.cat, fur: GREY }, 'sleep'), { ...square(56, 136, 120), angle: -25 }),
  picture('snore', 'zzz', square(-36, 160, 56)),
  shape('cardigan', { x: -20, y: -190, width: 190, height: 190 }, { fill: leaf, line: ink, radius: 60 }),
  node(
    'eater',
    { x: -14, y: -6, angle: 8 },
    picture('face', headPicture(animals.cat, 'wink'), square(0, 0, 250)),
    picture('cream', 'cream-blob', { y: -24, scale: 0.8 }),
  ),
  picture('slice', 'shortcake', square(50, -138, 136)),
);
/**
 * The contents are turned by -70 against the phone's 70 while lying, so they look upright on the
 * counter.
 */
const lockScreen = shape(
  'lock screen',
  SCREEN,
  { fill: sky },
  picture('camera', 'camera-with-flash', { ...square(0, 10, 190), angle: -70 }),
  shape(
    'news',
    square(60, 140, 84),
    { form: 'circle', fill: '#F0434F', line: white },
    label('count', '1', { color: white, angle: -70 }, { size: 58 }),
  ),
);
const PUT_DOWN = { y: -370, scale: 0.5, angle: 0 };
const LYING = { y: -385, scale: 0.48, angle: 70 };
/**
 * Starts from the values in LYING, so the phone doesn't jump. The lock keys fall at 0, 0.2 and 0.4
 * s: opaque for the first 0.2 s, then faded out by 0.4 s.
 */
const pickUp = clip('pick up', {
  tracks: [
    track('', evenly(0.5, { y: [LYING.y, -20], scale: [LYING.scale, 1], angle: [LYING.angle, 0] }, backOut)),
    track('case/lock screen', evenly(0.4, { opacity: [255, 255, 0] })),
  ],
});
const BODY = { width: 268, height: 450 };
const phone = node(
  'phone',
  { ...BODY, ...LYING },
  part(ClipPlayer, { clips: [pickUp] }),
  shape('case', BODY, { fill: '#3F4A6B', line: ink, radius: 30 }, swaying(2, 1.2), selfie, lockScreen),
);

const { outlined, oval, disc } = paint;
const plate = painting('plate', { y: -235 }, [
  outlined(oval(0, 0, 320, 100, white)),
  oval(0, 2, 230, 60, '#E4F1F7'),
  oval(-30, 4, 90, 20, pink),
  [-84, -50, 24, 52, 86].map((x, i) => disc(x, i % 2 ? 16 : -10, 14, '#C98A5B')),
]);
const buttons = ['A', 'B'].map((letter, i) =>
  shape(
    letter,
    { x: i ? 250 : -250, y: -400, width: 170, height: 110 },
    { fill: TINTS.normal, line: ink, radius: 55 },
    label('letter', letter, { color: white }, { size: 64 }),
  ),
);
const denials = node(
  'denials',
  {},
  selfTyping('denial', '我没吃蛋糕！', { x: -225, y: 205 }),
  selfTyping('alibi', '我一直在睡觉。', { x: 225, y: 205 }, 3),
);
/**
 * Appears where the first denial stood, so the denials must be hidden before it starts.
 */
const excuse = dialogue('excuse', '我只是在给它拍照！', { x: -225, y: 205, width: 420 });
const reply = dialogue('reply', '那草莓归我来拍。', { x: 225, y: 205, width: 380 });
const strawberry = picture('last strawberry', 'strawberry', square(40, -212, 64));
const tip = evidenceTip(-110, '先找到证据！');

export default level(
  vantu_kel_level_220,
  '谁偷吃了蛋糕？',
  {
    phoneNode: phone,
    btnAnswers: buttons,
    roles: [ginger, grey],
    tips: tip,
    denials,
    excuse,
    reply,
    strawberry,
    xiuSound: sound('whoosh'),
  },
  cafe({ variant: 4 }),
  ginger,
  grey,
  counter({ y: -180, depth: 420 }),
  groundShadow(0, -262, 330),
  plate,
  strawberry,
  ...buttons,
  phone,
  denials,
  excuse,
  reply,
  tip,
  rightMark({ x: -230, y: -250 }),
);

export const solve = [tap('phone'), wait(0.4), tap('A')];
/**
 * Tapping the grey cat takes the same path as tapping B.
 */
export const wrong = [tap('phone'), wait(0.4), tap('grey')];
