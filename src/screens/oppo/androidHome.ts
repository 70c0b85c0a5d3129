/*
 * Puts a button in the upper left corner of the title that hands over to the platform's list of
 * more games. The view holds no state: a tap goes straight to the platform.
 */
import { Align, type Node, node, Prefab, part, pic } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { pill } from '../../play/scenery/buttons';

/** On the title of the OPPO store's phone editions: the way to the store's other games. */
export class UIOPPOAndroidHomeView extends View {
  btnMore!: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnMore, this.onBtnMoreClickCallBack]];
  }

  onBtnMoreClickCallBack() {
    Platform.instance.showMoreGame();
  }
}

/**
 * The button and its corner share one size, so aligning the corner's edges places the button
 * exactly.
 */
const size = { width: 250, height: 76 };
const btnMore = pill('btnMore', '更多精彩', size, { icon: pic('video-game'), size: 34 });

export const androidHome = new Prefab(
  node(
    'UIOPPOAndroidHomeView',
    {},
    part(FillsWindow),
    part(UIOPPOAndroidHomeView, { btnMore }),
    node('corner', size, part(Align, { top: 156, left: 28 }), btnMore),
  ),
);
