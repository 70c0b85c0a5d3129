import { device } from '../device/device';
import { onReset } from '../reset';
import { cameraFor, cameraOf, viewOf } from '../show/camera';
import { Mask } from '../show/mask';
import { loop } from '../time/loop';
import { time } from '../time/time';
import { guarded, whereIs } from '../tree/faults';
import { box, identity, type Matrix, matrix, type Point, point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { stage } from '../tree/stage';
import { callHandlers, type Finger, type Touch, type TouchPhase } from './handlers';
import { SticksOut, Touchable, TouchWatcher } from './touchable';

interface Arrival {
  id: number;
  kind: 'down' | 'move' | 'up' | 'lost';
  point: Point;
}
interface Held extends Finger {
  point: Point;
  previous: Point;
  start: Point;
  /** The nodes that took the touch, the front-most first. */
  takers: Node[];
  /** The components that stopped its start from bubbling: these, and no later ones, stop its other events too. */
  keepers: Set<Touchable>;
}

let arrived: Arrival[] = [];
let held = new Map<number, Held>();
/** Fingers that have lifted from a node hidden in the same frame: it gets its cancel in the next one. */
let lifted: Held[] = [];

/** The most px between two moves of a finger; levels are made for that. */
export const FINGER_STEP = 10;

/** Input from the page or a test. It is handled in the next frame, in the order of arrival. */
export const fingers = {
  /** Where and when the last finger lifted. */
  lastUp: null as { point: Point; second: number } | null,
  down(id: number, at: Point) {
    // taps are ignored while the game is paused
    if (!loop.paused) arrived.push({ id, kind: 'down', point: at });
  },
  move(id: number, at: Point) {
    if (!loop.paused) arrived.push({ id, kind: 'move', point: at });
  },
  up(id: number, at: Point) {
    arrived.push({ id, kind: loop.paused ? 'lost' : 'up', point: at });
  },
  isDown: (id: number) => held.has(id) || arrived.some(each => each.id === id && each.kind === 'down'),
  /** The page cancelled the touch. */
  lose(id: number, at: Point) {
    arrived.push({ id, kind: 'lost', point: at });
  },
  /** Cancels all touches, queued ones included: when the game goes to the background, and when a level ends. */
  loseAll() {
    const all = new Map([...held.values(), ...arrived].map(({ id, point }) => [id, point]));
    for (const [id, point] of all) fingers.lose(id, point);
  },
};
device.hidden.on(fingers.loseAll);

export const touchable = (node: Node) =>
  node.touchEntries.length > 0 ||
  node.components.some(c => (c instanceof Touchable ? c.takesTouches : c instanceof TouchWatcher && c.enabled));

/** True for a matrix that squeezes a node to no area, so that it can't be touched. */
const isFlat = ({ a, b, c, d }: Matrix) => a * d === b * c;

/** Whether a point in the node's space lies on its rectangle; never for a node without a size. */
const covers = (node: Node, at: Point) => node.width > 0 && node.height > 0 && box.holds(node.rect, at);

/** Whether a point of the screen lies on the node. */
function isOn(node: Node, at: Point) {
  if (isFlat(node.matrix)) return false;
  const inWorld = matrix.apply(matrix.back(viewOf(cameraOf(node))), at);
  return covers(node, node.fromWorld(inWorld));
}

/** The candidates under a point, the front-most first. `seen` is the point in the world as the camera shows it. */
function collect(node: Node, above: Matrix, seen: Point, at: Point, found: Node[]) {
  if (!node.isLive) return;
  const own = matrix.join(above, matrix.of(node));
  if (isFlat(own)) return;
  const inWorld = node.group ? matrix.apply(matrix.back(viewOf(cameraFor(node.group))), at) : seen;
  const on = covers(node, matrix.apply(matrix.back(own), inWorld));
  if (on || !node.get(Mask)?.cutsTouches) {
    for (const child of [...node.drawn].reverse()) collect(child, own, inWorld, at, found);
  }
  if (on && touchable(node)) found.push(node);
}

/** The nodes that a finger would touch at a point of the screen, the front-most first; `absent` doesn't count. */
export function takersAt(at: Point, absent?: Node): Node[] {
  const found: Node[] = [];
  collect(stage.root, identity, matrix.apply(matrix.back(viewOf(cameraFor(''))), at), at, found);
  const takers: Node[] = [];
  for (const node of found) {
    if (node === absent || takers.some(taker => node.isAncestorOf(taker))) continue;
    takers.push(node);
    if (!node.touchesGoThrough) break;
  }
  return takers;
}

function touchOf(finger: Held, phase: TouchPhase, taker: Node, current: Node, stop: () => void): Touch {
  const { id, point: at, start, previous } = finger;
  return {
    phase,
    id,
    point: at,
    start,
    previous,
    delta: point.sub(at, previous),
    node: taker,
    current,
    fingers: [...new Set([...held.values(), finger])],
    stop,
    takeOver: other => takeOver(finger, other),
    letThrough: () => letThrough(finger, taker),
  };
}

/** Offers a touch to the watchers above the nodes that hold it; buttons in between don't block them. */
function showWatchers(finger: Held, phase: TouchPhase) {
  const seen = new Set<Node>();
  for (const taker of finger.takers) {
    for (let node: Node | null = taker; node && !seen.has(node); node = node.parent) {
      const current = node;
      seen.add(current);
      for (const part of current.components) {
        if (!(part instanceof TouchWatcher) || !part.enabled || !part.isValid) continue;
        guarded(
          () => `${current.path}, watching a touch`,
          () => part.watch(touchOf(finger, phase, taker, current, () => {})),
        );
      }
    }
  }
}

/** The path from a node to the root, taken up front: a handler may move the node while its event bubbles. */
function wayUp(from: Node): Node[] {
  const way: Node[] = [];
  for (let node: Node | null = from; node; node = node.parent) way.push(node);
  return way;
}

/** A mouse wheel has turned. It reaches what a finger at that point would, so a popup keeps it from the list below. */
export function turnWheel(at: Point, distance: number) {
  if (loop.paused) return;
  const parts = takersAt(at)
    .flatMap(wayUp)
    .flatMap(node => node.components);
  for (const part of new Set(parts)) if (part instanceof TouchWatcher && part.enabled) part.wheel(distance);
}

/**
 * Sends an event to the takers and bubbles it up to the root or to `until`. No node gets it twice, nor do those above
 * the takers that were `told` before.
 */
function tell(finger: Held, takers: Node[], phaseFor: (taker: Node) => TouchPhase, until?: Node, told: Node[] = []) {
  const heard = new Set(told.flatMap(wayUp));
  for (const taker of takers) {
    let stopped = !taker.isValid;
    const phase = phaseFor(taker);
    for (const current of wayUp(taker)) {
      if (stopped || current === until) break;
      if (heard.has(current)) continue;
      heard.add(current);
      const touch = touchOf(finger, phase, taker, current, () => void (stopped = true));
      callHandlers(current, touch);
      for (const part of [...current.components]) {
        if (!(part instanceof Touchable) || !part.isValid) continue;
        if (phase === 'start' && part.takesTouches) finger.keepers.add(part);
        if (!finger.keepers.has(part)) continue;
        stopped = true;
        guarded(
          () => `${whereIs(part)}, touch ${phase}`,
          () => part.touched(touch),
        );
      }
    }
  }
}

function takeOver(finger: Held, node: Node) {
  const lost = finger.takers.filter(taker => taker !== node);
  finger.takers = [node];
  tell(finger, lost, () => 'cancel', node);
}

function letThrough(finger: Held, node: Node) {
  const others = finger.takers.filter(taker => taker !== node);
  const behind = takersAt(finger.start, node).filter(taker => !others.includes(taker));
  const { point: at, previous } = finger;
  finger.point = finger.previous = finger.start;
  finger.takers = behind;
  showWatchers(finger, 'start');
  tell(finger, behind, () => 'start', undefined, others);
  finger.takers = [...others, ...behind];
  finger.point = at;
  if (at !== finger.start) tell(finger, behind, () => 'move', undefined, others);
  finger.previous = previous;
}

function deal({ id, kind, point: at }: Arrival) {
  const finger = held.get(id);
  if (kind === 'down') {
    if (finger) return;
    const fresh: Held = { id, point: at, previous: at, start: at, takers: [], keepers: new Set() };
    held.set(id, fresh);
    fresh.takers = takersAt(at);
    showWatchers(fresh, 'start');
    tell(fresh, fresh.takers, () => 'start');
    return;
  }
  if (!finger) return;
  finger.previous = finger.point;
  finger.point = at;
  showWatchers(finger, kind === 'move' ? 'move' : 'end');
  const live = finger.takers.filter(taker => taker.isLive);
  if (kind === 'move') return tell(finger, live, () => 'move');
  finger.takers = finger.takers.filter(taker => !taker.isLive);
  if (finger.takers.length) lifted.push(finger);
  tell(finger, live, taker => (kind === 'up' && taker.isLive && liftsFrom(taker, at) ? 'end' : 'cancel'));
  held.delete(id);
  fingers.lastUp = { point: at, second: time.seconds };
}

/** Whether a finger lifts from the node that it holds. From what sticks out of a thing it may slip onto the thing. */
function liftsFrom(node: Node, at: Point): boolean {
  const thing = node.get(SticksOut) && wayUp(node).slice(1).find(touchable);
  return isOn(node, at) || (!!thing && liftsFrom(thing, at));
}

/** Sends one cancel to each node that was hidden or removed while it was held. */
function cancelHidden() {
  for (const finger of lifted.splice(0)) tell(finger, finger.takers, () => 'cancel');
  for (const finger of held.values()) {
    const hidden = finger.takers.filter(taker => !taker.isLive);
    if (!hidden.length) continue;
    finger.takers = finger.takers.filter(taker => taker.isLive);
    finger.previous = finger.point;
    tell(finger, hidden, () => 'cancel');
  }
}

export function runTouches() {
  cancelHidden();
  for (const arrival of arrived.splice(0)) deal(arrival);
}

onReset(() => {
  arrived = [];
  held = new Map();
  lifted = [];
  fingers.lastUp = null;
});
