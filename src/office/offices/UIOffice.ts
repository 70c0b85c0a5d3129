/*
 * Holds the office popup together with its view, which finds its nodes by name in `dict`. The
 * names in the node tree at the end are therefore part of the contract: renaming a node there
 * means renaming it in the view. Choosing an office, opening the popup and the building events all
 * come down to `updateView`, which redraws the chosen office and finishes with the price and the
 * countdown. The state itself stays in the economy; the view asks for it anew and keeps no copy.
 */
import { type Color, type Node, node, ProgressBar, part, picture } from '#engine';
import { fillBar, ink, leaf, mainPill, white } from '#scenery';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { SelectView } from '../../frame/list/SelectView';
import { TimeUtils } from '../../frame/TimeUtils';
import type { ClickEntry } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { paragraph } from '../../screens/parts/paragraph';
import { adviserHead } from '../art/figures';
import { officeColor, officePicture, SITE } from '../art/pictures';
import { economy } from '../economy/IdleGameCtrl';
import { OfficeState } from '../economy/IdleOffices';
import { ChoiceItem, choiceItem } from '../parts/ChoiceItem';
import {
  amount,
  FAINT,
  GOLD,
  GREY,
  line,
  modal,
  plate,
  popup,
  put,
  scrollList,
  sized,
  TALL,
  VIDEO,
  videoPill,
  write,
} from '../parts/widgets';
import { tables } from '../tables';
import { UIOfficeCtrl } from './UIOfficeCtrl';

/**
 * The keys are the names of page nodes in the popup, and the values are the states in which they
 * show. A further state needs both an entry here and a node of that name.
 */
const pages = {
  Lock: OfficeState.Lock,
  Using: OfficeState.IsUsing,
  IsGet: OfficeState.IsGet,
  Goto: OfficeState.Goto,
  Building: OfficeState.Building,
};

/** The eight offices, and what it takes to move into the chosen one. */
export class UIOfficeView extends SelectView {
  private get officeID() {
    // Turns the list's index, from 0, into an office's id, from 1.
    return this.curSelIndex + 1;
  }

  clickHandlers(): ClickEntry[] {
    const { dict } = this;
    // Wraps an action so that `click()` runs first. The id is read inside the wrapped action, so
    // it is that of the office chosen at the time of the click.
    const withClick = (act: () => void) => () => (click(), act());
    return [
      [dict.btnClose, this.onClose],
      [dict.btnUnlock, withClick(() => UIOfficeCtrl.instance.unLockOffice(this.officeID))],
      [dict.btnBuild, withClick(() => UIOfficeCtrl.instance.finishByVideo(this.officeID))],
      [dict.btnGoto, withClick(() => this.emit('goto-map'))],
    ];
  }

  registerEventListener() {
    // Gold affects just the price's colour and the video icon, so the picture and the team aren't
    // rebuilt for it.
    this.on('idlegame-goldchange', this.updatePrice, this);
    this.on('office-build', this.updateView, this);
    this.on('office-levelup', this.onOfficeLevelUp, this);
    // The event brings an id, and the list wants an index: office 3 is index 2. The `true` asks
    // for a refresh even if that office is chosen already.
    this.on('office-canUnlock', (id: number) => this.chooseItem(id - 1, true), this);
  }

  onLoadComplete() {
    super.onLoadComplete();
    this.scrollView.numItems = tables.Office.count;
    this.chooseItem(UIOfficeCtrl.data.getDefaultIndex());
  }

  onOpen() {
    this.updateView();
    UIOfficeCtrl.data.countOpening('Page_office');
  }

  onClose() {
    this.emit('office-close');
    return super.onClose(false);
  }

  onItemRender(index: number, item: Node) {
    const id = index + 1;
    // A level above 0 means that the office is owned. Otherwise the row gets its caption alone,
    // with neither picture nor colour.
    const isOwned = economy().getOfficeLevelByID(id) > 0;
    const look = isOwned ? { picture: officePicture(id, 110), fill: officeColor(id) } : {};
    item.get(ChoiceItem)!.updateItem({ caption: `LV.${economy().getOfficeConfigByID(id).LevelMax}`, ...look });
  }

  onItemClick(index: number) {
    click();
    this.chooseItem(index);
  }

  onChooseItemCallBack() {
    this.updateView();
  }

  private onOfficeLevelUp(id: number) {
    // The choice moves to the finished office first, and then the rows are redrawn, since
    // `onItemRender` now finds it owned and gives it its picture.
    this.chooseItem(id - 1, true);
    this.scrollView.updateAllItem();
    GameUtils.showText('建造完成!');
  }

  private updateView() {
    const { dict, officeID: id } = this;
    const { OfficeName, LevelMax, GainLevel } = economy().getOfficeConfigByID(id);
    const state = economy().getOfficeStateByID(id);
    // Offices under construction or out of reach share the picture of the site; in the other
    // states an office has its own.
    const shown = state === OfficeState.Building || state === OfficeState.Goto ? SITE : id;
    write(dict.lblName, OfficeName);
    write(dict.lblInfoCurrLevel, `LV.${LevelMax}`);
    write(dict.lblGotoDesc, formatStr('在冒险模式%d关解锁', GainLevel));
    put(dict.infoImgDisplay, plate(`tile ${shown}`, sized(250), officeColor(shown), officePicture(shown, 190)));
    for (const [page, itsState] of Object.entries(pages)) dict[page]!.active = state === itsState;
    put(dict.team, team(economy().getHiredAdvisers()));
    this.updatePrice();
    // This must follow the switching of the pages, for `update` does nothing unless the Building
    // page is active. Called here, it fills in the time at once, so the page doesn't open with an
    // old one.
    this.update();
  }

  /**
   * Runs for the chosen office in any state, even when the Lock page is hidden, so the price is
   * right as soon as that page appears.
   */
  private updatePrice() {
    const { lblUnlockCost, lockVideoIcon } = this.dict;
    const price = economy().getOfficeUnlockCost(this.officeID);
    const canPay = economy().canPay(price);
    write(lblUnlockCost, price.getNumStr());
    lblUnlockCost!.color = canPay ? ink : '#FF0C0C';
    lockVideoIcon!.active = !canPay;
  }

  update() {
    const { Building, lblBuildCost, buildProgress } = this.dict;
    // The active flag of the page, set in `updateView`, stands for the state here.
    if (!Building!.active) return;
    const left = economy().getOfficeInfoByID(this.officeID).buildTime;
    write(lblBuildCost, TimeUtils.instance.secondFormat1(left, 2));
    // With a `BuildTime` of 200 and 50 seconds left, this gives 1 - 50 / 200 = 0.75.
    buildProgress!.get(ProgressBar)!.progress = 1 - left / economy().getOfficeConfigByID(this.officeID).BuildTime;
  }
}

/**
 * Shared by the buttons and badges of the five state pages, so that they take the same spot
 * whichever page is on.
 */
const BUTTON = { y: -14, width: 440, height: 100 };
/** Beside the picture, under the level limit. */
const NOTE = { x: 135, y: 175 };

const badge = (words: string, fill: Color) => plate('_badge', BUTTON, fill, line('_words', words, {}, 44, 380));

/** The heads of those who work there, closer together the more they are. */
function team(ids: number[]) {
  // Up to four heads stand 90 apart; from five on they share a width of 290. Six get 290 / 5 = 58
  // and reach from -145 to 145. The inner `Math.max` keeps the divisor at 1 for a single head or
  // none.
  const step = Math.min(90, 290 / Math.max(1, ids.length - 1));
  const heads = ids.map((id, i) => node('_seat', { x: (i - (ids.length - 1) / 2) * step }, adviserHead(id, 90)));
  return node(`team of ${ids.length}`, {}, ...heads);
}

/**
 * The five state pages lie over each other between the limit and the list, and `updateView` turns
 * them on and off. The labels start empty and are written by the view.
 */
export default modal(
  'UIOffice',
  part(UIOfficeView),
  popup(
    '办公室',
    TALL,
    line('lblName', '', { y: 406 }, 44, 520),
    node('infoImgDisplay', { x: -195, y: 230 }),
    plate(
      'limit',
      { x: NOTE.x, y: 295, width: 370, height: 120 },
      white,
      line('_limit', '顾问等级上限', { y: 26, color: FAINT }, 30, 330),
      line('lblInfoCurrLevel', '', { y: -20 }, 46, 330),
    ),
    node(
      'Lock',
      {},
      amount('lblUnlockCost', GOLD, { ...NOTE, y: 160 }, 60, 360),
      mainPill('btnUnlock', '建造', BUTTON, {}, picture('lockVideoIcon', VIDEO, sized(60, { x: -160 }))),
    ),
    node(
      'Building',
      {},
      line('_building', '建造中', { x: 40, y: 195, color: FAINT }, 34, 170),
      line('lblBuildCost', '', { x: 235, y: 195 }, 46, 170),
      fillBar('buildProgress', { x: NOTE.x, y: 132, width: 370, height: 48 }),
      videoPill('btnBuild', '立即完成', BUTTON),
    ),
    node(
      'Goto',
      {},
      paragraph('lblGotoDesc', '', { ...NOTE, y: 162, width: 370, height: 110 }, { size: 36 }),
      mainPill('btnGoto', '去地图', BUTTON, { icon: 'world-map' }),
    ),
    node('Using', {}, node('team', { ...NOTE, y: 160 }), badge('使用中', leaf)),
    node('IsGet', {}, picture('_key', 'old-key', sized(96, { ...NOTE, y: 160 })), badge('已拥有', GREY)),
    scrollList('ScrollView', { y: -286, width: 670, height: 384 }, choiceItem(152, 176), 12),
  ),
);
