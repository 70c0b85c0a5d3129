/*
 * Two of five loose things, a cushion and a paw print, have to be laid together to make a teddy's
 * missing paw. The class tells PairingLevel when the two count as joined and where the cushion
 * then goes, and adds spoken objections when a decoy is tried instead. The drawings carry their
 * own end states: arms and faces are swapped, and print and cushion move into the gap. The gap's
 * place is derived from the teddy's, and serves both the objections and that final move.
 */
import { type Color, type Node, node, type Picture, pic, picture, point } from '#engine';
import { appearsAtEnd, movesAtEnd, vanishesAtEnd } from '#finale';
import { distanceBetween, listen } from '#gestures';
import { level } from '#level';
import { friend } from '#puppet';
import {
  blue,
  coral,
  counter,
  glow,
  ink,
  leaf,
  paint,
  painting,
  papered,
  pink,
  remark,
  speakUp,
  square,
  sun,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';
import { PairingLevel } from './PairingLevel';

/** The toymaker's giant teddy is one paw short. A round cushion under a paw print will do. */
export class vantu_kel_level271 extends PairingLevel {
  dish!: Node;
  cushion!: Node;
  footprint!: Node;
  clock!: Node;
  bucket!: Node;
  /** What the toymaker says to dish, clock and bucket as a paw. */
  objections!: Node[];
  /**
   * One limit for the pair and for the decoys, so a decoy is refused at the same closeness at
   * which the cushion would be accepted.
   */
  private readonly targetDis = 80;

  override onLoad() {
    for (const thing of [this.dish, this.clock, this.bucket, this.cushion, this.footprint]) {
      this.click_event(thing);
      // The release is judged here for the objections, and no longer once only1 is off.
      listen(this, thing, { end: () => this.only1 && this.judge(thing) });
    }
  }

  /** The toymaker objects to a decoy that was put into the gap or together with the print. */
  private judge(moved: Node) {
    const { footprint, targetDis } = this;
    // For the gap, just the thing that was moved counts, so a decoy left lying there doesn't bring
    // its objection again when something else is dropped. For the print it works both ways: decoy
    // onto print or print onto decoy. A clock let go at (150, -40) is 50 from the gap at (110,
    // -70), which gives index 1.
    const decoy = [this.dish, this.clock, this.bucket].findIndex(
      each =>
        (moved === each && point.distance(each, GAP) < targetDis) ||
        ([each, footprint].includes(moved) && distanceBetween(each, footprint) < targetDis),
    );
    // The index picks the words, so objections must keep the order dish, clock, bucket. No match
    // gives -1 and silence.
    if (decoy >= 0) speakUp(this.objections[decoy]!);
  }

  protected isPaired() {
    // Nearness to the gap isn't asked for: the two may meet anywhere, and the finale carries them
    // to the teddy.
    return distanceBetween(this.footprint, this.cushion) < this.targetDis;
  }

  protected joining() {
    // The cushion goes to the print, whichever of them was dragged. With a cushion 200 high, the
    // mark's y is -150.
    return { thing: this.cushion, to: this.footprint.position, mark: { x: 45, y: -0.75 * this.cushion.height } };
  }
}

const { arc, at, block, bothSides, curve, disc, line, outlined, oval, polygon, times } = paint;
const FUR = '#C98F58';
const PLUSH = '#F6DDB4';
const SEAM = '#8A5A3A';
const COVER = '#7FB6E6';
const PAD = '#FFC2B4';
const TOES = [-51, -18, 18, 51];
const TEDDY = { x: -70, y: 0 };
/** The left-hand sole, from the teddy's middle; the missing one mirrors it. */
const SOLE = { x: -180, y: -70 };
/**
 * Mirrors the sole about the teddy's middle: x is -70 + 180 = 110 and y is 0 - 70 = -70. Moving
 * the teddy or its sole moves the target along.
 */
const GAP = { x: TEDDY.x - SOLE.x, y: TEDDY.y + SOLE.y };

/**
 * Fourteen arcs begin 25.7 degrees apart, together 359.8, so the ring closes. Each spans 14
 * degrees and leaves a gap of 11.7.
 */
const stitches = (radius: number, color: Color, width = 4) =>
  times(14, i => curve(color, width, arc(0, 0, radius, radius, i * 25.7, i * 25.7 + 14)));
/**
 * Drawn once for the teddy's own sole and for the loose print, so that the finished paws match.
 */
const pads = at(
  0,
  -2,
  outlined(
    oval(0, -30, 104, 80, PAD),
    TOES.map(angle => at(0, -14, at(0, 0, oval(0, 72, 36, 48, PAD), 1, angle))),
  ),
  0.85,
);
const sole = [outlined(disc(0, 0, 200, FUR)), stitches(87, PLUSH)];

const arms = (angle: number) => bothSides(at(110, 105, outlined(block(0, -170, 92, 200, FUR, 46)), 1, angle));
const glum = [
  bothSides([disc(52, 22, 26, ink), disc(47, 27, 8, white), line(ink, 6, 34, 62, 74, 46)]),
  curve(ink, 6, arc(0, -74, 22, 16, 30, 150)),
  paint.edged(oval(72, -12, 18, 28, water)),
];
const glad = [
  bothSides([curve(ink, 8, arc(52, 16, 18, 18, 10, 170)), oval(92, -22, 44, 28, pink)]),
  outlined(paint.dome(0, -48, 56, -34, coral)),
];
/**
 * Head and faces share this place. The faces are separate nodes, so one can fade and the other
 * grow without redrawing the plush.
 */
const HEAD = { x: 0, y: 262 };
/**
 * The arms come before the plush and so lie behind it, while the faces come last. Raised arms and
 * glad face wait at scale 0.
 */
const teddy = node(
  'teddy',
  TEDDY,
  painting('hanging arms', {}, [at(0, -150, paint.shade(560)), arms(32)], vanishesAtEnd()),
  painting('raised arms', { scale: 0 }, [at(0, -150, paint.shade(560)), arms(122)], appearsAtEnd()),
  painting('plush', {}, [
    outlined(oval(0, 10, 300, 320, FUR), bothSides(at(130, -76, oval(0, 0, 190, 140, FUR)))),
    oval(0, 0, 170, 200, PLUSH),
    times(6, i => line(SEAM, 4, 0, i * 28 - 78, 0, i * 28 - 64)),
    at(SOLE.x, SOLE.y, [sole, pads]),
    at(-SOLE.x, SOLE.y, [disc(0, 0, 200, white), stitches(100, ink, 6)]),
    at(HEAD.x, HEAD.y, [
      bothSides([outlined(disc(108, 96, 100, FUR)), disc(112, 100, 52, PAD)]),
      outlined(oval(0, 0, 290, 250, FUR)),
      oval(0, -44, 124, 96, PLUSH),
      oval(0, -20, 46, 32, ink),
    ]),
    at(0, 128, outlined(bothSides(polygon(blue, 0, 0, 74, 30, 74, -34)), disc(0, 0, 36, blue))),
  ]),
  painting('glum face', HEAD, glum, movesAtEnd({ opacity: 0 }, 0)),
  painting('glad face', { ...HEAD, scale: 0 }, glad, appearsAtEnd()),
);

const footprint = painting('print', square(-105, -280, 150), pads, movesAtEnd(GAP));
const cover = [
  outlined(disc(0, 0, 200, COVER)),
  stitches(87, white),
  times(6, i => at(0, 0, disc(0, 60, 28, white), 1, i * 60 + 10)),
];
/**
 * At the end the smooth cover, 110 across, hides the button and the thread strokes, which reach 30
 * from the middle, so the print lies on a plain middle.
 */
const cushion = painting(
  'cushion',
  square(255, -360, 200),
  [cover, times(4, i => at(0, 0, line(ink, 4, 0, 16, 0, 30), 1, i * 90 + 40)), outlined(disc(0, 0, 26, sun))],
  painting('smooth cover', { scale: 0 }, disc(0, 0, 110, COVER), appearsAtEnd()),
  movesAtEnd(GAP),
);
/** What is no part of the paw goes back to its place, so that the teddy doesn't cheer with a clock in its foot. */
const decoy = (name: string, icon: Picture, x: number, y: number, size: number) =>
  picture(name, icon, square(x, y, size), movesAtEnd({ x, y }));
const dish = decoy('dish', pic('steaming-bowl'), -270, -385, 160);
const clock = decoy('clock', pic('alarm-clock'), 60, -390, 150);
const bucket = decoy('bucket', pic('bucket'), -290, -235, 130);
const objections = ['汤汤水水的，一走一脚面！', '滴答滴答，它怎么睡觉？', '太硬了！要软软的。'].map((words, i) =>
  remark(`objection ${i}`, words, { x: 210, y: 215, width: 290, height: 120 }, 'below'),
);

const toymaker = friend(
  'toymaker',
  {
    animal: 'mouse',
    wears: 'apron',
    color: leaf,
    accessory: 'spectacles',
    holds: pic('sewing-needle'),
    feels: 'think',
    looks: 'left',
    reacts: true,
  },
  { x: 278, y: -150, size: 290 },
);

/**
 * The print follows the cushion in this list, so it stays visible on top when they are joined.
 */
export default level(
  vantu_kel_level271,
  '用两样东西拼出小熊的爪子。',
  { dish, cushion, footprint, clock, bucket, objections },
  papered({ variant: 1, tone: 'lilac', horizon: -90 }),
  counter({ y: -50, depth: 430, top: '#9CCBB4' }),
  teddy,
  toymaker,
  ...[glow(cushion), cushion, dish, clock, bucket, glow(footprint), footprint],
  ...objections,
);

export const solve = [drag('cushion', { to: 'print' })];
export const wrong = [tap('clock')];
