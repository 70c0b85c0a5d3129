/*
 * Starts the whole game again and again inside a `Run` and watches the way from splash to title:
 * which managers are made, which events are heard, how long the logo stays, and what happens when
 * tables, packages or the server's time are late. The constructors of the listed classes are
 * wrapped first and the game is imported after that, because a module loaded earlier would keep
 * the plain classes. `created` is not emptied between tests, so the one that checks the order of
 * the managers has to come first.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { audio, bus, device, http, notice, resources, sound, stage } from '../../src/engine';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { Run } from '../run';

const created: string[] = [];
const files = [
  ...['data/GameData', 'frame/Global', 'frame/log/game_log', 'frame/load/AssetManager', 'frame/load/ResManager'],
  ...['frame/view/ModuleManager', 'frame/RemindManager', 'frame/sound/SoundManager', 'frame/view/UIManager'],
  ...['frame/load/NodePoolManager', 'frame/EffectManager'],
];
for (const file of files) {
  // Relies on each listed file exporting a class under its own file name.
  const name = file.split('/').at(-1)!;
  vi.doMock(`../../src/${file}`, async original => {
    const module = await original<Record<string, new () => object>>();
    const construct: ProxyHandler<new () => object>['construct'] = (Type, args, target) => {
      created.push(name);
      // Handing `target` on as new.target keeps the prototype right when a subclass is being made.
      return Reflect.construct(Type, args, target);
    };
    return { ...module, [name]: new Proxy(module[name]!, { construct }) };
  });
}

let run: Run;
let game: typeof import('../../src/game');
let launch: typeof import('../../src/screens/splash/GameLaunch');

beforeAll(async () => {
  game = await import('../../src/game');
  launch = await import('../../src/screens/splash/GameLaunch');
});

/** Starts the game and waits for its title. */
async function start() {
  run = new Run();
  game.startGame();
  await run.until(() => stage.sceneName === 'kestrin_start1');
}

test('the game starts: splash, tables, the progress, the managers, and after two seconds the title', async () => {
  run = new Run();
  const heard: string[] = [];
  for (const name of ['player-login', 'onshow', 'language-init', 'onhide', 'player-offline'] as const) {
    bus.on(name, () => heard.push(name));
  }
  game.startGame();
  await run.until(() => stage.sceneName === 'kestrin_splash');
  expect(created).toEqual(['AssetManager']);
  await run.until(() => created.length > 1);
  expect(created).toEqual([
    ...['AssetManager', 'game_log', 'GameData', 'Global', 'ModuleManager', 'ResManager', 'RemindManager'],
    ...['SoundManager', 'UIManager', 'NodePoolManager', 'EffectManager'],
  ]);
  expect(heard).toEqual(['player-login', 'onshow', 'language-init', 'player-login']);
  const frames = await run.until(() => stage.sceneName === 'kestrin_start1');
  // `until` answers with the number of frames, 60 to the second; one digit of precision allows
  // 0.05 s either way.
  expect(frames / 60).toBeCloseTo(2, 1);
  expect(launch.GameLaunch.instance.node.isLive).toBe(true);

  // Emptied in place, as the handlers go on pushing to this very array.
  heard.length = 0;
  device.hidden.send();
  device.shown.send();
  await run.frames();
  expect(heard).toEqual(['onhide', 'player-offline', 'onshow', 'language-init', 'player-login']);
});

// Without a server the time already seen counts towards the two seconds: 2 - 1.5 leaves 0.5, and 9
// leaves none. With a server the full two pass in spite of the 9.
test.each([
  ['', 1.5, 0.5],
  ['', 9, 0],
  ['http://server', 9, 2],
])('with the server "%s" a logo that has been up for %f s stays for %f more', async (server, seen, stays) => {
  run = new Run();
  vi.spyOn(device, 'secondsSeen').mockReturnValue(seen);
  game.startGame({ server });
  await run.until(() => stage.sceneName === 'kestrin_splash');
  expect((await run.until(() => stage.sceneName === 'kestrin_start1')) / 60).closeTo(stays, 0.1);
  vi.restoreAllMocks();
});

test('native interstitials count only seconds of play, and wait for the last one to end', async () => {
  await start();
  const { Platform } = await import('../../src/hosts/Platform');
  const shown = vi.spyOn(Platform.instance, 'showNativeAdvanceBannerType');
  Platform.instance.server.switchTable.NativeAdTimer = 3;
  const counts = [];
  for (const event of [
    'game_success2',
    'level-enter',
    'game_success2',
    'level-enter',
    'level-enter',
    'ad-finished',
  ] as const) {
    bus.emit(event);
    await run.seconds(2);
    counts.push(`${event} ${shown.mock.calls.length}`);
  }
  // Play runs from `level-enter` to `game_success2`. The first stretch gives 2 of the 3 seconds,
  // the pause nothing, and the second stretch reaches 3 after one more. The next advert is held
  // back until `ad-finished`, from which three seconds count anew: the 2 in the loop and the 1
  // below.
  expect(counts).toEqual([
    ...['game_success2 0', 'level-enter 0', 'game_success2 0'],
    ...['level-enter 1', 'level-enter 1', 'ad-finished 1'],
  ]);
  await run.seconds(1);
  expect(shown.mock.calls).toEqual([
    [2, false],
    [2, false],
  ]);
});

test('the next level is there before it is entered', async () => {
  await start();
  await run.seconds(2);
  expect(resources.get('prefab', 'vantu_kel/prefab/level/vantu_kel_level-story01_01')).toBeDefined();
});

const HOUR = 3600;

// In 400 s two points have come back, and 8 is the ceiling that an hour more runs into. The
// server's answer corrects a wrong clock, and changes made meanwhile are applied to the corrected
// count one by one, not below zero: 2, 1, 0, 0 and then 4, where their plain sum would give 3.
// Without an answer the device's own count stands, 8 - 1 = 7.
test.each([
  { clock: 'right', ahead: 0, atOnce: 2, answers: 'late', later: 2 },
  { clock: 'right', ahead: 0, atOnce: 2, answers: 'never', later: 2 },
  { clock: 'right', ahead: 0, atOnce: 2, answers: 'when the device wakes up', later: 8 },
  { clock: 'an hour slow', ahead: -HOUR, atOnce: 0, answers: 'late', later: 2 },
  { clock: 'an hour fast', ahead: HOUR, atOnce: 8, answers: 'late', later: 2 },
  { clock: 'an hour fast', ahead: HOUR, atOnce: 8, changes: [-1], answers: 'late', later: 1 },
  { clock: 'an hour fast', ahead: HOUR, atOnce: 8, changes: [-1, -1, -1, 4], answers: 'late', later: 4 },
  { clock: 'an hour fast', ahead: HOUR, atOnce: 8, changes: [-1], answers: 'never', later: 7 },
  { clock: 'an hour fast', ahead: HOUR, atOnce: 8, changes: [-1], answers: 'after an hour', later: 8 },
])(
  'two points are due; with a clock that is $clock there are $atOnce, and after $changes and an answer that comes $answers $later',
  async ({ ahead, atOnce, changes = [], answers, later }) => {
    const { GameData } = await import('../../src/data/GameData');
    const { Platform } = await import('../../src/hosts/Platform');
    run = new Run();
    const now = run.clock.now() / 1000;
    run.texts.setItem('morra3', JSON.stringify({ power: 0, powerRestore: now - 400 }));
    run.clock.setDate((now + ahead) * 1000);
    let answer = () => {};
    http.use(
      ({ address }) =>
        new Promise(resolve => {
          // Requests for anything else stay open for good. `answer` belongs to the latest request
          // for the time, and its text holds the time at which that was asked, not the time of the
          // answer.
          if (!address.endsWith('/time')) return;
          const text = JSON.stringify({ code: 0, data: { time: run.clock.now() / 1000 - ahead } });
          answer = () => resolve({ status: 200, text });
        }),
    );
    // `Platform.instance` outlives a test, so callbacks that an earlier start may have left there
    // are dropped before this one.
    Platform.instance.sdk.onShowEventCallBacks.clear();
    game.startGame({ server: 'http://server' });
    for (const scene of ['kestrin_splash', 'kestrin_start1']) await run.until(() => stage.sceneName === scene);
    const { instance: data } = GameData;
    expect(data.getPowerNow()).toBe(atOnce);
    for (const count of changes) data.addPower(count);
    if (answers === 'when the device wakes up') run.clock.setDate(run.clock.now() + HOUR * 1000);
    else if (answers !== 'late') await run.seconds(6);
    if (answers === 'after an hour') {
      run.clock.advance(HOUR * 1000);
      device.hidden.send();
      device.shown.send();
    }
    if (answers !== 'never') answer();
    await run.frames();
    expect(data.getPowerNow()).toBe(later);
  },
);

test('a splash whose tables do not arrive says so, and goes on when they do', async () => {
  const { Cfg } = await import('../../src/data/Cfg');
  const tables = vi.spyOn(Cfg, 'initBySingleJson').mockRejectedValue(new Error('no connection'));
  run = new Run();
  game.startGame({ lang: 'de' });
  await run.seconds(5);
  expect(stage.sceneName).toBe('kestrin_splash');
  expect(notice.text).toBe('Schlechte Verbindung. Neuer Versuch…');
  // Nothing is started again from here: the splash itself keeps trying and goes on once the tables
  // arrive.
  tables.mockResolvedValue();
  await run.until(() => stage.sceneName === 'kestrin_start1');
  expect(notice.text).toBe('');
});

test('a page whose `wx` is WeChat’s script for sharing starts like any other', async () => {
  // This `wx` has no `loadSubpackage`, so the mere presence of the global must not be taken for a
  // host that hands out packages.
  vi.stubGlobal('wx', { config() {}, updateAppMessageShareData() {} });
  onTestFinished(() => void vi.unstubAllGlobals());
  await start();
});

test('a splash whose package of levels the host does not give says so, and goes on when it comes', async () => {
  let isThere = false;
  const loadSubpackage = vi.fn(({ success, fail }) => (isThere ? success() : fail()));
  vi.stubGlobal('wx', { loadSubpackage });
  onTestFinished(() => void vi.unstubAllGlobals());
  const warned = vi.spyOn(console, 'warn').mockReturnValue();
  run = new Run();
  game.startGame({ lang: 'de' });
  // Three calls mean that the splash has asked again at least twice. `isThere` is read on each
  // call, so the first one after the change succeeds.
  await run.until(() => loadSubpackage.mock.calls.length > 2);
  expect(notice.text).toBe('Schlechte Verbindung. Neuer Versuch…');
  expect(`${warned.mock.calls}`).toContain('package "level"');
  isThere = true;
  await run.until(() => stage.sceneName === 'kestrin_start1');
  expect(notice.text).toBe('');
});

test.each([
  ['with', true],
  ['without', false],
])('an edition %s sound plays accordingly', async (_with, isSound) => {
  const edition = PlatformConfig.getAppConfig();
  const play = vi.fn();
  edition.isSound = isSound;
  // The edition is a shared object and must get its sound back even if the test fails.
  onTestFinished(() => {
    edition.isSound = true;
    audio.use(null);
  });
  run = new Run();
  audio.use({ open: true, play, stop() {}, setVolume() {} });
  game.startGame();
  await run.until(() => stage.sceneName === 'kestrin_start1');
  device.shown.send();
  audio.effect(sound('click'));
  audio.music(sound('click'));
  expect(play).toHaveBeenCalledTimes(isSound ? 2 : 0);
});
