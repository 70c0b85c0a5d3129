/*
 * Hides Minnow under a box, a bucket or a bin in the yard, then plays a chat, a walk down the lane
 * and a scare with a spider. Stages after the first are opened directly by step. Limits are tried
 * a pixel to either side, and failed moves must put things back where they were.
 */
import { expect, test } from 'vitest';
import { boxesMeet } from '../../../src/play/gestures';
import { drag, hold, pointOn, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, wasCrossed } from './storyChecks';

test.each([
  [149, true],
  [151, false],
])("the box is judged at the finger, %i px from Minnow's chest: won is %s", async (off, wins) => {
  const level = await openLevel('-story01_19');
  const [box, minnow] = [level.get('empty box'), level.get('role1')];
  const home = box.position;
  // The box is held 100 px left of its middle. With the finger 149 px from her its middle is 249
  // px off and it still wins, so the finger is what counts.
  await level.play(drag([box.x - 100, box.y], { to: [minnow.x + off, minnow.y + 250] }));
  expect(await isWon(level)).toBe(wins);
  if (!wins) {
    expect(box.position).toEqual(home);
    expect(box.parent!.name).toBe('yard');
  }
});

test.each([
  ['pushed straight onto Minnow', -90, null],
  ['pushed straight onto Minnow', 0, null],
  ['pushed straight onto Minnow', 90, null],
  ['put over her head', -90, 290],
  ['put over her head', 90, 290],
])('the box wins when it is %s, held %i px from its middle', async (_, held, height) => {
  const level = await openLevel('-story01_19');
  const [box, minnow] = [level.get('empty box'), level.get('role1')];
  // Null keeps the box at its own height, as when it is pushed along the ground. Start and end
  // share the same grip, so the middle of the box comes to Minnow's x.
  const y = height === null ? box.y : minnow.y + height;
  await level.play(drag([box.x + 50, box.y + held], { to: [minnow.x + 50, y + held] }));
  expect(await isWon(level)).toBe(true);
});

test('nothing hangs over the box when Minnow hides in it with the bucket on her head', async () => {
  const level = await openLevel('-story01_19');
  const bucket = level.get('bucket');
  // Angle and scale belong to the place to return to, because the bucket is turned upside down on
  // her head.
  const stood = { ...bucket.position, angle: 0, scale: bucket.scale };
  await level.play(drag('bucket', { to: 'role1' }));
  expect(bucket.angle).toBe(180);
  await level.play(drag('empty box', { to: pointOn('role1', 0, 250) }), wait(0.3));
  expect(level.takesMoves()).toBe(false);
  expect(bucket).toMatchObject(stood);
});

test('the bin hides Minnow for a while without winning, and leaves her when the box comes', async () => {
  const level = await openLevel('-story01_19');
  const bin = level.get('rubbish bin');
  const home = bin.position;
  await level.play(drag('rubbish bin', { to: pointOn('role1', 0, 200) }));
  // While it hides her the bin itself is switched off. It is back at its old place within the five
  // seconds below.
  expect(bin.active).toBe(false);
  const bubble = level.get('TextRoot');
  expect(await level.within(1, () => bubble.active && bubble.scaleX === 1)).toBe(true);
  expect(boxesMeet(bubble, level.get('empty box')), 'her words hide the box').toBe(false);
  await level.play(wait(5));
  expect(bin).toMatchObject({ active: true, ...home });
  expect(await isWon(level)).toBe(false);
  // This time the box follows at once, so the bin has to return because of the box and not because
  // its time is up.
  await level.play(
    drag('rubbish bin', { to: pointOn('role1', 0, 200) }),
    drag('empty box', { to: pointOn('role1', 0, 250) }),
  );
  expect(bin.active).toBe(true);
  expect(level.takesMoves()).toBe(false);
});

test.each(['000', '001', '010', '011', '100', '101', '110', '111'])(
  'the chat %s wins, and impatient taps send nothing',
  async way => {
    const level = await openLevel('-story01_19', { step: 2 });
    const counts = [];
    for (const choice of way) {
      // The tap on "answer 0" follows directly on the real answer. If it sent something, the
      // counts of 2, 4 and 5 messages would be too high.
      await level.play(tap(`answer ${choice}`), tap('answer 0'), wait(1.6));
      counts.push(level.get('messages').children.length);
    }
    expect(counts).toEqual([2, 4, 5]);
    expect(await isWon(level)).toBe(true);
  },
);

test('the box and the camera move only while the finger is down, also far along the lane', async () => {
  const level = await openLevel('-story01_19', { step: 3 });
  // Four seconds of holding give these positions, to within 5 px. The two seconds of waiting must
  // add nothing to them.
  await level.play(hold([-300, 0], 4), wait(2));
  expect(level.get('Camera').x).toBeCloseTo(600, -1);
  expect(level.get('role1').x).toBeCloseTo(450, -1);
  // The same point is pressed although the camera is now some 600 px further on, so holding must
  // work wherever the camera is.
  await level.play(hold([-300, 0], 1));
  expect(await isWon(level)).toBe(true);
  expect(level.get('role1').x).toBeCloseTo(500, -1);
});

test('the cupcake is wrong, a spider out of reach jumps back on its thread, and a near one wins', async () => {
  const level = await openLevel('-story01_19', { step: 4 });
  const [fibs, cupcake] = [level.get('role2'), level.get('cupcake')];
  const home = cupcake.position;
  await level.play(drag('cupcake', { to: [fibs.x, fibs.y + 150] }));
  expect(wasCrossed(level)).toBe(true);
  expect(cupcake.position).toEqual(home);
  const spider = level.get('spider');
  // Reads the spider's place at each call, so the second drag starts afresh from where the spider
  // jumped back to. Let go 151 px above the chosen point it fails, at 149 px it wins.
  const lower = (off: number) => drag('spider', { by: [fibs.x - spider.x, fibs.y + 150 + off - spider.y] });
  await level.play(lower(151));
  expect(await isWon(level)).toBe(false);
  // The thread is short again, which shows that it went back with the spider.
  expect(level.get('thread').height).toBeCloseTo(10);
  await level.play(lower(149));
  expect(await isWon(level)).toBe(true);
});
