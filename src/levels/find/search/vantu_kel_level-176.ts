/*
 * Asks for the one hero among the toys and books on a shelf. A tap is judged by the name of the
 * touched child: other things shake and count as wrong, while the hero starts the reveal. There
 * the big figure grows out of the tiny one's place, and after 0.6 seconds the upright books are
 * swapped for a fallen heap. The win is reported at once, without waiting for that fall.
 */
import {
  audio,
  backOut,
  burst,
  type Color,
  type Node,
  needs,
  node,
  pic,
  picture,
  sound,
  type Touch,
  tween,
} from '#engine';
import { onTap, popUp, shake, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, leaf, lilac, paint, painting, pink, remark, shop, standingAt, sun, white, wood } from '#scenery';
import { tap } from '#solving';

/**
 * Names the node, decides the tap and is the target of the solution, so all three stay equal.
 */
const HERO = 'tinyHero';

/** One of the things on the toy shelf is no toy, and holds up the books. */
export class vantu_kel_level_176 extends ClassicLevel {
  goodsRootNode!: Node;
  bigHeroNode!: Node;
  /** The books that the hero held up, as they stand and as they fall. */
  propped!: Node[];
  heap!: Node;
  oops!: Node;
  hero = needs(Friend);
  protected override winTimes = { start: 1, before: 0.2, after: 2 };

  override start() {
    onTap(this, this.goodsRootNode.children, touch => this.choose(touch), { oneFinger: true });
  }

  private choose(touch: Touch) {
    const thing = touch.current;
    if (thing.name === HERO) return this.reveal(thing);
    shake(thing);
    this.wrongTouch(touch);
  }

  private reveal(tiny: Node) {
    const big = this.bigHeroNode;
    // The resting place must be read before the lines below overwrite it. The figure starts at the
    // tiny hero's (204, -181) with scale 0.15 and grows back to (0, 130).
    const { x, y } = big;
    audio.effect(this.clickSound);
    audio.effect(sound('whoosh'));
    // Hides just the figure; the leaning book in the same node stays on the shelf.
    tiny.child('figure')!.active = false;
    Object.assign(big, tiny.position, { active: true, scale: 0.15 });
    tween(big).to(0.5, { x, y, scale: 1 }, backOut);
    tween(big.child('rays')!).by(4, { angle: 60 });
    burst(this.node, 'stars', tiny.position);
    // The growth lasts 0.5 s, so the books fall just after it ends.
    this.after(0.6, () => {
      for (const books of this.propped) books.active = false;
      this.heap.active = true;
      squash(this.heap, 0.3);
      burst(this.node, 'dust', this.heap.position);
      audio.effect(sound('thud'));
      this.hero.feel('sweat');
      popUp(this.oops);
    });
    this.winOnce();
  }
}

const { at, block, edged, outlined, star, times, disc } = paint;
const BOARDS = [195, -20, -235, -450] as const;
const shelves = painting('shelves', {}, [
  at(0, -478, paint.shade(760)),
  outlined(block(0, -478, 724, 888, wood, 18)),
  BOARDS.map(y => edged(block(0, y, 680, 190, '#FBE9CB', 8), block(0, y, 680, 14, '#EFD2A4'))),
]);

const SPINES: Color[] = [coral, blue, sun, leaf, lilac, '#E5484D', pink];
const book = (height: number, color: Color) => [
  outlined(block(0, 0, 32, height, color, 5)),
  block(0, height - 36, 16, 14, white, 3),
];
/**
 * The first index seeds colour and height alike, so rows with different starts look different. For
 * first = 5 and i = 0, 85 % 40 = 5 gives a height of 129 and the sixth colour.
 */
const books = (x: number, board: number, count: number, first: number) =>
  painting(
    `books ${first}`,
    { x, y: BOARDS[board]! + 6, width: count * 32, height: 160, anchorY: 0 },
    paint.row(count, 32, (along, i) =>
      at(along, 0, book(124 + (((first + i) * 17) % 40), paint.cycle(SPINES, first + i))),
    ),
  );
const toys = [
  [pic('teddy-bear'), -255, 0, 165],
  [pic('rocket'), -105, 0, 140],
  [pic('nesting-dolls'), 145, 0, 130],
  [pic('sauropod'), 270, 0, 140],
  [pic('locomotive'), -135, 1, 155],
  [pic('yo-yo'), 5, 1, 115],
  [pic('drum'), 125, 1, 125],
  [pic('unicorn'), 262, 1, 145],
  [pic('sailboat'), -262, 2, 155],
  [pic('soccer-ball'), -135, 2, 100],
  [pic('t-rex'), -15, 2, 145],
  [pic('racing-car'), -255, 3, 160],
  [pic('robot'), -10, 3, 135],
  [pic('game-die'), 105, 3, 95],
  [pic('carousel-horse'), 245, 3, 170],
] as const;

/**
 * Shared by the tiny and the big figure, so that the player recognises one as the other.
 */
const hero = { animal: 'hamster', wears: 'hero', shadow: false } as const;
const tiny = node(
  HERO,
  { x: 204, y: BOARDS[2] + 54, width: 96, height: 100 },
  friend('figure', { ...hero, hands: 'hips', feels: 'sly' }, { x: -16, y: -48, size: 80 }),
  painting('leaning book', { x: 15, y: -46 }, at(0, 0, book(160, blue), 1, 14)),
);
/**
 * The rows reach from 66 to 162 and from 266 to 330, which leaves a gap for the hero at 204. Both
 * are also in goods, so a tap on them is a wrong answer.
 */
const propped = [books(114, 2, 3, 5), books(298, 2, 2, 9)];
const heap = painting('heap', { x: 215, y: BOARDS[2] + 6, active: false }, [
  times(3, i => at(80 - i * 8, 18 + i * 34, book(150 - i * 14, SPINES[i]!), 1, 90)),
  at(-60, 10, book(140, lilac), 1, 62),
  at(62, 112, book(120, sun), 1, 78),
]);
const goods = node(
  'goods',
  {},
  ...toys.map(([icon, x, board, size]) => picture(icon.name, icon, standingAt(x, BOARDS[board] + 6, size))),
  books(20, 0, 3, 0),
  books(-275, 1, 3, 3),
  ...propped,
  books(-125, 3, 2, 13),
  tiny,
);
const strongman = friend('hero', { ...hero, feels: 'proud', hands: 'hips' }, { y: -230, size: 450 });
const big = node(
  'big hero',
  { y: 130, active: false },
  painting('rays', {}, [
    outlined(times(2, i => at(0, 0, star(0, 0, 620, i ? sun : coral, 12), 1, i * 15))),
    disc(0, 0, 340, '#FFE9A3'),
  ]),
  strongman,
);
const oops = remark('oops', '糟糕，书没人扶了！', { x: -40, y: -205, width: 350, height: 110 }, 'above');

export default level(
  vantu_kel_level_176,
  '找出藏起来的超级英雄。',
  { goodsRootNode: goods, bigHeroNode: big, hero: strongman, propped, heap, oops },
  shop({ variant: 4, bare: true }),
  shelves,
  goods,
  heap,
  big,
  oops,
  rightMark({ x: 255, y: -395 }),
);

export const solve = [tap(HERO)];
export const wrong = [tap('robot')];
