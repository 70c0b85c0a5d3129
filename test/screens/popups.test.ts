/*
 * Checks three popups that lie over a level: the hint, the skip and the short notice. They are
 * opened by their events, with `popUp` where a button is pressed next, since it waits until the
 * popup has grown. What they do is read from the texts on the screen, the number of keys in
 * `GameData` and the events in `game.heard`. Several tests send the event again while the popup is
 * open, which must update it and not add to it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { label, Prefab, pictureNamed, resources, Sprite } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Screens } from './screens';

const { UITipsView, UISkipView, UIFloatText } = Manager.Res.resPath;
let game: Screens;
beforeEach(async () => {
  game = await Screens.open();
});

const hintOf = (levelID: string) => Object.values(Cfg.Tips.getAll()).find(row => row.levelID === levelID)!;

test('a hint is that of the level; in a story it is that of the stage', async () => {
  const { levelID } = GameData.instance.getLevelMapCfg().get(3)!;
  await game.popUp(UITipsView, { level: 3 });
  expect(game.text('UITipsView', 'lblTips1')).toBe(hintOf(levelID).tips1);
  expect(game.find('UICurrency')).not.toBeNull();
  expect(game.part('UITipsView', 'btnBack').active).toBe(false);
  await game.seconds(1.5);
  game.listen('video-key');
  await game.press('UITipsView', 'btnOK');
  await game.seconds(0.6);
  expect(game.heard).toEqual(['video-key']);
  expect(game.find('UITipsView')).toBeNull();
  expect(game.find('UICurrency')).toBeNull();

  GameLaunch.instance.isOpenPowerSystem = true;
  GameData.instance.setGameMode(12);
  // The hints of a story stand in one text with `|` between the stages. Steps are not indexes into
  // it: step 3 shows the third part, `stages[2]`, and step 9 has no hint.
  const stages = hintOf('-story01_01').tips1.split('|');
  for (const [step, hint] of [
    [0, stages[0]],
    [3, stages[2]],
    [9, ''],
  ] as const) {
    GameData.instance.setGameStep(step);
    // The first round opens the popup, the later ones send the event to the open one, which must
    // take on the hint of the new step.
    game.emit(UITipsView, { level: 1 });
    await game.frames(3);
    expect(game.text('UITipsView', 'lblTips1')).toBe(hint);
  }
  expect(game.part('UITipsView', 'btnOK').active).toBe(false);
  expect(game.part('UITipsView', 'nlz').get(Sprite)!.picture).toBe(pictureNamed('gn_bf2'));
  expect(game.find('UICurrency')).toBeNull();
});

test('some hints are a small scene; without it there are still the words', async () => {
  const level = 48;
  const { levelID } = GameData.instance.getLevelMapCfg().get(level)!;
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Taken before the spy is set, as the replacement would otherwise call itself without end.
  const { load: realLoad } = resources;
  const load = vi
    .spyOn(resources, 'load')
    .mockImplementation((kind, path) => realLoad.call(resources, kind, path.replace('level/Tips', 'level/Missing')));
  game.emit(UITipsView, { level });
  await game.frames(4);
  expect(error.mock.calls[0]).toContain('[UITips] 加载tips预制失败');
  expect(game.text('UITipsView', 'lblTips1')).toBe(hintOf(levelID).tips1);

  load.mockResolvedValue(new Prefab(label('scene', 'here')));
  game.emit(UITipsView, { level });
  // Two requests in the same moment both load the scene, yet only one may end up in `AnimParent`.
  game.emit(UITipsView, { level });
  await game.frames(4);
  expect(load).toHaveBeenLastCalledWith('prefab', `morra3/prefabs/tips/level/Tips${levelID}`);
  expect(game.part('UITipsView', 'AnimParent').children.map(child => child.name)).toEqual(['scene']);
  expect(game.part('UITipsView', 'pageWords').active).toBe(false);
});

test('a skip costs 100 keys once, and nothing when it is too late', async () => {
  const { instance } = GameData;
  game.listen('game-skip');
  // One key short of the price of 100: the press takes nothing and sends nothing, and the popup
  // stays open for the next try.
  instance.setKey(99);
  const open = async () => {
    await game.popUp(UISkipView);
  };
  await open();
  await game.press('UISkipView', 'btnOK');
  await game.seconds(1);
  expect(instance.getKey()).toBe(99);
  expect(game.heard).toEqual([]);

  instance.setKey(200);
  await game.press('UISkipView', 'btnOK');
  // The second press comes before the popup has gone. The price is taken once, 200 - 100 = 100;
  // charged twice, it would leave 0.
  await game.press('UISkipView', 'btnOK');
  await game.seconds(0.6);
  expect(instance.getKey()).toBe(100);
  expect(game.heard).toEqual(['game-skip']);
  expect(game.find('UISkipView')).toBeNull();

  await open();
  // The level ends while the popup is open. The press then only closes it, the 100 keys stay, and
  // no second `game-skip` is heard.
  game.emit('game-result', 1);
  await game.press('UISkipView', 'btnOK');
  await game.seconds(0.6);
  expect(instance.getKey()).toBe(100);
  expect(game.find('UISkipView')).toBeNull();
});

test('a notice rises and fades; a new one takes its place', async () => {
  game.emit(UIFloatText, { text: '解锁成功' });
  await game.seconds(0.7);
  const plate = game.part('FloatText', 'textBg');
  expect(plate).toMatchObject({ opacity: 255, y: 150 });
  game.emit(UIFloatText, { text: '体力值+4', itemID: 1 });
  // Checked with no frame between: the new notice starts again from 0 at once, on the same plate
  // that stood at 150.
  expect(plate.y).toBe(0);
  expect(game.text('FloatText', 'lblText')).toBe('体力值+4');
  // The time counts from the second notice. It is still full after 1.4 s and gone by 1.9 s; the
  // first one's fading must not cut it short.
  await game.seconds(1.4);
  expect(plate.opacity).toBe(255);
  await game.seconds(0.5);
  expect(plate.opacity).toBe(0);
  // Only the opacity ends at 0. The screen stays live.
  expect(game.find('FloatText')?.isLive).toBe(true);
});
