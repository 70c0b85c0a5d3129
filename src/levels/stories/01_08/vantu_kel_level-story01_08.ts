/*
 * Tells of an emptied biscuit jar in two stages: a tap on the jar opens it, then a tap on one of
 * two portraits names the thief. Choosing Fibs wins and lets the script go on; choosing Bun plays
 * the badEnd steps and then puts up the wrong mark. The jar's state is just which of the two
 * itemstates is active, and open is the one place where it changes. It is closed on loading, on a
 * reset, on a new game and when the first stage's game begins.
 */
import {
  audio,
  bounceOut,
  type Color,
  Mask,
  type Node,
  type NodeSpec,
  node,
  part,
  particles,
  picture,
  type Sound,
  shape,
  smooth,
  sound as soundOf,
  tween,
} from '#engine';
import { wrongMark } from '#level';
import { outfitOf, ownOutfit, puppet } from '#puppet';
import { beckoning, cream, guideHand, ink, square, white } from '#scenery';
import { tap } from '#solving';
import {
  card,
  cast,
  cover,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { crumb } from '../sets/props';
import { flood, tears, tray } from './flood';
import { closed, counter, emptied, fly, item1, JAR, kitchen, open } from './kitchen';

/** Twenty biscuits, a short blackout, and a fox who was only looking. */
export class vantu_kel_level_story01_08 extends vantu_kel_level_storytemp {
  GameUI01_08_01!: Node;
  item1!: Node;
  /** The closed jar and the open one. */
  itemstates!: Node[];

  GameUI01_08_02!: Node;
  /** The portraits of Bun and of Fibs. */
  touchNodes!: Node[];
  imgWrong!: Node;
  wrongSound!: Sound;

  override onLoad() {
    super.onLoad();
    this.storyGame.onRegameCallBack = () => this.onRegameCallBack();
    this.open(false);
  }

  onRegameCallBack() {
    this.open(false);
  }

  override resetView() {
    this.open(false);
    for (const hidden of [this.GameUI01_08_01, this.GameUI01_08_02, this.imgWrong]) hidden.active = false;
  }

  initEventGame01_08_01() {
    this.open(false);
    // Index 2 is Fibs, the third in the story's cast.
    this.remark(this.storyGame.roles[2]!, 1309);
    this.onTap(this.item1, () => {
      // The jar opens before the win, so it is already empty when the script's fly comes out of
      // it.
      this.open(true);
      this.winStage({ chime: true });
    });
  }

  initEventGame01_08_02() {
    // The order is that of touchNodes below; swapping the portraits there would swap winning and
    // losing.
    const [baker, fox] = this.touchNodes;
    this.onTap(fox!, () => this.winStage({ chime: true }));
    this.onTap(baker!, () => this.accuse());
  }

  /** Blaming Bun plays the bad ending. */
  private accuse() {
    const { imgWrong } = this;
    this.endBadly();
    // The mark waits 2 seconds, as long as the flood takes to rise in badEnd. It is made active at
    // scale 0, so that it grows into view and never flashes up at full size.
    this.after(2, () => {
      audio.effect(this.wrongSound);
      imgWrong.active = true;
      imgWrong.scale = 0;
      tween(imgWrong).to(0.2, { scale: 1 });
    });
  }

  private open(on: boolean) {
    // These locals hide the imported nodes of the same names; they come from own, closed jar
    // first.
    const [closed, open] = this.itemstates;
    closed!.active = !on;
    open!.active = on;
  }
}

const [minnow, bun, fibs] = cast('minnow', 'bun', 'fibs');

// ---- the blackout

const crumby = ownOutfit('crumby', { ...outfitOf('waistcoat'), accessory: 'crumbs' });

const eye = (x: number) =>
  shape(
    `eye ${x}`,
    { x, width: 40, height: 48 },
    { form: 'circle', fill: white },
    shape('pupil', square(-6, 0, 20), { form: 'circle', fill: ink }),
  );
/**
 * They start at x 250, next to Fibs at 245, and are a separate prop so that they can go to the jar
 * and back while he himself is invisible.
 */
const eyes = node('eyes', { x: 250, y: -45, active: false }, eye(-28), eye(28));
const dark = cover('dark', '#221C3D', { opacity: 0 });

const puff = particles(
  'puff',
  'dust',
  { x: 185, y: -70, active: false },
  {
    startColor: '#C98A55',
    endColor: '#E7C19300',
    size: 34,
    endSize: 16,
    amount: 34,
    speed: 420,
    direction: 165,
    spread: 30,
  },
);

/** Shaken out of the waistcoat. */
const lastOne = picture('last biscuit', 'cookie', { ...square(225, -150, 96), active: false });

// ---- who was it?

const CARD = { width: 310, height: 390 };
const portrait = (who: 'bun' | 'fibs', x: number, fill: Color, ...traces: NodeSpec[]) =>
  shape(
    `portrait of ${who}`,
    { x, y: -70, ...CARD },
    { fill, radius: 40 },
    beckoning(0.03, 1.6),
    node(
      'picture',
      { width: CARD.width - 12, height: CARD.height - 12 },
      part(Mask),
      puppet(who, who, { y: -370, scale: 0.9 }),
      ...traces,
    ),
    // the mask has corners, the frame is round
    shape('edge', { width: CARD.width + 20, height: CARD.height + 20 }, { line: cream, lineWidth: 20, radius: 50 }),
    shape('frame', CARD, { line: ink, lineWidth: 12, radius: 40 }),
  );
const touchNodes = [
  portrait('bun', -168, '#FFD98A'),
  portrait(
    'fibs',
    168,
    '#A9DDF5',
    ...[
      [-44, -24, 28],
      [-14, -46, 24],
      [22, -28, 30],
      [48, -6, 22],
      [-24, -84, 26],
      [30, -104, 30],
      [-4, -132, 22],
    ].map(([x, y, size]) => crumb(x!, y!, size)),
  ),
];
const table = card({ y: -70, width: 710, height: 480 });

const guide = guideHand('guide', { y: -180 });
const imgWrong = wrongMark({ y: -20 });

/**
 * In the blackout, Fibs changes into the crumby outfit while his opacity is 0, so the change is
 * first seen when the light returns. The jar's fall at the start uses one move for x and one for
 * y, because only the height should bounce. In badEnd, Fibs and the tray start at the same x and
 * travel to 190 in the same second, so he stays seated on it.
 */
export default story(vantu_kel_level_story01_08, {
  cast: [minnow, bun, fibs],
  imgRight: [],
  front: [counter, item1, emptied, lastOne, fly, puff, dark, eyes, ...tears, flood, tray, imgWrong],
  own: {
    item1,
    itemstates: [closed, open],

    touchNodes,
    imgWrong,
    wrongSound: soundOf('wrong'),
  },
  stages: {
    '01_08_01': {
      from: 0,
      scene: kitchen,
      there: [
        bun.at(-245, undefined, { hands: 'hold' }),
        minnow.at(0),
        fibs.at(245),
        moves(item1, { x: -235, y: -190 }),
      ],
      before: [
        together(moves(item1, { x: 0 }, 0.4), moves(item1, { y: JAR.y }, 0.4, bounceOut)),
        sound('bonk'),
        bun.hands('stand'),
        bun.says(1038, 'happy'),
        fibs.says(1039, 'love'),
        moves(dark, { opacity: 235 }, 0.05),
        // only his eyes can be seen, and they go to the jar
        fibs.moves({ opacity: 0 }, 0),
        shows(eyes),
        wait(0.3),
        moves(eyes, { x: 40 }, 0.3, smooth),
        sound('munching'),
        wait(0.6),
        moves(eyes, { x: 250 }, 0.2, smooth),
        hides(eyes),
        fibs.moves({ opacity: 255 }, 0),
        fibs.wears(crumby),
        fibs.feels('happy'),
        moves(dark, { opacity: 0 }, 0.05),
      ],
      asks: '点击物件',
      guides: [guide],
      after: [
        moves(fly, { opacity: 255 }),
        together(
          moves(fly, { y: 60, x: -90, angle: 30 }, 0.6, smooth),
          bun.feels('surprise'),
          minnow.feels('surprise'),
        ),
        moves(fly, { y: 300, x: 120, opacity: 0 }, 0.6),
        bun.says(1040),
        together(fibs.says(1310, 'blush'), inTurn(wait(0.5), shows(puff))),
      ],
    },
    '01_08_02': {
      from: 7.79,
      scene: kitchen,
      there: [
        minnow.at(-250, undefined, { feels: 'think' }),
        bun.at(0, undefined, { feels: 'sad' }),
        fibs.at(250, undefined, { skin: crumby }),
        hides(item1),
        shows(emptied),
      ],
      before: [minnow.says(1041), fibs.hands('point', 'stand'), fibs.says(1042, 'afraid')],
      asks: '点击选择',
      panel: [table, ...touchNodes],
      after: [
        fibs.hands('stand'),
        fibs.says(1043, 'surprise'),
        minnow.says(1044, 'sly'),
        together(fibs.does('underatk', 0.3), shows(puff, lastOne), moves(lastOne, { x: 120, y: 90, angle: 180 }, 0.3)),
        moves(lastOne, { x: 0, y: JAR.y + 200, angle: 360 }, 0.25),
        moves(lastOne, { y: JAR.y + 152, scale: 0.4 }, 0.1),
        hides(lastOne),
        sound('bonk'),
        bun.feels('love'),
        fibs.feels('sad'),
        wait(0.5),
      ],
    },
  },
  badEnd: [
    hides(minnow.node, item1, emptied),
    bun.at(-170, undefined, { feels: 'sad', does: 'water1' }),
    fibs.at(560, -202, { skin: crumby, size: 0.75, does: 'sit', feels: 'happy' }),
    shows(...tears, flood, tray),
    together(moves(flood, { y: -230 }, 2, smooth), bun.says(1045)),
    fibs.hands('wave', 'sit'),
    together(fibs.moves({ x: 190 }, 1), moves(tray, { x: 190 }, 1), inTurn(wait(0.5), fibs.says(1046))),
  ],
});

export const solve = {
  1: [tap('item1')],
  2: [tap('portrait of fibs')],
};
/**
 * Leads through accuse to the bad ending.
 */
export const wrong = { 2: [tap('portrait of bun')] };
