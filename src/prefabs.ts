import allSounds from 'virtual:sounds';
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
    '!./**/*{Ctrl,Data,Item}.ts',
  ],
  { import: 'default' },
);
const byName = new Map(Object.entries(files).map(([path, load]) => [nameIn(path).slice(0, -'.ts'.length), load]));

/** With its pictures, or else they would appear one after the other. */
function find(path: string) {
  const load = byName.get(nameIn(path));
  return (
    load &&
    (async () => {
      const prefab = await load();
      await pictures.ready;
      return prefab;
    })
  );
}

resources.shelve('prefab', { find, list: () => [...byName.keys()] });
resources.shelve('scene', { find });

/** Animations that are asked for by path: "walker.skeleton.ts" holds skeletal data, "wave.clip.ts" a clip. */
const motions = import.meta.glob<Clip | Skeletal>('./{levels,play,screens}/**/*.{clip,skeleton}.ts', {
  import: 'default',
});

for (const kind of ['clip', 'skeleton'] as const) {
  const ending = `.${kind}.ts`;
  const placed = Object.entries(motions)
    .filter(([path]) => path.endsWith(ending))
    .map(([path, load]) => ({ folder: path.split('/').at(-2), name: nameIn(path).slice(0, -ending.length), load }));
  resources.shelve(kind, {
    find: path => placed.find(each => each.name === nameIn(path))?.load,
    list: folder => placed.filter(each => each.folder === nameIn(folder)).map(({ name }) => `${folder}/${name}`),
  });
}
