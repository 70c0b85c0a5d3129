/*
 * Builds the popup that offers a difficult level for a video, and the confirmation that appears
 * when the player confirms without one. On load the view counts the opening and picks a wording,
 * which sets the label, the tick and what the tick means. Tapping the box flips the tick, and the
 * confirm button weighs tick and wording together to start the video or show the confirmation. The
 * level comes from the data that the controller filled before opening the screen.
 */
import { InputBlocker, Label, label, type Node, needs, node, Prefab, part, pic, picture, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { GameUtils } from '../../frame/GameUtils';
import type { ClickEntry } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill, pressable } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { paragraph } from '../../play/scenery/paragraph';
import { touchSound } from '../parts/click';
import { cardClose, panel } from '../parts/panel';
import { shining } from '../parts/shining';
import { btnChallenge, ChallengeView, HEIGHT, warning } from './ChallengeView';
import { UIChallengeLevelCtrl } from './UIChallengeLevelCtrl';

/** The server chooses the wording of this many openings; later ones are drawn at random. */
const PLANNED_OPENINGS = 4;

/** Stands in front of a difficult level until a video was watched for it. */
export class UIChallengeLevelView extends ChallengeView {
  btnConfirm!: Node;
  btnSwitch!: Node;
  checkIcon!: Node;
  textLabel = needs(Label);
  /** Asks once more before the level is given up. */
  confirmation!: Node;
  /**
   * Leaves by way of skip, which moves on to the next level, while btnClose runs onClose alone.
   */
  btnClose2!: Node;
  protected data = UIChallengeLevelCtrl.data;
  /** True when a tick in the box means "watch a video". */
  private isLabelNeed = true;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnConfirm, this.onConfirm],
      [this.btnSwitch, this.onSwitch],
      [this.btnClose2, this.onCloseHandle2],
      [this.btnChallenge, this.onChallenge],
    ];
  }

  override onLoadComplete() {
    this.on('adStartPlay', this.adStartPlay, this);
    this.updateView();
  }

  onCloseHandle2() {
    this.skip();
  }

  private adStartPlay() {
    this.emit('gamelog', 'BD_challenge_play');
  }

  private updateView() {
    const { instance: data } = GameData;
    // The stored count is one behind. With 0 stored this is opening 1, which reads types[0];
    // opening 5 reads types[4], which slice has cut off, so its type is random. A short list from
    // the server ends the same way.
    const opening = data.getOpenChallengeLevelTimes() + 1;
    data.setOpenChallengeLevelTimes(opening);
    const types = Platform.instance.server.getSwitchArrNumberFiled('challengeOptions').slice(0, PLANNED_OPENINGS);
    // A planned 0 is a valid type and has to survive, hence ?? and not ||.
    this.checkType(types[opening - 1] ?? GameUtils.randomNum(0, 3));
    this.emit('gamelog', 'BD_challenge_appear');
  }

  /** 0 and 1 ask for a video with a tick, 2 and 3 without; the odd ones come with the tick set. */
  private checkType(type: number) {
    this.isLabelNeed = type < 2;
    this.checkIcon.active = type % 2 === 1;
    this.textLabel.text = this.isLabelNeed ? '需要看视频挑战' : '不需要看视频挑战';
  }

  /**
   * Type 1 has tick and isLabelNeed both true, type 2 both false: they match, so a video is
   * needed. In types 0 and 3 they differ, and confirming leads to the confirmation. One tap on the
   * box reverses the answer.
   */
  private get isNeedVideo() {
    return this.checkIcon.active === this.isLabelNeed;
  }

  private onSwitch() {
    this.checkIcon.active = !this.checkIcon.active;
  }

  private onConfirm() {
    if (this.isNeedVideo) return this.lookVideo();
    this.btnClose.active = false;
    this.confirmation.active = true;
    this.showGiveUp(this.btnClose2);
  }

  private lookVideo() {
    this.emit('gamelog', 'BD_challenge_click');
    this.offer.take(() => {
      // unlock enters the level only while this view is valid, so it runs before onClose.
      this.unlock();
      this.emit('gamelog', 'BD_challenge_end');
      this.onClose();
    });
  }
}

const btnConfirm = mainPill('btnConfirm', '确定', { y: -240, width: 320, height: 110 }, {}, touchSound());
const btnClose = cardClose(HEIGHT);

const checkIcon = picture('checkIcon', 'check-mark', { x: -204, width: 40, height: 40 });
const textLabel = label('textLabel', '', { x: 26 }, { size: 36 }, part(Shrinks, { room: 380 }));
const btnSwitch = pressable(
  'btnSwitch',
  { y: -100, width: 500, height: 84 },
  {},
  touchSound(),
  shape('_box', { x: -204, width: 50, height: 50 }, { fill: white, line: ink, radius: 14 }),
  checkIcon,
  textLabel,
);

const btnClose2 = cardClose(HEIGHT, 'btnClose2');
const confirmation = node(
  'UIChallengeLevelConfirm',
  { active: false },
  panel('挑战关卡', { height: HEIGHT }, ...warning, btnClose2),
);

/**
 * Each constant handed to the view must also stand in the node tree; btnChallenge gets there
 * through warning.
 */
export default new Prefab(
  node(
    'UIChallengeLevel',
    {},
    part(UIChallengeLevelView, {
      btnConfirm,
      btnClose,
      btnSwitch,
      checkIcon,
      textLabel,
      confirmation,
      btnChallenge,
      btnClose2,
    }),
    part(InputBlocker),
    panel(
      '挑战关卡',
      { height: HEIGHT },
      shining('imgChallenge', pic('snow-capped-mountain'), { y: 175, width: 160 }),
      paragraph('lblMessage', '观看视频可以挑战 该难度关卡', { y: 10, width: 540, height: 100 }, { size: 39 }),
      btnSwitch,
      btnConfirm,
      btnClose,
    ),
    confirmation,
  ),
);
