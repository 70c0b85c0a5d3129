export { draw } from './drawing/draw';
export { picturesLoaded } from './drawing/pictures';
export { showCurtain } from './notices';
export { startRefresh } from './refresh';
export { startSound } from './sound';

import { startDevice } from './device';
import { startDrawing } from './drawing/draw';
import { startKeyboard } from './edit';
import { openCanvas, watchVisibility } from './page';
import { startPointers } from './pointers';

/** Gives the game a place in the page, in which it stands still and silent until `startRefresh` and `startSound`. */
export async function openPage(place: HTMLElement) {
  startDevice();
  const canvas = openCanvas(place);
  await startDrawing(canvas);
  startPointers(canvas);
  startKeyboard();
  watchVisibility();
}
