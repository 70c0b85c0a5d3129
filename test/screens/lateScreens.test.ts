/*
 * Holds back the file of one screen, brings the game into an awkward state, and only then lets the
 * screen arrive. `enter` starts a level and returns the function that delivers the late screen; a
 * test calls it at the moment it is about and checks what is left on the stage a little later.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { fingers, resources, stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { movesOf, playMoves } from '../../src/play/solving';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Need } from '../../src/screens/stamina/UIPowerNoEnoughCtrl';
import { SteppedHands } from '../hands';
import { loadLevel } from '../levels/files';
import { Screens } from './screens';

const { GameScene, UIGameModeSelect, UIPowerNoEnough, UIResultView, UISetting, UISkipView, UITipsView } =
  Manager.Res.resPath;
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  data.setKey(200);
});

/** Plays a level in which one screen comes only when the returned function is called. */
async function enter(mode: number, level: number, late: string) {
  // A copy that is already loaded has to go first, so that the next opening really waits for the
  // held file.
  resources.release('prefab', late);
  const arrive = game.hold(late);
  data.goOnWithMode(mode);
  data.setCurLevel(level);
  stage.load(GameScene);
  await game.seconds(1.5);
  return arrive;
}

test.each([
  ['the list of modes', 'btnBack', UIGameModeSelect],
  ['the settings', 'btnSetting', UISetting],
])('%s can be seen and used when they come while a story says "one month later"', async (_what, button, path) => {
  const arrive = await enter(12, 22, path);
  const cover = stage.canvas!.child('Transition')!;
  await game.press('LevelGame', button);
  // Waits for the story to draw its cover, for 10 s at most. The screen arrives under it, and the
  // cover must be gone a second later or it would hide the screen.
  await game.until(() => cover.active, 10);
  arrive();
  await game.seconds(1);
  expect(cover.active).toBe(false);
});

test.each([
  ['-206', 4, 2],
  ['-19', 5, 19],
])('%s can’t be lost any more when a skip was paid for and its result is late', async (id, mode, level) => {
  const arrive = await enter(mode, level, UIResultView);
  const { wrong } = await loadLevel(id);
  game.emit('game-skip');
  // Plays the moves that normally lose the level, after the skip was paid for. The level is looked
  // up through a function, so the hands find the node that is there when they need it.
  await playMoves(movesOf(wrong)!, new SteppedHands(game, () => game.part('LevelGame', 'levelNode').children[0]!, []));
  await game.seconds(4);
  arrive();
  await game.seconds(1);
  expect(game.find('UIResultView')).not.toBeNull();
});

test.each([
  ['btnNext', UISkipView],
  ['btnTips', UITipsView],
])('a finger that lies on "back" when the popup of %s comes doesn’t leave the level', async (button, popup) => {
  const arrive = await enter(0, 1, popup);
  await game.press('LevelGame', button);
  const back = game.part('LevelGame', 'btnBack').toWorld();
  // The finger goes down before the popup arrives and up after it, at the same place. Without the
  // popup this would be a full tap on "back"; with it, the level has to stay.
  fingers.down(1, back);
  await game.frames(3);
  arrive();
  await game.frames(3);
  fingers.up(1, back);
  await game.seconds(1);
  expect(game.find('LevelGame')).not.toBeNull();
});

test('an offer of stamina closes with the level that it was made for', async () => {
  GameLaunch.instance.isOpenPowerSystem = true;
  const arrive = await enter(0, 1, UIGameModeSelect);
  // Emptied after the level was entered and before leaving it, so that the offer opens over a
  // level which is already waiting for the list of modes.
  data.setPower(0);
  await game.press('LevelGame', 'btnBack');
  await game.popUp(UIPowerNoEnough, Need.Entry);
  expect(game.find('UIPowerNoEnough')).not.toBeNull();
  arrive();
  await game.seconds(1);
  expect(game.find('UIGameModeSelect')).not.toBeNull();
  expect(game.find('UIPowerNoEnough')).toBeNull();
});
