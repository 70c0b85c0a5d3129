/*
 * Puts an HTML input over an edit box while it is being written in. Opening builds the field, and
 * each input event copies its value into the box's text. Enter only blurs the field, so ending
 * goes through the blur handler, which closes the box. At most one field is open, held together
 * with its box.
 */
import { cameraOf, viewOf } from '../show/camera';
import { Label } from '../show/label';
import { box, matrix } from '../tree/geometry';
import { type EditBox, type Keyboard, useKeyboard } from '../widgets/edit';
import { face } from './drawing/letters';
import { toPage } from './pointers';

/** A text field of the page lies over the edit box while the player writes in it. */
class PageKeyboard implements Keyboard {
  private field: HTMLInputElement | null = null;
  private box: EditBox | null = null;

  open(edited: EditBox) {
    if (this.box) this.close(this.box);
    const field = document.createElement('input');
    field.value = edited.text;
    field.placeholder = edited.placeholder;
    this.place(field, edited);
    field.oninput = () => void (edited.text = field.value);
    field.onblur = () => this.close(edited);
    field.onkeydown = ({ key }) => {
      if (key === 'Enter') field.blur();
    };
    document.body.append(field);
    this.field = field;
    this.box = edited;
    edited.words.active = false;
    field.focus();
  }

  close(edited: EditBox) {
    if (this.box !== edited) return;
    const { field } = this;
    // Cleared before the removal, since removing a focused field can fire blur and call this
    // again; that second call then ends at the check above.
    this.field = this.box = null;
    edited.words.active = true;
    field?.remove();
  }

  private place(field: HTMLInputElement, { node, words }: EditBox) {
    const view = viewOf(cameraOf(node));
    const { x, y, width, height } = box.around(box.corners(node.plainBox()).map(p => matrix.apply(view, p)));
    // Page y runs down and design y runs up, so the top left corner is at y + height.
    const corner = toPage({ x, y: y + height });
    // Page px per design px: a box 200 wide that covers 100 page px gives 0.5, and the padding of
    // 20 becomes 10px.
    const scale = (toPage({ x: x + width, y }).x - corner.x) / width;
    const px = (length: number) => `${length * scale}px`;
    const { size, font, align } = words.get(Label)!;
    Object.assign(field.style, {
      position: 'fixed',
      boxSizing: 'border-box',
      left: `${corner.x}px`,
      top: `${corner.y}px`,
      width: px(width),
      height: px(height),
      padding: `0 ${px(20)}`,
      border: 'none',
      outline: 'none',
      background: 'transparent',
      color: words.color,
      font: face({ size: size * scale, font }),
      textAlign: align,
    });
  }
}

/** Lets the player write with the device's keyboard. */
export function startKeyboard() {
  useKeyboard(new PageKeyboard());
}
