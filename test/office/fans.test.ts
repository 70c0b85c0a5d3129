import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { bus } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { FansData } from '../../src/office/fans/FansData';
import { UIGetFansCtrl } from '../../src/office/fans/UIGetFansCtrl';
import { OfficeGame } from './OfficeGame';

const fans = () => FansData.instance.vo;
const VIDEO_FANS = [2, 6, 9, 11, 15, 17];

async function winLevel(level: number, owned: number[] = []) {
  const game = await OfficeGame.open({ top: level - 1 });
  for (const id of owned) GameData.instance.setFansNum(id, 1);
  await game.tap(`level ${level}`);
  await game.win();
  return game;
}

test('level 3 brings eggs; the middle one opens by itself, and the fan moves in on a tap', async () => {
  const game = await winLevel(3);
  await game.run.seconds(4);
  expect(game.sees('name1')).toBe(false);
  await game.until('goHome');
  expect([game.text('name1'), fans().fansRecruit]).toEqual(['飞天英雄', [1]]);
  await game.tap('tryAgain');
  expect(game.sees('goHome')).toBe(true);
  await game.tap('goHome');
  expect(game.sees('UIResultView')).toBe(true);

  const next = await OfficeGame.inCompany(1, { ...game.kill(), top: 3 });
  await next.tap('slot 0 > recruitLock');
  expect([fans().fansPlace, next.sees('slot 0 > fan 1'), next.sees('UIRole')]).toEqual([[1], true, false]);
  await next.tap('btnMap');
  await next.tap('level 3');
  await next.win();
  expect([next.sees('UIGetFans'), next.sees('UIResultView')]).toEqual([false, true]);
});

test.each([
  [6, 3],
  [2, 2],
  [1, 1],
])('with %i video fans left, a video buys one choice among %i', async (left, eggs) => {
  const game = await winLevel(3, VIDEO_FANS.slice(left));
  game.watchesVideos();
  await game.tap('egg0');
  await game.tap('tryAgain');
  expect([0, 1, 2].filter(slot => game.sees(`egg${slot}`))).toHaveLength(eggs);
  await game.tap('egg0');
  await game.tap('egg0');
  await game.until('goHome');
  expect([fans().fansRecruit, game.sees('tryAgain')]).toEqual([[1, expect.toBeOneOf(VIDEO_FANS)], false]);
  const notWon = VIDEO_FANS.filter(id => id !== fans().fansRecruit[1]);
  expect(new Set(UIGetFansCtrl.data.getVideoRoleList(9))).toEqual(new Set(notWon));
});

test('a fan who wants a video is neither won nor shown as won before it', async () => {
  const game = await winLevel(13);
  await game.until('goHome');
  expect([fans().fansRecruit, game.text('goHomeText'), game.sees('alreadyGet')]).toEqual([[], '放弃', false]);
  game.watchesVideos();
  await game.tap('tryAgain');
  expect([fans().fansRecruit, game.text('goHomeText'), game.sees('alreadyGet')]).toEqual([[4], '下一关', true]);
});

test('the collection invites a fan for a video, and refuses a sixteenth place', async () => {
  const game = await OfficeGame.inCompany();
  game.watchesVideos();
  await game.tap('slot 2');
  expect(game.text('lblNextFansDesc')).toContain('>3<');
  await game.tap('UIRole > fan 2');
  const reports: string[] = [];
  bus.on('gamelog', name => reports.push(name));
  await game.tap('UIItemInfoTips > btnVideo');
  expect(reports).toEqual(['click', 'end', 'show'].map(step => `Role_adrecruit_${step}_002`));
  expect([fans().fansPlace, game.sees('getPage'), game.notices]).toEqual([[2], true, ['获得彩虹魔法师']]);
  await game.tap('UIItemInfoTips > btnClose');

  for (let id = 18; id > 0; id--) GameData.instance.moveFansIn(id);
  await game.tap('UIRole > fan 1 > checkBox');
  expect([fans().fansPlace.length, game.notices.at(-1)]).toEqual([15, '显示位置已满']);
  await game.tap('UIRole > fan 2 > checkBox');
  await game.tap('UIRole > fan 1 > checkBox');
  expect([fans().fansPlace.at(-1), fans().fansPlace.includes(2)]).toEqual([1, false]);
  expect([game.sees('UIRole > fan 1 > imgChoose'), game.sees('UIRole > fan 2 > imgChoose')]).toEqual([true, false]);

  bus.emit(Manager.Res.resPath.UIHome);
  expect(game.sees('UIRole')).toBe(false);
});
