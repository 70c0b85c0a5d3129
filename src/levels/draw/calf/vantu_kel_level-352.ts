import { node } from '#engine';
import { restingOn } from '#lines';
import { castle, coral, leaf, paint, painting, sun } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { trinket } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb, tameBomb } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { disc, polygon } = paint;

export class vantu_kel_level_352 extends CalfRescue {}

const foolsCap = [
  trinket(polygon(coral, -46, 84, 0, 100, -30, 132, -82, 118)),
  trinket(polygon(leaf, 46, 84, 0, 100, 30, 132, 82, 118)),
  trinket(polygon(sun, -30, 92, 30, 92, 0, 176)),
  [-82, 82].map(x => trinket(disc(x, 114, 22, sun))),
  trinket(disc(0, 176, 22, coral)),
];

const surface = '-360,200 -160,115 -160,-440 -60,-440 -60,-340 160,-340 160,-440 360,-440';

/** A bomb rolls off the tower roof: a chute takes it over the calf and away. It ends as the court jester. */
export default rescueLevel(vantu_kel_level_352, {
  backdrop: castle({ variant: 1, horizon: -300 }),
  land: ramparts,
  surface,
  calf: [50, -340],
  hazards: [bomb(restingOn(surface, -310, BOMB_RADIUS))],
  rewards: [node('jester', { x: 268, y: -440 }, tameBomb({ y: 56, scale: 1.45 }), painting('cap', {}, foolsCap))],
  lastStop: [268, -384],
  noDraw: { areas: ['-600,90 -160,350', '-160,-450 200,-70'], signs: '-210,300 155,-120' },
});

export const exceptions: Exceptions = { shortDragWins: 'A dash in its way stops the bomb.' };
export const solve = [stroke([-150, 45], [300, -25]), wait(5)];
export const wrong = [stroke([120, 0], [320, 0]), wait(5)];
