/*
 * Tells a story in two stages: the player taps a closed jar, which turns out to be empty, and then
 * picks the culprit from two portraits. The class holds the tap rules and the resets, while the
 * nodes are built once below it and reach its fields through `own`, under the same names. Each
 * stage lists where everything stands, what plays before the question and what plays after the
 * answer. A wrong pick leads to `badEnd` and the wrong mark.
 */
import {
  audio,
  bounceOut,
  type Color,
  Mask,
  type Node,
  type NodeSpec,
  node,
  type Place,
  part,
  picture,
  type Sound,
  shape,
  smooth,
  sound as soundOf,
  tween,
} from '../../engine';
import { particles } from '../../engine/particles/effects';
import { square } from '../../play/backdrops';
import { guideHand } from '../../play/guide';
import { beckoning, swaying } from '../../play/idle';
import { wrongMark } from '../../play/level';
import { cream, ink, sun, white } from '../../play/look';
import { tap } from '../../play/moves';
import { puppet } from '../../play/puppet/Puppet';
import { cast } from '../../play/story/actor';
import { hides, moves, shows, sound, together, wait } from '../../play/story/beats';
import { board, card, panes, place } from '../../play/story/places';
import { crumb } from '../../play/story/props';
import { story } from '../../play/story/story';
import { vantu_kel_level_storytemp } from '../../play/story/vantu_kel_level-storytemp';

/** Twenty biscuits, a short blackout, and a fox who was only looking. */
export class vantu_kel_level_story01_08 extends vantu_kel_level_storytemp {
  GameUI01_08_01!: Node;
  /**
   * The jar. It takes the tap and has both states as its children.
   */
  item1!: Node;
  /** Closed, and open. */
  itemstates!: Node[];
  guide!: Node;

  GameUI01_08_02!: Node;
  /** The baker, and the fox. */
  touchNodes!: Node[];
  imgWrong!: Node;
  wrongSound!: Sound;

  /**
   * The level starts with the jar closed, and the callback closes it again for another game. The
   * arrow function keeps `this` bound to the level.
   */
  onLoad() {
    super.onLoad();
    this.storyGame.onRegameCallBack = () => this.onRegameCallBack();
    this.open(false);
  }

  onRegameCallBack() {
    this.open(false);
  }

  /**
   * Besides closing the jar, this hides the wrong mark, which `accuse` leaves on screen.
   */
  resetView() {
    this.open(false);
    for (const hidden of [this.GameUI01_08_01, this.GameUI01_08_02, this.imgWrong]) hidden.active = false;
  }

  /**
   * The jar opens before `foundIt`, because the beats in `after` let a fly out of it.
   */
  initEventGame01_08_01() {
    this.open(false);
    this.guide.active = true;
    this.onTap(this.item1, () => {
      this.open(true);
      this.foundIt();
    });
  }

  /**
   * The portraits are told apart by position alone: the baker first, the fox second. Reordering
   * `touchNodes` would swap the right and wrong answers.
   */
  initEventGame01_08_02() {
    const [baker, fox] = this.touchNodes;
    this.onTap(fox!, () => this.foundIt());
    this.onTap(baker!, () => this.accuse());
  }

  /** The poor bear! */
  private accuse() {
    // Play is switched off and the panel hidden before the bad ending starts. The mark follows
    // after two seconds, the same time the flood takes to rise. It is set to scale 0 as it becomes
    // active, so it grows from nothing and does not flash up at full size.
    const { storyGame, imgWrong } = this;
    this.isInGame = false;
    this.panelOf()!.active = false;
    storyGame.playBadEnd();
    this.after(2, () => {
      audio.effect(this.wrongSound);
      imgWrong.active = true;
      imgWrong.scale = 0;
      tween(imgWrong).to(0.2, { scale: 1 });
    });
  }

  /**
   * Exactly one of the two states is shown at a time.
   */
  private open(on: boolean) {
    const [closed, open] = this.itemstates;
    closed!.active = !on;
    open!.active = on;
  }
}

const [minnow, bun, fibs] = cast('minnow', 'bun', 'fibs');

// ---- the bakery's kitchen

const wood = '#D9995F';
/**
 * Lifts the picture's middle by 0.44 of its size, a little less than half, so its lower edge dips
 * below the shelf height: 7.2 for a size of 120. The plank is drawn afterwards and covers that
 * strip.
 */
const on = (shelf: number, name: string, x: number, size = 120) =>
  picture(name, name, square(x, shelf + size * 0.44, size));
const shelf = (y: number, ...things: NodeSpec[]) =>
  node(`shelf ${y}`, { x: -190 }, ...things, board('plank', { y: y - 12, width: 330, height: 26 }, wood));
const kitchen = place(
  'kitchen',
  { wall: '#FFE6AE', stripes: '#FCDD9B', floor: '#C98F62' },
  shelf(180, on(180, 'baguette-bread', -95), on(180, 'croissant', 15), on(180, 'pretzel', 110, 100)),
  shelf(335, on(335, 'pie', -100), on(335, 'honey-pot', 5, 100), on(335, 'cupcake', 100, 110)),
  panes({ x: 215, y: 290, width: 210, height: 230 }, picture('sun', 'sun', square(40, 50, 100))),
  picture('plant', 'potted-plant', square(600, -110, 260)),
  picture('door', 'door', square(-620, -30, 460)),
);

/**
 * The height of the worktop. The counter's front hangs down from it and the jar and fly are placed
 * from it, so they all move together.
 */
const COUNTER = -300;
const oven = board(
  'oven',
  { x: -190, y: -480, width: 290, height: 250 },
  '#8A94A6',
  shape('glow', { y: -20, width: 230, height: 150 }, { fill: '#7A4A2E', line: ink, radius: 20 }),
  ...[-60, 0, 60].map(x => picture(`bun ${x}`, 'cookie', square(x, -36, 70))),
  ...[-90, -45, 90].map(x =>
    shape(`knob ${x}`, square(x, 90, 30), { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
  ),
);
/**
 * The oven and drawers must come after the front to be seen on it. The worktop comes last and
 * hides the front's upper edge.
 */
const counter = node(
  'counter',
  {},
  shape('front', { y: COUNTER, width: 1700, height: 500, anchorY: 1 }, { fill: '#F3C88B', line: ink }),
  oven,
  ...[-430, -560].map(y =>
    board(
      `drawer ${y}`,
      { x: 150, y, width: 310, height: 112 },
      '#FFDFAE',
      shape('pull', { width: 90, height: 18 }, { fill: ink, radius: 9 }),
    ),
  ),
  board('top', { y: COUNTER, width: 1700, height: 44 }, white),
);

// ---- the jar

const lid = (place: Place) =>
  node(
    'lid',
    place,
    shape('knob', { y: 28, width: 44, height: 34 }, { fill: sun, line: ink, radius: 17 }),
    shape('cover', { width: 172, height: 40 }, { fill: '#F27E6B', line: ink, radius: 18 }),
  );
const body = () =>
  shape(
    'body',
    { y: 80, width: 190, height: 160 },
    { fill: '#7CC7E8', line: ink, radius: 44 },
    shape('label', square(0, -8, 108), { form: 'circle', fill: cream, line: ink, lineWidth: 5 }),
    picture('biscuit', 'cookie', square(0, -8, 80)),
  );
const closed = node('closed', {}, body(), lid({ y: 168 }));
/**
 * Builds a fresh set of nodes on each call, because the empty jar is needed twice: as the open
 * state of `item1`, and as the separate jar of the second stage.
 */
const empty = (name: string) =>
  node(
    name,
    {},
    body(),
    shape('mouth', { y: 152, width: 164, height: 46 }, { form: 'circle', fill: '#2F5569', line: ink }),
    lid({ x: 178, y: 14, angle: -6 }),
    crumb(-118, 4),
    crumb(-142, 0, 12),
  );
const open = empty('open');
/**
 * Anchored at its foot, the jar stands at -282, just below the worktop's upper edge at -278. The
 * first stage also uses this `y` as the end of the jar's fall.
 */
const JAR = { y: COUNTER + 18, width: 230, height: 230, anchorY: 0 };
const item1 = node('item1', JAR, closed, open);
/** Nobody has looked in for a while. */
const fly = picture('fly', 'fly', { ...square(0, COUNTER + 150, 90), opacity: 0 });
/**
 * Takes the place of `item1` in the second stage, which therefore does not depend on whether that
 * jar was left open or closed.
 */
const emptied = node('emptied', { ...JAR, active: false }, empty('jar'));

// ---- the blackout

const eye = (x: number) =>
  shape(
    `eye ${x}`,
    { x, width: 40, height: 48 },
    { form: 'circle', fill: white },
    shape('pupil', square(-6, 0, 20), { form: 'circle', fill: ink }),
  );
/**
 * These start at the fox's side, near his x of 245, and slide to 40, close to the jar, then back.
 * Both pupils sit left of centre and so look towards the jar. In `front` the eyes come after
 * `dark`, or the blackout would cover them.
 */
const eyes = node('eyes', { x: 250, y: -45, active: false }, eye(-28), eye(28));
/**
 * Invisible until the script raises its opacity to 235 of 255, which leaves a trace of the kitchen
 * showing through.
 */
const dark = shape('dark', { width: 1700, height: 1500, opacity: 0 }, { fill: '#221C3D' });

/**
 * Crumbs fly from beside the fox to the left and slightly up. Inactive until the second stage's
 * `after` shows it.
 */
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

// ---- who was it?

const CARD = { width: 310, height: 390 };
/**
 * The mask is 12 smaller than the card each way, so the picture ends under the frame's line. The
 * figure is lowered by 370, and the mask cuts off what hangs below the card. Traces come after the
 * puppet and so lie on top of it. `solve` and `wrong` find the portraits by the names given here.
 */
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
    shape('frame', CARD, { line: ink, lineWidth: 12, radius: 40 }),
  );
/**
 * Only the fox's portrait carries crumbs, as the clue. Each triple is x, y and size. With middles
 * at -168 and 168 and a width of 310, the cards leave a gap of 26.
 */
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
/**
 * Goes first in the panel so that it lies behind the portraits, and shares their `y`.
 */
const table = card({ y: -70, width: 710, height: 480 });

// ---- the flood of tears

const tears = [-1, 1].map(side =>
  particles(
    `tears ${side}`,
    'water',
    { x: -170 + side * 45, y: -20, active: false },
    { endless: true, amount: 50, direction: 90 - side * 38, spread: 9, speed: 720, size: 36 },
  ),
);
/**
 * Waves are 110 apart and 128 wide, so neighbours overlap by 18 and leave no gaps in the crest.
 */
const wave = (i: number) =>
  shape(`wave ${i}`, { x: (i - 8) * 110, y: 0, width: 128, height: 56 }, { form: 'circle', fill: '#8FD8F5' });
/**
 * The water hangs down from the node's `y`, which is therefore the surface. Moving this one node
 * from -760 to -230 lifts waves, water and duck together.
 */
const flood = node(
  'flood',
  { y: -760, opacity: 225, active: false },
  ...Array.from({ length: 17 }, (_, i) => wave(i)),
  shape('water', { width: 1800, height: 1100, anchorY: 1 }, { fill: '#6CC4EE' }),
  picture('duck', 'duck', { ...square(-300, 40, 110) }, swaying(8, 1.4)),
);
/**
 * Starts at the same x as the fox in `badEnd`. Both then move to 190 in 1.4 seconds, so he seems
 * to ride on it; change the two moves together.
 */
const tray = board('tray', { x: 560, y: -190, width: 270, height: 34, active: false }, '#AEB8C6');

const guide = guideHand('guide', { y: -180 });
const imgWrong = wrongMark({ y: -20 });

/**
 * The order of `front` is the drawing order, so the counter hides whatever of the cast is behind
 * it. In the first stage the jar starts beside the baker, then slides to x 0 while its `y` falls
 * with a bounce; two moves are needed because each axis has its own easing.
 */
export default story(vantu_kel_level_story01_08, {
  cast: [minnow, bun, fibs],
  imgRight: [],
  front: [counter, item1, emptied, fly, puff, dark, eyes, ...tears, flood, tray, imgWrong],
  own: {
    item1,
    itemstates: [closed, open],
    guide,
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
        wait(0.2),
        together(moves(item1, { x: 0 }, 0.4), moves(item1, { y: JAR.y }, 0.4, bounceOut)),
        sound(16),
        bun.hands('stand'),
        bun.says(1038, 'happy'),
        fibs.says(1039, 'love'),
        moves(dark, { opacity: 235 }, 0.05),
        shows(eyes),
        wait(0.3),
        moves(eyes, { x: 40 }, 0.3, smooth),
        sound(8),
        wait(0.6),
        moves(eyes, { x: 250 }, 0.2, smooth),
        hides(eyes),
        fibs.feels('happy'),
        moves(dark, { opacity: 0 }, 0.05),
      ],
      asks: '点击物件',
      panel: [guide],
      after: [
        moves(fly, { opacity: 255 }),
        together(moves(fly, { y: 60, x: -90, angle: 30 }, 0.6, smooth), bun.feels('surprise')),
        moves(fly, { y: 300, x: 120, opacity: 0 }, 0.6),
        bun.says(1040),
      ],
    },
    '01_08_02': {
      from: 7.79,
      scene: kitchen,
      there: [
        minnow.at(-250, undefined, { feels: 'think' }),
        bun.at(0, undefined, { feels: 'sad' }),
        fibs.at(250),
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
        fibs.does('underatk', 0.3),
        shows(puff),
        fibs.feels('happy'),
        wait(0.8),
      ],
    },
  },
  badEnd: [
    hides(minnow.node, item1, emptied),
    bun.at(-170, undefined, { feels: 'sad', does: 'water1' }),
    fibs.at(560, -180, { size: 0.75, does: 'sit', feels: 'happy' }),
    shows(...tears, flood, tray),
    moves(flood, { y: -230 }, 2, smooth),
    bun.says(1045),
    together(fibs.moves({ x: 190 }, 1.4), moves(tray, { x: 190 }, 1.4)),
    fibs.says(1046),
    fibs.hands('wave', 'sit'),
    wait(1.4),
  ],
});

/**
 * Keys are the stage numbers, and the taps name nodes, so renaming the jar or a portrait must be
 * repeated here.
 */
export const solve = {
  1: [tap('item1')],
  2: [tap('portrait of fibs')],
};
/**
 * The first stage has no entry, since the jar is its only thing to tap.
 */
export const wrong = { 2: [tap('portrait of bun')] };
