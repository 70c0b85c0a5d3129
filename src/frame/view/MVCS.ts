/** What every screen and scene is built on. */

export { ScrollItem } from '../list/ScrollItem';
export { Ctrl } from './Ctrl';
export { Data } from './Data';
export { Scene } from './Scene';
export { type ClickEntry, View } from './View';
export { VO } from './VO';
