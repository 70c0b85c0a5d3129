/*
 * A speaker blares until its cable is pulled while a second finger holds it. The listeners set in
 * start feed press, which keeps isPressMp3 up to date, and pull, which reads it on each move:
 * without a hold the whole rig slides after the finger, with one the move ends in unplug. Letting
 * go of the cable springs the rig back. The constants below the class draw the scene, and the
 * record at the end ties its nodes to the class fields.
 */
import {
  always,
  audio,
  backOut,
  burst,
  clamp,
  go,
  hide,
  keys,
  type Node,
  needs,
  node,
  pic,
  picture,
  pulse,
  Skeletal,
  Skeleton,
  shake,
  skeletal,
  sound,
  type Touch,
  tween,
} from '#engine';
import { listen } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  groundShadow,
  ink,
  lilac,
  livingRoom,
  mouseSign,
  paint,
  painting,
  remark,
  speakUp,
  square,
  sun,
  white,
} from '#scenery';
import { lift, press, slide } from '#solving';

/** How far the speaker comes along with its cable while nobody holds it. */
const SLACK = 60;
/**
 * Times both the thud and the blare loop, which lasts two beats, so that picture and sound keep
 * the same pace.
 */
const SECONDS_PER_BEAT = 0.5;

/** The speaker follows every tug at its cable: hold it with one finger and pull with another. */
export class vantu_kel_level_143 extends ClassicLevel {
  /** The cable, plugged in and unplugged. */
  line1!: Node;
  line2!: Node;
  mp3!: Node;
  lineTouchNode!: Node;
  /** Holds the speaker and the plugged cable, which slide together. */
  rig!: Node;
  /** Shows on the speaker while it is held. */
  paw!: Node;
  complaint!: Node;
  /** What he says to a finger on the speaker that comes and goes. */
  pardon!: Node;
  boom = needs(Skeleton);
  neighbour = needs(Friend);
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };
  private isPressMp3 = false;

  override start() {
    listen(this, this.mp3, { start: () => this.press(true), lift: () => this.press(false) });
    // The two methods are handed over unbound but use this, so listen has to call them on its
    // first argument.
    listen(this, this.lineTouchNode, {
      start: () => this.takesMoves() && this.onBtnSound(),
      move: this.pull,
      lift: this.letGo,
    });
    // The check falls inside the timer, so the thud goes quiet once moves are no longer taken,
    // with no timer to cancel.
    this.every(SECONDS_PER_BEAT, () => this.takesMoves() && audio.setVolume(audio.effect(sound('thud')), 0.4));
  }

  private press(isDown: boolean) {
    if (!this.takesMoves()) return;
    if (isDown) this.onBtnSound();
    else if (this.isPressMp3) speakUp(this.pardon);
    // Comes last because the branch above needs the old value: a lift speaks only if a press was
    // counted before it.
    this.isPressMp3 = this.paw.active = isDown;
  }

  /**
   * Either slides the rig or, with the speaker held, wins at the first move, however small.
   */
  private pull({ delta }: Touch) {
    if (!this.takesMoves()) return;
    if (this.isPressMp3) return this.unplug();
    // A spring-back from letGo may still be running and would fight the finger over rig.x.
    this.rig.stopTweens();
    // The rig goes half as far as the finger and stays within 0 and SLACK: from 50, a move of 30
    // gives 65, cut to 60. Pulling left stops at 0.
    this.rig.x = clamp(this.rig.x + delta.x / 2, 0, SLACK);
  }

  private letGo() {
    if (!this.takesMoves()) return;
    tween(this.rig).to(0.3, { x: 0 }, backOut);
    speakUp(this.complaint);
  }

  /**
   * Swaps the cables and lets the loose one jump by an offset from the socket. It lies outside the
   * rig, so the speaker stays put meanwhile.
   */
  private unplug() {
    this.line1.active = this.paw.active = false;
    this.line2.active = true;
    tween(this.line2).jump(0.4, { x: 90, y: -130 }, 70);
    audio.effect(sound('pop'));
    burst(this.node, 'stars', this.line2.position, { amount: 8 });
    this.boom.play('silent');
    this.neighbour.poseHands(null).act('stand').feel('happy', 1.2);
    // Waits exactly as long as the happy look is asked to last, so sleep follows on from it.
    this.after(1.2, () => this.neighbour.feel('sleep'));
    this.winOnce();
  }
}

const { block, disc, line, outlined, row } = paint;
const [FLOOR, SOCKET] = [-440, { x: -20, y: -290 }];

const cone = (size: number) =>
  outlined(disc(0, 0, size, '#DDD6EA'), disc(0, 0, size * 0.76, '#4E4763'), disc(0, 0, size * 0.3, coral));
/**
 * Each pair is a note's starting x and a number that steers its drift. For the first, x is -70 +
 * 45 = -25 in its go step and the angle is 18.
 */
const notes = [
  [-90, -70],
  [10, 20],
  [100, 110],
] as const;
/**
 * The animations reach parts by name, so the names built from the index must agree in the
 * pictures, in blare and in silent.
 */
const blaring = new Skeletal(
  [
    painting(
      'case',
      {},
      outlined(
        row(2, 190, x => block(x, -232, 50, 30, ink, 8)),
        block(0, -215, 290, 440, lilac, 34),
        block(146, -120, 22, 84, '#DDD6EA', 6),
      ),
      painting('woofer', { y: -70 }, cone(220)),
      painting('tweeter', { y: 125 }, cone(120)),
      painting('lamp', { x: 104, y: 186 }, outlined(disc(0, 0, 28, '#9BFF6B'))),
    ),
    ...notes.map(([x], i) =>
      picture(`note ${i}`, i % 2 ? pic('musical-notes') : pic('musical-note'), square(x, 280 + (i % 2) * 50, 110)),
    ),
  ],
  {
    blare: always(
      2 * SECONDS_PER_BEAT,
      pulse('woofer', 1.16, 2),
      pulse('tweeter', 1.2, 4),
      shake('case', 3, 6),
      ...notes.flatMap(([x, way], i) => [
        go(`note ${i}`, { x: way - x / 2, y: 130 + i * 30, angle: -x / 5 }),
        keys(`note ${i}`, { opacity: i % 2 ? [255, 255, 255, 255, 0] : [120, 255, 255, 255, 0] }),
      ]),
    ),
    silent: always(1, hide('lamp', ...notes.map((_, i) => `note ${i}`))),
  },
);
const boom = skeletal('boom', blaring, {}, { animation: 'blare' });
const paw = picture('paw', 'paw', { ...square(-40, 10, 170), active: false });
const mp3 = node('speaker', { x: -180, y: FLOOR + 230, width: 290, height: 450 }, boom, paw);

const plug = outlined(block(104, -17, 50, 34, sun, 8), block(46, -40, 96, 80, sun, 20));
/**
 * Draws the same path twice, ink 26 wide under white 14 wide, which leaves an edge of 6 on either
 * side.
 */
const lead = (...xy: number[]) => [line(ink, 26, ...xy), line(white, 14, ...xy)];
const line1 = painting('cable', SOCKET, [
  lead(120, 0, 160, -8, 190, -40, 205, -100, 235, -140, 290, -156, 700, -160),
  plug,
]);
const line2 = painting('loose cable', { ...SOCKET, active: false }, [
  lead(120, 0, 170, -6, 220, -24, 700, -30),
  outlined(row(2, 36, y => block(-18, y - 6, 44, 12, '#DDD6EA', 5))),
  plug,
]);
/**
 * Kept out of the rig, so the touch area doesn't move away as the speaker slides.
 */
const lineTouchNode = node('plug', { x: SOCKET.x + 190, y: SOCKET.y - 50, width: 380, height: 250 });
const rig = node('rig', {}, groundShadow(-180, FLOOR, 340), line1, mp3);
const neighbour = friend(
  'grandpa',
  { animal: 'tortoise', wears: 'grandpa', feels: 'cross', does: 'tremble', hands: 'ears', looks: 'left' },
  { x: 205, y: -270, size: 450 },
);
const bubble = { x: 170, y: 340, width: 360, height: 120 };
const complaint = remark('complaint', '它跟着跑！得按住它！', bubble, 'below');
const pardon = remark('pardon', '啥？太吵，听不见！', bubble, 'below');

export default level(
  vantu_kel_level_143,
  '怎么让音箱安静下来？',
  { line1, line2, mp3, lineTouchNode, rig, paw, complaint, pardon, boom, neighbour },
  livingRoom({ variant: 1, tone: 'butter', time: 'dusk' }),
  neighbour,
  lineTouchNode,
  rig,
  line2,
  complaint,
  pardon,
  rightMark({ x: -170, y: 170 }),
  mouseSign(),
);

/**
 * The speaker must be pressed first; otherwise the slide would just drag the rig along.
 */
export const solve = [press('speaker', 1), press([40, SOCKET.y], 2), slide(2, [140, SOCKET.y]), lift(2), lift(1)];
