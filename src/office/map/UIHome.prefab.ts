/*
 * Shows the scrolling map with the player's marker, and leads from there to a level or to the
 * company. Opening either places the marker at once or, when a reward has just been granted,
 * leaves it at the old level until that reward has been closed and has flown to the company
 * button. Only then does initRole() decide whether the marker walks. The flags isAction and
 * isRewarding hold back taps on levels in the meantime, and both ways out go through leaveFor().
 * The nodes are built at the bottom and handed to the view as its fields.
 */
import {
  Align,
  type Node,
  needs,
  node,
  type Point,
  Prefab,
  part,
  picture,
  ScrollView,
  type Sound,
  SticksOut,
  screen,
  shape,
  sound,
  tween,
} from '#engine';
import { beckoning, ink, pressable, sun, white } from '#scenery';
import { GameData } from '../../data/GameData';
import { FillsWindow, fillWindow } from '../../frame/fit/FillsWindow';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { Manager } from '../../frame/Manager';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { playMenuMusic } from '../../screens/parts/menuMusic';
import { playerFigure, playerHead } from '../art/figures';
import { itemDisplay } from '../art/pictures';
import { economy } from '../economy/IdleGameCtrl';
import { CASH_ITEM, Item } from '../economy/Item';
import { Chain, GuideButton } from '../guide/chains';
import { registerGuide, withGuideRing } from '../guide/guided';
import { line, plate, put, sized } from '../parts/widgets';
import { UIHomeCtrl } from './UIHomeCtrl';
import { PAGE_HEIGHT } from './UIHomeData';
import { mapPage, UIMapItem } from './UIMapItem';

/** Seconds away from the company after which its button shows that gold is waiting. */
const GOLD_WAITS = 300;

/** The map of the Adventure levels. The player's marker stands on the next one. */
export class UIHomeView extends View {
  mapScroll = needs(RecycleScroll);
  /** The marker, what a tap on it hits, and the hand that points at it. */
  role!: Node;
  markerPoke!: Node;
  pointer!: Node;
  posFlag!: Node;
  headIcon!: Node;

  /** The way into the company, with a bubble that shows what waits there. */
  company!: Node;
  btnIdleGame!: Node;
  itemIcon!: Node;
  itemPicture!: Node;
  /** The veil over which a reward flies to the company. */
  rewardEffect!: Node;
  rewardItem!: Node;
  bgm!: Sound;

  private readonly data = UIHomeCtrl.data;
  /** True while the marker walks. */
  private isAction = false;
  /** A reward is being shown, or is flying to the company. */
  private isRewarding = false;
  /** Off while the map scrolls to the marker by itself. */
  private isShowPosFlag = true;

  /**
   * The level after the highest one won, capped at the last: with 30 levels, a top level of 4
   * gives 5 and a top level of 30 stays 30.
   */
  private get markerLevel() {
    return Math.min(GameData.instance.getTopLevel() + 1, GameData.instance.getMaxLevel());
  }

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnIdleGame, this.onBtnIdleGame],
      [this.markerPoke, () => this.onMapLevelPointTouchCallBack(this.markerLevel)],
      [this.posFlag, this.onBtnPosFlagClick],
    ];
  }

  override registerEventListener() {
    this.on('itemReward-close', this.onItemRewardClose, this);
    this.on('guide-begin', this.onGuideBegin, this);
    // Scrolling comes back at the end of whichever chain ran, though only Chain.Map takes it away.
    this.on('guide-end', () => this.allowScrolling(true), this);
    registerGuide(GuideButton.Company, this.btnIdleGame);
  }

  override onLoadComplete() {
    this.mapScroll.onItemRender = (index, page) => this.onItemRender(index, page);
    this.mapScroll.onPosCallBack = () => this.onScrollPosCallBack();
    // Set after both callbacks, so that the pages this count calls for can be filled.
    this.mapScroll.numItems = this.data.getAllMapLen();
  }

  private onItemRender(index: number, node: Node) {
    const page = node.get(UIMapItem)!;
    page.index = index;
    page.onMapLevelPointTouchCallBack = level => this.onMapLevelPointTouchCallBack(level);
    // The list counts from 0 and the pages of the map from 1, so index 0 shows page 1, the lowest.
    page.initItemData(this.data.getMapOneByMapID(index + 1));
  }

  override onOpen() {
    const { data, mapScroll } = this;
    // by now the list has made enough pages for the tallest window
    if (!mapScroll.node.get(FillsWindow)) {
      fillWindow(mapScroll.node);
      // On the first opening the map jumps to the marker; the call further down glides there on
      // later ones.
      this.scrollToRole(0);
    }
    this.isRewarding = data.getHadReward();
    this.pointer.active = !this.isRewarding;
    // With a reward pending the marker waits at the level just won. onItemRewardClose() calls
    // initRole() once the flight is over.
    this.isRewarding ? this.placeRole(data.getOldLevel()) : this.initRole();
    this.updateIcon();
    this.emit('uihome-open');
    this.scrollToRole();
    playMenuMusic(this.bgm);
  }

  override onOpenCallBack() {
    this.emit('enter-map');
  }

  // ---- the marker

  /** The marker walks once, after a new level was won. */
  private initRole() {
    const { data } = this;
    const oldLevel = data.getOldLevel();
    // After a first win of level 5 the old level and the top level are both 5 and the current one
    // is 6, so the marker may walk from 5 to 6. A replay of level 3 fails the first test. After
    // the last level markerLevel equals oldLevel, so there is no way to go.
    const isNewWin = oldLevel === GameData.instance.getTopLevel() && oldLevel !== data.getCurLevel();
    const hasWayToGo = oldLevel > 0 && oldLevel < this.markerLevel;
    this.updateRolePosition(isNewWin && hasWayToGo && !data.getIsEnterTopLevel());
  }

  /** After a walk the next level opens, unless there was a reward to look at. */
  private updateRolePosition(walks: boolean) {
    const { data, markerLevel, role, pointer } = this;
    const to = data.getMapPos(markerLevel);
    // A walk still under way would go on moving the role after it has been placed anew.
    this.stopWalking();
    if (!to) return;
    this.isAction = walks;
    pointer.active = !walks;
    // The jump below is measured from the role's position, so the role must stand on the previous
    // level before the offsets are worked out.
    this.placeRole(walks ? markerLevel - 1 : markerLevel);
    if (!walks) return;
    tween(role)
      .jump(1, { x: to.x - role.x, y: to.y - role.y }, 26, 4)
      .wait(0.5)
      .call(() => {
        this.isAction = false;
        // Remembered in the saved data, so the same walk isn't shown again at the next opening.
        data.setIsEnterTopLevel(true);
        if (!data.getHadReward()) this.enterLevelGame();
      });
  }

  private placeRole(level: number) {
    // For a level that isn't on the map getMapPos() gives undefined, which Object.assign skips,
    // and the marker stays where it is.
    Object.assign(this.role, this.data.getMapPos(level));
  }

  private stopWalking() {
    this.role.stopTweens();
    // The callback that would clear this belongs to the tween just stopped; left true, it would
    // block taps on levels.
    this.isAction = false;
  }

  private scrollToRole(seconds = 0.5) {
    const position = this.data.getMapPos(this.markerLevel);
    if (!position) return;
    this.isShowPosFlag = false;
    this.mapScroll.scrollToPos(position, seconds);
    // Checks at once, because a marker already in view needs no scrolling, and the flag must be
    // allowed again.
    this.onScrollPosCallBack();
  }

  /** A flag at the window's edge points to a marker that is out of sight. */
  private onScrollPosCallBack() {
    const { role, posFlag, headIcon } = this;
    const { x, y } = role.toSpaceOf(this.node);
    const edge = Math.floor(screen.visible.height / 2);
    // Measured from the middle of the window. With a visible height of 1334 the edge is 667: a
    // marker 200 high at y -800 reaches up to -600 and is still in view, while at -900 it ends at
    // -700 and the side is -1.
    const side = y > edge ? 1 : y + role.height < -edge ? -1 : 0;
    posFlag.active = this.isShowPosFlag && side !== 0;
    // The ban set by scrollToRole() lasts until the marker has come into view.
    if (side === 0) this.isShowPosFlag = true;
    else {
      posFlag.position = { x, y: side * (edge - posFlag.height / 2) };
      // Below the window the whole flag is turned upside down; turning the head as well cancels
      // that out, so the face stays upright.
      posFlag.scaleY = headIcon.scaleY = side;
    }
  }

  private onBtnPosFlagClick() {
    click();
    this.scrollToRole();
  }

  // ---- the ways on

  private onMapLevelPointTouchCallBack(level: number) {
    // With markerLevel 5, levels 1 to 5 can be played and 6 does nothing.
    if (this.isAction || this.isRewarding || level > this.markerLevel) return;
    click();
    GameData.instance.setCurLevel(level);
    this.enterLevelGame();
  }

  private enterLevelGame() {
    this.leaveFor('LevelGame');
  }

  private onBtnIdleGame() {
    if (this.isRewarding) return;
    click();
    this.leaveFor('IdleGame');
  }

  private leaveFor(screen: 'LevelGame' | 'IdleGame') {
    const path = Manager.Res.resPath[screen];
    // Without this the end of a walk could open the level while the company is still loading.
    this.stopWalking();
    this.whenLoaded(path, () => {
      // a second finger may have tapped in the same frame
      if (!this.node.isLive) return;
      // The path is also the event's name: whoever listens for it opens that screen, and
      // UIHomeCtrl clears the waiting reward on the company's.
      this.emit(path);
      this.onClose(false);
    });
  }

  // ---- rewards

  private updateIcon() {
    const away = TimeUtils.instance.getServerTime() - economy().getIdleOfflineTime();
    // A reward not yet taken to the company goes before cash. Without one, 301 seconds away show
    // cash, 300 show nothing.
    const item = this.data.getRewardItemID() || (away > GOLD_WAITS ? CASH_ITEM : 0);
    this.company.active = this.data.getHaveAdviser();
    this.itemIcon.active = item !== 0;
    Item.setSpriteByItemID(item, this.itemPicture, 58);
  }

  private onItemRewardClose(itemID: number, from: Node) {
    const { rewardEffect, rewardItem } = this;
    // Start and goal lie under different parents, so both are converted to the veil's space, in
    // which the reward moves.
    const at = (thing: Node): Point => thing.toSpaceOf(rewardEffect);
    rewardEffect.active = this.isRewarding = true;
    put(rewardItem, itemDisplay(itemID));
    rewardItem.stopTweens();
    Object.assign(rewardItem, at(from), { scale: 1 });
    tween(rewardItem)
      .wait(0.3)
      .to(1, { ...at(this.itemIcon), scale: 0.3 })
      .call(() => {
        rewardEffect.active = this.isRewarding = false;
        // Comes before the event, because initRole() may show the pointer and a chain started by
        // the event hides it again.
        this.initRole();
        this.emit('reward-effend', itemID);
      });
  }

  // ---- the tutorial

  private onGuideBegin(chain: Chain) {
    this.pointer.active = false;
    if (chain === Chain.Map) this.allowScrolling(false);
  }

  private allowScrolling(isAllowed: boolean) {
    this.mapScroll.node.get(ScrollView)!.enabled = isAllowed;
  }
}

const markerPoke = node('markerPoke', { y: 60, width: 90, height: 230, anchorY: 0 });
const hand = picture('_pointer', 'backhand-index-pointing-down', sized(70), beckoning(0.25));
const pointer = node('sz', { y: 250 }, hand);
/** Stands on the upper edge of a level's button, so that the number stays in view. */
const role = node('Role', { height: 200, zIndex: 1 }, playerFigure({ y: 36, scale: 0.52 }), markerPoke, pointer);
/**
 * The anchor at the top matches getMapPos(), which counts down from the upper edge: of 3 pages,
 * the middle of page 3 lies at -667 and that of page 1 at -3335.
 */
const content = node('content', { anchorY: 1 }, role);
const mapScroll = node(
  'MapScroll',
  { width: 750, height: 2 * PAGE_HEIGHT },
  part(ScrollView, { content }),
  part(RecycleScroll, { itemPrefab: new Prefab(mapPage), isReverse: true }),
  content,
);

/**
 * Points upwards, as for a marker above the window; onScrollPosCallBack() flips it for one below.
 */
const tip = [
  { x: -28, y: 20 },
  { x: 0, y: 58 },
  { x: 28, y: 20 },
];
const headIcon = picture('headIcon', playerHead(), sized(70, { y: -12 }));
const posFlag = node(
  'posFlag',
  { width: 110, height: 130, active: false },
  shape('_tip', {}, { form: 'polygon', points: tip, fill: ink, line: ink }),
  shape('_disc', sized(100, { y: -12 }), { form: 'circle', fill: white, line: ink }),
  headIcon,
);

const itemPicture = node('itemPicture');
const itemIcon = plate('itemIcon', sized(80, { x: 58, y: 104 }), white, beckoning(0.12), part(SticksOut), itemPicture);
/**
 * The corners are passed on so that the ring follows them, with a radius of 48 + 20 = 68, instead
 * of being fully round.
 */
const btnIdleGame = withGuideRing(
  pressable(
    'btnIdleGame',
    sized(180),
    { fill: sun, radius: 48 },
    picture('_building', 'office-building', sized(104, { y: 24 })),
    line('_name', '点子公司', { y: -52 }, 32, 152),
    itemIcon,
  ),
  48,
);
/**
 * Wraps the button so that updateIcon() can hide it together with its bubble until there is an
 * adviser.
 */
const company = node('company', sized(180), part(Align, { right: 20, bottom: 34 }), btnIdleGame);

const rewardItem = node('rewardItem');
const rewardEffect = shape('RewardEffect', { active: false }, { fill: '#00000066' }, part(FillsWindow), rewardItem);

export default new Prefab(
  node(
    'UIHome',
    {},
    part(UIHomeView, {
      mapScroll,
      role,
      markerPoke,
      pointer,
      posFlag,
      headIcon,
      company,
      btnIdleGame,
      itemIcon,
      itemPicture,
      rewardEffect,
      rewardItem,
      bgm: sound('music-title'),
    }),
    shape('_meadow', {}, { fill: '#A9DE74' }, part(FillsWindow)),
    mapScroll,
    posFlag,
    company,
    rewardEffect,
  ),
);
