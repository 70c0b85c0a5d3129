import { resources } from '../engine';
import type { LanguageCode, LanguageRow } from './rows';
import { TConfig } from './TConfig';

const pathOf = (language: string, part: string) => `texts/${language}/${part}`;

/**
 * The texts by language. Each language comes when it is asked for, and the rows gain its column. The screens' texts
 * come at once, those of each part, such as a folder of levels, when the part is first needed.
 */
export class LanguageCfgReader extends TConfig<LanguageRow> {
  private readonly rows: Record<string, LanguageRow> = {};
  private readonly byText = new Map<string, LanguageRow>();
  private readonly loaded = new Set<string>();
  private readonly parts = new Set(['']);

  constructor() {
    super('Language');
    this.initByMap(this.rows);
  }

  override get count() {
    return this.byText.size;
  }

  /** True for a language that the game speaks. */
  knows(language: string) {
    // "en/" would name a part of English
    return !language.includes('/') && resources.exists('json', pathOf(language, ''));
  }

  /** True when this language needs no further loading. */
  has(language: string) {
    return !this.missing(language).length;
  }

  /** Loads a language for all parts that are in use. */
  async load(language: string) {
    await Promise.all(this.missing(language).map(path => this.fetch(language, path)));
  }

  /** Loads a part, here and with every later language. Returns its rows. */
  async loadPart(part: string, language: string) {
    this.parts.add(part);
    await this.load(language);
    const texts = resources.get('json', pathOf(language, part)) ?? {};
    return Object.keys(texts).map(zh => this.rowOf(zh));
  }

  private missing(language: string) {
    return [...this.parts]
      .map(part => pathOf(language, part))
      .filter(path => !this.loaded.has(path) && resources.exists('json', path));
  }

  private async fetch(language: string, path: string) {
    const texts = (await resources.load('json', path)) as Record<string, string>;
    this.loaded.add(path);
    for (const [zh, text] of Object.entries(texts)) this.rowOf(zh)[language as LanguageCode] = text;
  }

  private rowOf(zh: string) {
    let row = this.byText.get(zh);
    if (!row) {
      row = { id: this.byText.size + 1, zh };
      this.byText.set(zh, row);
      this.rows[row.id] = row;
    }
    return row;
  }
}
