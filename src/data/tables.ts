import texts from 'virtual:tables';

const assets = import.meta.glob<unknown>(
  ['../../assets/tables/*.json', '!../../assets/tables/LevelMap{18,19,34}.json'],
  { eager: true, import: 'default' },
);

/** Every table that the game loads at its start, by name; one file over the wire. */
export const tables: Record<string, unknown> = { ...texts };
for (const [path, table] of Object.entries(assets)) tables[path.replace(/^.*\/|\.json$/g, '')] = table;
