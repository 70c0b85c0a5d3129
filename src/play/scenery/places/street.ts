/*
 * Paints a street with a faint skyline, a paved strip, a kerb and a road, then one of three rows
 * of houses, trees or cottages. `house` turns an index into a building, and `houses` sets
 * consecutive indices side by side, so neighbours differ in height and roof. The paving colour and
 * the kerb height are settled first, because the slabs, kerb and road are derived from them.
 */
import { type Art, at, block, cycle, darker, edged, lighter, peak, polygon, row, times } from '../paint/art';
import { stripedAwning } from '../paint/furniture';
import { bush, cottage, FOLIAGE, fence, heavens, pane, streetLamp, tree } from '../paint/nature';
import { ground } from '../paint/room';
import { type Setting, scenery, tones } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * The same index gives the same house within a scene. Storeys repeat after 4, roofs after 3 and
 * awnings after 2, so these three come round together after 12.
 */
function house(s: Setting, i: number): Art {
  const { wall, accent } = cycle(Object.values(tones), i);
  // Index 1 has 3 storeys and is 450 high, with windows at 170, 266 and 362. The lowest 150 px are
  // for the door and the large pane.
  const storeys = cycle([2, 3, 2, 1], i);
  const height = 150 + storeys * 100;
  // Each roof starts 4 or 8 px below the top of the wall, so no gap shows between them.
  const roofs = [
    block(0, height - 8, 260, 32, accent, 12),
    peak(0, height - 4, 270, 96, accent),
    polygon(accent, -132, height - 4, 132, height - 4, 96, height + 60, -96, height + 60),
  ];
  return [
    edged(block(0, 0, 240, height, wall), cycle(roofs, i), block(-66, 0, 58, 110, lighter(accent, 0.2), 10)),
    times(storeys, up => row(3, 72, x => pane(s, x, 170 + up * 96, 42, 56))),
    pane(s, 40, 36, 104, 68),
    i % 2 === 0 && at(0, 156, stripedAwning(accent, 350), 0.62),
  ];
}

/** A pavement as deep as the play area, or a road where the variant has one. */
export const street = scenery('sky', s => {
  const paving = s.floor('#E6DCCD', '#DDD9D6', '#EBD8C3');
  // A height measured from the horizon. With the horizon at -200 the kerb is at -290; with it at
  // -450 the sum gives only -40, and the limit of -90 applies.
  const kerb = s.layout(Math.min(-90, -490 - s.horizon), -70, Math.min(-90, -490 - s.horizon));
  // Drawn once for the whole row; a draw for each house could put equal ones next to each other.
  const first = Math.floor(s.random(0, 12));
  // At 0.86 a wall is about 206 wide, which just fits the step of 214. Both callers shift by half
  // a step; with 460 that puts the houses between the trees.
  const houses = (step: number, shift: number) => s.across(step, (x, i) => at(x + shift, 0, house(s, first + i), 0.86));
  return [
    heavens(s),
    s.across(150, x => block(x, 0, 126, s.random(240, 430), '#FFFFFF52', 10)),
    ground(s, paving),
    s.strew(kerb + 30, -30, 200, () => block(0, 0, 84, 22, darker(paving, 0.04), 9)),
    block(0, -s.below, s.width, s.below + kerb, '#B4B5C2'),
    edged(block(0, kerb - 8, s.width + 20, 20, lighter(paving))),
    s.across(190, x => block(x, kerb - 170, 100, 12, cream, 6)),
    block(0, -3, s.width, 5, darker(paving, 0.15)),
    s.furniture(
      [houses(214, 107), at(-330, -26, streetLamp(s))],
      [s.across(460, x => at(x, -4, tree(), 0.62)), houses(460, 230)],
      [
        s.across(520, x => [
          at(x, 0, fence(7)),
          at(x + 260, 0, cottage(s), 1.1),
          at(x + 110, -8, bush(FOLIAGE, white), 0.7),
        ]),
        at(-90, -22, streetLamp(s), 0.9),
      ],
    ),
  ];
});
