export * from './LineMatching';
export * from './LineMatching2';
export * from './Matching';
