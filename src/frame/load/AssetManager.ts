/*
 * Keeps the promise of each load under a key of kind and path, and gives that same promise to
 * later callers. The typed loaders differ only in kind and all end in `load`. A failed load is
 * forgotten so that it can be tried again, while a successful one stays until `releaseRes` or
 * `onDestroy` gives it back to the engine.
 */
import { type ResourceKind, type Resources, resources } from '../../engine';
import { BaseManager } from '../BaseManager';
import { LogUtils } from '../log/LogUtils';

interface Kept {
  path: string;
  kind: ResourceKind;
  asset: Promise<unknown>;
}

/** Loads each resource once and caches it. Requests during a load share its result. */
export class AssetManager extends BaseManager {
  /** A prefab, a picture and a folder may share one path, so the key names the kind too. */
  private readonly _assetsList = new Map<string, Kept>();

  loadPrefab(path: string) {
    return this.loadAssetsAsync(path, 'prefab');
  }
  loadSprite(path: string) {
    return this.loadAssetsAsync(path, 'picture');
  }
  /** The pictures of a folder, by path. */
  loadSpriteAtlas(path: string) {
    return this.loadDir(path, 'picture');
  }
  loadAudioClip(path: string) {
    return this.loadAssetsAsync(path, 'sound');
  }
  loadConfig(path: string) {
    return this.loadAssetsAsync(path, 'json');
  }
  loadAnimClip(path: string) {
    return this.loadAssetsAsync(path, 'clip');
  }
  loadDir<K extends ResourceKind>(path: string, kind: K) {
    // The trailing slash keeps a folder apart from a single resource: "picture:a/" is not
    // "picture:a".
    return this.load(path, kind, () => resources.folder(kind, path), `${kind}:${path}/`);
  }
  loadAssetsAsync<K extends ResourceKind>(path: string, kind: K): Promise<Resources[K]> {
    return this.load(path, kind, () => resources.load(kind, path));
  }

  load<T>(path: string, kind: ResourceKind, fetch: () => Promise<T>, key = `${kind}:${path}`): Promise<T> {
    const kept = this._assetsList.get(key);
    if (kept) return kept.asset as Promise<T>;
    const asset = fetch();
    // Stored before the load settles, which is how a second request during the load finds it.
    this._assetsList.set(key, { path, kind, asset });
    // These handlers only log and tidy up; callers get the original promise, so a failure still
    // reaches them.
    asset.then(
      () => LogUtils.load(`加载资源成功： ${path}`),
      () => {
        this._assetsList.delete(key);
        LogUtils.error(`加载资源失败： ${path}`);
      },
    );
    return asset;
  }

  releaseRes(path: string) {
    LogUtils.load(`资源释放： ${path}`);
    // One path can be kept under several kinds, so the loop goes on after a match.
    for (const [key, kept] of this._assetsList) {
      if (kept.path !== path) continue;
      resources.release(kept.kind, path);
      this._assetsList.delete(key);
    }
  }

  override onDestroy() {
    const paths = [...this._assetsList.values()].map(kept => kept.path);
    // `releaseRes` drops all kinds of a path at once, so each path is needed only once.
    for (const path of new Set(paths)) this.releaseRes(path);
  }
}
