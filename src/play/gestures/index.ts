export * from './DragItem';
export * from './draggers';
export * from './listening';
export * from './space';
export * from './vantu_collision';
