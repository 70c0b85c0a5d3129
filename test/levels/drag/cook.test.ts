/*
 * Drives cooking levels with raw finger events and jumps instead of ready-made moves, and checks
 * what is shown between them. The order of finger events and of the frames run in between is what
 * is tested.
 */
import { expect, test } from 'vitest';
import { fingers } from '../../../src/engine';
import { openLevel } from '../openLevel';

test('-374: a second finger moves nothing, and the potato is roasted before it is let go', async () => {
  const { run, wins, get } = await openLevel('-374', { ready: false });
  const [potato, fire] = [get('potato'), get('fire')];
  const [from, other, there] = [potato.toWorld(), fire.toWorld(), fire.position];
  fingers.down(1, from);
  // Finger 1 already holds the potato, so this whole gesture on the fire must have no effect.
  fingers.down(2, other);
  fingers.move(2, { x: other.x, y: other.y + 50 });
  fingers.up(2, other);
  await run.frames();
  expect(fire.position).toEqual(there);
  expect(get('wrong mark').active).toBe(false);
  fingers.move(1, other);
  // These frames pass with the finger still down over the fire, before the potato is let go.
  await run.frames();
  fingers.up(1, other);
  await run.seconds(4);
  expect(get('wrong mark').active).toBe(false);
  expect(wins).toHaveLength(1);
});

test('-375: a tap on the hen may slip a little, and an egg that is laid again can be seen', async () => {
  const { run, get, jumpBy } = await openLevel('-375', { ready: false });
  const [hen, egg, pan] = [get('hen'), get('egg'), get('pan')];
  const { position: home } = hen;
  // A slip of 31 is too far: no egg appears and the mark does.
  await jumpBy(hen, [31, 0]);
  expect(egg.active).toBe(false);
  expect(get('wrong mark').active).toBe(true);
  await jumpBy(hen, [80, 80], [-50, -50]);
  expect(egg.active).toBe(true);
  expect(hen.position).toEqual(home);

  // let go in its first flight
  await jumpBy(egg, [0, 200]);
  await run.seconds(0.5);
  // The egg is let go in flight and must end at exactly this place.
  expect(egg.position).toEqual({ x: 142.213, y: -343.46 });

  const to = pan.toWorld();
  const from = egg.toWorld();
  // The jump takes an offset, so it is worked out from the world points of the pan and the egg as
  // it lies now.
  await jumpBy(egg, [to.x - from.x, to.y - from.y]);
  await run.seconds(0.5);
  expect(egg.active).toBe(false);
  expect(get('raw').active).toBe(true);
  await run.tap(hen);
  expect(egg.active).toBe(true);
  expect(egg.opacity).toBe(255);
});
