import { type Resources, resources } from '../load/resources';
import { Asset } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    sound: Sound;
  }
}

/** A sound file as it lies in the game. */
export interface PackedSound {
  readonly seconds: number;
  readonly address: string;
}

let packed: Readonly<Record<string, PackedSound>> = {};
const named = new Map<string, Sound>();

export class Sound extends Asset {
  constructor(readonly name: string) {
    super();
  }
  /** Undefined when the game has no such sound. */
  get file(): PackedSound | undefined {
    return packed[this.name];
  }
  get seconds() {
    return this.file?.seconds ?? 0;
  }
}

/** The one of that name. */
export function sound(name: string): Sound {
  let found = named.get(name);
  if (!found) named.set(name, (found = new Sound(name)));
  return found;
}

export const sounds = {
  /** The list of all there are, made by the build. */
  pack(all: Readonly<Record<string, PackedSound>>) {
    packed = all;
  },
  /** Those that the loaded modules have asked for. */
  named: () => [...named.values()],
};

const nameIn = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** A path ends in the sound's name. */
resources.shelve('sound' satisfies keyof Resources, {
  find: path => (packed[nameIn(path)] ? async () => sound(nameIn(path)) : undefined),
  address: path => packed[nameIn(path)]?.address,
});
