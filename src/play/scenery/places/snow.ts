/*
 * Paints a snowy landscape from back to front: sky, mountains, hills and ground, then firs with a
 * cottage, igloo or rocks. The falling flakes come last, so they also lie over the furniture and
 * wings.
 */
import { type Color, mixColors } from '#engine';
import { type Art, arch, at, block, disc, dome, edged, lighter, line, row, shining } from '../paint/art';
import { cottage, fence, fir, heavens, hills, mountains, rock, TIMBER } from '../paint/nature';
import { ground } from '../paint/room';
import { scenery } from '../paint/setting';
import { white } from '../palette';

/**
 * Drawn on white things, where white lines would not show.
 */
const FROST: Color = '#DCEAF7';
const snowyFir = fir('#9CC9BC', white);

/**
 * The joints get shorter higher up, 256 then 200 px, and the uprights lean in by x * 0.85, so 70
 * becomes 59.5. The entrance comes last to cover the joints behind it.
 */
const igloo: Art = [
  edged(dome(0, 0, 280, 160, white)),
  line(FROST, 4, -128, 54, 128, 54),
  line(FROST, 4, -100, 106, 100, 106),
  row(3, 70, x => line(FROST, 4, x, 54, x * 0.85, 106)),
  edged(arch(-40, 0, 104, 100, white), arch(-40, 0, 64, 76, '#B4CBE4')),
];

export const snow = scenery('sky', s => {
  // Kept in one value because the drifts are mixed from the same colour as the ground they lie on.
  const cover = s.floor('#F4F9FE');
  return [
    heavens(s),
    s.layout(mountains(s, '#C2D5EC'), false, mountains(s, '#D2D3EE')),
    hills(s, '#CFE0F3'),
    ground(s, cover),
    block(0, -3, s.width, 5, FROST),
    s.strew(-s.below, -50, 260, () => dome(0, 0, 190, 16, mixColors(cover, FROST, 0.7))),
    s.furniture(
      [at(-300, -16, snowyFir, 1.1), at(-170, -6, snowyFir, 0.6), at(310, -14, snowyFir, 0.85)],
      [at(-30, -4, fence(6, lighter(TIMBER))), at(230, -12, cottage(s, white), 1.1), at(-300, -16, snowyFir)],
      [at(-230, -18, igloo), at(290, -18, rock(FROST))],
    ),
    s.wings(snowyFir, rock(FROST), at(0, 0, snowyFir, 1.3)),
    shining(s.strew(40, s.above, 170, () => disc(0, 0, 12, '#FFFFFFCC'))),
  ];
});
