/*
 * Shows a result with a screenshot, a level line and an optional tip, and offers stamina for
 * sharing the recording. `onOpen` fills everything from the controller's data and switches; on
 * ByteDance hosts `showShare` then swaps the plain next button for the share group and a later
 * next button. A paid share and both next buttons run into `onBtnNextClick`, which decides between
 * a new mode's tips, the start scene and the next level. The lower half builds the layout and ties
 * its nodes to the view.
 */
import {
  audio,
  InputBlocker,
  Label,
  label,
  type Node,
  needs,
  node,
  type Picture,
  Prefab,
  part,
  pic,
  picture,
  RichText,
  type Sound,
  Sprite,
  shape,
  sound,
  stage,
} from '#engine';
import { GameData } from '../../data/GameData';
import { clickLock } from '../../frame/Decorator';
import { Shrinks } from '../../frame/fit/Shrinks';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill, pill, pressable, roundButton } from '../../play/scenery/buttons';
import { ink, sky, sun, white } from '../../play/scenery/palette';
import { panel } from '../parts/panel';
import { givePower } from '../parts/purse';
import { Offer } from '../parts/video';
import { UIResultView_ttCtrl } from './UIResultView_ttCtrl';

/** Where the recording leaves a picture of the level that was won. */
const recorded = globalThis as { screenShotPicture?: Picture };

/** The result screen for hosts that share recordings: a screenshot of the win, and stamina for sharing it. */
export class UIResultView_ttView extends View {
  buttonSound!: Sound;
  levelText = needs(RichText);
  screenShotPicture = needs(Sprite);
  /** The aim line, and its frame. */
  lblAim = needs(RichText);
  aimFrame!: Node;
  share!: Node;
  btnShare!: Node;
  planeShareBtn!: Node;
  sharePowerLabel = needs(Label);
  btnShareNext!: Node;
  btnClose!: Node;
  btnHome!: Node;
  private data = UIResultView_ttCtrl.data;
  private gameData = GameData.instance;
  private readonly offer = new Offer();

  /**
   * Both share buttons lead to one handler and so to one `offer`: using both doesn't pay twice.
   */
  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onBtnNextClick],
      [this.btnShareNext, this.onBtnNextClick],
      [this.btnShare, this.onBtnShareClick],
      [this.planeShareBtn, this.onBtnShareClick],
      [this.btnHome, this.onBtnHomeClick],
    ];
  }

  private click() {
    audio.effect(this.buttonSound);
  }

  /**
   * A newly unlocked mode is looked at first, so it is announced even after the last level. Only
   * without one does the last level lead to the start scene.
   */
  @clickLock(1)
  onBtnNextClick() {
    this.click();
    const { UIGameModeUnlockTips, StartScene } = Manager.Res.resPath;
    const mode = this.gameData.getNewGameMode();
    if (mode) {
      const tell = () => this.emit(UIGameModeUnlockTips, mode, this.onGameNext);
      // Waits for the tips to load before closing, so the player keeps this screen until they can
      // be shown.
      this.whenLoaded(UIGameModeUnlockTips, () => this.closeAll(tell));
    } else if (this.gameData.getIsLevelMax()) {
      stage.load(StartScene);
    } else {
      this.onGameNext();
      this.closeAll();
      this.emit('closeUIResult');
    }
  }

  /**
   * An arrow function held in a field because it is handed to the tips as a bare callback; a plain
   * method would lose its `this`.
   */
  private onGameNext = () => this.emit('game-next');

  /** Closes this screen, the ordinary result that may lie beneath it, and the home button. */
  private closeAll(then = () => {}) {
    const { UIResultView, UIHomeBtn } = Manager.Res.resPath;
    this.onClose();
    // `then` waits only for the ordinary result to close; the other two closings are started but
    // not awaited.
    Manager.UI.close(UIResultView).then(then);
    Manager.UI.close(UIHomeBtn);
  }

  @clickLock(1)
  onBtnShareClick() {
    this.click();
    const { instance: platform } = Platform;
    // On other hosts the button just makes its sound.
    if (!platform.getIsByteDance()) return;
    const power = switchNumber('staminaPerAds');
    // The answer may come after this screen is gone. The stamina is given in any case, while
    // moving on needs a view that still exists.
    const reward = () => {
      givePower(power);
      if (this.isValid) this.onBtnNextClick();
    };
    this.offer.take(reward, () => platform.shareRecord());
  }

  override onOpen() {
    const { ttData } = this.data.vo;
    console.log(ttData);
    // The aim line lies inside the frame, so an empty tip hides both.
    this.aimFrame.active = ttData.tt_tipText !== '';
    this.lblAim.text = ttData.tt_tipText;
    this.levelText.text = ttData.tt_levelText;
    this.sharePowerLabel.text = `+${switchNumber('staminaPerAds')}`;
    // Without a recorded picture the sprite stays empty, and the clapper board in the same frame
    // is what shows.
    this.screenShotPicture.picture = recorded.screenShotPicture ?? null;
    console.log('当前模式', this.gameData.getGameMode());
    this.btnHome.active = this.gameData.getGameMode() === 0;
    if (Platform.instance.getIsByteDance()) this.showShare();
  }

  /** Shows the share button at once, and the next button after the delay that the server sets. */
  private showShare() {
    this.share.active = true;
    // Raises the group from -320 to -270 to make room for `btnClose` at -396.
    this.share.y = SHARE + 50;
    this.btnShareNext.active = false;
    // With "Shareswitch" at 3 the next button comes after 3 s; with 0 it is there at once and no
    // timer starts.
    const wait = switchNumber('Shareswitch');
    this.btnClose.active = !wait;
    if (wait) this.after(wait, () => void (this.btnClose.active = true));
    Platform.instance.record(false);
  }

  onBtnHomeClick() {
    this.click();
    stage.load(Manager.Res.resPath.StartScene);
  }
}

const HEIGHT = 930;
const SHARE = -320;

const levelText = node('levelText', { y: 362 }, part(RichText, { size: 42, align: 'center' }));

/** Recordings come upside down. */
const screenShotPicture = node('screenShotPicture', { width: 226, height: 402, scaleY: -1 }, part(Sprite));
const screenshot = shape(
  'screenShot',
  { y: 120, angle: -2, width: 250, height: 430 },
  { fill: sky, line: ink, radius: 30 },
  picture('_film', 'clapper-board', { width: 120, height: 120 }),
  screenShotPicture,
);

const small = part(RichText, { size: 34, align: 'center' });
/**
 * A room of 500 leaves 20 on either side of the frame, which is 540 wide.
 */
const lblAim = node('lblAim', {}, small, part(Shrinks, { room: 500 }));
const aimFrame = shape(
  'js_tx_wb',
  { y: -150, width: 540, height: 68 },
  { fill: white, line: ink, lineWidth: 4, radius: 30 },
  lblAim,
);

const sharePowerLabel = label('sharePowerLabel', '', { x: 18 }, { size: 34 });
const btnShare = pressable(
  'btnShare',
  { width: 400, height: 112 },
  { fill: sun },
  picture('_fire', 'fire', { x: -134, width: 64, height: 64 }),
  label('label', '上热门', { x: 30 }, { size: 50 }, part(Shrinks, { room: 240 })),
  shape(
    'sharePower',
    { x: 160, y: 52, width: 124, height: 56 },
    { fill: white, line: ink, lineWidth: 5, radius: 28 },
    picture('_bolt', 'high-voltage', { x: -32, width: 36, height: 36 }),
    sharePowerLabel,
  ),
);
/**
 * Its place is relative to the share group: once that is raised to -270, the button lies at y -270
 * + 262 = -8, by the right edge of the screenshot.
 */
const planeShareBtn = roundButton('planeShareBtn', pic('megaphone'), { x: 138, y: 262 });
const share = node('Share', { y: SHARE, active: false }, btnShare, planeShareBtn);

const next = { width: 360, height: 100 };
/**
 * Spans -380 to -280 and so overlaps the raised share button, which spans -326 to -214. That is
 * why `showShare` hides it and uses `btnClose` further down.
 */
const btnShareNext = mainPill('btnShareNext', '下一关', { ...next, y: -330 });
const btnClose = pill('btnClose', '下一关', { ...next, y: -396, height: 84, active: false }, { size: 38 });
const btnHome = roundButton('btnHome', pic('house'), { x: -284, y: HEIGHT / 2 - 10 });

export default new Prefab(
  node(
    'UIResultView_tt',
    {},
    part(UIResultView_ttView, {
      buttonSound: sound('click'),
      levelText,
      screenShotPicture,
      lblAim,
      aimFrame,
      share,
      btnShare,
      planeShareBtn,
      sharePowerLabel,
      btnShareNext,
      btnClose,
      btnHome,
    }),
    part(InputBlocker),
    panel('成功通关', { height: HEIGHT }, levelText, screenshot, aimFrame, share, btnShareNext, btnClose, btnHome),
  ),
);
