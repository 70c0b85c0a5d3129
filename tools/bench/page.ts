/*
 * Times the engine's drawing against plain PixiJS and gathers this and the other measurements in
 * one object on the window. Setup comes first: the ball picture is packed, the page opened and the
 * pictures loaded. A call of movingPictures then builds both scenes and runs them in alternating
 * blocks. Both take their positions from the same function, so the ratio compares the same kind of
 * motion.
 */
import { Container, Sprite as PixiSprite } from 'pixi.js';
import {
  Component,
  instantiate,
  node,
  part,
  picture,
  pictureNamed,
  resetEngine,
  runFrame,
  stage,
  time,
} from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { pixelsOf } from '../../src/engine/browser/drawing/pictures';
import { renderer } from '../../src/engine/browser/drawing/renderer';
import { Loan } from '../../src/engine/browser/drawing/textures';
import { packPictures } from '../../src/engine/load/pictures';
import { openQuietly } from '../look/openQuietly.ts';
import { untilPainted } from './graphics.ts';
import { levelFrames, levelIDs } from './levelFrames.ts';
import { switchLevels } from './levels.ts';
import { walkingPuppets } from './puppets.ts';

const COUNT = 2000;
/** Frames that are timed as one, so that a short hiccup doesn't matter. */
const BLOCK = 30;
const BLOCKS = 40;
const WARM_UP = 10;

const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><circle cx="10" cy="10" r="10"/></svg>';
packPictures({ ball: { width: 20, height: 20, svg } });

/** The time of the blocks that other work on the machine disturbed least. */
const calm = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 2]!;
const refresh = () => new Promise(resolve => requestAnimationFrame(resolve));

const along = (i: number, t: number) => ({ x: Math.sin(t + i) * 300, y: Math.cos(t * 1.1 + i) * 500 });

class Mover extends Component {
  number = 0;
  override update() {
    const { node, number } = this;
    const t = time.seconds;
    const { x, y } = along(number, t);
    node.x = x;
    node.y = y;
    // 57.3 is about 180 / π: this is in degrees the turn that plain() sets in radians.
    node.angle = (t + number) * 57.3;
  }
}

function ours() {
  const balls = Array.from({ length: COUNT }, (_, number) =>
    picture('ball', pictureNamed('ball'), {}, part(Mover, { number })),
  );
  stage.root.addChild(instantiate(node('balls', { x: 375, y: 667 }, ...balls)));
  return () => {
    runFrame();
    draw();
  };
}

function plain() {
  const root = new Container({ x: 375, y: 667 });
  const texture = new Loan().take(pixelsOf(pictureNamed('ball'), { width: 20, height: 20 }, 1));
  const balls = Array.from({ length: COUNT }, () => root.addChild(new PixiSprite({ texture, anchor: 0.5 })));
  let frame = 0;
  return () => {
    const t = ++frame / 60;
    for (let i = 0; i < COUNT; i++) {
      const { x, y } = along(i, t);
      const ball = balls[i]!;
      ball.x = x;
      ball.y = y;
      ball.rotation = t + i;
    }
    renderer.render(root);
  };
}

/** Script time of a frame with 2,000 moving pictures, as a multiple of the same scene in plain PixiJS. */
async function movingPictures() {
  const scenes = [ours(), plain()];
  const ms: [number[], number[]] = [[], []];
  for (let block = 0; block < BLOCKS; block++) {
    // The order swaps with each block, so that neither scene always has the first turn.
    for (const which of block % 2 ? ([0, 1] as const) : ([1, 0] as const)) {
      // Painting left over from the block before must end before the clock starts, or it could
      // count against this scene.
      untilPainted();
      await refresh();
      const begin = performance.now();
      for (let i = 0; i < BLOCK; i++) scenes[which]!();
      // Blocks 0 to 9 run without being noted. The other 30 give each scene 30 values, of which
      // calm takes index 30 >> 2 = 7, the eighth smallest.
      if (block >= WARM_UP) ms[which].push(performance.now() - begin);
    }
  }
  resetEngine();
  return calm(ms[0]) / calm(ms[1]);
}

// small, so that a machine without a graphics card has little to paint
Object.assign(document.querySelector<HTMLElement>('#game')!.style, { width: '150px', height: '266px' });
await openQuietly();
draw();
// Asks for the ball at the size and scale that plain() uses, before the wait for pictures begins.
pixelsOf(pictureNamed('ball'), { width: 20, height: 20 }, 1);
await picturesLoaded();

const bench = { movingPictures, walkingPuppets, switchLevels, levelIDs, levelFrames };
export type Bench = typeof bench;
// Set last, so whoever finds it on the window knows that the setup above has ended.
Object.assign(window, { bench });
