/*
 * Stages a nail level that ends with a choice of stickers. `manicure` builds the scene, and the
 * level adds the paint and the sticker panel as fields of its own.
 */
import { pics } from '#engine';
import { level } from '#level';
import { forest } from '#scenery';
import { fileClaws, manicure } from './manicure';
import { vantu_kel_level_281 } from './NailLevel';
import { pickOption, wipeStep } from './salon';

// Miss Fox has had her paw in the blackberries.
const { fields, things, paint, decorationPicker } = manicure({
  levelID: -281,
  room: forest({ variant: 3, horizon: -40 }),
  look: { animal: 'fox', wears: 'bathrobe', color: '#FFE08A', hat: 'flowers', accessory: 'lashes' },
  mat: '#D6F0B8',
  dirt: ['#8A4F9E', '#4A2A5E'],
  decorations: pics('star', 'cherry-blossom', 'four-leaf-clover', 'gem-stone'),
});

const own = { ...fields, daub1_bg: paint, decorateNode: decorationPicker };
export default level(vantu_kel_level_281, '给狐狸小姐做美甲。', own, ...things);

/**
 * Button names are the picker's name and an index from 0, so `colour 2` is the third swatch.
 */
export const solve = [wipeStep(0), fileClaws(), pickOption('colour 2'), wipeStep(1), pickOption('decoration 1')];
