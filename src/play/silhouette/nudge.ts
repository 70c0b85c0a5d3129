import { audio, type Node, node, type Point, point, smooth, sound, tween } from '#engine';
import * as paint from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { sun } from '../scenery/palette';

/** A window that is let go within this many px of its place was meant for it. */
const NEAR = 110;

/** Clicks whenever a window comes to match, because the finger may hide it. Tell it after every move. */
export function latch() {
  let matched = false;
  return (matches: boolean) => {
    if (matches && !matched) audio.effect(sound('click'));
    matched = matches;
    return matches;
  };
}

/** An arrow for `nudge`; list it after the windows. */
export const nudgeArrow = () =>
  node(
    'nudge',
    { active: false },
    painting('arrow', {}, paint.outlined(paint.polygon(sun, -40, 15, 2, 15, 2, 38, 48, 0, 2, -38, 2, -15, -40, -15))),
  );

/** After a near miss, the arrow bobs on the window and points the rest of the way. */
export function nudge(arrow: Node, window: Node, home: Point) {
  const way = point.sub(home, window.toWorld());
  if (point.length(way) > NEAR) return;
  Object.assign(arrow, window.toSpaceOf(arrow.parent!), { angle: point.angle(way), active: true });
  const head = arrow.child(0)!;
  head.stopTweens();
  tween(head).repeat(5, bob => bob.to(0.3, { x: 14 }, smooth).to(0.3, { x: -8 }, smooth));
}
