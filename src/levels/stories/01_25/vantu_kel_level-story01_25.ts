/*
 * Runs a story level in four stages: wiping away a dream, filling a glass to the right height,
 * clearing snow off the right vehicle and knocking on a door. The class holds the rules; the
 * `story` call ties its fields to the scenery and lists what plays before and after a stage. The
 * `initEventGame` methods set up the touches, and success goes through `winStage`. A wrong try
 * with the water or the snow goes through `startOver`, which restores things after 1.2 seconds.
 * Only the water needs `update`, which raises its level while the tap runs.
 */
import {
  audio,
  backOut,
  cubicIn,
  type Node,
  needs,
  needsAll,
  type Point,
  type Sound,
  smooth,
  sound as soundOf,
  type Touch,
  tween,
} from '#engine';
import { placeInWorld, shake, squash } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { guideHand } from '#scenery';
import { hold, wait as pause, repeat, rub, shown, tap } from '#solving';
import {
  cast,
  hides,
  inTurn,
  moves,
  poseNames,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { Daub } from '#wipe';
import {
  bed,
  bedchamber,
  bubbles,
  cloud,
  dream,
  fishButton,
  glass,
  goldfish,
  holdsDrinkAway,
  LEVEL,
  lastOfIt,
  overflow,
  quilt,
  readsFortune,
  SPLASHES,
  STREAM,
  shoeButton,
  sips,
  splash,
  stowaway,
  stream,
  tapButton,
  waterCorner,
  waterMask,
} from './home';
import {
  carPark,
  DOORWAY,
  door,
  heaps,
  knockMark,
  note,
  PARKED,
  readyToEat,
  shopFront,
  snowman,
  VAN,
  vehicles,
} from './street';

const WATER = { pouring: -1, overflowed: 0, won: 1 };
/** Then she says again what she wants. */
const SECONDS_TO_SCOLD = 3.5;
const DREAM_WIPED = 0.8;
const SNOW_BRUSH = 15;
/** More than `van` of its heap wins; `others`, the sum over the other two heaps, loses. */
const WIPED = { van: 0.7, others: 1.3 };
const KNOCKS = 3;
/** The van's neighbours look out of a whole heap, and sink to the road as their snow is rubbed off. */
const heightIn = (wiped: number) => Math.max(PARKED, 62 - 300 * wiped);

/** Mr Right smells of butter, says the fortune cookie. But the baker is asleep until spring. */
export class vantu_kel_level_story01_25 extends vantu_kel_level_storytemp {
  GameUI01_25_01!: Node;
  g1_daub = needs(Daub);
  g1_bubbles!: Node[];
  bed!: Node;

  GameUI01_25_02!: Node;
  g2_switch!: Node;
  /** Its height is the water level. */
  g2_waterMask!: Node;
  g2_waterColumn!: Node;
  /** The overflowing glass. */
  g2_waterMax!: Node;
  waterSound!: Sound;
  /** Px a second. */
  g2_waterSpeed = 56;
  goldfish!: Node;
  shoeButton!: Node;
  fishButton!: Node;
  splash!: Node;
  /**
   * Turns true only when the stream has reached the glass, 0.1 seconds after the press, so the
   * level doesn't rise ahead of the jet.
   */
  g2_isTouchSwitch = false;
  g2_waterFlag = WATER.pouring;
  /**
   * Handle of the latest pouring sound, needed to stop it. `openTap` stops the old sound before it
   * stores a new handle, for a sound whose handle is lost could no longer be silenced.
   */
  waterSoundID = 0;

  GameUI01_25_03!: Node;
  g3_daubs = needsAll(Daub);
  vehicles!: Node[];
  snowman!: Node;

  GameUI01_25_04!: Node;
  g4_door!: Node;
  hitDoor!: Sound;
  hitEffect!: Node;
  doorNote!: Node;

  override onLoad() {
    super.onLoad();
    this.g1_daub.canDraw = false;

    this.stopWipingSnow();
  }

  override onDestroy() {
    audio.stop(this.waterSoundID);
  }

  initEventGame01_25_01() {
    this.wipe(this.g1_daub, DREAM_WIPED, () => this.wakeUp());
    for (const bubble of this.g1_bubbles) bubble.active = true;
    this.remark(this.bed, 1323, this.storyGame.roles[0]);
  }

  private wakeUp() {
    const { storyGame } = this;
    storyGame.runAnim('role1', ...poseNames('wakeup', 101), '_fade0-0');
    for (const bubble of this.g1_bubbles) bubble.active = false;
    this.after(0.4, () => storyGame.runAnim('role1', ...poseNames('wakeup1', 101, 'depressed1')));
    this.winStage({ markAfter: 0.3, resumeAfter: 1.5 });
  }

  initEventGame01_25_02() {
    this.emptyGlass();
    this.g2_waterFlag = WATER.pouring;
    this.g2_isTouchSwitch = false;
    this.stopStream();
    this.touch(this.g2_switch, { start: () => this.openTap(), lift: () => this.closeTap() });
    const { storyGame } = this;
    const minnow = storyGame.roles[0]!;
    this.remark(this.goldfish, 1324, minnow);
    // The shoe and fish buttons share this: a splash at `at` and a spoken line. Neither touches
    // the water or its flag, so pressing them cannot win or lose the stage.
    const squirt = (button: Node, at: Point, line: number, speaker: Node) => {
      const start = () => {
        squash(button);
        this.splash.stopTweens();
        Object.assign(this.splash, { position: at, opacity: 255 });
        tween(this.splash).wait(0.6).to(0.2, { opacity: 0 });
        storyGame.playClickSound();
        storyGame.say(line, speaker);
      };
      this.touch(button, { start });
    };
    squirt(this.shoeButton, SPLASHES.shoes, 1465, minnow);
    squirt(this.fishButton, SPLASHES.fish, 1466, this.goldfish);
  }

  override update(seconds: number) {
    // After an overflow the finger may still be down, so the flag has to stop the rise even though
    // the touch goes on.
    if (!this.g2_isTouchSwitch || this.g2_waterFlag !== WATER.pouring) return;
    // Scaled by the frame time, so the speed doesn't depend on the frame rate: from empty, 85 is
    // passed after about 1.5 seconds of flow and 129 after 2.3.
    this.g2_waterMask.height += seconds * this.g2_waterSpeed;
    const { height } = this.g2_waterMask;
    if (height <= LEVEL.most) return;
    // Set at once, so that the coming lift leaves `closeTap` early, without a win or a spoken
    // line. The flag keeps this value when the glass is emptied, and the next press on an empty
    // glass sets it back to `pouring`.
    this.g2_waterFlag = WATER.overflowed;
    this.g2_waterMax.active = true;
    this.stopStream();
    const { storyGame } = this;
    const minnow = storyGame.roles[0]!;
    this.startOver(1, () => {
      this.emptyGlass();
      storyGame.runAnim('role1', 'anim_face_blush_101');
    });
    storyGame.say(1437, minnow);
    this.after(SECONDS_TO_SCOLD, () => this.isInGame && !this.g2_waterMask.height && storyGame.say(1154, minnow));
  }

  /**
   * Also called again after a loss, which gives a fresh `wiped` and starts the heaps anew with
   * `init`.
   */
  initEventGame01_25_03() {
    const wiped = this.g3_daubs.map(() => 0);
    const report = (heap: number, ratio: number) => {
      wiped[heap] = ratio;
      const vehicle = this.vehicles[heap]!;
      // `min` lets a raised neighbour sink but not climb: with 0.1 wiped it may stand at 62 - 30 =
      // 32, and from about 0.23 on it rests at PARKED. The van starts at PARKED and so stays
      // there.
      vehicle.y = Math.min(vehicle.y, heightIn(ratio));
      // Adds both neighbours: 0.9 and 0.3 make 1.2 and the game goes on, 0.9 and 0.5 make 1.4 and
      // lose. As a share reaches 1 at most, clearing a single wrong heap is forgiven.
      if (wiped[0]! + wiped[1]! >= WIPED.others) {
        for (const heap of this.g3_daubs.slice(0, VAN)) heap.drawFinish();
        this.stopWipingSnow();
        this.storyGame.say(1414, this.storyGame.roles[0]!, { below: true });
        this.startOver(2, () => {
          this.lookOut();
          this.initEventGame01_25_03();
        });
      } else if (heap === VAN && ratio > WIPED.van) {
        this.g3_daubs[VAN]!.drawFinish();
        this.stopWipingSnow();
        // Passing `wiped` keeps a neighbour lower the more snow it has lost: untouched it rises to
        // 62, at 0.2 only to 2.
        this.lookOut(wiped);
        this.winStage({ markAfter: 0.2, mark: 2, resumeAfter: 1.2 });
      }
    };
    for (const [i, heap] of this.g3_daubs.entries()) {
      heap.init(SNOW_BRUSH);
      heap.canDraw = true;
      this.takeStrokes(heap);
      heap.onDaubCallBack = (_at, ratio) => report(i, ratio);
    }
    this.remark(this.snowman, 1317, this.snowman);
  }

  /** The van's neighbours rise out of their snow. */
  private lookOut(wiped = [0, 0]) {
    for (const [i, vehicle] of this.vehicles.slice(0, VAN).entries())
      tween(vehicle).to(0.3, { y: heightIn(wiped[i]!) }, backOut);
  }

  initEventGame01_25_04() {
    const { g4_door: door, hitEffect, storyGame } = this;
    let knocks = 0;
    const start = (touch: Touch) => {
      placeInWorld(hitEffect, storyGame.inStory(touch));
      hitEffect.stopTweens();
      hitEffect.opacity = 255;
      tween(hitEffect).wait(0.5).to(0.2, { opacity: 0 });
      audio.effect(this.hitDoor);
      storyGame.runAnim('role1', 'anim_hand_tropie01_101', '_fade0-0');
      // The count goes up inside this call, so the checks below see the new value. The note swings
      // wider with every knock: 6, 12, then 18.
      shake(this.doorNote, { times: 3, reach: 6 * ++knocks });
      if (knocks === 1) storyGame.say(1318, door);
      if (knocks < KNOCKS) return;
      this.stopListening(door);
      this.winStage({ markAfter: 0.7, resumeAfter: 1.7 });
      // The door is anchored at its hinges, so squeezing it to 0.08 of its width, about 19 px,
      // looks like swinging open. The baker speaks when that ends, 0.75 seconds after the last
      // knock.
      tween(door)
        .wait(0.5)
        .to(0.25, { scaleX: 0.08 }, smooth)
        .call(() => storyGame.say(1158, storyGame.roles[1]!));
    };
    this.touch(door, { start });
  }

  private openTap() {
    const level = this.g2_waterMask.height;
    if (level > LEVEL.most) return;
    // A glass that is partly full keeps its water, so a short pour can be topped up by the next
    // press.
    if (level === 0) this.g2_waterFlag = WATER.pouring;
    this.g2_switch.scale = 0.9;
    tween(this.g2_waterColumn)
      .to(0.1, { height: STREAM })
      .call(() => void (this.g2_isTouchSwitch = true));
    audio.stop(this.waterSoundID);
    this.waterSoundID = audio.effect(this.waterSound);
  }

  private closeTap() {
    this.g2_switch.scale = 1;
    // Also cancels the tween from `openTap`, and with it the pending switch to pouring, so a tap
    // shorter than 0.1 seconds adds no water.
    this.stopStream();
    this.g2_isTouchSwitch = false;
    audio.stop(this.waterSoundID);
    if (this.g2_waterFlag !== WATER.pouring) return;
    // Too little: at 85 or less a line is spoken and the water stays. Above 85, and not past 129
    // or the flag would have changed, the stage is won.
    if (this.g2_waterMask.height <= LEVEL.enough) return this.storyGame.say(1300, this.storyGame.roles[0]!);
    this.g2_waterFlag = WATER.won;
    this.stopListening(this.g2_switch);
    this.winStage({ markAfter: 0, mark: 1, resumeAfter: 1.2 });
  }

  private stopStream() {
    this.g2_waterColumn.stopTweens();
    this.g2_waterColumn.height = 0;
  }

  private emptyGlass() {
    this.g2_waterMax.active = false;
    this.g2_waterMask.height = 0;
  }

  private stopWipingSnow() {
    for (const heap of this.g3_daubs) heap.canDraw = false;
  }

  /** Shows a wrong mark and a startled Minnow, then lets the player try again. */
  private startOver(mark: number, restore: () => void) {
    const { storyGame } = this;
    storyGame.showWrong(null, mark);
    storyGame.runAnim('role1', 'anim_face_sweat_101');
    this.after(1.2, () => {
      storyGame.runAnim('role1', 'anim_face_standard_101');
      restore();
    });
  }
}

const [minnow, bun] = cast('minnow', 'bun');

/**
 * The keys of `own` have to match the class's field names. The order of `cast` fixes the roles:
 * minnow is `roles[0]`, bun `roles[1]`. Marks are counted from 0, so mark 1 lies at x 105 over the
 * glass, and mark 2 of `imgRight` at x 240 by the van's heap.
 */
export default story(vantu_kel_level_story01_25, {
  cast: [minnow, bun],
  front: [quilt, dream, lastOfIt, stowaway, splash, door, knockMark],
  imgRight: [rightMark({ x: -230, y: 230 }), rightMark({ x: 105, y: -70 }), rightMark({ x: 240, y: -150 })],
  imgWrongs: [wrongMark({ y: 150 }), wrongMark({ x: 105, y: -90 }), wrongMark({ x: -120, y: 10 })],
  own: {
    g1_daub: cloud,
    g1_bubbles: bubbles,
    bed,
    g2_switch: tapButton,
    g2_waterMask: waterMask,
    g2_waterColumn: stream,
    g2_waterMax: overflow,
    goldfish,
    shoeButton,
    fishButton,
    splash,
    waterSound: soundOf('pour'),
    g3_daubs: heaps,
    vehicles,
    snowman,
    g4_door: door,
    hitDoor: soundOf('knock'),
    hitEffect: knockMark,
    doorNote: note,
  },
  stages: {
    '01_25_01': {
      from: 0,
      scene: bedchamber,
      there: [
        shows(quilt, dream),
        minnow.at(-45, -345, { skin: 'pyjamas', does: 'sleep', size: 0.85 }),
        sound('music'),
      ],
      before: [moves(dream, { opacity: 255 }, 0.8), minnow.says(1151, undefined, { below: true })],
      asks: '滑动擦除',
      guides: [guideHand('guide', { x: -90, y: 240 }, [300, -70])],
      after: [
        together(minnow.says(1152, 'sad'), moves(lastOfIt, { opacity: 255 }, 0.3)),
        moves(lastOfIt, { y: 300, opacity: 0 }, 0.7),
      ],
    },
    '01_25_02': {
      from: 10.01,
      scene: waterCorner,
      there: [minnow.at(-190, -430), minnow.hands(readsFortune, 'stand')],
      before: [
        wait(0.4),
        sound('munching'),
        minnow.says(1153, 'think'),
        minnow.hands('fan', 'stand'),
        minnow.feels('blush'),
        wait(0.5),
      ],
      aside: minnow.says(1154),
      asks: '点击开关',
      isRiddle: true,
      gesture: 'hold',
      guides: [guideHand('guide', { x: 290, y: -453 })],
      after: [
        hides(glass),
        minnow.hands(sips, 'stand'),
        minnow.feels('proud'),
        wait(0.5),
        // the fish came down the pipe, too
        together(minnow.says(1316, 'love'), moves(goldfish, { y: -150 }, 0.35, cubicIn)),
        shows(stowaway),
        together(
          minnow.hands(holdsDrinkAway, 'stand'),
          moves(stowaway, { x: -54, y: -92, angle: -70, scale: 0.9 }, 0.3, backOut),
          minnow.feels('surprise'),
          voice(1440, stowaway),
        ),
        wait(0.1),
      ],
    },
    '01_25_03': {
      from: 21.01,
      scene: carPark,
      there: [minnow.at(-480, -490, { skin: 'dayi', size: 0.72, opacity: 0 })],
      before: [
        together(minnow.moves({ opacity: 255 }, 0.2), minnow.runsTo(-150)),
        minnow.says(1155, 'think', { below: true }),
      ],
      asks: '滑动擦除',
      guides: [guideHand('guide', { x: 160, y: 10 }, [130, -30])],
      isRiddle: true,
      after: [
        together(
          minnow.says(1156, 'happy', { below: true }),
          inTurn(wait(1.4), minnow.feels('think'), minnow.turnsTo('left'), wait(0.7), minnow.turnsTo('right')),
        ),
      ],
    },
    '01_25_04': {
      from: 28.01,
      scene: shopFront,
      there: [
        shows(door),
        bun.at(DOORWAY.x, DOORWAY.y, { skin: 'sleeper', size: 0.68, hands: 'pillow', feels: 'yawn' }),
        minnow.at(-480, -440, { skin: 'dayi', size: 0.8, opacity: 0 }),
      ],
      before: [
        together(minnow.moves({ opacity: 255 }, 0.2), minnow.runsTo(-55)),
        minnow.says(1157, 'surprise'),
        minnow.feels('cross'),
      ],
      asks: '点击敲门',
      guides: [guideHand('guide', { x: DOORWAY.x, y: -190 })],
      after: [
        wait(0.4),
        minnow.says(1159, 'sly'),
        together(bun.does('cheer'), bun.hands(readyToEat), minnow.does('laugh')),
        bun.says(1160, 'amazed'),
      ],
    },
  },
});

/**
 * Holding the switch for 2 seconds means 1.9 of flow after the 0.1 for the stream, about 106 px
 * and so between 85 and 129.
 */
export const solve = {
  1: [rub('cloud')],
  2: [hold('switch', 2)],
  3: [rub('heap 2')],
  4: repeat(KNOCKS, tap('front door')),
};
/**
 * 2.6 seconds are enough for 140 px, past the limit of 129. In the snow the neighbours are rubbed
 * until the wrong mark shows, and the pause of 1.2 matches the delay in `startOver`.
 */
export const wrong = {
  2: [hold('switch', 2.6), pause(0.1)],
  3: [rub('heap 0'), rub('heap 1', { until: shown('wrong mark') }), pause(1.2)],
};
