/*
 * Answers drags on a finish line and two props and taps on two runners, of which only the line can
 * win. onLoad gives each node its listeners and pairs props with refusals and runners with excuses
 * by index. A line let go far enough to the right goes to pass, which sets isPass; from then on
 * the line and the runners ignore touches. Other tries get a wrong mark and a speech bubble.
 */
import {
  audio,
  burst,
  clamp,
  type Node,
  type NodeSpec,
  needs,
  node,
  overlap,
  type Picture,
  pic,
  picture,
  type Sound,
  sound,
  tween,
} from '#engine';
import { draggable, follow, listen, popUp } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  glow,
  groundShadow,
  ink,
  paint,
  painting,
  park,
  remark,
  setGlow,
  speakUp,
  square,
  sun,
  WINDOW,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/** The line must be let go right of this x. */
const TORTOISE_TOES = 70;
const LIMIT = 350;
/**
 * One click sound for every sixth move that is followed, so that a drag rattles without a sound on
 * each event.
 */
const MOVES_PER_CLICK = 6;
const SECONDS_HOME = 0.3;
/** How far behind the pole the tortoise comes to stand. */
const STEP = 135;

/** The tortoise will never reach the finish, but the finish stands on wheels. */
export class vantu_kel_level1246 extends NumberedLevel {
  /** The finish line, two props and the cup. */
  contorlNode!: Node[];
  touchErrorNode!: Node[];
  bulingbulingAudio!: Sound;
  tortoise = needs(Friend);
  hare = needs(Friend);
  /** What the tortoise says to a finish that stops too early, and to the carrot and the skateboard. */
  closer!: Node;
  refusals!: Node[];
  /** What the two runners say when they are poked. */
  excuses!: Node[];
  protected override quakes = false;
  protected override tellsIdle = false;
  private isPass = false;

  override onLoad() {
    this.addTouchEvent_1(this.contorlNode[0]!);
    // Leaves out the finish in front and the cup at the end, so that i starts at 0 for the carrot,
    // as it does in refusals.
    for (const [i, prop] of this.contorlNode.slice(1, -1).entries()) this.setUpProp(prop, this.refusals[i]!);
    for (const [i, decoy] of this.touchErrorNode.entries())
      listen(this, decoy, { start: () => this.poke(decoy, this.excuses[i]!) });
  }

  override onDisable() {
    // The switch belongs to the engine and not to this node, so it would outlive the level.
    overlap.on = false;
  }

  private addTouchEvent_1(line: Node) {
    // Taken once on load, before any drag, so a line caught on its way back still returns to where
    // it first stood.
    const home = line.position;
    let moves = 0;
    listen(this, line, {
      start: () => {
        if (this.isPass) return;
        this.clickMusic();
        // The line may be caught while it is still rolling home; that tween would pull against the
        // finger.
        line.stopTweens();
      },
      move: touch => {
        if (this.isPass) return;
        // The limit acts one move late.
        if (Math.abs(line.x) > LIMIT) return void (line.x = clamp(line.x, -LIMIT, LIMIT));
        if (++moves % MOVES_PER_CLICK === 0) this.clickMusic();
        follow(line, touch, { axis: 'x', offStage: true });
        // The same test as in lift, so the glow tells the player that letting go now would win.
        setGlow(line, line.x > TORTOISE_TOES);
        touch.stop();
      },
      lift: () => {
        if (this.isPass) return;
        this.clickMusic();
        if (line.x > TORTOISE_TOES) return this.pass(line);
        this.playWrongAction(this.node, line.position);
        speakUp(this.closer);
        tween(line).to(SECONDS_HOME, home);
      },
    });
  }

  /**
   * A prop has no winning place: only miss is handled, and it undoes the growth that start began.
   */
  private setUpProp(prop: Node, refusal: Node) {
    draggable(this, prop, {
      home: SECONDS_HOME,
      start: () => {
        this.clickMusic();
        tween(prop).to(0.1, { scale: 1.1 });
      },
      miss: () => {
        this.playWrongAction(this.node, prop.position);
        speakUp(refusal);
        tween(prop).to(0.1, { scale: 1 });
      },
    });
  }

  private poke(decoy: Node, excuse: Node) {
    if (this.isPass) return;
    tween(decoy).to(0.1, { scale: 1.1 }).to(0.1, { scale: 0.9 }).to(0.1, { scale: 1 });
    this.playWrongAction(this.node, decoy.position);
    speakUp(excuse);
  }

  private pass(line: Node) {
    // Set before anything else, so that touches during the celebration are turned away by the line
    // and the runners.
    this.isPass = true;
    this.decideWin();
    setGlow(line, false);
    // Relies on the order finish, carrot, skateboard, cup in the level call below.
    const cup = this.contorlNode[3]!;
    popUp(cup);
    burst(this.node, 'confetti', cup.position);
    audio.effect(this.bulingbulingAudio);
    this.tortoise.feel('happy').attach(cup, 'paw', { x: 20, y: 70 });
    // one step takes him across, so that he hides nothing of the finish
    const across = line.x + POLE - STEP;
    // walkTo counts from the tortoise's parent, the spot at x 215. With the line at 120, across is
    // 120 - 50 - 135 = -65, and the target becomes -65 - 215 = -280.
    this.tortoise.walkTo({ x: across - this.tortoise.node.parent!.x }, () => this.tortoise.cheer(), 0.5);
    this.hare.feel('surprise').act('stomp');
    this.after(0.6, () => this.playRightAction(this.node, { x: 250, y: 275 }));
  }
}

const { block, disc, line, outlined, row, times } = paint;
/**
 * Paints only the dark squares, those where row plus column is even, over one white block. That
 * block is 6 px larger and starts 3 px lower, which leaves an even rim.
 */
const chequers = (columns: number, rows: number, y: number, size: number) => [
  outlined(block(0, y - 3, columns * size + 6, rows * size + 6, white)),
  times(rows, r => row(columns, size, (x, c) => (r + c) % 2 === 0 && block(x, y + r * size, size, size, ink))),
];
const wheels = (y: number) => [
  outlined(block(0, y + 18, 130, 20, coral, 10)),
  row(2, 88, x => outlined(disc(x, y + 8, 48, sun), disc(x, y + 8, 12, white))),
];
/** The pole stands so far left of the node that the finish meets the tortoise only where it may be let go. */
const POLE = -50;
/**
 * Moves the touch area with the pole: the anchor is 0.5 + 50 / 170 = 0.794, so the 170 px run from
 * -135 to 35 around the node, with their middle at -50.
 */
const finish = painting(
  'finish',
  { x: -200, y: -80, width: 170, height: 560, anchorX: 0.5 - POLE / 170 },
  paint.at(POLE, 0, [
    chequers(3, 5, -250, 28),
    outlined(block(0, -100, 16, 390, white, 8)),
    chequers(6, 3, 190, 30),
    wheels(-104),
    wheels(-278),
  ]),
);
const track = painting('track', { y: -365 }, [
  block(0, 0, WINDOW.width, 195, '#EBA387'),
  [10, 185].map(y => line(white, 6, -WINDOW.width / 2, y, WINDOW.width / 2, y)),
]);
const tortoise = friend(
  'tortoise',
  {
    animal: 'tortoise',
    wears: 'redKit',
    hat: 'headband',
    back: 'tortoiseShell',
    feels: 'sweat',
    does: 'tiptoe',
    looks: 'left',
    reacts: true,
  },
  { y: -200, size: 420 },
);
const hare = friend(
  'hare',
  { animal: 'rabbit', wears: 'greenKit', feels: 'sleep', does: 'sit' },
  { y: -130, size: 280 },
);
/**
 * The spot takes the touches and holds the runner, so the runner's own x counts from the spot. Its
 * name comes from the runner, as in 'hare spot', which the tries at the end use.
 */
const decoy = (x: number, y: number, height: number, runner: NodeSpec) =>
  node(`${runner.name} spot`, { x, y, width: height * 0.42, height }, runner);
const decoys = [decoy(-30, 185, 260, hare), decoy(215, -110, 400, tortoise)];
const prop = (name: string, icon: Picture, x: number) => picture(name, icon, square(x, -430, 125));
const props = [prop('carrot', pic('carrot'), 10), prop('skateboard', pic('skateboard'), 250)];
const cup = picture('cup', 'trophy', { ...square(40, 40, 150), active: false });
const says = (name: string, words: string) => remark(name, words, { x: 205, y: 190, width: 310, height: 120 }, 'below');
const closer = says('closer', '再过来一点！');
const refusals = [says('carrot talk', '嘘！别把兔子馋醒了！'), says('skateboard talk', '我晕滑板……')];
const excuses = [
  remark('hare talk', '再睡五分钟……', { x: -222, y: 275, width: 240, height: 120 }, 'right'),
  says('tortoise talk', '我已经在冲刺了！'),
];

/**
 * The finish comes after the hare's spot and before the tortoise's, so it passes in front of the
 * one and behind the other.
 */
export default level(
  vantu_kel_level1246,
  '怎么让乌龟赢得比赛？',
  {
    contorlNode: [finish, ...props, cup],
    touchErrorNode: decoys,
    bulingbulingAudio: sound('magic'),
    tortoise,
    hare,
    closer,
    refusals,
    excuses,
  },
  park({ variant: 4, sunless: true, bare: true, horizon: 130 }),
  track,
  decoys[0]!,
  glow(finish),
  finish,
  decoys[1]!,
  ...[10, 250].map(x => groundShadow(x, -474, 120)),
  ...props,
  cup,
  closer,
  ...refusals,
  ...excuses,
);

/**
 * Ends at -200 + 320 = 120, right of the 70 that is needed and well inside the limit of 350.
 */
export const solve = [drag('finish', { by: [320, 0] })];
export const wrong = [drag('skateboard', { to: 'tortoise spot' }), tap('hare spot')];
