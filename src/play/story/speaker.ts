import { cameraOf, matrix, type Node, type Point, Skeleton, viewOf } from '#engine';

/** Whom a bubble points at: a figure or a thing. */
export interface Speaker {
  node: Node;
  /** Whether the bubble hangs under the chin. */
  below?: boolean;
}

/** A point of the story's world in the space of a node that the story's camera doesn't move. */
export function seenFrom(space: Node, thing: Node, inWorld: Point): Point {
  const onScreen = matrix.apply(viewOf(cameraOf(thing)), inWorld);
  return space.fromWorld(matrix.apply(matrix.back(viewOf(cameraOf(space))), onScreen));
}

/** The points of the world just over a speaker's head, hat included, and just under the chin; a bin or box hides both. */
export function headOf(speaker: Node): { top: Point; chin: Point } {
  const skeleton = speaker.get(Skeleton);
  const [face, hat, ...lids] = ['face', 'hat', 'bin', 'carton'].map(name => skeleton?.part(name));
  const head = [face, ...lids].find(part => part?.isLive)?.plainBox() ?? speaker.worldBox();
  const x = head.x + head.width / 2;
  // pictures have a transparent margin, those of hats a wide one
  const hatBox = hat?.isLive ? hat.plainBox() : null;
  const top = Math.max(head.y + 0.94 * head.height, hatBox ? hatBox.y + 0.8 * hatBox.height : head.y);
  return { top: { x, y: top }, chin: { x, y: head.y + 0.06 * head.height } };
}
