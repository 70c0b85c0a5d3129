import type { Picture } from '#engine';
import { ink } from '../scenery/palette';
import { drawn, EDGE, inked, plain, stroke, within } from './art';

const shell = 'M0-384C104-384 150-316 150-246C150-166 96-124 0-124C-96-124-150-166-150-246C-150-316-104-384 0-384Z';

/** What hangs down behind somebody. */
const backs = {
  shell: () =>
    plain(shell, '#3F8F5B') +
    within(shell, stroke('M-150-300L-96-250L-150-190M150-300L96-250L150-190M-96-250H96', '#2F7248', 10)) +
    stroke(shell, ink, EDGE),
  veil: () => inked('M-70-560C-150-470-150-260-142-120Q0-84 142-120C150-260 150-470 70-560Z', '#FFFFFFDD', 5),
};
export type Back = keyof typeof backs;

export const backPicture = (back: Back): Picture => drawn(`puppet back ${back}`, [-170, -580, 340, 520], backs[back]);
