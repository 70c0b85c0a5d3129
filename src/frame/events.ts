import type { RemindEntry } from './RemindManager';
import type { SoundItemData } from './sound/SoundItemData';

declare module '../engine/device/bus' {
  interface Events {
    'every-second': [];
    /** All data are about to be saved. */
    'save-data': [];
    /** Asks for a red dot on a button that has something new behind it. */
    'reg-remind': [entry: RemindEntry];
    /** A flying key has arrived; `keys` is its share of those earned, `before` the balance without them. */
    keyAnimEnd: [keys: number, before: number];

    /** Counts something for the host's analytics; `detail` tells cases of one name apart. */
    gamelog: [name: string, detail?: string | number];
    'gameTime-log': [isBegin: boolean, page: string];
    /** A level was passed for the first time. */
    'gameLevel-log': [level: number];
    'language-init': [code: string];

    /** A level stands on the stage, after a restart too. A level that is played alone has no number. */
    'load-level': [level?: number];
    /** A level was entered anew, not restarted. */
    'game-init': [level: number];
    /** The game has advanced to `next` after a win. */
    'game-nextLevel': [next: number, finished: number];
    /** Starts a level's time anew, for a host that showed an ad over it. None of ours does. */
    'insertAd-skip': [level?: number];

    'sound-play': [sound: SoundItemData];
    /** Silences everything, for hosts. */
    'sound-stopall': [];
    /** `id` is a row of the table "Sound". */
    'audio-play': [id: number | string, loop?: boolean];
    'audio-stop': [id: number | string];
    /** Stops the looping sounds of "audio-play". */
    'audio-stop-all': [];
    'gold-sound': [];
  }
}
