import {
  audio,
  burst,
  clamp,
  type Node,
  needs,
  node,
  type Picture,
  type Place,
  pic,
  picture,
  point,
  pop,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { isSwipe, onSwipe, squash } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN } from '#level';
import { drawn, Friend, friend, plain, stroke } from '#puppet';
import { beach, counter, groundShadow, ink, square, swaying } from '#scenery';
import { swipe, tap, wait } from '#solving';

/** Four cups seem equally full, but somebody bathes in each: lift them out first. */
export class vantu_kel_level_84 extends ClassicLevel {
  /** Holds the cups, named "0" to "3"; a cup's first child is its bather. */
  goodsRootNode!: Node;
  /** The pictures of the cups without their bathers. */
  cupSpriteFrame!: Picture[];
  brimful!: Picture;
  /** Holds the bathers as they swim in the sea afterwards. */
  atSea!: Node;
  keeper = needs(Friend);
  minLength = 50;
  protected override winTimes = SLOW_WIN;
  /** The names of the cups that have been emptied. */
  protected moveIndexArr: string[] = [];

  override onLoad() {
    for (const cup of this.goodsRootNode.children) {
      // the head above the rim is part of the cup, too
      cup.child(0)!.on('start', () => audio.effect(sound('splash')), this);
      cup.on('move', touch => this.pull(cup, touch), this);
      for (const event of ['end', 'cancel'] as const) cup.on(event, () => this.release(cup), this);
      onSwipe(this, cup, {
        way: 'up',
        min: this.minLength,
        hit: () => this.takeOut(cup),
        miss: touch => this.choose(cup, touch),
      });
    }
  }

  /** Only the picture follows the finger: what counts is the swipe. */
  private pull(cup: Node, touch: Touch) {
    const body = cup.child(0)!.child(0)!;
    body.stopTweens();
    body.y = clamp(touch.point.y - touch.start.y, 0, STRETCH);
  }

  private release(cup: Node) {
    tween(cup.child(0)!.child(0)!).to(0.3, { y: 0 });
  }

  private swimmer(cup: string) {
    return this.atSea.child(`swimmer ${cup}`)!;
  }

  private choose(cup: Node, touch: Touch) {
    const areAllEmpty = this.moveIndexArr.length === this.cupSpriteFrame.length;
    if (!areAllEmpty) {
      this.hop();
      if (this.moveIndexArr.includes(cup.name)) return this.refuse(cup, '还有人在泡呢！');
      if (!isSwipe(touch, { way: 'any', min: this.minLength })) return this.refuse(cup, '有人！先捞我出来！');
      const isLifted = touch.point.y > touch.start.y;
      return this.refuse(cup, isLifted ? '卡住了！直着往上拉！' : '往上拉！我不会潜水！');
    }
    if (cup.name !== '0') return this.refuse(cup, '这杯装的是空气！');
    this.pileInto(cup);
    this.keeper.cheer();
    this.winOnce();
  }

  /** The fullest bath is the best: all want to be in it. */
  private pileInto(cup: Node) {
    const rim = cup.y + cup.height / 2;
    PILE.forEach(([name, height], i) => {
      const bather = this.swimmer(name);
      const way = point.sub({ x: cup.x, y: rim + height }, bather.position);
      tween(bather)
        .wait(i * 0.15)
        .jump(0.45, way, 120, 1)
        .call(() => {
          audio.effect(sound(i ? 'soft-bump' : 'splash'));
          squash(bather);
        });
      tween(bather)
        .wait(i * 0.15)
        .to(0.45, { scale: 1 });
    });
    this.after(0.45, () => {
      cup.get(Sprite)!.picture = this.brimful;
      burst(this.node, 'water', { x: cup.x, y: rim }, { amount: 30 });
    });
  }

  /** Whoever still bathes shows which way is out. */
  private hop() {
    for (const { name, children } of this.goodsRootNode.children) {
      if (!this.moveIndexArr.includes(name)) tween(children[0]!).by(0.12, { y: 40 }).by(0.16, { y: -40 });
    }
  }

  private takeOut(cup: Node) {
    if (this.moveIndexArr.includes(cup.name)) return;
    this.moveIndexArr.push(cup.name);
    burst(this.node, 'water', { x: cup.x, y: cup.y + cup.height / 2 }, { amount: 14 });
    tween(this.swimmer(cup.name)).wait(0.6).to(0.3, { scale: FAR_OFF }, pop);
    tween(cup.child(0)!)
      .by(0.3, { y: 142.008 })
      .call(() => void (cup.get(Sprite)!.picture = this.cupSpriteFrame[Number(cup.name)]!))
      .to(0.5, { opacity: 0 })
      .hide();
  }

  private refuse(cup: Node, why?: string) {
    this.gameState = 2;
    const reopen = () => {
      if (this.gameState === 2) this.gameState = 0;
    };
    this.gameError(cup.position, { grown: reopen, why });
  }
}

/** How far a bather can be pulled out before the finger lets go. */
const STRETCH = 110;
/** The size of what swims in the sea. */
const FAR_OFF = 0.62;
const CUP = { width: 150, height: 240 };
const glass = 'M4 4L18 216Q20 236 40 236H110Q130 236 132 216L146 4';

/** Filled up to so many px below its rim. */
const cup = (below: number) =>
  drawn(`cup ${below}`, [0, 0, CUP.width, CUP.height], () => {
    const side = 4 + (below * 14) / 212;
    const filled = `M${side} ${below}L18 216Q20 236 40 236H110Q130 236 132 216L${150 - side} ${below}Z`;
    return [
      plain(`${glass}Z`, '#F7FDFFF0'),
      plain(filled, '#58BFEC'),
      stroke(`M${side + 5} ${below}H${145 - side}`, '#A9DEF6', 9),
      stroke('M30 60L38 190', '#FFFFFF99', 10),
      stroke(glass, ink, 6),
    ].join('');
  });

/** From left to right: name, head and its size, and how far below the rim the water stands with and without it. */
const bathers = [
  ['2', pic('hippo-shut'), 156, 22, 176],
  ['0', pic('chick'), 84, 42, 56],
  ['3', pic('frog'), 108, 34, 132],
  ['1', pic('duck-head'), 112, 36, 102],
] as const;

/** Who sits on whom at the end, and how far above the cup's rim. */
const PILE = [
  ['2', -22],
  ['3', 98],
  ['1', 190],
  ['0', 284],
] as const;

const bather = (name: string, head: Picture, size: number, place: Place) =>
  node(
    name,
    place,
    node(
      'body',
      {},
      picture('head', head, square(0, size * 0.34, size), swaying(3, size / 50)),
      picture('ring', 'swim-ring', { y: -2, width: 132, height: 56 }),
    ),
  );
const xOf = (i: number) => i * 170 - 255;
const cups = bathers.map(([name, head, size, full], i) =>
  picture(
    name,
    cup(full),
    { x: xOf(i), y: -120, ...CUP },
    bather('bather', head, size, { y: 120 - full, width: CUP.width, height: size, anchorY: 0.1 }),
  ),
);
const atSea = node(
  'at sea',
  {},
  ...bathers.map(([name, head, size], i) =>
    bather(`swimmer ${name}`, head, size, { x: i * 102 - 236, y: i % 2 ? 45 : 75, scale: 0 }),
  ),
);
const keeper = friend(
  'keeper',
  { animal: 'otter', wears: 'beachShirt', hat: 'straw', does: 'think', looks: 'left', reacts: true },
  { x: 212, y: -260, size: 520 },
);
const emptied = [...bathers].sort(([a], [b]) => Number(a) - Number(b)).map(([, , , , below]) => cup(below));
const goods = node('cups', {}, ...cups);

export default level(
  vantu_kel_level_84,
  '那杯水最多？',
  { goodsRootNode: goods, cupSpriteFrame: emptied, brimful: cup(14), atSea, keeper },
  beach({ variant: 0, horizon: -60 }),
  keeper,
  atSea,
  counter({ y: -150, depth: 130, doors: false }),
  ...cups.map((_, i) => groundShadow(xOf(i), -234, 150)),
  goods,
  rightMark({ x: -85, y: -330 }),
);

export const solve = [...['2', '0', '3', '1'].map(name => swipe(name, { by: [0, 80] })), wait(1), tap('0')];
export const wrong = [tap('0')];
