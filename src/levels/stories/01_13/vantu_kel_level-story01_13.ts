/*
 * Runs a stage won by drawing one stroke that touches both a paw and a halter. The pen's callbacks
 * report the start, moves and end of a stroke; checkPos gathers the ends touched and cancels a
 * stroke that strays, and the end callback wins if both were reached. The set of touched ends and
 * the validity flag describe the current stroke. The nodes below the class supply the dotted hint,
 * the ends, the pen and two ready-made cords, which take over from the player's drawing once it
 * succeeds.
 */
import { DrawGraphics } from '#drawing';
import { Drawing, type Node, needs, node, type Point, part, point, Skeleton, shape, type Touch } from '#engine';
import { outfitOf, ownOutfit } from '#puppet';
import { beckoning, coral, guideHand, ink, square, WINDOW } from '#scenery';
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
import { booth, coins, counter, kennel, melted, pasture, poster, STALL } from './dogSale';

/** How near the lead must come to a paw or a halter. */
const NEAR = 50;
/** The stroke may be this much further from either end than the ends are from each other. */
const STRAY = 200;

/** A pedigree poodle, rather tall for one: she won't move without a lead. */
export class vantu_kel_level_story01_13 extends vantu_kel_level_storytemp {
  GameUI01_13_01!: Node;
  drawGraphics = needs(DrawGraphics);
  /** Both ends of the lead. */
  gamePosNodes!: Node[];
  spAnimal = needs(Skeleton);
  line!: Node;
  /** What the player has drawn. */
  rope!: Node;

  /** Which ends the stroke has touched. */
  private isTouchLinePoints = new Set<Node>();
  /** False once the stroke has strayed too far. */
  private canWinGame2 = false;

  override onLoad() {
    super.onLoad();
    const { drawGraphics } = this;
    drawGraphics.onDrawStartCallBack = touch => this.onDrawStartCallBack(touch);
    drawGraphics.onDrawMoveCallBack = touch => this.onDrawMoveCallBack(touch);
    drawGraphics.onDrawEndCallBack = () => this.onDrawEndCallBack();
  }

  /**
   * Puts the play parts away; the stage's init turns the pen and the dotted line on.
   */
  override resetView() {
    this.drawGraphics.clear();
    this.drawGraphics.canDraw = false;
    this.line.active = this.rope.active = false;
  }

  initEventGame01_13_01() {
    this.drawGraphics.clear();
    this.drawGraphics.canDraw = true;
    this.line.active = true;
  }

  /**
   * Begins afresh, so the ends can't be collected over two strokes. The first point is checked
   * too, since a stroke may well begin on an end.
   */
  onDrawStartCallBack(touch: Touch) {
    this.isTouchLinePoints.clear();
    this.canWinGame2 = true;
    this.checkPos(touch);
  }

  onDrawMoveCallBack(touch: Touch) {
    this.checkPos(touch);
  }

  onDrawEndCallBack() {
    // With a set, neither direction nor repeated touches matter. The stroke needn't stop on an
    // end, only have touched both; a strayed one has an empty set and fails.
    if (this.isTouchLinePoints.size === this.gamePosNodes.length && this.isInGame) this.lead();
  }

  private checkPos(touch: Touch) {
    if (!this.canWinGame2) return;
    const at = this.storyGame.inStory(touch);
    const ends = this.gamePosNodes.map(end => [end, end.toWorld()] as const);
    // The ends lie about 350 apart, so with STRAY the limit is about 550 from either.
    const tooFar = point.distance(ends[0]![1], ends[1]![1]) + STRAY;
    for (const [end, place] of ends) {
      const distance = point.distance(place, at);
      if (distance > tooFar) {
        // Dropping the flag as well as the touches makes straying final until the next stroke;
        // otherwise coming back over both ends would still win.
        this.canWinGame2 = false;
        this.isTouchLinePoints.clear();
        return;
      }
      if (distance < NEAR) this.isTouchLinePoints.add(end);
    }
  }

  /**
   * Stops the pen, then swaps the drawing for the prepared rope, which belongs to the story's
   * front nodes and so isn't hidden with the panel.
   */
  private lead() {
    const { storyGame, drawGraphics } = this;
    drawGraphics.canDraw = false;
    this.spAnimal.set(0, 'anim_action_beholded_111', true);
    storyGame.runAnim('role1', ...poseNames('holdalpaca', 101), '_fade0-0');
    this.line.active = this.GameUI01_13_01.active = false;
    this.rope.active = true;
    this.winStage({ chime: true, resumeAfter: 1 });
  }
}

const [minnow, fibs, curly] = cast('minnow', 'fibs', 'curly');

const PAW = { x: -144, y: -258 };
const HALTER = { x: 200, y: -195 };

// ---- the lead

/** A point of the lead, which sags between paw and halter. */
const onLead = (share: number): Point => {
  const { x, y } = point.between(PAW, HALTER, share);
  // The sag is 0 at both ends and 220 * 0.5 * 0.5 = 55 halfway.
  return { x, y: y - 220 * share * (1 - share) };
};
/**
 * The shares run from 0.15 to 0.85, which keeps the dots off the rings at the ends.
 */
const dots = Array.from({ length: 8 }, (_, i) => {
  const { x, y } = onLead((i + 1.5) / 10);
  return shape(`dot ${i}`, square(x, y, 22), { form: 'circle', fill: coral, line: ink, lineWidth: 5 });
});
const line = node('line', { active: false }, ...dots);
const gamePosNodes = [PAW, HALTER].map(({ x, y }, i) =>
  shape(`end ${i}`, square(x, y, 74), { form: 'circle', line: coral, lineWidth: 12 }, beckoning(0.2, 1)),
);
const area = node('area', WINDOW);
const pen = node(
  'rope',
  {},
  part(Drawing, { lineWidth: 15, lineColor: '#E2384D' }),
  part(DrawGraphics, { touchNode: area }),
);
/** The lead between two points, with an outline. */
const cord = (name: string, from: Point, to: Point, sag: number) => {
  // At i = 6 the divisor 36 cancels 6 * 6, so sag is the exact drop in the middle; at 0 and 12 it
  // vanishes.
  const points = Array.from({ length: 13 }, (_, i) => {
    const { x, y } = point.between(from, to, i / 12);
    return { x, y: y - (sag * i * (12 - i)) / 36 };
  });
  return node(
    name,
    { active: false },
    shape('edge', {}, { form: 'line', points, line: ink, lineWidth: 24 }),
    shape('cord', {}, { form: 'line', points, line: '#E2384D', lineWidth: 13 }),
  );
};
const rope = cord('taut', { x: -104, y: -235 }, { x: 205, y: -140 }, 50);
/**
 * The ending scales rope by 0.18 and shifts it by 168, which takes its ends from -104 and 205 to
 * about 149 and 205. That is the span of this loop, so one can be swapped for the other without a
 * jump.
 */
const loop = cord('loose', { x: 150, y: -235 }, { x: 205, y: -140 }, 90);
const guide = guideHand('guide', PAW, [HALTER.x - PAW.x, HALTER.y - PAW.y]);

/**
 * Fibs is listed between booth and counter so that he stands in front of the posts and behind the
 * planks.
 */
const meadow = node('meadow', {}, pasture, poster, booth, fibs.node, counter, coins, melted);
const groomed = ownOutfit('poodleCut', { ...outfitOf('wool'), hat: 'hairBow', accessory: 'lashes' });

export default story(vantu_kel_level_story01_13, {
  cast: [minnow, fibs, curly],
  own: {
    drawGraphics: pen,
    gamePosNodes,
    spAnimal: curly.node,
    line,
    rope,
  },
  front: [kennel, rope, loop],
  imgRight: [],
  stages: {
    '01_13_01': {
      from: 0,
      scene: meadow,
      there: [
        curly.at(510, -460, { size: 1.05, skin: groomed, opacity: 0 }),
        minnow.at(-230, -460, { size: 0.88, zIndex: 1 }),
        fibs.at(STALL.x - 20, STALL.y, { size: 0.7 }),
      ],
      before: [
        together(fibs.says(1068, 'happy'), curly.moves({ opacity: 255 }, 0.2), curly.walksTo(210)),
        curly.turnsTo('left'),
        minnow.says(1069, 'think', { below: true }),
        curly.does('sit'),
        sound('bonk'),
        minnow.hands('holdthing'),
        wait(0.4),
      ],
      asks: '画线牵引',
      panel: [line, ...gamePosNodes, area, pen],
      guides: [guide],
      after: [
        together(
          inTurn(
            together(minnow.runsTo(35, 0.5), moves(rope, { x: 168, scaleX: 0.18 }, 0.5)),
            together(moves(rope, { opacity: 0 }), shows(loop)),
            minnow.does('holdalpaca'),
            minnow.feels('love'),
          ),
          minnow.says(1070, undefined, { below: true }),
        ),
        together(
          curly.says(1071, 'happy'),
          inTurn(
            together(fibs.hands('hold'), shows(coins)),
            wait(0.9),
            together(
              shows(melted),
              moves(melted, { scaleX: 1, scaleY: 1 }, 0.7),
              moves(coins, { scaleY: 0.2 }, 0.7),
              fibs.feels('surprise'),
            ),
          ),
        ),
        together(hides(coins), fibs.feels('cry'), sound('gasp')),
        wait(0.8),
      ],
    },
  },
});

export const solve = { 1: [drag('end 0', { to: 'end 1' })] };
/**
 * The first stroke never gets near the halter. The second does, but only after passing more than
 * 550 from the paw, which has already cancelled it.
 */
export const wrong = { 1: [drag('end 0', { to: [-150, 0] }), drag('end 0', { through: [[-280, 640]], to: 'end 1' })] };
