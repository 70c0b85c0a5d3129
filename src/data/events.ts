// makes this file a module, so that it adds to the bus's events
export {};

declare module '../engine/device/bus' {
  interface Events {
    /** The app has come to the foreground, also at start-up. */
    onshow: [];
    /** It has gone to the background. */
    onhide: [];
    /** The server's switches have arrived. */
    'bms-switch': [];
    /** Counts a rewarded video in the save. No adapter of ours sends it; a host can. */
    'video-success': [];

    'key-change': [change: number, now: number, before: number];
    /** A win has raised the mode's top level. */
    'next-topLevel': [];
    /** The mode's last level was won. */
    'game-max': [];
    /** The levels of the mode were counted anew. */
    'mapcount-update': [];

    // nobody in the game hears these: they keep hosts and analytics informed
    /** The player's record was read, or the server has told the time. */
    'player-login': [];
    /** The app has gone to the background. */
    'player-offline': [];
    /** The player has come back on another day. */
    'player-secondDay': [];
    /** The wait for the next point of stamina has begun or ended. */
    'powerRestore-change': [];
  }
}
