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
