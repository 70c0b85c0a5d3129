import {
  Component,
  Drawing,
  Mask,
  type NodeSpec,
  node,
  OverlapCircle,
  type PartSpec,
  type Place,
  part,
  Sprite,
  shape,
} from '#engine';
import { coral, ink, white } from '../scenery/palette';
import { Magnifer } from './Magnifer';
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

const wide = (radius: number): Place => ({ width: 2 * radius, height: 2 * radius });

/** The lens's rim and grip. The empty `Sprite` is there for `Magnifer.sprite`. */
export function lensFrame(radius: number): NodeSpec {
  const aside = (radius + 70) / Math.SQRT2;
  const grip = { x: aside, y: -aside, width: 34, height: 130, angle: 45 };
  return node(
    'frame',
    {},
    part(Sprite),
    shape('grip', grip, { fill: coral, line: ink, radius: 17 }),
    shape('rim', wide(radius + 14), { form: 'circle', line: ink, lineWidth: 20 }),
    shape('shine', wide(radius + 9), { form: 'circle', line: white, lineWidth: 8 }),
  );
}

/** Lets a touch on it reach the nodes above, beyond whose boxes it stands out. */
export class Grip extends Component {
  override onLoad() {
    this.node.on('start', () => {}, this);
  }
}

/** A magnifying glass around a hole of a radius; all of it can be dragged, the grip too. */
export function lens(name: string, radius: number, place: Place, ...inside: (NodeSpec | PartSpec)[]): NodeSpec {
  const aside = (radius + 70) / Math.SQRT2;
  const grip = node('hold', { x: aside, y: -aside, width: 80, height: 150, angle: 45 }, part(Grip));
  return node(name, { ...wide(radius + 30), ...place }, ...inside, lensFrame(radius), grip);
}

/** A lens with its own `Magnifer`. The hidden nodes are placed as if there were no lens. */
export function magnifer(name: string, radius: number, place: Place, ...hidden: NodeSpec[]): NodeSpec {
  const { x = 0, y = 0 } = place;
  const seen = node('seen', { x: -x, y: -y }, ...hidden);
  const hole = roundMask('hole', radius, {}, seen);
  const frame = lensFrame(radius);
  const script = { mask: hole, sprite: frame, offsetNode: seen };
  return node(name, { ...wide(radius + 30), ...place }, part(Magnifer, script), hole, frame);
}
