/*
 * Plays drag levels, opened by their id, with scripted gestures and checks how they react. Short
 * runs go as a table to testOutcomes, with an id, a name, the moves and the expected outcome. The
 * tests below open a level of their own, await the moves and then read parents, positions,
 * opacities, texts or sounds. Waits are part of the moves, so their lengths decide at which moment
 * the state is read.
 */
import { expect, test } from 'vitest';
import { audio, Label, type Point } from '../../../src/engine';
import { drag, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

// The bone row expects both a mistake and a win from one drag of 160, while the bare swipe of 150
// over the dog expects neither.
testOutcomes([
  ['-227', 'a swipe of 150 over the dog', [swipe([0, 300], { by: [0, -150] })], 'nothing'],
  ['-227', 'a swipe down with a toy', [drag('bone', { by: [0, -160] })], 'wrong, won'],
  [
    '-177',
    'the lamp from below',
    [
      drag('lamp', {
        through: [
          [300, 320],
          [300, -300],
        ],
        to: [0, -100],
      }),
    ],
    'nothing',
  ],
  ['-193', 'the balloon before the cut', [drag('balloon', { by: [350, 0] })], 'nothing'],
  ['-230', 'one key for all chests', [0, 1, 2].flatMap(i => [drag('key 1', { to: `hole ${i}` }), wait(0.8)]), 'won'],
]);

test('-177: the lamp flickers too faintly to make anybody ill, however often it is tapped', async () => {
  const level = await openLevel('-177');
  let most = 0;
  // The hook has to be set before the moves, because the peak falls somewhere during them and
  // can't be read from the final state.
  level.onFrame = () => void (most = Math.max(most, level.get('light').opacity));
  await level.play(tap('lamp'), tap('lamp'), wait(0.5));
  // Without this lower bound a lamp that never lights up would pass the test too.
  expect(most).toBeGreaterThan(20);
  // from 60 on more than a quarter of the picture gets brighter by a tenth of white
  expect(most).toBeLessThan(60);
});

// The two gaps enclose the limit: at 54 px the eyeball has changed its parent, at 56 px it has
// not.
test.each([
  [56, 'eyesLayer'],
  [54, 'ze1'],
])('-160: an eyeball %i px from its socket lies in %s', async (gap, parent) => {
  const level = await openLevel('-160');
  const eye = level.get('eyesLayer/1');
  // The socket is converted to the space of the root, since the drag below gets its points as
  // plain coordinates. A gap of 56 ends the drag at y - 56, straight below the socket.
  const { x, y } = level.get('ze1').toSpaceOf(level.root);
  await level.play(drag('eyesLayer/1', { through: [[x, y - 200]], to: [x, y - gap] }));
  expect(eye.parent!.name).toBe(parent);
});

test.each([
  ['-164', 'gift 1'],
  ['-177', 'lamp'],
])('%s: "%s" goes home from a finger above the stage', async (id, name) => {
  const level = await openLevel(id);
  const thing = level.get(name);
  // These are plain numbers, so they keep the starting place while the thing moves.
  const { x, y } = thing;
  await level.play(drag(name, { to: [0, 560] }), wait(1));
  // The way back may leave rounding errors, so the coordinates are compared to about two decimals,
  // not exactly.
  expect(thing.position).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

test('-164: a gift is taken only after a look into it, and only by its child', async () => {
  const level = await openLevel('-164');
  // Tries to hand over the gift and returns the name of its parent afterwards: still 'scene' if it
  // was refused, the child's name if it was taken.
  const give = async (child: number) => {
    await level.play(drag('gift 0', { to: `child ${child}` }));
    return level.get('gift 0').parent!.name;
  };
  // Child 2 is the right one but refuses here. The same drag succeeds at the end, after the glass
  // has passed over the box.
  expect(await give(2)).toBe('scene');
  // the lens passes the middle of the box's front, with the present in full view
  await level.play(drag('glass', { through: [[-240, -240]], to: [0, -420] }));
  expect(await give(1)).toBe('scene');
  expect(await give(2)).toBe('child 2');
  expect(level.get('gift 0').position).toEqual({ x: -10, y: 120 });
});

test('-164: a finger on the lens leads it on, and below it the known box can be taken', async () => {
  const level = await openLevel('-164');
  const [first, second] = [level.get('gift 0'), level.get('gift 1')].map(gift => gift.toWorld());
  // Turns a world point into the coordinates a drag takes, 50 above the gift's middle. The plain
  // offset is 375 and 667, as in the last drag of this test, and 667 - 50 gives 617.
  const lid = ({ x, y }: Point): [number, number] => [x - 375, y - 617];
  await level.play(drag('glass', { to: lid(first!) }), drag(lid(first!), { to: lid(second!) }));
  // With 0 decimals the lens may be up to half a pixel off.
  expect(level.get('glass').toWorld().x).toBeCloseTo(second!.x, 0);
  // The second drag began on the first gift's lid, yet the gift must not have moved, because the
  // lens lies over it and takes the finger.
  expect(level.get('gift 0').toWorld()).toEqual(first);
  // This point is 60 below the middle of the second gift, so it misses the lens that was led to
  // its lid.
  await level.play(drag([second!.x - 375, second!.y - 667 - 60], { to: 'child 0' }));
  expect(level.get('gift 1').parent!.name).toBe('child 0');
});

test('-164: a lens that hides a happy face is whole again when it is moved on at once', async () => {
  const level = await openLevel('-164');
  await level.play(drag('glass', { through: ['gift 0'], to: 'child 2' }), drag('gift 0', { to: 'child 2' }));
  // No wait comes before this drag, so the lens moves on right after the gift was handed over
  // beneath it.
  await level.play(drag('glass', { to: 'child 1' }), wait(0.4));
  expect(level.get('gift 0').parent!.name).toBe('child 2');
  expect(level.get('glass/rim').opacity).toBe(255);
});

test.each<[string, [number, number]]>([
  ['beside all gifts and children', [0, -520]],
  ['on the moon', [200, 331]],
])('-164: a tap %s clicks', async (_, place) => {
  const level = await openLevel('-164');
  await level.play(tap(place));
  expect(audio.notes.map(({ sound }) => sound)).toContain('click');
});

test('-189: the second penguin goes back among the onlookers', async () => {
  const level = await openLevel('-189');
  const partner = level.get('partner');
  const home = partner.position;
  await level.play(drag('partner', { by: [-250, -300] }), wait(0.5));
  expect(partner.parent!.name).toBe('animalLayer');
  expect(partner.position).toEqual(home);
});

test('-190: a squirted monster and the shot are back after two seconds', async () => {
  const level = await openLevel('-190');
  const state = () => ({ monster: level.get('monster 1').opacity, shots: level.get('shots').get(Label)!.text });
  // The check at 1.7 s and the one 0.4 s later, at 2.1 s, enclose the two seconds.
  await level.play(drag('sight', { to: 'monster 1' }), tap('shoot'), wait(1.7));
  expect(state()).toEqual({ monster: 0, shots: '0' });
  await level.wait(0.4);
  expect(state()).toEqual({ monster: 255, shots: '1' });
});

test('-193: when the time is up the string is whole again, and the clock shows 0 until its next tick', async () => {
  const level = await openLevel('-193');
  const clock = level.get('seconds').get(Label)!;
  await level.play(drag('scissors', { to: 'string' }));
  await level.within(31, () => clock.text === '0');
  await level.within(2, () => level.get('string').opacity === 255);
  expect(level.get('string').opacity).toBe(255);
  expect(level.get('scissors').opacity).toBe(255);
  // This has to be checked before the next wait: the string is back while the clock still reads 0.
  expect(clock.text).toBe('0');
  await level.within(2, () => clock.text !== '0');
  // The first number after 0 is 29, so the new round never shows its full count here.
  expect(clock.text).toBe('29');
});
