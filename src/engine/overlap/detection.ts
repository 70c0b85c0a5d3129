import { onReset } from '../reset';
import { everyFrame } from '../time/loop';
import type { Component } from '../tree/component';
import { guarded, whereIs } from '../tree/faults';
import { isRunning } from '../tree/life';
import { overlaps } from './outline';
import type { OverlapShape } from './shapes';

/** The callbacks that any component on the node of an overlap shape may have. */
export interface OverlapListener {
  /** Called in the first frame of an overlap. */
  onCollisionEnter?(other: OverlapShape, own: OverlapShape): void;
  /** Called in every later frame. */
  onCollisionStay?(other: OverlapShape, own: OverlapShape): void;
  onCollisionExit?(other: OverlapShape, own: OverlapShape): void;
}

/** Two overlapping shapes; the one that was loaded first comes first. */
type Pair = readonly [OverlapShape, OverlapShape];

let on = false;
let shapes: OverlapShape[] = [];
let loaded = 0;
let pairs = new Map<string, Pair>();

/** The global switch of overlap detection. */
export const overlap = {
  /** Whether a debug view should outline the shapes. Levels may set it, but there is no such view. */
  debugDraw: false,
  get on() {
    return on;
  },
  /** Switching it off forgets all pairs without calling any callback. */
  set on(value: boolean) {
    on = value;
    if (!value) pairs = new Map();
  },
};

/** Returns the shape's index in the order of loading. */
export function enter(shape: OverlapShape): number {
  shapes.push(shape);
  return ++loaded;
}
export function leave(shape: OverlapShape) {
  shapes = shapes.filter(other => other !== shape);
}

const passes = (one: OverlapShape, other: OverlapShape) => one.ignores.includes(other.node.belongsTo);

function findPairs() {
  const found = new Map<string, Pair>();
  const seen = shapes.filter(isRunning).map(shape => ({ shape, outline: shape.outline() }));
  seen.forEach(({ shape: a, outline }, i) => {
    for (let j = i + 1; j < seen.length; j++) {
      const { shape: b, outline: other } = seen[j]!;
      if (a.node === b.node || passes(a, b) || passes(b, a) || !overlaps(outline, other)) continue;
      found.set(`${a.order} ${b.order}`, [a, b]);
    }
  });
  return found;
}

function tell(hook: keyof OverlapListener, other: OverlapShape, own: OverlapShape) {
  for (const component of [...own.node.components] as (Component & OverlapListener)[]) {
    if (!component[hook] || !component.isValid) continue;
    guarded(
      () => `${whereIs(component)}.${hook}`,
      () => component[hook]?.(other, own),
    );
  }
}

function look() {
  const before = pairs;
  const now = findPairs();
  pairs = now;
  const all = [...new Map([...before, ...now])].sort(
    ([, a], [, b]) => a[0].order - b[0].order || a[1].order - b[1].order,
  );
  for (const [key, [a, b]] of all) {
    // a handler has switched it off
    if (pairs !== now) return;
    const here = [isRunning(a), isRunning(b)];
    if (!now.has(key)) {
      if (here[0]) tell('onCollisionExit', b, a);
      if (here[1]) tell('onCollisionExit', a, b);
    } else if (here[0] && here[1]) {
      const hook = before.has(key) ? 'onCollisionStay' : 'onCollisionEnter';
      tell(hook, b, a);
      tell(hook, a, b);
    } else if (!before.has(key)) {
      // destroyed before its callback ran
      now.delete(key);
    }
  }
}

everyFrame('overlap', () => {
  if (on && !shapes.some(({ node }) => node.life.waits)) look();
});

onReset(() => {
  overlap.on = false;
  shapes = [];
});
