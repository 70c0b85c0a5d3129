/*
 * Plays the idle company in a simulated game and checks its gold, orders, offices, coffee,
 * absences and saves. Most tests open a game, change state through `economy()` or taps, let
 * simulated time pass and then read the gold or the labels. `economy()` is shared state that
 * belongs to the game opened last, so a test opens its game before touching it. A restart is
 * played by handing the result of `kill()` to the next `inCompany` or `open`, with a later date
 * where an absence is wanted. Many sums rest on one rate: adviser 1 at level 10 earns 2 * 10 / 20
 * = 1 gold a second, so seconds away equal gold.
 */
import { expect, test } from 'vitest';
import { bus } from '../../src/engine';
import { BigNum } from '../../src/frame/number/BigNum';
import { UIAdviserCtrl } from '../../src/office/advisers/UIAdviserCtrl';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { OfficeState } from '../../src/office/economy/IdleOffices';
import { Item } from '../../src/office/economy/Item';
import { Dice } from '../dice';
import { gold, OfficeGame, plain, setGold } from './OfficeGame';

test('a new company has 300 gold and the garage; its first adviser earns 2 gold in 20 s, or in five taps', async () => {
  const game = await OfficeGame.inCompany();
  expect(gold()).toBe(300);
  expect(economy().getCurUseOfficeID()).toBe(1);
  expect(economy().getOfficeCanBuild()).toBe(false);
  expect(economy().getProdLineLevelMax()).toBe(50);
  game.run.listen('idlegame-goldchange', 'add-gold', 'idlegame-orderchange');
  // Drops what was heard while the company opened, so the comparison below sees the events of one
  // payment, in their order.
  game.run.heard.length = 0;
  await game.run.seconds(19);
  expect(gold()).toBe(300);
  await game.run.seconds(0.6);
  expect(game.run.heard).toEqual(['idlegame-goldchange', 'add-gold', 'idlegame-orderchange']);
  // Five taps fill an order of 20 s, so a tap is worth about 4 s. Four taps and the 0.4 s they
  // take make about 16.4 s, which still pays nothing; the fifth completes the order.
  for (let tap = 0; tap < 4; tap++) await game.tap('btnAdvice', 0.1);
  expect(game.text('lblGold')).toBe('302 ');
  await game.tap('btnAdvice', 0.1);
  expect(game.text('lblGold')).toBe('304 ');
});

test('milestones, the coffee and the stars multiply; spending leaves the total alone', async () => {
  await OfficeGame.open();
  const company = economy();
  company.setAdviserLevelByID(1, 20);
  // Levels 20 and 60 each lie past a further milestone. Two milestones that double the pay give
  // the multiplier 4 and move `aimIndex` to 2.
  company.setAdviserLevelByID(1, 60);
  expect(plain(company.getProdLineData(1)!.mult)).toBe(4);
  expect(company.getProdLineData(1)!.aimIndex).toBe(2);
  company.addDoubleTime(10);
  Item.addPlayerItem(10002, 3);
  // Item 777 must change nothing: the factor 3 below comes from item 10002 alone.
  Item.addPlayerItem(777, 3);
  // One order pays base 2 * level 60 * milestones 4 * coffee 2 * stars 3 = 2880.
  expect(plain(company.getProductionByID(1))).toBeCloseTo(2 * 60 * 4 * 2 * 3);
  // The rate per second leaves the coffee out, because it is also used for absences that outlast
  // it: 2 * 60 * 4 * 3 / 20 = 72.
  expect(plain(company.getProdByEverySecond())).toBeCloseTo((2 * 60 * 4 * 3) / 20);
  company.setAdviserLevelByID(1, 274);
  expect(company.getCurrProdTime(1)).toBe(20);
  // Level 275 is a milestone for speed, not for pay: it divides the 20 s by 4.
  expect(company.getNextProdTime(1)).toBe(5);
  company.setAdviserLevelByID(2, 24);
  // The preview counts the level after the next upgrade, 25 instead of 24, and ignores the running
  // coffee: 16 * 25 * 3 = 1200.
  expect(plain(UIAdviserCtrl.data.getNextProd(2))).toBeCloseTo(16 * 25 * 3);
  expect(plain(company.getAdviserUpgradeCost(1, 10))).toBeCloseTo(157.372);
  company.pay(new BigNum(100));
  expect(gold()).toBe(200);
  expect(plain(company.getTotalGold())).toBe(300);
});

test('every hired adviser has one turn in each round, and a tick pays one order', async () => {
  const game = await OfficeGame.inCompany();
  const turns: number[] = [];
  bus.on('idlegame-orderchange', id => turns.push(id));
  for (const id of [1, 2, 3]) {
    economy().setAdviserLevelByID(id, 1);
    // The timer counts up, so 1000 s is enough for many orders in a row. It makes an order due at
    // each tick, and shows that a tick still pays just one.
    economy().getProdLineData(id)!.timer = 1000;
  }
  await game.run.seconds(0.9);
  // The order within a round is free, so each group of three is sorted before it is compared.
  // Nobody may come twice before the others had their turn.
  expect([0, 3, 6].map(i => turns.slice(i, i + 3).sort())).toEqual(Array(3).fill([1, 2, 3]));
  // Nine turns in 0.9 s mean one for each tenth of a second, in spite of the large timers.
  expect(turns).toHaveLength(9);
});

test('the company screen follows the adviser at work, a new level and the end of the coffee', async () => {
  const game = await OfficeGame.inCompany();
  const shown = () => ['lblName', 'lblNpcLevel', 'lblProfit'].map(name => game.text(`IdleGame > ${name}`));
  economy().setAdviserLevelByID(2, 1);
  economy().addDoubleTime(1);
  economy().setCurOrderID(2);
  // Adviser 2 earns 16 a level. The coffee doubles that to 32, its end after 1 s brings back 16,
  // and level 2 makes it 32 again without coffee.
  expect(shown()).toEqual(['雀小屏', 'LV.1', '32 ']);
  await game.run.seconds(1.2);
  expect(shown()).toEqual(['雀小屏', 'LV.1', '16 ']);
  economy().addAdviserLevelByID(2, 1);
  expect(shown()).toEqual(['雀小屏', 'LV.2', '32 ']);
});

test('without a running order one is drawn, as soon as somebody is hired', async () => {
  await OfficeGame.open();
  const company = economy();
  // Order 0 stands for no running order. It has no production line, and with nobody hired
  // `checkProd` has to leave it at 0.
  company.setCurOrderID(0);
  company.checkProd();
  expect(company.getCurOrderID()).toBe(0);
  expect(company.getProdLineData(0)).toBeUndefined();
  company.setAdviserLevelByID(3, 1);
  // The same call draws the order and credits the time to it: the 2 s are not lost on the draw.
  company.countDownProd(2);
  expect(company.getCurOrderID()).toBe(3);
  expect(company.getProductionTimer(3)).toBe(2);
});

test('a construction goes on after a restart, and a grander office brings the humbler ones along', async () => {
  const first = await OfficeGame.inCompany();
  Item.addPlayerItem(1003, 1);
  economy().buildOffice(3);
  await first.run.seconds(2);
  // Asking again for an office under construction must not restart its countdown. The 2 s played
  // and the 598 s away make 600 s only when counted from the first call.
  economy().buildOffice(3);
  economy().buildOffice(2);
  economy().saveAllData();
  const left = first.kill();
  await OfficeGame.inCompany(1, { ...left, date: left.date! + 598_000 });
  const { IsGet, IsUsing, Goto } = OfficeState;
  const states = Object.fromEntries([1, 2, 3, 4].map(id => [id, economy().getOfficeStateByID(id)]));
  // Office 2 is owned although its own construction had no time to count: finishing office 3
  // brings it along.
  expect(states).toEqual({ 1: IsGet, 2: IsGet, 3: IsUsing, 4: Goto });
  expect(economy().getProdLineLevelMax()).toBe(250);
});

// Unreadable text and a balance of zero both fall back to the 300 gold of a new company, while a
// balance of 1 is a real one and is kept.
test.each([
  ['no JSON', '{"idleGold', 300],
  ['no gold', '{"idleGold":{"_num":0,"_unit":0}}', 300],
  ['one gold', '{"idleGold":{"_num":1,"_unit":0}}', 1],
])('a start from a save with %s', async (_what, text, expected) => {
  await OfficeGame.open({ saves: { ls_morra3_IdleGameData: text } });
  expect(gold()).toBe(expected);
  expect(economy().getProdLineLevelMax()).toBe(50);
});

test('under two minutes away are paid at once, and doubly as far as the coffee lasted', async () => {
  const game = await OfficeGame.inCompany(10);
  economy().addDoubleTime(30);
  await game.away(119);
  expect(game.sees('UIOfflineReward')).toBe(false);
  // The 119 s pay 119 gold at 1 gold a second, and the first 30 of them pay again for the coffee:
  // 300 + 119 + 30 = 449.
  expect(gold()).toBeCloseTo(300 + 119 + 30);
  // The absence is paid as a sum, so it must not be credited to the running order as well.
  expect(economy().getProdLineData(1)!.timer).toBeLessThan(2);
  // Neither a second return without a departure nor a clock set back by 5000 s may pay or take
  // anything.
  bus.emit('onshow');
  await game.away(-5000);
  expect(gold()).toBeCloseTo(449);
  expect(economy().getDoubleTime()).toBe(0);
});

test('from two minutes on a popup pays: once after three seconds, or thrice for a whole video', async () => {
  const game = await OfficeGame.inCompany(10);
  await game.away(120);
  expect(game.text('lblOfflineTime')).toBe('0天0时2分0秒');
  expect(game.text('lblOfflineGold')).toBe('120 ');
  // The popup has just opened, so its button does not react yet: no gold comes.
  await game.tap('btnReward');
  expect(gold()).toBe(300);
  expect(game.sees('UIOfflineReward > btnClose')).toBe(false);
  // An absence that begins while the popup is still open adds to the one on offer: 120 + 180 = 300
  // s, hence 600 gold after collecting.
  await game.away(180);
  await game.run.seconds(3);
  await game.tap('btnReward', 0);
  // The popup is still closing after the first tap. The second button must not pay the same
  // absence again.
  await game.tap('btnRewardMult');
  expect(gold()).toBeCloseTo(600);

  await game.away(200);
  // Videos fail until `watchesVideos` is called. A failed one closes the popup and forfeits the
  // 200 gold, which is why the next payment is 3 * 200 and ends at 1200, not higher.
  await game.tap('btnRewardMult');
  expect(gold()).toBeCloseTo(600);
  expect(game.sees('UIOfflineReward')).toBe(false);
  game.watchesVideos();
  await game.away(200);
  await game.tap('btnRewardMult');
  expect(gold()).toBeCloseTo(1200);
});

test('an absence is offered until it is collected, and paid once, however the player leaves', async () => {
  let game = await OfficeGame.inCompany(10);
  // Replaces `game` by its own restart. `hours` reads the variable when called, so it looks at the
  // new game after each `leave`.
  const leave = async () => void (game = await OfficeGame.inCompany(1, game.kill()));
  const hours = () => game.text('lblOfflineTime').slice(0, 4);
  await game.away(30_000);
  // Saving while the popup is open must keep the absence on offer, or the restart below would lose
  // it.
  economy().saveAllData();
  await leave();
  expect(hours()).toBe('0天8时');
  game.holdVideo();
  await game.tap('btnRewardMult');
  // A video without an answer settles nothing, even after half a minute: the absence is offered
  // once more.
  await game.run.seconds(31);
  await leave();
  expect(hours()).toBe('0天8时');
  await game.run.seconds(3);
  await game.tap('btnReward', 0);
  const paid = gold();
  // The sum is 300 gold plus 30,000 s at 1 gold a second. The margin of 100 takes in the time
  // played between the restarts.
  expect(Math.abs(paid - 30_300)).toBeLessThan(100);
  await leave();
  expect(game.sees('UIOfflineReward')).toBe(false);
  expect(gold() - paid).toBeLessThan(10);
});

/** The time and the gold that the popup offers. */
const offered = (game: OfficeGame) =>
  game.sees('UIOfflineReward') ? `${game.text('lblOfflineTime')}: ${game.text('lblOfflineGold')}` : 'nothing';

test.each([
  { end: 'the game is closed', offer: '0天0时50分0秒: 3K' },
  { end: 'the video never answers', video: () => new Promise<void>(() => {}), offer: '0天0时50分0秒: 3K' },
  { end: 'the video is closed early', video: () => Promise.reject(), offer: 'nothing' },
  { end: 'the video is watched', video: () => Promise.resolve(), offer: 'nothing' },
])('when $end over 3000 gold, the next start offers $offer, however rich the company is', async ({ video, offer }) => {
  const game = await OfficeGame.inCompany(10);
  await game.away(3000);
  // The offer keeps the rate at the time of the absence. At level 50 the same 3000 s would be
  // worth at least 5 gold each, 15K instead of 3K.
  economy().setAdviserLevelByID(1, 50);
  if (video) {
    // Replaces a single video. A promise that never settles leaves the offer open, a rejected one
    // drops it and a resolved one pays it.
    game.run.video.mockImplementationOnce(video);
    await game.tap('btnRewardMult');
  }
  const next = await OfficeGame.inCompany(1, game.kill());
  expect(offered(next)).toBe(offer);
});

test.each([
  { uncollected: 7500, offer: '0天2时5分0秒: 7.50K' },
  { uncollected: 0.9, offer: 'nothing' },
  { uncollected: -1e-12, offer: 'nothing' },
])('an older save with $uncollected uncollected seconds offers $offer, and is stored without them', async old => {
  const first = await OfficeGame.inCompany(10);
  economy().saveAllData();
  const left = first.kill();
  // Puts the old field into an otherwise current record. At 1 gold a second 7500 s read as 2 h 5
  // min and 7.50K; less than a whole second, or a negative rest, offers nothing.
  const record = { ...JSON.parse(left.saves!.ls_morra3_IdleGameData!), uncollected: old.uncollected };
  const saves = { ...left.saves, ls_morra3_IdleGameData: JSON.stringify(record) };
  const game = await OfficeGame.inCompany(1, { ...left, saves });
  expect(offered(game)).toBe(old.offer);
  economy().saveData();
  // The comparison covers the order of the keys too, and fails if `uncollected` is still written.
  expect(Object.keys(JSON.parse(game.kill().saves!.ls_morra3_IdleGameData!))).toEqual([
    ...['idleGold', 'idleGlobalMul', 'curOrderID', 'orderList', 'prodLine', 'officeLines', 'curOfficeID'],
    ...['doubleTime', 'idleOfflineTime', 'idleLoginTime', 'totalGold'],
  ]);
});

test('a night that begins while the popup is closing is offered in the morning', async () => {
  const game = await OfficeGame.inCompany(10);
  await game.away(200);
  await game.run.seconds(3);
  // Waits 0 s after the tap, so the next absence starts before the popup is gone. The 200 s just
  // paid must not be in the new offer, which is 30K for 30,000 s.
  await game.tap('btnReward', 0);
  await game.away(30_000);
  expect(offered(game)).toBe('0天8时20分0秒: 30K');
});

test('coffee is offered every two minutes, for 30 s, and a video buys five minutes of double taps', async () => {
  const game = await OfficeGame.inCompany();
  await game.until('order', 121);
  await game.run.seconds(31);
  expect(game.sees('order')).toBe(false);
  bus.emit('show-buff');
  economy().addDoubleTime(12.4);
  // This video answers only after a later one was watched. It must add no second five minutes.
  const endLateVideo = game.holdVideo();
  await game.run.seconds(0.5);
  await game.tap('btnGameEvent', 1.1);
  game.watchesVideos();
  await game.tap('btnGameEvent', 0.1);
  await endLateVideo();
  // Of the 12.4 s about 10.7 are left after the waits. With the 300 s of one video that reads
  // 05:10; two videos would read 10:10.
  expect(game.text('lblBuffTime')).toBe('05:10');
  expect(game.text('lblProfit')).toBe('4 ');
  economy().getProdLineData(1)!.timer = 0;
  await game.tap('btnAdvice', 0);
  // The 4 s of a tap are doubled by the coffee.
  expect(economy().getProdLineData(1)!.timer).toBeCloseTo(8, 0);
});

test('a month of play, absences, kills and a clock set back pays every second once', { timeout: 120_000 }, async () => {
  const dice = new Dice('a month');
  let game = await OfficeGame.inCompany();
  const end = game.run.clock.now() + 30 * 86_400_000;
  for (let visit = 1; game.run.clock.now() < end; visit++) {
    const company = economy();
    Item.addPlayerItem(Math.min(10, Math.ceil(visit / 4)), 1);
    Item.addPlayerItem(1000 + Math.min(8, Math.ceil(visit / 6)), 1);
    Item.addPlayerItem(10002, visit * 3);
    for (let id = 2; id <= 8; id++) if (company.getOfficeStateByID(id) === OfficeState.Lock) company.buildOffice(id);
    // The list is asked for again after each purchase, since paying changes who can still be
    // upgraded. An entry holds the id and the price.
    for (let next = company.getAdviserCanUpgradeMinList()[0]; next; next = company.getAdviserCanUpgradeMinList()[0]) {
      company.pay(next[1]);
      company.addAdviserLevelByID(next[0], 1);
    }
    await game.run.seconds(1);

    // with orders at a standstill, all that comes in is the pay for the absence
    for (const line of Object.values(company.vo.prodLine)) line.timer = -1000;
    company.saveAllData();
    const before = plain(company.getTotalGold());
    const perSecond = plain(company.getProdByEverySecond());
    // The lengths lie on both sides of the two minutes from which the popup pays, and the negative
    // one sets the clock back by two hours.
    const away = dice.one([40, 119, 3600, 30_000, 86_400, 150_000, -7200]);
    // Each fifth absence is a kill and a later start, the others a stay in the background. Both
    // ways have to pay the same.
    if (visit % 5) await game.away(away);
    else game = await OfficeGame.inCompany(1, { ...game.kill(), date: game.run.clock.now() + away * 1000 });
    if (game.sees('UIOfflineReward')) {
      await game.run.seconds(3);
      await game.tap('btnReward');
    }
    // right after the payment
    if (visit % 3 === 0) game = await OfficeGame.inCompany(1, game.kill());
    // Turns the gold received back into seconds, so one margin fits all stages of the company. A
    // clock set back must come out as 0.
    const paidSeconds = (plain(economy().getTotalGold()) - before) / perSecond;
    // a start takes a moment, and the stamps are whole seconds
    expect(Math.abs(paidSeconds - Math.max(0, away)), `visit ${visit}, away for ${away} s`).toBeLessThan(5);
    expect(game.text('lblGold')).toMatch(/^\d{1,4}(\.\d\d)?[ a-zKMBT]{1,2}$/);
    // `kill()` serves here to read the saves; the loop goes on with the same game.
    expect(game.kill().saves!.ls_morra3_IdleGameData).not.toMatch(/null|"_num":-/);
    // Lifts the standstill, so that orders pay again during the next visit.
    for (const line of Object.values(economy().vo.prodLine)) line.timer = 0;
  }
  expect(economy().getProdLineLevelMax()).toBe(910);
});

test('the largest sums still fit and read well', async () => {
  const game = await OfficeGame.inCompany(910);
  for (let id = 2; id <= 10; id++) economy().setAdviserLevelByID(id, 910);
  Item.addPlayerItem(10002, 5000);
  setGold(0);
  await game.away(365 * 86_400);
  // A year at the highest levels must still end in a two-letter unit after at most three digits
  // and two decimals.
  for (const name of ['lblOfflineGold', 'lblProfit']) expect(game.text(name)).toMatch(/^\d{1,3}\.\d\da[a-z]$/);
  expect(game.text('lblOfflineTime')).toBe('365天0时0分0秒');
});

test('the previews count a milestone that is one level away, and none after the last', async () => {
  await OfficeGame.inCompany(274);
  const company = economy();
  const preview = (id: number) => ({
    levels: company.getNextAimLevelDt(id),
    multiplier: company.getNextAimMul(id),
    names: company.getCurrAndNextAimName(id),
    speedUp: company.getCurrProdTime(id) / company.getNextProdTime(id),
    payUp: Math.round(plain(company.getProductionAllMulNext(id)) / plain(company.getProdMultByCurLevel(id))),
  });
  company.setAdviserLevelByID(6, 900);
  // At level 274 the next milestone cuts 20 s to 5 s: `speedUp` is 4 and `payUp` stays 1. Past the
  // last milestone both are 1, the multiplier is undefined and the name is empty.
  expect(preview(1)).toEqual({ levels: 1, multiplier: 4, names: ['收益', '咨询速度'], speedUp: 4, payUp: 1 });
  expect(preview(6)).toEqual({ levels: 0, multiplier: undefined, names: ['收益', ''], speedUp: 1, payUp: 1 });
});
