import { screen } from '../../engine';
import { fitScreen } from '../fit/fitScreen';
import { Manager } from '../Manager';
import { View } from './View';

/** The paths that a scene preloads. */
export interface AssetPackage {
  prefabs: string[];
  audios: string[];
  spriteframes: string[];
}

/** The script of a whole scene. */
export class Scene extends View {
  assetPkg: AssetPackage = { prefabs: [], audios: [], spriteframes: [] };

  override onLoad() {
    super.onLoad();
    screen.onResize(() => this.adaptView());
    this.adaptView();
  }

  adaptView() {
    fitScreen();
    this.loadAssetPkg(this.assetPkg);
  }

  /** Called after each asset has loaded or failed. */
  onLoadAsserProgressCallBack(_done: number, _total: number) {}

  loadAssetPkg(assets: AssetPackage) {
    this.assetPkg = assets;
    const { Assets } = Manager;
    const loads = [
      ...assets.prefabs.map(path => Assets.loadPrefab(path)),
      ...assets.audios.map(path => Assets.loadAudioClip(path)),
      ...assets.spriteframes.map(path => Assets.loadSprite(path)),
    ];
    let done = 0;
    const count = () => this.onLoadAsserProgressCallBack(++done, loads.length);
    for (const load of loads) load.then(count, count);
  }

  // ---- fixed names; the game itself never calls them

  releaseAssetPkg() {
    const { prefabs, audios, spriteframes } = this.assetPkg;
    for (const path of [...prefabs, ...audios, ...spriteframes]) Manager.Assets.releaseRes(path);
  }
}
