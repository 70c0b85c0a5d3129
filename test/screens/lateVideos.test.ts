/*
 * Runs one scenario over a table of offers that pay for a video or a shared recording: the player
 * asks twice, gets no answer, leaves, and only then do both answers come. Each row says how to
 * open its screen, which buttons to press and what is paid in the end. The test checks that the
 * player can always get away, that two answers pay once, and that the next level is asked for at
 * most once.
 */
import { expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { eViewStyle } from '../../src/hosts/PlatformDefine';
import { recordEvents } from '../../src/play/solving';
import { UIResultView_ttCtrl } from '../../src/screens/result_tt/UIResultView_ttCtrl';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Need } from '../../src/screens/stamina/UIPowerNoEnoughCtrl';
import { Screens } from './screens';

const { UIPowerReward, UIPowerNoEnough, UIResultView, UIResultView_tt, UIStoryResultView } = Manager.Res.resPath;

interface Offer {
  screen: string;
  open(game: Screens): void;
  /** The buttons that lead to the offer, those that ask for its video twice, and those that leave without it. */
  before?: string[];
  asks: [string, string];
  leaves: string[];
  /**
   * Gains over the start of the test, which has no keys and 3 stamina; what is left out must not
   * change.
   */
  pays: { keys?: number; stamina?: number };
}

/** Here a shared recording stands in for the video. */
function shareInstead({ video }: Screens) {
  // The share calls the same mock as a video, so `holdVideos` holds its answer too. That works
  // because the mock object stays the same and only its behaviour is changed.
  vi.spyOn(Platform.instance, 'getIsByteDance').mockReturnValue(true);
  vi.spyOn(Platform.instance, 'shareRecord').mockImplementation(() => video());
}

const offers: Offer[] = [
  {
    screen: 'UIPowerRewardView',
    open: game => game.emit(UIPowerReward),
    before: Array(8).fill('btnHit'),
    asks: ['btnReward', 'btnReward'],
    leaves: ['btnGiveUp'],
    pays: { stamina: 6 },
  },
  {
    screen: 'UIStoryResultView',
    // The box is pressed before asking and once more before leaving, so the same button
    // `btnNext1_Page1` asks for a video the first time and goes on without one the second time.
    open: game => game.emit(UIStoryResultView, { level: 1, gameMode: 12 }),
    before: ['checkbox'],
    asks: ['btnNext0_Page1', 'btnNext1_Page1'],
    leaves: ['checkbox', 'btnNext1_Page1'],
    pays: { stamina: 4 },
  },
  {
    screen: 'UIResultView',
    open: game => game.emit(UIResultView, { level: 3, gameMode: 0 }),
    asks: ['btnVideo', 'btnVideo'],
    leaves: ['btnVideoNext'],
    pays: { keys: 75 },
  },
  {
    screen: 'UIPowerNoEnough',
    open: game => game.emit(UIPowerNoEnough, Need.Asked),
    asks: ['btnAdd', 'btnAdd'],
    leaves: ['btnClose'],
    pays: { stamina: 4 },
  },
  {
    screen: 'UIResultView',
    // Spies are set here and not in the table, because the platform of the running game exists
    // only once the test has opened it.
    open: game => {
      shareInstead(game);
      game.emit(UIResultView, { level: 3, gameMode: 0 });
    },
    asks: ['btnShare', 'btnShare'],
    leaves: ['btnShareNext'],
    pays: { stamina: 4 },
  },
  {
    screen: 'UIResultView_tt',
    open: game => {
      shareInstead(game);
      new UIResultView_ttCtrl();
      game.emit(UIResultView_tt, { tt_tipText: '', tt_levelText: '1' });
    },
    asks: ['btnShare', 'btnShare'],
    leaves: ['btnClose'],
    pays: { stamina: 4 },
  },
  {
    screen: 'UIStoryResultView',
    open: game => {
      // The test switches stamina on before it calls `open`, so this row can switch it off again;
      // its reward is keys.
      GameLaunch.instance.isOpenPowerSystem = false;
      // The spy is in place before its argument is worked out, but has no return value yet, so the
      // inner call still gets the real settings, of which only the style is replaced.
      vi.spyOn(PlatformConfig, 'getAppConfig').mockReturnValue({
        ...PlatformConfig.getAppConfig(),
        viewStyle: eViewStyle.Oppo,
      });
      game.emit(UIStoryResultView, { level: 1, gameMode: 12 });
    },
    asks: ['btn_reward_oppo', 'btn_reward_oppo'],
    leaves: ['btn_next_oppo'],
    pays: { keys: 50 },
  },
];

test.each(offers)('$screen, $asks.0: a silent video holds nobody up, and late answers pay once', async offer => {
  const { screen, before = [], asks, leaves, pays } = offer;
  const game = await Screens.open();
  const { instance: data } = GameData;
  GameLaunch.instance.isOpenPowerSystem = true;
  game.switches.StoryNotTouchMistake = 0;
  data.setPower(3);
  const stepsOn = recordEvents(['game-next']);
  // Has to come before the offer opens, so that no video is answered early.
  const answers = game.holdVideos();

  offer.open(game);
  await game.seconds(0.9);
  for (const button of before) await game.press(screen, button);
  await game.seconds(7);
  for (const button of asks) {
    await game.press(screen, button);
    // The first video is still silent, and after two seconds the button must work again; the two
    // held answers below prove that it did.
    await game.seconds(2);
  }
  expect(answers).toHaveLength(2);
  for (const button of leaves) await game.press(screen, button);
  await game.seconds(1.5);
  // The screen is gone before any answer arrives, so the payment can't depend on it still being
  // there.
  expect(game.find(screen)).toBeNull();
  for (const answer of answers) answer();
  await game.frames();
  expect(stepsOn.length, 'times that the next level is asked for').toBeLessThan(2);
  // `pays` overrides the zeros: for `{ stamina: 6 }` the expected gain is 6 stamina and no keys.
  // Paying for both answers would give 12 and fail.
  expect({ keys: data.getKey(), stamina: data.getPower() - 3 }).toEqual({ keys: 0, stamina: 0, ...pays });
});
