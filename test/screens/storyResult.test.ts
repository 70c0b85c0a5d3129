/*
 * Plays the page that follows a finished story level. Emitting its path with a level and mode 12
 * opens it; after it has grown, the tests press its buttons and read game.heard, which records the
 * events named in beforeEach. The page can lead on to the next level, back to the same one or to
 * the stamina offer, and it has to do so once however often it is pressed. The last test turns
 * stamina off and goes through the plain buttons and those of one store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import type { Node } from '../../src/engine';
import { audio, fingers, screen } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { eViewStyle } from '../../src/hosts/PlatformDefine';
import { Puppet } from '../../src/play/puppet/Puppet';
import { LevelStory } from '../../src/play/story/LevelStory';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Screens } from './screens';

const { LevelGame, UIStoryResultView, UIPowerNoEnough } = Manager.Res.resPath;
const SCREEN = 'UIStoryResultView';
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  GameLaunch.instance.isOpenPowerSystem = true;
  // Stamina on and no store's style are the common start; the last test changes both.
  PlatformConfig.getAppConfig().viewStyle = eViewStyle.None;
  game.listen('game-next', 'onRestartBtn', 'power-change', UIPowerNoEnough);
});

async function win(level = 1) {
  game.emit(UIStoryResultView, { level, gameMode: 12 });
  // A tap 0.55 seconds after opening is still ignored, so the helper waits longer than that before
  // a test presses anything.
  await game.seconds(0.9);
}
const isShown = (name: string) => game.isShown(SCREEN, name);
const next = () => game.press(SCREEN, 'btnNext0_Page1');

test('the story goes on once, and only with stamina', async () => {
  data.setPower(1);
  await win();
  expect(['lblTips', 'checkbox', 'Normal'].filter(isShown)).toEqual([]);
  data.setPower(0);
  await next();
  // With no points the press opens the offer in place of the next level, and the page stays under
  // it.
  expect(game.heard.splice(0)).toEqual([UIPowerNoEnough]);
  expect(isShown('PowerSystem')).toBe(true);
  await game.seconds(0.6);
  game.video.mockResolvedValueOnce();
  await game.press('UIPowerNoEnough', 'btnAdd');
  await game.seconds(0.6);
  expect(data.getPower()).toBe(4);
  // Drops what the offer and its video have caused, so that the list below holds the effect of the
  // two presses alone.
  game.heard.length = 0;
  await next();
  await next();
  await game.seconds(0.6);
  expect(game.heard).toEqual(['game-next']);
  expect(game.find(SCREEN)).toBeNull();

  await win(data.getMaxLevelByGameMode(12));
  expect(isShown('lblTips')).toBe(true);
});

test('who was last on stage in the story under it dances, dressed as there', async () => {
  const castOf = (roles: Node[]) =>
    roles
      .flatMap(role => (role.active && role.get(Puppet)) || [])
      .map(({ who, skin }) => `${who} ${skin || 'moren'}`)
      .sort();
  const casts = new Set<string>();
  data.goOnWithMode(12);
  game.emit(LevelGame);
  for (const level of [1, 5, 7]) {
    await game.frames(3);
    game.emit('jump-level', level);
    await game.seconds(1);
    await win(level);
    // The story is still there beneath the page and has to be read before the restart button is
    // pressed.
    const [story] = game.part('LevelGame', 'levelNode').getAll(LevelStory);
    const dancers = castOf(game.find(SCREEN)!.all());
    expect(dancers).toEqual(castOf(story!.roles));
    casts.add(`${dancers}`);
    await game.press(SCREEN, 'btnRestart_Page1');
    await game.seconds(0.6);
  }
  // Guards against a page that shows the same dancers after every level, which the comparison
  // above could miss if the stories had equal casts.
  expect(casts.size).toBeGreaterThan(1);
});

test('its ground hides the story before the page has grown', async () => {
  game.emit(UIStoryResultView, { level: 1, gameMode: 12 });
  await game.seconds(0.3);
  // The page is still below nine tenths of its size, yet its ground must already fill the visible
  // area, so the ground can't simply grow with it.
  expect(game.find(SCREEN)!.scale).toBeLessThan(0.9);
  const ground = game.part(SCREEN, 'ground').worldBox();
  expect(ground).toMatchObject(screen.visible);
});

test('its fanfare waits for the chime of the stage’s end', async () => {
  const sounds = () => audio.notes.map(({ sound }) => sound);
  game.emit(UIStoryResultView, { level: 1, gameMode: 12 });
  await game.seconds(0.3);
  // Silent at 0.3 seconds, heard by 0.8.
  expect(sounds()).not.toContain('win');
  await game.seconds(0.5);
  expect(sounds()).toContain('win');
});

test('a tap that was meant for the story doesn’t leave the result while it grows', async () => {
  data.setPower(3);
  game.emit(UIStoryResultView, { level: 1, gameMode: 12 });
  await game.seconds(0.55);
  // At 0.55 seconds the press is dropped, not kept for later: after the one at 1.05 seconds there
  // is a single game-next.
  await next();
  expect(game.heard).toEqual([]);
  await game.seconds(0.5);
  await next();
  expect(game.heard).toEqual(['game-next']);
});

test('it closes before the stage is played again', async () => {
  await win();
  await game.press(SCREEN, 'btnRestart_Page1');
  // The restart is announced when the page has closed, not at the press. The press on "next" in
  // between must not add a game-next.
  expect(game.heard).toEqual([]);
  await next();
  await game.seconds(0.6);
  expect(game.heard).toEqual(['onRestartBtn']);
  expect(game.find(SCREEN)).toBeNull();
});

test.each(['btnNext0_Page1', 'btnRestart_Page1'])('%s clicks once when it is touched after a story', async button => {
  data.goOnWithMode(12);
  game.emit(LevelGame);
  await win();
  const clicks = () => audio.notes.filter(note => note.what === 'effect').length;
  const before = clicks();
  // The finger goes down and isn't lifted, so the sound belongs to the touch. The story lies under
  // the page, and a touch that reached both could click twice.
  fingers.down(0, game.part(SCREEN, button).toWorld());
  await game.frames();
  expect(clicks() - before).toBe(1);
});

test('with the box ticked a video brings stamina first, and once', async () => {
  game.switches.StoryNotTouchMistake = 0;
  data.setPower(0);
  await win();
  await game.press(SCREEN, 'checkbox');
  await next();
  // The press doesn't move on; it leaves the page with the button that plays a video.
  expect(game.heard).toEqual([]);
  expect(isShown('btnNext1_Page1')).toBe(true);

  // Both presses come before any video has ended. Answering whatever was asked for must still give
  // 4 points, not 8, and one step to the next level.
  const answers = game.holdVideos();
  await game.press(SCREEN, 'btnNext1_Page1');
  await game.press(SCREEN, 'btnNext1_Page1');
  for (const answer of answers) answer();
  await game.seconds(0.6);
  expect(data.getPower()).toBe(4);
  expect(game.heard).toEqual(['power-change', 'game-next']);
});

test('the other next button comes every so many results', async () => {
  game.switches.StoryNextButtonMistakeInterval = 2;
  const others = [];
  for (let i = 0; i < 4; i++) {
    await win();
    others.push(isShown('btnNext1_Page1'));
    // The press goes to the button this round shows; with an interval of 2 that is the other one
    // in rounds two and four.
    await game.press(SCREEN, others[i] ? 'btnNext1_Page1' : 'btnNext0_Page1');
    await game.seconds(0.6);
  }
  expect(others).toEqual([false, true, false, true]);
});

test('without stamina there are plain buttons, or those of one store: keys, and now and then a video', async () => {
  GameLaunch.instance.isOpenPowerSystem = false;
  await win();
  await game.press(SCREEN, 'btn_next');
  await game.seconds(0.6);
  expect(game.heard.splice(0)).toEqual(['game-next']);
  expect(game.video.mock.calls).toEqual([]);

  PlatformConfig.getAppConfig().viewStyle = eViewStyle.Oppo;
  vi.spyOn(Platform.instance.server, 'getIsOpenByWIPFiled').mockReturnValue(true);
  game.switches.excitationAd_buttonNum = 2;
  const videos = [];
  for (let i = 0; i < 3; i++) {
    await win();
    await game.press(SCREEN, 'btn_next_oppo');
    await game.seconds(0.6);
    videos.push(game.video.mock.calls.length);
  }
  // The numbers add up over the rounds: with a setting of 2 the second press asks for a video, the
  // first and third don't.
  expect(videos).toEqual([0, 1, 1]);

  game.video.mockResolvedValue();
  await win();
  await game.press(SCREEN, 'btn_reward_oppo');
  await game.seconds(0.6);
  expect(data.getKey()).toBe(50);
  expect(game.video).toHaveBeenCalledTimes(2);
  expect(game.find(SCREEN)).toBeNull();
  // Three presses on "next" and one on the reward, each moving on once; the game-next of the plain
  // button was taken out of the list earlier.
  expect(game.heard).toEqual(Array(4).fill('game-next'));
});
