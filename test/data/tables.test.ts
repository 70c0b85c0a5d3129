import { beforeAll, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { DrawOneCfgReader } from '../../src/data/DrawOneCfg';
import { LevelMapCfgReader } from '../../src/data/LevelMapCfg';
import { readers } from '../../src/data/readers';
import type { TConfig } from '../../src/data/TConfig';
import { filesIn } from '../../tools/plugins/files';
import { readLines } from '../../tools/plugins/texts';

beforeAll(async () => {
  expect(Cfg.Font.get(1)).toBeUndefined();
  await Cfg.initBySingleJson();
  await Cfg.Language.load('en');
});

test('every table has its rows, numbered from 1', () => {
  const counts = Object.fromEntries(Object.entries(Cfg).map(([name, table]) => [name, table.count]));
  const { Language, ...others } = counts;
  expect(Language).toBeGreaterThan(2000);
  expect(others).toEqual({
    ...{ ChatMode: 0, Dialog: 299, Font: 1, GameMode: 12, Result: 441, Sound: 23, Tips: 490 },
    ...{ LevelMap0: 119, LevelMap1: 20, LevelMap2: 25, LevelMap3: 15, LevelMap4: 14, LevelMap5: 29, LevelMap6: 16 },
    ...{ LevelMap7: 16, LevelMap9: 15, LevelMap12: 24, LevelMap12_1: 23, LevelMap21: 22, LevelMap22: 43 },
    ...{ LevelMap999: 152, LevelMaptest: 142 },
  });
  for (const table of Object.values<TConfig>({ ...Cfg })) {
    expect(Object.values(table.getAll()).map(row => row.id)).toEqual(
      Array.from({ length: table.count }, (_, i) => i + 1),
    );
  }
  expect(Cfg.GameMode.get('3')).toBe(Cfg.GameMode.get(3));
  expect(Cfg.GameMode.get(13) ?? Cfg.GameMode.get('constructor')).toBeUndefined();
});

test('tables with rows of their own, and readers outside the registry', () => {
  expect(new LevelMapCfgReader().get(1)).toMatchObject({ levelID: '-1', mapID: 1 });
  const grids = new DrawOneCfgReader();
  expect([grids.count, grids.get(-237), grids.get(1)]).toEqual([
    25,
    { id: -237, step: [4, 1], map: [1, 2, 2, 2], roleIndex: 0 },
    undefined,
  ]);
  expect(new readers.ChatLibraryCfg!.ChatLibraryCfgReader!()).toMatchObject({ _name: 'ChatLibrary', count: 0 });
  expect(Cfg.levelMap('LevelMap18') ?? Cfg.levelMap('GameMode')).toBeUndefined();
});

test('rows are never replaced', () => {
  const complaint = vi.spyOn(console, 'error').mockReturnValue();
  const first = Cfg.GameMode.get(1);
  Cfg.GameMode.initByMap({});
  expect(Cfg.GameMode.get(1)).toBe(first);
  expect(complaint).toHaveBeenCalledWith('GameMode TConfig.initByMap repetition');
});

interface Written {
  title?: string;
  hint?: string;
  win?: string;
}

/** The text files by level, and by Chinese text every English one that stands beside it. */
function readTexts() {
  const levels = new Map<string, Written>();
  const english = new Map<string, Set<string>>();
  for (const file of filesIn('assets/texts', '.tsv')) {
    for (const line of readLines(file)) {
      if (line.levelID) levels.set(line.levelID, { title: line.title_zh, hint: line.hint_zh, win: line.win_zh });
      for (const [column, chinese] of Object.entries(line)) {
        if (!/(^|_)zh$/.test(column)) continue;
        const texts = english.get(chinese) ?? new Set();
        english.set(chinese, texts.add(line[column.replace(/zh$/, 'en')] ?? ''));
      }
    }
  }
  return { levels, english };
}

test('every level that is played has its texts, and every text one translation', () => {
  const { levels, english } = readTexts();
  const played = Object.values(Cfg.GameMode.getAll()).map(row => `LevelMap${row.GameModeID}`);
  const missing = [...played, 'LevelMap12_1', 'LevelMap999'].flatMap(name =>
    Object.values(Cfg.levelMap(name)!.getAll()).flatMap(({ id, levelID }) => {
      const written = levels.get(levelID) ?? {};
      const needed = levelID.includes('story') ? (['hint'] as const) : (['title', 'hint', 'win'] as const);
      return needed.filter(kind => !written[kind]).map(kind => `${name} ${id}: ${levelID} has no ${kind}`);
    }),
  );
  expect(missing).toEqual([]);
  expect([...english].filter(([, texts]) => texts.size !== 1 || texts.has(''))).toEqual([]);
});

test('every line of the stories is a text or a picture: any other would hold its story for ever', () => {
  const rows = Object.values(Cfg.Dialog.getAll());
  expect(rows.filter(row => ![1, 2].includes(row.type))).toEqual([]);
});
