import {
  Component,
  clamp,
  type Fields,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  part,
  point,
  tween,
} from '#engine';
import { Body, BoxCollider, CircleCollider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { paint, painting, water } from '#scenery';

/** A figure's feet and its height. */
export interface Stand {
  x: number;
  y: number;
  size: number;
}

/** A figure as a fixed body, which only moving things can touch. The anchor of `body` is its middle. */
export function bystander(name: string, look: FriendLook, { x, y, size }: Stand, tag: number, ...parts: PartSpec[]) {
  const figure = friend(`${name} figure`, look, { y: -size / 2, size });
  const body = node(
    name,
    { x, y: y + size / 2, width: 0.42 * size, height: 0.94 * size },
    part(Body, { kind: 'static' }),
    part(BoxCollider, { tag }),
    ...parts,
    figure,
  );
  return { body, figure };
}

/** Tilts a node along the way that its body slides. */
class Leaning extends Component {
  figure!: Node;
  /** In degrees. */
  most = 25;

  override update() {
    const body = this.node.get(Body)!;
    if (body.kind === 'static') return;
    const { x, y } = body.velocity;
    const slope = Math.abs(x) < 20 ? 0 : point.angle({ x: Math.abs(x), y: y * Math.sign(x) });
    this.figure.angle += (clamp(slope, -this.most, this.most) - this.figure.angle) / 8;
  }
}

/** A body that slides on a round bottom and never tumbles. Its `things` stand on y 0 and lean with the slope. */
export function slider(
  { x, y, angle }: { x: number; y: number; angle: number },
  bottom: { radius: number; friction: number; ignores?: string[] },
  things: NodeSpec[],
  ...parts: PartSpec[]
) {
  const figure = node('leaning', { angle }, node('feet', { y: -bottom.radius }, ...things));
  return node(
    'man',
    { x, y },
    part(Body, { turns: false }),
    part(CircleCollider, bottom),
    part(Leaning, { figure, most: Math.abs(angle) }),
    ...parts,
    figure,
  );
}

class Aftermath extends Component {
  of!: Node;

  override lateUpdate() {
    if (this.of.active && this.of.opacity > 0) return;
    for (const child of this.node.children) child.active = true;
    this.enabled = false;
  }
}

/** Shows some things once a node has vanished. */
export const aftermath = (of: NodeSpec, ...things: NodeSpec[]) =>
  node('aftermath', {}, part(Aftermath, { of }), node('things', { active: false }, ...things));

class KnockedAside extends Component {
  by = 0;

  override start() {
    if (this.by) tween(this.node).jump(0.4, { x: this.by, y: 0 }, 60);
  }
}

/** The figure as it sits on the ground after a hit at `hitAt`; `mess` is in the puppet's own px. */
export const dazed = (look: FriendLook, stand: Stand, mess: paint.Art = false, hitAt = stand.x) =>
  friend(
    'dazed',
    { ...look, does: 'sit', feels: 'dizzy', hands: undefined, holds: undefined, reacts: false },
    { ...stand, x: hitAt },
    part(KnockedAside, { by: stand.x - hitAt }),
    painting('mess', { zIndex: 1 }, mess),
  );

const drop = [paint.disc(0, 0, 34, water), paint.peak(0, 7, 30, 32, water)];
const DROPS = [-150, 330, 150, 380, -60, 500, 70, 520, 135, 170, -140, 130];

/** The figure dripping in a puddle. */
export const soaked = (look: FriendLook, stand: Stand, feels: FriendLook['feels'] = 'cold') =>
  node(
    'soaked',
    {},
    painting('puddle', { x: stand.x, y: stand.y }, paint.edged(paint.oval(0, 0, stand.size * 0.8, 40, water))),
    friend(
      'dripping',
      { ...look, does: 'shiver', feels, hands: undefined, holds: undefined, reacts: false, shadow: false },
      stand,
      painting(
        'drops',
        { zIndex: 1 },
        paint.times(DROPS.length / 2, i => paint.at(DROPS[2 * i]!, DROPS[2 * i + 1]!, paint.merged(drop), 1.2)),
      ),
    ),
  );

/** An unseen fixed box. */
export const barrier = (name: string, place: Place, collider: Fields<BoxCollider> = {}, ...parts: PartSpec[]) =>
  node(name, place, part(Body, { kind: 'static' }), part(BoxCollider, collider), ...parts);

/** An unseen floor under the whole window. */
export const floorAt = (top: number, collider: Fields<BoxCollider> = {}, ...parts: PartSpec[]) =>
  barrier('floor', { y: top - 100, width: 4000, height: 200 }, collider, ...parts);
