import { node, type Place, type Point, part } from '#engine';
import { DrawLineBody, lineSheet } from '#lines';
import { Body, BoxCollider } from '#physics';

/** An unseen box that falling things land on. */
export const obstacle = (name: string, at: Point, width: number, height: number, tag = 0) =>
  node(name, at, part(Body, { kind: 'static' }), part(BoxCollider, { width, height, tag }));

/** What `drawOneLine` needs: the sheet for the stage's panel, and the pen for the script's field. */
export function solidPen(place: Place = {}) {
  const { sheet, fields } = lineSheet(place);
  return { sheet, pen: node('pen', {}, part(DrawLineBody, fields)) };
}
