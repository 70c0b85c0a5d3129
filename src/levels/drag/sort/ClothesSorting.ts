import { audio, burst, bus, type Color, type Node, type NodeSpec, node, type Point, part, sound } from '#engine';
import { squash } from '#gestures';
import { ClassicLevel } from '#level';
import { foldBlock, foldBox } from '#piles';
import { paint, painting } from '#scenery';
import { drag, wait } from '#solving';

/** From one slot of a pile to the next. */
const SLOT = 40;

/** Piles of clothes that are to hold one colour each. */
export abstract class ClothesSorting extends ClassicLevel {
  boxes!: Node[];
  /** What lies on each pile at the start, bottom first. */
  dealt!: Node[][];
  /** The pieces of each colour. */
  colours!: Node[][];
  protected override winTimes = { start: 0.5, before: 0.2, after: 1 };
  private sorted: Node[][] = [];

  override onLoad() {
    bus.on('gameRightAnim', this.gameRightAnim, this);
  }

  override start() {
    for (const [i, box] of this.boxes.entries()) box.get(foldBox)!.fill([...this.dealt[i]!]);
  }

  gameRightAnim() {
    if (!this.takesMoves()) return;
    const before = this.sorted;
    this.sorted = this.colours.filter(isOnePile);
    for (const pieces of this.sorted) if (!before.includes(pieces)) this.praise(pieces);
    if (this.sorted.length < this.colours.length) return;
    for (const piece of this.colours.flat()) piece.get(foldBlock)!.state = 1;
    this.celebrate();
    this.winOnce();
  }

  /** The pile of the colour with this index has just become complete. */
  protected abstract colourDone(colour: number): void;
  protected abstract celebrate(): void;

  private praise(pieces: Node[]) {
    audio.effect(sound('pile-done'));
    for (const piece of pieces) squash(piece, -0.15);
    burst(this.node, 'stars', pieces[1]!.toSpaceOf(this.node, { x: 0, y: 0 }));
    this.colourDone(this.colours.indexOf(pieces));
  }
}

/** A piece that a finger has taken up again still belongs to its pile. */
const isOnePile = (pieces: Node[]) => new Set(pieces.map(piece => piece.get(foldBlock)!.postionArr?.box)).size === 1;

export const dyes = { lan: '#6DB6EC', fen: '#FF9DB5', lv: '#8FD14F' } satisfies Record<string, Color>;
type Dye = keyof typeof dyes;
export const PIECE = { width: 190, height: 130 };

/** A folded garment from the front and above; `trim` paints its collar and pattern. */
function folded(color: Color, trim: paint.Art) {
  const { block, darker, line, outlined } = paint;
  const { width, height } = PIECE;
  return [
    outlined(block(0, -height / 2, width, 70, darker(color, 0.1), 24)),
    line(darker(color, 0.35), 4, -70, -49, 30, -49),
    outlined(block(0, -height / 2 + 32, width - 6, height - 32, color, 22)),
    trim,
  ];
}

interface Laundry {
  /** The lowest slot of each pile, and the pieces on it from the bottom up. */
  piles: (Point & { holds: `${Dye}${1 | 2 | 3}`[] })[];
  /** The width of a pile's judged box. With a piece's width it stays below the piles' spacing: a drop meets one. */
  reach: number;
  trim: (color: Color, number: number) => paint.Art;
}

/** Gives a `ClothesSorting`'s fields and the node with its piles. */
export function laundry({ piles, reach, trim }: Laundry) {
  const boxes = piles.map(({ x, y }, i) =>
    node(
      `box${i + 1}`,
      { x, y, width: reach, height: 4 * SLOT, anchorY: 0.15 },
      part(foldBox, { boxh: SLOT, bagArray: [] }),
    ),
  );
  const piece = (name: string): NodeSpec => {
    const color = dyes[name.slice(0, -1) as Dye];
    const art = folded(color, trim(color, Number(name.at(-1))));
    return painting(name, PIECE, art, part(foldBlock, { boxes, buttonSound: sound('cloth-flop') }));
  };
  const dealt = piles.map(({ holds }) => holds.map(piece));
  const colours = Object.keys(dyes)
    .map(dye => dealt.flat().filter(({ name }) => name.startsWith(dye)))
    .filter(pieces => pieces.length);
  return { fields: { boxes, dealt, colours }, clothes: node('clothes', {}, ...boxes, ...dealt.flat()) };
}

export const restack = (piece: string, pile: number) => [drag(piece, { to: `box${pile}` }), wait(0.3)];
