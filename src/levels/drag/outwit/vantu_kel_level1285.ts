/*
 * A penguin stands in tall boots before a height chart, and the level is solved by pulling the
 * boots away. `onLoad` makes the boots draggable, with a test that succeeds when they no longer
 * touch the footprints node. `santaClausAnimation` settles the win first and then plays the fall,
 * the reactions and the closing mark on timers. The chart, the star and the doctor only answer
 * taps, and the doctor's tap counts as wrong through the reversed `isWrong`.
 */
import {
  audio,
  bounceOut,
  Label,
  label,
  type Node,
  needs,
  node,
  pic,
  picture,
  type Sound,
  sound,
  tween,
} from '#engine';
import { boxesMeet, clicks, draggable } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { clinic, coral, glow, ink, lilac, paint, painting, saying, square, sun, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { GatedLevel, SPECIAL_CODE } from './GatedLevel';

const FLOOR = -440;
const SOLES = 260;

/** The tallest penguin of the year is mostly boots. */
export class vantu_kel_level1285 extends GatedLevel {
  /** The boots, their place, and the penguin. */
  m2!: Node;
  m4!: Node;
  m3!: Node;
  dialogueNode2!: Node;
  /** The record's star on the chart. */
  touchNode!: Node;
  brotherSmile?: Sound;
  star?: Sound;
  penguin = needs(Friend);
  doctor = needs(Friend);

  override onLoad() {
    draggable(this, this.m2, {
      home: 0.1,
      // Success means leaving the spot, not reaching one. The boxes are 200 and 60 wide on the
      // same centre, so a sideways drag must pass 130; the solution's 230 clears it.
      fits: () => !boxesMeet(this.m2, this.m4),
      hit: () => this.santaClausAnimation(),
      // The delay outlasts the 0.1 slide home, and the position is read when the callback runs, so
      // the mark appears on the boots back in their place.
      miss: () => this.after(0.2, () => this.playWrongAction(this.node, this.m2.position)),
    });
  }

  /**
   * `decideWin` comes first because it moves the state to `lastState`, after which taps on the
   * chart and the doctor do nothing. The fade takes 0.3 and the bubble 1.7, so the bubble closes
   * just as the mark is due at 2.
   */
  santaClausAnimation() {
    this.decideWin();
    tween(this.m3).to(0.6, { y: FLOOR }, bounceOut);
    tween(this.m2)
      .to(0.3, { opacity: 0 })
      .hide()
      .call(() => {
        this.penguin.poseHands(null).feel('blush');
        this.doctor.feel('laugh').act('laugh');
        this.m3.child('sweat')!.active = true;
        this.dialogueAnim2();
        audio.effect(this.brotherSmile);
        this.horizontalAnimtion(this.m3);
      });
    this.after(2, () => this.playRightAction());
  }

  /**
   * The label is empty until now. A second call while the bubble is up returns early, so two
   * tweens never fight over its scale.
   */
  dialogueAnim2() {
    const bubble = this.dialogueNode2;
    if (bubble.active) return;
    bubble.child('words')!.get(Label)!.text = '算上增高鞋垫的！';
    tween(bubble).set({ scale: 0.1 }).show().to(0.1, { scale: 1 }).wait(1.5).to(0.1, { scale: 0.1 }).hide();
  }

  /**
   * It moves by relative steps that cancel out, so the figure ends at its starting x. It touches
   * no y, and can therefore run while the penguin is still falling.
   */
  horizontalAnimtion(figure: Node) {
    tween(figure).repeat(3, quiver => quiver.by(0.1, { x: 5 }).by(0.1, { x: -5 }));
  }

  onClick() {
    if (this.takesMoves()) this.playBtnnClick();
  }

  playBtnnClick() {
    this.clickMusic();
  }

  playStar() {
    audio.effect(this.star);
    tween(this.touchNode.child(0)!).show().wait(1.5).hide();
  }

  /**
   * Turns the base rule around: the doctor sends '2', which `GatedLevel` would treat as harmless
   * and which is the wrong code here.
   */
  protected override isWrong(code: number) {
    return code === SPECIAL_CODE;
  }
}

const { block, bothSides, edged, line, outlined, star, times } = paint;
const X = 110;
const chart = painting(
  'chart',
  { x: X, y: 60, width: 320, height: 620 },
  [
    edged(block(0, -400, 320, 720, white, 16)),
    times(14, i => line(`${ink}55`, 5, -150, -370 + i * 50, i % 2 ? -120 : -90, -370 + i * 50)),
    line(coral, 8, -150, 190, 150, 190),
  ],
  clicks(vantu_kel_level1285, 'onClick'),
);
const touchNode = painting(
  'record star',
  square(X + 150, 290, 110),
  outlined(star(0, 0, 110, sun)),
  picture('sparkles', 'sparkles', { ...square(40, 50, 90), active: false }),
  clicks(vantu_kel_level1285, 'playStar'),
);
const penguin = friend(
  'figure',
  { animal: 'penguin', wears: 'suit', feels: 'proud', hands: 'hips', looks: 'left', shadow: false },
  { size: 430 },
);
/**
 * The feet start at -180 and drop by `SOLES` to the floor at -440. The boots reach up to -120 and
 * are listed later in the scene, so they cover the lowest 60 of the penguin.
 */
const m3 = node(
  'penguin',
  { x: X, y: FLOOR + SOLES },
  penguin,
  picture('sweat', 'sweat-droplets', { ...square(125, 370, 80), active: false }),
);
const m2 = painting(
  'boots',
  { x: X, y: FLOOR + 160, width: 200, height: 320 },
  bothSides([
    outlined(times(5, i => block(50, -160 + i * 48, 96, 48, i % 2 ? '#F3E6D0' : lilac, 10))),
    outlined(block(46, 80, 88, 80, '#8C6BC8', 24)),
    [112, 132].map(y => line(white, 6, 30, y, 62, y)),
  ]),
);
const m4 = node('footprints', { x: X, y: FLOOR + 160, width: 60, height: 160 });
const doctor = friend(
  'figure',
  { animal: 'koala', wears: 'doctor', holds: pic('clipboard'), feels: 'think', reacts: true },
  { y: -220, size: 440 },
);
const dialogueNode2 = saying(
  'excuse',
  { x: 90, y: 130, width: 400, height: 130, active: false },
  {},
  label('words', '', { width: 360 }, { size: 38, wraps: true }),
);

export default level(
  vantu_kel_level1285,
  '他真的有这么高吗？',
  { m2, m3, m4, dialogueNode2, touchNode, penguin, doctor, brotherSmile: sound('laugh'), star: sound('star') },
  clinic({ variant: 4, bare: true, horizon: -340 }),
  chart,
  touchNode,
  painting('mat', { x: X, y: FLOOR }, edged(paint.oval(0, 0, 320, 70, '#BFE0D6'))),
  node(
    'doctor',
    { x: -220, y: FLOOR + 220, width: 190, height: 440 },
    doctor,
    clicks(vantu_kel_level1285, 'onBtn', { text: '2' }),
  ),
  m4,
  m3,
  glow(m2),
  m2,
  dialogueNode2,
  rightMark({ x: X, y: 130 }),
);

export const solve = [drag('boots', { by: [-230, 0] })];
export const wrong = [tap('boots'), wait(0.2)];
