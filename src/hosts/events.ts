// makes this file a module, so that it adds to the bus's events
export {};

declare module '../engine/device/bus' {
  interface Events {
    /** The server's switches can't be had; the defaults stay. */
    'bms-switch-fail': [];
    /** A rewarded video has begun. */
    adStartPlay: [];
    /** The Android shell has shown an ad to its end. */
    'ad-finished': [];
    'native-imgbanner-close': [];
    'native-imgbanner-fail': [];
    hideNativeAds: [];

    // nobody in the game hears these: they keep hosts and analytics informed
    /** It is known whether the player's address is on the server's list. */
    'bms-ip': [];
    'ad-close': [];
    'native-imgbanner-show': [];
    /** The shell's own privacy button was pressed. */
    BtnPrivacyClick: [];
    /** The host's own sounds are to be silent during a video. */
    setMute: [isMute: boolean];
  }
}
