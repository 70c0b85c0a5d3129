/*
 * Describes a coat search for one lens. It leaves out `isTouchy`, so tapping the suspect isn't a
 * wrong move and no such move is exported. `takes: 1` is the onion, counting from zero.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { farm, wood } from '#scenery';
import { findAll, oneLens } from './kit/oneLens';

/** A cook at the farm gate. The chick can't take her onion. */
export default oneLens({
  place: farm({ variant: 0 }),
  side: 1,
  suspect: {
    animal: animals.cow,
    hat: 'beret',
    calm: 'standard',
    wears: 'apron',
    color: '#FF7F6B',
    second: '#FFFFFF',
    shoes: '#8A5A3A',
  },
  says: ['我只是来做饭的。', '这是网球拍。', '谁碰谁哭。', '专门对付吸血鬼。'],
  things: [
    [pic('cooking'), -115, 10],
    [pic('onion'), 0, -160],
    [pic('garlic'), 100, 100],
  ],
  emptyPockets: [[135, -80]],
  boxes: wood,
  bystander: { animal: 'chick', wears: 'dungarees', hat: 'cowboy' },
  stirs: ['laugh', 'cry', 'sick'],
  ending: { feels: 'cry', does: 'cry', hands: 'holdthing', takes: 1 },
});

/**
 * The moves go by names made from positions, so they still fit if the things change places.
 */
export const solve = findAll();
