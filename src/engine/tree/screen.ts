import type { Size } from './geometry';

/** The design size; one side of it is always seen whole. */
export const DESIGN: Size = { width: 750, height: 1334 };

let resized: (() => void) | null = null;

/** The window in device pixels, and the visible area in design px. */
export const screen = {
  frame: { ...DESIGN } as Size,
  fit: 'height' as 'height' | 'width',
  get visible(): Size {
    const { frame, fit } = screen;
    return fit === 'height'
      ? { width: (DESIGN.height * frame.width) / frame.height, height: DESIGN.height }
      : { width: DESIGN.width, height: (DESIGN.width * frame.height) / frame.width };
  },
  /** One listener for the whole game; a new one replaces the old. */
  onResize(call: (() => void) | null) {
    resized = call;
  },
  resize(frame: Size) {
    screen.frame = { ...frame };
    resized?.();
  },
};
