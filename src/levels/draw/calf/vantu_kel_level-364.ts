import { node, pic } from '#engine';
import { friend } from '#puppet';
import { coral, cream, ink, leaf, outerSpace, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { moon } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const explorer = friend(
  'explorer',
  {
    animal: 'mouse',
    wears: 'spacesuit',
    feels: 'amazed',
    does: 'cheer',
    holds: pic('seedling'),
  },
  { size: 170 },
);

const { at, disc, edged, line, oval, polygon } = paint;

/** It hangs its head in a dry pond and dreams of water. */
const thirsty = at(-262, -230, [
  edged(oval(8, 160, 92, 68, white), disc(2, 110, 18, white), disc(-6, 88, 11, white)),
  edged(disc(8, 152, 28, water), polygon(water, -5, 158, 21, 158, 8, 182)),
  line(ink, 12, 0, 0, -2, 40, -14, 58, -28, 48),
  line('#B7C06A', 6, 0, 0, -2, 40, -14, 58, -28, 48),
  edged(oval(-36, 34, 22, 36, '#B7C06A'), oval(14, 26, 32, 15, '#B7C06A')),
]);
const pond = [polygon(water, -326, -227, -190, -227, -168, -130, -336, -130), line(white, 6, -300, -150, -262, -150)];
const blossom = at(-262, -227, [
  line(ink, 18, 5, 12, 5, 130),
  line(leaf, 8, 5, 12, 5, 130),
  edged(...paint.times(7, i => at(8, 162, disc(0, 38, 46, coral), 1, (i * 360) / 7)), disc(8, 162, 62, cream)),
]);

/**
 * The water comes down a hill, shoots across any lid, strikes the far wall and drops on the calf from behind. Next door is
 * a dry pond, and a canal that slopes over the calf leads there.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    skyline: [thirsty],
    surface:
      '-360,-60 -345,-60 -325,-230 -190,-230 -150,-35 -95,-35 -75,-190 0,-300 120,-300 185,-190 185,65 215,82 250,115 300,145 360,145',
    groundFriction: 0,
    pit: '-95,-35 185,-35 185,-190 120,-300 0,-300 -75,-190',
    calf: [60, -300],
    noDraw: {
      areas: ['100,278 600,278 600,-400 -110,-400 -110,-32 -30,-32 -30,-140 208,-140 208,50 100,50'],
      signs: '255,170',
    },
    passed: '小牛湿透了，小苗还渴着！',
    missed: '小牛湿透了，小苗还渴着！',
    rewards: [
      painting('blossom', {}, blossom),
      painting('pond', {}, pond),
      node('discovery', { x: 300, y: 142 }, explorer),
    ],
  },
  { from: 285, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([205, 38], [-125, -12]), wait(5)];
export const wrong = [stroke([180, -100], [-25, -100]), wait(5)];
