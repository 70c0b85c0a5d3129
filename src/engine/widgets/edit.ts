import { Label } from '../show/label';
import type { Touch } from '../touch/handlers';
import { Touchable } from '../touch/touchable';
import type { Node } from '../tree/node';

/** The source of the player's typing; a headless test sets the text itself. */
export interface Keyboard {
  open(box: EditBox): void;
  close(box: EditBox): void;
}

let keyboard: Keyboard | null = null;
export const useKeyboard = (other: Keyboard | null) => void (keyboard = other);

/** A line of text that the player can write after a tap on it. */
export class EditBox extends Touchable {
  /** The label that shows the text, or the placeholder in a pale colour. */
  words!: Node;
  placeholder = '';
  private value = '';

  get text(): string {
    return this.value;
  }
  set text(text: string) {
    this.value = text;
    if (this.life.loaded) this.show();
  }

  override onLoad() {
    this.show();
  }
  override onDisable() {
    keyboard?.close(this);
  }

  override touched(touch: Touch) {
    if (touch.phase === 'end' && this.enabled) keyboard?.open(this);
  }

  private show() {
    this.words.get(Label)!.text = this.value || this.placeholder;
    this.words.opacity = this.value ? 255 : 110;
  }
}
