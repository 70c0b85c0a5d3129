// Every setting that a publisher fills in stands in this file. The ids here are made up and reach no account.
import { eFullAdStrategy, ePlatformId, eServerId, eViewStyle } from './PlatformDefine';

/** Ad unit ids; an empty one means that the edition has no such unit. */
export interface AdUnits {
  bannerAd: string;
  fullAd: string;
  openAd: string;
  rewardAd: string;
  feedAd: string;
  /** QQ's box of other games. */
  boxAd?: string;
  /** OPPO's ads that the game draws itself. */
  nativeAd?: string;
}

/** What one edition sets differently from the others. */
export interface AppConfig {
  appName: string;
  platformName: string;
  bundleID: string;
  agent: string;
  /** The app's version; the launch component fills in both. */
  ver: string;
  bmsVer: string;
  appid: string;
  /** The edition's name towards the configuration server. */
  flag: string;
  adConfig: AdUnits;
  um: { key: string };
  sdkConfig: { tt: string };
  server: eServerId;
  hasPrivacyPolicy: boolean;
  /** Empty: the device decides. */
  language: string;
  /** Moves the content of the settings, in pixels. */
  settingOffsetY: number;
  settingShowNativeBanner: boolean;
  isSound: boolean;
  fullAdStrategy: eFullAdStrategy;
  viewStyle: eViewStyle;
}

const noUnits: AdUnits = { bannerAd: '', fullAd: '', openAd: '', rewardAd: '', feedAd: '' };

/** VIVO has position ids in place of ad units. Without `insertID` it shows no interstitials. */
export const vivoPositions = {
  bannerID: '00000000000000000000000000000001',
  rewardID: '00000000000000000000000000000002',
  nativeID: '00000000000000000000000000000003',
  insertID: '',
};
export const androidShell = { mainActivity: 'com/example/kestrin/MainActivity' };
export const analytics = { appKey: '000000000000000000000000' };
/** The address of the picture for a shared clip while the server has sent no share list. */
export const sharing = { defaultImage: '' };

const FLAG_A = 'kestrinmain';
const FLAG_B = 'kestrincn';
const FLAG_C = 'kestrinxm';

function edition(
  flag: string,
  own: Partial<Omit<AppConfig, 'adConfig'>> = {},
  units: Partial<AdUnits> = {},
): AppConfig {
  return {
    appName: 'Kestrin',
    platformName: '',
    bundleID: '',
    agent: '',
    ver: '',
    bmsVer: '',
    appid: 'wx0000000000000000',
    flag,
    adConfig: { ...noUnits, ...units },
    um: { key: '' },
    sdkConfig: { tt: '' },
    server: eServerId.Pravel,
    hasPrivacyPolicy: false,
    language: 'zh',
    settingOffsetY: 0,
    settingShowNativeBanner: false,
    isSound: true,
    fullAdStrategy: eFullAdStrategy.None,
    viewStyle: eViewStyle.None,
    ...own,
  };
}

/** The edition that is running, and the settings of all of them. */
export class PlatformConfig {
  static platformId = ePlatformId.MiniGame_WeChat;
  /** Whether the configuration server may be asked. */
  static isBMS = true;
  /** Scheme and host of the configuration server. Without one nothing is ever asked. */
  static serverUrl = '';

  /** A build keeps only the row of its own edition. */
  static appInfo: Record<ePlatformId, AppConfig> = {
    [ePlatformId.None]: edition(FLAG_A),
    [ePlatformId.MiniGame_WeChat]: edition('kestrinwechat'),
    [ePlatformId.MiniGame_ByteDance]: edition(
      'kestrintt',
      {},
      { bannerAd: 'kestrinttbanner001', fullAd: 'kestrinttinsert001', rewardAd: 'kestrinttreward001' },
    ),
    [ePlatformId.MiniGame_QQ]: edition('kestrinqq'),
    [ePlatformId.MiniGame_BaiDu]: edition(FLAG_A),
    [ePlatformId.IOS_EN]: edition('kestriniosen'),
    [ePlatformId.IOS_CN]: edition('kestrinioscn'),
    [ePlatformId.IOS_CN_KOVA]: edition('kestrinioskova', { server: eServerId.None }),
    [ePlatformId.FablewickIOS]: edition('fablewickios', { language: 'en', isSound: false }),
    [ePlatformId.Android_EN]: edition('kestrinen', { language: 'en' }),
    [ePlatformId.Android_CN]: edition(FLAG_B),
    [ePlatformId.Android_Zijia]: edition(FLAG_B),
    [ePlatformId.Android_Zijia_PIRSU]: edition('kestrinpirsu'),
    [ePlatformId.Android_Zijia_TELMO]: edition('kestrintelmo'),
    [ePlatformId.Android_Zijia_BRADE]: edition(FLAG_A),
    [ePlatformId.Android_XM_SOLIV]: edition(FLAG_C),
    [ePlatformId.Android_XM]: edition(FLAG_C),
    [ePlatformId.Android_KS]: edition('kestrinks'),
    [ePlatformId.Android_BRADE]: edition(FLAG_A, { hasPrivacyPolicy: true, settingOffsetY: 100 }),
    [ePlatformId.Android_SOLIV]: edition('kestrinsoliv'),
    [ePlatformId.Android_SOLIV_RUK]: edition(FLAG_A),
    [ePlatformId.Android_FANDOR]: edition('kestrinfandor'),
    [ePlatformId.Android_TELMO_KS]: edition('kestrintelmoks'),
    [ePlatformId.OPPO]: edition(
      'kestrinoppo',
      {},
      { bannerAd: '100001', fullAd: 'kestrinoppoinsert1', rewardAd: '100002', nativeAd: '100003' },
    ),
    [ePlatformId.OPPO_Android]: edition('kestrinoppoapp'),
    [ePlatformId.VIVO]: edition('kestrinvivo', { settingShowNativeBanner: true }),
    [ePlatformId.WEB_MR4]: edition(FLAG_A, { language: '' }),
    [ePlatformId.OPPO_TEST]: edition(FLAG_B),
    [ePlatformId.OPPO_BRADE]: edition(FLAG_A, {
      fullAdStrategy: eFullAdStrategy.Tarvo,
      viewStyle: eViewStyle.Oppo,
    }),
  };

  static getAppConfig() {
    return PlatformConfig.appInfo[PlatformConfig.platformId];
  }

  // ---- fixed names; the game itself never calls them

  static getIsNative() {
    return !PlatformConfig.getAppConfig();
  }
}
