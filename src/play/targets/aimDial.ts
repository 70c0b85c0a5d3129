import { type Color, type NodeSpec, node, type Place, part, point, shape } from '#engine';
import { coral, ink, leaf, white } from '../scenery/palette';
import { HIT_ANGLES, SWING, TakeAim } from './TakeAim';

const RADIUS = 200;
const BAND = 56;

/** A band around the dial's middle, between two angles of the aim. */
function band(name: string, from: number, to: number, radius: number, fill: Color) {
  const edge = (y: number) =>
    Array.from({ length: 13 }, (_, i) => point.turned({ x: 0, y }, from + ((to - from) * i) / 12));
  const points = [...edge(radius), ...edge(radius - BAND).reverse()];
  return shape(name, {}, { form: 'polygon', points, fill, line: ink });
}

/** The scale behind a swinging aim: green between the angles that hit. */
export const aimDial = (hits = HIT_ANGLES, radius = RADIUS) =>
  node('dial', {}, band('misses', ...SWING, radius, coral), band('hits', hits.from, hits.to, radius, leaf));

/** The needle of a dial; at angle 0 it points up. */
export function aimNeedle(radius = RADIUS) {
  const points = [
    { x: -13, y: 0 },
    { x: 0, y: radius - 14 },
    { x: 13, y: 0 },
  ];
  return node(
    'needle',
    {},
    shape('blade', {}, { form: 'polygon', points, fill: white, line: ink, lineWidth: 5 }),
    shape('hub', { width: 40, height: 40 }, { form: 'circle', fill: white, line: ink }),
  );
}

/**
 * A hidden dial with its `TakeAim`. Without an `item` the level throws a projectile of its own; if that leaves the hand
 * a moment after the tap, `green` may be narrower than what hits.
 */
export function takeAim(name: string, place: Place, item?: NodeSpec, green = HIT_ANGLES): NodeSpec {
  const aimNode = aimNeedle();
  const projectile = item ?? node('no item', {});
  const aim = part(TakeAim, { aimNode, item: projectile, showItem: !!item });
  return node(name, { active: false, ...place }, aim, aimDial(green), aimNode, projectile);
}
