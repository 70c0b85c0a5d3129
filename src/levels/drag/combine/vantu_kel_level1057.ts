/*
 * Lets the player drag a nose, a star and a present to their slots on a snowman and a tree. All
 * nodes share one list, with pieces at 0 to 2, their slots at 3 to 5, the snowman at 6 and the
 * tree at 7, and the code tells them apart by index. Each release checks the dropped piece anew,
 * so a piece can also be taken out again. The level is solved when all three are in place at once.
 */
import { burst, type Node, type NodeSpec, type Place, picture, type Touch, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { BagDrag, level } from '#level';
import { blue, coral, glow, groundShadow, ink, paint, painting, pink, setGlow, snow, square, white } from '#scenery';
import { drag, tap } from '#solving';

/**
 * Also the distance in the list from a piece to its slot: the star at 1 belongs to the slot at 4.
 */
const PIECES = 3;
const TAP_TRAVEL = 5;

/** The snowman lacks its nose, the tree its star and its present. The list holds pieces, slots, snowman and tree. */
export class vantu_kel_level1057 extends BagDrag {
  private readonly finshArr = [0, 1, 2];
  /**
   * Holds a piece's own index while it sits in its slot, and null otherwise.
   */
  private readonly nowArr: (number | null)[] = [null, null, null];

  protected override canMove(index: number) {
    return index < PIECES;
  }

  protected override pressed(index: number) {
    // Slots and figures cannot be dragged, so they skip the inherited handling and only swell.
    if (index < PIECES) super.pressed(index);
    this.swell(this.pressedBy(index), index);
  }

  protected override moved(index: number, touch: Touch) {
    super.moved(index, touch);
    // Uses the same test as the release, so a glowing piece is one that would fit if dropped now.
    setGlow(this.bagArray[index]!, this.isInSlot(index));
  }

  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.pressedBy(index);
    this.shrink(node, index);
    // Must come before the check below, which reads the finished flag that placing a piece
    // updates.
    if (index < PIECES) this.place(index);
    this.clickMusic();
    // A tap or the last fitting piece hands in an answer. A longer drag that leaves the picture
    // unfinished does not, so pieces can be moved about freely.
    if (travel < TAP_TRAVEL || this.isFinsh) this.onBtn({ node }, 0);
  }

  protected solved() {
    // The offset is zero, so each thing hops on the spot, four times in one second. The sound
    // every 0.25 seconds goes with the hops, and the mark follows when they are over.
    for (const node of this.bagArray) tween(node).jump(1, { x: 0, y: 0 }, 50, 4);
    this.every(0.25, () => this.clickMusic(), 4);
    this.after(1, () => this.playRightAction(this.node, { x: 213, y: 277 }));
    playFinale(this.node);
  }

  private place(index: number) {
    const [piece, slot] = [this.bagArray[index]!, this.bagArray[index + PIECES]!];
    const fits = this.isInSlot(index);
    setGlow(piece, false);
    // The dashed slot hides behind a fitting piece and comes back when the piece is taken away.
    slot.opacity = fits ? 0 : 255;
    this.nowArr[index] = fits ? index : null;
    // Worked out before the early return, so that removing a piece also takes back the finished
    // state. With the star missing the list is 0, null, 2 and the result is false.
    this.isFinsh = this.finshArr.every((wanted, i) => this.nowArr[i] === wanted);
    if (!fits) return;
    // Half a match is enough to fit, so the remaining gap to the slot's centre is closed here.
    tween(piece).by(0.1, { x: slot.x - piece.x, y: slot.y - piece.y });
    burst(this.node, 'stars', slot.position);
  }

  private isInSlot(index: number) {
    const piece = this.bagArray[index]!;
    return this.meets(index + PIECES, piece.position, piece, 1 / 2);
  }

  /** A touch on a slot presses the snowman or the tree that it belongs to. */
  private pressedBy(index: number): Node {
    // Pieces and figures stand for themselves. Slot 3 leads to the snowman, second from the end of
    // the list, and slots 4 and 5 to the tree at the end.
    if (index < PIECES || index >= 2 * PIECES) return this.bagArray[index]!;
    return this.bagArray.at(index === PIECES ? -2 : -1)!;
  }
}

const { arc, block, bothSides, curve, disc, line, outlined, oval, peak, polygon, times } = paint;
/**
 * Carries both mouths from the start, the smile at scale zero; the finale exchanges them.
 */
const snowman = painting(
  'snowman',
  { x: -175, y: -20, width: 290, height: 480 },
  [
    bothSides([line(ink, 10, 110, -50, 175, 20), line(ink, 8, 152, -6, 186, -10)]),
    outlined(disc(0, -110, 280, white), disc(0, 100, 220, white), block(0, -16, 200, 38, coral, 18)),
    outlined(block(0, 186, 130, 84, '#5B5870', 10), block(0, 176, 200, 24, '#5B5870', 12)),
    bothSides([disc(42, 134, 22, ink), oval(72, 86, 34, 20, pink)]),
    times(3, i => disc(0, -70 - i * 52, 24, ink)),
  ],
  painting('frown', { y: 34 }, curve(ink, 7, arc(0, 0, 28, 18, 20, 160)), vanishesAtEnd()),
  painting('smile', { y: 66, scale: 0 }, curve(ink, 7, arc(0, 0, 42, 28, 200, 340)), appearsAtEnd()),
);
/**
 * The lights wait at scale zero for the finale. They alternate between left and right and move
 * inwards as they climb, from 95 off the middle to 15, to follow the tree's outline.
 */
const tree = painting(
  'tree',
  { x: 185, y: -30, width: 300, height: 440 },
  outlined(
    block(0, -220, 56, 90, '#A9744A', 8),
    times(3, i => peak(0, -150 + i * 100, 330 - i * 70, 190 - i * 10, '#58B368')),
  ),
  painting(
    'lights',
    { scale: 0 },
    times(9, i => disc((i % 2 ? 1 : -1) * (95 - i * 10), -122 + i * 30, 26, i % 3 ? '#FFE066' : coral)),
    appearsAtEnd(),
  ),
);
/**
 * Eight arcs of 24 degrees, one every 45, leave gaps of 21 and so make a dashed ring.
 */
const slot = (name: string, place: Place) =>
  painting(name, place, [
    disc(0, 0, 84, '#FFFFFF99'),
    times(8, i => curve(blue, 7, arc(0, 0, 42, 42, i * 45, i * 45 + 24))),
  ]);
const slots = [
  slot('nose slot', square(-175, 76, 100)),
  slot('star slot', square(185, 200, 110)),
  slot('present slot', square(95, -235, 110)),
];
const pieces: NodeSpec[] = [
  painting('carrot', square(210, -385, 130), [
    outlined(polygon('#FF9438', -22, 24, -30, 0, -22, -22, 110, -8)),
    line(ink, 4, 14, 12, 16, 0),
  ]),
  picture('star', 'star', square(-220, -385, 140)),
  picture('present', 'wrapped-gift', square(0, -385, 140)),
];

export default level(
  vantu_kel_level1057,
  '把三样东西放回原位。',
  { bagArray: [...pieces, ...slots, snowman, tree] },
  snow({ variant: 4, time: 'dusk', bare: true, horizon: -130 }),
  groundShadow(-175, -262, 280),
  groundShadow(185, -250, 260),
  snowman,
  tree,
  ...slots,
  ...pieces.flatMap(piece => [glow(piece), piece]),
);

export const solve = pieces.map(({ name }, i) => drag(name, { to: slots[i]!.name }));
export const wrong = [tap('star slot')];
