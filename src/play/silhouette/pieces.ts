import { Mask, type NodeSpec, type Point, part, type Size } from '#engine';
import { dotsAlong, edgesAlong } from '../polygons/polyline';
import { type Art, curve, times, tinted } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';

/** A piece of a painting: the window of its shape at `place`, its image in there, and the finished piece at `home`. */
export function silhouettePiece(name: string, art: Art, home: Point, place: Point & Size & { active: boolean }) {
  const image = painting(`${name} image`, { x: home.x - place.x, y: home.y - place.y }, art);
  const stencil = painting(name, place, art, painting('shade', {}, tinted(art, '#5B4A66', 1)), image);
  const window: NodeSpec = { ...stencil, parts: [...stencil.parts, part(Mask, { shape: 'drawing' })] };
  return { window, image, finished: painting(`finished ${name}`, { ...home, active: false }, art) };
}

/** A dashed pencil line that shows where a piece goes; it lies on the piece's outline, so the piece hides it. */
export function pencilled(way: readonly Point[]): Art {
  const dots = dotsAlong(edgesAlong(way), 10);
  return times(Math.floor(dots.length / 2), i => curve('#8C8279', 4, dots.slice(i * 2, i * 2 + 2)));
}

/** The fields of `Silhouette` for pieces in playing order. */
export const silhouetteFields = (pieces: ReturnType<typeof silhouettePiece>[]) => ({
  maskNode: pieces.map(({ window }) => window),
  thingNode: pieces.map(({ image }) => image),
  thingReplaceNode: pieces.map(({ finished }) => finished),
});
