import { type Node, type Tween, tween } from '#engine';

const SECONDS_PER_SWING = 0.04;

const shaking = new WeakMap<Node, { x: number; swings: Tween<Node> }>();

/** Shakes a node from side to side. It ends where it began, also when it is shaken again meanwhile. */
export function shake(node: Node, { times = 2, reach = 8 } = {}): Tween<Node> {
  const running = shaking.get(node);
  const x = running && !running.swings.isOver ? running.x : node.x;
  running?.swings.stop();
  const swings = tween(node)
    .repeat(times, swing => swing.to(SECONDS_PER_SWING, { x: x + reach }).to(SECONDS_PER_SWING, { x: x - reach }))
    .to(SECONDS_PER_SWING, { x });
  shaking.set(node, { x, swings });
  return swings;
}

/** Hops on the spot, 0.2 s a hop. */
export const bounce = (node: Node, { times = 4, height = 10 } = {}) =>
  tween(node).repeat(times, hop => hop.by(0.1, { y: height }).by(0.1, { y: -height }));

/** Trembles 5 px to either side, 0.2 s a round. */
export const shiver = (node: Node, times = 2) =>
  tween(node).repeat(times, round => round.by(0.05, { x: -5 }).by(0.1, { x: 10 }).by(0.05, { x: -5 }));
