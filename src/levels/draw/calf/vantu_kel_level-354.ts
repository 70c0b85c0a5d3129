import { node, picture } from '#engine';
import type { Collider } from '#physics';
import { castle, coral, paint, painting, paragraph, standingAt, sun, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { Hazard } from './kit/Hazard';
import { ramparts } from './kit/lands';

const { at, block, disc, edged, outlined, polygon } = paint;

export class vantu_kel_level_354 extends CannonRescue {
  /** The line has met no ball, one of them, or both, which then roll down to the calf or drop in behind it. */
  protected override explainLoss(own: Collider, other: Collider) {
    const free = this.bulletBodys.filter(({ node }) => !node.get(Hazard)!.hasMetLine);
    if (free.length) this.passed = '一笔管两发！';
    else this.passed = other.node.x < own.node.x ? '挡是挡住了，可小牛在坡底下！' : '它滚过去，从后面掉下来了！';
  }
}

/** On the wall behind the calf, as at a fair. */
const target = [edged(disc(0, 0, 104, white)), disc(0, 0, 80, coral), disc(0, 0, 52, white), disc(0, 0, 24, coral)];

/** On top of the wall. */
const wayOut = at(
  346,
  247,
  outlined(block(0, 0, 10, 60, wood), polygon(sun, -34, 76, 0, 76, 0, 90, 25, 62, 0, 34, 0, 48, -34, 48)),
);

/** It hangs below the lower cannon. */
const banner = node(
  'banner',
  { x: -268, y: -282 },
  painting(
    'cloth',
    {},
    outlined(polygon(coral, -86, 62, 86, 62, 86, -70, 0, -48, -86, -70), block(0, 56, 192, 14, sun, 7)),
  ),
  paragraph('words', '一笔管两发！', { y: 4, width: 150, height: 100, color: white }, { size: 42 }),
);

/**
 * Two cannons, one above the other. The shots strike the castle wall and drop on the calf; an upright line only lets
 * them drop earlier, and roll down to it. A long roof that leans on the wall sends both over its top.
 */
export default cannonLevel(
  vantu_kel_level_354,
  {
    backdrop: castle({ variant: 0, bare: true, horizon: -270 }),
    land: ramparts,
    surface: '-360,-150 -237,-150 195,-344 332,-344 332,247 360,247',
    ledges: ['-600,88 -237,88 -237,64 -287,50 -600,50'],
    groundFriction: 0,
    calf: [264, -344],
    tick: [10, 215],
    cross: [262, 105],
    pit: '130,247 332,247 332,-344 195,-344 130,-315',
    skyline: [at(190, 55, target), wayOut],
    bystanders: [banner],
    rewards: [
      node(
        'first prize',
        { x: 195, y: -45 },
        painting('shelf', {}, outlined(block(0, -16, 150, 16, wood, 6))),
        picture('teddy', 'teddy-bear', standingAt(0, -4, 136)),
      ),
    ],
    missed: '它飞过去，又弹回来了！',
    noDraw: {
      areas: ['-600,330 -110,330 -110,-140 150,-254 195,-60 215,30 900,30 900,-600 -600,-600'],
      signs: '-160,18 297,-50',
      free: [0, 60],
    },
  },
  { at: [-200, 88], velocity: [800, 200], gunner: { animal: 'fox', wears: 'knight' } },
  { at: [-200, -150], velocity: [800, 200], gunner: { animal: 'pig', wears: 'armour' } },
);

export const solve = [stroke([-90, -115], [325, 255]), wait(5)];
export const wrong = [stroke([60, -200], [60, 250]), wait(5)];
