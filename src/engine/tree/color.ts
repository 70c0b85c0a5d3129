/** "#rrggbb" or "#rrggbbaa". */
export type Color = `#${string}`;

/** The default colour of texts and lines. */
export const INK: Color = '#493222';

/** Red, green, blue and alpha, 0 to 255. */
export type Rgba = [red: number, green: number, blue: number, alpha: number];

export function rgba(color: Color): Rgba {
  // Padding with "f" makes a colour without alpha opaque: "#493222" is read as 493222ff, so alpha
  // is 255.
  const value = Number.parseInt(color.slice(1, 9).padEnd(8, 'f'), 16);
  return [(value >>> 24) & 255, (value >>> 16) & 255, (value >>> 8) & 255, value & 255];
}

/**
 * Clamps before rounding and pads to two digits, as `rgba` reads by position: 10 gives "0a", 300
 * gives "ff".
 */
const two = (value: number) =>
  Math.round(Math.min(255, Math.max(0, value)))
    .toString(16)
    .padStart(2, '0');

export const colorOf = (red: number, green: number, blue: number, alpha = 255): Color =>
  `#${two(red)}${two(green)}${two(blue)}${alpha === 255 ? '' : two(alpha)}`;

export function mixColors(from: Color, to: Color, share: number): Color {
  const a = rgba(from);
  const b = rgba(to);
  // A share outside 0 to 1 overshoots both colours until `colorOf` clamps it.
  const at = (i: 0 | 1 | 2 | 3) => a[i] + (b[i] - a[i]) * share;
  return colorOf(at(0), at(1), at(2), at(3));
}

/** Multiplies two colours; white changes nothing. */
export function multiplyColors(one: Color, other: Color): Color {
  const a = rgba(one);
  const b = rgba(other);
  // Alpha is multiplied too, so two half-transparent colours give a fainter one: 128 * 128 / 255
  // is about 64.
  const at = (i: 0 | 1 | 2 | 3) => (a[i] * b[i]) / 255;
  return colorOf(at(0), at(1), at(2), at(3));
}
