import { audio, type Sound } from '../../engine';
import { EventSystem } from '../EventSystem';

/** Plays the sounds of the stories by their numbers. It lives for the whole run. */
export class AudioCtrl extends EventSystem {
  /** Sound id 1 is the first entry. */
  audios: Sound[] = [];
  /** The first entry is the coin sound. */
  customSound: Sound[] = [];
  private loopIdList = new Map<number, number>();

  override onLoad() {
    this.on('audio-play', this.playAudio, this);
    this.on('audio-stop', this.stopAudio, this);
    this.on('audio-stop-all', this.stopAllAudio, this);
    this.on('load-level', this.stopAllAudio, this);
    this.on('gold-sound', () => audio.effect(this.customSound[0]), this);
  }

  playAudio(id: number | string, loop = false) {
    const sound = this.audios[Number(id) - 1];
    if (!sound) return;
    this.stopAudio(id);
    const playing = audio.effect(sound, { loop: !!loop });
    if (loop) this.loopIdList.set(Number(id), playing);
  }

  stopAudio(id: number | string) {
    const playing = this.loopIdList.get(Number(id));
    if (playing !== undefined) audio.stop(playing);
    this.loopIdList.delete(Number(id));
  }

  stopAllAudio() {
    for (const playing of this.loopIdList.values()) audio.stop(playing);
    this.loopIdList.clear();
  }
}
