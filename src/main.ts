import './engine/browser/olderBrowsers';
import './prefabs';
import { seed, stage } from './engine';
import { openPage, showCurtain, startRefresh, startSound } from './engine/browser';
import { startGame } from './game';

const NO_WEBGL =
  '这个游戏需要 WebGL。\n请开启硬件加速，或换一个浏览器。\n\n' +
  'This game needs WebGL.\nPlease turn on hardware acceleration, or try another browser.';

/** Everything that this loads imports parts of its own chunk, so the module must not wait for it. */
async function start(settings: URLSearchParams) {
  const first = Number(settings.get('seed')) || Math.floor(Math.random() * 2 ** 31);
  seed(first);
  console.info(`seed ${first}`);

  // the splash travels while the drawing starts; if it fails, `startGame` asks again
  stage.preload('kestrin_splash').catch(() => {});
  const place = document.querySelector<HTMLElement>('#game')!;
  try {
    await openPage(place);
  } catch (error) {
    console.warn(error);
    return showCurtain(NO_WEBGL);
  }
  startSound();
  startRefresh();
  const level = settings.get('level');
  if (level) await import('./bareStage').then(({ playAlone }) => playAlone(level, settings.get('lang')));
  else await startGame(Object.fromEntries(settings));
  // the page's own logo goes once the first scene has been drawn over it
  requestAnimationFrame(() => document.querySelector('#poster')?.remove());
}

void start(new URLSearchParams(location.search));
