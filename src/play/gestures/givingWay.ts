import { backOut, type Node, point, tween } from '#engine';
import { type Gesture, type GestureOwner, trackFinger } from './gesture';
import { shake } from './shake';

/** How far a thing gives at most, however long the pull. */
const REACH = 34;
const LEAN = 0.15;
/** A shorter pull is a tap, and only shakes it. */
const SLACK = 8;

/** A thing that stays in its place gives a little under the finger, leans after it, and springs back. */
export function givesWay(owner: GestureOwner, handle: Node, touched: () => void, thing = handle): Gesture {
  const rest = { ...thing.position, angle: thing.angle };
  let pulled: typeof rest | null = null;
  return trackFinger(
    owner,
    handle,
    {},
    {
      start: () => {
        pulled = null;
        // it may still be on its way back, also from a pull at another handle
        thing.stopTweens();
        Object.assign(thing, rest);
        shake(thing);
        touched();
      },
      move: touch => {
        const parent = thing.parent!;
        const pull = point.sub(parent.fromWorld(touch.point), parent.fromWorld(touch.start));
        const length = point.length(pull);
        if (!pulled && length < SLACK) return;
        thing.stopTweens();
        const share = REACH / (length + 2 * REACH);
        pulled = {
          x: rest.x + pull.x * share,
          y: rest.y + pull.y * share,
          angle: rest.angle - pull.x * share * LEAN,
        };
        Object.assign(thing, pulled);
      },
      lift: (_, counts) => {
        if (!pulled) return;
        if (counts) tween(thing).to(0.3, rest, backOut);
        // what the story has moved meanwhile stays where it is
        else for (const key of ['x', 'y', 'angle'] as const) if (thing[key] === pulled[key]) thing[key] = rest[key];
        pulled = null;
      },
    },
  );
}
