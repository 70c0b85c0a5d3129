import type { Color, Drawing } from '#engine';
import type { Edge } from '../polygons/polyline';
import { coral, ink, leaf, sun, white } from '../scenery/palette';

/**
 * A line between items is a thin thread on a cord with an ink edge, so that it shows on any backdrop. Only the verdict
 * colours the cord: a green one before would look as if the link was right.
 */
const cords = {
  pulled: { body: sun, thread: white },
  linked: { body: white, thread: '#00FF0D' },
  right: { body: leaf, thread: '#00FF0D' },
  wrong: { body: coral, thread: '#FF0000' },
} satisfies Record<string, { body: Color; thread: Color }>;
const WIDTH = { edge: 21, body: 11, thread: 3 };

/** Replaces all that a drawing shows by a cord. */
export function drawCord(drawing: Drawing, kind: keyof typeof cords, edges: readonly Edge[]) {
  const colors = { edge: ink, ...cords[kind] };
  drawing.clear();
  for (const layer of ['edge', 'body', 'thread'] as const) {
    drawing.lineColor = colors[layer];
    drawing.lineWidth = WIDTH[layer];
    for (const [from, to] of edges) {
      drawing.moveTo(from.x, from.y);
      drawing.lineTo(to.x, to.y);
    }
    drawing.stroke();
  }
}
