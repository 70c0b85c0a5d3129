/*
 * Runs a puzzle of three regions and points a hand at the next useful tap. The class reads the
 * drop game's fillTable and fillStack at the start and again whenever its timer runs out, while
 * painting hides the hand and restarts the timer. The scene comes from studioScene as separate
 * fields and things, so that the hand can join both before level is called.
 */
import { EMPTY } from '#dropper';
import { type Color, type Node, node } from '#engine';
import { level } from '#level';
import { guideHand, ink, meadow, paint, painting, turning, white } from '#scenery';
import { atLast, type Extra, region, still } from './layers';
import { Studio, studioScene, TITLE, taps } from './Studio';
import { below, bird, cloud, grass, inked, pen, scattered, sunshine, wholeCanvas } from './sketching';
import { onEasel } from './stands';

const { arch, at, block, bothSides, disc, dome, line, polygon, times } = paint;

const sails = times(4, i => at(0, 0, inked(block(8, 14, 22, 62, white), line('#A9714B', 4, 0, 0, 0, 76)), 1, i * 90));
/**
 * The outer node holds the place and the inner one turns, so the sails spin about their own hub. A
 * smaller number turns faster: 9 here, 0.6 for the set that atLast shows at the same point.
 */
const slowSails: Extra = {
  spec: node('sails', { x: 170, y: 130 }, node('turn', {}, turning(9), painting('art', {}, sails))),
  role: 'leaving',
};
const windmill = [
  still(
    inked(polygon('#FFF6E3', 135, 30, 205, 30, 192, 130, 148, 130)),
    inked(dome(170, 130, 56, 36, '#FF7F6B')),
    arch(170, 30, 24, 38, '#A9714B'),
  ),
  slowSails,
  atLast(170, 130, sails, turning(0.6)),
];
const ear = (color: Color) => [
  line(color, 5, 0, -20, 0, 56),
  times(3, i => bothSides(line(color, 8, 3, 12 + i * 15, 13, 24 + i * 15))),
];
const poppy = [inked(times(5, i => at(0, 0, disc(0, 13, 22, '#F2554D'), 1, i * 72))), disc(0, 0, 13, ink)];

const GUIDE_SECONDS = 2;

/** The first painting of the mode: a hand shows the next useful tap. */
class vantu_kel_level_266 extends Studio {
  /**
   * Nothing in the class assigns this; it is filled from the field of the same name passed to
   * level.
   */
  hand!: Node;
  private guideCount = 0;

  override start() {
    super.start();
    this.checkGuide();
  }

  /**
   * The count must pass 2, not just reach it: with steps of 0.5 the fourth returns early and the
   * fifth shows the hand and starts again from 0.
   */
  override update(seconds: number) {
    this.guideCount += seconds;
    if (this.guideCount <= GUIDE_SECONDS) return;
    this.checkGuide();
    this.guideCount = 0;
  }

  override onPaint() {
    super.onPaint();
    this.hand.active = false;
    this.guideCount = 0;
  }

  /**
   * A region's right colour has the region's own number. The lowest wrongly filled region comes
   * first; when there is none, the last colour lifted names the region it belongs to. From 1, 2, 0
   * this gives taps 0, 1, 2 and then 0, 2, 1, the same as solve. With no misfit and an empty
   * stack, next is undefined and the hand is left as it is.
   */
  private checkGuide() {
    const { fillTable, fillStack } = this.dropPaintGame;
    const misfit = fillTable.findIndex((color, index) => color !== EMPTY && color !== index);
    const next = misfit >= 0 ? misfit : fillStack.at(-1);
    if (next !== undefined) this.showGuide(next);
  }

  private showGuide(index: number) {
    this.hand.active = true;
    this.hand.position = this.guidepoints[index]!.position;
  }
}

// A windmill between hills and a wheat field. In the right colours it turns so fast that it takes off.
const { fields, things } = studioScene({
  startOrder: [1, 2, 0],
  colors: ['#60D5FF', '#61DC91', '#FFC15D'],
  place: meadow({ variant: 1, time: 'dawn', bare: true }),
  stand: onEasel,
  frame: '#E7A95C',
  painter: { animal: 'rabbit', wears: 'apron', hat: 'beret' },
  departs: { layers: windmill, x: -60, y: 900 },
  ending: { says: '今天风有点大！', feels: 'amazed' },
  layers: [
    region(0, [-20, 150], [wholeCanvas], shade =>
      scattered(pen(shade, 7, 'M-44 0L30 0', 'M-14 -18L50 -18'), -190, 120, 0, 240, 40, 110, 210, 250),
    ),
    still(at(-170, 210, cloud), at(-70, 205, bird, 0.8)),
    atLast(60, 195, sunshine),
    region(1, [-60, -30], [below('M-270 20Q-160 130 -30 30Q130 120 270 30')], shade => [
      pen(shade, 6, 'M-30 30Q30 -10 60 -60'),
      scattered(grass(shade), -200, -10, -130, 20, -150, -60, 90, -30, 220, -50),
    ]),
    ...windmill,
    region(2, [0, -190], [below('M-270 -110Q-100 -70 40 -105Q170 -130 270 -95')], shade =>
      scattered(ear(shade), -220, -190, -160, -250, -105, -180, -40, -255, 70, -200, 130, -260, 190, -195, 240, -255),
    ),
    atLast(-150, 110, scattered(bird, 0, 0, 60, 30)),
    atLast(-10, -150, poppy),
    atLast(-190, -130, poppy),
    atLast(140, -160, poppy),
  ],
});
const hand = guideHand('guide', {});

/**
 * The hand is passed twice: as a field, so that the class can move it, and as a thing, so that it
 * is in the scene.
 */
export default level(vantu_kel_level_266, TITLE, { ...fields, hand }, ...things, hand);

export const solve = taps(0, 1, 2, 0, 2, 1);
export { wrong } from './Studio';
