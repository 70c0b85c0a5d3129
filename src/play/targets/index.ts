export * from './aimDial';
export * from './Cockroach2';
export * from './TakeAim';
export * from './toyBeetle';
export * from './WhackAMole';
