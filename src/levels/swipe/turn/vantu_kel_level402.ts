/*
 * Runs a pipe puzzle on a grid of three by three. A tap turns one pipe a quarter, notes its
 * rotation in an array, and then the route is walked from the tap, filling pipes up to the first
 * wrong one. When the whole route is right, the level is won, water bursts from the spout and the
 * flower perks up. Cell order ties the parts together: the rotations, the right answers and the
 * solution use the same index.
 */
import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  overlap,
  type Picture,
  pic,
  pics,
  picture,
  point,
  Sprite,
  sound,
  tween,
} from '#engine';
import { onTap } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, paint, painting, park, square } from '#scenery';
import { repeat, tap } from '#solving';

/** The right rotation of each cell, in degrees clockwise, and the cells in the order of the flow. */
const rightArray = [270, 90, 90, 0, 90, 180, 270, 90, 90];
/**
 * The water snakes through the grid: the top row to the right, the middle row back to the left,
 * the bottom row to the right again.
 */
const pipeByRightIndex = [0, 1, 2, 5, 4, 3, 6, 7, 8];

/**
 * The pipe has to stay the first child of its cell, because it is found by position.
 */
const pipeOf = (cell: Node) => cell.child(0)!;

/** Turn nine pipes until the water reaches the thirsty flower. */
export class vantu_kel_level402 extends NumberedLevel {
  layouNode!: Node;
  /** Each is the empty pipe, then the full one. */
  bendSpriteFrame!: Picture[];
  straightSpriteFrame!: Picture[];
  flower = needs(Sprite);
  plumber = needs(Friend);
  /**
   * Rotation by cell index, in clockwise degrees; the nodes hold the same value negated.
   */
  private nowArray: number[] = [];
  private isFinsh = false;

  /**
   * The route isn't checked yet. Pipe 0 starts at 0 and needs 270, so showing the pipes empty is
   * already right.
   */
  override onLoad() {
    const cells = this.layouNode.children;
    this.nowArray = cells.map(cell => Math.abs(pipeOf(cell).angle));
    onTap(this, cells, touch => this.turn(touch.current!), { on: 'lift' });
    overlap.on = true;
    // the level before this one may switch it off as it goes
    this.after(0.3, () => void (overlap.on = true));
  }

  override onDisable() {
    overlap.on = false;
  }

  /**
   * A straight pipe looks the same after half a turn, so it goes back to 0 at 180 and has just the
   * states 0 and 90. That is why its right answer must be one of these. A bend goes through 0, 90,
   * 180 and 270. The kind is read from the cell's name.
   */
  private turn(cell: Node) {
    const next = this.nowArray[cell.index]! + 90;
    const rotation = next >= (cell.name === 'straight' ? 180 : 360) ? 0 : next;
    this.clickMusic();
    this.nowArray[cell.index] = rotation;
    pipeOf(cell).angle = -rotation;
    tween(pipeOf(cell)).set({ scale: 0.88 }).to(0.15, { scale: 1 }, backOut);
    if (!this.checkConduit()) return;
    this.isFinsh = true;
    this.onBtn();
  }

  /**
   * Does nothing until the puzzle is solved, nor once the level has ended, so further taps can't
   * restart the ending.
   */
  onBtn() {
    if (this.isEnd || !this.isFinsh) return;
    this.decideWin();
    this.bloom();
    this.playRightAction();
  }

  /** Fills the pipes as far as they are right from the tap on; true when all are. */
  checkConduit() {
    let flows = true;
    // Once one pipe is wrong, flows stays false for the rest. The loop still goes on, because
    // pipes after the break must be emptied again: if just cell 5 is wrong, 0, 1 and 2 are full,
    // while 4 shows empty although it is turned right.
    for (const index of pipeByRightIndex) {
      flows &&= this.nowArray[index] === rightArray[index];
      this.setPipeStateIsRightSp(pipeOf(this.layouNode.child(index)!).get(Sprite)!, flows);
    }
    return flows;
  }

  setPipeStateIsRightSp(pipe: Sprite, isRight: boolean) {
    const frames = pipe.node.parent!.name === 'bend' ? this.bendSpriteFrame : this.straightSpriteFrame;
    pipe.picture = frames[isRight ? 1 : 0]!;
  }

  private bloom() {
    const { flower } = this;
    audio.effect(sound('pour'));
    // behind the flower, whose face stays in sight
    const pour = { direction: -90, spread: 50, speed: 240, amount: 60, during: 1.5, lasts: 0.45 };
    // The burst is placed inside the grid node, so the grid's own position is taken off: (224,
    // -214) becomes (164, -290).
    burst(this.layouNode, 'water', point.sub(SPOUT, GRID), pour);
    flower.picture = pic('flower-glad');
    // The flower is anchored at its base, so it stretches upward and bows from the pot.
    tween(flower.node)
      .set({ scaleY: 0.6 })
      .to(0.3, { scaleY: 1 }, backOut)
      .forever(bow => bow.to(0.35, { angle: 28 }).to(0.35, { angle: 0 }).wait(0.3));
    this.plumber.feel('proud').act('bow');
  }
}

const { block, bothSides, disc, edged, outlined, polygon, row } = paint;
const CELL = 164;
const GRID = { x: 60, y: 76 };
const SPOUT = { x: GRID.x + CELL, y: GRID.y - 1.5 * CELL - 44 };
/**
 * Clockwise, by cell index; only cells 3 and 5 start turned.
 */
const starts = [0, 0, 0, 90, 0, 90, 0, 0, 0];

const layouNode = node(
  'pipes',
  GRID,
  ...starts.map((rotation, i) => {
    // The middle column holds the straight pipes, so the right rotations of cells 1, 4 and 7 have
    // to be 0 or 90.
    const isStraight = i % 3 === 1;
    return painting(
      isStraight ? 'straight' : 'bend',
      square(((i % 3) - 1) * CELL, (1 - Math.floor(i / 3)) * CELL, CELL),
      edged(block(0, 4 - CELL / 2, CELL - 8, CELL - 8, i % 2 ? '#FBE3C0' : '#FFF1DA', 14)),
      picture('pipe', isStraight ? pic('pipe-straight') : pic('pipe-bend'), {
        ...square(0, 0, CELL),
        angle: -rotation,
      }),
    );
  }),
);
const wall = painting('wall', GRID, [
  outlined(row(2, 150, x => block(x - 50, -470, 30, 240, '#C98F5A', 6))),
  outlined(block(CELL, -1.5 * CELL - 44, 64, 50, '#C9D2DC', 8)),
  outlined(block(0, -1.5 * CELL - 14, 3 * CELL + 28, 3 * CELL + 28, '#D9A86C', 24)),
]);
const flower = picture('flower', 'flower-thirsty', { x: SPOUT.x, y: -408, width: 198, height: 171, anchorY: 0 });
const pot = painting('pot', { x: SPOUT.x, y: -484 }, [
  outlined(polygon(coral, -44, 0, 44, 0, 58, 70, -58, 70), block(0, 60, 136, 28, coral, 8)),
  bothSides(disc(18, 32, 12, '#FFF1DA')),
]);
const plumber = friend(
  'plumber',
  { animal: 'otter', wears: 'builder', holds: pic('wrench'), feels: 'think' },
  { x: -276, y: -480, size: 320 },
);

export default level(
  vantu_kel_level402,
  '让水流到花盆里。',
  {
    layouNode,
    bendSpriteFrame: pics('pipe-bend', 'pipe-bend-full'),
    straightSpriteFrame: pics('pipe-straight', 'pipe-straight-full'),
    flower,
    plumber,
  },
  park({ variant: 6, horizon: -280, bare: true }),
  groundShadow(GRID.x - 50, GRID.y - 470, 260),
  wall,
  layouNode,
  picture('tap', 'garden-tap', { x: GRID.x - CELL + 26, y: GRID.y + 1.5 * CELL - 6, anchorX: 1, anchorY: 0 }),
  groundShadow(SPOUT.x, -484, 150),
  flower,
  pot,
  plumber,
);

/**
 * The taps each pipe needs, counted as clockwise quarters from its start. Cell 0 goes from 0 to
 * 270 in three taps; cell 3 goes from 90 to 0, where (0 - 90 + 360) % 360 = 270 also gives three.
 */
export const solve = rightArray.flatMap((right, i) =>
  repeat(
    ((right - starts[i]! + 360) % 360) / 90,
    tap([GRID.x + ((i % 3) - 1) * CELL, GRID.y + (1 - Math.floor(i / 3)) * CELL]),
  ),
);
