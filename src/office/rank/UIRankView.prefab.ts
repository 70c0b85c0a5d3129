/*
 * Shows the rich list, scrolled towards the player, with the player's own row fixed below it. The
 * rows come from the controller's data: the list asks onItemRender for each one, which passes the
 * entry on to UIRankItem. The controller builds the list before it opens the screen, and onOpen
 * relies on that. The nodes are made as constants, so that they can be both fields of the view and
 * parts of the layout.
 */
import { audio, type Node, needs, node, part, picture, type Sound, shape, sound } from '#engine';
import { ink, swaying } from '#scenery';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { click } from '../../screens/parts/click';
import { cornerClose, modal, popup, scrollList, sized, TALL } from '../parts/widgets';
import { UIRankCtrl } from './UIRankCtrl';
import { rankItem, UIRankItem } from './UIRankItem';

/** The player among 25 tycoons, by all the gold ever earned. */
export class UIRankView extends View {
  btnClose!: Node;
  btnHelp!: Node;
  rankScroll = needs(RecycleScroll);
  /** The player's row, repeated below the list. */
  myItem = needs(UIRankItem);
  buttonSound!: Sound;

  private readonly data = UIRankCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnHelp, this.onHelp],
    ];
  }

  override onLoadComplete() {
    this.rankScroll.onItemRender = (index, row) => this.onItemRender(index, row);
    this.rankScroll.onItemClick = (_index, row) => row.get(UIRankItem)!.onClick();
  }

  override onOpen() {
    const { data, rankScroll } = this;
    rankScroll.numItems = data.getRankList().length;
    Platform.instance.hideBannerAd();
    // The player's row can't be missing here, since onOpenUIRankView calls updateRankList when
    // there is none.
    rankScroll.scrollToIndex(data.getMyData()!.rankIndex, 1);
    this.updateSelf();
    data.countOpening('Page_richlist');
  }

  onItemRender(index: number, row: Node) {
    // The entry is looked up afresh each time, because updateRankList replaces the whole array
    // whenever gold is added. An index beyond its end gives undefined, and updateItem then leaves
    // the row as it was.
    const entry = this.data.getRankList()[index];
    row.get(UIRankItem)!.updateItem(entry);
    // gold may have come since the repeated row was drawn
    if (entry?.isSelf) this.updateSelf();
  }

  updateSelf() {
    this.myItem.updateItem(this.data.getMyData());
  }

  private onHelp() {
    audio.effect(this.buttonSound);
  }

  override onClose() {
    this.emit('rank-close');
    click();
    return super.onClose(false);
  }
}

/**
 * On a card of 700 by 1000 this puts the button at x 316, y 490.
 */
const btnClose = cornerClose(TALL);
const btnHelp = node('btnHelp', sized(100, { x: -275, y: 500 }), picture('_cup', 'trophy', sized(96), swaying(6)));
const rankScroll = scrollList('rankScroll', { y: 40, width: 660, height: 780 }, rankItem('row'), 8);
/**
 * With a height of 92 the row reaches from -468 to -376, below the rule at -353 and above the
 * card's edge at -500.
 */
const myItem = rankItem('myItem', { y: -422 });

export default modal(
  'UIRankView',
  part(UIRankView, { btnClose, btnHelp, rankScroll, myItem, buttonSound: sound('coin') }),
  popup(
    '富豪榜',
    TALL,
    btnClose,
    rankScroll,
    shape('_rule', { y: -353, width: TALL.width - 8, height: 6 }, { fill: ink }),
    myItem,
  ),
  btnHelp,
);
