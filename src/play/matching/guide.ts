import { Drawing, type Node, type Point, smooth, tween } from '#engine';
import { dotsAlong, edgesAlong } from '../polygons/polyline';
import { ink, white } from '../scenery/palette';

const DOT_GAP = 30;
const SECONDS_PER_STRETCH = 0.9;

/** Leads a hand along a dotted way again and again, until both nodes are hidden. */
export function showGuide(hand: Node, dottedLine: Node, way: readonly Point[]) {
  const dots = dottedLine.get(Drawing)!;
  Object.assign(dots, { fillColor: white, lineColor: ink, lineWidth: 4 });
  for (const { x, y } of dotsAlong(edgesAlong(way), DOT_GAP)) dots.circle(x, y, 8);
  dots.fill();
  dots.stroke();
  hand.position = way[0]!;
  tween(hand).forever(round => {
    round.set(way[0]!).to(0.2, { opacity: 255 }).wait(0.2);
    for (const { x, y } of way.slice(1)) round.to(SECONDS_PER_STRETCH, { x, y }, smooth);
    round.wait(0.3).to(0.2, { opacity: 0 });
  });
}
