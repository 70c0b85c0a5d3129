/*
 * Plays a story in two stages: a cup is thrown over a camera, then a uniform is dragged from one
 * figure to another. In stage one a tap on the background makes TakeAim shoot, which calls back
 * for the green or the red range; both go through throwCup, and then hit wins while miss replays
 * the stage. In stage two takeOff handles the drag and winWithMark ends it. The flying cup is one
 * node used for every throw, so resetView has to restore it.
 */
import {
  audio,
  backOut,
  box,
  type Node,
  needs,
  type Picture,
  type Point,
  pic,
  point,
  type Sound,
  Sprite,
  smooth,
  sound as soundOf,
  tween,
} from '#engine';
import { placeInWorld } from '#gestures';
import { wrongMark } from '#level';
import { glow, guideHand } from '#scenery';
import { drag, field, tap, until } from '#solving';
import {
  cast,
  garment,
  hides,
  inTurn,
  moves,
  SOUNDS,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { HIT_ANGLES, TakeAim } from '#targets';
import {
  AJAR,
  baffled,
  bridesPhone,
  cupBottom,
  cupInPaw,
  door,
  g1_cameraSp,
  g1_cup,
  g1_cupClone,
  g1_endpos,
  g1_takeAim,
  guardsOnly,
  havingCoffee,
  IN_FLIGHT,
  LANDING,
  siren,
  snooping,
  trolley,
  wish,
  yard,
} from './backDoor';

/** From Minnow's feet to where the cup sets off. */
const THROW_FROM = { x: 40, y: 250 };
const WIND_UP_SECONDS = 0.3;
const HIT = { seconds: 0.5, belowMarker: { x: 0, y: 100 } };
/**
 * The half-way point, 0.35 seconds, is when the miss is remarked on.
 */
const MISS = { seconds: 0.7, distance: 1000 };
/** From the trolley's wheels to the heart on the cake. */
const CAKE_TOP = { x: 0, y: 330 };
/**
 * A circle around a point 200 above Minnow's feet; dropping the uniform inside it counts.
 */
const CHEST = { height: 200, radius: 150 };
/** Above the cake, which hides the rest of him: his bib, and his head. */
const BUN = { heights: [220, 320], radius: 80 };
/** So small that the uniform also counts when its cap is put on Minnow's head. */
const DRESSING = 0.6;

/** The secret delivery: a hat for the bride's camera, and a police escort for her cake. */
export class vantu_kel_level_story01_40 extends vantu_kel_level_storytemp {
  GameUI01_40_01!: Node;
  g1_takeAim = needs(TakeAim);
  g1_cup!: Node;
  g1_cupClone!: Node;
  g1_endpos!: Node;
  g1_cameraSp = needs(Sprite);
  g1_cameraFrame!: Picture;
  swishSound!: Sound;
  popSound!: Sound;
  bridesPhone!: Node;
  snooping!: Node;
  baffled!: Node;
  /**
   * Counts throws over the camera to choose the bride's line. resetView leaves it alone, so it
   * goes on counting when the stage is replayed.
   */
  private sightings = 0;

  GameUI01_40_02!: Node;
  /** The uniform under the finger, and Uncle Woof, who wears it. */
  g2_yifu!: Node;
  g2_touchNode!: Node;
  door!: Node;
  trolley!: Node;

  override resetView() {
    // A low miss leaves the cup visible and upside down at 180 degrees, so both values need
    // restoring before the next throw.
    Object.assign(this.g1_cupClone, { active: false, angle: IN_FLIGHT });
    this.snooping.active = true;
    this.baffled.active = false;
    // Covers the camera also when stage two is entered without a throw in stage one.
    if (this.storyGame.step > 1) this.g1_cameraSp.picture = this.g1_cameraFrame;
  }

  initEventGame01_40_01() {
    const { g1_takeAim, g1_cupClone } = this;
    const minnow = this.storyGame.roles[0]!;
    g1_takeAim.node.active = true;
    g1_takeAim.init();
    // The offset is added in the space of Minnow's parent and does not shrink with her size: from
    // (238, -130) the cup sets off at (278, 120).
    placeInWorld(g1_cupClone, minnow.parent!.toWorld(point.add(minnow.position, THROW_FROM)));
    g1_takeAim.onGreenRangeCallBack = () => {
      this.decideWin();
      this.throwCup(() => this.hit());
    };
    g1_takeAim.onRedRangeCallBack = direction => this.throwCup(() => this.miss(direction));
    // Registered after both callbacks are in place, so a tap cannot shoot before there is
    // something to answer it.
    this.touch(this.node.find('Scene（场景）/background（背景）')!, { start: () => g1_takeAim.shoot() });
  }

  initEventGame01_40_02() {
    const { storyGame } = this;
    const [minnow, bun, woof] = storyGame.roles;
    for (const thing of [this.door, this.trolley]) this.remark(thing, 1417, woof);
    this.remark(this.g1_cameraSp.node, 1418, minnow);
    this.remark(bun!, 1419);
    this.remark(minnow!, 1454);
    // The uniform is taken from Uncle Woof and judged by the finger's place, not by the garment's
    // own position.
    this.takeOff(this.g2_touchNode, this.g2_yifu, {
      skins: ['moren', 'neiku'],
      isThere: touch => this.fingerFrom(minnow!, CHEST.height, touch) < CHEST.radius,
      arrived: () => {
        storyGame.setSkin('role1', 'police');
        this.winWithMark();
      },
      missed: touch => {
        // Bun stands behind the cake, so he is tested before the trolley, whose box would
        // otherwise claim a drop on his bib. His two circles of radius 80 lie 100 apart and
        // overlap, which leaves no gap between bib and head.
        if (BUN.heights.some(height => this.fingerFrom(bun!, height, touch) < BUN.radius)) storyGame.say(1451, bun!);
        else if (box.holds(this.trolley.worldBox(), storyGame.inStory(touch))) storyGame.say(1453, bun!);
        else storyGame.say(1452, woof!);
      },
    });
  }

  /**
   * Shared start of both outcomes. The differing flight comes in as a function and runs after the
   * wind-up, once the cup has become visible.
   */
  private throwCup(fly: () => void) {
    const { storyGame } = this;
    // Comes first, so that the game is off and the aim gone during the 0.3 seconds of wind-up,
    // when the cup has not left the paw yet.
    this.isInGame = this.g1_takeAim.node.active = false;
    storyGame.hush();
    storyGame.runAnim('role1', 'anim_hand_trocup01_101');
    this.after(WIND_UP_SECONDS, () => {
      storyGame.runAnim('role1', 'anim_hand_stand01_101');
      audio.effect(this.swishSound);
      this.g1_cupClone.active = true;
      fly();
    });
  }

  private async hit() {
    const cup = this.g1_cupClone;
    // Converted into the space of the cup's parent, because the tween sets the cup's own position.
    // A marker at (-130, 180) there gives a landing point of (-130, 80).
    const lens = point.sub(cup.parent!.fromWorld(this.g1_endpos.toWorld()), HIT.belowMarker);
    await tween(cup).to(HIT.seconds, lens).done();
    // The cup goes and the camera's picture changes without a wait between them, so the thrown cup
    // seems to stay on the lens.
    cup.active = false;
    this.g1_cameraSp.picture = this.g1_cameraFrame;
    audio.effect(this.popSound);
    await this.winWithMark();
  }

  private async miss(direction: Point) {
    const { storyGame, g1_cupClone: cup } = this;
    // Beyond the upper end of the green range the needle leans further down, below the camera.
    // Read once before the flight, so that the remark and the ending agree.
    const isLow = this.g1_takeAim.aimNode.angle > HIT_ANGLES.to;
    // early enough to be read before the stage plays again
    this.after(MISS.seconds / 2, () =>
      isLow ? storyGame.say(1488, storyGame.roles[1]!, { below: true }) : this.sight(),
    );
    await tween(cup).to(MISS.seconds, point.times(direction, MISS.distance)).done();
    storyGame.runAnim('role1', 'anim_face_sweat_101');
    // A low throw keeps the cup in view for its fall onto the cake; a high one has left the scene
    // and is simply hidden.
    if (isLow) this.dropOnCake();
    else cup.active = false;
    await this.replayStage();
  }

  /** What flies over the camera is seen on the bride's phone. */
  private sight() {
    this.snooping.active = false;
    this.baffled.active = true;
    // The count is read before it goes up: the first sighting finds 0 and gives 1450, later ones
    // give 1487.
    this.storyGame.say(this.sightings++ ? 1487 : 1450, this.bridesPhone, { below: true });
  }

  /** What goes up comes down. */
  private dropOnCake() {
    const { storyGame, g1_cupClone: cup } = this;
    const { x, y } = cup.parent!.fromWorld(point.add(this.trolley.toWorld(), CAKE_TOP));
    // Starts 500 above the heart on the cake, upside down, and falls straight down, since the
    // tween changes y alone. The crash and Bun's tears wait for the landing.
    Object.assign(cup, { x, y: y + 500, angle: 180 });
    tween(cup)
      .to(0.25, { y })
      .call(() => {
        storyGame.playSound(SOUNDS.crash);
        storyGame.runAnim('role2', 'anim_face_cry_0', 'anim_hand_hips01_0', 'anim_hand_hips02_0');
      });
  }
}

/**
 * The order fixes the names used above: minnow is 'role1', bun 'role2' and woof 'role3'.
 */
const [minnow, bun, woof] = cast('minnow', 'bun', 'woof');

const PHONE = 0.74;
/**
 * Hidden at first, because Uncle Woof wears his uniform until the drag takes it off him.
 */
const g2_yifu = garment('uniform', 'guard', { scale: 0.53, active: false });
/**
 * Grows the phone from scale 0; backOut carries it slightly past 0.74 before it settles.
 */
const showPhone = moves(bridesPhone, { scale: PHONE }, 0.3, backOut);

/**
 * The keys under own fill the class fields of the same names. The front list puts the flying cup
 * over the aim, and the uniform over its glow. At the end of stage two the sign and the door are
 * handled together, because guardsOnly is a separate prop in front of the door and would otherwise
 * hang in the open doorway.
 */
export default story(vantu_kel_level_story01_40, {
  cast: [minnow, bun, woof],
  imgWrongs: [wrongMark({ x: 58, y: 310 })],
  props: [guardsOnly, wish, g1_cameraSp, g1_endpos, g1_cup],
  front: [trolley, bridesPhone, g1_takeAim, g1_cupClone, glow(g2_yifu), g2_yifu],
  own: {
    g1_takeAim,
    g1_cup,
    g1_cupClone,
    g1_endpos,
    g1_cameraSp,
    g1_cameraFrame: pic('wall-camera-cupped'),
    swishSound: soundOf('swish'),
    popSound: soundOf('pop'),
    bridesPhone,
    snooping,
    baffled,

    g2_yifu,
    g2_touchNode: woof.node,
    door,
    trolley,
  },
  stages: {
    '01_40_01': {
      from: 0,
      scene: yard,
      there: [
        minnow.at(238, LANDING, { size: 0.78 }),
        bun.at(95, -500, { size: 0.72, hands: 'hold', feels: 'sweat' }),
        woof.at(-265, -470, { size: 0.75 }),
      ],
      before: [
        woof.hands('raise', 'stand'),
        together(woof.says(1269, 'afraid', { below: true }), showPhone),
        woof.hands('stand'),
        hides(g1_cup),
        minnow.hands(cupInPaw, 'stand'),
        minnow.says(1270, 'sly'),
      ],
      asks: '点击发射',
      guides: [guideHand('guide', { x: 150, y: 95 })],
      after: [
        minnow.does('cheer'),
        bun.feels('happy'),
        hides(snooping),
        shows(cupBottom, baffled),
        together(woof.hands('cry'), woof.feels('whistle')),
        wait(0.8),
        together(voice(1271, bridesPhone), inTurn(wait(1.2), hides(baffled), shows(havingCoffee))),
      ],
    },
    '01_40_02': {
      from: 13.01,
      scene: yard,
      there: [
        minnow.at(235, -470, { size: DRESSING }),
        bun.at(-68, -420, { size: 0.62, hands: 'hold', feels: 'sweat', zIndex: -1, height: 720 }),
        woof.at(-245, -470, { size: DRESSING, height: 650 }),
        hides(g1_cup),
        shows(guardsOnly, wish),
        moves(g1_cameraSp, { x: -250, y: 130, scale: 1 }, 0),
        moves(trolley, { x: 30, y: -420, scale: 0.7 }),
      ],
      before: [minnow.says(1272, 'think')],
      aside: woof.says(1417, 'cross'),
      asks: '拖动物件',
      guides: [guideHand('guide', { x: -245, y: -290 }, [480, 0])],
      after: [
        hides(wish),
        sound('alarmClock'),
        woof.does('salute'),
        woof.feels('proud'),
        minnow.hands('point', 'stand'),
        together(
          moves(siren, { scale: 1 }, 0.3, backOut),
          inTurn(
            minnow.walksTo([290, -490], 0.4),
            minnow.turnsTo('left'),
            sound('door'),
            together(hides(guardsOnly), moves(door, AJAR, 0.25)),
            together(moves(trolley, { x: 232, y: LANDING - 20, scale: 0.62 }, 1.2, smooth), bun.walksTo(-80, 1.2)),
          ),
          minnow.says(1273, 'proud', { below: true }),
        ),
        bun.says(1274, 'afraid'),
      ],
    },
  },
});

/**
 * Waits for the needle to stand in the green range before tapping the background; the second stage
 * drags Uncle Woof's uniform to Minnow.
 */
export const solve = {
  1: [until(field('g1_takeAim.isOnTarget')), tap([0, 300])],
  2: [drag('role3', { to: 'role1' })],
};
/**
 * The same tap while the needle is off target, which leads to a miss and a replay of the stage.
 */
export const wrong = { 1: [until({ field: 'g1_takeAim.isOnTarget', is: false }), tap([0, 300])] };
