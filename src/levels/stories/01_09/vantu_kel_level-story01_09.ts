/*
 * Runs a one-stage story level in which the player rubs the silver off a card and a bill pops up
 * over it. The class keeps the bill hidden, starts the wiping and wins the stage from the wiping
 * callback. The constants after it build the evening scene and the card, and `story` joins the
 * two, with `own` supplying the nodes behind the class's fields. The bill is found by its index in
 * `states`, so the order there matters.
 */
import { backOut, box, type Node, needs, node, picture, shape, tween } from '#engine';
import { cream, guideHand, ink, paragraph, square, sun, swaying, white } from '#scenery';
import { rub } from '#solving';
import { cast, moves, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub, wipeLayer } from '#wipe';
import { bakery } from '../sets/bakery';
import { place } from '../sets/places';

/** Fibs says sorry with a scratch card. There really is a surprise under the silver. */
export class vantu_kel_level_story01_09 extends vantu_kel_level_storytemp {
  GameUI01_09_01!: Node;
  daubMask = needs(Daub);
  /** The card, and the bill that it turns out to be. */
  states!: Node[];

  override onLoad() {
    super.onLoad();
    this.daubMask.canDraw = false;
  }

  override resetView() {
    this.daubMask.canDraw = false;
    this.daubMask.init();
    this.states[1]!.active = this.GameUI01_09_01.active = false;
  }

  initEventGame01_09_01() {
    this.states[1]!.active = false;
    this.wipe(this.daubMask, 0.7, () => this.showBill());
  }

  private showBill() {
    const bill = this.states[1]!;
    bill.active = true;
    // Without this the bill would appear at full size and the tween would have nothing to grow.
    // `backOut` carries it a little past 1 before it settles.
    bill.scale = 0;
    tween(bill).to(0.35, { scale: 1 }, backOut);
    // Called as soon as the tween has started, not when it has ended, so the bill is still growing
    // at this moment.
    this.winStage({ chime: true });
  }
}

const [minnow, fibs] = cast('minnow', 'fibs');

/**
 * For `i` from 0 to 16 the bulbs run from x -800 to 800, with bulb 8 in the middle. Each is 40
 * high at y 396 and so reaches up to 416, just touching the cable, whose lower edge is at 415.
 */
const bulb = (i: number) =>
  shape(`bulb ${i}`, square((i - 8) * 100, 396, 40), {
    form: 'circle',
    fill: i % 2 ? sun : '#FF9F8A',
    line: ink,
    lineWidth: 5,
  });
const evening = place(
  'evening',
  { wall: '#6E68B4', floor: '#A89788' },
  picture('moon', 'crescent-moon', square(285, 478, 96)),
  ...[
    [-300, 480],
    [-200, 580],
    [150, 600],
    [-620, 480],
    [560, 420],
    [700, 560],
  ].map(([x, y]) => picture(`star ${x}`, 'star', square(x!, y!, 44))),
  shape('cable', { y: 418, width: 1700, height: 6 }, { fill: ink }),
  ...Array.from({ length: 17 }, (_, i) => bulb(i)),
  bakery({}, { lit: true }),
);

// ---- the card

const BILL = '请替阿赖付款：饼干 ×20';
const CARD = { width: 580, height: 320 };
const golden = shape(
  'golden card',
  CARD,
  { fill: sun, line: ink, radius: 34 },
  shape('border', { width: CARD.width - 40, height: CARD.height - 40 }, { line: white, lineWidth: 6, radius: 22 }),
  shape('field', { width: 432, height: 212 }, { fill: cream, line: ink, radius: 20 }),
  paragraph('small print', BILL, { width: 400, height: 190 }, { size: 52 }),
  ...[-1, 1].map(side => picture(`bow ${side}`, 'ribbon', { ...square(side * 256, 128, 96), angle: side * -14 })),
);
/**
 * Larger than the cream field even when tilted, so it covers the small print and repeats it in
 * bigger type.
 */
const bill = shape(
  'bill',
  { width: 500, height: 262, angle: -3 },
  { fill: white, line: ink, radius: 12 },
  paragraph('words', BILL, { width: 440, height: 200 }, { size: 58 }),
  picture('biscuit', 'cookie', { ...square(214, -96, 76) }, swaying(12, 1.2)),
);
const silver = shape(
  'silver',
  { width: 420, height: 200 },
  { fill: '#BFC7D5', radius: 16 },
  ...[-150, -50, 50, 150].map((x, i) =>
    picture(`paw ${i}`, 'paw', { ...square(x, i % 2 ? -34 : 34, 70), angle: i % 2 ? 14 : -14, opacity: 150 }),
  ),
);
/** What is left along the edge hides no words. */
const outline = box.corners({ x: -200, y: -95, width: 400, height: 190 });
/**
 * The outline is the same 400 by 190 box that the small print is set in. The silver's outer 10 px
 * at the sides and 5 px at top and bottom fall outside it.
 */
const daubMask = wipeLayer('daubMask', silver, { outline });
const IN_PAWS = { x: 165, y: -235, scale: 0.28 };
/**
 * The order is the stacking: silver over the golden card, bill over both. The `before` script
 * brings the card back to this same position, so change the two together.
 */
const card = node('card', { x: 0, y: -305 }, golden, daubMask, bill);
const guide = guideHand('guide', { x: -130, y: -290 }, [230, -40]);

export default story(vantu_kel_level_story01_09, {
  cast: [minnow, fibs],
  imgRight: [],
  front: [card],
  own: { daubMask, states: [golden, bill] },
  stages: {
    '01_09_01': {
      from: 0,
      scene: evening,
      there: [
        minnow.at(-225, undefined, { feels: 'angry' }),
        fibs.at(235, undefined, { does: 'kneel', feels: 'sad', hands: 'holdthing' }),
        moves(card, IN_PAWS),
      ],
      before: [
        wait(0.3),
        fibs.says(1047),
        minnow.says(1048, 'think'),
        fibs.does('stand'),
        fibs.feels('happy'),
        moves(card, { x: 0, y: -305, scale: 1 }, 0.35, backOut),
      ],
      asks: '滑动擦除',
      guides: [guide],
      after: [
        wait(0.2),
        sound('gasp'),
        minnow.says(1049, 'surprise'),
        fibs.says(1050, 'love'),
        minnow.feels('angry'),
        minnow.hands('point', 'stand'),
        together(minnow.walksTo(20, 0.5), moves(card, { x: 140, y: -170, scale: 0.34 }, 0.5)),
        moves(card, { x: 235, y: 45, angle: 6 }, 0.12),
        sound('clap'),
        fibs.does('underatk', 0.4),
        fibs.feels('dizzy'),
        minnow.feels('happy'),
        wait(0.6),
      ],
    },
  },
});

export const solve = { 1: [rub('daubMask')] };
