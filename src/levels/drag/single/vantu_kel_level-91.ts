/*
 * Stages a race in which a hare keeps dashing across the road until a banana peel lies in his way.
 * The frame update moves the runner, pauses him between laps and counts the laps, while dragging
 * goes on independently. Dropping the peel on the road sends it to a fixed spot, and its arrival
 * sets gameState to 2, which arms the collision test in the update. The next contact stops the
 * updates for good and plays the fall, and the tortoise ends one lap ahead.
 */
import {
  audio,
  burst,
  Label,
  label,
  type Node,
  needs,
  node,
  pic,
  picture,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { boxesMeet, draggable, squash } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN, STAGE } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { beckoning, blue, coral, paint, painting, shadowed, square, sun, WINDOW, white } from '#scenery';
import { drag, type Exceptions } from '#solving';
import { stadium } from './stadium';

/** The runner's speed in px/s. */
const SPEED = 5000;
/** Seconds before the runner comes back. */
const PAUSE = 2;
/**
 * A lap covers about 1073 px, which takes roughly 0.21 seconds at full speed, so with the pause he
 * comes by about every 2.2 seconds.
 */
const LEFT = -553.694;
const RIGHT = 519.698;
const PILLOWS = { x: 165.089, y: -172.724 };

/** The hare laps the tortoise again and again, but he doesn't look where he puts his feet. */
export class vantu_kel_level_91 extends ClassicLevel {
  /** Its first child is the peel that stops the runner. */
  goodsRootNode!: Node;
  runnerNode!: Node;
  fallenRunnerNode!: Node;
  tortoise = needs(Friend);
  /** The laps on the scoreboard. */
  hareLaps = needs(Label);
  tortoiseLaps = needs(Label);
  roadNode!: Node;
  /** Lights the road while letting go would count. */
  roadGlow!: Node;
  /** Where a thing on the road comes to lie. */
  appointNode!: Node;
  fallAudio!: Sound;
  clickAudio!: Sound;
  protected override winTimes = SLOW_WIN;
  /** True while the runner is running. */
  protected isFly = false;
  /**
   * Starts at the full pause, so the first dash begins at once.
   */
  protected totalTime = PAUSE;

  override start() {
    for (const thing of this.goodsRootNode.children) {
      draggable(this, thing, {
        target: this.roadNode,
        home: false,
        again: true,
        oneFinger: true,
        start: () => this.clickHandle(),
        // The glow uses the boxes of the thing and the road, and goes on and off as the thing is
        // dragged in and out.
        move: () => void (this.roadGlow.active = boxesMeet(thing, this.roadNode)),
        hit: () => this.putDown(thing),
      });
    }
    this.isFly = true;
  }

  override update(seconds: number) {
    if (!this.isFly) return;
    this.totalTime += seconds;
    const { runnerNode: runner } = this;
    // The clock keeps running during the dash and is reset at the right edge, so the next dash
    // waits the whole pause again.
    if (this.totalTime >= PAUSE) runner.x += SPEED * seconds;
    // Tested before the edge, so a hare who slips doesn't also finish a lap in that frame. At 60
    // frames a second he moves about 83 px a step, while his box and the peel's are 150 and 200
    // wide, so he can't step over the peel unnoticed.
    if (this.gameState === 2 && boxesMeet(runner, this.goodsRootNode.child(0)!)) return this.slip();
    if (runner.x < RIGHT) return;
    runner.x = LEFT;
    this.totalTime = 0;
    this.tortoise.feel('dizzy', 1.2).act('twirl');
    // The text on the scoreboard is itself the counter. It starts at '41', so the first finished
    // lap shows 42.
    this.hareLaps.text = `${Number(this.hareLaps.text) + 1}`;
    squash(this.hareLaps.node);
    for (const x of [-240, 0, 240]) burst(this.node, 'dust', { x, y: this.roadNode.y });
    audio.effect(this.clickAudio);
  }

  clickHandle() {
    this.onBtnSound();
  }

  private putDown(thing: Node) {
    this.decideWin();
    // a peel that is put down twice must arrive only once
    thing.stopTweens();
    // Letting go ends the moves that would otherwise switch the glow off.
    this.roadGlow.active = false;
    tween(thing)
      .to(0.1, this.appointNode.position)
      .call(() => {
        audio.effect(this.clickAudio);
        // Set on arrival and not at the drop, so the hare can't slip on a peel that is still
        // gliding into place.
        this.gameState = 2;
        this.tortoise.feel('sly');
      });
  }

  private slip() {
    // Ends the updates first. Otherwise they would go on pushing x against the tween below and
    // could call this method again.
    this.isFly = false;
    tween(this.runnerNode)
      .to(0.1, { ...PILLOWS, angle: -24.494 })
      .hide()
      .call(() => {
        this.fallenRunnerNode.active = true;
        burst(this.node, 'stars', PILLOWS);
        this.crownTortoise();
        audio.effect(this.fallAudio);
        this.gameRight();
      });
    // Two tweens run side by side on the peel, one for the arc and one for the spin, both 0.6
    // seconds long. A whole turn brings it back to the angle it had.
    tween(this.goodsRootNode.child(0)!).jump(0.6, { x: 85, y: 375 }, 220);
    tween(this.goodsRootNode.child(0)!).by(0.6, { angle: 360 });
  }

  private crownTortoise() {
    // Taken from the hare's laps, so however long the player needed, the tortoise ends one ahead:
    // 45 becomes 46.
    this.tortoiseLaps.text = `${Number(this.hareLaps.text) + 1}`;
    squash(this.tortoiseLaps.node);
    this.tortoise.wear({ hat: 'crown' }).hold(pic('trophy')).cheer();
    burst(this.node, 'confetti', { x: this.tortoise.node.x, y: 200 });
  }
}

/**
 * Has no picture of its own and serves as the box for dropping and glowing.
 */
const road = node('road', { y: -200, width: STAGE.width, height: 120 });
const { block, disc, outlined, row } = paint;
const laps = (name: string, count: string, x: number) => label(name, count, { x, color: sun }, { size: 68 });
const hareLaps = laps('hare laps', '41', 160);
const tortoiseLaps = laps('tortoise laps', '0', -90);
const scoreboard = painting(
  'scoreboard',
  { y: 345 },
  [outlined(block(0, -62, 520, 124, '#39406E', 26)), row(2, 36, y => disc(-14, y, 13, white))],
  picture('tortoise face', headPicture(animals.tortoise, 'standard'), square(-190, 12, 130)),
  tortoiseLaps,
  picture('hare face', headPicture(animals.rabbit, 'proud'), square(58, 4, 110)),
  hareLaps,
);
const roadGlow = shape(
  'road glow',
  { y: -200, width: WINDOW.width, height: 200, active: false },
  { fill: '#FFE45C88' },
);
const tortoise = friend(
  'tortoise',
  {
    animal: 'tortoise',
    wears: 'sportsKit',
    color: coral,
    legLength: 0.5,
    hat: 'headband',
    back: 'tortoiseShell',
    feels: 'sweat',
    does: 'walk',
  },
  { x: -190, y: -190, size: 400 },
);
const hare = { animal: 'rabbit', wears: 'tracksuit', color: blue, hat: 'headband' } as const;
const spot = node('spot', { x: 120, y: -190 });
const peel = picture('peel', 'banana-peel', { y: -395, width: 200, height: 174 }, beckoning());
/**
 * The peel has to stay the first child, since update and slip reach it as child 0. The group sits
 * at the origin, so the spot's position means the same place for the peel.
 */
const goods = node('goods', {}, peel);
/**
 * The stated size is the box used for the collision. The wind lines trail behind it on the left.
 */
const runner = node(
  'runner',
  { x: LEFT, y: -150, width: 150, height: 180 },
  friend('hare', { ...hare, does: 'run', feels: 'happy' }, { x: -70, y: -70, size: 420 }),
  ...[50, 0, -50].map((y, i) =>
    shape(`wind ${i}`, { x: -240 - i * 20, y: y + 90, width: 120, height: 10 }, { fill: white, radius: 5 }),
  ),
);
const fallen = friend(
  'fallen',
  { ...hare, does: 'faint', shadow: false },
  { x: 205, y: -150, size: 460, active: false },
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
    tortoise,
    hareLaps,
    tortoiseLaps,
    appointNode: spot,
    fallAudio: sound('boing'),
    clickAudio: sound('whoosh'),
  },
  stadium,
  scoreboard,
  roadGlow,
  road,
  tortoise,
  ...shadowed(picture('pillows', 'pillows', { x: 195, y: -55, width: 330, height: 242 })),
  runner,
  spot,
  fallen,
  goods,
  rightMark({ y: -390 }),
);

export const solve = [drag('peel', { to: 'road' })];
/**
 * This leaves the peel's centre at y -375 and its upper edge at -288, still below the road, which
 * begins at -260.
 */
export const wrong = [drag('peel', { by: [60, 20] })];
export const exceptions: Exceptions = { noWrongMark: 'A thing beside the road just stays where it is put.' };
