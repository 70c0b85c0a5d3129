/*
 * A slick slope carries a bomb towards the calf, and one drawn line has to catch it on the way.
 * The surface string does double duty: it shapes the land and also fixes where the bomb starts.
 * The jester is the level's one reward, and its place is settled only when the bomb retires.
 */
import { clamp, node } from '#engine';
import { restingOn } from '#lines';
import { castle, coral, leaf, paint, painting, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { trinket } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import type { Hazard } from './kit/Hazard';
import { BOMB_RADIUS, bomb, tameBomb } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { disc, polygon } = paint;

export class vantu_kel_level_352 extends CalfRescue {
  protected override rewardDelay = 0.6;

  /** The bomb hops, and comes down as the jester. */
  protected override retire(hazard: Hazard) {
    const { x, y } = hazard.node;
    // Keeps the landing spot within 300 of the middle: a bomb at x 330 comes down at 300, its
    // height unchanged.
    const spot = { x: clamp(x, -300, 300), y };
    this.rewards[0]!.position = spot;
    // The leap takes world coordinates while the reward keeps local ones, so the same spot is
    // converted here; otherwise bomb and jester would part.
    hazard.leapTo(this.node.toWorld(spot));
  }
}

const foolsCap = [
  trinket(polygon(coral, -46, 28, 0, 44, -30, 76, -82, 62)),
  trinket(polygon(leaf, 46, 28, 0, 44, 30, 76, 82, 62)),
  trinket(polygon(sun, -30, 36, 30, 36, 0, 120)),
  [-82, 82].map(x => trinket(disc(x, 58, 22, sun))),
  trinket(disc(0, 120, 22, coral)),
];

/**
 * Corners run from left to right. The bomb rests at x -327, on the steep piece from -345,309 to
 * -282,200, so moving those corners moves its start.
 */
const surface =
  '-360,309 -345,309 -282,200 -254,163 -217,135 -175,118 -130,112 -130,-146 8,-410 138,-410 285,-156 285,96 360,96';

/**
 * A bomb slides off the tower roof. It rolls across a flat lid, strikes the far wall and drops on the calf from behind:
 * only a hollow keeps it.
 */
export default rescueLevel(vantu_kel_level_352, {
  backdrop: castle({ variant: 1, horizon: 20, bare: true, sunless: true }),
  land: ramparts,
  surface,
  pit: '-130,112 285,96 285,-156 138,-410 8,-410 -130,-146',
  groundFriction: 0,
  calf: [73, -410],
  hazards: [bomb(restingOn(surface, -327, BOMB_RADIUS))],
  rewards: [node('jester', {}, tameBomb({}), painting('cap', { scale: 0.69 }, foolsCap))],
  protest: '给我画平一点，我好滚！',
  passed: '它从线上滚下来了！',
  noDraw: {
    areas: [
      '-600,419 -210,419 -90,282 310,80 310,-38 190,-38 -6,30 -6,-155 190,-155 190,-38 310,-38 310,-500 -600,-500',
    ],
    signs: '-70,200',
    free: [112, -70],
  },
});

/**
 * The middle lies at -91 and the ends at -35 and -23, so the bomb would have to climb at least 56
 * to get out.
 */
export const solve = [stroke([6, -35], [47, -79], [92, -91], [141, -79], [178, -23]), wait(5)];
export const wrong = [stroke([0, -135], [185, -135]), wait(5)];
