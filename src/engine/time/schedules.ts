/*
 * Runs calls after a delay or at intervals, counted in frames. New entries join one shared list,
 * which runSchedules steps through; stopping only marks an entry as over, and it leaves the list
 * once that pass ends, so lookups must test the mark too.
 */
import { onReset } from '../reset';
import type { Component } from '../tree/component';
import { guarded, whereIs } from '../tree/faults';
import { hasTime } from '../tree/life';
import { FRAME, TOLERANCE, time } from './time';

export type Call = () => void;

/** A scheduled call. */
export interface Schedule {
  stop(): void;
}

class Entry implements Schedule {
  frames = 0;
  calls = 0;
  over = false;
  readonly born = time.frame;
  constructor(
    readonly owner: Component | null,
    readonly call: Call,
    readonly interval: number,
    readonly times: number,
  ) {}
  stop() {
    this.over = true;
  }
}

let entries: Entry[] = [];

function add(owner: Component | null, interval: number, call: Call, times: number): Schedule {
  const entry = new Entry(owner, call, interval, times);
  // a call scheduled on a destroyed component would never run
  if (times > 0 && (!owner || owner.isValid)) entries.push(entry);
  return entry;
}

/** Without an owner it lasts for the whole run. */
export const after = (owner: Component | null, seconds: number, call: Call) => add(owner, seconds, call, 1);
export const every = (owner: Component | null, seconds: number, call: Call, times = Number.POSITIVE_INFINITY) =>
  add(owner, seconds, call, times);

const waiting = (owner: Component | null, call: Call) => (entry: Entry) =>
  !entry.over && entry.owner === owner && entry.call === call;

/**
 * A function is matched by identity and owner, so an equal one written anew stops nothing.
 */
export function cancel(owner: Component | null, which: Call | Schedule) {
  if (typeof which !== 'function') return which.stop();
  for (const entry of entries.filter(waiting(owner, which))) entry.stop();
}

export function cancelAll(owner: Component) {
  for (const entry of entries) if (entry.owner === owner) entry.stop();
}

export const isWaiting = (owner: Component | null, call: Call) => entries.some(waiting(owner, call));

/**
 * Frames without time for the owner's node aren't counted, so a pause keeps the rest of the wait.
 */
function run(entry: Entry) {
  const { owner } = entry;
  if (owner && !owner.isValid) entry.over = true;
  // a component that never had a node has its schedules all the same
  if (entry.over || entry.born === time.frame || (owner?.node && !hasTime(owner.node))) return;
  entry.frames++;
  // Taken from the total, so rounding errors don't add up. At 1/60 s a frame, an interval of 0.5
  // is first due at frame 30, and one of 0.005 three times in the first.
  const due = entry.interval > 0 ? Math.floor((entry.frames * FRAME + TOLERANCE) / entry.interval) : entry.frames;
  while (!entry.over && entry.calls < due) {
    entry.calls++;
    // Marked before the last call, so isWaiting is already false inside it.
    if (entry.calls >= entry.times) entry.over = true;
    guarded(() => `${owner ? whereIs(owner) : 'a schedule'}, scheduled call`, entry.call);
    if (owner && !owner.isValid) entry.over = true;
  }
}

export function runSchedules() {
  // Entries that a call adds lie beyond this count and wait for a later frame.
  const count = entries.length;
  for (let i = 0; i < count; i++) run(entries[i]!);
  entries = entries.filter(entry => !entry.over);
}

onReset(() => {
  entries = [];
});
