import { type Node, type NodeSpec, node, type Place, particles } from '#engine';

/** Paper that flies up from both ends of a width, most of it inwards. */
export const confetti = (name: string, { width = 540, ...place }: Place, amount = 32): NodeSpec =>
  node(
    name,
    { ...place, active: false },
    ...[-1, 1].map(side => {
      const way = { direction: 90 + 13 * side, spread: 28, speed: 1050, gravity: 1500, drag: 1.6 };
      // it falls out of sight before it ends
      const look = { amount, endColor: '#ffffff', lasts: 3.6 } as const;
      return particles('_popper', 'confetti', { x: (side * width) / 2 }, { ...way, ...look });
    }),
  );

/** Starts the confetti, or restarts it while it still flies. */
export function throwConfetti(paper: Node) {
  paper.active = false;
  paper.active = true;
}
