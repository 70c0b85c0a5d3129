/*
 * Plays a run on a three-lane track with waves of sheep coming down it. Steering picks a lane and
 * update drifts the runner there, unless a drag has set isMove. The waves form a chain in which
 * cattleGo warns, sends a flock and, when that has passed, schedules the next. The first two take
 * the runner's lane at that moment, and the last takes all three. Dropping the runner clear of the
 * track wins, and touching a flock crashes, even while the runner is carried.
 */
import { audio, clamp, linear, type Node, needs, node, picture, sound, tween } from '#engine';
import { type Drag, draggable } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { cream, glow, paint, pink, square, sun, swaying, white } from '#scenery';
import { drag, fieldIs, until } from '#solving';
import { RoadLevel } from './RoadLevel';
import { roadScene } from './roadScene';

/**
 * Ordered from left to right, since steering adds -1 or 1 to the index.
 */
const LANES = [-141.679, 0, 141.679];
const RUNNER_Y = -356.358;
const RUN = { from: 564, to: -568.305 };
/** How many times faster than the track the sheep are. */
const STAMPEDE = 1.2;
/** Seconds before each wave. */
const PAUSES = [3, 1, 1];
/**
 * The runner is mirrored once per stride, which swaps the legs.
 */
const SECONDS_PER_STRIDE = 0.35;
/** Further out, the screen's edge would cut the right mark. */
const MARK_REACH = 280;

/** The last flock fills every lane: drag the runner off the track. */
export class vantu_kel_level_211 extends RoadLevel {
  /** The warning of every wave, and the two that the last wave adds. */
  exclamationNode!: Node;
  otherExclamationNode!: Node[];
  runner = needs(Friend);
  /** The lane that the runner heads for. */
  private currentPos = 1;
  /** True while the runner is carried or springs back. */
  private isMove = false;

  override onLoad() {
    super.onLoad();
    const { carNode } = this;
    draggable(this, carNode, {
      oneFinger: true,
      easing: linear,
      // Stops update from drifting the runner back to its lane under the finger.
      move: () => void (this.isMove = true),
      // The runner is off the track once its middle is more than 430 / 2 + 96 / 2 = 263 px from
      // the centre.
      fits: () => !this.touches(this.mapNode),
      hit: () => this.escape(),
      miss: (_touch, held) => this.springBack(held),
    });
    this.every(SECONDS_PER_STRIDE, () => void (carNode.scaleX *= -1));
    this.after(PAUSES[0]!, () => this.cattleGo(0));
  }

  override update(seconds: number) {
    this.speedUp(seconds);
    this.scroll(seconds);
    if (!this.isMove) this.driftTo(LANES[this.currentPos]!, seconds);
    // Waiting flocks are inactive and don't count. The state check keeps one collision from
    // crashing again in the next frame.
    const flock = this.gameState === 0 && this.otherCarNode.find(other => other.active && this.touches(other));
    if (!flock) return;
    // Also drops the call queued in the flock's tween, so no further wave follows.
    flock.stopTweens();
    this.runner.feel('dizzy').act('totter');
    this.crash();
  }

  protected override steer(side: number) {
    super.steer(side);
    // Steering outwards from an outer lane leaves the lane as it is.
    this.currentPos = clamp(this.currentPos + side, 0, LANES.length - 1);
  }

  /**
   * The glide aims at the lane chosen when it starts. If the player steers during those 0.3 s, the
   * drift takes over from there once isMove is false.
   */
  private springBack(held: Drag) {
    this.hideHand();
    held.glideTo({ x: LANES[this.currentPos]!, y: RUNNER_Y }, 0.3, () => void (this.isMove = false));
  }

  private escape() {
    this.isMove = true;
    this.rightNode!.x = clamp(this.carNode.x, -MARK_REACH, MARK_REACH);
    this.runner.feel('happy').act('dance');
    this.arrive();
  }

  private cattleGo(wave: number) {
    const isLast = wave === PAUSES.length - 1;
    // The last flock already holds sheep for all lanes, so it stays centred.
    const x = isLast ? 0 : LANES[this.currentPos]!;
    const flock = this.otherCarNode[wave]!;
    this.exclamationNode.x = flock.x = x;
    flock.active = true;
    for (const mark of [this.exclamationNode, ...(isLast ? this.otherExclamationNode : [])]) blink(mark);
    // The speed is 0 after a crash or a win, and dividing by it below would give a run without
    // end.
    if (this.speed === 0) return;
    audio.effect(sound('rumble'));
    this.runner.feel('afraid', 1.5);
    // At 400 px/s the sheep do 480, so the 1132 px take about 2.4 s after the 1 s of warning. The
    // duration is fixed here and doesn't follow later changes of speed.
    tween(flock)
      .wait(1)
      .to((RUN.from - RUN.to) / (this.speed * STAMPEDE), { y: RUN.to })
      .call(() => isLast || this.after(PAUSES[wave + 1]!, () => this.cattleGo(wave + 1)))
      .to(0.2, { opacity: 0 })
      .hide();
  }
}

/**
 * Shows the mark twice in 1.4 s and ends transparent, ready for the next wave.
 */
function blink(mark: Node) {
  const [on, off] = [
    { opacity: 255, scale: 1.1 },
    { opacity: 0, scale: 1 },
  ];
  tween(mark).to(0.2, on).wait(0.3).to(0.1, off).wait(0.3).to(0.1, on).wait(0.3).to(0.1, off);
}

const { block, disc, edged, row, times } = paint;
const TILE = 800;

const daisy = (x: number, y: number) => [
  times(5, i => paint.at(x, y, disc(0, 11, 16, white), 1, i * 72)),
  disc(x, y, 13, sun),
];
const picnic = (x: number, y: number) => [
  edged(block(x, y, 130, 170, pink, 14)),
  row(3, 40, dx => block(x + dx, y + 4, 14, 162, '#FFC9D6')),
  edged(block(x, y + 116, 90, 40, cream, 18)),
];
const { fields, ground, controls } = roadScene({
  width: 430,
  height: TILE,
  verge: '#A9DB84',
  surface: '#E8907A',
  praiseY: 120,
  markings: [
    row(4, 141.679, x => block(x, -TILE / 2, 8, TILE + 2, cream)),
    row(3, 141.679, x => paint.line('#F3B5A4', 12, x - 30, 0, x, 30, x + 30, 0)),
    picnic(298, 40),
    picnic(-298, -300),
    daisy(-280, 200),
    daisy(-330, 60),
    daisy(270, -200),
    daisy(330, 320),
  ],
});

const flock = (name: string, lanes: number[]) =>
  node(
    name,
    { y: RUN.from, active: false },
    ...lanes.flatMap(x =>
      [36, -28].map((y, i) =>
        picture(
          'sheep',
          'fluffy-sheep',
          { x: x + (i ? 6 : -6), y, width: 124, height: 115 },
          swaying(7, 0.3 + i * 0.06),
        ),
      ),
    ),
  );
/**
 * Sheep are 124 px wide and lanes 142 px apart, so the whole flock leaves gaps of about 18 px, far
 * too narrow for the 96 px runner.
 */
const flocks = [flock('first flock', [0]), flock('second flock', [0]), flock('whole flock', LANES)];
const warning = (x: number) => picture('warning', 'warning', { ...square(x, 330, 120), opacity: 0 });
const [middle, ...outer] = [warning(0), warning(LANES[0]!), warning(LANES[2]!)];
const runner = friend(
  'athlete',
  { animal: 'tiger', wears: 'sportsKit', hat: 'headband', does: 'run' },
  { y: -110, size: 240 },
);
const carNode = node('runner', { y: RUNNER_Y, width: 96, height: 200 }, runner);

export default level(
  vantu_kel_level_211,
  '快躲开奔跑的羊群！',
  { ...fields, carNode, runner, otherCarNode: flocks, exclamationNode: middle!, otherExclamationNode: outer },
  ...ground,
  ...flocks,
  middle!,
  ...outer,
  glow(carNode),
  carNode,
  ...controls,
  rightMark({ y: 290 }),
);

/**
 * At x 300 the runner's left edge is at 252, beyond the track's edge at 215.
 */
export const solve = [drag('runner', { to: [300, -120] })];
/**
 * Without any steering the first flock comes down the runner's own lane.
 */
export const wrong = [until(fieldIs('gameState', 2))];
