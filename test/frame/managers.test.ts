/*
 * Runs the managers and the data classes against made-up prefabs, pictures and sounds. Before each
 * test a fresh `Run` is made and the shelves are filled anew; a path listed in `missing` fails to
 * load. The tests reach the managers by direct calls or by events, and judge them by the stored
 * text, the nodes on show and the notes that `audio` keeps. Where work waits for time, the clock
 * or the frames must be moved on before the result is read.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { audio, type Node, node, Picture, Prefab, part, resources, Sprite, sound, sounds } from '../../src/engine';
import { EffectManager } from '../../src/frame/EffectManager';
import { EventSystem } from '../../src/frame/EventSystem';
import { Manager } from '../../src/frame/Manager';
import { BigNum } from '../../src/frame/number/BigNum';
import { AudioCtrl } from '../../src/frame/sound/AudioCtrl';
import { SoundItemData } from '../../src/frame/sound/SoundItemData';
import { Data, Scene, VO } from '../../src/frame/view/MVCS';
import { Run } from '../run';

let run: Run;
let missing: string[] = [];
/**
 * `missing` is looked up when the loader runs, not when the path is found, so a test can make a
 * path fail and later let it succeed.
 */
const find = (path: string) => async () => {
  if (missing.includes(path)) throw new Error('gone');
  return new Prefab(node(path));
};

beforeEach(() => {
  run = new Run();
  missing = [];
  resources.shelve('prefab', { find: path => () => find(path)() });
  const file = { address: 'a.mp3', length: 1 };
  sounds.pack({ click: file, tune: file, rain: file });
  run.show(node('scene'));
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

class OptionsVO extends VO {
  isSound = true;
  money = new BigNum(1);
  override saveField() {
    return ['isSound', 'money'];
  }
}
class OptionsData extends Data<OptionsVO> {
  override NAME = 'OptionsData';
  override _vo = new OptionsVO();
  override init = vi.fn();
}
const KEY = 'ls_morra3_OptionsData';

test('a screen’s saved fields come back a moment after its data was created', () => {
  // Four cases in one text: a value of the wrong type, which gives way to the default; a number
  // that must become a `BigNum` again, 5e2 = 500; a field the class does not know, kept as plain
  // data; and a `__proto__` key, whose content must not be inherited.
  run.texts.setItem(
    KEY,
    '{"isSound":"yes","money":{"_num":5,"_unit":2},"old":[{"_num":5,"_unit":2}],"__proto__":{"evil":1}}',
  );
  const data = new OptionsData();
  // `NAME` and `_vo` are set after the base constructor has returned, so the saved fields cannot
  // be read inside it; until the clock moves on, the default holds.
  expect(data.vo.money.eq(new BigNum(1))).toBe(true);
  run.clock.advance(1);
  expect(data.init).toHaveBeenCalledOnce();
  expect(data.vo).toMatchObject({ isSound: true, old: [{ _num: 5, _unit: 2 }] });
  expect(data.vo.money.eq(new BigNum(500))).toBe(true);
  expect('evil' in data.vo).toBe(false);

  data.vo.isSound = false;
  // The old text is still there when `save-data` is heard: listeners get their turn before
  // anything is written. The new text then lacks `old`, which `saveField` does not name.
  const heard = vi.fn(() => expect(run.texts.getItem(KEY)).toContain('yes'));
  EventSystem.on('save-data', heard);
  Data.saveAllData();
  expect(run.texts.getItem(KEY)).toBe('{"isSound":false,"money":{"_num":5,"_unit":2,"_lastUnit":2,"_lastNum":5}}');
  Data.clearAllData();
  Data.saveAllData();
  expect(run.texts.getItem(KEY)).toBeNull();
  expect(heard).toHaveBeenCalledTimes(1);
});

test('a spoilt text is kept apart, and the screen starts from its defaults', () => {
  run.texts.setItem(KEY, '{"isSound":fal');
  const data = new OptionsData();
  run.clock.advance(1);
  expect(data.vo.isSound).toBe(true);
  expect(data.init).toHaveBeenCalledOnce();
  data.saveData();
  // The broken text is kept under a key of its own, so saving the defaults does not destroy it.
  expect(run.texts.getItem(`${KEY}_unreadable`)).toBe('{"isSound":fal');
});

test('what is asked for while it loads is loaded once, and a scene counts what failed too', async () => {
  const loads = vi.fn((path: string) => find(path));
  resources.shelve('prefab', { find: loads });
  const made = await Promise.all([1, 2, 3].map(() => Manager.Res.getPrefab('door')));
  expect(new Set(made).size).toBe(3);
  expect(loads).toHaveBeenCalledOnce();

  missing = ['b'];
  const told: number[][] = [];
  class Start extends Scene {
    override assetPkg = { prefabs: ['a', 'b'], audios: ['morra3/audios/click'], spriteframes: [] };
    override onLoadAsserProgressCallBack(...progress: number[]) {
      told.push(progress);
    }
  }
  run.show(node('start', {}, part(Start)));
  await run.frames(2);
  // The failed `b` counts as done too, otherwise the progress would stop at 2 of 3.
  expect(told).toEqual([
    [1, 3],
    [2, 3],
    [3, 3],
  ]);
  // The failure is not remembered: the next request loads `b` anew.
  missing = [];
  expect((await Manager.Res.getPrefab('b')).name).toBe('b');
});

test('a prefab, a picture and a folder of one path are three things, released together', async () => {
  const draw = vi.fn(async () => new Picture('door'));
  resources.shelve('picture', { find: () => draw, list: folder => [`${folder}/knob`] });
  const { Assets } = Manager;
  const load = async () => {
    const loaded = [
      await Assets.loadPrefab('door'),
      await Assets.loadSprite('door'),
      await Assets.loadSpriteAtlas('door'),
    ];
    return loaded.map(each => each.constructor);
  };
  expect(await load()).toEqual([Prefab, Picture, Map]);
  expect(await load()).toEqual([Prefab, Picture, Map]);
  // One drawing for `door` and one for `door/knob` in the folder; the second round needs no more.
  // After the release one of the two is drawn again, hence 3 below.
  expect(draw).toHaveBeenCalledTimes(2);
  Assets.releaseRes('door');
  await load();
  expect(draw).toHaveBeenCalledTimes(3);
});

test('of two pictures asked for, the later one stays, also when it comes first', async () => {
  const answers: Record<string, () => void> = {};
  resources.shelve('picture', {
    find: path => () => new Promise(resolve => void (answers[path] = () => resolve(new Picture(path)))),
  });
  const icon = run.show(node('icon'));
  Manager.Res.setSprite('turtle', icon);
  Manager.Res.setSprite('rabbit', icon);
  // One turn of the event loop lets both loaders start, so that `answers` holds their functions.
  await new Promise(setImmediate);
  answers.rabbit!();
  answers.turtle!();
  await run.frames();
  expect(icon.get(Sprite)?.picture?.name).toBe('rabbit');
  expect(icon.opacity).toBe(255);
});

test('things that were put back are taken again, the last one first', async () => {
  const { nodePool } = Manager;
  const [ball, other] = [await nodePool.getOne(0, 'ball'), await nodePool.getOne(0, 'ball')];
  nodePool.put(0, ball);
  nodePool.put(0, other);
  expect(await nodePool.getOne(1, 'roach')).not.toBe(other);
  expect(await nodePool.getOne(0, 'ball')).toBe(other);
  nodePool.clear(0);
  expect(ball.isValid).toBe(false);
});

test('120 keys fly as 50 pictures to whatever counts them', async () => {
  let sum = 5;
  EventSystem.on('keyAnimEnd', share => void (sum += share));
  Manager.Effect.showKeyEffect(120, 120, 5);
  await run.seconds(2.5);
  expect(sum).toBe(5);

  const icon = run.show(node('imgKey', { x: 300, y: 600 }));
  EffectManager.findKeyIcon = () => icon;
  Manager.Effect.showKeyEffect(120, 120, 5);
  await run.frames(30);
  expect(Manager.UI.root.children).toHaveLength(50);
  await run.seconds(2.5);
  // Fifty shares of 120 / 50 = 2.4 on top of the 5 give 125, up to rounding.
  expect(sum).toBeCloseTo(125);
  expect(Manager.UI.root.children).toHaveLength(0);
  expect(icon.scale).toBe(1);
});

test('a red dot shows while its check says so', async () => {
  let waiting = 0;
  const entry = {
    parent: run.show(node('btn', { width: 100, height: 80 })),
    checkFunc: () => waiting,
    remindNode: undefined as Node | undefined,
  };
  // Read for its effect alone: the manager has to be there before `reg-remind` is sent.
  void Manager.Remind;
  EventSystem.emit('reg-remind', entry);
  await run.frames();
  // The manager writes the dot into the entry it was sent. It sits 13 to the left of the parent's
  // top right corner (50, 40) and 11 below it.
  expect(entry.remindNode).toMatchObject({ active: false, x: 37, y: 29 });
  waiting = 1;
  await run.seconds(1.1);
  expect(entry.remindNode?.active).toBe(true);
});

const playing = (what: 'effect' | 'music') => audio.notes.filter(note => note.what === what).map(note => note.sound);

test('sound off: effects don’t play, music plays unheard until sound is on again', async () => {
  const click = () => EventSystem.emit('sound-play', SoundItemData.default('morra3/audios/click'));
  const { Sound } = Manager;
  click();
  await run.frames();
  Sound.isSoundON = false;
  click();
  audio.effect(sound('rain'));
  const music = audio.music(sound('tune'));
  await run.frames();
  expect(playing('effect')).toEqual(['click']);
  // Music starts even while sound is off, at volume 0, so that it can be heard once sound is back.
  expect(playing('music')).toEqual(['tune']);
  expect(audio.notes.at(-1)).toMatchObject({ what: 'volume', id: music, volume: 0 });
  Sound.isSoundON = true;
  audio.resumeAll();
  expect(audio.notes.at(-1)).toMatchObject({ what: 'volume', id: music, volume: 1 });
});

test('stories play sounds by number; loops end with the level, music doesn’t', async () => {
  const fields = { audios: [sound('click'), sound('rain')], customSound: [] };
  run.show(node('launch', {}, part(AudioCtrl, fields)));
  const music = audio.music(sound('tune'));
  // Numbers count from 1, also as text: 2 is `rain`, and 3, past the end, plays nothing.
  EventSystem.emit('audio-play', '2', true);
  EventSystem.emit('audio-play', 2, true);
  EventSystem.emit('audio-play', 3);
  expect(playing('effect')).toEqual(['rain', 'rain']);
  EventSystem.emit('load-level', 1);
  // The music has id 1 and the two loops 2 and 3; just the loops stop. `isPlaying` is passed
  // without its object, so it must not depend on `this`.
  expect([1, 2, 3].filter(audio.isPlaying)).toEqual([1]);
  expect(music).toBe(1);
});
