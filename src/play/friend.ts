import { type Color, type NodeSpec, node, type Place, picture } from '../engine';

/** A small figure that stands on its place: a face from the icons, and clothes in one colour. About 320 px tall. */
export const friend = (name: string, face: string, clothes: Color, place: Place = {}, ...held: NodeSpec[]) =>
  node(
    name,
    place,
    picture('body', 'friend-body', { anchorY: 0, color: clothes }),
    picture('face', face, { y: 236, width: 170, height: 170 }),
    ...held,
  );
