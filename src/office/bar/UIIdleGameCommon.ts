/*
 * Builds the bar that stays with the company screen and runs it: gold and the global multiplier at
 * the top, four tabs at the bottom. Economy events lead to updateView, which rewrites both
 * counters, while tab taps pass through onTabClick to showPage, which closes the listed screens
 * and emits the path of the chosen one. The tabs array fixes the order for everything indexed by
 * page, so buttons, screen paths and IdlePage values must stay in step. The map tab has reminders
 * of its own, fed by a timer, by the end of a tutorial chain and by time without progress.
 */
import {
  Align,
  backOut,
  type Color,
  InputBlocker,
  type Node,
  node,
  Prefab,
  part,
  picture,
  shape,
  tween,
} from '#engine';
import { cream, guideHand, ink, pressable, roundButton, saying, sun, white } from '#scenery';
import { Global } from '../../frame/Global';
import type { ScreenPath } from '../../frame/load/ResPath';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { paragraph } from '../../screens/parts/paragraph';
import { popIn } from '../../screens/parts/popIn';
import { adviserPortrait } from '../art/figures';
import { economy } from '../economy/IdleGameCtrl';
import { isPositive } from '../economy/IdlePurse';
import { Chain, GuideButton } from '../guide/chains';
import { registerGuide, withGuideRing } from '../guide/guided';
import { GOLD, line, paint, plate, sized, write } from '../parts/widgets';
import { closeScreen } from '../screens';
import { UIIdleGameCommonCtrl } from './UIIdleGameCommonCtrl';

/**
 * The values from Map on are indexes into tabs, buttonList and uiPathList, so a new tab needs the
 * same position in all of them. None is -1 and must never be used as an index; showPage returns
 * before it could be.
 */
enum IdlePage {
  None = -1,
  Map,
  Adviser,
  Office,
  Rank,
}

/** By page. */
const tabs = [
  { name: 'btnMap', screen: 'UIHome', icon: 'world-map', caption: '地图' },
  { name: 'btnAdviser', screen: 'UIAdviser', icon: adviserPortrait(1), caption: '顾问' },
  { name: 'btnOffice', screen: 'UIOffice', icon: 'office-building', caption: '办公室' },
  { name: 'btnRank', screen: 'UIRankView', icon: 'trophy', caption: '富豪榜' },
] as const;

/** Seconds without a new level or office after which the map gets a red dot. */
const NOTHING_NEW = 60;
const MAP_TIP_SECONDS = 30;

/** Lies over the company and its panels: the gold above, four tabs below. */
export class UIIdleGameCommonView extends View {
  /**
   * Static, so that the company view can aim its flying coins without holding a reference to the
   * bar. It is undefined until the bar has opened once, and each opening replaces it.
   */
  private static goldIcon?: Node;
  /** Where earned coins fly. */
  static getGoldIcon() {
    return UIIdleGameCommonView.goldIcon;
  }

  /** A tab's colour: normal, and selected. */
  imgButtonStateArr!: Color[];

  private readonly data = UIIdleGameCommonCtrl.data;
  /** By page: the tabs, and the screens that they open. */
  private buttonList: Node[] = [];
  private uiPathList: ScreenPath<(typeof tabs)[number]['screen']>[] = [];
  private pageIndex = IdlePage.None;
  /**
   * Seconds since the last adviser or office level-up, or since the view began updating. The red
   * dot needs more than NOTHING_NEW, so exactly 60 does not show it yet.
   */
  private mapRemindCounter = 0;
  /**
   * Nothing here sets it back to false: once a reminder has fired, the map's dot stays due for the
   * life of this view, whatever mapRemindCounter says.
   */
  private isRemindMap = false;

  clickHandlers(): ClickEntry[] {
    return this.optionalButtons({
      btnClose: () => this.onClose(),
      btnMap: this.onBtnMapClick,
      btnAdviser: this.onBtnAdviserClick,
      btnOffice: this.onBtnOfficeClick,
      btnRank: this.onBtnRankClick,
      btnGlobalMultHelp: this.onBtnGlobalMultHelpClick,
    });
  }

  registerEventListener() {
    for (const event of ['idlegame-goldchange', 'idlegame-globalMulChange'] as const)
      this.on(event, this.updateView, this);
    for (const event of ['adviser-close', 'office-close', 'rank-close'] as const)
      this.on(event, this.onPanelClose, this);
    for (const event of ['adviser-levelup', 'office-levelup'] as const) this.on(event, this.onLevelUp, this);
    // Handled like a real tap on the map tab, so other code can send the player to the map with
    // this event, and the bar closes as well.
    this.on('goto-map', this.onBtnMapClick, this);
    this.on('add-gold', this.bumpGold, this);
    this.on('guide-end', this.onGuideEnd, this);
    const { data } = this;
    // The keys must be names of tab nodes, because the loop below looks each one up in dict to
    // find the parent of its dot.
    const dots = {
      btnMap: () => this.isRemindMap || this.mapRemindCounter > NOTHING_NEW,
      btnAdviser: () => data.getAdviserCanUpgrade(),
      btnOffice: () => data.getOfficeCanBuild(),
      btnRank: () => data.getRankCanRemind(),
    };
    for (const [name, isDue] of Object.entries(dots)) {
      // The check is passed as a function, so the state is read whenever it is called and not once
      // at registration. Number turns the answer into 0 or 1.
      this.emit('reg-remind', { parent: this.dict[name]!, checkFunc: () => Number(isDue()) });
    }
    registerGuide(GuideButton.AdviserTab, this.dict.btnAdviser);
  }

  /**
   * Both lists are filled from tabs in the same order, so index 1 is the adviser's button and also
   * the adviser's screen. They are empty before this, and setButtonState would fail on an
   * undefined button.
   */
  onLoadComplete() {
    this.buttonList = tabs.map(tab => this.dict[tab.name]!);
    this.uiPathList = tabs.map(tab => Manager.Res.resPath[tab.screen]);
  }

  onOpen() {
    UIIdleGameCommonView.goldIcon = this.dict.idleGoldIcon;
    this.after(Global.MapRemindTime, () => this.remindMap());
    this.updateView();
  }

  /**
   * Gives the map tab its selected look without opening anything; pageIndex stays as it is.
   * Reached by the delay started in onOpen or by the end of the tutorial.
   */
  private remindMap() {
    this.isRemindMap = true;
    this.setButtonState(IdlePage.Map, true);
  }

  /** The tutorial ends in the company, so the bar shows where the game goes on. */
  private onGuideEnd(chain: Chain) {
    // Other chains end with the same event, and only this one leads on to the map.
    if (chain !== Chain.Upgrade) return;
    const tip = this.dict.mapTip!;
    this.remindMap();
    // a panel is still open when the lesson was cut off
    tip.active = this.pageIndex === IdlePage.None;
    popIn(tip);
    // The tip goes away by itself after 30 seconds, unless a tap on a tab has hidden it earlier.
    this.after(MAP_TIP_SECONDS, () => void (tip.active = false));
  }

  update(seconds: number) {
    this.mapRemindCounter += seconds;
  }

  private onLevelUp() {
    this.mapRemindCounter = 0;
  }

  /**
   * Serves both the gold and the multiplier event, and the first showing in onOpen. The
   * multiplier's counter is hidden unless its value is positive; its text is written either way.
   */
  private updateView() {
    const { lblGold, GlobalMul, lblGlobalMul } = this.dict;
    const multiplier = economy().getGlobalMult();
    write(lblGold, economy().getIdleGold().getNumStr());
    GlobalMul!.active = isPositive(multiplier);
    write(lblGlobalMul, `x${multiplier.getNumStr()}`);
  }

  private bumpGold() {
    const icon = this.dict.idleGoldIcon!;
    // Several coins can land within 0.3 seconds. Without the stop, an older tween would go on
    // pulling the scale while the new one starts again from 1.3.
    icon.stopTweens();
    icon.scale = 1.3;
    tween(icon).to(0.3, { scale: 1 }, backOut);
  }

  private onTabClick(page: IdlePage) {
    click();
    this.dict.mapTip!.active = false;
    this.showPage(page);
  }

  /**
   * showPage runs first, so the home screen is requested before the bar closes itself.
   */
  private onBtnMapClick() {
    this.onTabClick(IdlePage.Map);
    this.onClose();
  }

  private onBtnAdviserClick() {
    this.onTabClick(IdlePage.Adviser);
  }

  private onBtnOfficeClick() {
    this.onTabClick(IdlePage.Office);
  }

  private onBtnRankClick() {
    // Sent on every tap of this tab, including the second one that closes the panel.
    this.emit('rank-click');
    this.onTabClick(IdlePage.Rank);
  }

  private onBtnGlobalMultHelpClick() {
    click();
    this.emit(Manager.Res.resPath.UIGlobalMultTips);
  }

  /**
   * The panel has reported its own closing, so nothing is closed again here. Passing None gives
   * None whether a page was selected or not, which clears the tabs in both cases.
   */
  private onPanelClose() {
    this.showPage(IdlePage.None, false);
  }

  /** A second tap on a tab closes its panel. */
  showPage(page: IdlePage, closeOthers = true) {
    if (closeOthers) for (const path of this.uiPathList) closeScreen(path, false);
    this.setAllButtonDefault();
    this.pageIndex = page === this.pageIndex ? IdlePage.None : page;
    if (this.pageIndex === IdlePage.None) return;
    this.setButtonState(page, true);
    this.emit(this.uiPathList[page]!);
  }

  /** The map's tab keeps its look, which is a reminder. */
  private setAllButtonDefault() {
    for (const page of [IdlePage.Adviser, IdlePage.Office, IdlePage.Rank]) this.setButtonState(page, false);
  }

  /**
   * Number(isSelected) picks the colour, so imgButtonStateArr must hold normal at 0 and selected
   * at 1. A selected tab shows its caption, and the icon moves up 17 and shrinks to 0.68, from 80
   * to about 54, to make room for it. Needs a real page, not None.
   */
  private setButtonState(page: IdlePage, isSelected: boolean) {
    const button = this.buttonList[page]!;
    const face = this.dict[`${button.name}Face`]!;
    paint(button, this.imgButtonStateArr[Number(isSelected)]!);
    face.child('_lbl')!.active = isSelected;
    Object.assign(face.child('_icon')!, isSelected ? { y: 17, scale: 0.68 } : { y: 0, scale: 1 });
  }
}

const TAB = { width: 164, height: 110 };

const TAB_CORNERS = 34;

/**
 * Four tabs, 180 apart and centred on the bar: i - 1.5 gives x = -270, -90, 90 and 270. With a
 * width of 164, a gap of 16 is left between neighbours. The caption starts hidden, matching the
 * unselected state.
 */
const tabButtons = tabs.map(({ name, icon, caption }, i) => {
  const button = pressable(
    name,
    { ...TAB, x: (i - 1.5) * 180, y: 2 },
    { radius: TAB_CORNERS },
    picture('_icon', icon, sized(80)),
    line('_lbl', caption, { y: -28, active: false }, 30, TAB.width - 28),
  );
  return withGuideRing(button, TAB_CORNERS);
});

/**
 * Its x of -270 is that of the map tab, (0 - 1.5) * 180, so the hand and bubble must move along if
 * the tab spacing changes. It starts hidden until onGuideEnd shows it.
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

const counter = (name: string, x: number, width: number, ...inside: Parameters<typeof plate>[3][]) =>
  plate(name, { x, width, height: 72 }, white, ...inside);

/**
 * Node names here are the keys that the view reads from dict, such as lblGold, GlobalMul and
 * idleGoldIcon, so renaming one breaks its lookup. The colours are passed as normal first,
 * selected second.
 */
export default new Prefab(
  node(
    'UIIdleGameCommon',
    {},
    part(UIIdleGameCommonView, { imgButtonStateArr: [white, sun] }),
    node(
      'Top',
      { height: 72 },
      part(Align, { top: 20 }),
      counter(
        'Gold',
        -200,
        300,
        picture('idleGoldIcon', GOLD, sized(78, { x: -120, y: 4 })),
        line('lblGold', '', { x: 32 }, 44, 200),
      ),
      counter(
        'GlobalMul',
        115,
        250,
        picture('imgStar', 'star', sized(74, { x: -98, y: 4 })),
        line('lblGlobalMul', '', { x: 30 }, 40, 160),
      ),
      roundButton('btnGlobalMultHelp', 'red-question-mark', { x: 312, y: 2, width: 80 }),
    ),
    shape(
      'Bottom',
      { width: 3000, height: 152 },
      { fill: cream, line: ink },
      part(Align, { bottom: -6 }),
      part(InputBlocker),
      ...tabButtons,
      mapTip,
    ),
  ),
);
