/*
 * Ties the mode selection screen to its data and puts it on the panel layer.
 */
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { UIGameModeSelectData } from './UIGameModeSelectData';

export class UIGameModeSelectCtrl extends screenCtrl('UIGameModeSelect', UIGameModeSelectData, {
  layer: eLayer.Panel,
}) {}
