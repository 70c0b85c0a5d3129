/*
 * Runs the picture tool as a process of its own, as from a command line, and judges it by what it
 * prints and by the sheet it writes.
 */
import { execFile } from 'node:child_process';
import { statSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';
import { emptyFolder } from '../emptyFolder';

/** Takes pictures without a complaint, and returns what is printed about them. */
async function look(...wishes: string[]) {
  const sheet = join(emptyFolder(), 'sheet.png');
  // The script's path is relative, so the tests must start in the project's root. A failing exit
  // code rejects here.
  const { stdout, stderr } = await promisify(execFile)(process.execPath, ['tools/look.js', ...wishes, '--out', sheet]);
  expect(stderr).toBe('');
  expect(statSync(sheet).size).toBeGreaterThan(50_000);
  return stdout;
}

test('a level can be played by the numbers on its picture', { timeout: 180_000 }, async () => {
  const printed = await look('-103', '--wrong', '--do', 'tap 300,500; drag 100,500 400,500');
  expect(printed).toContain('the wrong moves: wrong mark');
  expect(printed).not.toContain('step 1');
  // The `m` flag makes ^ and $ match at line ends, so the level's name and WON must share a line.
  expect(printed).toMatch(/^-103: .*WON$/m);
});

test('a stage is solved after its bad ending, and a quiet win is one', { timeout: 180_000 }, async () => {
  const printed = await look('-story01_08:2', '-23', '--wrong', '--moves');
  expect(printed).toContain('-story01_08:2: the wrong moves: wrong mark, bad ending');
  expect(printed).toContain('-story01_08:2: the solution: WON');
  expect(printed).toContain('-23: the solution: WON');
});
