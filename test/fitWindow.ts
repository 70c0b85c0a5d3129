import { type Size, screen } from '../src/engine';
import { fitScreen } from '../src/frame/fit/fitScreen';

/** Gives the game a window of another size, as when the phone is turned. */
export function fitWindow(window: Size) {
  screen.resize(window);
  fitScreen();
}
