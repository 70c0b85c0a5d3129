import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { type BuiltSite, openTitle, PHONE, tapStart } from './site.ts';

/** In KiB over the wire: the page up to the title, from the first tap to the first level, and a further level. */
export const LIMITS = { title: 500, firstLevel: 300, level: 60 };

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
  name: string;
  size: number;
}
const heaviest = (weights: Weight[]) => weights.reduce((most, each) => (each.size > most.size ? each : most));

/** Loads level after level, each with what no level before it has brought, and then every other script. */
async function furtherLevels(site: BuiltSite, page: Page) {
  const load = (name: string) => page.evaluate(`import('/assets/${name}').then(() => {})`);
  const chunks = readdirSync(join(site.folder, 'assets')).filter(name => name.endsWith('.js'));
  // the typeface follows the first level, behind the play
  await site.weigh(
    () => page.evaluate(() => Promise.all([...document.fonts].map(face => face.load())).then(() => {})),
    50,
  );
  const weights: Weight[] = [];
  for (const name of chunks.filter(name => /^(vantu_kel_level|planck)/.test(name)).sort()) {
    const size = await site.weigh(() => load(name), 40);
    // physics comes with the first level of a mode that needs it
    if (!name.startsWith('planck')) weights.push({ name, size });
  }
  // parts that need each other in a circle would fail now
  for (const name of chunks) await load(name);
  return weights;
}

/** Plays the site up to the first level in each language. Tells the heaviest language at each step, and the heaviest level. */
export async function weigh(site: BuiltSite, browser: Browser, languages = Object.keys(PLAYERS) as WeighedLanguage[]) {
  const faults: string[] = [];
  const titles: Weight[] = [];
  const firstLevels: Weight[] = [];
  let levels: Weight[] = [];
  for (const name of languages) {
    const [locale, settings] = PLAYERS[name];
    const page = await browser.newPage({ ...PHONE, locale });
    page.on('pageerror', error => faults.push(`${error.stack}`));
    titles.push({ name, size: await site.weigh(() => openTitle(page, site.address + settings), SETTLED) });
    firstLevels.push({ name, size: await site.weigh(() => tapStart(page), SETTLED) });
    // a level's chunk is the same in all languages
    if (!levels.length) levels = await furtherLevels(site, page);
    await page.close();
  }
  return { title: heaviest(titles), firstLevel: heaviest(firstLevels), level: heaviest(levels), faults };
}
