/*
 * Fills the collection popup with one block for each category that has fans, and tells how many
 * levels remain until the next fan. The rows come already grouped from `UIRoleCtrl.data` and pass
 * through `UIRoleScrollItem.setData` to the single cards. Blocks are made in `start`, whereas the
 * label is written anew on each `onRefresh`.
 */
import {
  type Color,
  instantiate,
  Layout,
  type Node,
  needs,
  node,
  type Prefab,
  part,
  RichText,
  ScrollView,
} from '#engine';
import { pink, sky, sun } from '#scenery';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { cornerClose, modal, popup, richLine, TALL } from '../parts/widgets';
import { UIRoleCtrl } from './UIRoleCtrl';
import { roleBlock, UIRoleScrollItem } from './UIRoleScrollItem';

const NEXT_FAN =
  '<color=#493222>再过</c><color=#ff445e>%d</color><color=#493222>关可获得</color><color=#ff445e>新粉丝</color>';

/** By `displayType`, from 1. */
const categories: [title: string, Color][] = [
  ['超能力者', sky],
  ['人气明星', sun],
  ['暖心达人', pink],
];

/** All fans, won or not. */
export class UIRoleView extends View {
  scrollItem!: Prefab;
  itemLayer!: Node;
  btnClose!: Node;
  lblNextFansDesc = needs(RichText);

  private readonly data = UIRoleCtrl.data;
  private readonly itemList: UIRoleScrollItem[] = [];

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override start() {
    for (const [i, [title, fill]] of categories.entries()) {
      // Both lists count from 0, so `displayType` 1 meets the first title. A category without fans
      // has no list and gets no heading.
      const rows = this.data.getConfigByType()[i];
      if (!rows) continue;
      // Keeps the block under its category's index, so a repeated run would fill it again and not
      // add a second one.
      const block = (this.itemList[i] ??= this.itemLayer.addChild(instantiate(this.scrollItem)).get(UIRoleScrollItem)!);
      block.setTitle(title, fill);
      block.setData(rows);
    }
    this.onRefresh();
  }

  override onRefresh() {
    this.updateLblNextUnlockLabel();
  }

  updateLblNextUnlockLabel() {
    const progress = GameData.instance;
    // With the next fan at level 12 and level 9 as the highest, this gives 3. When no fan is left
    // the first term is 0, the result can't be positive, and the label is hidden.
    const levels = progress.getNextUnlockFansRoleLevel() - progress.getTopLevelByGameMode(progress.getFirstMode());
    this.lblNextFansDesc.node.active = levels > 0;
    this.lblNextFansDesc.text = formatStr(NEXT_FAN, levels);
  }
}

const itemLayer = node('itemLayer', { anchorY: 1 }, part(Layout, { direction: 'column', gapY: 14, marginY: 8 }));
const btnClose = cornerClose(TALL);
const lblNextFansDesc = richLine('lblNextFansDesc', { y: 400 }, 34, 600);

export default modal(
  'UIRole',
  part(UIRoleView, { scrollItem: roleBlock, itemLayer, btnClose, lblNextFansDesc }),
  popup(
    '我的粉丝',
    TALL,
    btnClose,
    lblNextFansDesc,
    node('ScrollView', { y: -56, width: 670, height: 832 }, part(ScrollView, { content: itemLayer }), itemLayer),
  ),
);
