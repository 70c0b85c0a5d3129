/*
 * Shows a popup that trades a video for stamina, and pays for the level behind it where one is
 * waiting. The view finds its nodes by name in `dict`, so the names in the prefab at the end and
 * those in the methods must agree. The panel type is read on load and steers the title, the
 * analytics and the way out. The popup stays until a video is rewarded or the player closes it,
 * and both ways end in `leave`, which works once.
 */
import { InputBlocker, Label, label, node, Prefab, part, pic, picture, shape, tween } from '#engine';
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
import { cardClose, panel } from '../parts/panel';
import { givePower, payEntry } from '../parts/purse';
import { watchVideo } from '../parts/video';
import { Need, UIPowerNoEnoughCtrl } from './UIPowerNoEnoughCtrl';

/** The prefix of each panel type's analytics names; the other types send none. */
const reported: Partial<Record<Need, string>> = {
  [Need.Entry]: 'BD_stamina',
  [Need.LowEntry]: 'BD_FreeStamina',
};
/** Seconds before the close button shows, outside store review. */
const CLOSE_DELAY = 2;

/** Offers stamina for a video. */
export class UIPowerNoEnoughView extends View {
  private panelType: Need = Need.Entry;
  /**
   * Tells a late video reward or a late screen load that the popup is already closed.
   */
  private isLeaving = false;

  clickHandlers(): ClickEntry[] {
    const { btnAdd, btnVideo_2, btnClose, btnClose_2 } = this.dict;
    return [
      [btnAdd, this.onAdd],
      [btnVideo_2, this.onAdd],
      [btnClose, this.onCloseHandle],
      [btnClose_2, this.onCloseHandle],
    ];
  }

  onLoadComplete() {
    // Read before `updateView`, whose title and 'appear' report depend on it.
    this.panelType = UIPowerNoEnoughCtrl.data.getPanelType();
    this.on('adStartPlay', this.adStartPlay, this);
    this.updateView();
    if (Platform.instance.getIsWeChat()) Platform.instance.showBannerAd();
  }

  onOpen() {
    Platform.instance.showBannerAd();
  }

  private adStartPlay() {
    this.report('play');
  }

  private report(what: string) {
    const name = reported[this.panelType];
    // LowEntry with 'end' is logged as BD_FreeStamina_end, while types without a prefix stay
    // silent.
    if (name) this.emit('gamelog', `${name}_${what}`);
  }

  private updateView() {
    const { titleLabel, dk_01, btnAdd, btnAddText, btnClose, btnVideo_2, regularNode } = this.dict;
    const power = switchNumber('staminaPerAds');
    titleLabel!.get(Label)!.text = this.panelType === Need.Entry ? '体力不足' : '免费领体力';
    // The number is found by its position: `dk_01` holds the picture first and the label second,
    // so a child put before the label would break this line.
    dk_01!.children[1]!.get(Label)!.text = `+${power}`;
    // With 5 per video the button reads '+5体力'.
    btnAddText!.get(Label)!.text = formatStr('+%d体力', power);
    this.report('appear');

    // Values 1 and 2 select the layout with two plain buttons, and the offer with its own button
    // goes.
    const isRegular = [1, 2].includes(switchNumber('Adpannel'));
    regularNode!.active = isRegular;
    dk_01!.active = btnAdd!.active = !isRegular;
    btnClose!.active = !isRegular && switchNumber('isAuditing') === 1;
    // In store review the close button shows already, and the timer then changes nothing.
    if (isRegular) tween(btnVideo_2!).forever(round => round.to(0.5, { scale: 1.06 }).to(0.5, { scale: 1 }));
    else this.after(CLOSE_DELAY, () => void (btnClose!.active = true));
  }

  @clickLock(2)
  onAdd() {
    this.report('click');
    const reward = () => {
      // Comes before `payEntry`, since a level entered without stamina can be paid for only from
      // this reward.
      givePower(switchNumber('staminaPerAds'));
      const isEntry = this.panelType === Need.Entry || this.panelType === Need.LowEntry;
      // the level behind the popup is there already, and is paid for once
      if (isEntry && !this.isLeaving) payEntry();
      // Reported even if the popup was closed during the video, as the reward has been given all
      // the same.
      this.report('end');
      this.leave();
    };
    watchVideo(reward);
  }

  /**
   * Entry and Story can't continue without stamina, so closing takes the player out of the level
   * or story. LowEntry pays and goes on, and Asked closes without any cost.
   */
  onCloseHandle() {
    // A second press must not pay for the level again.
    if (this.isLeaving) return;
    if (this.panelType === Need.LowEntry) payEntry();
    if (this.panelType !== Need.Entry && this.panelType !== Need.Story) return this.leave();
    // In an adventure the way out is the level's own back event; elsewhere it is the mode
    // selection.
    if (GameData.instance.isAdventure()) {
      this.leave();
      return this.emit('onBtnBackClick');
    }
    const { UIGameModeSelect } = Manager.Res.resPath;
    this.whenLoaded(UIGameModeSelect, () => {
      // While the screen loaded, a reward may have paid for the level and closed the popup, and
      // the player then stays in the level.
      if (this.isLeaving) return;
      this.leave();
      this.emit(UIGameModeSelect);
    });
  }

  private leave() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.onClose();
  }

  onDestroy() {
    const platform = Platform.instance;
    // on WeChat the banner was requested twice
    if (platform.getIsWeChat()) platform.hideBannerAd();
    // Answers the request made in `onOpen`; the one above answers the extra request on load.
    platform.hideBannerAd();
    super.onDestroy();
  }
}

/**
 * Passed to both the panel and its close button, which have to agree on it.
 */
const HEIGHT = 640;

/**
 * The title, the amount and the text of `btnAdd` are placeholders that `updateView` fills in, and
 * `regularNode` stays hidden until it decides on the layout.
 */
export default new Prefab(
  node(
    'UIPowerNoEnough',
    {},
    part(UIPowerNoEnoughView),
    part(InputBlocker),
    panel(
      '体力不足',
      { height: HEIGHT, titleName: 'titleLabel' },
      picture('imgTired', 'sloth', { y: 130, width: 230, height: 230 }),
      shape(
        'dk_01',
        { y: -60, width: 300, height: 130 },
        { fill: white, line: ink, radius: 40 },
        picture('imgPower', 'high-voltage', { x: -58, width: 90, height: 90 }),
        label('lblPower', '', { x: 46 }, { size: 64 }),
      ),
      mainPill('btnAdd', '', { y: -215, width: 400, height: 110 }, { icon: pic('clapper-board') }, touchSound()),
      node(
        'regularNode',
        { active: false },
        mainPill(
          'btnVideo_2',
          '领取体力',
          { y: -80, width: 400, height: 116 },
          { icon: pic('clapper-board') },
          touchSound(),
        ),
        pill('btnClose_2', '不需要', { y: -224, width: 260, height: 84 }, { size: 38 }),
      ),
      cardClose(HEIGHT),
    ),
  ),
);
