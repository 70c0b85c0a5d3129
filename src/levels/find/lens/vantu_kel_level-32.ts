/*
 * Describes a coat search for two lenses in which the long third thing is a baguette, upright
 * because `lean` is left out. The first line of `says` is the alibi shown from the start; the
 * other three are excuses, in the order of the things.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { blue, station } from '#scenery';
import { tap } from '#solving';
import { findAll, twoLenses } from './kit/twoLenses';

/** A secret agent at the airport. The guard tries yesterday's baguette and sees stars. */
export default twoLenses({
  place: station({ variant: 0, tone: 'blue' }),
  side: 1,
  suspect: {
    animal: animals.hen,
    calm: 'whistle',
    wears: 'trench',
    color: '#E0B57E',
    second: '#8A5A3A',
    shoes: '#FFA62B',
  },
  says: ['我只是来旅游的。', '浇花用的。', '看苦情剧用的。', '刚出炉的！昨天。'],
  things: [
    [pic('water-pistol'), -95, 110],
    [pic('onion'), -125, -150],
    [pic('long-baguette'), 85, -45],
  ],
  isTouchy: true,
  emptyPockets: [[-70, -15]],
  boxes: blue,
  bystander: { animal: 'dog', wears: 'guard' },
  stirs: ['afraid', 'cry', 'yum'],
  ending: { feels: 'dizzy', does: 'totter', hands: 'holdthing', takes: 2 },
});

export const solve = findAll();
/**
 * This is a wrong move because `isTouchy` makes `checkpoint` hand the suspect's figure to the
 * script.
 */
export const wrong = [tap('suspect')];
