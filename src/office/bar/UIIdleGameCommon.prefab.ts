/*
 * Runs the bar that lies over the company, with gold and multiplier above and tabs below. A tap
 * goes through onTabClick to showPage, which closes the tabs' screens, resets the tabs and emits
 * the path of the chosen screen. A panel that closes reports back by event, and pageIndex returns
 * to None. Events about gold and multiplier refresh the counters from the economy. For the red
 * dots the view only registers a check per tab, which reads the shared data or the two map
 * reminders.
 */
import {
  Align,
  backOut,
  type Color,
  Component,
  InputBlocker,
  Label,
  type Node,
  needs,
  node,
  type Picture,
  Prefab,
  part,
  pic,
  picture,
  shape,
  tween,
} from '#engine';
import { cream, fillButton, guideHand, ink, pressable, roundButton, saying, sun, white } from '#scenery';
import { Global } from '../../frame/Global';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { paragraph } from '../../play/scenery/paragraph';
import { click } from '../../screens/parts/click';
import { popIn } from '../../screens/parts/popIn';
import { adviserPortrait } from '../art/figures';
import { economy } from '../economy/IdleGameCtrl';
import { isPositive } from '../economy/IdlePurse';
import { Chain, GuideButton } from '../guide/chains';
import { registerGuide, withGuideRing } from '../guide/guided';
import { GOLD, line, plate, sized } from '../parts/widgets';
import { closeScreen } from '../screens';
import { UIIdleGameCommonCtrl } from './UIIdleGameCommonCtrl';

/**
 * From Map on, the values count 0, 1, 2, 3 and serve as indexes into screens, uiPathList and
 * buttonList, so all of these must keep one order. None is -1 and has no entry in them.
 */
enum IdlePage {
  None = -1,
  Map,
  Adviser,
  Office,
  Rank,
}

/** By page. */
const screens = ['UIHome', 'UIAdviser', 'UIOffice', 'UIRankView'] as const;

/** Seconds without a new level or office after which the map gets a red dot. */
const NOTHING_NEW = 60;
const MAP_TIP_SECONDS = 30;

/** A tab of the bar, which shows its caption while it is selected. */
class Tab extends Component {
  icon!: Node;
  caption!: Node;

  select(isSelected: boolean, fill: Color) {
    fillButton(this.node, fill);
    this.caption.active = isSelected;
    // The icon of a selected tab shrinks from 80 to 80 * 0.68 = 54.4 and moves up, which makes
    // room for the caption at y -28.
    Object.assign(this.icon, isSelected ? { y: 17, scale: 0.68 } : { y: 0, scale: 1 });
  }
}

/** Lies over the company and its panels: the gold above, four tabs below. */
export class UIIdleGameCommonView extends View {
  /**
   * Undefined until a bar has opened, so callers of getGoldIcon have to allow for that.
   */
  private static goldIcon?: Node;
  /** Where earned coins fly. */
  static getGoldIcon() {
    return UIIdleGameCommonView.goldIcon;
  }

  /**
   * The prefab below passes no close button, and without one the first entry of clickHandlers is
   * undefined.
   */
  btnClose?: Node;
  btnMap = needs(Tab);
  btnAdviser = needs(Tab);
  btnOffice = needs(Tab);
  btnRank = needs(Tab);
  mapTip!: Node;

  idleGoldIcon!: Node;
  lblGold = needs(Label);
  /** Holds the multiplier while there is one. */
  globalMul!: Node;
  lblGlobalMul = needs(Label);
  btnGlobalMultHelp!: Node;
  /** A tab's colour: normal, and selected. */
  imgButtonStateArr!: Color[];

  private readonly data = UIIdleGameCommonCtrl.data;
  /** By page: the tabs, and the screens that they open. */
  private buttonList: Tab[] = [];
  private readonly uiPathList = screens.map(screen => Manager.Res.resPath[screen]);
  private pageIndex = IdlePage.None;
  /**
   * Seconds since the last level-up of an adviser or an office, or since the bar was made.
   */
  private mapRemindCounter = 0;
  /**
   * Set by the timer from onOpen and not cleared in this view, so from then on the map's dot is
   * due whatever the counter says.
   */
  private isRemindMap = false;

  override clickHandlers(): ClickEntry[] {
    return [
      this.btnClose && [this.btnClose, this.onClose],
      [this.btnMap, this.onBtnMapClick],
      [this.btnAdviser, this.onBtnAdviserClick],
      [this.btnOffice, this.onBtnOfficeClick],
      [this.btnRank, this.onBtnRankClick],
      [this.btnGlobalMultHelp, this.onBtnGlobalMultHelpClick],
    ];
  }

  override registerEventListener() {
    for (const event of ['idlegame-goldchange', 'idlegame-globalMulChange'] as const)
      this.on(event, this.updateView, this);
    for (const event of ['adviser-close', 'office-close', 'rank-close'] as const)
      this.on(event, this.onPanelClose, this);
    for (const event of ['adviser-levelup', 'office-levelup'] as const) this.on(event, this.onLevelUp, this);
    // The event takes the same way as a tap on the map's tab, including the closing of the bar.
    this.on('goto-map', this.onBtnMapClick, this);
    this.on('add-gold', this.bumpGold, this);
    this.on('guide-end', this.onGuideEnd, this);
    // the tip would cover a fan
    this.on(Manager.Res.resPath.UIRole, this.hideMapTip, this);
    const { data } = this;
    // A function is handed over instead of a value, so that each check sees the fields as they are
    // at that moment.
    this.remindOn(this.btnMap, () => this.isRemindMap || this.mapRemindCounter > NOTHING_NEW);
    this.remindOn(this.btnAdviser, () => data.getAdviserCanUpgrade());
    this.remindOn(this.btnOffice, () => data.getOfficeCanBuild());
    this.remindOn(this.btnRank, () => data.getRankCanRemind());
    registerGuide(GuideButton.AdviserTab, this.btnAdviser.node);
  }

  override onLoadComplete() {
    this.buttonList = [this.btnMap, this.btnAdviser, this.btnOffice, this.btnRank];
  }

  /** Puts a red dot on the tab for as long as it is due. */
  private remindOn({ node: parent }: Tab, isDue: () => boolean) {
    // The check answers with a number: 1 while the dot is due, otherwise 0.
    this.emit('reg-remind', { parent, checkFunc: () => Number(isDue()) });
  }

  override onOpen() {
    UIIdleGameCommonView.goldIcon = this.idleGoldIcon;
    this.after(Global.MapRemindTime, () => this.remindMap());
    this.updateView();
  }

  private remindMap() {
    this.isRemindMap = true;
    // Only the look of the tab changes. pageIndex stays, so an open panel remains the current
    // page.
    this.setButtonState(IdlePage.Map, true);
  }

  /** The tutorial ends in the company, so the bar shows where the game goes on. */
  private onGuideEnd(chain: Chain) {
    if (chain !== Chain.Upgrade) return;
    const tip = this.mapTip;
    // a panel is still open when the lesson was cut off
    tip.active = this.pageIndex === IdlePage.None;
    popIn(tip);
    this.after(MAP_TIP_SECONDS, () => this.hideMapTip());
  }

  private hideMapTip() {
    this.mapTip.active = false;
  }

  override update(seconds: number) {
    this.mapRemindCounter += seconds;
  }

  private onLevelUp() {
    this.mapRemindCounter = 0;
  }

  private updateView() {
    const multiplier = economy().getGlobalMult();
    this.lblGold.text = economy().getIdleGold().getNumStr();
    // While the multiplier isn't positive, its counter is hidden; the label is still written, but
    // isn't seen.
    this.globalMul.active = isPositive(multiplier);
    this.lblGlobalMul.text = `x${multiplier.getNumStr()}`;
  }

  private bumpGold() {
    const icon = this.idleGoldIcon;
    // Another 'add-gold' may come within the 0.3 seconds. Stopping the running tween first keeps
    // two of them from pulling at the same scale.
    icon.stopTweens();
    icon.scale = 1.3;
    tween(icon).to(0.3, { scale: 1 }, backOut);
  }

  private onTabClick(page: IdlePage) {
    click();
    this.hideMapTip();
    this.showPage(page);
  }

  private onBtnMapClick() {
    this.onTabClick(IdlePage.Map);
    // The map takes the company's place, so the bar goes too, after showPage has emitted the path
    // of UIHome.
    this.onClose();
  }

  private onBtnAdviserClick() {
    this.onTabClick(IdlePage.Adviser);
  }

  private onBtnOfficeClick() {
    this.onTabClick(IdlePage.Office);
  }

  private onBtnRankClick() {
    this.emit('rank-click');
    this.onTabClick(IdlePage.Rank);
  }

  private onBtnGlobalMultHelpClick() {
    click();
    this.emit(Manager.Res.resPath.UIGlobalMultTips);
  }

  private onPanelClose() {
    // The panel closes by itself, so no screen is closed here. Going back to None matters: if
    // pageIndex kept the old page, the next tap on that tab would count as a second tap and open
    // nothing.
    this.showPage(IdlePage.None, false);
  }

  /** A second tap on a tab closes its panel. */
  showPage(page: IdlePage, closeOthers = true) {
    // Runs before the page is compared, so a second tap closes the panel as well; it then simply
    // opens nothing new.
    if (closeOthers) for (const path of this.uiPathList) closeScreen(path, false);
    this.setAllButtonDefault();
    // With Adviser open, a tap on Adviser gives None, while a tap on Office gives Office.
    this.pageIndex = page === this.pageIndex ? IdlePage.None : page;
    // None has neither a tab nor a path, so the method ends before -1 is used as an index.
    if (this.pageIndex === IdlePage.None) return;
    this.setButtonState(page, true);
    this.emit(this.uiPathList[page]!);
  }

  /** The map's tab keeps its look, which is a reminder. */
  private setAllButtonDefault() {
    for (const page of [IdlePage.Adviser, IdlePage.Office, IdlePage.Rank]) this.setButtonState(page, false);
  }

  private setButtonState(page: IdlePage, isSelected: boolean) {
    // false picks entry 0, white, and true picks entry 1, sun, so the array in the prefab must
    // keep that order.
    this.buttonList[page]!.select(isSelected, this.imgButtonStateArr[Number(isSelected)]!);
  }
}

const TAB = { width: 164, height: 110 };
const TAB_CORNERS = 34;

function tab(name: string, page: IdlePage, look: Picture, words: string) {
  // Centres the four tabs on 0, at x -270, -90, 90 and 270. A width of 164 on a step of 180 leaves
  // 16 between them.
  const place = { ...TAB, x: (page - 1.5) * 180, y: 2 };
  const icon = picture('_icon', look, sized(80));
  const caption = line('_lbl', words, { y: -28, active: false }, 30, TAB.width - 28);
  const script = part(Tab, { icon, caption });
  // The ring gets the tab's own corner radius so that it follows its outline.
  return withGuideRing(pressable(name, place, { radius: TAB_CORNERS }, script, icon, caption), TAB_CORNERS);
}

const btnMap = tab('btnMap', IdlePage.Map, pic('world-map'), '地图');
const btnAdviser = tab('btnAdviser', IdlePage.Adviser, adviserPortrait(1), '顾问');
const btnOffice = tab('btnOffice', IdlePage.Office, pic('office-building'), '办公室');
const btnRank = tab('btnRank', IdlePage.Rank, pic('trophy'), '富豪榜');

/**
 * Its x is that of the map's tab, (0 - 1.5) * 180 = -270, so it has to move along if the spacing
 * of the tabs changes. It stays hidden until the upgrade lesson ends.
 */
const mapTip = node(
  'mapTip',
  { x: -270, active: false },
  saying(
    '_bubble',
    { x: 22, y: 200, width: 236, height: 200 },
    { tail: -22 },
    paragraph('_words', '去闯关，请来更多顾问！', { width: 200, height: 170 }, { size: 32, lineHeight: 38 }),
  ),
  guideHand('_hand', { x: 52, y: 26, scale: 0.8, active: true }),
);

/**
 * The type of the children is taken from plate's own parameters, so both accept the same nodes.
 */
const counter = (name: string, x: number, width: number, ...inside: Parameters<typeof plate>[3][]) =>
  plate(name, { x, width, height: 72 }, white, ...inside);

const idleGoldIcon = picture('idleGoldIcon', GOLD, sized(78, { x: -120, y: 4 }));
const lblGold = line('lblGold', '', { x: 32 }, 44, 200);
const star = picture('imgStar', 'star', sized(74, { x: -98, y: 4 }));
const lblGlobalMul = line('lblGlobalMul', '', { x: 30 }, 40, 160);
const globalMul = counter('GlobalMul', 115, 250, star, lblGlobalMul);
const btnGlobalMultHelp = roundButton('btnGlobalMultHelp', pic('red-question-mark'), { x: 312, y: 2, width: 80 });

/**
 * The top row keeps 20 from the upper edge, while the bar sinks 6 below the lower one. mapTip
 * comes after the tabs so that it lies over them.
 */
export default new Prefab(
  node(
    'UIIdleGameCommon',
    {},
    part(UIIdleGameCommonView, {
      btnMap,
      btnAdviser,
      btnOffice,
      btnRank,
      mapTip,
      idleGoldIcon,
      lblGold,
      globalMul,
      lblGlobalMul,
      btnGlobalMultHelp,
      imgButtonStateArr: [white, sun],
    }),
    node(
      'Top',
      { height: 72 },
      part(Align, { top: 20 }),
      counter('Gold', -200, 300, idleGoldIcon, lblGold),
      globalMul,
      btnGlobalMultHelp,
    ),
    shape(
      'Bottom',
      { width: 3000, height: 152 },
      { fill: cream, line: ink },
      part(Align, { bottom: -6 }),
      part(InputBlocker),
      btnMap,
      btnAdviser,
      btnOffice,
      btnRank,
      mapTip,
    ),
  ),
);
