/*
 * Plays the map between levels: the marker's walk, the rewards on the way, the door to the company
 * and the tutorial that explains it. A win sends the player back to the map, where a reward or the
 * next level may follow after a delay, so the waits in the tests decide what can have happened by
 * then. The tutorial tests start with `isTaught: false` and follow the lessons through the overlay
 * `UIGuide`, which shows its own copy of a button's place while the company below is blocked. What
 * was taught is read from `economy()` or from the saves.
 */
import { expect, test } from 'vitest';
import { ADVENTURE } from '../../src/data/adventure';
import { GameData } from '../../src/data/GameData';
import { bus, fingers } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { UIHomeCtrl } from '../../src/office/map/UIHomeCtrl';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { gold, OfficeGame } from './OfficeGame';

const standsOn = (game: OfficeGame, level: number) => {
  const { x, y } = UIHomeCtrl.data.getMapPos(level)!;
  // Compares with a tolerance, because the position comes out of a walk and may carry rounding
  // errors.
  expect(game.find('Role')!.position).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
};

test('level 5 brings the fox, once, and waits; after level 6 the next one opens by itself', async () => {
  const game = await OfficeGame.open({ top: 4 });
  expect(game.sees('btnIdleGame')).toBe(false);
  // Level 5 is the next one after top level 4, so a tap on 6 must do nothing.
  await game.tap('level 6');
  expect(game.sees('LevelGame')).toBe(false);
  await game.winFromMap(5);
  await game.run.seconds(2);
  // The marker waits on level 5 while the reward is on the screen. It walks to 6 once the popup is
  // tapped away, and then no level opens by itself.
  standsOn(game, 5);
  await game.tap('UIItemReward > panel', 5);
  standsOn(game, 6);
  expect(game.sees('LevelGame')).toBe(false);
  expect(game.sees('itemIcon > adviser 1')).toBe(true);

  // Level 5 has given its reward. A second win must neither raise the adviser above level 1 nor
  // open a level.
  await game.winFromMap(5);
  await game.run.seconds(3);
  expect(game.sees('LevelGame')).toBe(false);
  expect(economy().getAdviserLevelByID(1)).toBe(1);

  await game.winFromMap(6);
  // Level 7 opens between 1.2 s and 1.6 s after the return, which leaves time for the marker's
  // walk.
  await game.run.seconds(1.2);
  expect(game.sees('LevelGame')).toBe(false);
  await game.run.seconds(0.4);
  expect(game.text('lblLevel')).toBe('第7关');
  // Three seconds are well beyond that delay, so a level that opened by itself again would be
  // seen.
  await game.tap('btnBack', 3);
  expect(game.sees('UIHome')).toBe(true);
  expect(game.sees('LevelGame')).toBe(false);
  // Progress on the map must not count for game mode 0.
  expect(GameData.instance.getTopLevelByGameMode(0)).toBe(0);
});

test('rewards that were missed come when the map opens', async () => {
  // The map's own save is empty although twelve levels are won. Both advisers due by then are
  // hired at the start, and the popup shows the second.
  const game = await OfficeGame.open({ top: 12, saves: { ls_morra3_UIHomeData: '{}' } });
  expect(economy().getHiredAdvisers()).toEqual([1, 2]);
  expect(game.text('UIItemReward > lblName')).toBe('雀小屏');
});

test('the company can be entered while the marker walks, and no level opens over it', async () => {
  const game = await OfficeGame.inCompany();
  await game.tap('btnMap');
  await game.winFromMap(6);
  // Half a second is before the moment at which level 7 would open. Entering the company has to
  // cancel that, also for the 3 s after it.
  await game.run.seconds(0.5);
  await game.tap('btnIdleGame', 3);
  expect(game.sees('IdleGame')).toBe(true);
  expect(game.sees('LevelGame')).toBe(false);
});

test('the fox that beckons above the company leads there', async () => {
  const game = await OfficeGame.open({ top: 4 });
  await game.winFromMap(5);
  await game.run.seconds(2);
  await game.tap('UIItemReward > panel', 5);
  await game.tap('itemIcon', 3);
  expect(game.sees('IdleGame')).toBe(true);
});

test('without stamina a level leads back to the map', async () => {
  const game = await OfficeGame.open();
  GameLaunch.instance.isOpenPowerSystem = true;
  GameData.instance.setPower(0);
  await game.tap('level 1', 4);
  await game.tap('UIPowerNoEnough > btnClose', 1);
  // The list compares all four screens at once: neither the level nor a stamina or mode screen may
  // stay over the map.
  expect(['UIHome', 'LevelGame', 'Power', 'UIGameModeSelect'].filter(name => game.sees(name))).toEqual(['UIHome']);
});

test('a flag leads back to a marker that was scrolled away, also at the end of the map', async () => {
  const game = await OfficeGame.open({ top: 142 });
  standsOn(game, 142);
  expect(game.sees('posFlag')).toBe(false);
  fingers.down(0, { x: 20, y: 100 });
  for (let y = 100; y <= 1300; y += 100) {
    fingers.move(0, { x: 20, y });
    // Each step gets a frame of its own, so the map sees a drag of 1200 in twelve moves and not
    // one jump.
    await game.run.frames();
  }
  fingers.up(0, { x: 20, y: 1300 });
  await game.run.seconds(1);
  await game.tap('posFlag');
  expect(game.sees('posFlag')).toBe(false);
  expect(game.sees('level 142')).toBe(true);
});

test('after the last level, replaying the one before it opens no level by itself', async () => {
  // 142 is the last level. After a replay of 141 the next one is already won, so nothing may open.
  const game = await OfficeGame.open({ top: 142 });
  await game.winFromMap(141);
  await game.run.seconds(3);
  expect(game.sees('UIHome')).toBe(true);
  expect(game.sees('LevelGame')).toBe(false);
});

test('the pages follow the game mode', async () => {
  await OfficeGame.open();
  const pagesIn = (mode: number) => {
    GameData.instance.setGameMode(mode);
    // The number of pages is worked out again here; setting the mode comes first, as the count
    // depends on it.
    GameData.instance.updateMapCount();
    return { count: UIHomeCtrl.data.getAllMapLen(), first: UIHomeCtrl.data.getMapPos(1) };
  };
  expect(pagesIn(0)).toEqual({ count: 0, first: undefined });
  // A page is 1334 high and 667 is half of it. With 18 pages level 1 lies at -388 - 24012 + 667 =
  // -23733.
  expect(pagesIn(ADVENTURE)).toEqual({ count: 18, first: { x: 132, y: -388 - 1334 * 18 + 667 } });
});

// ---- the tutorial

async function startsCompanyLesson() {
  const game = await OfficeGame.inCompany(1, { isTaught: false });
  // Listens to the first text, after which the lesson points at its button.
  await game.listen();
  return game;
}

test('while the company is explained, no hand points at the next level', async () => {
  const game = await OfficeGame.open({ top: 4, isTaught: false });
  await game.winFromMap(5);
  await game.run.seconds(2);
  await game.tap('UIItemReward > panel', 4);
  expect(['textGuide', 'Role > sz'].filter(name => game.sees(name))).toEqual(['textGuide']);
});

test('in the company the tutorial stops the orders for ten taps, and only its button works', async () => {
  const game = await startsCompanyLesson();
  // Longer than the 20 s of an order, yet the gold stays at 300: the orders stand still. The tap
  // on the map button must have no effect either.
  await game.run.seconds(25);
  await game.tap('btnMap');
  expect(gold()).toBe(300);
  expect(game.sees('IdleGame')).toBe(true);
  // The place is taken once, before the taps. After the tenth the overlay no longer offers the
  // button, but the last two taps still have to land there.
  const button = game.find('UIGuide > btnAdvice')!.toWorld();
  // nobody counts them: two taps too many don't skip what he says next
  for (let tap = 0; tap < 12; tap++) {
    await game.run.tap(button);
    await game.run.seconds(0.15);
  }
  // Ten taps fill two orders of 20 s, and each pays 2 gold.
  expect(gold()).toBe(304);
  expect(game.sees('textGuide')).toBe(true);
  expect(game.sees('IdleGame > btnAdvice')).toBe(true);
  await game.listen();
  // The first tap opens the advisers, the other two raise the level from 1 to 3. The lesson is
  // over only after the panel is closed and the last text heard.
  for (const button of ['btnAdviser', 'btnInfoUpgrade', 'btnInfoUpgrade']) await game.tap(`UIGuide > ${button}`);
  expect(economy().getAdviserLevelByID(1)).toBe(3);
  expect(economy().getGuideIsAllEnd()).toBe(false);
  await game.tap('UIGuide > btnClose');
  await game.listen();
  expect(game.sees('UIGuide')).toBe(false);
  expect(economy().getCanProd()).toBe(true);
  expect(economy().getGuideIsAllEnd()).toBe(true);

  // the way to the map: a bubble at once, a dot after a minute without a new level, another look two minutes later
  const signs = () => ['mapTip', 'btnMap > Remind', 'btnMap > _lbl'].filter(name => game.sees(name));
  expect(signs()).toEqual(['mapTip']);
  await game.tap('btnOffice');
  expect(signs()).toEqual([]);
  await game.run.seconds(61);
  expect(signs()).toEqual(['btnMap > Remind']);
  await game.run.seconds(120);
  expect(signs()).toEqual(['btnMap > Remind', 'btnMap > _lbl']);
});

test('the offline popup ends a lesson and leaves its button in place', async () => {
  const game = await startsCompanyLesson();
  const { x, y } = game.find('UIGuide > btnAdvice')!.toWorld();
  // 500 s are above the two minutes from which the popup appears. The lesson gives way, and the
  // button has to be back in the company at the same spot.
  await game.away(500);
  expect(game.sees('UIGuide')).toBe(false);
  expect(game.find('IdleGame > btnAdvice')!.toWorld()).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

test('a lesson that is due waits for the offline popup', async () => {
  const first = await OfficeGame.inCompany(1, { isTaught: false });
  economy().saveAllData();
  const game = await OfficeGame.inCompany(1, { ...first.kill(), date: first.run.clock.now() + 500_000 });
  // Waits out the three seconds before the popup's button works. No lesson may start in the
  // meantime.
  await game.run.seconds(3);
  expect(game.sees('UIGuide')).toBe(false);
  await game.tap('btnReward', 1);
  expect(game.sees('textGuide')).toBe(true);
});

test.each(['the offline popup', 'a kill'])('the last lesson counts as finished when %s cuts it off', async cause => {
  // Lesson 3-1 is marked as finished, so opening the advisers starts the last one.
  const saves = { ls_morra3_UIGuideData: '{"finishGuideList":{"3-1":true}}' };
  const game = await OfficeGame.inCompany(1, { saves });
  await game.tap('btnAdviser');
  await game.tap('UIGuide > btnInfoUpgrade');
  // `kill()` is called here to read what has been stored so far; the game plays on.
  const taught = () => JSON.parse(game.kill().saves!.ls_morra3_UIGuideData!).finishGuideList;
  expect(taught(), 'a step has no save of its own').not.toHaveProperty('4-1');
  // Storing everything marks 4-1 as finished although its steps are not done. A kill afterwards
  // therefore does not repeat it.
  economy().saveAllData();
  expect(taught()).toHaveProperty('4-1');
  await (cause === 'a kill' ? OfficeGame.inCompany(1, game.kill()) : game.away(500));
  expect(economy().getGuideIsAllEnd()).toBe(true);
});

test('steps whose button is missing are passed over, and an overlay without a lesson closes', async () => {
  const game = await OfficeGame.open({ top: 2, isTaught: false });
  // At top level 2 the map is open and the lesson's buttons are not there. Its steps are skipped
  // instead of waiting for them forever.
  bus.emit('adviser-open');
  await game.listen();
  // Opens the overlay with no lesson to show; within a second it has to close by itself, or it
  // would block the screen.
  bus.emit(Manager.Res.resPath.UIGuide);
  await game.run.seconds(1);
  expect(game.sees('UIGuide')).toBe(false);
  expect(economy().getGuideIsAllEnd()).toBe(true);
});
