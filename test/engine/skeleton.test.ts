/*
 * Plays small animations on a two-part robot and checks when they end, which pose they leave and
 * how tracks, blends and skins act on the parts. Each test gets its own display from `start`,
 * which shows the shared robot data in a new `Run` and writes every reported end into `ends` with
 * its track and frame. The tests then advance frame by frame, at 60 frames to the second, so every
 * expected number can be worked out from the lengths of the animations.
 */
import { expect, test } from 'vitest';
import {
  always,
  go,
  keys,
  node,
  once,
  part,
  Skeletal,
  type SkeletalAnimation,
  Skeleton,
  skeletal,
  time,
  wobble,
} from '../../src/engine';
import { Run } from '../run';

/**
 * In frames, `rest` lasts 30, `lift` and `reach` 12 and one pass of `wave` 6. Key values add to
 * the pose at rest: `reach` brings the hand from x 20 to 70.
 */
const animations: Record<string, SkeletalAnimation> = {
  rest: always(0.5),
  lift: once(0.2, go('hand', { y: 100 }), keys('arm', { angle: [90] })),
  reach: once(0.2, keys('hand', { x: [50] })),
  wave: { ...once(0.1, wobble('arm')), times: 3 },
};
const robot = new Skeletal([node('arm', { x: 10 }, node('hand', { x: 20 }))], animations, { coat: ['arm'], bare: [] });

function start(place = {}, begin = {}) {
  const run = new Run();
  const skeleton = run.show(skeletal('robot', robot, place, begin)).get(Skeleton)!;
  const ends: string[] = [];
  // `onEnd` holds a single listener, so a test that assigns its own replaces this one and has to
  // fill `ends` itself.
  skeleton.onEnd = (name, track) => ends.push(`${name} ${track} ${time.frame}`);
  return { run, skeleton, ends };
}

test('plays as often as asked, as the data says, or without end, and tells of the ends', async () => {
  const { run, skeleton, ends } = start();
  skeleton.play('lift', 2);
  await run.frames(40);
  skeleton.play('wave');
  await run.frames(40);
  skeleton.play('rest');
  await run.frames(60);
  // A counted animation tells one end after its last pass: 2 × 12 = 24, and 40 + 3 × 6 = 58. The
  // endless one tells an end for each pass, 80 + 30 = 110 and then 140.
  expect(ends).toEqual(['lift 0 24', 'wave 0 58', 'rest 0 110', 'rest 0 140']);
});

test('the default begins when the display is first live, and stands still while it is hidden', async () => {
  const { run, skeleton, ends } = start({ active: false }, { animation: 'lift' });
  await run.frames(30);
  skeleton.node.active = true;
  await run.frames(6);
  skeleton.node.active = false;
  await run.frames(30);
  skeleton.node.active = true;
  await run.frames(10);
  // 6 of the 12 frames pass in the first visible stretch, the other 6 after the second hiding: 30
  // + 6 + 30 + 6 = 72.
  expect(ends).toEqual(['lift 0 72']);
  expect(skeleton.part('hand')!.y).toBe(100);
});

test('what is replaced tells no end, what is queued follows, and a listener may do both', async () => {
  const { run, skeleton, ends } = start();
  skeleton.play('lift');
  skeleton.queue(0, 'rest', true);
  await run.frames(5);
  // This drops both the running `lift` and the queued `rest`, otherwise `rest` would follow at
  // frame 17 instead of the `lift` queued next.
  skeleton.play('reach');
  skeleton.queue(0, 'lift');
  await run.frames(12);
  expect(skeleton.current()).toBe('lift');
  expect(skeleton.seconds()).toBe(0.2);
  skeleton.onEnd = name => {
    ends.push(name);
    // Cleared before the next `play`, so the end of that `reach` goes unrecorded and `ends` stays
    // at two entries.
    skeleton.onEnd = null;
    skeleton.play('reach');
  };
  await run.frames(60);
  expect(ends).toEqual(['reach 0 17', 'lift']);
  skeleton.set(0, 'rest', true);
  await run.frames(10);
  skeleton.queue(0, 'lift');
  // A queued animation waits for the running pass of an endless one to finish: 10 + 19 = 29 frames
  // are still `rest`, the 30th brings `lift`.
  await run.frames(19);
  expect(skeleton.current()).toBe('rest');
  await run.frames(1);
  expect(skeleton.current()).toBe('lift');
});

test('a higher track overrides what it moves; a blend leads from one animation to the next', async () => {
  const { run, skeleton } = start();
  skeleton.play('lift');
  skeleton.set(3, 'reach', true);
  await run.frames(20);
  const hand = skeleton.part('hand')!;
  // Track 3 writes just the x of the hand, so y and the angle of the arm still come from `lift` on
  // track 0.
  expect(hand.x).toBe(70);
  expect(hand.y).toBe(100);
  expect(skeleton.part('arm')!.angle).toBe(90);
  skeleton.setBlend('lift', 'rest', 0.5);
  skeleton.play('rest');
  await run.frames(15);
  // 15 frames are half of the 0.5 s blend, hence y is halfway from 100 to 0. The x of 70 survives
  // the blend because track 3 goes on.
  expect(hand.y).toBeCloseTo(50);
  await run.frames(15);
  expect(hand).toMatchObject({ x: 70, y: 0 });
});

test('bones are right in the same call, under a mirrored node too', () => {
  const { skeleton } = start({ x: 100, scaleX: -1 });
  const before = skeleton.part('hand')!.toWorld();
  skeleton.play('reach');
  // No frame runs in between: `play` poses the bones itself. With scaleX -1 the 50 to the right
  // become 50 to the left in the world.
  expect(skeleton.part('hand')!.toWorld().x).toBeCloseTo(before.x - 50);
  expect(skeleton.part('tail')).toBeNull();
  expect(skeleton.hasSkin('coat')).toBe(true);
  expect(skeleton.hasSkin('hat')).toBe(false);
});

test('speeds, pauses and the way back to rest', async () => {
  const { run, skeleton, ends } = start();
  skeleton.speed = 0;
  skeleton.play('lift');
  await run.frames(30);
  // One frame at this speed leaps far past the end, yet the animation must end just once and leave
  // its last pose. Until then the pause outweighs the speed.
  skeleton.speed = 99999999;
  skeleton.paused = true;
  await run.frames(10);
  expect(ends).toEqual([]);
  skeleton.paused = false;
  await run.frames(1);
  expect(ends).toEqual(['lift 0 41']);
  expect(skeleton.part('hand')!.y).toBe(100);
  skeleton.reset();
  expect(skeleton.part('hand')!.y).toBe(0);
});

test('skins show their parts, the node tints them', async () => {
  const { run, skeleton } = start({ color: '#808080' }, { skin: 'bare' });
  await run.frames(1);
  expect(skeleton.part('arm')!.active).toBe(false);
  // Checked without a frame in between, since setting the skin switches the parts at once.
  skeleton.skin = 'coat';
  expect(skeleton.part('arm')!.active).toBe(true);
  expect(skeleton.part('hand')!.color).toBe('#808080');
});

test('an unknown name is reported, stands still for a second and ends', async () => {
  const { run, skeleton, ends } = start();
  skeleton.play('fly', 0);
  await run.frames(61);
  expect(ends).toEqual(['fly 0 60']);
  expect(run.takeErrors()).toHaveLength(1);
  // Data is checked when it is built: an animation that moves a part which the nodes lack throws
  // there, not while playing.
  expect(() => new Skeletal([], { lift: animations.lift! })).toThrow('"lift" needs a part "hand"');
});

test('other data can be loaded into a display that is there', async () => {
  const { run, skeleton } = start({}, { animation: 'lift' });
  skeleton.data = new Skeletal([node('wing')], { flap: once(0.1, keys('wing', { angle: [30] })) });
  skeleton.play('flap');
  await run.frames(2);
  expect(skeleton.part('arm')).toBeNull();
  expect(skeleton.part('wing')!.angle).toBe(30);
  // The parts of the old data must go when new data comes, or the robot's arm would still hang
  // beside the wing.
  expect(skeleton.node.children).toHaveLength(1);
  expect(
    run
      .show(node('plain', {}, part(Skeleton)))
      .get(Skeleton)!
      .part('arm'),
  ).toBe(null);
});
