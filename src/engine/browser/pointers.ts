import { device } from '../device/device';
import { FINGER_STEP, fingers, turnWheel } from '../touch/touches';
import { type Point, point } from '../tree/geometry';
import { screen } from '../tree/screen';

let canvas: HTMLCanvasElement;
/** Fingers that Shift + click holds in their place until the next one there, or until the level ends. */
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

/** What Shift + click does: it lifts the pinned finger that is there, or returns a new one. */
function pin(at: Point) {
  for (const id of pinned.keys()) if (!fingers.isDown(id)) pinned.delete(id);
  for (const [id, place] of pinned) {
    if (point.distance(place, at) > REACH) continue;
    pinned.delete(id);
    fingers.up(id, place);
    return null;
  }
  pinned.set(nextPinned, at);
  return nextPinned++;
}

interface Finger {
  readonly id: number;
  at: Point;
}

/** Leads a finger straight on. iPhones before iOS 18.2 and Firefox on Android don't tell of the moves that they merge. */
function walk(finger: Finger, to: Point) {
  for (const at of point.steps(finger.at, to, FINGER_STEP)) fingers.move(finger.id, at);
  finger.at = to;
}

export function startPointers(on: HTMLCanvasElement) {
  canvas = on;
  device.hasMouse = matchMedia('(pointer: fine)').matches;
  /** The finger that each pointer leads. */
  const down = new Map<number, Finger>();
  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return;
    const at = fromPage(event);
    const id = event.shiftKey ? pin(at) : event.pointerId;
    if (id === null) return;
    // keeps the pointer's events coming outside the canvas
    canvas.setPointerCapture(event.pointerId);
    down.set(event.pointerId, { id, at });
    fingers.down(id, at);
  });
  const release = (event: PointerEvent, how: 'up' | 'lose') => {
    const finger = down.get(event.pointerId);
    if (!finger) return;
    down.delete(event.pointerId);
    if (!pinned.has(finger.id)) fingers[how](finger.id, fromPage(event));
  };
  canvas.addEventListener('pointermove', event => {
    const finger = down.get(event.pointerId);
    if (!finger) return;
    // the mouse was let go where the page doesn't see it, as over a dialog
    if (event.pointerType === 'mouse' && !(event.buttons & 1)) return release(event, 'lose');
    // with Shift a click leaves its finger there, and a drag is a drag
    const place = pinned.get(finger.id);
    if (place && point.distance(place, fromPage(event)) > REACH) pinned.delete(finger.id);
    // a browser merges moves that come quickly; the game gets each
    const all = event.getCoalescedEvents?.() ?? [];
    for (const each of all.length ? all : [event]) walk(finger, fromPage(each));
  });
  canvas.addEventListener('pointerup', event => release(event, 'up'));
  canvas.addEventListener('pointercancel', event => release(event, 'lose'));
  const wheel = (event: WheelEvent) => {
    // with Ctrl the wheel zooms the page
    if (event.ctrlKey) return;
    const distance = (event.deltaY || event.deltaX) * WHEEL_UNITS[event.deltaMode]!;
    turnWheel(fromPage(event), (distance * screen.visible.height) / canvas.clientHeight);
  };
  canvas.addEventListener('wheel', wheel, { passive: true });
  canvas.addEventListener('contextmenu', event => event.preventDefault());
}
