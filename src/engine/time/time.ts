/** The game's own time: it moves only with the frames. */
export const FRAME = 1 / 60;

/** Frames are counted in whole numbers, so a small allowance keeps 0.2 s at exactly 12 of them. */
export const TOLERANCE = 1e-6;

export const time = {
  /** How many frames have begun. */
  frame: 0,
  get seconds() {
    return time.frame * FRAME;
  },
};
