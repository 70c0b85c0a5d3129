/*
 * Shows the hint of the level stored in `UITipsCtrl.data`, either as text or as an animated prefab
 * loaded on demand. `onOpen` reads the level and its hint row, picks the page, and then sets up
 * the close button, the keys and the banner. Nodes without a field are reached through `dict`
 * under the names given in the prefab below, so renaming one there breaks the code here. The video
 * button only emits `video-key` and closes the hint; the reward is handled by whoever listens.
 */
import {
  audio,
  InputBlocker,
  instantiate,
  Label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  resources,
  type Sound,
  sound,
} from '#engine';
import { GameData } from '../../data/GameData';
import type { TipsRow } from '../../data/rows';
import { formatStr } from '../../data/texts';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { isSwitchedOn } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { pill } from '../../play/scenery/buttons';
import { cornerCurrency } from '../currency/currency';
import { UICurrencyCtrl } from '../currency/UICurrencyCtrl';
import { click } from '../parts/click';
import { cardClose, panel } from '../parts/panel';
import { paragraph } from '../parts/paragraph';
import { KEYS_PER_VIDEO } from '../parts/purse';
import { shining } from '../parts/shining';
import { GameLaunch } from '../splash/GameLaunch';
import { UITipsCtrl } from './UITipsCtrl';

/** Seconds before the hint's close button shows. */
const CLOSE_DELAY = 2;
/**
 * The `tipsType` of a hint that plays a scene. Another value, or a missing row, leads to the text
 * page.
 */
const ANIMATED = 2;

/** The hint of a level, in words or as a small animated scene. */
export class UITipsView extends View {
  /** The text page and the animation page. */
  pags!: Node[];
  lblTips1 = needs(Label);
  btnClose!: Node;
  buttonSound!: Sound;

  private config?: TipsRow;
  /**
   * Part of the prefab's name in `showAnimsTips`; it stays `-1` when the level has no row.
   */
  private curLevelID = '-1';

  clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onBtnCloseClick],
      [this.dict.btnOK, this.onBtnVideoKeyClick],
      ...this.optionalButtons({ btnGet: this.onBtnVideoClick, btnHome: this.onBtnHomeClick }),
    ];
  }

  onOpen() {
    const level = UITipsCtrl.data.getLevel();
    this.curLevelID = GameData.instance.getLevelMapCfg().get(level)?.levelID ?? '-1';
    this.config = UITipsCtrl.data.getConfigByLevel(level);
    this.updateTips();
    this.initBMS();
    const usesKeys = !GameLaunch.instance.isOpenPowerSystem;
    // Keys and the button that earns them appear only while the stamina system is off.
    this.dict.Currency!.active = this.dict.btnOK!.active = usesKeys;
    if (usesKeys) {
      // beside the card, so that it doesn't grow with it
      this.node.parent?.add(this.dict.Currency!);
      this.emit(Manager.Res.resPath.UICurrency);
    }
    Platform.instance.showBannerAd();
  }

  private initBMS() {
    if (!isSwitchedOn('delayclose')) return;
    this.btnClose.active = false;
    // Drops the timer of an earlier opening. Otherwise a hint reopened after 1 second would show
    // its close button 1 second later instead of 2.
    this.cancel();
    this.after(CLOSE_DELAY, () => void (this.btnClose.active = true));
  }

  private updateTips() {
    // Both pages go off first, since the view may still show the page of the previous hint.
    for (const page of this.pags) page.active = false;
    this.config?.tipsType === ANIMATED ? this.showAnimsTips() : this.showWordsTips();
  }

  /** Stories have a hint for each of their stages. */
  private showWordsTips() {
    this.pags[0]!.active = true;
    const hints = this.config?.tips1.split('|') ?? [];
    // Steps count from 1 and the parts of `tips1` from 0: with `a|b|c`, step 3 shows `c`. Step 0
    // is raised to the first part, and a step past the last part gives an empty text.
    const stage = Math.max(0, GameData.instance.getGameStep() - 1);
    this.lblTips1.text = formatStr('%s', hints[stage] ?? '');
  }

  private showAnimsTips() {
    this.pags[1]!.active = true;
    // The answer comes after `onOpen` has finished, so the `cancel` in `initBMS` can't drop the
    // timer that starts the scene.
    resources.load('prefab', `morra3/prefabs/tips/level/Tips${this.curLevelID}`).then(
      hint => this.after(0, () => this.play(hint)),
      error => {
        console.error('[UITips] 加载tips预制失败', error);
        // the hint has been paid for, so show its text at least
        if (this.isValid) this.showWordsTips();
      },
    );
  }

  private play(hint: Prefab) {
    const place = this.dict.AnimParent!;
    // Removes the scene of an earlier hint, or the two would play on top of each other.
    place.destroyChildren();
    place.add(instantiate(hint));
  }

  onBtnCloseClick() {
    audio.effect(this.buttonSound);
    this.onClose();
  }

  onBtnVideoKeyClick() {
    this.emit('video-key');
    this.onClose();
  }

  onBtnVideoClick() {
    click();
  }

  onBtnHomeClick() {
    click();
  }

  /**
   * The currency display is closed last, once the view's own closing has finished. The button
   * handlers don't wait for this promise.
   */
  async onClose() {
    Platform.instance.hideBannerAd();
    await super.onClose();
    UICurrencyCtrl.close();
  }
}

const HEIGHT = 600;
const words = paragraph('lblTips1', '', { y: -110, width: 520, height: 240 }, { size: 46 });
const pages = [
  node('pageWords', {}, shining('imgHint', 'light-bulb', { y: 120, width: 170 }), words),
  node('pageAnimation', {}, node('AnimParent', { y: -15, scale: 0.6 })),
];
const btnClose = cardClose(HEIGHT, 'btnBack');
/**
 * Its centre is at y -310, 10 below half the card's height, so the button straddles the lower
 * edge.
 */
const more = pill('btnOK', `+${KEYS_PER_VIDEO}`, { y: -HEIGHT / 2 - 10, width: 260 }, { icon: 'clapper-board' });

export default new Prefab(
  node(
    'UITipsView',
    {},
    part(UITipsView, { pags: pages, lblTips1: words, btnClose, buttonSound: sound('click') }),
    part(InputBlocker),
    panel('提示', { height: HEIGHT }, ...pages),
    node('Frame', {}, part(FillsWindow), node('Common', {}, btnClose, more), cornerCurrency()),
  ),
);
