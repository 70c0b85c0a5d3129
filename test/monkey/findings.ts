import type { LanguageCode } from '../../src/data/rows';
import type { Node } from '../../src/engine';
import { described } from '../blame';
import type { Run } from '../run';

const { MONKEY_LANG, MONKEY_SEED, MONKEY_TOUCHES } = process.env;

const USUAL_SEED = 1;
export const SEED = Number(MONKEY_SEED ?? USUAL_SEED);
/** The language of all levels and players, where one is asked for. */
export const LANGUAGE = MONKEY_LANG as LanguageCode | undefined;
/** The options that repeat this run. */
export const OPTIONS = LANGUAGE ? `--seed ${SEED} --lang ${LANGUAGE}` : `--seed ${SEED}`;
/** With the usual seed it is known how far the monkey gets; with another one that is luck. */
export const isUsual = SEED === USUAL_SEED;
/** `npm run monkey` asks for a long run; `npm test` takes the short one. */
export const touchesOr = (short: number) => Number(MONKEY_TOUCHES ?? short);

/** Silences the game and reports its console errors and unhandled rejections, until the returned function is called. */
export function watchConsole(complain: (what: string) => void) {
  const { log, info, warn, error } = console;
  const rejected = (reason: unknown) => complain(`unhandled rejection: ${described(reason)}`);
  console.log = console.info = console.warn = () => {};
  console.error = (...what) => complain(`console error: ${what.join(' ')}`);
  process.on('unhandledRejection', rejected);
  return () => {
    Object.assign(console, { log, info, warn, error });
    process.off('unhandledRejection', rejected);
  };
}

const NUMBERS = ['x', 'y', 'angle', 'scaleX', 'scaleY', 'width', 'height', 'anchorX', 'anchorY', 'opacity'] as const;

/** The fields of nodes that hold no finite number. */
export function brokenNumbers(root: Node): string[] {
  const broken: string[] = [];
  for (const node of root.all()) {
    const field = NUMBERS.find(field => !Number.isFinite(node[field]));
    if (field) broken.push(`${field} of "${node.name}" is ${node[field]}`);
  }
  return broken;
}

/** What the game's code has thrown since the last call, each with its line. */
export const thrownIn = (run: Run) =>
  run.takeErrors().map(({ where, error }) => `error in ${where}: ${described(error)}`);
