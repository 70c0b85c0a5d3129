/*
 * Shows the list of advisers beside a page for the chosen one, and sells levels for gold or for a
 * video. Choosing a row stores its id in `UIAdviserCtrl.data`, and the page is then drawn from
 * what that data reports. Purchases go through `UIAdviserCtrl.instance`, whose returned code only
 * decides whether a held button goes on buying. The page itself is redrawn on 'adviser-levelup'
 * and the button on 'idlegame-goldchange'. The view outlives its closing, so `onOpen` has to clear
 * what the last visit left behind.
 */
import {
  instantiate,
  Label,
  type Node,
  NodePool,
  needs,
  Particles,
  type Prefab,
  part,
  RichText,
  type Touch,
} from '#engine';
import { sun } from '#scenery';
import { formatStr } from '../../data/texts';
import { UpgradeCode } from '../../frame/ConstDefine';
import { GameUtils } from '../../frame/GameUtils';
import { SelectView } from '../../frame/list/SelectView';
import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import type { ClickEntry } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { adviserFigure, cheer } from '../art/figures';
import { economy } from '../economy/IdleGameCtrl';
import { GuideButton } from '../guide/chains';
import { registerGuide } from '../guide/guided';
import { modal, put, setInteractable } from '../parts/widgets';
import { rowsOf, tables } from '../tables';
import { adviserFields, adviserPanel, LevelColumn } from './adviserPanel';
import { UIAdviserCtrl } from './UIAdviserCtrl';
import { UIAdviserItem } from './UIAdviserItem';

/** Seconds until a held button buys again, and from then on between two purchases. */
const HOLD = 1;
/**
 * Checked once a frame, so the real pause is the first frame that goes past it: with frames of
 * 0.06 seconds that is 0.12.
 */
const REPEAT = 0.1;
/** Seconds after letting go until a video may take the button's place. */
const BEFORE_OFFER = 2;
/** Seconds until a burst of coins can be used again. */
const BURST = 1.1;

/**
 * Takes the levels still missing, the kind of gain and its factor, in this order. With 7 levels to
 * go and a factor of 2 it reads 再升7级, then the kind, then x2.
 */
const MILESTONE_LINE = '<color=#5D5D5D>再升</c><color=#ff20e7>%d</color><color=#5D5D5D>级%sx%s</color>';
/**
 * Has a text for each code that `UIAdviserCtrl.onBtnInfoUpgradeClick` returns; another code
 * returned there needs its line here too.
 */
const answers = {
  [UpgradeCode.Success]: '升级成功',
  [UpgradeCode.NotGold]: '金币不足',
  [UpgradeCode.LevelMax]: '等级达到上限，请解锁更高级的办公室!',
};

/** The level on the map whose reward is this adviser. */
const hiringLevel = (id: number) => rowsOf(tables.LevelMap).find(row => row.reward?.[0] === id)!.id;

/** The ten advisers, and the button that buys their levels. */
export class UIAdviserView extends SelectView {
  btnClose!: Node;
  lblName = needs(Label);

  // a hired adviser's page
  hired!: Node;
  infoImgDisplay!: Node;
  lblInfoCurrDesc = needs(Label);
  current = needs(LevelColumn);
  next = needs(LevelColumn);
  lblInfoDesc = needs(RichText);
  btnHelp!: Node;
  /** The upgrade for gold, and the one for a video that may take its place. */
  haveGold!: Node;
  btnInfoUpgrade!: Node;
  lblCost = needs(Label);
  moneyEff!: Prefab;
  notGold!: Node;
  btnUpgradeVideo!: Node;

  // the page of one who is still to be hired
  notHired!: Node;
  lblHiredAt = needs(Label);
  btnGoto!: Node;

  /**
   * Taken once when the view is built, so the controller must have its data by then.
   */
  private readonly data = UIAdviserCtrl.data;
  /**
   * Bursts that have played out wait here for `getOneMoneyEff`, so holding the button doesn't
   * build a new node for each level.
   */
  private readonly particlePool = new NodePool();
  /** The result of the latest attempt; a held button goes on buying while it is a success. */
  private upgradeCode = UpgradeCode.NotGold;
  /** The touch that holds the button. */
  private eTouch?: Touch;
  /** Seconds since the latest attempt, and since the button was pressed. */
  private upgradeInterval = 0;
  private upgradeCounter = 0;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnHelp, this.onBtnHelpClick],
      [this.btnGoto, this.onBtnGotoClick],
      [this.btnUpgradeVideo, this.onBtnUpgradeVideoClick],
    ];
  }

  override registerEventListener() {
    this.on('adviser-levelup', this.onAdviserLevelUp, this);
    this.on('idlegame-goldchange', this.onIdleGoldChange, this);
    this.on('adviser-videoUpgrade', this.onAdviserVideoUpgrade, this);
    registerGuide(GuideButton.Upgrade, this.btnInfoUpgrade);
    registerGuide(GuideButton.CloseAdvisers, this.btnClose);
  }

  override onLoadComplete() {
    super.onLoadComplete();
    // `onDestroy` takes this back, but only if no newer view has put itself here meanwhile.
    UIAdviserCtrl.view = this;
    // on the node itself, so that a grey button still tells why it is grey
    this.btnInfoUpgrade.on('start', this.onUpgradeTouchStart, this);
    // A touch can finish either way. If one of them were left out, `upgradeCode` could stay a
    // success and `update` would go on spending gold with no finger on the button.
    for (const phase of ['end', 'cancel'] as const) this.btnInfoUpgrade.on(phase, this.onUpgradeTouchCancel, this);
  }

  override onOpen() {
    // A panel closed in mid-press may never have seen the touch end; this keeps the old hold from
    // buying on.
    this.upgradeCode = UpgradeCode.None;
    // bursts that the last closing cut off would start again
    for (const node of [...this.btnInfoUpgrade.children]) if (node.get(Particles)) this.particlePool.put(node);
    this.scrollView.numItems = tables.Consult.count;
    // Ids start at 1 and rows at 0, so adviser 3 is row 2. If no level can be bought, this is the
    // adviser at work.
    this.chooseItem(this.data.getCostMinAdviserID() - 1);
    this.updateView();
    this.data.countOpening('Page_consult');
  }

  override onOpenCallBack() {
    this.emit('adviser-open');
  }

  override onClose() {
    this.emit('adviser-close');
    return super.onClose(false);
  }

  override onDestroy() {
    super.onDestroy();
    this.particlePool.clear();
    if (UIAdviserCtrl.view === this) UIAdviserCtrl.view = undefined;
  }

  private onBtnHelpClick() {
    click();
    this.emit(Manager.Res.resPath.UIAim, this.data.getAdviserID());
  }

  private onBtnGotoClick() {
    this.emit('goto-map');
  }

  // ---- the list

  override onItemRender(index: number, node: Node) {
    // The lock is worked out again at each drawing, so a row opens as soon as it is drawn with a
    // level above 0.
    const item = node.get(UIAdviserItem)!;
    item.isLock = this.data.getAdviserIsLock(index + 1);
    item.updateItem();
  }

  override onChooseItemCallBack(index: number) {
    click();
    this.showAdviserInfo(index + 1);
  }

  private onAdviserLevelUp(id: number) {
    // A row that has no node at the moment is skipped; it gets its new level when the list draws
    // it.
    const item = this.itemList.get(id - 1);
    if (item) this.onItemRender(id - 1, item);
    this.updateView();
    if (id === this.data.getAdviserID()) cheer(this.infoImgDisplay);
  }

  // ---- buying levels

  private onUpgradeTouchStart(touch: Touch) {
    this.eTouch = touch;
    // Both start at zero, so the first repeat waits for the whole of `HOLD`, however short the
    // pause since the last press.
    this.upgradeInterval = this.upgradeCounter = 0;
    this.upgradeCode = this.onBtnInfoUpgradeClick(touch);
    // Only the press itself is answered with a text; the repeats from `update` stay silent.
    GameUtils.showText(answers[this.upgradeCode]);
    // A check still waiting from the last release would otherwise swap the button away under the
    // finger that has just come back.
    this.cancel(this.checkBtnUpgradeX5);
  }

  private onUpgradeTouchCancel() {
    // This alone ends the buying, as `eTouch` keeps the old touch.
    this.upgradeCode = UpgradeCode.None;
    this.after(BEFORE_OFFER, this.checkBtnUpgradeX5);
  }

  override update(seconds: number) {
    if (this.upgradeCode !== UpgradeCode.Success || !this.eTouch) return;
    this.upgradeCounter += seconds;
    this.upgradeInterval += seconds;
    // Both limits must be passed. With frames of 0.06 seconds the first repeat comes at the 17th
    // frame (1.02), and then one at every second frame (0.12).
    if (this.upgradeCounter <= HOLD || this.upgradeInterval <= REPEAT) return;
    // The surplus is dropped, so a frame buys one level at most: a stall of half a second doesn't
    // buy five at once.
    this.upgradeInterval = 0;
    // The first refusal replaces the success, and the check at the top then stops the buying until
    // a new press.
    this.upgradeCode = this.onBtnInfoUpgradeClick(this.eTouch);
  }

  /** One attempt to buy a level. */
  private onBtnInfoUpgradeClick({ point }: Touch) {
    click();
    const result = UIAdviserCtrl.instance.onBtnInfoUpgradeClick(this.data.getAdviserID());
    if (result !== UpgradeCode.Success) return result;
    const coins = this.getOneMoneyEff();
    // The coins become a child of the button, so the touch's point has to be turned into the
    // button's own space.
    coins.position = this.btnInfoUpgrade.fromWorld(point);
    this.btnInfoUpgrade.addChild(coins);
    coins.get(Particles)!.after(BURST, () => this.particlePool.put(coins));
    return result;
  }

  private getOneMoneyEff() {
    return this.particlePool.take() ?? instantiate(this.moneyEff);
  }

  private onIdleGoldChange() {
    this._updateUpgradeButton();
  }

  // ---- levels for a video

  private readonly checkBtnUpgradeX5 = () => {
    // The counter goes on falling below 0 second by second, so the test is for 0 or less. Exactly
    // one of the two nodes is active afterwards.
    const isOffered = !this.data.getCurAdviserCanUpgrade() && this.data.getUpgradeX5Counter() <= 0;
    this.notGold.active = isOffered;
    this.haveGold.active = !isOffered;
    if (isOffered) this.emit('gamelog', 'UpgradeX5_appear');
  };

  private onBtnUpgradeVideoClick() {
    click();
    UIAdviserCtrl.instance.onBtnUpgradeX5(this.data.getAdviserID());
  }

  private onAdviserVideoUpgrade() {
    // The controller restarts the counter before it sends the event, so while that is above 0 this
    // brings the gold button back.
    this.checkBtnUpgradeX5();
  }

  // ---- the chosen adviser

  private showAdviserInfo(id: number) {
    // Must come before the redraw, because the getters without an id answer for the adviser stored
    // here.
    this.data.setAdviserID(id);
    this.updateView();
  }

  updateView() {
    const { data } = this;
    const id = data.getAdviserID();
    const isLock = data.getAdviserIsLock(id);
    this.hired.active = !isLock;
    this.notHired.active = isLock;
    this.lblName.text = data.getAdviserName(id);
    // Needs a row in `LevelMap` that rewards this adviser; without one `hiringLevel` throws.
    if (isLock) this.lblHiredAt.text = formatStr('在冒险模式%d关解锁', hiringLevel(id));
    else this._updateAdviserInfo(id);
  }

  private _updateAdviserInfo(id: number) {
    this._updatelblCurrLevel(id);
    this._updatelblNextLevel(id);
    this._updateLblUpgradeCost(id);
    this._updateLblNextAim();
    this._updateImgIcon(id);
    this._updateUpgradeButton();
  }

  private _updatelblCurrLevel(id: number) {
    const { data } = this;
    this.lblInfoCurrDesc.text = economy().getConfig(id).CaseName;
    // The time is that of the stored adviser while level and pay go by `id`, so the two must be
    // the same adviser.
    this.current.show(data.getAdviserLevelByID(id), data.getProd(id), data.getCurrProdTime());
  }

  private _updatelblNextLevel(id: number) {
    const { data } = this;
    this.next.show(data.getAdviserLevelByID(id) + 1, data.getNextProd(id), data.getNextProdTime());
  }

  private _updateLblUpgradeCost(id: number) {
    this.lblCost.text = this.data.getAdviserUpgradeCost(id).getNumStr();
  }

  private _updateLblNextAim() {
    const { data } = this;
    // No factor means that no milestone is left, and the other line is shown instead.
    const factor = data.getNextAimMul();
    const [, nextAimName] = data.getCurrAndNextAimName();
    this.lblInfoDesc.text = factor
      ? formatStr(MILESTONE_LINE, data.getNextAimLevelDt(), nextAimName, new BigNum(factor).getNumStr())
      : formatStr('<color=#5D5D5D>%s</color>', '里程碑全部达成！');
  }

  private _updateImgIcon(id: number) {
    put(this.infoImgDisplay, adviserFigure(id));
  }

  private _updateUpgradeButton() {
    const canUpgrade = this.data.getCurAdviserCanUpgrade();
    setInteractable(this.btnInfoUpgrade, canUpgrade, sun);
    // Gold that runs out only greys the button here. The video waits for the check after the
    // release, so that the button isn't replaced while it is held; gold that suffices brings it
    // back at once.
    if (canUpgrade) this.checkBtnUpgradeX5();
  }
}

export default modal('UIAdviser', part(UIAdviserView, adviserFields), ...adviserPanel);
