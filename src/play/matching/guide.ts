import { Drawing, type Node, type Point, smooth, tween } from '#engine';
import { dotsAlong, type Edge, edgesAlong } from '../polygons/polyline';
import { ink, white } from '../scenery/palette';

const DOT_GAP = 30;
const SECONDS_PER_STRETCH = 0.9;

/** Replaces all that a drawing shows by dotted lines. */
export function drawDots(drawing: Drawing, lines: readonly (readonly Edge[])[]) {
  drawing.clear();
  Object.assign(drawing, { fillColor: white, lineColor: ink, lineWidth: 4 });
  for (const line of lines) for (const { x, y } of dotsAlong(line, DOT_GAP)) drawing.circle(x, y, 8);
  drawing.fill();
  drawing.stroke();
}

/** Leads a hand along a dotted way again and again, until both nodes are hidden. */
export function showGuide(hand: Node, dottedLine: Node, way: readonly Point[]) {
  drawDots(dottedLine.get(Drawing)!, [edgesAlong(way)]);
  hand.position = way[0]!;
  tween(hand).forever(round => {
    round.set(way[0]!).to(0.2, { opacity: 255 }).wait(0.2);
    for (const { x, y } of way.slice(1)) round.to(SECONDS_PER_STRETCH, { x, y }, smooth);
    round.wait(0.3).to(0.2, { opacity: 0 });
  });
}
