/*
 * Builds the popup about one game mode and its behaviour: a poster with two faces, of which one
 * shows at a time. On opening, the view takes the mode from the controller's shared data, looks up
 * its row and picks the face by whether the mode is open. An open mode is entered straight away, a
 * locked one after a video. Closing instead takes the opener's callback out of the shared data and
 * runs it.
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
  pic,
  picture,
  RichText,
  shape,
  stage,
} from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { clickLock } from '../../frame/Decorator';
import { Shrinks } from '../../frame/fit/Shrinks';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill } from '../../play/scenery/buttons';
import { ink, sky, white } from '../../play/scenery/palette';
import { enterMode } from '../modes/enterMode';
import { GameModeDisplay } from '../modes/GameModeDisplay';
import { click } from '../parts/click';
import { confetti, throwConfetti } from '../parts/confetti';
import { inPlace } from '../parts/ground';
import { card, cardClose, ribbon } from '../parts/panel';
import { rays } from '../parts/shining';
import { watchVideo } from '../parts/video';
import { UIGameModeUnlockTipsCtrl } from './UIGameModeUnlockTipsCtrl';

/** Shows a mode that has just opened, or tells what opens a locked one. */
export class UIGameModeUnlockTipsView extends View {
  btnClose!: Node;
  /** The mode's poster. */
  gameModeDisplay = needs(GameModeDisplay);
  /** The face of an open mode. */
  unlocked!: Node;
  lblUnlockDesc = needs(Label);
  btnGo!: Node;
  confetti!: Node;
  /** The face of a locked one. */
  locked!: Node;
  lblDesc = needs(RichText);
  btnVideo!: Node;
  /**
   * The controller's own data object, so the mode and callback stored there just before opening
   * are what this view reads.
   */
  private data = UIGameModeUnlockTipsCtrl.data;
  private gameData = GameData.instance;
  private gameMode = 0;
  private gameModeName = '';

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onBtnCloseClick],
      [this.btnGo, this.onBtnGoClick],
      [this.btnVideo, this.onBtnVideo],
    ];
  }

  override onOpen() {
    this.gameMode = this.data.getGameMode();
    const row = this.gameData.modeCfgByGameID.get(this.gameMode);
    // closing still runs the opener's callback
    if (!row) return void this.onClose();
    this.gameModeName = row.Desc;
    this.updateView(row.UnlockLevel);
    Platform.instance.showBannerAd();
  }

  override onOpenCallBack() {
    // Relies on updateView having set the faces: a locked mode gets no confetti.
    if (this.unlocked.active) throwConfetti(this.confetti);
  }

  private updateView(unlockLevel: number) {
    const isUnlocked = this.gameData.getGameModeIsUnlock(this.gameMode);
    this.unlocked.active = isUnlocked;
    this.locked.active = !isUnlocked;
    this.gameModeDisplay.setGameMode(this.gameMode);
    // Fills just the text of the face that shows; the hidden one keeps its old text.
    isUnlocked ? this._updateLblUnlockDesc() : this._updateLblLockDesc(unlockLevel);
  }

  private _updateLblLockDesc(unlockLevel: number) {
    this.lblDesc.text = formatStr(
      '<color=#493222>通过主模式第</color><color=#fc3f63>%d</color><br/><color=#493222>关后解锁该主题！</color>',
      unlockLevel,
    );
  }

  private _updateLblUnlockDesc() {
    this.lblUnlockDesc.text = this.gameModeName;
  }

  onBtnCloseClick() {
    click();
    // after the last level of a mode there is no next one to go on with
    if (this.gameData.getIsLevelMax()) stage.load(Manager.Res.resPath.StartScene);
    else this.onClose();
  }

  onBtnGoClick() {
    click();
    this.enterGameMode();
  }

  @clickLock(1)
  onBtnVideo() {
    // Taken out before the video starts, because the reward runs later, when this view may be
    // gone.
    const { gameMode, gameData } = this;
    click();
    this.emit('gamelog', `ThemeUnlock_ADS_click_${gameMode}`);
    const reward = () => {
      gameData.setGameModeUnlockByVideo(gameMode, 1);
      // If the view was destroyed during the video, the player is not pulled into the mode, but
      // the unlock above is stored all the same.
      if (this.isValid) this.enterGameMode();
      this.emit('gamelog', `ThemeUnlock_ADS_end_${gameMode}`);
      gameData.updateCurUnlockGameModeIndex();
    };
    watchVideo(reward);
  }

  private enterGameMode() {
    // Resets the new mode to 0, as onClose does, so that it is cleared whether the player goes in
    // or closes the popup.
    this.gameData.setNewGameMode(0);
    this.emit('gamelog', `ThemeUnlock_level_${this.gameMode}`);
    enterMode(this.gameMode);
  }

  override onClose() {
    const { vo } = this.data;
    const { closeFunc } = vo;
    // Cleared before the call below, so the callback cannot run twice. If it opens this popup
    // again with another callback, that one is not wiped either.
    vo.closeFunc = undefined;
    this.gameData.setNewGameMode(0);
    this.emit('gamemode-tipsclose');
    closeFunc?.();
    Platform.instance.hideBannerAd();
    return super.onClose();
  }
}

/**
 * Shared by the card, the close button, the ribbons and the confetti, which starts at 780 / 2 =
 * 390. The poster, texts and main buttons have fixed places and do not follow a change.
 */
const HEIGHT = 780;
const face = picture('imgMode', 'puzzle-piece', { y: 32, width: 196, height: 196 });
/**
 * The picture is both a child and the img of GameModeDisplay. The sky behind it spans y -80 to
 * 144, which leaves the title at -122 below it.
 */
const gameModeDisplay = shape(
  'ImgGameMode',
  { y: 130, angle: 3, width: 296, height: 330 },
  { fill: white, line: ink, radius: 36 },
  part(GameModeDisplay, { img: face }),
  shape('_sky', { y: 32, width: 246, height: 224 }, { fill: sky, radius: 22 }),
  face,
  label('lblGameModeTitle', '', { y: -122 }, { size: 38 }, part(Shrinks, { room: 246 })),
);
const btnClose = cardClose(HEIGHT);
/**
 * One place for both main buttons, which works because their faces never show together.
 */
const button = { y: -270, width: 380, height: 116 };

const lblUnlockDesc = label('lblUnlockDesc', '', { y: -125 }, { size: 58 }, part(Shrinks, { room: 540 }));
const btnGo = mainPill('btnGo', '去体验', button);
const unlocked = node('Unlock', {}, ribbon('新主题解锁', HEIGHT, 'lblUnlockTitle'), lblUnlockDesc, btnGo);
const paper = confetti('confetti', { y: HEIGHT / 2, width: 560 });

/**
 * The hint for a locked mode has colour tags and a line break in it, so it needs RichText instead
 * of a plain label.
 */
const text = part(RichText, { size: 40, align: 'center' });
const lblDesc = node('lblDesc', { y: -120 }, text, part(Shrinks, { room: 550 }));
const btnVideo = mainPill('btnVideo', '马上解锁', button, { icon: pic('clapper-board') });
const locked = node(
  'Lock',
  {},
  ribbon('主题已锁定', HEIGHT, 'lblLockTitle'),
  picture('_padlock', 'locked', { x: 136, y: 246, angle: 8, width: 112, height: 112 }),
  lblDesc,
  btnVideo,
);

export default new Prefab(
  node(
    'UIGameModeUnlockTips',
    {},
    part(UIGameModeUnlockTipsView, {
      btnClose,
      gameModeDisplay,
      unlocked,
      lblUnlockDesc,
      btnGo,
      confetti: paper,
      locked,
      lblDesc,
      btnVideo,
    }),
    part(InputBlocker),
    card({ height: HEIGHT }, rays({ y: 130 }, 520), gameModeDisplay),
    unlocked,
    locked,
    btnClose,
    inPlace(paper),
  ),
);
