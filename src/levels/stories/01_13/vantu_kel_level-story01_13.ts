import { DrawGraphics } from '#drawing';
import {
  Drawing,
  type Node,
  needs,
  node,
  type Point,
  part,
  picture,
  point,
  Skeleton,
  shape,
  type Touch,
} from '#engine';
import { beckoning, coral, guideHand, ink, square, white } from '#scenery';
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
import { board, outside } from '../sets/places';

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

  /** Which ends the stroke has touched. */
  private isTouchLinePoints = new Set<Node>();
  /** False once the stroke has strayed too far. */
  private canWinGame2 = false;

  onLoad() {
    super.onLoad();
    const { drawGraphics } = this;
    drawGraphics.onDrawStartCallBack = touch => this.onDrawStartCallBack(touch);
    drawGraphics.onDrawMoveCallBack = touch => this.onDrawMoveCallBack(touch);
    drawGraphics.onDrawEndCallBack = () => this.onDrawEndCallBack();
  }

  resetView() {
    this.drawGraphics.clear();
    this.drawGraphics.canDraw = false;
    this.line.active = false;
  }

  initEventGame01_13_01() {
    this.drawGraphics.clear();
    this.drawGraphics.canDraw = true;
    this.line.active = true;
  }

  onDrawStartCallBack(touch: Touch) {
    this.isTouchLinePoints.clear();
    this.canWinGame2 = true;
    this.checkPos(touch);
  }

  onDrawMoveCallBack(touch: Touch) {
    this.checkPos(touch);
  }

  onDrawEndCallBack() {
    if (this.isTouchLinePoints.size === this.gamePosNodes.length && this.isInGame) this.lead();
  }

  private checkPos(touch: Touch) {
    if (!this.canWinGame2) return;
    const at = this.storyGame.inStory(touch);
    const ends = this.gamePosNodes.map(end => [end, end.toWorld()] as const);
    const tooFar = point.distance(ends[0]![1], ends[1]![1]) + STRAY;
    for (const [end, place] of ends) {
      const distance = point.distance(place, at);
      if (distance > tooFar) {
        this.canWinGame2 = false;
        this.isTouchLinePoints.clear();
        return;
      }
      if (distance < NEAR) this.isTouchLinePoints.add(end);
    }
  }

  private lead() {
    const { storyGame, drawGraphics } = this;
    drawGraphics.canDraw = false;
    this.spAnimal.set(0, 'anim_action_beholded_111', true);
    storyGame.runAnim('role1', ...poseNames('holdalpaca', 101), '_fade0-0');
    this.line.active = this.GameUI01_13_01.active = false;
    this.winStage({ chime: true, resumeAfter: 1 });
  }
}

const [minnow, fibs, curly] = cast('minnow', 'fibs', 'curly');

const PAW = { x: -182, y: -171 };
const HALTER = { x: 88, y: -176 };

// ---- the lead

/** A point of the lead, which sags between paw and halter. */
const onLead = (share: number): Point => {
  const { x, y } = point.between(PAW, HALTER, share);
  return { x, y: y - 220 * share * (1 - share) };
};
const dots = Array.from({ length: 8 }, (_, i) => {
  const { x, y } = onLead((i + 1.5) / 10);
  return shape(`dot ${i}`, square(x, y, 22), { form: 'circle', fill: coral, line: ink, lineWidth: 5 });
});
const line = node('line', { active: false }, ...dots);
const gamePosNodes = [PAW, HALTER].map(({ x, y }, i) =>
  shape(`end ${i}`, square(x, y, 74), { form: 'circle', line: coral, lineWidth: 12 }, beckoning(0.2, 1)),
);
const area = node('area', { width: 750, height: 1334 });
const pen = node(
  'rope',
  {},
  part(Drawing, { lineWidth: 15, lineColor: '#E2384D' }),
  part(DrawGraphics, { touchNode: area }),
);
const guide = guideHand('guide', PAW, [HALTER.x - PAW.x, HALTER.y - PAW.y]);

// ---- the meadow

const kennel = node(
  'kennel',
  { x: 262, y: -452 },
  board('wall', { width: 130, height: 110 }, '#E2705B'),
  shape('hole', { y: -14, width: 62, height: 82 }, { fill: ink, radius: 31 }),
  shape(
    'roof',
    { y: 50 },
    {
      form: 'polygon',
      points: [
        { x: -86, y: 0 },
        { x: 0, y: 66 },
        { x: 86, y: 0 },
      ],
      fill: '#8A5A3A',
      line: ink,
    },
  ),
);
const fence = [-1, 1].map(row => board(`rail ${row}`, { y: -165 + row * 34, width: 1700, height: 24 }, white));
const pickets = Array.from({ length: 17 }, (_, i) =>
  board(`picket ${i}`, { x: i * 100 - 800, y: -160, width: 34, height: 150 }, white),
);
const poster = board(
  'poster',
  { x: -62, y: 45, width: 180, height: 190, angle: -4 },
  white,
  picture('poodle', 'poodle', square(0, 0, 150)),
);
const coins = node(
  'coins',
  { x: 285, y: -150, active: false },
  ...[0, 1, 2].map(i => picture(`coin ${i}`, 'coin', square(0, i * 26, 92))),
);
const melted = picture('melted', 'melted-chocolate', { x: 285, y: -160, width: 190, height: 130, active: false });
const meadow = outside('meadow', {}, ...fence, ...pickets, poster);

export default story(vantu_kel_level_story01_13, {
  cast: [minnow, fibs, curly],
  own: {
    drawGraphics: pen,
    gamePosNodes,
    spAnimal: curly.node,
    line,
  },
  front: [kennel, coins, melted],
  imgRight: [],
  stages: {
    '01_13_01': {
      from: 0,
      scene: meadow,
      there: [
        curly.at(510, -400, { size: 0.9, opacity: 0 }),
        minnow.at(-280, -400, { zIndex: 1 }),
        fibs.at(285, -330, { size: 0.9 }),
      ],
      before: [
        together(fibs.says(1068, 'happy'), curly.moves({ opacity: 255 }, 0.2), curly.walksTo(95)),
        curly.turnsTo('left'),
        minnow.says(1069, 'think'),
        curly.does('sit'),
        sound('bonk'),
        minnow.hands('holdthing'),
        wait(0.4),
      ],
      asks: '画线牵引',
      panel: [line, ...gamePosNodes, area, pen],
      guides: [guide],
      after: [
        together(inTurn(minnow.runsTo(-82), minnow.does('holdalpaca'), minnow.feels('love')), minnow.says(1070)),
        together(curly.says(1071, 'happy'), inTurn(fibs.hands('hold'), shows(coins))),
        moves(coins, { scaleY: 0.5, y: -160 }, 0.3),
        together(hides(coins), shows(melted), fibs.feels('surprise'), sound('gasp')),
        wait(0.6),
      ],
    },
  },
});

export const solve = { 1: [drag('end 0', { to: 'end 1' })] };
export const wrong = { 1: [drag('end 0', { to: [-150, 0] }), drag('end 0', { through: [[-280, 640]], to: 'end 1' })] };
