/*
 * Opens the stamina overlay on the default layer when an event named after its own path arrives;
 * its data record adds no fields of its own.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class PowerVO extends VO {}

export class PowerData extends Data<PowerVO> {
  override NAME = 'PowerData';
  override _vo = new PowerVO();
}

export class PowerCtrl extends screenCtrl('UITTPower', PowerData, { layer: eLayer.Default }) {
  override registerEventListener() {
    this.on(this.path, this.onOpenPowerView, this);
  }

  onOpenPowerView() {
    this.open();
  }
}
