import { type Color, type NodeSpec, node, type PartSpec, type Place, shape } from '#engine';
import { ink, white } from './palette';

/** A bubble's tail, for its lower edge; `lean` moves the tip sideways. The fill covers the bubble's outline. */
export function bubbleTail(name: string, place: Place, lean: number, fill: Color = white) {
  const corners = [
    { x: -24, y: 4 },
    { x: lean, y: -50 },
    { x: 24, y: 4 },
  ];
  return node(
    name,
    place,
    shape('inside', {}, { form: 'polygon', points: corners, fill }),
    shape('edge', {}, { form: 'line', points: corners, line: ink }),
  );
}

/** A speech bubble that stands still; its tail hangs at `tail`, counted from the middle. */
export function saying(name: string, place: Place, { tail = 0, lean = 0 }, ...inside: (NodeSpec | PartSpec)[]) {
  const { width = 300, height = 130, ...rest } = place;
  return node(
    name,
    rest,
    shape('bubble', { width, height }, { fill: white, line: ink, radius: 50 }),
    bubbleTail('tail', { x: tail, y: -height / 2 }, lean),
    ...inside,
  );
}
