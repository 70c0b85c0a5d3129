/*
 * Makes up a pig in four wipes and then lets the player choose something for her to wear. The
 * cream, powder and comb steps each lead to a cleaner or prettier face, with the rouge and the
 * combed hair waiting under their layers. After the last wipe allWiped opens the picker instead of
 * ending the level. The choice arrives in setDecorateIndex, which shows the wearable, then the
 * sparkles, and only then finishes.
 */
import { type Node, needs, node, pic, picture, tween } from '#engine';
import { level } from '#level';
import { DecorateSelect, fadeIn, PICKS } from '#makeover';
import { animals, dot, inked, mirrored, oval, star, stroke } from '#puppet';
import { papered, square } from '#scenery';
import { crumbs, glints, puffs } from '#wipe';
import { OutlinedFaceLevel } from './FaceLevel';
import { FACE_Y, faceArt, facial, LINE, lumps, onFace, strewn } from './facial';
import type { Patch } from './patches';
import { hidden, picker, pickOption, sparkles, wipeStep } from './salon';

/**
 * The wipes are steps 0 to 3, so the choice is checked off as step 4. Adding a wipe shifts this
 * number.
 */
const DECORATING = 4;

/** The pig has tried the chocolate cake before the party: four steps of make-up, then something to wear. */
export class vantu_kel_level_296 extends OutlinedFaceLevel {
  decorateSelectRoot = needs(DecorateSelect);
  /** Its child i is decoration i. */
  describeIcon!: Node;
  /**
   * -1 stands for no choice yet, since 0 is already a valid option.
   */
  decorateIndex = -1;
  override eyeStep = 2;

  protected override allWiped() {
    this.decorateSelectRoot.initView(PICKS.decoration, this.levelID, false);
  }

  /**
   * The option must be 0 to 3, an index into wearables. For 3 the crown starts clear and four
   * times its size, shrinks into place in 1 second, and the sparkles fade in over 0.5 before
   * finish is called. The win is decided at the top, before these animations run.
   */
  setDecorateIndex(option: number) {
    this.decideWin();
    this.decorateIndex = option;
    this.makeUpProgress.checkOff(DECORATING);
    const icon = Object.assign(this.describeIcon.child(option)!, { active: true, opacity: 0, scale: 4 });
    tween(icon)
      .to(1, { scale: 1, opacity: 255 })
      .call(() => fadeIn(this.starNode, 0.5).call(() => this.finish(1.3)));
  }
}

const { pig } = animals;
const HAIR = '#F2B23C';
const chops: Patch = [0, 25, 7.6, 2.6];
const brow: Patch = [0, 11.4, 6.6, 1.6];
/**
 * One step wipes both cheeks, so it needs two patches. They mirror each other at x = -8.2 and 8.2,
 * like the powder art and the rouge.
 */
const cheeks: Patch[] = [
  [-8.2, 20.6, 2.8, 2.8],
  [8.2, 20.6, 2.8, 2.8],
];
const hair: Patch = [0, 4.6, 6, 2.8];

/**
 * Hidden under an oval in the pig's fur colour, which is 3.3 by 2.8 against 3 by 2.4 here and so
 * covers the blush until it is wiped.
 */
const rouge = faceArt(
  'rouge',
  mirrored(oval(8.2, 20.6, 3, 2.4, '#FF6F8F') + star(9, 20, 1, '#FFF3B8') + star(7.2, 21.6, 0.6, '#FFFFFF')),
);
const quiff = faceArt(
  'combed hair',
  inked('M-6 8Q-7.4 2.4-1 2.2Q4 2 6.4 3Q5 4 6 8Q3 6.6 0 8.4Q-3 6.6-6 8Z', HAIR, LINE) +
    stroke('M-3.6 6Q-3 3.8 1 3.8M0 6.4Q1 5 3.6 5', '#C98A1E', 0.3),
);
/**
 * Each entry is the picture, its x and y on the face, and its size. The order matters: the worn
 * pictures and the picker's samples are both built from this list, so an option's index means the
 * same thing in both. The glasses take their height from pig.eyes and follow the eyes if those
 * move.
 */
const wearables = [
  [pic('top-hat'), 0, 3.4, 190],
  [pic('glasses'), 0, pig.eyes, 330],
  [pic('ribbon'), 7, 6, 170],
  [pic('crown'), 0, 3.4, 190],
] as const;
const describeIcon = node(
  'decorations',
  { y: FACE_Y },
  ...wearables.map(([icon, x, y, size]) =>
    picture(icon.name, icon, { ...onFace(x, y), width: size, height: size, ...hidden }),
  ),
);
const decorateSelectRoot = picker(
  'decoration',
  '选个装饰',
  wearables.map(([icon]) => picture('sample', icon, square(0, 0, 90))),
);
const starNode = node('shine', hidden, sparkles({ y: 60, width: 560, height: 420 }));

const { fields, outlined, back, front } = facial({
  levelID: -296,
  room: papered({ variant: 4 }),
  animal: pig,
  mood: 'yum',
  cape: '#3FB8AF',
  after: pic('crown'),
  steps: [
    {
      tool: pic('salon-sponge'),
      art:
        lumps(chops, '#9A6238') +
        ['#FF7F6B', '#FFFFFF', '#8FD14F']
          .map((color, i) => strewn(chops, 5 + 2 * i, stroke('M-.4 0H.4', color, 0.45)))
          .join(''),
      patches: [chops],
      threshold: 0.5,
      sheds: crumbs('#9A6238', '#FF7F6B', '#FFFFFF'),
    },
    {
      tool: pic('salon-cream'),
      art: oval(0, 11.4, 7.6, 2.4, '#F3D3BE') + strewn(brow, 13, dot(0, 0, 0.35, '#FFFFFF')),
      patches: [brow],
      threshold: 0.75,
      sheds: puffs('#FFFFFF'),
    },
    {
      tool: pic('salon-powder'),
      art: mirrored(oval(8.2, 20.6, 3.3, 2.8, pig.fur)),
      patches: cheeks,
      threshold: 0.7,
      sheds: glints(),
    },
    {
      tool: pic('salon-comb'),
      art:
        inked(
          'M-7 8.6-10 6-7.4 5-9.4 1.4-5.4 2-5-.8-2 1.2 .4-1.2 2.4 1.2 6-.6 6 2.2 10 2 7.6 5 10 7.4 6.6 8.6 3 8 0 9-3 8Z',
          HAIR,
          LINE,
        ) + strewn(hair, 7, stroke('M-1.2 0q1-2 2-.6t-1 1.2 2-.4', '#A8701A', 0.25)),
      patches: [hair],
      threshold: 0.7,
      sheds: crumbs(HAIR),
    },
  ],
  // Each finished look lies below the layer that hides it: rouge under skin, quiff under tousle.
  // The cake is on top because it is wiped first.
  stack: ([cake, flour, skin, tousle], eyes) => [rouge, skin!, flour!, eyes, quiff, tousle!, cake!],
});

const own = { ...fields, ...outlined, starNode, describeIcon, decorateSelectRoot };
export default level(
  vantu_kel_level_296,
  '给小猪化派对妆。',
  own,
  ...back,
  describeIcon,
  starNode,
  decorateSelectRoot,
  ...front,
);

/**
 * The choice must follow all four wipes, since the picker is opened only by allWiped.
 */
export const solve = [...[0, 1, 2, 3].map(wipeStep), pickOption('decoration 3')];
