/*
 * Lets the player pull down a blind by its sheet or its ring, and both go through pull, which
 * works on the curtain's height. Ring and rod are placed from that height, the ring by a fixed
 * offset and the rod in lateUpdate. Once a pull would pass a threshold, drop takes over, lets the
 * blind run to its full length and reports the win.
 */
import {
  audio,
  ClipPlayer,
  label,
  Mask,
  type Node,
  needsAll,
  node,
  part,
  picture,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, trackFinger } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { clinic, coral, cream, ink, paint, painting, sky, square, sun, swaying, white, wood } from '#scenery';
import { drag } from '#solving';

/** What a sloth needs to read a line. */
const SLOTH_SECONDS = 1;
const HEIGHT = { least: 30, drops: 256, full: 500 };

/** Nobody passes this eye test, for the chart is a blind that is still rolled up. It asks not to be pulled. */
export class vantu_kel_level_169 extends vantu_kel_level_base {
  /** The blind; its height is how far it is pulled down. */
  curtain!: Node;
  /** The ring of the cord; its first child swings. */
  kouzi!: Node;
  /** The rod at the blind's lower edge. */
  rod!: Node;
  /** The optician, and the slow patient. */
  onlookers = needsAll(Friend);
  private offsetY = 0;

  override start() {
    this.initGame();
  }

  initGame() {
    // Has to be taken before the first pull, because it records how far the ring hangs below the
    // blind: -152 + 262 = 110. With it a height of 200 puts the ring at y -310.
    this.offsetY = -this.curtain.height - this.kouzi.y;
    const move = (touch: Touch) => this.pull(touch);
    trackFinger(this, this.curtain, {}, { move });
    trackFinger(this, this.kouzi, {}, { start: () => this.stillRing(), move });
  }

  /**
   * Reads the height each frame, so the rod follows the tween in drop as well as the finger.
   */
  override lateUpdate() {
    this.rod.y = -this.curtain.height;
  }

  /**
   * Stops the swaying when the ring is seized and sets the angle to 0, since the clip may have
   * been stopped in mid-swing. Pulling at the sheet leaves the ring swinging.
   */
  private stillRing() {
    const ring = this.kouzi.child(0)!;
    ring.get(ClipPlayer)!.stop();
    ring.angle = 0;
  }

  /**
   * A finger moving down has a negative delta.y, which adds to the height: 152 with a delta of -20
   * becomes 172. A height above 256 isn't applied but starts the drop from where the blind is;
   * upwards it ends at 30.
   */
  private pull(touch: Touch) {
    const height = Math.max(HEIGHT.least, this.curtain.height - touch.delta.y);
    if (height > HEIGHT.drops) return this.drop();
    this.curtain.height = height;
    this.kouzi.y = -height - this.offsetY;
  }

  private drop() {
    tween(this.curtain).to(0.5, { height: HEIGHT.full });
    tween(this.kouzi).to(0.5, { y: -HEIGHT.full - this.offsetY });
    audio.effect(sound('swish'));
    // Relies on the order of the onlookers array, the optician first and the patient second.
    const [optician, sloth] = this.onlookers;
    optician!.feel('cross').act('shakeHead');
    sloth!.feel('amazed');
    this.after(SLOTH_SECONDS, () => sloth!.cheer());
    this.gameRight();
  }
}

const { block, outlined, edged, line, curve, arc, dome, disc } = paint;
const ROLLED_UP = 152;
const view = painting('window', { y: -470 }, [
  edged(block(0, 0, 470, 460, white, 12), block(0, 22, 426, 420, sky)),
  dome(-80, 24, 260, 90, '#B4E58A'),
  dome(90, 24, 240, 130, '#9FD878'),
  disc(110, 270, 80, '#FFE9A8'),
  line(white, 14, 0, 24, 0, 440),
  line(white, 14, -210, 200, 210, 200),
  edged(block(0, -16, 510, 26, white, 10)),
]);
/**
 * Anchored at the top and masked, so its height decides how much of the fixed contents shows. The
 * sentence is centred 205 down, below the first 152. The eyes begin 330 down, beyond the 256 that
 * a finger can reach, so the drop is what reveals them.
 */
const blind = node(
  'blind',
  { width: 520, height: ROLLED_UP, anchorY: 1 },
  part(Mask),
  shape('sheet', { y: 10, width: 520, height: 530, anchorY: 1 }, { fill: cream, line: ink }),
  label('sentence', '请勿拉绳！', { y: -205, width: 490 }, { size: 84, wraps: true }),
  picture('eyes', 'eyes', square(0, -400, 140)),
);
const rod = painting('rod', {}, outlined(block(0, -12, 540, 24, wood, 12)));
const ring = node(
  'ring',
  { y: -ROLLED_UP - 110, width: 140, height: 190 },
  painting(
    'cord',
    { y: 110 },
    [
      line(ink, 8, 0, 0, 0, -90),
      curve(ink, 28, arc(0, -130, 40, 40, 0, 360)),
      curve(coral, 16, arc(0, -130, 40, 40, 0, 360)),
    ],
    swaying(12, 1.6),
  ),
);
const roll = painting('roll', {}, outlined(block(0, -14, 580, 28, sun, 14), block(0, -30, 534, 60, cream, 26)));
const onlookers = [
  friend(
    'optician',
    { animal: 'owl', wears: 'labCoat', accessory: 'spectacles', does: 'point' },
    { x: -245, y: -480, size: 340 },
  ),
  friend(
    'patient',
    { animal: 'sloth', wears: 'cardigan', feels: 'sweat', does: 'think', looks: 'left' },
    { x: 245, y: -480, size: 340 },
  ),
];

export default level(
  vantu_kel_level_169,
  '你能读出这句话吗？',
  { curtain: blind, kouzi: ring, rod, onlookers },
  clicks(vantu_kel_level_169, 'onClickSound'),
  clinic({ variant: 7, bare: true }),
  node('window', { y: 380 }, view, blind, ring, rod, roll),
  ...onlookers,
  rightMark({ y: -390 }),
);

/**
 * Asks for 152 + 240 = 392, well over the 256 at which the blind drops.
 */
export const solve = [drag('ring', { by: [0, -240] })];
