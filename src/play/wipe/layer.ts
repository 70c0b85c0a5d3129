import { Drawing, type Fields, Mask, type NodeSpec, node, type PartSpec, type Place, part } from '#engine';
import { Daub } from './Daub';

interface Look extends Partial<Omit<Fields<Daub>, 'displayNode'>> {
  /** Wiping shows the picture instead of taking it away. */
  rubIn?: boolean;
  type?: new () => Daub;
}

/** A picture, with a size of its own, that can be wiped off. A level declares its field with `needs(Daub)`. */
export function wipeLayer(
  name: string,
  picture: NodeSpec,
  { rubIn = false, type = Daub, ...fields }: Look = {},
  place: Place = {},
): NodeSpec {
  const { width, height } = picture.props;
  const daub: PartSpec = { type, fields: { ...fields, displayNode: picture } };
  const mask = part(Mask, { shape: 'drawing', inverted: !rubIn });
  return node(name, { width, height, ...place }, part(Drawing), mask, daub, picture);
}
