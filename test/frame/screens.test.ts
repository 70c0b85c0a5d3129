/*
 * Takes one small screen through loading, opening, hiding and closing on a stepped clock, and
 * reads the outcome from the node tree and the shared `log`. An emitted path reaches the
 * controller, which stores the level in its data and then opens the view; the view reads the level
 * back and logs its hooks. The setup before each test renews the run, the log, the loader and the
 * manager. `isMissing` makes the loader throw.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  Button,
  Label,
  label,
  type Node,
  node,
  Prefab,
  part,
  partOf,
  resources,
  Shape,
  screen,
  shape,
  stage,
} from '../../src/engine';
import { EventSystem } from '../../src/frame/EventSystem';
import { Manager } from '../../src/frame/Manager';
import { eUITranstorm } from '../../src/frame/view/EffectTween';
import { ModuleManager } from '../../src/frame/view/ModuleManager';
import { type ClickEntry, Data, View, VO } from '../../src/frame/view/MVCS';
import { screenCtrl } from '../../src/frame/view/screenCtrl';
import { eLayer } from '../../src/frame/view/UIManager';
import { Run } from '../run';

// ---- a whole screen, written as the game's screens are

class UIChallengeLevelVO extends VO {
  level = 0;
}
class UIChallengeLevelData extends Data<UIChallengeLevelVO> {
  override NAME = 'UIChallengeLevelData';
  override _vo = new UIChallengeLevelVO();
}
const popup = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };
class UIChallengeLevelCtrl extends screenCtrl('UIChallengeLevel', UIChallengeLevelData, popup) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIChallengeLevelView, this);
  }

  /**
   * The level is stored before `open`, because the view's `onOpen` reads it from the data and gets
   * no argument.
   */
  onOpenUIChallengeLevelView(level: number) {
    UIChallengeLevelCtrl.data.vo.level = level;
    this.open();
  }
}

class UIChallengeLevelView extends View {
  lblLevel!: Label;

  override clickHandlers(): ClickEntry[] {
    return [[this.dict.btnClose!, this.onClose, this]];
  }
  /**
   * Runs for each request, also when the screen is already up: a second emit with 13 logs `open
   * 13` without another `loading`.
   */
  override onOpen() {
    this.lblLevel.text = `${UIChallengeLevelCtrl.data.vo.level}`;
    log.push(`open ${this.lblLevel.text}`);
  }
  override onOpenCallBack() {
    log.push('opened');
  }
  override onClose() {
    log.push('closes');
    return super.onClose();
  }
}
const level = label('lblLevel', '');
const button = shape('btnClose', { y: 200, width: 90, height: 90 }, { form: 'circle' });
const gate = node(
  'UIChallengeLevel',
  {},
  part(UIChallengeLevelView, { lblLevel: partOf(level, Label) }),
  button,
  level,
);

// ----

const path = Manager.Res.resPath.UIChallengeLevel;
let log: string[] = [];
let run: Run;
let isMissing = false;

beforeEach(() => {
  run = new Run();
  log = [];
  isMissing = false;
  ModuleManager.controllers = [UIChallengeLevelCtrl];
  // `isMissing` is read at each call, so a test can let a later attempt succeed without shelving a
  // new loader.
  const find = async () => {
    log.push('loading');
    if (isMissing) throw new Error('no connection');
    return new Prefab(gate);
  };
  resources.shelve('prefab', { find: () => find });
  // A prefab kept from an earlier test could be served without `find`, and the expected `loading`
  // entry would then be absent.
  resources.release('prefab', path);
  run.show(node('scene'));
  new Manager();
});

const frameOf = () => stage.find('Canvas/uiRoot')?.child('UIChallengeLevel') ?? null;
/**
 * The name occurs twice in the path: the frame under `uiRoot` bears it, and so does the prefab's
 * own root inside that frame, next to the mask.
 */
const shown = () => frameOf()?.child('UIChallengeLevel') as Node;
const mask = () => frameOf()?.child('mask')?.getAll(Shape)[0];

test('a screen opens once when its path is emitted, grows in front of its mask, and closes again', async () => {
  EventSystem.emit(path, 12);
  await run.frames(2);
  expect(shown().scale).toBeLessThan(0.5);
  await run.seconds(0.6);
  // The screen is already open, so this emit adds two log entries but no load and no second
  // growth: the scale is 1 right after it.
  EventSystem.emit(path, 13);
  expect(log).toEqual(['loading', 'open 12', 'opened', 'open 13', 'opened']);
  expect(shown().scale).toBe(1);
  expect(frameOf()).toMatchObject({ zIndex: eLayer.PopPanel, width: 750, height: 1334 });
  expect(frameOf()?.drawn[0]?.name).toBe('mask');
  expect(mask()?.fill).toBe('#000000aa');

  const close = shown().child('btnClose')!;
  await run.tap(close);
  // The second tap and the emit after it fall into the closing. Neither has an effect: past the
  // five earlier entries the log holds a single `closes`, and the frame is gone.
  await run.tap(close);
  EventSystem.emit(path, 14);
  await run.seconds(0.6);
  expect(frameOf()).toBeNull();
  expect(log.slice(5)).toEqual(['closes']);
});

test('who asks while a screen loads is served when it is there, the latest first', async () => {
  const first = Manager.UI.open(path);
  const second = Manager.UI.open(path);
  await run.frames(2);
  // One load serves both requests. Both `onOpen` calls come before the first `opened`, and the
  // level is 0, the default, because opening by the manager passes by the controller's handler.
  expect(log).toEqual(['loading', 'open 0', 'open 0', 'opened', 'opened']);
  expect(await first).toBe(await second);
});

test('a screen that was only hidden can be opened again, also from behind a white mask', async () => {
  await Manager.UI.open(path);
  // `undefined` leaves the choice of mask colour to the manager; the second round passes an opaque
  // white.
  for (const maskColor of [undefined, '#ffffffff'] as const) {
    Manager.UI.open(path, eLayer.Default, eUITranstorm.None, true, maskColor);
    // With `false` the frame stays in the tree and is merely inactive, so the next `open` has
    // something to bring back.
    await Manager.UI.close(path, false);
    expect(frameOf()?.active).toBe(false);
    // The wait gives anything still running from the hidden opening time to act. The frame must
    // nevertheless be active and fully opaque directly after `open`, before another frame is
    // stepped.
    await run.seconds(1);
    Manager.UI.open(path);
    expect(frameOf()).toMatchObject({ active: true, opacity: 255 });
  }
});

test('a screen that fails to load opens once when it comes in the end, unless it was cancelled', async () => {
  isMissing = true;
  Manager.UI.open(path);
  await run.seconds(1);
  // The request is still pending after a second of failures. Once cancelled it must not be tried
  // again, so five seconds with a working loader bring no frame.
  Manager.UI.cancel(path);
  isMissing = false;
  await run.seconds(5);
  expect(frameOf()).toBeNull();

  isMissing = true;
  const asked = [Manager.UI.open(path), Manager.UI.open(path)];
  // Twenty seconds of failures must not end the attempts: with the loader working again, both
  // promises resolve within four seconds without a new request, and the root holds one frame.
  await run.seconds(20);
  isMissing = false;
  await run.seconds(4);
  await Promise.all(asked);
  expect(Manager.UI.root.children).toEqual([frameOf()]);
});

test('a coloured mask fades in before the screen grows; closed meanwhile, the screen is gone for good', async () => {
  const open = () => Manager.UI.open(path, eLayer.Panel, eUITranstorm.Scale, true, '#ffffff');
  open();
  await run.frames(7);
  expect(shown().scale).toBe(0);
  // The last two hex digits are the alpha, here between 60 and 9f, or 96 to 159 of 255: the mask
  // is about half faded in while the screen still has scale 0.
  expect(mask()?.fill).toMatch(/^#ffffff[6-9]/);
  await run.seconds(0.7);
  expect(shown().scale).toBe(1);
  expect(mask()?.fill).toBe('#ffffff');
  await Manager.UI.close(path, true, eUITranstorm.None);
  open();
  await run.frames(3);
  // Three frames are too few for the mask to finish, so this close interrupts the opening. The
  // single `opened` in the log belongs to the first round.
  Manager.UI.close(path);
  await run.seconds(1);
  expect(frameOf()).toBeNull();
  expect(log.filter(line => line === 'opened')).toHaveLength(1);
});

test('a new scene starts without the old one’s screens', async () => {
  // This scene has a camera node, and the UI root is afterwards found below it instead of directly
  // under the canvas.
  const scene = new Prefab(node('canvas', {}, node('Main Camera')));
  resources.shelve('scene', { find: () => async () => scene });
  Manager.UI.open(path);
  await run.frames(2);
  stage.load('kestrin_game1');
  await run.frames(3);
  Manager.UI.open(path);
  await run.frames(2);
  const root = stage.find('Canvas/Main Camera/uiRoot');
  // The one child is the screen opened after the load; the one from the scene before has not come
  // along.
  expect(root?.children).toHaveLength(1);
  // An open frame follows the screen's size a frame later: its width goes from 750 to 1334.
  screen.resize({ width: 1334, height: 1334 });
  await run.frames();
  expect(root?.children[0]?.width).toBe(1334);
});

test('nodes are known by name, and buttons that are missing are reported', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const clicked = vi.fn();
  class Sample extends View {
    override clickHandlers(): ClickEntry[] {
      return [
        [this.dict.btnGone!, clicked],
        [this.dict.btnOk!, clicked],
      ];
    }
  }
  // The first node of a name keeps it, and repeats get a suffix from one counter shared by all
  // names: the third `a` is `a_2`, and the second `b` is `b_3`. `label copy`, `_hidden` and the
  // child of `_hidden` get no entry.
  const names = ['a', 'a', 'b', 'a', 'b', 'btnOk', 'label copy'].map(name => node(name));
  const view = run.show(node('view', {}, part(Sample), ...names, node('_hidden', {}, node('inner')))).get(Sample)!;
  expect(Object.keys(view.dict)).toEqual(['a', 'a_1', 'b', 'a_2', 'b_3', 'btnOk']);
  expect(error.mock.calls[0]).toContain('注册按钮事件失败,按钮不存在');
  // `btnGone` stands first in the list, so this also shows that an absent button does not keep the
  // later ones from being set up.
  expect(view.dict.btnOk?.get(Button)).not.toBeNull();
});
