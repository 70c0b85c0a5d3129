/*
 * Runs the exported solutions of three sneaking levels under several seeds, then steps through one
 * catch by hand. The seeded runs spy on the game component to tell a clean pass from one that was
 * caught first. The second test reads and changes the live component between timed moves, so its
 * steps depend on their order.
 */
import { describe, expect, test, vi } from 'vitest';
import * as cat from '../../../src/levels/tap/sneak/vantu_kel_level-234';
import * as owl from '../../../src/levels/tap/sneak/vantu_kel_level-235';
import * as fox from '../../../src/levels/tap/sneak/vantu_kel_level-236';
import { HideAndSeek } from '../../../src/play/hiding';
import { field, lift, press, until, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

describe('hide and seek', () => {
  test.each([
    ['cat', 5, cat],
    ['owl', 5, owl],
    ['fox', 20, fox],
  ] as const)(
    'lets the mouse past the %s unseen with %i seeds',
    async (_, seeds, file) => {
      for (let seed = 1; seed <= seeds; seed++) {
        const level = await openLevel(file.default, { seed });
        // The spy has to be set before the moves. It still calls the real gameOver, so a catch
        // would run on as in play.
        const caught = vi.spyOn(level.get('play area').get(HideAndSeek)!, 'gameOver');
        await level.play(...file.solve);
        expect(level.wins[0], `seed ${seed}`).toBe('game_success1');
        expect(caught, `seed ${seed}`).not.toHaveBeenCalled();
      }
    },
    60_000,
  );

  test('catches a mouse that stands behind something small, and brings all obstacles back', async () => {
    const level = await openLevel(fox.default, { ready: false });
    const game = level.get('play area').get(HideAndSeek)!;
    const ids = () => game.itemList.map(({ itemID }) => itemID);
    await level.play(wait(0.1), press([0, 0]));
    game.showItem(4);
    game.itemList.at(-1)!.node.x = 0;
    // Read before the wait, so that the match below shows it did not change in those 3.7 s.
    const { scrollTime } = game;
    await level.wait(3.7);
    expect(game).toMatchObject({ isGame: true, scrollTime });
    await level.play(wait(0.4), lift());
    expect(game.isGame).toBe(false);
    await level.wait(1);
    expect(game.isGame).toBe(true);
    // The list starts again with 8 alone; the 4 put in by hand is gone, yet comes next below.
    expect(ids()).toEqual([8]);
    await level.play(until(field('shouldHide')));
    expect(ids()).toEqual([8, 4]);
  });
});
