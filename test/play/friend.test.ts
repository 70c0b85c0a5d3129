/*
 * Tests the animal puppets that stand in levels: their faces, actions, clothes, carried things and
 * reactions to the verdict of a level. Each test builds a level with one friend through a shared
 * helper, gives orders by chained calls, lets frames pass and reads back which pictures and
 * animations are in use. Orders take effect over frames, so the state is read only after some have
 * run.
 */
import { expect, test } from 'vitest';
import { node, pic, point, Sprite } from '../../src/engine';
import { ClassicLevel, level } from '../../src/play/level';
import {
  type ActionWord,
  type AnimalName,
  actions,
  animals,
  Friend,
  type FriendLook,
  friend,
  type HandWord,
  hand,
  handWords,
  type Mood,
  moods,
  type OutfitName,
  outfits,
  ownAction,
  ownHands,
  ownOutfit,
  tailoring,
  topNames,
} from '../../src/play/puppet';
import { named, Run } from '../run';

class Plain extends ClassicLevel {}

function start(look: Partial<FriendLook> = {}, place = {}) {
  const run = new Run();
  const root = run.show(level(Plain, '', {}, node('group', {}, friend('pal', { animal: 'panda', ...look }, place))));
  const pal = named(root, 'pal').get(Friend)!;
  // Gives the name of the picture in a slot, or an empty string while that slot is hidden.
  const shows = (slot: string) => (pal.part(slot)!.active ? pal.part(slot)!.get(Sprite)!.picture!.name : '');
  // Reads the third piece of each animation name, split at underscores: track 0 tells the action
  // and track 1 the mood, as in "sit sad".
  const state = () => [0, 1].map(track => pal.current(track).split('_')[2]).join(' ');
  return { run, root, pal, shows, state };
}

test('every mood has a face of its own, and every action, pose and outfit works on every build of animal', async () => {
  for (const animal of ['cat', 'giraffe', 'frog'] satisfies AnimalName[]) {
    const { run, pal, shows } = start({ animal });
    const faces = (Object.keys(moods) as Mood[]).map(mood => {
      pal.feel(mood);
      // Eyes, mouth and sign together make the face. Two moods may share one of them, but not all
      // three, or the set would be smaller than the list.
      return ['eyes', 'mouth', 'sign'].map(shows).join();
    });
    expect(new Set(faces).size).toBe(faces.length);
    for (const action of Object.keys(actions)) pal.act(action as ActionWord).part('body');
    for (const pose of Object.keys(handWords)) pal.poseHands(pose as HandWord).part('body');
    for (const wears of [...Object.keys(outfits), ...topNames]) pal.wear({ wears: wears as OutfitName });
    await run.frames(2);
  }
  // A missing measure in an animal's build would show up in its drawn text as NaN or undefined.
  for (const { draw, fur } of Object.values(animals)) expect(draw(fur)).not.toMatch(/NaN|undefined/);
});

test('a friend that reacts refuses a wrong move, goes back to what it did, and cheers at the win', async () => {
  const { run, root, state } = start({ reacts: true, feels: 'sweat', does: 'point' });
  await run.frames(2);
  root.get(Plain)!.gameError();
  await run.frames(5);
  expect(state()).toBe('shakeHead sad');
  await run.frames(90);
  expect(state()).toBe('point sweat');
  root.get(Plain)!.gameError();
  // The win comes while the refusal is still due to end, so this proves that the return to the old
  // pose does not override the cheering.
  root.get(Plain)!.gameRight();
  await run.frames(120);
  expect(state()).toBe('cheer happy');
});

test('a friend that sits refuses a wrong move without getting up', async () => {
  const { run, pal, state } = start({ feels: 'bored', does: 'sit' });
  await run.frames(2);
  pal.refuse();
  await run.frames(5);
  // Only the mood track changes here; a friend that stands would shake its head instead.
  expect(state()).toBe('sit sad');
  await run.frames(90);
  expect(state()).toBe('sit bored');
});

test('what a friend is told while hidden holds when it appears', async () => {
  const { run, pal, shows, state } = start({}, { active: false });
  // The orders are given while the node is inactive, and must not be lost before its first frame.
  pal.feel('angry').act('sit').hold(pic('wrench')).wear({ hat: 'crown' });
  pal.node.active = true;
  await run.frames(2);
  expect(state()).toBe('sit angry');
  expect(shows('item1')).toBe('wrench');
  expect(shows('hat')).toContain('crown');
});

test('a carried thing follows the head of a walking, mirrored friend until it is detached', async () => {
  const { run, root, pal, state } = start({ carries: { head: node('load on head', { y: 40 }) } });
  const thing = named(root, 'load on head');
  pal.walkTo({ x: -200 }, () => pal.act('sit'));
  await run.frames(120);
  expect(pal.node.x).toBe(-200);
  expect(pal.node.scaleX).toBeLessThan(0);
  expect(state()).toBe('sit standard');
  // The load was placed 40 above the head, so it is compared with the same offset from the hat
  // slot, in world space because the friend is mirrored.
  expect(point.distance(thing.toWorld(), pal.part('hat')!.toWorld({ x: 0, y: 40 }))).toBeLessThan(1);
  const { y } = thing;
  pal.detach(thing).act('stand');
  await run.frames(30);
  // Once detached, the load keeps its height even though the friend stands up.
  expect(thing.y).toBe(y);
});

test('own outfits and actions work, also when two folders pick the same name', async () => {
  const garment = (name: string) => ({ name, color: '#FF0000' as const, draw: () => tailoring.hem('#FFFFFF') });
  // Both outfits are registered as "poncho"; the handle from the first call must still lead to the
  // first garment after the second call.
  const [first] = ['first', 'second'].map(name => ownOutfit('poncho', { top: garment(name) }));
  const reach = ownAction('reach', {
    seconds: 1,
    motions: [],
    hands: ownHands('reach', which => hand(which, [100, 300])),
  });
  const { run, pal, shows } = start({ wears: first, does: reach });
  await run.frames(2);
  expect(shows('top')).toContain('first');
  expect(pal.part('hand1')!.y).toBe(300);
});
