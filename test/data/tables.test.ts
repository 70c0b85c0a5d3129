/*
 * Checks the game's configuration tables after they have been loaded: numbering, lookups, links
 * between tables, and texts for the levels that are played. The tables are filled once before the
 * tests and shared by them, so no test may change a row. Most checks gather the offending rows and
 * compare them with an empty list, which makes a failure name its culprits. Some read the files on
 * disk instead of the loaded tables.
 */
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { beforeAll, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { DrawOneCfgReader } from '../../src/data/DrawOneCfg';
import type { DialogRow, LevelRow } from '../../src/data/rows';
import { RoleTextCfgReader } from '../../src/data/spareReaders';
import type { TConfig } from '../../src/data/TConfig';
import { movesOf } from '../../src/play/solving';
import { filesIn } from '../../tools/plugins/files';
import { allTexts, linesOf } from '../../tools/plugins/texts';
import { levelFile } from '../levels/files';
import { COMPLETE } from '../screens/wording';

beforeAll(async () => {
  // Before the tables are loaded a lookup gives undefined and does not throw. This has to stand
  // ahead of the loading call.
  expect(Cfg.Font.get(1)).toBeUndefined();
  await Cfg.initBySingleJson();
  await Cfg.Language.load('en');
});

test('every table has rows, numbered from 1', () => {
  expect(Object.keys(Cfg).filter(name => !(Cfg as unknown as Record<string, TConfig>)[name]!.count)).toEqual([]);
  for (const [name, table] of Object.entries<TConfig>({ ...Cfg })) {
    expect(table._name).toBe(name);
    // Integer keys are listed in rising order, so a table of three rows must give exactly 1, 2, 3;
    // a gap or a row with another id fails.
    expect(Object.values(table.getAll()).map(row => row.id)).toEqual(
      Array.from({ length: table.count }, (_, i) => i + 1),
    );
  }
  expect(Cfg.GameMode.get('3')).toBe(Cfg.GameMode.get(3));
  // The right side of ?? is looked up only if the left gave nothing, so this passes only when both
  // are missing. 'constructor' would be found if the lookup reached an object's inherited members.
  expect(Cfg.GameMode.get(Cfg.GameMode.count + 1) ?? Cfg.GameMode.get('constructor')).toBeUndefined();
});

test('tables with rows of their own, and readers outside the registry', () => {
  const grids = new DrawOneCfgReader();
  expect(grids.get(-237)).toEqual({ id: -237, step: [4, 1], map: [1, 2, 2, 2], roleIndex: 0 });
  expect(grids.get(-238)?.roleIndex).toBe(3);
  expect(grids.get(1)).toBeUndefined();
  expect(new RoleTextCfgReader()).toMatchObject({ _name: 'RoleText', count: 0 });
  // Neither a map number that does not exist nor a table that is no level map may be returned.
  expect(Cfg.levelMap('LevelMap18') ?? Cfg.levelMap('GameMode')).toBeUndefined();
});

test('the lists for review and for tests hold their levels in the right places', () => {
  // A missing row gives undefined in its place, so the other ids keep their positions in the
  // comparison.
  const idsIn = (table: TConfig<LevelRow>, ...levels: number[]) => levels.map(level => table.get(level)?.levelID);
  expect(idsIn(Cfg.LevelMap999, 1, 75, 133, 152)).toEqual(['-182', '-111', '-375', '-81']);
  expect(idsIn(Cfg.LevelMaptest, 1, 9, 26, 142)).toEqual(['-1', '-3', '725', '-124']);
});

test('rows hold what the game looks them up by, each once', () => {
  const rows = <R extends { id: number }>(table: TConfig<R>) => Object.values(table.getAll());
  // Returns the second and later appearances of a key: for 3, 5, 3 it gives one 3, because indexOf
  // finds the first at 0 and not at 2.
  const twice = (keys: unknown[]) => keys.filter((key, i) => keys.indexOf(key) !== i);
  expect(twice(rows(Cfg.Tips).map(row => row.levelID)), 'levels with two hints').toEqual([]);
  // Keeps the leading number of each story line. Lines from elsewhere give false and names without
  // a number give NaN; both turn into an empty list, which flatMap drops.
  const spoken = linesOf('zh').flatMap(
    ({ where, what }) => (where.startsWith('-story') && Number.parseInt(what, 10)) || [],
  );
  expect(twice(spoken), 'lines with one number').toEqual([]);
  // The key, the id and the dialogID must agree: the row under 5 has id 5 and dialogID 1005.
  const misplaced = ([key, row]: [string, DialogRow]) => row.id !== Number(key) || row.dialogID !== row.id + 1000;
  expect(Object.entries(Cfg.Dialog.getAll()).filter(misplaced), 'lines whose row has another number').toEqual([]);
  expect(twice(rows(Cfg.GameMode).map(row => row.GameModeID)), 'modes with one number').toEqual([]);
  const isTimed = ({ time, offsetY }: DialogRow) => time > 0 && Number.isFinite(offsetY);
  expect(rows(Cfg.Dialog).filter(row => !row.content || !isTimed(row))).toEqual([]);
  expect(
    rows(Cfg.GameMode).filter(row => !Cfg.levelMap(`LevelMap${row.GameModeID}`)),
    'modes without levels',
  ).toEqual([]);
  // Goes through all names in Cfg, since levelMap gives nothing for tables that hold no levels.
  const stages = Object.keys(Cfg)
    .flatMap(name => (Cfg.levelMap(name) ? rows(Cfg.levelMap(name)!) : []))
    .filter(row => row.levelID.includes('story'));
  // A levelIn of 0 is a valid start and only a missing one counts as a fault, whereas a step of 0
  // is refused.
  expect(
    stages.filter(row => !row.step || row.levelIn === undefined),
    'stages without a start',
  ).toEqual([]);
});

test('every row of every level map names a level that exists, and a story one of its stages', async () => {
  // The maps are read from the folder, so a file is checked whether or not Cfg holds it.
  const maps = filesIn('assets/tables', '.json').filter(file => basename(file).startsWith('LevelMap'));
  const missing: string[] = [];
  for (const map of maps) {
    for (const { id, levelID, step } of Object.values<LevelRow>(JSON.parse(readFileSync(map, 'utf8')))) {
      const file = await levelFile(levelID)?.load();
      // An unknown level has no file and so no solution to pass on; it ends up in the same list as
      // a step that the solution lacks.
      if (!movesOf(file?.solve, step)) missing.push(`${basename(map)} ${id}: ${levelID}`);
    }
  }
  // Without this, a wrong folder or prefix would give an empty list and the test would pass with
  // nothing checked.
  expect(maps.length).toBeGreaterThan(12);
  expect(missing).toEqual([]);
}, 120_000);

test('rows are never replaced', () => {
  // The spy keeps the expected complaint out of the output and records it for the last line.
  const complaint = vi.spyOn(console, 'error').mockReturnValue();
  const first = Cfg.GameMode.get(1);
  // The table is already filled, so this second call must leave the rows alone and only report
  // itself.
  Cfg.GameMode.initByMap({});
  expect(Cfg.GameMode.get(1)).toBe(first);
  expect(complaint).toHaveBeenCalledWith('GameMode TConfig.initByMap repetition');
});

test('every level that is played has its texts, and every text is there in each language', () => {
  // Only the first word of what is kept, so a text filed as 'hint' with more words after it still
  // counts as the level's hint.
  const written = new Set(linesOf('zh').map(({ where, what }) => `${where} ${what.split(' ')[0]}`));
  const played = Object.values(Cfg.GameMode.getAll()).map(row => `LevelMap${row.GameModeID}`);
  const missing = [...played, 'LevelMap12_1', 'LevelMap999'].flatMap(name =>
    Object.values(Cfg.levelMap(name)!.getAll()).flatMap(({ id, levelID }) => {
      // A story level needs only a hint; any other level also needs a title and a text for
      // winning.
      const needed = levelID.includes('story') ? ['hint'] : ['title', 'hint', 'win'];
      return needed
        .filter(what => !written.has(`${levelID} ${what}`))
        .map(what => `${name} ${id}: ${levelID} has no ${what}`);
    }),
  );
  expect(missing).toEqual([]);
  // traditional Chinese is converted
  const handWritten = COMPLETE.filter(language => language !== 'tw');
  // An empty text counts as missing, just like an absent one.
  expect([...allTexts().values()].filter(text => handWritten.some(language => !text[language]))).toEqual([]);
});

test('every line of the stories is a text or a picture: any other would hold its story for ever', () => {
  const rows = Object.values(Cfg.Dialog.getAll());
  // A row with any type but 1 or 2 is listed in full.
  expect(rows.filter(row => ![1, 2].includes(row.type))).toEqual([]);
});
