/*
 * Stages the simplest nail level: scrub, file, choose a colour, paint. It has neither mould nor
 * decorations.
 */
import { level } from '#level';
import { livingRoom } from '#scenery';
import { fileClaws, manicure } from './manicure';
import { vantu_kel_level_280 } from './NailLevel';
import { pickOption, wipeStep } from './salon';

// Miss Cat has been digging in the flower bed.
const { fields, things, paint } = manicure({
  levelID: -280,
  room: livingRoom({ variant: 6, horizon: -200 }),
  look: { animal: 'cat', wears: 'bathrobe', color: '#8FDCD0', hat: 'hairBow', accessory: 'lashes' },
  mat: '#FFD6E0',
  dirt: ['#8A6242', '#6AA83C'],
});

/**
 * The paint lies under the second wipe layer, and the level gets it as that layer's background.
 */
export default level(vantu_kel_level_280, '给猫小姐修指甲。', { ...fields, daub1_bg: paint }, ...things);

export const solve = [wipeStep(0), fileClaws(), pickOption('colour 0'), wipeStep(1)];
