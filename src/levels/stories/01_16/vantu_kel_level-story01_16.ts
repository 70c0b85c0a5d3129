/*
 * Tells a snowy scene with a single puzzle: the coat has to be dragged from Bun to Minnow. The
 * class sets up the remarks and the drag, and the `story` call places everybody, plays the lines
 * before and after, and passes in the loose coat and the cocoa. The loose coat is a separate
 * garment from the one in Bun's skin, so skins and garment have to change together.
 */
import { type Node, node, part, picture, shape } from '#engine';
import { FloatEffect, glow, guideHand, snow, square, standingAt, white } from '#scenery';
import { drag, pointOn } from '#solving';
import { cast, garment, hides, inTurn, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { board } from '../sets/places';
import { parkBench, tallLamp } from '../sets/streetFurniture';

/** From Minnow's feet to where the coat belongs. */
const CHEST = 211;
/**
 * The finger must be closer than this to Minnow's chest; exactly 100 is still a miss.
 */
const NEAR = 100;

/** A date in the snow. One gentleman has a designer coat, the other an old flour sack. */
export class vantu_kel_level_story01_16 extends vantu_kel_level_storytemp {
  GameUI01_16_01!: Node;
  g1_cloths!: Node;
  cocoa!: Node;

  override resetView() {
    // Bun starts the stage in a skin that has the coat on, so the loose one must not be seen as
    // well.
    this.g1_cloths.active = false;
  }

  initEventGame01_16_01() {
    const { storyGame, g1_cloths: coat } = this;
    // Follows the order of the cast. Curly is the fourth and takes no part in the puzzle.
    const [minnow, oink, bun] = storyGame.roles as [Node, Node, Node];
    this.remark(minnow, 1088);
    this.remark(oink, 1360, oink, { below: true });
    this.remark(this.cocoa, 1361, oink, { below: true });
    // The first skin is the one Bun wears when the stage opens, the second the one without the
    // coat. The test uses the finger and not the middle of the garment, so it does not matter
    // where the coat was grabbed.
    this.takeOff(bun, coat, {
      skins: ['a_moren', 'a_baoshou'],
      isThere: touch => this.fingerFrom(minnow, CHEST, touch) < NEAR,
      arrived: () => {
        // Minnow changes into the skin with the coat before the win is announced, so the closing
        // script finds her dressed.
        storyGame.setSkin('role1', 'moren3');
        this.winStage({ chime: true });
      },
    });
  }
}

const [minnow, oink, bun, curly] = cast('minnow', 'oink', 'bun', 'curly');

/**
 * Shared with Boss Oink's places: he sits at (-155, -58), and standing up brings him down to y
 * -130. Moving the bench moves him too.
 */
const BENCH = { x: -105, y: -120 };
const cocoa = picture('his cocoa', 'hot-beverage', standingAt(120, 94, 90));
const bench = parkBench({ ...BENCH, scale: 1.1 }, board('snow', { y: 268, width: 360, height: 34 }, white), cocoa);
const lamp = node(
  'lamp',
  { x: 265, y: -90 },
  shape('halo', square(0, 396, 220), { form: 'circle', fill: '#FFF3B860' }),
  tallLamp({}, 440),
  board('snow', { y: 448, width: 104, height: 26 }, white),
);
/**
 * Oink and Curly are part of the scenery and come after the bench, so he is drawn in front of his
 * seat.
 */
const park = node(
  'park',
  {},
  snow({ variant: 0, time: 'dusk', horizon: -30, sunless: true }),
  lamp,
  bench,
  oink.node,
  curly.node,
);
/**
 * Sixty flakes scattered by a fixed formula, so the pattern is the same each time. The second one
 * lands at (-153, -697), and the sizes run through 9, 13 and 17.
 */
const flakes = node(
  'flakes',
  {},
  part(FloatEffect),
  ...Array.from({ length: 60 }, (_, i) =>
    shape('flake', square(((i * 397) % 1100) - 550, ((i * i * 53) % 1500) - 750, 9 + (i % 3) * 4), {
      form: 'circle',
      fill: white,
    }),
  ),
);
const coat = garment('coat', 'bigCoat', { scale: 0.85, active: false });

/**
 * The guide starts at (190, -270), 210 above Bun's feet once he has walked up, and ends at x -200,
 * just as high above Minnow's. That matches `CHEST`, so these places have to change together.
 */
export default story(vantu_kel_level_story01_16, {
  cast: [minnow, oink, bun, curly],
  props: [flakes],
  front: [glow(coat), coat],
  own: { g1_cloths: coat, cocoa },
  imgRight: [],
  stages: {
    '01_16_01': {
      from: 0,
      scene: park,
      there: [
        minnow.at(-200, -480, { size: 0.8, does: 'shiver', feels: 'cold' }),
        oink.at(BENCH.x - 50, BENCH.y + 62, { size: 0.72, skin: 'designerCoat', does: 'sit', feels: 'proud' }),
        bun.at(245, -440, { skin: 'a_moren', size: 0.95 }),
      ],
      before: [
        together(minnow.says(1088, undefined, { below: true }), inTurn(minnow.does('sneeze', 1), minnow.feels('cold'))),
        together(oink.hands('hips'), oink.says(1089)),
        bun.walksTo([190, -480], 0.5),
      ],
      aside: bun.says(1090, 'blush'),
      asks: '拖动衣服',
      isRiddle: true,
      guides: [guideHand('guide', { x: 190, y: -270 }, [-390, 0])],
      after: [
        together(minnow.does('stand'), oink.feels('surprise'), bun.does('shiver'), bun.feels('cold')),
        together(
          minnow.says(1091, 'love', { below: true }),
          inTurn(
            wait(0.8),
            oink.does('stand'),
            oink.feels('cross'),
            hides(cocoa),
            oink.hands('holditem', 'stand'),
            oink.moves({ y: BENCH.y - 10 }, 0.15),
            oink.leavesTo('left'),
          ),
          inTurn(wait(1.6), bun.walksTo(40, 0.8), bun.does('shiver')),
        ),
        together(
          bun.says(1092),
          inTurn(
            wait(0.6),
            curly.comesFrom('right', [235, -450], 0.8),
            curly.moves({ angle: 5 }),
            curly.feels('love'),
            wait(0.3),
            bun.does('stand'),
            bun.feels('blush'),
          ),
        ),
        wait(0.3),
      ],
    },
  },
});

export const solve = { 1: [drag('role3', { to: pointOn('role1', 0, 280) })] };
/** Boss Oink has a coat already. */
export const wrong = { 1: [drag('role3', { to: 'role2' })] };
