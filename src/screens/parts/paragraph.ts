import { Component, type Fields, Label, label, type Place, part } from '#engine';

const SMALLEST = 24;

/** Takes smaller letters when its text needs more lines than there is room for. */
class FitsLines extends Component {
  private size = 0;
  private fitted = '';

  lateUpdate() {
    const text = this.node.get(Label)!;
    if (text.text === this.fitted) return;
    this.fitted = text.text;
    this.size ||= text.size;
    text.size = this.size;
    while (text.size > SMALLEST && text.brokenLines().length * text.lineHeight > this.node.height) text.size -= 2;
  }
}

/** A text of several lines that stays within its width and height. */
export const paragraph = (name: string, text: string, place: Place, look: Fields<Label> = {}) =>
  label(name, text, place, { wraps: true, ...look }, part(FitsLines));
