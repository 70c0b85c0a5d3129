import { readFileSync } from 'node:fs';
import { filesIn } from './files.ts';
import { allTexts, inTraditional, levelIn, quotedIn, readLines, textFile, textsByLevel, withImports } from './texts.ts';

const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');
/** The most characters in one file, about 40 KiB: what a single rare character can cost. */
const SLICE = 300;
/** The Chinese, Japanese and Korean characters and their punctuation begin here. */
const EAST_ASIAN = '\u2e80';
/** The typeface has no Korean; the device's own font stands in. */
const KOREAN = /\p{Script=Hangul}/u;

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

/** Every character of the game once, in slices: those that are needed at the same time lie together. Latin is first. */
export function sliceLetters(): [name: string, letters: string[]][] {
  const texts = allTexts();
  const everything = [...filesIn('src', '.ts'), ...filesIn('assets', '.tsv'), ...filesIn('assets', '.json')]
    .map(read)
    .join('');
  const screens = (...names: string[]) => quotedInFolders(...names.map(name => `src/screens/${name}`));
  const needs = {
    title: [...screens('splash', 'start'), ...quotedIn('assets/tables/GameMode.json')],
    first: [...screens('game', 'stamina', 'currency'), ...quotedInFolders('src/play'), ...textsOfFirstLevel()],
    screens: readLines(textFile('zh', 'screens.tsv')).map(({ zh }) => zh),
    rest: [...texts.keys(), everything],
  };

  const taken = new Set<string>();
  const slices: [string, string[]][] = [];
  const take = (name: string, text: string) => {
    const fresh = [...new Set(text)].filter(letter => letter >= ' ' && !KOREAN.test(letter) && !taken.has(letter));
    for (const letter of fresh) taken.add(letter);
    for (let i = 0; i < fresh.length; i += SLICE)
      slices.push([`${name}-${i / SLICE}`, fresh.slice(i, i + SLICE).sort()]);
  };
  take('latin', ASCII + [...new Set(everything)].filter(letter => letter < EAST_ASIAN).join(''));
  // Japanese shares characters with Chinese, whose players must not fetch its slices for them
  for (const stages of [['title', 'first'], ['screens'], ['rest']] as const) {
    for (const stage of stages) {
      take(stage, needs[stage].join(''));
      take(`${stage}-tw`, needs[stage].map(zh => texts.get(zh)?.tw ?? inTraditional(zh)).join(''));
    }
    for (const stage of stages) take(`${stage}-ja`, needs[stage].map(zh => texts.get(zh)?.ja ?? '').join(''));
  }
  return slices;
}
