// Leads the reader of a failed test to the code that is at fault, which is rarely the engine's.
import { resolve } from 'node:path';

/** The author's own file comes first. */
const LAYERS = [/^src\/levels\/.*vantu_kel_level/, /^src\/levels\//, /^src\/(?!engine\/)/, /^src\//];

/** An error in words, with the line of the game's code to look at, and the one that threw it. */
export function described(error: unknown) {
  // the project may lie in a folder "src" itself
  const frames = `${(error as Error)?.stack}`.match(/\bsrc\/(?!.*\/src\/)[^\s()]+:\d+:\d+/g) ?? [];
  const own = LAYERS.flatMap(layer => frames.find(frame => layer.test(frame)) ?? [])[0];
  if (!own) return `${error}`;
  return `${error} (${own}${own === frames[0] ? '' : `, thrown by ${frames[0]}`})`;
}

/** Fails if there are faults. The stack leads to the first line of code that they name, or else to the given one. */
export function expectNone(faults: readonly string[], otherwise?: string) {
  if (!faults.length) return;
  const error = new Error(`\n${faults.join('\n')}\n`);
  const line = /\((src\/[^\s()]+:\d+:\d+)/.exec(error.message)?.[1] ?? otherwise;
  if (line) error.stack = `${error}\n    at ${resolve(line)}`;
  throw error;
}
