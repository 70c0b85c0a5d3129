import {
  Drawing,
  Mask,
  type NodeSpec,
  node,
  OverlapCircle,
  type PartSpec,
  type Place,
  part,
  shape,
} from '../../engine';
import { coral, ink, white } from '../look';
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

/** A magnifying glass around a hole of a radius; all of it can be dragged. */
export function lens(name: string, radius: number, place: Place, ...inside: (NodeSpec | PartSpec)[]): NodeSpec {
  const wide = (extra: number): Place => ({ width: 2 * (radius + extra), height: 2 * (radius + extra) });
  const aside = (radius + 70) / Math.SQRT2;
  const grip = { x: aside, y: -aside, width: 34, height: 130, angle: 45 };
  return node(
    name,
    { ...wide(30), ...place },
    ...inside,
    shape('grip', grip, { fill: coral, line: ink, radius: 17 }),
    shape('rim', wide(14), { form: 'circle', line: ink, lineWidth: 20 }),
    shape('shine', wide(9), { form: 'circle', line: white, lineWidth: 8 }),
  );
}
