import {
  backOut,
  type Node,
  needs,
  node,
  type Point,
  particles,
  pic,
  picture,
  point,
  Skeleton,
  shape,
  smooth,
  type Touch,
  tween,
} from '#engine';
import { distanceBetween, shake } from '#gestures';
import { magnifer as glass, Magnifer } from '#lens';
import { hand, hatPicture, inHand, ownHands } from '#puppet';
import { glow, guideHand, ink, rimGlow, setGlow, square, swaying } from '#scenery';
import { drag } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { crumb } from '../sets/props';
import {
  cakes,
  cupEndPosArr,
  fireEndPosNode,
  flame,
  gateau,
  honey,
  relieved,
  scared,
  smoke,
  sun,
  table,
  teapot,
  tearoom,
  wish,
} from './tearoom';

/** How far from the cake's foot a drink is still at the cake; within half its width that is on its head. */
const CAKE_SIZE = 200;
const CAKE_HALF = 130;
const CAKE_EDGE = 80;
/** Up to this height above the cake's foot the tea is behind the cake. */
const HIDDEN = 115;
/** Nearer to the hidden tea than this, another thing is meant for it. */
const AT_TEA = 90;
/** How far from the middle of the critic's thought his tea still covers it. */
const DREAM_SIZE = 130;

/** A famous critic comes to tea. He is on a diet, and the cake is getting smaller. */
export class vantu_kel_level_story01_10 extends vantu_kel_level_storytemp {
  GameUI01_10_01!: Node;
  cup!: Node;
  cupEndPosArr!: Node[];
  coffee!: Node;
  shake!: Node;
  tray!: Node;
  cake!: Node;
  teapot!: Node;
  honey!: Node;
  sun!: Node;
  wish!: Node;

  GameUI01_10_02!: Node;
  magnifer = needs(Magnifer);
  magniferEndPosNode!: Node;
  leftovers!: Node;
  hatBox!: Node;
  leadingHand!: Node;
  pointingHand!: Node;

  GameUI01_10_03!: Node;
  fire!: Node;
  fireEndPosNode!: Node;

  private cupOriginPos: Point = { x: 0, y: 0 };
  private fireOriginPos: Point = { x: 0, y: 0 };
  private magniferOriginPos: Point = { x: 0, y: 0 };

  override start() {
    this.cupOriginPos = this.cup.position;
    this.fireOriginPos = this.fire.position;
    this.magniferOriginPos = this.magnifer.node.position;
    this.fire.active = false;
  }

  override onEnterGame(stage: string) {
    this.fire.active = false;
    this.magnifer.setEnable(false);
    super.onEnterGame(stage);
  }

  override resetView() {
    const { cup, fire, magnifer } = this;
    for (const panel of [this.GameUI01_10_01, this.GameUI01_10_02, this.GameUI01_10_03]) panel.active = false;
    Object.assign(cup, { active: true, opacity: 255, position: this.cupOriginPos });
    Object.assign(fire, { active: false, position: this.fireOriginPos });
    magnifer.node.active = this.storyGame.step <= 2;
    // it has no use yet, and lies over the cake
    magnifer.node.touchesGoThrough = this.storyGame.step < 2;
    if (!magnifer.node.active) return;
    magnifer.setEnable(false);
    magnifer.node.position = this.magniferOriginPos;
    magnifer.updateMaskPos();
  }

  // ---- 1: tea for the critic

  initEventGame01_10_01() {
    const { cup, coffee, shake: milkshake } = this;
    const isServed = (drink: Node) => this.cupEndPosArr.some(coaster => distanceBetween(drink, coaster) < 100);
    const oink = this.storyGame.roles[1];
    const deny = () => {
      shake(this.cake);
      this.storyGame.say(1383, this.cake, { below: true });
    };
    const complain = (drink: Node) => {
      const { x, y } = this.cake.fromWorld(drink.toWorld());
      const isAtCake = y > 0 && Math.hypot(x, y) < CAKE_SIZE;
      if (isAtCake && drink === cup && y < HIDDEN) deny();
      else if (isAtCake && Math.abs(x) < CAKE_HALF) this.storyGame.say(1426, this.cake, { below: true });
      else if (drink === cup && distanceBetween(cup, this.wish) < DREAM_SIZE) this.storyGame.say(1482, oink!);
      else this.storyGame.say(1421, oink!);
    };
    const ask = (touch: Touch) => {
      // a fingertip is wider than what shows of the cup
      if (this.storyGame.inStory(touch).x < this.cake.toWorld().x - CAKE_EDGE) touch.letThrough();
      else deny();
    };
    this.touch(this.cake, { start: ask });
    for (const [thing, verdict] of [
      [this.teapot, 1420],
      [this.honey, 1427],
    ] as const) {
      // pouring tells that the pot is empty, even at the tea
      const isDenied = () => thing === this.honey && distanceBetween(thing, cup) < AT_TEA;
      const put = () => (isDenied() ? deny() : this.storyGame.say(verdict, oink!));
      this.carry(thing, put, { front: true });
    }
    this.remark(this.wish, 1421, oink);
    this.remark(this.sun, 1053, this.storyGame.roles[0]);
    this.remark(oink!, 1421);
    this.remark(this.tray, 1463, oink);
    this.bring(cup, {
      isThere: () => isServed(cup),
      arrived: () => {
        this.winStage({ chime: true });
        cup.active = false;
      },
      missed: () => complain(cup),
    });
    for (const [drink, verdict] of [
      [milkshake, 1384],
      [coffee, 1464],
    ] as const) {
      this.carry(drink, () => {
        if (isServed(drink)) this.storyGame.say(verdict, oink!);
        else complain(drink);
      });
    }
  }

  // ---- 2: a hat that has grown

  initEventGame01_10_02() {
    const { magnifer } = this;
    const [minnow, oink] = this.storyGame.roles as [Node, Node];
    magnifer.node.active = this.leadingHand.active = true;
    this.pointingHand.active = false;
    magnifer.setEnable(true);
    const isOnHat = () => this.isInGame && distanceBetween(magnifer.node, this.magniferEndPosNode) < 150;
    // the cake in the lens says the rest
    magnifer.onMagniferTouchMoveCallBack = () => setGlow(magnifer.node, isOnHat());
    const comment = () => {
      const seen = FINDS.find(find => point.distance(magnifer.node.position, find.at) < find.within);
      this.storyGame.say(seen?.line ?? 1055, seen?.isMinnows ? minnow : oink);
      this.leadingHand.active = false;
      this.pointingHand.active = true;
    };
    this.remark(this.leftovers, 1495, minnow);
    this.remark(oink, 1055);
    this.remark(this.hatBox, 1497, oink);
    magnifer.onMagniferTouchEndCallBack = () => {
      if (!this.isInGame) return;
      if (!isOnHat()) return comment();
      this.storyGame.hush();
      this.winStage({ chime: true });
      magnifer.node.active = false;
    };
  }

  /** Swells the hat with the stolen cake. */
  fillHat() {
    if (this.storyGame.isJump) return;
    const hat = this.storyGame.roles[1]!.get(Skeleton)!.part('hat')!;
    tween(hat).to(0.15, { scaleX: 1.1, scaleY: 1.6 }).to(0.2, { scaleX: 1.32, scaleY: 1.4 });
  }

  // ---- 3: one candle

  initEventGame01_10_03() {
    const { fire } = this;
    const oink = this.storyGame.roles[1]!;
    fire.active = true;
    this.bring(fire, {
      home: 0,
      start: touch => void (fire.position = this.below(touch)),
      isThere: () => distanceBetween(fire, this.fireEndPosNode) < 250,
      arrived: () => {
        this.winStage({ chime: true });
        fire.active = false;
      },
      missed: touch => {
        if (this.fingerFrom(oink, HAT_HEIGHT, touch) < 200) this.storyGame.say(1352, oink);
      },
    });
  }

  /** The flame's place when it is taken: 70 px below the finger. */
  private below(touch: Touch): Point {
    const at = this.fire.parent!.fromWorld(this.storyGame.inStory(touch));
    return point.add(at, { x: 0, y: -70 });
  }
}

const [minnow, oink] = cast('minnow', 'oink');

// ---- the tea room

const AT_TABLE = [-215, -420] as const;
const BESIDE_HIM = -45;
/** The height of his hat above his feet. */
const HAT_HEIGHT = 480;

/** Boss Oink darts over the table, bites and sits back. */
const bites = (from: number) => [
  oink.moves({ x: -125 }, 0.12),
  sound('munching'),
  hides(cakes[from]!),
  shows(cakes[from + 1]!),
  wait(0.15),
  oink.moves({ x: AT_TABLE[0] }, 0.12),
];
/** The notes of Minnow's humming. */
const tune = picture('tune', 'musical-notes', { ...square(120, 80, 90), opacity: 0 });

const tray = shape('tray', { x: 240, y: -236, width: 240, height: 30 }, { fill: '#AEB8C6', line: ink, radius: 15 });
/** Where tea is drunk, cake is eaten: so the cake hides the tea behind its back. The tray is for somebody else. */
const HIDEOUT = { x: -56, y: -160 };
const cup = picture('cup', 'teacup-without-handle', square(HIDEOUT.x, HIDEOUT.y, 124));
const hiddenTea = node('hidden tea', {}, glow(cup), cup);
const coffee = picture('coffee', 'hot-beverage', square(204, -168, 136));
const milkshake = picture('shake', 'cup-with-straw', square(304, -162, 130));
const drinks = node('drinks', {}, milkshake, coffee);
const served = hides(drinks, tray, hiddenTea);
const guide = guideHand('guide', { x: HIDEOUT.x - 20, y: HIDEOUT.y }, [-100, -80]);
const sipsTea = ownHands('sips tea', which => [
  ...hand(which, [96, 138], [96, 144], [96, 138]),
  ...inHand(which, pic('teacup-without-handle')),
]);

// ---- what the lens brings to light

const HAT = { x: -215, y: 120 };
/** He is the first suspect, and his belly is innocent. */
const BELLY = { x: -232, y: -165 };
const POCKET = { x: 250, y: -225 };
/** Between the honey and the teapot: somebody to blame. */
const SHELF = { x: 215, y: 305 };
const FINDS = [
  { at: SHELF, within: 150, line: 1500 },
  { at: BELLY, within: 95, line: 1494 },
  { at: POCKET, within: 130, line: 1496, isMinnows: true },
  { at: { x: -30, y: -190 }, within: 190, line: 1495, isMinnows: true },
];
const magnifer = glass(
  'magnifer',
  110,
  { x: 215, y: -215 },
  shape('violet', { width: 1700, height: 1900 }, { fill: '#4A2F9A99' }),
  picture('lunch', 'shortcake', square(HAT.x, HAT.y, 125)),
  picture('carrot', pic('carrot'), square(BELLY.x, BELLY.y, 110)),
  picture('mouse', pic('mouse-face'), square(SHELF.x, SHELF.y, 90)),
  picture('snack', pic('fish'), square(POCKET.x, POCKET.y, 90)),
  ...[
    [42, -205],
    [-8, -228],
    [-60, -235],
    [-95, -205],
    [-112, -160],
    [-102, -110],
    [-122, -60],
    [-126, 0],
    [-146, 52],
  ].map(([x, y]) => crumb(x!, y!, 22, '#FFF6B0')),
);
const magniferEndPosNode = node('magniferEndPosNode', HAT);
/** Feels touches on the hat, which sits above its wearer's own box. */
const hatBox = node('hat box', { x: HAT.x, y: 145, width: 190, height: 190 });
const leadingHand = guideHand('leading hand', { x: 215, y: -215, active: true }, [HAT.x - 215, HAT.y + 215]);
/** For a lens that isn't where it was. */
const pointingHand = guideHand('pointing hand', HAT);
const topHat = picture('top hat', hatPicture('top'), {
  x: HAT.x,
  y: 62,
  width: 228,
  height: 213,
  anchorY: 0.2,
  active: false,
});
const slice = picture('slice', 'shortcake', { ...square(HAT.x, 108, 110), active: false });

// ---- the match, and the critic's verdict

/** The flame is drawn on the point that is judged. */
const fire = node(
  'fire',
  { x: 250, y: -320, width: 170, height: 260 },
  shape(
    'match',
    { x: 22, y: -92, width: 18, height: 140, angle: 18 },
    { fill: '#F3D9A8', line: ink, lineWidth: 5, radius: 6 },
  ),
  picture('flame', 'fire', square(0, 0, 110), swaying(7, 0.6)),
);
const stars = [0, 1, 2, 3, 4, 5].map(i =>
  picture(`star ${i}`, 'star', { ...square(i < 5 ? i * 104 - 302 : 266, 455, 100), scale: 0 }),
);
const pops = (i: number) => [call('playStarSound'), moves(stars[i]!, { scale: i < 5 ? 1 : 1.4 }, 0.16, backOut)];
const confetti = [-1, 1].map(side =>
  particles(
    `confetti ${side}`,
    'confetti',
    { x: side * 330, y: -300, active: false },
    { direction: 90 + side * 22, spread: 26 },
  ),
);

export default story(vantu_kel_level_story01_10, {
  cast: [minnow, oink],
  imgRight: [],
  front: [
    teapot,
    honey,
    wish,
    table,
    hiddenTea,
    gateau,
    slice,
    tune,
    ...confetti,
    ...stars,
    hatBox,
    rimGlow(magnifer),
    magnifer,
    tray,
    drinks,
    topHat,
  ],
  own: {
    cup,
    cupEndPosArr,
    coffee,
    shake: milkshake,
    tray,
    cake: cakes[0]!,
    teapot,
    honey,
    sun,
    wish,
    magnifer,
    magniferEndPosNode,
    leftovers: cakes[2]!,
    hatBox,
    leadingHand,
    pointingHand,
    fire,
    fireEndPosNode,
  },
  stages: {
    '01_10_01': {
      from: 0,
      scene: tearoom,
      there: [minnow.at(250, undefined, { hands: 'sit', feels: 'happy' }), shows(scared)],
      before: [oink.comesFrom('left', [...AT_TABLE]), oink.says(1051), shows(wish)],
      asks: '拖动物件',
      isRiddle: true,
      guides: [guide],
      after: [
        hides(wish, hiddenTea, milkshake),
        together(minnow.hands('stand', 'holdglass'), oink.hands('stand', sipsTea)),
        oink.feels('happy'),
        // the rest goes to other guests
        together(moves(tray, { x: 660 }, 0.5), moves(coffee, { x: 624 }, 0.5)),
        served,
        oink.says(1052, 'standard'),
        together(hides(scared), shows(relieved)),
        voice(1351, cakes[0], { below: true }),
        oink.feels('love'),
        wait(0.3),
        // it has seen how he looks at it
        together(hides(relieved), shows(scared)),
        ...[3, -3, 3, -3, 0].map(angle => moves(gateau, { angle }, 0.08)),
        wait(0.15),
      ],
    },
    '01_10_02': {
      from: 8.53,
      scene: tearoom,
      there: [minnow.at(250), oink.at(...AT_TABLE, { feels: 'standard' }), served],
      before: [
        minnow.turnsTo('right'),
        together(
          minnow.says(1053, 'happy'),
          inTurn(
            moves(tune, { opacity: 255 }, 0.2),
            moves(tune, { x: 100, y: 150, angle: -14 }, 0.4),
            ...bites(0),
            moves(tune, { x: 75, y: 140, angle: 10 }, 0.3),
            ...bites(1),
            call('fillHat'),
            moves(tune, { x: 40, opacity: 0 }, 0.4),
          ),
        ),
        minnow.turnsTo('left'),
        minnow.says(1054, 'surprise'),
      ],
      aside: oink.says(1055, 'happy'),
      asks: '寻找线索',
      gesture: 'lens',
      panel: [magniferEndPosNode],
      guides: [node('guide lens', {}, leadingHand, pointingHand)],
      after: [
        together(oink.wears('suit'), oink.feels('surprise'), shows(topHat, slice)),
        moves(topHat, { x: 20, y: 260, angle: -200 }, 0.3),
        moves(topHat, { x: 250, y: 85, angle: -352 }, 0.3),
        sound('bonk'),
        moves(slice, { x: HAT.x + 25, y: -35, angle: -24 }, 0.7, smooth),
        oink.says(1056, 'afraid'),
        wait(0.3),
      ],
    },
    '01_10_03': {
      from: 24.01,
      scene: tearoom,
      there: [minnow.at(250), oink.at(...AT_TABLE, { feels: 'sad' }), served, hides(cakes[0]!), shows(cakes[2]!)],
      before: [
        wait(0.2),
        oink.says(1057),
        minnow.says(1058, 'happy'),
        // round the table to him: nobody stands near the fire
        minnow.runsTo([BESIDE_HIM, AT_TABLE[1]]),
        minnow.turnsTo('left'),
      ],
      asks: '拖动火焰',
      panel: [glow(fire, { width: 130, height: 130 }), fire, fireEndPosNode],
      guides: [guideHand('guide flame', { x: 250, y: -320 }, [-150, 330])],
      after: [
        shows(flame),
        oink.feels('surprise'),
        wait(0.4),
        shows(...confetti),
        sound('clap'),
        minnow.does('jump', 0.9),
        oink.feels('love'),
        ...[0, 1, 2, 3, 4].flatMap(pops),
        oink.says(1059),
        ...pops(5),
        wait(0.3),
        hides(flame),
        shows(smoke),
        oink.hands('hold'),
        moves(gateau, { x: -230, y: -250 }, 0.35, smooth),
        wait(0.8),
      ],
    },
  },
});

/** The half of the tea that sticks out from behind the cake. */
const IN_SIGHT: [number, number] = [HIDEOUT.x - 28, HIDEOUT.y];
export const solve = {
  1: [drag(IN_SIGHT, { to: 'other coaster' })],
  2: [drag('magnifer', { to: 'magniferEndPosNode' })],
  3: [drag('fire', { to: 'fireEndPosNode' })],
};
export const wrong = { 1: [drag(IN_SIGHT, { by: [60, 200] })], 3: [drag('fire', { by: [0, -60] })] };
