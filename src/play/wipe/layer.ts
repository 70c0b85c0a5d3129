import { Drawing, type Fields, Mask, type NodeSpec, node, type PartSpec, type Place, part } from '#engine';
import { Daub } from './Daub';

type Look<D extends Daub> = Partial<Omit<Fields<NoInfer<D>>, 'displayNode'>> & {
  /** Wiping shows the picture instead of taking it away. */
  rubIn?: boolean;
  type?: new () => D;
};

/** A picture, with a size of its own, that can be wiped off. A level declares its field with `needs(Daub)`. */
export function wipeLayer<D extends Daub = Daub>(
  name: string,
  picture: NodeSpec,
  { rubIn = false, type, ...fields }: Look<D> = {},
  place: Place = {},
): NodeSpec {
  const { width, height } = picture.props;
  const daub: PartSpec = { type: type ?? Daub, fields: { ...fields, displayNode: picture } };
  const mask = part(Mask, { shape: 'drawing', inverted: !rubIn });
  return node(name, { width, height, ...place }, part(Drawing), mask, daub, picture);
}
