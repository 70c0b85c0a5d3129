/*
 * Runs a one-stage story level in which the player rubs the dust off a painting until a price
 * sticker can be read. The class switches drawing off on load and on each reset, and its stage
 * method hands the dust layer to `wipe`, whose callback wins the stage. The constants below build
 * the stall, the painting and the loose price tag, which `story` receives together with the script
 * of what is said and moved before and after the rubbing.
 */
import { bounceOut, label, type Node, needs, node, part, picture, shape } from '#engine';
import { coral, guideHand, ink, sky, square, white } from '#scenery';
import { rub } from '#solving';
import { cast, moves, sound, story, together, vantu_kel_level_storytemp } from '#story';
import { Daub, puffs, wipeLayer } from '#wipe';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { awning, board, bunting, place } from '../sets/places';

/** The old master: under its layer of history the price can still be read. */
export class vantu_kel_level_story01_11 extends vantu_kel_level_storytemp {
  GameUI01_11_01!: Node;
  daubMask = needs(Daub);

  override onLoad() {
    super.onLoad();
    this.daubMask.canDraw = false;
  }

  override resetView() {
    this.GameUI01_11_01.active = false;
    this.daubMask.canDraw = false;
    this.daubMask.init(32);
  }

  initEventGame01_11_01() {
    this.wipe(this.daubMask, 0.8, () => this.winStage({ panel: 'fades' }));
  }
}

const [minnow, fibs] = cast('minnow', 'fibs');

/**
 * The cake picture and the dust both take this size, so the dust covers the picture exactly. The
 * frame adds 76 to each side length, giving 516 by 416. The sticker, clouds and web have fixed
 * places and don't follow a change.
 */
const PICTURE = { width: 440, height: 340 };
const gold = '#F2B632';

/**
 * Even with its tilt it stays inside the 440 by 340 picture, so the dust hides it completely at
 * first.
 */
const sticker = shape(
  'sticker',
  { x: 70, y: -112, width: 270, height: 66, angle: -7 },
  { fill: coral, line: ink, radius: 18 },
  label('words', '九块九包邮', { color: white }, { size: 44 }, part(Shrinks, { room: 240 })),
);
/**
 * Kept apart from the painting so that it can drop alone: the `after` script lets it fall from y
 * -492 to -610.
 */
const tag = shape(
  'tag',
  { x: -165, y: -492, width: 150, height: 72, angle: -6 },
  { fill: white, line: ink, radius: 14 },
  label('price', '¥9900', {}, { size: 42 }),
);
const masterpiece = shape(
  'masterpiece',
  { y: -290, width: PICTURE.width + 76, height: PICTURE.height + 76 },
  { fill: gold, line: ink, radius: 26 },
  shape(
    'ridge',
    { width: PICTURE.width + 40, height: PICTURE.height + 40 },
    { line: '#FFE08A', lineWidth: 10, radius: 14 },
  ),
  picture('cake', 'crayon-cake', PICTURE),
  sticker,
);
/**
 * Comes first in `front`, so the painting hides the tops of the legs. The peg reaches y -50 and
 * the frame only -82, which leaves 32 px of it in sight.
 */
const easel = node(
  'easel',
  {},
  ...[-1, 1].map(side => board(`leg ${side}`, { x: side * 185, y: -510, width: 30, height: 150, angle: side * 12 })),
  board('peg', { y: -80, width: 40, height: 60 }),
);
const dust = shape(
  'dust',
  PICTURE,
  { fill: '#BDB3A6' },
  ...[-105, -10, 105].map((x, i) =>
    shape(`cloud ${i}`, { x, y: 60 - i * 70, width: 210, height: 110 }, { fill: '#CBC2B6', radius: 55 }),
  ),
  picture('web', 'spider-web-plain', { x: 165, y: 115, width: 130, height: 130, opacity: 200 }),
);
/**
 * Takes its height from the painting, so the two stay aligned if that is moved up or down. The `!`
 * means that `masterpiece` must keep an explicit `y`.
 */
const daubMask = wipeLayer('daubMask', dust, { sheds: puffs('#CBC2B6') }, { y: masterpiece.props.y! });
const guide = guideHand('guide', { x: -130, y: -250 }, [230, -60]);

const market = place(
  'market',
  { wall: sky, floor: '#D9C7A0', horizon: -250 },
  picture('sun', 'sun', square(250, 530, 140)),
  picture('cloud', 'cloud', square(-190, 530, 190)),
  bunting(250),
  ...[-1, 1].map(side => board(`post ${side}`, { x: side * 345, y: 20, width: 34, height: 720 })),
  board('shelf', { y: -10, width: 700, height: 30 }),
  picture('vase', 'amphora', square(-42, 62, 130)),
  picture('clock', 'mantelpiece-clock', square(62, 52, 110)),
  awning({ y: 360, width: 760 }),
);

export default story(vantu_kel_level_story01_11, {
  cast: [minnow, fibs],
  own: { daubMask },
  front: [easel, masterpiece, daubMask, tag],
  imgRight: [],
  stages: {
    '01_11_01': {
      from: 0,
      scene: market,
      there: [fibs.at(-220, -340, { hands: 'wave', feels: 'happy' })],
      before: [
        together(minnow.comesFrom('right', [220, -340]), fibs.says(1060, 'happy')),
        fibs.hands('stand'),
        minnow.says(1061, 'think'),
      ],
      aside: fibs.says(1062, 'idea'),
      asks: '滑动擦除',
      guides: [guide],
      after: [
        sound('gasp'),
        minnow.says(1063, 'laugh'),
        together(fibs.says(1064, 'afraid'), moves(tag, { y: -610, angle: 7 }, 0.5, bounceOut)),
      ],
    },
  },
});

export const solve = { 1: [rub('daubMask')] };
