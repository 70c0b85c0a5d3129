import { cameraOf, viewOf } from '../show/camera';
import { FONT, Label } from '../show/label';
import { box, matrix } from '../tree/geometry';
import { screen } from '../tree/screen';
import { type EditBox, type Keyboard, useKeyboard } from '../widgets/edit';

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
    field.onkeydown = event => event.key === 'Enter' && field.blur();
    document.body.append(field);
    this.field = field;
    this.box = edited;
    edited.words.active = false;
    field.focus();
  }

  close(edited: EditBox) {
    if (this.box !== edited) return;
    const { field } = this;
    this.field = this.box = null;
    edited.words.active = true;
    field?.remove();
  }

  private place(field: HTMLInputElement, { node, words }: EditBox) {
    const page = document.querySelector('canvas')!.getBoundingClientRect();
    const scale = page.width / screen.visible.width;
    const view = viewOf(cameraOf(node));
    const seen = box.around(box.corners(node.plainBox()).map(corner => matrix.apply(view, corner)));
    const px = (length: number) => `${length * scale}px`;
    Object.assign(field.style, {
      position: 'fixed',
      boxSizing: 'border-box',
      left: `${page.left + seen.x * scale}px`,
      top: `${page.top + (screen.visible.height - seen.y - seen.height) * scale}px`,
      width: px(seen.width),
      height: px(seen.height),
      padding: `0 ${px(20)}`,
      border: 'none',
      outline: 'none',
      background: 'transparent',
      color: words.color,
      font: `${px(words.get(Label)?.size ?? 42)} ${FONT}`,
      textAlign: words.get(Label)?.align ?? 'center',
    });
  }
}

/** Lets the player write with the device's keyboard. */
export function startKeyboard() {
  useKeyboard(new PageKeyboard());
}
