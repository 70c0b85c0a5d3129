import { type Artwork, bringToLife, inkEdge, livingPicture, stillPicture } from '#artwork';
import {
  audio,
  box,
  burst,
  type Node,
  type NodeSpec,
  node,
  type Point,
  part,
  picture,
  point,
  shape,
  sound,
  tween,
} from '#engine';
import { draggable } from '#gestures';
import { cutJigsaw, PicturePuzzle, PicturePuzzleItem } from '#jigsaw';
import { rightMark, STAGE } from '#level';
import { coral, FloatEffect, ink } from '#scenery';
import { drag, pointOn } from '#solving';

/** A jigsaw whose picture comes to life when it is whole. */
export class JigsawLevel extends PicturePuzzle {
  /** A child of the first piece, so that it stays on the jigsaw wherever that is moved. */
  livingPicture!: Node;
  lid: Node | null = null;

  override onLoad() {
    super.onLoad();
    if (this.lid) draggable(this, this.lid, { home: false });
  }

  override onPuzzleFinishCallBack() {
    this.puzzleList[0]!.node.zIndex = this.puzzleList.length;
    bringToLife(this.livingPicture, 0.2);
    if (this.lid) tween(this.lid).to(0.2, { opacity: 0 });
    audio.effect(sound('magic'));
    burst(this.node, 'confetti', { x: 0, y: STAGE.bottom });
    this.winOnce();
  }
}

/** The middle of the finished picture; the right mark has room below it. */
const CENTRE = { x: 0, y: 70 };
const TABLE = { width: 690, height: STAGE.top - STAGE.bottom };

/** In `dealt`: room for the lid of the box, which shows the whole picture. It takes the middle of two rows. */
export const LID = -1;
const LID_PICTURE_WIDTH = 220;
const LID_RIM = 16;

interface Cutting {
  /** How many pieces each row of the picture has. */
  rows: number[];
  /** How the pieces lie at the start: rows of their numbers, spread evenly over the table. */
  dealt: number[][];
}

/** The middles of things that stand in a line with equal gaps, and half a gap at either end. */
function spread(sizes: number[], room: number) {
  const total = (some: number[]) => some.reduce((sum, size) => sum + size, 0);
  const gap = (room - total(sizes)) / sizes.length;
  return sizes.map((size, i) => total(sizes.slice(0, i)) + gap * (i + 0.5) + size / 2 - room / 2);
}

function boxLid(art: Artwork, place: Point) {
  const scale = LID_PICTURE_WIDTH / art.width;
  const size = { width: LID_PICTURE_WIDTH + 2 * LID_RIM, height: art.height * scale + 2 * LID_RIM };
  return node(
    'lid',
    { ...place, ...size },
    shape('side', { ...size, y: -20 }, { fill: '#D9604F', line: ink, radius: 14 }),
    shape('top', size, { fill: coral, line: ink, radius: 14 }),
    picture('whole picture', stillPicture(art), { scale }),
  );
}

/** Cuts an artwork and deals the pieces. Gives a `JigsawLevel`'s fields, the nodes of its scene, and the solution. */
export function jigsaw(art: Artwork, { rows, dealt }: Cutting) {
  const cut = cutJigsaw(art, rows);
  const homeOf = (index: number) => point.add(CENTRE, box.centre(cut[index]!.cell));
  const heights = spread(
    dealt.map(() => art.height / rows.length),
    TABLE.height,
  );
  // pieces side by side lie at different heights, so that their knobs don't meet
  const stagger = (TABLE.height - art.height) / rows.length / 4;
  const rowY = (row: number) => (STAGE.top + STAGE.bottom) / 2 - heights[row]!;
  const startOf = (index: number): Point => {
    const row = dealt.findIndex(numbers => numbers.includes(index));
    const places = spread(
      dealt[row]!.map(each => (each === LID ? LID_PICTURE_WIDTH + 2 * LID_RIM : cut[each]!.cell.width)),
      TABLE.width,
    );
    const column = dealt[row]!.indexOf(index);
    return { x: places[column]!, y: rowY(row) + (column % 2 ? stagger : -stagger) };
  };

  const whole = { ...point.sub(CENTRE, homeOf(0)), active: false, opacity: 0 };
  const still = picture('still picture', stillPicture(art));
  const living = node('whole', whole, still, livingPicture(art), inkEdge(art));
  const pieces = cut.map(({ cell, neighbours, picture: shows }, index): NodeSpec => {
    const sprite = picture('face', shows, point.sub(startOf(index), homeOf(index)), part(FloatEffect));
    const shadow = picture('shadow', shows, { x: 5, y: -12, color: ink, opacity: 60 });
    return node(
      `piece ${index}`,
      homeOf(index),
      part(PicturePuzzleItem, { index, sprite, shadow, linkTags: neighbours }),
      node('size', { width: cell.width, height: cell.height }),
      shadow,
      sprite,
      ...(index ? [] : [living]),
    );
  });
  const moveOf = (index: number) => {
    const { x, y } = index ? point.sub(homeOf(index), homeOf(0)) : homeOf(0);
    return drag(`piece ${index}`, { to: index ? pointOn('piece 0', x, y) : [x, y] });
  };
  const puzzleCardParent = node('pieces', {}, ...pieces);
  const lidRow = dealt.findIndex(numbers => numbers.includes(LID));
  const lid = lidRow < 0 ? null : boxLid(art, { x: 0, y: (rowY(lidRow) + rowY(lidRow + 1)) / 2 });
  return {
    fields: { puzzleCardParent, livingPicture: living, lid },
    nodes: [...(lid ? [lid] : []), puzzleCardParent, rightMark({ y: -350 })],
    moves: () => cut.map((_, index) => moveOf(index)),
  };
}
