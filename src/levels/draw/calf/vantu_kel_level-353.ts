import { type Point, point } from '#engine';
import { castle, cream, ink, paint, painting, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { trinket, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, block, dome, line, times } = paint;

export class vantu_kel_level_353 extends CalfRescue {}

const cornersOf = (points: Point[]) => points.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(' ');
/** Many corners, so that the wool loses no speed in the bend. */
const bend = cornersOf(times(16, i => point.add({ x: 260, y: -44 }, point.turned({ x: 0, y: -92 }, 6 * i))));

/** Wound round a tower below its roof, with an end that hangs down. */
const towerScarf = (x: number, y: number) =>
  at(x, y, [
    [0, 9, 18].map(dx => [line(ink, 9, 9 + dx, -62, 9 + dx, -76), line(WOOL, 4, 9 + dx, -62, 9 + dx, -75)]),
    trinket(block(18, -64, 32, 64, WOOL)),
    [-22, -38, -54].map(stripe => line(cream, 7, 5, stripe, 31, stripe)),
    trinket(dome(0, 10, 78, -26, WOOL), block(0, 0, 78, 16, WOOL, 7)),
    [-24, -4, 16].map(dx => line(cream, 7, dx, -8, dx + 4, 12)),
  ]);

/**
 * The wool shoots out of the bend. It rolls over a flat lid, strikes the tower and drops on the calf from behind; a wall
 * lets it drop in front. Only both together hold it.
 */
export default rescueLevel(vantu_kel_level_353, {
  backdrop: castle({ variant: 4, horizon: -20 }),
  land: { ...ramparts, soil: '#D98C78' },
  surface: `-360,40 -200,40 -200,-270 -120,-412 20,-412 244,-258 244,-136 ${bend} 352,300 600,300`,
  pit: '-200,40 600,40 600,-136 244,-136 244,-258 20,-412 -120,-412 -200,-270',
  groundFriction: 0,
  calf: [-50, -412],
  hazards: [woolBoulder({ x: 294, y: 236 })],
  balloons: [balloon({ x: 294, y: 290 }, sun)],
  rewards: [painting('tower scarves', {}, [towerScarf(-320, 138), towerScarf(-171, 204), towerScarf(-23, 138)])],
  protest: '光有地板？光有墙？都拦不住我！',
  passed: '它从线上滚下来了！',
  tick: [110, -50],
  noDraw: {
    areas: ['-600,20 -69,20 -69,-265 94,-265 94,-147 50,-147 30,20 100,20 184,395 600,395 600,-500 -600,-500'],
    signs: '125,-50',
  },
});

export const solve = [stroke([86, -180], [-46, -190], [-52, -70]), wait(5)];
export const wrong = [stroke([88, -175], [-68, -175]), wait(5)];
