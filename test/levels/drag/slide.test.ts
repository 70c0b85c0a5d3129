/*
 * Plays the slide levels with scripted fingers and checks positions, events and sounds close to
 * their thresholds. A table of plain outcomes goes to `testOutcomes`; the other tests open a level
 * by id and look inside it while it runs. Most hand moves to `level.play` and let `level.within`
 * run on until a condition holds, while three drive `run` and `jumpBy` themselves. A pressed
 * finger stays down across several `play` calls, so the order of moves matters.
 */
import { expect, test } from 'vitest';
import { audio, ClipPlayer, Label } from '../../../src/engine';
import { Body } from '../../../src/engine/physics';
import { wrong as catchBoot, solve as serve } from '../../../src/levels/drag/slide/vantu_kel_level-228';
import { drag, lift, pointOn, press, showsWrongMark, slide, WINS, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

// Several rows come in pairs that close in on a threshold from both sides: 185 px do nothing and
// 186 win, 269 are wrong and 271 win. Whoever shifts such a threshold in a level has to move both
// numbers.
testOutcomes([
  ['-5', 'the cat at -60 is still wet', [drag('cat', { by: [185, 0] })], 'nothing'],
  ['-5', 'one px further it is dry', [drag('cat', { by: [186, 0] })], 'won'],
  ['-169', 'the blind stays above its threshold', [drag('ring', { by: [0, -100] })], 'nothing'],
  ['-218', 'the half heart just before its threshold stays', [drag('left half', { by: [48, 0] })], 'nothing'],
  ['-218', 'the half heart just past it snaps', [drag('left half', { by: [51, 0] })], 'won'],
  ['1246', 'the finish just short of the toes', [drag('finish', { by: [269, 0] })], 'wrong'],
  ['1246', 'the finish just under them', [drag('finish', { by: [271, 0] })], 'won'],
  ['-1101', 'fish: to the mark', [drag('fish', { by: [179, 0] })], 'nothing'],
  ['-1101', 'fish: past the mark', [drag('fish', { by: [182, 0] })], 'won'],
  ['-13', 'a trampoline that is left alone washes not all', [wait(30)], 'nothing'],
  ['-103', 'a thing flung over the bar', [drag('goods/0', { to: [0, 560] })], 'wrong'],
]);

// Finger 1 is not lifted in the loop, so each slide carries the waiter on from his last place.
// `events[0]` must be the win: a `game_quake` heard before it fails the test, even if a win
// followed.
test.each([1, 2, 3, 4, 5, 6])('413: a waiter who waits under the arrow catches every layer (seed %i)', async seed => {
  const level = await openLevel('413', { seed, listen: ['game_quake'] });
  await level.play(press('plate'));
  for (const layer of ['patty', 'cheese', 'lettuce', 'bun']) {
    await level.within(5, () => level.get(layer).active);
    await level.play(wait(1), slide(1, 'landing'));
  }
  await level.wait(4);
  expect(level.events[0]).toBe('game_success1');
});

// Offsets of -110, 0, -110, 0 leave 110 px between each layer and the one before. The next test
// misses with 130, so the limit lies between the two.
test('413: a layer of which nearly half is over the one below is caught, whichever it is', async () => {
  const level = await openLevel('413', { seed: 2, listen: ['game_quake'] });
  await level.play(press('plate'));
  // to and fro, so that each lies as far beside the one below
  for (const [layer, beside] of Object.entries({ patty: -110, cheese: 0, lettuce: -110, bun: 0 })) {
    await level.within(5, () => level.get(layer).active);
    await level.play(wait(1), slide(1, pointOn('landing', beside, 0)));
  }
  await level.wait(4);
  expect(level.events[0]).toBe('game_success1');
});

test('413: a layer that covers less of the bun falls on the floor', async () => {
  const level = await openLevel('413', { listen: ['game_quake'] });
  await level.play(press('plate'));
  await level.within(5, () => level.get('patty').active);
  await level.play(wait(1), slide(1, pointOn('landing', -130, 0)));
  // Ends at whichever comes first, the next layer or the quake, so that a wrongly caught patty
  // fails at once on the next line.
  await level.within(6, () => level.get('cheese').active || level.heard('game_quake'));
  expect(level.heard('game_quake')).toBe(true);
});

test('413: after a miss the waiter rolls to the middle from where he was seen last', async () => {
  const level = await openLevel('413');
  const [plate, waiter] = [level.get('plate'), level.get('waiter')];
  const seenAt = () => waiter.toSpaceOf(level.root).x;
  await level.play(press('plate'), slide(1, [200, -80]), lift());
  const last = seenAt();
  await level.within(20, () => plate.x === 0);
  // The plate's x is back at 0 by now, but on the stage the waiter may be at most 10 px from his
  // last place: the reset must not show as a jump. He then has 0.4 s to reach the middle.
  expect(Math.abs(seenAt() - last)).toBeLessThan(10);
  await level.wait(0.4);
  expect(seenAt()).toBe(0);
});

test.each([30, 5, -15])('413: a layer that is touched from the side sticks, %d px above the top one', async above => {
  const level = await openLevel('413', { listen: ['game_quake'] });
  const [plate, patty] = [level.get('plate'), level.get('patty')];
  await level.play(press('plate'));
  await level.within(5, () => patty.active);
  await level.play(wait(1), slide(1, pointOn('landing', -160, 0)));
  // The waiter stands 160 px aside, so the patty falls past him until it is `above` px over the
  // plate's y; -15 means already below it. Then the finger jumps to the patty in one move, and
  // sticking shows in the plate becoming its parent.
  await level.within(6, () => patty.y < plate.y + above);
  level.move(1, patty.toWorld());
  expect(await level.within(1, () => patty.parent === plate)).toBe(true);
});

test('413: a layer that tips over the edge catches the next one as if it lay straight', async () => {
  const level = await openLevel('413');
  const patty = level.get('patty');
  await level.play(press('plate'));
  await level.within(5, () => patty.active);
  await level.play(wait(1), slide(1, pointOn('landing', -100, 0)));
  await level.within(5, () => level.get('cheese').active);
  await level.wait(0.5);
  // The tilt belongs to the child `picture` alone, while the patty itself keeps angle 0.
  expect(patty.child('picture')!.angle).not.toBe(0);
  expect(patty.angle).toBe(0);
});

test('-125: the phone that takes the photo must be far enough away, and one photo is enough', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-125', { ready: false });
  const phone = get('phone');
  await jumpBy(phone, [439.9, 0]);
  await run.seconds(4);
  expect(phone.x).toBe(339.9);
  expect(wins).toHaveLength(0);
  await jumpBy(phone, [0.1, 0]);
  await run.seconds(1);
  await jumpBy(phone, [5, 0]);
  await run.seconds(4);
  expect(wins).toEqual(WINS);
});

test('-142: a phone refuses every code, and moves beyond its reach are dropped', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-142', { ready: false });
  const typed = () =>
    get('digits')
      .children.map(place => place.get(Label)!.text)
      .join('');
  for (const key of '0512') await run.tap(get(`key ${key}`));
  expect(typed()).toBe('512');
  await run.tap(get('key 3'));
  await run.tap(get('key 4'));
  expect(typed()).toBe('5123');
  await run.seconds(0.5);
  expect(typed()).toBe('');
  expect(get('wrong mark').active).toBe(true);

  const phone = get('phone');
  await jumpBy(phone, [100, 86]);
  await jumpBy(phone, [100, 85]);
  expect(phone.position).toEqual({ x: -150, y: 35 });
  await jumpBy(phone, [150, 0]);
  await run.seconds(5);
  await run.tap(get('key 1'));
  expect(typed()).toBe('');
  expect(wins).toEqual(WINS);
});

test('-144: a cord keeps its length until it has been pulled far enough', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-144', { ready: false });
  const cord = get('cord');
  await jumpBy(cord, [0, 39]);
  await jumpBy(cord, [0, -184], [0, -50]);
  await run.seconds(3);
  expect(cord.height).toBe(304);
  expect(wins).toHaveLength(0);
  await jumpBy(cord, [0, -1]);
  await run.seconds(5);
  expect(cord.height).toBe(305);
  expect(wins).toEqual(WINS);
});

test.each([2, 3, 4, 5, 6])('-228: breakfast can be served after the boot was caught, seed %i', async seed => {
  const level = await openLevel('-228', { seed });
  await level.play(...catchBoot);
  expect(showsWrongMark(level.root)).toBe(true);
  await level.play(...serve, wait(3));
  expect(level.wins).toHaveLength(2);
});

test("-197: the puppy's sad faces sound once, and its heartbeat ends with the level", async () => {
  const level = await openLevel('-197');
  await level.play(drag('owner', { by: [-110, 0] }));
  expect(audio.notes.filter(note => note.what === 'effect' && note.sound === 'pop')).toHaveLength(1);
  const { id } = audio.notes.find(note => note.sound === 'heartbeat')!;
  expect(audio.isPlaying(id)).toBe(true);
  level.root.destroy();
  await level.wait(0.1);
  expect(audio.isPlaying(id)).toBe(false);
});

test('1246: the limit of the finish line acts one move late', async () => {
  const level = await openLevel('1246');
  const places: number[] = [];
  await level.play(press([-170, -80]));
  level.onFrame = () => places.push(level.get('finish').x);
  await level.play(slide(1, [-400, -80]), lift());
  // Drops frames without movement, so that neighbours are real moves. Places -340, -340, -356,
  // -350 would give the steps -340, -356, -350: the first one below -350 overshoots, and the one
  // after it must be exactly -350.
  const steps = places.filter((x, i) => x !== places[i - 1]);
  expect(steps[steps.findIndex(x => x < -350) + 1]).toBe(-350);
});

test('1246: a prop can be taken again on its way home', async () => {
  const level = await openLevel('1246');
  const prop = level.get('skateboard');
  await level.play(drag('skateboard', { by: [-200, 200] }), wait(0.1), press('skateboard'));
  // Read while the finger is down again and at rest. If the press did not stop the way home, the
  // prop would be elsewhere half a second later.
  const { position } = prop;
  await level.wait(0.5);
  expect(prop.position).toEqual(position);
});

test("-1101: the cat's heart stops when the fish is far, and is not heard after the level is left", async () => {
  const level = await openLevel('-1101');
  const heart = level.get('heart').get(ClipPlayer)!;
  await level.play(drag('fish', { by: [-145, 0] }));
  // Speed 0 halts only the clip. The sound plays on, and destroying the root is what has to end
  // it.
  expect(heart.speed).toBe(0);
  const { id } = audio.notes.find(({ sound }) => sound === 'heartbeat')!;
  expect(audio.isPlaying(id)).toBe(true);
  level.root.destroy();
  await level.wait(0.1);
  expect(audio.isPlaying(id)).toBe(false);
});

test('-13: a drop that has flown out of the window falls straight from the shower again', async () => {
  const level = await openLevel('-13');
  const drops = level.get('drops');
  await level.within(2, () => drops.children.length);
  const drop = drops.children[0]!;
  const { x } = drop;
  drop.x = -400;
  // Two things must be reset: x, and the speed to the left, which would otherwise carry the drop
  // away again within the 0.2 s below. `toBeCloseTo(x, 0)` allows less than half a px.
  drop.get(Body)!.velocity = { x: -350, y: 0 };
  await level.within(1, () => drop.x === x);
  await level.wait(0.2);
  expect(drop.x).toBeCloseTo(x, 0);
});
