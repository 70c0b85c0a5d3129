import { vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { bus, type EventName, type Events, Label, type Node, node, resources } from '../../src/engine';
import type { ScreenPath } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { ModuleManager } from '../../src/frame/view/ModuleManager';
import { Platform } from '../../src/hosts/Platform';
import { defaultSwitches } from '../../src/hosts/switches';
import '../../src/prefabs';
import { controllers } from '../../src/screens/controllers';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { named, Run } from '../run';

/** The game's screens over an empty scene, for a player who has had the first stamina but solved nothing yet. */
export class Screens extends Run {
  /** Analytics names and the events given to `listen`, in order. */
  readonly heard: string[] = [];
  readonly video = vi.spyOn(Platform.instance, 'showRewardVideoAd').mockRejectedValue(undefined);
  readonly switches = Platform.instance.server.switchTable;

  static async open() {
    vi.restoreAllMocks();
    vi.spyOn(console, 'log').mockImplementation(() => {});
    Object.assign(Platform.instance, { platformId: undefined });
    Platform.instance.server.switchTable = defaultSwitches();
    const screens = new Screens();
    screens.texts.setItem('notNewHand', 'true');
    if (!Cfg.Result.count) await Cfg.initBySingleJson();
    new GameData().init();
    ModuleManager.controllers = controllers;
    new Manager();
    GameLaunch.instance = Object.assign(new GameLaunch(), { isOpenPowerSystem: false });
    screens.show(node('scene'));
    await screens.frames();
    bus.on('gamelog', name => screens.heard.push(name));
    return screens;
  }

  emit<Name extends EventName>(event: Name, ...args: Events[Name]) {
    bus.emit(event, ...args);
  }

  /** Opens a popup and waits until it has grown. */
  async popUp<Path extends ScreenPath>(path: Path, ...args: Events[Path]) {
    this.emit(path, ...args);
    await this.seconds(0.6);
  }

  /** Delays a screen's load until the returned function is called. */
  hold(path: string) {
    const { load } = resources;
    let answer = () => {};
    const held = new Promise<void>(resolve => void (answer = resolve));
    vi.spyOn(resources, 'load').mockImplementation(async (kind, wanted) => {
      if (wanted === path) await held;
      return load.call(resources, kind, wanted) as never;
    });
    return answer;
  }

  /** From now on each video ends when its function in the returned list is called. */
  holdVideos() {
    const ends: (() => void)[] = [];
    this.video.mockImplementation(() => new Promise(resolve => void ends.push(resolve)));
    return ends;
  }

  listen(...events: EventName[]) {
    for (const event of events) bus.on(event, () => this.heard.push(event));
  }

  /** The screen of that name, if it is there. */
  find(name: string): Node | null {
    const found = Manager.UI.root.child(name)?.child(name);
    return found?.isValid ? found : null;
  }

  part(screen: string, name: string): Node {
    return named(this.find(screen)!.parent!, name);
  }

  isShown(screen: string, name: string) {
    return this.part(screen, name).isLive;
  }

  text(screen: string, name: string) {
    return this.part(screen, name).get(Label)!.text;
  }

  async press(screen: string, name: string) {
    await this.tap(this.part(screen, name));
  }
}
