/*
 * Checks how fans are won after a level, for a video or from the collection, and how they get a
 * place in the company. `winLevel` plays up to the eggs or the offer, and the tests then tap on
 * and compare `fansRecruit`, the fans won, with `fansPlace`, the fans on show. Several tests hold
 * a video back and let it end late, after the screen has moved on, to see that it gives nothing
 * twice.
 */
import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { bus } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { FansData } from '../../src/office/fans/FansData';
import { UIGetFansCtrl } from '../../src/office/fans/UIGetFansCtrl';
import { OfficeGame } from './OfficeGame';

/**
 * Read anew at each call, since a test may open a second game.
 */
const fans = () => FansData.instance.vo;
const VIDEO_FANS = [2, 6, 9, 11, 15, 17];

async function winLevel(level: number, owned: number[] = []) {
  // With `level - 1` as the top level, the level to be won is the next open one. The counts for
  // `owned` have to be set before the win, because they limit the choice that follows.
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
  expect(game.text('name1')).toBe('飞天英雄');
  expect(fans().fansRecruit).toEqual([1]);
  // No video can be watched here, so another try is not granted and the page stays.
  await game.tap('tryAgain');
  expect(game.sees('goHome')).toBe(true);
  await game.tap('goHome');
  expect(game.sees('UIResultView')).toBe(true);

  // The second game starts with level 3 already won. Winning it again must bring no eggs, only the
  // result.
  const next = await OfficeGame.inCompany(1, { ...game.kill(), top: 3 });
  await next.tap('slot 0 > recruitLock');
  expect(fans().fansPlace).toEqual([1]);
  expect(next.sees('slot 0 > fan 1')).toBe(true);
  expect(next.sees('UIRole')).toBe(false);
  await next.tap('btnMap');
  await next.tap('level 3');
  await next.win();
  expect(next.sees('UIGetFans')).toBe(false);
  expect(next.sees('UIResultView')).toBe(true);
});

test.each(['closes the page', 'leaves by the arrow'])(
  'who wins level 3 and %s during its ending finds its fan in the company',
  async way => {
    const game = await OfficeGame.open({ top: 2 });
    await game.tap('level 3');
    await game.until('LevelGame');
    await game.run.seconds(0.5);
    // The win is reported, but its ending does not get to finish. The fan has to be recorded by
    // then, whichever way the player leaves.
    bus.emit('level-won');
    way === 'closes the page' ? bus.emit('onhide') : await game.tap('btnBack');
    await OfficeGame.open({ ...game.kill(), top: GameData.instance.getTopLevel() });
    expect(fans().fansRecruit).toEqual([1]);
  },
);

test.each([
  [6, 3],
  [2, 2],
  [1, 1],
])('with %i video fans left, a video buys one choice among %i', async (left, eggs) => {
  // Gives a count to the fans behind the first `left` ones. With 2 left these are 9, 11, 15 and
  // 17, so two eggs remain.
  const game = await winLevel(3, VIDEO_FANS.slice(left));
  await game.tap('egg0');
  const endLateVideo = game.holdVideo();
  // This tap gets the held video and the next one a watched video. When the held one ends, the
  // choice is over and must not open again.
  await game.tap('tryAgain');
  game.watchesVideos();
  await game.tap('tryAgain');
  expect([0, 1, 2].filter(slot => game.sees(`egg${slot}`))).toHaveLength(eggs);
  await game.tap('egg0');
  // A second tap on an egg that is opening must win no second fan.
  await game.tap('egg0');
  await game.until('goHome');
  await endLateVideo();
  expect(game.sees('goHome')).toBe(true);
  // The counts given by `setFansNum` do not enter `fansRecruit`, so it holds just the fan of level
  // 3 and the one from the video.
  expect(fans().fansRecruit).toEqual([1, expect.toBeOneOf(VIDEO_FANS)]);
  expect(game.sees('tryAgain')).toBe(false);
  const notWon = VIDEO_FANS.filter(id => id !== fans().fansRecruit[1]);
  expect(new Set(UIGetFansCtrl.data.getVideoRoleList(9))).toEqual(new Set(notWon));
});

test('a fan who wants a video is neither won nor shown as won before it', async () => {
  const game = await winLevel(13);
  await game.until('goHome');
  expect(fans().fansRecruit).not.toContain(4);
  expect(game.text('goHomeText')).toBe('放弃');
  expect(game.sees('alreadyGet')).toBe(false);
  const endVideos = [game.holdVideo(), game.holdVideo()];
  game.watchesVideos();
  // Two taps start both held videos; the watched one is left for the tap after them. The first to
  // end wins the fan, and the second comes too late to show the mark again.
  for (const _tap of endVideos) await game.tap('tryAgain');
  await endVideos[0]!();
  expect(fans().fansRecruit).toContain(4);
  expect(game.text('goHomeText')).toBe('下一关');
  expect(game.sees('alreadyGet')).toBe(true);
  await game.tap('tryAgain');
  await endVideos[1]!();
  expect(game.sees('alreadyGet')).toBe(false);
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
  expect(fans().fansPlace).toEqual([2]);
  expect(game.sees('getPage')).toBe(true);
  expect(game.notices).toEqual(['获得彩虹魔法师']);
  await game.tap('UIItemInfoTips > btnClose');

  // Counting down leaves fan 1 for last. Fan 2 has a place already, so 18 to 5 take the other
  // fourteen and fan 1 finds none.
  for (let id = 18; id > 0; id--) GameData.instance.moveFansIn(id);
  await game.tap('UIRole > fan 1 > checkBox');
  expect(fans().fansPlace).toHaveLength(15);
  expect(game.notices.at(-1)).toBe('显示位置已满');
  // Taking fan 2 out frees one place, which fan 1 then gets at the end of the list.
  await game.tap('UIRole > fan 2 > checkBox');
  await game.tap('UIRole > fan 1 > checkBox');
  expect(fans().fansPlace.at(-1)).toBe(1);
  expect(fans().fansPlace).not.toContain(2);
  expect(game.sees('UIRole > fan 1 > imgChoose')).toBe(true);
  expect(game.sees('UIRole > fan 2 > imgChoose')).toBe(false);

  bus.emit(Manager.Res.resPath.UIHome);
  expect(game.sees('UIRole')).toBe(false);
});
