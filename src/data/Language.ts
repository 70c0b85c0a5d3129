import { device, FONT, keepTrying, type Label, labels, onReset, type RichText, typeface } from '../engine';
import { EventSystem } from '../frame/EventSystem';
import { Cfg } from './Cfg';
import { deviceLanguage } from './deviceLanguage';
import type { LanguageCode } from './rows';
import { type Filled, formatStr, GameLanguage, originOf, translate } from './texts';

/** The labels to translate again when the language changes, by node id. */
export const LanguageLabel = new Map<string, Label>();
/** Above this many labels the destroyed ones are dropped, since each keeps its whole level in memory. */
let pruneAbove = 0;
/** Rich texts don't translate themselves, so a change of language assigns their text again. */
const richTexts = new Set<RichText>();

onReset(() => {
  LanguageLabel.clear();
  richTexts.clear();
  pruneAbove = 0;
});

/** The language of all texts. Every text is written in Chinese and translated where it is shown. */
export class Language {
  private static shared?: Language;
  static get instance() {
    return (Language.shared ??= new Language());
  }

  /** Fonts by their number in the table "Font". */
  fonts = ['zh', 'ja', 'tw'].map(code => `${FONT}-${code}`);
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

  /** Switches to the device's language. */
  init() {
    try {
      this.lan = deviceLanguage();
      console.log(
        `[Language] --> 初始化语言:  lan: ${this.lan} systype: ${device.language} syscode: ${device.languageCode}`,
      );
      EventSystem.emit('language-init', this.lan);
    } catch {
      // the current language stays
    }
  }

  updateLan() {
    for (const row of Object.values(Cfg.Language.getAll())) {
      GameLanguage.set(row.zh, row[this._lan as LanguageCode] ?? '');
    }
    pruneLabels();
    for (const label of LanguageLabel.values()) {
      useFont(label);
      label.text = label.source;
    }
    pruneRichTexts();
    for (const rich of richTexts) {
      useFont(rich);
      rich.text = retranslate(rich.text, originOf(rich.text));
    }
  }

  /** Loads the texts of a part, "office" or a folder of levels such as "levels/drag/slide", before they are shown. */
  async loadPart(part: string) {
    const rows = await Cfg.Language.loadPart(part, this._lan);
    for (const row of rows) GameLanguage.set(row.zh, row[this._lan as LanguageCode] ?? '');
    void typeface.loadFor(rows.map(({ zh }) => translate(zh)).join(''), this._lan);
  }

  // ---- fixed names; the game itself never calls them

  static formatStr = formatStr;

  getIsZH() {
    return device.languageCode.includes('zh');
  }
  getIsEN() {
    return device.languageCode.includes('en');
  }
}

function pruneLabels() {
  for (const [id, label] of LanguageLabel) if (!label.isValid) LanguageLabel.delete(id);
  pruneAbove = 50 + 1.2 * LanguageLabel.size;
}

function pruneRichTexts() {
  for (const rich of richTexts) if (!rich.isValid) richTexts.delete(rich);
}

const retranslate = (text: string, origin?: Filled) =>
  origin ? formatStr(origin.format, ...origin.values) : translate(text);

/** The format and values of each label whose text came from `formatStr`. */
const origins = new WeakMap<Label, Filled & { text: string }>();

labels.onText = (text, label) => {
  const known = origins.get(label);
  const origin = known?.text === text ? known : originOf(text);
  if (origin) origins.set(label, { ...origin, text });
  return retranslate(text, origin).replace('<br/>', '\n');
};

function useFont(text: Label | RichText) {
  const { fonts, lan } = Language.instance;
  const font = fonts[Cfg.Font.get(1)?.[lan as LanguageCode] ?? -1];
  if (font) text.font = font;
}

labels.onLoad = label => {
  LanguageLabel.set(label.node.id, label);
  if (LanguageLabel.size > pruneAbove) pruneLabels();
  useFont(label);
  if (label.lineHeight === label.size) label.lineHeight += 2;
  label.text = label.source;
};

labels.onRichStart = rich => {
  pruneRichTexts();
  richTexts.add(rich);
  useFont(rich);
};
