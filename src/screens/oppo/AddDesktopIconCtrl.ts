/*
 * Sets up the desktop shortcut button as a screen of its own on the default layer, with data that
 * holds no state yet.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class AddDesktopIconVO extends VO {}

export class AddDesktopIconData extends Data<AddDesktopIconVO> {
  override NAME = 'AddDesktopIconData';
  override _vo = new AddDesktopIconVO();
}

export class AddDesktopIconCtrl extends screenCtrl('UIOppoAddDesktopIcon', AddDesktopIconData, {
  layer: eLayer.Default,
}) {}
