/*
 * Sets up a beach level with a boat on each tile, and extends the usual finish so that the boats
 * sail off.
 */
import { cubicIn, pic, sound, tween } from '#engine';
import type { BoardLook } from '#gridwalk';
import { beach, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

/** The fleet sails without its captain. */
export class vantu_kel_level_246 extends GridWalk {
  /**
   * The base's start reaches this through a call on the instance, so the override needs no wiring
   * of its own.
   */
  override onFinishCallBack() {
    super.onFinishCallBack();
    // The shift is relative to each boat's own place, so the fleet keeps its formation while it
    // gathers speed.
    for (const { nBloom } of this.tiles) tween(nBloom).wait(0.6).by(2.2, { x: -900 }, cubicIn);
  }
}

const { disc, line } = paint;

const jetty: BoardLook = {
  tile: '#FFF3D6',
  pattern: [[-18, 18].map(y => line('#EBD3A4', 4, -55, y, 55, y)), inCorners(disc(0, 0, 7, '#D2B482'))],
  bed: '#4FB6DC',
  trail: '#FF7FA0',
  bloom: pic('sailboat'),
};

export default gridWalk(vantu_kel_level_246, '-246', {
  ground: jetty,
  place: beach,
  staging: { variant: 1 },
  obstacles: [
    { shows: pic('anchor'), calls: sound('clink') },
    { shows: pic('ring-buoy'), hides: pic('seal') },
  ],
  onlooker: { animal: 'duck', wears: 'sailor' },
  at: -60,
  ending: { says: '等等！我才是船长！', feels: 'afraid', does: 'wave' },
  hat: 'peaked',
});

export const solve = path('-246', '→↓↓↓←←←←↑↑↑→↓↓→→↑');
