export * from './Mute';
export * from './TouchAnswers';
export { thingAt } from './thingAt';
