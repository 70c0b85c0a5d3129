/*
 * Sets the scene for the tests of one host: it opens the game's screens, puts a double of the host
 * in place, and starts the platform with the adapter of the same name. The double must be
 * installed and the adapter chosen before init runs, because init is where the platform takes up
 * its host. A test gets both ends back, the sdk to call and the double to question.
 */
import { onTestFinished } from 'vitest';
import { audio, bus, clock, device, sound } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import type { Adapter } from '../../src/hosts/Adapter';
import { Platform } from '../../src/hosts/Platform';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { installEntryPoints } from '../../src/hosts/shells/entryPoints';
import { Screens } from '../screens/screens';
import { type AdapterName, type DoubleOf, doubles } from './doubles';
import { install } from './install';

const files = import.meta.glob<Record<string, Adapter>>('../../src/hosts/adapters/*.ts', { eager: true });
const adapters = Object.assign({}, ...Object.values(files)) as Record<AdapterName, Adapter>;

/** The game's screens on one host, with music playing and every ad unit set. */
export async function hosted<N extends AdapterName>(name: N) {
  const game = await Screens.open();
  game.video.mockRestore();
  // a notice that is still loading must not open in the next test
  onTestFinished(() => game.frames(2));
  const host = doubles[name](clock.after) as DoubleOf<N>;
  install(host, device);
  installEntryPoints();
  const platform = Platform.instance;
  Platform.Adapter = adapters[name];
  PlatformConfig.platformId = adapters[name].editions[0] ?? ePlatformId.None;
  Object.assign(PlatformConfig.getAppConfig().adConfig, { bannerAd: 'banner', rewardAd: 'reward', fullAd: 'full' });
  platform.server.shareList = [];
  platform.init(PlatformConfig.platformId);

  const notices: string[] = [];
  bus.on(Manager.Res.resPath.UIFloatText, ({ text }) => notices.push(text));
  const music = audio.music(sound('win'));
  // Volume notes are passed over, so music that was paused and then had its volume changed still
  // counts as silent.
  const isSilent = () => audio.notes.findLast(({ id, what }) => id === music && what !== 'volume')?.what === 'pause';
  return { game, host, platform, sdk: platform.sdk, notices, isSilent };
}
