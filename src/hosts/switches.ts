export type SwitchValue = number | string | SwitchValue[];

/** What every tuning value is until the configuration server says otherwise. Times are whole seconds. */
const defaults = {
  isAuditing: 1,
  delayclose: 1,
  bannerAd: 1,
  evaluatelv: [999999, 999999, 9999999],
  evaluatebtndelay: 2,
  evaluatestar: 5,
  tktp: 1,
  Adnewuser_0: 4,
  Adnewuser_1: 4,
  Adnewuser_2: 4,
  Adnewuser_3: 4,
  Adnewuser_4: 4,
  Adnewuser_5: 4,
  Adperlv_0: 1,
  Adperlv_1: 2,
  Adperlv_2: 2,
  Adperlv_3: 2,
  Adperlv_4: 2,
  Adperlv_5: 2,
  AdIntervals_0: 10,
  AdIntervals_1: 10,
  AdIntervals_2: 10,
  AdIntervals_3: 10,
  AdIntervals_4: 10,
  AdIntervals_5: 10,
  ResultVideo: 125,
  ResultShowNextInterval: 0,
  RewardAdNotShowFullAdCD: 10,
  ResultVideoAfterLevel: 2,
  challengeOptions: [1, 3, 1, 2],
  staminaMax: 8,
  staminaInterval: 180,
  staminaPerAds: 4,
  staminaAdsTrigger: 3,
  ResultButtonSwitch: 4,
  cheatpanel: 1,
  Autonextlv: 0,
  GameModeFlag: 0,
  LevelMapRefIndex: 0,
  NextButtonShowTime: 0,
  staminadefault: 10,
  staminaPerGift: 6,
  Tipjumptime: 20,
  Adpannel: 0,
  StoryNotTouchMistake: 1,
  StoryNextButtonMistakeInterval: 0,
  NativeAd1: [] as number[],
  NativeAd2: [] as number[],
  NativeAd3: [] as number[],
  NativeAdCheat: 'no',
  NativeAdClose: 'no',
  NativeAdTimer: 0,
  adType_normalSceneTypeChange: [[2, 100]],
  adType_endSceneTypeChange: [[2, 100]],
  excitationAd_nextLvShowTime: 0,
  excitationAd_buttonNum: 0,
  excitationAd_isClose: 'all',
  videoicon: 1,
  skiplvselect: 0,
  Adnewuser: 4,
  Adperlv: 2,
  AdIntervals: 10,
  fullAdStrategy: 0,
  bannerMistake: 1,
};

type KeysOf<T> = { [K in keyof typeof defaults]: (typeof defaults)[K] extends T ? K : never }[keyof typeof defaults];
export type NumberSwitch = KeysOf<number>;
export type ListSwitch = KeysOf<number[]>;
export type TextSwitch = KeysOf<string>;

/** Stamina is reckoned with these and saved: anything but an amount would spoil the player's record. */
const amounts = ['staminadefault', 'staminaPerAds', 'staminaPerGift', 'staminaMax', 'staminaInterval'];

const isSingle = (value: unknown) => typeof value === 'string' || Number.isFinite(value);
const isAmount = (value: unknown) => isSingle(value) && /^\d+(\.\d+)?$/.test(`${value}`);

/** A number may come as a text and the other way round, but a list never stands for one value. */
function isLike(model: SwitchValue, value: unknown): boolean {
  if (!Array.isArray(model)) return isSingle(value);
  return Array.isArray(value) && value.every(entry => isLike(model[0] ?? 0, entry));
}

function isGood(key: string, value: unknown, model?: SwitchValue): value is SwitchValue {
  if (amounts.includes(key)) return isAmount(value) && !(key === 'staminaInterval' && Number(value) === 0);
  return model === undefined ? isSingle(value) || Array.isArray(value) : isLike(model, value);
}

export type SwitchTable = Record<string, SwitchValue | undefined>;

/** A table without inherited keys, so that "constructor" is as unknown as any other word. */
export const defaultSwitches = (): SwitchTable => Object.assign(Object.create(null), defaults);

/** Takes over what the server sent, value by value; what can't be a switch is left out. */
export function mergeSwitches(table: SwitchTable, sent: object) {
  for (const [key, value] of Object.entries(sent)) {
    if (key !== '__proto__' && isGood(key, value, table[key])) table[key] = value;
  }
}
