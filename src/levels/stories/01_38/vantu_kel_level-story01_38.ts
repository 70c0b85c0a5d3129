/*
 * Runs the three stages of the chocolate accident: a choice between fan and spoon, a lamp to be
 * tapped in the dark, and a bath in which sponge and towel must come in turn. The class decides
 * what a touch means; the table below supplies its nodes and plays the scenes before and after. A
 * solved stage ends in `winWithMark`, while the fan leads to `endBadly` and the `badEnd` scene.
 * `resetView` sets the room to rights for the current step, and the lists of eyes, lines and items
 * depend on their order.
 */
import {
  audio,
  backOut,
  bounceOut,
  box,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  point,
  Skeleton,
  type Sound,
  Sprite,
  smooth,
  sound as soundOf,
  tween,
} from '#engine';
import { follow } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { guideHand } from '#scenery';
import { drag, tap } from '#solving';
import {
  cast,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { bath, chick, dippedChick, g3_items, g3_skeleton, roleSprite, roleSpriteFrames, shower, tiles } from './bath';
import {
  beam,
  bunsEyes,
  cherry,
  choices,
  darkness,
  dippedCardigan,
  dippedHoodie,
  dippedWhites,
  g1_shit,
  g1_shitNormal,
  g2_badBulb,
  g2_goodBulb,
  g2_lightNode,
  g2_lightParts,
  gleam,
  lifting,
  lightSwitch,
  minnowsEyes,
  mouthful,
  onLens,
  puddle,
  radishsEyes,
  roaringFan,
  room,
  shade,
  spoonful,
  spooning,
  sprinkles,
  stool,
  torch,
  underBucket,
} from './livingRoom';

const FAN = 0;
/** What Minnow, Bun and Radish say in the dark. */
const DENIALS = [1345, 1346, 1347];

/** The chocolate accident: something brown on the carpet, then on Minnow, then in the bath. */
export class vantu_kel_level_story01_38 extends vantu_kel_level_storytemp {
  GameUI01_38_01!: Node;
  /** The fan and the spoon. */
  g1_items!: Node[];
  g1_itemSpos: Point[] = [];
  /** The neat swirl of cream, and the same all over the room. */
  g1_shitNormal!: Node;
  g1_shit!: Node;
  spoonful!: Node;
  roaringFan!: Node;

  GameUI01_38_02!: Node;
  g2_lightNode!: Node;
  g2_lightParts!: Node[];
  g2_badBulb!: Node;
  g2_goodBulb!: Node;
  darkness!: Node;
  /** Minnow's, Bun's and Radish's. */
  eyes!: Node[];
  lightSwitch!: Node;
  torch!: Node;

  GameUI01_38_03!: Node;
  /** The sponge and the towel, in the order in which they must be given. */
  g3_items!: Node[];
  roleSprite = needs(Sprite);
  roleSpriteFrames!: Picture[];
  g3_skeleton = needs(Skeleton);
  splashSound!: Sound;
  chick!: Node;
  /** Leads from the sponge to Minnow and, mirrored, from the towel. */
  bathGuide!: Node;

  override onLoad() {
    super.onLoad();
    // Taken before anything can be dragged, so that `switchFanOn` can put the fan back where it
    // began.
    this.g1_itemSpos = this.g1_items.map(item => item.position);
  }

  /**
   * The neat swirl belongs to step 1 only, and the lamp is dark only in step 2, so the other steps
   * get it mended here even if nobody has tapped it.
   */
  override resetView() {
    const { step } = this.storyGame;
    this.g1_shit.active = this.g3_skeleton.node.active = false;
    this.g1_shitNormal.active = step === 1;
    if (step !== 2) this.mendLamp();
  }

  initEventGame01_38_01() {
    // Letting go is what chooses, wherever the item has been carried, so a tap and a drag come to
    // the same.
    for (const [i, item] of this.g1_items.entries()) {
      const lift = () => {
        // Both items go deaf at the first choice; otherwise the other could still be lifted and a
        // second ending begin.
        this.stopListening(...this.g1_items);
        if (i === FAN) void this.switchFanOn();
        else this.spoonUp();
      };
      this.touch(item, { move: touch => follow(item, touch, { offStage: true }), lift });
    }
  }

  initEventGame01_38_02() {
    this.onTap(this.g2_lightNode, () => {
      // A denial may still be playing, so it is cut off before the click and the light.
      this.storyGame.hush();
      this.storyGame.playClickSound();
      this.mendLamp();
      this.winWithMark();
    });
    // `eyes`, `DENIALS` and `roles` share one order, so index 1 is Bun in all three.
    for (const [i, pair] of this.eyes.entries()) {
      const deny = () => {
        this.storyGame.say(DENIALS[i]!, this.storyGame.roles[i]!, { below: true });
        // whoever sees nobody isn't seen
        tween(pair).to(0.1, { scaleY: 0.08 }).wait(1.4).to(0.1, { scaleY: 1 });
      };
      this.touch(pair, { start: deny });
    }
    const press = () => {
      // A change of sign turns the rocker over, and the next press turns it back. The lamp isn't
      // touched, so the switch can't win the stage.
      this.lightSwitch.child('rocker')!.scaleY *= -1;
      this.storyGame.playClickSound();
      this.storyGame.say(1461, this.storyGame.roles[2]!, { below: true });
    };
    this.touch(this.lightSwitch, { start: press });
    this.remark(this.torch, 1473, this.storyGame.roles[1]!, { below: true });
  }

  initEventGame01_38_03() {
    const { storyGame, roleSprite } = this;
    // Counts the items already used. It is both the index of the item now due and that of the
    // picture to show next, and being local it starts at 0 with each run of the game.
    let progress = 0;
    // `lather` leaves the guide mirrored, so a new run has to turn it back to the sponge.
    this.bathGuide.scaleX = 1;
    this.remark(this.chick, 1389);
    for (const [i, item] of this.g3_items.entries()) {
      this.bring(item, {
        // The towel, item 1, fails here while `progress` is 0, even if it lies right on Minnow.
        // The boxes can be compared because item and coating are both children of the bath.
        isThere: () => i === progress && box.overlap(item.plainBox('parent'), roleSprite.node.plainBox('parent')),
        arrived: () => {
          item.active = false;
          // The old value picks the picture and the new one the branch below: the sponge takes
          // picture 0 and makes `progress` 1, the towel takes picture 1 and makes it 2.
          roleSprite.picture = this.roleSpriteFrames[progress++]!;
          if (progress === 1) this.lather();
          else this.dry();
        },
        missed: touch => {
          storyGame.runAnim('role1', 'anim_face_cross_101');
          void storyGame.showWrong(touch);
          // The hint is for the wrong item only; the right one dropped beside Minnow gets just the
          // cross face and the mark.
          if (i !== progress) storyGame.say(1256, storyGame.roles[1]!);
        },
      });
    }
  }

  private spoonUp() {
    this.g1_shitNormal.active = false;
    this.spoonful.active = true;
    this.storyGame.hush();
    this.storyGame.runAnim('role1', 'anim_face_love_101', 'anim_hand_holdthing01_101');
    this.winWithMark();
  }

  private async switchFanOn() {
    const { storyGame, g1_shit } = this;
    // The game is closed before the wait below, so nothing more can be chosen while the mark is
    // shown.
    this.isInGame = this.GameUI01_38_01.active = false;
    storyGame.hush();
    g1_shit.active = this.roaringFan.active = true;
    this.g1_items[FAN]!.position = this.g1_itemSpos[FAN]!;
    // The mark is wanted relative to the camera, so the camera's position is taken off the world
    // position of the mess. The bad end starts only once the mark is done.
    await storyGame.showWrong(point.sub(g1_shit.toWorld(), storyGame.cameraInPrefab.node.position));
    this.endBadly();
  }

  private mendLamp() {
    for (const lit of [this.g2_goodBulb, ...this.g2_lightParts]) lit.active = true;
    this.g2_badBulb.active = this.darkness.active = false;
  }

  /**
   * The bubbles were built with speed 0, so showing them isn't enough; the speed has to be set as
   * well.
   */
  private lather() {
    const { g3_skeleton } = this;
    g3_skeleton.node.active = true;
    g3_skeleton.speed = 1;
    g3_skeleton.reset();
    audio.effect(this.splashSound);
    // The guide starts at x -220, where the sponge is; mirrored it starts at 220, at the towel,
    // and leads to the left.
    this.bathGuide.scaleX = -1;
    this.storyGame.runAnim('role1', 'anim_face_laugh_101');
  }

  private dry() {
    const minnow = this.storyGame.roles[0]!.get(Skeleton)!;
    minnow.skin = 'moren';
    minnow.reset();
    this.storyGame.runAnim('role1', 'anim_face_happy_101');
    this.winWithMark();
  }
}

/**
 * Bun comes second here, unlike in 01_37; `roles[1]` and `roles[2]` in the class depend on it.
 */
const [minnow, bun, radish] = cast('minnow', 'bun', 'radish');

const lamplight = node('lamplight', {}, beam);
const lighting = node('lighting', {}, darkness, g2_lightNode);
const bathGuide = node('bath guide', {}, guideHand('guide', { x: -220, y: -440, active: true }, [200, 400]));
/**
 * One bite lasts 0.15 + 0.35 = 0.5 seconds. `left` is the new scale, not a share of the old: the
 * mouthful goes from 0.6 to 0.5, 0.3 and 0.
 */
const bite = (left: number) => inTurn(sound('munching'), moves(mouthful, { scale: left }, 0.15), wait(0.35));
const splashed = { feels: 'surprise', size: 0.85 } as const;

/**
 * In the dark only Minnow's eyes act out the fall, turning to 360 degrees and so ending upright,
 * while she already stands under her bucket behind the cover. The bad end first hides the neat
 * swirl, which `switchFanOn` leaves in place. In the last scene the chick that dives and the one
 * that surfaces are two nodes, swapped while neither is seen.
 */
export default story(vantu_kel_level_story01_38, {
  cast: [minnow, bun, radish],
  imgRight: [rightMark({ x: 235, y: 300 })],
  imgWrongs: [wrongMark()],
  props: [lamplight, puddle, stool, g1_shitNormal, g1_shit],
  front: [gleam, spoonful, roaringFan, bath, lighting, lightSwitch, torch, ...onLens],
  own: {
    g1_items: choices.map(({ item }) => item),
    g1_shitNormal,
    g1_shit,
    spoonful,
    roaringFan,

    g2_lightNode,
    g2_lightParts,
    g2_badBulb,
    g2_goodBulb,
    darkness,
    eyes: [minnowsEyes, bunsEyes, radishsEyes],
    lightSwitch,
    torch,

    g3_items,
    roleSprite,
    roleSpriteFrames,
    g3_skeleton,
    splashSound: soundOf('splash'),
    bathGuide,
    chick,
  },
  stages: {
    '01_38_01': {
      from: 0,
      scene: room,
      there: [
        minnow.at(-20, -325, { size: 0.85, feels: 'surprise' }),
        bun.at(250, -390, { size: 0.9, feels: 'sweat' }),
        radish.at(-200, -450, { size: 0.85 }),
      ],
      before: [
        sound('gasp'),
        radish.does('tremble'),
        radish.hands('cheeks'),
        radish.feels('afraid'),
        radish.moves({ x: -235, y: -200 }, 0.2),
        radish.moves({ x: -250, y: -280 }, 0.15),
        radish.says(1252),
        together(
          bun.says(1253, 'happy'),
          inTurn(
            wait(1),
            moves(sprinkles, { opacity: 255, y: 0 }, 0.3),
            moves(cherry, { opacity: 255 }),
            together(moves(cherry, { x: 8 }, 0.4), moves(cherry, { y: 100 }, 0.7, bounceOut)),
            minnow.feels('think'),
          ),
        ),
      ],
      aside: minnow.says(1344, 'think', { below: true }),
      asks: '点击选择',
      panel: [...choices.map(({ plate }) => plate), ...choices.map(({ item }) => item)],
      after: [
        minnow.feels('chew'),
        minnow.hands(lifting, 'stand'),
        moves(spoonful, { x: 45, y: -75 }, 0.3, smooth),
        radish.feels('surprise'),
        bite(0.5),
        bite(0.3),
        bite(0),
        minnow.hands('stand'),
        moves(spoonful, { y: -200, opacity: 0 }, 0.2),
        minnow.feels('yum'),
        shows(gleam),
        bun.does('cheer'),
        wait(0.3),
        radish.says(1357, 'yum'),
      ],
    },
    '01_38_02': {
      from: 9.01,
      scene: room,
      there: [
        minnow.at(0, -440, { skin: underBucket, feels: 'surprise', hands: 'spread', size: 0.95 }),
        bun.at(255, -380, { size: 0.85, feels: 'surprise' }),
        radish.at(-255, -380, { size: 0.85, feels: 'surprise', hands: 'cheeks' }),
        hides(stool),
        shows(puddle, lightSwitch, torch),
      ],
      before: [
        moves(minnowsEyes, { x: -40 }, 0.6),
        sound('crash'),
        moves(minnowsEyes, { x: -10, y: 110, angle: 180 }, 0.25),
        moves(minnowsEyes, { x: 0, y: -300, angle: 360 }, 0.4, bounceOut),
        wait(0.3),
        moves(minnowsEyes, { y: -55 }, 0.3, smooth),
        minnow.says(1254, undefined, { below: true }),
      ],
      asks: '点击物件',
      guides: [guideHand('guide', { x: 30, y: 220 })],
      after: [
        voice(1460, shade),
        together(radish.hands('point', 'stand'), bun.hands('point', 'stand'), minnow.hands('stand')),
        minnow.says(1255, 'blush', { below: true }),
        radish.does('laugh'),
        bun.does('laugh'),
        minnow.feels('yum'),
        wait(0.7),
      ],
    },
    '01_38_03': {
      from: 17.51,
      scene: tiles,
      there: [
        minnow.at(0, -350, { skin: dippedHoodie, feels: 'sad', zIndex: 1 }),
        bun.at(265, -290, { size: 0.85 }),
        radish.at(-265, -290, { size: 0.85, hands: 'hips' }),
        hides(stool, lighting, lamplight),
        shows(bath),
        sound('bath'),
      ],
      before: [wait(0.4), minnow.says(1348)],
      asks: '拖动物件',
      guides: [bathGuide],
      after: [
        shows(shower),
        sound('bath'),
        radish.hands('ears'),
        radish.feels('surprise'),
        bun.feels('surprise'),
        minnow.does('twirl', 0.9),
        bun.feels('laugh'),
        radish.hands('hips'),
        radish.feels('cross'),
        minnow.says(1257, 'yum'),
        moves(chick, { y: -260, angle: -150 }, 0.2),
        together(sound('bath'), hides(chick)),
        wait(0.2),
        together(shows(dippedChick), moves(dippedChick, { x: 135, scale: 0.5 })),
        moves(dippedChick, { scale: 1.4 }, 0.3, backOut),
        together(...[minnow, bun, radish].map(each => each.feels('yum'))),
        wait(0.4),
      ],
    },
  },
  badEnd: [
    hides(g1_shitNormal, stool),
    minnow.at(0, -340, { ...splashed, skin: dippedHoodie }),
    bun.at(250, -370, { ...splashed, skin: dippedWhites }),
    radish.at(-250, -370, { ...splashed, skin: dippedCardigan }),
    sound('crash'),
    ...onLens.map(splat => inTurn(moves(splat, { opacity: 255 }, 0.05), sound('bonk'), wait(0.25))),
    bun.says(1258, 'sweat'),
    ...[minnow, bun, radish].map(eater => inTurn(eater.does('sit'), eater.hands(spooning, 'sit'), eater.feels('yum'))),
    sound('munching'),
    radish.says(1259),
  ],
});

export const solve = {
  1: [tap('spoon')],
  2: [tap('lamp')],
  3: [drag('sponge', { to: 'coating' }), drag('towel', { to: 'coating' })],
};
/**
 * Stage 2 has no entry because none of its touches counts as a mistake.
 */
export const wrong = { 1: [tap('fan')], 3: [drag('towel', { to: 'coating' })] };
