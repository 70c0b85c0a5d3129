import { expect, test } from 'vitest';
import type { Prefab } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import balloon from '../../src/levels/drag/bring/vantu_kel_level-193';
import beetles from '../../src/levels/tap/tricks/vantu_kel_level-153';
import smoke from '../../src/levels/tap/tricks/vantu_kel_level-165';
import { named } from '../run';
import { Screens } from './screens';

test.each<[string, Prefab, number]>([
  ['-153', beetles, 20],
  ['-165', smoke, 10],
  ['-193', balloon, 30],
])('the clock of level %s stands while the hint is read, and goes on afterwards', async (_id, prefab, limit) => {
  const game = await Screens.open();
  const mark = named(game.show(prefab), 'wrong mark');
  const timesOutWithin = async (seconds: number) => {
    for (let passed = 0; passed < seconds && !mark.active; passed += 0.5) await game.seconds(0.5);
    return mark.active;
  };
  game.emit(Manager.Res.resPath.UITipsView, { level: 3 });
  await game.until(() => !!game.find('UITipsView'));
  expect(await timesOutWithin(limit + 2)).toBe(false);
  await game.press('UITipsView', 'btnBack');
  expect(await timesOutWithin(limit - 2)).toBe(false);
  expect(await timesOutWithin(4)).toBe(true);
});
