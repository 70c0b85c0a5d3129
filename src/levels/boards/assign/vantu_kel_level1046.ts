/*
 * Sets a sorting puzzle on a board that starts full: three figures stand on three slots, and each
 * move is an exchange. `onLoad` seats the marks, `MarkBoard` swaps them and `winCheck` compares
 * the states with `answerDict`. As a full board proves nothing here, the wrong answer comes
 * through `markRefused` instead. A win starts a short show with growing hats, a photo and two
 * speech bubbles.
 */
import { audio, backOut, type Node, needsAll, node, picture, shape, sound, tween } from '#engine';
import { level } from '#level';
import { Friend, type FriendLook, friend, hatPicture } from '#puppet';
import { bubbleTail, coral, ink, oneLine, paint, painting, saying, sky, square, theatre, veil, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { MarkLevel, WRONG_DELAY } from './MarkLevel';

const [CAT, BEAR, MOUSE] = [0, 1, 2];
const PULSE = 1.15;

/** Three friends change places until they stand from short to tall. A move that changes nothing is wrong. */
export class vantu_kel_level1046 extends MarkLevel {
  dialog1!: Node;
  dialog2!: Node;
  models = needsAll(Friend);
  /** The mouse's hats. */
  tower!: Node;
  flash!: Node;
  print!: Node;
  protected readonly tables = { questionDict: [2, 0, 1], answerDict: [1, 2, 0] };
  protected readonly rightAt = { x: 0, y: -400 };
  /**
   * The photo is taken at 0.5 s and its flash is gone at 0.9 s, so the right mark appears on a
   * clear picture.
   */
  protected override rightDelay = 1.2;

  override onLoad() {
    super.onLoad();
    // `super.onLoad` has to build the marks first. They already stand where the slots are, but
    // without an index `MarkBoard` would take the slots for empty and exchange nothing.
    for (const [slot, mark] of this.markRoot.marks.entries()) mark.posIndex = slot;
  }

  override markRefused(mark: Node) {
    // The glide back takes 0.1 s, so by the time `mark.position` is read the figure is at its
    // place again.
    this.after(WRONG_DELAY, () => {
      this.playWrongAction(this.node, mark.position);
      this.frown();
    });
  }

  /** The board is always full: an exchange that doesn't solve it is a step on the way. */
  protected override fullButWrong() {}

  protected frown() {
    // The level may have been won during the delay before this call; the winners then keep their
    // moods.
    if (!this.isEnd) for (const model of this.models) model.refuse('cross');
  }

  protected celebrate() {
    for (const model of this.models) model.feel('laugh');
    this.models[CAT]!.feel('wink').act('wave');
    this.models[BEAR]!.turn('left').feel('surprise');
    this.models[MOUSE]!.feel('proud').act('stand');
    tween(this.tower).to(0.5, { scale: 1 }, backOut);
    tween(this.dialog2).to(0.3, { scale: 1 });
    // The wait lets the hats finish growing before the photo. Each pulse multiplies the scale by
    // 1.15 and by 1 / 1.15, so it ends at 1 again.
    tween(this.dialog1)
      .wait(0.5)
      .call(() => this.takePhoto())
      .to(0.3, { scale: 1 })
      .repeat(3, pulse => pulse.times(0.15, { scale: PULSE }).times(0.15, { scale: 1 / PULSE }));
  }

  private takePhoto() {
    audio.effect(sound('camera'));
    this.print.active = true;
    tween(this.flash).show().to(0.4, { opacity: 0 }).hide();
  }
}

const { at, block, edged, lighter, line, outlined, shade, times } = paint;
const SPACING = 204;
const FEET = -270;
const BODY = { y: -40, width: 180, height: 460 };
const placeX = (i: number) => (i - 1) * SPACING;
const tower = node(
  'tower',
  { scale: 0 },
  ...(['top', 'bowler', 'cowboy', 'chef', 'top', 'party'] as const).map((hat, i) =>
    picture(`hat ${i}`, hatPicture(hat), { y: 40 + i * 96 }),
  ),
);
const cast: (FriendLook & { size: number })[] = [
  { animal: 'cat', wears: 'sundress', size: 410 },
  { animal: 'bear', wears: 'waistcoat', size: 540 },
  { animal: 'mouse', wears: 'sailorShirt', feels: 'sad', carries: { head: tower }, size: 280 },
];
const models = cast.map(({ size, ...look }) => friend(look.animal, look, { y: FEET - BODY.y, size }));
/**
 * The box is centred on `BODY.y` and must reach the head. For the bear that takes 2 * (-270 + 540
 * + 40) = 620; cat and mouse need less than 460 and keep the common height.
 */
const marks = models.map((model, i) =>
  node(
    `mark ${i}`,
    { ...BODY, x: placeX(i), height: Math.max(BODY.height, 2 * (FEET + cast[i]!.size - BODY.y)) },
    model,
  ),
);
// narrow, so that no figure meets two of them; the outer ones reach on to the edge of the stage
const reaches = [{ width: 140, anchorX: 0.9 }, { width: 28 }, { width: 140, anchorX: 0.1 }];
/**
 * The anchors shift only the reach of the outer slots. Their positions stay at `placeX(i)`, where
 * a dropped figure is put.
 */
const markRoots = reaches.map((reach, i) => node(`slot ${i}`, { ...BODY, ...reach, x: placeX(i) }));
// the paper shows the wanted outline: three steps, rising to the right
const paper = painting('paper', { y: FEET + 30 }, [
  edged(block(0, -80, 700, 700, lighter(sky, 0.3), 14)),
  [260, 400, 540].map((height, i) => block(placeX(i), 0, 196, height, i % 2 ? '#FFE3A3' : '#FFD2C7', 26)),
  block(0, -78, 696, 100, sky, 14),
  outlined(block(0, 608, 730, 30, coral, 14)),
]);
const tripod = painting(
  'tripod',
  { x: 304, y: -490 },
  [at(0, 0, shade(150)), times(3, i => line(ink, 10, 0, 90, (i - 1) * 52, 0))],
  picture('camera', 'camera', square(0, 122, 124)),
);
const print = shape('print', { y: 26, width: 740, height: 714, active: false }, { line: white, lineWidth: 40 });
const flash = node('flash', { active: false }, veil('light', white));
// beside the camera, so that nothing covers the photo
const dialog1 = shape(
  'dialog1',
  { x: 156, y: -412, width: 160, height: 84, scale: 0 },
  { fill: white, line: ink, radius: 40 },
  bubbleTail('tail', { x: 76, angle: 90, scale: 0.7 }, 0),
  oneLine('咔嚓！', 132, 42),
);
const dialog2 = saying('dialog2', { x: -36, y: 292, width: 210, height: 96, scale: 0 }, {}, oneLine('茄子！', 186, 44));

export default level(
  vantu_kel_level1046,
  '从矮到高排好，准备拍照。',
  { markRoots, marks, models, dialog1, dialog2, tower, flash, print },
  theatre({ variant: 3, bare: true }),
  paper,
  node('board', {}, ...markRoots, ...marks),
  print,
  tripod,
  dialog1,
  dialog2,
  flash,
);

/**
 * The mouse changes with the cat, which lands on slot 2, and then the cat changes with the bear.
 * The pause outlasts the cat's glide, during which it can't be dragged.
 */
export const solve = [drag('mark 2', { to: 'slot 0' }), wait(0.2), drag('mark 0', { to: 'slot 1' })];
/**
 * A tap travels less than 5, so the mark is refused.
 */
export const wrong = [tap('mark 1')];
