import { Align, type Node, node, Prefab, part, pic, screen, stage } from '#engine';
import { roundButton } from '#scenery';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';

/** Quick-game hosts have a bar of their own at the top, a higher one on slim phones. */
const QUICK_GAME_TOP = { usual: 92, slim: 158 };

/** Leads from the map to the title. */
export class UIHomeBtnView extends View {
  btnHome!: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnHome, this.onBtnHomeClick]];
  }

  override onLoadComplete() {
    if (!isQuickGame()) return;
    const { width, height } = screen.frame;
    this.btnHome.get(Align)!.top = width / height < 0.5 ? QUICK_GAME_TOP.slim : QUICK_GAME_TOP.usual;
  }

  onBtnHomeClick() {
    stage.load(Manager.Res.resPath.StartScene);
  }
}

const btnHome = roundButton('btnHome', pic('house'), {}, part(Align, { left: 24, top: 24 }));
export default new Prefab(node('UIHomeBtn', {}, part(UIHomeBtnView, { btnHome }), btnHome));
