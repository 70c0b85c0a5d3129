import { device, keepTrying, type Label, labels, type RichText, typeface } from '../engine';
import { EventSystem } from '../frame/EventSystem';
import { Cfg } from './Cfg';
import { deviceLanguage } from './deviceLanguage';
import type { LanguageCode, LanguageRow } from './rows';
import { type Filled, formatStr, GameLanguage, originOf, translate } from './texts';

/** The labels that a change of language reaches, by their nodes. */
export const LanguageLabel = new Map<string, Label>();
/** With more than this, those that have ended are sought out: each keeps its whole level in memory. */
let most = 0;
/** They say what they were given, so they are given it anew. */
const richTexts = new Set<RichText>();

/** The language of all texts. Every text is written in Chinese and translated where it is shown. */
export class Language {
  private static only?: Language;
  static get instance() {
    return (Language.only ??= new Language());
  }
  static formatStr = formatStr;

  /** Fonts by their number in the table "Font". */
  fonts: string[] = [];
  lastLan = 'zh';
  private _lan = 'zh';

  get lan() {
    return this._lan;
  }
  set lan(code: string) {
    this.lastLan = this._lan;
    this._lan = code;
    this.updateLan();
    if (Cfg.Language.has(code)) return;
    void keepTrying(
      () => Cfg.Language.load(code),
      () => this._lan === code,
    ).then(() => this.updateLan());
  }

  /** Takes the device's language. */
  init() {
    try {
      this.lan = deviceLanguage();
      console.log(
        `[Language] --> 初始化语言:  lan: ${this.lan} systype: ${device.language} syscode: ${device.languageCode}`,
      );
      EventSystem.emit('language-init', this.lan);
    } catch {
      // the game is played in the language that it has
    }
  }

  updateLan() {
    for (const row of Object.values(Cfg.Language.getAll())) {
      GameLanguage.set(row.zh, row[this._lan as LanguageCode] ?? '');
    }
    forgetLabels();
    for (const label of LanguageLabel.values()) label.text = label.source;
    forgetRichTexts();
    for (const rich of richTexts) rich.text = retold(rich.text, originOf(rich.text));
  }

  getIsZH() {
    return device.languageCode.includes('zh');
  }
  getIsEN() {
    return device.languageCode.includes('en');
  }
}

/** The build adds a call of this to every level module, with the translations of the texts that it shows. */
export function packTexts(texts: Omit<LanguageRow, 'id'>[]) {
  for (const text of texts) {
    Cfg.Language.add(text);
    GameLanguage.set(text.zh, text[Language.instance.lan as LanguageCode] ?? '');
  }
  typeface.loadFor(texts.map(({ zh }) => translate(zh)).join(''));
}

function forgetLabels() {
  for (const [id, label] of LanguageLabel) if (!label.isValid) LanguageLabel.delete(id);
  most = 50 + 1.2 * LanguageLabel.size;
}

function forgetRichTexts() {
  for (const rich of richTexts) if (!rich.isValid) richTexts.delete(rich);
}

const retold = (text: string, origin?: Filled) =>
  origin ? formatStr(origin.format, ...origin.values) : translate(text);

/** How the text of a label was put together, if it was. */
const origins = new WeakMap<Label, Filled & { text: string }>();

labels.onText = (text, label) => {
  const known = origins.get(label);
  const origin = known?.text === text ? known : originOf(text);
  if (origin) origins.set(label, { ...origin, text });
  return retold(text, origin).replace('<br/>', '\n');
};

function useFont(text: Label | RichText) {
  const { fonts, lan } = Language.instance;
  const font = fonts[Cfg.Font.get(1)?.[lan as LanguageCode] ?? -1];
  if (font) text.font = font;
}

labels.onLoad = label => {
  LanguageLabel.set(label.node.id, label);
  if (LanguageLabel.size > most) forgetLabels();
  useFont(label);
  if (label.lineHeight === label.size) label.lineHeight += 2;
  label.text = label.source;
};

labels.onRichStart = rich => {
  forgetRichTexts();
  richTexts.add(rich);
  useFont(rich);
};
