/*
 * Drives single puppets through their animation tracks and reads where the parts end up. The
 * helper shows one cast member in a fresh run and returns a reader that gives a part's place in
 * the space of the puppet's own node. Tests take a reading, set an animation on one track, and
 * compare a second reading with the first.
 */
import { expect, test } from 'vitest';
import { point } from '../../src/engine';
import { cast, type Who } from '../../src/play/puppet/cast';
import { Puppet, puppet } from '../../src/play/puppet/Puppet';
import { Run } from '../run';

const start = (who: Who, place = {}) => {
  const run = new Run();
  const role = run.show(puppet(who, who, place)).get(Puppet)!;
  const at = (name: string) => role.part(name)!.toSpaceOf(role.node);
  return { run, role, at };
};

test('everybody reads the names of the stories and wears all their skins', async () => {
  const names: [track: number, name: string][] = [
    [0, 'anim_action_lie2_132'],
    [0, 'anim_trash_115'],
    [0, 'anim_cakehit_102'],
    [1, 'anim_face_depressed1_101'],
    [1, 'anim_face_underatk_120'],
    [2, 'anim_trowcake_101'],
    [2, 'anim_hand_lie202_132'],
    [3, 'anim_hand_holdbox101_101'],
    [3, 'anim_hand_kneel301_101'],
  ];
  for (const who of Object.keys(cast) as Who[]) {
    const { run, role } = start(who);
    for (const [track, name] of names) role.set(track, name, true);
    for (const skin of Object.keys(cast[who].skins)) role.skin = skin;
    await run.frames(3);
    // The list below must hold this one error alone, so none of the names and skins set before may
    // have raised one. The unknown name also proves that errors are recorded at all.
    role.set(1, 'anim_face_nobody_101');
    expect(run.takeErrors().map(({ error }) => String(error))).toEqual(['Error: no animation "anim_face_nobody_101"']);
  }
});

test('body, face and hands change apart from each other', async () => {
  const { run, role, at } = start('minnow');
  await run.frames(2);
  const [first, second, head] = ['hand1', 'hand2', 'head'].map(at);
  role.set(3, 'anim_hand_wave01_101', true);
  role.set(1, 'anim_face_happy_101', true);
  expect(at('hand1').y).toBeGreaterThan(first!.y + 100);
  expect(point.distance(at('hand2'), second!)).toBeLessThan(1);
  // Sitting replaces only what track 0 plays. The head sinks by more than 50, while hand1 stays
  // over 30 above its first place because track 3 still waves.
  role.set(0, 'anim_action_sit_101', true);
  expect(at('head').y).toBeLessThan(head!.y - 50);
  expect(at('hand1').y).toBeGreaterThan(first!.y + 30);
});

test('a pose given to somebody who is still hidden is there when they appear', async () => {
  const { run, role, at } = start('bun', { active: false });
  role.set(0, 'anim_action_hide_104', true);
  role.node.active = true;
  await run.frames(1);
  expect(role.part('figure')!.active).toBe(false);
  expect(role.part('box')!.active).toBe(true);
  expect(at('daoju02')).toEqual(at('hand2'));
});

test('signs stay readable when their figure lies down or looks the other way', async () => {
  const { run, role } = start('fibs', { scaleX: -1 });
  role.set(0, 'anim_action_sleep_102', true);
  await run.frames(2);
  // With b and c near 0 and a and d near 1, the sign is neither turned nor mirrored, although its
  // puppet lies down under a scaleX of -1.
  const [one, none] = [expect.closeTo(1), expect.closeTo(0)];
  expect(role.part('sign')!.matrix).toMatchObject({ a: one, b: none, c: none, d: one });
});
