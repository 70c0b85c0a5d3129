/*
 * Lists the tycoons with the player among them and repeats the player's row at the foot of the
 * card. The view finds its nodes by name through dict, and takes its entries from UIRankCtrl.data,
 * which has to be filled before onOpen runs. Rendering goes from the list through onItemRender to
 * UIRankItem, which does the drawing.
 */
import { audio, type Node, node, part, picture, type Sound, shape, sound } from '#engine';
import { ink, swaying } from '#scenery';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { click } from '../../screens/parts/click';
import { modal, popup, scrollList, sized, TALL } from '../parts/widgets';
import { UIRankCtrl } from './UIRankCtrl';
import { rankItem, UIRankItem } from './UIRankItem';

/** The player among 25 tycoons, by all the gold ever earned. */
export class UIRankView extends View {
  buttonSound!: Sound;

  private readonly data = UIRankCtrl.data;

  /**
   * The key is the name given to scrollList below; if only one of the two is renamed, the lookup
   * finds nothing and the first use throws.
   */
  private get rankScroll() {
    return this.dict.rankScroll!.get(RecycleScroll)!;
  }

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnClose, this.onClose],
      [this.dict.btnHelp, this.onHelp],
    ];
  }

  onLoadComplete() {
    this.rankScroll.onItemRender = (index, row) => this.onItemRender(index, row);
    // A tap on a row opens nothing: it ends in UIRankItem.onClick, which only calls click.
    this.rankScroll.onItemClick = (_index, row) => row.get(UIRankItem)!.onClick();
  }

  onOpen() {
    const { data, rankScroll } = this;
    rankScroll.numItems = data.getRankList().length;
    Platform.instance.hideBannerAd();
    rankScroll.scrollToIndex(data.getMyData()!.rankIndex, 1);
    this.updateSelf();
    // The count is saved over all runs, so the report goes out at the very first opening and not
    // again.
    data.countOpening('Page_richlist');
  }

  onItemRender(index: number, row: Node) {
    row.get(UIRankItem)!.updateItem(this.data.getRankList()[index]);
  }

  /** The player's row is repeated below the list. */
  updateSelf() {
    this.dict.myItem!.get(UIRankItem)!.updateItem(this.data.getMyData());
  }

  private onHelp() {
    audio.effect(this.buttonSound);
  }

  onClose() {
    this.emit('rank-close');
    click();
    return super.onClose(false);
  }
}

/**
 * The list is 780 high around y 40 and so ends at -350, just where the upper edge of the rule
 * lies: -353 plus half of its 6.
 */
export default modal(
  'UIRankView',
  part(UIRankView, { buttonSound: sound('coin') }),
  popup(
    '富豪榜',
    TALL,
    scrollList('rankScroll', { y: 40, width: 660, height: 780 }, rankItem('row'), 8),
    shape('_rule', { y: -353, width: TALL.width - 8, height: 6 }, { fill: ink }),
    rankItem('myItem', { y: -422 }),
  ),
  node('btnHelp', sized(100, { x: -275, y: 500 }), picture('_cup', 'trophy', sized(96), swaying(6))),
);
