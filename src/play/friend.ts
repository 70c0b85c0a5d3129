import { type Color, type NodeSpec, node, type PartSpec, type Place, partOf, picture, Sprite } from '../engine';

interface Look {
  face: string;
  clothes: Color;
  /** Angles of the arms: 0 hangs down, 90 points to the right, 180 up. Null for one that the scene gives itself. */
  left?: number | null;
  right?: number | null;
}

const SHOULDER = { x: 38, y: 132 };

/** A small figure that stands on its place: a face from the icons, and clothes in one colour. About 320 px tall. */
export function friend(
  name: string,
  { face, clothes, left = -28, right = 28 }: Look,
  place: Place = {},
  ...more: (NodeSpec | PartSpec)[]
) {
  const arm = (side: string, x: number, angle: number) =>
    picture(side, 'friend-arm', { x, y: SHOULDER.y, angle, anchorY: 92 / 114, color: clothes });
  return node(
    name,
    place,
    ...(left === null ? [] : [arm('left', -SHOULDER.x, left)]),
    ...(right === null ? [] : [arm('right', SHOULDER.x, right)]),
    picture('body', 'friend-body', { anchorY: 0, color: clothes }),
    picture('face', face, { y: 236, width: 170, height: 170 }),
    ...more,
  );
}

/** A friend's face, for a level that changes it. */
export const faceOf = (who: NodeSpec): PartSpec<Sprite> => partOf(who.children.find(c => c.name === 'face')!, Sprite);
