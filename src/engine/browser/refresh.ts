import { loop, runFrame } from '../time/loop';
import { drawChanges } from './drawing/draw';

const STEP = 1000 / 60;
/** The most frames in one refresh of the screen; time beyond that is dropped and the game runs slower. */
const MOST = 6;

let last = 0;
/** Time that no frame has used yet. Half a frame ahead, so that a 60 Hz screen gets exactly one a refresh. */
let owed = STEP / 2;
let due = 0;
let isStopped = false;

/** How many frames this refresh needs. */
function count(now: number) {
  if (loop.paused) {
    last = 0;
    due = 0;
    return;
  }
  // after a pause one frame: the time away is not made up for
  owed = last ? owed + now - last : STEP * 1.5;
  last = now;
  due = Math.floor(owed / STEP + 1e-6);
  owed -= due * STEP;
  due = Math.min(due, MOST);
}

function frame() {
  if (due <= 0 || loop.paused) return;
  due--;
  runFrame();
}

/** The browser empties its promise queue after each callback, so what a frame has settled is through before the next. */
export function startRefresh() {
  if (isStopped) return;
  requestAnimationFrame(now => {
    count(now);
    frame();
  });
  for (let i = 1; i < MOST; i++) requestAnimationFrame(frame);
  requestAnimationFrame(() => {
    startRefresh();
    drawChanges();
  });
}

/** Stops the game permanently; its last picture stays. */
export function stopRefresh() {
  isStopped = true;
}

/** The next refresh runs one frame, however long ago the last one was. */
export function forgetTimeAway() {
  last = 0;
}
