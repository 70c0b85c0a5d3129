import './prefabs';
import { Adapter, platformId } from 'virtual:edition';
import { Cfg } from './data/Cfg';
import { deviceLanguage } from './data/deviceLanguage';
import { showLoadTrouble } from './data/loadNotice';
import { keepTrying, loading, stage } from './engine';
import { ModuleManager } from './frame/view/ModuleManager';
import { Platform } from './hosts/Platform';
import { PlatformConfig } from './hosts/PlatformConfig';
import { installEntryPoints } from './hosts/shells/entryPoints';
import { controllers } from './screens/controllers';
import { GameLaunch } from './screens/splash/GameLaunch';

// before anything can ask for the edition's settings
PlatformConfig.platformId = platformId;

/** What the page's address can ask for. */
interface Settings {
  /** "1": rewards cost a video even without a host. There is none to show then, so otherwise they are free. */
  ads?: string;
  lang?: string;
  /** "1": the start button leads into the office game. */
  office?: string;
  /** "0": levels cost no stamina. */
  stamina?: string;
  /** Of the configuration server. */
  server?: string;
}

/** From the splash scene on the game runs by itself. */
export async function startGame({ ads, lang, office, stamina, server }: Settings = {}) {
  ModuleManager.controllers = controllers;
  Platform.Adapter = Adapter;
  installEntryPoints();
  if (server) PlatformConfig.serverUrl = server;
  if (lang && Cfg.Language.knows(lang)) PlatformConfig.appInfo[platformId].language = lang;
  loading.onTrouble = trouble =>
    showLoadTrouble(trouble, PlatformConfig.appInfo[platformId].language || deviceLanguage());
  const idleGame = office === '1' ? await keepTrying(() => import('./office/IdleGameStart')) : undefined;
  await stage.load('kestrin_splash');
  GameLaunch.instance.idleGame = idleGame?.IdleGameStart;
  if (stamina === '0') GameLaunch.instance.isOpenPowerSystem = false;
  Platform.instance.hasAds = Platform.instance._canShowAd = ads === '1' || Platform.instance.hasHost;
}
