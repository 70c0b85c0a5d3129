// How things look in the very first frame in which they can be seen.
import { expect, test } from 'vitest';
import { type Node, point, Shape } from '../../src/engine';
import { Limb } from '../../src/play/puppet/Limb';
import { movesOf } from '../../src/play/solving';
import { loadLevel } from './files';
import { openLevel } from './openLevel';

/** Plays a stage from its start, and looks at a thing in the first frame in which it is seen. */
async function atFirstSight<T>(id: string, name: string, look: (node: Node) => T, { step = 1, wrong = false } = {}) {
  const file = await loadLevel(id);
  const level = await openLevel(id, { step, ready: false });
  const seen: T[] = [];
  level.onFrame = () => {
    if (seen.length || !level.root.isValid) return;
    const node = level.root.all().find(each => each.name === name && each.isLive && each.opacity > 0);
    if (node) seen.push(look(node));
  };
  await level.untilTurn();
  await level.play(...movesOf(wrong ? file.wrong : file.solve, step)!);
  await level.within(6, () => seen.length);
  return seen[0]!;
}

test.each([
  ['768', 'reason', { wrong: true }],
  ['-352', 'refusal', {}],
  ['-story01_01', 'Bubble', {}],
])('%s: the %s grows from its first frame on', async (id, name, how) => {
  expect(await atFirstSight(id, name, node => node.scaleY, how)).toBeLessThan(0.7);
});

test.each([
  ['-426', 'hippo after', 1],
  ['-story01_24', 'role4', 6],
])('%s: %s comes with arms and legs', async (id, name, step) => {
  const limbs = (node: Node) => node.getAll(Limb).map(limb => limb.node.get(Shape)!.points.length);
  const points = await atFirstSight(id, name, limbs, { step });
  expect(points.length).toBeGreaterThanOrEqual(4);
  expect(Math.min(...points)).toBeGreaterThan(0);
});

// there the thing gets another parent, in whose space its numbers mean another place
test.each([
  ['01_26', 1, 'peel'],
  ['01_39', 2, 'candy cane'],
])('%s, stage %i: the halo of the %s stays where it is dropped', async (story, step, name) => {
  const level = await openLevel(`-story${story}`, { step });
  const halo = level.get(`${name} glow`);
  let last = halo.toWorld();
  let farthest = 0;
  level.onFrame = () => {
    const at = halo.toWorld();
    if (halo.opacity > 50) farthest = Math.max(farthest, point.distance(at, last));
    last = at;
  };
  await level.play(...movesOf((await loadLevel(`-story${story}`)).solve, step)!);
  await level.wait(0.5);
  expect(farthest).toBeLessThan(100);
});
