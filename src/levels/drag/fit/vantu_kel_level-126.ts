/*
 * Ten garments are joined into five pairs, and the finished pairs appear on a washing line. The
 * pairing itself is left to the base class; this one adds a fifth pair and the reactions of the
 * washing machine and its owner. A tap on the machine, or a garment let go over it, leads to the
 * same harmless snap.
 */
import { audio, type Node, needs, node, pic, picture, Sprite, sound } from '#engine';
import { boxesMeet, listen, onTap, shake, squash } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bathroom, breathing, groundShadow, paint, painting, square, sun, swaying } from '#scenery';
import { garments, laundry, suds } from './laundry';
import { Pairing, pairBurst, pairUp } from './Pairing';

/** The washing machine eats whatever is left single. */
export class vantu_kel_level_126 extends Pairing {
  v9!: Node;
  v10!: Node;
  washer = needs(Sprite);
  owner = needs(Friend);
  protected readonly vanishing = { fade: 0.2, rest: 0.1 };

  /**
   * The fifth pair goes last, matching the last entry of couples. start walks the same list, so
   * these two also get the washer's listener.
   */
  protected override get pairs(): [Node, Node][] {
    return [...super.pairs, [this.v9, this.v10]];
  }

  override start() {
    super.start();
    onTap(this, this.washer.node, () => this.snap());
    // The boxes are compared at the end of the touch, so a garment that merely passes over the
    // machine does not set it off.
    for (const item of this.pairs.flat())
      listen(this, item, { end: () => boxesMeet(item, this.washer.node) && this.snap() });
  }

  /**
   * Only sound and gestures: no garment is moved or removed, so it can happen any number of times.
   */
  private snap() {
    audio.effect(sound('crunch'));
    squash(this.washer.node, 0.2);
    this.owner.refuse('cry');
  }

  protected paired() {
    shake(this.washer.node, { times: 4 });
    this.owner.feel('happy', 0.8).act('nod');
  }

  protected celebrate() {
    this.washer.picture = pic('washer-sulking');
    this.owner.cheer();
  }
}

const LINE = 400;
/**
 * Partners must stay neighbours: v1 and v2 are the left and right sneaker, v9 and v10 the left and
 * right glove.
 */
const [v1, v2, v3, v4, v5, v6, v7, v8, v9, v10] = laundry;
const items = { v1: v1!, v2: v2!, v3: v3!, v4: v4!, v5: v5!, v6: v6!, v7: v7!, v8: v8!, v9: v9!, v10: v10! };

/**
 * Centres five places on x 0: i from 0 to 4 gives -288, -144, 0, 144 and 288. A sixth garment
 * would put the row off centre.
 */
const pegAt = (i: number) => (i - 2) * 144;
/**
 * In the order of garments, so couple i shows pair i. Each swings a little slower than the one
 * before, from 1.8 to 2.2, which keeps them out of step.
 */
const couples = garments.map(([name, shows], i) =>
  node(
    `${name} pair`,
    { x: pegAt(i), y: LINE - 10, active: false },
    picture('left', shows, { ...square(-28, -32, 80), scaleX: -1 }),
    picture('right', shows, square(28, -32, 80)),
    swaying(4, 1.8 + i * 0.1),
  ),
);
const { block, line, outlined } = paint;
const washingLine = painting('washing line', { y: LINE }, [
  line('#A9855C', 6, -600, 0, 600, 0),
  garments.map((_, i) => outlined(block(pegAt(i), -26, 16, 42, sun, 6))),
]);
const star = pairBurst('stars');
const washer = picture('washer', 'washer-hungry', { x: -135, y: 132, width: 315, height: 350 }, breathing(0.8));
const owner = friend(
  'owner',
  { animal: 'raccoon', wears: 'pyjamas', feels: 'afraid', hands: 'cheeks', looks: 'left' },
  { x: 215, y: -35, size: 310 },
);

/**
 * The line is drawn after the couples, so its pegs lie over the clothes.
 */
export default level(
  vantu_kel_level_126,
  '给衣物配对。',
  { ...items, couples, washer, owner, star, starAudio: sound('star') },
  bathroom({ variant: 6, tone: 'mint', bare: true, horizon: 40 }),
  suds,
  groundShadow(-135, -36, 360),
  washer,
  owner,
  ...couples,
  washingLine,
  node('laundry', {}, ...Object.values(items)),
  star,
  rightMark({ y: -240 }),
);

export const solve = pairUp(...garments.map(([name]): [string, string] => [`left ${name}`, `right ${name}`]));
