/*
 * Three clues on and around the counter show who ate the cake, and B, the cat, is the answer. The
 * class adds nothing to `ClueHunt`, so what sets this level apart lies in its nodes and in the
 * fields passed to `level`. The chick who asks about the cake is part of the scene but no option.
 */
import { node, pic, picture } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import { counter, kitchen, square } from '#scenery';
import { tap, wait } from '#solving';
import { lettered } from './Answer';
import { lines } from './CaseLevel';
import { ClueHunt, clue } from './ClueHunt';
import { clueCounter, evidenceTip, note } from './evidence';

export class vantu_kel_level_80 extends ClueHunt {}

const guest = (name: string, x: number, look: FriendLook, ending = endsUp('surprise')) =>
  friend(name, look, { x, y: -250, size: 470 }, ending);
/**
 * This dab is what the clue "whiskers" lies over, so that zone has to follow if the cat or the dab
 * moves.
 */
const cream = picture('dab', 'cream-dab', { x: 72, y: 8 });
const dog = guest('dog', -240, { animal: 'dog', wears: 'tracksuit', feels: 'sweat' });
const cat = guest(
  'cat',
  0,
  { animal: 'cat', fur: '#FFF8EE', wears: 'cardigan', feels: 'bored', carries: { mouth: cream } },
  endsUp('yum', 'shrug'),
);
const mouse = guest('mouse', 240, { animal: 'mouse', wears: 'stripedJumper', feels: 'sly', looks: 'left' });
/**
 * The letters run from left to right, x -240, 0 and 240, although the scene lists the mouse before
 * the cat.
 */
const optionRootNode = lettered({ A: dog, B: cat, C: mouse }, { y: -430, reach: 670 });
/**
 * The first zone shares its centre, 265 and -195, with the picture of the prints.
 */
const clues = node(
  'clues',
  {},
  clue('paw prints', square(265, -195, 170), note('黏黏的爪印', { x: -10, y: 110, width: 200 })),
  clue('whiskers', square(58, 76, 120), note('奶油！', { x: 30, y: -85, width: 150 })),
  clue('hair', square(20, -210, 140), note('几根白毛', { x: 0, y: -100, width: 210 })),
);
const { count, plate } = clueCounter(clues.children.length, { x: 270, y: -322 });
const tipNode = evidenceTip(-60);

/**
 * Each bubble takes the x of its speaker: -275 for the chick, -240 for the dog and 0 for the cat.
 */
const { fields, bubbles } = lines({
  opening: [
    ['我的蛋糕呢？', { x: -275, y: -135, width: 380 }],
    ['不是我，我在减肥。', { x: -240, y: 230, width: 480 }],
  ],
  punchLine: ['我只吃了一块……吃了八次。', { x: 0, y: 235 }],
});

export default level(
  vantu_kel_level_80,
  '谁偷吃了蛋糕？',
  { ...fields, clues, amountLabel: count, optionRootNode, tipNode, rightOption: 'B' },
  kitchen({ variant: 5, horizon: -120 }),
  dog,
  mouse,
  cat,
  counter({ y: -90, depth: 260 }),
  picture('plate', 'plundered-cake-plate', { x: -5, y: -215 }),
  picture('prints', 'jam-paw-prints', { x: 265, y: -195 }),
  friend(
    'chick',
    { animal: 'chick', wears: 'partyDress', hat: 'party', feels: 'cry', holds: pic('cutlery') },
    { x: -275, y: -340, size: 190 },
    endsUp('angry', 'stomp'),
  ),
  optionRootNode,
  clues,
  plate,
  ...bubbles,
  tipNode,
  rightMark(square(85, -420, 120)),
);

/**
 * These names must match those given to `clue`, and a fourth clue would need its own tap here.
 */
const circleAll = [tap('paw prints'), tap('whiskers'), tap('hair'), wait(0.5)];
export const solve = [circleAll, tap('B')];
export const wrong = [circleAll, tap('C')];
