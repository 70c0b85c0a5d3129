/*
 * A picture sum for the rules of `vantu_kel_level_62`: three red apples' worth of hints lead to
 * one digit. The first line makes an apple 3, the second makes a strawberry (7 - 3) / 2 = 2, so
 * the last asks for 2 + 3 = 5. The customer carries the missing strawberry on its head, hidden by
 * a scale of zero until the end, and lets its tip peep out when touched.
 */
import { backOut, Component, node, part, pic, pics, picture, tween } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { counter, leaf, shop, square, white } from '#scenery';
import { drag, wait } from '#solving';
import { answerBox, digitTiles, sumBoard, sumLine, total, vantu_kel_level_62 } from './sums';

/** Whoever touches the thief nearly finds the loot. */
class Fidget extends Component {
  override onLoad() {
    // Needs a `Friend` on the same node, which is why this part is handed to `friend` below.
    const thief = this.node.get(Friend)!;
    this.node.on(
      'start',
      () => {
        thief.feel('sweat', 1);
        const tip = thief.carried.head!.child('tip')!;
        // A second touch within the 0.8 seconds starts the peep afresh instead of running two
        // tweens against each other.
        tip.stopTweens();
        tween(tip).to(0.15, { scale: 0.6 }, backOut).wait(0.5).to(0.15, { scale: 0 });
      },
      this,
    );
  }
}

const chalk = { color: white };
const box = answerBox();
/**
 * The 5 is named "rightItem" instead of "5"; the other tiles keep their digits as names.
 */
const tiles = digitTiles([7, 5, 4, 6], 5);
const grocer = { animal: 'hippo', wears: 'apron', color: leaf, does: 'think', reacts: true } as const;
// The strawberry that the last line lacks turns up on the customer's spines.
const loot = node(
  'loot',
  { y: 95 },
  picture('tip', 'strawberry', { ...square(0, -95, 190), anchorY: 0, scale: 0 }),
  picture('berry', 'strawberry', { ...square(0, 0, 190), scale: 0 }, appearsAtEnd()),
);
const customer = friend(
  'customer',
  { animal: 'hedgehog', wears: 'stripedJumper', feels: 'whistle', looks: 'left', carries: { head: loot } },
  { x: 200, y: -430, size: 370 },
  endsUp('blush', 'shrug'),
  part(Fidget),
);

export default level(
  vantu_kel_level_62,
  '算一算。',
  { itemRootNode: tiles, ...box },
  shop({ variant: 2 }),
  ...sumBoard('#4E8069'),
  sumLine(0, [pic('red-apple'), '+', pic('red-apple'), '='], chalk),
  total(0, 6, chalk),
  sumLine(1, [pic('red-apple'), '+', pics('strawberry', 'strawberry'), '='], chalk),
  total(1, 7, chalk),
  sumLine(2, [pic('strawberry'), '+', pic('red-apple'), '='], chalk),
  box.containerNode,
  box.doubtNode,
  friend('grocer', grocer, { x: -190, y: -460, size: 450 }),
  customer,
  counter({ y: -335, depth: 150 }),
  tiles,
  rightMark({ x: 10, y: -150 }),
);

/**
 * The winning tile must be addressed by its special name, as there is no tile called "5".
 */
export const solve = [drag('rightItem', { to: 'box' })];
export const wrong = [drag('tiles/7', { to: 'box' }), wait(0.3)];
