/*
 * Ties the level grid's view to the default layer. Its data class adds no state, because the view
 * reads levels and progress from `GameData`.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UILevelSelectVO extends VO {}

export class UILevelSelectData extends Data<UILevelSelectVO> {
  override NAME = 'UILevelSelectData';
  override _vo = new UILevelSelectVO();
}

export class UILevelSelectCtrl extends screenCtrl('UILevelSelectView', UILevelSelectData, { layer: eLayer.Default }) {}
