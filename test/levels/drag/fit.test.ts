/*
 * Carries pieces to their places and checks how exact a drop must be and when it counts. The table
 * covers whole runs by outcome, and the tests after it probe single limits, mostly with put, which
 * drops a thing at an offset from another and then waits. Where a test tries a miss and a hit in
 * the same level, the miss comes first, as the piece has to be free for the second try.
 */
import { expect, test } from 'vitest';
import { FRAME, point } from '../../../src/engine';
import { distanceBetween } from '../../../src/play/gestures';
import { drag, lift, pointOn, press, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const to = (thing: string, target: string) => drag(thing, { to: target });
/** Carries a thing in one move to an offset from another. */
async function put(level: OpenLevel, thing: string, beside: string, x: number, y = 0) {
  // Both points are world points, so the offset is measured from the target's middle, whatever
  // parents the two things have.
  await level.jump(level.get(thing).toWorld(), point.add(level.get(beside).toWorld(), { x, y }));
  // Gives the level a second to settle the drop or send the thing back before the caller looks.
  await level.wait(1);
}

// The pencils can stand in for each other, so both ways to place them win. Taking a sleeper 70 off
// its middle must not spoil the fit.
testOutcomes([
  [
    '-12',
    'the two ones swapped',
    [to('pencil', 'addend'), to('other pencil', 'tens'), to('caterpillar', 'units')],
    'won',
  ],
  [
    '-12',
    'the sleepers, each taken by an end',
    [
      drag(pointOn('pencil', 70, 0), { to: 'tens' }),
      drag(pointOn('other pencil', -70, 0), { to: 'addend' }),
      drag(pointOn('caterpillar', -70, 0), { to: 'units' }),
    ],
    'won',
  ],
  ['-12', '32 + 1 = 11', [to('caterpillar', 'tens'), to('pencil', 'addend'), to('other pencil', 'units')], 'nothing'],
]);

test.each<[string, string, number]>([
  ['-11', 'head', 20],
  ['-17', 'sail', 15],
])('%s: the %s fits up to its tolerance', async (id, name, tolerance) => {
  const level = await openLevel(id);
  const finished = level.get(`finished ${name}`);
  await put(level, name, finished.name, tolerance + 0.5);
  expect(finished.active).toBe(false);
  // The tolerance holds for each axis by itself. For the head the offset is 20 and -20, about 28
  // in a straight line, and it still fits, while 20.5 along x alone does not.
  await put(level, name, finished.name, tolerance, -tolerance);
  expect(finished.active).toBe(true);
});

test('-126: a pair needs more than two thirds of cover, and must be a pair', async () => {
  const level = await openLevel('-126');
  const sock = level.get('left sock');
  // The sock lies right on the boot, so cover is no obstacle and the refusal comes from the wrong
  // partner.
  await put(level, 'left sock', 'right boot', 0);
  // At 44 px the cover is too small and at 43 px it is enough, so the limit lies between.
  await put(level, 'left sock', 'right sock', -44);
  expect(sock.active).toBe(true);
  await put(level, 'left sock', 'right sock', -43);
  expect(sock.active).toBe(false);
});

test('-16: a piece of the poster must cover its outline, but the last need only touch it', async () => {
  const level = await openLevel('-16');
  const home = level.get('lemon').position;
  // Both fruits are dropped 60 off their outlines. The lemon must go home, the strawberry must be
  // drawn onto its outline.
  await put(level, 'lemon', 'lemon outline', 0, 60);
  await put(level, 'strawberry', 'strawberry outline', 0, 60);
  expect(level.get('lemon').position).toEqual(home);
  expect(level.get('strawberry').position).toEqual(level.get('strawberry outline').position);
});

test('-12: a digit below the limit is put back, and that move is dropped', async () => {
  const level = await openLevel('-12');
  const pencil = level.get('pencil');
  const { x } = pencil;
  const at = pencil.toWorld();
  level.down(1, at);
  level.move(1, point.add(at, { x: 0, y: -200 }));
  // A frame between the two moves lets the level correct the first one before the second arrives.
  await level.wait(FRAME);
  level.move(1, point.add(at, { x: 50, y: -210 }));
  await level.wait(FRAME);
  // The second move would have shifted the pencil by 50 to the side. Its x is unchanged, which
  // shows that the move was dropped.
  expect(pencil.position).toEqual({ x, y: -400 });
});

test('-12: a pencil that has only just been woken reaches no further than a digit', async () => {
  const level = await openLevel('-12');
  await level.play(to('pencil', 'tens'), to('caterpillar', 'units'));
  await put(level, 'other pencil', 'addend', 106);
  // At 106 the last piece misses and the level goes on; at 104 it fits and the level takes no more
  // moves.
  expect(level.takesMoves()).toBe(true);
  await put(level, 'other pencil', 'addend', 104);
  expect(level.takesMoves()).toBe(false);
});

test('-12: of two pieces in one box, the one that is seen under the finger is taken', async () => {
  const level = await openLevel('-12');
  const [pencil, caterpillar, tens] = [level.get('pencil'), level.get('caterpillar'), level.get('tens')];
  await level.play(to('pencil', 'tens'), to('caterpillar', 'tens'), wait(0.3));
  // Both pieces lie in the same box, and the finger goes down 28 left of its middle. The pencil
  // must leave and the caterpillar must stay.
  await level.play(drag(pointOn('tens', -28, 0), { to: 'addend' }), wait(0.3));
  expect(distanceBetween(caterpillar, tens)).toBeLessThan(1);
  expect(distanceBetween(pencil, tens)).toBeGreaterThan(200);
});

test('-171: the bird stays in its nest only after the dog is home', async () => {
  const level = await openLevel('-171');
  const bird = level.get('animals/bird');
  const home = bird.position;
  await level.play(to('animals/bird', 'shelters/bird'), wait(0.4));
  expect(bird.position).toEqual(home);
  expect(level.get('wrong mark').active).toBe(true);
  await level.play(to('animals/dog', 'shelters/dog'), to('animals/bird', 'shelters/bird'), wait(0.4));
  // Once the bird is settled, a drag of 200 must not take it out again.
  await level.play(drag('animals/bird', { by: [200, 0] }), wait(0.4));
  expect(bird.position).toEqual(level.get('shelters/bird').position);
});

test('-154: food dropped with a second finger down is packed with the next drop, and the lunch is served once', async () => {
  const level = await openLevel('-154');
  // The press leaves finger 1 down on the food, and the next two lines go on with that finger.
  await level.play(to('a', 'xa'), to('b', 'xb'), press('c'));
  level.move(1, level.get('xc').toWorld());
  // Finger 1 is lifted while finger 2 is still down, so the food is dropped at its place without
  // being packed.
  await level.play(wait(0.1), press([0, 400], 2), lift(1), lift(2), wait(1));
  expect(level.get('c').opacity).toBe(255);
  await level.play(to('d', 'xd'), wait(8));
  // The full list is compared after 8 s, so serving the lunch twice would show up as extra events.
  expect(level.events).toEqual(['game_success1', 'game_success2']);
});
