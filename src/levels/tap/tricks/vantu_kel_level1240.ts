/*
 * A robot stands asleep beside a pupil until its knot is tapped. The scene holds two drawings of
 * the robot in one place, made by the same function with a different flag, and the tap hides one
 * and shows the other. From there control runs through a chain of timed steps: hops, a ring around
 * the knot, then the mark. Releasing the chalk or the pointer is marked as wrong instead, as long
 * as the level has not ended.
 */
import { label, type Node, needs, node, overlap, pic, picture, tween } from '#engine';
import { listen, onTap } from '#gestures';
import { LooseDrag, level } from '#level';
import { Friend, friend } from '#puppet';
import { classroom, coral, groundShadow, ink, leaf, paint, painting, saying, square, sun, white } from '#scenery';
import { drag, tap } from '#solving';

/** The robot teacher's power button is the knot of its bow tie. */
export class vantu_kel_level1240 extends LooseDrag {
  triggerNode!: Node;
  human1!: Node;
  human2!: Node;
  redCirle!: Node;
  chalk!: Node;
  pointer!: Node;
  pupil = needs(Friend);
  protected override tellsIdle = false;

  override onLoad() {
    this.click_event1(this.human1);
    onTap(this, this.triggerNode, () => this.switchOn(), { on: 'lift', hearsCancel: false });
    for (const prop of [this.chalk, this.pointer]) {
      // every release is wrong, also that of a second finger which could not take the prop
      this.click_event2(prop, { oneAtATime: true, miss: undefined });
      // The isEnd test comes first, so a prop let go after the end leaves no mark.
      listen(this, prop, { lift: () => this.isEnd || this.markAtHome(prop) });
    }
  }

  override onDisable() {
    // The switch sits on an imported object and not on this level, so its value would outlive the
    // level.
    overlap.on = false;
  }

  /**
   * Decides the win before the show starts. The hops end after 0.3 + 3 × 0.2 = 0.9 s and the mark
   * follows 0.3 s after the ring, so it comes about 1.2 s after the tap.
   */
  private switchOn() {
    this.decideWin();
    this.human2.active = true;
    this.human1.active = false;
    this.pupil.feel('afraid').act('tremble');
    // A hop goes up 50 and down 50, so the robot ends where it began and the ring, which is placed
    // separately, fits the knot.
    tween(this.human2)
      .wait(0.3)
      .repeat(3, hop =>
        hop
          .call(() => this.clickMusic())
          .by(0.1, { y: 50 })
          .by(0.1, { y: -50 }),
      )
      .call(() => {
        this.redCirle.active = true;
        this.after(0.3, () => this.playRightAction(this.node, { x: 54, y: -30 }));
      });
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, polygon, row } = paint;
const STEEL = '#B9C7D6';
const ROBOT = { x: 170, y: -130, width: 320, height: 640 };
/** The knot's height in the robot. */
const KNOT = 52;

/**
 * Paints from back to front: legs, arms, body and head come before the knot, which therefore lies
 * on top of them.
 */
function robot(isOn: boolean) {
  const eye = isOn ? [disc(42, 94, 44, '#8FF0E0'), disc(48, 102, 12, white)] : line('#66788A', 8, 24, 88, 60, 88);
  const head = [
    line(ink, 7, 0, 160, isOn ? 0 : 30, isOn ? 204 : 186),
    outlined(disc(isOn ? 0 : 40, isOn ? 212 : 186, 32, isOn ? sun : '#8794A3'), block(0, 56, 262, 56, '#8794A3', 14)),
    outlined(block(0, 0, 226, 164, STEEL, 40), block(0, 28, 180, 110, '#2F4050', 26)),
    bothSides(eye),
    isOn && curve('#8FF0E0', 7, arc(0, 62, 28, 18, 200, 340)),
  ];
  // The arm hangs down from its origin at the shoulder, so a turn of 6 degrees leaves it hanging
  // and one of 166 raises it.
  const arm = outlined(block(0, -150, 40, 170, '#8794A3', 20), disc(0, -160, 60, STEEL));
  return [
    bothSides(outlined(block(56, -290, 44, 110, '#8794A3'), dome(62, -320, 110, 52, STEEL))),
    bothSides(at(122, 20, arm, 1, isOn ? 166 : 6)),
    outlined(block(0, 60, 70, 50, '#8794A3'), block(0, -200, 244, 270, STEEL, 44)),
    at(0, isOn ? 100 : 92, head, 1, isOn ? 0 : -9),
    outlined(block(0, -164, 170, 130, '#DDE6EF', 16)),
    [-66, -98, -130].map(y => line('#8794A3', 9, -56, y, 56, y)),
    row(2, 196, x => [disc(x, -168, 14, '#8794A3'), disc(x, -14, 14, '#8794A3')]),
    at(0, KNOT, [
      bothSides(outlined(polygon(coral, 0, 0, 82, 36, 82, -36))),
      outlined(disc(0, 0, 56, isOn ? leaf : coral)),
      curve(white, 5, arc(0, -1, 13, 13, 125, 415)),
      line(white, 5, 0, 1, 0, 16),
    ]),
  ];
}

const human1 = painting('robot', ROBOT, robot(false));
const homework = label('words', '交作业！', {}, { size: 44 });
/**
 * The bubble belongs to this robot, so it appears and hops with it.
 */
const human2 = painting(
  'robot awake',
  { ...ROBOT, active: false },
  robot(true),
  saying('question', { x: -190, y: 430, width: 330, height: 110 }, { tail: 90, lean: 40 }, homework),
);
/**
 * The centre lies at y -130 + 52 = -78. The button is a node of its own, so swapping the robots
 * leaves it in place.
 */
const triggerNode = node('power button', square(ROBOT.x, ROBOT.y + KNOT, 100));
const redCirle = picture('ring', 'clue-ring', { ...square(ROBOT.x, ROBOT.y + KNOT, 130), active: false });

const desk = painting('desk', { x: -190, y: -478 }, [
  outlined(row(2, 250, x => block(x, 0, 26, 150, '#C98F5A', 6))),
  outlined(block(0, 70, 300, 80, '#D9A86C', 8), block(0, 140, 340, 30, '#E7C193', 12)),
]);
const chalk = painting(
  'chalk',
  { x: -290, y: -292, width: 100, height: 90 },
  outlined(block(0, -14, 84, 28, white, 10)),
);
const pointer = painting(
  'pointer',
  { x: -8, y: -340, width: 90, height: 290, angle: 8 },
  outlined(block(0, -140, 16, 270, '#C98F5A', 8), disc(0, 130, 32, coral)),
);
const pupil = friend(
  'pupil',
  { animal: 'monkey', wears: 'sailorShirt', holds: pic('video-game'), feels: 'laugh', shadow: false },
  { x: -190, y: -400, size: 400 },
);

export default level(
  vantu_kel_level1240,
  '让机器人老师开机。',
  { triggerNode, human1, human2, redCirle, chalk, pointer, pupil },
  classroom({ variant: 6 }),
  groundShadow(ROBOT.x, -450, 300),
  groundShadow(-190, -478, 340),
  ...[pupil, desk, human1, human2, triggerNode, redCirle, chalk, pointer],
);

export const solve = [tap('power button')];
export const wrong = [drag('chalk', { to: [-100, 200] })];
