import { backOut, box, node, part, pic, tween } from '#engine';
import { Finale, movesAtEnd, vanishesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, coral, ink, leaf, paint, painting, snow, white } from '#scenery';
import { SplitGame } from '#slicing';
import { swipe } from '#solving';
import { behindFood, food, knifeBadge, vantu_kel_level_15 } from './SharingLevel';

/** What the chocolate leaves on a face as it passes the mouth. */
class Smear extends Finale {
  play() {
    tween(this.node).wait(0.4).to(0.3, { scale: 1 }, backOut);
  }
}

const SLAB = { x: 0, y: 205 };
// eight squares for three friends: the grooves are no help
const chocolate = food(pic('chocolate-slab'), SLAB, box.corners({ x: -270, y: -160, width: 540, height: 320 }));

const { arc, block, bothSides, curve, disc, inked, merged, outlined, polygon, row } = paint;
const moustache = () =>
  painting(
    'moustache',
    { scale: 0 },
    inked(
      merged(
        bothSides([
          disc(20, 0, 46, '#6B4226'),
          disc(42, 4, 40, '#6B4226'),
          disc(62, 12, 30, '#6B4226'),
          disc(77, 22, 20, '#6B4226'),
        ]),
      ),
    ),
    part(Smear),
  );
const bearer = (x: number) => ({ x, y: -400, size: 445 });
const straining = () => ({ does: 'tremble', hands: 'raise', carries: { mouth: moustache() } }) as const;
const diners = [
  friend('otter', { animal: 'otter', wears: 'winterCoat', color: coral, feels: 'love', ...straining() }, bearer(-235)),
  friend('penguin', { animal: 'penguin', wears: 'jumper', color: leaf, feels: 'sweat', ...straining() }, bearer(0)),
  friend(
    'polar bear',
    { animal: 'bear', fur: '#F4F1EA', wears: 'anorak', color: blue, feels: 'yum', looks: 'left', ...straining() },
    bearer(235),
  ),
];

const runner = [{ x: -320, y: 0 }, ...arc(316, 44, 40, 44, 270, 450)];
const wrapper = painting(
  'wrapper',
  { y: 14 },
  outlined(
    polygon('#E2503C', -300, 0, 300, 0, 322, 330, 250, 372, -290, 384, -318, 300),
    polygon('#DDE3EA', -288, 0, 288, 0, 296, 350, 200, 392, 110, 362, 10, 396, -100, 364, -200, 398, -298, 356),
  ),
  vanishesAtEnd(),
);
/** Carried on three heads, until it is free to be stood on. */
const toboggan = painting(
  'toboggan',
  { y: 22 },
  [curve(ink, 40, runner), curve('#F2A93B', 28, runner), row(5, 120, x => block(x, -4, 50, 8, white, 4))],
  movesAtEnd({ x: 0, y: -416 }, 0.4),
);
const scene = behindFood(
  snow({ variant: 0, horizon: -170 }),
  wrapper,
  // it makes room for the toboggan
  node('knives', { x: -272, y: -466 }, knifeBadge({ x: 0, y: 0 }), vanishesAtEnd()),
  toboggan,
  ...diners,
);

export default level(
  vantu_kel_level_15,
  '切成三等份。',
  { ...chocolate, diners, winRange: [0.28, 0.39] },
  scene,
  rightMark(SLAB),
);

const cutAt = (x: number) => swipe([x, 410], { by: [0, -450] });
export const solve = [cutAt(-90), cutAt(90)];
export const wrong = [cutAt(-130), cutAt(130)];

// ---- fixed names; the game itself never uses them

/** The cutting game without diners. The scene here has diners, so it takes the pizza's script. */
export class vantu_kel_level_58 extends SplitGame {}
