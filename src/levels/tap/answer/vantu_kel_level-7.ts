/*
 * Lets the player drag a heart into the blank of a sentence to complete it. The language is read
 * at load and decides where the blank and the words beside it stand, before a drag can be tested
 * against them. The dragged heart is followed by a second one on a layer further forward, which
 * copies its place through `follow`. A drop inside the blank snaps both there, bursts hearts and
 * wins.
 */
import { burst, Label, label, type Node, needs, node, pic, picture } from '#engine';
import { endsUp } from '#finale';
import { placeInWorld } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { beckoning, park, saying, square } from '#scenery';
import { drag } from '#solving';
import { Language } from '../../../data/Language';
import { BlankLevel, blankBox, isInside, land } from './BlankLevel';

/**
 * Only the x differs between the languages; the words and the bubble take their height from the
 * `zh` entry, so both heights must stay equal.
 */
const GAP = { zh: { x: 5, y: 254 }, other: { x: -71, y: 254 } };
/** From the middle of the gap to the words beside it. */
const WORD_DISTANCE = 100;

/** His heart has sunk into his boots: put it back into the sentence. */
export class vantu_kel_level_7 extends BlankLevel {
  moveHeartNode!: Node;
  /** The beating heart on the front layer, which follows the dragged one. */
  followHeartNode!: Node;
  containerNode!: Node;
  subject = needs(Label);
  object = needs(Label);
  protected override winTimes = { start: 0.2, before: 0.2, after: 1, front: false };

  override onLoad() {
    const { moveHeartNode: heart, containerNode: gap } = this;
    this.checkLanguage();
    this.offer(heart, {
      front: false,
      move: () => this.follow(),
      blank: () => (isInside(heart, gap) ? gap : undefined),
      dropped: blank => blank && this.confess(),
    });
  }

  private checkLanguage() {
    const { lan } = Language.instance;
    const gap = lan === 'zh' ? GAP.zh : GAP.other;
    this.containerNode.position = gap;
    // the translation table has this word as "Me"
    this.subject.text = ['zh', 'tw'].includes(lan) ? '我' : 'I';
    // The labels are anchored at their inner edges, so longer words grow away from the gap. For
    // `zh` the edges are at -95 and 105, otherwise at -171 and 29.
    this.subject.node.x = gap.x - WORD_DISTANCE;
    this.object.node.x = gap.x + WORD_DISTANCE;
  }

  private follow() {
    // The two hearts have different parents, so the place goes through world coordinates.
    placeInWorld(this.followHeartNode, this.moveHeartNode.toWorld());
  }

  private confess() {
    // The heart and the gap are both direct children of the level, so the position can be copied
    // as it is. The follower has to be told of the jump before it lands.
    this.moveHeartNode.position = this.containerNode.position;
    this.follow();
    land(this.followHeartNode);
    burst(this.node, 'hearts', this.containerNode.position);
    this.winOnce();
  }
}

const START = { x: -30, y: -385 };
const heart = picture('heart', 'red-heart', square(START.x, START.y, 124));
/**
 * Starts where `heart` does, so that the two coincide before the first move.
 */
const follower = node('follower', START, picture('beat', 'red-heart', square(0, 0, 126), beckoning(0.14, 0.6)));
const gap = blankBox('gap', square(GAP.zh.x, GAP.zh.y, 140));
const subject = label('subject', 'I', { y: GAP.zh.y, anchorX: 1 }, { size: 96 });
const object = label('object', '你', { y: GAP.zh.y, anchorX: 0 }, { size: 96 });
const suitor = { animal: 'crocodile', wears: 'suit', feels: 'sweat', does: 'tremble', holds: pic('rose') } as const;
const beloved = { animal: 'duck', wears: 'partyDress', hat: 'hairBow', does: 'think', looks: 'left' } as const;

export default level(
  vantu_kel_level_7,
  '把话说完整。',
  { moveHeartNode: heart, followHeartNode: follower, containerNode: gap, subject, object },
  park({ variant: 2, time: 'dusk' }),
  friend('suitor', suitor, { x: -205, y: -430, size: 530 }, endsUp('blush', 'kneel')),
  friend('beloved', beloved, { x: 210, y: -430, size: 460 }, endsUp('love', 'fallinlove')),
  saying('bubble', { y: GAP.zh.y, width: 580, height: 210 }, { tail: -170, lean: -14 }),
  subject,
  object,
  gap,
  heart,
  node('front layer', {}, follower),
  rightMark({ y: -40 }),
);

export const solve = [drag('heart', { to: 'gap' })];
