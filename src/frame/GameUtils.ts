import { type Picture, type ResourceKind, type Resources, random, type Skeletal, type Skeleton } from '../engine';
import { EventSystem } from './EventSystem';
import { getNumFromat } from './game_utils';
import { Manager } from './Manager';

/** The path that each skeleton was last asked to show, so that a slower load can't overwrite it. */
const wanted = new WeakMap<Skeleton, string>();

export class GameUtils {
  /** Loaded skeletal data by path, so that a change of direction shows at once. */
  static readonly armatureList = new Map<string, Skeletal>();

  /** Shows a floating one-line notice. */
  static showText(text: string) {
    EventSystem.emit(Manager.Res.resPath.UIFloatText, { text });
  }

  /** A whole number of steps from `min`; the two ends are half as likely as what lies between them. */
  static randomNum(min: number, max: number, share?: number) {
    return min + Math.round((share || random()) * (max - min));
  }

  static padding = getNumFromat;
  static getZeroNum = getNumFromat;

  static async playArmatureByDirPath(dirPath: string, display: Skeleton, animation: string, times: number) {
    wanted.set(display, dirPath);
    const known = GameUtils.armatureList.get(dirPath);
    const data = known ?? (await Manager.Assets.loadAssetsAsync(dirPath, 'skeleton').catch(() => null));
    if (!data) return;
    GameUtils.armatureList.set(dirPath, data);
    if (!display.isValid || wanted.get(display) !== dirPath) return;
    display.data = data;
    display.play(animation, times);
  }

  // ---- fixed names; the game itself never calls them

  static mlog(base: number, value: number) {
    return Math.log(value) / Math.log(base);
  }

  static loadRes<K extends ResourceKind>(path: string, kind: K, onLoaded: (found: Resources[K]) => void) {
    Manager.Assets.loadAssetsAsync(path, kind).then(onLoaded, () => {});
  }
  static loadSprite(path: string): Promise<Picture> {
    return Manager.Assets.loadSprite(path);
  }
}
