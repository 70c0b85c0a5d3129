/*
 * Stages the nail level with a mould, where long claws are painted first and filed afterwards. Two
 * clips move the mould's five forms in and out, and `manicure` puts the mould behind the paw's
 * fur.
 */
import { backOut, ClipPlayer, clip, evenly, node, part, pics, picture, track } from '#engine';
import { level } from '#level';
import { cafe } from '#scenery';
import { fileClaws, manicure } from './manicure';
import { vantu_kel_level_283 } from './NailLevel';
import { CLAWS } from './paw';
import { hidden, pickOption, wipeStep } from './salon';

// Miss Panda, sticky with bamboo pulp, gets long claws built on a mould.

const slideIn = clip('move1', {
  tracks: CLAWS.map((_, i) =>
    track(`form ${i}`, {
      scale: [
        [0.3 * i, 0],
        [0.3 * i + 0.5, 1, backOut],
      ],
    }),
  ),
});
const slideOut = clip('move2', { tracks: [track('', evenly(0.67, { y: [0, -120], opacity: [255, 0] }))] });
/**
 * Each form starts at scale 0 and shows only once its track, found by the name `form i`, lets it
 * grow: the last from 1.2 to 1.7 s.
 */
const mouldNode = node(
  'mould',
  hidden,
  part(ClipPlayer, { clips: [slideIn, slideOut], playsOnLoad: true }),
  ...CLAWS.map((claw, i) => picture(`form ${i}`, 'claw-mould', { ...claw, anchorY: 150 / 170, scale: 0 })),
);

const { fields, things, decorationPicker } = manicure({
  levelID: -283,
  room: cafe({ variant: 10, horizon: -100 }),
  look: { animal: 'panda', wears: 'bathrobe', color: '#FF9DB5', hat: 'tiara', accessory: 'lashes' },
  fur: '#77738A',
  mat: '#CFEAF8',
  dirt: ['#A9C95A', '#F3F0C4'],
  decorations: pics('tanabata-tree', 'ribbon', 'high-voltage', 'cherries'),
  mould: mouldNode,
});

/**
 * The paint is already in `fields` as `colorNails`.
 */
const own = { ...fields, mouldNode, decorateSelectRoot: decorationPicker };
export default level(vantu_kel_level_283, '给熊猫小姐做彩甲。', own, ...things);

/**
 * Filing comes after the painting here, unlike in levels without a mould.
 */
export const solve = [wipeStep(0), pickOption('colour 3'), wipeStep(1), fileClaws(), pickOption('decoration 3')];
