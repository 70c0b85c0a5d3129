/*
 * Lists the advisers, draws the page of the selected one and sells its levels for gold or a video.
 * The list's selection is the only record of who is chosen, and the figures are read from
 * `economy()` at each drawing. A press creates `hold`, `update` repeats the purchase while it
 * exists, and a refusal, a release or a new opening removes it. Purchases go through
 * `UIAdviserCtrl.instance`, and the page follows by way of the 'adviser-levelup' and
 * 'idlegame-goldchange' events.
 */
import { burst, type Node, part, pic, type Touch } from '#engine';
import { sun } from '#scenery';
import { formatStr } from '../../data/texts';
import { UpgradeCode } from '../../frame/ConstDefine';
import { GameUtils } from '../../frame/GameUtils';
import { SelectView } from '../../frame/list/SelectView';
import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import type { ClickEntry } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { adviserColor, adviserFigure, adviserHead, cheer } from '../art/figures';
import { economy } from '../economy/IdleGameCtrl';
import { GuideButton } from '../guide/chains';
import { registerGuide } from '../guide/guided';
import { ChoiceItem } from '../parts/ChoiceItem';
import { modal, put, setInteractable, write } from '../parts/widgets';
import { rowsOf, tables } from '../tables';
import { adviserPanel } from './adviserPanel';
import { UIAdviserCtrl } from './UIAdviserCtrl';

/** Seconds: a held button buys again after the first, and from then on at the pace of the second. */
const HOLD = 1;
/**
 * Must be exceeded, not just reached, so frames of 0.03 seconds give a purchase at every fourth
 * one (0.12).
 */
const REPEAT = 0.1;
/** Seconds after letting go until a video may take the button's place. */
const BEFORE_OFFER = 2;

/**
 * The order of the values is fixed: levels to go, kind of gain, factor. `milestoneLine` passes
 * them so.
 */
const MILESTONE_LINE = '<color=#5D5D5D>再升</c><color=#ff20e7>%d</color><color=#5D5D5D>级%sx%s</color>';
const answers = {
  [UpgradeCode.Success]: '升级成功',
  [UpgradeCode.NotGold]: '金币不足',
  [UpgradeCode.LevelMax]: '等级达到上限，请解锁更高级的办公室!',
};
/**
 * One burst for each level bought: the coins shrink from 44 to 34 while their colour fades to
 * fully transparent.
 */
const moneyEff = {
  picture: pic('coin'),
  amount: 12,
  lasts: 1,
  startColor: '#ffffff',
  endColor: '#ffffff00',
  speed: 640,
  spread: 45,
  gravity: 1500,
  size: 44,
  endSize: 34,
} as const;

/** The level on the map whose reward is this adviser. */
const hiringLevel = (id: number) => rowsOf(tables.LevelMap).find(row => row.reward?.[0] === id)!.id;

/** The ten advisers, and the button that buys their levels. */
export class UIAdviserView extends SelectView {
  /** While the button is held and every attempt has succeeded. */
  private hold?: { touch: Touch; seconds: number; sinceLast: number };

  private get adviserID() {
    // Worked out from the selection, so there is no second copy to keep in step. Row 0 is adviser
    // 1, as ids start at 1.
    return this.curSelIndex + 1;
  }

  clickHandlers(): ClickEntry[] {
    const { dict } = this;
    return [
      [dict.btnClose, this.onClose],
      [dict.btnHelp, this.onBtnHelpClick],
      [dict.btnGoto, () => this.emit('goto-map')],
      [dict.btnUpgradeVideo, this.onBtnUpgradeVideoClick],
    ];
  }

  registerEventListener() {
    this.on('adviser-levelup', this.onAdviserLevelUp, this);
    // Gold changes far more than the levels do, so this refreshes the button alone and not the
    // whole page.
    this.on('idlegame-goldchange', this.updateUpgradeButton, this);
    this.on('adviser-videoUpgrade', this.checkBtnUpgradeX5, this);
    // on the node itself, so that a grey button still tells why it is grey
    const button = this.dict.btnInfoUpgrade!;
    button.on('start', this.onUpgradeTouchStart, this);
    // Both ways for a touch to finish must clear `hold`, or the purchases would run on after the
    // finger has gone.
    for (const phase of ['end', 'cancel'] as const) button.on(phase, this.onUpgradeTouchCancel, this);
    registerGuide(GuideButton.Upgrade, button);
    registerGuide(GuideButton.CloseAdvisers, this.dict.btnClose);
  }

  onOpen() {
    // Closing the panel under a finger can leave a hold behind, which would start buying as soon
    // as the panel is back.
    this.hold = undefined;
    this.scrollView.numItems = tables.Consult.count;
    // The rows have to exist before one is chosen, and the choice has to be made before the page
    // is drawn, since `adviserID` comes from it.
    this.chooseItem(UIAdviserCtrl.data.getCostMinAdviserID() - 1);
    this.updateAdviserInfo();
    UIAdviserCtrl.data.countOpening('Page_consult');
  }

  onOpenCallBack() {
    this.emit('adviser-open');
  }

  onClose() {
    this.emit('adviser-close');
    return super.onClose(false);
  }

  // ---- the list

  onItemFinish() {
    for (const parent of this.scrollView.getContent().children) {
      const item = parent.get(ChoiceItem)!;
      // Reads `item.index` at the time of the check, so a row node that is given another adviser
      // later asks about that one. A row with an index below 0 counts as 0 and shows no dot.
      const checkFunc = () => Number(item.index >= 0 && economy().getCanUpgrade(item.index + 1));
      this.emit('reg-remind', { parent, checkFunc });
    }
  }

  onItemRender(index: number, item: Node) {
    const id = index + 1;
    const level = economy().getAdviserLevelByID(id);
    // At level 0 only the caption "LV.0" is handed over; head and colour come with the first
    // level.
    const look = level > 0 ? { picture: adviserHead(id, 96), fill: adviserColor(id) } : {};
    item.get(ChoiceItem)!.updateItem({ caption: `LV.${level}`, ...look });
  }

  onChooseItemCallBack() {
    click();
    // Relies on `curSelIndex` having its new value by the time the list calls this.
    this.updateAdviserInfo();
  }

  private onAdviserLevelUp(id: number) {
    // Only rows that have a node now are redrawn; the others read their level when they are next
    // rendered.
    const item = this.itemList.get(id - 1);
    if (item) this.onItemRender(id - 1, item);
    this.updateAdviserInfo();
    if (id === this.adviserID) cheer(this.dict.infoImgDisplay!);
  }

  // ---- the chosen adviser

  private updateAdviserInfo() {
    const { dict, adviserID: id } = this;
    const company = economy();
    const level = company.getAdviserLevelByID(id);
    dict.Unlock!.active = level > 0;
    dict.Lock!.active = level <= 0;
    write(dict.lblName, company.getProductionName(id));
    // Everything below is about a hired adviser, so a locked one ends here. `hiringLevel` needs a
    // `LevelMap` row with this reward and throws without it.
    if (level <= 0) return write(dict.lblHiredAt, formatStr('在冒险模式%d关解锁', hiringLevel(id)));
    put(dict.infoImgDisplay, adviserFigure(id));
    write(dict.lblInfoCurrDesc, company.getConfig(id).CaseName);
    this.writeColumn('Curr', level, company.getProd(id), company.getCurrProdTime(id));
    this.writeColumn('Next', level + 1, company.getNextProd(id), company.getNextProdTime(id));
    write(dict.lblCost, company.getAdviserUpgradeCost(id).getNumStr());
    write(dict.lblInfoDesc, this.milestoneLine());
    this.updateUpgradeButton();
  }

  private writeColumn(column: 'Curr' | 'Next', level: number, pay: BigNum, seconds: number) {
    // The label names are put together from `column`: 'Next' writes to lblInfoNextLevel,
    // lblInfoNextMul and lblInfoNextTimer. Renaming a label in the panel breaks this without a
    // type error.
    write(this.dict[`lblInfo${column}Level`], `LV.${level}`);
    write(this.dict[`lblInfo${column}Mul`], pay.getNumStr());
    // Whole seconds only: 2.4 is shown as 2s and 2.5 as 3s.
    write(this.dict[`lblInfo${column}Timer`], formatStr('%ss', Math.round(seconds)));
  }

  private milestoneLine() {
    const { adviserID: id } = this;
    const factor = economy().getNextAimMul(id);
    // A missing or zero factor stands for the end of the milestones, so the calls below are made
    // only when there is a next one.
    if (!factor) return formatStr('<color=#5D5D5D>%s</color>', '里程碑全部达成！');
    const [, kind] = economy().getCurrAndNextAimName(id);
    return formatStr(MILESTONE_LINE, economy().getNextAimLevelDt(id), kind, new BigNum(factor).getNumStr());
  }

  private onBtnHelpClick() {
    click();
    this.emit(Manager.Res.resPath.UIAim, this.adviserID);
  }

  // ---- buying levels

  private updateUpgradeButton() {
    const canUpgrade = economy().getCanUpgrade(this.adviserID);
    setInteractable(this.dict.btnInfoUpgrade!, canUpgrade, sun);
    // When gold runs out the button just turns grey, because a swap now could take it from under a
    // finger; `onUpgradeTouchCancel` brings the video later.
    if (canUpgrade) this.checkBtnUpgradeX5();
  }

  private readonly checkBtnUpgradeX5 = () => {
    // The video needs both a level that can't be bought and a counter that has run out. The
    // counter falls below 0 with time, hence the `<=`.
    const isOffered = !economy().getCanUpgrade(this.adviserID) && UIAdviserCtrl.data.getUpgradeX5Counter() <= 0;
    this.dict.notGold!.active = isOffered;
    this.dict.haveGold!.active = !isOffered;
    if (isOffered) this.emit('gamelog', 'UpgradeX5_appear');
  };

  private onBtnUpgradeVideoClick() {
    click();
    UIAdviserCtrl.instance.onBtnUpgradeX5(this.adviserID);
  }

  private onUpgradeTouchStart(touch: Touch) {
    // Must be set before the attempt, which removes it again when refused. The other way round, a
    // refused press would leave a hold that keeps trying.
    this.hold = { touch, seconds: 0, sinceLast: 0 };
    GameUtils.showText(answers[this.attempt(touch)]);
    // Drops the check left from the last release, so that pressing again within two seconds keeps
    // the button in place.
    this.cancel(this.checkBtnUpgradeX5);
  }

  private onUpgradeTouchCancel() {
    this.hold = undefined;
    this.after(BEFORE_OFFER, this.checkBtnUpgradeX5);
  }

  update(seconds: number) {
    const { hold } = this;
    if (!hold) return;
    hold.seconds += seconds;
    hold.sinceLast += seconds;
    // The first limit holds back the start, the second sets the pace. With frames of 0.03 seconds
    // the first repeat falls on the 34th frame (1.02).
    if (hold.seconds <= HOLD || hold.sinceLast <= REPEAT) return;
    // Starts from zero rather than keeping the rest, so a long frame is never made up for with
    // several purchases.
    hold.sinceLast = 0;
    this.attempt(hold.touch);
  }

  private attempt({ point }: Touch) {
    click();
    const button = this.dict.btnInfoUpgrade!;
    const result = UIAdviserCtrl.instance.onBtnInfoUpgradeClick(this.adviserID);
    // The point is changed to the button's own space, because the burst is added there.
    if (result === UpgradeCode.Success) burst(button, 'stars', button.fromWorld(point), moneyEff);
    else this.hold = undefined;
    return result;
  }
}

export default modal('UIAdviser', part(UIAdviserView), ...adviserPanel);
