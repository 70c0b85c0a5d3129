export * from './finale';
