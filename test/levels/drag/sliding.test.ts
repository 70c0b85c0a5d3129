/*
 * Plays single levels, imported as prefabs, with exact finger paths and checks what a player could
 * upset: odd distances, repeated touches, a second finger. `open` starts the level, records its
 * wins and supplies a `drag` that works in offsets. Where the timing of down, move and up matters,
 * the tests steer `fingers` themselves and let frames pass between the steps.
 */
import { expect, test } from 'vitest';
import { fingers, Label, type Node, type Prefab, Skeleton } from '../../../src/engine';
import roast from '../../../src/levels/drag/cook/vantu_kel_level-374';
import fryEgg from '../../../src/levels/drag/cook/vantu_kel_level-375';
import stopRunner from '../../../src/levels/drag/single/vantu_kel_level-91';
import takePhoto from '../../../src/levels/drag/slide/vantu_kel_level-125';
import unlock from '../../../src/levels/drag/slide/vantu_kel_level-142';
import pullCord from '../../../src/levels/drag/slide/vantu_kel_level-144';
import findSeam from '../../../src/levels/find/lens/vantu_kel_level-37';
import beatDrum from '../../../src/levels/tap/tricks/vantu_kel_level-170';
import spend from '../../../src/levels/tap/tricks/vantu_kel_level-174';
import { recordEvents } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

/**
 * Wins are recorded from here on, so a test can count them with `toHaveLength`. `drag` lifts at
 * the end of its path, so each call is a touch of its own.
 */
async function open(prefab: Prefab) {
  const { run, root: level, get, jump } = await openLevel(prefab, { ready: false });
  /** Presses a node, moves by each offset in turn and lifts. */
  const drag = (thing: Node, ...offsets: [x: number, y: number][]) => {
    // Each offset starts from the point before, not from the node: (80, 80) and (-50, -50) end 30
    // px right of and above the start. The node's place is read once, so its own movement does not
    // bend the path.
    let at = thing.toWorld();
    return jump(at, ...offsets.map(([x, y]) => (at = { x: at.x + x, y: at.y + y })));
  };
  return { run, wins: recordEvents(['game_success1']), level, get, drag };
}

test('the phone that takes the photo must be far enough away, and one photo is enough', async () => {
  const { run, wins, get, drag } = await open(takePhoto);
  const phone = get('phone');
  // The phone began at -100, as 439.9 px bring it to 339.9, where no win may come. The further 5
  // px below test that moving it after the photo adds no second win.
  await drag(phone, [439.9, 0]);
  await run.seconds(4);
  expect(phone.x).toBe(339.9);
  expect(wins).toHaveLength(0);
  await drag(phone, [0.1, 0]);
  await run.seconds(1);
  await drag(phone, [5, 0]);
  await run.seconds(4);
  expect(wins).toHaveLength(1);
});

test('a phone refuses every code, and moves beyond its reach are dropped', async () => {
  const { run, wins, get, drag } = await open(unlock);
  const typed = () =>
    get('digits')
      .children.map(place => place.get(Label)!.text)
      .join('');
  // The leading 0 leaves no digit, and once four are typed the 4 is ignored. Half a second later
  // the code is wiped.
  for (const key of '0512') await run.tap(get(`key ${key}`));
  expect(typed()).toBe('512');
  await run.tap(get('key 3'));
  await run.tap(get('key 4'));
  expect(typed()).toBe('5123');
  await run.seconds(0.5);
  expect(typed()).toBe('');
  expect(get('wrong mark').active).toBe(true);

  const phone = get('phone');
  // One of these two moves must be dropped whole, its sideways part included, rather than cut
  // short at the edge: the phone ends where a single one takes it.
  await drag(phone, [100, 86]);
  await drag(phone, [100, 85]);
  expect(phone.position).toEqual({ x: -150, y: 35 });
  await drag(phone, [150, 0]);
  await run.seconds(3);
  await run.tap(get('key 1'));
  expect(typed()).toBe('');
  expect(wins).toHaveLength(1);
});

test('a lens stops at the edges of the stage, and shows things where they are', async () => {
  const { get, drag } = await open(findSeam);
  const [lens, seam] = [get('lens'), get('sore')];
  const there = seam.toWorld();
  await drag(lens, [900, 900]);
  expect(lens.position).toEqual({ x: 375, y: 420 });
  // Starts at the corner where the lens stopped: x goes freely from 375 to 75, while y would reach
  // -1580 and is held at -480.
  await drag(lens, [-300, -2000]);
  expect(lens.position).toEqual({ x: 75, y: -480 });
  expect(seam.toWorld()).toEqual(there);
});

test('a peel that is put down twice trips the runner once', async () => {
  const { run, wins, get, drag } = await open(stopRunner);
  const peel = get('peel');
  await run.frames(130);
  await drag(peel, [0, 180]);
  await run.frames(4);
  await run.tap(peel);
  await run.seconds(6);
  expect(wins).toHaveLength(1);
});

test('a cord keeps its length until it has been pulled far enough', async () => {
  const { run, wins, get, drag } = await open(pullCord);
  const cord = get('cord');
  await drag(cord, [0, 39]);
  await drag(cord, [0, -184], [0, -50]);
  await run.seconds(3);
  expect(cord.height).toBe(304);
  expect(wins).toHaveLength(0);
  await drag(cord, [0, -1]);
  await run.seconds(3);
  expect(cord.height).toBe(305);
  expect(wins).toHaveLength(1);
});

test('only the sixth quick beat fills the meter, and beats during a swing count for nothing', async () => {
  const { run, wins, level, get } = await open(beatDrum);
  // Turns the bar's x, from -240 to 240, into percent; x 0 is 50.
  const mood = () => ((get('mood').x + 240) / 480) * 100;
  await run.frames();
  const read: number[] = [];
  for (let i = 0; i < 6; i++) {
    fingers.down(1, level.toWorld());
    await run.frames();
    read.push(mood());
    fingers.up(1, level.toWorld());
    await run.seconds(0.1);
    await run.tap(level);
    await run.seconds(0.3);
  }
  // After the first 20 each beat brings a net 17.6, so the sixth would reach 108 and is capped at
  // 100. Had the extra tap in each round counted, the readings would lie far outside the tolerance
  // of 2.
  for (const [i, full] of [20, 37.6, 55.2, 72.8, 90.4, 100].entries())
    expect(Math.abs(read[i]! - full)).toBeLessThan(2);
  await run.seconds(3);
  expect(mood()).toBe(100);
  expect(wins).toHaveLength(1);
});

test('taps on the money bag during an act are kept', async () => {
  const { run, wins, get } = await open(spend);
  const playing = () => [1, 2, 3].map(i => get(`act ${i}`).get(Skeleton)!.current());
  for (let i = 0; i < 3; i++) await run.tap(get('btnMoney'));
  // The three taps come before the first act is over, so the other two must be remembered and
  // played later.
  expect(playing()).toEqual(['1', '', '']);
  await run.until(() => wins.length > 0, 10);
  expect(playing()).toEqual(['1', '2', '3']);
});

test('a second finger moves nothing, and the potato is roasted before it is let go', async () => {
  const { run, wins, get } = await open(roast);
  const [potato, fire] = [get('potato'), get('fire')];
  const [from, other, there] = [potato.toWorld(), fire.toWorld(), fire.position];
  fingers.down(1, from);
  fingers.down(2, other);
  fingers.move(2, { x: other.x, y: other.y + 50 });
  fingers.up(2, other);
  await run.frames();
  expect(fire.position).toEqual(there);
  expect(get('wrong mark').active).toBe(false);
  fingers.move(1, other);
  await run.frames();
  fingers.up(1, other);
  await run.seconds(4);
  expect(get('wrong mark').active).toBe(false);
  expect(wins).toHaveLength(1);
});

test('a tap on the hen may slip a little, and an egg that is laid again can be seen', async () => {
  const { run, get, drag } = await open(fryEgg);
  const [hen, egg, pan] = [get('hen'), get('egg'), get('pan')];
  const { position: home } = hen;
  await drag(hen, [31, 0]);
  expect(egg.active).toBe(false);
  expect(get('wrong mark').active).toBe(true);
  // Out by 80 px and back to 30 still counts as a tap, while 31 px sideways did not: the place of
  // the lift decides, and 30 px are allowed on each axis.
  await drag(hen, [80, 80], [-50, -50]);
  expect(egg.active).toBe(true);
  expect(hen.position).toEqual(home);

  // let go in its first flight
  await drag(egg, [0, 200]);
  await run.seconds(0.5);
  expect(egg.position).toEqual({ x: 142.213, y: -343.46 });

  const to = pan.toWorld();
  const from = egg.toWorld();
  await drag(egg, [to.x - from.x, to.y - from.y]);
  await run.seconds(0.5);
  expect(egg.active).toBe(false);
  expect(get('raw').active).toBe(true);
  await run.tap(hen);
  expect(egg.active).toBe(true);
  // The egg went into the pan before, so being active is not enough: it must also be fully opaque
  // again.
  expect(egg.opacity).toBe(255);
});
