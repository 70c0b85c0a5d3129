import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class UITestVO extends VO {
  level = 0;
}

export class UITestData extends Data<UITestVO> {
  NAME = 'UITestData';
  _vo = new UITestVO();

  getLevel() {
    return this.vo.level;
  }
}

export class UITestCtrl extends screenCtrl('UITestView', UITestData, { layer: eLayer.Default, isMask: true }) {}
