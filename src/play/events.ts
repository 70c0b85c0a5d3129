import type { Node, Point } from '#engine';

declare module '../engine/device/bus' {
  interface Events {
    /** The level is solved: its right mark shows. */
    game_success1: [];
    /** The win has been celebrated, and the level is over. Only a story says whether the next level is to be loaded. */
    game_success2: [preloads?: boolean];
    /** The level asks to be placed anew. */
    onRestartBtn: [];
    /** The level can't be won any more; it waits for the player to restart it. */
    'level-lost': [];
    /** The same after a story's bad ending. */
    'story-lost': [];
    'preload-level': [];
    /** The rating level tells the player's stars, and then makes room for the level that it stands before. */
    'game-pingfen': [stars: number];
    game_initLevel: [];

    'hide-bottom': [];
    'show-bottom': [];
    'transition-show': [];
    'transition-hide': [];
    'click-sound': [];
    /** A right or wrong mark was copied from its template, and is about to show. */
    'mark-copied': [template: Node];

    /** A line of a story has been up long enough. */
    'dialog-end': [];
    /** A text has typed itself out. */
    'text-end': [];
    /** Where a story's clip is, in seconds, every frame. The other three steer it, for its developers. */
    'story-time': [seconds: number];
    'story-time-jump': [seconds: number];
    'story-speed-change': [speed: number];
    'story-play-stop': [plays: boolean];

    /** A piece has come to rest, so the level looks whether it is solved. */
    gameRightAnim: [];
    /** The flat brush points this way; only the angle matters. */
    daub_rotate: [direction: Point];
    /** A wiping tool was moved by this much. */
    itemMove: [way: Point];

    // nobody in the game hears these
    /** For hosts that shake the device: a wrong mark has gone. */
    game_quake: [];
    /** For hosts that offer a hint themselves: the player has been stuck for a minute. */
    game_tip3: [];
    /** For hosts that play music of their own: a level's looping tune begins. */
    'stop-music': [];
  }
}
