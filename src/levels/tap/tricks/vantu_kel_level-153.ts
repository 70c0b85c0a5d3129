/*
 * Runs a timed hunt in rounds. A round puts old beetles back in the pool, resets the counts,
 * releases a new set and then starts a clock that ticks once a second. Touching down swats and
 * counts the hits; lifting the finger checks whether all are caught. When the clock runs out the
 * round is lost, and the next one begins once the error has gone. The field gameState is 0 in play
 * and 2 after a loss.
 */
import {
  audio,
  box,
  type Color,
  keepTrying,
  Label,
  label,
  type Node,
  needs,
  node,
  picture,
  pop,
  type Sound,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { fromScreen, listenToOne, squash } from '#gestures';
import { ClassicLevel, level, SLOW_WIN } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, cream, groundShadow, ink, leaf, paint, painting, papered, square, sun, wood } from '#scenery';
import { field, fieldIs, repeatUntil, tap, until, wait, when } from '#solving';
import { Cockroach2, toyBeetle } from '#targets';
import { PoolType } from '../../../frame/ConstDefine';
import { Manager } from '../../../frame/Manager';
import { TimeUtils } from '../../../frame/TimeUtils';

const BEETLE = 'morra3/prefabs/smallpart/CockroachItem';
/**
 * Sets both how many beetles are released and how many toys are drawn in the box, which must agree
 * because each hit shows one toy.
 */
const BEETLES = 15;
const SECONDS = 20;
const HURRY = 5;
const HIT_VOLUME = 1.2;

/** Fifteen clockwork beetles are loose: swat them all before the time is up. */
export class vantu_kel_level_153 extends ClassicLevel {
  touchAreaNode!: Node;
  /** Its size is where the beetles roam. */
  cockroachRootNode!: Node;
  flyswatterNode!: Node;
  hitSound!: Sound;
  timeLabel = needs(Label);
  owner = needs(Friend);
  /** One beetle in the toy box for each that was hit. */
  caught!: Node;
  cockroachAmount = BEETLES;
  protected override winTimes = SLOW_WIN;
  private surplusTime = SECONDS;
  private dieAmount = 0;

  /**
   * Worked out afresh from the floor's children at each reading, with state 0 as the mark of a
   * beetle still at large. The solution below reads it too.
   */
  private get running() {
    const beetles = this.cockroachRootNode.children.map(beetle => beetle.get(Cockroach2)!);
    return beetles.filter(beetle => beetle.cockroachState === 0);
  }

  override onLoad() {
    // Hits count on touching down, but the win is judged on lifting, so the last swat is seen
    // before the level ends.
    listenToOne(this, this.touchAreaNode, { start: this.swat, end: this.judge });
  }

  override start() {
    void this.beginRound();
  }

  override onDestroy() {
    // The pool belongs to Manager, not to this level, so its beetles have to be cleared when the
    // level goes.
    Manager.nodePool.clear(PoolType.Cockroach);
  }

  private async beginRound() {
    // The loop walks over a copy, because handing beetles back may change the list of children. In
    // the first round the floor is empty and nothing happens.
    for (const beetle of [...this.cockroachRootNode.children]) Manager.nodePool.put(PoolType.Cockroach, beetle);
    this.gameState = this.dieAmount = 0;
    for (const beetle of this.caught.children) beetle.active = false;
    this.showTime(SECONDS);
    // The clock starts after the last beetle has arrived, so slow loading costs the player no
    // time.
    await Promise.all(Array.from({ length: this.cockroachAmount }, () => this.releaseBeetle()));
    this.every(1, () => this.tick());
  }

  private async releaseBeetle() {
    const takeOne = () => Manager.nodePool.getOne(PoolType.Cockroach, BEETLE);
    const beetle = await keepTrying(takeOne, () => this.isValid);
    this.cockroachRootNode.addChild(beetle).get(Cockroach2)!.updateView();
  }

  /**
   * Sets the count and the label together, so that the two can't drift apart.
   */
  private showTime(seconds: number) {
    this.surplusTime = seconds;
    this.timeLabel.text = TimeUtils.instance.secondFormat1(seconds, 2);
  }

  /**
   * From 5 seconds down the label gives a squeeze at each tick, the one at 0 included. At 0 the
   * ticking is cancelled before the error is shown, because the next round sets up a tick of its
   * own and two would make the clock run double.
   */
  private tick() {
    this.showTime(this.surplusTime - 1);
    if (this.surplusTime <= HURRY) squash(this.timeLabel.node, 0.3);
    if (this.surplusTime > 0) return;
    this.gameState = 2;
    this.cancel();
    this.gameError(undefined, { gone: () => this.beginRound() });
  }

  private swat(touch: Touch) {
    if (!this.takesMoves()) return;
    const swatter = this.flyswatterNode;
    // A quick second swat can interrupt the squeeze of the first one, so the tweens are stopped
    // and the scale is put back to 1 before the boxes are compared.
    swatter.stopTweens();
    Object.assign(swatter, fromScreen(swatter, touch.point), { scale: 1 });
    // the handle hits nothing
    const hit = this.running.filter(({ node }) => box.overlap(swatter.plainBox(), node.worldBox()));
    tween(swatter).to(0.05, { scale: 0.85 }).to(0.12, { scale: 1 });
    // A miss costs nothing but a sound.
    if (!hit.length) return this.onBtnSound();
    for (const beetle of hit) {
      beetle.hit();
      audio.setVolume(audio.effect(this.hitSound), HIT_VOLUME);
    }
    // Must run before dieAmount grows, since the old count is where the new toys start. With 4
    // caught and 2 hit at once, toys 4 and 5 pop up and the count becomes 6.
    for (const beetle of this.caught.children.slice(this.dieAmount, this.dieAmount + hit.length)) {
      tween(beetle).set({ scale: 0 }).show().to(0.3, { scale: 1 }, pop);
    }
    this.dieAmount += hit.length;
  }

  /**
   * Called at every lift and does nothing until the count is full. The clock is cancelled first,
   * or it could still run out during the win.
   */
  private judge() {
    if (!this.takesMoves() || this.dieAmount < this.cockroachAmount) return;
    this.cancel();
    this.owner.cheer();
    this.winOnce();
  }
}

const { arc, at, block, curve, disc, edged, line, outlined, oval, peak, row, times } = paint;

const mesh = row(5, 20, x => line(cream, 4, x, -46, x, 46));
const swatter = painting('swatter', square(200, -300, 120), [
  outlined(at(0, 0, block(0, -230, 22, 200, sun, 11), 1, 20), block(0, -64, 124, 128, blue, 30)),
  mesh,
  at(0, 0, mesh, 1, 90),
]);
/**
 * Anchored at its lower left corner, so the beetles' ground spans x from -315 to 315 and y from
 * -440 to 120.
 */
const floor = node('floor', { x: -315, y: -440, width: 630, height: 560, anchorX: 0, anchorY: 0 });
/**
 * Larger than the scene and listed last in the level, so it lies over the beetles and takes the
 * touches; swat() finds out by itself what lies under the swatter.
 */
const touchAreaNode = node('touch area', { width: 1200, height: 1200 });
const timeLabel = label('time', '00:20', { x: 28 }, { size: 50 });
const owner = friend(
  'elephant',
  {
    animal: 'elephant',
    wears: 'dungarees',
    feels: 'afraid',
    does: 'tremble',
    hands: 'cheeks',
    looks: 'left',
    shadow: false,
    reacts: true,
  },
  { x: 230, y: 150, size: 235 },
);
const stool = outlined(
  row(2, 100, x => block(x, 0, 22, 70, wood, 6)),
  block(0, 60, 170, 26, coral, 12),
);
const toyBox = [
  outlined(at(-90, 96, block(96, 0, 200, 22, sun, 8), 1, 32), block(0, 0, 190, 104, leaf, 12)),
  outlined(paint.star(0, 52, 70, sun)),
];
/**
 * Rows of five, each 20 lower: toy 7 sits at x 0, y -20. The level lists them before the toy box,
 * whose front therefore covers what overlaps.
 */
const caught = node(
  'caught',
  { x: -240, y: 258 },
  ...times(BEETLES, i =>
    picture('beetle', toyBeetle, {
      x: ((i % 5) - 2) * 34,
      y: -20 * Math.floor(i / 5),
      width: 58,
      height: 75,
      active: false,
    }),
  ),
);
const toyHouse = (roof: Color) => [block(0, 0, 56, 44, cream), peak(0, 44, 76, 34, roof), block(0, 0, 16, 26, roof)];
const toyTree = [block(0, 0, 10, 26, wood), disc(0, 42, 48, '#A5D3A0')];
/**
 * The road's dashes start every 22.5 degrees and are 11 long, which leaves gaps of about the same
 * length.
 */
const playMat = painting('play mat', { y: -215 }, [
  edged(block(0, -270, 710, 540, '#AFD0EC', 50)),
  block(0, -250, 670, 500, '#D3EBC0', 34),
  curve('#D5D3DE', 70, arc(0, 0, 250, 165, 0, 365)),
  times(16, i => curve(cream, 6, arc(0, 0, 250, 165, i * 22.5, i * 22.5 + 11))),
  oval(50, -30, 170, 90, '#BFE6F7'),
  [at(-90, 0, toyHouse('#F5B9A8')), at(-280, -232, toyHouse('#C9B8EA')), at(280, 160, toyHouse('#F6D08F'))],
  [at(10, 40, toyTree), at(-100, -90, toyTree), at(-285, 165, toyTree), at(285, -232, toyTree)],
]);

export default level(
  vantu_kel_level_153,
  '拍停乱跑的发条甲虫！',
  {
    touchAreaNode,
    cockroachRootNode: floor,
    flyswatterNode: swatter,
    hitSound: sound('pop'),
    timeLabel,
    owner,
    caught,
  },
  papered({ variant: 9, horizon: 190 }),
  playMat,
  groundShadow(-240, 122, 230),
  caught,
  painting('toy box', { x: -240, y: 120 }, toyBox),
  groundShadow(230, 72, 180),
  painting('stool', { x: 230, y: 70 }, stool),
  owner,
  shape(
    'clock',
    { x: -10, y: 350, width: 250, height: 88 },
    { fill: cream, line: ink, radius: 44 },
    picture('watch', 'stopwatch', square(-80, 2, 62)),
    timeLabel,
  ),
  floor,
  swatter,
  touchAreaNode,
);

/**
 * Beetles arrive in their own time, so it waits for the first one. After that it taps whichever
 * runs first in the list, and skips the tap when none is left, until gameState is 1.
 */
export const solve = [
  until(field('running.0')),
  repeatUntil(fieldIs('gameState', 1), when(field('running.0'), tap(field('running.0'))), wait(0.1)),
];
/**
 * Touches nothing and lets the clock run out.
 */
export const wrong = [until(fieldIs('gameState', 2))];
