import { type Node, NodePool } from '../../engine';
import { BaseManager } from '../BaseManager';
import { LogUtils } from '../log/LogUtils';
import { Manager } from '../Manager';

type Kind = string | number;

/** Pools of reusable nodes; each kind stands for one prefab. */
export class NodePoolManager extends BaseManager {
  private readonly _nodePoolByType = new Map<Kind, NodePool>();

  override onDestroy() {}

  /** The node has no parent, and a reused one keeps its old position, scale and opacity. */
  async getOne(kind: Kind, path: string): Promise<Node> {
    const pool = this.poolOf(kind);
    LogUtils.low(`当前数量：${pool.size}`);
    const known = pool.take();
    const node = known ?? (await Manager.Res.getPrefab(path));
    LogUtils.low(`${known ? '数量充足,从对象池获取 uid: ' : '数量不足,创建 uid:'}${node.id} name:${node.name}`);
    return node;
  }

  put(kind: Kind, node?: Node | null) {
    if (!node?.isValid) return LogUtils.error('对象回收失败, node 为空');
    LogUtils.low(`对象回收: type: ${kind} uuid: ${node.id}`);
    this.poolOf(kind).put(node);
  }

  clear(kind: Kind) {
    this.poolOf(kind).clear();
  }

  private poolOf(kind: Kind) {
    let pool = this._nodePoolByType.get(kind);
    if (!pool) this._nodePoolByType.set(kind, (pool = new NodePool()));
    return pool;
  }

  // ---- fixed names; the game itself never calls them

  createPool(kind: Kind, path: string, count = 0) {
    for (let i = 0; i < count; i++) {
      this.getOne(kind, path).then(
        node => this.put(kind, node),
        () => {},
      );
    }
  }
}
