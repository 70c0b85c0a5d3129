let display: (text: string) => void = () => {};

/** One line of text in front of the game. The page draws it, so it needs nothing that has to be loaded. */
export const notice = {
  text: '',
  use(other: typeof display) {
    display = other;
  },
  /** An empty text hides the line. */
  show(text: string) {
    notice.text = text;
    display(text);
  },
};
