/*
 * Runs the levels in which something is poured or dropped, and checks both their outcomes and
 * their inner state. The three pouring levels share one suite that plays a solution, a different
 * stroke and trembling variants, and counts what has arrived when the win is called. The jar suite
 * taps balls out of a limited stock, holds back the node pool to create late loads, and compares
 * stock and balls in the jar. Its last test follows the global physics settings across two
 * overlapping levels.
 */
import { describe, expect, test, vi } from 'vitest';
import { FRAME, Label } from '../../../src/engine';
import { physics } from '../../../src/engine/physics';
import { Manager } from '../../../src/frame/Manager';
import * as jar from '../../../src/levels/draw/pour/vantu_kel_level--154';
import * as hippo from '../../../src/levels/draw/pour/vantu_kel_level-18';
import * as plate from '../../../src/levels/draw/pour/vantu_kel_level-22';
import * as jam from '../../../src/levels/draw/pour/vantu_kel_level-26';
import { BottleBall } from '../../../src/play/bottle';
import type { DrawLineLevel } from '../../../src/play/lines';
import { type Moves, repeat, showsWrongMark, tap, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';
import { line, outcome, tremble } from './strokes';

/**
 * Relies on the level script being the first component of the root; the cast checks nothing at run
 * time.
 */
const scriptOf = (level: OpenLevel) => level.root.components[0] as DrawLineLevel & { ballNum: number };

describe.each([
  { id: -18, file: hippo, needed: 50, otherIdea: ['355,150 300,0 200,-90 110,-120'] },
  { id: -22, file: plate, needed: 91, otherIdea: ['-270,140 -240,-90 240,-90 270,140'] },
  { id: -26, file: jam, needed: 24, otherIdea: ['-345,230 -250,60 -120,-60 20,-120'] },
])('pouring level $id', ({ file, needed, otherIdea }) => {
  test('is won by another stroke and by trembling hands', { timeout: 60_000 }, async () => {
    expect(await outcome(await openLevel(file.default), ...otherIdea.map(line))).toBe('won');
    for (let hand = 0; hand < 4; hand++) {
      // Hand 0 plays with seed 5 and hand 3 with seed 8, so the runs differ in both the tremble
      // and the seed.
      const level = await openLevel(file.default, { seed: hand + 5 });
      // Has to come before outcome, which plays the strokes.
      tremble(level, hand);
      expect(await outcome(level, ...file.solve)).toBe('won');
    }
  });

  test(`outlasts a tap and a stroke that is too long, then wins with ${needed} at once`, {
    timeout: 60_000,
  }, async () => {
    const level = await openLevel(file.default);
    const script = scriptOf(level);
    // Five passes of about 680 px make a stroke of roughly 3400 px, which is refused with a mark
    // but leaves the level open.
    await level.play(tap([0, 0]), line('-340,0 340,0 -340,20 340,40 -340,60 340,80'), wait(0.3));
    expect(showsWrongMark(level.root)).toBe(true);
    expect(await outcome(level)).toBe('open');
    // The original is bound before it is replaced; looking it up inside the replacement would make
    // that call itself without end.
    const gameRight = script.gameRight.bind(script);
    const counts: number[] = [];
    script.gameRight = () => {
      counts.push(script.ballNum);
      gameRight();
    };
    expect(await outcome(level, ...file.solve)).toBe('won');
    // Comparing the whole list checks two things: the number at the moment of the win, and that
    // the win is called once.
    expect(counts).toEqual([needed]);
  });
});

test("the sponge wipes the hippo's slide away", async () => {
  const level = await openLevel(hippo.default);
  await level.play(line('-100,200 100,200'), tap('clean'), wait(FRAME));
  expect(scriptOf(level).lineBodyLayer.children).toEqual([]);
});

describe('the jar of balls', () => {
  // The pause lets every tap count, since a second tap straight after the first drops nothing.
  const drop = (name: string, count: number) => repeat(count, tap(name), wait(0.4));
  const largeFirst = [drop('large', 3), drop('middle', 4), drop('small', 6), wait(3)];
  // The counts are joined in the order large, middle, small, so a fresh level reads '3 4 6' with
  // no balls.
  const state = (level: OpenLevel) => ({
    counts: level
      .get('options')
      .getAll(Label)
      .map(({ text }) => text)
      .join(' '),
    balls: level.get('balls').children.length,
  });

  /** Keeps the pool from answering until the returned function is called. */
  function slowPool() {
    const pool = Manager.nodePool;
    const getOne = pool.getOne.bind(pool);
    let answer = () => {};
    // A promise runs its executor at once, so answer already holds the opener when it is returned
    // below. Requests made before the opening wait for it; later ones pass straight through.
    const gate = new Promise<void>(open => (answer = open));
    vi.spyOn(pool, 'getOne').mockImplementation((...request) => gate.then(() => getOne(...request)));
    return answer;
  }

  test('large balls first mostly win, small ones first mostly fail', { timeout: 60_000 }, async () => {
    const wins = async (moves: Moves) => {
      let count = 0;
      for (let seed = 1; seed <= 20; seed++) {
        const level = await openLevel(jar.default, { seed });
        await level.play(...moves, wait(1));
        // A round that is not won must have been reset in full, with the stock refilled and the
        // jar emptied.
        if (level.isWon) count++;
        else expect(state(level)).toEqual({ counts: '3 4 6', balls: 0 });
      }
      return count;
    };
    // The outcome depends on the seed, so the bounds leave room: at least 16 wins out of 20 for
    // this order, at most 4 for the wrong one.
    expect(await wins(largeFirst)).toBeGreaterThanOrEqual(16);
    expect(await wins(jar.wrong)).toBeLessThanOrEqual(4);
  });

  test('a hasty second tap and a tap on an empty option drop nothing', async () => {
    const level = await openLevel(jar.default);
    await level.play(tap('small'), tap('small'), wait(0.3), repeat(5, tap('large'), wait(0.3)));
    // The second small tap is ignored, which leaves 5 of 6. Five large taps use up the stock of 3,
    // and the other two do nothing. That makes 1 + 3 = 4 balls.
    expect(state(level)).toEqual({ counts: '0 4 5', balls: 4 });
  });

  test('taps count while the ball loads, and give one verdict', async () => {
    const level = await openLevel(jar.default);
    const verdict = vi.fn();
    // One mock stands in for both verdicts, so a win and a loss add up to the same call count. It
    // also keeps the level from reacting, so the balls stay for counting.
    Object.assign(level.root.get(BottleBall)!, { gameRight: verdict, gameError: verdict });
    const answer = slowPool();
    await level.play(tap('large'), wait(0.3), ...largeFirst);
    // The stock falls at the tap and not at the arrival of the ball: all 13 are taken while none
    // is in the jar. The fourth large tap finds nothing left.
    expect(state(level)).toEqual({ counts: '0 0 0', balls: 0 });
    expect(verdict).not.toHaveBeenCalled();
    answer();
    await level.wait(2.5);
    expect(state(level).balls).toBe(13);
    expect(verdict).not.toHaveBeenCalled();
    await level.wait(5);
    expect(verdict).toHaveBeenCalledOnce();
  });

  test('a ball that fails to load is given back', async () => {
    const level = await openLevel(jar.default);
    level.root.get(BottleBall)!.itemUrl = 'nowhere';
    await level.play(tap('large'), wait(0.3));
    // The count taken at the tap is put back once loading has failed.
    expect(state(level)).toEqual({ counts: '3 4 6', balls: 0 });
  });

  test('physics is left as it was found, also after an overlapping restart with a ball on its way', async () => {
    const level = await openLevel(jar.default);
    const answer = slowPool();
    await level.play(tap('large'));
    // The second level opens before the first is destroyed, so the first one's clean-up must not
    // switch off physics that the second still uses.
    const next = level.run.show(jar.default);
    level.root.destroy();
    answer();
    await level.wait(0.2);
    expect(physics.on).toBe(true);
    expect(physics.gravity.y).toBe(-1000);
    next.destroy();
    await level.wait(FRAME);
    // Only when the second level is gone as well do physics and gravity return to their earlier
    // values, off and -320.
    expect(physics.on).toBe(false);
    expect(physics.gravity.y).toBe(-320);
  });
});
