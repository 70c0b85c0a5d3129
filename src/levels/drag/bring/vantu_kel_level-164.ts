/*
 * Makes the player search three boxes with a lens and then hand each present to the child it
 * helps. Each move of the lens or of a box runs updateGiftMask, which redraws the hole seen
 * through the lens, shifts the present and marks the box as inspected once the two line up. Only
 * an inspected gift can reach deliver; other drops end in turnDown, where a child answers.
 * checkFlags goes by gift, finishList by child, and right leads from the one to the other. The
 * third delivery plays the finale and wins.
 */
import {
  backOut,
  box,
  burst,
  type Color,
  clamp,
  Drawing,
  label,
  Mask,
  type Node,
  type NodeSpec,
  needsAll,
  node,
  OverlapCircle,
  type Picture,
  part,
  pic,
  picture,
  point,
  Sprite,
  shape,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { boxesMeet, clicks, type Drag, distanceBetween, draggable, listen, popUp, squash } from '#gestures';
import { Grip } from '#lens';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import {
  blue,
  bubbleTail,
  coral,
  glow,
  hush,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  paragraph,
  pink,
  remark,
  snow,
  speakUp,
  square,
  sun,
  white,
} from '#scenery';
import { drag, type Exceptions } from '#solving';

/**
 * These are indexes into CHILDREN, babys, figures, bubbles and finishList, which must keep the
 * same order.
 */
const [CAT, DEER, WOLF] = [0, 1, 2];
const INSPECTS_WITHIN = 15;
/** A present slides this far in its box towards the lens, so that one that is in full view has been inspected. */
const PEEK = { aside: 60, up: 60, down: 100 };

/** Look into the three boxes, then give each child what helps. What looks like a fish is a slipper. */
export class vantu_kel_level_164 extends vantu_kel_level_base {
  /** Its overlap circle is the lens. */
  glassNode!: Node;
  babys!: Node[];
  figures = needsAll(Friend);
  gifts!: Node[];
  giftMasks = needsAll(Mask);
  /** The lens's bright ground inside each box. */
  giftGlass!: Node[];
  /** The presents in the boxes. */
  checkPoints!: Node[];
  bubbles!: Node[];
  /** What a child says to a box that nobody has looked into. */
  doubt!: Node;
  /** What a child says to the lens. */
  notTheLens!: Node;
  /** What each child says to the present of another, named after both. */
  refusals!: Node;
  /** The one in the sky. */
  moon!: Node;
  nearMoon!: Node;
  /** What the fish says to the slippers. */
  mum!: Node;
  /** The child of each gift. */
  private right = [2, 0, 1];
  /**
   * By gift, in the coordinates of the child that receives it.
   */
  private giftEndPos = [-10, 0, 0].map(x => ({ x, y: 120 }));
  /**
   * By gift: 1 once inspected, and it never goes back to 0.
   */
  private checkFlags = [0, 0, 0];
  private giftRightNum = 0;
  /**
   * By child, unlike checkFlags: true once it has its present.
   */
  private finishList = [false, false, false];
  private glass?: Drag;

  override start() {
    this.initGame();
  }

  initGame() {
    this.hideBubbles();
    this.glass = draggable(this, this.glassNode, {
      home: false,
      move: () => {
        // deliver may have dimmed the rim to 100, or still be dimming it; taking up the lens makes
        // it solid again.
        this.rim.stopTweens();
        this.rim.opacity = 255;
        this.updateGiftMask();
      },
      miss: (_touch, { wasTap }) => (wasTap ? this.wonder(this.glassNode) : this.declineLens()),
    });
    for (const [i, gift] of this.gifts.entries()) {
      draggable(this, gift, {
        front: false,
        home: 0,
        // A second finger can't take a box while the lens is held.
        when: () => !this.glass!.isHeld,
        // Carrying a box under the resting lens inspects it just as well as moving the lens over
        // the box.
        move: () => this.updateGiftMask(),
        // The right child isn't enough: a box that hasn't been inspected counts as a miss, and
        // turnDown then has the child ask what is inside.
        fits: () => this.reachesChild(i) && this.getIsCheck(i),
        hit: () => this.deliver(i),
        miss: (_touch, { wasTap }) => (wasTap ? this.wonder(gift, i) : this.turnDown(i)),
        returned: () => this.updateGiftGlass(i),
      });
    }
    listen(this, this.moon, { lift: () => this.longForMoon() });
    // Draws the holes and places the presents for the lens's starting place, before anything has
    // moved.
    this.updateGiftMask();
  }

  updateGiftMask() {
    for (const [i, present] of this.checkPoints.entries()) {
      // The present has to be shifted first, since the test below measures from its new place.
      this.updateGiftGlass(i);
      if (!this.getIsCheck(i) && point.distance(present.toWorld(), this.lensCentre) < INSPECTS_WITHIN)
        this.setIsCheck(i);
    }
  }

  updateGiftGlass(i: number) {
    const { node: window } = this.giftMasks[i]!;
    // The lens and the boxes have different parents, so the centre goes through world coordinates
    // into the window's own.
    const centre = window.fromWorld(this.lensCentre);
    const stencil = window.get(Drawing)!;
    // Without clearing, the holes of earlier moves would add up and leave the box open wherever
    // the lens has been.
    stencil.clear();
    stencil.circle(centre.x, centre.y, this.glassNode.get(OverlapCircle)!.radius);
    stencil.fill();
    this.giftGlass[i]!.position = centre;
    // Inside the limits the present sits right at the lens's centre, so its distance is 0 and the
    // box is inspected. With the centre at (200, 0) it stops at (60, 0), far more than
    // INSPECTS_WITHIN away.
    this.checkPoints[i]!.position = {
      x: clamp(centre.x, -PEEK.aside, PEEK.aside),
      y: clamp(centre.y, -PEEK.down, PEEK.up),
    };
  }

  getIsCheck(i: number) {
    return this.checkFlags[i] === 1;
  }

  setIsCheck(i: number) {
    this.checkFlags[i] = 1;
    this.playRightStarSound();
    // The question mark only turns transparent; turnDown still measures by its box.
    tween(this.gifts[i]!.child('unknown')!).to(0.3, { opacity: 0 });
    tween(this.gifts[i]!.child('tag')!).to(0.3, { scale: 1 }, backOut);
  }

  onClick() {
    this.onClickSound();
  }

  onChildClick(_event: unknown, index: string) {
    this.onClickSound();
    if (!this.finishList[+index]) this.wishAloud(+index);
  }

  private wishAloud(k: number) {
    // Any bubble still running is stopped first, so a repeated tap starts again from scale 0 and
    // no two wishes overlap.
    this.hideBubbles();
    this.figures[k]!.act('talk', 1.3);
    tween(this.bubbles[k]!).to(0.3, { scale: 1 }).wait(1).to(0.2, { scale: 0 });
  }

  private longForMoon() {
    if (!this.finishList[WOLF]) this.wishAloud(WOLF);
  }

  private get rim() {
    return this.glassNode.child('rim')!;
  }

  private get lensCentre() {
    return this.glassNode.toWorld(this.glassNode.get(OverlapCircle)!.offset);
  }

  private hushAll() {
    hush(this.doubt, this.notTheLens, ...this.refusals.children);
  }

  private hideBubbles() {
    this.hushAll();
    for (const bubble of this.bubbles) {
      // A running tween would otherwise scale the bubble up again after it was hidden.
      bubble.stopTweens();
      bubble.scale = 0;
    }
  }

  private reachesChild(i: number) {
    const child = this.babys[this.right[i]!]!;
    // With a child 350 high, the gift counts as handed over up to a distance of 175.
    return distanceBetween(child, this.gifts[i]!) <= child.height / 2;
  }

  /** The child that a thing was held out to, or -1. */
  private askedWith(thing: Node) {
    const { x } = thing.toWorld();
    const aside = (child: Node) => Math.abs(child.toWorld().x - x);
    // Children that already have their present no longer answer, so they are left out before the
    // nearest is chosen.
    const near = this.babys.filter((child, k) => !this.finishList[k] && boxesMeet(child, thing));
    // With no child in reach the sorted list is empty, and looking up undefined gives -1.
    return this.babys.indexOf(near.sort((a, b) => aside(a) - aside(b))[0]!);
  }

  /** The lens stays where it is. A child that still waits for its present says a word. */
  private declineLens() {
    // The moon is tested before the children, and the wolf answers for it.
    if (box.holds(this.moon.worldBox(), this.lensCentre)) return this.longForMoon();
    const i = this.babys.findIndex((child, k) => !this.finishList[k] && box.holds(child.worldBox(), this.lensCentre));
    if (i < 0) return;
    this.figures[i]!.refuse('think');
    this.hideBubbles();
    this.notTheLens.x = this.babys[i]!.x;
    speakUp(this.notTheLens);
  }

  /** A tap on a box or on the lens: somebody asks what is in there, as long as that isn't known. */
  private wonder(tapped: Node, i = this.checkFlags.indexOf(0)) {
    squash(tapped);
    if (i < 0 || this.getIsCheck(i)) return;
    // The lens twitches to hint at what would answer the question.
    if (tapped !== this.glassNode) squash(this.glassNode, 0.4);
    // Box i stands below child i, so that child asks. If it is already served, the first waiting
    // one does; there is one, because a box that hasn't been inspected can't have been delivered.
    this.ask(this.finishList[i] ? this.finishList.indexOf(false) : i);
  }

  private ask(child: number) {
    this.figures[child]!.refuse('think');
    this.hideBubbles();
    this.doubt.x = this.babys[child]!.x;
    speakUp(this.doubt);
  }

  private turnDown(i: number) {
    const isKnown = this.getIsCheck(i);
    if (!isKnown) squash(this.glassNode, 0.4);
    // The small mark in the box is measured, not the wide box, which could touch two children at
    // once.
    const offered = this.askedWith(this.gifts[i]!.child('unknown')!);
    if (offered < 0) return;
    if (!isKnown) return this.ask(offered);
    // its own present was only let go too far away
    if (offered === this.right[i]) return this.wishAloud(offered);
    this.figures[offered]!.refuse('sad');
    this.hideBubbles();
    // refusals has an entry for each pairing of a gift with a wrong child, named by gift and then
    // child; the right child has already been dealt with above.
    speakUp(this.refusals.child(`${i} ${offered}`)!);
  }

  private deliver(i: number) {
    const [gift, k] = [this.gifts[i]!, this.right[i]!];
    this.hushAll();
    // The gift becomes part of the child before it is placed, because giftEndPos is given in the
    // child's coordinates.
    gift.moveTo(this.babys[k]!);
    gift.position = this.giftEndPos[i]!;
    // The box, mark, tag and window disappear, and the piece named "unwrapped" is what remains, so
    // each gift needs one by that name.
    for (const piece of gift.children) piece.active = piece.name === 'unwrapped';
    const present = gift.child('unwrapped')!;
    squash(present);
    burst(gift, 'confetti', present.position);
    this.babys[k]!.child('wish')!.active = false;
    this.figures[k]!.feel('love').act(k === DEER ? 'dance' : 'hug');
    this.finishList[k] = true;
    // it stays before a happy face, but hides it no longer
    if (boxesMeet(this.glassNode, this.babys[k]!)) tween(this.rim).to(0.3, { opacity: 100 });
    if (k === WOLF) popUp(this.nearMoon);
    // The rod is seen in the cat's paws for 0.6 seconds before it turns into the fish.
    if (k === CAT) this.after(0.6, () => this.catchFish(present));
    // Everything below runs just once, after the third gift.
    if (++this.giftRightNum < this.gifts.length) return;
    playFinale(this.node);
    this.gameRight();
    // One second is longer than the 0.6 before the catch, so even when the cat is served last, it
    // is the fish that turns and speaks.
    this.after(1, () => this.meetSlippers());
  }

  /** The fish turns to the slippers. */
  private meetSlippers() {
    this.gifts[this.right.indexOf(CAT)]!.child('unwrapped')!.scaleX = -1;
    speakUp(this.mum);
  }

  private catchFish(rod: Node) {
    // Only the picture changes; the node keeps its name, and meetSlippers finds it by that.
    rod.get(Sprite)!.picture = pic('fish');
    popUp(rod);
  }
}

const { arc, at, block, bothSides, curve, cycle, disc, edged, outlined, oval, peak, row, shade, star, times } = paint;
const plate = { form: 'circle', fill: white, line: ink } as const;
const column = (i: number) => (i - 1) * 300;

const CHILDREN: { look: FriendLook; wish: Picture; says: string }[] = [
  {
    look: { animal: 'cat', fur: '#D8D3E4', wears: 'winterCoat', color: pink, hat: 'beanie' },
    wish: pic('fish'),
    says: '好想吃鱼！',
  },
  {
    look: { animal: 'deer', wears: 'jumper', color: leaf, accessory: 'redNose', feels: 'cold', does: 'shiver' },
    wish: pic('socks'),
    says: '我的脚好冷……',
  },
  {
    look: { animal: 'wolf', wears: 'anorak', color: sun },
    wish: pic('full-moon'),
    says: '真想离月亮近一点！',
  },
];
const figures = CHILDREN.map(({ look }, i) => friend(`figure ${i}`, look, { y: -250, size: 385 }));
// a present counts from the boots up to the wish, but as little as possible on the next child
const babys = CHILDREN.map(({ wish }, i) =>
  node(
    `child ${i}`,
    { x: column(i), y: 180, width: 240, height: 350, anchorY: 0.66 },
    clicks(vantu_kel_level_164, 'onChildClick', { text: `${i}` }),
    figures[i]!,
    shape(
      'wish',
      square(40, 207, 130),
      plate,
      clicks(vantu_kel_level_164, 'onChildClick', { text: `${i}` }),
      bubbleTail('tail', { y: -58, scale: 0.7 }, -20),
      picture('thing', wish, square(0, 0, 90)),
    ),
  ),
);
/** Words stand before the speaker's coat, where they hide no face, wish or box. */
const coat = (i: number) => ({ x: column(i), y: 56, width: 292, height: 136 });
/**
 * They start at scale 0, and wishAloud grows one at a time.
 */
const bubbles = CHILDREN.map(({ says }, i) =>
  shape(
    `bubble ${i}`,
    { ...coat(i), scale: 0 },
    { fill: white, line: ink, radius: 40 },
    bubbleTail('tail', { y: 64, angle: 180, scale: 0.8 }, 0),
    paragraph('words', says, { width: 256, height: 120 }, { size: 38 }),
  ),
);
const doubt = remark('doubt', '里面是什么？', coat(0), 'above');
const notTheLens = remark('not the lens', '这是放大镜，不是礼物！', coat(0), 'above');
const refusal = (gift: number, child: number, words: string) => remark(`${gift} ${child}`, words, coat(child), 'above');
const refusals = node(
  'refusals',
  {},
  refusal(0, CAT, '光看可吃不饱！'),
  refusal(0, DEER, '脚变大了，还是冷！'),
  refusal(1, DEER, '这个哪能暖脚？'),
  refusal(1, WOLF, '够不着月亮！'),
  refusal(2, CAT, '呸！这鱼是毛绒的！'),
  refusal(2, WOLF, '月亮又不会游泳！'),
);
const mum = remark('mum', '妈妈？', { x: -110, y: 76, width: 176, height: 100 }, 'left');
const SIZE = 1.24;
/** One looks in at the lid, so that the lens leaves room to take the box below it. */
const LID = 62;

/**
 * Builds one box with two nested masks: the outer keeps the view within the box, the inner within
 * the circle drawn by updateGiftGlass, so the present shows only where lens and box overlap. The
 * returned `inside` is the present itself, not the node named "inside".
 */
function wrapped(i: number, present: Picture, paper: Color, ribbon: Color, unwrapped: NodeSpec) {
  // At 172 * 1.24, about 213 across, it is wider than the lens's 172, so no edge of it shows in
  // the hole.
  const ground = shape('bright', square(0, 0, 172 * SIZE), { form: 'circle', fill: '#EAF8FF' });
  const inside = picture(`present ${i}`, present, square(0, 0, 150));
  const window = node('window', { y: LID }, part(Drawing), part(Mask, { shape: 'drawing' }), ground, inside);
  const gift = node(
    `gift ${i}`,
    square(column(i), -264, 220 * SIZE),
    painting('box', { scale: SIZE }, [
      outlined(bothSides(at(44, 112, oval(0, 0, 90, 46, ribbon), 1, 22))),
      outlined(block(0, -105, 200, 170, paper, 12), block(0, 50, 224, 50, paper, 12), block(0, -105, 42, 205, ribbon)),
    ]),
    shape('unknown', square(0, LID, 110), plate, label('mark', '?', {}, { size: 76 })),
    shape('tag', { ...square(0, -72, 112), scale: 0 }, plate, picture('known', present, square(0, 0, 90))),
    node('inside', square(0, -4, 194 * SIZE), part(Mask), window),
    unwrapped,
  );
  return { gift, window, ground, inside };
}
const [telescope, rod, slipper] = [pic('telescope'), pic('bent-rod'), pic('fish-slipper')];
/** In the child's paws, while the gift itself lies at its wish. */
const inPaws = (present: Picture) => picture('unwrapped', present, { ...square(0, -225, 150), active: false });
/**
 * Gift 2 rests at y 120 in the child, so -350 brings the slippers down to -230, by the feet.
 */
const onFeet = node(
  'unwrapped',
  { y: -350, active: false },
  ...[-1, 1].map(side => picture(`foot ${side}`, slipper, { ...square(side * 48, 0, 112), scaleX: -side })),
);
/**
 * The order gives the gifts their numbers, which right, giftEndPos and the names of the refusals
 * depend on.
 */
const boxes = [
  wrapped(0, telescope, coral, sun, inPaws(telescope)),
  wrapped(1, rod, leaf, lilac, inPaws(rod)),
  wrapped(2, slipper, blue, pink, onFeet),
];
const glass = node(
  'glass',
  square(34, -488, 194),
  part(OverlapCircle, { radius: 86 }),
  picture('rim', 'present-lens'),
  node('grip', { x: 112, y: -112, width: 64, height: 130, angle: 45 }, part(Grip)),
  vanishesAtEnd(),
);

const STEEL: Color = '#8E9AC8';
const SLEDGE = '#D9604F';
const sledge = painting('sledge', { y: -395 }, [
  shade(760),
  [ink, STEEL].map((color, i) => curve(color, 24 - i * 12, [{ x: -350, y: 8 }, ...arc(320, 44, 36, 36, -90, 130)])),
  outlined(
    row(3, 250, x => block(x - 10, 14, 24, 40, SLEDGE)),
    block(-14, 46, 690, 36, SLEDGE, 16),
  ),
]);
const fir = [
  edged(
    block(0, 0, 44, 60, '#8F7A86'),
    times(4, i => peak(0, 40 + i * 85, 300 - i * 56, 160, '#5E9C9A')),
  ),
  times(7, i => disc((i % 2 ? 1 : -1) * (84 - i * 10), 66 + i * 42, 22, '#A9B4E6')),
];
/** The string of lights hangs in swags between the firs. */
const wire = times(19, i => ({ x: (i - 9) * 58, y: 300 - 80 * Math.abs(Math.cos(((i - 9) * Math.PI) / 12)) }));
/**
 * Each bulb hangs 14 below a point of the wire. The set is drawn twice from the same points, unlit
 * and lit, so that the lit bulbs cover the others at the end.
 */
const bulbs = (draw: (color: Color) => paint.Art) =>
  wire.map(({ x, y }, i) => at(x, y - 14, draw(cycle([coral, sun, leaf, pink], i))));
/**
 * It has no picture of its own; it only marks the area where a tap or the lens counts as meant for
 * the moon.
 */
const moon = node('moon', square(210, 331, 120));
const nearMoon = picture('near moon', 'full-moon-face', { ...square(200, 310, 240), active: false });
const winterNight = snow(
  { variant: 2, time: 'night', bare: true, horizon: 20 },
  painting('firs', {}, bothSides(at(335, -30, fir, 0.82))),
  painting('fairy lights', {}, [curve('#2F356E', 5, wire), bulbs(() => oval(0, 0, 20, 28, '#A9B4E6'))]),
  painting(
    'lights on',
    { scale: 0 },
    [
      bulbs(color => [disc(0, 0, 66, '#FFF3A844'), oval(0, 0, 26, 34, color)]),
      bothSides([disc(335, 350, 130, '#FFF3A844'), star(335, 350, 90, sun)]),
    ],
    appearsAtEnd(),
  ),
  nearMoon,
);

export default level(
  vantu_kel_level_164,
  '把礼物送给想要它的朋友。',
  {
    glassNode: glass,
    babys,
    figures,
    bubbles,
    doubt,
    notTheLens,
    refusals,
    moon,
    nearMoon,
    mum,
    gifts: boxes.map(({ gift }) => gift),
    giftMasks: boxes.map(({ window }) => window),
    giftGlass: boxes.map(({ ground }) => ground),
    checkPoints: boxes.map(({ inside }) => inside),
  },
  clicks(vantu_kel_level_164, 'onClick'),
  winterNight,
  moon,
  sledge,
  node(
    'scene',
    { scale: 0.8 },
    ...babys,
    ...boxes.flatMap(({ gift }) => [glow(gift), gift]),
    glass,
    ...bubbles,
    doubt,
    notTheLens,
    refusals,
    mum,
  ),
  rightMark({ y: -230 }),
);

/**
 * The lens passes all three boxes first, since no gift is accepted before that; the children then
 * follow the order of right.
 */
export const solve = [
  drag('glass', { through: ['gift 0', 'gift 1', 'gift 2'], to: [200, -420] }),
  ...[2, 0, 1].map((child, i) => drag(`gift ${i}`, { to: `child ${child}` })),
];
/**
 * Child 2 is the right one for gift 0, but the box hasn't been inspected, so it is still turned
 * down.
 */
export const wrong = [drag('gift 0', { to: 'child 2' })];
export const exceptions: Exceptions = { noWrongMark: 'A child only shakes its head, and the gift goes back.' };
