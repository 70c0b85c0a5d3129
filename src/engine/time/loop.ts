import { runTouches } from '../touch/touches';
import { endFrame, runLateUpdates, runStarts, runUpdates } from '../tree/life';
import { enterScene, leaveScene } from '../tree/stage';
import { runSchedules } from './schedules';
import { FRAME, time } from './time';
import { runTweens } from './tween';

/** The steps of a frame that other parts of the engine fill in, in this order among the others. */
const places = ['animate', 'physics', 'layout', 'overlap', 'end'] as const;
type Place = (typeof places)[number];
const work: Record<Place, (() => void)[]> = { animate: [], physics: [], layout: [], overlap: [], end: [] };

/** Has a piece of the engine run in every frame, at its place. */
export function everyFrame(place: Place, run: () => void) {
  work[place].push(run);
}

function runPlace(place: Place) {
  for (const run of work[place]) run();
}

/** One step of the game, always 1/60 s. */
export function runFrame() {
  time.frame++;
  runStarts();
  runTouches();
  runStarts();
  runUpdates(FRAME);
  runTweens();
  runPlace('animate');
  runSchedules();
  runPlace('physics');
  runPlace('layout');
  runPlace('overlap');
  runLateUpdates(FRAME);
  leaveScene();
  endFrame();
  enterScene();
  runPlace('end');
}

/** One flag, no counter: the last pause or resume counts, whoever called it. */
export const loop = {
  paused: false,
  pause() {
    loop.paused = true;
  },
  resume() {
    loop.paused = false;
  },
};
