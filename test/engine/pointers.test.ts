/*
 * Sends browser pointer events to a canvas and checks which moves reach the game's fingers.
 * Browsers differ in how much they tell of a quick move: where the way between is missing it is
 * filled in along a straight line, and where it is told it is kept.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fingers, type Point, screen } from '../../src/engine';
import { startPointers, toPage } from '../../src/engine/browser/pointers';
import { Run } from '../run';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** What a browser tells of a finger, with the moves that it has merged into one. */
function report(kind: string, at: Point, merged?: Point[]): Event {
  const { x: clientX, y: clientY } = toPage(at);
  // The merged events are built without a list of their own, which ends the recursion.
  const told = merged && { getCoalescedEvents: () => merged.map(point => report(kind, point)) };
  return Object.assign(new Event(kind), { pointerId: 1, button: 0, clientX, clientY, ...told });
}

const end = { x: 145, y: 100 };
/**
 * The 45 px are split into five steps of 9.
 */
const straight = [109, 118, 127, 136, 145].map(x => ({ x, y: 100 }));
const curve = [103, 105, 105, 103, 100].map((y, i) => ({ x: straight[i]!.x, y }));

test.each<[browser: string, merged: Point[] | undefined, way: Point[]]>([
  ['iPhones before iOS 18.2, which do not tell how it went', undefined, straight],
  ['Firefox on Android, which names only the end', [end], straight],
  ['Chrome, which names all moves', curve, curve],
])('a finger that is seen 45 px further on has been in between: %s', (_browser, merged, way) => {
  new Run();
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  const canvas = Object.assign(new EventTarget(), {
    getBoundingClientRect: () => ({ left: 0, top: 0, ...screen.visible }),
    setPointerCapture() {},
  });
  startPointers(canvas as unknown as HTMLCanvasElement);
  const move = vi.spyOn(fingers, 'move');
  canvas.dispatchEvent(report('pointerdown', { x: 100, y: 100 }));
  canvas.dispatchEvent(report('pointermove', end, merged));
  // Rounded, because the points have been turned into page places and back.
  expect(move.mock.calls.map(([, { x, y }]) => ({ x: Math.round(x), y: Math.round(y) }))).toEqual(way);
});
