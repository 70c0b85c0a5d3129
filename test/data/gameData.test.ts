/*
 * Tests how GameData loads, repairs, counts and stores a player's progress, without a browser.
 * Each test gets a new Run with its own texts and clock, and a set of switches that the host
 * serves. Calling start builds a new GameData on what is stored, so a second call without an
 * argument plays the part of a restart. The events that it records in heard are compared along
 * with the data.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { bus, storage } from '../../src/engine';
import { host, setHost } from '../../src/frame/host';
import { Manager } from '../../src/frame/Manager';
import { defaultSwitches } from '../../src/hosts/switches';
import { progress } from '../progress';
import { Run } from '../run';

/**
 * In seconds, while the clock counts milliseconds; hence the factor of 1000 where it is moved.
 */
const DAY = 24 * 60 * 60;
let run: Run;
let switches: Record<string, unknown>;
let heard: unknown[][];

beforeAll(() => Cfg.initBySingleJson());
beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  run = new Run();
  switches = defaultSwitches();
  // The switches are looked up at every call, so a test can change them after the game has
  // started.
  setHost({ ...host, getIsByteDance: () => false, server: { getSwitchNumberFiled: key => switches[key] } });
});

/** The game is started anew with what is stored. */
function start(stored?: object | string) {
  // Drops the listeners of the GameData before, which would otherwise answer events along with the
  // new one.
  bus.clear();
  heard = [];
  const events = ['player-secondDay', 'key-change', 'next-topLevel', 'game-max', 'gamelog', 'game-nextLevel'] as const;
  for (const name of events) bus.on(name, (...args) => heard.push([name, ...args]));
  // Has to be there before init. A string is stored as it stands, which lets a test store broken
  // JSON; without an argument the last save stays.
  if (stored) run.texts.setItem('morra3', typeof stored === 'string' ? stored : JSON.stringify(stored));
  const data = new GameData();
  data.init();
  return data;
}
const stored = () => JSON.parse(run.texts.getItem('morra3')!);

test('an old save becomes a new one', () => {
  const data = start({ topLevel: 40, key: 3, key2: 10 });
  // An old key is worth 50 new ones: 3 * 50 + 10 = 160.
  expect(progress()).toMatchObject({ keys: 160, topLevel: 40 });
  expect(data.getTotalPassLevel()).toBe(40);
  expect(stored()).toMatchObject({ key: 0, key2: 160, topLevels: { 0: 40 } });
  expect(stored()).not.toHaveProperty('topLevel');
  // Starting again must not convert a second time, which is why the old count is stored as 0.
  expect(start().getKey()).toBe(160);
});

test('days and starts are counted', () => {
  const logins = (data: GameData) => ({
    days: data.getLoginDay(),
    today: data.getCurDayLoginNum(),
    isNew: data.getIsNewUser(),
  });
  expect(logins(start())).toEqual({ days: 1, today: 1, isNew: true });
  expect(logins(start())).toEqual({ days: 1, today: 2, isNew: true });
  expect(heard).toEqual([]);
  run.clock.advance(3 * DAY * 1000);
  // Days with a login are counted, not days gone by: three days later is day 2.
  expect(logins(start())).toEqual({ days: 2, today: 1, isNew: false });
  expect(heard).toEqual([['player-secondDay']]);
  run.clock.setDate(run.clock.now() - 2 * DAY * 1000);
  // A clock that is set back opens no new day; the start counts as the second of the same one.
  expect(logins(start())).toEqual({ days: 2, today: 2, isNew: false });
});

test('what is stored but makes no sense does no harm', () => {
  const complaint = vi.spyOn(console, 'error').mockReturnValue();
  expect(start('{"key2":12').getKey()).toBe(0);
  // The broken text is kept under a name of its own, since the next save overwrites the original.
  expect(run.texts.getItem('morra3_unreadable')).toBe('{"key2":12');
  expect(complaint).toHaveBeenCalledOnce();

  // JSON.parse makes __proto__ a plain key of its own, and its power of 99 must not get through.
  // Values of the wrong type fall back to their defaults, and in topLevels just the bad entry
  // goes, so the total is 3.
  const text = '{"__proto__":{"power":99},"key2":"12","power":null,"topLevels":{"0":"x","1":3},"isMark":1,"later":[7]}';
  const data = start(text);
  expect(progress()).toMatchObject({ keys: 0, stamina: 5 });
  expect(data.getIsMark()).toBe(false);
  expect(data.getTotalPassLevel()).toBe(3);
  // A field that the game doesn't know stays in memory but isn't in the stored text.
  expect(data._vo).toMatchObject({ later: [7] });
  expect(stored()).not.toHaveProperty('later');
  expect(start('null').getPower()).toBe(5);
});

test('stored numbers that cannot be count as values of the wrong type', () => {
  const topLevels = { 0: 2.5, 1: -1, 2: true, 12: 3 };
  const data = start({ key: -1, key2: -50, power: -1, topLevel: 1e300, topLevels, mapIndex: -2, powerRestore: -9 });
  expect(data._vo).toMatchObject({ key2: 0, power: 5, powerRestore: 0 });
  // Levels have to be whole and not negative, so 2.5, -1 and true go and 3 stays.
  expect(data._vo.topLevels).toEqual({ 12: 3 });
  expect(data._vo.mapIndex).not.toBe(-2);
  // Fractions are fine for stamina and its time, so they come through unchanged.
  const sound = { powerRestore: 1234.5, power: 2.5, isMarkList: { 5: true } };
  expect(start(sound)._vo).toMatchObject(sound);
});

test('a storage that refuses leaves a line, and play goes on', () => {
  const complaint = vi.spyOn(console, 'warn').mockReturnValue();
  const full = () => {
    throw new Error('full');
  };
  storage.use({ getItem: full, setItem: full, removeItem: full, keys: full });
  const data = start();
  data.addKey(50);
  expect(complaint).toHaveBeenCalled();
  // The keys outlast a restart although every write has failed.
  expect(start().getKey()).toBe(50);
});

test('every mode has its levels', () => {
  const data = start();
  const modes = [...data.modeCfgByGameID.keys()];
  const firsts = modes.map(mode => [
    data.getMapNameByGameMode(mode),
    data.getLevelMapCfgByGameMode(mode).get(1)?.levelID,
  ]);
  // toEqual compares the whole set, so a mode too many or too few fails as well.
  expect(Object.fromEntries(firsts)).toEqual({
    ...{ LevelMap12: '-story01_01', LevelMap21: '-story01_16', LevelMap22: '-story01_25', LevelMap0: '-1' },
    ...{ LevelMap1: '-346', LevelMap2: '-240', LevelMap3: '-266', LevelMap4: '-71', LevelMap5: '768' },
    ...{ LevelMap6: '-34', LevelMap7: '-11', LevelMap9: '-111' },
  });
  expect(data.getIsStoryGame(12, 1)).toBe(true);
  expect(data.getIsStoryGame(0, 1)).toBe(false);
  expect(data.getIsStoryGame(12, 99)).toBe(false);
  expect(modes.every(mode => data.getGameModeIsUnlock(mode))).toBe(true);
  expect(data.getCurGameModeUnlockIndex()).toBe(12);

  expect(data.getMaxLevelByGameMode(12)).toBe(24);
  switches.LevelMapRefIndex = 1;
  bus.emit('bms-switch');
  // The switch picks another table for the mode, LevelMap12_1, which has one level less.
  expect(data.getMaxLevelByGameMode(12)).toBe(23);
  expect(data.getMapName()).toBe('LevelMap12_1');
  setHost({ ...host, getIsByteDance: () => true });
  switches.isAuditing = 1;
  bus.emit('bms-switch');
  expect(data.getMapName()).toBe('LevelMap999');
  expect(data.getMaxLevel()).toBe(152);
});

test('a native channel without a table of its own plays the main one', () => {
  setHost({ ...host, getLevelMapRandIndex: () => 3 });
  const data = start();
  expect(data.getMapName()).toBe('LevelMap0');
  expect(data.getMaxLevel()).toBe(Cfg.LevelMap0.count);
  expect(data.getLevelMapIndex()).toBe(3);
  // beforeEach builds on the host as it stands and replaces just two of its members, so this one
  // would reach the later tests.
  setHost({ ...host, getLevelMapRandIndex: () => 0 });
});

test('the mode to go on with is the first that is offered and not finished', () => {
  const data = start({ topLevels: { 12: 24, 21: 3 } });
  // Mode 12 is finished at 24, so 21 comes next, at the level after its 3 passed ones.
  expect(data.getRecentlyGameModeAndLevel()).toEqual([21, 4]);
  switches.GameModeFlag = 1;
  expect(data.getRecentlyGameModeAndLevel()).toEqual([0, 1]);
  for (const mode of data.modeCfgByGameID.keys()) data.setTopLevelByGameMode(mode, 200);
  // 200 lies beyond the last level of every mode. With none left the mode is -1, and the pair
  // falls back to the first level of mode 12.
  expect(data.getRecentlyGameMode()).toBe(-1);
  expect(data.getRecentlyGameModeAndLevel()).toEqual([12, 1]);
});

// The columns are the highest level passed before, the level played, the state after and the
// events. Winning 5 after 4 moves the top to 5; winning 9 after 4 leads on to 10 but leaves the
// top at 4. Mode 4 ends at 14, so there the next level is the same one again.
test.each([
  ['at the front', 4, 5, { topLevel: 5, level: 6, isLast: false }, [['next-topLevel'], ['game-nextLevel', 6, 5]]],
  ['again', 7, 3, { topLevel: 7, level: 4, isLast: false }, [['game-nextLevel', 4, 3]]],
  ['ahead', 4, 9, { topLevel: 4, level: 10, isLast: false }, [['game-nextLevel', 10, 9]]],
  [
    'of the last level',
    13,
    14,
    { topLevel: 14, level: 14, isLast: true },
    [['next-topLevel'], ['game-max'], ['game-nextLevel', 14, 14]],
  ],
  [
    'in a finished mode',
    14,
    14,
    { topLevel: 14, level: 14, isLast: true },
    [['game-max'], ['gamelog', 'Level_marker_All', 1], ['game-nextLevel', 14, 14]],
  ],
])('a win %s', (_, top, played, after, events) => {
  const data = start();
  data.setGameMode(4);
  data.setTopLevel(top);
  data.setCurLevel(played);
  const isLast = data.nextLevel();
  expect({ ...progress(), isLast }).toMatchObject(after);
  expect(heard).toEqual(events);
  expect(stored().topLevels[4]).toBe(after.topLevel);
});

test('keys are earned and spent, and stamina is stored as it comes', () => {
  const data = start({ key2: 120 });
  const flying = vi.spyOn(Manager.Effect, 'showKeyEffect').mockReturnValue();
  data.addKey(-50);
  expect(stored().key2).toBe(70);
  data.addKey(75);
  // Sets the value that is already there, 70 + 75 = 145, and so raises no event. The call without
  // a number raises none either.
  data.setKey(145);
  data.setKey();
  expect(heard).toEqual([
    ['key-change', -50, 70, 120],
    ['key-change', 75, 145, 70],
  ]);
  // Only the gain is shown flying; the 50 spent before it are not.
  expect(flying.mock.calls).toEqual([[75, 75, 70]]);
  data.setKey(0);
  data.saveData();
  expect(start().getKey()).toBe(0);
  data.addPower(3);
  expect(start().getPower()).toBe(8);
});

// The columns are the stamina, the seconds since it last came back, the switches, the stamina
// after and the seconds to the next. By default one comes every 180 seconds: 1000 seconds give 5
// and leave 100 over, so 2 becomes 7 with 80 to go. The limit of 8 stops the growth but doesn't
// cut a 9, and at the limit the wait is 0.
test.each([
  ['while the player was away', 2, 1000, {}, 7, 80],
  ['up to the limit', 2, 5000, {}, 8, 0],
  ['not above the limit', 9, 5000, {}, 9, 0],
  ['by the switches', 2, 1000, { staminaMax: 12, staminaInterval: 100 }, 12, 0],
  ['by switches that are texts', 2, 1000, { staminaMax: '12', staminaInterval: '100' }, 12, 0],
  ['only while the server lets it', 2, 1000, { staminaMax: 0 }, 2, 0],
  ['but not from the future', 2, -1000, {}, 2, 180],
])('stamina comes back %s', (_, power, ago, served, after, next) => {
  Object.assign(switches, served);
  // Stored in seconds, so the clock's milliseconds are divided first. A negative ago puts the time
  // into the future.
  const data = start({ power, powerRestore: run.clock.now() / 1000 - ago });
  bus.emit('onshow');
  expect(data.getPower()).toBe(after);
  expect(data.restorePower()).toBe(next);
  expect(stored().power).toBe(after);
});
