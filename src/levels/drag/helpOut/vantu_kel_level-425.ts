/*
 * Opens a door after three polite knocks. Each knock swaps the door's picture for a moment and
 * shows a ring of rays where the finger was; the last one plays the opening clip and the finale.
 * The drawn leaf and the tap area are separate nodes, so the leaf can fold away without changing
 * what can be tapped. The host stands behind the leaf from the start and is revealed when it
 * folds.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  Mask,
  type Node,
  node,
  type Picture,
  part,
  pic,
  pics,
  picture,
  Sprite,
  sound,
  type Touch,
  track,
} from '#engine';
import { endsUp, playFinale } from '#finale';
import { countTaps, placeInWorld } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { coral, cream, farm, groundShadow, paint, painting, pink, sky, standingAt, sun, white } from '#scenery';
import { drag, repeat, tap, wait } from '#solving';
import { background, gameBase, HelpLevel } from './HelpLevel';

const KNOCKS = 3;

/** A wolf stands at a pig's brick house. This time he tries knocking, and is asked in for cake. */
export class vantu_kel_level_425 extends HelpLevel {
  goodsNode!: Node;
  doorNode!: Node;
  door0Node!: Node;
  knockNode!: Node;
  /** The door at rest, and being knocked. */
  doorSpriteFrame!: Picture[];

  override onLoad() {
    this.decoyItems(this.goodsNode.children);
    countTaps(this, this.doorNode, {
      on: 'lift',
      times: KNOCKS,
      each: (_, touch) => this.knock(touch),
      done: () => this.open(),
    });
  }

  private knock(touch: Touch) {
    const door = this.door0Node.get(Sprite)!;
    this.gameBase.onClickSound();
    audio.effect(sound('knock'));
    // Index 1 is the knocked picture and 0 the resting one, in the order of the pics call in the
    // level table.
    door.picture = this.doorSpriteFrame[1]!;
    this.after(0.3, () => void (door.picture = this.doorSpriteFrame[0]!));
    // The rays are moved before they are switched on, so they never show at an old spot. They need
    // no hiding afterwards, because their clip ends at opacity 0.
    placeInWorld(this.knockNode, touch.point);
    this.knockNode.active = true;
    this.knockNode.get(ClipPlayer)!.play();
  }

  private open() {
    // This is the level's own player, with the opening clip; the rays carry a separate player for
    // theirs.
    this.node.get(ClipPlayer)!.play();
    playFinale(this.node);
    this.gameBase.gameRight(1.3);
  }
}

const { arch, at, block, edged, line, outlined, polygon, row, times } = paint;
const DOOR = { x: 130, y: -40 };
/**
 * Brick rows alternate between five and four bricks at a pitch of 120, which shifts every other
 * row by half a pitch, 60. Nine rows 58 apart end at 522, just under the wall's 540.
 */
const house = painting('house', { y: -260 }, [
  edged(block(40, 0, 620, 540, '#EDA58A')),
  times(9, i =>
    at(
      40,
      14 + i * 58,
      row(i % 2 ? 4 : 5, 120, x => block(x, 0, 106, 44, '#F3B9A2', 6)),
    ),
  ),
  edged(polygon('#B9776A', -310, 520, 390, 520, 310, 660, -230, 660)),
  outlined(
    arch(DOOR.x, 0, 290, 452, cream),
    arch(DOOR.x, 0, 256, 432, '#FFE9A8'),
    block(DOOR.x, -26, 330, 30, '#CFC8B9', 8),
    block(-140, 320, 180, 170, sky, 14),
  ),
]);
/**
 * The mask is 4 smaller than the painted pane on each side (172 by 162 against 180 by 170), so the
 * much larger piglet is cut off inside the frame.
 */
const peeking = node(
  'window',
  { x: -140, y: 145, width: 172, height: 162 },
  part(Mask),
  friend('piglet', { animal: 'pig', wears: 'dungarees', feels: 'afraid' }, { y: -220, size: 300 }, endsUp('laugh')),
);
/**
 * Anchored at its right edge, which makes that edge the hinge when scaleX shrinks.
 */
const leaf = picture('door leaf', 'piglet-door-quiet', { x: DOOR.x + 135, y: DOOR.y, anchorX: 1 });
const door = node('door', { ...DOOR, width: 270, height: 440 });
/**
 * Eight rays, 45 degrees apart. The empty track name aims the clip at this node itself.
 */
const knock = painting(
  'knock',
  { active: false },
  times(8, i => at(0, 0, line(i % 2 ? white : sun, 10, 40, 0, 74, 0), 1, i * 45)),
  part(ClipPlayer, {
    clips: [clip('knock', { tracks: [track('', evenly(0.3, { scale: [0.5, 1.1, 1.3], opacity: [255, 255, 0] }))] })],
  }),
);
const goods = node(
  'goods',
  {},
  picture('0', 'old-key', standingAt(30, -465, 135)),
  picture('1', 'hiking-boot', standingAt(240, -465, 135)),
);
/**
 * The leaf stays shut for the first 0.3 seconds, as long as a knocked picture lasts, then folds to
 * 12 percent of its width.
 */
const opening = clip('opening', { tracks: [track('door leaf', evenly(0.6, { scaleX: [1, 1, 0.12] }))] });

export default level(
  vantu_kel_level_425,
  '有礼貌地进门。',
  {
    gameBase,
    bgNode: [background],
    goodsNode: goods,
    doorNode: door,
    door0Node: leaf,
    knockNode: knock,
    doorSpriteFrame: pics('piglet-door-quiet', 'piglet-door-knocked'),
  },
  gameBase,
  part(ClipPlayer, { clips: [opening] }),
  farm({ variant: 2, bare: true }),
  background,
  house,
  peeking,
  friend(
    'host',
    { animal: 'pig', wears: 'apron', color: pink, holds: pic('shortcake'), feels: 'happy', looks: 'left' },
    { x: DOOR.x + 6, y: -256, size: 370 },
  ),
  leaf,
  door,
  friend(
    'wolf',
    { animal: 'wolf', wears: 'waistcoat', color: coral, feels: 'think', reacts: true },
    { x: -230, y: -450, size: 450 },
    endsUp('blush', 'stand', pic('bouquet')),
  ),
  groundShadow(30, -465, 110),
  groundShadow(240, -465, 160),
  goods,
  knock,
  rightMark({ x: 130, y: 290 }),
);

/**
 * The pause of 0.4 seconds outlasts the 0.3 of the knocked picture, so the door is at rest again
 * before the next tap.
 */
export const solve = repeat(KNOCKS, tap('door'), wait(0.4));
export const wrong = [drag('0', { to: 'door' })];
