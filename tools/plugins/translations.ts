import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { filesIn } from './files.ts';
import {
  allTexts,
  LANGUAGES,
  quotedIn,
  readLines,
  sourceNames,
  type Text,
  textFile,
  textFiles,
  withImports,
  withTraditional,
} from './texts.ts';

const TEXTS = '\0virtual:texts';
const PREFIX = `${TEXTS}/`;
const CODES = ['zh', ...LANGUAGES] as const;
const SCREENS = 'screens.tsv';
/** The code of each part lies in the folder of its name; the office's tables come with it. */
const inParts = (file: string) => /^(src\/(levels|office)|assets\/tables\/office)\//.test(normalizePath(file));

const codeOf = (part: string) => [
  ...new Set(filesIn(`src/${part}`, '.ts').flatMap(file => [...withImports(file)])),
  ...(part === 'office' ? filesIn('assets/tables/office', '.json') : []),
];

/** Cuts the texts into those that every player needs at the start, and those that come with a folder of levels. */
export function cutTexts() {
  const all = allTexts();
  const chinese = (name: string) => readLines(textFile('zh', name)).map(({ zh }) => zh);
  const names = sourceNames().filter(name => name !== SCREENS);
  const parts = new Map(names.map(name => [name.replace('.tsv', ''), new Set(chinese(name))]));
  for (const [part, texts] of parts) for (const text of codeOf(part).flatMap(quotedIn)) texts.add(text);

  const elsewhere = [...filesIn('src', '.ts'), ...filesIn('assets', '.json')].filter(file => !inParts(file));
  const atStart = new Set([...chinese(SCREENS), ...elsewhere.flatMap(quotedIn)]);
  const known = (texts: Iterable<string>) => [...texts].flatMap(zh => all.get(zh) ?? []);
  return {
    atStart: known(atStart),
    parts: new Map([...parts].map(([part, texts]) => [part, known(texts).filter(({ zh }) => !atStart.has(zh))])),
  };
}

/** The name of a part's script in the finished site. */
export const scriptOf = (language: string, part: string) => `${language}_${part.replaceAll('/', '_')}`;

const loaders = (scripts: Iterable<readonly [name: string, script: string]>) =>
  `{ ${[...scripts].map(([name, script]) => `'${name}': () => import('virtual:texts/${script}')`)} }`;

/**
 * `virtual:texts` loads the languages. Each tells what the Chinese texts are in it: in the finished site only those
 * that the screens need, with the loaders of its parts. So a folder of levels comes with its texts in one language.
 */
export function translations(): Plugin {
  let cut: ReturnType<typeof cutTexts> = { atStart: [], parts: new Map() };
  let building = false;

  const table = (texts: Iterable<Text>, language: keyof Text) => {
    const cells = [...texts].map(text => [text.zh, (language === 'tw' ? withTraditional(text) : text)[language]]);
    return `export default ${JSON.stringify(Object.fromEntries(cells))};`;
  };

  return {
    name: 'translations',
    configResolved(config) {
      building = config.command === 'build';
    },
    buildStart() {
      if (building) cut = cutTexts();
    },
    resolveId: id => (`\0${id}`.startsWith(TEXTS) ? `\0${id}` : undefined),
    load(id) {
      if (id === TEXTS) return `export default ${loaders(CODES.map(code => [code, code]))}`;
      if (!id.startsWith(PREFIX)) return;
      if (!building) for (const file of textFiles()) this.addWatchFile(resolve(file));
      const language = CODES.find(code => id.startsWith(PREFIX + code))!;
      const parts = [...cut.parts].map(([name, texts]) => ({ name, texts, script: scriptOf(language, name) }));
      const part = parts.find(({ script }) => id === PREFIX + script);
      if (part) return table(part.texts, language);
      const texts = building ? cut.atStart : allTexts().values();
      // the screens are written in Chinese; a part also tells which characters to fetch
      const start = table(language === 'zh' ? [] : texts, language);
      return `${start}\nexport const parts = ${loaders(parts.map(({ name, script }) => [name, script]))};`;
    },
  };
}
