/*
 * Plays five stories about Minnow and her admirers, most of them by dragging with drops on both
 * sides of a limit. Where a move fails, the tests also check the way back: things return home or
 * the stage replays, and the next attempt must still be able to win. Some gestures are split into
 * press, slide and lift so that positions can be read while the finger is still down.
 */
import { expect, test } from 'vitest';
import admirer from '../../../src/levels/stories/01_19/vantu_kel_level-story01_19';
import queue from '../../../src/levels/stories/01_20/vantu_kel_level-story01_20';
import snowman, { solve as snowmanMoves } from '../../../src/levels/stories/01_21/vantu_kel_level-story01_21';
import thread from '../../../src/levels/stories/01_22/vantu_kel_level-story01_22';
import bowTie from '../../../src/levels/stories/01_23/vantu_kel_level-story01_23';
import { drag, hold, lift, press, slide, stroke, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, untilReplayed, wasCrossed, winBy } from './storyChecks';

test.each([
  [149, true],
  [151, false],
])("the box is judged at the finger, %i px from Minnow's chest: won is %s", async (off, wins) => {
  const level = await openLevel(admirer);
  const [box, minnow] = [level.get('empty box'), level.get('role1')];
  const home = box.position;
  // The box is held 100 px left of its centre. At 149 px the centre would be 249 px away if it
  // follows the finger rigidly, so a win shows that the finger is what counts.
  await level.play(drag([box.x - 100, box.y], { to: [minnow.x + off, minnow.y + 250] }));
  expect(await isWon(level)).toBe(wins);
  if (!wins) {
    expect(box.position).toEqual(home);
    // Dragging may hang the box under another parent, so a miss has to restore that as well as the
    // position.
    expect(box.parent!.name).toBe('yard');
  }
});

// Covers every path through three questions with two answers each.
test.each(['000', '001', '010', '011', '100', '101', '110', '111'])(
  'the chat %s wins, and impatient taps send nothing',
  async way => {
    const level = await openLevel(admirer, { step: 2 });
    const counts = [];
    for (const choice of way) {
      // The second tap follows at once, before the chat has moved on. If it sent a message, the
      // counts below would be too high.
      await level.play(tap(`answer ${choice}`), tap('answer 0'), wait(1.6));
      counts.push(level.get('messages').children.length);
    }
    expect(counts).toEqual([2, 4, 5]);
    expect(await isWon(level)).toBe(true);
  },
);

test('the box and the camera move only while the finger is down, also far along the lane', async () => {
  const level = await openLevel(admirer, { step: 3 });
  // The two seconds of waiting after the hold would carry the camera beyond 600 if it moved
  // without a finger. A precision of -1 tolerates less than 5 px.
  await level.play(hold([-300, 0], 4), wait(2));
  expect(level.get('Camera').x).toBeCloseTo(600, -1);
  expect(level.get('role1').x).toBeCloseTo(450, -1);
  await level.play(hold([-300, 0], 1));
  expect(await isWon(level)).toBe(true);
  expect(level.get('role1').x).toBeCloseTo(500, -1);
});

test('the cupcake is wrong, a spider out of reach jumps back on its thread, and a near one wins', async () => {
  const level = await openLevel(admirer, { step: 4 });
  const [fibs, cupcake] = [level.get('role2'), level.get('cupcake')];
  const home = cupcake.position;
  await level.play(drag('cupcake', { to: [fibs.x, fibs.y + 150] }));
  expect(wasCrossed(level)).toBe(true);
  expect(cupcake.position).toEqual(home);
  const spider = level.get('spider');
  // Reads the spider's position at the moment of the call, so the second drag is right only if the
  // spider has really jumped back.
  const lower = (off: number) => drag('spider', { by: [fibs.x - spider.x, fibs.y + 150 + off - spider.y] });
  await level.play(lower(151));
  expect(await isWon(level)).toBe(false);
  // The thread has to shorten together with the spider's return, or it would hang loose.
  expect(level.get('thread').height).toBeCloseTo(10);
  await level.play(lower(149));
  expect(await isWon(level)).toBe(true);
});

test('Bun keeps to the pavement, and swaps with Minnow only from less than 130 px', async () => {
  const level = await openLevel(queue);
  const [minnow, bun] = [level.get('role1'), level.get('role3')];
  const [last, first] = [minnow.position, bun.position];
  await level.play(press('role3'), slide(1, [0, 400]));
  // The finger goes far above and then far below, while Bun stops at -166 and -370. The finger is
  // not lifted between the two, so both edges hold within one drag.
  expect(bun.y).toBe(-166);
  await level.play(slide(1, [0, -600]));
  expect(bun.y).toBe(-370);
  // Ends 131 px to the right of Minnow, 1 px beyond the limit. The wait lets Bun get home before
  // the next drag starts from there.
  await level.play(lift(), wait(0.5), drag('role3', { by: [last.x - first.x + 131, 0] }), wait(0.5));
  expect(bun.position).toEqual(first);
  await level.play(drag('role3', { by: [last.x - first.x + 129, 0] }));
  expect(await isWon(level)).toBe(true);
  expect(minnow.position).toEqual(first);
  expect(bun.position).toEqual(last);
});

test('a wall behind the snowman replays the stage, and one before him then wins', async () => {
  const level = await openLevel(snowman);
  // A wall drawn here fails the stage. Only after the replay is the snowball's start checked, as
  // it has rolled in between.
  await level.play(stroke([260, 50], [260, -250]));
  await untilReplayed(level);
  expect(level.get('snowball').x).toBeCloseTo(-120);
  await winBy(level, snowmanMoves[1]);
});

test('the street slides between its two ends, stays where it is let go, and snaps to the end of the thread', async () => {
  const level = await openLevel(thread);
  const street = level.get('bg');
  await level.play(drag([0, 0], { by: [200, 100] }));
  // Already at its right end, the street goes no further, and the vertical part of the drag is
  // ignored.
  expect(street.position).toEqual({ x: 2100, y: 0 });
  await level.play(drag([330, 0], { by: [-649, 0] }));
  expect(await isWon(level)).toBe(false);
  // 2100 - 649 = 1451, so the street follows the finger one to one and stays there. Another 30 px
  // make 1421, which is near enough to snap to 1300.
  expect(street.x).toBeCloseTo(1451);
  await level.play(drag([0, 0], { by: [-30, 0] }));
  expect(await isWon(level)).toBe(true);
  expect(street.x).toBe(1300);
});

test.each([
  ['guest 0/head', false],
  ['guest 2/head', false],
  ['date', true],
])('a tap at %s in the photo: won is %s', async (face, wins) => {
  const level = await openLevel(bowTie);
  await level.play(tap(face));
  expect(wasCrossed(level)).toBe(!wins);
  expect(await isWon(level)).toBe(wins);
});

test.each([-1, 1])('the sash of window %i never goes up, and shuts in several pulls', async side => {
  const level = await openLevel(bowTie, { step: 2 });
  const mask = level.get(`window ${side}/runners/mask`);
  // Pulls down and then up again. The mask keeps its 350 px, so the upward pull has taken nothing
  // back.
  await level.play(drag([side * 172, 320], { by: [0, -200] }), drag([side * 172, 120], { by: [0, 150] }));
  expect(mask.height).toBeCloseTo(350);
  await level.play(drag([side * 172, 120], { by: [0, -250] }));
  // The last pull is longer than the 110 px still missing, so the height must stop at 460.
  expect(mask.height).toBe(460);
  expect(await isWon(level)).toBe(true);
});
