/*
 * A sheep is shorn with a clipper, showing the beach shirt under its fleece. RubAwayWithTool
 * handles the rubbing, with the share set here, and reveal holds what follows: the remaining wool
 * goes, a heap of it grows on the ground and the sheep dances.
 */
import { audio, backOut, burst, type Node, needs, node, pic, picture, sound, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { farm, groundShadow } from '#scenery';
import { rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { ovalOutline, toolDish } from './pieces';
import { RubAwayWithTool } from './RubAway';

/** Under all that wool the sheep has been dressed for the beach since spring. */
export class vantu_kel_level_24 extends RubAwayWithTool {
  sheep = needs(Friend);
  heap!: Node;
  protected readonly share = 0.8;

  protected override poked(figure: Friend) {
    figure.feel('laugh', 0.8);
  }

  protected reveal() {
    this.hideLayer();
    audio.effect(sound('boing'));
    // The look of the shed puffs is spread first, so the amount, speed and size after it win and
    // make one big burst.
    burst(this.node, 'dust', { x: 0, y: -100 }, { ...WOOL.look, amount: 30, speed: 800, size: 60 });
    tween(this.heap).to(0.4, { scale: 1 }, backOut);
    this.sheep.wear({ accessory: 'shades' }).feel('happy').act('dance');
  }
}

/**
 * Used for both the shedding and the final burst. It stands below the class that reads it, which
 * works because reveal runs long after the module has loaded.
 */
const WOOL = puffs('#FFFAF0');
const sheep = friend(
  'sheep',
  { animal: 'sheep', wears: 'beachShirt', legLength: 0.5, holds: pic('soft-ice-cream'), feels: 'sweat' },
  { y: -290, size: 620 },
);
const wool = wipeLayer(
  'wool',
  picture('fleece', 'huge-fleece', { width: 600, height: 420 }),
  { sheds: WOOL, outline: ovalOutline(570, 400) },
  { y: -82 },
);
/**
 * Scale 0 keeps the heap out of sight until reveal grows it to full size.
 */
const heap = picture('heap', 'wool-heap', { x: -220, y: -340, width: 290, height: 170, scale: 0 });
/**
 * Touches pass through the clipper, so it does not block the wool beneath it.
 */
const clipper = picture('clipper', 'wool-clipper', { x: 270, y: -309, anchorY: 0.8, touchesGoThrough: true });

export default level(
  vantu_kel_level_24,
  '给绵羊剪羊毛。',
  { daubCom: wool, clipperNode: clipper, sheep, heap },
  farm({ variant: 1, horizon: -120 }),
  groundShadow(0, -290, 420, wool),
  heap,
  sheep,
  node('coat', {}, wool),
  toolDish(270, -372, 150, 236),
  clipper,
  rightMark({ x: -240, y: 250 }),
);

export const solve = [rub('wool', { with: 'clipper', tip: [0, 63] })];
