import { onReset } from '../engine';
import { AssetManager } from './AssetManager';
import { EffectManager } from './EffectManager';
import { ModuleManager } from './ModuleManager';
import { NodePoolManager } from './NodePoolManager';
import { RemindManager } from './RemindManager';
import { ResManager } from './ResManager';
import { SoundManager } from './SoundManager';
import { UIManager } from './UIManager';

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
