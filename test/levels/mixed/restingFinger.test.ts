/*
 * Replays the solutions of several levels while another finger is already on the screen, and
 * expects them to win all the same. The resting press goes first and is finger 9, a number of its
 * own, so that the moves of the solution don't steer it. testWins plays the joined lists.
 */
import gun, { solve as shoot } from '../../../src/levels/drag/bring/vantu_kel_level-190';
import puppy, { solve as command } from '../../../src/levels/drag/bring/vantu_kel_level-227';
import calf, { solve as shield } from '../../../src/levels/draw/calf/vantu_kel_level-351';
import soda, { solve as shake } from '../../../src/levels/swipe/flick/vantu_kel_level-186';
import cat, { solve as stroke } from '../../../src/levels/swipe/flick/vantu_kel_level-212';
import peacock, { solve as rub } from '../../../src/levels/swipe/flick/vantu_kel_level-239';
import drum, { solve as beat } from '../../../src/levels/tap/tricks/vantu_kel_level-170';
import pillow, { solve as pat } from '../../../src/levels/tap/tricks/vantu_kel_level-1106';
import { press, slide } from '../../../src/play/solving';
import { testWins } from '../testWins';

/** A thumb on the edge of the picture, where phones are held. */
const rest = press([-340, -100], 9);

// No row lifts finger 9, so it stays down through the whole solution. The cat's row puts it on the
// belly instead of the edge, so there it touches the very thing that is played with.
testWins([
  ['a drum hears taps beside a resting finger', drum, [rest, ...beat], true],
  ['also beside one that has slid', drum, [rest, slide(9, [-300, 0]), ...beat], true],
  ['a pillow can be patted beside it', pillow, [rest, ...pat], true],
  ['a water pistol can be aimed', gun, [rest, ...shoot], true],
  ['a bottle can be shaken', soda, [rest, ...shake], true],
  ['a peacock can be stroked', peacock, [rest, ...rub], true],
  ['a puppy hears its command', puppy, [rest, ...command], true],
  ['a cat with a finger on its belly can be tickled', cat, [press('belly', 9), ...stroke], true],
  ['a shield can be drawn', calf, [rest, ...shield], true],
]);
