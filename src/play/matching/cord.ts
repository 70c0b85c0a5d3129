import { type Color, type Drawing, point } from '#engine';
import type { Edge } from '../polygons/polyline';
import { coral, ink, leaf, sun, white } from '../scenery/palette';

/**
 * A line between items is a thin thread on a cord with an ink edge, so that it shows on any backdrop. Only the verdict
 * makes it green or red all over. Before, it is plaited of three colours: a green line would look as if it was right.
 */
const cords = {
  pulled: { left: sun, right: sun, thread: white },
  linked: { left: '#FF9FC4', right: '#5FA9F5', thread: '#00FF0D' },
  right: { left: leaf, right: leaf, thread: '#00FF0D' },
  wrong: { left: coral, right: coral, thread: '#FF0000' },
} satisfies Record<string, { left: Color; right: Color; thread: Color }>;
const layers = [
  { name: 'edge', width: 23, aside: 0 },
  { name: 'left', width: 7, aside: 3.5 },
  { name: 'right', width: 7, aside: -3.5 },
  { name: 'thread', width: 3, aside: 0 },
] as const;

/** Replaces all that a drawing shows by a cord. */
export function drawCord(drawing: Drawing, kind: keyof typeof cords, edges: readonly Edge[]) {
  const colors = { edge: ink, ...cords[kind] };
  drawing.clear();
  for (const { name, width, aside } of layers) {
    drawing.lineColor = colors[name];
    drawing.lineWidth = width;
    for (const [from, to] of edges) {
      const along = point.unit(point.sub(to, from));
      const shift = { x: -along.y * aside, y: along.x * aside };
      const [start, end] = [point.add(from, shift), point.add(to, shift)];
      drawing.moveTo(start.x, start.y);
      drawing.lineTo(end.x, end.y);
    }
    drawing.stroke();
  }
}
