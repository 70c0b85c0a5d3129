import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';
import { UIGameModeSelectData } from './UIGameModeSelectData';

export class UIGameModeSelectCtrl extends screenCtrl('UIGameModeSelect', UIGameModeSelectData, {
  layer: eLayer.Panel,
}) {}
