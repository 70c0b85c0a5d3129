import { device } from '../device/device';
import { fingers, turnWheel } from '../touch/touches';
import { type Point, point } from '../tree/geometry';
import { screen } from '../tree/screen';

let canvas: HTMLCanvasElement;
/** Fingers that Shift + click holds in their place until the next Shift + click on them. */
const pinned = new Map<number, Point>();
let nextPinned = 1000;
/** Within this distance a click means the finger that is there. */
const REACH = 50;
/** Page px of a wheel's unit, by `deltaMode`: a pixel, a line, a page. */
const WHEEL_UNITS = [1, 32, 600];

/** Converts a page point to design px, y up. */
function fromPage({ clientX, clientY }: { clientX: number; clientY: number }): Point {
  const { left, top, width, height } = canvas.getBoundingClientRect();
  const { visible } = screen;
  return {
    x: ((clientX - left) / width) * visible.width,
    y: (1 - (clientY - top) / height) * visible.height,
  };
}

/** Converts a screen point to page px. */
export function toPage({ x, y }: Point): Point {
  const { left, top, width, height } = canvas.getBoundingClientRect();
  const { visible } = screen;
  return { x: left + (x / visible.width) * width, y: top + (1 - y / visible.height) * height };
}

function pin(at: Point) {
  for (const [id, place] of pinned) {
    if (point.distance(place, at) > REACH) continue;
    pinned.delete(id);
    return fingers.up(id, place);
  }
  pinned.set(nextPinned, at);
  fingers.down(nextPinned++, at);
}

export function startPointers(on: HTMLCanvasElement) {
  canvas = on;
  device.hasMouse = matchMedia('(pointer: fine)').matches;
  const down = new Set<number>();
  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return;
    const at = fromPage(event);
    if (event.shiftKey) return pin(at);
    // keeps the pointer's events coming outside the canvas
    canvas.setPointerCapture(event.pointerId);
    down.add(event.pointerId);
    fingers.down(event.pointerId, at);
  });
  canvas.addEventListener('pointermove', event => {
    if (!down.has(event.pointerId)) return;
    // a browser merges moves that come quickly; the game gets each
    const all = event.getCoalescedEvents?.() ?? [];
    for (const each of all.length ? all : [event]) fingers.move(event.pointerId, fromPage(each));
  });
  const lift = (event: PointerEvent) => {
    if (down.delete(event.pointerId)) fingers.up(event.pointerId, fromPage(event));
  };
  canvas.addEventListener('pointerup', lift);
  canvas.addEventListener('pointercancel', event => {
    if (down.delete(event.pointerId)) fingers.lose(event.pointerId, fromPage(event));
  });
  const wheel = (event: WheelEvent) => {
    // with Ctrl the wheel zooms the page
    if (event.ctrlKey) return;
    const distance = (event.deltaY || event.deltaX) * WHEEL_UNITS[event.deltaMode]!;
    turnWheel(fromPage(event), (distance * screen.visible.height) / canvas.clientHeight);
  };
  canvas.addEventListener('wheel', wheel, { passive: true });
  canvas.addEventListener('contextmenu', event => event.preventDefault());
}
