import allSounds from 'virtual:sounds';
import { afterEach } from 'vitest';
import {
  clock,
  faults,
  fingers,
  finishNewcomers,
  instantiate,
  loop,
  MemoryPlace,
  type Node,
  type NodeSpec,
  type Point,
  type Prefab,
  resetEngine,
  resources,
  runFrame,
  SteppedClock,
  seed,
  sounds,
  stage,
  storage,
} from '../src/engine';

sounds.pack(allSounds);

let errors: { where: string; error: unknown }[] = [];
faults.use((error, where) => errors.push({ where, error }));
afterEach(() => {
  const first = errors[0];
  errors = [];
  if (first) throw new Error(`error in ${first.where}`, { cause: first.error });
});

/** The first node of a name anywhere below, shown or hidden. */
export function named(root: Node, name: string): Node {
  for (const node of root.all()) if (node.name === name) return node;
  throw new Error(`"${root.path}" has no "${name}"`);
}

/** The game without a screen, on a clock that moves only when a test says so. */
export class Run {
  readonly clock: SteppedClock;
  readonly texts = new MemoryPlace();

  constructor({ date = Date.UTC(2026, 0, 15, 4), timeZone = 'Asia/Shanghai', randomSeed = 1 } = {}) {
    process.env.TZ = timeZone;
    resetEngine();
    seed(randomSeed);
    this.clock = new SteppedClock(date);
    clock.use(this.clock);
    storage.use(this.texts);
  }

  /** Errors of game code that a test expects. */
  takeErrors() {
    return errors.splice(0);
  }

  /** Instantiates a scene description on the stage. */
  show(spec: NodeSpec | Prefab): Node {
    stage.canvas ??= stage.root.addChild(instantiate({ name: 'Canvas', props: {}, parts: [], children: [] }));
    stage.fit();
    return stage.canvas.addChild(instantiate(spec));
  }

  /** Timers first, then the frame; promises settle after each, and loads arrive before the next frame. */
  async frames(count = 1) {
    const settled = () => new Promise(setImmediate);
    for (let i = 0; i < count; i++) {
      const end = this.clock.now() + 1000 / 60;
      while (this.clock.runNext(end)) await settled();
      this.clock.advance(end - this.clock.now());
      if (!loop.paused) runFrame();
      await settled();
      await resources.idle();
      finishNewcomers();
    }
  }

  seconds(seconds: number) {
    return this.frames(Math.round(seconds * 60));
  }

  /** Steps until a condition holds; returns the number of frames, or throws after the limit. */
  async until(holds: () => boolean, limit = 60) {
    for (let frames = 0; frames < limit * 60; frames++) {
      if (holds()) return frames;
      await this.frames();
    }
    throw new Error(`still waiting after ${limit} s`);
  }

  async tap(at: Node | Point, id = 0) {
    const place = 'children' in at ? at.toWorld() : at;
    fingers.down(id, place);
    await this.frames();
    fingers.up(id, place);
    await this.frames();
  }
}
