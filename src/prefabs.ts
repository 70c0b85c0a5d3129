import allSounds from 'virtual:sounds';
import { Language } from './data/Language';
import { nameIn, type Prefab, pictures, resources, sounds } from './engine';

sounds.pack(allSounds);

/** Each a chunk of its own. A prefab's path ends in the name of its file: "UISetting.prefab.ts" holds "UISetting". */
const levels = import.meta.glob<Prefab>('./levels/**/{vantu_kel_level,Tips}*.ts', { import: 'default' });
const others = import.meta.glob<Prefab>('./{office,play,screens}/**/*.prefab.ts', { import: 'default' });

type Files = Record<string, () => Promise<unknown>>;

/** The files by their names without the ending. */
const named = (files: Files, ending: string) =>
  new Map(
    Object.entries(files).map(([path, load]) => [
      nameIn(path).slice(0, -ending.length),
      { part: /^\.\/(office|levels\/.+(?=\/))/.exec(path)?.[1], load },
    ]),
  );
const prefabs = new Map([...named(levels, '.ts'), ...named(others, '.prefab.ts')]);

/** With its texts and pictures, or else they would appear one after the other. */
function find(path: string) {
  const file = prefabs.get(nameIn(path));
  return (
    file &&
    (async () => {
      const texts = file.part && Language.instance.loadPart(file.part);
      const [prefab] = await Promise.all([file.load(), texts]);
      await pictures.ready;
      return prefab;
    })
  );
}

resources.shelve('prefab', { find, list: () => [...prefabs.keys()] });
resources.shelve('scene', { find });
