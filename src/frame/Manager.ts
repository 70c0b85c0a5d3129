/*
 * Creates the managers on demand and keeps one of each. The getters all go through `single`, which
 * uses the class itself as the key of a shared map. An engine reset empties that map, so the next
 * access builds a new instance, and a reference held from before the reset is no longer the one
 * handed out.
 */
import { onReset } from '../engine';
import { EffectManager } from './EffectManager';
import { AssetManager } from './load/AssetManager';
import { NodePoolManager } from './load/NodePoolManager';
import { ResManager } from './load/ResManager';
import { RemindManager } from './RemindManager';
import { SoundManager } from './sound/SoundManager';
import { ModuleManager } from './view/ModuleManager';
import { UIManager } from './view/UIManager';

const instances = new Map<unknown, unknown>();
onReset(() => instances.clear());

/** The single instance of a manager, created when it is first needed. */
function single<M>(Type: new () => M): M {
  // The instance enters the map only once its constructor has returned, so a manager must not read
  // its own getter while it is being constructed.
  if (!instances.has(Type)) instances.set(Type, new Type());
  return instances.get(Type) as M;
}

/** Gives access to all managers. The constructor creates those that don't exist yet. */
export class Manager {
  static get Assets() {
    return single(AssetManager);
  }
  static get Module() {
    return single(ModuleManager);
  }
  static get Sound() {
    return single(SoundManager);
  }
  static get UI() {
    return single(UIManager);
  }
  static get Res() {
    return single(ResManager);
  }
  static get nodePool() {
    return single(NodePoolManager);
  }
  static get Remind() {
    return single(RemindManager);
  }
  static get Effect() {
    return single(EffectManager);
  }

  constructor() {
    // Reading a getter is what creates its manager; the arrays themselves are discarded.
    void [Manager.Module, Manager.Remind, Manager.Assets, Manager.Sound];
    void [Manager.UI, Manager.Res, Manager.nodePool, Manager.Effect];
  }
}
