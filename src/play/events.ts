import type { Node, Point } from '#engine';

declare module '../engine/device/bus' {
  interface Events {
    /** Nothing can change any more that the level is won, and its ending begins. */
    'level-won': [];
    /** The level is solved: its right mark shows. */
    game_success1: [];
    /** The win has been celebrated: the level is over. A story tells whether the next level is preloaded. */
    game_success2: [preloads?: boolean];
    /** The level asks to be placed anew. */
    onRestartBtn: [];
    /** The level can't be won any more; it waits for the player to restart it. */
    'level-lost': [];
    /** The same after a story's bad ending. */
    'story-lost': [];
    /** The player touches the level while it takes moves. */
    'level-touched': [];
    /** Somebody on the stage begins to speak. */
    'words-said': [];
    'preload-level': [];
    /** The player has rated the game. */
    'game-pingfen': [stars: number];
    /** The rating level makes way for the level that it came before. */
    game_initLevel: [];

    /** The bar of buttons below the level goes while a story plays, and comes back for the player's turn. */
    'hide-bottom': [];
    'show-bottom': [];
    /** A story covers the screen between two scenes. */
    'transition-show': [];
    'transition-hide': [];
    'click-sound': [];
    /** A right or wrong mark was copied from its template, and is about to show. */
    'mark-copied': [template: Node];

    /** A line of a story has been up long enough. */
    'dialog-end': [];
    /** A text has typed itself out. */
    'text-end': [];
    /** Tells every frame where a story's clip is. The developers' panel steers it with the next three. */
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

    // nobody in the game hears these: they keep hosts and analytics informed
    /** A wrong mark has gone. */
    game_quake: [];
    /** The player has been stuck for a minute. */
    game_tip3: [];
    /** A level begins a tune of its own, so other music is to end. */
    'stop-music': [];
  }
}
