/** What "sound-play" is asked to play: a path, and how. */
export class SoundItemData {
  private static defaultInst?: SoundItemData;

  url = '';
  isLoop = false;
  volume = 1;
  /** There is one music at a time. */
  isBGM = false;

  /** Good until the next call: hand it straight to `emit`. */
  static default(url = '', isLoop = false, volume = 1, isBGM = false) {
    return Object.assign((SoundItemData.defaultInst ??= new SoundItemData()), { url, isLoop, volume, isBGM });
  }
}
