/*
 * Drives two menus, a ring of pictures and a stack of thrown cards, with taps, drags and swipes.
 * The tests reach past the nodes to the scripts on them, because reports, the current index and
 * the card array are kept there. Timing is the main concern: whether a report comes once, and what
 * a gesture does while an earlier movement is still running.
 */
import { describe, expect, test, vi } from 'vitest';
import { vantu_kel_level1056 } from '../../../src/levels/tap/carousel/vantu_kel_level1056';
import { vantu_kel_level_cirScrollView as Ring } from '../../../src/play/carousel';
import { drag, lift, type Moves, press, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

describe('-370: the carousel', () => {
  const HEADS = 200;
  // The last column is the full list of reports, so a second report would fail the row. The
  // indices wrap round: one step left of picture 0 is 4, and a drag to the right past two pictures
  // gives 3.
  test.each<[string, Moves, number[]]>([
    ['a tap in the centre', [tap([0, HEADS])], [0]],
    ['a tap to the right', [tap([250, HEADS])], [1]],
    ['a tap to the left', [tap([-250, HEADS])], [4]],
    ['a short drag', [drag([0, HEADS], { by: [100, 0] })], [0]],
    ['a drag past two pictures', [drag([-250, HEADS], { by: [560, 0] })], [3]],
    ['a drag that ends where it began', [drag([0, HEADS], { through: [[100, HEADS]], to: [0, HEADS] })], [0]],
  ])('reports once after %s', async (_, moves, expected) => {
    const level = await openLevel('-370');
    const ring = level.get('heads').get(Ring)!;
    const reports: number[] = [];
    ring.setCallFunc(index => void reports.push(index));
    await level.play(...moves, wait(0.5));
    expect(reports).toEqual(expected);
    // The reported picture must also be the one that stands in the centre at full width.
    expect(ring.content.children[expected[0]!]).toMatchObject({ x: 0, scaleX: 1 });
  });

  test('reports at once when it is sent to a picture', async () => {
    const ring = (await openLevel('-370')).get('heads').get(Ring)!;
    const report = vi.fn();
    ring.setCallFunc(report);
    ring.scrollTo(2);
    // No time is played between the call and this check, so the report has to come from within
    // scrollTo.
    expect(report.mock.calls).toEqual([[2]]);
  });

  test('dresses the bear when the last strip settles, and stays still afterwards', async () => {
    const level = await openLevel('-370');
    const heads = level.get('heads').get(Ring)!;
    await level.play(tap([250, HEADS]), wait(0.5), drag([250, -120], { by: [-500, 0] }), wait(0.5));
    await level.play(tap([-250, -385]), wait(0.5), tap([-250, -385]));
    // the right hat is pulled aside while the skis arrive
    await level.play(drag([0, HEADS], { by: [90, 0], speed: 120 }));
    expect(level.isWon).toBe(false);
    await level.play(wait(1), tap([250, HEADS]), wait(3));
    expect(level.wins).toHaveLength(2);
    // The hat that was pulled aside has gone back to picture 1.
    expect(heads.geCurIndex()).toBe(1);
  });
});

test('1056: the menu ignores taps during a throw and is back in order after four', async () => {
  const level = await openLevel('1056');
  const script = level.root.get(vantu_kel_level1056)!;
  // Depth and opacity are compared as well as position, since a card could be back in place but
  // drawn in the wrong order.
  const places = () => script.cardArray.map(card => [card.x, card.y, card.zIndex, card.opacity]);
  const before = places();
  await level.play(tap('stack'), tap('stack'), wait(0.7));
  // The second tap fell into the first throw, so the two taps move the index on by only one.
  expect(script.nowArr[0]).toBe(1);
  // Three more throws make four with the tap above, after which each card must be back where it
  // began.
  for (const x of [-90, 90, 10]) await level.play(swipe('stack', { by: [x, 0] }), wait(0.7));
  expect(places()).toEqual(before);
});

test('1056: a swipe that begins during a throw counts if it ends after it', async () => {
  const level = await openLevel('1056');
  // The finger goes down during the throw and comes up 0.7 s later. An index of 2 shows that both
  // the tap and this late release counted.
  await level.play(tap('stack'), press('stack'), wait(0.7), lift());
  expect(level.root.get(vantu_kel_level1056)!.nowArr[0]).toBe(2);
});
