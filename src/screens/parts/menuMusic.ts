import { audio, type Sound } from '#engine';
import { GameData } from '../../data/GameData';

/** The music of the title and the menus goes on from one to the next. */
export function playMenuMusic(music: Sound) {
  if (GameData.bgmID === 1) return;
  audio.stopAll();
  audio.music(music);
  GameData.bgmID = 1;
}
