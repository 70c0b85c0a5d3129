import {
  audio,
  backOut,
  type Node,
  needs,
  node,
  OverlapBox,
  overlap,
  part,
  pic,
  screen,
  smooth,
  sound,
  type Touch,
  tween,
} from '#engine';
import { endsUp, playFinale, stepsInFrontOf } from '#finale';
import { isSwipe, listen, onTap, popUp, slider, squash } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import { beckoning, coral, leaf, paint, painting, remark, speakUp, sun, white } from '#scenery';
import { fieldIs, lift, press, repeatUntil, shown, slide, until } from '#solving';
import { awning, diner, GUEST_SEAT, hatchSill, shelf } from './diner';
import { FallingPiece } from './FallingPiece';

const SCALE = 0.7;
/** The height that each layer adds to the stack. */
const LAYER = 50;
/**
 * What a layer is felt by, from above and from the side: two meet while four tenths of them are over each other. The
 * wider this is, the more often a waiter who only stands there wins.
 */
const TOUCHES = { width: 172, height: LAYER };
const STACKED = 2;
/** From the top layer's middle to where somebody can sit on it. */
const BUN_TOP = 45;
const SECONDS_TO_FIRST_PIECE = 1;
/** How far a layer tips over the edge that it hangs over, in degrees for each px. */
const TIPS = 0.03;
const WRONG_MARK_SECONDS = 0.6;

/** The guest's face, by the number of layers that lie on the plate. */
const APPETITE: Mood[] = ['bored', 'standard', 'happy', 'yum', 'amazed'];

/** The cook flings four layers into the air: steer the waiter under them, until they are a burger. */
export class vantu_kel_level413 extends NumberedLevel {
  /** The catcher, then the pieces in the order in which they fall. */
  bagArray!: Node[];
  bottomNode!: Node;
  waiter = needs(Friend);
  /** Shows where the falling piece will reach the height of the stack. */
  landing!: Node;
  cook = needs(Friend);
  guest = needs(Friend);
  question!: Node;
  /** What the guest thinks of food from the floor. */
  disgust!: Node;
  /** Where a half-made burger goes, in the waiter's words. */
  leftovers!: Node;
  /** For whoever runs after the layers. */
  advice!: Node;
  /** The cook's warning before the first layer. */
  warning!: Node;
  /** What the waiter says at a tap, on his right and on his left. */
  requests!: Node[];
  private misses = 0;
  /** The index of the falling piece. */
  startNum = 0;
  private isFinsh = false;
  private initParent!: Node;

  private get catcher() {
    return this.bagArray[0]!;
  }

  override onLoad() {
    this.bottomNode.width = screen.visible.width;
    this.setUpTouch(this.node);
    overlap.on = true;
    // the level before this one may switch it off as it goes
    this.after(0.3, () => void (overlap.on = true));
    this.initParent = this.catcher.parent!;
  }

  override start() {
    this.after(0.2, () => speakUp(this.warning, 1.6));
    this.after(SECONDS_TO_FIRST_PIECE, () => this.productFn());
  }

  override onDisable() {
    overlap.on = false;
  }

  setUpTouch(handle: Node) {
    const reach = (screen.visible.width - this.catcher.width) / 2;
    const start = () => this.waiter.act('tiptoe');
    slider(this, this.catcher, {
      handle,
      axis: 'x',
      range: [-reach, reach],
      start,
      miss: () => this.waiter.act('stand'),
    });
    listen(this, handle, { lift: () => this.clickMusic() });
    const tapped = (touch: Touch) => isSwipe(touch, { way: 'any', min: 20 }) || this.askForPush();
    onTap(this, handle, tapped, { on: 'lift', when: () => !this.isEnd });
  }

  /** He stands on wheels, so a tap moves him nowhere. */
  private askForPush() {
    const { x } = this.catcher;
    const side = x > 0 ? -1 : 1;
    const request = this.requests[x > 0 ? 1 : 0]!;
    request.x = x + side * BESIDE_WAITER;
    speakUp(request);
  }

  productFn() {
    if (this.isEnd) return;
    const index = ++this.startNum;
    const piece = this.bagArray[index];
    this.landing.active = !!piece;
    if (!piece) {
      this.isFinsh = true;
      return this.onBtn({ node: this.catcher }, STACKED);
    }
    piece.active = true;
    this.cook.act('throw');
    const lastNode = this.bagArray[index - 1]!;
    const fall = piece.addComponent(FallingPiece);
    fall.init({
      parent: this.catcher,
      lastNode,
      index,
      landed: () => {
        audio.effect(sound('pop'));
        squash(piece, 0.25);
        const overhang = piece.x - (index > 1 ? lastNode.x : 0);
        // only the picture, so that the next layer is caught as by a straight one
        tween(piece.child('picture')!).to(0.25, { angle: -overhang * TIPS }, backOut);
        this.waiter.feel(Math.abs(overhang) > 60 ? 'sweat' : 'happy', 0.8);
        this.guest.feel(APPETITE[index]!);
        this.productFn();
      },
      dropped: () => this.onBtn({ node: piece }, STACKED),
    });
    const y = lastNode.toSpaceOf(this.node).y + LAYER * SCALE;
    this.landing.position = { x: fall.xAt(y), y };
  }

  onBtn({ node }: { node: Node }, index: number) {
    if (this.isEnd) return;
    if (index !== STACKED || !this.isFinsh) {
      this.landing.active = false;
      this.playWrongAction(node, { x: -50, y: 0 });
      this.comment();
      return void this.after(WRONG_MARK_SECONDS, () => this.init());
    }
    this.decideWin();
    this.eggAnimation();
  }

  private comment() {
    this.misses++;
    if (this.misses % 2 === 0) return speakUp(this.advice);
    if (this.startNum === 1) return speakUp(this.disgust);
    this.after(WRONG_MARK_SECONDS, () => {
      this.waiter.feel('chew', 2);
      speakUp(this.leftovers);
    });
  }

  /** Starts over with an empty plate. */
  override init() {
    for (const [index, piece] of this.bagArray.entries()) {
      piece.stopTweens();
      piece.scale = SCALE;
      if (!index) continue;
      Object.assign(piece.child('picture')!, { angle: 0 });
      Object.assign(this.initParent.addChild(piece), { zIndex: index, active: false });
      piece.get(FallingPiece)?.destroy();
    }
    this.startNum = 0;
    this.guest.feel(APPETITE[0]!);
    this.rollBack();
    this.catcher.get(OverlapBox)!.enabled = true;
    this.after(SECONDS_TO_FIRST_PIECE, () => this.productFn());
  }

  /** The catcher is in the middle at once; what is seen of it rolls there. */
  private rollBack() {
    const { x } = this.catcher;
    this.catcher.x = 0;
    for (const seen of this.catcher.children) {
      seen.x = x / SCALE;
      tween(seen).to(0.35, { x: 0 }, smooth);
    }
  }

  /** Lines the stack up. */
  eggAnimation() {
    this.waiter.feel('proud').act('stand');
    playFinale(this.node);
    const moves = this.bagArray.map((entry, i) => {
      const delay = 0.1 * i;
      tween(entry.child('picture')!).wait(delay).to(0.2, { angle: 0 });
      return tween(entry).wait(delay).to(0.2, { x: 0 });
    });
    moves.at(-1)!.call(() => {
      const top = this.bagArray.at(-1)!.toSpaceOf(this.node).y + BUN_TOP;
      const { node: guest } = this.guest;
      tween(guest).jump(0.4, { x: -guest.x, y: top - guest.y }, 120);
      this.after(0.4, () => popUp(this.question));
      this.playRightAction(this.node, { x: 25, y: -350 }, 1.5);
      // a hop for joy would take his head through the plate
      this.waiter.poseHands('spread').act('stand');
    });
  }
}

const { at, block, disc, dome, inked, line, merged, outlined, oval, polygon, row } = paint;
const BUN = '#EFAE5A';
const entry = (name: string, y: number, art: paint.Art, ...inside: Parameters<typeof node>[2][]) =>
  node(
    name,
    { y, width: 280, height: 80, scale: SCALE, active: name === 'plate' },
    painting('picture', {}, art),
    part(OverlapBox, TOUCHES),
    ...inside,
  );

const waiter = friend(
  'waiter',
  { animal: 'penguin', wears: 'waistcoat', hands: 'spread', feels: 'amazed', reacts: true },
  { y: -500, size: 490 },
);
const plateArt = [
  at(0, -560, [
    paint.shade(340),
    outlined(
      row(2, 190, x => disc(x, 20, 44, sun)),
      block(0, 38, 320, 26, '#3FB8AF', 13),
    ),
  ]),
  outlined(polygon(white, -110, -48, 110, -48, 180, -22, -180, -22), block(0, -30, 380, 16, white, 8)),
  outlined(block(0, -18, 280, 48, BUN, 20)),
];
const bagArray = [
  entry('plate', -80, plateArt, waiter),
  entry('patty', 0, [
    outlined(block(0, -28, 296, 58, '#8A5230', 28)),
    row(5, 48, x => line('#6B3C20', 7, x - 8, -10, x + 8, 12)),
  ]),
  entry(
    'cheese',
    0,
    outlined(polygon(sun, -150, 26, 150, 26, 150, -16, 96, -16, 40, -54, -20, -16, -70, -16, -108, -40, -150, -16)),
  ),
  entry('lettuce', 0, [
    inked(merged(row(7, 44, (x, i) => disc(x, i % 2 ? -6 : 2, 60, leaf)))),
    line('#C4EC94', 7, -110, 4, 110, 4),
  ]),
  entry('bun', 0, [
    outlined(dome(0, -24, 296, 124, BUN)),
    row(5, 46, (x, i) => at(x, i % 2 ? 62 : 30, oval(0, 0, 20, 10, '#FFF6E3'), 1, -x / 3)),
  ]),
];
const landing = painting(
  'landing',
  { active: false },
  [block(0, -18, 200, 40, '#FFFFFFAA', 20), [-18, 22].map(y => row(5, 38, x => line(coral, 6, x - 10, y, x + 10, y)))],
  painting(
    'arrow',
    { y: 40 },
    outlined(polygon(coral, 0, 0, 44, 48, 18, 48, 18, 90, -18, 90, -18, 48, -44, 48)),
    beckoning(0.15, 0.6),
  ),
);
const bottomNode = node('bottomNode', { y: -470, width: 750, height: 10 }, part(OverlapBox));
const cook = friend(
  'cook',
  {
    animal: 'crocodile',
    wears: 'whites',
    hat: 'chef',
    feels: 'whistle',
    holds: pic('cooking'),
    shadow: false,
    reacts: true,
  },
  { x: -205, y: -45, size: 360 },
);
const guest = friend(
  'guest',
  {
    animal: 'mouse',
    wears: 'dungarees',
    does: 'sit',
    feels: 'bored',
    holds: pic('cutlery'),
    looks: 'left',
    shadow: false,
  },
  { ...GUEST_SEAT, size: 250 },
  endsUp('amazed', 'sit'),
  stepsInFrontOf('burger'),
);
const question = remark('question', '从哪儿下口呢？', { x: 225, y: 290, width: 260, height: 110 }, 'left');
const disgust = remark('disgust', '地板味的？我可不吃！', { x: 44, y: 262, width: 250, height: 110 }, 'right');
const leftovers = remark('leftovers', '那剩下的归我啦！', { x: 222, y: -262, width: 260, height: 104 }, 'left');
const advice = remark('advice', '到箭头下面等着接！', { x: 74, y: 110, width: 230, height: 140 }, 'left');
const warning = remark('warning', '准备……接住！', { x: 74, y: 122, width: 220, height: 96 }, 'left');
const BESIDE_WAITER = 234;
const requests = (['left', 'right'] as const).map(waiter =>
  remark('request', '推我！我脚下有轮子！', { y: -262, width: 240, height: 104 }, waiter),
);

export default level(
  vantu_kel_level413,
  '接住食材，叠一个汉堡。',
  { bagArray, bottomNode, waiter, cook, landing, guest, question, disgust, leftovers, advice, warning, requests },
  diner,
  cook,
  hatchSill,
  shelf,
  guest,
  landing,
  node('burger', {}, ...bagArray),
  bottomNode,
  awning,
  question,
  disgust,
  leftovers,
  advice,
  warning,
  ...requests,
);

export const solve = [
  press('plate'),
  until(shown('landing')),
  ...[1, 2, 3, 4].map(i => repeatUntil(fieldIs('startNum', i + 1), slide(1, 'landing'))),
  slide(1, [0, 0]),
  lift(),
];
export const wrong = [press('plate'), slide(1, [330, -80]), lift(), until(shown('wrong mark'), 60)];
