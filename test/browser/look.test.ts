import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

test('a level can be played by the numbers on its picture', { timeout: 180_000 }, async ({ onTestFinished }) => {
  const folder = mkdtempSync(join(tmpdir(), 'look-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const sheet = join(folder, 'sheet.png');
  const wishes = ['-103', '--wrong', '--do', 'tap 300,500; drag 100,500 400,500', '--out', sheet];
  const { stdout, stderr } = await promisify(execFile)(process.execPath, ['tools/look.js', ...wishes]);
  expect(stderr).toBe('');
  expect(stdout).toContain('the wrong moves: wrong mark');
  expect(stdout).not.toContain('step 1');
  expect(stdout).toMatch(/^-103: .*WON$/m);
  expect(statSync(sheet).size).toBeGreaterThan(50_000);
});
