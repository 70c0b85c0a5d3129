import { audio, type Sound } from '#engine';
import { GameData } from '../../data/GameData';

/** Starts the music that the title and the menus share, unless it is playing already. */
export function playMenuMusic(music: Sound) {
  if (GameData.bgmID === 1) return;
  audio.stopAll();
  audio.music(music);
  GameData.bgmID = 1;
}
