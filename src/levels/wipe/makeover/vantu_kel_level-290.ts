/*
 * Sets up a lion's face wash in four wipes: mud off with a sponge, soap off the eye with a towel,
 * soap off the chin with a shower, and tangles out with a hairbrush. facial turns the list of
 * steps into the fields and nodes that the level is built from. The class itself only logs the
 * wiping progress, capped at 1.
 */
import { node, pic } from '#engine';
import { level } from '#level';
import { animals, dot, inked, repeated, stroke } from '#puppet';
import { desert } from '#scenery';
import { crumbs, drops, puffs } from '#wipe';
import { LogUtils } from '../../../frame/log/LogUtils';
import { OutlinedFaceLevel } from './FaceLevel';
import { faceArt, facial, LINE, leaf, lumps, strewn, suds, withEyeHoles } from './facial';
import type { Patch } from './patches';
import { hidden, sparkles, wipeStep } from './salon';

export class vantu_kel_level_290 extends OutlinedFaceLevel {
  protected override wiped(progress: number) {
    LogUtils.low('dp====', Math.min(1, progress));
  }
}

// The lion is back from a mud fight. The sponge leaves soap in his eye and on his chin, and his mane is a haystack.

const MUD = '#9A7048';
/**
 * The patch places the mud's lumps and specks and is also the area to wipe, so a change here moves
 * both together.
 */
const face: Patch = [0, 19, 9.6, 9.2];
const eye: Patch = [5, 16.5, 3, 3];
const chin: Patch = [-1, 24.6, 5.4, 2.8];
const mane: Patch = [0, 5, 11, 3];

/**
 * Each of the nine tufts adds an outer and an inner point: i = 0 gives (-17, 6) and (-12.4, 6), i
 * = 8 gives (16.6, 6) and (13.2, 11). Both height lists need nine entries, or "undefined" ends up
 * in the path.
 */
const tangles = (color: string) =>
  inked(
    `M-14 11${repeated(9, i => `L${-17 + i * 4.2} ${[6, 1, 0, -1.5, 0, -1, -0.5, 2, 6][i]}L${-12.4 + i * 3.2} ${[6, 4, 3, 2.4, 2.4, 3, 4, 6, 11][i]}`)}L9 9.6 6 11.4 3 9 0 11.6-3 9-6 11.4-9 9.6Z`,
    color,
    LINE,
  ) +
  strewn(mane, 7, stroke('M-1.4 0q1-2 2-.6t-1 1.2 2-.4', '#493222', 0.25)) +
  strewn([1, 5, 9, 2.4], 4, leaf('#8FD14F'));

/** One eye is shut: the soap below would show through its hole in the mud. */
const muddyEye = dot(4.6, animals.lion.eyes, 3, MUD) + stroke(`M2.6 ${animals.lion.eyes}q2 1.8 4 0`, '#5F422A', 0.7);
const muddyMane = faceArt('muddy mane', tangles(MUD));
const starNode = node('shine', hidden, sparkles({ y: 60, width: 520, height: 420 }));
const { fields, outlined, back, front } = facial({
  levelID: -290,
  room: desert({ variant: 1 }),
  animal: animals.lion,
  mood: 'sad',
  cape: '#5FA8D8',
  steps: [
    {
      tool: pic('salon-sponge'),
      art:
        withEyeHoles(animals.lion, lumps(face, MUD, undefined, 2) + strewn(face, 14, dot(0, 0, 0.7, '#5F422A'))) +
        muddyEye,
      patches: [face],
      threshold: 0.9,
      sheds: crumbs(MUD, '#5F422A'),
    },
    { tool: pic('salon-towel'), art: suds(eye), patches: [eye], threshold: 0.5, sheds: puffs('#FFFFFF') },
    { tool: pic('salon-shower'), art: suds(chin), patches: [chin], threshold: 1, sheds: drops() },
    {
      tool: pic('salon-hairbrush'),
      art: tangles('#B8672A'),
      patches: [mane],
      threshold: 0.5,
      sheds: crumbs('#8FD14F', '#B8672A'),
      isHidden: true,
    },
  ],
  // Later entries lie on top, so reversing puts step 0's mud above the soap of the later steps.
  // The inner copy keeps reverse from changing the array that was handed in.
  stack: (layers, eyes) => [eyes, muddyMane, ...[...layers].reverse()],
});

const own = { ...fields, ...outlined, starNode, daub3_tempNode: muddyMane };
export default level(vantu_kel_level_290, '给狮子洗把脸。', own, ...back, starNode, ...front);

export const solve = [0, 1, 2, 3].map(wipeStep);
