import { readFileSync } from 'node:fs';
import { filesIn } from './files.ts';
import {
  allTexts,
  levelIn,
  quotedIn,
  readLines,
  textFile,
  textsByLevel,
  withImports,
  withTraditional,
} from './texts.ts';

const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');
/** The most characters in one file, about 40 KiB: what a single rare character can cost. */
const SLICE = 300;
/** Chinese, Japanese and Korean characters and their punctuation. Rare ones and emoji come from the device. */
const EAST_ASIAN = /[\u2e80-\uffff]/u;
const LATIN = /[ -\u2e7f]/u;
/** The languages that need more than Latin characters, each with shapes of its own. */
export const SCRIPTS = ['zh', 'tw', 'ja', 'ko'] as const;
export type Script = (typeof SCRIPTS)[number] | 'latin';

export interface Slice {
  script: Script;
  name: string;
  letters: string[];
}

const read = (file: string) => readFileSync(file, 'utf8');
const table = <Row>(name: string): Row[] => Object.values(JSON.parse(read(`assets/tables/${name}.json`)));
const quotedInFolders = (...folders: string[]) => folders.flatMap(folder => filesIn(folder, '.ts')).flatMap(quotedIn);

/** The texts of the level that a new player meets first. */
function textsOfFirstLevel() {
  const [{ GameModeID } = { GameModeID: 0 }] = table<{ GameModeID: number }>('GameMode');
  const levelID = table<{ levelID: string }>(`LevelMap${GameModeID}`)[0]!.levelID;
  const files = filesIn('src/levels', '.ts').filter(file => levelIn(file) === levelID);
  return [...(textsByLevel().get(levelID) ?? []), ...files.flatMap(file => [...withImports(file)]).flatMap(quotedIn)];
}

/**
 * The characters of the game in slices: first the Latin ones, which serve all languages, then those of each language.
 * What is needed first lies together.
 */
export function sliceLetters(): Slice[] {
  const texts = new Map([...allTexts()].map(([zh, text]) => [zh, withTraditional(text)]));
  const code = [...filesIn('src', '.ts'), ...filesIn('assets', '.json')].map(read);
  const screens = (...names: string[]) => quotedInFolders(...names.map(name => `src/screens/${name}`));
  const needs = {
    title: [...screens('splash', 'start'), ...quotedIn('assets/tables/GameMode.json')],
    first: [...screens('game', 'stamina', 'currency'), ...quotedInFolders('src/play'), ...textsOfFirstLevel()],
    screens: readLines(textFile('zh', 'screens.tsv')).map(({ zh }) => zh),
    rest: [...texts.keys(), ...quotedInFolders('src'), ...filesIn('assets', '.json').flatMap(quotedIn)],
  };

  const slices: Slice[] = [];
  const cut = (script: Script, name: string, text: string, wanted: (letter: string) => boolean) => {
    const letters = [...new Set(text)].filter(wanted).sort();
    for (let i = 0; i < letters.length; i += SLICE)
      slices.push({ script, name: `${script}-${name}-${i / SLICE}`, letters: letters.slice(i, i + SLICE) });
    return letters;
  };
  const translations = [...texts.values()].flatMap(text => Object.values(text));
  cut('latin', 'all', [ASCII, ...code, ...translations].join(''), letter => LATIN.test(letter));
  for (const script of SCRIPTS) {
    const taken = new Set<string>();
    for (const [stage, sources] of Object.entries(needs)) {
      const shown = script === 'zh' ? sources : sources.map(zh => texts.get(zh)?.[script] ?? '');
      const letters = cut(script, stage, shown.join(''), letter => EAST_ASIAN.test(letter) && !taken.has(letter));
      for (const letter of letters) taken.add(letter);
    }
  }
  return slices;
}
