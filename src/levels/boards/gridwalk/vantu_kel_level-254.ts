import { pic, pics } from '#engine';
import type { BoardLook } from '#gridwalk';
import { desert, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_254 extends GridWalk {}

const { disc, line } = paint;

const saloonFloor: BoardLook = {
  tile: '#EBC79A',
  pattern: [[-18, 18].map(y => line('#CFA472', 4, -55, y, 55, y)), inCorners(disc(0, 0, 7, '#8A6244'))],
  bed: '#6B4A3A',
  trail: '#E8505B',
  bloom: pic('cactus'),
};

export default gridWalk(vantu_kel_level_254, '-254', {
  ground: saloonFloor,
  place: desert,
  staging: { variant: 1, time: 'dusk' },
  obstacles: pics('cactus', 'snake', 'rock', 'cactus'),
  onlooker: { animal: 'horse', wears: 'waistcoat', hat: 'cowboy' },
  at: -230,
  hat: 'cowboy',
});

export const solve = path('-254', '↓↓↓←←↓←←↑→↑→→↑←←↑←↓↓');
