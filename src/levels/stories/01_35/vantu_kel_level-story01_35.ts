/*
 * Plays a chase in three drag puzzles: a peel that trips Swipe, a lid that uncovers a drain, and a
 * coat that disguises Minnow. All three go through putOnto, which measures the dragged thing
 * against a target, snaps it into place and then runs the puzzle's own ending. The peel and the
 * coat also have a spoken answer to a miss. Things listed in front don't belong to one scene, so
 * resetView and the there lists hide or restore them as each stage needs.
 */
import { backOut, type Node, node, type Point, point, smooth, tween } from '#engine';
import { rightMark } from '#level';
import { glow, guideHand } from '#scenery';
import { drag } from '#solving';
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
import {
  ballroom,
  beam,
  cake,
  costumeBox,
  cupcake,
  DRAIN,
  disguise,
  drainCorner,
  lid,
  lidEnd,
  oldTown,
  partyThings,
  peel,
  peelSpot,
  puffs,
  reveller,
  ring,
  ringsInTheSky,
  swimRing,
  trolley,
} from './chase';

const PEEL_REACH = 150;
const NOT_ME = 1331;
const TOO_FAST = 1332;
const WRONG_RING = 1364;
const LID_REACH = 180;
/** How far the cover can be pushed beyond the ends of its way. */
const LID_PLAY = 30;
const COAT_REACH = 180;
/** From Minnow's feet to where the coat belongs. */
const HIPS = { x: 0, y: 150 };
const FALL_SECONDS = 0.25;
const IN_HIS_PAW = { y: 5, angle: 0 };

/**
 * Giving an axis the same value twice holds the thing still along it.
 */
type Limits = Record<'x' | 'y', [from: number, to: number]>;
type Extras = Partial<Limits> & { missed?: () => void };

/** Swipe is only trying the wedding ring on. At a run. */
export class vantu_kel_level_story01_35 extends vantu_kel_level_storytemp {
  GameUI01_35_01!: Node;
  g1_banana!: Node;
  g1_bananaEndPosNode!: Node;

  GameUI01_35_02!: Node;
  g2_pit!: Node;
  g2_pitEndPosNode!: Node;

  GameUI01_35_03!: Node;
  g3_clothes!: Node;
  g3_box!: Node;
  swimRing!: Node;

  /** The ring in Swipe's paw, which flies up when he falls, and the dust that he kicks up. */
  signsOfFlight!: Node[];

  override resetView() {
    // The peel is a front piece rather than part of the first scene, and would otherwise stay in
    // view later.
    this.g1_banana.active = this.storyGame.step === 1;
    Object.assign(this.signsOfFlight[0]!, IN_HIS_PAW);
  }

  initEventGame01_35_01() {
    const [minnow, swipe] = this.storyGame.roles as [Node, Node];
    this.remark(swipe, TOO_FAST);
    // A peel let go near Minnow brings a protest from Minnow; elsewhere Swipe speaks. Dragged by
    // 150 from -220 it ends at -70, which is 165 from Minnow at -235, so Swipe answers.
    const missed = () => {
      if (Math.abs(this.g1_banana.x - minnow.x) < PEEL_REACH) this.storyGame.say(NOT_ME, minnow);
      else this.storyGame.say(TOO_FAST, swipe);
    };
    // The fall is made of two poses, and the puzzle is won only with the second, 0.25 seconds
    // later. The order in signsOfFlight matters here: ring first, then dust.
    const slips = () => {
      const [ring, dust] = this.signsOfFlight as [Node, Node];
      dust.active = false;
      // With x left alone the ring flies straight up; resetView brings its height and angle back.
      tween(ring).to(0.5, { y: 900, angle: 720 });
      this.storyGame.runAnim('role2', ...poseNames('lie1', 132, 'surprise'));
      this.after(FALL_SECONDS, () => {
        this.storyGame.runAnim('role2', ...poseNames('lie2', 132, 'faint'));
        this.winWithMark();
      });
    };
    this.putOnto(this.g1_banana, this.g1_bananaEndPosNode.position, PEEL_REACH, slips, { missed });
  }

  initEventGame01_35_02() {
    const { g2_pit: lid } = this;
    // putOnto compares this with the lid's own position, so the target has to be in the space of
    // the lid's parent.
    const end = this.g2_pitEndPosNode.toSpaceOf(lid.parent!);
    // an opening to the left would look just as right, so the cover hardly goes that way
    const rail: Limits = { x: [lid.x - LID_PLAY, end.x + LID_PLAY], y: [lid.y, lid.y] };
    // The lid starts 265 from its end, so a push of more than 85 wins. The rail lets x run from
    // -60 to 265 and keeps y fixed.
    this.putOnto(lid, end, LID_REACH, () => this.winWithMark(), rail);
    this.remark(this.storyGame.roles[0]!, 1337);
  }

  initEventGame01_35_03() {
    const { storyGame, g3_clothes: clothes } = this;
    // The roles keep the order of the cast; Swipe, the second, isn't needed here.
    const [minnow, , woof] = storyGame.roles as [Node, Node, Node];
    // The loose coat vanishes as the new skin appears, so it isn't seen twice.
    const wear = () => {
      clothes.active = this.g3_box.active = this.swimRing.active = false;
      storyGame.setSkin('role1', 'mafia');
      storyGame.runAnim('role3', 'anim_hand_holdbox01_133', 'anim_hand_stand02_133');
      storyGame.say(1236, minnow);
      this.winWithMark();
    };
    // Only a coat let go near Woof gets an answer; elsewhere the miss passes in silence.
    const missed = () => {
      if (Math.abs(clothes.x - woof.x) < COAT_REACH) storyGame.say(1338, woof);
    };
    // The target is worked out once, so Minnow must already have stopped walking. With the feet at
    // (240, -410) it is (240, -260), about 258 from where the coat starts.
    this.putOnto(clothes, point.add(minnow.toSpaceOf(clothes.parent!), HIPS), COAT_REACH, wear, { missed });
    this.remark(woof, 1338);
    // The swim ring is a decoy: it is given no target and leads only to a remark.
    this.carry(this.swimRing, () => storyGame.say(WRONG_RING, minnow));
  }

  /** Lets the player drag a thing, which snaps onto the target when it is let go within reach. */
  private putOnto(thing: Node, target: Point, reach: number, done: () => void, rules?: Extras) {
    // The rules are spread first, so a caller can't replace the two handlers below.
    this.bring(thing, {
      ...rules,
      isThere: () => point.distance(thing.position, target) < reach,
      arrived: () => {
        this.decideWin();
        // Snapped before the ending runs, so whatever that shows or hides starts with the thing
        // exactly in place.
        thing.position = target;
        done();
      },
    });
  }
}

const [minnow, swipe, woof] = cast('minnow', 'swipe', 'woof');

/**
 * Not a child of Swipe, so it has to be moved along with him: both go 590 to the right in 0.9
 * seconds.
 */
const heldRing = ring('held ring', { x: -350, ...IN_HIS_PAW });
/**
 * Waits unseen high up while the held ring flies to y 900, then comes down in its stead.
 */
const looseRing = ring('loose ring', { x: 200, y: 850, active: false });
/**
 * From (-220, -440) this way leads to (215, -435), exactly the peel spot.
 */
const guideToSpot = guideHand('guide', { x: -220, y: -440 }, [435, 5]);
const wardrobe = node('wardrobe', {}, glow(disguise), disguise, costumeBox, swimRing);

/**
 * The loose ring is used in two stages. The first ends by hiding it at x 620, so the second has to
 * make it active again and set it at x -450 before it can roll to the drain.
 */
export default story(vantu_kel_level_story01_35, {
  cast: [minnow, swipe, woof],
  own: {
    g1_banana: peel,
    g1_bananaEndPosNode: peelSpot,
    g2_pit: lid,
    g2_pitEndPosNode: lidEnd,
    g3_clothes: disguise,
    g3_box: costumeBox,
    swimRing,
    signsOfFlight: [heldRing, puffs],
  },
  front: [heldRing, ringsInTheSky, glow(peel), peel, wardrobe, trolley, cupcake, looseRing],
  imgRight: [rightMark({ x: -200, y: -520 })],
  stages: {
    '01_35_01': {
      from: 0,
      scene: node('old town', {}, oldTown, peelSpot, puffs),
      there: [
        minnow.at(-800, -300, { size: 0.8, does: 'run', feels: 'angry' }),
        swipe.at(-490, -400, { size: 0.9, does: 'run', feels: 'laugh' }),
        swipe.hands('raise', 'run'),
        hides(wardrobe),
      ],
      before: [
        together(swipe.moves({ x: 100 }, 0.9), moves(heldRing, { x: 240 }, 0.9), minnow.moves({ x: -235 }, 0.9)),
        shows(puffs),
        minnow.says(1230),
        swipe.says(1231),
      ],
      asks: '拖动蕉皮',
      isRiddle: true,
      guides: [guideToSpot],
      after: [
        together(shows(looseRing), minnow.does('stand'), minnow.feels('surprise')),
        together(moves(looseRing, { y: -450, angle: -360 }, 0.45), moves(ringsInTheSky, { scale: 1 }, 0.4, backOut)),
        sound('bonk'),
        together(
          inTurn(minnow.feels('afraid'), wait(0.3), minnow.leavesTo('right', { runs: true })),
          inTurn(
            moves(looseRing, { x: 230, y: -380 }, 0.2, smooth),
            moves(looseRing, { x: 260, y: -450 }, 0.2, smooth),
            moves(looseRing, { x: 620, angle: -900 }, 0.8),
            hides(looseRing),
          ),
        ),
        swipe.says(1232, 'love'),
      ],
    },
    '01_35_02': {
      from: 11.51,
      scene: node('drain', {}, drainCorner, lidEnd, glow(lid), lid),
      there: [hides(wardrobe, heldRing), moves(looseRing, { x: -450, y: DRAIN.y + 50, active: true })],
      before: [
        together(
          inTurn(
            moves(looseRing, { x: DRAIN.x, angle: -720 }, 1.1),
            moves(looseRing, { angle: -700 }, 0.2),
            moves(looseRing, { y: DRAIN.y, scale: 0 }, 0.25),
            sound('bin'),
          ),
          inTurn(wait(0.6), together(minnow.comesFrom('left', [-220, -320], 0.8), minnow.feels('afraid'))),
        ),
        minnow.says(1233, 'afraid'),
      ],
      asks: '拖动物件',
      guides: [guideHand('guide', DRAIN, [265, 0])],
      after: [
        together(sound('crowd'), moves(beam, { scaleY: 1 }, 0.3), minnow.feels('surprise')),
        together(
          moves(reveller, { x: 20, y: -150 }, 0.4, backOut),
          ...partyThings.map((thing, i) => moves(thing, { x: 60 + i * 110, y: 60 - i * 110, scale: 1 }, 0.8, backOut)),
        ),
        together(
          minnow.says(1234, 'amazed'),
          inTurn(wait(1.5), minnow.feels('surprise'), minnow.hands('point', 'stand')),
        ),
      ],
    },
    '01_35_03': {
      from: 25.51,
      scene: ballroom,
      there: [woof.at(-250, -410, { size: 0.9, feels: 'happy' }), hides(heldRing), minnow.at(400, -410, { size: 0.9 })],
      before: [sound('music'), minnow.walksTo(240), woof.says(1235)],
      asks: '拖动衣服',
      isRiddle: true,
      guides: [guideHand('guide', { x: -15, y: -220 }, [260, 0])],
      after: [
        shows(trolley, cupcake),
        together(
          ...[trolley, cupcake].map(thing => moves(thing, { x: -10 }, 0.35, smooth)),
          // behind the cupcake he puts his box away
          inTurn(wait(0.18), woof.hands('stand')),
        ),
        woof.hands('point', 'stand'),
        together(woof.says(1237, 'wink'), minnow.feels('amazed')),
        together(minnow.hands('holdthing', 'stand'), moves(cupcake, { x: 130, y: -220 }, 0.2)),
        // and so goes the evidence
        together(sound('munching'), moves(cake, { scale: 0 }, 0.2), moves(cupcake, { x: 150, y: -435 }, 0.2)),
        minnow.says(1382, 'chew'),
      ],
    },
  },
});

/**
 * The lid's target node lies 265 to the right at the same height, so this drag stays on the rail.
 */
export const solve = {
  1: [drag('peel', { to: 'peel spot' })],
  2: [drag('lid', { to: 'lid end' })],
  3: [drag('disguise', { to: 'role1' })],
};
/** Not far enough. */
export const wrong = {
  1: [drag('peel', { by: [150, 0] })],
  2: [drag('lid', { by: [50, 0] })],
  3: [drag('disguise', { by: [-150, 0] })],
};
