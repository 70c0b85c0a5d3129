// A seeded monkey plays a level or a stage of a story, round after round on a fresh copy.
import type { Prefab } from '../../src/engine';
import { type Move, type Moves, movesOf, playMoves, TELLING } from '../../src/play/solving';
import { Dice } from '../dice';
import { stageCount } from '../levels/checks/contents';
import type { ListedLevel } from '../levels/files';
import { inLanguage, loadTables } from '../levels/openLevel';
import { cut, rescue } from './aftermath';
import { brokenNumbers, LANGUAGE, OPTIONS, SEED, thrownIn, touchesOr, watchConsole } from './findings';
import { ENDINGS, Round, restoreBus } from './Round';
import { type Known, romp } from './romp';

/** For each level or stage. */
const TOUCHES = touchesOr(24);
const ONLY_ROUND = Number(process.env.MONKEY_ROUND);
/** How many touches a round may have. The first rounds are short, so that a short run has several. */
const ROUND_LENGTHS = [1, 2, 4, 8, 16, 32, 64, 128];

/** The name of the thing that a move takes hold of. */
function takenBy(move: Move) {
  const spot = 'from' in move ? move.from : 'at' in move ? move.at : 'over' in move ? (move.with ?? move.over) : null;
  return typeof spot === 'string' ? spot : undefined;
}

/** Watches the solution on a fresh level. */
async function learn(prefab: Prefab, step: number, solve: Moves): Promise<Known[]> {
  const round = new Round(prefab, step, 1);
  await round.within(TELLING, () => round.takesMoves());
  await round.frames(30);
  const known: Known[] = [];
  for (const move of solve.flat()) {
    const name = takenBy(move);
    const needs = name !== undefined && round.handle(name) ? name : undefined;
    await round.through(playMoves([move], round));
    known.push({ move, begin: round.lastLanding, end: round.lastLift, needs });
  }
  round.run.takeErrors();
  return known;
}

async function playRound(prefab: Prefab, step: number, known: Known[], name: string, number: number) {
  const dice = new Dice(`${SEED} ${name} ${number}`);
  const round = new Round(prefab, step, dice.whole(1, 2 ** 30));
  const { complaints, sent } = round;
  const stopWatching = watchConsole(what => complaints.add(what));
  const isCut = number % 3 === 2;
  try {
    await round.frames(dice.whole(1, 30));
    await romp(round, dice, known, number <= 2 ? 12 : dice.one(ROUND_LENGTHS), isCut);
    if (isCut) await cut(round);
    else {
      await rescue(round, dice, known);
      const isEnded = () => round.heard('game_success2') || round.heard('game_initLevel');
      if (round.heard('level-won') && !(await round.within(20, isEnded)))
        complaints.add('dead end: a win begins and never ends');
      await round.frames(180);
      for (const what of brokenNumbers(round.root)) complaints.add(what);
    }
  } finally {
    stopWatching();
  }
  for (const event of ENDINGS)
    if (sent.indexOf(event) !== sent.lastIndexOf(event)) complaints.add(`${event} came twice`);
  for (const what of thrownIn(round.run)) complaints.add(what);
  return round;
}

async function playStage(prefab: Prefab, step: number, solve: Moves, name: string, most: number) {
  const known = await learn(prefab, step, solve);
  /** Each fault with the shortest round that showed it. */
  const findings = new Map<string, { number: number; deeds: string[] }>();
  for (let number = ONLY_ROUND || 1, touches = 0; touches < most; number++) {
    const { complaints, deeds, touches: more } = await playRound(prefab, step, known, name, number);
    // a level that never gives a turn must not keep the monkey for ever
    touches += Math.max(more, 1);
    for (const what of complaints) {
      if (deeds.length < (findings.get(what)?.deeds.length ?? Infinity)) findings.set(what, { number, deeds });
    }
    if (ONLY_ROUND) break;
  }
  return [...findings].map(([what, { number, deeds }]) => {
    const story = deeds.length > 12 ? [deeds[0], '…', ...deeds.slice(-10)] : deeds;
    return `${name}: ${what}\n  npm run monkey -- ${name} ${OPTIONS} --round ${number}\n  ${story.join('; ')}`;
  });
}

/** What the monkey finds wrong with a level, each with the command that repeats it. */
export async function monkeyFindings(
  { id, load }: Pick<ListedLevel, 'id' | 'load'>,
  touches = TOUCHES,
): Promise<string[]> {
  await loadTables();
  const { default: prefab, solve, exceptions = {} } = await load();
  const stages = stageCount(prefab);
  const findings: string[] = [];
  try {
    for (let step = 1; step <= Math.max(1, stages); step++) {
      const name = stages ? `${id}:${step}` : id;
      const play = () => playStage(prefab, step, movesOf(solve, step) ?? [], name, touches);
      findings.push(...(await inLanguage(LANGUAGE ?? 'zh', play)));
    }
  } finally {
    restoreBus();
  }
  const isMeant = (finding: string) => 'announcesTwice' in exceptions && finding.includes('game_success1 came twice');
  return findings.filter(finding => !isMeant(finding));
}
