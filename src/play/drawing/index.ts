export * from './DrawGraphics';
export * from './DrawGraphisCom';
export * from './MyTip';
