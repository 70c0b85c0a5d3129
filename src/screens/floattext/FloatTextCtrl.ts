/*
 * Passes a notice from an event to its view. The event named by the controller's path brings the
 * notice, which goes into the shared data, and then the view opens.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export interface FloatText {
  text: string;
  /** The item that the notice is about. It is not shown. */
  itemID?: number;
}

export class FloatTextVO extends VO {
  /** The latest notice. */
  cusData?: FloatText;
}

export class FloatTextData extends Data<FloatTextVO> {
  override NAME = 'FloatTextData';
  override _vo = new FloatTextVO();
}

export class FloatTextCtrl extends screenCtrl('UIFloatText', FloatTextData, { layer: eLayer.Max }) {
  override registerEventListener() {
    this.on(this.path, this.onOpenFloatTextView, this);
  }

  onOpenFloatTextView(notice: FloatText) {
    // The view reads the text from here as it opens, so this comes before open().
    FloatTextCtrl.data.vo.cusData = notice;
    this.open();
  }
}
