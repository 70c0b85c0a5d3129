import type { Picture } from '#engine';
import { pictures } from '../../engine/load/pictures';
import { ink } from '../scenery/palette';
import { drawn, EDGE } from './art';
import { GRID } from './heads';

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
