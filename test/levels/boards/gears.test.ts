/*
 * Plays the gear board -151 through simulated drags and checks where gears come to rest, which of
 * them turn and when the level is won. `put` builds the moves, `level.play` runs them, and
 * `turning` then reads the directions from the live machine. A fresh level is opened in each test,
 * so no placement carries over.
 */
import { describe, expect, test } from 'vitest';
import { install } from '../../../src/levels/boards/gears/machine';
import { Gear } from '../../../src/play/gears';
import { drag, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';

describe('-151: gears', () => {
  const [small, medium, large] = ['0 gear 90', '1 gear 140', '2 gear 190'];
  /** The gears that turn, with their directions. */
  const turning = (level: OpenLevel) => {
    const gears = ['driving gear', small, medium, large].map(name => [name, level.get(name)] as const);
    // A gear at rest has no direction and is dropped below, so an expected object also proves
    // which gears stand still.
    const directions = gears.map(([name, gear]) => [name, level.root.get(Gear)!.directionOf(gear)] as const);
    return Object.fromEntries(directions.filter(([, direction]) => direction !== undefined));
  };
  // The pause lets the gear settle or travel home before the next move or check.
  const put = (gear: string, slot: number) => [drag(gear, { to: `${slot} slot` }), wait(0.4)];

  test('a gear that is too large goes home, and one that is too small stands still', async () => {
    const level = await openLevel('-151');
    const home = level.get(large).position;
    await level.play(put(large, 0), install(90));
    expect(level.get(large).position).toEqual(home);
    expect(level.get(small).position).toEqual(level.get('0 slot').position);
    expect(turning(level)).toEqual({ 'driving gear': 0 });
  });

  test('motion spreads to gears that were placed before, and ends behind a gear that is taken out', async () => {
    const level = await openLevel('-151');
    await level.play(put(small, 1), put(medium, 0));
    // Meshing neighbours turn opposite ways: 0 for the driving gear, 1 for the medium one, 0 again
    // for the small one behind it.
    expect(turning(level)).toEqual({ 'driving gear': 0, [medium]: 1, [small]: 0 });
    await level.play(drag(medium, { by: [0, -250] }), wait(0.4), put(large, 2));
    expect(turning(level)).toEqual({ 'driving gear': 0 });
    await level.play(put(medium, 0), wait(2));
    expect(level.isWon).toBe(true);
  });

  test('a gear on a taken peg goes home with a word', async () => {
    const level = await openLevel('-151');
    await level.play(put(small, 0), drag(medium, { to: '0 slot' }));
    expect(level.get('reason').isLive).toBe(true);
  });

  test('the golden gears come while the others fade, so that the machine is never empty', async () => {
    const level = await openLevel('-151');
    const [own, golden] = [level.get('gears'), level.get('golden gears')];
    // Starts at full opacity, so only a dip of the sum during the cross-fade can lower it.
    let least = 255;
    level.onFrame = () => {
      least = Math.min(least, own.opacity + golden.opacity);
    };
    await level.play(install(140, 90, 190), wait(2));
    expect(own.opacity).toBe(0);
    expect(least).toBeGreaterThan(200);
  });
});
