/*
 * Runs a level with two robots that wobble when pressed, where the right one loses a spring on its
 * second press. press() starts the animations, and the onEnd handlers set up in start() carry on
 * from there: the end of a wobble frees that robot for another press, and the end of the fall
 * leads to win(). Scoring goes through gameBase, a separate base node that is also part of the
 * scene. Animation names link the two halves, so the strings in the class must match the keys of
 * the Skeletal built in robot().
 */
import {
  always,
  audio,
  breathe,
  type Color,
  hide,
  hop,
  keys,
  type Node,
  needs,
  node,
  once,
  pic,
  Skeletal,
  Skeleton,
  shake,
  show,
  skeletal,
  sound,
  wobble,
} from '#engine';
import { listenToOne } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, paint, painting, square, sun, WINDOW, white, workshop } from '#scenery';
import { tap, wait } from '#solving';

const PRESSES_UNTIL_LOOSE = 2;

/** Both robots wobble when their belly button is pressed. The second wobble shakes a spring out of the right one. */
export class vantu_kel_level_392 extends vantu_kel_level_normal {
  bgNode!: Node;
  leftChest!: Node;
  rightChest!: Node;
  leftGirlSp = needs(Skeleton);
  rightGirlSp = needs(Skeleton);
  mechanic = needs(Friend);
  /**
   * Counts accepted presses on the right robot only.
   */
  private times = 0;
  /**
   * Indexed by side, 0 for left and 1 for right. Readonly protects the array itself; its entries
   * do change.
   */
  private readonly isShake = [false, false];

  override start() {
    listenToOne(this, this.bgNode, { start: touch => this.takesMoves() && this.gameBase.showWrong(touch) });
    for (const [side, robot] of [this.leftGirlSp, this.rightGirlSp].entries()) {
      listenToOne(this, side ? this.rightChest : this.leftChest, { start: () => this.press(side, robot) });
      robot.onEnd = animation => {
        // Nothing else clears the flag. After the fall it stays set, so the right robot takes no
        // further presses.
        if (animation === 'dd') this.isShake[side] = false;
        if (animation === 'diaoluo') this.win();
      };
    }
  }

  private press(side: number, robot: Skeleton) {
    // A press during a wobble is dropped, not stored, so quick double taps count once.
    if (!this.takesMoves() || this.isShake[side]) return;
    this.isShake[side] = true;
    const isLoose = robot === this.rightGirlSp;
    this.mechanic.turn(isLoose ? 'right' : 'left').feel(isLoose ? 'surprise' : 'happy', 1);
    audio.effect(sound(isLoose ? 'boing' : 'ratchet'));
    // The && keeps left presses out of the count. The first right press makes it 1 and wobbles;
    // the second makes it 2, calls decideWin() as the fall begins, and returns before the idle
    // animation is queued.
    if (isLoose && ++this.times === PRESSES_UNTIL_LOOSE) {
      this.gameBase.decideWin();
      return robot.set(0, 'diaoluo');
    }
    robot.set(0, 'dd');
    // Queued behind the wobble, so the robot goes back to idling without help from onEnd.
    robot.queue(0, 'daiji', true);
  }

  private win() {
    this.rightGirlSp.set(1, 'dance', true);
    this.mechanic.cheer();
    this.gameBase.gameRight(1);
  }
}

const { arc, block, bothSides, curve, disc, line, outlined, row, times } = paint;
const STEEL = '#C9D2DC';
const BELLY = 215;
const FLOOR = -330;
/**
 * Sixty points draw flattened loops, 24 to each side but only 8 up and down. A loop takes about
 * 12.6 points, so it climbs some 21 units and the coil has nearly five loops.
 */
const coil = times(60, i => ({ x: 24 * Math.sin(i / 2), y: i * 1.7 + 8 * Math.cos(i / 2) }));

function robot(color: Color, corners: number, hasLooseSpring: boolean) {
  // Drawn for the right side and mirrored by a side of -1. The ink line is 34 wide under a steel
  // line of 22, which leaves an outline of 6 on both edges.
  const arm = (name: string, side: number) =>
    painting(name, { x: side * 104, y: 300, scaleX: side }, [
      [line(ink, 34, 0, 0, 26, -50, 26, -110), line(STEEL, 22, 0, 0, 26, -50, 26, -110)],
      [curve(ink, 24, arc(26, -138, 20, 22, -40, 220)), curve(sun, 12, arc(26, -138, 20, 22, -40, 220))],
    ]);
  const head = painting(
    'head',
    { y: 350 },
    [
      line(ink, 8, 0, 150, 0, 196),
      outlined(
        disc(0, 204, 34, sun),
        block(0, -14, 60, 40, STEEL),
        block(0, 56, 220, 54, STEEL, 12),
        block(0, 14, 184, 146, color, corners),
      ),
      outlined(block(0, 36, 84, 26, white, 10)),
      row(3, 20, x => line(ink, 4, x, 38, x, 60)),
      bothSides(outlined(disc(40, 108, 54, white))),
    ],
    painting('eyes', {}, bothSides(disc(38, 106, 22, ink))),
    painting('squint', { active: false }, bothSides(curve(ink, 7, arc(40, 102, 15, 14, 0, 180)))),
  );
  const body = node(
    'body',
    {},
    arm('left arm', -1),
    arm('right arm', 1),
    head,
    painting('trunk', {}, [
      bothSides(outlined(block(50, 20, 40, 100, STEEL), block(56, 0, 92, 40, color, 16))),
      outlined(block(0, 100, 216, 240, color, corners), disc(0, BELLY, 136, STEEL)),
      bothSides([disc(76, 306, 12, ink), disc(76, 134, 12, ink)]),
    ]),
    painting('button', square(0, BELLY, 104), [
      outlined(disc(0, 0, 104, coral)),
      curve(white, 8, arc(0, 0, 34, 34, 100, 160)),
    ]),
    painting('pressed', { y: BELLY, active: false }, outlined(disc(0, 0, 84, '#A5503F'))),
  );
  const spring = painting('spring', { x: -40, y: 270, angle: 50, active: false }, [
    curve(ink, 15, coil),
    curve(sun, 6, coil),
  ]);
  // Shared by both press animations: the button gives way to a smaller, darker disc and the round
  // eyes to a squint.
  const pressed = [...hide('button', 'eyes'), ...show('pressed', 'squint')];
  // Only the right robot lets its spring bob out during a wobble, a hint at the answer. For the
  // left one the list is empty and adds nothing.
  const peek = hasLooseSpring ? [...show('spring'), ...keys('spring', { scaleY: [0.3, 1.5, 0.9, 1.4, 0.3] })] : [];
  // Both robots get all four animations, though press() and win() start the fall and the dance on
  // the right one only.
  return new Skeletal([body, spring], {
    daiji: always(2, breathe('body', 0.012), wobble('head', 2)),
    dd: once(
      0.8,
      pressed,
      peek,
      wobble('body', 5, 3),
      shake('head', 10, 4),
      wobble('left arm', 25, 2),
      wobble('right arm', 25, 2),
    ),
    diaoluo: once(
      1,
      pressed,
      show('spring'),
      wobble('body', 8, 4),
      keys('spring', {
        x: [0, -60, -50, -20, 10, 40],
        y: [0, 260, 40, -380, -300, -380],
        angle: [0, 100, 200, 300, 360, 400],
      }),
    ),
    dance: always(
      0.8,
      hop('body', 36, 2),
      wobble('head', 12),
      keys('left arm', { angle: [-140, -40, -140] }),
      keys('right arm', { angle: [40, 140, 40] }),
    ),
  });
}

const leftGirlSp = skeletal('left robot', robot('#8FD0C4', 70, false), { x: -185, y: FLOOR }, { animation: 'daiji' });
const rightGirlSp = skeletal('right robot', robot('#8DB8EA', 22, true), { x: 185, y: FLOOR }, { animation: 'daiji' });
// a tap anywhere on a robot answers which one it is
const spot = (name: string, x: number) => node(name, { x, y: FLOOR + 250, width: 300, height: 560 });
/**
 * The spots are 300 wide around -185 and 185, so they end at -35 and 35. The gap of 70 between
 * them belongs to the background, where a tap is wrong.
 */
const [leftChest, rightChest] = [spot('left robot spot', -185), spot('right robot spot', 185)];
const bgNode = node('background', WINDOW);
const mechanic = friend(
  'mechanic',
  { animal: 'mouse', wears: 'dungarees', hat: 'cap', holds: pic('wrench'), feels: 'think', reacts: true },
  { x: 0, y: -485, size: 240 },
);
const base = levelBase(vantu_kel_level_template, {});

/**
 * The spots come after the robots and the background, so they get a touch first.
 */
export default level(
  vantu_kel_level_392,
  '哪个机器人会掉零件？',
  { gameBase: base, bgNode, leftChest, rightChest, leftGirlSp, rightGirlSp, mechanic },
  base,
  workshop({ variant: 4, horizon: -170 }),
  bgNode,
  ...[-185, 185].map(x => groundShadow(x, FLOOR, 260)),
  leftGirlSp,
  rightGirlSp,
  mechanic,
  leftChest,
  rightChest,
  rightMark({ x: 40, y: 300 }),
);

/**
 * The wait of 1 second outlasts the 0.8 second wobble; a second tap before its end would be
 * ignored.
 */
export const solve = [tap('right robot spot'), wait(1), tap('right robot spot')];
export const wrong = [tap([0, 330])];
