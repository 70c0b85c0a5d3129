import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class AddDesktopIconVO extends VO {}

export class AddDesktopIconData extends Data<AddDesktopIconVO> {
  NAME = 'AddDesktopIconData';
  _vo = new AddDesktopIconVO();
}

export class AddDesktopIconCtrl extends screenCtrl('UIOppoAddDesktopIcon', AddDesktopIconData, {
  layer: eLayer.Default,
}) {}
