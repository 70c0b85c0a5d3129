import { Component, mixColors, type NodeSpec, node, type Place, part, picture, shape } from '../../engine';
import { cream, sun } from '../../play/look';

const RAYS = 10;
const fill = mixColors(cream, sun, 0.4);

class Turns extends Component {
  /** Degrees a second. */
  speed = 12;

  update(seconds: number) {
    this.node.angle += this.speed * seconds;
  }
}

/** From the middle outwards; `size` is the width of the whole sun. */
function ray(i: number, size: number): NodeSpec {
  const half = (size / 2) * Math.tan(Math.PI / RAYS / 2);
  const points = [
    { x: 0, y: 0 },
    { x: -half, y: size / 2 },
    { x: half, y: size / 2 },
  ];
  return shape(`_ray${i}`, { angle: (i * 360) / RAYS }, { form: 'polygon', points, fill });
}

/** A picture in front of slowly turning rays, for what is worth having. */
export function shining(name: string, icon: string, { width = 190, ...place }: Place = {}): NodeSpec {
  const rays = Array.from({ length: RAYS }, (_, i) => ray(i, width * 1.5));
  return node(
    `${name}Place`,
    place,
    node('_rays', {}, part(Turns), ...rays),
    picture(name, icon, { width, height: width }),
  );
}
