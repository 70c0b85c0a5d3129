/*
 * Loses a stage on purpose, then measures the replay from the jump back to the moment the player
 * may move again, in Chinese and in English. Afterwards the normal solution must still win,
 * exactly once.
 */
import { describe, expect, test } from 'vitest';
import { time } from '../../../src/engine';
import { movesOf } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story/LevelStory';
import { loadLevel } from '../files';
import { inLanguage, openLevel } from '../openLevel';
import { winBy } from './storyChecks';

describe.each(['zh', 'en'] as const)('after a miss, in %s', language => {
  test.each([
    ['-story01_17', 2],
    ['-story01_21', 1],
    ['-story01_26', 4],
    ['-story01_29', 3],
    ['-story01_32', 1],
    ['-story01_32', 2],
    ['-story01_40', 1],
  ])('%s:%i is told again from its last line, in 2 to 4 s, and can be won', (id, step) =>
    inLanguage(language, async () => {
      const { solve, wrong } = await loadLevel(id);
      const level = await openLevel(id, { step, listen: ['dialog-end'] });
      const story = level.root.get(LevelStory)!;
      let [jumped, ready] = [0, 0];
      level.onFrame = () => {
        if (story.isJump) {
          jumped = time.frame;
          // Forgets all that was said before the jump. The single dialog-end expected below
          // therefore means that just one line was told again.
          level.events.length = 0;
        } else if (jumped && level.takesMoves()) ready ||= time.frame;
      };
      await level.play(...movesOf(wrong, step)!);
      expect(await level.within(10, () => ready)).toBe(true);
      expect(level.events).toEqual(['dialog-end']);
      const seconds = (ready - jumped) / 60;
      expect(seconds).toBeGreaterThan(2);
      expect(seconds).toBeLessThan(4);
      await level.untilTurn();
      await winBy(level, movesOf(solve, step)!);
    }),
  );
});
