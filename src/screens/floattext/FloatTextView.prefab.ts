/*
 * Builds the notice's plate and plays it. Each opening takes the text from the controller's data
 * and starts one run of tweens on the plate.
 */
import { Label, Layout, label, type Node, needs, node, Prefab, part, shape, tween } from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { ink, white } from '../../play/scenery/palette';
import { FloatTextCtrl } from './FloatTextCtrl';

/** A notice that rises and fades. It stays open, unseen, for the next one. */
export class FloatTextView extends View {
  plate!: Node;
  lblText = needs(Label);
  btnClose?: Node;

  override clickHandlers(): ClickEntry[] {
    // The prefab below passes no btnClose, so the one entry is undefined here.
    return [this.btnClose && [this.btnClose, this.onClose]];
  }

  override onOpen() {
    this.runAction();
  }

  private runAction() {
    const { plate, lblText } = this;
    lblText.text = FloatTextCtrl.data.vo.cusData!.text;
    // A notice can arrive while the last one still moves. Without this the old tween would go on
    // and fade the new text out early.
    plate.stopTweens();
    plate.position = { x: 0, y: 0 };
    // The plate is opaque after 0.2 seconds but climbs to 150 for 0.5.
    tween(plate)
      .together(
        come => come.to(0.2, { opacity: 255 }),
        rise => rise.to(0.5, { y: 150 }),
      )
      .wait(1)
      .to(0.3, { opacity: 0 });
  }
}

const lblText = label('lblText', '', {}, { size: 42 });
const plate = shape(
  'textBg',
  { opacity: 0 },
  { fill: white, line: ink, radius: 44 },
  part(Layout, { marginX: 44, marginY: 18 }),
  part(Shrinks, { room: 700 }),
  lblText,
);

export default new Prefab(node('FloatText', {}, part(FloatTextView, { plate, lblText }), plate));
