/*
 * Follows the progress bar while garments are tapped. Its height adds up over the taps, from 48 to
 * 120 to 240, and the stage ends only after the last of these.
 */
import { expect, test } from 'vitest';
import { vantu_kel_level_story01_04 } from '../../../src/levels/stories/01_04/vantu_kel_level-story01_04';
import { type Move, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

test('garments fly one at a time, and only the whites make her ready', async () => {
  const level = await openLevel('-story01_04');
  const { run, root, play } = level;
  const { progBar, items } = root.get(vantu_kel_level_story01_04)!;
  // The second of waiting lets the bar settle before its height is read.
  const ready = async (...moves: Move[]) => {
    await play(...moves);
    await run.seconds(1);
    return progBar.height;
  };
  // The skirt is tapped while the coat is on its way, so the bar shows the coat alone and items[0]
  // is the one garment gone.
  expect(await ready(tap('coat'), tap('skirt'))).toBeCloseTo(48);
  expect(items.filter(item => !item.active)).toEqual([items[0]]);
  expect(await ready(tap('skirt'))).toBeCloseTo(120);
  expect(level.takesMoves()).toBe(true);
  expect(await ready(tap('whites'))).toBeCloseTo(240);
  await run.until(() => !level.takesMoves(), 3);
});
