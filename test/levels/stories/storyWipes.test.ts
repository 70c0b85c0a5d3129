import { expect, test } from 'vitest';
import { drag, pointOn } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { levelFile } from '../files';
import { openLevel } from '../openLevel';

test.each([
  ['01_01', 4, 'daubMask'],
  ['01_06', 2, 'daub'],
  ['01_06', 2, 'daub2'],
  ['01_09', 1, 'daubMask'],
  ['01_11', 1, 'daubMask'],
  ['01_14', 1, 'daub0'],
  ['01_25', 1, 'cloud'],
  ['01_25', 3, 'heap 0'],
  ['01_39', 4, 'frost 1'],
  ['01_45', 1, 'mud on fibs'],
  ['01_47', 5, 'soot'],
])('story %s, stage %i: a stroke that begins beside "%s" wipes it', async (id, step, name) => {
  const story = await levelFile(`-story${id}`)!.load();
  const level = await openLevel(story.default, { step });
  const layer = level.get(name);
  await level.play(drag(pointOn(name, 0, layer.height / 2 + 40), { to: name }));
  expect(layer.get(Daub)!.pathList.size).toBeGreaterThan(0);
});
