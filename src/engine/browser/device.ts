import type { ClockSource } from '../device/clock';
import { clock } from '../device/clock';
import { device, type Shell } from '../device/device';
import { type HttpCarrier, HttpFailure, http } from '../device/http';
import { notice } from '../device/notice';
import { storage } from '../device/storage';
import { loading } from '../load/retry';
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

const byFetch: HttpCarrier = async ({ method, address, headers, body, bytes }) => {
  const answer = await fetch(address, { method, headers, body });
  try {
    if (!bytes) return { status: answer.status, text: await answer.text() };
    return { status: answer.status, text: '', bytes: new Uint8Array(await answer.arrayBuffer()) };
  } catch {
    throw new HttpFailure(3, answer.status);
  }
};

/** Gives the game the browser's clock, storage, network and language. */
export function startDevice() {
  clock.use(realClock);
  storage.use(browserStorage);
  watchOtherTabs();
  http.use(byFetch);
  notice.use(showLine);
  loading.site = new WebSite();
  device.setLanguage(navigator.language);
  // a native shell puts this into its web view before the page runs
  device.shell = (window as { nativeShell?: Shell }).nativeShell ?? device.shell;
}
