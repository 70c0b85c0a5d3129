/*
 * Pulling the cord plays a single curtain animation, and its end brings the win. The base class
 * runs and pauses the skeleton with the finger, so this class only has to fill in completed(),
 * which swaps the bear's pose and removes the curtain. Both poses are drawn before the curtain and
 * so lie behind it.
 */
import { audio, burst, keys, type Node, node, once, overlap, pic, Skeletal, skeletal, sound } from '#engine';
import { showInstead, twoPoses } from '#finale';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { paint, painting, sun, theatre } from '#scenery';
import { PulledAnimation, pullCord, pullDown } from './PullLevel';

/** The curtain opens on a magician who is still at his lunch. */
export class vantu_kel_level_440 extends PulledAnimation {
  girl0Node!: Node;
  girl1Node!: Node;

  override onLoad() {
    super.onLoad();
    overlap.on = true;
  }

  /**
   * The animation's name is ignored because the skeleton has just one.
   */
  protected completed() {
    showInstead(this.girl0Node, this.girl1Node);
    this.girl1Node.get(Friend)!.act('bow');
    this.sp.node.active = false;
    audio.effect(sound('clap'));
    burst(this.node, 'confetti', { x: 0, y: 200 });
    this.gameBase.gameRight();
  }
}

const VELVET = '#D9524A';
const { at, block, bothSides, dome, line, outlined, row, times } = paint;
/**
 * The folds are 64 wide but 62 apart, so neighbours overlap by 2 and leave no slit. Five of them
 * reach from x 1 to -311.
 */
const folds = (count: number) =>
  times(count, i => outlined(block(-31 - i * 62, 0, 64, 760, i % 2 ? '#C4443F' : VELVET, 26)));
/**
 * Each half hangs from its outer edge at x -310 or 310 and reaches just past the middle. The
 * mirroring sits on the inner cloth, so the animation can scale the outer node from 1 to 0.02 and
 * draw both halves outwards.
 */
const half = (name: string, side: number) =>
  node(name, { x: side * 310, y: -370 }, painting(`${name} cloth`, { scaleX: side }, folds(5)));
const curtain = skeletal(
  'curtain',
  new Skeletal([half('left', -1), half('right', 1)], {
    open: once(2, ...['left', 'right'].map(name => keys(name, { scaleX: [1, 0.02] }))),
  }),
  {},
  { animation: 'open' },
);
/**
 * The fixed folds at the sides begin at x 289 and cover the last 6 units or so of the opened
 * curtain, which end up beside x 310.
 */
const proscenium = painting('proscenium', {}, [
  bothSides([at(600, -376, folds(5))]),
  outlined(block(0, 380, 1300, 500, '#A9383A')),
  row(11, 120, x => outlined(dome(x, 384, 120, -64, VELVET))),
  line(sun, 12, -650, 386, 650, 386),
]);
const [lunching, bowing] = twoPoses(
  'bear',
  { animal: 'bear', wears: 'magician' },
  { y: -335, size: 520 },
  { feels: 'chew', does: 'sit', holds: pic('sandwich') },
  { feels: 'blush', holds: pic('magic-wand') },
);
const cord = pullCord(sun);
const rope = node('rope', { x: 262, y: -60, width: 190, height: 560 }, cord);
const audience = [
  friend(
    'mouse',
    { animal: 'mouse', wears: 'partyDress', feels: 'bored', reacts: true },
    { x: -270, y: -490, size: 270 },
  ),
  friend('hen', { animal: 'hen', wears: 'cardigan', feels: 'yawn', reacts: true }, { x: -140, y: -500, size: 250 }),
];
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_440,
  '拉开幕布。',
  { gameBase: base, touchNode: rope, handle: cord, sp: curtain, girl0Node: lunching, girl1Node: bowing },
  base,
  theatre({ variant: 1 }),
  lunching,
  bowing,
  curtain,
  proscenium,
  rope,
  ...audience,
  rightMark({ x: -190, y: 190 }),
);

/**
 * The curtain takes 2 seconds to open, so a hold of 2.1 is enough.
 */
export const solve = pullDown([262, -60], 2.1);
