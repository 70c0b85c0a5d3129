/*
 * Runs a portrait puzzle in three rounds: hair, eyes, muzzle. `initPos` opens a round with its
 * clue, `turn` moves the ring by one option, and `defineHandle` checks the option in the centre,
 * leading on to the next round or to `fail`. After the third, `takePortrait` plays the flash,
 * shows the photo and reports the win. `currentChooseType` indexes clues, distances, right
 * options, groups and boxes alike, so these must keep the same order.
 */
import {
  audio,
  bus,
  Label,
  label,
  Mask,
  type Node,
  needs,
  node,
  type Picture,
  part,
  pic,
  picture,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { endsUp, movesAtEnd, vanishesAtEnd } from '#finale';
import { bounce, onSwipe, onTap } from '#gestures';
import { level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import {
  bubbleTail,
  counter,
  cream,
  guideHand,
  ink,
  leaf,
  mainPill,
  office,
  paragraph,
  pressable,
  sky,
  square,
  veil,
  WINDOW,
  white,
} from '#scenery';
import { repeat, tap, wait } from '#solving';
import { CaseLevel, lines } from './CaseLevel';
import { BLOND, blankHead, eyePairs, hairs, muzzles, scarredPig } from './suspectFeatures';

/**
 * Must equal the number of pictures in each group, because the wrap-around in `adjustPos` and
 * `turn` counts on it.
 */
const OPTIONS = 4;
/**
 * Keep this below the 0.6 s that `solve` waits, or its next tap falls into the turn and is
 * dropped.
 */
const SECONDS_TO_TURN = 0.5;
/** The ways that the ring turns; each is the step by which the option in the centre changes. */
const LEFT = 1;
const RIGHT = -1;
/** The opacity of the buttons while the ring turns and they take no taps. */
const DIMMED = 110;
const clueArr = ['线索：嫌疑人是黄色短发。', '线索：嫌疑人的眼睛很大，还有伤疤。', '线索：嫌疑人嘴巴很小但鼻孔很大。'];
/**
 * Gap between neighbours in each round. The sheet shows 354 to either side of the centre, so an
 * option two gaps away is out of sight: a muzzle at 500 reaches in no further than 416.
 */
const moveDistance = [480, 350, 250];
/**
 * Short blond hair, big eyes with a scar, wide nostrils with a small mouth. The finished photo is
 * put together from these indexes too.
 */
const rightOptionIndex = [2, 2, 0];

/** Hair, eyes and muzzle are each chosen on a ring of four to fit the witness's clue. One mistake starts it all over. */
export class vantu_kel_level_206 extends CaseLevel {
  bgNode!: Node;
  leftBtnNode!: Node;
  rightBtnNode!: Node;
  defineBtnNode!: Node;
  /** Swiping over the pad does what the arrow buttons do. */
  pad!: Node;
  handNode!: Node;
  /** Holds a group of options for each feature. */
  allNode!: Node;
  clueLabel = needs(Label);
  clueBubble!: Node;
  /** A box for each clue; its child is the tick. */
  checklist!: Node[];
  photoNode!: Node;
  lightNode!: Node;
  takePhoto!: Sound;
  witness = needs(Friend);
  override winTimes = { start: 0.5, before: 0.2, after: 1 };
  /**
   * An endless `hold` works here because `fail` asks for a restart after half a second.
   */
  protected override wrongForm: WrongForm = { form: 'restarting', hold: Number.POSITIVE_INFINITY };
  /**
   * Runs from 0 to 2 in play and reaches 3 with the last right answer, when `options` has no group
   * left to return.
   */
  private currentChooseType = 0;
  private currentIndex = 0;
  private isMove = false;

  override onLoad() {
    super.onLoad();
    onTap(this, this.bgNode, () => this.onBtnSound(), { oneFinger: true });
    this.onButton(this.leftBtnNode, () => this.leftHandle());
    this.onButton(this.rightBtnNode, () => this.rightHandle());
    this.onButton(this.defineBtnNode, () => this.defineHandle());
    // Swipes are refused during a turn, since a second slide would start before the first had put
    // the ring in order.
    const rules = { sideways: 'less', oneFinger: true, when: () => !this.isMove } as const;
    onSwipe(this, this.pad, { ...rules, way: 'left', hit: () => this.leftHandle() });
    onSwipe(this, this.pad, { ...rules, way: 'right', hit: () => this.rightHandle() });
    onTap(this, this.witness.node, () => this.repeatClue(), { oneFinger: true });
    this.initPos();
  }

  private repeatClue() {
    this.witness.act('nod');
    bounce(this.clueBubble, { times: 2 });
  }

  private get options() {
    return this.allNode.child(this.currentChooseType)!.children;
  }

  private onButton(button: Node, act: () => void) {
    const pressed = () => {
      this.onBtnSound();
      this.handNode.active = false;
      // A press during a turn still clicks and hides the guide hand, but does nothing else.
      if (!this.isMove) act();
    };
    onTap(this, button, pressed, { on: 'lift', oneFinger: true });
  }

  private initPos() {
    this.currentIndex = 0;
    this.clueLabel.text = clueArr[this.currentChooseType]!;
    // Options start out hidden, so the later groups stay unseen until their round.
    for (const option of this.options) option.active = true;
    this.adjustPos(LEFT);
  }

  /** Lays out the ring with the spare option on the side from which a turn that way brings it in. */
  private adjustPos(way: number) {
    for (const [i, option] of this.options.entries()) {
      // Gives the slots -1, 0, 1 and 2, with 0 in the centre. At index 0 with `LEFT`, options 0 to
      // 3 get 0, 1, 2 and -1, so option 2 waits at the far right; with `RIGHT` it waits at the far
      // left. Adding `OPTIONS` keeps the remainder from going negative, as the difference can be
      // -3.
      const slot = ((way * (i - this.currentIndex) + 1 + OPTIONS) % OPTIONS) - 1;
      option.x = way * slot * moveDistance[this.currentChooseType]!;
    }
  }

  leftHandle() {
    this.turn(LEFT);
  }

  rightHandle() {
    this.turn(RIGHT);
  }

  private turn(way: number) {
    this.handNode.active = false;
    // Comes before the index changes, so that the spare option already waits on the incoming side;
    // otherwise the slide could leave a gap there.
    this.adjustPos(way);
    this.currentIndex = (this.currentIndex + way + OPTIONS) % OPTIONS;
    this.setMoving(true);
    const x = -way * moveDistance[this.currentChooseType]!;
    const slides = this.options.map(option => tween(option).by(SECONDS_TO_TURN, { x }));
    // The slides take equally long, so the end of the last one stands for the whole ring. Laying
    // it out again carries the option that went out, now two gaps away, round to the other side.
    slides.at(-1)!.call(() => {
      this.adjustPos(way);
      this.setMoving(false);
      // The witness takes fright when the right option comes to the centre, which helps an
      // attentive player.
      if (this.currentIndex === rightOptionIndex[this.currentChooseType]) this.witness.feel('afraid', 1);
    });
  }

  private setMoving(isMove: boolean) {
    this.isMove = isMove;
    for (const button of [this.leftBtnNode, this.rightBtnNode, this.defineBtnNode])
      button.opacity = isMove ? DIMMED : 255;
  }

  private defineHandle() {
    if (this.currentIndex !== rightOptionIndex[this.currentChooseType]) return this.fail();
    // Hides the other three, so the chosen feature stays on the head through the later rounds.
    for (const [i, option] of this.options.entries()) option.active = i === this.currentIndex;
    this.checklist[this.currentChooseType]!.child('tick')!.active = true;
    // Has to return after the last clue, since `initPos` would look for a fourth clue and group.
    if (++this.currentChooseType === clueArr.length) return this.takePortrait();
    audio.effect(sound('ding'));
    this.witness.feel('idea', 1).act('nod');
    this.initPos();
  }

  private fail() {
    this.witness.refuse('cross');
    this.gameError();
    this.after(0.5, () => bus.emit('onRestartBtn'));
  }

  private takePortrait() {
    // The win is decided at once, while `gameRight` follows about 1.2 s later: 0.4 s of flash and
    // 0.8 s for the photo to grow.
    this.decideWin();
    audio.effect(this.takePhoto);
    const develop = () =>
      tween(this.photoNode)
        .to(0.8, { scale: 1 })
        .call(() => {
          this.closeCase();
          this.gameRight();
        });
    tween(this.lightNode).to(0.2, { opacity: 255 }).to(0.2, { opacity: 0 }).call(develop);
  }
}

const PAD = { y: 165, width: 720, height: 490 };
const pad = shape('pad', PAD, { fill: cream, line: ink, radius: 24 });
const TICK = [
  { x: -13, y: 2 },
  { x: -3, y: -10 },
  { x: 22, y: 22 },
];
/**
 * The order of the keys is the order of the rounds, because `options` picks a group by position.
 */
const groups = { hairRootNode: hairs, eyeRootNode: eyePairs, mouthNode: muzzles };
const ring = (name: string, options: Picture[]) =>
  node(name, {}, ...options.map((each, i) => picture(`${i}`, each, { active: false })));
const allNode = node('features', {}, ...Object.entries(groups).map(([name, options]) => ring(name, options)));
/**
 * The head goes first so that hair, eyes and muzzle lie on top of it.
 */
const portrait = [blankHead, ...Object.values(groups).map((options, i) => options[rightOptionIndex[i]!]!)];
const photoNode = shape(
  'photo',
  { x: -90, y: 40, width: 480, height: 540, angle: -3, scale: 0 },
  { fill: white, line: ink, radius: 14 },
  shape('wall', { y: 25, width: 430, height: 440 }, { fill: sky }),
  ...[-120, -40, 40, 120, 200].map(y => shape('height line', { y, width: 430, height: 4 }, { fill: white })),
  ...portrait.map(each => picture('layer', each, { y: 10, scale: 0.95 })),
  label('caption', '就是他！', { x: 55, y: -228 }, { size: 42 }),
);
const clueLabel = paragraph('clue', '', { width: 340, height: 170 }, { size: 36 });
const clueBubble = shape(
  'clue bubble',
  { y: -215, width: 380, height: 200 },
  { fill: white, line: ink, radius: 40 },
  vanishesAtEnd(),
  bubbleTail('tail', { x: -186, y: -30, angle: -90, scale: 0.8 }, 0),
  clueLabel,
);
const checklist = clueArr.map((_, i) =>
  shape(
    'clue box',
    square(-320 + 58 * i, 372, 46),
    { fill: white, line: ink, radius: 12 },
    shape('tick', { active: false }, { form: 'line', points: TICK, line: leaf, lineWidth: 10 }),
  ),
);
const arrow = (name: string, side: number) =>
  pressable(name, square(side * 235, -420, 110), {}, picture('arrow', 'turn-arrow', { scaleX: side }));
const [leftBtnNode, rightBtnNode] = [arrow('left', -1), arrow('right', 1)];
const defineBtnNode = mainPill('confirm', '就是这样', { y: -420, width: 290 });
const handNode = guideHand('guide', { x: -225, y: -425, active: true });
const witness = friend(
  'witness',
  { animal: 'hen', wears: 'granny', feels: 'talk', shadow: false },
  { x: -285, y: -510, size: 380 },
  endsUp('cross', 'point'),
);
/**
 * Waits far down at y -1100 and rises by 700 at the end. His scar and the colour of his hair match
 * the portrait.
 */
const suspect = friend(
  'suspect',
  {
    animal: scarredPig,
    wears: 'tracksuit',
    hat: 'quiff',
    hatColor: BLOND,
    feels: 'love',
    looks: 'left',
    shadow: false,
  },
  { x: 215, y: -1100, size: 600 },
  movesAtEnd({ x: 215, y: -400 }),
);
const lightNode = veil('flash', white, 0);
/**
 * Spans the window, so that a tap beside the buttons makes the button sound too.
 */
const bgNode = node('bg', WINDOW);
const { fields, bubbles } = lines({ punchLine: ['画得真帅，能送我一张吗？', { x: 215, y: 225, width: 620 }] });

/**
 * The keys are the names of the class's fields. The 'sheet' masks the ring and is 12 narrower than
 * the pad, which leaves the pad's outline visible. 'head' and 'on head' share y -20, so an option
 * at x 0 sits right on the face.
 */
export default level(
  vantu_kel_level_206,
  '画出嫌疑人的画像。',
  {
    ...fields,
    bgNode,
    leftBtnNode,
    rightBtnNode,
    defineBtnNode,
    pad,
    handNode,
    allNode,
    clueLabel,
    clueBubble,
    checklist,
    photoNode,
    lightNode,
    witness,
    takePhoto: sound('camera'),
  },
  office({ variant: 1, horizon: -400, bare: true }),
  bgNode,
  ...[-1, 1].map(side =>
    shape(
      'leg',
      { x: side * 130, y: -220, width: 30, height: 320, angle: side * 8 },
      { fill: '#C98D5A', line: ink, radius: 10 },
    ),
  ),
  pad,
  node(
    'sheet',
    { ...PAD, width: PAD.width - 12 },
    part(Mask),
    vanishesAtEnd(),
    picture('head', blankHead, { y: -20 }),
    node('on head', { y: -20 }, allNode),
  ),
  node('checklist', {}, vanishesAtEnd(), ...checklist),
  clueBubble,
  photoNode,
  suspect,
  witness,
  friend(
    'artist',
    { animal: 'koala', wears: 'guard', holds: pic('pencil'), looks: 'left', reacts: true, shadow: false },
    { x: 285, y: -510, size: 380 },
  ),
  counter({ y: -350, depth: 140 }),
  leftBtnNode,
  rightBtnNode,
  defineBtnNode,
  handNode,
  ...bubbles,
  lightNode,
  rightMark(square(0, -310, 120)),
);

/**
 * Hair and eyes take two turns each to reach index 2; the muzzle is right from the start, at index
 * 0.
 */
export const solve = [repeat(2, repeat(2, tap('left'), wait(0.6)), tap('confirm')), tap('confirm')];
/**
 * The first ring opens on dark hair, which does not fit the clue.
 */
export const wrong = [tap('confirm')];
