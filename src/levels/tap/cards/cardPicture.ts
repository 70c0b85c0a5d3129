import type { Color } from '#engine';
import { drawn, inked } from '#puppet';

const OUTLINE = 'M-57 -97H57Q77 -97 77 -77V77Q77 97 57 97H-57Q-77 97 -77 77V-77Q-77 -97 -57 -97Z';

/** A playing card of 160 × 200, with SVG markup printed around its middle. */
export const cardPicture = (name: string, color: Color, print = '') =>
  drawn(`card ${name}`, [-80, -100, 160, 200], () => inked(OUTLINE, color, 6) + print);
