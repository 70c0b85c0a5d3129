import { Asset, Component, Drawing, type NodeSpec, node, type PartSpec, type Place, part } from '#engine';
import { type Art, strokesOf } from './art';

/** An asset, so that all instances of a scene share its many points. */
class Figures extends Asset {
  readonly drawn: Drawing['drawn'];

  constructor(art: Art) {
    super();
    this.drawn = strokesOf(art).map(({ points, color, lineWidth = 0, isEdge = false }) => ({
      kind: lineWidth ? 'stroke' : 'fill',
      figures: [{ form: 'path', points, closed: isEdge || !lineWidth }],
      color,
      lineWidth,
    }));
  }
}

class Painting extends Component {
  figures!: Figures;

  override onLoad() {
    this.node.get(Drawing)!.drawn = this.figures.drawn;
  }
}

/** One node that shows a piece of art: sharp at any size, and without any work per frame. */
export const painting = (name: string, place: Place, art: Art, ...inside: (NodeSpec | PartSpec)[]) =>
  node(name, place, part(Drawing), part(Painting, { figures: new Figures(art) }), ...inside);
