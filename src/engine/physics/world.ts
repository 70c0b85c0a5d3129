import { World } from 'planck';
import { onReset } from '../reset';
import { everyFrame } from '../time/loop';
import { FRAME } from '../time/time';
import type { Point } from '../tree/geometry';
import type { Body } from './body';
import { forgetContacts, listenTo, tellNotices } from './contacts';
import type { Hinge } from './hinge';
import { Space } from './space';
import { METRE, toMetres } from './units';

const atFirst = () => ({ on: false, gravity: { x: 0, y: -10 * METRE } as Point, tracesWays: true });

/** The global physics world. A level that changes a setting must restore it. */
export const physics = {
  /**
   * Off at first. While it is off, bodies stand still, follow their nodes and report nothing; gravity is in px/s².
   * Without `tracesWays` a crowd costs far less, but what is faster than 480 px/s may jump over a line.
   */
  ...atFirst(),
  /** Px per metre. */
  pixelsPerMetre: METRE,
  /** Which outlines a debug view should show. Levels may set them, but there is no such view. */
  debugFlags: 0,
};

let holds = { count: 0, wasOn: false };

/**
 * Switches the world on until the returned function is called. Holds may overlap, as those of a level and its restart
 * do: the last one to end puts back what the first one found.
 */
export function holdPhysicsOn(): () => void {
  const own = holds;
  if (!own.count++) own.wasOn = physics.on;
  physics.on = true;
  return () => {
    if (!--own.count && own === holds) physics.on = own.wasOn;
  };
}

let pulls = { usual: physics.gravity, held: [] as Point[] };

/** Sets the gravity until the returned function is called. Of holds that overlap, the latest one counts. */
export function holdGravity({ x, y }: Point): () => void {
  const [own, gravity] = [pulls, { x, y }];
  if (!own.held.length) own.usual = physics.gravity;
  own.held.push(gravity);
  physics.gravity = gravity;
  return () => {
    own.held = own.held.filter(each => each !== gravity);
    if (own === pulls) physics.gravity = own.held.at(-1) ?? own.usual;
  };
}

function makeWorld() {
  const world = new World();
  listenTo(world);
  return world;
}

/** The solver's objects behind the components. */
export const solids = { world: makeWorld(), bodies: new Set<Body>(), hinges: new Set<Hinge>() };

/** Bodies mostly stand side by side, so their space is worked out once for all of them. */
function eachBody(act: (body: Body, space: Space) => void) {
  let space: Space | null = null;
  for (const body of solids.bodies) {
    const { parent } = body.node;
    if (parent && parent !== space?.parent) space = Space.of(parent);
    act(body, space!);
  }
}

function pull(world: World) {
  const { x, y } = toMetres(physics.gravity);
  const now = world.getGravity();
  if (x === now.x && y === now.y) return;
  world.setGravity({ x, y });
  for (let solid = world.getBodyList(); solid; solid = solid.getNext()) solid.setAwake(true);
}

/** One world holds all bodies, so it stands as soon as one of them is paused. */
function isPaused() {
  for (const { node } of solids.bodies) if (node.life.waits) return true;
  return false;
}

export function stepPhysics() {
  if (!physics.on || isPaused()) return;
  const { world, hinges } = solids;
  pull(world);
  eachBody((body, space) => body.enter(space));
  for (const hinge of hinges) hinge.fit();
  world.setContinuousPhysics(physics.tracesWays);
  world.step(FRAME);
  eachBody((body, space) => body.lead(space));
  tellNotices();
}
everyFrame('physics', stepPhysics);

onReset(() => {
  Object.assign(physics, atFirst());
  Object.assign(solids, { world: makeWorld(), bodies: new Set(), hinges: new Set() });
  holds = { count: 0, wasOn: false };
  pulls = { usual: physics.gravity, held: [] };
  forgetContacts();
});
