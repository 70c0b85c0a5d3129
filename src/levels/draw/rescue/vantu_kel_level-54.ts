/*
 * Stages a slide in which the touched collider tag decides the thief's fate. The thief and the
 * ball he rides are one physics node, stored as both man and stone, so moving stone carries him
 * along. Contacts reach onManContact(), which leads either to arrest() at the guard's sensor or to
 * a loss and getAway() at the floor sensor. Both paths depend on isGame, so what comes after the
 * decision is ignored.
 */
import { audio, cubicIn, type Node, needs, node, part, pic, picture, sound, tween } from '#engine';
import { rightMark } from '#level';
import { Man, restingOn } from '#lines';
import { CircleCollider, type Collider, type Contact } from '#physics';
import { Friend, friend } from '#puppet';
import { blue, coral, cream, groundShadow, paint, painting, park, pink, standingAt, white } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { barrier, floorAt, slider } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';
import { chute } from './kit/props';

/**
 * Tags of the two sensors in the level below: the floor strip carries EXIT and the area in front
 * of the guard carries ARMS.
 */
const EXIT = 2;
const ARMS = 3;
const FLOOR = -440;
/** Seconds in which the thief eats the cake. */
const EATS = 0.8;
/** Seconds until the guard cheers. */
const STUNNED = 3;
/** Of the ball on which the thief slides. */
const RADIUS = 58;
const GUARD = { x: -255, y: FLOOR - 35, size: 310 };

/** The cake thief slides from the bakery to his scooter, unless a line holds him or leads him to the guard. */
export class vantu_kel_level_54 extends ManRescue {
  guard = needs(Friend);
  scooter!: Node;

  override onDrawFailCallBack() {
    this.gameWrong(false);
  }

  /**
   * The flag picks the kind of loss: hit() by default, or plain gameWrong() when the caller passes
   * false, as the floor contact does because the thief gets off unhurt.
   */
  onPhyGameWrong(dies = true) {
    if (!this.isGame) return;
    dies ? this.hit() : this.gameWrong();
  }

  protected override onManContact(_contact: Contact, _own: Collider, other: Collider) {
    if (!this.isGame) return;
    // Put off by zero seconds, so the arrest doesn't run inside the contact callback. The game may
    // be decided in between, which is why arrest() tests isGame again.
    if (other.tag === ARMS) return void this.after(0, () => this.arrest());
    if (other.tag !== EXIT) return;
    this.onPhyGameWrong(false);
    // Has no isGame test of its own and relies on the one at the top of this method.
    this.getAway();
  }

  protected override onRelease() {
    this.figure.feel('laugh');
  }

  /**
   * Runs in two steps: he chews for 0.8 seconds, then the callback swaps what he holds, adds
   * crumbs and makes him sit again.
   */
  protected celebrate() {
    this.figure.feel('chew').act('eat');
    this.guard.cheer();
    this.guard.feel('surprise', EATS).act('stand', STUNNED);
    this.after(EATS, () => {
      this.figure.hold(pic('package')).wear({ accessory: 'crumbs' }).feel('yum').act('sit');
      audio.effect(sound('burp'));
      this.guard.feel('angry', STUNNED);
    });
  }

  private arrest() {
    if (!this.isGame) return;
    this.gameRight();
    // Comes after gameRight(), so the hug replaces whatever pose that call has set off.
    this.guard.act('hug').node.zIndex = 1;
    this.stone.node.child('leaning')!.angle = 0;
    // Ends at x -160, y -417: 95 to the guard's right and one ball radius above the guard's base
    // line.
    tween(this.stone.node).to(0.2, { x: GUARD.x + 95, y: GUARD.y + RADIUS });
  }

  private getAway() {
    const { scooter, stone } = this;
    const ride = (rider: Node) => tween(rider).to(1.1, { x: scooter.x + 700 }, cubicIn);
    // With the body still enabled, physics would pull against the tweens that move this node from
    // here on.
    stone.enabled = false;
    this.guard.feel('angry').act('stomp');
    tween(stone.node)
      .to(0.25, { x: scooter.x - 20, y: FLOOR + 150 })
      .call(() => {
        audio.effect(sound('honk'));
        ride(scooter);
        ride(stone.node);
      });
  }
}

/**
 * Falls from the upper left to the lower right, 230 down over 470 across. At the start position, x
 * -290, the surface is near y 138.
 */
const SLIDE = '-560,270 -90,40';
const figure = friend(
  'thief',
  { animal: 'raccoon', wears: 'burglar', does: 'sit', feels: 'sly', holds: pic('birthday-cake'), shadow: false },
  { size: 270 },
);
const man = slider(
  restingOn(SLIDE, -290, RADIUS),
  { radius: RADIUS, friction: 0.1 },
  [figure],
  part(CircleCollider, { radius: 50, offset: { x: 15, y: 105 }, friction: 0.1 }),
  part(Man),
);
const guard = friend('guard', { animal: 'tiger', wears: 'guard', does: 'point', feels: 'cross' }, GUARD);
const { arch, block, dome, edged, row } = paint;
const bakery = painting('bakery', { x: -370, y: FLOOR + 60 }, [
  edged(block(0, 0, 460, 790, '#FFDDB8'), block(0, 780, 500, 34, coral, 10), arch(60, 500, 230, 260, '#FFF3B0')),
  edged(block(40, 60, 300, 230, cream, 12), block(50, 70, 70, 44, pink, 8), block(50, 114, 44, 34, white, 8)),
  row(8, 62, (x, i) => edged(dome(x, 330, 62, -36, i % 2 ? white : pink), block(x, 330, 62, 60, i % 2 ? white : pink))),
]);
const scooter = node(
  'scooter',
  { x: 170, y: FLOOR },
  groundShadow(0, 0, 230),
  picture('picture', 'motor-scooter', { ...standingAt(0, 0, 240), scaleX: -1 }),
);

export default manLevel(
  vantu_kel_level_54,
  '帮助抓住窃贼。',
  { man, stone: man, figure, guard, scooter },
  park({ variant: 0, time: 'dusk' }),
  bakery,
  floorAt(FLOOR + 70, { tag: EXIT, sensor: true }),
  barrier('arms', { x: GUARD.x, y: FLOOR + 130, width: 170, height: 240 }, { tag: ARMS, sensor: true }),
  chute(SLIDE, FLOOR + 40, coral, blue),
  guard,
  scooter,
  man,
  rightMark({ x: 120, y: 260 }),
);

export const exceptions: Exceptions = { shortDragWins: 'A thief who balances on a dash does not get away.' };
/**
 * A bowl that begins just below the slide's end at (-90, 40), dips to -190 and rises again to 0,
 * so the thief settles in it.
 */
export const solve = [stroke([-70, -10], [-40, -150], [80, -190], [200, -150], [240, 0]), wait(5)];
export const wrong = [stroke([100, 250], [300, 250]), wait(3)];
