// makes this file a module, so that it adds to the bus's events
export {};

declare module '../engine/device/bus' {
  interface Events {
    /** The app has come to the foreground; also sent at start-up. */
    onshow: [];
    /** The server's switches have arrived. */
    'bms-switch': [];
    /** A rewarded video was watched, counted in the save. For hosts; none of ours sends it. */
    'video-success': [];

    'key-change': [change: number, now: number, before: number];
    /** A win has raised the mode's top level. */
    'next-topLevel': [];
    /** The mode's last level was won. */
    'game-max': [];
    /** The levels of the mode were counted anew. */
    'mapcount-update': [];

    // nobody in the game hears these
    /** For hosts: the save was read, or the server has told the time. */
    'player-login': [];
    /** For analytics: a player has come back on another day. */
    'player-secondDay': [];
    /** For hosts that tell players when their stamina is full. */
    'powerRestore-change': [];
  }
}
