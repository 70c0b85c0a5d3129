/*
 * Tests wiping at the edges of a layer: a stroke may begin outside it, and a thin rim may stay
 * dirty without blocking the finish.
 */
import { expect, test } from 'vitest';
import { drag, pointOn, stroke } from '../../../src/play/solving';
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
  // Begins 40 px beyond half the layer's height from its centre, so the finger goes down outside
  // and only then moves in.
  await level.play(drag(pointOn(name, 0, layer.height / 2 + 40), { to: name }));
  expect(layer.get(Daub)!.pathList.size).toBeGreaterThan(0);
});

const RIM = 20;

test.each([
  ['01_09', 1, 'daubMask'],
  ['01_25', 3, 'heap 2'],
  ['01_39', 4, 'frost 1'],
])('story %s, stage %i: "%s" counts once it is clean but for a rim, and not half-way', async (id, step, name) => {
  const level = await openLevel(`-story${id}`, { step });
  const layer = level.get(name).get(Daub)!;
  // Half the size less the rim and the brush radius, so that the brush's edge, not its centre,
  // stops 20 px short of the border.
  const [x, y] = [layer.node.width, layer.node.height].map(size => size / 2 - RIM - layer.raduis) as [number, number];
  const across = (...rows: number[]) =>
    level.play(stroke(...rows.flatMap(row => [pointOn(name, -x, row), pointOn(name, x, row)])));
  // These two rows cover only one half of the layer; the three that follow reach the middle and
  // the other half.
  await across(y, y / 2);
  expect(layer.isFinish).toBe(false);
  await across(0, -y / 2, -y);
  expect(layer.isFinish).toBe(true);
});
