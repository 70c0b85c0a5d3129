import { type LoadTrouble, notice } from '../engine';
import type { LanguageCode } from './rows';

/** These are not in the tables of texts, because those may be what has failed to load. */
const lines: Record<NonNullable<LoadTrouble>, Record<LanguageCode, string>> = {
  late: {
    zh: '网络不畅，正在重试…',
    tw: '網路不穩，正在重試…',
    en: 'Bad connection. Still trying…',
    ja: '通信が不安定です。再試行中…',
    ko: '연결이 불안정합니다. 다시 시도 중…',
    de: 'Schlechte Verbindung. Neuer Versuch…',
  },
  outdated: {
    zh: '游戏有新版本，本关结束后更新。',
    tw: '遊戲有新版本，本關結束後更新。',
    en: 'A new version will load after this level.',
    ja: 'このステージの後に新バージョンを読み込みます。',
    ko: '이 레벨이 끝나면 새 버전을 불러옵니다.',
    de: 'Nach diesem Level wird eine neue Version geladen.',
  },
};

/** Tells the player in a line why the game is waiting. */
export function showLoadTrouble(trouble: LoadTrouble, language: string) {
  notice.show(trouble ? (lines[trouble][language as LanguageCode] ?? lines[trouble].en) : '');
}
