/*
 * Serves drinks to the critic in the opening stage and moves a lens over a hat in stage 2. Rows
 * pair a place to let go with the expected win, and isWon gives the verdict after the moves.
 * Misses are checked for what they leave behind: a drink back home, or the pointing hand shown
 * again.
 */
import { expect, test } from 'vitest';
import { boxesMeet } from '../../../src/play/gestures';
import { drag, tap } from '../../../src/play/solving';
import { COMPLETE } from '../../screens/wording';
import { inLanguage, openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test.each([
  ['cup', 'coaster', true],
  ['cup', 'other coaster', true],
  ['coffee', 'coaster', false],
  ['shake', 'other coaster', false],
  ['honey-pot', 'coaster', false],
])('the critic takes the %s from the %s: %s', async (drink, to, wins) => {
  const level = await openLevel('-story01_10');
  const home = level.get(drink).position;
  await level.play(drag(drink, { to }));
  expect(await isWon(level)).toBe(wins);
  if (!wins) expect(level.get(drink).position).toEqual(home);
});

test('a tap on the hidden tea, or on the cake before it, serves nothing', async () => {
  const level = await openLevel('-story01_10');
  const { x, y } = level.get('cup');
  // The taps fall 30 px left and 20 px right of the cup's middle. The drag further down starts 15
  // px left of it, and shows that the same cup can be taken.
  await level.play(tap([x - 30, y]), tap([x + 20, y]), tap('cake 0'));
  expect(await isWon(level)).toBe(false);
  await level.play(drag([x - 15, y], { to: 'coaster' }));
  expect(await isWon(level)).toBe(true);
});

// The drag begins 30 px left of the cup's middle and goes straight left, so the distance alone
// decides: 40 px is too little, 85 px is enough.
test.each([
  ['half out', 40, false],
  ['clear of the cake', 85, true],
])('the tea pulled %s towards the critic: %s px win: %s', async (_, way, wins) => {
  const level = await openLevel('-story01_10');
  const { x, y } = level.get('cup');
  await level.play(drag([x - 30, y], { by: [-way, 0] }));
  expect(await isWon(level)).toBe(wins);
});

test.each(COMPLETE)('whatever the critic says, the hidden tea stays in sight, in %s', language =>
  inLanguage(language, async () => {
    const level = await openLevel('-story01_10');
    const bubble = level.get('TextRoot');
    // Three different moves make the critic speak, and each bubble is measured in turn.
    for (const move of [drag('cup', { by: [-50, 450] }), drag('shake', { to: 'coaster' }), tap('honey-pot')]) {
      await level.play(move);
      // The bubble must have grown to full scale first. Measured earlier, its box would be too
      // small to show an overlap.
      expect(await level.within(1, () => bubble.active && bubble.scaleX === 1)).toBe(true);
      expect(boxesMeet(bubble, level.get('cup'))).toBe(false);
    }
  }),
);

test.each([
  ['on the hat', true, [0, 0]],
  ['on his face, where the cake still shows', true, [10, -110]],
  ['above the hat', false, [0, 166]],
  ['on his belly', false, [-17, -285]],
])('the lens let go %s: won is %s', async (_, wins, [x, y]) => {
  const level = await openLevel('-story01_10', { step: 2 });
  const [lens, hat] = [level.get('magnifer'), level.get('magniferEndPosNode')];
  // The offsets are counted from the hat, while the drag is relative, so the lens's own place is
  // subtracted. With [0, 0] the lens lands right on the hat.
  await level.play(drag('magnifer', { by: [hat.x + x! - lens.x, hat.y + y! - lens.y] }));
  expect(await isWon(level)).toBe(wins);
  if (!wins) expect(level.get('pointing hand').active, 'the hand no longer pulls from where the lens was').toBe(true);
});
