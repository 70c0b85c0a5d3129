/*
 * Sets a tick-or-cross puzzle: six marks lie on a tray, and four slates take one each. `MarkLevel`
 * does the dragging and judging, while the class supplies the states to compare and the reactions
 * of the cast. Slot, stallholder and entry of `answerDict` share one index, so `cast` and
 * `answerDict` must keep the same order. The constants below the class build the scene, whose
 * nodes go to `level` under the names of the class's fields.
 */
import { audio, backOut, type Node, needsAll, node, pic, picture, shape, sound, tween } from '#engine';
import { level } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { coral, farm, ink, leaf, paint, painting, square, sun, white, wood } from '#scenery';
import { MarkLevel, placeMarks } from './MarkLevel';

const [HEN, RABBIT] = [2, 3];

/** Four stallholders wait behind empty nests; only one of them can fill hers. */
export class vantu_kel_level1043 extends MarkLevel {
  sellers = needsAll(Friend);
  eggs!: Node[];
  /**
   * States are compared, not marks, so a slot takes any mark with the right one. The answer uses
   * up the three crosses and one of the three ticks; two ticks are left over.
   */
  protected readonly tables = {
    questionDict: [true, false, true, false, true, false],
    answerDict: [false, false, true, false],
  };
  protected readonly rightAt = { x: -30, y: -230 };

  protected frown() {
    for (const seller of this.sellers) seller.refuse('surprise');
  }

  protected celebrate() {
    for (const seller of this.sellers) seller.feel('amazed').act('clap');
    // Must follow the loop, which gives these two the common mood and action first.
    this.sellers[HEN]!.feel('proud').act('jump');
    this.sellers[RABBIT]!.feel('wink').act('stand').hold(pic('basket'));
    for (const [i, egg] of this.eggs.entries())
      tween(egg)
        .wait(0.15 * i)
        .call(() => audio.effect(sound('pop')))
        .to(0.25, { scale: 1 }, backOut);
  }
}

const { at, block, bothSides, darker, dome, edged, line, outlined, row, shade } = paint;
const SPACING = 178;
const stallX = (i: number) => (i - 1.5) * SPACING;
const cast: FriendLook[] = [
  { animal: 'cow', wears: 'dungarees' },
  { animal: 'cat', wears: 'checkedShirt', feels: 'whistle' },
  { animal: 'hen', wears: 'apron', color: coral, looks: 'left' },
  { animal: 'rabbit', wears: 'waistcoat', feels: 'sly', looks: 'left' },
];
const sellers = cast.map((look, i) => friend(look.animal, look, { x: stallX(i), y: -70, size: 400 }));
const stall = painting('stall', {}, [
  at(0, -215, shade(800)),
  outlined(block(0, -215, 716, 230, wood, 10), block(0, -6, 736, 34, darker(wood, 0.12), 12)),
  row(3, SPACING, x => line(darker(wood, 0.25), 4, x, -14, x, -208)),
]);
const nests = painting(
  'nests',
  { y: 62 },
  row(4, SPACING, x =>
    at(x, 0, [
      outlined(dome(0, 0, 140, -50, sun)),
      bothSides(line('#D99A1E', 5, 50, -12, 24, -22, 4, -12)),
      line('#D99A1E', 5, -22, -36, 20, -33),
    ]),
  ),
);
const eggs = [-36, 36, 0].map(x =>
  picture('egg', 'egg', { ...square(stallX(HEN) + x, x ? 80 : 92, 76), angle: -x / 2, scale: 0 }),
);
const slates = cast.map((_, i) =>
  shape(
    'slate',
    square(stallX(i), -110, 136),
    { fill: '#5E7366', line: ink, radius: 20 },
    picture('question', 'white-question-mark', square(0, 0, 70)),
  ),
);
/**
 * A slot 64 wide and a mark 108 wide overlap while their centres are less than 86 apart. That is
 * under half the spacing of 178, so one drop can't meet two slots.
 */
const markRoots = cast.map((_, i) =>
  node(`slot ${i}`, { x: stallX(i), y: -110, width: 64, height: 300, anchorY: 0.3 }),
);
const tick = [outlined(block(0, -54, 108, 108, leaf, 20)), line(white, 16, -28, 0, -8, -22, 28, 24)];
const cross = [outlined(block(0, -54, 108, 108, coral, 20)), bothSides(line(white, 16, -23, -23, 23, 23))];
/**
 * Even numbers are ticks and odd ones crosses, to agree with `questionDict`.
 */
const marks = paint.times(6, i => painting(`mark ${i}`, square((i - 2.5) * 117, -395, 108), i % 2 ? cross : tick));
const tray = painting('tray', { y: -465 }, edged(block(0, 0, 730, 140, '#F3DDB6', 26)));
const humanRoot = node('sellers', {}, ...sellers);

export default level(
  vantu_kel_level1043,
  '谁会下蛋？请打勾或打叉。',
  { markRoots, marks, humanRoot, sellers, eggs },
  farm({ variant: 1, bare: true, horizon: 60 }),
  humanRoot,
  stall,
  ...eggs,
  nests,
  ...slates,
  tray,
  node('board', {}, ...markRoots, ...marks),
);

export const solve = placeMarks(1, 3, 0, 5);
export const wrong = placeMarks(1, 3, 5, 0);
