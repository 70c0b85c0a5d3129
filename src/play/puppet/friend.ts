import { type Color, type NodeSpec, node, type PartSpec, type Place, partOf, picture, Sprite } from '#engine';

interface Look {
  face: string;
  clothes: Color;
  /** Angles of the arms, or null for one that the scene gives itself by `friendArm`. */
  left?: number | null;
  right?: number | null;
}

/** Of the right arm. The left one is its mirror image. */
export const SHOULDER = { x: 38, y: 132 };

/** Its place is the shoulder: at the angle 0 it hangs down, at 90 it points to the right, at 180 up. */
export const friendArm = (name: string, clothes: Color, place: Place) =>
  picture(name, 'friend-arm', { anchorY: 92 / 114, color: clothes, ...place });

/** A small figure that stands on its place: a face from the icons, and clothes in one colour. About 320 px tall. */
export function friend(
  name: string,
  { face, clothes, left = -28, right = 28 }: Look,
  place: Place = {},
  ...more: (NodeSpec | PartSpec)[]
) {
  return node(
    name,
    place,
    ...(left === null ? [] : [friendArm('left', clothes, { ...SHOULDER, x: -SHOULDER.x, angle: left })]),
    ...(right === null ? [] : [friendArm('right', clothes, { ...SHOULDER, angle: right })]),
    picture('body', 'friend-body', { anchorY: 0, color: clothes }),
    picture('face', face, { y: 236, width: 170, height: 170 }),
    ...more,
  );
}

/** A friend's face, for a level that changes it. */
export const friendFace = (who: NodeSpec): PartSpec<Sprite> =>
  partOf(who.children.find(c => c.name === 'face')!, Sprite);
