/*
 * Runs a drag puzzle in which a spider on a thread has to be dropped on the robot to frighten it
 * out of its castle. The start method gives the decoys and the spider their drag handlers, and the
 * thread is laid anew whenever the spider moves. A hit plays a chain: smoke first, then the
 * startled robot and the opening walls side by side, then the win. A missed drop of the spider
 * restarts the level, while a returned decoy or a tap on the robot brings a scolding.
 */
import {
  audio,
  bus,
  type Node,
  needs,
  node,
  part,
  pics,
  picture,
  point,
  type Sound,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, draggable, shake } from '#gestures';
import { level, popWrong, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { FrameAnim, glow, groundShadow, ink, papered, square, standingAt, swaying, wood } from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** The robot keeps all toys in its castle, and fears nothing but a rubber spider that comes in one go. */
export class vantu_kel_level_173 extends PropLevel {
  /** The spider, the robot, and the robot when it is startled. */
  m1!: Node;
  m2!: Node;
  m9!: Node;
  /** The halves of the castle. */
  m3!: Node;
  m7!: Node;
  /** The decoys. */
  m4!: Node;
  m5!: Node;
  m6!: Node;
  /** The thread; it is anchored at its left end. */
  line1!: Node;
  smoke!: Node;
  mouse = needs(Friend);
  smokeSound!: Sound;
  boxSound!: Sound;
  jumpSound!: Sound;
  protected override winTimes = { start: 0.3, before: 0.5, after: 0.7 };
  protected override wrongForm = { form: 'locked' } as const;

  override start() {
    const decoys: [Node, why: string][] = [
      [this.m4, '机器人只吃电池。'],
      [this.m5, '它今天不过生日。'],
      [this.m6, '接住了！它是守门员。'],
    ];
    for (const [decoy, why] of decoys) this.prop(decoy, { returned: () => this.scoff(decoy, why) });
    const { m1: spider } = this;
    // Half the difference in size is how far the spider's middle may go before its edge leaves the
    // parent. The parent is the reach node, 750 by 840, so a spider 150 wide would get -300 to
    // 300.
    const [x, y] = [(spider.parent!.width - spider.width) / 2, (spider.parent!.height - spider.height) / 2];
    draggable(this, spider, {
      x: [-x, x],
      y: [-y, y],
      target: this.m2,
      home: false,
      move: () => this.layThread(),
      hit: () => this.scare(),
      miss: () => this.gameError2(),
    });
    // The thread is declared 200 long, so it has to be fitted to the spider once before the first
    // move.
    this.layThread();
  }

  /**
   * The robot's clicks part finds this method by its name, so the two must be renamed together.
   */
  onOKBtn(touch: Touch) {
    if (this.takesMoves()) this.scoff(touch.current!, '它更霸道了。');
  }

  private scoff(at: Node, why: string) {
    this.gameError(at.position, { why });
    shake(this.m2);
    this.mouse.refuse('cry');
  }

  /** The surprise is spoilt: the level restarts. */
  private gameError2() {
    this.onBtnSound();
    this.mouse.refuse('cry');
    // Hangs on the end of the wrong mark's tween, so the restart comes 0.1 seconds after the mark
    // has played.
    const gone = () => this.after(0.1, () => bus.emit('onRestartBtn'));
    popWrong(this.errorNode!, this.errorSound, { at: this.m1.position, grow: 0.2, hold: 0.3 }).call(gone);
  }

  /**
   * Stretches and turns the thread from its fixed left end to the spider. The two have different
   * parents, so both points are taken in world space. At the start the spider is at y 200 and the
   * pin at y 395, which gives a length of 195.
   */
  private layThread() {
    const way = point.sub(this.m1.toWorld(), this.line1.toWorld());
    this.line1.width = point.length(way);
    // A length of zero has no direction, so the thread then keeps its last angle.
    if (this.line1.width > 0) this.line1.angle = point.angle(way);
  }

  private scare() {
    this.decideWin();
    // The startled robot carries a spider of its own, so the loose one and its thread must go
    // along with the calm robot.
    for (const each of [this.m1, this.m2, this.line1]) each.active = false;
    audio.effect(this.smokeSound);
    this.smoke.active = true;
    // The smoke hides the swap: the startled robot and the moving walls only come once its frames
    // have run.
    this.smoke.get(FrameAnim)!.playOnce(() => {
      this.smoke.active = false;
      this.jumpInFright();
      this.openCastle();
    });
  }

  private jumpInFright() {
    // Read once, before the tween starts, so that both hops share one base. From -50 the robot
    // goes to -10 and then -90, twice, and so comes to rest at the height of the calm robot.
    const { y } = this.m9;
    this.m9.active = true;
    tween(this.m9)
      .wait(0.3)
      .repeat(2, jump =>
        jump
          .call(() => audio.effect(this.jumpSound))
          .to(0.05, { y: y + 40, scaleY: 1.1 })
          .to(0.05, { y: y - 40, scaleY: 1 }),
      )
      .call(() => shake(this.m9, { times: 30, reach: 4 }));
  }

  private openCastle() {
    // Both walls fall outwards within the same 0.3 seconds, so the call on the second one serves
    // for the pair. The win follows 0.6 seconds later.
    tween(this.m3).by(0.3, { x: -200, y: -100, angle: 90 });
    tween(this.m7)
      .by(0.3, { x: 200, y: -100, angle: -90 })
      .call(() => {
        audio.effect(this.boxSound);
        this.mouse.feel('laugh');
        this.after(0.6, () => this.gameRight());
      });
  }
}

const FLOOR = -190;
const HALF = { y: FLOOR, width: 230, height: 500, anchorY: 0 };
const m3 = picture('left wall', 'cardboard-castle-half', { ...HALF, x: -95, anchorX: 0 });
/**
 * The anchor is the point round which the wall turns as it falls. It lies about 185 from the left
 * edge of a box 230 wide, 70 right of the middle, which is why the picture inside is shifted by
 * -70.
 */
const m7 = node(
  'right wall',
  { ...HALF, x: 318, anchorX: 0.8040348 },
  picture('wall', 'cardboard-castle-half', { x: -70, y: 250, scaleX: -1 }),
);
/**
 * Listed before the walls in the level, so the toys stay behind them until the castle opens.
 */
const hoard = [
  picture('teddy', 'teddy-bear', standingAt(-5, FLOOR + 10, 170)),
  picture('drum', 'drum', standingAt(280, FLOOR + 10, 150)),
  picture('train', 'locomotive', standingAt(280, FLOOR + 135, 130)),
  picture('present', 'wrapped-gift', standingAt(-15, FLOOR + 160, 120)),
];
const m2 = picture('robot', 'robot-bossy', { x: 150, y: -90 }, clicks(vantu_kel_level_173, 'onOKBtn'));
const m9 = picture(
  'startled robot',
  'robot-startled',
  { x: 150, y: -50, active: false },
  picture('spider on head', 'rubber-spider', { y: 175 }, swaying(8, 0.4)),
);
const spriteFrames = pics('poof-1', 'poof-2', 'poof-3');
const smoke = picture(
  'smoke',
  'poof-1',
  { ...square(150, -80, 500), active: false },
  part(FrameAnim, { spriteFrames, duration: 0.14 }),
);

/**
 * Shared by the pin, the thread's fixed end and the spider's x, so the thread hangs straight down
 * at first.
 */
const PIN = { x: -225, y: 395 };
const pin = shape('pin', square(PIN.x, PIN.y, 26), { form: 'circle', fill: wood, line: ink });
const line1 = shape('thread', { ...PIN, width: 200, height: 5, anchorX: 0 }, { fill: ink });
const m1 = picture('spider', 'rubber-spider', { x: PIN.x, y: 200 });
const mouse = friend('mouse', { animal: 'mouse', wears: 'dungarees', feels: 'sad' }, { x: -255, y: -320, size: 350 });
const m4 = picture('banana', 'banana', standingAt(-130, -475, 125));
const m5 = picture('balloon', 'balloon', standingAt(60, -475, 150));
const m6 = picture('ball', 'soccer-ball', standingAt(250, -475, 125));

export default level(
  vantu_kel_level_173,
  '怎么吓跑霸道机器人？',
  {
    m1,
    m2,
    m3,
    m4,
    m5,
    m6,
    m7,
    m9,
    line1,
    smoke,
    mouse,
    smokeSound: sound('whoosh'),
    boxSound: sound('thud'),
    jumpSound: sound('jump'),
  },
  papered({ variant: 1, tone: 'blue', horizon: -140 }),
  ...hoard,
  m3,
  m7,
  groundShadow(150, -295, 230),
  m2,
  m9,
  mouse,
  m4,
  m5,
  m6,
  line1,
  pin,
  node('reach', { width: 750, height: 840 }, glow(m1), m1),
  smoke,
  rightMark({ x: 140, y: 320 }),
);

export const solve = [drag('spider', { to: 'robot' })];
export const wrong = [drag('banana', { to: 'robot' }), tap('robot')];
