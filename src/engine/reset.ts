import { bus } from './device/bus';
import { clearCameras } from './show/camera';
import { loop } from './time/loop';
import { clearSchedules } from './time/schedules';
import { time } from './time/time';
import { clearTweens } from './time/tween';
import { clearTouches } from './touch/touches';
import { clearLife } from './tree/life';
import { stage } from './tree/stage';

const more: (() => void)[] = [];

/** A part of the engine that keeps something over the frames names here how it forgets it. */
export function onReset(forget: () => void) {
  more.push(forget);
}

/** Forgets everything that runs, as if the game had just been started. Loaded resources stay. */
export function resetEngine() {
  clearLife();
  clearSchedules();
  clearTweens();
  clearTouches();
  clearCameras();
  bus.clear();
  loop.resume();
  time.frame = 0;
  for (const forget of more) forget();
  stage.clear();
}
