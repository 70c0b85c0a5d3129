/*
 * Plays three stages round a magician: swipe a stuck curtain open, find two clues on him, and
 * throw a cake at his face. `resetView` brings the props back to where a stage begins, and each
 * `initEventGame` method then connects the touches. In the third, a tap goes through `throwCake`
 * to `TakeAim`, whose callbacks lead to `hit` or `miss`; both launch the cake with `launchAt`, and
 * a miss ends in another try. The nodes are built below the class and arrive through `own`, where
 * the order of the arrays matters.
 */
import { CircleEff, ClueTips, clueTip, foundRing } from '#clues';
import {
  audio,
  backOut,
  cubicIn,
  type Node,
  needs,
  needsAll,
  node,
  particles,
  picture,
  point,
  Skeleton,
  type Sound,
  shape,
  smooth,
  sound as soundOf,
  tween,
} from '#engine';
import { placeInWorld } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { creamPicture, hatPicture } from '#puppet';
import { guideHand, ink, square, white } from '#scenery';
import { drag, field, wait as pause, tap, until } from '#solving';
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
  wait,
} from '#story';
import { HIT_ANGLES, TakeAim, takeAim } from '#targets';
import { cake } from '../sets/cake';
import { crumb } from '../sets/props';
import {
  cloth,
  crumbsPicture,
  curtain,
  dove,
  hatless,
  nextCakePicture,
  proscenium,
  scoreCard,
  slicePicture,
  stage,
  stuffed,
  TABLE,
  table,
} from './magicShow';

/** The curtain's x scale when it is open, and the swipe that takes 1 off that scale. */
const CURTAIN = { open: 0.2, swipe: 330 };
/**
 * Keeps the guide hand to the lower right of a clue, so that it does not cover its middle.
 */
const HAND_OFFSET = { x: 30, y: -30 };
/** After `passed` seconds the cake is beyond his hat. */
const MISS = { flight: 1000, seconds: 0.9, passed: 0.45 };
const BURP = 1328;
/**
 * The hat's index in the touch nodes, rings and clue tips alike.
 */
const UNDER_HAT = 1;
/**
 * Where the hat comes down; the x is the one Minnow stands at.
 */
const ON_MINNOW = { x: 240, y: 20, scale: 0.8 };

/** The Great Fibs makes a cake vanish. Minnow knows where it went, and sends another after it. */
export class vantu_kel_level_story01_29 extends vantu_kel_level_storytemp {
  GameUI01_29_01!: Node;
  g1_curtain!: Node;

  GameUI01_29_02!: Node;
  /** The crumbs on the bow tie and the slice under the hat. */
  g2_touchNodes!: Node[];
  /**
   * Rings and tips run parallel to `g2_touchNodes`: index i means the same clue in all three.
   */
  g2_circleEffs = needsAll(CircleEff);
  g2_clueTips = needsAll(ClueTips);
  guideHand!: Node;
  flyingHat!: Node;
  private findItemNum = 0;

  GameUI01_29_03!: Node;
  /** The cake that Minnow throws. */
  g3_item!: Node;
  g3_startPoint!: Node;
  g3_behitPoint!: Node;
  /** Over his hat and at his feet. */
  g3_begitFailPoints!: Node[];
  g3_cream!: Node;
  takeAim = needs(TakeAim);
  xiuAudioClip!: Sound;
  behitAudioClip!: Sound;

  /**
   * The curtain is closed only up to the first stage, since later ones begin after it was opened.
   * What belongs to a single game is hidden until that game shows it. The cake goes back to its
   * start and is set upright, because a throw leaves it far off and turned by 80 degrees.
   */
  override resetView() {
    this.g1_curtain.scaleX = this.storyGame.step <= 1 ? 1 : CURTAIN.open;
    for (const thing of [this.takeAim.node, ...this.g2_touchNodes, this.guideHand]) thing.active = false;
    placeInWorld(this.g3_item, this.g3_startPoint.toWorld());
    this.g3_item.angle = 0;
  }

  // ---- 1: the curtain is stuck

  initEventGame01_29_01() {
    const curtain = this.g1_curtain;
    this.touch(curtain, {
      move: touch => {
        // A swipe to the right narrows the curtain, which is anchored at its right edge: 33 units
        // take off 0.1. A swipe to the left widens it again, up to 1. Opening it from 1 to 0.2
        // takes 264 units.
        const scale = Math.min(1, curtain.scaleX - touch.delta.x / CURTAIN.swipe);
        // Overshoot is held just under the open mark, so 0.15 becomes 0.199. The test below looks
        // at `scale` itself, and exactly 0.2 counts as open.
        curtain.scaleX = scale < CURTAIN.open ? 0.199 : scale;
        if (scale > CURTAIN.open) return;
        // Stops listening first, or the rest of the same swipe would win again.
        this.stopListening(curtain);
        this.winWithMark();
      },
    });
  }

  // ---- 2: two clues

  initEventGame01_29_02() {
    // Starts from zero so that the stage can be played again.
    this.findItemNum = 0;
    this.guideHand.active = true;
    const fibs = this.storyGame.roles[2]!;
    this.remark(fibs, BURP, fibs, { below: true });
    this.pointAt(0);
    for (const [i, spot] of this.g2_touchNodes.entries()) {
      spot.active = true;
      this.g2_clueTips[i]!.showDefaultState();
      this.onTap(spot, () => this.findClue(i));
    }
  }

  private pointAt(clue: number) {
    placeInWorld(this.guideHand, point.add(this.g2_touchNodes[clue]!.toWorld(), HAND_OFFSET));
  }

  /**
   * The spot is switched off before anything else, so a clue cannot be counted twice. Ring, tip,
   * sound and the magician's sweat follow for either clue, and the hat flies only for its own.
   */
  private async findClue(i: number) {
    this.g2_touchNodes[i]!.active = false;
    this.g2_circleEffs[i]!.showEffect();
    this.g2_clueTips[i]!.showFoundState();
    this.storyGame.playStarSound();
    this.storyGame.runAnim('role3', 'anim_face_sweat_125');
    if (i === UNDER_HAT) this.liftHat();
    // The first find makes the count 1 and sends the hand to the other clue: 1 - 0 is 1, and 1 - 1
    // is 0. The second makes it 2 and goes on to the win. The subtraction works for two clues
    // only.
    if (++this.findItemNum < this.g2_touchNodes.length) return this.pointAt(1 - i);
    this.guideHand.active = false;
    await this.winWithMark();
    // The rings go only after the win has been awaited, so they stay visible until then.
    for (const ring of this.g2_circleEffs) ring.node.active = false;
  }

  /**
   * The outfit loses its hat at the moment the loose one appears, so it seems to be the same hat.
   * It rises while turning to -200 degrees, then drops onto Minnow at -360, a full turn, and so
   * lands upright.
   */
  private liftHat() {
    this.storyGame.setSkin('role3', hatless);
    this.flyingHat.active = true;
    tween(this.flyingHat)
      .to(0.3, { x: 100, y: 290, angle: -200 }, smooth)
      .to(0.3, { ...ON_MINNOW, angle: -360 }, cubicIn);
  }

  // ---- 3: the cake comes back

  initEventGame01_29_03() {
    // Both callbacks are set before the tap is connected, so no throw can find them missing.
    const { takeAim } = this;
    takeAim.node.active = true;
    takeAim.init();
    takeAim.onGreenRangeCallBack = () => this.hit();
    takeAim.onRedRangeCallBack = () => this.miss();
    // The whole background takes the tap. It is looked up by its exact name, so renaming that node
    // breaks the throw.
    this.onTap(this.node.find('Scene（场景）/background（背景）')!, () => this.throwCake());
  }

  /**
   * The arm goes up at once, the shot falls after 0.1 seconds and the arm is down again at 0.3.
   * The needle moves on before the shot, which is why the range given to `takeAim` is drawn in by
   * `LAG` at both ends.
   */
  private throwCake() {
    this.isInGame = false;
    this.storyGame.runAnim('role1', 'anim_hand_tropie01_101');
    this.after(0.1, () => {
      this.takeAim.shoot();
      audio.effect(this.xiuAudioClip);
    });
    this.after(0.3, () => this.storyGame.runAnim('role1', 'anim_hand_stand01_101'));
  }

  /** Sends the cake off, cream first, and returns the way from it to a node. */
  private launchAt(target: Node) {
    const { g3_item: flying, g3_startPoint: start } = this;
    this.takeAim.node.active = false;
    Object.assign(flying, { active: true, angle: 80 });
    placeInWorld(flying, start.toWorld());
    // A difference of world points that the callers add to the cake's own position. This holds as
    // long as the cake's parent is neither scaled nor turned.
    return point.sub(target.toWorld(), start.toWorld());
  }

  private async miss() {
    const { storyGame, g3_item: flying } = this;
    // An angle beyond the upper end of the range means a throw at his feet, and anything else here
    // goes over his hat. He jumps over the low one and ducks under the high one.
    const isLow = this.takeAim.aimNode.angle > HIT_ANGLES.to;
    const way = this.launchAt(this.g3_begitFailPoints[isLow ? 1 : 0]!);
    // Keeps the direction but stretches the way to 1000, so the cake flies on past its target.
    // Over the hat, (-165, 480) is about 508 long and becomes roughly (-325, 946).
    const flight = point.times(way, MISS.flight / Math.hypot(way.x, way.y));
    // he lets the cake fly past
    storyGame.runAnim('role3', `anim_action_${isLow ? 'jump' : 'sit'}_125`, 'anim_face_laugh_125');
    // He speaks almost at once when the cake is low, but waits for a high one to pass his hat.
    this.after(isLow ? 0.1 : MISS.passed, () => storyGame.say(isLow ? 1502 : 1462, storyGame.roles[2]!));
    await tween(flying).to(MISS.seconds, point.add(flying.position, flight)).done();
    flying.active = false;
    storyGame.runAnim('role1', 'anim_face_sweat_101');
    // not `replayStage`: here the panel stays up
    await storyGame.showWrong();
    await storyGame.regame();
  }

  /**
   * The win is decided before the flight, while the cake is still on its way. Unlike in `miss`,
   * the way is not stretched, so the cake stops at his face, where it is hidden and the splat
   * takes its place. Half a second later he faints and the mark appears.
   */
  private async hit() {
    const { storyGame, g3_item: flying, g3_cream: cream } = this;
    const [minnow, , fibs] = storyGame.roles;
    this.decideWin();
    const way = this.launchAt(this.g3_behitPoint);
    await tween(flying).to(0.3, point.add(flying.position, way)).done();
    audio.effect(this.behitAudioClip);
    flying.active = false;
    // The splat leaves the front layer and becomes a child of this part of his skeleton, so it
    // moves along when he faints.
    fibs!.get(Skeleton)!.part('tilt')!.addChild(cream).active = true;
    storyGame.runAnim('role3', ...poseNames('underatk', 125));
    this.after(0.5, () => {
      storyGame.runAnim('role3', ...poseNames('faint', 125));
      storyGame.runAnim('role1', 'anim_face_proud_101', 'anim_hand_cheer01_101', 'anim_hand_cheer02_101');
      storyGame.say(1193, minnow!);
      this.winWithMark();
    });
  }
}

/**
 * The order fixes the numbers used in the class: `roles[0]` and 'role1' are Minnow, `roles[2]` and
 * 'role3' the magician.
 */
const [minnow, swipe, fibs] = cast('minnow', 'swipe', 'fibs');

/**
 * Cake and empty plate share this place, so nothing jumps when one replaces the other.
 */
const ON_TABLE = { x: TABLE.x, y: TABLE.top + 4, scale: 0.95 };
const wholeCake = cake('cake', ON_TABLE);
const emptyPlate = node(
  'empty plate',
  { ...ON_TABLE, active: false },
  shape('plate', { y: 10, width: 240, height: 22 }, { fill: white, line: ink, radius: 11 }),
  ...[-50, -14, 40].map(x => crumb(x, 26, 18, '#F7C67C')),
);
const flyingCrumbs = particles(
  'flying crumbs',
  'water',
  { x: TABLE.x, y: 40, active: false },
  { startColor: '#F7C67C', endColor: '#F2637E', during: 0.8, speed: 640 },
);
/**
 * Listed from back to front. Swipe is behind the table, the cloth covers table, cake and magician,
 * and the frame comes last to hide the curtain's edges. Minnow is not in the list and so is no
 * part of this stack.
 */
const theatre = node(
  'theatre',
  {},
  ...[stage, swipe.node, table, wholeCake, emptyPlate, fibs.node, flyingCrumbs, cloth, curtain, proscenium],
);

/**
 * Both spots fit the magician as the second stage places him, at x -70 and size 1.2. If he moves
 * there, they must move too.
 */
const BOW_TIE = { x: -70, y: -112 };
const HAT = { x: -84, y: 165 };
/**
 * The pivot lies a fifth of the way up the picture, hence a start 60 lower than the middle of the
 * spot.
 */
const flyingHat = picture('flying hat', hatPicture('top'), { x: HAT.x, y: HAT.y - 60, anchorY: 0.2, active: false });
const g2_touchNodes = [node('bow tie', square(BOW_TIE.x, BOW_TIE.y, 170)), node('his hat', square(HAT.x, HAT.y, 170))];
const g2_circleEffs = [BOW_TIE, HAT].map(({ x, y }, i) => foundRing(`ring ${i}`, square(x, y, 165)));
const g2_clueTips = [crumbsPicture, slicePicture].map((clue, i) =>
  clueTip(`clue ${i}`, clue, { x: 150 + i * 140, y: 310 }),
);
const hand = guideHand('guide clue', {});

/**
 * The waiting cake, the start of the throw and the aim all sit here, so the cake leaves from where
 * it was held.
 */
const PAW = { x: 105, y: -150 };
const FACE = { x: -205, y: 0 };
const nextCake = picture('next cake', nextCakePicture, { ...PAW, active: false });
const g3_startPoint = node('start', PAW);
const g3_behitPoint = node('at his nose', FACE);
/**
 * The order counts: `miss` takes index 0 for a high throw and 1 for a low one.
 */
const g3_begitFailPoints = [node('over his hat', { x: -60, y: 330 }), node('at his feet', { x: FACE.x, y: -330 })];
const cream = picture('splat', creamPicture(), { y: 90, active: false });
/** The needle swings on for so many degrees between the tap and the throw. */
const LAG = 8.5;
/** Turned so that the green part lies on the magician's face; whoever taps while the needle is on it hits. */
const aim = takeAim('take aim', { ...PAW, angle: -41, scale: 1.15 }, undefined, {
  from: HIT_ANGLES.from + LAG,
  to: HIT_ANGLES.to - LAG,
});

const FIBS = [FACE.x, -390] as const;
const MINNOW = [240, -445] as const;
const BEHIND_TABLE = [60, -290] as const;
/**
 * Used when he eats the cake and again at the start of both later stages, so that each can begin
 * on its own with the plate empty.
 */
const eaten = together(hides(wholeCake), shows(emptyPlate));

/**
 * In the first stage the outfit changes while the cloth is still up, and only then does he step
 * back and the cloth fly off. In the second, spots, rings and tips go into the panel, above the
 * theatre.
 */
export default story(vantu_kel_level_story01_29, {
  cast: [minnow, swipe, fibs],
  own: {
    g1_curtain: curtain,
    g2_touchNodes,
    g2_circleEffs,
    g2_clueTips,
    guideHand: hand,
    flyingHat,
    g3_item: nextCake,
    g3_startPoint,
    g3_behitPoint,
    g3_begitFailPoints,
    g3_cream: cream,
    takeAim: aim,
    xiuAudioClip: soundOf('swish'),
    behitAudioClip: soundOf('bonk'),
  },
  props: [dove],
  front: [flyingHat, aim, nextCake, cream, g3_startPoint, g3_behitPoint, ...g3_begitFailPoints],
  imgRight: [rightMark({ x: -20, y: 330 })],
  imgWrongs: [wrongMark({ y: 80 })],
  stages: {
    '01_29_01': {
      from: 0,
      scene: theatre,
      there: [
        fibs.at(...FIBS, { skin: 'magician', feels: 'proud', hands: 'spread' }),
        swipe.at(...BEHIND_TABLE, { size: 0.75, feels: 'happy' }),
        minnow.at(...MINNOW, { size: 0.9, does: 'clap' }),
      ],
      before: [
        sound('clap'),
        together(fibs.says(1186), wait(3)),
        sound('bonk'),
        together(minnow.does('stand'), moves(curtain, { angle: 1.5 }, 0.1)),
        moves(curtain, { angle: 0 }, 0.2),
        minnow.says(1187, 'think'),
      ],
      asks: '滑动物件',
      guides: [guideHand('guide curtain', { x: -270, y: -80 }, [330, 0])],
      after: [
        together(fibs.feels('love'), minnow.feels('standard'), moves(cloth, { scaleY: 1 }, 0.3, backOut)),
        fibs.moves({ x: TABLE.x, y: -400 }, 0.3),
        together(sound('munching'), shows(flyingCrumbs), fibs.does('eat'), minnow.feels('surprise')),
        ...[5, -5, 5, -5, 0].map(angle => moves(cloth, { angle }, 0.18)),
        together(eaten, fibs.wears(stuffed), fibs.does('stand'), fibs.feels('chew'), fibs.hands('spread')),
        fibs.moves({ x: FIBS[0], y: FIBS[1] }, 0.3),
        together(moves(cloth, { y: 500, angle: 40, opacity: 0 }, 0.4), swipe.does('clap'), fibs.says(1188)),
      ],
    },
    '01_29_02': {
      from: 13.51,
      scene: theatre,
      there: [
        eaten,
        fibs.at(-70, -440, { skin: stuffed, size: 1.2, feels: 'whistle', hands: 'hips' }),
        moves(dove, { x: -300 }),
        minnow.at(...MINNOW, { size: 0.9 }),
      ],
      before: [minnow.says(1189, 'sly', { below: true })],
      asks: '寻找线索',
      isRiddle: false,
      panel: [...g2_touchNodes, ...g2_circleEffs, ...g2_clueTips],
      guides: [hand],
      after: [together(fibs.hands('fan', 'hips'), minnow.feels('bored')), fibs.says(1190, 'sweat', { below: true })],
    },
    '01_29_03': {
      from: 22.01,
      scene: theatre,
      there: [eaten, fibs.at(...FIBS, { skin: stuffed, hands: 'hips' }), minnow.at(...MINNOW, { size: 0.9 })],
      before: [
        together(
          fibs.says(1191, 'proud'),
          inTurn(
            wait(0.8),
            together(minnow.hands('point', 'hips'), minnow.feels('sly'), shows(nextCake), sound('gasp')),
            fibs.feels('surprise'),
            wait(1.3),
          ),
        ),
      ],
      asks: '点击发射',
      guides: [guideHand('guide throw', { x: 130, y: -235 })],
      after: [
        together(fibs.does('eat'), fibs.feels('yum'), minnow.feels('laugh'), sound('clap')),
        together(fibs.says(1192), inTurn(wait(0.8), moves(scoreCard, { scale: 1 }, 0.3, backOut))),
      ],
    },
  },
});

/**
 * The drag of 280 is a little more than the 264 that the curtain needs. The throw waits for the
 * needle and then taps the background.
 */
export const solve = {
  1: [drag([-250, -80], { by: [280, 0] })],
  2: [tap('bow tie'), tap('his hat')],
  3: [until(field('takeAim.isOnTarget')), tap([0, 200])],
};
/**
 * Half a second after being on target the needle has moved on, so the throw misses. The last pause
 * outlasts the 0.1 seconds before the shot and the 0.9 of the flight.
 */
export const wrong = { 3: [until(field('takeAim.isOnTarget')), pause(0.5), tap([0, 200]), pause(1.2)] };
