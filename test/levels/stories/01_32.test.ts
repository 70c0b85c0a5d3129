/*
 * Plays the four stages of the wedding: zooming and taking a photo, bringing the bouquet to its
 * catchers, drawing a heart and popping balloons. The zoom tests mix one and two fingers and read
 * the scale of the content, which the bar shows as a height. The bouquet tests sort lines into
 * those that win and those that do not. Bad tries replay the stage, so some tests go on into the
 * next one.
 */
import { describe, expect, test } from 'vitest';
import { heart } from '../../../src/levels/stories/01_32/heart';
import { solve, wrong } from '../../../src/levels/stories/01_32/vantu_kel_level-story01_32';
import { drag, lift, multiTouch, press, slide, stroke, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, untilReplayed, winBy } from './storyChecks';

describe('the wedding', () => {
  // The bar starts at 59.4 px and changes by 0.99 px for each pixel dragged: 4 px down gives 59.4
  // - 3.96 = 55.44. It stops at 0 and at 198, which is why 300 px down and 200 px up end exactly
  // there.
  test.each([
    [-300, 0, true],
    [-4, 55.44, true],
    [-2, 57.42, false],
    [0, 59.4, false],
    [200, 198, false],
  ])(
    'a drag of %i px makes the bar %d px high, good is %s; a good photo follows a bad one',
    async (by, bar, isGood) => {
      const level = await openLevel('-story01_32');
      await level.play(drag([0, 100], { by: [30, by] }));
      expect(level.get('zoom bar').height).toBeCloseTo(bar);
      await level.play(tap('shutter'));
      if (isGood) return expect(await isWon(level)).toBe(true);
      await untilReplayed(level);
      await winBy(level, solve[1]);
    },
  );

  // Each pixel dragged changes the scale by about 0.005, so 40 px take it from 1 to 1.2. In the
  // fourth case 20 px down and 40 px up by another finger leave 1.1. In the last one the pinch
  // closes from 200 to 160 px, giving 0.8, and the long slide of 40 px brings it back to about 1.
  test.each([
    ['while a thumb rests above it', 1.2, [press([-100, 300], 2), drag([0, 100], { by: [0, 40] })]],
    ['while a thumb rests below it', 1.2, [press([-100, -100], 2), drag([0, 100], { by: [0, 40] })]],
    [
      'while a thumb rests that has dragged before',
      1.4,
      [press([-100, 0], 2), slide(2, [-100, 40]), press([100, 40]), slide(2, [-100, 41]), slide(1, [100, 79])],
    ],
    [
      'that has rested while another one dragged',
      1.1,
      [press([-100, -100], 2), drag([0, 100], { by: [0, -20] }), slide(2, [-100, -60])],
    ],
    [
      'that is left over from a pinch, once it no longer just slips',
      1,
      [
        ...[press([-100, 0], 2), press([100, 0]), slide(2, [-80, 0]), slide(1, [80, 0]), lift(1)],
        ...[slide(2, [-80, 10]), slide(2, [-80, 50])],
      ],
    ],
  ])('one finger drags the zoom, also %s', async (_, zoom, moves) => {
    const level = await openLevel('-story01_32');
    await level.play(...moves);
    expect(level.get('content').scale).toBeCloseTo(zoom, 1);
  });

  test.each([
    ['upwards and downwards', [0, 200], [0, 100], [0, -100], [0, -200]],
    ['sideways', [-100, 0], [-50, 0], [50, 0], [100, 0]],
    ['across', [-100, 200], [-50, 100], [50, -100], [100, -200]],
  ] as const)('two fingers that part %s zoom in, and out when they close', async (_, far, near, near2, far2) => {
    const level = await openLevel('-story01_32');
    const content = level.get('content');
    // Closing to half the distance would give 0.5, but the scale stops at 0.7. Opening to twice
    // the distance then gives 1.4, so the second pinch starts from the scale that was really
    // reached.
    await level.play(multiTouch([far, near], [far2, near2]));
    expect(content.scale).toBeCloseTo(0.7);
    await level.play(multiTouch([near2, far2], [near, far]));
    expect(content.scale).toBeCloseTo(1.4);
  });

  test('nobody is cut off as soon as the photo would count', async () => {
    const level = await openLevel('-story01_32');
    const screen = level.get('content').parent!.plainBox();
    // A figure is whole when both of its sides lie inside the visible part, in plain box
    // coordinates.
    const isWhole = (role: string) => {
      const { x, width } = level.get(role).plainBox();
      return x > screen.x && x + width < screen.x + screen.width;
    };
    expect(['role5', 'role8'].map(isWhole)).toEqual([false, false]);
    // Four pixels down is the smallest drag that counts as good in the table above, so this checks
    // the picture right at its limit.
    await level.play(drag([0, 100], { by: [0, -4] }), wait(0.3));
    expect(level.get('in frame').active).toBe(true);
    expect(['role5', 'role8'].map(isWhole)).toEqual([true, true]);
  });

  test('a taken photo can still be zoomed, without a green frame and without cutting off what is said', async () => {
    const level = await openLevel('-story01_32');
    await level.play(...solve[1]);
    const bubble = level.get('TextRoot');
    expect(await level.within(5, () => bubble.active)).toBe(true);
    // The drag comes while a line is being said. It must change the scale but neither bring back
    // the frame nor close the bubble.
    await level.play(drag([0, 100], { by: [0, 20] }));
    expect(level.get('content').scale).toBeGreaterThan(0.75);
    expect(level.get('in frame').active).toBe(false);
    expect(bubble.active).toBe(true);
  });

  test('a bouquet on the lawn replays the stage, and then hangs still until the next line', async () => {
    const level = await openLevel('-story01_32', { step: 2 });
    const flower = level.get('flower');
    // The winning line follows the bad one directly and falls into the lost try, so the stage
    // still has to be replayed.
    await level.play(wrong[2][0]!, ...solve[2]);
    await untilReplayed(level);
    await level.wait(2);
    // Two seconds after the replay, the place and angle must match to within half a unit, which a
    // flower that is still swinging or flying would miss.
    expect(flower).toMatchObject({ x: expect.closeTo(-90, 0), y: expect.closeTo(270, 0), angle: expect.closeTo(0, 0) });
    await level.play(...solve[2]);
    expect(await level.within(4, () => level.get('caught bouquet').active)).toBe(true);
    expect(await isWon(level)).toBe(true);
  });

  // What these lines share is that they join the bouquet's side to the catchers' side. Slope,
  // bends, direction and a run beyond the heads make no difference.
  test.each([
    ['long and flat', stroke([-200, 150], [200, 40])],
    ['low', stroke([-190, 60], [120, -20])],
    ['drawn right over their heads', stroke([-190, 80], [125, -40], [310, -65])],
    ['begun at the bouquet', stroke([-120, 255], [250, -60])],
    ['begun at their heads', stroke([250, -60], [-120, 255])],
    ['curved', stroke([-190, 220], [-150, 90], [20, 20], [110, 0])],
  ])('a slide that is %s brings the bouquet home', async (_, slide) => {
    const level = await openLevel('-story01_32', { step: 2 });
    await level.play(slide);
    expect(await level.within(4, () => level.get('caught bouquet').active)).toBe(true);
  });

  // Each of these lines reaches the bouquet or the catchers but never links the two, so no catch
  // may show within the same 4 s that are enough for a good line.
  test.each([
    ['to the bride', stroke([-120, 255], [-250, -135])],
    ['to the bride, from its blossoms', stroke([-90, 270], [-290, -70])],
    ['to the groom', stroke([-120, 255], [-110, -90])],
    ['to the bouquet, from the bride', stroke([-250, -135], [-105, 265])],
    ['over the catchers only', stroke([250, -50], [87, -62])],
  ])('a line %s never wins', async (_, line) => {
    const level = await openLevel('-story01_32', { step: 2 });
    await level.play(line);
    expect(await level.within(4, () => level.get('caught bouquet').active)).toBe(false);
  });

  test.each([
    [3, true],
    [4, false],
  ])('stage %i, loaded directly: the caught bouquet shows is %s', async (step, shows) => {
    const level = await openLevel('-story01_32', { step });
    expect(level.get('caught bouquet').active).toBe(shows);
    expect(level.get('flower').active).toBe(false);
  });

  test('it takes three balloons, and a popped one counts no more', async () => {
    const level = await openLevel('-story01_32', { step: 4 });
    // Kept before the first tap, because the second one must hit the place where the balloon was.
    const { x, y } = level.get('balloon 1');
    await level.play(tap([x, y]), tap([x, y]), tap('balloon 4'));
    expect(level.takesMoves()).toBe(true);
    await level.play(tap('balloon 0'));
    expect(await isWon(level)).toBe(true);
  });

  test('a heart can begin on the fox at the cake, who has his line all the same', async () => {
    const level = await openLevel('-story01_32', { step: 3 });
    // Without its last point the outline can be joined end to start. The stroke then begins at
    // point 36, runs past the end to point 0 and closes at point 36 again.
    const round = heart.way.slice(0, -1);
    const nearHim = 36;
    await level.play(stroke([-110, 70], ...round.slice(nearHim), ...round.slice(0, nearHim + 1)));
    // The touch that starts the heart also sets off his line, and neither may cancel the other.
    expect(level.get('TextRoot').active).toBe(true);
    expect(await isWon(level)).toBe(true);
  });
});
