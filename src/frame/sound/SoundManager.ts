import { audio, type Sound } from '../../engine';
import { BaseManager } from '../BaseManager';
import { Manager } from '../Manager';
import type { SoundItemData } from './SoundItemData';

/** Plays sounds by their paths, and is the one switch for all sound of the game. */
export class SoundManager extends BaseManager {
  /** While this is false, effects don't play and music plays muted. */
  isSoundON = true;
  private _bgm = -1;
  /** Lets a sound play that was requested while sound was on, even if it has been turned off since. */
  private passesGate = false;
  private readonly _loadList = new Map<string, Sound>();
  /** The looping sounds, by path. */
  private readonly _loopList = new Map<string, { audioIDList: number[] }>();

  constructor() {
    super();
    this.registerEventListener();
    this.initSoundEngine();
  }

  registerEventListener() {
    this.on('sound-play', this.onSoundPlay, this);
    this.on('sound-stopall', this.stopAll, this);
  }

  /** Wraps the engine's audio, so that every caller obeys `isSoundON`. */
  initSoundEngine() {
    const { effect, music, resumeAll } = audio;
    audio.effect = (sound, options) => (this.isSoundON || this.passesGate ? effect(sound, options) : 0);
    audio.music = (sound, options) => {
      this._bgm = music(sound, options);
      if (!this.isSoundON) this.soundMute(true);
      return this._bgm;
    };
    audio.resumeAll = () => {
      resumeAll();
      if (this.isSoundON) this.soundMute(false);
    };
  }

  onSoundPlay(item?: SoundItemData) {
    if (item && this.isSoundON) this.play(item.url, item.isLoop, item.isBGM, item.volume);
  }

  play(url: string, loop = false, isBGM = false, volume = 1) {
    const known = this._loadList.get(url);
    if (known) return this.playClip(known, url, loop, isBGM, volume);
    const wasOn = this.isSoundON;
    Manager.Res.getAudio(url).then(
      sound => {
        this.passesGate = wasOn;
        this.playClip(sound, url, loop, isBGM, volume);
        this.passesGate = false;
        this._loadList.set(url, sound);
      },
      () => {},
    );
  }

  private playClip(sound: Sound, url: string, loop: boolean, isBGM: boolean, volume: number) {
    if (loop) for (const id of this._loopList.get(url)?.audioIDList ?? []) this.stop(id);
    const id = isBGM ? audio.music(sound, { loop }) : audio.effect(sound, { loop });
    if (volume !== 1) audio.setVolume(id, volume);
    if (loop) this._loopList.set(url, { audioIDList: [id] });
  }

  stop(id: number) {
    audio.stop(id);
  }
  stopAll() {
    audio.stopAll();
  }

  /** Mutes or unmutes the music. */
  soundMute(isMuted: boolean) {
    audio.setVolume(this._bgm, isMuted ? 0 : 1);
  }

  override onDestroy() {}

  // ---- fixed names; the game itself never calls them

  pauseAll() {
    audio.pauseAll();
  }

  resumeAll() {
    audio.resumeAll();
  }
}
