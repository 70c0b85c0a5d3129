import { box, type Point } from '#engine';

/** An ellipse. */
export type Patch = readonly [x: number, y: number, radiusX: number, radiusY: number];

const CORNERS = 16;

/** One polygon around several patches that don't overlap; the bridges between them have no width. */
export function outlineOf(patches: readonly Patch[]): Point[] {
  const rings = patches.map(([x, y, radiusX, radiusY]) =>
    Array.from({ length: CORNERS + 1 }, (_, i) => {
      const angle = (2 * Math.PI * i) / CORNERS;
      return { x: x + radiusX * Math.cos(angle), y: y + radiusY * Math.sin(angle) };
    }),
  );
  return rings.flatMap(ring => [...ring, rings[0]![0]!]);
}

/** The place of a node that just covers the patches. */
export function placeOver(patches: readonly Patch[]) {
  const { x, y, width, height } = box.around(outlineOf(patches));
  return { x: x + width / 2, y: y + height / 2, width, height };
}
