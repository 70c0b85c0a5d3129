import { label, type Node, picture } from '#engine';
import { appearsAtEnd, endsUp, vanishesAtEnd } from '#finale';
import { distanceBetween } from '#gestures';
import { level } from '#level';
import { friend } from '#puppet';
import { counter, glow, ink, leaf, livingRoom, paint, painting, saying, square, white } from '#scenery';
import { drag, tap } from '#solving';
import { PairingLevel } from './PairingLevel';

/** A round cushion under a paw print makes a bear's paw. */
export class vantu_kel_level271 extends PairingLevel {
  dish!: Node;
  cushion!: Node;
  footprint!: Node;
  clock!: Node;
  bucket!: Node;
  private readonly targetDis = 80;

  onLoad() {
    for (const thing of [this.dish, this.cushion, this.footprint, this.clock, this.bucket]) this.click_event(thing);
  }

  protected isPaired() {
    return distanceBetween(this.footprint, this.cushion) < this.targetDis;
  }

  protected joining() {
    return { thing: this.cushion, to: this.footprint.position, mark: { x: 45, y: -0.75 * this.cushion.height } };
  }
}

const { arc, at, block, curve, disc, line, outlined, oval, peak, times } = paint;
const FUR = '#A9744A';
const PAD = '#FFC2B4';
const TOES = [-51, -18, 18, 51];

const pads = outlined(
  oval(0, -30, 104, 80, PAD),
  TOES.map(angle => at(0, -14, at(0, 0, oval(0, 72, 36, 48, PAD), 1, angle))),
);
const claws = outlined(TOES.map(angle => at(0, 0, peak(0, 98, 30, 46, white), 1, angle * 0.85)));

const footprint = painting('print', square(-215, -150, 170), pads);
const cushion = painting(
  'cushion',
  square(215, -325, 220),
  [
    outlined(disc(0, 0, 220, FUR)),
    times(14, i => curve('#D9AC7E', 4, arc(0, 0, 95, 95, i * 25.7, i * 25.7 + 14))),
    times(6, i => at(0, 0, line('#8A5A3A', 5, 0, 22, 0, 50), 1, i * 60)),
    outlined(disc(0, -4, 26, '#8A5A3A')),
  ],
  painting('claws', { scale: 0 }, claws, appearsAtEnd()),
);
const dish = picture('dish', 'fork-and-knife-with-plate', square(-250, -365, 180));
const clock = picture('clock', 'alarm-clock', square(5, -215, 165));
const bucket = picture('bucket', 'bucket', square(215, -95, 170));

const bear = friend(
  'bear',
  { animal: 'bear', wears: 'jumper', color: leaf, feels: 'think', does: 'wave', reacts: true, shadow: false },
  { x: -110, y: -170, size: 540 },
  endsUp('amazed', 'clap'),
);
const wish = saying(
  'wish',
  { x: 205, y: 265, width: 250, height: 210 },
  { tail: -60, lean: -50 },
  label('question', '?', { color: ink }, { size: 130 }, vanishesAtEnd()),
  painting(
    'real paw',
    { y: -6, scale: 0 },
    at(0, 0, [outlined(block(0, -140, 130, 100, FUR, 16)), claws, outlined(disc(0, 0, 220, FUR)), pads], 0.62),
    appearsAtEnd(),
  ),
);

export default level(
  vantu_kel_level271,
  '用两样东西拼出小熊的爪子。',
  { dish, cushion, footprint, clock, bucket },
  livingRoom({ variant: 2, bare: true, horizon: -60 }),
  bear,
  wish,
  counter({ y: -20, depth: 450 }),
  ...[glow(cushion), cushion, dish, clock, bucket, glow(footprint), footprint],
);

export const solve = [drag('cushion', { to: 'print' })];
export const wrong = [tap('clock')];
