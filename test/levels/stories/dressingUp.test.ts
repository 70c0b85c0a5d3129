/*
 * Plays four dressing and party stories, opened through their imported level modules. The checks
 * read the skin a skeleton wears, whether a cross was shown, and whether the stage is won. Most
 * drops are given relative to a character's origin, so they keep their meaning if the scene is
 * rearranged.
 */
import { describe, expect, test } from 'vitest';
import wetCat, { solve as dryHer } from '../../../src/levels/stories/01_44/vantu_kel_level-story01_44';
import football, { solve as wipeShirts } from '../../../src/levels/stories/01_45/vantu_kel_level-story01_45';
import party from '../../../src/levels/stories/01_46/vantu_kel_level-story01_46';
import camping from '../../../src/levels/stories/01_47/vantu_kel_level-story01_47';
import { drag, tap } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { type OpenLevel, openLevel } from '../openLevel';
import { isWon, skeletonOf, skinOf, wasCrossed } from './storyChecks';

function beside(level: OpenLevel, role: number, x: number, y: number) {
  // Characters have their origin at the feet, so y counts upwards from the floor: 250 is about the
  // height of the body.
  const feet = level.get(`role${role}`);
  return { to: [feet.x + x, feet.y + y] as const };
}

describe('the wet cat', () => {
  test.each([
    [149, 'wetHoodie'],
    [151, 'naked'],
  ])('her jacket pulled %i px away leaves her in "%s"', async (away, skin) => {
    const level = await openLevel(wetCat);
    // Starts on the cat, because the jacket is not a separate node to grab before it comes off. At
    // 149 px it springs back onto her, at 151 px it is gone for good.
    await level.play(drag('role1', beside(level, 1, -away, 250)));
    expect(skinOf(level, 'role1')).toBe(skin);
    // Holds in both rows: the loose jacket must not be left lying about, whether it was put back
    // or taken off.
    expect(level.get('jacket').active).toBe(false);
  });

  // What is wrong depends on the state. The jumper gets a cross over the wet jacket at any tested
  // distance, but once that is off it either fits, within about 230 px, or returns quietly.
  test.each([
    { jacketOff: false, item: 'jumper', off: 0, crossed: true, skin: 'wetHoodie' },
    { jacketOff: false, item: 'jumper', off: 300, crossed: true, skin: 'wetHoodie' },
    { jacketOff: true, item: 'coat', off: 0, crossed: true, skin: 'naked' },
    { jacketOff: true, item: 'jumper', off: 231, crossed: false, skin: 'naked' },
    { jacketOff: true, item: 'jumper', off: 229, crossed: false, skin: 'neiyi' },
  ])('$item $off px from her, jacket off: $jacketOff', async ({ jacketOff, item, off, crossed, skin }) => {
    const level = await openLevel(wetCat);
    const home = level.get(item).position;
    // Uses the first move of the level's own solution, which takes the jacket off.
    if (jacketOff) await level.play(dryHer[1][0]!);
    await level.play(drag(item, beside(level, 1, off, 250)));
    await level.wait(0.4);
    expect(wasCrossed(level)).toBe(crossed);
    expect(skinOf(level, 'role1')).toBe(skin);
    // An item she has put on is hidden and has no place to return to, so only a visible one is
    // checked.
    if (level.get(item).active) expect(level.get(item).position).toEqual(home);
  });
});

test('the mirrored mud comes off under the finger, and the players wait for the third shirt', async () => {
  const level = await openLevel(football);
  const mud = level.get('mud on fibs');
  // Touches the mud 80 px to the right of its centre on the screen, where a mirrored node has its
  // own left side.
  await level.play(tap([mud.x + 80, mud.y]));
  // Converts the wiped points back to world space and subtracts the node's origin, which makes
  // them comparable with the 80 px of the tap.
  const wiped = [...mud.get(Daub)!.pathList].map(p => mud.toWorld(p).x - mud.toWorld().x);
  // Without this check an empty path would let the loop below pass without testing anything.
  expect(wiped.length).toBeGreaterThan(0);
  for (const x of wiped) expect(Math.abs(x - 80)).toBeLessThan(30);
  expect(level.get('guide').active).toBe(false);

  await level.play(...wipeShirts[1].slice(0, 2));
  expect(await isWon(level)).toBe(false);
  // Two shirts are clean, but the animation still has to stand still. It may run at normal speed
  // only after the third.
  expect(skeletonOf(level, 'role4').speed).toBe(0);
  await level.play(wipeShirts[1][2]!);
  expect(await isWon(level)).toBe(true);
  expect(skeletonOf(level, 'role4').speed).toBe(1);
});

test('the torch stays where it is let go, and is judged at the finger', async () => {
  const level = await openLevel(party);
  const beam = level.get('beam');
  // Lets go 181 px to the left, just too far. The beam must not return home, as the next move
  // starts from where it lies.
  await level.play(drag('beam', beside(level, 3, -181, 230)));
  expect(await isWon(level)).toBe(false);
  expect(beam.x).toBeCloseTo(level.get('role3').x - 181, 0);
  // Taps 10 px right of the centre. The finger is then 171 px from role3 while the beam is still
  // 181 px away, so the win can come only from the finger.
  await level.play(tap([beam.x + 10, beam.y]));
  expect(await isWon(level)).toBe(true);
  expect(beam.active).toBe(false);
  expect(skeletonOf(level, 'role3').speed).toBe(1);
});

describe('the camping night', () => {
  test('nothing else counts while the suit flies', async () => {
    const level = await openLevel(camping);
    // The suit is still flying when the hat is tapped, so the wrong choice must bring no cross and
    // the right one must still win.
    await level.play(tap('star suit'), tap('sunhat'));
    expect(await isWon(level)).toBe(true);
    expect(wasCrossed(level)).toBe(false);
    expect(skinOf(level, 'role1')).toBe('neiyi2');
  });

  test('the hand comes after three seconds; the beehive ends badly, without a cross', async () => {
    // The event has to be named when the level is opened, so that it can be asked for below.
    const level = await openLevel(camping, { step: 2, listen: ['story-lost'] });
    const hand = level.get('finger');
    await level.wait(1.8);
    // Checked shortly before and shortly after the hand is due, which pins its delay to a window
    // of 0.4 s.
    expect(hand.isLive).toBe(false);
    await level.wait(0.4);
    expect(hand.isLive).toBe(true);
    await level.play(tap('beehive'));
    expect(wasCrossed(level)).toBe(false);
    expect(await level.within(10, () => level.heard('story-lost'))).toBe(true);
    expect(level.isWon).toBe(false);
  });

  test('two taps turn the clock once, from three to six', async () => {
    const level = await openLevel(camping, { step: 3 });
    await level.play(tap('clock'), tap('clock'));
    expect(await isWon(level)).toBe(true);
    // From three to six the hour hand goes from -90 to -180 while the minute hand makes three
    // turns, 3 × -360 = -1080. Any further turn from the second tap would show here.
    expect(level.get('hours').angle).toBe(-180);
    expect(level.get('minutes').angle).toBe(-1080);
    expect(level.get('sun').position).toEqual(level.get('end of the sun').position);
  });

  test.each([
    [3, 'night'],
    [4, 'day'],
    [5, 'day'],
  ])('stage %i, loaded directly, has a %s sky', async (step, time) => {
    // The stage that changes night to day was not played, so the right sky must come from loading
    // alone.
    const level = await openLevel(camping, { step });
    for (const sky of ['night', 'day']) expect(level.get(`${sky} sky`).opacity, sky).toBe(sky === time ? 255 : 0);
  });

  // Height and side are tested apart: 399 px up still counts at 99 px aside, while 101 px aside
  // fails at a good height. Role 2 refuses the coat even when it is well placed.
  test.each([
    [1, 99, 399, true],
    [1, 101, 200, false],
    [1, 0, 401, false],
    [2, 0, 200, false],
  ])('the coat at role %i, %i px aside and %i px up: taken is %s', async (role, x, y, taken) => {
    const level = await openLevel(camping, { step: 4 });
    await level.play(drag('coat', beside(level, role, x, y)));
    expect(skinOf(level, 'role1') === 'mafia1').toBe(taken);
    // A refused coat gets a cross here, wherever it was dropped, so exactly one of the two results
    // may appear.
    expect(wasCrossed(level)).toBe(!taken);
  });
});
