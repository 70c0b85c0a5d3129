import {
  ClipPlayer,
  clip,
  Mask,
  type NodeSpec,
  needsAll,
  node,
  type PartSpec,
  type Place,
  type Point,
  part,
  picture,
  type Touch,
  TouchWatcher,
  track,
} from '#engine';
import { scriptOf } from '../level/levelScript';
import { curve, times } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { ink, sun } from '../scenery/palette';
import { square } from '../scenery/placing';
import { Pen } from './Pen';

/** Seconds without a touch until the pencil makes its stroke. */
const DELAY = 4;
const SIGN = 'pencil sign';
/** Its width on a plate. */
const SIZE = 62;

const TIP = { x: -SIZE * 0.4, y: -SIZE * 0.4 };
/** The stroke begins below the plate and is drawn to the right. In the scene it passes the pencil's place. */
const BELOW_PLATE = { x: 40, y: -92 };
const IN_SCENE = { x: -90, y: -SIZE * 0.4 };
/** The stroke's beginning and end in seconds; then the pencil fades, and is back on the plate. */
const [FROM, TO, FADES, GONE, BACK, END] = [0.35, 1.25, 1.5, 1.7, 1.75, 2];
const POINTS = 17;
const wave = times(POINTS, i => ({ x: i * 9, y: 13 * Math.sin(i * 0.62) }));
const alongWave = (axis: 'x' | 'y', begin: Point) => [
  [0, TIP[axis]] as const,
  ...wave.map((at, i) => [FROM + ((TO - FROM) * i) / (POINTS - 1), begin[axis] + at[axis]] as const),
  [GONE, begin[axis] + wave.at(-1)![axis]] as const,
  [BACK, TIP[axis]] as const,
];

const strokeFrom = (begin: Point) =>
  clip('stroke', {
    seconds: END,
    tracks: [
      track('pencil', {
        x: alongWave('x', begin),
        y: alongWave('y', begin),
        scale: [
          [0, 1],
          [FROM, 1.35],
          [GONE, 1.35],
          [BACK, 1],
        ],
        opacity: [
          [0, 255],
          [FADES, 255],
          [GONE, 0],
          [BACK, 0],
          [END, 255],
        ],
      }),
      track('stroke', {
        width: [
          [FROM, 0],
          [TO, 160],
        ],
        opacity: [
          [0, 255],
          [FADES, 255],
          [END, 0],
        ],
      }),
    ],
  });

/**
 * The one sign in the game for "here you draw". It stands on the plate with the title or the task, or at a place of the
 * scene if only there something can be drawn.
 */
export function pencilSign(place?: Place) {
  const begin = place ? IN_SCENE : BELOW_PLATE;
  return node(
    SIGN,
    { width: SIZE, height: SIZE, ...place },
    part(ClipPlayer, { clips: [strokeFrom(begin)] }),
    node(
      'stroke',
      { x: begin.x - 8, y: begin.y, height: 60, anchorX: 0 },
      part(Mask),
      painting('line', { x: 8 }, [curve(ink, 16, wave), curve(sun, 8, wave)]),
    ),
    picture('pencil', 'pencil', { ...square(TIP.x, TIP.y, SIZE), anchorX: 0.1, anchorY: 0.1 }),
  );
}

/** The sign that a level has put into its scene. */
export const signAmong = (things: (NodeSpec | PartSpec)[]) =>
  things.find((thing): thing is NodeSpec => 'name' in thing && thing.name === SIGN);

/** On a level's root: the pencil makes a small stroke whenever nothing has happened for a while, until a touch. */
export class PencilSign extends TouchWatcher {
  /** A story has one for each stage in which a line is drawn. */
  signs = needsAll(ClipPlayer);
  /** They stand where the player draws, so a touch takes them away until the next stroke. */
  giveWay = false;
  private idle = 0;
  private isTouched = false;

  watch({ phase }: Touch) {
    this.idle = 0;
    this.isTouched = phase === 'start' || phase === 'move';
    for (const sign of this.signs.filter(each => each.isPlaying)) {
      sign.play();
      sign.show();
      sign.stop();
    }
    if (this.giveWay) for (const { node } of this.signs) node.opacity = 0;
  }

  override lateUpdate(seconds: number) {
    this.idle += seconds;
    if (this.idle < DELAY || (this.giveWay && this.isTouched)) return;
    this.idle = 0;
    if (!this.node.getAll(Pen).some(pen => pen.invites) || !scriptOf(this.node)?.takesMoves()) return;
    const sign = this.signs.find(({ node }) => node.isLive);
    if (!sign) return;
    sign.node.opacity = 255;
    sign.play();
  }
}

/** Whether the player draws lines with something in a described scene. */
export const hasPen = (piece: NodeSpec | PartSpec): boolean =>
  'type' in piece ? piece.type.prototype instanceof Pen : [...piece.parts, ...piece.children].some(hasPen);
