/*
 * Works the panels of the company: tabs, upgrades, milestones, offices and the rich list. The
 * tests tap or hold buttons and compare the labels, notices and red dots with the state in
 * `economy()`, which they also change directly to see the panels follow. `setGold` decides whether
 * a purchase is paid or leads to a video. Held fingers, videos and resources let something arrive
 * after the panel was closed or turned elsewhere.
 */
import { expect, test } from 'vitest';
import { bus, fingers, stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { BigNum } from '../../src/frame/number/BigNum';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { OfficeState } from '../../src/office/economy/IdleOffices';
import { Item } from '../../src/office/economy/Item';
import { Chain } from '../../src/office/guide/chains';
import { UIOfficeCtrl } from '../../src/office/offices/UIOfficeCtrl';
import { UIRankItem } from '../../src/office/rank/UIRankItem';
import { gold, OfficeGame, setGold } from './OfficeGame';

const level = () => economy().getAdviserLevelByID(1);
/**
 * Keeps the order of this list whatever was opened first, so results can be compared with plain
 * arrays.
 */
const panels = (game: OfficeGame) => ['UIAdviser', 'UIOffice', 'UIRankView', 'UIHome'].filter(name => game.sees(name));

test('a tab opens its panel in place of the others, and closes it again', async () => {
  const game = await OfficeGame.inCompany();
  // The steps build on each other and run in the order written. The second tap on a tab closes its
  // panel; the prefixes tell buttons of the same name apart.
  const steps = {
    btnAdviser: ['UIAdviser'],
    btnOffice: ['UIOffice'],
    'Bottom > btnOffice': [],
    btnRank: ['UIRankView'],
    'UIRankView > btnClose': [],
    'Bottom > btnRank': ['UIRankView'],
    btnMap: ['UIHome'],
  };
  for (const [button, open] of Object.entries(steps)) {
    await game.tap(button);
    expect(panels(game), button).toEqual(open);
  }
  expect(game.sees('IdleGame')).toBe(false);
  expect(game.sees('UIIdleGameCommon')).toBe(false);
  // On the map the company counts as left, so time spent there is treated as an absence.
  expect(economy().vo.isOffline).toBe(true);
});

test('the map is reached while the rich list is still loading, and the list stays away', async () => {
  const game = await OfficeGame.inCompany();
  const arrive = game.run.hold(Manager.Res.resPath.UIRankView);
  // The panel must be released first: if it were still in memory, nothing would have to load and
  // the hold would not matter.
  Manager.Assets.releaseRes(Manager.Res.resPath.UIRankView);
  await game.tap('btnRank');
  expect(Manager.UI.isLoading(Manager.Res.resPath.UIRankView)).toBe(true);
  await game.tap('btnMap');
  // The list arrives after the player has left for the map. It must not open over it.
  arrive();
  await game.run.seconds(1);
  expect(panels(game)).toEqual(['UIHome']);
});

test.each(['btnOffice', 'slot 2'])(
  'the tip that leads to the map covers no panel: it goes with a tap on %s',
  async tab => {
    const game = await OfficeGame.inCompany();
    // Plays the end of the upgrade lesson, which makes the tip appear.
    bus.emit('guide-end', Chain.Upgrade, 6);
    expect(game.sees('mapTip')).toBe(true);
    await game.tap(tab);
    expect(game.sees('mapTip')).toBe(false);
  },
);

test('the multiplier shows once there is one, and its help leads to the map', async () => {
  const game = await OfficeGame.inCompany();
  expect(game.sees('GlobalMul')).toBe(false);
  Item.addPlayerItem(10002, 5);
  expect(game.text('lblGlobalMul')).toBe('x5 ');
  await game.tap('btnGlobalMultHelp');
  await game.tap('UIGlobalMultTips > btnGoto');
  expect(panels(game)).toEqual(['UIHome']);
  expect(game.sees('UIGlobalMultTips')).toBe(false);
});

test('a held upgrade button buys at once, after a second, and on until the gold ends; then comes a video', async () => {
  const game = await OfficeGame.inCompany();
  await game.tap('btnAdviser');
  const at = game.find('btnInfoUpgrade')!.toWorld();
  fingers.down(0, at);
  // The press itself buys one level. Up to 0.95 s no more may come, because repeating starts after
  // a second.
  await game.run.seconds(0.95);
  expect(level()).toBe(2);
  await game.run.seconds(0.4);
  // New gold while the finger is still down: the buying goes on without a new press.
  setGold(1000);
  await game.run.seconds(1);
  expect(level()).toBe(4);
  // Several levels bought in one hold give one notice, not one each.
  expect(game.notices).toEqual(['升级成功']);
  fingers.up(0, at);

  setGold(1);
  await game.run.frames();
  await game.tap('btnInfoUpgrade', 2.1);
  expect(game.notices.at(-1)).toBe('金币不足');
  const endVideo = game.holdVideo();
  // The held video grants nothing yet. The watched one raises the level by five, from 4 to 9, and
  // the held one must not add another five when it ends.
  await game.tap('btnUpgradeVideo');
  expect(level()).toBe(4);
  game.watchesVideos();
  await game.tap('btnUpgradeVideo');
  expect(level(), 'after a video that never came and one that did').toBe(9);
  await endVideo();
  expect(level(), 'after the late one').toBe(9);
  await game.tap('btnInfoUpgrade', 2.1);
  expect(game.sees('btnUpgradeVideo')).toBe(false);
});

test('the office limits the levels that gold buys, and a closed panel buys none', async () => {
  const game = await OfficeGame.inCompany(48);
  setGold(1e6);
  await game.tap('btnAdviser');
  // Strips the colour tags from the text. From level 48 two more levels reach the milestone at 50.
  expect(game.text('lblInfoDesc').replace(/<.*?>/g, '')).toBe('再升2级收益x2 ');
  // A second finger holds the upgrade button while the first closes the panel.
  fingers.down(1, game.find('btnInfoUpgrade')!.toWorld());
  await game.tap('UIAdviser > btnClose');
  // Two seconds are longer than the delay before repeating. The level stays at the 49 of the first
  // press, so closing ended the hold.
  await game.tap('btnAdviser', 2);
  fingers.lose(1, { x: 0, y: 0 });
  expect(level()).toBe(49);
  await game.tap('btnInfoUpgrade');
  // Level 50 is the limit of the first office. The gold would do for more, but the second tap only
  // brings the notice.
  await game.tap('btnInfoUpgrade');
  expect(level()).toBe(50);
  expect(game.notices.at(-1)).toBe('等级达到上限，请解锁更高级的办公室!');
});

test('the milestones open on the last one reached, whoever was looked at before', async () => {
  const game = await OfficeGame.inCompany(280);
  await game.tap('btnAdviser');
  await game.tap('UIAdviser > btnHelp');
  // Level 280 lies past the speed milestone at 275, so the list opens there.
  expect(game.text('lblText2')).toBe('咨询速度x4 ');
  await game.tap('UIAim > btnClose');
  // Opens the list for adviser 10 right after adviser 1. The place where the first list stood must
  // not carry over.
  bus.emit(Manager.Res.resPath.UIAim, 10);
  expect(game.text('lblText2')).toBe('收益x300M');
});

test('20 000 gold build the second office in ten minutes, or at once for a video', async () => {
  const game = await OfficeGame.inCompany();
  await game.tap('btnOffice');
  // 300 gold are not enough. The tap takes nothing and turns the button into an offer for a video.
  await game.tap('btnUnlock');
  expect(game.text('lblUnlockCost')).toBe('20K');
  expect(game.sees('lockVideoIcon')).toBe(true);
  expect(gold()).toBe(300);
  setGold(20_000);
  await game.tap('btnUnlock', 0);
  expect(gold()).toBe(0);
  // A frame may have passed since the tap, so both sides of the full second are allowed.
  expect(game.text('lblBuildCost')).toMatch(/10:00|09:59/);
  await game.run.seconds(5);
  expect(game.text('lblBuildCost')).toMatch(/09:5[45]/);
  const endVideo = game.holdVideo();
  await game.tap('btnBuild');
  // the panel turns to another office meanwhile
  Item.addPlayerItem(1003, 1);
  // The video has to finish office 2, for which it was started, and not the one now on show. The
  // limit of 150 tells them apart.
  await endVideo();
  expect(economy().getProdLineLevelMax()).toBe(150);
  expect(game.sees('Using')).toBe(true);
  expect(game.notices).toEqual(['建造完成!']);
});

test('a video builds an office for which the gold is short, and is reported first', async () => {
  const game = await OfficeGame.inCompany();
  const endVideo = game.holdVideo();
  await game.tap('btnOffice');
  await game.tap('btnUnlock');
  await endVideo();
  const reports = game.run.heard.filter(name => /^(Officemoney|Unlock_office)/.test(name));
  expect(reports).toEqual(['Officemoney_click', 'Officemoney_end', 'Unlock_office_02']);
  // The video replaces the gold but not the building time, and the 300 gold stay untouched.
  expect(economy().getOfficeStateByID(2)).toBe(OfficeState.Building);
  expect(gold()).toBe(300);
});

test('marking a humbler office changes neither its page nor the level limit', async () => {
  const game = await OfficeGame.inCompany();
  // Makes office 2 owned. The limit of 150 comes from it and must stay when office 1 is marked as
  // the one in use.
  economy().setOfficeLevelByID(2, 1);
  await game.tap('btnOffice');
  await game.tap('UIOffice > ScrollView > item');
  await game.tap('btnUse');
  const marked = UIOfficeCtrl.data.getUsingOfficeID();
  expect(marked).toBe(1);
  expect(game.sees('IsGet')).toBe(true);
  expect(economy().getProdLineLevelMax()).toBe(150);
});

test('only advisers whose next level can be paid have a red dot, and spent coin bursts are used again', async () => {
  const game = await OfficeGame.inCompany();
  const named = (name: string) =>
    game
      .find('UIAdviser')!
      .all()
      .filter(node => node.name === name && node.isLive);
  economy().setAdviserLevelByID(2, 1);
  // The dots are refreshed about once a second, so the wait covers one refresh. With 300 gold only
  // one of the two advisers can be paid.
  await game.tap('btnAdviser', 1.1);
  expect(named('Remind')).toHaveLength(1);
  await game.tap('btnInfoUpgrade');
  // Kept in a variable while the burst is visible; a second later it is spent and no longer live.
  const bursts = named('moneyEff');
  await game.run.seconds(1);
  expect(bursts).toHaveLength(1);
  expect(named('moneyEff')).toHaveLength(0);
  await game.tap('btnInfoUpgrade');
  // Compares identity: the second burst has to be the same node as the first, not another one that
  // looks like it.
  expect(named('moneyEff')[0] === bursts[0]).toBe(true);
});

test('a new player is 26th; the red dot goes out on a tap and comes back with a new place', async () => {
  const game = await OfficeGame.inCompany();
  // Waits for the next refresh of the dot before looking.
  const hasDot = () => game.run.seconds(1.1).then(() => game.sees('btnRank > Remind'));
  expect(await hasDot()).toBe(true);
  await game.tap('btnRank');
  expect(game.text('myItem > rankingLabel')).toBe('26');
  expect(await hasDot()).toBe(false);
  // Brings the total to 2000, which does not yet give a new place. One more gold, 2001, passes the
  // next in the list.
  economy().addIdleGold(new BigNum(1700));
  expect(await hasDot()).toBe(false);
  economy().addIdleGold(new BigNum(1));
  expect(await hasDot()).toBe(true);

  // this run has brought no gold when the list opens
  const next = await OfficeGame.inCompany(1, { ...game.kill(), date: 1 });
  await next.tap('btnRank');
  expect(next.text('myItem > rankingLabel')).toBe('25');
});

test('both rows of the player show the same gold, also when some comes while the list scrolls to him', async () => {
  const game = await OfficeGame.inCompany();
  // After 0.2 s the list is still scrolling, so the 200 gold arrive in the middle of it.
  await game.tap('btnRank', 0.2);
  economy().addIdleGold(new BigNum(200));
  await game.run.seconds(1);
  const rows = stage.root.all().flatMap(node => (node.isLive && node.get(UIRankItem)) || []);
  // The player has a row in the list and one fixed below it. Both must read 300 + 200 = 500.
  const own = rows.filter(({ nameLabel }) => nameLabel.text === '我');
  expect(own.map(({ moneyLabel }) => moneyLabel.text)).toEqual(['500 ', '500 ']);
});
