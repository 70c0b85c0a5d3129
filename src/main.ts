import './prefabs';
import { playAlone } from './bareStage';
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
await (level ? playAlone(level) : startGame(Object.fromEntries(settings)));
