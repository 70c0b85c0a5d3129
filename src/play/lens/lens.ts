import { Drawing, Mask, type NodeSpec, node, OverlapCircle, type PartSpec, type Place, part } from '../../engine';
import { PolyMask } from './PolyMask';

/** A round hole of a radius, through which something hidden is seen. */
export const roundMask = (name: string, radius: number, place: Place, ...seen: (NodeSpec | PartSpec)[]): NodeSpec =>
  node(
    name,
    place,
    part(Drawing),
    part(Mask, { shape: 'drawing' }),
    part(OverlapCircle, { radius }),
    part(PolyMask),
    ...seen,
  );
