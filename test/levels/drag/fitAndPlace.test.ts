/*
 * Plays prefabs of fitting and placing levels and checks their events, the wrong mark and the
 * final places of things. One table sorts whole runs into four outcomes, told apart by the
 * recorded events together with whether the mark was ever shown. The other tests probe tolerances,
 * limits and the order of steps, partly through put, which drops a thing at an offset from another
 * and waits. Raw finger calls appear where two fingers or single frames matter.
 */
import { expect, test } from 'vitest';
import { FRAME, type Prefab, point } from '../../../src/engine';
import skater from '../../../src/levels/drag/fit/vantu_kel_level-11';
import sum from '../../../src/levels/drag/fit/vantu_kel_level-12';
import poster from '../../../src/levels/drag/fit/vantu_kel_level-16';
import seascape from '../../../src/levels/drag/fit/vantu_kel_level-17';
import laundry from '../../../src/levels/drag/fit/vantu_kel_level-126';
import lunch from '../../../src/levels/drag/fit/vantu_kel_level-154';
import rain from '../../../src/levels/drag/fit/vantu_kel_level-171';
import disc from '../../../src/levels/drag/place/vantu_kel_level-159';
import robot from '../../../src/levels/drag/place/vantu_kel_level-173';
import bushes from '../../../src/levels/drag/place/vantu_kel_level-178';
import statues from '../../../src/levels/drag/place/vantu_kel_level-180';
import portrait from '../../../src/levels/drag/place/vantu_kel_level-181';
import lamp from '../../../src/levels/drag/place/vantu_kel_level-182';
import garden from '../../../src/levels/drag/place/vantu_kel_level-183';
import hats from '../../../src/levels/drag/place/vantu_kel_level-185';
import { drag, lift, type Moves, press, tap, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';

const to = (thing: string, target: string) => drag(thing, { to: target });
/**
 * Shared by two rows of the table: alone it must decide nothing, and with two taps after it the
 * level is won.
 */
const bow = [to('bow', 'close button'), wait(0.4)];

// The last column is the outcome, which the test body turns into the expected events and the
// expected state of the mark. 'restart' means both a mark and a restart event.
test.each<[string, Prefab, Moves, 'win' | 'restart' | 'mark' | 'nothing']>([
  [
    'the two ones swapped',
    sum,
    [to('pencil', 'addend'), to('other pencil', 'tens'), to('caterpillar', 'units')],
    'win',
  ],
  ['32 + 1 = 11', sum, [to('caterpillar', 'tens'), to('pencil', 'addend'), to('other pencil', 'units')], 'nothing'],
  ['a tap on the spider', robot, [tap('spider')], 'restart'],
  ['a decoy on the robot', robot, [to('ball', 'robot')], 'mark'],
  ['a disc beside the postman', disc, [drag('disc', { by: [200, 0] })], 'mark'],
  ['a torch beside the bush', bushes, [drag('torch', { by: [-200, 400] })], 'nothing'],
  ['a feather on stone', statues, [to('feather', 'tortoise statue')], 'nothing'],
  ['a close button without its cross', portrait, [tap('close button')], 'nothing'],
  ['a bow that is not tapped', portrait, bow, 'nothing'],
  ['a bow that is tapped twice', portrait, [...bow, tap('close button'), tap('close button')], 'win'],
  ['the wind on the cloud', garden, [to('wind', 'cloud')], 'win'],
  ['the wind on the cat', garden, [to('wind', 'cat')], 'restart'],
  ['the cloud on the cat', garden, [to('cloud', 'cat')], 'restart'],
  ['a hat that is hardly lifted', hats, [drag('top hat', { by: [0, 60] })], 'nothing'],
])('%s', async (_name, prefab, moves, outcome) => {
  const level = await openLevel(prefab);
  const mark = level.get('wrong mark');
  let wasMarked = false;
  // Once true it stays true, so a mark that was shown for a moment and is gone by the end still
  // counts.
  level.onFrame = () => void (wasMarked ||= mark.active);
  // The long wait lets late events such as a restart arrive before the list is compared.
  await level.play(...moves, wait(8));
  // 'mark' and 'nothing' have the same empty list; what tells them apart is the mark remembered
  // above.
  const events = { win: ['game_success1', 'game_success2'], restart: ['onRestartBtn'], mark: [], nothing: [] };
  expect(level.events).toEqual(events[outcome]);
  expect(wasMarked).toBe(outcome === 'mark' || outcome === 'restart');
});

/** Carries a thing in one move to an offset from another. */
async function put(level: OpenLevel, thing: string, beside: string, x: number, y = 0) {
  // The target is given in world coordinates, so the two things need not have the same parent.
  await level.jump(level.get(thing).toWorld(), point.add(level.get(beside).toWorld(), { x, y }));
  // The caller reads the result right away, so the drop is given a second to settle here.
  await level.wait(1);
}

test.each<[string, Prefab, number]>([
  ['head', skater, 20],
  ['sail', seascape, 15],
])('the %s fits up to its tolerance', async (name, prefab, tolerance) => {
  const level = await openLevel(prefab);
  const finished = level.get(`finished ${name}`);
  // Half a pixel beyond the tolerance must fail. It comes first, because a piece that has fitted
  // can't be tried again.
  await put(level, name, finished.name, tolerance + 0.5);
  expect(finished.active).toBe(false);
  // Both axes are at their limit here. For the sail that is 15 and -15, about 21 in a straight
  // line, so the tolerance is not a distance.
  await put(level, name, finished.name, tolerance, -tolerance);
  expect(finished.active).toBe(true);
});

test('a pair needs more than two thirds of cover, and must be a pair', async () => {
  const level = await openLevel(laundry);
  const sock = level.get('left sock');
  // With no offset the cover can't be the reason for the refusal; a boot is simply no partner for
  // a sock.
  await put(level, 'left sock', 'right boot', 0);
  // One pixel decides: 44 off is refused here, and 43 off makes the pair below.
  await put(level, 'left sock', 'right sock', -44);
  expect(sock.active).toBe(true);
  await put(level, 'left sock', 'right sock', -43);
  expect(sock.active).toBe(false);
});

test('a piece of the poster must cover its outline, but the last need only touch it', async () => {
  const level = await openLevel(poster);
  const home = level.get('lemon').position;
  // The same miss of 60 is used twice: the lemon is sent home, while the strawberry ends exactly
  // on its outline.
  await put(level, 'lemon', 'lemon outline', 0, 60);
  await put(level, 'strawberry', 'strawberry outline', 0, 60);
  expect(level.get('lemon').position).toEqual(home);
  expect(level.get('strawberry').position).toEqual(level.get('strawberry outline').position);
});

test('a digit below the limit is put back, and that move is dropped', async () => {
  const level = await openLevel(sum);
  const pencil = level.get('pencil');
  // Kept as a number before the finger moves, for the comparison at the end.
  const { x } = pencil;
  const at = pencil.toWorld();
  level.down(1, at);
  level.move(1, point.add(at, { x: 0, y: -200 }));
  // The level needs a frame of its own for the first move, or the two moves would arrive together.
  await level.wait(FRAME);
  level.move(1, point.add(at, { x: 50, y: -210 }));
  await level.wait(FRAME);
  // The height is held at -400 and the 50 to the side of the second move left no trace.
  expect(pencil.position).toEqual({ x, y: -400 });
});

test('the bird stays in its nest only after the dog is home', async () => {
  const level = await openLevel(rain);
  const bird = level.get('animals/bird');
  const home = bird.position;
  // The bird goes first here, which must send it home with a mark although the nest is the right
  // one.
  await level.play(to('animals/bird', 'shelters/bird'), wait(0.4));
  expect(bird.position).toEqual(home);
  expect(level.get('wrong mark').active).toBe(true);
  await level.play(to('animals/dog', 'shelters/dog'), to('animals/bird', 'shelters/bird'), wait(0.4));
  // This drag tries to pull the settled bird out by 200, and it has to stay.
  await level.play(drag('animals/bird', { by: [200, 0] }), wait(0.4));
  expect(bird.position).toEqual(level.get('shelters/bird').position);
});

test('food dropped with a second finger down is packed with the next drop, and the lunch is served once', async () => {
  const level = await openLevel(lunch);
  // Finger 1 is not lifted after this press; it carries the food on below.
  await level.play(to('a', 'xa'), to('b', 'xb'), press('c'));
  level.move(1, level.get('xc').toWorld());
  // The second finger goes down at an empty-handed moment for it and is still down when finger 1
  // lets go, which keeps the food from being packed.
  await level.play(wait(0.1), press([0, 400], 2), lift(1), lift(2), wait(1));
  // Full opacity a second later shows that the food still lies there and waits for the next drop.
  expect(level.get('c').opacity).toBe(255);
  await level.play(to('d', 'xd'), wait(8));
  expect(level.events).toEqual(['game_success1', 'game_success2']);
});

// Without moves the finger must be visible after three seconds; after one drag of the word it must
// not be.
test.each([
  [true, []],
  [false, [drag('word', { by: [200, -60] })]],
])('the guide finger comes only to a player who has not dragged (%s)', async (comes, moves) => {
  const level = await openLevel(lamp);
  await level.play(...moves, wait(3));
  expect(level.get('finger').active).toBe(comes);
});
