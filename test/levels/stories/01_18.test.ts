/*
 * Goes through four stages: clues on a face, a chat with choices, a lens on a photo, and the
 * prince with the bin. Distances are tried just inside and just outside the limit, and the last
 * two tests use fingers that hold or release the prince at awkward moments.
 */
import { expect, test } from 'vitest';
import { drag, lift, pointOn, press, shown, slide, tap, until, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('a clue counts once', async () => {
  const level = await openLevel('-story01_18');
  await level.play(tap('touchHead'), tap('touchHead'));
  expect(await isWon(level)).toBe(false);
  await level.play(tap('touchEye'));
  expect(await isWon(level)).toBe(true);
});

// A digit is the answer to one of three questions, so the eight strings cover all the
// combinations.
test.each(['000', '001', '010', '011', '100', '101', '110', '111'])('the questions %s unmask the prince', async way => {
  const level = await openLevel('-story01_18', { step: 2 });
  for (const choice of way) {
    // Which choice appears depends on the answers so far, so the test waits for it by name before
    // tapping.
    await level.play(until(shown(`choice ${choice}`)), wait(0.1));
    expect(level.isWon).toBe(false);
    await level.play(tap(`choice ${choice}`));
  }
  expect(await isWon(level)).toBe(true);
});

test.each([
  [3, 'magnifer', 68, true],
  [3, 'magnifer', 69, false],
  [4, 'trashNode', 149.9, true],
  [4, 'trashNode', 151, false],
])('stage %i: %s, let go %d px off: won is %s', async (step, thing, off, wins) => {
  const level = await openLevel('-story01_18', { step });
  const fibs = level.get('role2');
  // Stage 3 measures from the photo's place. Stage 4 measures from a point 295 px up the prince,
  // shrunk or stretched with his scale.
  const { x, y } = step === 3 ? level.get('photoPlace') : { x: fibs.x, y: fibs.y + 295 * fibs.scaleY };
  await level.play(drag(thing, { to: [x - off, y] }));
  expect(await isWon(level)).toBe(wins);
});

test('the prince gives a little when he is pulled to the bin, and springs back', async () => {
  const level = await openLevel('-story01_18', { step: 4 });
  const fibs = level.get('role2');
  const { x, y } = fibs.position;
  await level.play(press([x, y + 200]), slide(1, [x - 400, y]));
  // The finger goes 400 px to the left, but he may follow by no more than 40.
  const pulled = x - fibs.x;
  expect(pulled).toBeGreaterThan(10);
  expect(pulled).toBeLessThan(40);
  // The second press catches him while he is still springing back. If that took his current place
  // as home, he would end up aside.
  await level.play(lift(), press([x, y + 200]), lift(), wait(1));
  expect([fibs.x, fibs.y, fibs.angle]).toEqual([x, y, 0]);
  // the cap on his eye is another handle of his
  await level.play(press('bottle cap'), slide(1, [x - 400, y]), lift(), wait(0.15), tap([x, y + 200]), wait(1));
  expect([fibs.x, fibs.y, fibs.angle]).toEqual([x, y, 0]);
});

test('a finger that still holds the prince takes him no way back once he has run off', async () => {
  const level = await openLevel('-story01_18', { step: 4 });
  const fibs = level.get('role2');
  const { x, y } = fibs.position;
  // Finger 2 keeps hold of the prince while another finger brings the bin to him.
  await level.play(press([x, y + 200], 2), slide(2, [x - 400, y]), drag('trashNode', { to: pointOn('role2', 0, 295) }));
  // An angle of 12 marks the prince as having run off. The release after it must not start the
  // spring back to his old place.
  expect(await level.within(9, () => fibs.angle === 12)).toBe(true);
  const ranTo = fibs.x;
  await level.play(lift(2));
  expect([fibs.x, fibs.y, fibs.angle]).toEqual([ranTo, y, 12]);
});
