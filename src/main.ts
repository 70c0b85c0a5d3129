import './prefabs';
import { seed } from './engine';
import { openPage, startRefresh, startSound } from './engine/browser';
import { startGame } from './game';

/** Everything that this loads imports parts of its own chunk, so the module must not wait for it. */
async function start(settings: URLSearchParams) {
  const first = Number(settings.get('seed')) || Math.floor(Math.random() * 2 ** 31);
  seed(first);
  console.info(`seed ${first}`);

  await openPage(document.querySelector<HTMLElement>('#game')!);
  startSound();
  startRefresh();
  const level = settings.get('level');
  if (level) await import('./bareStage').then(({ playAlone }) => playAlone(level, settings.get('lang')));
  else await startGame(Object.fromEntries(settings));
}

void start(new URLSearchParams(location.search));
