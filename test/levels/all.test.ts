import { expect, test } from 'vitest';
import { bus, type Node, type Prefab } from '../../src/engine';
import { type Move, playMoves } from '../../src/play/moves';
import { SteppedHands } from '../hands';
import { Run } from '../run';

interface LevelFile {
  default: Prefab;
  solve: (Move | Move[])[];
  wrong?: (Move | Move[])[];
}

const files = import.meta.glob<LevelFile>('../../src/levels/**/vantu_kel_level*.ts');
const idOf = (path: string) => path.slice(path.indexOf('vantu_kel_level') + 'vantu_kel_level'.length, -'.ts'.length);

const heard = ['game_success1', 'game_success2', 'onRestartBtn'];

/** A bare stage that does for a level what the level screen does: it restarts it, and says that it was loaded. */
async function open(prefab: Prefab) {
  const run = new Run();
  const events: string[] = [];
  let level: Node;
  const place = () => {
    level = run.show(prefab);
    bus.emit('load-level');
  };
  for (const name of heard) bus.on(name, () => void events.push(name));
  bus.on('onRestartBtn', () => {
    level.destroy();
    run.clock.after(0, place);
  });
  place();
  await run.seconds(0.5);
  return { run, events, hands: new SteppedHands(run, () => level, events) };
}

const wins = (events: string[]) => events.filter(name => name !== 'onRestartBtn');

test.each(Object.entries(files).map(([path, load]) => [idOf(path), load] as const))('level %s', async (_id, load) => {
  const { default: prefab, solve, wrong } = await load();
  const { run, events, hands } = await open(prefab);
  if (wrong) {
    await playMoves(wrong, hands);
    await run.seconds(4);
    expect(wins(events), 'after the wrong moves').toEqual([]);
  }
  await playMoves(solve, hands);
  await run.until(() => events.includes('game_success2'), 15);
  await run.seconds(3);
  expect(wins(events)).toEqual(['game_success1', 'game_success2']);
});
