import { at, block, cycle, disc, lighter, polygon, star, times } from '../paint/art';
import { rolling } from '../paint/nature';
import { scenery } from '../paint/setting';
import { WINDOW } from '../stageSize';

/** No place at all: rays, confetti or waves in one tone, for sums, words and boards that fill the stage. */
export const patterned = scenery(
  'wall',
  s => {
    const pale = lighter(s.wall, 0.5);
    const rays = times(14, i => at(0, 0, polygon(pale, 0, 0, -230, 2000, 230, 2000), 1, (i * 360) / 14));
    const confetti = s.strew(-s.below, s.above, 190, i =>
      cycle([star(0, 0, 50, pale), disc(0, 0, 30, pale), star(0, 0, 40, lighter(s.accent, 0.55), 4)], i),
    );
    const waves = times(8, i => rolling(s, s.above - 100 - i * 240, 20, 380, i % 2 ? s.wall : pale, 300));
    return [block(0, -s.below, s.width, WINDOW.height, s.wall), s.layout(rays, confetti, waves)];
  },
  { horizon: 0 },
);
