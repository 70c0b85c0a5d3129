/*
 * Checks levels in which something is turned: pipes, a clock hand, a robot's arms, a hose and a
 * wheel of sheep. Fingers follow arcs around the thing's centre, and the tests compare its angle,
 * and what depends on it, with the way the finger went. The last test builds a sheep level of its
 * own from the same class, to reach fields that it fills itself.
 */
import { expect, test } from 'vitest';
import { audio, Label, label, node, part, pic, pics, picture, Sprite } from '../../../src/engine';
import { vantu_kel_level_14 } from '../../../src/levels/swipe/turn/sheepCounting';
import { countSheep } from '../../../src/levels/swipe/turn/sheepWheel';
import { solve as turnPipes } from '../../../src/levels/swipe/turn/vantu_kel_level402';
import { TouchRotate } from '../../../src/play/gestures';
import { level as levelOf } from '../../../src/play/level';
import { friend } from '../../../src/play/puppet';
import { paint, square } from '../../../src/play/scenery';
import { arc, drag, lift, press, showsWrongMark, slide, stroke, tap, WINS, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

const pull = (name: string, x: number, y = 0) => drag(name, { by: [x, y] });

test('402: the garden pipes fill only as far as they are right from the tap on', async () => {
  const level = await openLevel('402');
  const full = pics('pipe-bend-full', 'pipe-straight-full');
  const filled = () =>
    level
      .get('pipes')
      .getAll(Sprite)
      .filter(pipe => full.includes(pipe.picture!)).length;
  // The solution is played out of order, without its first three moves, so that later pipes are
  // right and still none may fill.
  await level.play(turnPipes.slice(3));
  expect(filled()).toBe(0);
  // One tap on the straight pipe holds the water back at a single pipe even after the missing
  // moves; the second tap lets nine fill and wins.
  await level.play(tap('pipes/straight'), turnPipes.slice(0, 3));
  expect(filled()).toBe(1);
  await level.play(tap('pipes/straight'));
  expect(filled()).toBe(9);
  expect(level.isWon).toBe(true);
});

test('-44: a clock hand never jumps: not to the finger, nor where the angle wraps', async () => {
  const level = await openLevel('-44');
  const hand = level.get('hour hand');
  await level.play(press([40, 100]), slide(1, [39, 100]));
  // The finger stands about 22 degrees beside the upright hand, so a hand that sprang to it would
  // not be at 0.
  expect(hand.angle).toBe(0);
  // The arc goes on from the finger's place, since (39, 100) lies about 107 px out at 69 degrees,
  // and makes one full round.
  for (const spot of arc([0, 0], 107, 69, 429)) {
    const before = hand.angle;
    await level.play(slide(1, spot));
    // The remainder bridges the wrap: from 355 to 5 counts as 10. A step backwards fails as well,
    // because -1 becomes 359.
    expect((hand.angle - before + 360) % 360).toBeLessThan(16);
  }
  expect(Math.cos((hand.angle * Math.PI) / 180)).toBeCloseTo(1);
});

test("-224: the robot's plates go outwards only, and its arms stop at 115 degrees", async () => {
  const level = await openLevel('-224');
  // A drag inwards and past the middle must leave the plate where it is.
  await level.play(press('plates/0'), slide(1, [60, 50]));
  expect(level.get('plates/0').x).toBeCloseTo(-65.005);
  // The finger from the first press is still down and has to be lifted before the plates can be
  // pulled outwards.
  await level.play(lift(), wait(0.4), pull('plates/0', -120), pull('plates/1', 120), wait(0.5));
  await level.play(pull('leftHand', 300), wait(4));
  expect(level.get('leftHand').angle).toBe(-115);
  expect(level.isWon).toBe(false);
});

test('-224: pulling on at a plate that is already in its slot is no mistake', async () => {
  const level = await openLevel('-224');
  for (const [plate, way] of [
    ['plates/0', -60],
    ['plates/1', 60],
  ] as const) {
    // The second pull comes after the half second in which the plate settles in its slot, and it
    // must not bring up a wrong mark.
    await level.play(pull(plate, way), wait(0.5), pull(plate, way));
    expect(await level.within(0.5, () => showsWrongMark(level.root))).toBe(false);
  }
});

test('-86: the hose hits within ten degrees', async () => {
  // The window reaches from 20 to 40 degrees, ends included; 350 lies on the other side of zero
  // and must miss.
  for (const [angle, hits] of [
    [19, false],
    [20, true],
    [40, true],
    [41, false],
    [350, false],
  ] as const) {
    const { run, wins, get, jumpBy } = await openLevel('-86', { ready: false });
    await run.frames(2);
    get('hose').angle = angle;
    await jumpBy({ x: 0, y: 100 });
    await run.seconds(1.5);
    expect(wins.length > 0, `${angle} degrees`).toBe(hits);
  }
});

test('-86: a miss is a short jet, and the gardener minds hers', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-86', { ready: false });
  // The share at rest is taken before the first jet; later ones must rise above it and come back
  // to exactly this value.
  const { share } = get('jet').get(Sprite)!;
  // Both shots are misses in the same level, so the second also proves that a miss leaves the hose
  // usable. Only 248 makes the gardener protest.
  for (const [angle, minds] of [
    [300, false],
    [248, true],
  ] as const) {
    await run.frames(2);
    get('hose').angle = angle;
    await jumpBy({ x: 0, y: 100 });
    await run.seconds(0.2);
    expect(get('jet').get(Sprite)!.share).toBeGreaterThan(share);
    expect(get('protest').active, `${angle} degrees`).toBe(minds);
    await run.seconds(1);
    expect(get('jet').get(Sprite)!.share).toBe(share);
  }
  expect(wins).toEqual([]);
});

test.each([
  ['on the sheep', 270],
  ['close around the dog', 120],
])('-14: the wheel follows a finger %s and counts about twenty sheep a round', async (_where, radius) => {
  const level = await openLevel('-14');
  // From 90 down to -360 is 450 degrees, which leaves the wheel at -90, that is 270. At twenty
  // sheep a round, 1.25 rounds make about 25.
  await level.play(stroke(...arc([0, -90], radius, 90, -360)));
  expect(level.get('wheel').angle).toBeCloseTo(270, -1);
  // parseInt stops at the slash of a text such as '25/100'.
  const count = Number.parseInt(level.get('count').get(Label)!.text, 10);
  expect(count).toBeGreaterThanOrEqual(24);
  expect(count).toBeLessThanOrEqual(31);
});

test('-14: nothing is counted any more when the wheel stands still', async () => {
  const level = await openLevel('-14');
  await level.play(stroke(...arc([0, -90], 272, 105, -15)), wait(0.3));
  const counted = audio.notes.filter(({ what }) => what === 'effect');
  // Without this check the next one would also pass when no sheep had made a sound.
  expect(counted.length).toBeGreaterThan(0);
  expect(counted.filter(({ id }) => audio.isPlaying(id))).toEqual([]);
});

test('the hundredth sheep gives a pictured sleeper its second picture, and the counting ends with the win', async () => {
  const [dog, count, number, snore] = [picture('dog', 'dog'), label('count', ''), label('number', ''), node('snore')];
  const wheel = node(
    'wheel',
    square(0, -90, 720),
    part(TouchRotate),
    ...paint.times(12, () => node('sheep', {}, node('wool'))),
  );
  const sleeper = friend('sleeper', { animal: 'dog', wears: 'pyjamas' }, { size: 100 });
  // The dog is the root for the amounts here and the sprite that changes its picture below, so one
  // node shows both effects.
  const fields = { sheepRootNode: wheel, amountRootNode: dog, amountLabel: number, zRootNode: snore, tipLabel: count };
  const own = { ...fields, sleeper, dogSprite: dog, asleepSpriteFrame: pic('zzz') };
  const level = await openLevel(levelOf(vantu_kel_level_14, '', own, dog, count, number, snore, sleeper, wheel));
  await level.play(...countSheep, wait(4.5));
  expect(level.get('dog').get(Sprite)!.picture).toEqual(pic('zzz'));
  expect(level.get('count').get(Label)!.text).toBe('100/100');
  expect(level.events).toEqual(WINS);
  // Another half round after the win must hang nothing new under the dog, which it would if the
  // counting went on.
  await level.play(wait(1), stroke(...arc([0, -90], 270, 90, -90)));
  expect(level.get('dog').children).toEqual([]);
});
