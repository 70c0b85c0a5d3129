/*
 * Two mirrored cannons fire at a calf in a shallow dip between them, and a single stroke has to
 * shield it from both sides. Each gunner is the other cannon's target, which is what the two
 * pointing hands in the rewards tell.
 */
import { type Picture, pic, picture } from '#engine';
import type { Friend } from '#puppet';
import { castle, saying, square } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { ramparts } from './kit/lands';

export class vantu_kel_level_355 extends CannonRescue {
  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    // Set after the base method has run, so that this advice stands whatever was there before.
    this.advice = '一笔画完，他们就开炮！';
  }

  /** The balls cross, and each gunner blames the other. */
  protected override targetOf(cannon: number) {
    // Swaps 0 and 1, so it holds for exactly two cannons: a third, numbered 2, would get -1.
    return 1 - cannon;
  }

  protected override soak(gunner: Friend) {
    gunner.feel('cross').act('point');
  }
}

const blame = (x: number, shows: Picture) =>
  saying('blame', { x, y: -80, width: 120, height: 84 }, {}, picture('finger', shows, square(0, 0, 64)));

/** A cannon on each side, and the first line fires both: one stroke must do. */
export default cannonLevel(
  vantu_kel_level_355,
  {
    backdrop: castle({ variant: 6, time: 'dusk', horizon: -230 }),
    land: { ...ramparts, soil: '#D9BC8C', cover: '#F5E6C4' },
    surface: '-360,-360 -70,-360 -70,-300 70,-300 70,-360 360,-360',
    calf: [0, -300],
    rewards: [blame(-288, pic('backhand-index-pointing-right')), blame(288, pic('backhand-index-pointing-left'))],
  },
  { at: [-200, -360], velocity: [500, 200], gunner: { animal: 'wolf', wears: 'armour' } },
  { at: [200, -360], velocity: [-500, 200], gunner: { animal: 'raccoon', wears: 'pirate' } },
);

/**
 * Walls at x -125 and 125 stand between the calf at 0 and the cannons at -200 and 200, joined by a
 * roof at -90.
 */
export const solve = [stroke([-125, -340], [-125, -90], [125, -90], [125, -340]), wait(5)];
export const wrong = [stroke([-125, -340], [-125, -90]), wait(5)];
