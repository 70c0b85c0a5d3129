/*
 * Tests the gestures that levels are built from: dragging, swiping, rubbing, tapping, holding,
 * pinching, and the shake of a node. Before each test a fresh level is made with a script, a thing
 * at the origin and a target 250 px to its right. Fingers are reported in the level's coordinates
 * and turned into world points, while callbacks push what they hear into one shared list. That
 * list, with the final positions, is what the tests compare, so the order of its entries matters.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Component, fingers, type Node, node, type Point, part, screen, stage } from '../../src/engine';
import {
  countTaps,
  type DragRules,
  draggable,
  dragWindow,
  isSwipe,
  onHold,
  onPinch,
  onRub,
  onSwipe,
  type SwipeShape,
  shake,
  slider,
} from '../../src/play/gestures';
import { glow } from '../../src/play/scenery';
import { Run } from '../run';

/**
 * Stands in for a level script: gestures ask it whether moves still count, and setting isOver
 * decides the level.
 */
class Script extends Component {
  isOver = false;
  takesMoves() {
    return !this.isOver;
  }
}

type XY = [x: number, y: number];
const xy = ({ x, y }: Point) => [x, y];

let run: Run;
let script: Script;
let root: Node;
let thing: Node;
let target: Node;
let heard: unknown[];
/**
 * Makes a callback that records a fixed word and ignores its arguments.
 */
const note = (what: unknown) => () => void heard.push(what);

beforeEach(() => {
  run = new Run();
  const size = { width: 100, height: 100 };
  const dragged = node('thing', size, node('view'));
  const things = [glow(dragged), dragged, node('target', { ...size, x: 250 })];
  root = run.show(node('level', {}, part(Script), ...things));
  script = root.get(Script)!;
  // The glow comes first among the children, so it is skipped here.
  [, thing, target] = root.children as [Node, Node, Node];
  heard = [];
});

/** Reports points of the level for one finger, and lets a frame pass. */
function finger(does: 'down' | 'move' | 'up' | 'lose', points: XY[], id = 1) {
  for (const [x, y] of points) fingers[does](id, root.toWorld({ x, y }));
  return run.frames();
}

/**
 * Reports all the moves between pressing and lifting within one frame. With a single point there
 * are no moves, which makes it a tap.
 */
async function stroke(...points: XY[]) {
  await finger('down', points.slice(0, 1));
  await finger('move', points.slice(1));
  await finger('up', points.slice(-1));
}

// biome-ignore format: a table
describe('a drag', () => {
  // Each row holds the rules, the finger's way from the origin and where the thing ends. With
  // "drop", a step out of range is skipped but the finger's place is remembered: from 60, the step
  // to 150 is dropped, and the next one to 180 adds 30, giving 90. Going back from 200 to 150
  // moves nothing, as the finger is still outside.
  test.each<[string, DragRules, XY[], XY]>([
    ['waits at the edge of the stage', {}, [[0, 600]], [0, 420]],
    ['is under the finger again when that is back', {}, [[500, 600], [40, 30]], [40, 30]],
    ['stops at a clamped bound', { x: [0, 100] }, [[150, 20]], [100, 20]],
    ['drops a whole move beyond a bound', { x: [0, 100], edge: 'drop' }, [[60, 0], [150, 20]], [60, 0]],
    ['takes small steps after a dropped one', { x: [0, 100], edge: 'drop' }, [[60, 0], [150, 0], [180, 0]], [90, 0]],
    ['does not leave a bound before the finger', { x: [0, 100], edge: 'drop' }, [[60, 0], [200, 0], [150, 0]], [60, 0]],
    ['keeps to its axis', { axis: 'y' }, [[80, 50]], [0, 50]],
  ])('%s', async (_name, rules, way, end) => {
    draggable(script, thing, { home: false, ...rules });
    await stroke([0, 0], ...way);
    expect(xy(thing)).toEqual(end);
  });

  test('is in front until it is home after a miss, and ends with a hit', async () => {
    // Letting go at 100 leaves 150 px to the target and is a miss; at 160 only 90 px remain, which
    // counts as a hit.
    draggable(script, thing, { target, home: 0.2, miss: (_, drag) => heard.push(drag.wasTap), returned: note('home'), hit: note('hit') });
    await stroke([0, 0], [100, 0]);
    expect(root.drawn.at(-1)).toBe(thing);
    await run.seconds(0.25);
    expect(xy(thing)).toEqual([0, 0]);
    expect(root.drawn.at(-1)).toEqual(target);
    // Pressing without moving is a miss too, but is reported as a tap.
    await stroke([0, 0]);
    await run.seconds(0.25);
    await stroke([0, 0], [160, 0]);
    // After the hit the thing no longer follows, so this stroke adds nothing to the list.
    await stroke([160, 0], [0, 0]);
    expect(heard).toEqual([false, 'home', true, 'home', 'hit']);
    expect(xy(thing)).toEqual([160, 0]);
  });

  test('glows while letting go would count', async () => {
    draggable(script, thing, { target });
    await finger('down', [[0, 0]]);
    // At 200 the target is 50 px away and the glow is lit; at 100 it is out of reach; lifting puts
    // the glow out even though the place is right.
    for (const [does, x] of [['move', 200], ['move', 100], ['move', 200], ['up', 200]] as const) {
      await finger(does, [[x, 0]]);
      await run.seconds(0.2);
      heard.push(root.child('thing glow')!.opacity);
    }
    expect(heard).toEqual([255, 0, 255, 0]);
  });

  test('that is judged early hits once, strictly within its distance', async () => {
    draggable(script, thing, { target, within: 70, early: true, hit: note('hit'), miss: note('miss') });
    // With the target at 250, x 180 is exactly 70 away and does not count, while 181 does. The
    // drag ends there, so neither the move to 200 nor a miss follows.
    await stroke([0, 0], [180, 0], [181, 0], [200, 0]);
    expect(heard).toEqual(['hit']);
    expect(xy(thing)).toEqual([181, 0]);
  });

  test.each([[true, ['miss']], [false, []]])('judges a cancelled touch: %s', async (hearsCancel, expected) => {
    draggable(script, thing, { hearsCancel, miss: note('miss') });
    await finger('down', [[0, 0]]);
    await finger('lose', [[0, 0]]);
    expect(heard).toEqual(expected);
  });

  test('ignores a second finger, a second thing and a decided level', async () => {
    for (const each of [thing, target]) draggable(script, each, { oneAtATime: true, miss: note('miss') });
    // Finger 2 takes the thing first. Finger 1 then tries the same thing and after that the
    // target, and both are refused.
    await finger('down', [[0, 0]], 2);
    await finger('move', [[0, 40]], 2);
    await stroke([10, 40], [90, 40]);
    await stroke([250, 0], [250, 90]);
    script.isOver = true;
    // The level is decided in the middle of the drag: the thing stays at 40, nothing is judged,
    // and its place in the drawing order is given back.
    await finger('move', [[0, 90]], 2);
    await finger('up', [[0, 90]], 2);
    expect(xy(thing)).toEqual([0, 40]);
    expect(xy(target)).toEqual([250, 0]);
    expect(heard).toEqual([]);
    expect(thing.zIndex).toBe(0);
  });

  test('follows the finger in a scaled parent, and by a handle', async () => {
    root.scale = 0.5;
    slider(script, target, { handle: thing, axis: 'x', range: [0, 400] });
    // The way is measured in the parent's units despite the scale: 100 along x takes the target
    // from 250 to 350, and the 40 along y are ignored by the axis.
    await stroke([0, 0], [100, 40]);
    expect(xy(target)).toEqual([350, 0]);
  });

  test('of a window leaves the view still, also on the way home', async () => {
    const view = thing.child('view')!;
    const place = view.toWorld();
    dragWindow(script, thing, view, { home: 0.3 });
    await stroke([0, 0], [120, -80]);
    await run.seconds(0.1);
    // The view is a child of the window, so it has to be moved against the window at each step. It
    // is checked a third of the way through the slide home and again after it.
    expect(view.toWorld().x).toBeCloseTo(place.x);
    await run.seconds(0.3);
    expect(xy(thing)).toEqual([0, 0]);
    expect(view.toWorld().y).toBeCloseTo(place.y);
  });

  test('comes back onto a screen that has become narrower', async () => {
    const resize = (width: number) => {
      screen.resize({ width, height: 1334 });
      stage.fit();
      return run.frames(2);
    };
    await resize(2400);
    draggable(script, thing, { home: false });
    await stroke([0, 0], [900, 50]);
    expect(thing.x).toBe(900);
    await resize(750);
    // The thing was left at 900, beyond the new half width of 375, and is brought back to 60 px
    // inside that edge.
    expect(xy(thing)).toEqual([315, 50]);
  });
});

// biome-ignore format: a table
test.each<[SwipeShape, XY, boolean]>([
  [{ way: 'down' }, [0, -50], false],
  [{ way: 'down' }, [0, -51], true],
  [{ way: 'down' }, [0, 80], false],
  [{ way: 'up' }, [40, 40], true],
  [{ way: 'right', sideways: 'less' }, [40, 40], false],
  [{ way: 'horizontal', sideways: 'any' }, [-51, 300], true],
  [{ way: 'vertical', min: 140, sideways: 120 }, [121, -200], false],
  [{ way: 'any' }, [-40, 40], true],
])('a swipe %o by %o counts: %s', (shape, [x, y], counts) => {
  // Without a minimum of its own, a swipe of 50 is too short and one of 51 counts. The diagonal of
  // 40 by 40 is about 57 long and counts as "up", unless the sideways part has to be smaller than
  // the main one.
  expect(isSwipe({ start: { x: 0, y: 0 }, point: { x, y } }, shape)).toBe(counts);
});

test('an early swipe hits once for each touch, and a tap misses', async () => {
  onSwipe(script, thing, { way: 'up', early: true, hit: note('hit'), miss: note('miss') });
  // The hit falls during the move, and neither going on to 90 nor returning to the start changes
  // the verdict.
  await stroke([0, 0], [0, 60], [0, 90], [0, 0]);
  await stroke([0, 0]);
  expect(heard).toEqual(['hit', 'miss']);
});

test('rubbing adds up over several touches', async () => {
  onRub(script, thing, { distance: 100, progress: share => heard.push(share), done: note('done') });
  // Going back counts as well: 30 there and 30 back give 0.3 and 0.6. The 45 of the next touch
  // would make 1.05, which is reported as 1, and after "done" nothing more is heard.
  await stroke([0, 0], [30, 0], [0, 0]);
  await stroke([0, 0], [0, 45], [0, 0]);
  expect(heard).toEqual([0.3, 0.6, 1, 'done']);
});

test('taps are counted outside the lock, and forgotten after a pause', async () => {
  countTaps(script, thing, { times: 3, lock: 0.3, patience: 1, each: count => heard.push(count), done: note('done') });
  // The second tap comes 0.1 s after the first and falls into the lock. The third counts as 2,
  // then 1.1 s of rest exceed the patience and the count starts again at 1. The tap after "done"
  // is ignored.
  for (const pause of [0.1, 0.3, 1.1, 0.4, 0.4, 0.4, 0]) {
    await run.tap(thing);
    await run.seconds(pause);
  }
  expect(heard).toEqual([1, 2, 1, 2, 3, 'done']);
});

test('a hold needs its whole time in one touch', async () => {
  onHold(script, thing, { seconds: 1, done: note('done'), miss: note('miss') });
  // Two holds of 0.9 s do not add up, and the fourth hold is silent because the third has already
  // succeeded.
  for (const seconds of [0.9, 0.9, 1.1, 1.1]) {
    await finger('down', [[0, 0]]);
    await run.seconds(seconds);
    await finger('up', [[0, 0]]);
  }
  expect(heard).toEqual(['miss', 'miss', 'done']);
});

test('a pinch takes two fingers, and measures from where they began', async () => {
  onPinch(script, thing, { move: ({ spread }) => heard.push(spread), end: ({ scale }) => heard.push(`×${scale}`) });
  // One finger alone must report nothing.
  await stroke([0, 0], [30, 0]);
  await finger('down', [[-20, 0]], 1);
  await finger('down', [[20, 0]], 2);
  // The fingers begin 40 apart. Moving one makes the distance 70, a spread of 30; moving the other
  // makes it 120, a spread of 80 and a scale of 3. The end is reported once, not for each finger.
  await finger('move', [[50, 0]], 2);
  await finger('move', [[-70, 0]], 1);
  await finger('up', [[50, 0]], 2);
  await finger('up', [[-70, 0]], 1);
  expect(heard).toEqual([30, 80, '×3']);
});

test('a node that is shaken again meanwhile ends where it began', async () => {
  shake(target);
  await run.frames(3);
  expect(target.x).not.toBe(250);
  // The second shake starts while the node is displaced, so it must not take that place for the
  // one to return to.
  shake(target);
  await run.seconds(0.5);
  expect(target.x).toBe(250);
});
