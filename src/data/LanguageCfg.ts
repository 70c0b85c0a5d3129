import { resources } from '../engine';
import type { LanguageCode, LanguageRow } from './rows';
import { TConfig } from './TConfig';

/**
 * The texts by language. Chinese is the source and needs no table; every other language comes when it is asked for,
 * and the rows gain its column.
 */
export class LanguageCfgReader extends TConfig<LanguageRow> {
  private readonly rows: Record<string, LanguageRow> = {};
  private readonly byText = new Map<string, LanguageRow>();
  private readonly loaded = new Set(['zh']);

  constructor() {
    super('Language');
    this.initByMap(this.rows);
  }

  get count() {
    return this.byText.size;
  }

  /** True when this language needs no further loading. */
  has(language: string) {
    return this.loaded.has(language) || !resources.exists('json', `texts/${language}`);
  }

  async load(language: string) {
    if (this.has(language)) return;
    const texts = (await resources.load('json', `texts/${language}`)) as Record<string, string>;
    this.loaded.add(language);
    for (const [zh, text] of Object.entries(texts)) this.rowOf(zh)[language as LanguageCode] = text;
  }

  /** Adds a text that was packed with a level, in all its languages. */
  add(text: Omit<LanguageRow, 'id'>) {
    Object.assign(this.rowOf(text.zh), text);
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
