import { type Color, mixColors, type Picture, pictureNamed } from '#engine';
import { packPictures, pictures } from '../../engine/load/pictures';
import { ink } from '../scenery/palette';

/** Width of a puppet's outlines in its own px: at a scale of 0.7 to 0.8 they match the scenery's. */
export const EDGE = 8;

/** An SVG viewBox; y runs down. */
type View = readonly [x: number, y: number, width: number, height: number];

/** Makes a picture from SVG markup. The name is the cache key: `inside` runs only the first time. */
export function drawn(name: string, [x, y, width, height]: View, inside: () => string): Picture {
  if (!pictures.has(name)) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">${inside()}</svg>`;
    packPictures({ [name]: { width, height, svg } });
  }
  return pictureNamed(name);
}

/** A filled path, with the ink edge that everything on a puppet has. */
export const inked = (d: string, fill: string, edge = EDGE) =>
  `<path d="${d}" fill="${fill}" stroke="${ink}" stroke-width="${edge}" stroke-linejoin="round" stroke-linecap="round"/>`;
export const plain = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
export const stroke = (d: string, color: string = ink, width = 6) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
export const dot = (x: number, y: number, radius: number, fill: string, edge = 0) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"${edge ? ` stroke="${ink}" stroke-width="${edge}"` : ''}/>`;
/** Clips markup to a path; once per picture. */
export const within = (d: string, inside: string) =>
  `<clipPath id="in"><path d="${d}"/></clipPath><g clip-path="url(#in)">${inside}</g>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, edge = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${edge ? ` stroke="${ink}" stroke-width="${edge}"` : ''}/>`;
/** A thick line with an ink edge. */
export const tube = (d: string, width: number, color: string, edge = EDGE) =>
  stroke(d, ink, width + 2 * edge) + stroke(d, color, width);
/** A filled, outlined path with details that are clipped to it; once per picture. */
export const patterned = (d: string, fill: string, details = '', edge = EDGE) =>
  plain(d, fill) + within(d, details) + stroke(d, ink, edge);
export const moved = (x: number, y: number, inside: string) => `<g transform="translate(${x} ${y})">${inside}</g>`;
/** The markup and its mirror image across x = 0. */
export const mirrored = (inside: string) => `${inside}<g transform="scale(-1 1)">${inside}</g>`;
export const repeated = (count: number, each: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => each(i)).join('');
export const star = (x: number, y: number, radius: number, color: string, edge = 0) => {
  const corners = repeated(10, i => {
    const reach = i % 2 ? radius * 0.45 : radius;
    const turn = (i * Math.PI) / 5;
    return `${i ? 'L' : 'M'}${(x + reach * Math.sin(turn)).toFixed(1)} ${(y - reach * Math.cos(turn)).toFixed(1)}`;
  });
  return inked(`${corners}Z`, color, edge);
};

/** Shades of a colour, for hems, muzzles and the like. */
export const darker = (color: Color, share = 0.14) => mixColors(color, '#000000', share);
export const lighter = (color: Color, share = 0.6) => mixColors(color, '#FFFFFF', share);
