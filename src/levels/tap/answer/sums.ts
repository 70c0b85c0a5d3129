import { type Color, label, type Node, node, type Picture, type Point, picture, shape } from '#engine';
import { ink, square, sun, white, wood } from '#scenery';
import { LogUtils } from '../../../frame/log/LogUtils';
import { BlankLevel, blankBox, glide, isInside, snapInto, startPositions } from './BlankLevel';

export const LOOSE_DIGIT: Color = '#1F84FD';
export const tint = (tile: Node, color: Color) => void (tile.child(0)!.color = color);

/** A sum in pictures, answered with digit tiles. */
export abstract class SumLevel extends BlankLevel {
  /** Holds the tiles; a tile's first child is its digit. */
  itemRootNode!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2 };
  protected itemStartPos = new Map<Node, Point>();

  protected abstract boxUnder(tile: Node): Node | undefined;
  protected abstract touchEnd(tile: Node, box: Node): void;

  override onLoad() {
    this.itemStartPos = startPositions(this.itemRootNode.children);
    for (const tile of this.itemRootNode.children) {
      this.offer(tile, {
        start: () => {
          // a refused tile may still be on its way into the corner
          if (tile.scale !== 1) tile.stopTweens();
          tile.scale = 1;
        },
        blank: () => this.boxUnder(tile),
        dropped: box => (box ? this.touchEnd(tile, box) : this.leaveLoose(tile)),
      });
    }
  }

  /** A tile was let go where no box takes it. */
  protected leaveLoose(_tile: Node) {}

  protected sendBack(tile: Node, arrived?: () => void) {
    glide(tile, this.itemStartPos.get(tile)!, arrived);
  }

  /** Shows the wrong mark; play goes on when it has grown. */
  protected refuse(at: Point, reopened = () => {}, why?: string) {
    const grown = () => {
      this.gameState = 0;
      reopened();
    };
    this.gameError(at, { grown, why });
  }
}

/** The answer is one digit: the tile named "rightItem". */
export class vantu_kel_level_62 extends SumLevel {
  containerNode!: Node;
  doubtNode!: Node;
  protected solvedLine = '测试啊啊啊111';

  protected boxUnder(tile: Node) {
    return isInside(tile, this.containerNode) ? this.containerNode : undefined;
  }

  protected touchEnd(tile: Node, box: Node) {
    if (tile.name !== 'rightItem') {
      this.gameState = 2;
      return this.sendBack(tile, () => this.refuse(box.position));
    }
    this.decideWin();
    this.doubtNode.active = false;
    snapInto(tile, box, () => {
      LogUtils.log(this.solvedLine);
      tint(tile, white);
      this.gameRight();
    });
  }
}

/** The heights of a sum's three lines. */
export const LINES = [338, 218, 92] as const;
const SIGN_WIDTH = 0.6;

/** A sign, a picture, or a bunch of pictures. */
type Term = string | Picture | Picture[];

/** One line of a sum that ends at `right`. */
export function sumLine(line: number, terms: Term[], { right = 120, size = 108, color = ink } = {}) {
  const widthOf = (term: Term) => size * (typeof term === 'string' ? SIGN_WIDTH : 1.1);
  let x = right - terms.reduce((sum, term) => sum + widthOf(term), 0);
  const parts = terms.map(term => {
    const middle = x + widthOf(term) / 2;
    x += widthOf(term);
    if (typeof term === 'string') return label('sign', term, { x: middle, color }, { size: size * 0.62 });
    // a bunch overlaps so much that it is easily taken for one
    const bunch = [term].flat().map((icon, i, all) => {
      const side = i - (all.length - 1) / 2;
      return picture('thing', icon, { ...square(side * size * 0.42, 0, size), angle: -side * 24 });
    });
    return node('term', { x: middle }, ...bunch);
  });
  return node('line', { y: LINES[line] }, ...parts);
}

export const total = (line: number, value: number, { x = 200, color = ink } = {}) =>
  label('total', value, { x, y: LINES[line], color }, { size: 84 });

/** The board of a sum, on posts that reach down to `ground`. */
export const sumBoard = (fill: Color, ground?: number) => [
  ...(ground === undefined ? [] : [-325, 325]).map(x =>
    shape('post', { x, y: ground, anchorY: 0, width: 30, height: 60 - ground! }, { fill: wood, line: ink, radius: 8 }),
  ),
  shape('frame', { y: 212, width: 724, height: 416 }, { fill: wood, line: ink, radius: 32 }),
  shape('board', { y: 212, width: 688, height: 380 }, { fill, line: ink, lineWidth: 4, radius: 20 }),
];

/** A row of tiles; the digit `answer` gets the name that wins. */
export function digitTiles(digits: number[], answer?: number) {
  const step = 700 / digits.length;
  const tiles = digits.map((digit, i) =>
    shape(
      digit === answer ? 'rightItem' : `${digit}`,
      square((i - (digits.length - 1) / 2) * step, -415, 112),
      { fill: sun, line: ink, radius: 24 },
      label('digit', digit, { color: LOOSE_DIGIT }, { size: 76, outline: { color: ink, width: 4 } }),
    ),
  );
  return node('tiles', {}, ...tiles);
}

/** The box for a one-digit answer, with its question mark. */
export const answerBox = () => ({
  containerNode: blankBox('box', square(200, LINES[2], 130)),
  doubtNode: label('doubt', '?', { x: 200, y: LINES[2] }, { size: 80 }),
});

// ---- fixed names; the game itself never uses them

/** The same rules under the next level's name; no scene carries it. */
export class vantu_kel_level_63 extends vantu_kel_level_62 {
  protected override solvedLine = '测试啊啊啊';
}
