/*
 * A swipe to the right on one of three men settles this level. Each man gets his own swipe
 * handler, and all of them lead to `push`, which tells the men apart by node name. Man "1" moves
 * between the suitcases, which rise a little, and the level is won; the others turn away and the
 * level goes on.
 */
import { audio, type Node, node, picture, pop, sound, tween } from '#engine';
import { endsUp, vanishesAtEnd } from '#finale';
import { onSwipe } from '#gestures';
import { level, rightMark, SLOW_WIN } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { groundShadow, square, station } from '#scenery';
import { type Exceptions, swipe } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';
import { CaseLevel, lines } from './CaseLevel';

/**
 * The suitcases stand 125 to either side of this x, at -195 and 55. The shadow and the closing
 * bubble take their x from here too, so all of them move together.
 */
const BETWEEN_CASES = { x: -70, y: -460 };

/** Three men hide behind their papers. The shy one, who holds his upside down, only needs a push. */
export class vantu_kel_level_76 extends CaseLevel {
  /** Holds the men, named "0" to "2". */
  manRootNode!: Node;
  cases!: Node[];
  /**
   * The shortest swipe that counts. The solution swipes 120, well above it.
   */
  minLength = 50;
  override winTimes = SLOW_WIN;

  override onLoad() {
    super.onLoad();
    for (const man of this.manRootNode.children) {
      onSwipe(this, man, {
        way: 'right',
        min: this.minLength,
        sideways: 'less',
        hit: () => this.push(man.get(Friend)!),
      });
    }
  }

  private push(man: Friend) {
    LogUtils.log('右');
    // The name decides, not the place: "1" stands in the middle although he is created last. A
    // wrong man costs nothing here, since no win or error is reported.
    if (man.node.name !== '1') return void man.turn('left').refuse('cross');
    audio.effect(sound('whoosh'));
    // The target is in the coordinates of the men's parent, which is given no position of its own.
    // A shift of that parent would make him miss the gap between the cases.
    tween(man.node).to(0.5, BETWEEN_CASES, pop);
    // The cases start 0.3 seconds into his half-second move and rise until 0.6, so they seem to be
    // lifted as he arrives.
    for (const each of this.cases) tween(each).wait(0.3).by(0.3, { y: 24 }, pop);
    // his bubble would cover his face while he comes
    this.closeCase(0.3);
    this.winOnce();
  }
}

/**
 * `isShy` marks the man to be found. It turns his paper upside down, lets the paper vanish at the
 * end and makes him proud instead of surprised.
 */
function reader(name: string, x: number, look: FriendLook, isShy = false) {
  const paper = picture(
    'paper',
    'open-newspaper',
    { y: -10, angle: isShy ? 180 : 0 },
    ...(isShy ? [vanishesAtEnd()] : []),
  );
  return friend(
    name,
    { hands: 'holdbox1', carries: { chest: paper }, ...look },
    { x, y: -10, size: 380 },
    endsUp(isShy ? 'proud' : 'surprise'),
  );
}
const manRootNode = node(
  'men',
  {},
  reader('0', -235, { animal: 'sloth', wears: 'cardigan', feels: 'sleep' }),
  reader('2', 235, { animal: 'fox', wears: 'suit', feels: 'bored' }),
  reader('1', 0, { animal: 'elephant', wears: 'waistcoat', feels: 'blush' }, true),
);
const cases = [-1, 1].map(side => picture('case', 'heavy-suitcase', { x: BETWEEN_CASES.x + side * 125, y: -400 }));
const lady = friend(
  'lady',
  { animal: 'hamster', wears: 'granny', feels: 'sweat', hands: 'mop', looks: 'left' },
  { x: 250, y: -470, size: 340 },
  endsUp('love', 'clap'),
);

const { fields, bubbles } = lines({
  opening: [['箱子好重，谁来帮帮我？', { x: 250, y: -130, width: 460 }]],
  punchLine: ['我正要过来帮忙呢！', { x: BETWEEN_CASES.x, y: -80, width: 560 }],
});

export default level(
  vantu_kel_level_76,
  '谁是绅士？',
  { ...fields, manRootNode, cases },
  station({ variant: 1, horizon: 50 }),
  groundShadow(BETWEEN_CASES.x, -465, 440),
  manRootNode,
  ...cases,
  lady,
  ...bubbles,
  rightMark(square(-260, -210, 140)),
);

export const solve = [swipe('1', { by: [120, 0] })];
export const wrong = [swipe('0', { by: [120, 0] })];
export const exceptions: Exceptions = { noWrongMark: 'A wrong man only turns his back.' };
