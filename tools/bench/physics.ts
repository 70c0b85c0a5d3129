import { Box, Circle, World } from 'planck';
import { instantiate, node, part, resetEngine, stage } from '../../src/engine';
import { Body, BoxCollider, CircleCollider, physics } from '../../src/engine/physics';
import { stepPhysics } from '../../src/engine/physics/world';

const BALLS = 200;
/** They fall, bounce and come to rest in 150 frames. */
const BLOCK = 15;
const BLOCKS = 10;
const ROUNDS = 20;

const places = Array.from({ length: BALLS }, (_, i) => ({ x: 100 + (i % 20) * 29, y: 200 + Math.floor(i / 20) * 40 }));
const floor = { x: 375, y: 20, width: 700, height: 40 };
const walls = [20, 730].map(x => ({ x, y: 400, width: 40, height: 800 }));

function ours() {
  resetEngine();
  physics.on = true;
  const solid = { kind: 'static' } as const;
  const scene = node(
    'scene',
    {},
    ...[floor, ...walls].map(place => node('wall', place, part(Body, solid), part(BoxCollider))),
    ...places.map(place => node('ball', place, part(Body), part(CircleCollider, { radius: 14 }))),
  );
  stage.root.addChild(instantiate(scene));
  return stepPhysics;
}

function plain() {
  const world = new World({ x: 0, y: -10 });
  for (const { x, y, width, height } of [floor, ...walls]) {
    world.createBody({ position: { x: x / 32, y: y / 32 } }).createFixture(new Box(width / 64, height / 64));
  }
  for (const { x, y } of places) {
    const ball = world.createDynamicBody({ x: x / 32, y: y / 32 });
    ball.createFixture(new Circle(14 / 32), { density: 1, friction: 0.2 });
  }
  return () => world.step(1 / 60);
}

function time(step: () => void) {
  const start = performance.now();
  for (let i = 0; i < BLOCK; i++) step();
  return performance.now() - start;
}

const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

/** How many times the time of plain planck a step with 200 balls takes; in short turns, as the machine may be busy. */
export function physicsStep() {
  const turns: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const [our, their] = [ours(), plain()];
    for (let block = 0; block < BLOCKS; block++) {
      const turn = time(our) / time(their);
      // until then the machine is still compiling and the balls are not all there
      if (round >= ROUNDS / 4 && block) turns.push(turn);
    }
  }
  return middle(turns);
}
