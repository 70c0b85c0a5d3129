/*
 * Starts the real game once per edition against a double of its host and plays from the title into
 * the first story. `start` loads all modules anew, installs the host, and returns the tools with
 * which the tests press buttons, win and read the save. The tests cover the adapter in use, the
 * reward for each way a video can end, and play without a host.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { EventName } from '../../src/engine';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { adapterOf, type EditionName, editionNames } from '../../tools/plugins/edition';
import { type AdapterName, doubles } from './doubles';
import type { VideoEnd } from './doubles/Double';
import { install } from './install';

const FIRST_STORY = '/vantu_kel_level-story01_01.ts';
const stories = import.meta.glob<{ solve: Record<number, never> }>('../../src/levels/stories/**/*.ts');

/**
 * Replaced by `start` as soon as there is a run; until then it reports no errors, so a failure
 * before that point is not followed by a second one here.
 */
let takeErrors = (): unknown[] => [];
afterEach(() => expect(takeErrors()).toEqual([]));

/** Starts the game afresh as the edition's build would, and goes from the title into the first story. */
async function start(edition: EditionName, { isHostThere = true } = {}) {
  // Singletons and listeners live in the modules, so these are dropped first. The imports below
  // are dynamic for the same reason: they must come after the reset and after the mock of the
  // edition.
  vi.resetModules();
  const adapter = adapterOf(edition);
  vi.doMock('virtual:edition', async () => ({
    platformId: ePlatformId[edition],
    Adapter: adapter && (await import(/* @vite-ignore */ adapter.file))[adapter.name],
  }));
  const engine = await import('../../src/engine');
  const { Run } = await import('../run');
  const { SteppedHands } = await import('../hands');
  const { playMoves } = await import('../../src/play/solving/playMoves');
  const { findNode } = await import('../../src/play/solving/spots');
  const { startGame } = await import('../../src/game');
  const { Platform } = await import('../../src/hosts/Platform');
  const { PlatformConfig } = await import('../../src/hosts/PlatformConfig');

  const run = new Run();
  takeErrors = () => run.takeErrors();
  // The clock comes from the engine just imported. One from an earlier import would belong to
  // another set of modules.
  const host = adapter && isHostThere ? doubles[adapter.name as AdapterName](engine.clock.after) : undefined;
  install(host, engine.device);
  // An id that the edition already has is kept.
  PlatformConfig.appInfo[ePlatformId[edition]].adConfig.rewardAd ||= 'reward';
  const events: EventName[] = [];
  for (const name of ['load-level', 'game_success1', 'game_success2', 'game-result'] as const) {
    engine.bus.on(name, () => events.push(name));
  }
  const seen = (name: string) => findNode(engine.stage.root, name);
  async function press(name: string) {
    await run.until(() => !!seen(name));
    await run.seconds(0.6);
    // Looked up again after the wait, because the node found before it may have been replaced.
    await run.tap(seen(name)!);
  }
  /** The bottom bar comes when it is the player's turn. */
  async function untilTurn() {
    await run.until(() => events.includes('load-level'));
    await run.until(() => !!seen('btnTips'));
    await run.seconds(1);
  }
  async function win() {
    const { solve } = await Object.entries(stories).find(([file]) => file.endsWith(FIRST_STORY))![1]();
    // The level is fetched by a function at each use, as the last child of `levelNode`, so a level
    // that is swapped during the moves is still found.
    await playMoves(solve[1]!, new SteppedHands(run, () => seen('levelNode')!.children.at(-1)!, events));
    await run.until(() => !!seen('UIStoryResultView'));
    await run.seconds(1);
  }
  const saved = () => JSON.parse(engine.storage.get('morra3')!) as { power: number };

  // Not awaited: the game's start may depend on the clock, which moves only through the steps
  // below.
  void startGame();
  await press('btnStart');
  await untilTurn();
  return { ...engine, run, host, platform: Platform.instance, seen, press, win, saved };
}

const SHARING = ['MiniGame_WeChat', 'MiniGame_ByteDance', 'MiniGame_QQ', 'MiniGame_BaiDu'];
/**
 * The first pattern that fits wins. `OPPO` by itself is the quick game, whereas names that begin
 * with `OPPO_` run in the Android shell.
 */
const ADAPTERS = [
  [/WeChat/, 'WeChat'],
  [/ByteDance/, 'ByteDance'],
  [/QQ/, 'QQPlay'],
  [/BaiDu/, 'BaiDu'],
  [/IOS/, 'AppleIOS'],
  [/^Android|^OPPO_/, 'AnZhuo'],
  [/^OPPO$/, 'OPPO'],
  [/VIVO/, 'VIVO'],
  [/None|WEB/, 'BaseSDK'],
] as const;

test.each(editionNames)('the edition %s starts on its host, and its first level is won', async edition => {
  const { host, platform, seen, win } = await start(edition);
  const [, adapter] = ADAPTERS.find(([names]) => names.test(edition))!;
  expect(platform.platformId).toBe(ePlatformId[edition]);
  expect(platform.sdk.constructor.name).toBe(adapter);
  await win();
  expect(!!seen('btnShare_Page1')).toBe(SHARING.includes(edition));
  // The level package is asked for exactly once.
  if (edition === 'MiniGame_WeChat') expect(host!.callsOf('loadSubpackage')).toEqual([[{ name: 'level' }]]);
});

const ONE_OF_EACH = [...SHARING, 'OPPO', 'VIVO', 'Android_CN', 'IOS_CN'] as EditionName[];

test.each(ONE_OF_EACH)('in %s only a whole video gives stamina, and the game goes on after each', async edition => {
  const { run, host, audio, loop, press, saved } = await start(edition);
  const music = audio.notes.findLast(({ what }) => what === 'music')!.id;
  // Volume changes say nothing about playing, so the last other note for this piece of music
  // decides.
  const isSilent = () => audio.notes.findLast(({ id, what }) => id === music && what !== 'volume')!.what === 'pause';
  // The failure comes first, and a whole video follows both a failed one and one cut short, which
  // shows that neither spoils the next reward.
  for (const how of ['failed', 'whole', 'cut short', 'whole'] satisfies VideoEnd[]) {
    const before = saved().power;
    // Set before the button is pressed, since the mini-game doubles fail in `show` itself and have
    // no later failure to send.
    if (how === 'failed') host!.failing.add('show');
    await press('btnVideo');
    host!.startVideo();
    await run.seconds(1);
    // quick games mute the game themselves
    if (how === 'whole') expect(isSilent()).toBe(edition !== 'OPPO' && edition !== 'VIVO');
    host!.endVideo(how);
    host!.failing.clear();
    await run.seconds(0.2);
    const outcome = { stamina: saved().power - before, isSilent: isSilent(), isPaused: loop.paused };
    // Whatever the ending, the music must play and the loop must run again. `how` is the message
    // that tells which round failed.
    expect(outcome, how).toEqual({ stamina: how === 'whole' ? 4 : 0, isSilent: false, isPaused: false });
  }
});

test.each(['MiniGame_WeChat', 'OPPO', 'IOS_CN'] as const)('%s plays without its host, and says so', async edition => {
  // The spy is in place before `start`, where the warning is given. It is not restored between
  // editions, so calls from the one before are cleared.
  const warn = vi.spyOn(console, 'warn').mockClear();
  const { seen, press, run, win, saved } = await start(edition, { isHostThere: false });
  expect(warn.mock.calls).toEqual([[`No host for the edition ${edition}: the game plays without one.`]]);
  const before = saved().power;
  await press('btnVideo');
  await run.seconds(0.2);
  // Without a host there is no video to watch, and the press gives the 4 stamina directly.
  expect(saved().power).toBe(before + 4);
  await win();
  // This holds for the WeChat edition too, which does show the button when its host is there.
  expect(seen('btnShare_Page1')).toBeFalsy();
});
