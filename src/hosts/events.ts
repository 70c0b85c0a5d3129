// makes this file a module, so that it adds to the bus's events
export {};

declare module '../engine/device/bus' {
  interface Events {
    /** The server's switches didn't arrive; the defaults stay. */
    'bms-switch-fail': [];
    /** A rewarded video has begun. */
    adStartPlay: [];
    /** An ad of any kind was watched to its end. */
    'ad-finished': [];
    'native-imgbanner-close': [];
    'native-imgbanner-fail': [];
    hideNativeAds: [];

    // nobody in the game hears these
    /** For shells: the server has said whether this address gets the special offers. */
    'bms-ip': [];
    /** For shells that show something of their own after an ad. */
    'ad-close': [];
    'native-imgbanner-show': [];
    /** For shells: the privacy button of the shell was pressed. */
    BtnPrivacyClick: [];
    /** For the host's own sounds, which are to be silent during a video. */
    setMute: [isMute: boolean];
  }
}
