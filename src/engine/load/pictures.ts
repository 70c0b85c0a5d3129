/** A picture as it lies in the game: an SVG and its size in design px. */
export interface PackedPicture {
  readonly width: number;
  readonly height: number;
  readonly svg: string;
}

const packed = new Map<string, PackedPicture>();

/**
 * The build adds a call of this to every module that shows pictures: it finds the names that stand there
 * in quotes, each whole. A module that puts names together lists them all in an array.
 */
export function packPictures(more: Record<string, PackedPicture>) {
  for (const [name, picture] of Object.entries(more)) packed.set(name, picture);
}

/** All pictures that the loaded modules brought along. */
export const pictures = {
  get: (name: string) => packed.get(name),
  has: (name: string) => packed.has(name),
  /** Lets one be found by another name as well. */
  also(name: string, other: string) {
    const picture = packed.get(name);
    if (picture) packed.set(other, picture);
  },
};
