/*
 * Checks the life of nodes and components: when their steps run, how errors are contained, and how
 * events, scenes, child order and coordinates behave. Teller writes each of its steps to a shared
 * log, and told reads and empties that log, so each expectation covers only what happened since
 * the last one. Adding and activating take effect at once, while the steps for leaving or being
 * destroyed wait for a frame.
 */
import { expect, test } from 'vitest';
import { bus, Component, instantiate, type Node, type NodeSpec, node, part, stage } from '../../src/engine';
import { Run } from '../run';

/**
 * Adds an event to the engine's own list of types, so that bus.on and bus.emit accept 'hello' with
 * one word. It has no effect at run time.
 */
declare module '../../src/engine/device/bus' {
  interface Events {
    hello: [word: string];
  }
}

const log: string[] = [];
class Teller extends Component {
  word = '';
  tell(step: string) {
    log.push(`${step} ${this.word}`);
  }
  override onLoad() {
    this.tell('load');
  }
  override onEnable() {
    this.tell('enable');
  }
  override start() {
    this.tell('start');
  }
  override update() {
    this.tell('update');
  }
  override onDisable() {
    this.tell('disable');
  }
  override onDestroy() {
    this.tell('destroy');
  }
}
const teller = (word: string, ...inside: Parameters<typeof node>[2][]) =>
  node(word, {}, part(Teller, { word }), ...inside);
/**
 * splice(0) removes all entries while returning them. A call whose result is ignored just clears
 * the log.
 */
const told = () => log.splice(0).join(', ');

test('steps run from the root down: all loads, then all enables, before the adding call returns', async () => {
  const run = new Run();
  const root = run.show(teller('a', teller('b'), teller('c')));
  expect(told()).toBe('load a, load b, load c, enable a, enable b, enable c');
  await run.frames();
  expect(told()).toBe('start a, start b, start c, update a, update b, update c');
  // destroy only marks the node: it is invalid at once but keeps its parent until the next frame,
  // when all disables run before the first destroy.
  root.destroy();
  expect(root.isValid).toBe(false);
  expect(root.parent).not.toBeNull();
  await run.frames();
  expect(told()).toBe('disable a, disable b, disable c, destroy a, destroy b, destroy c');
  expect(root.parent).toBeNull();
});

test('an inactive part loads when it is first shown, and hidden ones get no frames', async () => {
  const run = new Run();
  const root = run.show(node('root', {}, node('late', { active: false }, part(Teller, { word: 'x' }))));
  await run.frames(3);
  expect(told()).toBe('');
  const late = root.child('late')!;
  late.active = true;
  // Setting active loads and enables at once; start waits for the next frame and comes only once,
  // so the second showing adds enable and update alone.
  expect(told()).toBe('load x, enable x');
  await run.frames();
  late.active = false;
  await run.frames();
  late.active = true;
  await run.frames();
  expect(told()).toBe('start x, update x, disable x, enable x, update x');
});

test('moving about, and out and in again within one call, runs no step; staying out does', async () => {
  const run = new Run();
  const root = run.show(node('root', {}, teller('a'), node('other', { x: 100, angle: 90, scaleX: -1 })));
  await run.frames();
  told();
  const a = root.child('a')!;
  const other = root.child('other')!;
  a.removeFromParent();
  root.addChild(a);
  // With stay the node keeps its place in the world under a parent that is turned and mirrored:
  // its point 10 to the right is still 10 to the right, at 385, so its origin remains at 375.
  a.moveTo(other, { stay: true });
  expect(a.toWorld({ x: 10, y: 0 })).toEqual(
    expect.objectContaining({ x: expect.closeTo(385), y: expect.closeTo(667) }),
  );
  await run.frames();
  expect(told()).toBe('update a');
  a.removeFromParent();
  // isLive changes at once, whereas disable comes with a frame. That delay is what lets a node go
  // out and in again without any step.
  expect(a.isLive).toBe(false);
  await run.frames(2);
  expect(told()).toBe('disable a');
  root.addChild(a);
  // No second load: the component was only disabled, never destroyed.
  expect(told()).toBe('enable a');
});

test('an error is reported with its place, and the rest of the frame runs on', async () => {
  const run = new Run();
  class Bad extends Component {
    override update() {
      throw new Error('no');
    }
  }
  // Bad stands before Teller on the same node, so its throw would keep Teller from updating if the
  // error were not caught for each component.
  run.show(node('bad', {}, part(Bad), part(Teller, { word: 'good' })));
  await run.frames();
  expect(run.takeErrors().map(e => e.where)).toEqual(['root/Canvas/bad (Bad).update']);
  expect(told()).toContain('update good');
});

test('an event reaches the rest when one listener fails, and nobody who has ended', async () => {
  const run = new Run();
  const root = run.show(node('root', {}, teller('a'), teller('b')));
  // Drops the load and enable entries, which the last expectation does not want.
  told();
  const [a, b] = root.children.map(child => child.get(Teller)!) as [Teller, Teller];
  const fail = () => {
    throw new Error('no');
  };
  // Registered ahead of the others, so that its error comes before they have heard anything. Its
  // owner a gives the report its place.
  bus.on('hello', fail, a);
  for (const each of [a, b]) bus.on('hello', each.tell, each);
  bus.emit('hello', 'hears');
  expect(run.takeErrors().map(e => e.where)).toEqual(['root/Canvas/root/a (Teller), event "hello"']);
  a.node.destroy();
  // No frame has passed since destroy, yet a must already be deaf to events: being invalid is
  // enough.
  bus.emit('hello', 'still hears');
  expect(told()).toBe('hears a, hears b, still hears b');
});

test('a scene change destroys the old scene before the new one loads', async () => {
  const run = new Run();
  const { Prefab, resources } = await import('../../src/engine');
  resources.shelve('scene', { find: name => async () => new Prefab(teller(name)) });
  for (const name of ['one', 'two']) {
    // Not awaited, since the change of scene goes on during the frames run next.
    void stage.load(name);
    await run.frames(3);
  }
  expect(told()).toMatch(/disable one, destroy one, load two/);
  // Looking up 'Canvas' finds the root node of the scene, whatever its own name is.
  expect(stage.find('Canvas')?.name).toBe('two');
  expect(stage.sceneName).toBe('two');
  // Starting another Run is itself the step under test: it must clear the scene name left by the
  // one before.
  new Run();
  expect(stage.sceneName, 'a new run begins without a scene').toBe('');
});

test('order: z-order beats the place in the child list, which it never changes', () => {
  const root = instantiate(node('root', {}, node('a'), node('b'), node('c')));
  const names = (all: readonly Node[]) => all.map(n => n.name).join('');
  root.child('a')!.zIndex = 1;
  root.child('c')!.zIndex = -1;
  // Lowest zIndex first: c with -1, b with 0, a with 1.
  expect(names(root.drawn)).toBe('cba');
  expect(names(root.children)).toBe('abc');
  // An index beyond either end is brought back into range: 200 puts a last and -10 puts it first.
  root.child('a')!.index = 200;
  expect(names(root.children)).toBe('bca');
  root.child('a')!.index = -10;
  expect(names(root.children)).toBe('abc');
});

test('boxes take in active children; points convert through mirrors and turns', () => {
  const root = instantiate(
    node('root', { x: 100, width: 10, height: 10 }, node('arm', { x: 50, width: 20, height: 4, anchorX: 0 })),
  );
  // The root spans 95 to 105 around its centre. The arm starts at 100 + 50, as its anchor is its
  // left edge, and ends at 170, so both together are 75 wide.
  expect(root.worldBox()).toEqual({ x: 95, y: -5, width: 75, height: 10 });
  root.child('arm')!.active = false;
  expect(root.worldBox()).toEqual({ x: 95, y: -5, width: 10, height: 10 });
  root.angle = 30;
  root.scaleX = -2;
  const p = root.child('arm')!.toWorld({ x: 3, y: 4 });
  // There and back again must give the same point, although the root is turned by 30 degrees,
  // mirrored and stretched.
  expect(root.child('arm')!.fromWorld(p)).toEqual({ x: expect.closeTo(3), y: expect.closeTo(4) });
});

test('a field names one thing of its scene', () => {
  class Holder extends Component {
    thing!: Node;
  }
  const thing = node('thing');
  // The field points to a description of a node, which instantiate swaps for the living node made
  // from it. That needs exactly one such node in the tree: two would be ambiguous, none would
  // leave nothing to point to.
  const make = (...things: NodeSpec[]) => instantiate(node('root', {}, part(Holder, { thing }), ...things));
  expect(make(thing).get(Holder)!.thing.name).toBe('thing');
  expect(() => make(thing, thing)).toThrow('root (Holder).thing: stands in the scene more than once');
  expect(() => make()).toThrow('root (Holder).thing: is no part of this scene');
});
