export * from './Mute';
export * from './TouchAnswers';
