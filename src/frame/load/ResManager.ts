import { instantiate, Node, type Picture, Sprite } from '../../engine';
import { BaseManager } from '../BaseManager';
import { Manager } from '../Manager';
import { resPath } from './ResPath';

/** Gives prefab instances, pictures, sounds and tables by path. */
export class ResManager extends BaseManager {
  readonly resPath = resPath;
  private readonly _assetMgr = Manager.Assets;
  /** The path that a sprite was last asked to show. */
  private readonly latest = new WeakMap<Sprite, string>();

  /** Makes a new instance with every call. */
  getPrefab(path: string) {
    return this._assetMgr.loadPrefab(path).then(instantiate);
  }

  getAudio(path: string) {
    return this._assetMgr.loadAudioClip(path);
  }

  /** The target is invisible until the picture is there; of several requests the last one counts. */
  async setSprite(path: string, target?: Node | Sprite | null) {
    if (!target) return;
    const sprite = target instanceof Node ? (target.get(Sprite) ?? target.addComponent(Sprite)) : target;
    sprite.node.opacity = 0;
    this.latest.set(sprite, path);
    const picture = await this._assetMgr.loadSprite(path).catch(() => null);
    if (!sprite.isValid || this.latest.get(sprite) !== path) return;
    sprite.node.opacity = 255;
    if (picture) sprite.picture = picture;
  }

  /** Takes the picture from the atlas if that has it, otherwise loads it singly. */
  async getSprite(dir: string, name: string, atlas?: string): Promise<Picture> {
    if (atlas) {
      const pictures = await this._assetMgr.loadSpriteAtlas(dir + atlas).catch(() => null);
      const picture = pictures?.get(`${dir}${atlas}/${name}`);
      if (picture) return picture;
      console.warn('[ResManager]-----> 图集没有该资源，将进行获取散图');
    }
    try {
      return await this._assetMgr.loadSprite(dir + name);
    } catch (error) {
      console.error('[ResManager]----->asset is not exist:', dir + name, '--->atlas are not:', atlas);
      throw error;
    }
  }

  override onDestroy() {}

  // ---- fixed names; the game itself never calls them

  getSpFrameFromAtlas(dir: string, atlas: string, name: string) {
    return this.getSprite(dir, name, atlas);
  }
  getConfig(path: string) {
    return this._assetMgr.loadConfig(path);
  }
  getAnimClip(path: string) {
    return this._assetMgr.loadAnimClip(path);
  }
  getArmatureDirAssets(name: string) {
    return this._assetMgr.loadDir(`armatures/product/${name}`, 'json');
  }
  getCommon(name: string) {
    return this.getSprite('textures/draw/', name, '0-draw');
  }

  setItemSprite(icon: string, target: Node | Sprite) {
    this.setSprite(`morra3/ui/item/${icon}`, target);
  }
}
