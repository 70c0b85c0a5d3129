/*
 * Checks levels of several kinds through the same driver: moves are played on an opened level,
 * then components, nodes, wins or sounds are read. The sneaking tests run exported solutions under
 * seeds and step through one catch. The carousel tests listen to the ring's callback, and the
 * later ones try limits, refused drops and the end of a sound. Each test opens its own level, and
 * waits between moves let animations settle where the next check needs them at rest.
 */
import { describe, expect, test, vi } from 'vitest';
import { vantu_kel_level_cirScrollView as Ring } from '#carousel';
import { audio, ClipPlayer } from '#engine';
import { HideAndSeek } from '#hiding';
import { drag, field, lift, type Moves, press, showsWrongMark, swipe, tap, until, wait } from '#solving';
import teddy from '../../../src/levels/drag/single/vantu_kel_level-1100';
import heartbeat from '../../../src/levels/drag/slide/vantu_kel_level-1101';
import pond from '../../../src/levels/drag/window/vantu_kel_level-1102';
import eggs from '../../../src/levels/find/search/vantu_kel_level-377';
import chart from '../../../src/levels/swipe/flick/vantu_kel_level-373';
import shop from '../../../src/levels/swipe/flick/vantu_kel_level-1103';
import skiing from '../../../src/levels/tap/carousel/vantu_kel_level-370';
import menu, { vantu_kel_level1056 } from '../../../src/levels/tap/carousel/vantu_kel_level1056';
import * as cat from '../../../src/levels/tap/sneak/vantu_kel_level-234';
import * as owl from '../../../src/levels/tap/sneak/vantu_kel_level-235';
import * as fox from '../../../src/levels/tap/sneak/vantu_kel_level-236';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

describe('hide and seek', () => {
  test.each([
    ['cat', 5, cat],
    ['owl', 5, owl],
    ['fox', 20, fox],
  ] as const)(
    'lets the mouse past the %s unseen with %i seeds',
    async (_, seeds, file) => {
      // One test covers the whole range of seeds, so the seed is put into the messages to tell
      // which run failed.
      for (let seed = 1; seed <= seeds; seed++) {
        const level = await openLevel(file.default, { seed });
        const caught = vi.spyOn(level.get('play area').get(HideAndSeek)!, 'gameOver');
        await level.play(...file.solve);
        expect(level.wins[0], `seed ${seed}`).toBe('game_success1');
        expect(caught, `seed ${seed}`).not.toHaveBeenCalled();
      }
    },
    60_000,
  );

  test('catches a mouse that stands behind something small, and brings all obstacles back', async () => {
    const level = await openLevel(fox.default, { ready: false });
    const game = level.get('play area').get(HideAndSeek)!;
    const ids = () => game.itemList.map(({ itemID }) => itemID);
    // The finger stays down from here until the lift after the catch window, so the mouse is held
    // in one state throughout.
    await level.play(wait(0.1), press([0, 0]));
    game.showItem(4);
    // The newest item is moved to the middle at once instead of waiting for it to scroll there.
    game.itemList.at(-1)!.node.x = 0;
    const { scrollTime } = game;
    await level.wait(3.7);
    expect(game).toMatchObject({ isGame: true, scrollTime });
    // Together with the wait above this brackets the catch: at 3.7 s the game still runs, by 4.1 s
    // it must be over.
    await level.play(wait(0.4), lift());
    expect(game.isGame).toBe(false);
    await level.wait(1);
    expect(game.isGame).toBe(true);
    expect(ids()).toEqual([8]);
    await level.play(until(field('shouldHide')));
    expect(ids()).toEqual([8, 4]);
  });
});

describe('the carousel', () => {
  // The y of the heads strip in the level; moves at other heights reach the strips below it.
  const HEADS = 200;
  // The index counts round: left of 0 comes 4. Pulling the heads to the right goes back, so 560 px
  // from 0 passes 4 and stops at 3, while 100 px falls back to 0.
  test.each<[string, Moves, number[]]>([
    ['a tap in the centre', [tap([0, HEADS])], [0]],
    ['a tap to the right', [tap([250, HEADS])], [1]],
    ['a tap to the left', [tap([-250, HEADS])], [4]],
    ['a short drag', [drag([0, HEADS], { by: [100, 0] })], [0]],
    ['a drag past two pictures', [drag([-250, HEADS], { by: [560, 0] })], [3]],
    ['a drag that ends where it began', [drag([0, HEADS], { through: [[100, HEADS]], to: [0, HEADS] })], [0]],
  ])('reports once after %s', async (_, moves, expected) => {
    const level = await openLevel(skiing);
    const ring = level.get('heads').get(Ring)!;
    const reports: number[] = [];
    // Collecting the calls in a list makes a second report fail the test too, even one with the
    // same index.
    ring.setCallFunc(index => void reports.push(index));
    await level.play(...moves, wait(0.5));
    expect(reports).toEqual(expected);
    // The reported picture must also be the one at rest in the centre at full width, not just the
    // one announced.
    expect(ring.content.children[expected[0]!]).toMatchObject({ x: 0, scaleX: 1 });
  });

  test('reports at once when it is sent to a picture', async () => {
    const ring = (await openLevel(skiing)).get('heads').get(Ring)!;
    const report = vi.fn();
    ring.setCallFunc(report);
    ring.scrollTo(2);
    // There is no wait after scrollTo, so the report has to come within the call itself, once and
    // with the index alone.
    expect(report.mock.calls).toEqual([[2]]);
  });

  test('dresses the bear when the last strip settles, and stays still afterwards', async () => {
    const level = await openLevel(skiing);
    const heads = level.get('heads').get(Ring)!;
    await level.play(tap([250, HEADS]), wait(0.5), drag([250, -120], { by: [-500, 0] }), wait(0.5));
    await level.play(tap([-250, -385]), wait(0.5), tap([-250, -385]));
    // the right hat is pulled aside while the skis arrive
    await level.play(drag([0, HEADS], { by: [90, 0], speed: 120 }));
    // The skis have been sent on their way, but the heads are off their place, so nothing may be
    // won yet.
    expect(level.isWon).toBe(false);
    // The first wait lets the heads fall back to 1, which completes the bear. The tap to the right
    // then comes after the win; an index of 2 below would mean that the strip still turns.
    await level.play(wait(1), tap([250, HEADS]), wait(3));
    expect(level.wins).toHaveLength(2);
    expect(heads.geCurIndex()).toBe(1);
  });
});

test('the menu ignores taps during a throw and is back in order after four', async () => {
  const level = await openLevel(menu);
  const script = level.root.get(vantu_kel_level1056)!;
  // The numbers are copied into new arrays, so the places read before the throws don't change
  // along with the cards.
  const places = () => script.cardArray.map(card => [card.x, card.y, card.zIndex, card.opacity]);
  const before = places();
  await level.play(tap('stack'), tap('stack'), wait(0.7));
  // Two taps in a row moved the order on by one only, since the second fell into the first throw.
  expect(script.nowArr[0]).toBe(1);
  // With the throw by tap these make four. Even the swipe of 10 px has to throw a card, or the
  // order would not come round.
  for (const x of [-90, 90, 10]) await level.play(swipe('stack', { by: [x, 0] }), wait(0.7));
  expect(places()).toEqual(before);
});

// The rows sit close to the limits: the fish fails at 179 px and wins at 182, so its mark lies
// between. The eggs get five taps on four different eggs, which must not pass for five eggs.
testWins([
  ['chart: 141 down', chart, [swipe([0, 300], { by: [0, -141] })], true],
  ['chart: 140 up', chart, [swipe([0, 100], { by: [0, 140] })], false],
  ['chart: 121 sideways', chart, [swipe([0, 100], { by: [121, 280] })], false],
  ['chart: a tap after a failed swipe', chart, [swipe([0, 300], { by: [0, 60] }), tap([0, 60])], false],
  ['shutter: a diagonal', shop, [swipe('shutter', { by: [40, 40] })], true],
  ['shutter: 50 up', shop, [swipe('shutter', { by: [0, 50] })], false],
  ['fish: to the mark', heartbeat, [drag('fish', { by: [179, 0] })], false],
  ['fish: past the mark', heartbeat, [drag('fish', { by: [182, 0] })], true],
  ['lens: half on the fish', pond, [drag('lens', { to: [190, -230] })], false],
  ['eggs: one of them twice', eggs, ['1', '2', '3', '4', '4'].map(tap), false],
]);

test('the teddy takes no boots on its head', async () => {
  const level = await openLevel(teddy);
  await level.play(drag('boots1', { to: [0, 150] }), wait(0.5));
  // The drop is refused without a penalty: the boots are still there, no hat appears and no wrong
  // mark shows.
  expect(level.get('boots1').active).toBe(true);
  expect(level.get('hat').active).toBe(false);
  expect(showsWrongMark(level.root)).toBe(false);
});

test("the cat's heart stops when the fish is far, and is not heard after the level is left", async () => {
  const level = await openLevel(heartbeat);
  const heart = level.get('heart').get(ClipPlayer)!;
  // Pulls the fish to the left, away from the mark that wins.
  await level.play(drag('fish', { by: [-145, 0] }));
  expect(heart.speed).toBe(0);
  // The id is kept because the sound is asked about again once the nodes of the level are gone.
  // That it plays now, at speed 0, shows that the destroy below is what ends it.
  const { id } = audio.notes.find(({ sound }) => sound === 'heartbeat')!;
  expect(audio.isPlaying(id)).toBe(true);
  level.root.destroy();
  await level.wait(0.1);
  expect(audio.isPlaying(id)).toBe(false);
});
