// ---- fixed names; the game itself never uses them

import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UITestVO extends VO {
  level = 0;
}

export class UITestData extends Data<UITestVO> {
  override NAME = 'UITestData';
  override _vo = new UITestVO();

  getLevel() {
    return this.vo.level;
  }
}

/**
 * The class body is empty because screenCtrl builds the base from the view's name, the data class
 * and the options; the level is read through UITestData.
 */
export class UITestCtrl extends screenCtrl('UITestView', UITestData, { layer: eLayer.Default, isMask: true }) {}
