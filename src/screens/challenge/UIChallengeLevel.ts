/*
 * Puts a difficult level behind a video, with a tick box whose wording changes between openings
 * and a second card for players who confirm without a video. The view finds its nodes in dict by
 * the names given in the prefab below, so both halves have to agree on them. Loading counts the
 * opening and sets label and tick; after that the state of the choice lives in the tick icon
 * itself and in isLabelNeed.
 */
import { InputBlocker, Label, label, node, Prefab, part, pic, picture, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { GameUtils } from '../../frame/GameUtils';
import type { ClickEntry } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill, pressable } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { touchSound } from '../parts/click';
import { cardClose, panel } from '../parts/panel';
import { paragraph } from '../parts/paragraph';
import { payEntry } from '../parts/purse';
import { shining } from '../parts/shining';
import { ChallengeView, HEIGHT, warning } from './ChallengeView';
import { UIChallengeLevelCtrl } from './UIChallengeLevelCtrl';

/** The server chooses the wording of this many openings; later ones are drawn at random. */
const PLANNED_OPENINGS = 4;

/** Stands in front of a difficult level until a video was watched for it. */
export class UIChallengeLevelView extends ChallengeView {
  protected data = UIChallengeLevelCtrl.data;
  /** True when a tick in the box means "watch a video". */
  private isLabelNeed = true;

  clickHandlers(): ClickEntry[] {
    // The second card's close button is named btnClose2 to keep it apart from the first card's,
    // since both hang in the same tree and share this dict.
    const { dict } = this;
    return [
      [dict.btnClose, this.onClose],
      [dict.btnConfirm, this.onConfirm],
      [dict.btnSwitch, this.onSwitch],
      [dict.btnClose2, this.onCloseHandle2],
      [dict.btnChallenge, this.onChallenge],
    ];
  }

  onLoadComplete() {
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
    const opening = data.getOpenChallengeLevelTimes() + 1;
    data.setOpenChallengeLevelTimes(opening);
    // Opening 3 takes the third entry, types[2]. From opening 5 on, or when the list is shorter
    // than the opening's number, the index finds nothing and the type is drawn at random.
    const types = Platform.instance.server.getSwitchArrNumberFiled('challengeOptions').slice(0, PLANNED_OPENINGS);
    this.checkType(types[opening - 1] ?? GameUtils.randomNum(0, 3));
    this.emit('gamelog', 'BD_challenge_appear');
  }

  /** 0 and 1 ask for a video with a tick, 2 and 3 without; the odd ones come with the tick set. */
  private checkType(type: number) {
    this.isLabelNeed = type < 2;
    this.dict.checkIcon!.active = type % 2 === 1;
    this.dict.textLabel!.get(Label)!.text = this.isLabelNeed ? '需要看视频挑战' : '不需要看视频挑战';
  }

  /**
   * The tick alone decides nothing. Under "video needed" a set tick asks for the video; under "no
   * video needed" a cleared one does. Type 3 starts ticked with isLabelNeed false, so it asks for
   * none until the player clears the tick.
   */
  private get isNeedVideo() {
    return this.dict.checkIcon!.active === this.isLabelNeed;
  }

  private onSwitch() {
    this.dict.checkIcon!.active = !this.dict.checkIcon!.active;
  }

  private onConfirm() {
    if (this.isNeedVideo) return this.lookVideo();
    // The first card's close button goes away, and the way out is now btnClose2, which showGiveUp
    // may hold back for two seconds.
    this.dict.btnClose!.active = false;
    this.dict.UIChallengeLevelConfirm!.active = true;
    this.showGiveUp(this.dict.btnClose2!);
  }

  private lookVideo() {
    // Returning ahead of the log keeps a repeated tap from being reported as another click.
    if (this.video.isTaken) return;
    this.emit('gamelog', 'BD_challenge_click');
    this.video.take(() => {
      this.unlock();
      payEntry();
      this.emit('gamelog', 'BD_challenge_end');
      this.onClose();
    });
  }
}

const tickBox = pressable(
  'btnSwitch',
  { y: -100, width: 500, height: 84 },
  {},
  touchSound(),
  shape('_box', { x: -204, width: 50, height: 50 }, { fill: white, line: ink, radius: 14 }),
  picture('checkIcon', 'check-mark', { x: -204, width: 40, height: 40 }),
  label('textLabel', '', { x: 26 }, { size: 36 }, part(Shrinks, { room: 380 })),
);

export default new Prefab(
  node(
    'UIChallengeLevel',
    {},
    part(UIChallengeLevelView),
    part(InputBlocker),
    panel(
      '挑战关卡',
      { height: HEIGHT },
      shining('imgChallenge', pic('snow-capped-mountain'), { y: 175, width: 160 }),
      paragraph('lblMessage', '观看视频可以挑战 该难度关卡', { y: 10, width: 540, height: 100 }, { size: 39 }),
      tickBox,
      mainPill('btnConfirm', '确定', { y: -240, width: 320, height: 110 }, {}, touchSound()),
      cardClose(HEIGHT),
    ),
    node(
      'UIChallengeLevelConfirm',
      { active: false },
      panel('挑战关卡', { height: HEIGHT }, ...warning, cardClose(HEIGHT, 'btnClose2')),
    ),
  ),
);
