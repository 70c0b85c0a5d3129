import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { normalizePath } from 'vite';
import { filesIn } from './plugins/files.ts';
import { levelIn } from './plugins/texts.ts';
import { scriptOf } from './plugins/translations.ts';
import { type BuiltSite, openTitle, PHONE, tapStart } from './site.ts';

/** In KiB over the wire, for each language. */
export const LIMITS = { 'up to the title': 500, 'from there to the first level': 300, 'a further level': 60 };
type Step = keyof typeof LIMITS;

/** The devices of each language; the last two are chosen by the address only. */
const PLAYERS = {
  zh: ['zh-CN', ''],
  tw: ['zh-TW', ''],
  ja: ['ja-JP', ''],
  en: ['en-GB', ''],
  ko: ['ko-KR', '?lang=ko'],
  de: ['de-DE', '?lang=de'],
} as const;
export type WeighedLanguage = keyof typeof PLAYERS;

/** Milliseconds without a request after which all that a screen loads ahead has been counted with it. */
const SETTLED = 2500;

interface Weight {
  /** The language, and where the step is a further level the heaviest one. */
  name: string;
  step: Step;
  size: number;
}

/** The scripts of the site, each with its compressed KiB and the scripts that it imports. */
function readChunks({ folder }: BuiltSite) {
  const names = readdirSync(join(folder, 'assets')).filter(name => name.endsWith('.js'));
  return new Map(
    names.map(name => {
      const code = readFileSync(join(folder, 'assets', name), 'utf8');
      const imports = [...code.matchAll(/(?:from|import)"\.\/([^"]+\.js)"/g)].map(([, imported]) => imported!);
      return [name, { size: gzipSync(code).length / 1024, imports }];
    }),
  );
}

/** By level ID, its script and that of its folder's texts in a language. */
function scriptsOfLevels(scripts: string[], language: string) {
  const byName = new Map(scripts.map(script => [script.replace(/-[\w-]{8}\.js$/, ''), script]));
  return new Map(
    filesIn('src/levels', '.ts').map(file => {
      const texts = scriptOf(language, normalizePath(relative('src', dirname(file))));
      return [levelIn(file), [basename(file, '.ts'), texts].flatMap(name => byName.get(name) ?? [])];
    }),
  );
}

/** The level that adds most to the scripts that a player has fetched up to the first level of its mode. */
function heaviestLevel(chunks: ReturnType<typeof readChunks>, fetched: string[], language: string) {
  const levels = scriptsOfLevels([...chunks.keys()], language);
  const withImports = (...names: string[]) => {
    const all = new Set(names);
    for (const name of all) for (const imported of chunks.get(name)?.imports ?? []) all.add(imported);
    return all;
  };
  const all = filesIn('assets/tables', '.json')
    .filter(file => /LevelMap\d/.test(file))
    .flatMap(file => {
      const rows = Object.values<{ levelID: string }>(JSON.parse(readFileSync(file, 'utf8')));
      const [first, ...further] = rows.map(({ levelID }) => levelID);
      const brought = withImports(...(levels.get(first) ?? []), ...fetched);
      return further.map(id => {
        const added = [...withImports(...(levels.get(id) ?? []))].filter(each => !brought.has(each));
        return { id, size: added.reduce((sum, each) => sum + chunks.get(each)!.size, 0) };
      });
    });
  return all.reduce((most, each) => (each.size > most.size ? each : most));
}

/** Scripts that need each other in a circle fail when they are loaded. */
async function loadEveryScript(chunks: ReturnType<typeof readChunks>, page: Page) {
  // between the frames of a running game that takes twice as long
  await page.evaluate('requestAnimationFrame = () => 0');
  for (const [name, { imports }] of chunks) {
    if (imports.length) await page.evaluate(`import('/assets/${name}').then(() => {})`);
  }
}

/** Plays the site up to the first level in each language. */
export async function weigh(site: BuiltSite, browser: Browser, languages = Object.keys(PLAYERS) as WeighedLanguage[]) {
  const chunks = readChunks(site);
  const faults: string[] = [];
  const weights: Weight[] = [];
  for (const name of languages) {
    const [locale, settings] = PLAYERS[name];
    const weighPage = async (step: Step, work: () => Promise<unknown>) =>
      weights.push({ name, step, size: await site.weigh(work, SETTLED) });
    const page = await browser.newPage({ ...PHONE, locale });
    page.on('pageerror', error => faults.push(`${error.stack}`));
    site.requests.length = 0;
    await weighPage('up to the title', () => openTitle(page, site.address + settings));
    await weighPage('from there to the first level', () => tapStart(page));
    const fetched = site.requests.map(path => basename(path));
    const { id, size } = heaviestLevel(chunks, fetched, name);
    weights.push({ name: `${name}, ${id}`, step: 'a further level', size });
    if (name === languages[0]) await loadEveryScript(chunks, page);
    await page.close();
  }
  return { weights, faults };
}
