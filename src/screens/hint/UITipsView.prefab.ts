import {
  audio,
  InputBlocker,
  instantiate,
  Label,
  label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  pic,
  picture,
  pictures,
  resources,
  type Sound,
  Sprite,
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
import { pill, pressable } from '../../play/scenery/buttons';
import { paragraph } from '../../play/scenery/paragraph';
import { cornerCurrency } from '../currency/currency';
import { UICurrencyCtrl } from '../currency/UICurrencyCtrl';
import { click } from '../parts/click';
import { cardClose, panel } from '../parts/panel';
import { popIn } from '../parts/popIn';
import { KEYS_PER_VIDEO } from '../parts/purse';
import { shining } from '../parts/shining';
import { GameLaunch } from '../splash/GameLaunch';
import { UITipsCtrl } from './UITipsCtrl';

/** Seconds before the hint's close button shows. */
const CLOSE_DELAY = 2;
const ANIMATED = 2;

// the icons of the video button where a video brings stamina
pictures.also(pic('clapper-board'), 'sp_an2');
pictures.also(pic('high-voltage'), 'gn_bf2');

/** The hint of a level, in words or as a small animated scene. */
export class UITipsView extends View {
  /** The text page and the animation page. */
  pags!: Node[];
  lblTips1 = needs(Label);
  /** Where an animated hint plays. */
  animParent!: Node;
  btnClose!: Node;
  btnOK!: Node;
  btnGet!: Node;
  /** What the OK button costs and brings: a video and keys, or stamina. */
  imgCost = needs(Sprite);
  imgReward = needs(Sprite);
  currency!: Node;
  buttonSound!: Sound;

  private config?: TipsRow;
  private curLevelID = '-1';

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onBtnCloseClick],
      [this.btnOK, this.onBtnVideoKeyClick],
      [this.btnGet, this.onBtnVideoClick],
    ];
  }

  override registerEventListener() {
    // a skip's video can answer while the hint is read
    this.on('game-result', () => this.onClose(), this);
  }

  override onOpen() {
    const level = UITipsCtrl.data.getLevel();
    this.curLevelID = GameData.instance.getLevelMapCfg().get(level)?.levelID ?? '-1';
    this.config = UITipsCtrl.data.getConfigByLevel(level);
    this.updateTips();
    this.initBMS();
    const usesKeys = !GameLaunch.instance.isOpenPowerSystem;
    this.currency.active = this.btnOK.active = usesKeys;
    if (usesKeys) {
      // beside the card, so that it doesn't grow with it
      this.node.parent?.addChild(this.currency);
      this.emit(Manager.Res.resPath.UICurrency);
    } else {
      Manager.Res.setSprite('morra3/ui/common/sp_an2', this.imgCost);
      Manager.Res.setSprite('morra3/ui/common/gn_bf2', this.imgReward);
    }
    Platform.instance.showBannerAd();
  }

  private initBMS() {
    if (!isSwitchedOn('delayclose')) return;
    this.btnClose.active = false;
    this.cancel();
    this.after(CLOSE_DELAY, () => popIn(this.btnClose));
  }

  private updateTips() {
    for (const page of this.pags) page.active = false;
    this.config?.tipsType === ANIMATED ? this.showAnimsTips() : this.showWordsTips();
  }

  /** Stories have a hint for each of their stages. */
  private showWordsTips() {
    this.pags[0]!.active = true;
    const hints = this.config?.tips1.split('|') ?? [];
    const stage = Math.max(0, GameData.instance.getGameStep() - 1);
    this.lblTips1.text = formatStr('%s', hints[stage] ?? '');
  }

  private showAnimsTips() {
    this.pags[1]!.active = true;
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
    this.animParent.destroyChildren();
    this.animParent.addChild(instantiate(hint));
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

  override async onClose() {
    Platform.instance.hideBannerAd();
    await super.onClose();
    UICurrencyCtrl.close();
  }

  // ---- fixed names; the game itself never calls them

  /** For a layout with a button that leads home. */
  onBtnHomeClick() {
    click();
  }
}

const HEIGHT = 600;
const lblTips1 = paragraph('lblTips1', '', { y: -110, width: 520, height: 240 }, { size: 46 });
// hidden: it only clicks, and a player would take it for broken
const btnGet = pill('btnGet', 'Get -1', { x: 205, y: 60, width: 150, height: 64, active: false }, { size: 30 });
const animParent = node('AnimParent', { y: -15, scale: 0.6 });
const pags = [
  node('pageWords', {}, shining('imgHint', pic('light-bulb'), { y: 120, width: 170 }), lblTips1, btnGet),
  node('pageAnimation', {}, animParent),
];
const btnClose = cardClose(HEIGHT, 'btnBack');
const imgCost = picture('sp1', 'clapper-board', { x: -78, width: 60, height: 60 });
const imgReward = picture('nlz', 'key', { x: 80, width: 52, height: 52 });
const btnOK = pressable(
  'btnOK',
  { y: -HEIGHT / 2 - 10, width: 280, height: 100 },
  {},
  imgCost,
  label('btnOKText', `+${KEYS_PER_VIDEO}`, { x: 2 }, { size: 42 }),
  imgReward,
);
const currency = cornerCurrency();

export default new Prefab(
  node(
    'UITipsView',
    {},
    part(UITipsView, {
      pags,
      lblTips1,
      animParent,
      btnClose,
      btnOK,
      btnGet,
      imgCost,
      imgReward,
      currency,
      buttonSound: sound('click'),
    }),
    part(InputBlocker),
    panel('提示', { height: HEIGHT }, ...pags),
    node('Frame', {}, part(FillsWindow), node('Common', {}, btnClose, btnOK), currency),
  ),
);
