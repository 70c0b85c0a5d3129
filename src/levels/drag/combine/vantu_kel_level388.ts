/*
 * Four clouds are dragged into one another until one is left, which then rains the dry pool full
 * for the bather. Each drag step moves the cloud in hand and looks for another cloud it meets; the
 * pair merges, and the count of remaining clouds falls by one. The merge that leaves a single
 * cloud sets the finished flag and sends that move through the button handler, which refuses every
 * choice made before then. The ending reads the surviving cloud's place for the mark and the rain,
 * while the scene's own end effects change the landscape.
 */
import {
  audio,
  backOut,
  burst,
  copy,
  type Node,
  needs,
  node,
  picture,
  point,
  random,
  sound,
  type Touch,
  tween,
} from '#engine';
import { dawnsAtEnd, movesAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { squash } from '#gestures';
import { BagDrag, level } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  coral,
  desert,
  ink,
  paint,
  painting,
  pink,
  square,
  sun,
  sunDisc,
  WINDOW,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/**
 * Added to the surviving cloud's own node at each merge, on top of the separate swelling of its
 * vapour.
 */
const GROWTH = 0.1;
/** How much a cloud's picture grows, beyond `GROWTH`, for each cloud inside it. */
const SWELL = 0.2;
/** Further right, the edge of the screen would cut the right mark. */
const RIGHTMOST_MARK = 280;
const GROUND = -400;
/**
 * Shared by the backdrop's wall and the patch painted over its clouds; with two different colours
 * the patch would show.
 */
const SKY = '#FFC98A';

/** The biggest cloud is none of the four: push them all into one. */
export class vantu_kel_level388 extends BagDrag {
  bather = needs(Friend);
  raindrop!: Node;
  protected override reach = { low: -400, high: 350 };
  umbrella!: Node;
  /**
   * Clouds still separate. It starts at four here, so the third merge brings it to 1 and ends the
   * level.
   */
  private finshNum = 0;
  /** How many other clouds each cloud holds. */
  private readonly swallowed = new Map<Node, number>();

  override onLoad() {
    super.onLoad();
    this.finshNum = this.bagArray.length;
  }

  /**
   * A swallowed cloud is inactive and can't be picked up again.
   */
  protected override canMove(index: number) {
    return this.bagArray[index]!.active;
  }

  protected override pressed(index: number) {
    this.raise(index);
  }

  /**
   * Merging happens during the drag, not on release. A step that carried the cloud nowhere skips
   * the search, so a mere press never merges.
   */
  protected override moved(index: number, touch: Touch) {
    const cloud = this.bagArray[index]!;
    if (!point.length(this.carry(index, touch))) return;
    const met = this.bagArray.findIndex((_, i) => i !== index && this.meets(i, cloud.position, cloud, 1 / 2, 1 / 8));
    if (met < 0) return;
    // The higher index survives whichever cloud is in hand: dragging cloud 4 onto cloud 2 hides
    // cloud 2, and so does dragging cloud 2 onto cloud 4. This relies on `clouds` being sorted by
    // size.
    this.merge(this.bagArray[Math.min(index, met)]!, this.bagArray[Math.max(index, met)]!);
    if (--this.finshNum > 1) return;
    // Must come before `onBtn`, which treats any call as a wrong answer until this flag is set.
    this.isFinsh = true;
    this.isMoving = false;
    this.onBtn({ node: cloud }, 0);
  }

  /**
   * A press that travels less than 1 is a tap, an attempt to name one cloud as the biggest.
   */
  protected released(index: number, _touch: Touch, travel: number) {
    if (travel < 1) this.onBtn({ node: this.bagArray[index]! }, index);
    this.lower(index);
  }

  override onBtn(event: { node: Node }, index: number | string) {
    if (this.isFinsh) super.onBtn(event, index);
    else this.playWrongAction(event.node, { x: -50, y: 0 });
  }

  protected solved() {
    const { x, y } = this.target;
    // With the target at x 200 the mark would stand at 320, so the limit pulls it back to 280.
    this.playRightAction(this.node, { x: Math.min(x + 120, RIGHTMOST_MARK), y: y - 140 });
    this.bather.feel('laugh');
    // the umbrella opens on the way down: at the top of the jump the cloud would hide it
    tween(this.umbrella).wait(0.45).show().to(0.3, { scale: 1 }, backOut);
    tween(this.target).to(0.6, { x: 85, y: 220 }, backOut);
    // The jump takes an offset, not a destination: from (-235, -296) he lands at (-40, -460),
    // within the pool's width. He arrives after 0.8 seconds, when the umbrella is already open.
    tween(this.bather.node)
      .wait(0.3)
      .jump(0.5, { x: 195, y: -164 }, 100)
      .call(() => {
        audio.effect(sound('splash'));
        this.bather.act('wave');
        burst(this.node, 'water', { x: this.bather.node.x, y: SURFACE });
      });
    this.every(0.03, () => this.rain(), 150);
    playFinale(this.node);
  }

  /**
   * The survivor takes over the other cloud's count plus the cloud itself. If 1 goes into 2 and
   * then 2 into 4, cloud 4 holds 0 + 1 + 1 = 2.
   */
  private merge(small: Node, big: Node) {
    const inside = (this.swallowed.get(big) ?? 0) + (this.swallowed.get(small) ?? 0) + 1;
    this.swallowed.set(big, inside);
    small.active = false;
    // The scale is worked out afresh from the count, 1.4 for two clouds inside, so a merge that
    // interrupts the last swelling still ends at the right size.
    tween(big.child('vapour')!).to(0.3, { scale: 1 + SWELL * inside }, backOut);
    tween(big).by(0.2, { scale: GROWTH });
    squash(big.find('vapour/puff')!, 0.25);
    burst(this.node, 'dust', small.position, { startColor: white });
    this.clickMusic();
    this.bather.feel('amazed', 0.8);
  }

  /**
   * Reads the target anew for each drop, so the rain follows the cloud while it glides to its last
   * place. Each copy removes itself on landing, or they would pile up.
   */
  private rain() {
    const { x, y, width } = this.target;
    const drop = this.raindrop.parent!.addChild(copy(this.raindrop));
    Object.assign(drop, { x: x + (random() - 0.5) * width * 1.8, y: y - 60, active: true });
    tween(drop).to(0.6, { y: GROUND }).remove();
  }
}

const { arc, at, block, bothSides, curve, disc, inked, line, merged, outlined, oval, polygon, row } = paint;
const puff = [
  inked(merged(block(0, -62, 220, 76, white, 38), disc(-44, 14, 96, white), disc(30, 18, 112, white))),
  bothSides([oval(28, -8, 12, 17, ink), oval(54, -26, 24, 14, pink)]),
  curve(ink, 5, arc(0, -22, 13, 11, 200, 340)),
];
/**
 * The nested nodes keep the animations apart: the outer one grows, `vapour` swells, `puff` is
 * squashed and `face` breathes. `merge` looks up `vapour` and `puff` by name.
 */
const cloud = (name: string, x: number, y: number, size: number) =>
  node(
    name,
    { x, y, width: 220 * size, height: 150 * size },
    node('vapour', {}, node('puff', {}, painting('face', {}, at(0, 0, puff, size), breathing(1.6 + size)))),
  );
/**
 * Keep these from smallest to biggest, since `moved` decides by index which cloud survives.
 */
const clouds = [
  cloud('cloud 1', -235, 320, 0.8),
  cloud('cloud 2', 215, 300, 0.9),
  cloud('cloud 3', -90, 130, 1),
  cloud('cloud 4', 200, 10, 1.15),
];

const POOL = { x: 70, y: -390 };
/**
 * At -380, the level of both the near water and the splash. The class may use it above this line
 * because `solved` runs only after the module has loaded.
 */
const SURFACE = POOL.y + 10;
const crack = line('#B08650', 5, -50, 0, -20, 10, 0, -8, 26, 8, 56, -2);
const dryPool = painting('dry pool', POOL, [
  outlined(oval(0, 0, 590, 240, '#C69A62')),
  oval(0, -22, 530, 178, '#E3BE85'),
  [at(-150, -20, crack), at(-30, -74, crack, 1.2, 8), at(20, 26, crack, 0.9, -10), at(170, -50, crack, 1, 14)],
]);
const fullPool = painting(
  'full pool',
  { ...POOL, scale: 0 },
  [oval(0, -4, 574, 222, water), at(-150, 50, line(white, 5, -30, 0, -10, 8, 10, 0, 30, 8))],
  movesAtEnd({ scale: 1 }, 0.3),
);
/** Hides the bather's legs. */
const nearWater = painting(
  'near water',
  { x: POOL.x, y: SURFACE, scale: 0 },
  [paint.dome(0, 0, 574, -126, water), at(-120, -70, line(white, 5, -30, 0, -10, 8, 10, 0, 30, 8))],
  picture('lotus', 'lotus', square(60, -60, 110)),
  movesAtEnd({ scale: 1 }, 0.3),
);
const divingBoard = painting('diving board', { x: -260, y: -300 }, [
  at(-50, -90, paint.shade(170)),
  outlined(
    row(2, 80, x => block(x - 50, -90, 20, 90, '#C9D2DC', 6)),
    block(0, -20, 300, 24, '#5FA8D8', 12),
  ),
]);
const boat = node(
  'stranded boat',
  { x: 210, y: -410 },
  painting('boat', { angle: -10 }, [
    outlined(
      block(-4, 30, 10, 180, white),
      polygon(sun, 4, 66, 4, 204, 82, 66),
      polygon(white, -14, 66, -14, 176, -70, 66),
    ),
    outlined(polygon(coral, -98, 46, 98, 46, 66, -14, -66, -14)),
  ]),
  movesAtEnd({ x: 200, y: -394, angle: 10 }),
);
const heat = painting('heat', { x: 0, y: 340 }, at(0, 0, sunDisc('#FFF3B0'), 1.3), vanishesAtEnd());
const greenLand = painting(
  'green land',
  { y: -200, opacity: 0 },
  [
    block(0, 0, WINDOW.width, WINDOW.height, '#9CC4E6'),
    row(5, 300, x => paint.dome(x, -2, 460, 80, '#A9D98A')),
    block(0, -700, WINDOW.width, 700, '#A9D98A'),
  ],
  dawnsAtEnd(),
);
const raindrop = painting('raindrop', { active: false }, line(paint.darker(water), 9, 0, 0, 0, 30));
/**
 * Starts inactive and at scale 0; `solved` first shows it and then lets it grow.
 */
const umbrella = picture('umbrella', 'umbrella', { ...square(50, 20, 420), anchorY: 0.15, scale: 0, active: false });
const bather = friend(
  'bather',
  {
    animal: 'frog',
    wears: 'swimRing',
    accessory: 'snorkel',
    shadow: false,
    feels: 'sweat',
    carries: { paw: umbrella },
    reacts: true,
  },
  { x: -235, y: -296, size: 320 },
);

export default level(
  vantu_kel_level388,
  '怎么得到最大的一朵云？',
  { bagArray: clouds, bather, raindrop, umbrella },
  desert({ variant: 2, horizon: -200, bare: true, sunless: true, wall: SKY }),
  // covers the backdrop's own clouds, which would pass for pieces
  painting('clear sky', {}, block(0, 0, WINDOW.width, WINDOW.height / 2, SKY)),
  greenLand,
  heat,
  dryPool,
  fullPool,
  node('rain', {}, raindrop),
  divingBoard,
  bather,
  boat,
  nearWater,
  ...clouds,
);

/**
 * Cloud 4 has the highest index, so it outlives all three merges and stays in the hand throughout.
 */
export const solve = [drag('cloud 4', { through: ['cloud 2', 'cloud 1'], to: 'cloud 3' })];
export const wrong = [tap('cloud 4')];
