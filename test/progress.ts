import { GameData } from '../src/data/GameData';
import { stage } from '../src/engine';

/** How far the player is. A test names the values that it speaks of: `expect(progress()).toMatchObject({ keys: 99 })`. */
export function progress() {
  const { instance: data } = GameData;
  return {
    scene: stage.sceneName,
    mode: data.getGameMode(),
    newMode: data.getNewGameMode(),
    level: data.getCurLevel(),
    topLevel: data.getTopLevel(),
    keys: data.getKey(),
    stamina: data.getPower(),
  };
}
