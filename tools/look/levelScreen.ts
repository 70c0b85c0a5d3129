// sets the edition
import '../../src/game';
import { Cfg, registered } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import type { LevelRow } from '../../src/data/rows';
import { TConfig } from '../../src/data/TConfig';
import { bus, type Node, stage, storage } from '../../src/engine';
import { fitScreen } from '../../src/frame/fit/fitScreen';
import { Manager } from '../../src/frame/Manager';
import { ModuleManager } from '../../src/frame/view/ModuleManager';
import { findNode } from '../../src/play/solving';
import { beginLevel } from '../../src/play/story/stages';
import { controllers } from '../../src/screens/controllers';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import type { Viewing } from './Viewing';

const realMap = Cfg.levelMap.bind(Cfg);

/** The row of a level in the first map that has it. */
function rowOf(levelID: string, step: number) {
  const maps = registered.filter(name => /^LevelMap\d/.test(name));
  const rows = maps.flatMap(name => Object.values(realMap(name)!.getAll()));
  return rows.find(row => row.levelID === levelID && (row.step || 1) === step);
}

/** The level that stands in the level screen. */
export const placedLevel = (): Node | undefined =>
  findNode(stage.root, 'levelNode')?.children.find(level => level.isValid);

/** Opens the level screen with a level of any mode, or of none. */
export async function enterLevel(view: Viewing, levelID: string, step: number) {
  const row = rowOf(levelID, step);
  const number = row?.id ?? 1;
  // one level more, so that a win doesn't end the mode
  const rows = Array.from({ length: number + 1 }, (_, i) => ({ ...row, id: i + 1, levelID, isSpecial: 0 }));
  const map = new TConfig<LevelRow>();
  map.initByMap(Object.fromEntries(rows.map(each => [each.id, { ...each, powerReward: 0 } as LevelRow])));
  Cfg.levelMap = () => map;

  startServices();
  Object.assign(GameData.instance._vo, { curLevel: number, topLevels: { 0: number - 1 } });
  if (!row) bus.on('game-init', () => beginLevel(placedLevel()!, step));
  void stage.load('kestrin_game1');
  await view.until(() => stage.canvas, 1);
  fitScreen();
}

/** What the splash scene starts, for a player who has stamina and keys. */
export function startServices() {
  storage.set('notNewHand', 'true');
  new GameData().init();
  Object.assign(GameData.instance._vo, { power: 10, key2: 500 });
  ModuleManager.controllers = controllers;
  GameLaunch.instance = new GameLaunch();
  new Manager();
}

export const openHint = () => bus.emit(Manager.Res.resPath.UITipsView, { level: GameData.instance.getCurLevel() });
