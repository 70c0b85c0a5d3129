import { cameraOf, matrix, type Node, type Point, Skeleton, viewOf } from '#engine';

/** Whether a bubble hangs under its speaker's face; with 'feet' it hangs under the whole figure and covers nobody. */
export type Below = boolean | 'feet';

/** Whom a bubble points at: a figure or a thing. */
export interface Speaker {
  node: Node;
  below?: Below;
}

/** A point of the story's world in the space of a node that the story's camera doesn't move. */
export function seenFrom(space: Node, thing: Node, inWorld: Point): Point {
  const onScreen = matrix.apply(viewOf(cameraOf(thing)), inWorld);
  return space.fromWorld(matrix.apply(matrix.back(viewOf(cameraOf(space))), onScreen));
}

/** The points of the world just over a speaker's head, hat included, and just under the chin. */
export function headOf(speaker: Node): { top: Point; chin: Point } {
  const skeleton = speaker.get(Skeleton);
  const [face, hat] = ['face', 'hat'].map(name => skeleton?.part(name));
  const head = face?.isLive ? face.plainBox() : speaker.worldBox();
  const x = head.x + head.width / 2;
  // pictures have a transparent margin, those of hats a wide one
  const hatBox = hat?.isLive ? hat.plainBox() : null;
  const top = Math.max(head.y + 0.94 * head.height, hatBox ? hatBox.y + 0.8 * hatBox.height : head.y);
  return { top: { x, y: top }, chin: { x, y: head.y + 0.06 * head.height } };
}
