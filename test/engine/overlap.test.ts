/*
 * Runs the overlap system on small scenes and reads back what one shared log was told. Ear writes
 * each event as own name, sign, other name: plus for enter, equals for stay, minus for exit. A
 * test changes a node, lets frames pass and compares the text. Reading through told() also empties
 * the log, so an expectation covers just what came since the last read.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  Component,
  type Node,
  node,
  OverlapBox,
  OverlapCircle,
  OverlapPolygon,
  type OverlapShape,
  overlap,
  part,
} from '../../src/engine';
import { Run } from '../run';

let log: string[] = [];
const told = () => log.splice(0).join(', ');
class Ear extends Component {
  onCollisionEnter(other: OverlapShape, own: OverlapShape) {
    log.push(`${own.node.name}+${other.node.name}`);
  }
  onCollisionStay(other: OverlapShape, own: OverlapShape) {
    log.push(`${own.node.name}=${other.node.name}`);
  }
  onCollisionExit(other: OverlapShape, own: OverlapShape) {
    log.push(`${own.node.name}-${other.node.name}`);
  }
}

let run: Run;
beforeEach(() => {
  run = new Run();
  log = [];
});
const square = (name: string, x: number, more: object = {}) =>
  node(name, { x, width: 100, height: 100, ...more }, part(Ear), part(OverlapBox));

test('off at first; on, a pair enters, stays and exits; both sides hear (other, own)', async () => {
  // Touching edges count as overlap: squares 100 wide share an edge at a distance of 100, while
  // 101 leaves a gap of 1 and ends the pair.
  const root = run.show(node('root', {}, square('a', 0), square('b', 100)));
  await run.frames();
  expect(overlap.on).toBe(false);
  expect(told()).toBe('');
  overlap.on = true;
  await run.frames();
  expect(told()).toBe('a+b, b+a');
  await run.frames();
  expect(told()).toBe('a=b, b=a');
  root.child('b')!.x = 101;
  await run.frames(2);
  expect(told()).toBe('a-b, b-a');
  root.child('b')!.x = 50;
  await run.frames();
  // Switching off forgets the pairs, so the same two squares enter again afterwards instead of
  // staying. The log is emptied right after the switch.
  overlap.on = false;
  told();
  await run.frames();
  overlap.on = true;
  await run.frames();
  expect(told()).toBe('a+b, b+a');
});

test('who is hidden, switched off or destroyed gives the other an exit in the next frame', async () => {
  const ends: ((node: Node) => void)[] = [
    b => void (b.active = false),
    b => void (b.get(OverlapBox)!.enabled = false),
    b => b.destroy(),
  ];
  for (const end of ends) {
    const root = run.show(node('root', {}, square('a', 0), square('b', 0)));
    overlap.on = true;
    await run.frames();
    end(root.child('b')!);
    told();
    // Two frames show that the exit comes once, and that the one that has gone hears nothing.
    await run.frames(2);
    expect(told()).toBe('a-b');
    root.destroy();
    await run.frames();
    told();
  }
});

test('pairs report in the order of loading; both hear it, later pairs of one that has gone are dropped', async () => {
  const root = run.show(node('root', {}, square('a', 0), square('b', 0), square('c', 0)));
  overlap.on = true;
  const ear = root.child('a')!.get(Ear)!;
  // Set on this one instance, it hides the class method, so a logs other words than a+b. The pair
  // a and c comes after a has gone and is dropped for both.
  ear.onCollisionEnter = (_other, own) => {
    log.push('hides itself');
    own.node.active = false;
  };
  await run.frames();
  expect(told()).toBe('hides itself, b+a, b+c, c+b');
  await run.frames();
  expect(told()).toBe('b-a, b=c, c=b');
});

test('shapes follow place, angle and scale; concave polygons have room inside; groups can ignore each other', async () => {
  const corner = [
    [0, 0],
    [100, 0],
    [100, 20],
    [20, 20],
    [20, 100],
    [0, 100],
  ].map(([x, y]) => ({ x: x!, y: y! }));
  const root = run.show(
    node('root', {},
      node('corner', {}, part(Ear), part(OverlapPolygon, { points: corner })),
      node('ball', { x: 60, y: 60 }, part(OverlapCircle, { radius: 39 })),
      node('stick', { x: 250, width: 200, height: 10, group: 'wood' }, part(OverlapBox)),
    ),
  ); // biome-ignore format: a drawing
  overlap.on = true;
  await run.frames();
  expect(told()).toBe('');
  // The inner edges of both arms are 40 away from the ball's centre at (60, 60). A radius of 39
  // misses them, and this scale makes it 40, which touches.
  root.child('ball')!.scale = 40 / 39;
  await run.frames();
  expect(told()).toBe('corner+ball');
  root.child('ball')!.active = false;
  await run.frames();
  told();
  const stick = root.child('stick')!;
  // The stick now reaches from 90 to 290 and meets the arm that ends at 100. Turned upright it
  // covers just 185 to 195.
  stick.x = 190;
  await run.frames();
  expect(told()).toBe('corner+stick');
  stick.angle = 90;
  await run.frames();
  expect(told()).toBe('corner-stick');
  root.child('corner')!.get(OverlapPolygon)!.ignores = ['wood'];
  stick.angle = 0;
  await run.frames();
  expect(told()).toBe('');
});
