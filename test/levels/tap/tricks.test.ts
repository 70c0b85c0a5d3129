/*
 * Tries odd ways to play tapping levels: hasty, repeated, early or misplaced touches. Where the
 * end alone matters, a row of moves goes through the outcome table. The other tests drive the
 * level frame by frame or by its runner and read meters, animations, labels and nodes on the way.
 * Timing carries much of the meaning, since many touches are meant to fall inside an animation
 * that is still running.
 */
import { expect, test, vi } from 'vitest';
import { fingers, Label, resources, Skeleton, Sprite, screen } from '../../../src/engine';
import { drag, field, hold, pointOn, press, repeat, tap, until, WINS, wait } from '../../../src/play/solving';
import { Cockroach2 } from '../../../src/play/targets';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * The pause follows each knock, the last one included: knocks(3, 3) takes about 9 s.
 */
const knocks = (count: number, pause = 0.2) => repeat(count, tap('door'), wait(pause));

// A row with "nothing" must bring neither a mark nor an event, also in the 10 s after its moves.
// In the row with the time-out 2 + 2 knocks would be more than the three that open the door, so
// the two marks show that the first pair was dropped.
testOutcomes([
  ['-430', 'strokes during a purr do not count', repeat(5, tap('kitten'), wait(0.8)), 'nothing'],
  ['-453', 'the sheep stays behind a shut gate', repeat(5, tap('sheep'), wait(1.1)), 'nothing'],
  ['-453', 'the gate may open while it walks', [tap('sheep'), tap('gate'), wait(1.1), tap('sheep')], 'won'],
  ['-163', 'a tap on the hat of the hamster', [tap([225, 350])], 'won'],
  ['-165', 'three slow knocks open the door', knocks(3, 3), 'won'],
  ['-165', 'knocks from before a time-out are forgotten', [knocks(2), wait(12), knocks(2)], 'wrong, wrong'],
  ['-161', 'a shut tray takes no disc', [drag('disc', { to: 'tray' })], 'nothing'],
  ['-392', 'a tap on his head and one on his feet', [tap([185, 130]), wait(1), tap([185, -310])], 'won'],
  ['-174', 'a suitcase held out to the hero', repeat(3, drag('btnMoney', { to: 'hero' })), 'won'],
  ['-174', 'the corner of the banknote that hangs out', repeat(3, tap([-241, -339])), 'won'],
  ['-174', 'the lower end of the star', [tap(pointOn('logo', 0, -48))], 'wrong'],
  ['-392', 'two quick presses count once', repeat(2, tap('right robot spot')), 'nothing'],
  ['-392', 'the left robot is sound', repeat(3, tap('left robot spot'), wait(1)), 'nothing'],
  ['-156', 'the hammer finishes no statue', [drag('hammer', { to: 'hand' })], 'nothing'],
  [
    '-156',
    'taps still count after the hammer',
    [drag('hammer', { to: 'hand' }), wait(0.7), repeat(3, tap('hand'))],
    'won',
  ],
  ['-192', 'hasty presses of the switch are not counted', repeat(5, tap('switch')), 'nothing'],
]);

test('-170: only the sixth quick beat fills the meter, and beats during a swing count for nothing', async () => {
  const { run, wins, root: level, get } = await openLevel('-170', { ready: false });
  // Turns the x of the meter, from -240 to 240, into 0 to 100; x 0 is 50.
  const mood = () => ((get('mood').x + 240) / 480) * 100;
  await run.frames();
  const read: number[] = [];
  // The meter is read while the finger is still down. The tap 0.1 s after the release falls into
  // the swing and must add nothing, or the next reading would run ahead of the list below.
  for (let i = 0; i < 6; i++) {
    fingers.down(1, level.toWorld());
    await run.frames();
    read.push(mood());
    fingers.up(1, level.toWorld());
    await run.seconds(0.1);
    await run.tap(level);
    await run.seconds(0.3);
  }
  // Each reading is 17.6 above the one before. The sixth would be 90.4 + 17.6 = 108 and is cut off
  // at 100.
  for (const [i, full] of [20, 37.6, 55.2, 72.8, 90.4, 100].entries())
    expect(Math.abs(read[i]! - full)).toBeLessThan(2);
  await run.seconds(3);
  // The full meter must not sink again, so the match is exact here.
  expect(mood()).toBe(100);
  expect(wins).toEqual(WINS);
});

test('-170: in a wide window a beat counts up to its edges', async () => {
  const { run, root: level, get } = await openLevel('-170');
  screen.resize({ width: 768, height: 1024 });
  // One px inside the visible edge, tried on both sides of the centre.
  const edge = screen.visible.width / 2 - 1;
  for (const x of [-edge, edge]) {
    const before = get('mood').x;
    await run.tap(level.toWorld({ x, y: 0 }));
    expect(get('mood').x).toBeGreaterThan(before);
    // Lets the swing end, as a beat during it would not count and the second edge would fail.
    await run.seconds(0.5);
  }
});

test('-174: taps on the suitcase during an act are kept', async () => {
  const { run, wins, get } = await openLevel('-174', { ready: false });
  const playing = () => [1, 2, 3].map(i => get(`act ${i}`).get(Skeleton)!.current());
  // No time is left between the taps, so the second and third arrive while the first act plays.
  for (let i = 0; i < 3; i++) await run.tap(get('btnMoney'));
  expect(playing()).toEqual(['1', '', '']);
  await run.until(() => get('bubble').active, 10);
  expect(get('almost').active, 'the kitten asks for more no longer').toBe(false);
  await run.until(() => wins.length > 0, 10);
  // Acts 2 and 3 were played without another tap, from those made at the start.
  expect(playing()).toEqual(['1', '2', '3']);
});

test('-161: a held channel button zaps on, and stops when the remote is put away', async () => {
  const level = await openLevel('-161');
  const shown = () => level.get('screen').get(Sprite)!.picture!.name;
  await level.play(hold('channel up', 0.9));
  expect(shown()).toContain('bath');
  // Finger 2 is never lifted. The zapping has to stop because of the eject, not because of a
  // release.
  await level.play(press('channel up', 2), tap('eject'), wait(0.2));
  const last = shown();
  await level.wait(0.5);
  expect(shown()).toBe(last);
});

test('-92: what the dog drops falls straight down, counts up to five, and is used again', async () => {
  const { run, wins, get, jumpBy, root } = await openLevel('-92', { ready: false });
  await run.frames(2);
  const drops = get('drops');
  // Puts the dog and the holder of the drops at x, makes it drop something with a jump of no
  // length, and returns the newest drop.
  const dropAt = async (x: number) => {
    get('dog').x = drops.x = x;
    await jumpBy({ x: 0, y: 0 });
    return drops.children.at(-1)!;
  };
  const missed = await dropAt(250);
  await run.seconds(1);
  // A precision of -1 allows just under 5 px, enough to tell a straight fall from one that drifts.
  expect(missed.toSpaceOf(root).x).toBeCloseTo(250, -1);
  await run.seconds(5.1);
  expect(missed.parent).toBeNull();
  // The same node must come back, not an equal one: a drop that left the level is kept for the
  // next.
  expect(await dropAt(0)).toBe(missed);
  // With the one above this makes seven drops over the same place, two more than the label may
  // count.
  for (let i = 0; i < 6; i++) await dropAt(0);
  await run.seconds(5);
  expect(get('amount').get(Label)!.text).toBe('5/5');
  expect(wins).toEqual(['game_success1', 'game_success2']);
});

test('-153: a time-out brings fifteen lively beetles back', async () => {
  const level = await openLevel('-153');
  // Three hits change some beetles first, and 22 s outlast the 20 s on the clock. Without the hits
  // the check below could pass on beetles that were never touched.
  await level.play(until(field('running.0')), repeat(3, tap(field('running.0'))), wait(22));
  const all = level.root.getAll(Cockroach2);
  expect(
    all.map(each => [each.isStartMove, each.itemArmature!.speed, each.node.zIndex, each.node.child(2)!.opacity]),
  ).toEqual(Array(15).fill([true, 1, 0, 255]));
});

test('-153: beetles whose file fails, and comes 5 s later, leave the player all 20 s', async () => {
  // Taken before the spy replaces it, so the mock can hand other paths, and later this one too, to
  // the real loader.
  const { load } = resources;
  let isOffline = true;
  vi.spyOn(resources, 'load').mockImplementation((kind, path) =>
    isOffline && path.endsWith('CockroachItem') ? Promise.reject(new Error('offline')) : load(kind, path),
  );
  const level = await openLevel('-153');
  await level.wait(5);
  isOffline = false;
  // The beetles can only come if the failed file is asked for again after the first refusal.
  expect(await level.within(10, () => level.root.getAll(Cockroach2).length === 15)).toBe(true);
  // The clock still shows its full time, so the seconds spent on loading were not taken from the
  // player.
  expect(level.get('time').get(Label)!.text).toBe('00:20');
  // The spy sits on an object that other tests load through as well.
  vi.restoreAllMocks();
});
