import { eUITranstorm } from '../../frame/view/EffectTween';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export interface Lines {
  /** The aim line; an empty text hides it. */
  tt_tipText: string;
  tt_levelText: string;
}

export class UIResultView_ttVO extends VO {
  ttData: Lines = { tt_tipText: '', tt_levelText: '' };
}

export class UIResultView_ttData extends Data<UIResultView_ttVO> {
  override NAME = 'UIResultView_ttData';
  override _vo = new UIResultView_ttVO();
}

const opening = { layer: eLayer.Panel, effect: eUITranstorm.Scale };

export class UIResultView_ttCtrl extends screenCtrl('UIResultView_tt', UIResultView_ttData, opening) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIResultView_ttView, this);
  }

  onOpenUIResultView_ttView(lines: Lines) {
    UIResultView_ttCtrl.data.vo.ttData = lines;
    this.open();
  }
}
