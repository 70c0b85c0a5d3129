/*
 * Builds a centred row of tilted letter tiles. Every tile carries a part that hops once after the
 * start and, when touched, plays its own note and hops twice as high.
 */
import {
  audio,
  type Color,
  Component,
  label,
  type NodeSpec,
  node,
  type Place,
  part,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { coral, ink, leaf, sun, white } from '../../play/scenery/palette';

/** A letter tile that hops and plays a note when it is touched. */
class Letter extends Component {
  note!: Sound;
  place = 0;

  override onLoad() {
    this.node.on('start', this.ring, this);
  }

  /** The tiles hop once, one after the other. */
  override start() {
    // The delay grows with the tile's index: the first tile hops after 0.4 s, the last, with
    // `place` 6, after 0.4 + 6 * 0.07 = 0.82 s.
    this.after(0.4 + this.place * 0.07, () => this.hop(30));
  }

  private ring() {
    audio.effect(this.note);
    this.hop(60);
  }

  private hop(height: number) {
    tween(this.node).jump(0.4, { x: 0, y: 0 }, height);
  }
}

/**
 * The row is centred for seven entries: (i - 3) * 92 runs from -276 to 276. With another count the
 * 3 must change too.
 */
const tiles: [letter: string, color: Color, lean: number, note: string][] = [
  ['K', sun, 6, 'letter-1'],
  ['E', coral, -4, 'letter-2'],
  ['S', leaf, 3, 'letter-3'],
  ['T', white, -5, 'letter-4'],
  ['R', sun, 4, 'letter-5'],
  ['I', coral, -3, 'letter-6'],
  ['N', leaf, 5, 'letter-7'],
];

/** The game's name. */
export const wordmark = (place: Place): NodeSpec =>
  node(
    'wordmark',
    place,
    ...tiles.map(([letter, fill, angle, note], i) =>
      shape(
        `tile ${letter}`,
        { x: (i - 3) * 92, angle, width: 88, height: 112 },
        { fill, line: ink, radius: 24 },
        part(Letter, { note: sound(note), place: i }),
        label(`letter ${letter}`, letter, {}, { size: 70 }),
      ),
    ),
  );
