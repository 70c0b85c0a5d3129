export * from './ChatMode';
export * from './chatScreen';
export * from './DialogItem';
