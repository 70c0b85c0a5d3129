/**
 * Holds the button click's audio path, without a file ending.
 */
export const SoundPath = { buttonClick: 'morra3/audios/button_click' };
