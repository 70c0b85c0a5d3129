import type { Color, Picture } from '#engine';
import { pictures } from '../../engine/load/pictures';
import { ink } from '../scenery/palette';
import { dot, drawn, EDGE } from './art';

/** The square on which the icon set draws. */
export const GRID = 32;

/** A head out of the icon set. Coordinates are those of its grid. */
export interface Head {
  icon: string;
  /** Its width on the puppet; the heads are drawn in different sizes within the grid. */
  size: number;
  /** Which of the icon's paths make up its outline. */
  outline: number[];
  fur: Color;
  /** Where the eyes are, and what lies around them if it isn't the fur. */
  eyes?: { left: number; right: number; y: number; around?: string };
}

/**
 * A picture of the icon set with an ink edge, so that it belongs to the drawn body. Without a word all of its
 * paths get one.
 */
export function inkedIcon(icon: string, size: number, outline?: number[], more = ''): Picture {
  return drawn(`puppet ${icon}`, [-1, -1, GRID + 2, GRID + 2], () => {
    const paths = [...(pictures.get(icon)?.svg ?? '').matchAll(/<path [^>]*? ?d="([^"]+)"[^>]*>/g)];
    const edge = (2 * EDGE * GRID) / size;
    const behind = paths
      .filter((_, i) => !outline || outline.includes(i))
      .map(([, d]) => `<path d="${d}" fill="${ink}" stroke="${ink}" stroke-width="${edge}" stroke-linejoin="round"/>`);
    return [...behind, ...paths.map(([path]) => path), more].join('');
  });
}

/** Paws on the cheeks have an outline too. */
const withPaws: Record<string, number[]> = { 'weary-cat': [0, 5] };
/** Eyes that the set leaves blank look at something. */
const pupils: Record<string, string> = { 'weary-cat': dot(12.3, 15.7, 1.5, ink) + dot(19.7, 15.7, 1.5, ink) };

export const headPicture = ({ icon, size, outline }: Head) =>
  inkedIcon(icon, size, withPaws[icon] ?? outline, pupils[icon]);

/** How eyes can look; each is drawn around its own middle. */
const looks = {
  closed: 'M-1.7-.2q1.7 1.9 3.4 0',
  happy: 'M-1.7 .6q1.7-2.4 3.4 0',
  tight: 'M-1.3-1.2l2.4 1.3l-2.4 1.3',
  wide: '',
} as const;
export type Eyes = keyof typeof looks;

/** Other eyes, to lie over those of a head. */
export function eyesPicture({ icon, fur, eyes }: Head, look: Eyes): Picture {
  return drawn(`puppet ${icon} ${look}`, [-1, -1, GRID + 2, GRID + 2], () => {
    if (!eyes) return '';
    const { left, right, y, around = fur } = eyes;
    const eye = (x: number, mirror: number) => {
      const open =
        look === 'wide'
          ? `<circle r="2.3" fill="#fff" stroke="${ink}" stroke-width=".7"/><circle r="1" fill="#212121"/>`
          : `<path d="${looks[look]}" fill="none" stroke="#212121" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>`;
      return `<g transform="translate(${x} ${y}) scale(${mirror} 1)"><ellipse rx="1.5" ry="2" fill="${around}"/>${open}</g>`;
    };
    return eye(left, 1) + eye(right, -1);
  });
}
