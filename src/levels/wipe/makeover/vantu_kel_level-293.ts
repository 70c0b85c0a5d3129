/*
 * Takes a sheep through a soaping stage, three wipes and a final tap. CreateBubble covers her in
 * foam, and bubbleOver ends that stage. Rinsing then breaks the bubbles, drying removes the drops,
 * and brushing wipes away a plain sheep to show the mask behind it. The level isn't finished by
 * the last wipe: allWiped waits for a touch on the mask, and peel leads to the end.
 */
import { audio, type Node, needs, node, part, pic, picture, Sprite, sound, tween } from '#engine';
import { onTap } from '#gestures';
import { level } from '#level';
import { CreateBubble, fadeIn } from '#makeover';
import { animals, dot, inked, mirrored, moved, oval, repeated, stroke } from '#puppet';
import { bathroom, guideHand, square } from '#scenery';
import { field, rub, tap, wait } from '#solving';
import { drops, puffs } from '#wipe';
import { LogUtils } from '../../../frame/log/LogUtils';
import { FaceLevel, TOOL_FADE } from './FaceLevel';
import { dashed, FACE_Y, faceArt, facial, LINE, lumps, onFace, strewn, withEyeHoles } from './facial';
import type { Patch } from './patches';
import { hidden, sparkles, tool, wipeStep } from './salon';

/** The dusty sheep is soaped, rinsed, dried and given a cucumber mask. When that comes off, her wool puffs up. */
export class vantu_kel_level_293 extends FaceLevel {
  soapNode!: Node;
  buddleRootNode = needs(CreateBubble);
  progBar = needs(Sprite);
  /** The foam that is left when the rinsing ends. */
  daub0_bg!: Node;
  /** Outlines the mask while it is brushed on. */
  facialMask!: Node;
  /** The mask itself, which wiping layer 2 uncovers. */
  daub2_bg!: Node;
  openHand!: Node;
  touchNode!: Node;
  /**
   * Turns true when peeling begins and is not set back, so the mask comes off once.
   */
  isDaub2_bgHide = false;
  protected override firstBarStep = 1;

  protected override get tools() {
    return [...this.items, this.soapNode];
  }

  override start() {
    super.start();
    this.progBar.share = 0;
  }

  singleBubble(share: number) {
    this.makeUpProgress.updateProgress(share, true);
    this.customer.feel('laugh', 0.4);
    audio.effect(sound('water-plop'));
  }

  /**
   * The stage ends whether or not isAcneSuc is set; the flag only decides about the log line.
   */
  bubbleOver() {
    if (!this.isAcneSuc) LogUtils.log('测试泡泡生成顽皮');
    this.endFirstStage(this.soapNode);
  }

  /**
   * Bubbles burst only during step 0, around the first child of the shower, which is the tool of
   * that step.
   */
  protected override wiped() {
    if (this.gameStep === 0) this.buddleRootNode.breakBubble(this.items[0]!.child(0)!);
  }

  /**
   * The thresholds are 0.5, so up to half of a layer may be left when its step ends; switching off
   * its node clears the rest. The leftover foam goes with step 0. The outline appears after step
   * 1, just in time for the mask brush in step 2.
   */
  protected override finishStep(step: number) {
    this.daubs[step]!.node.active = false;
    if (step === 0) this.daub0_bg.active = false;
    if (step === 1) fadeIn(this.facialMask, TOOL_FADE);
    super.finishStep(step);
  }

  protected override allWiped() {
    this.openHand.active = true;
    this.facialMask.active = false;
    onTap(this, this.touchNode, () => this.peel(), {
      on: 'lift',
      hearsCancel: false,
      // The mask takes 0.3 seconds to slide away and can be touched meanwhile. Without this check
      // a second touch would start another peel and call finish twice.
      when: () => !this.isDaub2_bgHide,
    });
  }

  /**
   * The flag is set before the tween starts, so it already blocks touches during the slide. finish
   * is called only after the mask is hidden.
   */
  private peel() {
    this.isDaub2_bgHide = true;
    this.openHand.active = false;
    tween(this.daub2_bg)
      .to(0.3, { opacity: 0, y: 90 })
      .hide()
      .call(() => this.finish(1));
  }
}

const { sheep } = animals;
const head: Patch = [0, 16, 11, 11];
const face: Patch = [0, 20, 7.6, 7];

/**
 * The six seeds sit one radian apart on a circle of radius 1, from (0, 1) for i = 0. They span 5
 * of about 6.28 radians, which leaves a slightly wider gap between the last and the first.
 */
const slice =
  dot(0, 0, 2.3, '#4F9A3C', LINE) +
  dot(0, 0, 1.7, '#E4F6C4') +
  repeated(6, i => dot(Math.sin(i), Math.cos(i), 0.2, '#8FB866'));
const mask = faceArt(
  'cucumber mask',
  withEyeHoles(sheep, oval(0, 20.4, 9.2, 8.4, '#9AD97A', LINE)) +
    mirrored(moved(6, 23.4, slice)) +
    moved(0, 14.6, slice),
);
const maskOutline = dashed('mask outline', [face], hidden);
const bubbleRootNode = node('bubbles', { y: FACE_Y });
const bubbleItemNode = picture('bubble', 'salon-bubble', hidden);
const rootCheckNode = node('soapy area', square(0, FACE_Y, 380));
const soapNode = tool('soap', {}, node('working part', square(0, 0, 24)), picture('bar', 'salon-soap'));
/**
 * The soap is the last child, so it is drawn over the bubbles it makes.
 */
const foaming = node(
  'foaming',
  {},
  part(CreateBubble, { toolNode: soapNode, bubbleRootNode, bubbleItemNode, rootCheckNode }),
  rootCheckNode,
  bubbleRootNode,
  bubbleItemNode,
  soapNode,
);
/**
 * onFace measures from the middle of the face, but this node stands on the level's root, so FACE_Y
 * is added to bring it over the mask.
 */
const touchNode = node('mask to peel', square(0, onFace(0, 20).y + FACE_Y, 380));
const openHand = guideHand('peeling hand', { x: 70, y: -90 });
const wool =
  lumps([0, 15, 16, 13.4], '#FFFDF8', undefined, 3) +
  strewn([0, 15, 17, 14], 40, stroke('M-1 0a1 1 0 1 1 1 1', '#E4DCCB', 0.3));
const starNode = node(
  'fluff',
  { ...hidden, zIndex: -1 },
  faceArt('fluffy wool', wool),
  sparkles({ width: 720, height: 560 }),
);

const { fields, progBar, back, front } = facial({
  levelID: -293,
  room: bathroom({ variant: 5 }),
  animal: sheep,
  mood: 'bored',
  cape: '#B79BE0',
  before: pic('salon-soap'),
  steps: [
    {
      tool: pic('salon-shower'),
      art: withEyeHoles(
        sheep,
        lumps(head, '#B8AEA2', undefined, 2.2) + strewn(head, 18, stroke('M-1 .4 1-.4', '#D9B24A', 0.35)),
      ),
      patches: [head],
      threshold: 0.5,
      sheds: drops(),
    },
    {
      tool: pic('salon-towel'),
      art: strewn(head, 34, inked('M0-1.5Q2 1.2 0 1.2Q-2 1.2 0-1.5Z', '#8FD6F5', 0.2)),
      patches: [head],
      threshold: 0.5,
      sheds: drops(),
      isHidden: true,
    },
    {
      tool: pic('salon-mask-brush'),
      art: sheep.draw(sheep.fur),
      patches: [face],
      threshold: 0.5,
      sheds: puffs('#9AD97A'),
    },
  ],
  // From bottom to top: the mask lies under the bare sheep and shows where that layer is wiped.
  // The eyes lie above the drops but under the dust, which has holes for them.
  stack: ([dust, wet, bare], eyes) => [starNode, mask, bare!, wet!, eyes, dust!, maskOutline],
});

/**
 * Despite its name, buddleRootNode is the node that carries the CreateBubble part. The node that
 * holds the bubbles is passed as daub0_bg below.
 */
const own = { ...fields, progBar, starNode, soapNode, touchNode, openHand, buddleRootNode: foaming };
const layers = { daub0_bg: bubbleRootNode, daub2_bg: mask, facialMask: maskOutline };
export default level(
  vantu_kel_level_293,
  '给绵羊洗泡泡浴。',
  { ...own, ...layers },
  ...back,
  foaming,
  touchNode,
  openHand,
  ...front,
);

/**
 * The tap comes last because the mask listens for it only after allWiped has run.
 */
export const solve = [
  rub('soapy area', { with: 'soap', gap: 40, until: field('isAcneSuc') }),
  ...[0, 1, 2].map(wipeStep),
  wait(0.6),
  tap('mask to peel'),
];
