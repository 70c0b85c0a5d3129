/*
 * Paints open country from back to front, with a different extra in each layout slot. The rainbow
 * goes behind the hills and is dropped at night, which leaves that slot empty. The lake goes
 * between hills and lawn.
 */
import { type Art, arc, at, block, curve, cycle, darker, line, row } from '../paint/art';
import { bush, FOLIAGE, fir, heavens, hills, lawn, mountains, ripple, rock, TIMBER, tree } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { white } from '../palette';

/**
 * Radii shrink by 22 per colour and the stroke is 22 wide, so the translucent bands touch without
 * a gap.
 */
const rainbow: Art = (['#F8B9B0', '#FBE2A2', '#BFE5B4', '#B4D3F2'] as const).map((color, i) =>
  curve(`${color}B0`, 22, arc(0, 0, 380 - i * 22, 400 - i * 22, 0, 180)),
);

const lake = (s: Setting): Art => [block(0, 0, s.width, 96, '#ABDFF0'), s.strew(20, 76, 190, () => ripple('#DDF4FA'))];

/**
 * Stems fan out because the foot uses 0.6 of x and the tip 1.4: x 30 runs from 18 to 42. Heads
 * start 16 below the tip and cover it.
 */
const reeds: Art = row(4, 20, (x, i) => {
  const height = cycle([90, 130, 110, 76], i);
  return [
    line(darker(FOLIAGE, 0.1), 5, x * 0.6, 0, x * 1.4, height),
    block(x * 1.4, height - 16, 13, 38, darker(TIMBER, 0.12), 6),
  ];
});

/** Open country: under mountains, by a lake, or under a rainbow. */
export const meadow = scenery('sky', s => [
  heavens(s),
  s.layout(mountains(s, '#C3D3EA'), false, s.time !== 'night' && at(70, 0, rainbow)),
  hills(s, '#A5D990'),
  s.layout(false, lake(s), false),
  lawn(s, s.floor('#B5E08C', '#C2E292', '#A8DB98')),
  s.furniture(
    [at(-320, -12, fir(), 0.85), at(-220, -6, fir(), 0.55), at(290, -18, rock())],
    [at(-300, -8, reeds), at(-200, -6, reeds, 0.7), at(320, -16, tree())],
    [at(-290, -14, bush(FOLIAGE, s.accent)), at(300, -14, bush(FOLIAGE, white), 0.8)],
  ),
  s.wings(bush(FOLIAGE, white), tree(), rock(), fir()),
]);
