/*
 * Builds the dialogue prefab that stories share, from a text bubble and a picture bubble. Both
 * hang under one root, whose `LevelDialogue` gets them as fields along with the label, the tail
 * and the thought cloud. `thoughtCloud` stands apart: it returns loose shapes for a scene to place
 * and takes no part in the prefab.
 */
import { ClipPlayer, clip, node, Prefab, part, picture, type Size, shape, smooth, track } from '#engine';
import { ink, white } from '../scenery/palette';
import { speechBubble } from '../talk/bubble';
import { LevelDialogue } from './LevelDialogue';

const { bubble, text, tail } = speechBubble('TextRoot');

/**
 * The radius is half the height, so the ends are fully round: a size of 280 gives 280 by 240.8
 * with a radius of 120.4.
 */
const cloud = (name: string, x: number, y: number, size: number) =>
  shape(name, { x, y, width: size, height: size * 0.86 }, { fill: white, line: ink, radius: size * 0.43 });
const thought = node(
  'Bubble',
  { y: 250 },
  cloud('small', -170, -130, 34),
  cloud('middle', -135, -95, 56),
  cloud('cloud', 0, 30, 280),
  picture('cake', 'shortcake', { y: 34, width: 170, height: 170 }),
);
/** The thought cloud pops up and its cake wobbles. */
const dream = clip('dream', {
  seconds: 1.2,
  tracks: [
    track('Bubble', {
      scaleY: [
        [0, 0],
        [0.25, 1.1, smooth],
        [0.4, 1],
      ],
    }),
    track('Bubble/cake', {
      angle: [
        [0.3, 0],
        [0.5, 9, smooth],
        [0.7, -9, smooth],
        [0.9, 6, smooth],
        [1.1, 0, smooth],
      ],
      scale: [
        [0, 0],
        [0.35, 1, smooth],
      ],
    }),
  ],
});
/**
 * The player sits here because the clip's paths, `Bubble` and `Bubble/cake`, start below this
 * node; renaming either child breaks its track.
 */
const pictureBubble = node('NoTextRoot', { active: false }, part(ClipPlayer, { clips: [dream] }), thought);

/** The puffs that lead from a head to a cloud of this size. What somebody thinks of goes in front. */
export const thoughtCloud = ({ width, height }: Size, ...puffs: [x: number, y: number, size: number][]) => [
  ...puffs.map(([x, y, size], i) =>
    shape(`puff ${i}`, { x, y, width: size, height: size }, { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
  ),
  shape('cloud', { width, height }, { fill: white, line: ink, radius: height / 2 - 2 }),
];

/** The bubble of all stories. */
export const dialogUI = new Prefab(
  node(
    'DialogUI',
    {},
    part(LevelDialogue, {
      textRootNode: bubble,
      noTextRootNode: pictureBubble,
      textLabel: text,
      subscriptNode: tail,
      bubbleNode: thought,
    }),
    bubble,
    pictureBubble,
  ),
);
