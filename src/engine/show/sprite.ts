import { Component } from '../tree/component';
import { type Point, point } from '../tree/geometry';
import { type NodeSpec, node, type PartSpec, type Place, part } from '../tree/scene';
import type { Picture, Quoted } from './picture';

/** How a picture is cut when it shows only a share of itself. */
export type Cut = 'none' | 'x' | 'y' | 'around';

/** Fills its node with a picture. */
export class Sprite extends Component {
  static override readonly copiesAll = true;
  /** The node takes the size of each new picture. */
  fitsPicture = false;
  /** How much of it shows, −1 to 1; a negative share comes from the other side. */
  share = 1;
  /** Where a cut around the centre begins, in degrees. */
  from = 0;
  private shown: Picture | null = null;
  private way: Cut = 'none';

  get picture(): Picture | null {
    return this.shown;
  }
  set picture(picture: Picture | null) {
    if (picture === this.shown) return;
    this.shown = picture;
    if (!this.node) return;
    this.node.changes++;
    if (picture && this.fitsPicture) Object.assign(this.node, picture.size);
  }

  get cut(): Cut {
    return this.way;
  }
  set cut(cut: Cut) {
    this.way = cut;
    if (this.node) this.node.changes++;
  }

  override fitNode() {
    const { node, shown } = this;
    if (shown && !node.width && !node.height) Object.assign(node, shown.size);
  }
}

const CORNERS = [45, 135, 225, 315];

/** The part of the unit square that shows; the square's origin is its lower left corner. */
export function cutOutline({ cut, share, from }: Pick<Sprite, 'cut' | 'share' | 'from'>): Point[] {
  const size = Math.min(1, Math.abs(share));
  const low = share < 0 ? 1 - size : 0;
  const [x, width] = cut === 'x' ? [low, size] : [0, 1];
  const [y, height] = cut === 'y' ? [low, size] : [0, 1];
  if (cut !== 'around' || size === 1) {
    return [
      { x, y },
      { x: x + width, y },
      { x: x + width, y: y + height },
      { x, y: y + height },
    ];
  }
  const start = ((((share < 0 ? from - size * 360 : from) % 360) + 360) % 360) as number;
  const end = start + size * 360;
  const between = [...CORNERS, ...CORNERS.map(corner => corner + 360)].filter(turn => turn > start && turn < end);
  return [{ x: 0.5, y: 0.5 }, ...[start, ...between, end].map(onSquare)];
}

/** Where a ray from the centre leaves the unit square. */
function onSquare(degrees: number): Point {
  const { x, y } = point.turned({ x: 1, y: 0 }, degrees);
  const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  return { x: 0.5 + x * reach, y: 0.5 + y * reach };
}

/**
 * A node with a picture; it is as big as the picture unless it says otherwise. `picture('food', 'fish')` is short for
 * `picture('food', pic('fish'))`.
 */
export function picture<Name extends string>(
  name: string,
  shows: Picture | Quoted<Name>,
  place: Place = {},
  ...inside: (NodeSpec | PartSpec)[]
): NodeSpec {
  // the build has written out the short form wherever the name stands in quotes
  if (typeof shows === 'string') throw new Error(`picture "${name}": write pic('${shows}') where the name stands`);
  return node(name, place, part(Sprite, { picture: shows }), ...inside);
}
