import { onReset } from '../reset';
import { runTouches } from '../touch/touches';
import type { Component } from '../tree/component';
import { endFrame, isRunning, runLateUpdates, runStarts, runUpdates, startedCount } from '../tree/life';
import { enterScene, leaveScene } from '../tree/stage';
import { runSchedules } from './schedules';
import { FRAME, time } from './time';
import { runTweens } from './tween';

/** The steps of a frame that other parts of the engine fill in, in this order among the others. */
const places = ['animate', 'physics', 'layout', 'overlap', 'end'] as const;
type Place = (typeof places)[number];
type Work = (seconds: number) => void;
const work: Record<Place, Work[]> = { animate: [], physics: [], layout: [], overlap: [], end: [] };

/** Registers a piece of the engine to run in every frame, in the given phase; layouts also before a picture, with 0 s. */
export function everyFrame(place: Place, run: Work) {
  work[place].push(run);
}

/**
 * Tracks the enabled components of a kind. In every frame each one is stepped, in the given phase
 * and in the order in which they were enabled. While it is paused, only its layout goes on.
 */
export function everyFrameEach<C extends Component>(place: Place, step: (component: C) => void): Set<C> {
  const all = new Set<C>();
  everyFrame(place, () => {
    for (const component of [...all]) {
      if (isRunning(component) && (place === 'layout' || !component.node.life.waits)) step(component);
    }
  });
  onReset(() => all.clear());
  return all;
}

function runPlace(place: Place, seconds = FRAME) {
  for (const run of work[place]) run(seconds);
}

/** One step of the game, always 1/60 s. */
export function runFrame() {
  // nodes destroyed between frames, as after a video, are removed before anything new comes
  endFrame();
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

/**
 * Before a picture: whoever has come since the frame's start would be seen unfinished. No time passes, and what they
 * begin counts from the next frame on, so that it takes as long however often the game is drawn.
 */
export function finishNewcomers() {
  if (loop.paused) return;
  const known = startedCount();
  time.frame++;
  runStarts();
  if (startedCount() > known) {
    runPlace('layout', 0);
    runLateUpdates(0, known);
  }
  time.frame--;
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

onReset(() => {
  loop.resume();
  time.frame = 0;
});
