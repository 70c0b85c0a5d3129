import { Component, node, part, pic } from '#engine';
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
const pond = [polygon(water, -325, -228, -190, -228, -179, -130, -333, -130), line(white, 6, -300, -150, -262, -150)];
const blossom = at(-262, -227, [
  line(ink, 18, 5, 12, 5, 130),
  line(leaf, 8, 5, 12, 5, 130),
  edged(...paint.times(7, i => at(8, 162, disc(0, 38, 46, coral), 1, (i * 360) / 7)), disc(8, 162, 62, cream)),
]);

/** The calf can also stay dry without the seedling getting a drop. */
class Watered extends Component {
  override onLoad() {
    const drops = this.node.parent!.child('hazards')!.children;
    if (!drops.some(({ x, y }) => x < -150 && y < 90)) this.node.opacity = 0;
  }
}

/**
 * The water comes down a hill, too close below the monster for a roof. It slides across a lid on the calf's pit, up the
 * ridge behind it and back down to the calf. Beyond the ridge is a dry pond: a canal must lead there from the hill.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    skyline: [thirsty],
    surface:
      '-360,80 -348,70 -325,-230 -190,-230 -165,-2 -145,-2 -65,-115 -50,-190 15,-300 115,-300 185,-190 185,70 212,88 240,130 262,170 295,182 360,184',
    groundFriction: 0,
    pit: '-65,-115 185,-115 185,-190 115,-300 15,-300 -50,-190',
    calf: [65, -300],
    noDraw: {
      areas: ['182,225 600,225 600,-400 -155,-400 -155,18 -95,18 5,-140 215,-140 215,95 182,115'],
      signs: '226,172',
    },
    passed: '小牛湿透了，小苗还渴着！',
    missed: '小牛湿透了，小苗还渴着！',
    rewards: [
      node('blossom', {}, part(Watered), painting('flower', {}, blossom)),
      node('pond', {}, part(Watered), painting('water', {}, pond)),
      node('discovery', { x: 305, y: 178 }, explorer),
    ],
  },
  { from: 274, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([200, 58], [-205, 38]), wait(5)];
export const wrong = [stroke([180, -40], [-80, -40]), wait(5)];
