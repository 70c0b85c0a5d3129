export * from './CircleEff';
export * from './ClueTips';
export * from './DetectiveLevel';
