import { type LevelFile, movesOf } from '../../src/play/solving';

const loaders = import.meta.glob<LevelFile>('../../src/levels/**/vantu_kel_level*.ts');

export interface ListedLevel {
  id: string;
  /** The path from the project's root. */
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

export function loadLevel(id: string | number) {
  const file = levelFile(String(id));
  if (!file) throw new Error(`there is no level ${id}`);
  return file.load();
}

/** The moves that solve a level, as one flat list. */
export const solutionOf = async (id: string | number) => movesOf((await loadLevel(id)).solve)!.flat();

/** The IDs of the levels in a folder of src/levels, such as 'find/lens'. */
export const levelsIn = (folder: string) =>
  levelFiles.filter(({ path }) => path.startsWith(`src/levels/${folder}/`)).map(({ id }) => id);

const named = process.env.LEVELS?.split(',');
/** The levels that a command such as `npm run levels` has asked for; undefined in a plain test run. */
export const namedLevels = named && levelFiles.filter(({ path }) => named.includes(path));
