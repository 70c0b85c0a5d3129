/*
 * Plays small scenes through the physics engine and compares places, speeds and contact events
 * with numbers worked out by hand. Builders make balls, blocks and drawn lines, start() shows them
 * with physics switched on, and a test then steps frames and reads the nodes. Many expected
 * heights are half sizes added up, such as 10 for half a lift and 16 for half a crate. Ear keeps
 * what its body was told, as a sign and the tag of the other collider.
 */
import { expect, test } from 'vitest';
import {
  Component,
  copy,
  type Node,
  NodePool,
  node,
  type PartSpec,
  type Place,
  part,
  smooth,
  tween,
} from '../../src/engine';
import {
  Body,
  BoxCollider,
  CircleCollider,
  type Collider,
  type Contact,
  castRay,
  Hinge,
  PolygonCollider,
  physics,
  StrokeCollider,
} from '../../src/engine/physics';
import watched, { Jar } from '../../tools/watch/scenes/physics';
import { Run } from '../run';

/** Writes down what its body touches. */
class Ear extends Component {
  heard: string[] = [];
  /**
   * Needs a Body on the same node and throws without one. Switching reports on here spares the
   * scenes from setting it for a body with an Ear.
   */
  override onLoad() {
    this.node.get(Body)!.reports = true;
  }
  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    this.heard.push(`+${other.tag}`);
  }
  onEndContact(_contact: Contact, _own: Collider, other: Collider) {
    this.heard.push(`-${other.tag}`);
  }
}

const ball = (place: Place, tag = 1, ...more: PartSpec[]) =>
  node('ball', place, part(Body), part(CircleCollider, { radius: 16, tag }), ...more);
/**
 * The box collider gets no size of its own here, so it takes that of the node.
 */
const block = (place: Place, tag = 0, ...more: PartSpec[]) =>
  node('block', place, part(Body, { kind: 'static' }), part(BoxCollider, { tag }), ...more);
const line = (points: [number, number][], kind: 'static' | 'dynamic' = 'static') =>
  node('line', {}, part(Body, { kind }), part(StrokeCollider, { points: points.map(([x, y]) => ({ x, y })) }));

/**
 * The nodes come back in the order in which the scene lists them, which is how the tests pick them
 * out.
 */
function start(...scene: Parameters<typeof node>[2][]) {
  const run = new Run();
  physics.on = true;
  const root = run.show(node('scene', {}, ...scene));
  return { run, root, all: root.children as Node[] };
}
const ear = (of: Node) => of.get(Ear)!.heard;

test('a ball falls by the numbers and comes to rest on a drawn line, in any parent', async () => {
  const { run, root } = start(
    node('turned', { angle: 90, scaleX: -2, scaleY: 2, x: 50 }, ball({ x: -100 })),
    line([
      [-100, 0],
      [0, 0],
      [100, 0],
    ]),
  );
  const falling = root.child('turned')!.child('ball')!;
  const place = () => root.fromWorld(falling.toWorld());
  // The parent scales (-100, 0) to (200, 0), turns it by 90 degrees to (0, 200) and moves it by
  // 50.
  expect(place()).toEqual({ x: expect.closeTo(50), y: expect.closeTo(200) });
  await run.frames(30);
  // Speed grows before the place moves, so n steps fall g * n * (n + 1) / 2 / 3600 and not g * t *
  // t / 2. With g = 320 and 30 steps that is about 41.3.
  expect(200 - place().y).toBeCloseTo((320 * 30 * 31) / 2 / 3600, 1);
  await run.seconds(3);
  // it has grown with its parent
  expect(place().y).toBeCloseTo(4 + 32, 0);
  expect(place().x).toBeCloseTo(50, 1);
});

test('a fast ball stops at a thin line, and two drawn lines stop each other', async () => {
  // At 1000 a second the ball moves almost 17 in one frame, more than its diameter of 12, so it
  // could land beyond the middle of a line. The line of a single point is a dot in the way of the
  // second ball.
  const fast = (x: number) =>
    node('ball', { x, y: 300 }, part(Body, { velocity: { x: 0, y: -1000 } }), part(CircleCollider, { radius: 6 }));
  const { run, all } = start(
    fast(0),
    fast(50),
    line([
      [-100, 0],
      [100, 0],
    ]),
    line(
      [
        [-60, 100],
        [60, 100],
      ],
      'dynamic',
    ),
    line([[50, 200]]),
  );
  await run.seconds(2);
  const [first, second, , falling] = all;
  // Both lines reach 4 to either side, so their middles rest 8 apart. The points were drawn at
  // 100, which puts the node at 8 - 100 = -92.
  expect(falling!.y).toBeCloseTo(-92, 0);
  expect(first!.y).toBeGreaterThan(0);
  expect(second!.y).toBeGreaterThan(0);
});

test('a drawn loop hangs on a peg and carries what lies in it', async () => {
  const loop: [number, number][] = [
    [0, 40],
    [-80, -60],
    [0, -90],
    [80, -60],
    [0, 40],
  ];
  const peg = node('peg', {}, part(Body, { kind: 'static' }), part(CircleCollider, { radius: 10 }));
  const { run, all } = start(peg, line(loop, 'dynamic'), ball({ y: -60 }));
  await run.seconds(3);
  const [, hanging, held] = all as [Node, Node, Node];
  // At -40 the top of the loop would have sunk to the middle of the peg.
  expect(hanging.y).toBeGreaterThan(-40);
  // Ball and stroke need 16 + 4 = 20 between the ball's centre and the sloping sides, which puts
  // it about 21 above the lowest point at -90. The precision of -1 allows a difference of 5.
  expect(held.y - hanging.y).toBeCloseTo(-70, -1);
});

test('a see-saw turns on its hinge, and the hinge goes along with the scene', async () => {
  const plank = node('plank', { width: 300, height: 20 }, part(Body), part(BoxCollider), part(Hinge));
  const { run, root, all } = start(plank, ball({ x: 120, y: 60 }));
  await run.seconds(1);
  expect(all[0]!.angle).toBeLessThan(-10);
  expect(Math.hypot(all[0]!.x, all[0]!.y)).toBeLessThan(1);
  // The plank's place is read within the scene, so it stays near 0 only if the hinge has moved by
  // the same 200.
  root.x += 200;
  await run.seconds(1);
  expect(Math.hypot(all[0]!.x, all[0]!.y)).toBeLessThan(1);
  all[0]!.removeFromParent();
  // Nothing is compared here: the frames must run without throwing once the hinge has lost its
  // node.
  await run.frames(2);
});

test('a lift carries what stands on it; a static body that goes away lets it fall', async () => {
  const { run, all } = start(
    node('crate', { y: 26, width: 32, height: 32 }, part(Body), part(BoxCollider)),
    block({ width: 100, height: 20 }),
  );
  const [on, lift] = all as [Node, Node];
  lift.get(Body)!.kind = 'kinematic';
  await run.seconds(2);
  tween(lift).by(2, { x: 30, y: 120 }, smooth);
  await run.seconds(3);
  // The crate starts at 26 above the lift, half of 20 plus half of 32, and ends at 120 + 26 = 146
  // if it neither slips nor lifts off.
  expect(on).toMatchObject({ x: expect.closeTo(30, 0), y: expect.closeTo(146, 0) });
  lift.get(Body)!.kind = 'static';
  await run.seconds(2);
  lift.x = 500;
  await run.seconds(1);
  expect(on.y).toBeLessThan(50);
});

test('pushes, masses and speeds have their numbers', async () => {
  const { run, all } = start(ball({}), ball({ x: -100 }));
  const [pushed, balloon] = all.map(each => each.get(Body)!) as [Body, Body];
  // A length of 32 counts as 1, so a radius of 16 is 0.5 and the area 0.785, at a density of 1.
  expect(pushed.mass).toBeCloseTo(0.785, 3);
  pushed.push({ x: 300, y: 0 });
  // The push is divided by the mass: 300 / 0.785 = 382.
  expect(pushed.velocity.x).toBeCloseTo(382, 0);
  pushed.spin = 90;
  balloon.gravityScale = -1;
  await run.frames(60);
  expect(pushed.node.angle).toBeCloseTo(90);
  // Gravity turned round lifts it by the sum for falling: 320 * 60 * 61 / 2 / 3600 = 162.7.
  expect(balloon.node.y).toBeCloseTo(162.7, 0);
  // writing its place keeps its velocity; hiding it does not
  pushed.node.position = { x: 0, y: 900 };
  await run.frames(1);
  // After 61 steps of 320 / 60 the fall has reached 325.3 a second, which is 5.4 in this last
  // frame.
  expect(pushed.velocity).toEqual({ x: expect.closeTo(382, 0), y: expect.closeTo(-325.3, 0) });
  expect(pushed.node.y).toBeCloseTo(900 - 5.4, 0);
  pushed.node.active = false;
  await run.frames(5);
  pushed.node.active = true;
  // Read before the next frame, since one step of gravity would already change it.
  expect(pushed.velocity).toEqual({ x: 0, y: 0 });
});

test('a waiting body sets off with the speed it was given, and a copy of it is a body of its own', async () => {
  const { run, root, all } = start(ball({}));
  const shot = all[0]!.get(Body)!;
  shot.kind = 'static';
  shot.velocity = { x: 200, y: 0 };
  await run.seconds(1);
  expect(shot.node.position).toEqual({ x: 0, y: 0 });
  // Copied while the body is still static; both become dynamic in one statement, so they set off
  // in the same frame.
  const twin = root.addChild(copy(shot.node));
  twin.y = 500;
  twin.get(Body)!.kind = shot.kind = 'dynamic';
  await run.seconds(1);
  expect(shot.node.x).toBeCloseTo(200);
  expect(twin.y).toBeCloseTo(500 - 162.7, 0);
  expect(twin.get(Body)!.mass).toBeCloseTo(shot.mass);
});

test('while it is off, nothing moves or reports', async () => {
  const { run, all } = start(ball({ y: 20 }, 1, part(Ear)), block({ width: 50, height: 10 }));
  physics.on = false;
  await run.seconds(1);
  expect(all[0]!.y).toBe(20);
  expect(ear(all[0]!)).toEqual([]);
  physics.on = true;
  await run.seconds(1);
  // The ball starts 1 too deep: 5 for half the block and 16 for its radius make 21. Switched off,
  // it stays at exactly 20 and isn't pushed out.
  expect(all[0]!.y).toBeCloseTo(21, 0);
  expect(ear(all[0]!)).toEqual(['+0']);
});

test('a belt carries what has come to rest on it, at its speed', async () => {
  let runs = false;
  class Belt extends Component {
    onPreSolve(contact: Contact) {
      // Nothing sets the speed back to 0 when runs turns false, so the stop at the end relies on
      // it not outlasting the step that it was set for.
      if (runs) contact.tangentSpeed = 150;
    }
  }
  const { run, all } = start(
    node('box', { y: 30, width: 40, height: 40 }, part(Body), part(BoxCollider)),
    node(
      'belt',
      { width: 2000, height: 20 },
      part(Body, { kind: 'static', reports: true }),
      part(BoxCollider),
      part(Belt),
    ),
  );
  await run.seconds(2);
  expect(all[0]!.x).toBeCloseTo(0);
  runs = true;
  await run.seconds(3);
  expect(all[0]!.get(Body)!.velocity.x).toBeCloseTo(150, 0);
  runs = false;
  await run.seconds(3);
  expect(all[0]!.get(Body)!.velocity.x).toBeCloseTo(0, 0);
});

test('both sides hear a contact when the first of them ends itself; later contacts are dropped', async () => {
  class Shy extends Ear {
    how: 'hide' | 'destroy' = 'hide';
    override onBeginContact(contact: Contact, own: Collider, other: Collider) {
      // The contact is written down first, because the next line ends the node in the middle of
      // the event.
      super.onBeginContact(contact, own, other);
      if (this.how === 'hide') this.node.active = false;
      else this.node.destroy();
    }
  }
  for (const how of ['hide', 'destroy'] as const) {
    // The balls overlap by 2 and the small box lies within both, so three contacts are due at
    // once. The one between the balls ends both of them, which leaves none for the box.
    const { run, all } = start(
      ball({ y: 15 }, 1, part(Shy, { how })),
      ball({ y: -15 }, 2, part(Shy, { how })),
      node('late', {}, part(Body, { kind: 'static' }), part(BoxCollider, { tag: 3, width: 5, height: 5 }), part(Ear)),
    );
    // Fetched before any frame runs, since the balls are destroyed later. A Shy is found as an Ear
    // because it extends it.
    const [first, second, late] = all.map(each => each.get(Ear)!);
    await run.frames(5);
    const contacts = (ear?: Ear) => ear!.heard.filter(word => word.startsWith('+')).length;
    const counts = { first: contacts(first), second: contacts(second), late: contacts(late) };
    expect(counts, how).toEqual({ first: 1, second: 1, late: 0 });
  }
});

test('a count of what lies in a box never drifts while balls are pooled, hidden and destroyed', async () => {
  let count = 0;
  class Counter extends Component {
    onBeginContact() {
      count++;
    }
    onEndContact() {
      count--;
    }
  }
  const box = part(Body, { kind: 'static', reports: true });
  // The sensor counts without pushing. Its lower edge at -50 is also the top of the floor, so
  // resting balls stay inside.
  const { run, root } = start(
    node('box', { width: 300, height: 100 }, box, part(BoxCollider, { sensor: true }), part(Counter)),
    block({ y: -60, width: 400, height: 20 }),
  );
  const pool = new NodePool();
  const balls = Array.from({ length: 12 }, (_, i) => run.show(ball({ x: i * 20 - 110, y: 10 * (i % 3) })));
  await run.seconds(1);
  for (let round = 0; round < 6; round++) {
    const first = balls[round]!;
    pool.put(first);
    balls[round + 6]!.active = round % 2 === 0;
    // The wait grows from 0 to 5 frames, so a ball also comes back before the physics has had any
    // step without it.
    await run.frames(round);
    // The pool holds one node at this point, so what it gives back is the ball that is added on
    // the next line.
    Object.assign(pool.take()!, { x: round * 30 - 80, y: 20 });
    root.parent!.addChild(first);
    await run.frames(1);
  }
  // Four more ways to change the count: switching off the collider, destroying, growing and moving
  // away.
  balls[0]!.get(CircleCollider)!.enabled = false;
  balls[1]!.destroy();
  balls[2]!.scale = 1.5;
  balls[3]!.x = 1000;
  await run.seconds(1);
  // A ball counts while its edge reaches in: 150 + 16 = 166 sideways and -50 - 16 = -66 downwards.
  const inside = balls.filter(
    each => each.isLive && Math.abs(each.x) < 166 && each.y > -66 && each.get(CircleCollider)!.enabled,
  );
  // Keeps the comparison below from passing with 0 on both sides.
  expect(inside.length).toBeGreaterThan(3);
  expect(count).toBe(inside.length);
});

test('a concave shape gives one begin and one end, and its dent is open', async () => {
  const cup = [
    { x: -60, y: 60 },
    { x: -60, y: -60 },
    { x: 60, y: -60 },
    { x: 60, y: 60 },
    { x: 40, y: 60 },
    { x: 40, y: -40 },
    { x: -40, y: -40 },
    { x: -40, y: 60 },
  ];
  // The outline has to work in both directions. It is copied first because reverse() changes the
  // array itself.
  for (const points of [cup, [...cup].reverse()]) {
    const { run, all } = start(
      ball({ y: 40 }, 1, part(Ear)),
      node('cup', {}, part(Body, { kind: 'static' }), part(PolygonCollider, { points, tag: 7 })),
    );
    await run.seconds(1);
    all[0]!.get(Body)!.push({ x: 100, y: 0 });
    await run.seconds(2);
    // The floor of the dent is at -40, and the radius adds 16. Rolling against the wall must not
    // give a second begin.
    expect(all[0]!.y).toBeCloseTo(-24, 0);
    all[0]!.y = 500;
    await run.frames(2);
    expect(ear(all[0]!)).toEqual(['+7', '-7']);
  }
});

test('what has no size yet pushes nothing away', async () => {
  const { run, all } = start(
    ball({ x: 20, y: 26 }),
    block({ width: 200, height: 20 }),
    block({ y: 30, width: 30, height: 30, scale: 0 }),
  );
  await run.seconds(1);
  // At full size the block would reach to x = 15, while the ball begins at 4, so it would be
  // pushed aside.
  expect(all[0]!.x).toBeCloseTo(20, 0);
});

test('groups that ignore each other pass through; others of the same group do not', async () => {
  // It is enough that one of the two names the other's group: the floor itself ignores nobody.
  const { run, all } = start(
    node('ghost', { y: 30, group: 'ghosts' }, part(Body), part(CircleCollider, { radius: 10, ignores: ['floor'] })),
    node('stone', { x: 60, y: 30 }, part(Body), part(CircleCollider, { radius: 10 })),
    node('floor', { width: 400, height: 10, group: 'floor' }, part(Body, { kind: 'static' }), part(BoxCollider)),
  );
  await run.seconds(1);
  expect(all[0]!.y).toBeLessThan(-50);
  expect(all[1]!.y).toBeCloseTo(15, 0);
});

test('a ray meets every outline that it crosses, nearest first, also from within', () => {
  const { root } = start(
    block({ x: 300, width: 50, height: 50, angle: 45 }, 3),
    ball({ x: 100 }, 2),
    node('pizza', { scale: 2 }, part(Body), part(CircleCollider, { radius: 20, tag: 1 })),
    block({ x: 200, y: 100, width: 50, height: 50 }, 4),
    block({ x: 0, width: 900, height: 900 }, 5),
  );
  // No frame has run yet, so colliders must be found as soon as the scene is shown.
  const ray = (from: number, to: number) => castRay(root.toWorld({ x: from, y: 0 }), root.toWorld({ x: to, y: 0 }));
  // Box 5 surrounds the whole ray, whose way crosses none of its edges, and box 4 begins at y =
  // 75. The ray starts inside circle 1 and meets it on the way out, at 20 * 2 = 40.
  expect(ray(10, 400).map(hit => hit.collider.tag)).toEqual([1, 2, 3]);
  expect(root.fromWorld(ray(10, 400)[0]!.point).x).toBeCloseTo(40);
});

test('twelve balls take the whole way: line, see-saw, portal and belt, into the jar', async () => {
  const run = new Run();
  const jar = run.show(watched).getAll(Jar)[0]!;
  await run.until(() => jar.count === 12, 40);
  // Two more seconds show that no ball is counted twice or leaves the jar.
  await run.seconds(2);
  expect(jar.count).toBe(12);
});

test.each(['static', 'dynamic'] as const)('a box slides over the joints of a trembling %s line', async kind => {
  // The joints lie 20 apart and go up and down by 0.6, so the box keeps meeting small edges.
  const top = Array.from({ length: 31 }, (_, i) => ({ x: -300 + i * 20, y: i % 2 ? 0.6 : -0.6 }));
  const points = [{ x: -300, y: -80 }, ...top, { x: 300, y: -80 }];
  // Without friction, lost speed comes from the joints. In 1.5 seconds the box goes 450 at most,
  // to x = 210, and is still on the table, which ends at 300.
  const { run, all } = start(
    node('box', { x: -240, y: 29, width: 40, height: 40 }, part(Body), part(BoxCollider, { friction: 0 })),
    node('table', {}, part(Body, { kind }), part(StrokeCollider, { points, width: 12, density: 50 })),
    block({ y: -106, width: 900, height: 40 }),
  );
  const box = all[0]!.get(Body)!;
  await run.frames(12);
  box.velocity = { x: 300, y: 0 };
  await run.seconds(1.5);
  expect(box.velocity.x).toBeGreaterThan(275);
});
