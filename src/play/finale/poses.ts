import type { Node, Place } from '#engine';
import { type FriendLook, friend } from '../puppet/Friend';

/** Hides one node and shows the other. */
export function showInstead(before: Node, after: Node) {
  before.active = false;
  after.active = true;
}

type Pose = Partial<FriendLook>;

/** One figure as two nodes in the same place, for `showInstead`. The second, "… after", starts hidden. */
export const twoPoses = (name: string, look: FriendLook, place: Place & { size?: number }, before: Pose, after: Pose) =>
  [
    friend(name, { ...look, ...before }, place),
    friend(`${name} after`, { ...look, ...after }, { ...place, active: false }),
  ] as const;
