import { onReset } from '../reset';
import { runTouches } from '../touch/touches';
import type { Component } from '../tree/component';
import { endFrame, isRunning, runLateUpdates, runStarts, runUpdates } from '../tree/life';
import { enterScene, leaveScene } from '../tree/stage';
import { runSchedules } from './schedules';
import { FRAME, time } from './time';
import { runTweens } from './tween';

/** The steps of a frame that other parts of the engine fill in, in this order among the others. */
const places = ['animate', 'physics', 'layout', 'overlap', 'end'] as const;
type Place = (typeof places)[number];
const work: Record<Place, (() => void)[]> = { animate: [], physics: [], layout: [], overlap: [], end: [] };

/** Registers a piece of the engine to run in every frame, in the given phase. */
export function everyFrame(place: Place, run: () => void) {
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

function runPlace(place: Place) {
  for (const run of work[place]) run();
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
