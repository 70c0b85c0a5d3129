import { Camera, type NodeSpec, node, type PartSpec, Prefab, part } from '#engine';

/** A whole scene. Its camera carries the screens that open over it. */
export const scene = (name: string, ...inside: (NodeSpec | PartSpec)[]) =>
  new Prefab(node(name, {}, ...inside, node('Main Camera', {}, part(Camera))));
