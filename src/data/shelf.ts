import { resources } from '../engine';

const texts: Record<string, () => Promise<{ default: unknown }>> = {
  tw: () => import('virtual:texts/tw'),
  en: () => import('virtual:texts/en'),
  ja: () => import('virtual:texts/ja'),
  ko: () => import('virtual:texts/ko'),
  de: () => import('virtual:texts/de'),
};

/** "tables/GameMode" is a table, "texts/en" what the game's texts are in English. */
export function shelveTables(names: readonly string[]) {
  resources.shelve('json', {
    find(path) {
      const [folder, name = ''] = path.split('/');
      if (folder === 'texts' && Object.hasOwn(texts, name)) return () => texts[name]!().then(module => module.default);
      if (folder === 'tables' && names.includes(name)) {
        return () => import('./tables').then(({ tables }) => tables[name]);
      }
    },
  });
}
