/*
 * Declares further reader classes, each on its own base from `readerOf` and tied to one table
 * name, with no members added. An instance holds no rows until `initByMap` gives it some; before
 * that `get` returns undefined and `count` is 0.
 */
import { readerOf } from './readers';

// Readers of tables that no edition plays at present. `Cfg` doesn't hold them, so they stay out of the build.

export class CrowdSubwayCfgReader extends readerOf('CrowdSubway') {}
/**
 * The name is neither in `OwnRows` nor begins with "LevelMap", so its rows are typed as plain
 * `Row`.
 */
export class RoleTextCfgReader extends readerOf('RoleText') {}
/**
 * The glob in `tables.ts` leaves out the files of 18, 19 and 34, so bringing one of these readers
 * into use takes a change there too.
 */
export class LevelMap18CfgReader extends readerOf('LevelMap18') {}
export class LevelMap19CfgReader extends readerOf('LevelMap19') {}
export class LevelMap34CfgReader extends readerOf('LevelMap34') {}

// other orders of the main mode
export class LevelMap1001CfgReader extends readerOf('LevelMap1001') {}
export class LevelMap1001_1CfgReader extends readerOf('LevelMap1001_1') {}
export class LevelMap1001_2CfgReader extends readerOf('LevelMap1001_2') {}
export class LevelMap1001_3CfgReader extends readerOf('LevelMap1001_3') {}
export class LevelMap1001_4CfgReader extends readerOf('LevelMap1001_4') {}
export class LevelMap1002CfgReader extends readerOf('LevelMap1002') {}
export class LevelMap1003CfgReader extends readerOf('LevelMap1003') {}
export class LevelMap1004CfgReader extends readerOf('LevelMap1004') {}
export class LevelMap1005CfgReader extends readerOf('LevelMap1005') {}
export class LevelMap1006CfgReader extends readerOf('LevelMap1006') {}
export class LevelMap1007CfgReader extends readerOf('LevelMap1007') {}
export class LevelMap1008CfgReader extends readerOf('LevelMap1008') {}
export class LevelMap1010CfgReader extends readerOf('LevelMap1010') {}
export class LevelMap1011CfgReader extends readerOf('LevelMap1011') {}
export class LevelMap1012CfgReader extends readerOf('LevelMap1012') {}
export class LevelMap1013CfgReader extends readerOf('LevelMap1013') {}
export class LevelMap1014CfgReader extends readerOf('LevelMap1014') {}
export class LevelMap1016CfgReader extends readerOf('LevelMap1016') {}
export class LevelMap1017CfgReader extends readerOf('LevelMap1017') {}
/**
 * That glob's exclusion matches whole file names: it drops "LevelMap18.json" but wouldn't drop
 * "LevelMap1018.json".
 */
export class LevelMap1018CfgReader extends readerOf('LevelMap1018') {}
export class LevelMap1019CfgReader extends readerOf('LevelMap1019') {}
export class LevelMap1020CfgReader extends readerOf('LevelMap1020') {}
