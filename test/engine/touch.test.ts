/*
 * Presses, moves and lifts fingers over small trees of nodes and checks which node takes a touch,
 * who else hears it and how it ends when nodes are hidden, destroyed or blocked meanwhile. `down`,
 * `move` and `up` only put input in line; handlers run when `run.frames` serves it, so a test can
 * give a whole stroke before the first one is called. `listen` writes every phase that a node
 * hears into `log`, which is compared in order.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  Button,
  Component,
  call,
  device,
  fingers,
  InputBlocker,
  Mask,
  type Node,
  node,
  part,
  type Touch,
} from '../../src/engine';
import { Run } from '../run';

let log: string[] = [];
let run: Run;
beforeEach(() => {
  log = [];
  run = new Run();
});
const listen = (thing: Node) => {
  for (const phase of ['start', 'move', 'end', 'cancel'] as const) {
    // Handlers of one node run in the order in which they were added, so it matters whether a test
    // adds its own before or after this.
    thing.on(phase, touch => log.push(`${thing.name} ${phase}`) && void touch);
  }
};
const square = { width: 100, height: 100 };
/**
 * Positions are given relative to the point where a node at x 0, y 0 is shown.
 */
const finger = (id: number, x: number, y: number) => ({ id, at: { x: 375 + x, y: 667 + y } });
const down = (id: number, x: number, y: number) => fingers.down(id, finger(id, x, y).at);
const move = (id: number, x: number, y: number) => fingers.move(id, finger(id, x, y).at);
const up = (id: number, x: number, y: number) => fingers.up(id, finger(id, x, y).at);

test('the front-most takes the touch and keeps it; its ancestors hear it; lifting outside is a cancel', async () => {
  const root = run.show(node('root', {}, node('back', square), node('front', square, node('inner', square))));
  for (const name of ['back', 'front']) listen(root.child(name)!);
  listen(root);
  down(1, 0, 0);
  move(1, 300, 0);
  up(1, 300, 0);
  await run.frames();
  // The move to 300 is far outside the square, but the touch stays with the node where it began
  // and `back` hears nothing.
  expect(log).toEqual(['front start', 'root start', 'front move', 'root move', 'front cancel', 'root cancel']);
});

test('a node that lets touches through shares them with the next beneath that is not its ancestor', async () => {
  const root = run.show(
    node('root', square, node('back', square), node('glass', { ...square, touchesGoThrough: true })),
  );
  listen(root);
  for (const child of root.children) listen(child);
  down(1, 0, 0);
  await run.frames();
  // The root is an ancestor of both nodes and has a size of its own, yet it hears the touch once.
  expect(log).toEqual(['glass start', 'root start', 'back start']);
});

test('what lies behind gets a whole stroke when the node in front lets it through', async () => {
  const back = node('back', square);
  const blocker = node('blocker', square, part(InputBlocker));
  const root = run.show(node('root', {}, back, blocker, node('glass', { ...square, touchesGoThrough: true })));
  for (const each of [root, ...root.children]) listen(each);
  const path: number[] = [];
  for (const phase of ['start', 'move'] as const)
    root.child('back')!.on(phase, ({ point }) => path.push(point.x - 375));
  // True at the second move, 375 + 20 = 395. The test's `listen` was added before, so that move is
  // still logged for the blocker.
  root.child('blocker')!.on('move', touch => touch.point.x > 390 && touch.letThrough());
  down(1, 0, 0);
  for (const x of [10, 20, 30]) move(1, x, 0);
  up(1, 30, 0);
  await run.frames();
  // `back` is given the start late but at the place where the finger went down, 0, then the move
  // to 20. The move to 10 was the blocker's and is not repeated.
  expect(path).toEqual([0, 20, 30]);
  expect(log.filter(event => event.startsWith('blocker'))).toEqual(['blocker start', 'blocker move', 'blocker move']);
  // The root hears the stroke through `glass` all along, and `back` joining in must not double it.
  expect(log.filter(event => event.startsWith('root'))).toEqual([
    'root start',
    ...Array(3).fill('root move'),
    'root end',
  ]);
  expect(log.at(-1)).toBe('back end');
});

test('what has shrunk to nothing is not in the way', async () => {
  const root = run.show(node('root', {}, node('back', square), node('gone', { ...square, scale: 0 })));
  for (const child of root.children) listen(child);
  down(1, 0, 0);
  await run.frames();
  expect(log).toEqual(['back start']);
});

test('hidden while held: one cancel in the next frame; destroyed: nothing more', async () => {
  const root = run.show(node('root', {}, node('a', { ...square, x: -100 }), node('b', { ...square, x: 100 })));
  const [a, b] = root.children as [Node, Node];
  listen(a);
  listen(b);
  down(1, -100, 0);
  down(2, 100, 0);
  await run.frames();
  a.active = false;
  b.destroy();
  // Neither hiding nor destroying calls a handler on the spot; the cancel waits for the next
  // frame.
  expect(log).toEqual(['a start', 'b start']);
  move(1, -90, 0);
  move(2, 90, 0);
  await run.frames();
  // The touch was over with the cancel, so lifting the finger adds no second ending.
  up(1, -90, 0);
  await run.frames();
  expect(log).toEqual(['a start', 'b start', 'a cancel']);
});

test('lifted in the very frame in which it was hidden: the cancel still comes one frame later', async () => {
  const thing = run.show(node('thing', square));
  listen(thing);
  // Hides the node in the first move. The second move and the lift are in the same frame and find
  // it hidden, so neither is heard.
  thing.on('move', () => void (thing.active = false));
  down(1, 0, 0);
  move(1, 5, 0);
  move(1, 9, 0);
  up(1, 9, 0);
  await run.frames();
  expect(log).toEqual(['thing start', 'thing move']);
  await run.frames(2);
  expect(log).toEqual(['thing start', 'thing move', 'thing cancel']);
});

test('an event goes up the way that its node hung, also when a handler takes the node out or destroys it', async () => {
  const root = run.show(node('root', {}, node('a', { ...square, x: -100 }), node('b', { ...square, x: 100 })));
  const [a, b] = root.children as [Node, Node];
  // Added before `listen`, so the node is already out of the tree when its own log entry is
  // written and the event goes on to the root.
  a.on('start', () => a.removeFromParent());
  b.on('start', () => b.destroy());
  for (const each of [a, b, root]) listen(each);
  down(1, -100, 0);
  down(2, 100, 0);
  await run.frames();
  // `a` was only taken out and still hears its event. `b` was destroyed, so its remaining handlers
  // are silent, but the root hears both.
  expect(log).toEqual(['a start', 'root start', 'root start']);
});

test('a destroyed component no longer hears a node that outlives it', async () => {
  const root = run.show(node('root', square, node('level')));
  const script = root.child('level')!.addComponent(class extends Component {});
  // The third argument makes `script` the owner of the handler, which ends with it although the
  // root lives on.
  root.on('start', () => void log.push('heard'), script);
  await run.tap(root);
  script.node.destroy();
  await run.frames();
  await run.tap(root);
  expect(log).toEqual(['heard']);
});

test('going to the background cancels what is held', async () => {
  listen(run.show(node('thing', square)));
  down(1, 0, 0);
  await run.frames();
  device.hidden.send();
  await run.frames();
  expect(log).toEqual(['thing start', 'thing cancel']);
});

test('masks cut where a touch may begin; blockers hold touches back; invisible nodes still take them', async () => {
  const root = run.show(
    node(
      'root',
      {},
      node('window', { ...square }, part(Mask), node('wide', { width: 500, height: 100, opacity: 0 })),
      node('cover', { ...square, y: 200 }, part(InputBlocker)),
    ),
  );
  listen(root);
  const wide = root.find('window/wide')!;
  listen(wide);
  down(1, 200, 0);
  down(2, 0, 0);
  down(3, 0, 200);
  await run.frames();
  // Finger 1 is on `wide` but outside the window's mask, finger 3 is held by the cover. Finger 2
  // is taken even though the opacity is 0.
  expect(log).toEqual(['wide start', 'root start']);
});

test('a blocker keeps a touch that began on it, switched off or not; one that comes later lets it go on', async () => {
  const root = run.show(
    node('root', {}, node('cover', square, part(InputBlocker)), node('thing', { ...square, y: 200 })),
  );
  const [cover, thing] = root.children as [Node, Node];
  for (const each of [root, cover, thing]) listen(each);
  down(1, 0, 0);
  down(2, 0, 200);
  await run.frames();
  // Whether the root hears a touch is settled when it begins. Changing both blockers in the middle
  // leaves the ends going the same ways as the starts.
  cover.get(InputBlocker)!.enabled = false;
  thing.addComponent(InputBlocker);
  up(1, 0, 0);
  up(2, 0, 200);
  await run.frames();
  expect(log).toEqual(['cover start', 'thing start', 'root start', 'cover end', 'thing end', 'root end']);
});

test('a button calls the component above it by name; switched off it takes the touch and stays silent', async () => {
  class Screen extends Component {
    onTap(touch: Touch, text: string) {
      log.push(`${touch.node.name} ${text}`);
    }
  }
  const press = part(Button, { calls: [call(Screen, 'onTap', 'five')] });
  const root = run.show(node('root', {}, part(Screen), node('back', square), node('button', square, press)));
  listen(root.child('back')!);
  const button = root.child('button')!;
  await run.tap(button);
  button.get(Button)!.enabled = false;
  await run.tap(button);
  // The second tap adds nothing, not even `back start`: a button that is switched off still covers
  // what is behind it.
  expect(log).toEqual(['button five']);
});

test('a button that grows comes back to its size, however fast it is pressed', async () => {
  const button = run.show(node('button', square, part(Button, { grow: 1.2 })));
  // Each press comes 2 frames after a lift, before the button has shrunk back. If it took the size
  // it has then as its own, it would end larger with every press.
  for (let i = 0; i < 4; i++) {
    down(i, 0, 0);
    await run.frames(4);
    up(i, 0, 0);
    await run.frames(2);
  }
  expect(button.scale).toBeGreaterThan(1);
  await run.frames(6);
  expect(button.scale).toBe(1);
});

test('several fingers each hold their own node, and an event tells all that are down', async () => {
  const root = run.show(node('root', {}, node('a', { ...square, x: -100 }), node('b', { ...square, x: 100 })));
  const seen: string[] = [];
  for (const child of root.children) child.on('end', t => seen.push(`${t.node.name}${t.id} of ${t.fingers.length}`));
  down(1, -100, 0);
  down(2, 100, 0);
  up(1, -100, 0);
  up(2, 100, 0);
  await run.frames();
  // The finger being lifted still counts in its own event: 2 for the first, then 1, although both
  // had been lifted before the frame ran.
  expect(seen).toEqual(['a1 of 2', 'b2 of 1']);
});
