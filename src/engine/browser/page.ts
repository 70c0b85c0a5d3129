import { device } from '../device/device';
import { screen } from '../tree/screen';
import { stage } from '../tree/stage';
import { forgetTimeAway } from './refresh';

/** A wide window shows the game in its middle: it is made for phones and tablets held upright. */
const WIDEST = 3 / 4;

/** A window that moves to another monitor keeps its size, but may have more pixels there. */
function watchDensity(onChange: () => void) {
  const onMove = () => {
    onChange();
    watchDensity(onChange);
  };
  matchMedia(`(resolution: ${devicePixelRatio}dppx)`).addEventListener('change', onMove, { once: true });
}

/** Puts a canvas into the page that fills its place and tells the game of every change of size. */
export function openCanvas(place: HTMLElement): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  place.append(canvas);
  const resize = () => {
    const height = place.clientHeight;
    const width = Math.min(place.clientWidth, height * WIDEST);
    if (!width || !height) return;
    Object.assign(canvas.style, { width: `${width}px`, height: `${height}px`, margin: '0 auto' });
    const density = window.devicePixelRatio;
    screen.resize({ width: Math.round(width * density), height: Math.round(height * density) });
    stage.fit();
  };
  new ResizeObserver(resize).observe(place);
  watchDensity(resize);
  resize();
  return canvas;
}

/** Tells the game when the page is hidden and shown again. */
export function watchVisibility() {
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) {
      device.hidden.send();
    } else {
      forgetTimeAway();
      device.shown.send();
    }
  });
}
