/*
 * Plays a pipe puzzle drawn as a street map: pieces are turned until the start, piece 6, is joined
 * to the goal, piece 2, and a rider then travels the path found. The class keeps colours, remarks
 * and rider in step with the PipleGame part, which reports a change of direction through onTurn; a
 * filled pathList means the puzzle is solved. From there, tweens on this.node lead through ride to
 * storyGame.resume, which hands control back to the script. Below the class, the same town table
 * that feeds the puzzle also draws the map, followed by the two places and the stage script.
 */
import {
  type Color,
  type Easing,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  part,
  pic,
  picture,
  point,
  pop,
  quintOut,
  shape,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { type Openings, PipleGame } from '#pipes';
import { animals, tailPicture } from '#puppet';
import { coral, guideHand, ink, sky, square, sun, swaying, white } from '#scenery';
import { tap } from '#solving';
import {
  card,
  cast,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { bakery } from '../sets/bakery';
import { cake } from '../sets/cake';
import { awning, board, outside, panes, place } from '../sets/places';
import { knob } from '../sets/props';

/**
 * These numbers are the keys of both pipleData and edges. They run counter-clockwise, so a quarter
 * turn is a step of one, modulo 4.
 */
const [UP, LEFT, DOWN, RIGHT] = [0, 1, 2, 3] as const;
type Way = typeof UP | typeof LEFT | typeof DOWN | typeof RIGHT;
/** Where each piece of the town has a road, from the top left on. */
const town: Way[][] = [[], [UP, LEFT], [UP, LEFT, RIGHT], [], [LEFT, RIGHT], [], [UP, RIGHT], [UP, LEFT], []];

/** The piece with the duck. */
const POND = 3;

/** The first cake to deliver, and a town whose streets are all mixed up. */
export class vantu_kel_level_story01_05 extends vantu_kel_level_storytemp {
  GameUI01_05_01!: Node;
  pipleGame = needs(PipleGame);
  /** The first one rides along the road. */
  icons!: Node[];
  uiFrame!: Node;
  private readonly startPos = 6;
  private readonly endPos = 2;

  override onLoad() {
    super.onLoad();
    const { pipleGame, startPos, endPos } = this;
    // Turns each list into a record of open sides: [UP, LEFT] becomes { 0: 1, 1: 1 }, and a piece
    // without a road becomes an empty record.
    const pipleData = town.map(ways => Object.fromEntries(ways.map(way => [way, 1])) as Openings);
    pipleGame.init({ pipleData, startPos, endPos });
    pipleGame.onPipleDirChangeCallBack = () => this.onTurn();
    // A piece is built with its grey and its golden road both present, so this first pass is
    // needed to leave just one of them showing.
    this.updateAllPipleSprite();
  }

  override onEnterGame(stage: string) {
    this.resetView();
    super.onEnterGame(stage);
  }

  override resetView() {
    const { pipleGame, GameUI01_05_01: panel } = this;
    // The pauses after a win and the last steps of ride run on this.node. Without this stop, a
    // ride begun before the reset could still resume the story. The rider's own tween is stopped
    // too, before moveIconToIndexPos starts a new one below.
    this.node.stopTweens();
    this.icons[0]!.stopTweens();
    panel.scale = 1;
    // onTurn takes a filled pathList for a win, so no path may be left over from an earlier round.
    pipleGame.pathList = [];
    pipleGame.resetPiple();
    this.moveIconToIndexPos(this.startPos);
    this.updateAllPipleSprite();
    panel.active = false;
  }

  protected override showPanel(panel: Node) {
    super.showPanel(panel);
    // The card starts at nothing and pops up after a short wait; the scale is set after the super
    // call, so the card is already shrunk when the wait begins.
    this.uiFrame.scale = 0;
    tween(this.uiFrame).wait(0.3).to(0.3, { scale: 1 }, pop);
  }

  initEventGame01_05_01() {
    const { pipleGame, storyGame } = this;
    const pond = pipleGame.piples[POND]!;
    pipleGame.isGame = true;
    this.touch(pond, { start: () => storyGame.say(1313, pond, { below: true }) });
  }

  /** Colours the roads golden that are connected to the bakery. */
  updateAllPipleSprite() {
    const { connectRelation, piples } = this.pipleGame;
    // The start is not put in by hand. It gets in only when a connected neighbour leads back to
    // it, so piece 6 is golden just while its road joins another one. The set also ends the
    // recursion where roads form a loop.
    const reached = new Set<number>();
    const visit = (piece: number) => {
      for (const next of connectRelation.get(piece) ?? []) {
        if (reached.has(next)) continue;
        reached.add(next);
        visit(next);
      }
    };
    visit(this.startPos);
    for (const [i, piece] of piples.entries()) {
      const [plain, golden] = [piece.child('sp0'), piece.child('sp1')];
      // Pieces without a road have neither child, hence the two checks.
      if (plain) plain.active = !reached.has(i);
      if (golden) golden.active = reached.has(i);
    }
  }

  /**
   * The rider and the pieces have different parents, so the piece's place goes through world
   * coordinates into those of the rider's parent. The promise settles when the tween is done,
   * which ride relies on to go piece by piece.
   */
  moveIconToIndexPos(piece: number, animated = true): Promise<void> {
    const icon = this.icons[0]!;
    const { x, y } = icon.parent!.fromWorld(this.pipleGame.piples[piece]!.toWorld());
    return tween(icon)
      .to(animated ? 0.2 : 0, { x, y })
      .done();
  }

  private onTurn() {
    const { pipleGame, storyGame } = this;
    const golden = pipleGame.piples[this.startPos]!.child('sp1')!;
    // Has to be read before updateAllPipleSprite changes it: the remark below is for the turn that
    // cuts the start off, not for each turn made while it is cut off.
    const hadRoad = golden.active;
    storyGame.playClickSound();
    this.updateAllPipleSprite();
    if (hadRoad && !golden.active) storyGame.say(1315, this.icons[0]!, { below: true });
    if (!pipleGame.pathList.length) return;
    // From here on the round is decided: isGame goes off before the pauses, so that it is no
    // longer set while the mark is shown and the rider travels.
    pipleGame.isGame = false;
    this.decideWin();
    storyGame.say(1031, pipleGame.piples[this.endPos]!);
    tween(this.node)
      .wait(1)
      .call(() => storyGame.showImgRight())
      .wait(1)
      .call(() => this.ride());
  }

  /**
   * Takes one piece off the end of pathList, moves there and calls itself again, until the list is
   * empty; then the panel shrinks and the story goes on. The list therefore has to hold the next
   * stop last and the goal first, and it is used up by the ride.
   */
  private ride() {
    const next = this.pipleGame.pathList.pop();
    // Compared with undefined because 0 is a valid piece number and would count as false.
    if (next !== undefined) return void this.moveIconToIndexPos(next).then(() => this.ride());
    tween(this.node)
      .wait(1)
      .call(() => void this.shrinkPanel(this.GameUI01_05_01))
      .wait(0.5)
      .call(() => this.storyGame.resume());
  }
}

const [minnow, bun, radish] = cast('minnow', 'bun', 'radish');

// ---- the map

const CELL = 180;
/**
 * Piece 4 is the middle of the map and y grows upwards: piece 6 lies at (-180, -180) and piece 2
 * at (180, 180).
 */
const cellAt = (i: number): Point => ({ x: ((i % 3) - 1) * CELL, y: (1 - Math.floor(i / 3)) * CELL });
const edges: Record<Way, Point> = {
  [UP]: { x: 0, y: CELL / 2 },
  [LEFT]: { x: -CELL / 2, y: 0 },
  [DOWN]: { x: 0, y: -CELL / 2 },
  [RIGHT]: { x: CELL / 2, y: 0 },
};

/** The points of a road from one side of a piece to another, curved through its middle. */
function bend(from: Point, to: Point): Point[] {
  return Array.from({ length: 9 }, (_, i) => {
    const t = i / 8;
    // A quadratic curve whose control point is the piece's middle, (0, 0), so its term drops out.
    // From UP (0, 90) to LEFT (-90, 0) the halfway point is (-22.5, 22.5); from LEFT to RIGHT it
    // is the middle itself, and the road is straight.
    return { x: from.x * (1 - t) ** 2 + to.x * t * t, y: from.y * (1 - t) ** 2 + to.y * t * t };
  });
}
/** The outline of a band along a road, cut off square at the piece's sides so that neighbours join. */
function band(middle: Point[], width: number): Point[] {
  const side = (sign: number) =>
    middle.map((p, i) => {
      const [before, after] = [middle[i - 1], middle[i + 1]];
      // Inside the line, the direction comes from the two neighbours. An end has just one, and a
      // chord would be slanted there on a curve, so the direction straight across the piece's side
      // is used: inwards at the first point, outwards at the last.
      const along = before && after ? point.sub(after, before) : point.times(p, before ? 1 : -1);
      return point.add(p, point.times(point.turned(point.unit(along), 90), (sign * width) / 2));
    });
  // The second side runs backwards, so that the points go once around the band instead of crossing
  // over.
  return [...side(1), ...side(-1).reverse()];
}
function road(name: string, ways: Way[], fill: Color) {
  // All branches start from the first way: [UP, LEFT, RIGHT] is drawn as UP to LEFT and UP to
  // RIGHT.
  const [first, ...rest] = ways.map(way => edges[way]);
  const lines = rest.map(to => bend(first!, to));
  const lay = (what: string, color: Color, width: number) =>
    lines.map((line, i) => shape(`${what} ${i}`, {}, { form: 'polygon', points: band(line, width), fill: color }));
  // Each layer is laid for all branches before the next one, so the edge of one branch can't cut
  // across the surface of another. The widths 72 and 60 leave 6 of ink on either side.
  return node(name, {}, ...lay('edge', ink, 72), ...lay('road', fill, 60), ...lay('middle', white, 6));
}
/**
 * The ground is 8 smaller than its cell, but the roads reach the cell's full 90 from the middle
 * and so bridge the gaps. The child names sp0 and sp1 are the ones updateAllPipleSprite looks up.
 */
const pieces = town.map((ways, i) =>
  shape(
    `${i}`,
    { ...cellAt(i), width: CELL - 8, height: CELL - 8 },
    { fill: ways.length ? '#B9E58D' : '#9AD36B', radius: 26 },
    ...(ways.length ? [road('sp0', ways, '#B3ADB8'), road('sp1', ways, sun)] : []),
  ),
);

/**
 * These pictures are laid beside the streets node and not inside the pieces, so they are not bound
 * to a piece that turns.
 */
const onMap = (i: number, icon: Picture, size: number, dx = 0, dy = 0) => {
  const { x, y } = cellAt(i);
  return picture(`${icon.name} ${i}`, icon, square(x + dx, y + dy, size));
};
const pond = (i: number) =>
  shape(`pond ${i}`, { ...cellAt(i), width: 136, height: 104 }, { form: 'circle', fill: sky, line: ink });
/**
 * Drawn at the cell of startPos; the two have to be changed together.
 */
const rider = node(
  'rider',
  cellAt(6),
  picture('cargo', 'croissant', square(-48, -34, 76)),
  picture('scooter', 'kick-scooter', { ...square(0, -8, 96), scaleX: -1 }),
  picture('cat', 'cat-face', square(-4, 34, 70)),
);
const guide = guideHand('guide', { x: 20, y: -40 });
const streets = node('streets', {}, part(PipleGame, { piples: pieces }), ...pieces);
const uiFrame = card(
  { y: -20, width: 600, height: 600 },
  streets,
  onMap(0, pic('deciduous-tree'), 120, -24, 10),
  onMap(0, pic('deciduous-tree'), 90, 40, -20),
  pond(POND),
  onMap(POND, pic('duck'), 76),
  onMap(5, pic('evergreen-tree'), 120, -24, 10),
  onMap(5, pic('tulip'), 70, 44, -30),
  pond(8),
  onMap(8, pic('lotus'), 76),
  onMap(2, pic('house-with-garden'), 120, 0, -8),
  rider,
);

// ---- the way there

const shop = outside('street', { floor: '#D8CAB6' }, bakery());
const scooter = picture('scooter', 'kick-scooter', { x: -190, y: -300, width: 290, height: 290, scaleX: -1 });
/** Moves Minnow together with her scooter. */
const rides = (x: number, seconds = 0, easing?: Easing) =>
  together(moves(minnow.node, { x }, seconds, easing), moves(scooter, { x }, seconds, easing));

const DOOR = { x: -180, y: 35, width: 260, height: 530 };
/**
 * Lies exactly over the hall, which has the same DOOR measures, so hiding it is enough to open the
 * house.
 */
const door = board('door', DOOR, '#7FB56A', picture('carrot', 'carrot', square(0, 120, 130)), knob(96, -20));
/** A clue for the next story: Swipe's, behind the bush. */
const tail = picture(
  'tail',
  tailPicture(animals.raccoon),
  { x: 30, y: -196, scaleX: -0.6, scaleY: 0.6, anchorX: 0.85, anchorY: 0.26 },
  swaying(9, 1.1),
);
const home = place(
  'home',
  { wall: '#FBD3DC', stripes: '#F8C8D3', floor: '#C9B79C' },
  shape('hall', DOOR, { fill: '#FFF1C9', line: ink, radius: 16 }),
  door,
  shape('step', { x: -180, y: -246, width: 330, height: 36 }, { fill: '#E5D5BA', line: ink, radius: 12 }),
  panes({ x: 190, y: 150, width: 220, height: 230 }, picture('plant', 'tulip', square(0, -40, 140))),
  awning({ x: -180, y: 340, width: 360 }, '#7FB56A'),
  tail,
  picture('bush', 'potted-plant', square(0, -140, 200)),
);
/** Low enough that the bush doesn't fill the bite, nor grow out of the cake. */
const box = node(
  'box',
  { x: 0, y: -400, active: false },
  board('inside', { y: 30, width: 300, height: 50 }, '#B98A58'),
  cake('cake', { y: 6, width: 290, height: 212 }, 0.62),
  board('front', { y: -26, width: 320, height: 92 }, '#DDB27A'),
  shape('ribbon', { y: -26, width: 34, height: 92 }, { fill: coral, line: ink }),
);
const lid = board('lid', { x: 0, y: -320, width: 340, height: 60, active: false }, '#DDB27A');

/**
 * The stage has two places but one scene: home is a prop that is hidden at first and shown after
 * the puzzle. While it appears, Minnow and the scooter are set to x 560 without any time passing,
 * and then ride in from the right. The lid is a prop apart from the box so that it can fly off
 * alone.
 */
export default story(vantu_kel_level_story01_05, {
  cast: [minnow, bun, radish],
  props: [home],
  front: [scooter, box, lid],
  own: { pipleGame: streets, icons: [rider], uiFrame },
  imgRight: [rightMark({ x: 288, y: -318 })],
  stages: {
    '01_05_01': {
      from: 0,
      scene: shop,
      there: [hides(home), minnow.at(-190), bun.at(200, undefined, { hands: 'holdbox' }), rides(-560)],
      before: [
        rides(-190, 0.6, quintOut),
        bun.says(1029, 'happy'),
        bun.hands('stand'),
        minnow.hands('holdbox'),
        minnow.says(1030, 'think'),
      ],
      asks: '连通道路',
      panel: [uiFrame],
      guides: [guide],
      after: [
        shows(home),
        bun.moves({ opacity: 0 }, 0),
        minnow.at(560, undefined, { looks: 'left', hands: 'holdbox' }),
        moves(scooter, { scaleX: 1 }),
        rides(560),
        together(rides(230, 0.4, quintOut), hides(door), sound('door'), radish.at(-195, -400, { feels: 'happy' })),
        minnow.hands('stand'),
        shows(box, lid),
        together(
          inTurn(wait(0.2), radish.says(1032, 'surprise')),
          inTurn(wait(1.6), moves(tail, { x: -30, scaleX: -0.2 }, 0.15)),
          moves(scooter, { x: 330 }, 0.2),
          inTurn(
            wait(0.2),
            // on edge, it flies up and away between their faces
            together(
              moves(lid, { x: 20, y: 1100, angle: -90 }, 0.45),
              inTurn(wait(0.25), together(minnow.feels('surprise'), sound('gasp'))),
            ),
          ),
        ),
      ],
    },
  },
});

/**
 * Piece 4 turned once runs up and down, and piece 1 turned twice opens down and right. That gives
 * the way 6, 7, 4, 1, 2.
 */
export const solve = { 1: [tap('4'), tap('1'), tap('1')] };
