/*
 * Checks how time reaches schedules, tweens, clips, particles and physics: in which order a frame
 * serves them, on which exact frame they act, and what pausing, hiding, removing or destroying
 * does to them. Most tests show one plain node through `start`, set things going and then advance
 * a counted number of frames. At 60 frames to the second, 0.1 s is 6 frames, and `time.frame`
 * counts from the making of the `Run`.
 */
import { expect, test } from 'vitest';
import {
  ClipPlayer,
  Component,
  clip,
  fingers,
  finishNewcomers,
  instantiate,
  type Node,
  node,
  OverlapBox,
  overlap,
  Particles,
  part,
  pop,
  runFrame,
  time,
  tween,
} from '../../src/engine';
import { Body, BoxCollider, physics } from '../../src/engine/physics';
import { Run } from '../run';

class Plain extends Component {
  share = 0;
  tint: `#${string}` = '#000000';
}
/**
 * Shared as a description only: `run.show` makes a new node from it in each test.
 */
const scene = node('thing', {}, part(Plain));
const start = () => {
  const run = new Run();
  const thing = run.show(scene);
  return { run, thing, plain: thing.get(Plain)! };
};

test('all that a frame does comes in its fixed order', async () => {
  const log: string[] = [];
  const step = (name: string) => () => void log.push(name);
  class Steps extends Component {
    override start = step('start');
    override update = step('update');
    override lateUpdate = step('late update');
    onClip = step('clip');
    onBeginContact = step('contact');
    onCollisionEnter = step('overlap');
  }
  const run = new Run();
  const square = { width: 100, height: 100 };
  // An event at second 0 fires in the clip's first frame, so that all steps can be seen within a
  // single one.
  const player = part(ClipPlayer, { clips: [clip('clip', { events: [[0, 'onClip']] })], playsOnLoad: true });
  // Wall and thing lie on the same spot, hence contact and overlap both begin in the first frame.
  const wall = node('wall', square, part(Body, { kind: 'static' }), part(BoxCollider), part(OverlapBox));
  const solid = [part(Body, { reports: true }), part(BoxCollider), part(OverlapBox)];
  const thing = run.show(node('all', {}, wall, node('thing', square, part(Steps), player, ...solid))).child('thing')!;
  overlap.on = physics.on = true;
  thing.get(Steps)!.after(0, step('schedule'));
  tween(thing).call(step('tween'));
  thing.on('start', step('touch'));
  // The finger goes down before the frame, but the touch is handed out within it, after `start`
  // and before `update`.
  fingers.down(1, thing.toWorld());
  await run.frames();
  expect(log.join(', ')).toBe('start, touch, update, tween, clip, schedule, contact, overlap, late update');
});

test('schedules: exact frames, true average rate, each setting its own', async () => {
  const { run, plain } = start();
  const at: Record<string, number[]> = {};
  const note = (name: string) => () => void (at[name] ??= []).push(time.frame);
  await run.frames(5);
  plain.after(0.2, note('once'));
  plain.after(0, note('next'));
  // Shorter than a frame, so some frames must call it twice: 62 × 0.016 s = 0.992 s, or 59.5
  // frames, which puts the last call on the 60th frame, number 65.
  plain.every(0.016, note('fast'), 62);
  const same = note('same');
  plain.after(0.1, same);
  // Scheduling the same function again adds a second call and does not replace the first.
  plain.after(0.1, same);
  expect(plain.isWaiting(same)).toBe(true);
  await run.frames(60);
  expect(at.once).toEqual([17]);
  expect(at.next).toEqual([6]);
  expect(at.same).toEqual([11, 11]);
  expect(at.fast).toHaveLength(62);
  expect(at.fast!.at(-1)).toBe(65);
});

test('what is scheduled in the middle of a frame waits for the next one', async () => {
  const { run, plain } = start();
  const calls: number[] = [];
  const now = time.frame + 1;
  plain.update = () => {
    // Takes itself away so that the schedule is made just once.
    plain.update = undefined;
    // Schedules are served after updates, so without a rule this would still run in the same frame
    // and give 0.
    plain.after(0, () => void calls.push(time.frame - now));
  };
  await run.frames(3);
  expect(calls).toEqual([1]);
});

test('schedules go on while hidden, stand still while taken out, and end with their component', async () => {
  const { run, thing, plain } = start();
  let calls = 0;
  plain.every(0, () => void calls++);
  thing.active = false;
  await run.frames(3);
  // Hiding does not stop a schedule, and an interval of 0 means one call a frame.
  expect(calls).toBe(3);
  const parent = thing.parent!;
  thing.removeFromParent();
  await run.frames(3);
  parent.addChild(thing);
  await run.frames(1);
  // The 3 frames outside the tree are not made up for: one frame back in it gives one call.
  expect(calls).toBe(4);
  thing.destroy();
  await run.frames(3);
  expect(calls).toBe(4);
});

test('no time passes for a paused node and all below it, not even for what is added meanwhile', async () => {
  class Watch extends Component {
    seconds = 0;
    ticks = 0;
    override onLoad() {
      this.every(0.1, () => void this.ticks++);
      tween(this.node).forever(way => way.by(1, { x: 60 }));
    }
    override update(seconds: number) {
      this.seconds += seconds;
    }
  }
  const clips = [clip('clip', { seconds: 60 })];
  const smoke = part(Particles, { endless: true, amount: 60 });
  const falling = node('falling', { width: 10, height: 10 }, part(Body), part(BoxCollider));
  const moving = node('moving', {}, part(Watch), part(ClipPlayer, { clips, playsOnLoad: true }), smoke, falling);
  const run = new Run();
  physics.on = true;
  // The pause is set on `level`, two steps above `moving`, to show that it reaches through the
  // layer between them.
  const level = run.show(node('level', {}, node('layer', {}, moving)));
  const layer = level.children[0]!;
  // One number for each thing that time moves: tween, update, schedule, clip, particles and the
  // falling body below.
  const state = (thing: Node) => {
    const { seconds, ticks } = thing.get(Watch)!;
    const sparks = thing.get(Particles)!.sparks.length;
    return [thing.x, seconds, ticks, thing.get(ClipPlayer)!.time, sparks, thing.children[0]!.y];
  };
  await run.seconds(0.5);
  const [first] = layer.children;
  const before = state(first!);
  level.paused = true;
  // Added under a node that is already paused; nothing of it may begin, so its whole state stays
  // 0.
  const late = layer.addChild(instantiate(moving));
  await run.seconds(5);
  expect(state(first!)).toEqual(before);
  expect(state(late)).toEqual([0, 0, 0, 0, 0, 0]);
  level.paused = false;
  await run.seconds(0.5);
  // The first had 5 ticks before the pause and gains 5 more, while the late one starts from
  // nothing. The 5 paused seconds count for neither.
  for (const thing of [first!, late]) expect(thing.get(Watch)!.ticks).toBe(thing === late ? 5 : 10);
  expect(state(first!).every((value, i) => value !== before[i])).toBe(true);
});

test('a sequence hands its surplus on and ends exactly', async () => {
  const { run, thing } = start();
  const log: string[] = [];
  const steps = tween(thing);
  // Ten steps of 1.2 frames each. With the rest of a frame passed on they take 12 frames; if each
  // step began on a new frame, they would take 20.
  for (let i = 0; i < 10; i++) steps.by(0.02, { x: 0.1 });
  // The call and the step of no time both belong to the frame in which the last move ends, so y is
  // 7 at frame 12 as well.
  steps.call(() => log.push(`called at ${time.frame}, x ${thing.x.toFixed(6)}`)).to(0, { y: 7 });
  await run.frames(11);
  expect(log).toEqual([]);
  await run.frames(1);
  expect(log).toEqual(['called at 12, x 1.000000']);
  expect(thing.y).toBe(7);
});

test('tweens on one property all run, the last started writes last; relative ones sum up', async () => {
  const { run, thing, plain } = start();
  tween(thing).to(1, { x: 100 });
  const second = tween(thing).to(0.1, { x: -5 });
  tween(thing).by(0.5, { y: 10 }, pop);
  tween(thing).by(0.5, { y: 20 });
  tween(plain).to(0.5, { share: 1, tint: '#ff0000' });
  await run.frames(3);
  // Both tweens write x in this frame; the second started later and writes last, on its way to -5.
  expect(thing.x).toBeLessThan(0);
  let done = false;
  void second.done().then(() => void (done = true));
  await run.frames(57);
  expect(done).toBe(true);
  // The older tween was never ended by the newer one. Once that is over, it has x to itself and
  // arrives at 100.
  expect(thing.x).toBe(100);
  // Relative tweens add their share instead of setting a value, so 10 and 20 make 30 although they
  // run together.
  expect(thing.y).toBeCloseTo(30);
  expect(plain.share).toBe(1);
  expect(plain.tint).toBe('#ff0000');
});

test('what a tween begins with counts at once, and still when its turn comes', async () => {
  const { run, thing } = start();
  tween(thing).to(1, { x: 100 });
  // The inner tween shows the node while it is being made, then the outer `hide` hides it again.
  // It ends up visible because `show` is repeated when the inner tween gets its turn.
  tween(thing)
    .to(0.1, { opacity: 0 })
    .call(() => void tween(thing).show().to(0.1, { opacity: 255 }))
    .hide();
  await run.frames(5);
  let ended = false;
  const second = tween(thing).set({ x: 0 });
  expect(thing.x).toBe(0);
  void second.done().then(() => void (ended = true));
  await run.frames(2);
  expect(ended).toBe(true);
  // The older tween still pulls x towards 100 and writes first. The `set` must therefore count
  // again on this tween's turn, or the way to 10 would start from the older tween's value.
  tween(thing).set({ x: 0 }).to(1, { x: 10 });
  await run.frames(2);
  expect(thing.x).toBeLessThan(1);
  await run.frames(20);
  expect(thing).toMatchObject({ active: true, opacity: 255 });
});

test('what newcomers begin takes as long, whether or not a picture is taken before their first frame', () => {
  class Newcomer extends Component {
    override start() {
      this.after(0.1, () => void (this.node.y = time.frame));
      tween(this.node).to(0.1, { x: 1 });
    }
  }
  // `finishNewcomers` lets `start` run before the frame does. The time of that frame must not be
  // counted differently for it, so both ways are compared frame by frame.
  const ways = [true, false].map(isDrawn => {
    const thing = new Run().show(node('thing', {}, part(Newcomer)));
    return Array.from({ length: 10 }, () => {
      if (isDrawn) finishNewcomers();
      runFrame();
      return [thing.x, thing.y];
    });
  });
  expect(ways[0]).toEqual(ways[1]);
  expect(ways[0]!.at(-1)).toEqual([1, expect.any(Number)]);
});

test('stopping a node’s tweens ends those of its components and their waits, no schedule, no child’s tween', async () => {
  const { run, thing, plain } = start();
  let called = '';
  tween(thing)
    .wait(0.1)
    .call(() => (called += 'tween '));
  tween(plain).to(0.1, { share: 1 });
  plain.after(0.1, () => (called += 'schedule'));
  await run.frames(2);
  // Called after 2 frames, while all three would act after 6. The schedule, kept by the component,
  // is the one that survives.
  thing.stopTweens();
  await run.frames(20);
  expect(called).toBe('schedule');
  expect(plain.share).toBeLessThan(1);
});

test('a step may stop other tweens, its own one, or end the node: nothing of them follows', async () => {
  const { run, thing, plain } = start();
  const log: string[] = [];
  // Calls at frame 3 and would call again at 6, but the stop comes at frame 4, as 0.06 s are 3.6
  // frames.
  tween(thing).forever(t => t.wait(0.05).call(() => log.push('again')));
  tween(plain)
    .wait(0.06)
    .call(() => thing.stopTweens())
    .call(() => log.push('after the stop'));
  // Tied to the node but moving a plain object, this tween is not ended by `stopTweens`: it still
  // destroys the node after 12 frames.
  const last = tween({ n: 0 }, thing).wait(0.2);
  last.call(() => thing.destroy()).call(() => log.push('after the end'));
  await run.frames(20);
  expect(log).toEqual(['again']);
  expect(thing.isValid).toBe(false);
});

test('repeats, jumps and blinks end where they should; an endless step of no time does not hang', async () => {
  const { run, thing } = start();
  // Each round multiplies the scale that the one before left: 1, 2, 4, 8.
  tween(thing).repeat(3, t => t.times(0.1, { scale: 2 }));
  tween(thing).jump(1, { x: 40, y: 0 }, 50, 4);
  // A round that takes no time would never use up the frame, so the loop has to give way by itself
  // for `run.frames` to return.
  tween({ n: 0 }).forever(t => t.call(() => {}));
  await run.frames(7);
  // Four hops in one second last 15 frames each, so frame 7 lies near the top of the first, which
  // is 50 high.
  expect(thing.y).toBeGreaterThan(40);
  await run.frames(53);
  expect(thing.scale).toBe(8);
  expect(thing).toMatchObject({ x: expect.closeTo(40), y: expect.closeTo(0) });
  tween(thing).blink(0.2, 5);
  await run.frames(12);
  expect(thing.active).toBe(true);
});
