import { onReset } from '../engine';
import { EffectManager } from './EffectManager';
import { AssetManager } from './load/AssetManager';
import { NodePoolManager } from './load/NodePoolManager';
import { ResManager } from './load/ResManager';
import { RemindManager } from './RemindManager';
import { SoundManager } from './sound/SoundManager';
import { ModuleManager } from './view/ModuleManager';
import { UIManager } from './view/UIManager';

const made = new Map<unknown, unknown>();
onReset(() => made.clear());

/** The one of its kind, created when it is first needed. */
function only<M>(Type: new () => M): M {
  if (!made.has(Type)) made.set(Type, new Type());
  return made.get(Type) as M;
}

/** The way to all managers of the game. Creating one makes sure that all of them are there. */
export class Manager {
  static get Assets() {
    return only(AssetManager);
  }
  static get Module() {
    return only(ModuleManager);
  }
  static get Sound() {
    return only(SoundManager);
  }
  static get UI() {
    return only(UIManager);
  }
  static get Res() {
    return only(ResManager);
  }
  static get nodePool() {
    return only(NodePoolManager);
  }
  static get Remind() {
    return only(RemindManager);
  }
  static get Effect() {
    return only(EffectManager);
  }

  constructor() {
    void [Manager.Module, Manager.Remind, Manager.Assets, Manager.Sound];
    void [Manager.UI, Manager.Res, Manager.nodePool, Manager.Effect];
  }
}
