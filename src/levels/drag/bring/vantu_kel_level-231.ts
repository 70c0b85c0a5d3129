/*
 * Lets the player put five scattered pieces back on a snowman, in whatever order. Each piece is
 * the child of a holder that stands at its right place, so fitting simply means being near the
 * local origin. A fitting piece glides the rest of the way and is counted; the last one swaps the
 * glum face for the glad one and wins. A piece that misses stays where it was dropped.
 */
import { audio, type Node, needs, node, type Point, pic, picture, point, type Sound, sound, tween } from '#engine';
import { draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { groundShadow, ink, leaf, paint, painting, snow } from '#scenery';
import { drag, type Exceptions, wait } from '#solving';

/**
 * Largest distance from the holder's origin that still fits, 40 itself included.
 */
const SNAP = 40;

/** The wind has undone the snowman, and a rabbit is about to eat his nose. */
export class vantu_kel_level_231 extends vantu_kel_level_base {
  /** Each piece belongs at its parent's origin. */
  characterNodes!: Node[];
  /** The face before and after. */
  normalNode!: Node;
  finishNode!: Node;
  xiuSound!: Sound;
  rabbit = needs(Friend);
  nose!: Node;
  /**
   * Counts placed pieces without noting which, so it relies on each piece being reported as a hit
   * just once.
   */
  private cNum = 0;

  override start() {
    for (const piece of this.characterNodes) {
      draggable(this, piece, {
        early: true,
        home: false,
        start: () => {
          this.onClickSound();
          // Only the nose annoys the rabbit, and already when it is picked up.
          if (piece === this.nose) this.rabbit.feel('cross').poseHands('hips');
        },
        fits: () => point.length(piece.position) <= SNAP,
        hit: () => this.place(piece),
      });
    }
  }

  private place(piece: Node) {
    audio.effect(this.xiuSound);
    // Zero is the right place because the holder carries the offset. The angle also goes to zero,
    // as the pieces lie tilted at first.
    tween(piece).to(0.5, { x: 0, y: 0, angle: 0 });
    // With five pieces the first four calls stop here, and the fifth goes on to the ending.
    if (++this.cNum < this.characterNodes.length) return;
    this.normalNode.opacity = 0;
    tween(this.finishNode).to(0.3, { opacity: 255 });
    this.rabbit.feel('laugh').poseHands(null).act('clap');
    this.gameRight(1.3);
  }
}

const { arc, disc } = paint;
/**
 * The middle line of the snowman. Body, faces and places follow it, while the spots where the
 * pieces lie are given independently.
 */
const X = 70;
const PIECES = [
  {
    name: 'scarf',
    shows: pic('warm-scarf'),
    size: [220, 160],
    place: { x: X, y: 35 },
    lies: { x: 245, y: -410, angle: 12 },
  },
  {
    name: 'left arm',
    shows: pic('twig-arm'),
    size: [170, 120],
    place: { x: X - 185, y: 45 },
    lies: { x: 20, y: -420, angle: 15 },
    scaleX: -1,
  },
  {
    name: 'right arm',
    shows: pic('twig-arm'),
    size: [170, 120],
    place: { x: X + 185, y: 45 },
    lies: { x: 270, y: 310, angle: 25 },
  },
  {
    name: 'hat',
    shows: pic('top-hat'),
    size: [180, 180],
    place: { x: X, y: 305 },
    lies: { x: -250, y: 300, angle: 28 },
  },
  {
    name: 'nose',
    shows: pic('carrot-nose'),
    size: [150, 92],
    place: { x: X + 50, y: 168 },
    lies: { x: -165, y: -215, angle: 160 },
  },
].map(({ name, shows, size: [width, height], place, lies, scaleX = 1 }) => {
  // Turns a scene position into one relative to the holder. The nose lies at -165, -215 and
  // belongs at 120, 168, so it starts at -285, -383.
  const start: Point = point.sub(lies, place);
  const piece = picture(name, shows, { ...start, angle: lies.angle, width, height, scaleX });
  // A faint print in the same size at the right place shows where the piece goes. It is not a
  // child of the holder, and the solution finds it by its name.
  const hollow = picture(`${name} hollow`, shows, { ...place, width, height, scaleX, color: '#2F5F8F', opacity: 55 });
  return { piece, hollow, holder: node(`${name} place`, place, piece) };
});
const pieces = PIECES.map(({ piece }) => piece);
/**
 * Keeps every third point of the arc, starting with the first, so that the mouth looks like
 * separate coals and not a line.
 */
const coals = (points: Point[]) => points.filter((_, i) => i % 3 === 0).map(({ x, y }) => disc(x, y, 13, ink));
/**
 * The upper half of the ellipse makes a frown; the glad face uses the lower half, from 180 to 360
 * degrees, for a smile.
 */
const glum = painting('glum', { x: X, y: 106 }, coals(arc(0, 0, 40, 24, 0, 180)));
const glad = painting('glad', { x: X, y: 140, opacity: 0 }, [
  [-62, 62].map(x => disc(x, 24, 36, '#FFC2CF')),
  coals(arc(0, 0, 48, 32, 180, 360)),
]);
const rabbit = friend(
  'rabbit',
  { animal: 'rabbit', wears: 'anorak', color: leaf, feels: 'yum', hands: 'holdthing' },
  { x: -250, y: -440, size: 420 },
);

export default level(
  vantu_kel_level_231,
  '把雪人拼好。',
  { characterNodes: pieces, normalNode: glum, finishNode: glad, xiuSound: sound('swish'), rabbit, nose: pieces[4]! },
  snow({ variant: 1, horizon: -130 }),
  groundShadow(X, -275, 360),
  picture('snowman', 'snow-stack', { x: X, y: 0 }),
  glum,
  glad,
  painting(
    'gusts',
    {},
    [
      [-330, 200],
      [-350, 170],
      [250, 220],
    ].map(([x, y]) => paint.curve('#FFFFFF', 8, arc(x! + 40, y! + 30, 80, 30, 220, 340))),
  ),
  ...PIECES.map(({ hollow }) => hollow),
  rabbit,
  ...PIECES.map(({ holder }) => holder),
  rightMark({ x: -200, y: 280 }),
);

/**
 * The wait equals the half second that a piece needs to glide into place.
 */
export const solve = pieces.flatMap(({ name }) => [drag(name, { to: `${name} hollow` }), wait(0.5)]);
export const wrong = [drag('hat', { by: [0, -150] })];
export const exceptions: Exceptions = { noWrongMark: 'A piece stays wherever it is put down.' };
