export * from './bubble';
export * from './ChooseNode';
export * from './DialogGameBubble';
export * from './Dialogue';
export * from './PhoneDialog';
export * from './RoleBubbleText';
export * from './typewriterDialogue';
export * from './typing';
