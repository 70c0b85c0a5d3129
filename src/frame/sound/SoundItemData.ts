/** The argument of "sound-play". */
export class SoundItemData {
  private static defaultInst?: SoundItemData;

  url = '';
  isLoop = false;
  volume = 1;
  /** Plays the sound as the music, in place of the current one. */
  isBGM = false;

  /** Returns a shared instance that the next call overwrites: pass it straight to `emit`. */
  static default(url = '', isLoop = false, volume = 1, isBGM = false) {
    return Object.assign((SoundItemData.defaultInst ??= new SoundItemData()), { url, isLoop, volume, isBGM });
  }
}
