/*
 * Plays a story in three puzzles: pushing two biscuit halves together, setting a stopped clock,
 * and tracing a ring. The class handles the player's part, while the story object below ties its
 * fields to the kitchen's pieces and lists the scripted steps around each puzzle. Each init method
 * listens for one puzzle's gesture, and the solution shows its result and ends in winWithMark.
 * Play alters the halves and the clock hand, so resetView sets them again.
 */
import { DrawGraphisCom, tracing } from '#drawing';
import { type Node, needs, node, type Point, picture, point, shape, smooth, tween } from '#engine';
import { follow } from '#gestures';
import { guideHand, ink, square } from '#scenery';
import { drag, stroke, tap } from '#solving';
import { cast, hides, moves, SOUNDS, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { LogUtils } from '../../../frame/log/LogUtils';
import {
  clock,
  cup,
  dish,
  drops,
  forTwo,
  halves,
  kitchen,
  needle,
  pot,
  RING,
  SEAT,
  seedling,
  sunflower,
  TOP,
  table,
  teapot,
} from './kitchen';

/** Between the middles of the halves when their cut edges touch. */
const TOUCHING = 80;
/** The minute hand's angle on the 3. */
const QUARTER = -90;

/** Quarter past three: best flatmates for ever, until somebody looks closely at the biscuits. */
export class vantu_kel_level_story01_33 extends vantu_kel_level_storytemp {
  GameUI01_33_01!: Node;
  g1_harfLoves!: Node[];
  g1_guideHand!: Node;

  GameUI01_33_02!: Node;
  g2_clock!: Node;
  g2_clockNeedle!: Node;

  GameUI01_33_03!: Node;
  drawCom = needs(DrawGraphisCom);
  g3_guide!: Node;
  g3_ring!: Node;

  private homes: Point[] = [];

  override onLoad() {
    super.onLoad();
    // Keeps where the halves lie before any drag, for resetView to return to.
    this.homes = this.g1_harfLoves.map(half => half.position);
  }

  override onEnterGame(stage: string) {
    LogUtils.log('eeeeeeee');
    super.onEnterGame(stage);
  }

  /** A story that begins later finds the clock set. */
  override resetView() {
    for (const [i, half] of this.g1_harfLoves.entries())
      Object.assign(half, { active: true, position: this.homes[i]! });
    // Only from step 3 on is the clock puzzle behind the player, so steps 1 and 2 start with the
    // hand on the 12.
    this.g2_clockNeedle.angle = this.storyGame.step > 2 ? QUARTER : 0;
  }

  // ---- 1: half a heart each

  initEventGame01_33_01() {
    LogUtils.log('initEventGame01_33_01');
    const { g1_harfLoves: halves, g1_guideHand } = this;
    for (const [i, half] of halves.entries()) {
      // With two halves, 1 - i is the index of the partner.
      const other = halves[1 - i]!;
      this.touch(half, {
        start: () => void (g1_guideHand.active = false),
        move: touch => {
          // The movement of the held half is taken off the partner, so the two approach each other
          // at the same pace whichever one is dragged.
          other.x -= follow(half, touch, { axis: 'x' }).x;
          this.joinHalves();
        },
      });
    }
  }

  /**
   * Runs on each move and does nothing while the halves are in order and at least 150 apart. They
   * start 400 apart and both move, so a drag of 126 is enough: 400 - 252 = 148. Comparing the x
   * values catches a quick drag that carries one half past the other.
   */
  private joinHalves() {
    const [left, right] = this.g1_harfLoves as [Node, Node];
    if (left.x < right.x && point.distance(left.position, right.position) >= 150) return;
    // The win is settled and listening ended before the tweens begin, so that a further move can't
    // start them twice.
    this.decideWin();
    this.stopListening(left, right);
    const middle = (left.x + right.x) / 2;
    // Each half stops 40 from the shared middle, which leaves the 80 between them at which the cut
    // edges meet.
    tween(left).to(0.3, { x: middle - TOUCHING / 2 });
    tween(right)
      .to(0.3, { x: middle + TOUCHING / 2 })
      .call(() => this.after(1, () => this.eatHeart()));
  }

  /**
   * Runs a second after the halves have met, so the whole heart is seen before it vanishes.
   */
  private eatHeart() {
    const { g1_harfLoves, storyGame } = this;
    for (const half of g1_harfLoves) half.active = false;
    for (const role of ['role1', 'role2']) storyGame.runAnim(role, 'anim_face_chew_0');
    storyGame.playSound(SOUNDS.munching);
    this.winWithMark();
  }

  // ---- 2: the clock has stopped

  initEventGame01_33_02() {
    this.onTap(this.g2_clock, () => {
      this.decideWin();
      // A tween still running on the hand would pull against the one to the 3.
      this.g2_clockNeedle.stopTweens();
      tween(this.g2_clockNeedle)
        .to(0.3, { angle: QUARTER })
        .call(() => this.winWithMark());
    });
  }

  // ---- 3: a ring of friendship

  initEventGame01_33_03() {
    this.trace(this.drawCom, () => this.onG3SucCallBack());
  }

  /**
   * Swaps the player's drawing and its guide for the finished ring biscuit, which has the same
   * centre at RING.y.
   */
  private onG3SucCallBack() {
    const { storyGame, drawCom, g3_ring, g3_guide } = this;
    g3_ring.active = true;
    drawCom.node.active = g3_guide.active = false;
    storyGame.playStarSound();
    storyGame.runAnim('role1', 'anim_face_think_101', 'anim_hand_kneel301_101', 'anim_hand_kneel302_101');
    storyGame.say(1223, storyGame.roles[0]!);
    this.winWithMark();
  }
}

const [minnow, fibs] = cast('minnow', 'fibs');

/**
 * The points lie 15 degrees apart, clockwise from the top; the last is at -345, so the first isn't
 * repeated.
 */
const circle = Array.from({ length: 24 }, (_, i) => point.turned({ x: 0, y: RING.radius }, -15 * i));
const icing = tracing('tracing', { x: 0, y: RING.y }, circle, { lineWidth: 34, lineColor: '#FF8FA8' });
const ring = picture('ring', 'ring-biscuit', { ...square(0, RING.y, 305), active: false });
const crumbs = node(
  'crumbs',
  { active: false },
  ...[
    [150, -262],
    [182, -242],
    [176, -284],
    [214, -258],
    [244, -236],
    [270, -256],
  ].map(([x, y], i) =>
    shape(`crumb ${i}`, { x, y, width: 20, height: 16 }, { form: 'circle', fill: '#E9B06A', line: ink, lineWidth: 4 }),
  ),
);

const g1_guideHand = guideHand('guide', { x: -170, y: TOP }, [130, 0]);
const g2_guide = guideHand('guide clock', { x: 70, y: 110 });

/**
 * In front, the pot follows seedling and sunflower so that it hides their feet, and ring and
 * crumbs follow the dish they lie on.
 */
export default story(vantu_kel_level_story01_33, {
  cast: [minnow, fibs],
  own: {
    g1_harfLoves: halves,
    g1_guideHand,
    g2_clock: clock,
    g2_clockNeedle: needle,

    drawCom: icing.figure,
    g3_guide: icing.guide,
    g3_ring: ring,
  },
  front: [table, forTwo, dish, teapot, cup, seedling, sunflower, pot, drops, ring, crumbs],
  stages: {
    '01_33_01': {
      from: 0,
      scene: kitchen,
      there: [minnow.at(-235, SEAT), fibs.at(235, SEAT), shows(forTwo), hides(seedling, pot, dish)],
      before: [minnow.feels('happy'), fibs.says(1218, 'happy')],
      asks: '合并爱心',
      guides: [g1_guideHand],
      after: [
        minnow.feels('happy'),
        fibs.says(1219, 'happy'),
        minnow.hands('wave', 'stand'),
        fibs.leavesTo('right', { runs: true }),
      ],
    },
    '01_33_02': {
      from: 6.51,
      scene: kitchen,
      there: [minnow.at(-250, SEAT), hides(dish, cup)],
      before: [
        sound('timeGoesBy'),
        wait(0.4),
        minnow.feels('sleep'),
        wait(0.8),
        minnow.feels('standard'),
        minnow.hands('point', 'stand'),
        moves(teapot, { x: -45, y: -85, angle: -25 }, 0.3, smooth),
        shows(drops),
        moves(seedling, { scale: 1.6 }, 0.8),
        together(hides(seedling, drops), shows(sunflower), sound('gasp')),
        together(moves(teapot, { x: -95, y: -190, angle: 0 }, 0.3), minnow.hands('stand')),
        minnow.says(1220, 'surprise', { below: true }),
      ],
      asks: '调整分针',
      guides: [g2_guide],
      after: [
        minnow.feels('standard'),
        fibs.comesFrom('right', [245, SEAT], 0.9),
        sound('munching'),
        fibs.says(1221, 'sly'),
      ],
    },
    '01_33_03': {
      from: 19.01,
      scene: kitchen,
      there: [minnow.at(-250, SEAT), fibs.at(250, SEAT), hides(seedling, pot, teapot, cup)],
      before: [minnow.says(1222, 'happy'), fibs.feels('love')],
      asks: '画出戒指',
      panel: [icing.figure],
      guides: [icing.guide],
      after: [shows(crumbs), together(minnow.does('sniff', 0.6), fibs.says(1224, 'afraid')), minnow.says(1225, 'sly')],
    },
  },
});

/**
 * Moving half 0 by 140 moves its partner by 140 too, so the gap shrinks from 400 to 120, under the
 * limit of 150.
 */
export const solve = {
  1: [drag('half 0', { by: [140, 0] })],
  2: [tap('clock')],
  3: [stroke(...icing.way)],
};
