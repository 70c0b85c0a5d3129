/*
 * Runs a story of four puzzles: join two swans, put on a ring, move Pokey beside Radish and pull
 * out a wire. The class holds the touch play: each `initEventGame` method sets up the drags and
 * remarks of its stage and ends in `winStage`. The `story` call at the end holds the scripts
 * played before and after each puzzle and hands its nodes to the class fields through `own`.
 * Places that must outlast a stage are kept in static fields, and `resetView` reads them to set up
 * the stage at hand.
 */
import {
  backOut,
  burst,
  type Node,
  node,
  type Point,
  particles,
  picture,
  point,
  shape,
  smooth,
  type Touch,
  type Tween,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { animals, headPicture } from '#puppet';
import { beckoning, glow, guideHand, ink, sky, square, swaying } from '#scenery';
import { drag } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  later,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { concert, din, rope, SPEAKER, spotlights, touchNode, tune, WIRE } from './concert';
import { lake, lakeAtDusk, lakeAtNight } from './lake';
import {
  archLights,
  COUPLE,
  corners,
  farTune,
  flash,
  g3_guide,
  IN_PHOTO,
  LATE,
  photographer,
  roseArch,
  SIDE,
  snapshot,
} from './photo';
import { chick, closeUp, finger, g2_guide, nest, paw, ring, ringDown, ringDownLayer, web } from './ring';

/** From one swan of the heart to the other. */
const APART = 140;

/** The swan lake proposal: swans, a ring, a photo, and a song that somebody must stop. */
export class vantu_kel_level_story01_15 extends vantu_kel_level_storytemp {
  /** Where the swans have been joined; each later stage is a fresh copy of the story and finds them there. */
  static item0Spos: Point | null = null;
  /**
   * Set together with `item0Spos` in `showHeart`. While it is null, the right swan stays where it
   * stands in later stages.
   */
  static item1Spos: Point | null = null;

  GameUI01_15_01!: Node;
  /** The swans, and the ring. */
  items!: Node[];
  loveEffNode!: Node;
  g1_img_love!: Node;

  GameUI01_15_02!: Node;
  g2_hand!: Node;
  /** The half of the ring that goes behind the finger. */
  g2_ringDown!: Node;
  g2_ringDownLayer!: Node;

  GameUI01_15_03!: Node;
  photographer!: Node;
  frameCorners!: Node[];

  GameUI01_15_04!: Node;
  g4_touchNode!: Node;
  /** The wire; its height is how far it has been pulled out. */
  g4_rope!: Node;

  /**
   * In the order of `items`: left swan, right swan, ring. `resetView` and the reach of each swan's
   * drag are worked out from it.
   */
  private itemStartPos: Point[] = [];
  /**
   * The way from the back half of the ring to the front half. Both start at the same point of the
   * paw, so it is zero unless one of them is placed elsewhere.
   */
  private ringOffset: Point = { x: 0, y: 0 };

  override onLoad() {
    super.onLoad();
    // Must happen before anything is dragged, or a moved place would count as the start.
    this.itemStartPos = this.items.map(item => item.position);
    this.ringOffset = point.sub(this.items[2]!.position, this.g2_ringDown.position);
  }

  /**
   * Stage 1 sends the swans home, and later stages put them together as a heart. The wire is wound
   * back to its resting length in the stages before the fourth.
   */
  override resetView() {
    const { item0Spos, item1Spos } = vantu_kel_level_story01_15;
    const { step } = this.storyGame;
    const [left, right] = this.items;
    if (step < 4) this.stretch(WIRE.rest);
    if (step > 1) {
      if (item1Spos) right!.position = item1Spos;
      // Without a stored place the left swan goes beside the right one: with that at its first x
      // of 160, the left one lands at 20.
      left!.position = item0Spos ?? { x: right!.x - APART, y: right!.y };
    } else for (const i of [0, 1]) this.items[i]!.position = this.itemStartPos[i]!;
    // Makes the swans face each other again, since `turnAway` leaves them flipped.
    for (const swan of [left!, right!]) swan.scaleX = swan === left ? 1 : -1;
  }

  // ---- 1: two swans are half a heart each

  initEventGame01_15_01() {
    this.leadSwan(0, { x: [-100, 200], y: [-200, 100] });
    this.leadSwan(1, { x: [-200, 100], y: [-100, 100] });
  }

  /**
   * Lets one swan be dragged within `reach`, which is measured from its home and not from the
   * middle of the screen. The left swan, at home at x -200, may go from -300 to 0.
   */
  private leadSwan(i: 0 | 1, reach: Record<'x' | 'y', [number, number]>) {
    const [swan, other] = [this.items[i]!, this.items[1 - i]!];
    const home = this.itemStartPos[i]!;
    // Worked out at each call, because the other swan can be dragged too and the goal moves with
    // it. With the left swan at home, the right one belongs at -200 + 140 = -60.
    const target = () => ({ x: other.x + (i ? APART : -APART), y: other.y });
    this.bring(swan, {
      x: [home.x + reach.x[0], home.x + reach.x[1]],
      y: [home.y + reach.y[0], home.y + reach.y[1]],
      // Being within 100 of the goal is enough; the short tween below closes the rest of the gap.
      isThere: () => point.distance(swan.position, target()) < 100,
      arrived: () => {
        this.decideWin();
        // The other swan must hold still now, or the goal would shift while this one glides to it.
        this.stopListening(other);
        tween(swan)
          .to(0.2, target())
          .call(() => this.showHeart());
      },
    });
  }

  /**
   * Runs after the glide, so the places it stores for later stages are the final ones. The stage
   * is won once the heart has grown and faded for a second.
   */
  private showHeart() {
    const { g1_img_love: heart, loveEffNode } = this;
    const [left, right] = this.items.map(item => item.position);
    vantu_kel_level_story01_15.item0Spos = left!;
    vantu_kel_level_story01_15.item1Spos = right!;
    heart.position = loveEffNode.position = point.between(left!, right!, 0.5);
    // A tween still running on the heart would fight the fresh values set next.
    heart.stopTweens();
    Object.assign(heart, { active: true, scale: 1, opacity: 255 });
    tween(heart)
      .to(1, { scale: 3, opacity: 0 })
      .call(() => {
        loveEffNode.active = true;
        this.winStage();
      });
  }

  /** Swans keep work and love apart. */
  turnAway() {
    if (this.storyGame.isJump) return;
    this.loveEffNode.active = false;
    // Leaves out the third item, the ring.
    for (const swan of this.items.slice(0, 2)) {
      // The facing doubles as the direction: the left swan (1) moves 45 to the left and the right
      // one (-1) 45 to the right, and both turn their backs.
      const side = swan.scaleX;
      tween(swan).to(0.3, { x: swan.x - 45 * side, scaleX: -side });
    }
  }

  // ---- 2: the ring goes up and down only

  initEventGame01_15_02() {
    const ring = this.items[2]!;
    this.g2_ringDown.active = true;
    // Equal ends for x pin the ring to its column, so a sideways drag leaves it in place. It
    // starts at y 340 and the finger's place is y 170, so it counts as put on once it is below
    // 270.
    this.bring(ring, {
      home: 0,
      x: [ring.x, ring.x],
      y: [140, 353],
      isThere: () => point.distance(ring.position, this.g2_hand.position) < 100,
      arrived: () => this.putOn(ring),
      move: () => this.followRing(),
      returned: () => this.followRing(),
    });
  }

  /**
   * The back half is not a child of the ring, so each change of the ring's place needs this call,
   * including its return after a miss.
   */
  private followRing() {
    this.g2_ringDown.position = point.sub(this.items[2]!.position, this.ringOffset);
  }

  private putOn(ring: Node) {
    const { g2_hand, g2_ringDown, g2_ringDownLayer } = this;
    ring.position = g2_hand.position;
    // The layer has no offset inside the paw, so the same coordinates hold after the move and
    // `followRing` still fits. The layer lies below the finger, which keeps this half behind it.
    g2_ringDownLayer.addChild(g2_ringDown);
    this.followRing();
    burst(ring.parent!, 'hearts', ring.position);
    for (const role of ['role1', 'role2']) this.storyGame.runAnim(role, 'anim_face_happy_0');
    this.winStage({ markAfter: 0.5, resumeAfter: 1.5 });
  }

  // ---- 3: closer together, please

  initEventGame01_15_03() {
    const [radish, pokey, minnow, fibs] = this.storyGame.roles;
    // Pokey's place beside the bride: with Radish at x 280 it is 130. He is near enough within
    // 150, so on her level anywhere right of -20 counts.
    const target = { x: radish!.x - SIDE, y: radish!.y };
    const isThere = () => point.distance(pokey!.position, target) < 150;
    let isNear = false;
    let from = pokey!.position;
    const [spot, size] = [fibs!.position, fibs!.scaleY];
    /** How far Fibs has ducked behind Pokey: 0 to 1. */
    let ducked = 0;
    let ducking: Tween<Node> | null = null;
    // Puts Fibs between his own spot and a point 25 above Pokey's, according to `ducked`. Fully
    // ducked he has three quarters of his height, 0.525 instead of 0.7, and the sign of `scaleX`
    // keeps him facing the same way.
    const duck = () => {
      fibs!.position = point.between(spot, { x: pokey!.x, y: pokey!.y + 25 }, ducked);
      fibs!.scaleY = size * (1 - 0.25 * ducked);
      fibs!.scaleX = Math.sign(fibs!.scaleX) * fibs!.scaleY;
    };
    // Called for each movement of the drag, but faces change and Fibs starts to duck or rise just
    // when Pokey crosses the border of the near zone.
    const move = () => {
      if (isNear !== isThere()) {
        isNear = !isNear;
        // she says nothing of the fox while he is out of sight, and falls in love once Pokey has arrived
        this.storyGame.runAnim('role1', `anim_face_${isNear ? 'standard' : 'cross'}_0`);
        if (isNear) this.storyGame.hush();
        // Starts from where Fibs is now, so turning back halfway makes no jump. From 0.4 on the
        // way to 1, half of the time gives 0.4 + 0.6 * 0.5 = 0.7.
        const before = ducked;
        ducking?.stop();
        ducking = tween(fibs!).each(0.05, share => {
          ducked = before + (Number(isNear) - before) * share;
          duck();
        });
      }
      // Even without a crossing, a ducked Fibs has to follow Pokey as he is dragged.
      if (ducked) duck();
    };
    this.remark(radish!, 1354, radish, { gives: radish });
    for (const part of [this.photographer, ...this.frameCorners]) this.remark(part, 1499, this.photographer);
    // in front of everybody, so that nobody seems to hide him
    const complain = () => {
      // Within 100 of Radish sideways Fibs stands in front of her, so she complains; elsewhere he
      // does.
      const hidesBride = Math.abs(fibs!.x - radish!.x) < 100;
      this.storyGame.say(hidesBride ? 1506 : 1486, hidesBride ? radish! : fibs!);
    };
    this.carry(fibs!, complain, { front: true });
    for (const swan of this.items.slice(0, 2)) this.remark(swan, 1424);
    this.bring(pokey!, {
      y: [-434, 64],
      start: () => {
        // Remembered so that `missed` can tell a tap from a real drag.
        from = pokey!.position;
        pokey!.zIndex = 1;
        minnow!.zIndex = 2;
        // nobody hides the bride
        radish!.zIndex = 3;
      },
      move,
      // A move of less than 20 counts as a tap and Pokey answers. After a longer one Radish
      // speaks, with one line if he stopped right of his place and another if he stopped left of
      // it or level with it.
      missed: () => {
        if (point.distance(pokey!.position, from) < 20) this.storyGame.say(1428, pokey!);
        else this.storyGame.say(pokey!.x > radish!.x - SIDE ? 1425 : 1429, radish!);
      },
      isThere,
      arrived: () => {
        this.decideWin();
        // A duck still under way would go on changing `ducked` during the final glide, so it is
        // stopped and Fibs is set to fully hidden.
        ducking?.stop();
        ducked = 1;
        // From here on `from` is the drop point, the start of the glide to `target`, and no longer
        // the start of the drag.
        from = pokey!.position;
        tween(pokey!)
          .each(0.2, share => {
            pokey!.position = point.between(from, target, share);
            duck();
          })
          .call(() => this.winStage());
      },
    });
  }

  // ---- 4: pull the plug

  initEventGame01_15_04() {
    const singer = this.storyGame.roles[3]!;
    this.remark(singer, 1355, singer, { below: true });
    this.touch(this.g4_touchNode, {
      move: touch => this.pull(touch),
      lift: () => {
        // The check comes on letting go, so pulling far enough does not win by itself. A wire that
        // is too short keeps its length, and the next pull adds to it.
        if (this.g4_rope.height <= WIRE.enough) return;
        this.stopListening(this.g4_touchNode);
        this.storyGame.hush();
        this.winStage();
      },
    });
  }

  /**
   * Counts movement that goes both left and down and adds its full length: a step of (-3, -4)
   * makes the wire 5 longer. Other directions change nothing, so moving back does not shorten it.
   */
  private pull({ delta }: Touch) {
    if (delta.x < 0 && delta.y < 0) this.stretch(this.g4_rope.height + Math.hypot(delta.x, delta.y));
  }

  /**
   * Caps the length at `WIRE.most` and moves the rope's first child down by the same amount. That
   * child must stay first in the rope.
   */
  private stretch(length: number) {
    const rope = this.g4_rope;
    rope.height = Math.min(WIRE.most, length);
    rope.children[0]!.y = -rope.height;
  }
}

/**
 * The class reads `roles` in this order, so `roles[3]` is Fibs, while 'role1' and 'role2' are
 * Radish and Pokey. Changing the order here breaks those lookups.
 */
const [radish, pokey, minnow, fibs] = cast('radish', 'pokey', 'minnow', 'fibs');

/** Fibs gets into every photo. */
const BEHIND = { size: 0.7, zIndex: -1 };

// ---- 1: the swans

const ears = [0, 1].map(i =>
  picture(`wing ${i}`, 'swan-wing', { x: -22, y: 36, width: 176, height: 83, angle: 46, active: false }),
);
/**
 * The second swan is the first one mirrored, with a slightly different sway (2.5 against 2.2) so
 * that they do not move in step. The wing stays hidden until the last stage.
 */
const swan = (i: 0 | 1, x: number) =>
  node(
    `swan ${i}`,
    { x, y: -180, width: 240, height: 260, scaleX: i ? -1 : 1 },
    picture('swan', 'swan-in-love', square(0, 0, 300), swaying(1.5, 2.2 + i * 0.3)),
    ears[i]!,
  );
const swans = [swan(0, -200), swan(1, 160)];
const heart = picture('heart', 'red-heart', { width: 110, height: 110, active: false });
const loveEffNode = particles(
  'love',
  'hearts',
  { width: 160, active: false },
  { endless: true, amount: 9, lasts: 2, speed: 200 },
);
/** Who is on the phone. */
const caller = shape(
  'caller',
  { ...square(235, 30, 170), active: false },
  { form: 'circle', fill: sky, line: ink },
  picture('pokey', headPicture(animals.tortoise, 'happy'), square(0, -4, 136)),
);
const g1_guide = guideHand('guide swan', { x: 130, y: -150 }, [-210, 0]);

const g4_guide = guideHand('guide wire', { x: 100, y: -90 }, [-150, -150]);
const frog = node(
  'frog',
  { x: -215, y: -205, scale: 0 },
  shape('lily pad', { y: -62, width: 250, height: 66 }, { form: 'circle', fill: '#5FB05A', line: ink }),
  picture('lotus', 'lotus', square(92, -40, 74)),
  picture('face', 'frog', square(-10, 10, 170), beckoning(0.05, 1.4)),
);

const confetti = particles('confetti', 'confetti', { y: -300, width: 500, active: false });

/**
 * The order in `items` matters: the class takes 0 and 1 as the left and right swan and 2 as the
 * ring. Scripts must leave actors where the puzzle expects them: before the third one Radish
 * stands at `COUPLE` and Pokey at `LATE`, 396 short of his place. The concert waits at x 800 and
 * slides in together with Fibs, so their moves need the same distance and time.
 */
export default story(vantu_kel_level_story01_15, {
  cast: [radish, pokey, minnow, fibs],
  own: {
    items: [...swans, ring],
    loveEffNode,
    g1_img_love: heart,

    g2_hand: finger,
    g2_ringDown: ringDown,
    g2_ringDownLayer: ringDownLayer,

    photographer,
    frameCorners: corners,

    g4_touchNode: touchNode,
    g4_rope: rope,
  },
  props: [roseArch, archLights, ...swans.map(each => glow(each)), ...swans, frog, concert, closeUp],
  imgRight: [rightMark({ y: -130 })],
  front: [caller, chick, nest, web, farTune, heart, loveEffNode, confetti, photographer, snapshot, flash],
  stages: {
    '01_15_01': {
      from: 0,
      scene: lake,
      there: [minnow.at(-20), minnow.hands('phone', 'stand'), sound('phone')],
      before: [
        wait(0.4),
        shows(caller),
        voice(1076, caller),
        hides(caller),
        minnow.hands('catch', 'stand'),
        minnow.feels('happy'),
        wait(0.5),
        minnow.leavesTo('left', { runs: true }),
      ],
      asks: '拖动天鹅',
      isRiddle: true,
      guides: [g1_guide],
      after: [
        radish.comesFrom('right', 278, 0.6),
        radish.says(1077, 'love'),
        together(call('turnAway'), radish.feels('surprise')),
        voice(1387, swans[0]),
      ],
    },
    '01_15_02': {
      from: 6.01,
      scene: lake,
      there: [radish.at(190), radish.hands('phone', 'stand')],
      before: [
        radish.says(1078, 'think'),
        moves(caller, { x: -70, active: true }),
        voice(1079, caller),
        hides(caller),
        sound('timeGoesBy'),
        later(1, wait(0.2), shows(nest, web), radish.hands('stand'), radish.feels('sleep'), pokey.at(-170)),
        pokey.says(1080, 'happy'),
        together(shows(closeUp), hides(web), moves(nest, { x: 200, y: 5, scale: 1.4 })),
        radish.at(200, -690, { size: 1.45, feels: 'amazed' }),
        radish.hands('point', 'fallinlove'),
        pokey.at(-235, -660, { size: 0.9, feels: 'blush', hands: 'fallinlove' }),
      ],
      asks: '拖动戒指',
      panel: [paw],
      guides: [g2_guide],
      after: [
        together(hides(closeUp), moves(nest, { x: 190, y: 92, scale: 1 })),
        together(radish.at(190), pokey.at(-110, -400, { feels: 'love' })),
        together(
          radish.says(1081, 'love', { below: true }),
          inTurn(wait(1.8), sound('bubble'), moves(chick, { scale: 1 }, 0.3, backOut)),
        ),
        together(pokey.does('jump', 0.8), pokey.feels('love')),
      ],
    },
    '01_15_03': {
      from: 13.51,
      scene: lakeAtDusk,
      there: [
        shows(roseArch),
        shows(photographer),
        radish.at(COUPLE, -400, { ...IN_PHOTO, feels: 'happy' }),
        pokey.at(LATE, -400, IN_PHOTO),
        fibs.at(510, -385, BEHIND),
      ],
      before: [
        wait(0.2),
        together(pokey.says(1082), inTurn(wait(0.8), fibs.runsTo(COUPLE - SIDE - 4))),
        fibs.feels('wink'),
      ],
      aside: radish.says(1485, 'cross'),
      asks: '拖动角色',
      isRiddle: true,
      panel: corners,
      guides: [g3_guide],
      after: [
        pokey.at(COUPLE - SIDE, -400, { ...IN_PHOTO, looks: 'right' }),
        together(shows(archLights), pokey.feels('love'), radish.feels('love')),
        wait(0.2),
        moves(flash, { opacity: 255 }),
        sound('clap'),
        fibs.moves({ active: false }, 0),
        moves(flash, { opacity: 0 }, 0.5, smooth),
        hides(photographer),
        minnow.at(-235, -900, { ...IN_PHOTO, looks: 'right', feels: 'happy' }),
        together(
          shows(farTune),
          minnow.moves({ y: -475 }, 0.4),
          moves(snapshot, { scale: 0.95, angle: -6 }, 0.35, backOut),
        ),
        minnow.says(1083, 'think'),
      ],
    },
    '01_15_04': {
      from: 20.01,
      scene: lakeAtNight,
      there: [sound('music')],
      before: [
        wait(0.3),
        voice(1084),
        wait(0.4),
        shows(...ears),
        wait(2.9),
        moves(concert, { x: 800, active: true }),
        fibs.at(SPEAKER.x + 800, SPEAKER.top - 4, { size: 0.72, skin: 'starSuit', does: 'dance' }),
        fibs.hands('microphone', 'wave'),
        fibs.feels('kiss'),
        together(moves(concert, { x: 0 }, 0.4), fibs.moves({ x: SPEAKER.x }, 0.4)),
        minnow.comesFrom('left', [-235, -440], 0.6),
        minnow.says(1085, 'afraid'),
        minnow.hands('underatk'),
      ],
      asks: '拖动电线',
      panel: [touchNode],
      guides: [g4_guide],
      after: [
        sound('bonk'),
        hides(tune, din, spotlights, ...ears),
        moves(rope, { x: -60, y: -360, angle: -100 }, 0.3),
        together(minnow.does('stand'), fibs.does('stand'), fibs.feels('surprise')),
        wait(0.5),
        fibs.feels('sad'),
        // Minnow chases the concert off the pier, and the frog behind her gets his turn
        together(
          moves(concert, { x: 800 }, 0.7),
          moves(rope, { x: -1600 }, 0.7),
          fibs.moves({ x: SPEAKER.x + 800 }, 0.7),
          minnow.runsTo(600, 0.7),
          moves(frog, { scale: 1 }, 0.25, backOut),
        ),
        hides(concert, minnow.node, fibs.node),
        together(
          voice(1086, frog),
          inTurn(wait(0.9), together(radish.comesFrom('right', 285, 0.5), pokey.comesFrom('right', [95, -400], 0.8))),
        ),
        together(
          radish.says(1087, 'happy'),
          inTurn(
            wait(2),
            sound('clap'),
            shows(confetti),
            minnow.at(-225, -1200, { size: 0.85, looks: 'right', feels: 'laugh' }),
            fibs.at(-45, -1200, { size: 0.85, looks: 'right', feels: 'happy', skin: 'starSuit' }),
            together(minnow.moves({ y: -770 }, 0.3), fibs.moves({ y: -780 }, 0.3)),
            ...[radish, pokey, minnow, fibs].map(each => each.hands('clap')),
          ),
        ),
      ],
    },
  },
});

/**
 * Drags that win. The right swan goes from x 160 to -40, 20 from its goal of -60; the ring from y
 * 340 to exactly 170; Pokey by 280 - 150 + 266 = 396, right onto his place.
 */
export const solve = {
  1: [drag('swan 1', { by: [-200, 0] })],
  2: [drag('ring', { by: [0, -170] })],
  3: [drag('role2', { by: [COUPLE - SIDE - LATE, 0] })],
  4: [drag('pull', { by: [-180, -180] })],
};
/**
 * Drags that must not win: the left swan moves away from its partner, the ring cannot go sideways,
 * and Pokey ends farther left. The wire ignores a pull up and right, and the short pull down and
 * left adds about 85.
 */
export const wrong = {
  1: [drag('swan 0', { by: [-60, -60] })],
  2: [drag('ring', { by: [200, 0] })],
  3: [drag('role2', { by: [-60, 0] })],
  4: [drag('pull', { by: [150, 150] }), drag('pull', { by: [-60, -60] })],
};
