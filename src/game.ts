import './prefabs';
import { stage } from './engine';
import { ModuleManager } from './frame/view/ModuleManager';
import { Platform } from './hosts/Platform';
import { PlatformConfig } from './hosts/PlatformConfig';
import { ePlatformId } from './hosts/PlatformDefine';
import { controllers } from './screens/controllers';
import { GameLaunch } from './screens/splash/GameLaunch';

/** What the page's address can ask for. */
interface Settings {
  /** "1": rewards cost a video. The browser has none to show, so without it every reward is granted at once. */
  ads?: string;
  lang?: string;
  /** "0": levels cost no stamina. */
  stamina?: string;
  /** Of the configuration server. */
  server?: string;
}

/** From the splash scene on the game runs by itself. */
export async function startGame({ ads, lang, stamina, server = '' }: Settings = {}) {
  ModuleManager.controllers = controllers;
  PlatformConfig.serverUrl = server;
  if (lang) PlatformConfig.appInfo[ePlatformId.WEB_MR4].language = lang;
  await stage.load('kestrin_splash');
  if (stamina === '0') GameLaunch.instance.isOpenPowerSystem = false;
  if (ads !== '1') Platform.instance.stopAllAd();
}
