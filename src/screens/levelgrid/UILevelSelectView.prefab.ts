/*
 * Shows the levels of the current mode as a scrolling grid and starts the one that is tapped.
 * `onLoadComplete` connects the list's callbacks once, while `onEnable` sets the number of tiles
 * and refreshes the header whenever the view appears. A tap on an open level stores it in
 * `GameData` and then announces it with `level-select`, so the event itself carries no level.
 */
import {
  audio,
  InputBlocker,
  Label,
  label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  pic,
  picture,
  ScrollView,
  type Sound,
  shape,
  sound,
  stage,
} from '#engine';
import { GameData } from '../../data/GameData';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { roundButton } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { GameModeDisplay } from '../modes/GameModeDisplay';
import { ground } from '../parts/ground';
import { playMenuMusic } from '../parts/menuMusic';
import { fadeBelow, topBar } from '../parts/topBar';
import { levelTile, UILevelSelectItem } from './UILevelSelectItem';

/** All levels of the current mode. It is hidden and not destroyed when it closes. */
export class UILevelSelectView extends View {
  levelScroll!: RecycleScroll;
  lblLevelProgress = needs(Label);
  gameMode = needs(GameModeDisplay);
  btnBack!: Node;
  btnClose?: Node;
  buttonSound!: Sound;
  bgm!: Sound;

  override clickHandlers(): ClickEntry[] {
    // The close button is optional and the prefab below passes none; its entry is then undefined.
    return [[this.btnBack, this.onBtnBackClick], this.btnClose && [this.btnClose, this.onClose]];
  }

  override onLoadComplete() {
    this.levelScroll.onItemRender = (index, node) => this.onItemRender(index, node);
    this.levelScroll.onItemClick = (index, node) => this.onItemClick(index, node);
    this.levelScroll.onItemFinish = () => this.onItemFinish();
  }

  override onEnable() {
    // Set on each showing and not just once, since the mode, and with it the number of levels, may
    // have changed while the view was hidden.
    this.levelScroll.numItems = GameData.instance.getMaxLevel();
    Platform.instance.hideBannerAd();
    this.updateView();
    playMenuMusic(this.bgm);
  }

  onItemRender(index: number, node: Node) {
    const item = node.get(UILevelSelectItem);
    if (!item) return;
    // `updateItem` works from `index`, so it has to be set first.
    item.index = index;
    item.updateItem();
  }

  onItemClick(index: number, _node: Node) {
    audio.effect(this.buttonSound);
    // The level right after the passed ones is open too: with 4 passed, indexes 0 to 4 go on. A
    // locked tile still makes the click sound.
    if (index > GameData.instance.getTopLevel()) return;
    this.onClose();
    // Turns the index into a level number, and comes before the event so that listeners find the
    // new level already stored.
    GameData.instance.setCurLevel(index + 1);
    this.emit('level-select');
    Platform.instance.showBannerAd();
  }

  /** Scrolls to the first level that hasn't been passed. */
  onItemFinish() {
    // The number of passed levels is also the index of the next one: after 4 levels, index 4 is
    // level 5.
    this.levelScroll.scrollToIndex(GameData.instance.getTopLevel(), 1);
  }

  onBtnBackClick() {
    audio.effect(this.buttonSound);
    // Going back loads the start scene, while choosing a level only closes this view.
    stage.load(Manager.Res.resPath.StartScene);
  }

  override onClose() {
    // `false` keeps the view alive, which is why `onEnable` has to bring it up to date.
    return super.onClose(false);
  }

  updateView() {
    const { instance: data } = GameData;
    this.lblLevelProgress.text = `${data.getTopLevel()}/${data.getMaxLevel()}`;
    this.gameMode.setGameMode(data.getGameMode());
  }
}

/** The height of the bar with the mode's picture. */
const ABOVE = 210;

const content = node('content', { width: 750 });
/**
 * Five tiles of 126 with four gaps of 18 take 702 of the 750 width; a sixth would need 846.
 */
const levels = part(RecycleScroll, {
  itemPrefab: levelTile,
  spacingX: 18,
  spacingY: 34,
  borderTop: 40,
  borderBot: 60,
});
/**
 * The puzzle piece is only a start value: `setGameMode` replaces it with the picture of the mode.
 */
const face = picture('_face', 'puzzle-piece', { width: 92, height: 92 });
/**
 * `GameModeDisplay` looks up its title by the child's name, so `lblGameModeTitle` must stay a
 * direct child and keep that name.
 */
const gameMode = node(
  'ImgGameMode',
  { x: -190, y: -24 },
  part(GameModeDisplay, { img: face }),
  shape('_frame', { width: 124, height: 124 }, { fill: white, line: ink, radius: 32 }),
  face,
  label('lblGameModeTitle', '', { x: 84, y: 24, anchorX: 0 }, { size: 48 }, part(Shrinks, { room: 430 })),
);
const lblLevelProgress = label('lblLevelProgress', '', { x: -106, y: -54, anchorX: 0 }, { size: 36 });
const btnBack = roundButton('btnBack', pic('left-arrow'), { x: -318 });

export default new Prefab(
  node(
    'UILevelSelectView',
    { width: 750, height: 1334 },
    part(InputBlocker),
    part(UILevelSelectView, {
      levelScroll: levels,
      lblLevelProgress,
      gameMode,
      btnBack,
      buttonSound: sound('click'),
      bgm: sound('music-title'),
    }),
    ground(),
    node('levelScroll', {}, part(FillsWindow, { above: ABOVE }), part(ScrollView, { content }), levels, content),
    fadeBelow(ABOVE),
    topBar(btnBack, gameMode, lblLevelProgress),
  ),
);
