import { isRecord } from '../frame/isRecord';

type Marks = Record<string, unknown>;
type Numbers = Record<string, number>;

/** All that the game knows about its player. The first half survives a restart, the rest starts anew. */
export class GameUserVO {
  /** Left by old saves, which knew one mode and keys worth 50 of today's. */
  topLevel?: number = 0;
  key = 0;

  lastLoginTimestamp = 0;
  loginTimestamp = 0;
  loginDay = 0;
  isMark = false;
  isMarkList: Marks = {};
  /** Which of the main mode's tables the host wants; −1 until it was asked. */
  mapIndex = -1;
  isNewUser = true;
  curDayLoginNum = 0;
  passLevel: Numbers = {};
  levelIsMax = false;
  key2 = 0;
  power = 5;
  /** When the running stamina interval began, in seconds since 1970; null or 0 while none runs. */
  powerRestore: number | null = 0;
  unlockSpecialLevelArr: number[] = [];
  openChallengeLevelTimes = 0;
  /** The highest passed level of each mode. */
  topLevels: Numbers = { 0: 0 };
  gameModeUnlockByVideo: Numbers = {};
  isEnterGameModeNotFirst: Marks = {};
  isFirstEnterGame = true;
  resultButtonClickCount = 0;

  curLevel = 1;
  maxLevels: Numbers = { 0: 60 };
  mapName = 'LevelMap';
  gameMode = 0;
  totalPassLevel = 0;
  curGameModeUnlockIndex = 0;
  newGameMode = 0;
  isLevelMax = false;
  videoTimes = 0;
  resultTimes = 0;
  tipsNum = 0;
  gameStep = 0;
  currentIsSuc = false;
  oppoResultNum = 0;
  isOpenPowerPanel = false;
  currentRank = 0;
  unlockSpecialLevelArr_Mode: Record<string, number[]> = {};
}

/** The fields that survive a restart, in the order in which they are written. */
const saved = [
  ...['topLevel', 'key', 'lastLoginTimestamp', 'loginTimestamp', 'loginDay', 'isMark', 'isMarkList', 'mapIndex'],
  ...['isNewUser', 'curDayLoginNum', 'passLevel', 'levelIsMax', 'key2', 'power', 'powerRestore'],
  ...['unlockSpecialLevelArr', 'openChallengeLevelTimes', 'topLevels', 'gameModeUnlockByVideo'],
  ...['isEnterGameModeNotFirst', 'isFirstEnterGame', 'resultButtonClickCount'],
] as (keyof GameUserVO)[];

export function writeRecord(record: GameUserVO) {
  return JSON.stringify(Object.fromEntries(saved.map(field => [field, record[field]])));
}

const isCount = (value: unknown) => Number.isSafeInteger(value) && (value as number) >= 0;
/** Times, and stamina, of which the server may send fractions. */
const isAmount = (value: unknown) => Number.isFinite(value) && (value as number) >= 0;
const isMark = (value: unknown) => value === true || isCount(value);

/** Checks for a field's number, or for each entry of its map. Fields that are not listed must be counts. */
const checks: Record<string, (value: unknown) => boolean> = {
  lastLoginTimestamp: isAmount,
  loginTimestamp: isAmount,
  power: isAmount,
  powerRestore: value => value === null || isAmount(value),
  isMarkList: isMark,
  isEnterGameModeNotFirst: isMark,
};

/** The valid part of a stored value; undefined when its type differs from the default's or its check fails. */
function usable(stored: unknown, known: unknown, isValid = isCount) {
  if (known === undefined) return stored;
  if (Array.isArray(known)) return Array.isArray(stored) ? stored.filter(isValid) : undefined;
  if (isRecord(known)) {
    if (!isRecord(stored)) return;
    return Object.fromEntries(Object.entries(stored).filter(([, value]) => isValid(value)));
  }
  const isAccepted = typeof known === 'number' || known === null ? isValid(stored) : typeof stored === typeof known;
  return isAccepted ? stored : undefined;
}

/** Copies a saved text into the record; throws when it is no JSON. Unknown fields are kept for this run. */
export function readRecord(record: GameUserVO, text: string) {
  const stored: unknown = JSON.parse(text);
  if (!isRecord(stored)) return;
  const known: Record<string, unknown> = { ...record };
  for (const [field, value] of Object.entries(stored)) {
    if (field in Object.prototype) continue;
    const checked = usable(value, known[field], checks[field]);
    if (checked !== undefined) Object.assign(record, { [field]: checked });
  }
}
