/*
 * A shelf of boxes is slid sideways until the fourth box comes into view and can be tapped open.
 * The rack, the boxes and the hidden star are children of one content node, so they travel
 * together, while the area around them is the handle that takes the slide. Boxes one to three lead
 * to the wrong mark, and box four leads to the win.
 */
import { backOut, burst, label, type Node, type NodeSpec, node, pic, screen, type Touch, tween } from '#engine';
import { isSwipe, onTap, shake, slider } from '#gestures';
import { level, NO_ANSWER, rightMark, StandingMarkLevel } from '#level';
import { friend } from '#puppet';
import { ink, paint, painting, WINDOW, white, workshop } from '#scenery';
import { drag, tap } from '#solving';

/**
 * Boxes answer when the finger lifts, since at touch-down a tap can't yet be told from a slide.
 */
const ON_LIFT = { on: 'lift', hearsCancel: false } as const;

/** Box 4 stands on the same shelf, beyond the edge of the screen. */
export class vantu_kel_level258 extends StandingMarkLevel {
  touchNode!: Node;
  content!: Node;
  case1!: Node;
  case2!: Node;
  case3!: Node;
  case4!: Node;
  star!: Node;
  protected override rightStay = 1.5;

  override onLoad() {
    // The shelf starts at 0 and can go left by one visible screen width at most, never right of
    // its start.
    slider(this, this.content, { handle: this.touchNode, axis: 'x', range: [-screen.visible.width, 0] });
    for (const decoy of [this.case1, this.case2, this.case3]) this.click_event(decoy);
    onTap(this, this.case4, () => this.open(), ON_LIFT);
  }

  click_event(decoy: Node) {
    // a box moves along with the finger that slides the shelf by it
    const slides = (touch: Touch) => isSwipe(touch, { way: 'horizontal', min: 20, sideways: 'any' });
    // A slide makes the left side true, so onBtn is skipped and moving the shelf by a decoy costs
    // nothing.
    onTap(this, decoy, touch => slides(touch) || this.onBtn(decoy), ON_LIFT);
  }

  onBtn(box: Node, code?: number | string) {
    // Taps from click_event bring no code. Number(undefined) is NaN, which equals nothing, so for
    // them only1 alone decides.
    if (!this.only1 || Number(code) === NO_ANSWER) return;
    this.playWrongAction(box.parent!, box.position);
    shake(box);
  }

  private open() {
    this.decideWin();
    tween(this.case4.child('lid')!).by(0.4, { x: 170, y: 330, angle: -140, opacity: -255 });
    // The star starts inactive at y -30 and rises to 80. It comes before the boxes in the content
    // node, so it emerges from behind box 4.
    tween(this.star).show().by(0.35, { y: 110 }, backOut);
    burst(this.content, 'confetti', this.case4.position);
    this.playRightAction();
  }
}

const { at, block, disc, edged, line, outlined, times } = paint;
const SHELF = 10;
const FOURTH = 610;

/**
 * The centre lies at 10 + 85 = 95 and the body reaches 85 down, so the box stands at 10, the top
 * of the shelf board.
 */
const carton = (number: number, x: number): NodeSpec =>
  painting(
    `box ${number}`,
    { x, y: SHELF + 85, width: 190, height: 170 },
    outlined(block(0, -85, 190, 160, '#E2B074', 8), disc(0, -18, 96, white)),
    label('number', number, { y: -16 }, { size: 68 }),
    painting('lid', { y: 66 }, outlined(block(0, -20, 206, 40, '#F0C993', 8))),
  );
const [case1, case2, case3, case4] = [carton(1, -210), carton(2, 10), carton(3, 230), carton(4, FOURTH)];

const rack = painting('rack', {}, [
  edged(block(390, -250, 1440, 560, '#F3DDB8')),
  times(12, i => line('#E6CB9C', 4, -220 + i * 115, -240, -220 + i * 115, 300)),
  [-250, SHELF - 30, 300].map(y => outlined(block(390, y, 1440, 30, '#C98F5A', 6))),
  [-335, 1110].map(x => outlined(block(x, -260, 34, 600, '#8794A3', 8))),
  times(5, i => at(-270 + i * 330, -282, [outlined(disc(0, 0, 70, '#66788A')), disc(0, 0, 20, ink)])),
]);
const star = friend(
  'star',
  { animal: 'chick', wears: 'starSuit', accessory: 'shades', does: 'wave', feels: 'proud', shadow: false },
  { x: FOURTH, y: SHELF - 40, size: 300, active: false },
);
const content = node('shelf', {}, rack, star, case1, case2, case3, case4);
/**
 * The anchor puts the origin 480 above the lower edge, so the area reaches from -480 to 420.
 */
const touchNode = node('sliding area', { width: WINDOW.width, height: 900, anchorY: 480 / 900 }, content);

export default level(
  vantu_kel_level258,
  '打开4号箱子。',
  { touchNode, content, case1, case2, case3, case4, star },
  workshop({ variant: 6, bare: true }),
  touchNode,
  friend(
    'storekeeper',
    { animal: 'koala', wears: 'safetyVest', hat: 'hardHat', holds: pic('clipboard'), feels: 'think', reacts: true },
    { x: -190, y: -480, size: 380 },
  ),
  rightMark({ x: 190, y: -130 }),
);

/**
 * Sliding by -480 brings box 4 from x 610 to 130, where it can be tapped.
 */
export const solve = [drag([250, -130], { by: [-480, 0] }), tap('box 4')];
export const wrong = [tap('box 3')];
