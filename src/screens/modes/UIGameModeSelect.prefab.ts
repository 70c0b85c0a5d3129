/*
 * Lists all modes, works out which are locked, and enters or unlocks the one that is tapped.
 * `onLoadComplete` prepares the data, the callbacks and `lastClearIndex` before it sets the number
 * of rows, because painting a row needs all three. The lock state travels from
 * `getIsUnlockAndUnlockTypeByIndex` through `setData` into the row, and `onItemClick` reads it
 * back from there. Whatever changes a lock must therefore repaint the rows, as `unlockByVideo`
 * does.
 */
import { InputBlocker, label, type Node, node, Prefab, part, pic, ScrollView, stage } from '#engine';
import { GameData } from '../../data/GameData';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { GameUtils } from '../../frame/GameUtils';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { roundButton } from '../../play/scenery/buttons';
import { cornerCurrency } from '../currency/currency';
import { click } from '../parts/click';
import { ground } from '../parts/ground';
import { avoidCameraHole, fadeBelow, TOP_BAR, topBar } from '../parts/topBar';
import { watchVideo } from '../parts/video';
import { GameLaunch } from '../splash/GameLaunch';
import { enterMode } from './enterMode';
import { gameModeItem, UIGameModeItem, UnlockType } from './UIGameModeItem';
import { UIGameModeSelectCtrl } from './UIGameModeSelectCtrl';
import type { UIGameModeSelectData } from './UIGameModeSelectData';

/** The list of all modes: the first is open, each finished one opens the next, and what was begun stays open. */
export class UIGameModeSelectView extends View {
  gameModeScroll!: RecycleScroll;
  btnClose!: Node;
  currency!: Node;
  protected data!: UIGameModeSelectData;
  /** The last index of the unbroken run of finished modes at the top of the list. */
  protected lastClearIndex = -1;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override onLoadComplete() {
    this.data = UIGameModeSelectCtrl.data;
    this.gameModeScroll.onItemRender = (index, node) => this.onItemRender(index, node);
    this.gameModeScroll.onItemClick = (index, node) => this.onItemClick(index, node);
    this.checkPlatform();
    this.initPlatformUIAdapt();
    this.initLastClearIndex();
    // Stays last: rows painted before `initLastClearIndex` would be judged with -1.
    this.gameModeScroll.numItems = this.data.config.size;
  }

  override onOpenCallBack() {
    Platform.instance.showBannerAd();
  }

  private checkPlatform() {
    // Where stamina is in use, its display takes the place of the currency.
    if (GameLaunch.instance.isOpenPowerSystem) {
      this.currency.active = false;
      this.emit(Manager.Res.resPath.UIPowerComponent);
    }
    if (isQuickGame()) Platform.instance.showBannerAd();
  }

  private initPlatformUIAdapt() {
    avoidCameraHole(this.btnClose);
  }

  private initLastClearIndex() {
    const modes = [...this.data.config.values()];
    // Takes the first unfinished mode: with finished, finished, unfinished, finished it is 2, so
    // the run ends at 1 and the later finished mode doesn't count. If all 4 are finished the
    // result is 3, and if the first isn't, it is -1.
    const open = modes.findIndex(({ GameModeID }) => !GameData.instance.getGameModeIsClearance(GameModeID));
    this.lastClearIndex = (open < 0 ? modes.length : open) - 1;
  }

  getIsUnlockAndUnlockTypeByIndex(index: number): [isLock: boolean, unlockType: UnlockType] {
    const row = this.data.getConfigByIndex(index);
    // A mode is due when all before it are finished. With a run that ends at 1, index 2 is due and
    // index 3 isn't. Index 0 always is, since the run never ends before -1.
    const isDue = index - 1 <= this.lastClearIndex;
    // Being due is only passed on; `GameData` gives the final answer. An index without a row
    // counts as open.
    const isOpen = !row || GameData.instance.getGameModeIsUnlock(row.GameModeID, isDue);
    return isOpen ? [false, UnlockType.None] : [true, row.UnlockType];
  }

  onItemRender(index: number, node: Node) {
    const item = node.get(UIGameModeItem);
    const row = this.data.getConfigByIndex(index);
    if (!item) return;
    item.index = index;
    if (!row) return;
    const [isLock, unlockType] = this.getIsUnlockAndUnlockTypeByIndex(index);
    item.setData({ id: row.GameModeID, text1: row.Desc, isLock, unlockType });
  }

  onItemClick(index: number, node: Node) {
    const entry = node.get(UIGameModeItem)?.data;
    // Rows that were never given an entry ignore the tap.
    if (!entry || !this.data.getConfigByIndex(index)) return;
    if (!entry.isLock) {
      // Leaves without the click sound when the mode couldn't be entered. A tap on a locked mode
      // does reach `click` below.
      if (!this.enter(entry.id)) return;
    } else if (entry.unlockType === UnlockType.Video) this.unlockByVideo(entry.id);
    else GameUtils.showText('通关上一模式解锁');
    click();
  }

  /** False when the player has no stamina for a story. */
  private enter(id: number) {
    if (!enterMode(id, { asksForStamina: true })) return false;
    // The banner belongs to this list, so it goes only once the mode has really been entered.
    Platform.instance.hideBannerAd();
    console.log(`[UIGameModeSelectView] --> 进入关卡，模式：${id} 第${GameData.instance.getCurLevel()}关`);
    return true;
  }

  private unlockByVideo(id: number) {
    watchVideo(
      () => {
        // Stored before the validity check, so that the unlock counts even if the view was closed
        // while the video ran.
        GameData.instance.setGameModeUnlockByVideo(id, 1);
        if (!this.isValid) return;
        // Repaints the rows, which replaces the locked entry that a later tap would otherwise
        // still read.
        this.gameModeScroll.updateAllItem();
        // The mode opens straight after the video. If stamina is lacking it stays unlocked in the
        // list, and the success text appears in both cases.
        if (this.enter(id)) click();
        GameUtils.showText('解锁成功');
      },
      () => GameUtils.showText('视频加载失败'),
    );
  }

  override onClose() {
    click();
    Platform.instance.hideBannerAd();
    // Closing always leads to the start scene, so entering a mode must not go through here.
    stage.load(Manager.Res.resPath.StartScene);
    return super.onClose();
  }
}

const content = node('content', { width: 750 });
const gameModeScroll = part(RecycleScroll, { itemPrefab: gameModeItem, spacingY: 32, borderTop: 20, borderBot: 60 });
const btnClose = roundButton('btnClose', pic('left-arrow'), { x: -318 });
const currency = cornerCurrency();

export default new Prefab(
  node(
    'UIGameModeSelect',
    { width: 750, height: 1334 },
    part(InputBlocker),
    part(UIGameModeSelectView, { gameModeScroll, btnClose, currency }),
    ground(),
    node(
      'GameModeScroll',
      {},
      part(FillsWindow, { above: TOP_BAR }),
      part(ScrollView, { content }),
      gameModeScroll,
      content,
    ),
    fadeBelow(TOP_BAR),
    topBar(btnClose, label('lblTitle', '选择主题', {}, { size: 48 }, part(Shrinks, { room: 280 }))),
    currency,
  ),
);
