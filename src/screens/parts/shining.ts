import { mixColors, type NodeSpec, node, type Picture, type Place, part, picture, shape } from '#engine';
import { cream, sun } from '../../play/scenery/palette';
import { Turns } from './Turns';

const RAYS = 10;
const fill = mixColors(cream, sun, 0.4);

/** One ray from the centre outwards; `size` is the width of the whole sun. */
function ray(i: number, size: number): NodeSpec {
  const half = (size / 2) * Math.tan(Math.PI / RAYS / 2);
  const points = [
    { x: 0, y: 0 },
    { x: -half, y: size / 2 },
    { x: half, y: size / 2 },
  ];
  return shape(`_ray${i}`, { angle: (i * 360) / RAYS }, { form: 'polygon', points, fill });
}

/** A slowly turning sun of that width. */
export const rays = (place: Place, size: number): NodeSpec =>
  node('_rays', place, part(Turns), ...Array.from({ length: RAYS }, (_, i) => ray(i, size)));

/** A picture in front of turning rays, for prizes. */
export const shining = (name: string, icon: Picture, { width = 190, ...place }: Place = {}): NodeSpec =>
  node(`${name}Place`, place, rays({}, width * 1.5), picture(name, icon, { width, height: width }));
