/*
 * Offers a button in the upper left corner that installs a desktop shortcut in a quick game. The
 * view hides the button on loading and shows it once the platform's check is fulfilled. A tap
 * repeats that check before it asks the host to install, and success hides the button again.
 */
import { Align, type Node, node, Prefab, part, pic } from '#engine';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { quickGame } from '../../hosts/quickGames/host';
import { pill } from '../../play/scenery/buttons';

/** Adds a shortcut to the phone's desktop. The button shows only while there is none. */
export class AddDesktopIconView extends View {
  button!: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.button, this.btnAddDesktopIcon]];
  }

  override onLoadComplete() {
    this.show(false);
    this.whenMissing(() => this.show(true));
  }

  private show(isShown: boolean) {
    // The check and the installation may answer after the view is gone.
    if (this.isValid) this.button.active = isShown;
  }

  private whenMissing(act: () => void) {
    // Fulfilment alone counts, whatever its value; a rejection leaves the button as it is.
    Platform.instance.hasShortcutInstalled().then(act, () => {});
  }

  btnAddDesktopIcon() {
    if (!isQuickGame()) return;
    console.log('btnAddDesktopIcon');
    this.whenMissing(() =>
      quickGame()?.installShortcut({
        success: () => {
          GameUtils.showText(formatStr('添加桌面图标成功'));
          this.show(false);
        },
        // The button stays, so the player can try again.
        fail: () => GameUtils.showText(formatStr('添加桌面图标失败')),
      }),
    );
  }
}

const size = { width: 250, height: 76 };
const button = pill('btnAddDesktopIcon', '桌面图标', size, { icon: pic('mobile-phone-with-arrow'), size: 34 });

export default new Prefab(
  node(
    'AddDesktopIcon',
    {},
    part(AddDesktopIconView, { button }),
    node('corner', size, part(Align, { top: 156, left: 28 }), button),
  ),
);
