import { type Exceptions, type LevelFile, movesOf } from '../../../src/play/solving';
import { thrownIn } from '../../monkey/findings';
import { Run } from '../../run';
import { COMPLETE } from '../../screens/wording';
import type { ListedLevel } from '../files';
import { inLanguage, loadTables } from '../openLevel';
import { contentFaults, stageCount, tableTextFaults } from './contents';
import type { Fault } from './fault';
import { Trial } from './Trial';

/** These switch a check off; all others must excuse a fault that is really there. */
const SWITCHES = ['needsSteadyHand', 'endless'];

/** The exceptions of the whole level, or of one of its stages alone. */
function declared({ exceptions = {} }: LevelFile, step?: number): Exceptions {
  const entries = Object.entries(step ? ((exceptions as Record<number, Exceptions>)[step] ?? {}) : exceptions);
  return Object.fromEntries(entries.filter(([, reason]) => typeof reason === 'string' && reason.trim()));
}

/** The faults that no exception excuses, and the exceptions that excuse nothing. */
function afterExceptions<F extends Fault>(faults: F[], exceptions: Exceptions): (F | Fault)[] {
  const needless = Object.keys(exceptions).filter(
    kind => !SWITCHES.includes(kind) && !faults.some(({ unless }) => unless === kind),
  );
  return [
    ...faults.filter(({ unless }) => !unless || !exceptions[unless]),
    ...needless.map(kind => ({ what: `the exception "${kind}" is not needed` })),
  ];
}

async function playStage(file: LevelFile, step: number): Promise<Fault[]> {
  const [solve, wrong] = [movesOf(file.solve, step), movesOf(file.wrong, step)];
  if (!solve) return [{ what: 'it has no solution: export `solve`' }];
  const { needsSteadyHand, endless } = { ...declared(file), ...declared(file, step) };
  const trial = new Trial(file.default, step, solve);
  if (endless) {
    for (const language of COMPLETE) await inLanguage(language, () => trial.toying());
    return trial.faults;
  }
  const isSolved = await inLanguage('en', () => trial.solving());
  if (await trial.waiting()) await trial.poking();
  if (isSolved && wrong) await inLanguage('en', () => trial.erring(wrong));
  if (isSolved) await trial.varying(!needsSteadyHand);
  return afterExceptions(trial.faults, declared(file, step));
}

/** All that is wrong with a level, a line each that begins with its ID. */
export async function faultsOf({ id, load }: Pick<ListedLevel, 'id' | 'load'>): Promise<string[]> {
  await loadTables();
  const run = new Run();
  const file = await load();
  const faults: (Fault & { step?: number })[] = [...contentFaults(id, file.default)];
  for (const language of COMPLETE) {
    await inLanguage(language, () => faults.push(...tableTextFaults(id, file.default)));
  }
  faults.push(...thrownIn(run).map(what => ({ what })));

  const stages = stageCount(file.default);
  // from the last to the first: each stage must work for a player who has just started the game
  for (let step = Math.max(1, stages); step > 0; step--) {
    faults.push(...(await playStage(file, step)).map(fault => ({ ...fault, step: stages && step })));
  }
  // and with what the stages before it have left behind
  for (let step = 2; step <= stages && !faults.some(({ unless }) => !unless); step++) {
    const trial = new Trial(file.default, step, movesOf(file.solve, step)!);
    await trial.replaying('after the stage before it');
    faults.push(...trial.faults.map(fault => ({ ...fault, step })));
  }

  const lines = afterExceptions(faults, declared(file)).map(fault => {
    const stage = 'step' in fault && fault.step ? `:${fault.step}` : '';
    return `${id}${stage}: ${fault.what}${fault.unless ? ` [if that is its rule: exceptions.${fault.unless}]` : ''}`;
  });
  return [...new Set(lines)];
}

/** The game finds a level by its ID alone, so one of two such files would never be played. */
export const twinsOf = (level: Omit<ListedLevel, 'load'>, all: readonly Omit<ListedLevel, 'load'>[]) =>
  all
    .filter(other => other.id === level.id && other.path !== level.path)
    .map(other => `${level.id}: two files have this ID, ${level.path} and ${other.path}`);
