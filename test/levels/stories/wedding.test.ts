/*
 * Plays the stages of stories 01_29 to 01_32, grouped by story. The tables put values close to
 * either side of a limit, so a changed tolerance shows up as a single failing row. Misses take
 * different courses: some stages replay and must then be won, one sends the dragged figure home,
 * and one leads to a lost story. Where two moves are played in one batch, the second checks that a
 * decided stage or a used-up object ignores further input.
 */
import { describe, expect, test } from 'vitest';
import { ClipPlayer } from '../../../src/engine';
import magic, { solve as magicMoves } from '../../../src/levels/stories/01_29/vantu_kel_level-story01_29';
import lantern from '../../../src/levels/stories/01_30/vantu_kel_level-story01_30';
import bridesmaid from '../../../src/levels/stories/01_31/vantu_kel_level-story01_31';
import wedding, { solve, wrong } from '../../../src/levels/stories/01_32/vantu_kel_level-story01_32';
import { drag, stroke, swipe, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf, untilReplayed, winBy } from './storyChecks';

describe('the magic show', () => {
  test('the curtain closes no further than shut, and opens after 264 px in all', async () => {
    const level = await openLevel(magic);
    const curtain = level.get('curtain');
    await level.play(drag([100, 0], { by: [-200, 0] }));
    // Pulling the closed curtain further shut must not be stored up. If those 200 px counted, the
    // next 260 would come to only 60.
    expect(curtain.scaleX).toBe(1);
    await level.play(drag([0, 0], { by: [260, 0] }));
    expect(level.takesMoves()).toBe(true);
    // Pulls add up wherever they begin: 260 px left the stage open, and these 10 more finish it.
    await level.play(drag([300, 200], { by: [10, 0] }));
    expect(curtain.scaleX).toBeCloseTo(0.199, 2);
    expect(await isWon(level)).toBe(true);
  });

  test.each([
    ['bow tie', 'sleeve'],
    ['sleeve', 'bow tie'],
  ])('the %s counts once, and the hand then points at the %s', async (first, second) => {
    const level = await openLevel(magic, { step: 2 });
    const { x, y } = level.get(first);
    await level.play(tap([x, y]), tap([x, y]));
    expect(level.takesMoves()).toBe(true);
    // With one clue found, the guide must move over to the other, 30 px to the right of its
    // origin.
    expect(level.get('guide clue').x).toBeCloseTo(level.get(second).x + 30);
    await level.play(tap(second));
    expect(await isWon(level)).toBe(true);
  });

  // Hits run from 89 to 122 degrees, both included; just below, the pie goes over the hat, and
  // just above, to the feet.
  test.each([
    [89, 'at his nose'],
    [122, 'at his nose'],
    [88.9, 'over his hat'],
    [122.5, 'at his feet'],
  ])('a pie thrown at %d degrees flies to "%s"; after a miss the next one can hit', async (angle, target) => {
    const level = await openLevel(magic, { step: 3 });
    const [needle, pie, goal] = [level.get('needle'), level.get('pie'), level.get(target)];
    expect(level.get('curtain').scaleX).toBe(0.2);
    // The needle's own swing has to stop first, or it would overwrite the angle set here before
    // the tap reads it.
    needle.stopTweens();
    needle.angle = angle;
    await level.play(tap([0, 200]));
    expect(await level.within(1, () => Math.hypot(pie.x - goal.x, pie.y - goal.y) < 30)).toBe(true);
    // A hit ends the test here; only the misses go on to the replay and a second throw.
    if (target === 'at his nose') return expect(await isWon(level)).toBe(true);
    await untilReplayed(level);
    await winBy(level, magicMoves[3]);
  });
});

describe('the lantern', () => {
  // What counts is that the line crosses the rope. The drag from -200 to -50 stops before it,
  // while the last stroke crosses between -80 and 80 and may end anywhere.
  test.each([
    ['a swipe over the lantern', swipe([-150, 230], { by: [300, 0] }), false],
    ['a line that stops short', drag([-200, 380], { by: [150, 0] }), false],
    ['a flick from edge to edge', swipe([-350, 380], { by: [690, 0] }), true],
    ['a line that crosses and ends far away', stroke([-80, 380], [80, 380], [200, -200]), true],
  ])("%s is judged by the rope's box", async (_, move, cuts) => {
    const level = await openLevel(lantern);
    await level.play(move);
    expect(await isWon(level)).toBe(cuts);
  });

  test.each([
    [149, true],
    [150.5, false],
  ])("Bones, let go %d px from Minnow's arms: won is %s", async (off, wins) => {
    const level = await openLevel(lantern, { step: 2 });
    const [{ x, y }, dog] = [level.get('role1'), level.get('role3')];
    const home = dog.position;
    await level.play(drag('role3', { to: [x + off, y + 150] }));
    expect(await isWon(level)).toBe(wins);
    // Only a miss sends the dog back to where it was picked up.
    if (!wins) expect(dog.position).toEqual(home);
  });
});

describe('the bridesmaid', () => {
  // The two axes are judged apart, as a box and not a circle: 149 and 59 px together lie about 160
  // px from the goal and still win, while 150.5 px along one axis alone fails.
  test.each([
    [149, 59, true],
    [-149, -59, true],
    [150.5, 0, false],
    [0, 60.5, false],
  ])('the tub, let go %d, %d px off: won is %s', async (x, y, wins) => {
    const level = await openLevel(bridesmaid);
    const [minnow, tub] = [level.get('role1'), level.get('tub')];
    await level.play(drag('tub', { by: [minnow.x + x - tub.x, minnow.y + 150 + y - tub.y] }));
    expect(await isWon(level)).toBe(wins);
    expect(level.get('alarm').get(ClipPlayer)!.isPlaying).toBe(!wins);
  });

  test.each([
    ['whites', 'neiyi1'],
    ['wedding dress', 'bride'],
  ])('she goes to the bad ending in the %s, and a second choice comes too late', async (dress, skin) => {
    const level = await openLevel(bridesmaid, { step: 2 });
    // The second tap follows in the same batch, and the skin checked below must still be that of
    // the first choice.
    await level.play(tap(dress), tap([0, 230]));
    await level.wait(2);
    expect(skinOf(level, 'role1')).toBe(skin);
    expect(await level.within(15, () => level.heard('story-lost'))).toBe(true);
    expect(level.isWon).toBe(false);
  });
});

describe('the wedding', () => {
  // The heights fit 0.99 × (60 + pull), with the sum kept between 0 and 200: a pull of -4 gives
  // 0.99 × 56 = 55.44, and 200 stops at 198. The photo turns bad somewhere between 55.44 and
  // 57.42.
  test.each([
    [-300, 0, true],
    [-4, 55.44, true],
    [-2, 57.42, false],
    [0, 59.4, false],
    [200, 198, false],
  ])(
    'a drag of %i px makes the bar %d px high, good is %s; a good photo follows a bad one',
    async (by, bar, isGood) => {
      const level = await openLevel(wedding);
      await level.play(drag([0, 100], { by: [30, by] }));
      expect(level.get('zoom bar').height).toBeCloseTo(bar);
      await level.play(tap('shutter'));
      if (isGood) return expect(await isWon(level)).toBe(true);
      await untilReplayed(level);
      await winBy(level, solve[1]);
    },
  );

  test('a bouquet on the lawn replays the stage, and then hangs still until the next line', async () => {
    const level = await openLevel(wedding, { step: 2 });
    const flower = level.get('flower');
    // The right line follows the wrong one at once and must not rescue a bouquet that is already
    // lost.
    await level.play(wrong[2][0]!, ...solve[2]);
    await untilReplayed(level);
    await level.wait(2);
    // Two seconds after the replay the bouquet must still hang upright at its start, and not fall
    // before a line is drawn.
    expect(flower).toMatchObject({ x: expect.closeTo(20, 0), y: expect.closeTo(260, 0), angle: expect.closeTo(0, 0) });
    await level.play(...solve[2]);
    expect(await level.within(4, () => level.get('caught bouquet').active)).toBe(true);
    expect(await isWon(level)).toBe(true);
  });

  // The slides differ in slope, length, height and bend, because the catch must not depend on one
  // ideal line.
  test.each([
    ['short and steep', stroke([-70, 190], [60, 70])],
    ['long and flat', stroke([-150, 140], [200, 40])],
    ['low', stroke([-140, 40], [70, -70])],
    ['drawn right over their heads', stroke([-125, 60], [125, -40], [310, -65])],
    ['curved', stroke([-80, 220], [-50, 90], [20, 20], [110, 0])],
  ])('a slide that is %s brings the bouquet home', async (_, slide) => {
    const level = await openLevel(wedding, { step: 2 });
    await level.play(slide);
    expect(await level.within(4, () => level.get('caught bouquet').active)).toBe(true);
  });

  test.each([
    [3, true],
    [4, false],
  ])('stage %i, loaded directly: the caught bouquet shows is %s', async (step, shows) => {
    // Opening a later stage directly skips the catch, so the stage has to set up the bouquet's
    // state itself.
    const level = await openLevel(wedding, { step });
    expect(level.get('caught bouquet').active).toBe(shows);
    expect(level.get('flower').active).toBe(false);
  });

  test('it takes three balloons, and a popped one counts no more', async () => {
    const level = await openLevel(wedding, { step: 4 });
    // Read before the first tap, so that the second goes to the same spot even if the balloon is
    // gone.
    const { x, y } = level.get('balloon 1');
    await level.play(tap([x, y]), tap([x, y]), tap('balloon 4'));
    // Three taps have been made but only two balloons popped, so the stage must still be open.
    expect(level.takesMoves()).toBe(true);
    await level.play(tap('balloon 0'));
    expect(await isWon(level)).toBe(true);
  });
});
