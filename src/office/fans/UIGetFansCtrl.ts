import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';
import { FansData } from './FansData';

export class UIGetFansVO extends VO {
  /** The level that was just won. */
  currentLevel = 0;
}

export class UIGetFansData extends Data<UIGetFansVO> {
  NAME = 'UIGetFansData';
  _vo = new UIGetFansVO();
}

export class UIGetFansCtrl extends officeCtrl('UIGetFans', UIGetFansData) {
  take(level: number) {
    UIGetFansCtrl.data.vo.currentLevel = level;
    FansData.instance.countEggVisit();
  }
}
