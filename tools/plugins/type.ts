import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { MadeFile } from './made-files.ts';
import { inTraditional, readLines } from './texts.ts';

const FONT = '@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf';
const LATIN = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');
/** As many characters as 40 KiB hold, and as many levels as are played while the rest is on its way. */
const FIRST = { characters: 320, levels: 6 };

const distinct = (text: string) => [...new Set(text)].filter(letter => letter >= ' ');

const read = (file: string) => readFileSync(file, 'utf8');

/** What the player reads first: the titles of the first levels, then the screens in the order of their list. */
function firstCharacters() {
  const map: { levelID: string }[] = Object.values(JSON.parse(read('assets/tables/LevelMap.json')));
  const ids = map.slice(0, FIRST.levels).map(level => level.levelID);
  const titles = readLines('assets/texts/levels/classic.tsv')
    .filter(({ levelID = '' }) => ids.includes(levelID))
    .map(({ title_zh }) => title_zh);
  const screens = read('assets/texts/screens.tsv')
    .replace(/\t.*/g, '')
    .replace(/<[^>]*>/g, '');
  return distinct(LATIN + titles.join('') + screens).slice(0, FIRST.characters);
}

/** Every character that stands anywhere in the game, and what it becomes in traditional Chinese. */
function allCharacters() {
  const files = ['src', 'assets'].flatMap(folder =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(file => `${folder}/${file}`),
  );
  const text = files
    .filter(file => /\.(ts|tsv|json)$/.test(file))
    .map(read)
    .join('');
  return distinct(LATIN + text + inTraditional(text)).sort();
}

const codes = (letters: string[]) => letters.map(letter => `U+${letter.codePointAt(0)?.toString(16)}`).join();

/** Cuts the game's typeface down to the characters in use: a small file for the first screens, one for the rest. */
export function type(): Plugin {
  let building = false;

  const cut = (name: string, letters: string[]) =>
    new MadeFile(`type/${name}.woff2`, letters.join(''), () => {
      const font = readFileSync(createRequire(import.meta.url).resolve(FONT));
      return subsetFont(font, letters.join(''), { targetFormat: 'woff2', noHinting: true, keepFeatures: ['kern'] });
    });

  const faces = () => {
    const letters = firstCharacters();
    const others = allCharacters().filter(letter => !letters.includes(letter));
    return { letters, first: cut('first', letters), rest: cut('rest', others) };
  };

  return {
    name: 'type',
    configResolved(config) {
      building = config.command === 'build';
    },
    transformIndexHtml() {
      const face = (address: string, more = '') =>
        `@font-face { font-family: Kestrin; font-weight: bold; src: url(${address}); ${more}}`;
      // cutting takes seconds: while developing, the whole typeface comes from the disk
      if (!building) return [{ tag: 'style', children: face(`/node_modules/${FONT}`) }];
      const { letters, first, rest } = faces();
      return [
        { tag: 'link', attrs: { rel: 'preload', as: 'font', crossorigin: true, href: first.address } },
        {
          tag: 'style',
          children: `${face(rest.address)}\n${face(first.address, `unicode-range: ${codes(letters)} `)}`,
        },
      ];
    },
    async generateBundle() {
      const { first, rest } = faces();
      for (const file of [first, rest]) {
        this.emitFile({ type: 'asset', fileName: file.address, source: await file.bytes() });
      }
    },
  };
}
