import { Mask, type NodeSpec, type Point, part, type Size } from '#engine';
import { type Art, tinted } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';

/** A piece of a painting: the window of its shape at `place`, its image in there, and the finished piece at `home`. */
export function silhouettePiece(name: string, art: Art, home: Point, place: Point & Size & { active: boolean }) {
  const image = painting(`${name} image`, { x: home.x - place.x, y: home.y - place.y }, art);
  const stencil = painting(name, place, art, painting('shade', {}, tinted(art, '#5B4A66', 1)), image);
  const window: NodeSpec = { ...stencil, parts: [...stencil.parts, part(Mask, { shape: 'drawing' })] };
  return { window, image, finished: painting(`finished ${name}`, { ...home, active: false }, art) };
}

/** The fields of `Silhouette` for pieces in playing order. */
export const silhouetteFields = (pieces: ReturnType<typeof silhouettePiece>[]) => ({
  maskNode: pieces.map(({ window }) => window),
  thingNode: pieces.map(({ image }) => image),
  thingReplaceNode: pieces.map(({ finished }) => finished),
});
