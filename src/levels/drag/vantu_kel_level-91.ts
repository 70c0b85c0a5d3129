/*
 * Sends a runner across the stage again and again until a banana peel dropped on the road trips
 * him. `update` drives the loop: it counts the pause, moves the runner and puts him back at the
 * left edge. Dragging the peel runs separately and meets the loop through `gameState`: `putDown`
 * sets 2 once the peel has arrived, which arms the collision test, and `slip` sets 1, which ends
 * the loop and leads to the win.
 */
import { audio, type Node, node, picture, type Sound, shape, sound, tween } from '#engine';
import { boxesMeet, draggable } from '#gestures';
import { ClassicLevel, level, rightMark, STAGE } from '#level';
import { beckoning, ink, square, street, swaying, white } from '#scenery';
import { drag, type Exceptions, wait } from '#solving';

/** The runner's speed in px/s. */
const SPEED = 5000;
/** Seconds before the runner comes back. */
const PAUSE = 2;
/**
 * From here to `RIGHT` is about 1073 px, so at 5000 px/s a run lasts roughly 0.21 s, followed by
 * the 2 s pause.
 */
const LEFT = -553.694;
const RIGHT = 519.698;
const PILLOWS = { x: 165.089, y: -172.724 };

/** Nobody catches this runner; but he doesn't look where he puts his feet. */
export class vantu_kel_level_91 extends ClassicLevel {
  /** Its first child is the peel that stops the runner. */
  goodsRootNode!: Node;
  runnerNode!: Node;
  fallenRunnerNode!: Node;
  roadNode!: Node;
  /** Where a thing on the road comes to lie. */
  appointNode!: Node;
  fallAudio!: Sound;
  clickAudio!: Sound;
  protected winTimes = { start: 0.5, before: 0.2, after: 2 };
  /** True while the runner is running. */
  protected isFly = false;
  /**
   * Starts at the full pause, so the first run begins with the first update instead of after two
   * seconds.
   */
  protected totalTime = PAUSE;

  start() {
    for (const thing of this.goodsRootNode.children) {
      draggable(this, thing, {
        target: this.roadNode,
        home: false,
        again: true,
        oneFinger: true,
        start: () => this.clickHandle(),
        hit: () => this.putDown(thing),
      });
    }
    this.isFly = true;
  }

  update(seconds: number) {
    if (!this.isFly || this.gameState === 1) return;
    this.totalTime += seconds;
    const { runnerNode: runner } = this;
    if (this.totalTime >= PAUSE) runner.x += SPEED * seconds;
    // Tested after the move and before the jump back to `LEFT`, so the last stretch of a run
    // counts too. State 2 is required because a peel still under the finger must not trip him.
    if (this.gameState === 2 && boxesMeet(runner, this.goodsRootNode.child(0)!)) return this.slip();
    if (runner.x < RIGHT) return;
    // Whatever he overshot past `RIGHT` is dropped: each run starts from exactly the same place.
    runner.x = LEFT;
    this.totalTime = 0;
    audio.effect(this.clickAudio);
  }

  clickHandle() {
    this.onBtnSound();
  }

  private putDown(thing: Node) {
    // a peel that is put down twice must arrive only once
    thing.stopTweens();
    tween(thing)
      .to(0.1, this.appointNode.position)
      .call(() => {
        audio.effect(this.clickAudio);
        // Set in the callback, after the 0.1 s slide, so the runner can't trip over a peel that is
        // still on its way to the spot.
        this.gameState = 2;
      });
  }

  private slip() {
    // Must come before the tween: it makes `update` return early, which leaves the tween alone in
    // charge of the runner's position.
    this.gameState = 1;
    tween(this.runnerNode)
      .to(0.1, { ...PILLOWS, angle: -24.494 })
      .hide()
      .call(() => {
        // The runner is hidden by now, so the two pictures of the hare don't show together.
        this.fallenRunnerNode.active = true;
        audio.effect(this.fallAudio);
        this.gameRight();
      });
  }
}

const road = shape('road', { y: -200, width: STAGE.width, height: 120 }, { fill: '#7B8290', line: ink });
const spot = node('spot', { x: 120, y: -190 });
const peel = picture('peel', 'banana-peel', { y: -380, width: 150, height: 130 }, beckoning());
const goods = node('goods', {}, peel);
const runner = node(
  'runner',
  { x: LEFT, y: -150, width: 150, height: 180 },
  picture('hare', 'hare-running', { y: 10 }),
  ...[50, 0, -50].map((y, i) =>
    shape(`wind ${i}`, { x: -150 - i * 20, y, width: 120, height: 10 }, { fill: white, radius: 5 }),
  ),
);
const fallen = picture(
  'fallen',
  'hare-fallen',
  { x: 208, y: -96, active: false },
  picture('dizzy', 'dizzy', square(0, 170, 100), swaying(16, 0.8)),
);

export default level(
  vantu_kel_level_91,
  '拦住那个飞毛腿！',
  {
    goodsRootNode: goods,
    runnerNode: runner,
    fallenRunnerNode: fallen,
    roadNode: road,
    appointNode: spot,
    fallAudio: sound('boing'),
    clickAudio: sound('whoosh'),
  },
  street({ variant: 2, horizon: -110 }),
  road,
  ...Array.from({ length: 15 }, (_, i) =>
    shape(`dash ${i}`, { x: i * 180 - 1260, y: -214, width: 90, height: 12 }, { fill: white, radius: 6 }),
  ),
  picture('pillows', 'pillows', { x: 208, y: -66, width: 270, height: 198 }),
  runner,
  spot,
  goods,
  fallen,
  rightMark({ x: -130, y: 60 }),
);

export const solve = [drag('peel', { to: 'road' }), wait(2.5)];
export const wrong = [drag('peel', { by: [60, 20] })];
export const exceptions: Exceptions = { noWrongMark: 'A thing beside the road just stays where it is put.' };
