/*
 * A counting puzzle whose right answer is zero: plus and minus move the count, and the confirmed
 * count has to match answer. A wrong count shows a mark and runs init again once the mark is gone;
 * a right one pops up the outline of the missing table while an apple drops straight through it.
 * The buttons find their methods by name, so onMinusBtn and onAddBtn can't be renamed without
 * changing the strings given to clicks.
 */
import { type Node, needs, picture, tween } from '#engine';
import { clicks, popUp } from '#gestures';
import { level, rightMark, wrongMark } from '#level';
import { Friend, friend } from '#puppet';
import { coral, farm, groundShadow, keyButton, leaf, paint, painting, square, white, wood } from '#scenery';
import { repeat, tap } from '#solving';
import { CounterLevel, counterPanel } from './CounterLevel';

/** Apples in the tree, in the basket and on the chairs, but there is no table. */
export class vantu_kel_level221 extends CounterLevel {
  /** The dashed outline of the table that isn't there. */
  redCircleNode!: Node;
  wrongNode1!: Node;
  windfall!: Node;
  picker = needs(Friend);
  protected readonly answer = '0';

  onMinusBtn() {
    this.addToCount(-1);
  }

  onAddBtn() {
    this.addToCount(1);
  }

  override playWrongAction() {
    // Nothing happens once the level has ended. init stands last in the chain, so the mark is
    // hidden before the level is set up again.
    if (!this.isEnd)
      this.showWrong(this.wrongNode1, 1.2)
        .hide()
        .call(() => this.init());
  }

  protected celebrate() {
    popUp(this.redCircleNode);
    // The apple falls from y 185 to -140, past the outline's top edge at y -10. Squaring the share
    // makes it speed up: after half the time it has come a quarter of the way, about 81 of 325
    // units. Then it hops 24 to the side.
    tween(this.windfall)
      .wait(0.3)
      .to(0.5, { y: GROUND + 30 }, share => share * share)
      .jump(0.4, { x: 24, y: 0 }, 36);
    this.picker.feel('laugh').act('shrug');
  }

  // ---- fixed names; the game itself never calls them

  /** Another way to the win: the outline first, the mark a second later. */
  showRedCircle() {
    this.clickMusic();
    this.notifyGameSuccess1();
    // The outline starts inactive, so it is switched on while fully transparent and then fades in;
    // switched on at full opacity it would flash.
    tween(this.redCircleNode)
      .set({ opacity: 0, active: true })
      .to(0.1, { opacity: 255 })
      .wait(1)
      .call(() => this.playRightAction());
  }
}

/**
 * Chairs, basket, picker and outline are all placed from this height. celebrate may read it
 * although it stands below the class, because the method runs only after the module has been
 * evaluated.
 */
const GROUND = -170;
const { block, disc, inked, line, merged, outlined, oval, polygon, times } = paint;
const BARK = '#B87A4B';
const tree = painting('tree', { x: 110, y: -90 }, [
  outlined(polygon(BARK, 90, 0, 200, 0, 176, 50, 170, 260, 110, 260, 114, 50)),
  inked(
    merged(
      disc(-200, 320, 190, leaf),
      disc(-80, 385, 210, leaf),
      disc(80, 380, 220, leaf),
      disc(150, 290, 180, leaf),
      oval(-30, 290, 380, 180, leaf),
    ),
  ),
]);
const apple = (x: number, y: number, name = 'apple') => picture(name, 'red-apple', square(x, y, 78));
const hanging = [
  [-110, 235],
  [-10, 325],
  [120, 260],
  [210, 335],
  [275, 205],
] as const;
/**
 * Hangs among the others but is kept out of their list, because celebrate has to move this one
 * alone.
 */
const windfall = apple(30, 185, 'windfall');
/**
 * Drawn with its back on the left. A facing of -1 mirrors it, so the chairs at -112 and 185 turn
 * their open sides to the gap between them, where the table is missing.
 */
const chair = (x: number, facing: number) =>
  painting('chair', { x, y: GROUND, scaleX: facing }, [
    paint.shade(110),
    outlined(
      block(-38, 0, 16, 200, BARK, 6),
      block(32, 0, 16, 70, BARK, 6),
      block(-3, 120, 70, 18, BARK),
      block(32, 70, 16, 130, BARK, 6),
    ),
    outlined(block(-3, 164, 96, 44, wood, 18), block(-3, 62, 104, 24, wood, 12)),
  ]);
const dashes = (x: number, y: number, stepX: number, stepY: number, count: number) =>
  times(count, i => {
    // A dash fills half a step: from x -110 with a step of 40 the top edge runs -110 to -90, -70
    // to -50 and so on up to 110. The white line below is twice as wide and leaves a rim of 4.5 on
    // either side of the coral.
    const ends = [x + stepX * i, y + stepY * i, x + stepX * (i + 0.5), y + stepY * (i + 0.5)];
    return [line(white, 18, ...ends), line(coral, 9, ...ends)];
  });
const redCircleNode = painting('missing table', { x: 40, y: GROUND, active: false }, [
  dashes(-110, 160, 40, 0, 6),
  dashes(-70, 0, 0, 40, 4),
  dashes(70, 0, 0, 40, 4),
]);
const basket = painting('basket', { x: 300, y: GROUND - 30 }, [
  outlined(polygon(wood, -46, 0, 46, 0, 58, 66, -58, 66), block(0, 58, 128, 20, BARK, 10)),
  [-26, 0, 26].map(x => line(BARK, 5, x, 12, x * 1.15, 48)),
]);
const picker = friend(
  'picker',
  { animal: 'hedgehog', wears: 'gardener', feels: 'think', does: 'think', reacts: true },
  { x: -265, y: GROUND - 20, size: 360 },
);
const wrongNode1 = { ...wrongMark({ width: 168, height: 168 }), name: 'second wrong mark' };
const { countLabel, panel } = counterPanel(vantu_kel_level221, 1);

export default level(
  vantu_kel_level221,
  '桌子上有几个苹果？',
  { countLabel, redCircleNode, wrongNode1, windfall, picker },
  farm({ variant: 5, bare: true, horizon: -30 }),
  groundShadow(255, -90, 220),
  tree,
  ...hanging.map(([x, y]) => apple(x, y)),
  chair(-112, 1),
  chair(185, -1),
  apple(-115, GROUND + 118),
  groundShadow(300, GROUND - 30, 130),
  apple(278, GROUND + 62),
  apple(324, GROUND + 58),
  basket,
  redCircleNode,
  windfall,
  picker,
  keyButton('minus', '−', square(-190, -282, 110), {}, clicks(vantu_kel_level221, 'onMinusBtn')),
  keyButton('plus', '+', square(190, -282, 110), {}, clicks(vantu_kel_level221, 'onAddBtn')),
  ...panel,
  wrongNode1,
  rightMark({ x: 130, y: -270 }),
);

export const solve = [tap('clear'), tap('confirm')];
export const wrong = [repeat(2, tap('plus')), tap('confirm')];
