/*
 * Levels are opened from their prefabs here, played with scripted moves and judged by the events
 * they send out, in order. The large table compares the complete list of right and wrong signals;
 * the tests after it look at positions during a move, at random runs under fixed seeds and at the
 * English layout. The language is shared state, so the last test has to put it back.
 */
import { expect, test } from 'vitest';
import { Language } from '../../../src/data/Language';
import type { Prefab } from '../../../src/engine';
import balloon from '../../../src/levels/drag/combine/vantu_kel_level17';
import clouds from '../../../src/levels/drag/combine/vantu_kel_level388';
import panda from '../../../src/levels/drag/combine/vantu_kel_level725';
import snowman from '../../../src/levels/drag/combine/vantu_kel_level1057';
import road from '../../../src/levels/drag/outwit/vantu_kel_level34';
import pistol from '../../../src/levels/drag/outwit/vantu_kel_level355';
import duckling from '../../../src/levels/drag/outwit/vantu_kel_level360';
import hook from '../../../src/levels/drag/outwit/vantu_kel_level361';
import eggs from '../../../src/levels/drag/outwit/vantu_kel_level673';
import key from '../../../src/levels/drag/outwit/vantu_kel_level914';
import burger from '../../../src/levels/drag/slide/vantu_kel_level413';
import tigerWord from '../../../src/levels/find/impostor/vantu_kel_level216';
import { drag, lift, type Move, press, slide, tap, wait } from '../../../src/play/solving/moves';
import { openLevel } from '../openLevel';

/**
 * This one is heard only where a test names it in `listen`; the success event is recorded without
 * that.
 */
const wrong = 'game_quake';
const right = 'game_success1';
const peck = (x: number) => [drag('hen', { through: [[x, -200]], to: [x, 60] }), wait(0.5)];
const sweep = drag('hen', { through: [[-225, 60]], to: [225, 60] });
/**
 * The slot is named after the piece unless a second name is given: putIn('star') aims at 'star
 * slot', putIn('carrot', 'nose') at 'nose slot'.
 */
const putIn = (piece: string, slot = piece) => drag(piece, { to: `${slot} slot` });
const pullRoad = [press('road'), slide(1, [-200, -60]), wait(1)];

// An empty list means that neither signal may come. Three taps on the banana expect two wrongs:
// the second follows at once, while the mark plays, and is ignored; the third comes a second later
// and counts again.
test.each<[string, Prefab, Move[], string[]]>([
  [
    'the last cloud merges with the finger down',
    clouds,
    [press('cloud 4'), ...[2, 1, 3].map(i => slide(1, `cloud ${i}`))],
    [right],
  ],
  [
    'a swallowed cloud merges no further',
    clouds,
    [drag('cloud 1', { through: ['cloud 2', 'cloud 4'], to: 'cloud 3' })],
    [],
  ],
  ['a road that is still held', road, pullRoad, []],
  ['a road that is let go', road, [...pullRoad, lift()], [right]],
  ['a basket held under the balloon', balloon, [press('basket'), slide(1, [-40, -120])], [right]],
  ['a basket beside the strings', balloon, [drag('basket', { to: [-70, -120] })], []],
  [
    'a second tap while the mark plays',
    balloon,
    [tap('banana'), tap('banana'), wait(1), tap('banana')],
    [wrong, wrong],
  ],
  ['a boot pulled to the strings', balloon, [drag('hiking-boot', { to: [-40, -120] })], [wrong]],
  ['the chick after two eggs', eggs, [...peck(-225), ...peck(0), tap('egg 2')], [wrong]],
  ['the chick, tapped where the beak last was', eggs, [...[-225, 225, 0].flatMap(peck), tap([0, 135])], [right]],
  ['an open egg on the way to a shut one', eggs, [...peck(-225), ...peck(0), sweep, wait(0.5), tap('egg 2')], [right]],
  ['one sweep opens one egg', eggs, [sweep, wait(0.5), tap('egg 2')], [wrong]],
  [
    'a piece taken out of its slot',
    snowman,
    [putIn('star'), putIn('present'), drag('star', { to: [0, 350] }), putIn('carrot', 'nose')],
    [],
  ],
  ['a house beside the path', duckling, [drag('house', { to: [0, -200] }), wait(6)], []],
  ['a small shot', pistol, [tap('fire'), wait(2)], []],
  ['the magnet on the door', key, [drag('magnet', { to: 'door' })], []],
])('%s', async (_what, prefab, moves, expected) => {
  const level = await openLevel(prefab, { listen: [wrong] });
  // The extra second gives signals that come after the last move time to arrive, which matters
  // most for the rows that expect none.
  await level.play(moves, wait(1));
  // Other events are dropped first, then order and number are compared, so a win that is announced
  // twice fails as well.
  expect(level.events.filter(name => name === wrong || name === right)).toEqual(expected);
});

test('a wrong thing on the panda is home half a second later', async () => {
  const level = await openLevel(panda);
  const ice = level.get('ice');
  const home = ice.position;
  await level.play(drag('ice', { to: 'face' }), wait(0.3));
  // Proves that the ice really left its place; otherwise the last check would also pass if the
  // drag had done nothing.
  expect(ice.position).not.toEqual(home);
  // Brings the time since the drop to 0.55 s, just past the half second the way home may take.
  await level.wait(0.25);
  expect(ice.position).toEqual(home);
});

test('the spectacles go with the head, unless they are dragged', async () => {
  const level = await openLevel(panda);
  await level.play(drag('ice', { to: 'face' }), wait(0.6));
  expect(level.get('frames').position).not.toEqual({ x: 0, y: 0 });
  // The finger stays down, because the frames are expected back at zero offset during the drag,
  // not after it.
  await level.play(press('spectacles'), slide(1, [200, 0]), wait(0.1));
  expect(level.get('frames').position).toEqual({ x: 0, y: 0 });
});

// Six seeds stand for six different runs, so that catching the layers does not depend on one lucky
// order of throws.
test.each([1, 2, 3, 4, 5, 6])('a waiter who waits under the arrow catches every layer (seed %i)', async seed => {
  const level = await openLevel(burger, { seed, listen: [wrong] });
  // Pressed once and not lifted again: the slides in the loop all belong to this one finger.
  await level.play(press('plate'));
  for (const layer of ['patty', 'cheese', 'lettuce', 'bun']) {
    await level.within(5, () => level.get(layer).active);
    // The landing is looked up only when this slide is played, a second after the layer has
    // appeared, so the plate goes to where the arrow points for this layer.
    await level.play(wait(1), slide(1, 'landing'));
  }
  await level.wait(4);
  // Checking the first event is enough: a missed layer would put the wrong signal in front of the
  // win.
  expect(level.events[0]).toBe(right);
});

test('a piece dragged too low is set back inside its bound', async () => {
  const level = await openLevel(key);
  await level.play(press('pin'), slide(1, [-80, -450]));
  expect(level.get('pin').y).toBe(-400);
});

test.each<[string, Prefab, Move, object]>([
  ['word', tigerWord, tap('word'), { x: 260, y: 357 }],
  ['question mark', hook, drag('question mark', { to: [90, 70] }), { x: 70, y: 322 }],
])('the %s begins elsewhere in English, and wins there', async (name, prefab, move, place) => {
  // Has to be set before the level is opened, since the starting position is checked right after
  // that.
  Language.instance.lan = 'en';
  try {
    const level = await openLevel(prefab);
    expect(level.get(name).position).toEqual(place);
    await level.play(move, wait(1));
    expect(level.heard(right)).toBe(true);
  } finally {
    // In `finally`, so that a failed check does not leave the shared language in English for what
    // runs afterwards.
    Language.instance.lan = 'zh';
  }
});
