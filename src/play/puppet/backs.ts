/*
 * Draws what a puppet wears on its back and turns it into pictures cached by name.
 */
import type { Picture } from '#engine';
import { drawn, inked, mirrored, patterned, stroke } from './art';

const SHELL = 'M0-384C104-384 150-316 150-246C150-166 96-124 0-124C-96-124-150-166-150-246C-150-316-104-384 0-384Z';
const CAPE = 'M-80-366Q-140-250-160-84Q0-56 160-84Q140-250 80-366Z';

/** What is worn behind the body; the feet stand at 0, 0. */
const backs = {
  tortoiseShell: () =>
    patterned(SHELL, '#3F8F5B', stroke('M-150-300L-96-250L-150-190M150-300L96-250L150-190M-96-250H96', '#2F7248', 10)),
  // The last two digits of the fill make it slightly see-through.
  veil: () => inked('M-70-560C-150-470-150-260-142-120Q0-84 142-120C150-260 150-470 70-560Z', '#FFFFFFDD', 5),
  cape: () => inked(CAPE, '#E2574C'),
  wings: () =>
    mirrored(inked('M40-300C90-440 176-440 162-330Q156-290 126-274Q172-220 140-184Q90-170 40-260Z', '#DFF3FF', 6)),
  rucksack: () =>
    inked('M-136-330Q-136-390-70-390H70Q136-390 136-330V-190Q136-160 100-160H-100Q-136-160-136-190Z', '#E9923C'),
};
export type Back = keyof typeof backs;

/**
 * The view runs from y -580 to -60, just below the lowest hem. A new drawing must fit inside it,
 * outline included, or it is cut off.
 */
export const backPicture = (back: Back): Picture => drawn(`puppet back ${back}`, [-170, -580, 340, 520], backs[back]);
