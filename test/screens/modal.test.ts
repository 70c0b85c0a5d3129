/*
 * Opens popups of many kinds by their events and checks one life cycle for each: it grows, rests,
 * and shrinks when its button is pressed. A node the size of the visible screen lies below and
 * counts the touches that reach it. Taps at three places must give 3 before and after the popup,
 * and 0 while it is there.
 */
import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { node, screen } from '../../src/engine';
import type { Openings, ScreenKey } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { UIChallengeLevelConfirmCtrl } from '../../src/screens/challenge/UIChallengeLevelConfirmCtrl';
import { UIChallengeLevelCtrl } from '../../src/screens/challenge/UIChallengeLevelCtrl';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Screens } from './screens';

const { resPath } = Manager.Res;
const won = { level: 3, gameMode: 0 };

test.each<[ScreenKey, string, what?: Openings[ScreenKey]]>([
  ['UITipsView', 'btnBack', [{ level: 3 }]],
  ['UISkipView', 'btnClose'],
  ['UIAddKey', 'btnClose'],
  ['UISetting', 'btnClose'],
  ['UICheatView', 'btnClose'],
  ['UIPowerNoEnough', 'btnClose', [2]],
  ['UIGameModeUnlockTips', 'btnClose', [5]],
  ['UIResultView', 'btnVideoNext', [won]],
  ['UIStoryResultView', 'btnNext0_Page1', [won]],
  ['UIChallengeLevel', 'btnClose', [3]],
  ['UIChallengeLevelConfirm', 'btnChallenge', [3]],
])(
  '%s grows, keeps touches to itself from the first moment, and shrinks when it is left',
  async (key, way, what = []) => {
    const game = await Screens.open();
    for (const Ctrl of [UIChallengeLevelCtrl, UIChallengeLevelConfirmCtrl]) new Ctrl();
    GameLaunch.instance.isOpenPowerSystem = true;
    GameData.instance.setPower(5);
    // `Screens.open` lets videos fail by default. Here one that is asked for succeeds.
    game.video.mockResolvedValue();
    const below = game.show(node('below', { ...screen.visible }));
    let touches = 0;
    below.on('start', () => void touches++);
    const tapAround = async () => {
      // Starts from zero on each call, so the result is for this round of three taps alone.
      touches = 0;
      for (const [x, y] of [
        [20, 20],
        [730, 1300],
        [375, 250],
      ] as const)
        await game.tap({ x, y });
      return touches;
    };
    expect(await tapAround()).toBe(3);

    game.emit(resPath[key], ...what);
    // Stops as soon as the popup exists. The first round of taps thus falls into its growing, when
    // its scale is still below 1.
    await game.until(() => !!game.find(key));
    expect(await tapAround()).toBe(0);
    expect(game.find(key)!.scale).toBeLessThan(1);
    await game.seconds(2.2);
    expect(await tapAround()).toBe(0);
    expect(game.find(key)!.scale).toBe(1);

    await game.press(key, way);
    // Looks into the middle of the shrinking: the popup is still there but smaller, and 0.3 s
    // later it is gone.
    await game.frames(25);
    expect(game.find(key)!.scale).toBeLessThan(1);
    await game.seconds(0.3);
    expect(game.find(key)).toBeNull();
    expect(await tapAround()).toBe(3);
  },
);
