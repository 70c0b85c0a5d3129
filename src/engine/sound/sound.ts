import { nameIn, resources } from '../load/resources';
import { Asset } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    sound: Sound;
  }
}

/** A sound file of the game. */
export interface PackedSound {
  readonly address: string;
  /** In seconds. */
  readonly length: number;
  /** Where a gapless loop begins and how long it is. */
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

/** A sound by name that is fetched only when it is played; for long lists of which few are heard. */
export function rareSound(name: string): Sound {
  let found = named.get(name);
  if (!found) named.set(name, (found = new Sound(name)));
  return found;
}

/** A sound by name that is preloaded. */
export function sound(name: string): Sound {
  const found = rareSound(name);
  if (!wanted.has(found)) fetchAhead?.(found);
  wanted.add(found);
  return found;
}

export const sounds = {
  /** Takes the list of all sounds, which the build makes. */
  pack(all: Readonly<Record<string, PackedSound>>) {
    packed = all;
  },
  /** Preloads every sound that a loaded module names with `sound`. */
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
