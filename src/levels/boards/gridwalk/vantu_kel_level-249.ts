import { underWater } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { reef } from './grounds';

export default gridWalk('-249', {
  ground: reef,
  place: underWater,
  staging: { variant: 2 },
  obstacles: ['coral', 'amphora', 'blowfish'],
  onlooker: { animal: 'elephant', wears: 'beachShirt', accessory: 'snorkel' },
  at: -40,
  hat: 'bandana',
});

export const solve = path('-249', '→→→→↓↓↓↓←←←←↑↑→↓→↑→↑←');
