import { audio, burst, type Node, needs, node, picture, type Sound, shape, sound, tween } from '#engine';
import { boxesMeet, draggable } from '#gestures';
import { ClassicLevel, level, rightMark, STAGE } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, blue, paint, painting, park, shadowed, white } from '#scenery';
import { drag, type Exceptions, wait } from '#solving';

/** The runner's speed in px/s. */
const SPEED = 5000;
/** Seconds before the runner comes back. */
const PAUSE = 2;
const LEFT = -553.694;
const RIGHT = 519.698;
const PILLOWS = { x: 165.089, y: -172.724 };

/** Nobody catches this runner; but he doesn't look where he puts his feet. */
export class vantu_kel_level_91 extends ClassicLevel {
  /** Its first child is the peel that stops the runner. */
  goodsRootNode!: Node;
  runnerNode!: Node;
  fallenRunnerNode!: Node;
  guard = needs(Friend);
  roadNode!: Node;
  /** Lights the road while letting go would count. */
  roadGlow!: Node;
  /** Where a thing on the road comes to lie. */
  appointNode!: Node;
  fallAudio!: Sound;
  clickAudio!: Sound;
  protected winTimes = { start: 0.5, before: 0.2, after: 2 };
  /** True while the runner is running. */
  protected isFly = false;
  protected totalTime = PAUSE;

  start() {
    for (const thing of this.goodsRootNode.children) {
      draggable(this, thing, {
        target: this.roadNode,
        home: false,
        again: true,
        oneFinger: true,
        start: () => this.clickHandle(),
        move: () => void (this.roadGlow.active = boxesMeet(thing, this.roadNode)),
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
    if (this.gameState === 2 && boxesMeet(runner, this.goodsRootNode.child(0)!)) return this.slip();
    if (runner.x < RIGHT) return;
    runner.x = LEFT;
    this.totalTime = 0;
    this.guard.feel('dizzy', 1.2).act('twirl');
    for (const x of [-240, 0, 240]) burst(this.node, 'dust', { x, y: this.roadNode.y });
    audio.effect(this.clickAudio);
  }

  clickHandle() {
    this.onBtnSound();
  }

  private putDown(thing: Node) {
    // a peel that is put down twice must arrive only once
    thing.stopTweens();
    this.roadGlow.active = false;
    tween(thing)
      .to(0.1, this.appointNode.position)
      .call(() => {
        audio.effect(this.clickAudio);
        this.gameState = 2;
        this.guard.feel('sly').poseHands('hips');
      });
  }

  private slip() {
    this.gameState = 1;
    tween(this.runnerNode)
      .to(0.1, { ...PILLOWS, angle: -24.494 })
      .hide()
      .call(() => {
        this.fallenRunnerNode.active = true;
        burst(this.node, 'stars', PILLOWS);
        this.guard.cheer();
        audio.effect(this.fallAudio);
        this.gameRight();
      });
  }
}

const road = node('road', { y: -200, width: STAGE.width, height: 120 });
const { block, edged } = paint;
const track = painting('track', { y: -275 }, [
  edged(block(0, 0, STAGE.width, 160, '#E58B6F')),
  [10, 77, 144].map(y => block(0, y, STAGE.width, 6, white)),
]);
const roadGlow = shape('road glow', { y: -195, width: STAGE.width, height: 160, active: false }, { fill: '#FFE45C88' });
const guard = friend(
  'guard',
  { animal: 'dog', wears: 'referee', feels: 'cross', hands: 'raise' },
  { x: -200, y: -105, size: 470 },
);
const hare = { animal: 'rabbit', wears: 'tracksuit', color: blue, hat: 'headband' } as const;
const spot = node('spot', { x: 120, y: -190 });
const peel = picture('peel', 'banana-peel', { y: -395, width: 190, height: 165 }, beckoning());
const goods = node('goods', {}, peel);
const runner = node(
  'runner',
  { x: LEFT, y: -150, width: 150, height: 180 },
  friend('hare', { ...hare, does: 'run', feels: 'proud' }, { x: -70, y: -70, size: 420 }),
  ...[50, 0, -50].map((y, i) =>
    shape(`wind ${i}`, { x: -240 - i * 20, y: y + 90, width: 120, height: 10 }, { fill: white, radius: 5 }),
  ),
);
const fallen = friend(
  'fallen',
  { ...hare, does: 'faint', shadow: false },
  { x: 200, y: -130, size: 440, active: false },
);

export default level(
  vantu_kel_level_91,
  '拦住那个飞毛腿！',
  {
    goodsRootNode: goods,
    runnerNode: runner,
    fallenRunnerNode: fallen,
    roadNode: road,
    roadGlow,
    guard,
    appointNode: spot,
    fallAudio: sound('boing'),
    clickAudio: sound('whoosh'),
  },
  park({ variant: 9, bare: true, horizon: -50 }),
  track,
  roadGlow,
  road,
  guard,
  ...shadowed(picture('pillows', 'pillows', { x: 200, y: -50, width: 310, height: 228 })),
  runner,
  spot,
  goods,
  fallen,
  rightMark({ x: 190, y: 310 }),
);

export const solve = [drag('peel', { to: 'road' }), wait(2.5)];
export const wrong = [drag('peel', { by: [60, 20] })];
export const exceptions: Exceptions = { noWrongMark: 'A thing beside the road just stays where it is put.' };
