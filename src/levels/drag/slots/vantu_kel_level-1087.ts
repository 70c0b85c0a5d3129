/*
 * Lets the player delete a noisy alarm clock as if it were an app on a phone. A long press on the
 * clock brings up a cross and a button, and a tap on either one calls delPeople. That shrinks the
 * clock, silences the noise and puts the sloth back to sleep before rejoice ends the level.
 * Whether the button is active decides if deleting is possible.
 */
import { audio, type Node, needs, node, picture, shape, sound, tween } from '#engine';
import { clicks, onHold } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, bedroom, coral, ink, leaf, lilac, mainPill, paint, painting, square, sun, white } from '#scenery';
import { hold, tap } from '#solving';
import { bedstead, quilt } from './bed';
import { SlotLevel } from './SlotLevel';

const PRESS_SECONDS = 1;

/** The alarm clock is only an app: hold it until it wiggles, then delete it. */
export class vantu_kel_level_1087 extends SlotLevel {
  /** The noise. */
  m1!: Node;
  /** The clock; its first child is the cross on its corner. */
  m2!: Node;
  /** The delete button. */
  m3!: Node;
  /** The sloth, who goes back to sleep. */
  m4!: Node;
  sloth = needs(Friend);

  override onLoad() {
    const { m2: clock } = this;
    onHold(this, clock, {
      seconds: PRESS_SECONDS,
      // Shrinks the clock as the press goes on: halfway it's at 0.94, at the end 0.88. Both
      // outcomes set it back to 1.
      progress: share => void (clock.scale = 1 - 0.12 * share),
      miss: () => void (clock.scale = 1),
      done: () => {
        this.m3.active = clock.child(0)!.active = true;
        clock.scale = 1;
        tween(clock).forever(wiggle => wiggle.to(0.1, { angle: -2 }).to(0.1, { angle: 2 }));
      },
    });
  }

  /**
   * The button is inactive before the long press and again after the first tap, so an early or
   * second call does nothing. `deletes` refers to this method by its name as a string, so the two
   * must be renamed together.
   */
  delPeople() {
    if (!this.m3.active) return;
    this.m3.active = false;
    this.decideWin();
    audio.effect(this.gameBase.xiuSoundAudio);
    tween(this.m2)
      .to(0.3, { scale: 0 })
      .call(() => void (this.m1.active = false))
      .wait(0.1)
      .call(() => {
        // Takes the hands off the ears and moves the sloth from x 130 to the middle of the bed,
        // under the quilt.
        this.sloth.poseHands(null).feel('sleep').act('sleep').node.x = 0;
        this.rejoice(this.m4, 0.8, { height: 30 });
      });
  }
}

const { at, bothSides, line } = paint;
const BED = { y: -330 };
const CLOCK = { x: -160, y: 230 };
const sloth = friend(
  'sloth',
  { animal: 'sloth', wears: 'pyjamas', color: leaf, does: 'sit', feels: 'angry', hands: 'ears', shadow: false },
  { x: 130, y: -340, size: 540 },
);
const sleeper = node('sleeper', {}, sloth, quilt(BED, lilac));
/**
 * Makes a new handler at each call, one for the cross and one for the button.
 */
const deletes = () => clicks(vantu_kel_level_1087, 'delPeople');
/**
 * The cross must stay the first child, since onLoad finds it with child(0). Its zIndex keeps it
 * above the icon, which is listed after it.
 */
const clock = shape(
  'clock',
  square(CLOCK.x, CLOCK.y, 240),
  { fill: sun, line: ink, radius: 60 },
  shape(
    'cross',
    { ...square(-105, 105, 92), active: false, zIndex: 1 },
    { form: 'circle', fill: coral, line: ink },
    deletes(),
    painting('strokes', {}, bothSides(line(white, 11, -18, -18, 18, 18))),
  ),
  picture('icon', 'alarm-clock', square(0, 0, 190), beckoning(0.06, 0.2)),
);
/**
 * The strokes start 145 from the centre, 25 outside the clock's edge at 120, and fan out at -30, 0
 * and 30 degrees on both sides.
 */
const noise = painting(
  'noise',
  CLOCK,
  bothSides([-30, 0, 30].map(turn => at(0, 0, line(coral, 10, 145, 0, 160, 12, 172, -12, 190, 0), 1, turn))),
  beckoning(0.08, 0.25),
);
const button = mainPill('delete', '删除', { x: CLOCK.x, y: 15, width: 260, active: false }, {}, deletes());
const backdrop = bedroom({ variant: 4, bare: true });
const gameBase = levelBase(vantu_kel_level_template, { bgNode: [backdrop] });

export default level(
  vantu_kel_level_1087,
  '删掉吵醒她的闹钟。',
  { gameBase, m1: noise, m2: clock, m3: button, m4: sleeper, sloth, sister_laugh: sound('laugh') },
  gameBase,
  backdrop,
  painting('shelf', { x: CLOCK.x, y: 86 }, paint.edged(paint.block(0, 0, 320, 24, white, 12))),
  bedstead(BED, '#FFE3EA'),
  sleeper,
  noise,
  clock,
  button,
  rightMark(CLOCK),
);

/**
 * The press must outlast PRESS_SECONDS, or the button isn't there to tap.
 */
export const solve = [hold('clock', 1.1), tap('delete')];
export const wrong = [tap([200, 300])];
