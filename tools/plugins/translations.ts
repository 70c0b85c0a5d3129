import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { filesIn } from './files.ts';
import {
  allTexts,
  LANGUAGES,
  levelIn,
  quotedIn,
  readLines,
  type Text,
  textFile,
  textFiles,
  textsByLevel,
  withTraditional,
} from './texts.ts';

const PREFIX = 'virtual:texts/';
/** Modules here bring their own translations. */
const PACKING = /\/(src\/(levels|office)|assets\/tables\/office)\//;

/** Splits the texts into those that each module brings along, and those that load with a language at the start. */
export function cutTexts() {
  const all = allTexts();
  const byLevel = textsByLevel();
  const files = [...filesIn('src', '.ts'), ...filesIn('assets', '.json')].map(file => normalizePath(resolve(file)));
  const known = (sources: string[]) => [...new Set(sources)].flatMap(zh => all.get(zh) ?? []);

  const packing = files.filter(file => PACKING.test(file));
  const byModule = new Map(
    packing.map(file => [file, known([...quotedIn(file), ...(byLevel.get(levelIn(file) ?? '') ?? [])])]),
  );
  const later = new Set([...byModule.values(), ...[...byLevel.values()].map(known)].flat());
  const needed = new Set([
    ...readLines(textFile('zh', 'screens.tsv')).map(({ zh }) => zh),
    ...files.filter(file => !PACKING.test(file)).flatMap(quotedIn),
  ]);
  // a text that no module names whole may be put together anywhere
  return { byModule, atStart: [...all.values()].filter(text => needed.has(text.zh) || !later.has(text)) };
}

/**
 * `virtual:texts/en` tells what the Chinese texts are in English. In the finished site it holds only what the screens
 * need, and each level has its translations in its own chunk.
 */
export function translations(): Plugin {
  let building = false;
  let cut: ReturnType<typeof cutTexts> | undefined;

  return {
    name: 'translations',
    configResolved(config) {
      building = config.command === 'build';
    },
    buildStart() {
      if (building) cut = cutTexts();
    },
    resolveId: id => (id.startsWith(PREFIX) ? `\0${id}` : undefined),
    load(id) {
      const language = LANGUAGES.find(code => id === `\0${PREFIX}${code}`);
      if (!language) return;
      for (const file of textFiles()) this.addWatchFile(resolve(file));
      const translated = (text: Text) => (language === 'tw' ? withTraditional(text) : text)[language];
      const texts = cut?.atStart ?? [...allTexts().values()];
      return `export default ${JSON.stringify(Object.fromEntries(texts.map(text => [text.zh, translated(text)])))}`;
    },
    transform(code, id) {
      const texts = cut?.byModule.get(id);
      if (!texts?.length) return;
      const from = normalizePath(resolve('src/data/Language.ts'));
      const packing = `import { packTexts } from '${from}'; packTexts(${JSON.stringify(texts.map(withTraditional))}); `;
      return { code: packing + code, map: null };
    },
  };
}
