import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class PowerVO extends VO {}

export class PowerData extends Data<PowerVO> {
  NAME = 'PowerData';
  _vo = new PowerVO();
}

export class PowerCtrl extends screenCtrl('UITTPower', PowerData, { layer: eLayer.Default }) {}
