import { eUITranstorm } from '../../frame/view/EffectTween';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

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
