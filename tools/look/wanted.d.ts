declare module 'virtual:wanted' {
  /** The files that the command line names, by their paths. */
  const files: Record<string, () => Promise<import('../../src/play/solving').LevelFile>>;
  export default files;
}
