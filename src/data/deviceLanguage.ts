import { device } from '../engine';

/**
 * The game's language that suits the device. German and Korean are left out on purpose: only an edition's settings or
 * the page's address choose them.
 */
export function deviceLanguage() {
  if (device.language === 'japanese') return 'ja';
  if (device.language !== 'chinese') return 'en';
  return /hant|tw|hk|mo/i.test(device.languageCode) ? 'tw' : 'zh';
}
