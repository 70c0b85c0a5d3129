/** What each kind of resource is once it is loaded; other files of the engine add their kinds. */
export interface Resources {
  json: unknown;
}
export type ResourceKind = keyof Resources;

/** Where the resources of one kind come from. */
export interface Shelf {
  /** The loader for a path, or undefined when there is no such path. */
  find(path: string): (() => Promise<unknown>) | undefined;
  /** The paths in a folder. */
  list?(folder: string): string[];
  /** The URL of a resource. */
  address?(path: string): string | undefined;
}

/** The game has no such resource; asking again is of no use. */
export class MissingResource extends Error {
  constructor(
    readonly kind: string,
    readonly path: string,
  ) {
    super(`no ${kind} "${path}"`);
  }
}

/** The last segment of a path. */
export const nameIn = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Whether a path is already a full URL. */
export const isAddress = (path: string) => /^(https?:|data:|blob:|\/\/)/.test(path);

const shelves = new Map<string, Shelf>();
const kept = new Map<string, unknown>();
const loading = new Map<string, Promise<unknown>>();

async function fetchOne(kind: string, path: string): Promise<unknown> {
  // always asynchronous, also when it fails
  await null;
  const find = shelves.get(kind)?.find(path);
  if (!find) throw new MissingResource(kind, path);
  try {
    return await find();
  } catch (cause) {
    // browsers from before 2022 don't take the cause themselves
    throw Object.assign(new Error(`${kind} "${path}" did not load`), { cause });
  }
}

/** Loads by kind and by path without an extension. What was loaded stays until it is released. */
export const resources = {
  shelve(kind: ResourceKind, shelf: Shelf) {
    shelves.set(kind, shelf);
  },

  /** One attempt: rejects with the path when there is nothing or it fails to come. See `keepTrying`. */
  load<K extends ResourceKind>(kind: K, path: string): Promise<Resources[K]> {
    const key = `${kind}:${path}`;
    if (kept.has(key)) return Promise.resolve(kept.get(key) as Resources[K]);
    let promise = loading.get(key);
    if (!promise) {
      promise = fetchOne(kind, path)
        .then(found => {
          kept.set(key, found);
          return found;
        })
        .finally(() => loading.delete(key));
      // the caller handles a rejection; this copy of the promise must not report it again
      promise.catch(() => {});
      loading.set(key, promise);
    }
    return promise as Promise<Resources[K]>;
  },

  /** Everything in a folder, by path. */
  async folder<K extends ResourceKind>(kind: K, folder: string): Promise<Map<string, Resources[K]>> {
    const paths = shelves.get(kind)?.list?.(folder) ?? [];
    const found = await Promise.all(paths.map(path => resources.load(kind, path)));
    return new Map(paths.map((path, i) => [path, found[i]!]));
  },

  /** Returns a resource that is already loaded, without waiting. */
  get<K extends ResourceKind>(kind: K, path: string): Resources[K] | undefined {
    return kept.get(`${kind}:${path}`) as Resources[K] | undefined;
  },

  exists: (kind: ResourceKind, path: string) => shelves.get(kind)?.find(path) !== undefined,

  /** Releases a resource; nodes that show it keep working. */
  release(kind: ResourceKind, path: string) {
    kept.delete(`${kind}:${path}`);
  },

  /** The URL of a resource; a full URL comes back unchanged. */
  address(kind: ResourceKind, path: string): string {
    if (isAddress(path)) return path;
    return shelves.get(kind)?.address?.(path) ?? '';
  },

  /** Settles when no load is pending; a test waits for this between frames. */
  async idle() {
    while (loading.size) await Promise.allSettled([...loading.values()]);
  },
};
