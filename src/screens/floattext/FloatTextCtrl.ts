import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

interface FloatText {
  text: string;
  /** Of the thing that it tells of; the text is all that shows. */
  itemID?: number;
}

export class FloatTextVO extends VO {
  /** The latest notice. */
  cusData?: FloatText;
}

export class FloatTextData extends Data<FloatTextVO> {
  NAME = 'FloatTextData';
  _vo = new FloatTextVO();
}

export class FloatTextCtrl extends screenCtrl('UIFloatText', FloatTextData, { layer: eLayer.Max }) {
  take(notice: FloatText) {
    FloatTextCtrl.data.vo.cusData = notice;
  }
}
