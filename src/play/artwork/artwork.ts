import { Mask, type Node, type NodeSpec, node, type Picture, type Place, part, pictures, Sprite, tween } from '#engine';
import { drawn } from '../puppet/art';
import { appearsLater } from './motions';

/** A picture that the player completes. It is made of layers, so that it can come to life when it is finished. */
export interface Artwork {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Pictures, and nodes that group pictures, from back to front; the origin is in the middle. */
  readonly layers: readonly NodeSpec[];
}

export const artwork = (name: string, width: number, height: number, ...layers: NodeSpec[]): Artwork => ({
  name,
  width,
  height,
  layers,
});

function markupOf(layer: NodeSpec): string {
  if (appearsLater(layer)) return '';
  const { x = 0, y = 0, angle = 0, scale = 1, scaleX = scale, scaleY = scale } = layer.props;
  const sprite = layer.parts.find(piece => piece.type === Sprite)?.fields as { picture: Picture } | undefined;
  const inside = (sprite ? spriteMarkup(sprite.picture, layer.props) : '') + layer.children.map(markupOf).join('');
  return `<g transform="translate(${x} ${-y}) rotate(${-angle}) scale(${scaleX} ${scaleY})">${inside}</g>`;
}

function spriteMarkup({ name, size }: Picture, place: Place) {
  const { width = size.width, height = size.height, anchorX = 0.5, anchorY = 0.5 } = place;
  // ids must stay unique when several pictures share one document
  const svg = pictures.get(name)!.svg.replace(/id="|href="#|url\(#/g, `$&${name.replace(/\W/g, '-')}-`);
  const corner = `${-anchorX * width} ${(anchorY - 1) * height}`;
  return `<g transform="translate(${corner}) scale(${width / size.width} ${height / size.height})">${svg}</g>`;
}

/** All layers at rest as SVG markup, with the origin in the middle and y down. */
export const stillMarkup = (art: Artwork) => art.layers.map(markupOf).join('');

const flattened = (name: string, { width, height }: Artwork, markup: () => string) =>
  drawn(name, [-width / 2, -height / 2, width, height], markup);

/** The artwork at rest, as one picture. */
export const stillPicture = (art: Artwork) => flattened(`${art.name} still`, art, () => stillMarkup(art));

/** The range of the greys, from 0 to 255: pale, so that every colour stands out against them. */
const GREYS = { darkest: 95, lightest: 240 };

function greyOf(hex: string) {
  const digits = hex.length === 3 ? hex.replace(/./g, '$&$&') : hex;
  const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16) / 255;
  const lightness = 0.3 * channel(0) + 0.59 * channel(2) + 0.11 * channel(4);
  const grey = Math.round(GREYS.darkest + lightness * (GREYS.lightest - GREYS.darkest));
  return grey.toString(16).repeat(3);
}

/** The artwork at rest, without its colours. */
export const greyPicture = (art: Artwork) =>
  flattened(`${art.name} grey`, art, () =>
    stillMarkup(art).replace(/"#([\da-f]{6}|[\da-f]{3})"/gi, (_, hex: string) => `"#${greyOf(hex)}"`),
  );

/** The artwork with its layers in motion. It is hidden; the motions begin when it is shown. */
export const livingPicture = ({ width, height, layers }: Artwork, place: Place = {}) =>
  node('living picture', { width, height, active: false, ...place }, part(Mask), ...layers);

/**
 * Fades in a node that holds the still picture and, hidden, the living one. That is shown only when the fade is over,
 * because layers that fade show through each other.
 */
export const bringToLife = (whole: Node, seconds: number) =>
  tween(whole)
    .show()
    .to(seconds, { opacity: 255 })
    .call(() => {
      for (const child of whole.children) child.active = true;
    });
