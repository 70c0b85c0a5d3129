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

    /** Counts `name` in the host's analytics; `detail` tells its cases apart. */
    gamelog: [name: string, detail?: string | number];
    /** The player has come to a level or is done with it; `page` names it. */
    'gameTime-log': [isBegin: boolean, page: string];
    /** A level was passed for the first time. */
    'gameLevel-log': [level: number];
    /** The game speaks the device's language now. */
    'language-init': [code: string];

    /** A level stands on the stage, after a restart too. A level that is played alone has no number. */
    'load-level': [level?: number];
    /** A level was entered anew, not restarted. */
    'game-init': [level: number];
    /** The game has advanced to `next` after a win. */
    'game-nextLevel': [next: number, finished: number];
    /** Starts the level's time anew. No adapter of ours sends it; a host can, after an ad over the level. */
    'insertAd-skip': [level?: number];

    'sound-play': [sound: SoundItemData];
    /** Stops every sound. The game never sends it; a host can. */
    'sound-stopall': [];
    /** `id` is a row of the table "Sound". */
    'audio-play': [id: number | string, loop?: boolean];
    'audio-stop': [id: number | string];
    /** Stops the looping sounds of "audio-play". */
    'audio-stop-all': [];
    'gold-sound': [];
  }
}
