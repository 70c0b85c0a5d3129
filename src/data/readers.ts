import { LanguageCfgReader } from './LanguageCfg';
import { TConfig } from './TConfig';

/** The tables that the game loads at its start. */
export const registered = [
  'ChatLibrary',
  'ChatMode',
  'Dialog',
  'GameMode',
  'Language',
  'LevelMap0',
  'LevelMap12',
  'LevelMap1',
  'LevelMap21',
  'LevelMap22',
  'LevelMap2',
  'LevelMap3',
  'LevelMap4',
  'LevelMap5',
  'LevelMap6',
  'LevelMap7',
  'LevelMap999',
  'LevelMap9',
  'LevelMaptest',
  'Result',
  'Sound',
  'Tips',
  'Font',
  'LevelMap12_1',
] as const;
export type Registered = (typeof registered)[number];

const unused = ['CrowdSubway', 'RoleText', 'LevelMap18', 'LevelMap19', 'LevelMap34'];
const mapsOfShells = [
  ...['1001_1', '1001_2', '1001_3', '1001_4', '1001', '1002', '1003', '1004', '1005', '1006', '1007', '1008'],
  ...['1010', '1011', '1012', '1013', '1014', '1016', '1017', '1018', '1019', '1020'],
].map(number => `LevelMap${number}`);

type ReaderClass = new () => TConfig;

/** The readers' classes by the names of their modules and their own: `readers.GameModeCfg.GameModeCfgReader`. */
export const readers: Record<string, Record<string, ReaderClass>> = {};
for (const table of [...registered, ...unused, ...mapsOfShells]) {
  readers[`${table}Cfg`] = {
    [`${table}CfgReader`]: class extends TConfig {
      constructor() {
        super(table);
      }
    },
  };
}
readers.LanguageCfg = { LanguageCfgReader };
