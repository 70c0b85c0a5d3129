/*
 * Lets the player set a clock by turning its two hands. A touch on a handle makes it the current
 * one, moves add the finger's change of angle to the hand that holds the handle, and lifting
 * compares both hands with their right angles. The hands may be set in either order, because each
 * release checks the pair. When both fit, the bell rings, the finale plays and the win is reported
 * once.
 */
import {
  audio,
  type Color,
  label,
  type Node,
  type NodeSpec,
  node,
  type Point,
  pic,
  picture,
  point,
  sound,
  type Touch,
} from '#engine';
import { appearsAtEnd, endsUp, playFinale } from '#finale';
import { listen } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { friend } from '#puppet';
import {
  blue,
  cafe,
  coral,
  cream,
  groundShadow,
  ink,
  paint,
  painting,
  square,
  standingAt,
  sun,
  white,
  wood,
} from '#scenery';
import { arc, type Exceptions, stroke } from '#solving';

/** Tea is at three, and the guests would rather move the clock than wait. */
export class vantu_kel_level_44 extends ClassicLevel {
  /** The handles; each is a child of its hand. */
  hoursTouchNode!: Node;
  minutesTouchNode!: Node;
  /** x is the right angle, within ±180; y is the allowed deviation. */
  hoursRightInfo: Point = { x: 0, y: 0 };
  minutesRightInfo: Point = { x: 0, y: 0 };
  /**
   * The handle taken last; moves that reach the other one are ignored.
   */
  private curTouchNode: Node | null = null;
  private touchEndFlag = true;
  private winFlag = false;
  /**
   * The finger's angle at the previous move, or null when there is nothing to compare with yet.
   */
  private lastAngle: number | null = null;

  override onLoad() {
    this.initTouchEvent();
  }

  private initTouchEvent() {
    for (const handle of [this.hoursTouchNode, this.minutesTouchNode]) {
      listen(this, handle, {
        start: () => this.take(handle),
        move: touch => this.turn(handle, touch),
        lift: () => this.release(),
      });
    }
  }

  /**
   * Forgetting the last angle matters here: otherwise the first move would add the gap between the
   * old touch and the new one.
   */
  private take(handle: Node) {
    this.touchEndFlag = false;
    this.curTouchNode = handle;
    this.lastAngle = null;
  }

  /** The hand follows the change of the finger's angle, so it never jumps to the finger. */
  private turn(handle: Node, touch: Touch) {
    if (this.touchEndFlag || this.winFlag || handle !== this.curTouchNode) return;
    // Measured around the middle of the level, where the hands have their pivot. Just differences
    // are used, so the 90 taken off cancels out.
    const angle = point.angle(this.node.fromWorld(touch.point)) - 90;
    const hand = handle.parent!;
    // The first move after a touch merely records its angle. The double remainder keeps the hand
    // from 0 up to 360, even when the finger's angle jumps by a full turn: from 10, a change of
    // -358 gives 12.
    if (this.lastAngle !== null) hand.angle = (((hand.angle + angle - this.lastAngle) % 360) + 360) % 360;
    this.lastAngle = angle;
  }

  private release() {
    this.onBtnSound();
    if (this.touchEndFlag || this.winFlag) return;
    this.touchEndFlag = true;
    this.lastAngle = null;
    // Both hands are checked before deciding, so both angles are brought within one turn whatever
    // the first result is.
    const minutesFit = this.checkAngleRight(this.minutesTouchNode, this.minutesRightInfo);
    const hoursFit = this.checkAngleRight(this.hoursTouchNode, this.hoursRightInfo);
    if (!minutesFit || !hoursFit) return;
    console.log('## winFlag');
    this.winFlag = true;
    audio.effect(sound('bell'));
    playFinale(this.node);
    this.winOnce();
  }

  /**
   * Brings the angle within ±180 before comparing, and the edge of the tolerance still counts. A
   * hand at 275 becomes -85, which is 5 from the hour hand's -90 and fits; one at 355 becomes -5
   * and fits the minute hand's 0.
   */
  private checkAngleRight(handle: Node, info: Point) {
    const hand = handle.parent!;
    hand.angle %= 360;
    const angle = Math.abs(hand.angle) > 180 ? hand.angle - 360 * Math.sign(hand.angle) : hand.angle;
    return Math.abs(angle - info.x) <= info.y;
  }
}

const { at, block, disc, line, outlined, polygon, times } = paint;
/**
 * Positive angles run counterclockwise, so numerals go by -30 each: 3 is turned by -90 and lands
 * on the right.
 */
const dial = painting(
  'dial',
  {},
  [
    outlined(
      polygon('#B9773F', -230, 150, 230, 150, 0, 390),
      disc(0, 0, 560, '#CF8D50'),
      disc(0, 0, 504, cream),
      paint.arch(0, 288, 70, 66, '#6B4428'),
    ),
    times(12, i => at(0, 0, line(ink, 6, 0, 234, 0, 246), 1, i * 30)),
  ],
  ...times(12, i => label(`numeral ${i + 1}`, `${i + 1}`, point.turned({ x: 0, y: 200 }, -30 * (i + 1)), { size: 50 })),
);
/**
 * The touch areas begin 30 from the pivot and reach 145 for the hour hand and 240 for the minute
 * hand, so the longer one can still be gripped when the hands overlap.
 */
const handle = (name: string, length: number) => node(name, { y: 30, width: 100, height: length, anchorY: 0 });
const [hourHandle, minuteHandle] = [handle('hour handle', 115), handle('minute handle', 210)];
const hand = (name: string, angle: number, length: number, width: number, color: Color, grip: NodeSpec) =>
  painting(
    name,
    { angle },
    outlined(
      block(0, -24, width, length - 20, color, 10),
      polygon(color, -width - 4, length - 52, width + 4, length - 52, 0, length),
    ),
    grip,
  );
const guest = (name: string, animal: 'sloth' | 'rabbit', x: number) =>
  friend(
    name,
    {
      animal,
      wears: x < 0 ? 'waistcoat' : 'granny',
      feels: x < 0 ? 'bored' : 'sleep',
      looks: x < 0 ? 'right' : 'left',
    },
    { x, y: -480, size: 310 },
    endsUp('yum', 'stand', pic('teacup-without-handle')),
  );
const table = painting('table', { y: -480 }, outlined(block(0, 0, 36, 60, wood, 6), block(0, 46, 320, 30, white, 14)));

export default level(
  vantu_kel_level_44,
  '把时钟拨到三点。',
  {
    hoursTouchNode: hourHandle,
    minutesTouchNode: minuteHandle,
    hoursRightInfo: { x: -90, y: 10 },
    minutesRightInfo: { x: 0, y: 10 },
  },
  cafe({ variant: 8, bare: true, horizon: -330 }),
  dial,
  picture('cuckoo', 'bird', { ...square(0, 330, 140), scale: 0 }, appearsAtEnd()),
  hand('minute hand', -90, 176, 18, blue, minuteHandle),
  hand('hour hand', 0, 125, 28, coral, hourHandle),
  painting('hub', {}, outlined(disc(0, 0, 48, sun))),
  groundShadow(0, -480, 200),
  table,
  picture('teapot', 'teapot', standingAt(-56, -406, 125)),
  picture('cake', 'shortcake', { ...standingAt(80, -406, 105), scale: 0 }, appearsAtEnd()),
  guest('rabbit', 'rabbit', -280),
  guest('sloth', 'sloth', 280),
  rightMark({ x: 260, y: 300 }),
);

export const exceptions: Exceptions = { needsSteadyHand: 'Ten degrees are about 20 px at the tip of the short hand.' };
/**
 * The hour hand goes from 0 to about -94, the minute hand from -90 to about 3, both within ten
 * degrees. By then the hour hand covers the minute hand, so the second stroke starts at 200,
 * beyond the hour handle's reach.
 */
export const solve = [stroke(...arc([0, 0], 120, 90, -4)), stroke(...arc([0, 0], 200, 0, 93))];
