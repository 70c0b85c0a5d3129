export * from './PipleGame';
