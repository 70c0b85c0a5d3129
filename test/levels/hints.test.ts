import { test } from 'vitest';
import type { Prefab } from '../../src/engine';
import { Run } from '../run';

const hints = import.meta.glob<Prefab>('../../src/levels/**/Tips*.ts', { import: 'default' });
const files = Object.entries(hints).map(([path, load]) => [path.replace(/.*\/|\.ts/g, ''), load] as const);

// a hint finds things by the names that they have in its level
test.each(files)('%s plays to its end and begins anew', async (_name, load) => {
  const run = new Run();
  const hint = run.show(await load());
  await run.frames(2);
  const scene = () => hint.all().find(({ name }) => name === 'scene');
  const first = scene();
  await run.until(() => scene() !== first, 30);
});
