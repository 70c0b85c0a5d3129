import { eUITranstorm } from '../../frame/EffectTween';
import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

interface Won {
  level: number;
  gameMode: number;
}

export class UIStoryResultVO extends VO implements Won {
  level = 0;
  gameMode = 0;
}

export class UIStoryResultData extends Data<UIStoryResultVO> {
  NAME = 'UIStoryResultData';
  _vo = new UIStoryResultVO();

  setData({ level, gameMode }: Won) {
    Object.assign(this.vo, { level, gameMode });
  }
}

/** The story behind it disappears completely. */
const opening = { layer: eLayer.Panel, effect: eUITranstorm.Scale, isMask: true, maskColor: '#ffffffff' } as const;

export class UIStoryResultCtrl extends screenCtrl('UIStoryResultView', UIStoryResultData, opening) {
  take(won: Won) {
    UIStoryResultCtrl.data.setData(won);
  }
}
