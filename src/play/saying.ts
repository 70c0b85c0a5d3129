import { type NodeSpec, node, type Place, shape } from '../engine';
import { ink, white } from './look';

/** A speech bubble that stands still; its tail hangs down at `tail`, counted from the middle, and leans to the speaker. */
export function saying(name: string, place: Place, { tail = 0, lean = 0 }, ...inside: NodeSpec[]) {
  const { width = 300, height = 130, ...rest } = place;
  const low = -height / 2;
  const corners = [
    { x: tail - 26, y: low + 6 },
    { x: tail + lean, y: low - 48 },
    { x: tail + 26, y: low + 6 },
  ];
  return node(
    name,
    rest,
    shape('tail', {}, { form: 'polygon', points: corners, fill: white, line: ink }),
    shape('bubble', { width, height }, { fill: white, line: ink, radius: 50 }),
    // opens the outline where the tail begins
    shape('mouth', { x: tail, y: low + 6, width: 42, height: 14 }, { fill: white }),
    ...inside,
  );
}
