/*
 * Checks what a copied node takes over from the living one and what it must build for itself, and
 * how a NodePool keeps nodes for later use. The tests change a shown node after its creation, copy
 * it, and compare the twin with the original. References inside the copied tree must lead to the
 * twin's own nodes, while those to the outside stay shared.
 */
import { expect, test } from 'vitest';
import {
  Button,
  Component,
  copy,
  type Node,
  NodePool,
  node,
  ProgressBar,
  part,
  pic,
  picture,
  RichText,
  Shape,
  Skeletal,
  Sprite,
  skeletal,
  tween,
} from '../../src/engine';
import { Run } from '../run';

/**
 * homes records a value in onLoad, which shows whether a twin loads for itself: one entry means it
 * loaded once and inherited nothing.
 */
class Script extends Component {
  mark!: Node;
  outside: Node | null = null;
  lives = 3;
  state = 'fresh';
  private homes: number[] = [];
  override onLoad() {
    this.homes.push(this.mark.x);
  }
  get seen() {
    return this.homes;
  }
}

test('a copy of a live node has its values of this moment and points into itself', async () => {
  const run = new Run();
  const mark = picture('mark', 'crown', { x: 5 });
  const outside = node('outside');
  // lives is named here and state is not. That decides what a copy carries over: the twin gets the
  // current 1 for lives, but state falls back to 'fresh' from the class.
  const script = part(Script, { mark, outside, lives: 3 });
  const root = run.show(node('root', {}, outside, node('thing', { x: 1 }, script, part(Shape, {}), mark)));
  const thing = root.child('thing')!;
  const old = thing.get(Script)!;
  Object.assign(old, { lives: 1, state: 'worn' });
  Object.assign(thing.get(Shape)!, { fill: { from: '#ff0000', to: '#00ff00' } });
  old.mark.get(Sprite)!.picture = pic('guitar');
  Object.assign(thing, { angle: 30, zIndex: 4, bs: 'y', active: false });
  old.mark.on('start', () => {});

  const twin = copy(thing);
  expect(twin).toMatchObject({ name: 'thing', x: 1, angle: 30, zIndex: 4, bs: 'y', active: false, parent: null });
  expect(twin.id).not.toBe(thing.id);
  // The twin was copied inactive, so it has to be added and switched on before its onLoad can run
  // and fill seen.
  Object.assign(root.addChild(twin), { active: true });
  const script2 = twin.get(Script)!;
  expect(script2.mark).toBe(twin.child('mark'));
  expect(script2.outside).toBe(old.outside);
  expect(script2.mark.get(Sprite)!.picture).toBe(pic('guitar'));
  expect(script2).toMatchObject({ lives: 1, state: 'fresh', seen: [5] });
  expect(twin.get(Shape)!.fill).toEqual({ from: '#ff0000', to: '#00ff00' });
  // Equal but separate: with a shared fill object, a change to one shape would show in the other.
  expect(twin.get(Shape)!.fill).not.toBe(thing.get(Shape)!.fill);
});

test('what components have made or keep for themselves is made anew', async () => {
  const run = new Run();
  const bar = node('bar', { width: 100 });
  const figure = skeletal('figure', new Skeletal([node('arm')], {}));
  const words = node('words', {}, part(RichText, { text: '<color=#ff0000>a</color>b' }));
  const root = run.show(node('root', {}, part(ProgressBar, { bar }), part(Button), bar, figure, words));
  root.get(ProgressBar)!.progress = 0.5;
  root.get(Button)!.onClick(() => {});
  await run.frames();
  const twin = root.parent!.addChild(copy(root));
  await run.frames();
  twin.get(ProgressBar)!.progress = 1;
  // The bar was at half its width when copied. At full progress the twin must reach 100, and not
  // take the halved 50 for its full length.
  expect(twin.child('bar')!.width).toBe(100);
  // The arm and the two pieces of rich text are made by their components. If copy took them along
  // as well, the twin would have them twice.
  expect(twin.child('figure')!.children.length).toBe(1);
  expect(twin.child('words')!.children.length).toBe(2);
  expect(twin.get(Button)).toMatchObject({ listeners: [] });
});

test('a pool is a stack; what goes in leaves its parent, its tweens and its schedules', async () => {
  const run = new Run();
  const root = run.show(node('root', {}, node('a', {}, part(Component)), node('b')));
  const [a, b] = root.children as [Node, Node];
  let called = false;
  a.get(0)!.after(0.1, () => void (called = true));
  tween(a).to(0.1, { x: 100 });
  const pool = new NodePool();
  pool.put(a);
  pool.put(b);
  // Putting the same node in again changes nothing, so the size is 2 and b comes out only once.
  pool.put(b);
  expect(root.children).toHaveLength(0);
  expect(pool.size).toBe(2);
  expect(pool.take()).toBe(b);
  expect(pool.take()).toBe(a);
  expect(pool.take()).toBeNull();
  root.addChild(a);
  // Ten frames are longer than the 0.1 seconds of the tween and the schedule, so either would have
  // shown if put had left it running.
  await run.frames(10);
  expect(a.x).toBe(0);
  expect(called).toBe(false);
  pool.put(a);
  // clear destroys the nodes it still holds; a is no longer valid afterwards and must not be used.
  pool.clear();
  expect(pool.size).toBe(0);
  expect(a.isValid).toBe(false);
});
