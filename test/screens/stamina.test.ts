/*
 * Checks how stamina is spent, comes back with time and is offered for a video. The tests write
 * points and restore times to GameData, move the game's clock by hand, and read the points or the
 * counters' labels. A counter learns of a direct write through power-change and of a jump of the
 * clock through onshow, so one of these is emitted before a label is read. One point takes 180
 * seconds, and the clock refills up to 8, though a player may hold more.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { type Events, storage } from '../../src/engine';
import type { ScreenPath } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { TimeUtils } from '../../src/frame/TimeUtils';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Need } from '../../src/screens/stamina/UIPowerNoEnoughCtrl';
import { Screens } from './screens';

const { LevelGame, UITTPower, UIPowerComponent, UIPowerNoEnough, UIGameModeSelect, UILevelVideoTip } =
  Manager.Res.resPath;
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  GameLaunch.instance.isOpenPowerSystem = true;
});

/**
 * A screen opens when its path is emitted as an event; the path also decides which arguments are
 * allowed.
 */
async function open<Path extends ScreenPath>(path: Path, ...args: Events[Path]) {
  game.emit(path, ...args);
  await game.frames(3);
}
function spend(power: number) {
  data.setPower(power);
  game.emit('power-change');
}
/** What a counter says, as in "6, next in 03:00". */
const shown = (screen = 'Power') => {
  const time = game.part(screen, 'timeLabel');
  const points = game.text(screen, 'powerLabel');
  // The time label is switched off when no point is due, so from the ceiling on the points stand
  // alone, as in "8".
  return time.active ? `${points}, next in ${game.text(screen, 'timeLabel')}` : points;
};

test('a new player begins with ten points, one of which pays the first level', async () => {
  // Without this key the player counts as new, which is what grants the ten points.
  storage.remove('notNewHand');
  await open(LevelGame);
  await game.frames(3);
  expect(data.getPower()).toBe(9);
  expect(shown()).toBe('9');
  await open(UIPowerComponent);
  // A second counter neither grants the points again nor charges for another level.
  expect(data.getPower()).toBe(9);

  game = await Screens.open();
  storage.remove('notNewHand');
  await open(UIPowerComponent);
  await open(UITTPower);
  // Two counters and no level: the ten are granted once and nothing is paid. The instance is read
  // anew because data still holds the one taken before this second opening.
  expect(GameData.instance.getPower()).toBe(10);
});

test('a story can be entered without stamina, and leaves no debt', async () => {
  data.goOnWithMode(12);
  data.setPower(0);
  await open(LevelGame);
  await game.frames(3);
  expect(game.part('LevelGame', 'levelNode').children).toHaveLength(1);
  expect(data.getPower()).toBe(0);
});

// The switch may arrive as text or as a fraction: '6' has to become the number 6, and 2.5 has to
// survive unrounded.
test.each(['6', 2.5])('the first stamina outlasts a restart when the server sends %o', async served => {
  game.switches.staminadefault = served;
  storage.remove('notNewHand');
  await open(UITTPower);
  // Setting up GameData again plays the restart, so the points must have been stored by now.
  new GameData().init();
  expect(GameData.instance.getPower()).toBe(Number(served));
});

test('the add button wobbles where stamina covers its face, too', async () => {
  await open(LevelGame);
  await game.seconds(1);
  const icon = game.part('Power', 'imgVideoBg');
  expect(icon.isLive).toBe(true);
  await game.until(() => icon.angle === 5, 12);
});

test('points come back by the clock, once for all counters, and up to the ceiling', async () => {
  data.setPower(8);
  await open(UITTPower);
  await open(UIPowerComponent);
  spend(6);
  // After 100 of 180 seconds 80 are left, 01:20. At 181 one point is back and the next has run for
  // 1 second, 02:59. At 361 the second is back, the ceiling is reached and the time disappears.
  // Two counters are open, so a point added by both would show as 8 instead of 7.
  expect(shown()).toBe('6, next in 03:00');
  await game.seconds(100);
  expect(shown()).toBe('6, next in 01:20');
  expect(shown('UIPowerComponent')).toBe('6, next in 01:20');
  await game.seconds(81);
  expect(shown()).toBe('7, next in 02:59');
  expect(shown('UIPowerComponent')).toBe('7, next in 02:59');
  await game.seconds(180);
  expect(data.getPower()).toBe(8);
  expect(shown()).toBe('8');

  game.emit('onshow');
  spend(2);
  // 1000 seconds are five points and 100 seconds over: 2 + 5 = 7, with 80 seconds to go.
  game.clock.advance(1_000_000);
  game.emit('onshow');
  expect(shown()).toBe('7, next in 01:20');
  // A clock that goes backwards takes no point away; the wait starts over at its full three
  // minutes.
  game.clock.advance(-9_000_000);
  game.emit('onshow');
  expect(shown()).toBe('7, next in 03:00');
  game.clock.advance(1e12);
  game.emit('onshow');
  expect(data.getPower()).toBe(8);
  expect(shown()).toBe('8');
});

test('while the game is closed points come back by the server’s time, whatever the player’s clock says', async () => {
  data.setPower(8);
  await open(UITTPower);
  spend(2);
  let time = Math.floor(game.clock.now() / 1000);
  // Plays a return after some seconds of real time, with the player's clock wrong by isAheadBy.
  // The server's time is told after the restart and before onshow, so that the counter is read
  // with the corrected clock.
  const comeBack = (seconds: number, isAheadBy: number) => {
    time += seconds;
    game.clock.setDate((time + isAheadBy) * 1000);
    new GameData().init();
    TimeUtils.instance.updateServerTimeDt(time);
    game.emit('onshow');
    return shown();
  };
  const day = 86400;
  // 400 seconds are two points and 40 seconds over, leaving 140. The next call adds no real time,
  // so a clock a day ahead changes nothing. Then 40 + 150 = 190 gives one more point and leaves
  // 170, 02:50.
  expect(comeBack(400, 0)).toBe('4, next in 02:20');
  expect(comeBack(0, day)).toBe('4, next in 02:20');
  expect(comeBack(150, -day)).toBe('5, next in 02:50');
  expect(comeBack(day, 1000 * day)).toBe('8');
  GameData.instance.setPower(7);
  game.emit('power-change');
  // Time spent at the ceiling isn't saved up: a point spent from 8 waits the full three minutes.
  expect(comeBack(0, 0)).toBe('7, next in 03:00');
});

test('when the clock is put right, what was due at the ceiling stays', async () => {
  data.setPower(9);
  await open(UITTPower);
  data.awaitTime();
  spend(8);
  game.clock.advance(400_000);
  spend(7);
  // The 400 seconds that have passed count for the 7 just set, so it reads 8.
  expect(data.getPower()).toBe(8);
  TimeUtils.instance.serverTimeDt = 3600;
  data.correctPower(3600);
  // Moving the time base by an hour afterwards must not take that point back.
  expect(data.getPower()).toBe(8);
});

// A video brings 4 points, and the two entries then pay 1 for the level: 0 + 4 - 1 = 3 and 2 + 4 -
// 1 = 5. Asked and Story pay nothing, hence 6 and 4. Declined, LowEntry still goes in for one
// point, 2 - 1 = 1, while Entry and Story lead to the choice of modes.
test.each([
  { need: Need.Entry, power: 0, title: '体力不足', watched: 3, closed: 0, leaves: true },
  { need: Need.LowEntry, power: 2, title: '免费领体力', watched: 5, closed: 1, leaves: false },
  { need: Need.Asked, power: 2, title: '免费领体力', watched: 6, closed: 2, leaves: false },
  { need: Need.Story, power: 0, title: '免费领体力', watched: 4, closed: 0, leaves: true },
])('the offer for need $need is taken or declined', async ({ need, power, title, watched, closed, leaves }) => {
  game.listen(UIGameModeSelect);
  const offer = async () => {
    data.setPower(power);
    await open(UIPowerNoEnough, need);
    await game.seconds(0.6);
  };
  await offer();
  expect(game.text('UIPowerNoEnough', 'titleLabel')).toBe(title);
  await game.press('UIPowerNoEnough', 'btnAdd');
  // Until the video is set to resolve, a press earns nothing and the offer stays open.
  expect(data.getPower()).toBe(power);
  expect(game.find('UIPowerNoEnough')?.isLive).toBe(true);
  await game.seconds(2);
  game.video.mockResolvedValue();
  await game.press('UIPowerNoEnough', 'btnAdd');
  // Neither a second press nor a close right behind the first may count: the reward comes once and
  // the offer isn't declined as well.
  await game.press('UIPowerNoEnough', 'btnAdd');
  await game.press('UIPowerNoEnough', 'btnClose');
  await game.seconds(0.6);
  expect(data.getPower()).toBe(watched);
  expect(game.find('UIPowerNoEnough')).toBeNull();
  expect(game.text('FloatText', 'lblText')).toBe('体力值+4');

  await offer();
  await game.press('UIPowerNoEnough', 'btnClose');
  // A repeated close must not pay for the level twice, which would leave LowEntry with 0 instead
  // of 1.
  await game.press('UIPowerNoEnough', 'btnClose');
  expect(data.getPower()).toBe(closed);
  expect(game.heard.includes(UIGameModeSelect)).toBe(leaves);
});

// Entry goes in with the first point that returns: 0 + 1 - 1 = 0. LowEntry stays at 2 points and
// goes in at 3, leaving 1 + 2 - 1 = 2. Story closes and keeps its point; Asked stays open whatever
// returns here.
test.each([
  { need: Need.Entry, power: 0, minutes: 3, stays: false, left: 0 },
  { need: Need.Entry, power: 0, minutes: 3, stays: false, left: 0, isLate: true },
  { need: Need.LowEntry, power: 1, minutes: 3, stays: true, left: 2 },
  { need: Need.LowEntry, power: 1, minutes: 6, stays: false, left: 2 },
  { need: Need.Story, power: 0, minutes: 3, stays: false, left: 1 },
  { need: Need.Asked, power: 0, minutes: 3, stays: true, left: 1 },
])(
  'when stamina comes back in $minutes minutes, the offer for need $need at $power stays: $stays, loads late: $isLate',
  async ({ need, power, minutes, stays, left, isLate }) => {
    data.setPower(power);
    data.setPowerRestoreTime(Math.floor(game.clock.now() / 1000));
    // In the late row the screen's loading is held back until arrive is called, so the point
    // returns before there is an offer to notice it.
    const arrive = isLate ? game.hold(UIPowerNoEnough) : () => {};
    await game.popUp(UIPowerNoEnough, need);
    expect(!!game.find('UIPowerNoEnough')).toBe(!isLate);
    game.clock.advance(minutes * 60_000);
    arrive();
    await game.frames(isLate ? 2 : 60);
    expect(!!game.find('UIPowerNoEnough')).toBe(stays);
    expect(data.getPowerNow()).toBe(left);
  },
);

test('the offer can always be left: at once, after a moment, or by its second button', async () => {
  game.switches.isAuditing = 0;
  await open(UIPowerNoEnough, Need.Asked);
  await game.seconds(1.2);
  // The close button is still missing after 1.2 seconds and can be pressed after 2. With Adpannel
  // at 1 it is missing even after 2.5, and the second button is the way out.
  expect(game.part('UIPowerNoEnough', 'btnClose').active).toBe(false);
  await game.seconds(0.8);
  await game.press('UIPowerNoEnough', 'btnClose');
  await game.seconds(0.6);
  game.switches.Adpannel = 1;
  await open(UIPowerNoEnough, Need.Asked);
  await game.seconds(2.5);
  expect(game.part('UIPowerNoEnough', 'btnClose').active).toBe(false);
  await game.press('UIPowerNoEnough', 'btnClose_2');
  await game.seconds(0.6);
  expect(game.find('UIPowerNoEnough')).toBeNull();
});

test('buttons that come with time do what those of the level do', async () => {
  game.switches.Adpannel = 2;
  data.setPower(4);
  data.setKey(200);
  await open(LevelGame);
  await game.frames(3);
  const buttons = ['powerBtn', 'tipBtn1', 'skipBtn1'];
  const offers = () => buttons.filter(name => game.isShown('Power', name));
  expect(offers()).toEqual([]);
  await game.seconds(2.1);
  expect(offers()).toEqual(['powerBtn']);
  await game.seconds(10.5);
  expect(offers()).toEqual(buttons);
  // The place is noted while the button stands there, because the next tap has to hit the same
  // spot once the button is hidden.
  const at = game.part('Power', 'tipBtn1').toWorld();
  game.emit('hide-bottom');
  await game.tap(at);
  game.emit('onRestartBtn');
  await game.frames(5);
  // This press comes a few frames after a restart and on the spot tapped last, so it is ignored.
  // The same press 0.6 seconds later costs 50 keys, 200 to 150.
  await game.press('Power', 'tipBtn1');
  expect(data.getKey(), 'the echo of a tap on the last level').toBe(200);
  await game.seconds(0.6);
  await game.press('Power', 'tipBtn1');
  await game.seconds(0.6);
  expect(data.getKey()).toBe(150);
  expect(game.find('UITipsView')?.isLive).toBe(true);
  Manager.UI.close(Manager.Res.resPath.UITipsView);
  await game.seconds(0.6);
  game.emit('onRestartBtn');
  await game.frames(5);
  // Just as soon after a restart, but the last tap on the level lay on the tip button, so this is
  // no echo and the view opens.
  await game.press('Power', 'skipBtn1');
  await game.seconds(0.6);
  expect(game.find('UISkipView')?.isLive, 'after a tap elsewhere').toBe(true);
  Manager.UI.close(Manager.Res.resPath.UISkipView);
  await game.seconds(0.6);
  game.emit('onRestartBtn');
  await game.frames(5);
  await game.press('Power', 'skipBtn1');
  expect(data.getCurrentIsSuc(), 'the echo of a tap on "skip" skips nothing').toBe(false);
  game.emit('hide-bottom');
  expect(offers()).toEqual([]);
});

test('who taps about for long is offered a tip, unless a hint was taken', async () => {
  game.listen(UILevelVideoTip);
  await open(UITTPower);
  const tapFive = async () => {
    for (let i = 0; i < 5; i++) await game.tap({ x: 0, y: 0 });
    // Emptying the list lets each round of five taps count its own offers.
    return game.heard.splice(0).length;
  };
  expect(await tapFive()).toBe(0);
  await game.seconds(20);
  expect(await tapFive()).toBe(1);
  expect(await tapFive()).toBe(1);
  // A hint taken stops the offers. Setting the number back to 0 doesn't bring them back here,
  // because the level has been won in between.
  data.setTipNumber(1);
  expect(await tapFive()).toBe(0);
  game.emit('game_success1');
  data.setTipNumber(0);
  expect(await tapFive()).toBe(0);
});
