/*
 * Measures how long a player has to watch in every story level that the glob finds, in English and
 * in Chinese. For each stage with a solution, secondsWatched shows the level, waits for the turn,
 * plays the solution and waits for the success event. Both waits are counted in frames, 60 to the
 * second, and compared with MOST.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { Language } from '../../src/data/Language';
import { bus, ClipPlayer, type Prefab, time } from '../../src/engine';
import { playMoves } from '../../src/play/solving';
import type { Move } from '../../src/play/solving/moves';
import { beginLevel } from '../../src/play/story/stages';
import { vantu_kel_level_storytemp } from '../../src/play/story/vantu_kel_level-storytemp';
import { SteppedHands } from '../hands';
import { Run } from '../run';

/** The longest that a player only watches, in seconds: until the turn, and from the deciding move to the win. */
const MOST = { before: 9, after: 8 };

/**
 * `solve` is keyed by stage number, so a stage without an entry is not measured.
 */
interface StoryFile {
  default: Prefab;
  solve: Record<number, (Move | Move[])[]>;
}

const files = import.meta.glob<StoryFile>('../../src/levels/stories/**/vantu_kel_level-story*.ts');
/**
 * '-story01_38' is cut from the path as the test's name; a file name without digits after '-story'
 * would throw here, before any test runs.
 */
const stories = Object.entries(files).map(([path, load]) => [path.match(/-story[\d_]+/)![0], load] as const);

beforeAll(() => Cfg.initBySingleJson());

async function secondsWatched({ default: prefab, solve }: StoryFile, step: number, language: string) {
  const run = new Run();
  await Cfg.Language.load(language);
  Language.instance.lan = language;
  const events: string[] = [];
  bus.on('game_success2', () => void events.push('game_success2'));
  const level = run.show(prefab);
  beginLevel(level, step);
  const before = await run.until(() => level.get(ClipPlayer)!.held);
  // This second belongs to neither wait.
  await run.seconds(1);

  // a wipe is decided while the finger still rubs
  const script = level.get(vantu_kel_level_storytemp)!;
  let decided = time.frame;
  // `decided` moves along with each frame in play and stops when isInGame turns false. Decided at
  // frame 1200 and won at 1620, the wait is 420 / 60 = 7 seconds.
  const watching = script.every(0, () => void (script.isInGame && (decided = time.frame)));
  await playMoves(solve[step]!, new SteppedHands(run, () => level, events));
  watching.stop();
  await run.until(() => events.length > 0);
  return { before: before / 60, after: (time.frame - decided) / 60 };
}

describe.each(['en', 'zh'])('in %s', language => {
  test.each(stories)('%s keeps nobody waiting', { timeout: 60_000 }, async (id, load) => {
    const story = await load();
    // Collected instead of asserted at once, so one failure names each slow stage of the story.
    const tooLong: string[] = [];
    for (const step of Object.keys(story.solve).map(Number)) {
      const watched = await secondsWatched(story, step, language);
      for (const part of ['before', 'after'] as const) {
        const seconds = watched[part];
        if (seconds > MOST[part]) tooLong.push(`${id}:${step} ${part}: ${seconds.toFixed(1)} s, at most ${MOST[part]}`);
      }
    }
    expect(tooLong).toEqual([]);
  });
});
