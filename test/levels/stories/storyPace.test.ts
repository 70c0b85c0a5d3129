/*
 * Measures how long a player can only watch, for the stages of every story and in each language of
 * COMPLETE, against the limits in MOST. Two smaller groups guard the speech bubble: an important
 * line must be said in full, while a quick answer may cut a question short.
 */
import { describe, expect, test } from 'vitest';
import { Cfg } from '../../../src/data/Cfg';
import { Language } from '../../../src/data/Language';
import { time } from '../../../src/engine';
import { drag, type LevelFile, movesOf, tap } from '../../../src/play/solving';
import { LevelDialogue } from '../../../src/play/story';
import { vantu_kel_level_storytemp } from '../../../src/play/story/vantu_kel_level-storytemp';
import { COMPLETE } from '../../screens/wording';
import { levelFiles, loadLevel } from '../files';
import { inEnglish, type OpenLevel, openLevel } from '../openLevel';

/** The longest that a player only watches, in seconds: until the turn, and from the deciding move to the win. */
const MOST = { before: 9, after: 8 };

const stories = levelFiles.filter(({ id }) => id.startsWith('-story')).map(({ id, load }) => [id, load] as const);

const bubbleOf = (level: OpenLevel) => level.get('TextRoot').parent!.get(LevelDialogue)!;

async function secondsWatched(story: LevelFile, step: number, language: string) {
  // Opened with `ready: false`, because the wait until the player's turn is itself being measured.
  const level = await openLevel(story.default, { step, ready: false });
  await Cfg.Language.load(language);
  Language.instance.lan = language;
  // The run counts frames, and 60 of them make a second.
  const before = (await level.run.until(() => level.takesMoves())) / 60;
  await level.untilTurn();

  // a wipe is decided while the finger still rubs
  const script = level.root.get(vantu_kel_level_storytemp)!;
  let decidedAt = time.frame;
  // Moves on with each frame while the stage is in play, so it stops at the deciding frame even if
  // the gesture goes on after it.
  level.onFrame = () => void (script.isInGame && (decidedAt = time.frame));
  await level.play(...movesOf(story.solve, step)!);
  await level.run.until(() => level.isWon);
  return { before, after: (time.frame - decidedAt) / 60 };
}

describe.each(COMPLETE)('in %s', language => {
  test.each(stories)('%s keeps nobody waiting', { timeout: 60_000 }, async (id, load) => {
    const story = await load();
    // Collects every breach before failing, so that one run names all the slow stages of a story.
    const tooLong: string[] = [];
    for (const step of Object.keys(story.solve).map(Number)) {
      const watched = await secondsWatched(story, step, language);
      for (const part of ['before', 'after'] as const) {
        const seconds = watched[part];
        if (seconds > MOST[part]) tooLong.push(`${id}:${step} ${part}: ${seconds.toFixed(2)} s, at most ${MOST[part]}`);
      }
    }
    expect(tooLong).toEqual([]);
  });
});

test.each([
  ['-story01_32', 1, [drag([0, 100], { by: [0, 190] }), tap('shutter')], 'Just us? Romantic!'],
  ['-story01_38', 2, [tap('lamp')], "I wasn't asleep!"],
])('%s:%i goes on only when the word on what the player did is out', (id, step, moves, words) =>
  inEnglish(async () => {
    const level = await openLevel(id, { step });
    await level.play(...moves);
    const bubble = bubbleOf(level);
    // Text and `isSaid` must hold together: the right words still being spoken are not enough.
    expect(await level.within(4, () => bubble.textLabel.text === words && bubble.isSaid)).toBe(true);
  }),
);

test.each([
  ['-story01_17', 1],
  ['-story01_18', 3],
  ['-story01_21', 1],
])('%s:%i: a quick answer cuts off the words that asked for it', async (id, step) => {
  const { solve } = await loadLevel(id);
  const level = await openLevel(id, { step, ready: false });
  await level.within(MOST.before, () => level.takesMoves());
  const bubble = bubbleOf(level);
  // The player may already move while the question is still showing; without that overlap the last
  // check would prove nothing.
  expect(bubble.isShown).toBe(true);
  await level.play(...movesOf(solve, step)!);
  expect(await level.within(0.5, () => !level.takesMoves())).toBe(true);
  expect(bubble.isShown).toBe(false);
});
