import { type Node, node, type Point, pic, picture, point, shape, tween } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { beach, counter, groundShadow, ink, pink, sky, square, sun, white } from '#scenery';
import { drag, wait } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';
import { blankBox, fill, isInside } from './BlankLevel';
import { digitTiles, LINES, LOOSE_DIGIT, SumLevel, sumBoard, sumLine, tint, total } from './sums';

/** Where a full box keeps the tiles that it refuses: small in its corners, so that all can be seen and taken. */
const CORNERS: Point[] = [
  { x: 28, y: -34 },
  { x: -28, y: -34 },
  { x: 28, y: 34 },
  { x: -28, y: 34 },
];
const REFUSED_SCALE = 0.6;

/** The answer has two digits, and multiplication goes first. */
export class vantu_kel_level_64 extends SumLevel {
  /** The tens box and the units box. */
  containerNode!: Node[];
  /** A tile that is dragged out again holds its box until another one lies in it, so one tile can fill both. */
  private pairNode: (Node | null)[] = [null, null];

  protected boxUnder(tile: Node) {
    const box = this.containerNode.find(each => isInside(tile, each));
    const holder = box && this.pairNode[this.containerNode.indexOf(box)];
    const isTaken = holder && holder !== tile && isInside(holder, box);
    return isTaken ? undefined : box;
  }

  /** In the order of their row, which decides between two in one box; dragging changes that of the nodes. */
  private get tiles() {
    return [...this.itemStartPos.keys()];
  }

  protected override leaveLoose() {
    this.arrange();
  }

  /** In a box that its holder has left, the tile that counts next takes the middle. */
  private arrange() {
    for (const [i, box] of this.containerNode.entries()) {
      const refused = this.tiles.filter(tile => isInside(tile, box) && !this.pairNode.includes(tile));
      const holder = this.pairNode[i];
      const next = holder && isInside(holder, box) ? undefined : refused.shift();
      if (next && next.scale !== 1) tween(next).to(0.2, { x: box.x, y: box.y, scale: 1 });
      for (const [k, tile] of refused.entries()) {
        tile.index = Number.POSITIVE_INFINITY;
        tween(tile).to(0.2, { ...point.add(box, CORNERS[k]!), scale: REFUSED_SCALE });
      }
    }
  }

  protected touchEnd(tile: Node) {
    this.pairNode = fill(this.containerNode, this.pairNode, [tile, ...this.tiles], filled => tint(filled, white));
    this.arrange();
    const [tens, units] = this.pairNode;
    if (!tens || !units) return;
    if (tens.name === '1' && units.name === '5') return this.winOnce();
    this.gameState = 2;
    const why = tens.name === '2' && units.name === '0' ? '20？加号插队了！' : undefined;
    this.sendBack(tens, () => {
      LogUtils.log('变懒');
      tint(tens, LOOSE_DIGIT);
    });
    this.sendBack(units, () => {
      LogUtils.log('变懒22');
      tint(units, LOOSE_DIGIT);
      const reopened = () => {
        this.pairNode = [null, null];
        this.arrange();
      };
      this.refuse({ x: TOTALS, y: LINES[2] }, reopened, why);
    });
  }
}

const TOTALS = 212;
const recipe = { right: 88, size: 82 };
const boxes = ['tens', 'units'].map((name, i) =>
  blankBox(name, { x: TOTALS - 61 + i * 122, y: LINES[2], width: 118, height: 130 }),
);
const tiles = digitTiles([1, 2, 5, 0, 7]);
const prioritySeat = node(
  'priority seat',
  { x: -76, y: LINES[2], scale: 0 },
  appearsAtEnd(),
  shape('cushion', { width: 222, height: 112 }, { fill: sun, line: ink, radius: 40 }),
  picture('crown', 'crown', square(0, 62, 64)),
);
const seller = { animal: 'koala', wears: 'beachShirt', hat: 'straw', does: 'think', reacts: true } as const;
const taster = friend(
  'taster',
  { animal: 'frog', wears: 'sundress', color: pink, feels: 'sick', holds: pic('lemon'), looks: 'left' },
  { x: 205, y: -425, size: 345 },
  endsUp('yum', 'stand', pic('tropical-drink')),
);

export default level(
  vantu_kel_level_64,
  '算一算。',
  { itemRootNode: tiles, containerNode: boxes },
  beach({ variant: 1, horizon: -170, bare: true }),
  ...sumBoard('#FFEDF0', -340),
  prioritySeat,
  sumLine(0, [pic('strawberry'), '+', pic('strawberry'), '='], recipe),
  total(0, 10, { x: TOTALS }),
  sumLine(1, [pic('strawberry'), '+', pic('lemon'), '='], recipe),
  total(1, 7, { x: TOTALS }),
  sumLine(2, [pic('strawberry'), '+', pic('strawberry'), '×', pic('lemon'), '='], recipe),
  ...boxes,
  friend('seller', seller, { x: -205, y: -425, size: 390 }),
  taster,
  counter({ y: -305, depth: 180, top: sky, front: white }),
  groundShadow(0, -335, 140),
  picture('jug', 'lemonade-jug', { y: -245, scale: 0.9 }),
  tiles,
  rightMark({ y: -70 }),
);

export const solve = [drag('tiles/1', { to: 'tens' }), drag('tiles/5', { to: 'units' })];
export const wrong = [drag('tiles/2', { to: 'tens' }), drag('tiles/0', { to: 'units' }), wait(0.3)];
