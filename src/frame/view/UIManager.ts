import { Camera, type Color, faults, InputBlocker, keepTrying, Node, stage, tween } from '../../engine';
import { fillWindow } from '../fit/FillsWindow';
import { fitScreen } from '../fit/fitScreen';
import { Front } from '../layers';
import { LogUtils } from '../log/LogUtils';
import { Manager } from '../Manager';
import { EffectTween, eUITranstorm } from './EffectTween';
import { UIMask } from './UIMask';
import { View } from './View';

/** Screens on a higher layer lie in front. */
export enum eLayer {
  None,
  Scene,
  Default,
  MainUI,
  Home,
  Sign,
  Panel,
  Common,
  LevelChoose,
  Shop,
  Reward,
  PopPanel,
  Effect,
  Tips,
  Max,
}

/** A screen that has come, and stays until it is closed for good. */
interface ViewRecord {
  readonly path: string;
  state: 'hidden' | 'growing' | 'open' | 'closing';
  /** Requests that came while it was loading; the last one is served first. */
  readonly waiting: Request[];
  /** Holds the screen and its mask. */
  readonly root: Node;
  readonly comp: View | null;
  readonly openEffect: eUITranstorm;
  readonly effectTween: EffectTween;
  mask?: UIMask;
  maskColor?: Color;
}

/** A screen that is on its way to the root of its scene. */
interface Loading {
  readonly root: Node;
  readonly waiting: Request[];
}

interface Request {
  path: string;
  layer: eLayer;
  effect: eUITranstorm;
  isMask: boolean;
  maskColor?: Color;
  data: unknown;
  resolve(record: ViewRecord): void;
  reject(error: unknown): void;
}

const mainCamera = () => stage.find('Canvas/Main Camera');

/**
 * Opens and closes screens by the paths of their prefabs. What is asked of a screen while it closes is dropped:
 * such a promise never settles.
 */
export class UIManager {
  private _root: Node | null = null;
  private readonly _views = new Map<string, ViewRecord>();
  private readonly loading = new Map<string, Loading>();

  /** The parent of all screens. It is a child of the scene's camera, so each scene gets a new one. */
  get root(): Node {
    return this._root?.isValid ? this._root : this.initRootNode();
  }

  initRootNode() {
    this._root = fillWindow(new Node('uiRoot'));
    this._root.zIndex = Front.Screens;
    this.initScreenAdapt();
    (mainCamera() ?? stage.canvas ?? stage.root).addChild(this._root);
    LogUtils.log('初始化视图根节点 w: ', this._root.width, 'h: ', this._root.height);
    return this._root;
  }

  initScreenAdapt() {
    fitScreen();
  }

  /** Screens keep their size while a level zooms the camera. */
  updateScale() {
    this.root.scale = 1 / (mainCamera()?.get(Camera)?.zoom ?? 1);
  }

  open(
    path: string,
    layer = eLayer.Default,
    effect = eUITranstorm.None,
    isMask = false,
    maskColor?: Color,
    data?: unknown,
  ): Promise<ViewRecord> {
    const opened = new Promise<ViewRecord>((resolve, reject) =>
      this.serve({ path, layer, effect, isMask, maskColor, data, resolve, reject }),
    );
    // the loader has reported what is missing, and few callers wait for a screen
    opened.catch(() => {});
    return opened;
  }

  private serve(request: Request) {
    const { path } = request;
    const record = this.recordOf(path);
    if (record?.state === 'closing') return;
    this.updateScale();
    if (this.isLoading(path)) this.loading.get(path)!.waiting.push(request);
    else if (record) this.show(record, request);
    else this.load(request);
  }

  /** A record whose nodes were destroyed with their scene is dropped. */
  private recordOf(path: string) {
    const record = this._views.get(path);
    if (!record || record.root.isValid) return record;
    this._views.delete(path);
  }

  /** Tries until the screen comes, unless its scene ends or `cancel` is called before that. */
  private load(request: Request) {
    const { path } = request;
    const { root } = this;
    const attempt: Loading = { root, waiting: [] };
    this.loading.set(path, attempt);
    keepTrying(
      () => Manager.Res.getPrefab(path),
      () => this.loading.get(path) === attempt && root.isValid,
    )
      .then(
        screen => this.show(this.wrap(screen, request, attempt.waiting), request),
        error => {
          this.loading.delete(path);
          for (const each of [request, ...attempt.waiting]) each.reject(error);
        },
      )
      .catch(error => faults.report(error, `opening ${path}`));
  }

  /** True while a screen that was asked for in this scene has not come yet. */
  isLoading(path: string) {
    return this.loading.get(path)?.root.isValid ?? false;
  }

  /** True for all that lies on a screen that still grows or is closing: a tap then was meant for something else. */
  isMoving(node: Node) {
    return [...this._views.values()].some(
      ({ state, root }) => (state === 'growing' || state === 'closing') && root.isValid && root.isAncestorOf(node),
    );
  }

  /** True while a screen such as the hint, the settings or the list of modes keeps touches from what lies behind it. */
  get hasPopup() {
    return [...this._views.values()].some(
      ({ mask, root }) => root.isValid && root.active && (mask || root.get(InputBlocker)),
    );
  }

  /** A screen that is still loading will not open. */
  cancel(path: string) {
    this.loading.delete(path);
  }

  /** Closes a screen wherever it is on its way; one that is still loading will not open. */
  withdraw(path: string, destroy = true, effect: eUITranstorm | -1 = -1) {
    this.cancel(path);
    return this.close(path, destroy, effect);
  }

  private wrap(screen: Node, { path, effect }: Request, waiting: Request[]) {
    const root = fillWindow(new Node(screen.name));
    root.addChild(fillWindow(screen));
    // while it grows and shrinks, a screen's own blocker doesn't reach the window's edges
    if (screen.get(InputBlocker)) root.addComponent(InputBlocker);
    const record: ViewRecord = {
      path,
      state: 'hidden',
      waiting,
      root,
      comp: screen.get(View),
      openEffect: effect,
      effectTween: new EffectTween(screen),
    };
    this._views.set(path, record);
    this.loading.delete(path);
    return record;
  }

  private show(record: ViewRecord, request: Request) {
    const { path, root, comp } = record;
    record.maskColor = request.maskColor;
    if (comp) comp.closeHandler = destroy => this.close(path, destroy);
    LogUtils.info(`打开UI: ${path}`);
    root.active = true;
    root.zIndex = request.layer;
    if (root.parent !== this.root) this.root.addChild(root);
    comp?.onOpen(request.data);
    // it may have closed itself at once
    if (record.state === 'closing' || this.recordOf(path) !== record || !root.active) return;
    if (record.state !== 'hidden') return this.finish(record, request);
    record.state = request.effect === eUITranstorm.None ? 'open' : 'growing';
    this.appear(record, request)
      .then(() => this.finish(record, request))
      .catch(error => faults.report(error, `opening ${path}`));
  }

  private async appear(record: ViewRecord, { isMask, maskColor, effect }: Request) {
    if (isMask) {
      record.mask ??= new UIMask(record.root);
      record.mask.showMask(0, maskColor);
    }
    if (isMask && maskColor) {
      record.effectTween.node.scale = 0;
      await record.mask?.fadeIn(maskColor);
    }
    await record.effectTween.open(effect);
  }

  private finish(record: ViewRecord, request: Request) {
    if (record.state === 'growing') record.state = 'open';
    request.resolve(record);
    const next = record.waiting.pop();
    if (next) this.serve(next);
    record.comp?.onOpenCallBack(request.data);
  }

  /** Closes a screen, by default with its opening transition. Without `destroy` it is only hidden. */
  close(path: string, destroy = true, effect: eUITranstorm | -1 = -1): Promise<void> {
    const record = this.recordOf(path);
    if (record?.state === 'closing' || this.isLoading(path)) return new Promise(() => {});
    this.updateScale();
    if (!record) return Promise.resolve();
    record.state = 'closing';
    record.waiting.length = 0;
    record.mask?.stopFade();
    record.effectTween.stopAllActions();
    return this.leave(record, destroy, effect === -1 ? record.openEffect : effect);
  }

  private async leave(record: ViewRecord, destroy: boolean, effect: eUITranstorm) {
    const { path, root, effectTween } = record;
    if (effect !== eUITranstorm.None) {
      // the mask goes softly; the screen stays solid until it is gone, and so does its counter: the level has the same one
      const soft = destroy ? root.children.filter(each => !each.getAll(View).length) : [];
      for (const each of soft) tween(each).wait(0.35).to(0.15, { opacity: 0 });
      await effectTween.close();
    }
    if (destroy) {
      root.destroy();
      this._views.delete(path);
      return;
    }
    root.active = false;
    record.state = 'hidden';
  }

  // ---- fixed names; the game itself never calls them

  readonly eLayer = eLayer;
  readonly eUITranstorm = eUITranstorm;

  cleanRoot() {
    for (const child of [...this.root.children]) child.removeFromParent();
  }

  addChild(node: Node, layer = eLayer.Default) {
    node.zIndex = layer;
    this.root.addChild(node);
  }

  onDestroy() {
    this._views.clear();
  }
}
