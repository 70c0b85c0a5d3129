import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class UILevelSelectVO extends VO {}

export class UILevelSelectData extends Data<UILevelSelectVO> {
  NAME = 'UILevelSelectData';
  _vo = new UILevelSelectVO();
}

export class UILevelSelectCtrl extends screenCtrl('UILevelSelectView', UILevelSelectData, { layer: eLayer.Default }) {}
