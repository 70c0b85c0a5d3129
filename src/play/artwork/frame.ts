import { type Color, type Point, type Size, shape } from '#engine';
import { at, block, darker, edged, inked, shade } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { ink, wood } from '../scenery/palette';

const MOULDING = 18;
const LEGS = 34;

/** A frame on two short legs, to list behind a picture of this size and centre. */
export function standingFrame({ x, y }: Point, { width, height }: Size, color: Color = wood) {
  const foot = -height / 2 - MOULDING - LEGS;
  const leg = (side: number) => block(side * width * 0.32, foot, 30, LEGS + 10, darker(color, 0.2), 8);
  const moulding = block(0, foot + LEGS, width + 2 * MOULDING, height + 2 * MOULDING, color, 16);
  return painting('frame', { x, y }, [
    at(0, foot, shade(width * 1.1)),
    inked(edged(leg(-1), leg(1), moulding)),
    block(0, -height / 2 - 4, width + 8, height + 8, ink, 4),
  ]);
}

/** An ink line along the edge of a picture without a frame. */
export const inkEdge = ({ width, height }: Size) =>
  shape('edge', { width: width + 6, height: height + 6 }, { line: ink, radius: 4 });
