import {
  Component,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  type Point,
  Prefab,
  part,
  particles,
} from '#engine';
import { PhysicsContact } from '#lines';
import { Body, BoxCollider, CircleCollider } from '#physics';
import { ink, lilac, paint, painting, white } from '#scenery';
import { Tag } from './LineRule';

const BUBBLE_SIZE = 104;

/** Floats up and down. That also keeps the body awake: a sleeping sensor would not notice a fixed line. */
class Bobbing extends Component {
  private seconds = 0;

  override update(seconds: number) {
    this.seconds += seconds;
    this.node.get(Body)!.velocity = { x: 0, y: 10 * Math.cos(2 * this.seconds + this.node.x) };
  }
}

const { arc, bothSides, curve, disc, oval, outlined } = paint;
const fright = [
  bothSides([outlined(oval(19, 6, 27, 33, white)), disc(16, 4, 12, ink)]),
  curve(ink, 5, arc(0, -28, 10, 8, 15, 165)),
];

/** Soap bubbles for `lineBreakObjs`, which no line may touch. They look as if they knew. */
export const soapBubbles = (...places: Point[]) =>
  places.map(at =>
    node(
      'soap bubble',
      at,
      part(Body, { gravityScale: 0 }),
      part(CircleCollider, { radius: BUBBLE_SIZE / 2 - 8, sensor: true, tag: Tag.bubble }),
      part(PhysicsContact),
      part(Bobbing),
      painting('film', {}, [
        disc(0, 0, BUBBLE_SIZE, '#FFFFFF70'),
        curve(lilac, 6, arc(0, 0, BUBBLE_SIZE / 2, BUBBLE_SIZE / 2, 0, 360)),
        curve(white, 7, arc(0, 0, 40, 40, 100, 160)),
        curve('#8FE0F0', 6, arc(0, 0, 41, 41, 280, 350)),
        fright,
      ]),
    ),
  );

/** For `bombEff`: what is left of a bubble. */
export const suds = new Prefab(particles('suds', 'stars', {}, { startColor: lilac, removesNode: true }));

/** An unseen area that the hero must not touch. */
export const hazard = (place: Place) =>
  node('hazard', place, part(Body, { kind: 'static' }), part(BoxCollider, { sensor: true, tag: Tag.hazard }));

/** An unseen wall or floor that covers its place. */
export const solid = (name: string, place: Place, ...inside: (NodeSpec | PartSpec)[]) =>
  node(name, place, part(Body, { kind: 'static' }), part(BoxCollider, { tag: Tag.harmless }), ...inside);
