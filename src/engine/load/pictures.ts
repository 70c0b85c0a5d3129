/** A picture of the game: an SVG and its size in design px. */
export interface PackedPicture {
  readonly width: number;
  readonly height: number;
  readonly svg: string;
}

const packed = new Map<string, PackedPicture>();
let prepare: (names: string[]) => Promise<unknown> = () => Promise.resolve();
let ready: Promise<unknown> = Promise.resolve();

/** The build adds a call of this to every module that shows pictures. */
export function packPictures(more: Record<string, PackedPicture>) {
  for (const [name, picture] of Object.entries(more)) packed.set(name, picture);
  ready = Promise.all([ready, prepare(Object.keys(more))]);
}

/** All pictures that the loaded modules brought along. */
export const pictures = {
  get: (name: string) => packed.get(name),
  has: (name: string) => packed.has(name),
  names: () => [...packed.keys()],
  /** Registers a second name for a picture. */
  also({ name }: { name: string }, other: string) {
    const picture = packed.get(name);
    if (picture) packPictures({ [other]: picture });
  },
  /** The renderer sets here how pictures are prepared, so that they show without delay. */
  prepareWith(how: typeof prepare) {
    prepare = how;
    ready = prepare([...packed.keys()]);
  },
  /** Settles when all registered pictures can be shown without delay. */
  get ready() {
    return ready;
  },
};
