import { Node, stage } from '#engine';
// types only: the level that was won has loaded the figures, and others don't need them
import type { Friend } from '../../play/puppet/Friend';
import type { Mood } from '../../play/puppet/moods';

const GLAD: readonly string[] = [
  'happy',
  'laugh',
  'proud',
  'amazed',
  'love',
  'kiss',
  'blush',
  'wink',
  'yum',
  'whistle',
] satisfies Mood[];

/** How well a figure of the level stands for its win: it cheers, or is glad, and among those the largest. */
function rank({ node, action, mood }: Friend) {
  const joy = action === 'cheer' ? 2 : GLAD.includes(mood) ? 1 : 0;
  return joy && node.isLive && node.opacity > 0 ? joy * 10_000 + node.worldBox().height : 0;
}

/** Whoever is happiest in the level just won cheers once more, at most `room` px high; null where nobody is glad. */
export function winnerOf(room: number): Node | null {
  const friends = stage.root.all().flatMap(node => (node.get('Friend') as Friend | null) ?? []);
  const [best] = friends.sort((a, b) => rank(b) - rank(a));
  if (!best || !rank(best)) return null;
  const { appearance, mood, held } = best;
  const { width, height, anchorY } = best.node;
  // it jumps, and may wear a hat
  const scale = (0.88 * room) / height;
  const winner = Object.assign(new Node('winner'), { width, height, anchorY, scale, y: -room / 2 - 4 });
  const face = GLAD.includes(mood) ? mood : 'happy';
  winner.addComponent(best.constructor as new () => Friend, { appearance, held, action: 'cheer', mood: face });
  return winner;
}
