import allSounds from 'virtual:sounds';
import { nameIn, type Prefab, resources, sounds } from './engine';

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

resources.shelve('prefab', { find: path => byName.get(nameIn(path)) });
resources.shelve('scene', { find: path => byName.get(nameIn(path)) });
