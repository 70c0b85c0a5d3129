import { audio, box, burst, type Node, type NodeSpec, needs, Picture, type Sound, sound, type Touch } from '#engine';
import {
  type BoardLook,
  CELL,
  cellCentre,
  DrawOneGame,
  DrawOneGridItem,
  type GridMap,
  gridBoard,
  NO_CELL,
  vantu_kel_level_drawone,
} from '#gridwalk';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend, type Hat, hatPicture, type Pose } from '#puppet';
import { guideHand, paint, remark, type Staging, speakUp } from '#scenery';
import { stroke } from '#solving';
import grids from '../../../../assets/one-stroke.json';
import { Bystander, type BystanderLook, bystander } from './Bystander';

const moo = sound('moo');
/** The right mark's size: there is room for it between the cow's head and what the onlooker says. */
const MARK = 110;
/** From the middle of a cell up to the cow's crown. */
const CROWN = 83;

/** How the onlooker takes the end; without one it cheers. */
export interface Ending extends Pose {
  says: string;
  sounds?: Sound;
}

/** The base of all one-stroke levels: the cow walks the finished path, and somebody looks on. */
export class GridWalk extends vantu_kel_level_drawone {
  drawOneGame = needs(DrawOneGame);
  onlooker = needs(Friend);
  grid: GridMap | null = null;
  ending?: Ending;
  words?: Node;
  /** Only the first level has one. */
  handNode?: Node;

  private get bystanders() {
    return this.node.getAll(Bystander);
  }

  protected get tiles() {
    return this.drawOneGame.node.getAll(DrawOneGridItem);
  }

  override start() {
    const game = this.drawOneGame;
    game.setMap(this.grid!);
    game.onFinishCallBack = () => this.onFinishCallBack();
    game.onStartMove = () => this.onStartMove();
    game.onTouchBeside = touch => this.onTouchBeside(touch);
    game.onStep = index => this.onStep(index);
    game.onDeadEnd = () => this.onlooker.feel('sweat', 1.4).act('shrug');
  }

  onStartMove() {
    if (this.handNode) this.handNode.active = false;
    this.onlooker.feel('amazed').act('clap');
  }

  /** Whatever stands beside the path answers a finger. */
  private onTouchBeside({ point }: Touch) {
    const touched = (node: Node) => box.holds(node.worldBox(), point);
    const thing = this.bystanders.find(each => touched(each.thing));
    if (thing) thing.poke();
    else if (touched(this.onlooker.node)) this.onlooker.feel('laugh', 1.2).act('wave', 1.2);
  }

  private onStep(index: number) {
    const game = this.drawOneGame;
    for (const each of this.bystanders) {
      each.node.zIndex = each.node.y < game.nRole.y ? 1 : 0; // what stands nearer hides the cow's legs
      if (game.getIsNeighborh(index, each.cell)) each.greet();
    }
  }

  onFinishCallBack() {
    const { node, nRole, lastGridIndex } = this.drawOneGame;
    const columns = this.grid!.mapLayout[0]!;
    for (const each of this.bystanders) each.celebrate(each.cell === lastGridIndex + columns);
    audio.effect(moo);
    for (const effect of ['stars', 'confetti'] as const) burst(node, effect, nRole.position).index = nRole.index;
    this.onlooker.cheer();
    this.showEnding();
    this.gameRight(1, nRole);
  }

  private showEnding() {
    if (!this.ending) return;
    const { says, sounds, ...pose } = this.ending;
    this.onlooker.act('stand').become(pose); // else it would cheer again after a shrug
    if (sounds) audio.effect(sounds);
    speakUp(this.words!, 4);
  }
}

type GridID = keyof typeof grids;

interface Walk {
  ground: BoardLook;
  /** The backdrop; it is told where its floor must begin. */
  place: (staging: Staging) => NodeSpec;
  staging: Staging;
  /** What stands in the gaps of the grid, in reading order, or below a single row; null leaves a gap free. */
  obstacles?: (Picture | BystanderLook | null)[];
  onlooker: FriendLook;
  /** The onlooker's x. */
  at: number;
  ending?: Ending;
  /** What the cow wears. */
  hat?: Hat;
  /** Shows a hand that drags to the right. */
  guided?: boolean;
}

/** The most room that a board takes, and the y of its lower edge when it does. */
const ROOM = { width: 684, height: 620, bottom: -455 };
const LARGEST_SCALE = 1.4;

/** The same art in the four corners of a tile. */
export const inCorners = (art: paint.Art) => [-40, 38].map(y => paint.bothSides(paint.at(41, y, art)));

/** A whole one-stroke level. */
export function gridWalk(
  script: typeof GridWalk,
  id: GridID,
  { ground, place, staging, obstacles = [], onlooker: look, at, ending, hat, guided }: Walk,
) {
  const grid: GridMap = grids[id];
  const [columns, rows] = grid.mapLayout as [number, number];
  const scale = Math.min(LARGEST_SCALE, ROOM.width / (columns * CELL), ROOM.height / (rows * CELL));
  const height = rows * CELL * scale;
  const y = ROOM.bottom + height / 2 + (ROOM.height - height) * 0.25;
  const top = y + height / 2;

  const cells = rows > 1 ? grid.map : [...grid.map, ...grid.map.map(() => NO_CELL)];
  const gaps = cells.flatMap((value, i) => (value === NO_CELL ? [i] : []));
  const things = gaps.flatMap((gap, i) => {
    const shows = obstacles.length && paint.cycle(obstacles, i);
    return shows ? [bystander(shows instanceof Picture ? { shows } : shows, gap, cellCentre(grid, gap))] : [];
  });
  const drawOneGame = gridBoard(grid, { ...ground, hat: hat && hatPicture(hat) }, { y, scale }, ...things);

  const feet = top + 28;
  const size = Math.min(380, (405 - feet) * 0.9);
  const onlooker = friend('onlooker', { looks: at > 0 ? 'left' : 'right', ...look }, { x: at, y: feet, size });

  const side = at > 0 ? -1 : 1;
  const [near, far] = [at + side * (size * 0.28 + 24), side * 355];
  const room = Math.min(390, Math.abs(far - near));
  const beside = { x: near + (side * room) / 2, y: feet + size * 0.78, width: room, height: 108 };
  const words = ending && remark('ending', ending.says, beside, side > 0 ? 'left' : 'right');

  const start = cellCentre(grid, grid.roleIndex);
  const hand = { x: start.x * scale, y: y + (start.y - 20) * scale, active: true };
  const handNode = guided ? guideHand('guide', hand, [(columns - 1) * CELL * scale, 0]) : undefined;

  return level(
    script,
    '引导牛收集所有金币。',
    { drawOneGame, onlooker, grid, ending, words, handNode },
    place({ horizon: feet + 45, ...staging }),
    onlooker,
    drawOneGame,
    ...(handNode ? [handNode] : []),
    ...(words ? [words] : []),
    // it is placed on the cow; the anchor lifts its picture off her face
    rightMark({ width: MARK, height: MARK, anchorY: (-CROWN * scale) / MARK }),
  );
}

/** One stroke from the cow's cell, by arrows such as "→↓←". */
export function path(id: GridID, arrows: string) {
  const { mapLayout, roleIndex } = grids[id];
  const steps: Record<string, number> = { '←': -1, '→': 1, '↑': -mapLayout[0]!, '↓': mapLayout[0]! };
  const cells = [roleIndex];
  for (const arrow of arrows) cells.push(cells.at(-1)! + steps[arrow]!);
  return [stroke(...cells.map(index => `cell ${index}`))];
}
