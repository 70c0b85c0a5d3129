/*
 * Builds and runs the popup that offers stamina for a video, and settles the cost of the level
 * behind it. The reason for opening, read once on load, decides the title, the analytics and what
 * closing does. The popup ends when a video is rewarded, when the player declines or when enough
 * stamina has regenerated. These ways can overlap in time, so they all end in `leave`, and its
 * flag keeps the level from being paid for twice.
 */
import {
  InputBlocker,
  Label,
  label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  partOf,
  pic,
  picture,
  shape,
  tween,
} from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { clickLock } from '../../frame/Decorator';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill, pill } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { touchSound } from '../parts/click';
import { card, cardClose, ribbon } from '../parts/panel';
import { popIn } from '../parts/popIn';
import { givePower, payEntry } from '../parts/purse';
import { Offer } from '../parts/video';
import { Need, UIPowerNoEnoughCtrl } from './UIPowerNoEnoughCtrl';

/** The prefix of each panel type's analytics names; the other types send none. */
const reported: Partial<Record<Need, string>> = {
  [Need.Entry]: 'BD_stamina',
  [Need.LowEntry]: 'BD_FreeStamina',
};
/** Seconds before the close button shows, outside store review. */
const CLOSE_DELAY = 2;
/** Seconds between looks at whether stamina has come back. */
const TICK = 0.25;

/** Offers stamina for a video. */
export class UIPowerNoEnoughView extends View {
  titleLabel = needs(Label);
  offer!: Node;
  lblPower = needs(Label);
  btnAdd!: Node;
  btnAddText = needs(Label);
  btnClose!: Node;
  /** Takes the place of the offer and its buttons in some editions. */
  regularNode!: Node;
  btnVideo_2!: Node;
  btnClose_2!: Node;
  private panelType: Need = Need.Entry;
  /**
   * Set once by `leave` and never reset. Callbacks that may come late, from a video or a loaded
   * screen, look at it first.
   */
  private isLeaving = false;
  private readonly videoOffer = new Offer();

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnAdd, this.onAdd],
      [this.btnVideo_2, this.onAdd],
      [this.btnClose, this.onCloseHandle],
      [this.btnClose_2, this.onCloseHandle],
    ];
  }

  override onLoadComplete() {
    // This has to come before `updateView`, which picks the title and sends the first report by
    // panel type.
    this.panelType = UIPowerNoEnoughCtrl.data.getPanelType();
    this.on('adStartPlay', this.adStartPlay, this);
    this.updateView();
    this.every(TICK, this.checkPower);
    // On WeChat this request comes on top of the one in `onOpen`, so `onDestroy` hides the banner
    // once for each.
    if (Platform.instance.getIsWeChat()) Platform.instance.showBannerAd();
  }

  override onOpen() {
    Platform.instance.showBannerAd();
    this.checkPower();
  }

  /** A level lies behind the popup, and isn't paid for yet. */
  private get isEntry() {
    return this.panelType === Need.Entry || this.panelType === Need.LowEntry;
  }

  /**
   * A popup that the player asked for stays whatever the stamina is. The others are needed at 0,
   * and LowEntry also below the trigger: with a trigger of 3 and a stamina of 2, LowEntry stays
   * open while Entry closes.
   */
  private get isNeeded() {
    if (this.panelType === Need.Asked) return true;
    const power = GameData.instance.getPowerNow();
    return power <= 0 || (this.panelType === Need.LowEntry && power < switchNumber('staminaAdsTrigger'));
  }

  /** Once stamina has come back nothing more is offered, and the level is paid for like any other. */
  private checkPower = () => {
    // a player who has declined is on the way to another screen
    if (this.isLeaving || this.awaited || this.isNeeded) return;
    // Asked and Story have no level waiting to be paid for, so for them nothing is spent.
    if (this.isEntry) payEntry();
    this.leave();
  };

  private adStartPlay() {
    this.report('play');
  }

  /**
   * Entry with 'click' is logged as BD_stamina_click; Asked and Story have no prefix and log
   * nothing.
   */
  private report(what: string) {
    const name = reported[this.panelType];
    if (name) this.emit('gamelog', `${name}_${what}`);
  }

  private updateView() {
    const power = switchNumber('staminaPerAds');
    this.titleLabel.text = this.panelType === Need.Entry ? '体力不足' : '免费领体力';
    this.lblPower.text = `+${power}`;
    this.btnAddText.text = formatStr('+%d体力', power);
    this.report('appear');

    // The two layouts exclude each other: 1 or 2 shows `regularNode` with its own close button,
    // any other value shows the offer.
    const isRegular = [1, 2].includes(switchNumber('Adpannel'));
    this.regularNode.active = isRegular;
    this.offer.active = this.btnAdd.active = !isRegular;
    // During store review the close button is there from the start; otherwise it pops in after the
    // delay.
    this.btnClose.active = !isRegular && switchNumber('isAuditing') === 1;
    if (isRegular) tween(this.btnVideo_2).forever(round => round.to(0.5, { scale: 1.06 }).to(0.5, { scale: 1 }));
    else if (!this.btnClose.active) this.after(CLOSE_DELAY, () => popIn(this.btnClose));
  }

  @clickLock(2)
  onAdd() {
    this.report('click');
    this.videoOffer.take(() => {
      // The stamina is added before the entry is paid, because at Entry there was none to pay
      // with.
      givePower(switchNumber('staminaPerAds'));
      // If the popup was closed while the video ran, the reward still counts but nothing is paid:
      // LowEntry has paid on closing, and Entry has left the level.
      if (this.isEntry && !this.isLeaving) payEntry();
      this.report('end');
      this.leave();
    });
  }

  /**
   * Declining depends on the panel type. LowEntry pays with what is left and plays on, Asked just
   * closes, and Entry and Story can't go on, so they lead back or to the mode selection.
   */
  onCloseHandle() {
    if (this.isLeaving) return;
    if (this.panelType === Need.LowEntry) payEntry();
    if (this.panelType !== Need.Entry && this.panelType !== Need.Story) return this.leave();
    if (GameData.instance.isAdventure()) {
      this.leave();
      return this.emit('onBtnBackClick');
    }
    const { UIGameModeSelect } = Manager.Res.resPath;
    // The popup stays up until the mode selection has loaded. A video's reward may close it in the
    // meantime, and then the player must not be sent away.
    this.whenLoaded(UIGameModeSelect, () => {
      if (this.isLeaving) return;
      this.leave();
      this.emit(UIGameModeSelect);
    });
  }

  private leave() {
    if (this.isLeaving) return;
    // The flag is set before closing, so that a call made during `onClose` returns at once.
    this.isLeaving = true;
    this.onClose();
  }

  override onDestroy() {
    const platform = Platform.instance;
    // on WeChat the banner was requested twice
    if (platform.getIsWeChat()) platform.hideBannerAd();
    platform.hideBannerAd();
    super.onDestroy();
  }
}

/**
 * The card, its ribbon and its close button take the same height, so that they stay together when
 * it changes.
 */
const HEIGHT = 640;
const title = ribbon('体力不足', HEIGHT, 'titleLabel');

const lblPower = label('lblPower', '', { x: 46 }, { size: 64 });
const offer = shape(
  'dk_01',
  { y: -60, width: 300, height: 130 },
  { fill: white, line: ink, radius: 40 },
  picture('imgPower', 'high-voltage', { x: -58, width: 90, height: 90 }),
  lblPower,
);
const video = { icon: pic('clapper-board') };
const btnAdd = mainPill('btnAdd', '', { y: -215, width: 400, height: 110 }, video, touchSound());
const btnClose = cardClose(HEIGHT);

const btnVideo_2 = mainPill('btnVideo_2', '领取体力', { y: -80, width: 400, height: 116 }, video, touchSound());
const btnClose_2 = pill('btnClose_2', '不需要', { y: -224, width: 260, height: 84 }, { size: 38 });
/**
 * Lies in the same part of the card as the offer and `btnAdd`, and is hidden until `updateView`
 * chooses between them.
 */
const regularNode = node('regularNode', { active: false }, btnVideo_2, btnClose_2);

export default new Prefab(
  node(
    'UIPowerNoEnough',
    {},
    part(UIPowerNoEnoughView, {
      titleLabel: partOf(title, Label),
      offer,
      lblPower,
      btnAdd,
      btnAddText: partOf(btnAdd, Label),
      btnClose,
      regularNode,
      btnVideo_2,
      btnClose_2,
    }),
    part(InputBlocker),
    card(
      { height: HEIGHT },
      picture('imgTired', 'sloth', { y: 130, width: 230, height: 230 }),
      offer,
      btnAdd,
      regularNode,
      btnClose,
      title,
    ),
  ),
);
