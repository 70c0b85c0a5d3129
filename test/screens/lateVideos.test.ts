import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Manager } from '../../src/frame/Manager';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Need } from '../../src/screens/stamina/UIPowerNoEnoughCtrl';
import { Screens } from './screens';

const { UIPowerReward, UIPowerNoEnough, UIResultView, UIStoryResultView } = Manager.Res.resPath;

interface Offer {
  screen: string;
  open(game: Screens): void;
  /** The buttons that lead to the offer, those that ask for its video twice, and those that leave without it. */
  before?: string[];
  asks: [string, string];
  leaves: string[];
  pays: { keys?: number; stamina?: number };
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
];

test.each(offers)('$screen: a video that never answers holds nobody up, and late answers pay once', async offer => {
  const { screen, before = [], asks, leaves, pays } = offer;
  const game = await Screens.open();
  const { instance: data } = GameData;
  GameLaunch.instance.isOpenPowerSystem = true;
  game.switches.StoryNotTouchMistake = 0;
  data.setPower(3);
  const answers: (() => void)[] = [];
  game.video.mockImplementation(() => new Promise(resolve => void answers.push(resolve)));

  offer.open(game);
  await game.seconds(0.9);
  for (const button of before) await game.press(screen, button);
  await game.seconds(7);
  for (const button of asks) {
    await game.press(screen, button);
    await game.seconds(2);
  }
  expect(answers).toHaveLength(2);
  for (const button of leaves) await game.press(screen, button);
  await game.seconds(0.6);
  expect(game.find(screen)).toBeNull();
  for (const answer of answers) answer();
  await game.frames();
  expect({ keys: data.getKey(), stamina: data.getPower() - 3 }).toEqual({ keys: 0, stamina: 0, ...pays });
});
