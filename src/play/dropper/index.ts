export * from './canvas';
export * from './DropPaintGame';
export * from './DropPaintMask';
export * from './DropPaintNeedle';
export * from './vantu_kel_level-droppaint-base';
export * from './vantu_kel_level-droppaint-template';
