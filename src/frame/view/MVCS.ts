/** What every screen and scene is built on. */
export { Ctrl } from './Ctrl';
export { Data } from './Data';
export { Scene } from './Scene';
export { ScrollItem } from './ScrollItem';
export { type ClickEntry, View } from './View';
export { VO } from './VO';
