import { instantiate, type Point } from '#engine';
import type { Body } from '#physics';
import * as paint from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { coral, ink, white } from '../scenery/palette';

/** Pins at both ends of a line tell that it will stay where it is drawn. */
export const pin = painting('pin', {}, [
  paint.disc(0, 0, 29.5, ink),
  paint.disc(0, 0, 22.5, coral),
  paint.disc(-4, 4, 8, white),
]);

/** Pins up a new line, whose points are in the world. */
export function pinUp({ node }: Body, points: readonly Point[]) {
  for (const end of points.length > 1 ? [points[0]!, points.at(-1)!] : [])
    node.addChild(instantiate(pin)).position = node.fromWorld(end);
}
