/*
 * Plays moves on five imported levels and compares either the events that they send or the places
 * where things end up. A shared helper opens the level, plays the moves and returns functions that
 * read the state when they are called, so a test may let more time pass before it looks.
 */
import { expect, test } from 'vitest';
import type { EventName, Prefab } from '../../../src/engine';
import cool from '../../../src/levels/drag/single/vantu_kel_level903';
import findKitten from '../../../src/levels/drag/window/vantu_kel_level1012';
import fetchToys from '../../../src/levels/swipe/unzip/vantu_kel_level1059';
import liftJoey from '../../../src/levels/swipe/unzip/vantu_kel_level1060';
import feed from '../../../src/levels/tap/hold/vantu_kel_level743';
import { drag, lift, type Move, press, slide, tap, wait } from '../../../src/play/solving/moves';
import { openLevel } from '../openLevel';

/**
 * Other events are dropped, so an empty list means that none of these three has come, not that the
 * level was silent.
 */
const heard: EventName[] = ['game_quake', 'game_success1', 'game_tip3'];

async function play(prefab: Prefab, ...moves: Move[]) {
  const level = await openLevel(prefab, { listen: heard });
  await level.play(moves, wait(1));
  // Filters anew at each call, and so includes events that came after `play` had returned.
  const events = () => level.events.filter(name => heard.includes(name));
  return { run: level.run, events, place: (name: string) => level.get(name).position };
}

// each wrong mark ends with a quake
const wrong = 'game_quake';
const right = 'game_success1';
/**
 * Not yet an answer: the rows that begin with this need a tap on the lens to win.
 */
const beside = drag('lens', { to: [238, -265] });

test.each<[string, Prefab, Move[], string[]]>([
  ['the lens a little off the kitten says nothing', findKitten, [beside], []],
  ['a tap on it there wins', findKitten, [beside, tap('lens')], [right]],
  [
    'a tap elsewhere undoes that',
    findKitten,
    [beside, tap('gift 2'), tap('lens'), wait(1), tap('lens')],
    [wrong, wrong, right],
  ],
  ['gloves beside the dog are no answer', cool, [drag('gloves', { by: [0, 40] })], []],
  ['gloves on the dog are wrong', cool, [drag('gloves', { to: 'dog' })], [wrong]],
  ['a scarf that is only moved stays wrong', cool, [drag('scarf', { by: [60, 0] })], [wrong]],
  ['a bell that rang before the meal', feed, [press('bell', 2), lift(2), drag('apple', { to: 'hippo' })], [wrong]],
  ['an apple that stops when the bell is let go', feed, [press('bell', 2), press('apple', 1), lift(2), lift(1)], []],
])('%s', async (_what, prefab, moves, expected) => {
  const { events } = await play(prefab, ...moves);
  // Order and number both count, so a second mark or an extra win fails the row.
  expect(events()).toEqual(expected);
});

test('a thing that was judged wrong lies where it came from', async () => {
  // A run without moves gives the home places, so they need not be written down here.
  const fresh = await play(cool);
  const home = { gloves: fresh.place('gloves'), scarf: fresh.place('scarf') };
  const { place } = await play(cool, drag('gloves', { to: 'dog' }), drag('scarf', { by: [60, 0] }));
  expect({ gloves: place('gloves'), scarf: place('scarf') }).toEqual(home);
});

test('a belly opens only where the opener runs down its zip, and the magnet waits', async () => {
  const { place } = await play(
    fetchToys,
    drag('magnet', { by: [200, 0] }),
    drag('opener', { by: [0, 60] }),
    drag('opener', { by: [200, 0] }),
    drag('opener', { by: [0, -300] }),
  );
  // Neither the early drag of the magnet nor the opener's run beside the zip has moved anything.
  expect(place('magnet').x).toBe(-262);
  expect(place('slider').y).toBe(180);

  // Finger 2 is never lifted, so the magnet is dragged while the opener is still held at the end
  // of its run.
  const held = [press('opener', 2), slide(2, [0, -400]), drag('magnet', { by: [200, 0] })];
  const open = await play(fetchToys, ...held);
  expect(open.place('magnet').x).toBe(-262);
  // The slider has followed the whole way: 180 - 400 = -220.
  expect(open.place('slider').y).toBe(-220);
});

test('the opener that has done its work neither pushes the basket away nor keeps the mitten', async () => {
  const { place } = await play(
    liftJoey,
    drag('opener', { by: [0, -320] }),
    wait(4),
    tap('opener'),
    drag('mitten', { to: 'opener' }),
    drag('mitten', { to: [-200, 0] }),
  );
  expect(place('basket')).toEqual({ x: 317, y: -200 });
  // The mitten is dropped on the opener first, and still ends exactly where the last drag puts it.
  expect(place('mitten')).toEqual({ x: -200, y: 0 });
});

test('who thinks for a minute is noticed once', async () => {
  const { events, run } = await play(findKitten);
  // More than two minutes, so a notice that came again every minute would show up twice.
  await run.seconds(130);
  expect(events()).toEqual(['game_tip3']);
});
