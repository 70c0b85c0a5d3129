import allSounds from 'virtual:sounds';
import { Language } from './data/Language';
import { type Clip, nameIn, type Prefab, pictures, resources, type Skeletal, sounds } from './engine';

sounds.pack(allSounds);

/**
 * Levels and screens, each as a chunk of its own; a prefab's path ends in the name of its file. Files that hold no
 * prefab must not match, or they become chunks too.
 */
const files = import.meta.glob<Prefab>(
  [
    './levels/**/{vantu_kel_level,Tips}*.ts',
    './{screens,office}/**/{kestrin_,UI,img}*.ts',
    './screens/**/{LevelGame,FloatTextView,LevelMark,Power,AddDesktopIcon}.ts',
    './office/**/{IdleGame,Remind}.ts',
    '!./**/*{Ctrl,Data,Item,Point}.ts',
  ],
  { import: 'default' },
);

/** Parts that a mechanic asks for by path. */
const smallParts = import.meta.glob<Prefab>(['./play/bottle/BottleballItem.ts', './play/targets/CockroachItem.ts'], {
  import: 'default',
});

type Files = Record<string, () => Promise<unknown>>;

/** By name, without the ending, the files that have it. */
const named = (files: Files, ending: string) =>
  new Map(
    Object.entries(files)
      .filter(([path]) => path.endsWith(ending))
      .map(([path, load]) => [
        nameIn(path).slice(0, -ending.length),
        { folder: path.split('/').at(-2), part: /(?<=^\.\/)(office|levels\/.+(?=\/))/.exec(path)?.[0], load },
      ]),
  );
const prefabs = named({ ...files, ...smallParts }, '.ts');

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

/** Animations that are asked for by path: "walker.skeleton.ts" holds skeletal data, "wave.clip.ts" a clip. */
const motions = import.meta.glob<Clip | Skeletal>('./{levels,play,screens}/**/*.{clip,skeleton}.ts', {
  import: 'default',
});

for (const kind of ['clip', 'skeleton'] as const) {
  const all = named(motions, `.${kind}.ts`);
  resources.shelve(kind, {
    find: path => all.get(nameIn(path))?.load,
    list: folder => [...all].filter(([, file]) => file.folder === nameIn(folder)).map(([name]) => `${folder}/${name}`),
  });
}
