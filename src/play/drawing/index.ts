export * from './DrawGraphics';
export * from './DrawGraphisCom';
export * from './MyPen';
export * from './MyPoint';
export * from './MyTip';
export * from './Pen';
export * from './pencilSign';
export * from './tracing';
