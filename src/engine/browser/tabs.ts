import { SharedPlace } from '../device/SharedPlace';
import { showCurtain } from './notices';
import { stopRefresh } from './refresh';
import { liveVersion } from './site';
import { stopSound } from './sound';

const PLAYED_ELSEWHERE =
  '游戏已在另一个页面打开。\n点一下，在这里继续。\n\nThe game is open in another tab.\nTap to play here.';

export const browserStorage = new SharedPlace(
  {
    getItem: key => localStorage.getItem(key),
    setItem: (key, text) => localStorage.setItem(key, text),
    removeItem: key => localStorage.removeItem(key),
    keys: () => Object.keys(localStorage),
  },
  crypto.getRandomValues(new Uint32Array(2)).join('-'),
);

/** A tab stops when another one takes over. When the player turns to it again, it reloads with what is stored. */
export function watchOtherTabs() {
  let isStopped = false;
  const check = () => {
    if (isStopped || !browserStorage.isTakenOver) return;
    isStopped = true;
    stopRefresh();
    stopSound();
    showCurtain(PLAYED_ELSEWHERE);
  };
  const takeOver = async () => {
    check();
    // without a connection a reload would end on the browser's error page
    if (isStopped && !document.hidden && (await liveVersion())) location.reload();
  };
  addEventListener('storage', check);
  for (const turn of ['focus', 'visibilitychange', 'pageshow', 'pointerdown']) addEventListener(turn, takeOver, true);
}
