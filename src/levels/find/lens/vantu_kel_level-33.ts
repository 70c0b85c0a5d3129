/*
 * Describes a coat search for one lens, with three things of equal size. The entries of `things`,
 * `stirs` and the excuses in `says` match by position, so reordering one means reordering the
 * others. `takes` counts from zero: 2 is the party popper.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { office, sun } from '#scenery';
import { tap } from '#solving';
import { findAll, oneLens } from './kit/oneLens';

/** A spy in the office after hours. The night watchman can't resist her party popper. */
export default oneLens({
  place: office({ variant: 0, time: 'night' }),
  side: -1,
  suspect: {
    animal: animals.cat,
    accessory: 'shades',
    calm: 'sly',
    wears: 'trench',
    color: '#4E5370',
    second: '#E2574C',
    shoes: '#E2574C',
  },
  says: ['我在加班。', '这是公司的股价。', '给老板的意见。', '嘘，这是机密。'],
  things: [
    [pic('yo-yo'), -70, 125],
    [pic('tomato'), 110, -60],
    [pic('party-popper'), -100, -175],
  ],
  isTouchy: true,
  emptyPockets: [
    [80, 110],
    [50, -190],
  ],
  boxes: sun,
  bystander: { animal: 'owl', wears: 'uniform', hat: 'cap' },
  stirs: ['dizzy', 'yum', 'amazed'],
  ending: { feels: 'laugh', does: 'dance', takes: 2, fires: true },
});

export const solve = findAll();
/**
 * Depends on `isTouchy` above; without it the script gets no figure to react to.
 */
export const wrong = [tap('suspect')];
