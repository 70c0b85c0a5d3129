/*
 * Plays the level files with the moves that they export, and checks which win events come. An
 * ordinary level gets its wrong moves first, if it has any, and then its solution in the same run.
 * A story is played stage by stage in one run, then each later stage again from a fresh start, and
 * its stage times are compared with the level maps. Both kinds go through open(), which stands in
 * for the level screen and records the events.
 */
import { beforeAll, expect, test } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { bus, ClipPlayer, type Node, type Prefab } from '../../src/engine';
import { playMoves } from '../../src/play/solving';
import type { Move } from '../../src/play/solving/moves';
import { beginLevel } from '../../src/play/story/stages';
import { SteppedHands } from '../hands';
import { Run } from '../run';

type Moves = (Move | Move[])[];
interface LevelFile {
  default: Prefab;
  solve: Moves;
  wrong?: Moves;
}
/** A story has moves for each of its stages. */
interface StoryFile {
  default: Prefab;
  solve: Record<number, Moves>;
  wrong?: Record<number, Moves>;
}

/**
 * The glob yields loaders, not modules, so a level is imported within its own test. A path ending
 * in vantu_kel_level-133.ts gets the id '-133', with the minus sign kept.
 */
const files = import.meta.glob<LevelFile | StoryFile>('../../src/levels/**/vantu_kel_level*.ts');
const idOf = (path: string) => path.slice(path.indexOf('vantu_kel_level') + 'vantu_kel_level'.length, -'.ts'.length);
const all = Object.entries(files).map(([path, load]) => [idOf(path), load] as const);
const isStory = (id: string) => id.includes('story');
/** It asks for stars and can't be won; the level screen's tests play it. */
const RATING = '-1000';

const heard = ['game_success1', 'game_success2', 'onRestartBtn'];

/** A bare stage that does for a level what the level screen does: it restarts it, and says that it was loaded. */
async function open(prefab: Prefab, step = 1) {
  const run = new Run();
  const events: string[] = [];
  let level: Node | undefined;
  // The step is read when the level is placed, not when open() is called, so goTo() can change it
  // before it restarts.
  const place = () => {
    level = run.show(prefab);
    beginLevel(level, step);
  };
  const restart = () => {
    level?.destroy();
    // The new copy comes with a later turn of the clock, after the event that asked for it. Until
    // then level() still gives the destroyed one, and callers must fetch the node anew instead of
    // keeping it.
    run.clock.after(0, place);
  };
  for (const name of heard) bus.on(name, () => void events.push(name));
  for (const name of ['onRestartBtn', 'story-lost']) bus.on(name, restart);
  place();
  await run.seconds(0.5);
  /** The next stage of the story, in a fresh copy. */
  const goTo = (next: number) => {
    step = next;
    // Emptied in place, because the hands and the caller hold this same array.
    events.length = 0;
    restart();
  };
  return { run, events, level: () => level!, goTo, hands: new SteppedHands(run, () => level!, events) };
}

const wins = (events: string[]) => events.filter(name => name !== 'onRestartBtn');

test.each(all.filter(([id]) => !isStory(id) && id !== RATING))('level %s', async (_id, load) => {
  const { default: prefab, solve, wrong } = (await load()) as LevelFile;
  const { run, events, hands } = await open(prefab);
  if (wrong) {
    await playMoves(wrong, hands);
    // Time for a late win to show itself before the list is checked.
    await run.seconds(4);
    expect(wins(events), 'after the wrong moves').toEqual([]);
  }
  await playMoves(solve, hands);
  await run.until(() => events.includes('game_success2'), 15);
  // A win that is announced twice would show up in these seconds and break the exact comparison
  // below.
  await run.seconds(3);
  expect(wins(events)).toEqual(['game_success1', 'game_success2']);
});

// checkStarts() reads the level maps, so they must be loaded before the first story test runs.
beforeAll(() => Cfg.initBySingleJson());

/** The stages of the story by their numbers must begin where the level maps say. */
function checkStarts(id: string, prefab: Prefab) {
  const player = prefab.spec.parts.find(part => part.type === ClipPlayer)!.fields as ClipPlayer;
  // The nth levelIn event of the first clip marks where stage n begins. Steps count from 1, so
  // step 3 is compared with starts[2]. A stage without such an event gives undefined and fails,
  // while a story that no map lists has nothing to compare.
  const starts = player.clips[0]!.events.filter(([, operation]) => operation === 'levelIn').map(([at]) => at);
  const maps = ['LevelMap12', 'LevelMap12_1', 'LevelMap21', 'LevelMap22'];
  const rows = maps.flatMap(name => Object.values(Cfg.levelMap(name)!.getAll())).filter(row => row.levelID === id);
  expect(rows.map(row => [row.step, starts[row.step! - 1]])).toEqual(rows.map(row => [row.step, row.levelIn]));
}

test.each(all.filter(([id]) => isStory(id)))('level %s', { timeout: 60_000 }, async (id, load) => {
  const { default: prefab, solve, wrong } = (await load()) as StoryFile;
  checkStarts(id, prefab);
  const stages = Object.keys(solve).map(Number);

  async function play(step: number, { run, events, level, hands }: Awaited<ReturnType<typeof open>>) {
    /** Until the story stands still for the player, and the panel has come in. */
    const turn = async () => {
      const isTurn = () => {
        const player = level().get(ClipPlayer);
        // A held player is not enough: it must be holding the first clip, the one with the stages,
        // and not some other.
        return !!player?.held && player.current === player.clips[0];
      };
      await run.until(isTurn, 60);
      await run.seconds(1);
    };
    await turn();
    if (wrong?.[step]) {
      await playMoves(wrong[step], hands);
      await run.seconds(4);
      // The wrong moves may have made the story restart, so the solution waits for the player's
      // turn again.
      await turn();
    }
    expect(wins(events), `${id}:${step}, before it is solved`).toEqual([]);
    await playMoves(solve[step]!, hands);
    await run.until(() => events.includes('game_success2'), 60);
    await run.seconds(1);
    expect(wins(events), `${id}:${step}`).toEqual(['game_success2']);
  }

  const story = await open(prefab);
  for (const step of stages) {
    if (step > 1) story.goTo(step);
    await play(step, story);
  }
  // The first stage has already been played from a fresh start, so it is left out here.
  for (const step of stages.slice(1)) await play(step, await open(prefab, step));
});
