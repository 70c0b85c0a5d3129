import { nameIn, resources } from '../load/resources';
import { Asset } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    sound: Sound;
  }
}

/** A sound file as it lies in the game. */
export interface PackedSound {
  readonly address: string;
  /** In seconds. */
  readonly length: number;
  /** A loop begins here, lasts its length and joins there without a gap. */
  readonly loopFrom?: number;
}

let packed: Readonly<Record<string, PackedSound>> = {};
const named = new Map<string, Sound>();
const wanted = new Set<Sound>();
let fetchAhead: ((sound: Sound) => void) | null = null;

export class Sound extends Asset {
  constructor(readonly name: string) {
    super();
  }
  /** Undefined when the game has no such sound. */
  get file(): PackedSound | undefined {
    return packed[this.name];
  }
  get seconds() {
    return this.file?.length ?? 0;
  }
}

/** The one of that name, for long lists of which little is heard: it is fetched when it is played. */
export function rareSound(name: string): Sound {
  let found = named.get(name);
  if (!found) named.set(name, (found = new Sound(name)));
  return found;
}

/** The one of that name; it is fetched before it is played. */
export function sound(name: string): Sound {
  const found = rareSound(name);
  if (!wanted.has(found)) fetchAhead?.(found);
  wanted.add(found);
  return found;
}

export const sounds = {
  /** The list of all there are, made by the build. */
  pack(all: Readonly<Record<string, PackedSound>>) {
    packed = all;
  },
  /** Has every sound that a loaded module names with `sound` fetched before it is played. */
  fetchAhead(fetch: (sound: Sound) => void) {
    fetchAhead = fetch;
    for (const each of wanted) fetch(each);
  },
};

/** A path ends in the sound's name. */
resources.shelve('sound', {
  find: path => (packed[nameIn(path)] ? async () => sound(nameIn(path)) : undefined),
  address: path => packed[nameIn(path)]?.address,
});
