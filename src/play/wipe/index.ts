export * from './crumbs';
export * from './Daub';
export * from './DaubComponent';
export * from './DaubGame';
export * from './DaubGameBase';
export * from './layer';
export * from './Vesplin3_Daub';
export * from './wiping';
export { CLICK_PAUSE, TOOL_BRUSH } from './withTools';
