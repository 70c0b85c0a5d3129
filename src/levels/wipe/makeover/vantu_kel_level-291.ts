/*
 * Runs a hippo's wash in two stages: five gum blobs are plucked with tweezers, then four layers
 * are wiped off in the order of the steps list. AcneHandle is given the tweezers, their tip and
 * the node that holds the blobs. Each blob's share goes to the progress display, and acneHandleSuc
 * closes the plucking stage so that the wipes can follow.
 */
import {
  audio,
  fadeOut,
  go,
  type Node,
  needs,
  node,
  once,
  part,
  pic,
  picture,
  pulse,
  Skeletal,
  Sprite,
  skeletal,
  sound,
} from '#engine';
import { level } from '#level';
import { AcneHandle } from '#makeover';
import { animals, dot, oval, stroke } from '#puppet';
import { meadow, square, swaying } from '#scenery';
import { drag } from '#solving';
import { crumbs, drops, glints, puffs } from '#wipe';
import { OutlinedFaceLevel } from './FaceLevel';
import { FACE_Y, faceArt, facial, leaf, lumps, onFace, strewn, suds, withEyeHoles } from './facial';
import type { Patch } from './patches';
import { hidden, sparkles, TIP, tool, wipeStep } from './salon';

/** The hippo's bubble gum burst while she was in the pond: pick off five blobs, then wash her. */
export class vantu_kel_level_291 extends OutlinedFaceLevel {
  needleNode!: Node;
  progBar = needs(Sprite);
  /**
   * Plucking takes the first place on the bar, through the before picture, so the four wipes count
   * from 1 instead of 0.
   */
  protected override firstBarStep = 1;
  protected override emptiesBarAtEnd = true;

  /**
   * The tweezers belong to no wipe step and are missing from items, so they are added here. Each
   * read builds a new array, and changing the result leaves items as it was.
   */
  protected override get tools() {
    return [...this.items, this.needleNode];
  }

  override start() {
    super.start();
    // Set after super.start(), so that the bar begins empty whatever share the base start gives
    // it.
    this.progBar.share = 0;
  }

  singleAcneBreak(share: number) {
    this.makeUpProgress.updateProgress(share, true);
    this.customer.feel('surprise', 0.4);
    audio.effect(sound('pop'));
  }

  acneHandleSuc() {
    this.endFirstStage(this.needleNode);
  }
}

const SLIME = '#8DB36B';
const face: Patch = [0, 19.5, 9.6, 8.4];
const eye: Patch = [5, 14, 2.8, 2.8];
const snout: Patch = [0, 24, 8.4, 2.8];
const top: Patch = [0, 6.4, 7, 2];

const weeds = (color: string) =>
  stroke('M-7 7q-4 2-3.4 5t-1 4M7 7q4 1 3.6 4t1.4 3', '#3F7D3A', 1) +
  lumps(top, color) +
  strewn(top, 8, leaf('#B9E37F'));
/**
 * Drawn by the same function as the layer of step 3, in a darker green, so both have the same
 * outline and the brushed weeds give way to matching wet ones.
 */
const wetWeeds = faceArt('wet weeds', weeds('#3F7D3A'));

/**
 * The animation finds its picture by the name 'blob', so the two must be renamed together.
 */
const gum = new Skeletal([picture('blob', 'salon-gum')], {
  animation: once(0.4, pulse('blob', 1.6), go('blob', { y: 70, angle: 40 }), fadeOut('blob')),
});
/**
 * The index becomes part of the name, 'gum 0' to 'gum 4', and solve steers the tweezers by these
 * names. Adding or removing a spot means changing that path too.
 */
const spots = [onFace(-8.5, 25), onFace(-8.6, 17.6), onFace(0, 10.6), onFace(8.6, 19), onFace(7, 26.4)].map((at, i) =>
  skeletal(`gum ${i}`, gum, at, {}, node('hit area', square(0, 0, 70))),
);
const acneRootNode = node('gum', {}, ...spots);
const tip = node('tip', { ...TIP, width: 30, height: 40 });
const needleNode = tool('tweezers', {}, tip, picture('steel', 'salon-tweezers'));
const plucking = node(
  'plucking',
  {},
  part(AcneHandle, { toolNode: needleNode, toolCheckNode: tip, acneRootNode }),
  needleNode,
);
const starNode = node(
  'shine',
  { y: FACE_Y, ...hidden },
  picture('water lily', 'lotus', { ...square(0, 195, 190) }, swaying()),
  sparkles({ width: 520, height: 420 }),
);

const { fields, outlined, progBar, back, front } = facial({
  levelID: -291,
  room: meadow({ variant: 4 }),
  animal: animals.hippo,
  mood: 'sweat',
  cape: '#FFCB45',
  before: pic('salon-tweezers'),
  steps: [
    {
      tool: pic('salon-sponge'),
      art: withEyeHoles(
        animals.hippo,
        lumps(face, SLIME, undefined, 1.8) + strewn(face, 16, dot(0, 0, 0.5, '#C6E2A0')),
      ),
      patches: [face],
      threshold: 0.9,
      sheds: drops(SLIME),
    },
    { tool: pic('salon-towel'), art: suds(eye), patches: [eye], threshold: 0.6, sheds: puffs('#FFFFFF') },
    {
      tool: pic('salon-cream'),
      art: oval(0, 24, 9.6, 3.8, '#E3CDB4') + strewn(snout, 16, stroke('M-1-.4 0 0 .4-.8M0 0 .5.8', '#9A7B5C', 0.22)),
      patches: [snout],
      threshold: 1,
      sheds: glints(),
    },
    {
      tool: pic('salon-hairbrush'),
      art: weeds('#5FA04A'),
      patches: [top],
      threshold: 0.5,
      sheds: crumbs('#5FA04A', '#B9E37F'),
      isHidden: true,
    },
  ],
  // The gum comes last and so lies above the slime, which has to wait until the blobs are gone.
  stack: (layers, eyes) => [eyes, wetWeeds, ...[...layers].reverse(), acneRootNode],
});

const own = { ...fields, ...outlined, progBar, starNode, needleNode, daub3_tempNode: wetWeeds };
export default level(vantu_kel_level_291, '给河马做美容。', own, ...back, starNode, plucking, ...front);

/**
 * The drag is aimed with the tip of the tweezers rather than their middle, and it comes first
 * because the wipes belong to the second stage.
 */
export const solve = [
  drag('tweezers', { through: ['gum 0', 'gum 1', 'gum 2', 'gum 3'], to: 'gum 4', tip: [TIP.x, TIP.y] }),
  ...[0, 1, 2, 3].map(wipeStep),
];
