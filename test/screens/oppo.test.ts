/*
 * Plays the host's part for the advertisement panel and the desktop shortcut. `showNativeAds` is
 * replaced so that it only stores what was asked in `request` and the callback in `tell`. A test
 * opens the panel with `openAd`, then calls `tell` when it wants the answer to arrive, with 0 for
 * an advertisement and 1 for none. Both variables are filled by the panel, so they may be used
 * only after it has opened.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Node, node } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import type { NativeAdRequest } from '../../src/hosts/BaseSDK';
import { Platform } from '../../src/hosts/Platform';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { androidHome } from '../../src/screens/oppo/androidHome';
import { named } from '../run';
import { Screens } from './screens';

const { UIOppoAd, UIOppoAddDesktopIcon } = Manager.Res.resPath;
const { instance: platform } = Platform;
let game: Screens;
let request: NativeAdRequest;
let tell: (outcome: 0 | 1) => void;
beforeEach(async () => {
  game = await Screens.open();
  // Has to come after `Screens.open`, which sets the platform back to undefined.
  platform.platformId = ePlatformId.OPPO;
  vi.spyOn(platform, 'showNativeAds').mockImplementation((asked, told) => {
    request = asked;
    tell = told;
  });
});
afterEach(() => void vi.unstubAllGlobals());

async function openAd(type: number, place?: Node) {
  game.emit(UIOppoAd, type, place);
  await game.frames(2);
}
const shown = () => ['bg', 'banner', 'insert', 'native'].filter(name => game.part('UIOppoAd', name).active);

// Types 0 and 2 ask the host for 0, types 1 and 3 for 1. The last face is also the name of the
// container, which is why `bg` stands first for type 1.
test.each([
  [0, 0, ['banner']],
  [1, 1, ['bg', 'insert']],
  [2, 0, ['banner']],
  [3, 1, ['native']],
])('an advertisement of type %i shows when it has come, and its cross closes it', async (type, asked, faces) => {
  const target = game.show(node('target', { y: 100 }));
  await openAd(type, target);
  expect(request.type).toBe(asked);
  expect(request.container.name).toBe(faces.at(-1));
  // Nothing may be seen between the question and the answer.
  expect(shown()).toEqual([]);
  tell(0);
  await game.frames();
  expect(shown()).toEqual(faces);
  if (type === 2) expect(request.container.toWorld().y).toBeCloseTo(target.toWorld().y);
  await game.tap(request.container.child('close')!);
  expect(game.find('UIOppoAd')).toBeNull();
  // The host may answer again after the panel has closed. That must not throw.
  tell(0);
});

test.each([
  [0, true, true],
  [1, false, false],
  [2, true, false],
  [3, false, true],
])('without an advertisement of type %i: the host’s banner %s, the panel stays %s', async (type, banner, stays) => {
  const hosts = vi.spyOn(platform, 'showBannerAd2');
  await openAd(type);
  tell(1);
  expect(hosts).toHaveBeenCalledTimes(banner ? 1 : 0);
  expect(!!game.find('UIOppoAd')).toBe(stays);
  // Closes the panel of types 0 and 3, which stay without an advertisement, and must do no harm
  // where it has already gone.
  game.emit('hideNativeAds');
  expect(game.find('UIOppoAd')).toBeNull();
  // An answer after the end must not bring up a second host's banner, so the count stays as it
  // was.
  tell(1);
  expect(hosts.mock.calls.length).toBe(banner ? 1 : 0);
});

test('a panel that comes too late leaves at once', async () => {
  // Holds back the load, so that `hideNativeAds` comes while there is no panel yet. Once the load
  // goes on, the panel must not remain.
  const answer = game.hold(UIOppoAd);
  await openAd(3);
  game.emit('hideNativeAds');
  answer();
  await game.frames(3);
  expect(game.find('UIOppoAd')).toBeNull();
});

test('whoever has no shortcut can put one on the desktop', async () => {
  const ask = vi.spyOn(platform, 'hasShortcutInstalled').mockRejectedValueOnce(undefined);
  const button = () => game.part('AddDesktopIcon', 'btnAddDesktopIcon');
  const open = async () => {
    game.emit(UIOppoAddDesktopIcon);
    await game.frames(3);
  };
  await open();
  expect(button().active).toBe(false);
  Manager.UI.close(UIOppoAddDesktopIcon);

  // Rejected, the question hides the button; resolved, it shows it. The value is undefined both
  // times, so only the outcome counts.
  ask.mockResolvedValue(undefined);
  await open();
  // Failure comes first because the button must still be there for the second try. Success takes
  // it away.
  for (const [answer, notice, isStillOffered] of [
    ['fail', '添加桌面图标失败', true],
    ['success', '添加桌面图标成功', false],
  ] as const) {
    // Calls just the one handler that the row names, at once, as the host would after its own
    // dialogue.
    vi.stubGlobal('qg', { installShortcut: (answers: Record<string, () => void>) => answers[answer]!() });
    await game.tap(button());
    await game.frames(2);
    expect(game.text('FloatText', 'lblText')).toBe(notice);
    expect(button().active).toBe(isStillOffered);
  }
});

test('the phone editions lead to the store’s other games', async () => {
  const more = vi.spyOn(platform, 'showMoreGame');
  const panel = game.show(androidHome);
  await game.frames();
  await game.tap(named(panel, 'btnMore'));
  expect(more).toHaveBeenCalledOnce();
});
