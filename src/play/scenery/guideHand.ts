/*
 * Builds a hand picture and an endless clip that moves it to show a gesture. The offset picks the
 * clip: a drag that fades in and out, or a tap that stays visible.
 */
import { ClipPlayer, clip, type NodeSpec, node, type Place, part, picture, smooth, track } from '#engine';
import { Mute } from '../answers/Mute';

/** The anchor of the picture "hand". */
export const FINGERTIP = { anchorX: 0.23, anchorY: 0.87 };

/** A looping hand that drags by an offset, or taps in place without one. It starts inactive. */
export function guideHand(name: string, place: Place, [x, y]: readonly [number, number] = [0, 0]): NodeSpec {
  const pulls = !!(x || y);
  // The dragging hand has faded out at 1.5 of 1.6 seconds, so its jump back to the start isn't
  // seen.
  const show = clip('show', {
    seconds: pulls ? 1.6 : 1,
    times: Number.POSITIVE_INFINITY,
    tracks: [
      track(
        'hand',
        pulls
          ? {
              x: [
                [0.3, 0],
                [1.1, x, smooth],
              ],
              y: [
                [0.3, 0],
                [1.1, y, smooth],
              ],
              opacity: [
                [0, 0],
                [0.2, 255],
                [1.2, 255],
                [1.5, 0],
              ],
            }
          : {
              scale: [
                [0, 1],
                [0.3, 0.85, smooth],
                [0.6, 1, smooth],
              ],
            },
      ),
    ],
  });
  // The clip's track finds the hand by this name. Anchored at the fingertip, it shrinks towards
  // the point it taps.
  const hand = picture('hand', 'hand', { width: 115, height: 130, ...FINGERTIP });
  const loop = part(ClipPlayer, { clips: [show], playsOnLoad: true });
  return node(name, { active: false, ...place }, loop, part(Mute), hand);
}
