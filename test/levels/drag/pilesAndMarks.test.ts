/*
 * Checks what becomes of things that are dropped on piles, slots, tents and window quarters:
 * whether they stay, go home, change places or bring up a wrong mark. Most tests open a level,
 * note a home position before the moves and compare it after a short wait. Two tests reach past
 * the fingers: one calls the rub callback of the tank directly, the other hangs a small film into
 * an open level to watch its frames.
 */
import { expect, test } from 'vitest';
import { instantiate, node, type Prefab, part, pics, point, Sprite } from '../../../src/engine';
import tents from '../../../src/levels/boards/assign/vantu_kel_level1045';
import photo from '../../../src/levels/boards/assign/vantu_kel_level1046';
import picnic, { solve as packPicnic } from '../../../src/levels/drag/pack/vantu_kel_level-123';
import formula from '../../../src/levels/drag/single/vantu_kel_level-25';
import { restack } from '../../../src/levels/drag/sort/ClothesSorting';
import shirts from '../../../src/levels/drag/sort/vantu_kel_level-115';
import wardrobe from '../../../src/levels/drag/sort/vantu_kel_level-116';
import castle from '../../../src/levels/drag/window/vantu_kel_level-30';
import tank, { vantu_kel_level_2 } from '../../../src/levels/wipe/rub/vantu_kel_level-2';
import { FrameAnim } from '../../../src/play/scenery';
import { drag, lift, type Moves, pointOn, press, slide, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

// In the second row the shirt is grabbed again 0.12 s after the first drop, when it may still be
// on its way back; its home must stay the old one and not become the point where it was caught.
test.each<[string, string, Moves]>([
  ['on a full pile', 'fen1', [drag('fen1', { to: 'box2' })]],
  [
    'twice on a full pile',
    'fen1',
    [drag('fen1', { to: 'box2', speed: 5000 }), wait(0.12), drag('fen1', { to: 'box2', speed: 5000 })],
  ],
  ['straight above its pile', 'fen1', [drag('fen1', { by: [0, 400] })]],
  ['from under another one', 'lan1', [drag(pointOn('lan1', 0, -50), { to: 'box3' })]],
])('a shirt dragged %s ends where it was, unannounced', async (_, name, moves) => {
  const level = await openLevel(shirts, { listen: ['gameRightAnim'] });
  const home = level.get(name).position;
  await level.play(...moves, wait(0.6));
  expect(level.get(name).position).toEqual(home);
  expect(level.events).toEqual([]);
});

test('a shirt in the air goes back when a second finger lays another one on its pile', async () => {
  const level = await openLevel(shirts);
  await level.play(restack('fen1', 3));
  // Finger 2 holds fen1 in the air while another finger puts fen3 on the same pile. fen1 must
  // still return to the spot of box3 that it had before, not on top of the newcomer.
  await level.play(press('fen1', 2), slide(2, [0, 300]), restack('fen3', 3), lift(2), wait(0.5));
  expect(level.get('fen1').position).toEqual(level.get('box3').position);
});

test('two sorted colours do not win while the third lies on two shelves', async () => {
  const level = await openLevel(wardrobe);
  await level.play(restack('lan3', 4), restack('lan1', 4), restack('fen3', 1), restack('lv1', 3), wait(3));
  expect(level.isWon).toBe(false);
});

test('things on top of each other keep the case open until they are parted', async () => {
  const level = await openLevel(picnic);
  const moves = packPicnic.flat();
  // Leaves out the last two moves of the solution and lays thing 4 on thing 3 instead. Four
  // seconds are plenty for the lid to close, if it were going to.
  await level.play(moves.slice(0, -2), drag('thing 4', { to: 'thing 3' }), wait(4));
  expect(level.get('gai').active).toBe(false);
  await level.play(moves.slice(-2), wait(1));
  expect(level.get('gai').active).toBe(true);
});

test('a flick that jumps the rim counts, into the case and out of it', async () => {
  const level = await openLevel(picnic);
  // The thing goes from its present place to the target without the points between, so crossing
  // the rim has to be noticed from where it lands.
  const flick = async (x: number, y: number) => {
    await level.jump(level.get('thing 3').toWorld(), level.root.toWorld({ x, y }));
    await level.wait(0.5);
    return level.get('v3').bs;
  };
  expect(await flick(0, -280)).toBe('n');
  expect(await flick(220, 250)).toBe('y');
});

/**
 * The short wait lets a dropped thing settle before the next drag takes hold.
 */
const put = (thing: string, slot: number) => [drag(thing, { to: `slot ${slot}` }), wait(0.2)];

// In the tents row the last move drops mark 0, coming from slot 0, on slot 1, where mark 2 lies.
// The two change places, which leaves marks 2, 0, 1, 3 in slots 0 to 3 and wins.
testWins([
  ['the phone second in the sum', formula, [put('toilet 2', 0), put('toilet 1', 1), put('phone', 2)], true],
  ['the phone alone', formula, [put('phone', 0), put('toilet 1', 1), put('toilet 2', 2)], false],
  [
    'two plates exchanged on the tents',
    tents,
    [put('mark 1', 2), put('mark 3', 3), put('mark 0', 0), put('mark 2', 1), put('mark 0', 1)],
    true,
  ],
  ['the photo from tall to short', photo, [put('mark 1', 0)], false],
]);

test('a plate dropped on a taken tent sends the other one to its own home', async () => {
  const level = await openLevel(tents);
  // This is the home of the plate that is dropped second. The plate it pushes out of slot 0 is
  // expected here, in the place the newcomer left, and not at its own starting point.
  const home = level.get('mark 1').position;
  await level.play(put('mark 0', 0), put('mark 1', 0));
  expect(level.get('mark 0').position).toEqual(home);
});

test.each<[string, Prefab, Moves, boolean]>([
  ['three wrong plates', tents, [put('mark 0', 0), put('mark 1', 1), put('mark 2', 2)], false],
  ['a tap on a plate', tents, [tap('mark 0')], false],
  ['an exchange that does not solve the photo', photo, [put('mark 1', 0)], false],
  ['a figure dropped on its own place', photo, [drag('mark 1', { by: [0, 60] })], true],
])('the wrong mark after %s', async (_, prefab, moves, isWrong) => {
  const level = await openLevel(prefab);
  await level.play(...moves);
  // `within` ends as soon as the mark shows; a row that expects false has to last the full second
  // without it.
  expect(await level.within(1, () => level.get('wrong mark').active)).toBe(isWrong);
});

test.each([
  [15, true],
  [16, false],
])('a window let go %i px off its quarter', async (off, fits) => {
  const level = await openLevel(castle);
  // The y offset stays at -15 in both rows, so the step from 15 to 16 in x alone decides whether
  // the window fits.
  const { x, y } = point.add(level.get('finished 0').position, { x: off, y: -15 });
  await level.play(drag('window 0', { to: [x, y] }));
  expect(level.get('finished 0').active).toBe(fits);
});

test('the tank drains at four fifths, and only once', async () => {
  const level = await openLevel(tank);
  // The sea falls towards negative y, so the sign is turned. At rest this can yield -0, which
  // toBeCloseTo accepts and toBe(0) would not.
  const fallenAfter = async (share: number) => {
    level.root.get(vantu_kel_level_2)!.onDaubCallBack({ x: 0, y: 0 }, share);
    await level.wait(2);
    return -level.get('bigSea').y;
  };
  expect(await fallenAfter(0.79)).toBeCloseTo(0);
  expect(await fallenAfter(0.8)).toBeCloseTo(1000);
  // A second drain would show here as a fall of about 2000, and as a second pair of entries in the
  // wins.
  expect(await fallenAfter(1)).toBeCloseTo(1000);
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('frames loop from load, and played once they stop at the last and call back', async () => {
  const level = await openLevel(shirts);
  const spriteFrames = pics('egg', 'duck');
  const film = node(
    'film',
    {},
    part(Sprite),
    part(FrameAnim, { spriteFrames, duration: 1, loop: true, playOnload: true }),
  );
  const shown = level.root.addChild(instantiate(film));
  const after = (seconds: number) => level.wait(seconds).then(() => shown.get(Sprite)!.picture?.name);
  // The duration belongs to one frame, not to the whole film: after 1.5 s the second picture is
  // up, after 2.5 s the first one again.
  expect(await after(1.5)).toBe('duck');
  expect(await after(1)).toBe('egg');
  let ends = 0;
  shown.get(FrameAnim)!.playOnce(() => ends++);
  // Counted from playOnce, a film that still looped would be back at the egg after 4.5 s; one that
  // stops stays on the duck, its last frame.
  expect(await after(4.5)).toBe('duck');
  expect(ends).toBe(1);
});
