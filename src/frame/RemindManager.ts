import type { Node } from '../engine';
import { BaseManager } from './BaseManager';
import { LogUtils } from './log/LogUtils';
import { Manager } from './Manager';

export interface RemindEntry {
  /** The node that gets the marker, usually a button. */
  parent: Node;
  /** The marker shows while this is above 0. */
  checkFunc: () => number;
  remindNode?: Node;
}

/** Shows red dots on buttons that have something new behind them. */
export class RemindManager extends BaseManager {
  readonly remindList = new Map<string, RemindEntry>();

  constructor() {
    super();
    this.registerEventListener();
    this.checkRemindRun();
  }

  override onDestroy() {}

  registerEventListener() {
    this.on('reg-remind', this.registerRemind, this);
  }

  async registerRemind(entry: RemindEntry) {
    const { parent } = entry;
    if (!parent) return;
    if (this.remindList.has(parent.id)) return LogUtils.error(`红点提示已被注册uuid: ${parent.id}`);
    this.remindList.set(parent.id, entry);
    const marker = await Manager.Res.getPrefab(Manager.Res.resPath.Remind).catch(() => null);
    if (!marker || !parent.isValid) return;
    marker.position = { x: parent.width / 2 - 13, y: parent.height / 2 - 11 };
    marker.active = false;
    entry.remindNode = parent.addChild(marker);
    this.updateRemindByUUID(parent.id);
  }

  checkRemindRun() {
    this.every(1, () => this.updateRemind());
  }

  updateRemind() {
    for (const [id, { parent }] of this.remindList) {
      if (!this.updateRemindByUUID(id) || !parent.isValid) this.remindList.delete(id);
    }
  }

  /** False when the entry's check has failed. */
  updateRemindByUUID(id: string) {
    const entry = this.remindList.get(id);
    if (!entry?.remindNode?.isValid) return true;
    try {
      entry.remindNode.active = entry.checkFunc() > 0;
      return true;
    } catch {
      return false;
    }
  }
}
