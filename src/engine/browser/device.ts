/*
 * Plugs browser services into the engine's device objects. The one exported function hands them
 * over in a single call, with the two helpers above it supplying the clock and the time since the
 * page first showed something.
 */
import type { ClockSource } from '../device/clock';
import { clock } from '../device/clock';
import { device, type Shell } from '../device/device';
import { http } from '../device/http';
import { notice } from '../device/notice';
import { storage } from '../device/storage';
import { loading } from '../load/retry';
import { byFetch } from './byFetch';
import { showLine } from './notices';
import { WebSite } from './site';
import { browserStorage, watchOtherTabs } from './tabs';

const realClock: ClockSource = {
  now: () => Date.now(),
  after(ms, call) {
    const timer = setTimeout(call, ms);
    return { stop: () => clearTimeout(timer) };
  },
};

/**
 * Both times are milliseconds on the page's own performance clock, so a first paint at 800 read at
 * 2300 gives 1.5 seconds. While the browser has no paint entry the result is 0.
 */
function secondsSeen() {
  const [picture] = performance.getEntriesByName('first-contentful-paint');
  return picture ? (performance.now() - picture.startTime) / 1000 : 0;
}

/** Gives the game the browser's clock, storage, network and language. */
export function startDevice() {
  clock.use(realClock);
  storage.use(browserStorage);
  watchOtherTabs();
  http.use(byFetch);
  notice.use(showLine);
  loading.site = new WebSite();
  device.setLanguage(navigator.language);
  device.secondsSeen = secondsSeen;
  // a native shell puts this into its web view before the page runs
  device.shell = (window as { nativeShell?: Shell }).nativeShell ?? device.shell;
}
