import { Component, type Fields, Label, label, type Place, part } from '#engine';

const SMALLEST = 22;

/** Takes smaller letters when its text needs more lines than there is room for, or has too long a word. */
class FitsLines extends Component {
  private size = 0;
  private fitted = '';

  /** Words that appear in the middle of a frame would show one frame of letters too large. */
  override onLoad() {
    this.lateUpdate();
  }

  override lateUpdate() {
    const text = this.node.get(Label)!;
    if (text.text === this.fitted) return;
    this.fitted = text.text;
    this.size ||= text.size;
    text.size = this.size;
    while (text.size > SMALLEST && !this.fits(text)) text.size -= 2;
  }

  private fits(text: Label) {
    const lines = text.brokenLines();
    const { width, height } = this.node;
    return lines.length * text.lineHeight <= height && text.widthOf(...lines) <= width;
  }
}

/** A text of several lines that stays within its width and height. */
export const paragraph = (name: string, text: string, place: Place, look: Fields<Label> = {}) =>
  label(name, text, place, { wraps: true, ...look }, part(FitsLines));
