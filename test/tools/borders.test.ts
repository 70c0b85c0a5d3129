/*
 * Writes a small project whose files import what their folders may and may not, runs the linter on
 * it with this repository's settings, and compares what it reports with what was planted. Both
 * sides are lists of file name and line, so a forbidden import that is missed fails the test just
 * as a permitted one that is reported.
 */
import { spawnSync } from 'node:child_process';
import { cpSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';
import { emptyFolder, writeFile } from '../emptyFolder';

/** What a file of each folder may not import, and what it may. */
const imports: Record<string, { wrong: string[]; right: string[] }> = {
  'src/engine/node.ts': { wrong: ['../frame/Manager', '#level', 'pixi.js', 'planck'], right: ['./tree'] },
  'src/engine/browser/draw.ts': { wrong: ['../../data/Cfg'], right: ['pixi.js'] },
  'src/engine/physics/world.ts': { wrong: ['pixi.js'], right: ['planck'] },
  'src/frame/view.ts': { wrong: ['../data/Cfg', '#level'], right: ['#engine'] },
  'src/data/table.ts': { wrong: ['../hosts/Platform'], right: ['../frame/Manager'] },
  'src/hosts/host.ts': { wrong: ['../play/level/reason'], right: ['../data/Cfg'] },
  'src/play/level/base.ts': { wrong: ['../../screens/events'], right: ['#gestures'] },
  'src/screens/title.ts': { wrong: ['../levels/drag/kit', '../office/rows'], right: ['#level'] },
  'src/levels/drag/fish.ts': { wrong: ['../../screens/events', './vantu_kel_level-103'], right: ['./kit'] },
  'tools/bench/frame/bench.ts': { wrong: [], right: ['pixi.js', '../../../src/levels/drag/kit'] },
};

test('the linter tells which folder may not import which, also in a project below another "src"', () => {
  // The project lies below a `src/play` of its own, so a rule that looks at the whole path would
  // take every file for one of that folder.
  const project = join(emptyFolder(), 'src/play/kestrin');
  for (const [name, { wrong, right }] of Object.entries(imports))
    writeFile(join(project, name), [...wrong, ...right].map(source => `import '${source}';\n`).join(''));
  for (const name of ['biome.json', 'tools/borders.grit']) cpSync(name, join(project, name));

  const biome = [resolve('node_modules/@biomejs/biome/bin/biome'), 'lint', '--vcs-enabled=false', '--reporter=github'];
  const { stdout, stderr } = spawnSync(process.execPath, biome, { cwd: project, encoding: 'utf8' });
  // Turns `node.ts,line=1` into `node.ts 1`. The folder is lost, so the file names in `imports`
  // have to differ from each other.
  const found = [...(stdout + stderr).matchAll(/(\w+\.ts),line=(\d+)/g)].map(([, name, line]) => `${name} ${line}`);
  const planted = Object.entries(imports).flatMap(([name, { wrong }]) =>
    wrong.map((_, i) => `${name.split('/').at(-1)} ${i + 1}`),
  );
  expect(found.sort()).toEqual(planted.sort());
});
