/** The edition that a build serves. The numbers are part of saved settings. */
export enum ePlatformId {
  None = 0,
  MiniGame_WeChat = 1,
  MiniGame_ByteDance = 2,
  MiniGame_QQ = 3,
  MiniGame_BaiDu = 4,
  IOS_EN = 5,
  IOS_CN = 6,
  IOS_CN_KOVA = 7,
  FablewickIOS = 8,
  Android_EN = 9,
  Android_CN = 10,
  Android_Zijia = 11,
  Android_Zijia_PIRSU = 12,
  Android_Zijia_TELMO = 13,
  Android_Zijia_BRADE = 14,
  Android_XM_SOLIV = 15,
  Android_XM = 16,
  Android_KS = 17,
  Android_BRADE = 18,
  Android_SOLIV = 19,
  Android_SOLIV_RUK = 20,
  Android_FANDOR = 21,
  Android_TELMO_KS = 22,
  /** The quick game; the three other OPPO editions are Android apps. */
  OPPO = 23,
  OPPO_Android = 24,
  VIVO = 25,
  /** The one that runs in a browser. */
  WEB_MR4 = 26,
  OPPO_TEST = 27,
  OPPO_BRADE = 28,
}

/** How the timed native interstitial and the story result choose their ad. */
export enum eFullAdStrategy {
  None,
  /** Drawn from a weighted list in the switch table. */
  Tarvo,
}

/** The layout of the story result. */
export enum eViewStyle {
  None,
  Oppo,
}

/** The configuration server that an edition asks. */
export enum eServerId {
  None,
  Pravel,
}
