import languages from 'virtual:texts';
import { resources } from '../engine';

/** The texts of the screens, or those of a part such as "levels/drag/slide". */
async function loadTexts(language: string, part: string) {
  const { default: texts, parts } = await languages[language]!();
  return part ? ((await parts[part]?.())?.default ?? {}) : texts;
}

/** "tables/GameMode" is a table, "texts/en/" what the texts of the screens are in English. */
export function shelveTables(names: readonly string[]) {
  resources.shelve('json', {
    find(path) {
      const [folder, name = '', ...part] = path.split('/');
      if (folder === 'texts' && Object.hasOwn(languages, name)) return () => loadTexts(name, part.join('/'));
      if (folder === 'tables' && names.includes(name)) {
        return () => import('./tables').then(({ tables }) => tables[name]);
      }
    },
  });
}
