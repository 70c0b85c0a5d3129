import { evenly, picture, sound, track } from '#engine';
import { friend } from '#puppet';
import { farm, shadowed, standingAt } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The cabbage grows on the other bank.

/** Only the banks are fixed: a bridge may be arched. */
const line = [
  [-160, -120],
  [160, -120],
] as const;

const BANK = -130;
const plank = drawnPart({ y: -120 }, picture('plank', 'ditch-plank'));
const sheep = friend('sheep', { animal: 'sheep', wears: 'dungarees', feels: 'sad' }, { x: -260, y: BANK, size: 420 });

export default missingLine({
  title: '小羊怎么过水沟？',
  line,
  color: '#8A5A3A',
  leeway: 130,
  pic2: plank,
  subject: sheep,
  hero: sheep,
  heroDoes: 'dance',
  mark: { x: 0, y: -300 },
  finaleSound: sound('run'),
  finale: [
    track('sheep', {
      ...evenly(1.8, { x: [-260, 150] }),
      y: [
        [0, BANK],
        [0.25, BANK + 24],
      ],
    }),
  ],
  scene: [
    farm({ variant: 1, horizon: -60 }),
    picture('banks', 'ditch-banks', { y: BANK + 10, anchorY: 1 }),
    plank,
    ...shadowed(picture('cabbage', 'leafy-green', standingAt(285, BANK, 150))),
    sheep,
  ],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
