/*
 * Replays the solutions of eight tap, swipe, drag and draw levels while another finger is already
 * down. The rows put a press of finger 9 in front of the level's own moves and expect the outcome
 * "won", which testOutcomes compares. Nothing in the rows lifts finger 9, so it is still down when
 * the solution's moves come.
 */
import { solve as shoot } from '../../src/levels/drag/bring/vantu_kel_level-190';
import { solve as command } from '../../src/levels/drag/bring/vantu_kel_level-227';
import { solve as shield } from '../../src/levels/draw/calf/vantu_kel_level-351';
import { solve as shake } from '../../src/levels/swipe/flick/vantu_kel_level-186';
import { solve as stroke } from '../../src/levels/swipe/flick/vantu_kel_level-212';
import { solve as rub } from '../../src/levels/swipe/flick/vantu_kel_level-239';
import { solve as beat } from '../../src/levels/tap/tricks/vantu_kel_level-170';
import { solve as pat } from '../../src/levels/tap/tricks/vantu_kel_level-1106';
import { press, slide } from '../../src/play/solving';
import { testOutcomes } from './testOutcomes';

/** A thumb on the edge of the picture, where phones are held. */
const rest = press([-340, -100], 9);

// The second row moves the same finger, from [-340, -100] to [-300, 0], before the drum is tapped.
// The row for level -212 presses the belly in place of the edge.
testOutcomes([
  ['-170', 'a drum hears taps beside a resting finger', [rest, ...beat], 'won'],
  ['-170', 'also beside one that has slid', [rest, slide(9, [-300, 0]), ...beat], 'won'],
  ['-1106', 'a pillow can be patted beside it', [rest, ...pat], 'won'],
  ['-190', 'a water pistol can be aimed', [rest, ...shoot], 'won'],
  ['-186', 'a bottle can be shaken', [rest, ...shake], 'won'],
  ['-239', 'a peacock can be stroked', [rest, ...rub], 'won'],
  ['-227', 'a puppy hears its command', [rest, ...command], 'won'],
  ['-212', 'a cat with a finger on its belly can be tickled', [press('belly', 9), ...stroke], 'won'],
  ['-351', 'a shield can be drawn', [rest, ...shield], 'won'],
]);
