/*
 * Builds a popup list of modes over a dimmed window and handles taps on its entries. Data flows
 * from the mode table through getGameMode, which turns a list index into the mode ID that the
 * level marks, the unlock check and the entry into a mode rely on. Loading makes a tap on the
 * background close the menu, start fills the list, and enabling replays the pop of the card. The
 * node tree starts inactive, so opening the menu means setting its node active.
 */
import { backOut, Layout, type Node, node, part, ScrollView, shape, tween } from '#engine';
import { GameData } from '../../data/GameData';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { UIMenu } from '../../frame/list/UIMenu';
import { Manager } from '../../frame/Manager';
import { addLevelMark } from '../modes/addLevelMark';
import { enterMode } from '../modes/enterMode';
import { card, ribbon } from '../parts/panel';
import { modeInMenu, modesInMenu } from './modeInMenu';
import { menuItem, UIGameModeMenuItem } from './UIGameModeMenuItem';

/** The modes beside the stories, each with the player's progress. */
export class UIGameModeMenu extends UIMenu {
  card!: Node;

  override onLoadComplete() {
    this.node.on('end', this.hide, this);
  }

  override onEnable() {
    this.card.scale = 0.8;
    tween(this.card).to(0.25, { scale: 1 }, backOut);
  }

  override start() {
    this.setItemCount(modesInMenu());
    this.scrollToTop();
    this.onClickItem = this.onClickMenuItem;
    // updateAllItem walks itemList, so the item count has to be set before this.
    this.updateAllItem();
  }

  /** A tap beside the card closes the menu. */
  private hide() {
    this.node.active = false;
  }

  override onCreateItemCallBack(index: number, item: Node) {
    addLevelMark(item, this.getGameMode(index));
  }

  onClickMenuItem(index: number, _item: Node) {
    const mode = this.getGameMode(index);
    // A locked mode is not entered; its ID goes out with the tips event instead.
    if (GameData.instance.getGameModeIsUnlock(mode)) enterMode(mode);
    else this.emit(Manager.Res.resPath.UIGameModeUnlockTips, mode);
  }

  override updateAllItem() {
    for (const [index, item] of this.itemList.entries()) {
      const script = item.get(UIGameModeMenuItem)!;
      script.index = index;
      script.updateItem();
    }
  }

  /**
   * The index is not the mode ID: with three stories skipped, index 0 reads table entry 4 and
   * returns the GameModeID found there.
   */
  getGameMode(index: number) {
    return modeInMenu(index).GameModeID;
  }
}

/**
 * Three items of width 186, two gaps of 14 and a margin of 17 on both sides fill the width
 * exactly: 558 + 28 + 34 = 620.
 */
const content = node(
  'content',
  { width: 620 },
  part(Layout, { direction: 'rows', gapX: 14, gapY: 30, marginX: 17, marginY: 24 }),
);
const scroll = part(ScrollView, { content });
const HEIGHT = 810;
const menu = card(
  { width: 660, height: HEIGHT, y: 90 },
  node('menuScroll', { y: -26, width: 620, height: 740 }, scroll, content),
  ribbon('选择主题', HEIGHT, 'lblMenuTitle'),
);

/** The mode menu. It covers the title, but not the button that opens it. */
export const gameModeMenu = shape(
  'GameModeMenu',
  { active: false },
  { fill: '#00000088' },
  part(FillsWindow),
  part(UIGameModeMenu, { menuScroll: scroll, menuItemPrefab: menuItem, card: menu }),
  menu,
);
