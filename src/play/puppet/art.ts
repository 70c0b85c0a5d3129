import { type Picture, pic } from '#engine';
import { packPictures, pictures } from '../../engine/load/pictures';
import { ink } from '../scenery/palette';

/** Outlines of a puppet, in its own px; at the usual scale of 0.7 they are as wide as all others. */
export const EDGE = 8;

/** A corner and the size of what a picture shows; y runs down, as in every SVG. */
type View = readonly [x: number, y: number, width: number, height: number];

/** Makes a picture of an SVG's inside once, and gives it under that name from then on. */
export function drawn(name: string, [x, y, width, height]: View, inside: () => string): Picture {
  if (!pictures.has(name)) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">${inside()}</svg>`;
    packPictures({ [name]: { width, height, svg } });
  }
  return pic(name);
}

/** A filled path, with the ink edge that everything on a puppet has. */
export const inked = (d: string, fill: string, edge = EDGE) =>
  `<path d="${d}" fill="${fill}" stroke="${ink}" stroke-width="${edge}" stroke-linejoin="round" stroke-linecap="round"/>`;
export const plain = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
export const stroke = (d: string, color: string = ink, width = 6) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
export const dot = (x: number, y: number, radius: number, fill: string, edge = 0) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"${edge ? ` stroke="${ink}" stroke-width="${edge}"` : ''}/>`;
/** Shows something only inside a path. */
export const within = (d: string, inside: string) =>
  `<clipPath id="in"><path d="${d}"/></clipPath><g clip-path="url(#in)">${inside}</g>`;
