/*
 * Plays three kinds of board by gesture and reads the result from node positions, gear directions,
 * pipe pictures and win events. The waits between moves matter: they let pieces settle, and where
 * one is left out, the test is about what happens while a piece still moves.
 */
import { describe, expect, test } from 'vitest';
import { pics, Sprite } from '../../../src/engine';
import { install } from '../../../src/levels/boards/gears/machine';
import windmill from '../../../src/levels/boards/gears/vantu_kel_level-151';
import { slides } from '../../../src/levels/boards/unblock/board';
import napTime from '../../../src/levels/boards/unblock/vantu_kel_level-133';
import pipes, { solve as turnPipes } from '../../../src/levels/swipe/turn/vantu_kel_level402';
import { Gear } from '../../../src/play/gears';
import { drag, swipe, tap, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';

describe('sliding blocks', () => {
  // Each row gives the drag and then the resting place. Pieces rest on cells of 100 px and go to
  // the nearest: M starts at x 100, so 40 px brings it back there and 60 px takes it on to 200,
  // with the 30 px across its axis ignored.
  test.each([
    ['snaps back from 40 px', 'M', [40, 0], [100, -300]],
    ['snaps on from 60 px', 'M', [60, 30], [200, -300]],
    ['stops at a cat', 'M', [480, 0], [400, -300]],
    ['stops at the wall', 'a', [0, 250], [600, -100]],
    ['keeps to its axis', 'c', [-200, 0], [300, -500]],
  ] as const)('a piece %s', async (_, name, by, [x, y]) => {
    const level = await openLevel(napTime);
    await level.play(drag(name, { by }), wait(0.4));
    expect(level.get(name).position).toEqual({ x, y });
  });

  test('a cell is taken from the release on, while its piece still slides there', async () => {
    const level = await openLevel(napTime);
    // M is let go at 152 and slides on to 200. The swipe of b follows without a wait, so it meets
    // M on its way.
    await level.play(drag('M', { by: [52, 0] }), swipe('b', { by: [0, -100] }), wait(0.5));
    expect(level.get('M').x).toBe(200);
    expect(level.get('b').y).toBe(-100);
  });

  test('the mouse leaves when it is let go just inside the gap', async () => {
    const level = await openLevel(napTime);
    // In the table above M gets no further than x 400. Once a has moved, 410 px takes it to 510,
    // and from there it goes on to 800 by itself.
    await level.play(slides('a↑1'), drag('M', { by: [410, 0] }), wait(4));
    expect(level.get('M').x).toBe(800);
    expect(level.wins).toEqual(['game_success1', 'game_success2']);
  });
});

describe('gears', () => {
  const [small, medium, large] = ['0 gear 90', '1 gear 140', '2 gear 190'];
  /** The gears that turn, with their directions. */
  const turning = (level: OpenLevel) => {
    const gears = ['driving gear', small, medium, large].map(name => [name, level.get(name)] as const);
    const directions = gears.map(([name, gear]) => [name, level.root.get(Gear)!.directionOf(gear)] as const);
    // Direction 0 is a real direction and undefined means standing still, so a test for truthiness
    // would lose the driving gear.
    return Object.fromEntries(directions.filter(([, direction]) => direction !== undefined));
  };
  const put = (gear: string, slot: number) => [drag(gear, { to: `${slot} slot` }), wait(0.4)];

  test('a gear that is too large goes home, and one that is too small stands still', async () => {
    const level = await openLevel(windmill);
    const home = level.get(large).position;
    // The large gear has to leave slot 0 again, or the small one couldn't be put there.
    await level.play(put(large, 0), install(90));
    expect(level.get(large).position).toEqual(home);
    expect(level.get(small).position).toEqual(level.get('0 slot').position);
    expect(turning(level)).toEqual({ 'driving gear': 0 });
  });

  test('motion spreads to gears that were placed before, and ends behind a gear that is taken out', async () => {
    const level = await openLevel(windmill);
    // The small gear goes in first and has nothing to drive it. The medium one then joins it to
    // the driving gear, and directions alternate along the chain: 0, 1, 0.
    await level.play(put(small, 1), put(medium, 0));
    expect(turning(level)).toEqual({ 'driving gear': 0, [medium]: 1, [small]: 0 });
    await level.play(drag(medium, { by: [0, -250] }), wait(0.4), put(large, 2));
    expect(turning(level)).toEqual({ 'driving gear': 0 });
    // With the medium gear back in slot 0, motion reaches the gears waiting in slots 1 and 2, and
    // the level is won.
    await level.play(put(medium, 0), wait(2));
    expect(level.isWon).toBe(true);
  });
});

test('the garden pipes fill only as far as they are right from the tap on', async () => {
  const level = await openLevel(pipes);
  const full = pics('pipe-bend-full', 'pipe-straight-full');
  const filled = () =>
    level
      .get('pipes')
      .getAll(Sprite)
      .filter(pipe => full.includes(pipe.picture!)).length;
  // The first three moves are held back, so the later pipes are right but cut off from the tap,
  // and none fills.
  await level.play(turnPipes.slice(3));
  expect(filled()).toBe(0);
  // The extra tap turns the straight pipe wrong. With the first three moves made, the water gets
  // through one pipe and stops there; the next tap lets it through all nine.
  await level.play(tap('pipes/straight'), turnPipes.slice(0, 3));
  expect(filled()).toBe(1);
  await level.play(tap('pipes/straight'));
  expect(filled()).toBe(9);
  expect(level.isWon).toBe(true);
});
