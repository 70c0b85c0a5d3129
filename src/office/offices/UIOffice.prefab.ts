/*
 * Lets the player browse the offices in a list and act on the chosen one. A choice leads through
 * `onChooseItemCallBack` to `updateView`, which fills the texts and picture and then turns on the
 * one page that fits the office's state. The buttons mostly hand over to `UIOfficeCtrl`, and the
 * view catches up through the office events. Between those, a change of gold refreshes the price,
 * and `update` keeps the countdown running.
 */
import { Label, type Node, needs, ProgressBar, part } from '#engine';
import { ink } from '#scenery';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { SelectView } from '../../frame/list/SelectView';
import { TimeUtils } from '../../frame/TimeUtils';
import type { ClickEntry } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { popIn } from '../../screens/parts/popIn';
import { officeColor, officePicture, SITE } from '../art/pictures';
import { economy } from '../economy/IdleGameCtrl';
import { OfficeState } from '../economy/IdleOffices';
import { modal, plate, put, sized } from '../parts/widgets';
import { officeFields, officePanel, team } from './officePanel';
import { UIOfficeCtrl } from './UIOfficeCtrl';
import { UIOfficeItem } from './UIOfficeItem';

/** The eight offices, and what it takes to move into the chosen one. */
export class UIOfficeView extends SelectView {
  btnClose!: Node;
  lblName = needs(Label);
  infoImgDisplay!: Node;
  lblInfoCurrLevel = needs(Label);
  /** By `OfficeState`, from 1. */
  pages!: Node[];
  lblUnlockCost = needs(Label);
  btnUnlock!: Node;
  lockVideoIcon!: Node;
  staff!: Node;
  imgKey!: Node;
  btnUse!: Node;
  lblGotoDesc = needs(Label);
  btnGoto!: Node;
  lblBuildCost = needs(Label);
  buildProgress = needs(ProgressBar);
  btnBuild!: Node;

  private readonly data = UIOfficeCtrl.data;
  /** The state whose page is shown. */
  private pageIndex?: OfficeState;

  private get officeID() {
    // The list counts from 0 and the offices from 1, so index 0 is office 1.
    return this.curSelIndex + 1;
  }

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnUnlock, this.onBtnUnlockClick],
      [this.btnUse, this.onBtnUseClick],
      [this.btnBuild, this.onBtnBuildClick],
      [this.btnGoto, this.onBtnGotoClick],
    ];
  }

  override registerEventListener() {
    this.on('idlegame-goldchange', this.onIdleGoldChange, this);
    this.on('office-build', this.onOfficeBuild, this);
    this.on('office-levelup', this.onOfficeLevelUp, this);
    this.on('office-canUnlock', this.onFiiceCanUnlock, this);
  }

  override onLoadComplete() {
    super.onLoadComplete();
    this.scrollView.numItems = this.data.getOfficeConfigAllNum();
    // The default is the last office whose state isn't `Goto`, or index 0 if there is none.
    this.chooseItem(this.data.getDefaultIndex());
  }

  override onOpen() {
    this.updateView();
    this.data.countOpening('Page_office');
  }

  override onClose() {
    this.emit('office-close');
    return super.onClose(false);
  }

  override update() {
    // The remembered state decides this, so the other pages cost no look at the economy here.
    // `_updateStatePage` has to run whenever a state changes, or the countdown would go on for the
    // wrong page.
    if (this.pageIndex === OfficeState.Building) this._updateBuildingPage();
  }

  // ---- the list

  override onItemRender(_index: number, item: Node) {
    item.get(UIOfficeItem)!.updateItem();
  }

  override onItemClick(index: number) {
    click();
    this.chooseItem(index);
  }

  override onChooseItemCallBack() {
    this.updateView();
  }

  /** Chooses the office, and refreshes it if it is chosen already. */
  private showOfficeInfo(id: number) {
    this.chooseItem(id - 1, true);
  }

  // ---- buttons

  private onBtnUnlockClick() {
    click();
    UIOfficeCtrl.instance.unLockOffice(this.officeID);
  }

  private onBtnUseClick() {
    click();
    // The mark goes into the panel's own data, while the page is still chosen by the state that
    // the economy reports.
    this.data.setUsingOfficeID(this.officeID);
    this._updateStatePage();
    popIn(this.imgKey);
  }

  private onBtnBuildClick() {
    click();
    UIOfficeCtrl.instance.finishByVideo(this.officeID);
  }

  private onBtnGotoClick() {
    click();
    this.emit('goto-map');
  }

  // ---- news from the economy

  private onIdleGoldChange() {
    this._updageLockPage();
  }

  private onOfficeBuild() {
    this.updateView();
  }

  private onOfficeLevelUp(id: number) {
    this.showOfficeInfo(id);
    // The list is redrawn as a whole, because an office that has just been finished must lose its
    // lock there too.
    this.scrollView.updateAllItem();
    GameUtils.showText('建造完成!');
  }

  private onFiiceCanUnlock(id: number) {
    this.showOfficeInfo(id);
  }

  // ---- the chosen office

  updateView() {
    const { OfficeName, LevelMax, GainLevel } = this.data.getOfficeConfigByID(this.officeID);
    this.lblName.text = OfficeName;
    this.lblInfoCurrLevel.text = `LV.${LevelMax}`;
    // The texts are filled in whatever the state is; whether they are seen depends on the page
    // they belong to.
    this.lblGotoDesc.text = formatStr('在冒险模式%d关解锁', GainLevel);
    put(this.staff, team(economy().getHiredAdvisers()));
    this._updateDisplay();
    this._updateStatePage();
  }

  private _updateDisplay() {
    const state = this.data.getOfficeStateByID(this.officeID);
    // An office that is being built or out of reach appears as the building site. One that can be
    // built already shows its own picture.
    const shown = state === OfficeState.Building || state === OfficeState.Goto ? SITE : this.officeID;
    put(this.infoImgDisplay, plate(`tile ${shown}`, sized(250), officeColor(shown), officePicture(shown, 190)));
  }

  private _updateStatePage() {
    this.pageIndex = this.data.getOfficeStateByID(this.officeID);
    // Page i belongs to state i + 1, so state 2 turns on `pages[1]`. The order of `pages` in
    // `officeFields` must therefore follow the numbers of `OfficeState`.
    for (const [i, page] of this.pages.entries()) page.active = i + 1 === this.pageIndex;
    if (this.pageIndex === OfficeState.Lock) this._updageLockPage();
    if (this.pageIndex === OfficeState.Building) this._updateBuildingPage();
  }

  private _updageLockPage() {
    // This is the same test by which `unLockOffice` picks gold or video, so the video icon shows
    // up just when a click would lead to a video. It also runs on a change of gold while another
    // page is shown, and then touches nothing but hidden nodes.
    const canPay = this.data.getCanBuild(this.officeID);
    this.lblUnlockCost.text = this.data.getBuildCost(this.officeID).getNumStr();
    this.lblUnlockCost.node.color = canPay ? ink : '#FF0C0C';
    this.lockVideoIcon.active = !canPay;
  }

  private _updateBuildingPage() {
    const left = this.data.getBuildingTime(this.officeID);
    this._updateLblBuildingTime(left);
    // The bar fills as the time runs out: with a `BuildTime` of 600 and 150 seconds left it stands
    // at 1 - 150 / 600 = 0.75, and with none left at 1.
    this.buildProgress.progress = 1 - left / this.data.getOfficeConfigByID(this.officeID).BuildTime;
  }

  private _updateLblBuildingTime(seconds: number) {
    this.lblBuildCost.text = TimeUtils.instance.secondFormat1(seconds, 2);
  }
}

export default modal('UIOffice', part(UIOfficeView, officeFields), officePanel);
