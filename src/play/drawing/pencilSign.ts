import {
  ClipPlayer,
  clip,
  Mask,
  type NodeSpec,
  needsAll,
  node,
  type PartSpec,
  part,
  picture,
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
/** The sign's width on a plate. */
const SIZE = 62;

const TIP = { x: -SIZE * 0.4, y: -SIZE * 0.4 };
/** The stroke begins below the plate and is drawn to the right. */
const BEGIN = { x: 40, y: -92 };
/** The stroke's beginning and end in seconds; then the pencil fades, and is back on the plate. */
const [FROM, TO, FADES, GONE, BACK, END] = [0.35, 1.25, 1.5, 1.7, 1.75, 2];
const POINTS = 17;
const wave = times(POINTS, i => ({ x: i * 9, y: 13 * Math.sin(i * 0.62) }));
const alongWave = (axis: 'x' | 'y') => [
  [0, TIP[axis]] as const,
  ...wave.map((at, i) => [FROM + ((TO - FROM) * i) / (POINTS - 1), BEGIN[axis] + at[axis]] as const),
  [GONE, BEGIN[axis] + wave.at(-1)![axis]] as const,
  [BACK, TIP[axis]] as const,
];

const stroke = clip('stroke', {
  seconds: END,
  tracks: [
    track('pencil', {
      x: alongWave('x'),
      y: alongWave('y'),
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

/** The one sign in the game for "here you draw". It stands on the plate with the title or the task. */
export const pencilSign = () =>
  node(
    'pencil sign',
    { width: SIZE, height: SIZE },
    part(ClipPlayer, { clips: [stroke] }),
    node(
      'stroke',
      { x: BEGIN.x - 8, y: BEGIN.y, height: 60, anchorX: 0 },
      part(Mask),
      painting('line', { x: 8 }, [curve(ink, 16, wave), curve(sun, 8, wave)]),
    ),
    picture('pencil', 'pencil', { ...square(TIP.x, TIP.y, SIZE), anchorX: 0.1, anchorY: 0.1 }),
  );

/** On a level's root: the pencil makes a small stroke whenever nothing has happened for a while, until a touch. */
export class PencilSign extends TouchWatcher {
  /** A story has one for each stage in which a line is drawn. */
  signs = needsAll(ClipPlayer);
  private idle = 0;

  watch() {
    this.idle = 0;
    for (const sign of this.signs.filter(each => each.isPlaying)) {
      sign.play();
      sign.show();
      sign.stop();
    }
  }

  lateUpdate(seconds: number) {
    this.idle += seconds;
    if (this.idle < DELAY) return;
    this.idle = 0;
    if (!this.node.getAll(Pen).some(pen => pen.invites)) return;
    if (scriptOf(this.node)?.takesMoves()) this.signs.find(({ node }) => node.isLive)?.play();
  }
}

/** Whether the player draws lines with something in a described scene. */
export const hasPen = (piece: NodeSpec | PartSpec): boolean =>
  'type' in piece ? piece.type.prototype instanceof Pen : [...piece.parts, ...piece.children].some(hasPen);
