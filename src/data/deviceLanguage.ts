import { device } from '../engine';

/** The game's language that suits the device. */
export function deviceLanguage() {
  if (device.language === 'japanese') return 'ja';
  if (device.language !== 'chinese') return 'en';
  return /hant|tw|hk|mo/i.test(device.languageCode) ? 'tw' : 'zh';
}
