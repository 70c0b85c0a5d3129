import './prefabs';
import { seed } from './engine';
import { openPage, startRefresh, startSound } from './engine/browser';
import { startGame } from './game';

const settings = new URLSearchParams(location.search);

const start = Number(settings.get('seed')) || Math.floor(Math.random() * 2 ** 31);
seed(start);
console.info(`seed ${start}`);

await openPage(document.querySelector<HTMLElement>('#game')!);
startSound();
startRefresh();
const level = settings.get('level');
if (level) await import('./bareStage').then(({ playAlone }) => playAlone(level));
else await startGame(Object.fromEntries(settings));
