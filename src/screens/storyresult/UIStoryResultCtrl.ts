/*
 * Opens the story result popup for a finished level. An event on the controller's path brings the
 * level and the mode, which are stored in the shared data before the view opens, because the view
 * reads them while opening.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export interface Won {
  level: number;
  gameMode: number;
}

export class UIStoryResultVO extends VO implements Won {
  level = 0;
  gameMode = 0;
}

export class UIStoryResultData extends Data<UIStoryResultVO> {
  override NAME = 'UIStoryResultData';
  override _vo = new UIStoryResultVO();

  setData({ level, gameMode }: Won) {
    // Picks out the two fields, so nothing else on the event's object gets into the stored one.
    Object.assign(this.vo, { level, gameMode });
  }
}

/** The white mask hides the story completely. */
export class UIStoryResultCtrl extends screenCtrl(
  'UIStoryResultView',
  UIStoryResultData,
  popup(eLayer.Panel, '#ffffffff'),
) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIStoryResultView, this);
  }

  onOpenUIStoryResultView(won: Won) {
    UIStoryResultCtrl.data.setData(won);
    this.open();
  }
}
