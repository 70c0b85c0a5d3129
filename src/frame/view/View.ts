import { Button, Component, keepTrying, Node, resources, type Touch } from '../../engine';
import { EventSystem } from '../EventSystem';
import { LogUtils } from '../log/LogUtils';
import { Manager } from '../Manager';

type Handler = (...args: never[]) => unknown;
/**
 * A node or one of its components, its click handler, and optionally the view to call the handler on. A button that a
 * layout may lack is an optional field: `this.btnHome && [this.btnHome, this.onBtnHomeClick]`.
 */
export type ClickEntry = readonly [button: Node | Component, handler: Handler, receiver?: View] | undefined;

/** The script on the root of a screen, or of a part of one. */
export class View extends EventSystem {
  /**
   * The nodes of the screen by name, for scripts from outside: the game's own views have fields. Repeated names get a
   * number; "_…" and "…copy…" are left out with all inside.
   */
  readonly dict: Record<string, Node> = Object.create(null);
  childNum = 0;
  count = 0;
  /** Set by the screen manager when it opens the view. */
  closeHandler?: (destroy: boolean) => Promise<void>;

  /** The screen that `whenLoaded` was last asked for. */
  protected awaited?: { path: string };

  override onLoad() {
    this._loadAllObj(this.node);
    this._initClickHandlers();
    this.registerEventListener();
    this.onLoadComplete();
  }

  /** Called at every opening, before the transition. */
  onOpen(_data?: unknown) {}
  /** Called when the opening transition has ended. */
  onOpenCallBack(_data?: unknown) {}

  _loadAllObj(node: Node) {
    const { name } = node;
    if (name.startsWith('_') || name.includes('copy')) return;
    this.childNum++;
    if (node !== this.node) {
      if (!(name in this.dict)) this.dict[name] = node;
      else if (name !== 'RICHTEXT_PIECE') this.dict[`${name}_${++this.count}`] = node;
    }
    for (const child of node.children) this._loadAllObj(child);
  }

  _initClickHandlers() {
    const entries = this.clickHandlers();
    for (const entry of entries) {
      if (!entry) continue;
      let target: Node | undefined;
      let handler: Handler | undefined;
      let receiver: View = this;
      for (const part of entry) {
        if (part instanceof Node) target = part;
        else if (part instanceof View) receiver = part;
        else if (part instanceof Component) target = part.node;
        else if (part) handler = part;
      }
      if (target) listen(target, receiver, handler);
      else LogUtils.error('注册按钮事件失败,按钮不存在', entries);
    }
  }

  /** Lists the view's buttons with their handlers. */
  clickHandlers(): ClickEntry[] {
    return [];
  }

  registerEventListener() {}
  /** Called once `dict` is filled and the buttons are bound. */
  onLoadComplete() {}

  /**
   * Calls back once another screen can open at once: a view closes for its successor, or takes a price for it, only
   * then. Of several calls the last one counts.
   */
  whenLoaded(path: string, then: () => void) {
    const awaited = { path };
    this.awaited = awaited;
    if (resources.get('prefab', path) || !resources.exists('prefab', path)) return then();
    void keepTrying(
      () => resources.load('prefab', path),
      () => this.isValid && this.awaited === awaited,
    ).then(then);
  }

  /** Settles when the screen has closed. For a view that the screen manager didn't open it never settles. */
  onClose(destroy = true): Promise<void> {
    return this.closeHandler?.(destroy) ?? new Promise(() => {});
  }

  override onDestroy() {
    this.offTarget(this);
  }
  override onDisable() {}
  /** Called by a list when this item shows another entry. */
  onRefresh() {}
}

function listen(target: Node, receiver: View, handler?: Handler) {
  const button = target.get(Button) ?? target.addComponent(Button);
  const click = (touch: Touch) => {
    if (!button.enabled || Manager.UI.isMoving(target)) return;
    (handler as ((touches: Touch[]) => unknown) | undefined)?.call(receiver, [touch]);
  };
  target.on('end', click, receiver);
}
