import { pictures } from '../load/pictures';
import { isAddress, nameIn, resources } from '../load/resources';
import { faults } from '../tree/faults';
import type { Size } from '../tree/geometry';
import { Asset } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    picture: Picture;
  }
}

const ICON: Size = { width: 130, height: 130 };

/** A picture by its name in the game, or by a web address. */
export class Picture extends Asset {
  constructor(readonly name: string) {
    super();
  }

  get size(): Size {
    const { width, height } = pictures.get(this.name) ?? ICON;
    return { width, height };
  }

  /** A URL under which the picture can be shown. */
  get address(): string {
    const packed = pictures.get(this.name);
    return packed ? `data:image/svg+xml;charset=utf-8,${encodeURIComponent(packed.svg)}` : this.name;
  }
}

const made = new Map<string, Picture>();

/** A picture that a loaded module has brought along, by its name; or one from a web address. */
export function pictureNamed(name: string): Picture {
  const known = made.get(name);
  if (known) return known;
  if (!pictures.has(name) && !isAddress(name)) faults.report(new Error(`no picture "${name}"`), 'a scene');
  const picture = new Picture(name);
  made.set(name, picture);
  return picture;
}

/** A name that stands in the code as it is. The build packs only such pictures, so another string doesn't compile. */
export type Quoted<Name extends string> = string extends Name ? never : Name;

/** An icon of the set or one of our own drawings: `pic('fish')` brings the fish into this module. */
export const pic = <Name extends string>(name: Quoted<Name>): Picture => pictureNamed(name);

/** Several pictures: `pics('fish', 'carrot')`. */
export const pics = <const Names extends readonly string[]>(
  ...names: { [I in keyof Names]: Quoted<Names[I]> }
): { -readonly [I in keyof Names]: Picture } =>
  names.map(name => pictureNamed(name)) as { -readonly [I in keyof Names]: Picture };

/** A path ends in the picture's name. The folder "toy" holds all whose names begin with "toy-". */
resources.shelve('picture', {
  find: path => (pictures.has(nameIn(path)) ? async () => pictureNamed(nameIn(path)) : undefined),
  list: folder =>
    pictures
      .names()
      .filter(name => name.startsWith(`${nameIn(folder)}-`))
      .map(name => `${folder}/${name}`),
  address: path => (pictures.has(nameIn(path)) ? pictureNamed(nameIn(path)).address : undefined),
});
