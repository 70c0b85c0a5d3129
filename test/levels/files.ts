import type { LevelFile } from '../../src/play/solving';

const loaders = import.meta.glob<LevelFile>('../../src/levels/**/vantu_kel_level*.ts');

export interface ListedLevel {
  id: string;
  /** From the project's root. */
  path: string;
  load: () => Promise<LevelFile>;
}

/** Every level's file; none is imported before it is asked for. */
export const levelFiles: ListedLevel[] = Object.entries(loaders).map(([path, load]) => ({
  id: path.replace(/.*vantu_kel_level|\.ts$/g, ''),
  path: path.slice('../../'.length),
  load,
}));

export const levelFile = (id = '') => levelFiles.find(level => level.id === id);

const named = process.env.LEVELS?.split(',');
/** The levels that a command such as `npm run levels` has asked for; undefined in a plain test run. */
export const namedLevels = named && levelFiles.filter(({ path }) => named.includes(path));
