/*
 * Grows a nut into a tree in three taps by fading from one picture to the next. Each tap runs
 * sprinkle, which moves step along stateNodes, tips the can and ignores taps until the fade is
 * over. When the last picture has appeared it calls emptyCan, which plays the ending and reports
 * the win. The number of taps needed follows from stateNodes: one less than its length.
 */
import { burst, type Node, needs, node, type Picture, pic, picture, tween } from '#engine';
import { onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, farm, groundShadow, paint, painting, square, standingAt, sun, wood } from '#scenery';
import { repeat, tap, wait } from '#solving';

const FADE = 0.3;

/** Three sips from the can turn the squirrel's nut into a tree. */
export class vantu_kel_level_451 extends vantu_kel_level_normal {
  touchNode!: Node;
  /**
   * In order of growth, with the first one visible and the others at opacity 0.
   */
  stateNodes!: Node[];
  /** The watering can. */
  endNode!: Node;
  gardener = needs(Friend);
  private step = 0;
  private isAnim = false;

  override onLoad() {
    onTap(this, this.touchNode, () => this.sprinkle(), { always: true, when: () => !this.isAnim });
  }

  private sprinkle() {
    this.isAnim = true;
    this.gameBase.playClickSound();
    // Takes the shown state and its successor. With four states, step 2 gives sapling and tree;
    // step 3 leaves no successor, so the method stops with isAnim still set and later taps are
    // shut out.
    const [from, to] = this.stateNodes.slice(this.step++);
    if (!to) return;
    const isGrown = to === this.stateNodes.at(-1);
    // Called at the tap, about a second before gameRight: 0.3 for the fade, then 0.5 and 0.2 in
    // emptyCan.
    if (isGrown) this.gameBase.decideWin();
    tween(this.endNode)
      .to(FADE / 2, { angle: -40 })
      .to(FADE / 2, { angle: 0 });
    burst(this.node, 'water', this.endNode.toSpaceOf(this.node, { x: 150, y: -20 }));
    this.gardener.feel('amazed', isGrown ? undefined : 1);
    tween(from!).to(FADE, { opacity: 0 });
    tween(to)
      .to(FADE, { opacity: 255 })
      .call(() => {
        this.isAnim = false;
        if (isGrown) this.emptyCan();
      });
  }

  private emptyCan() {
    tween(this.endNode)
      .wait(0.5)
      .call(() => this.gameBase.playRightStarSound())
      .to(0.2, { angle: -90 })
      .call(() => this.gameBase.gameRight(1));
  }
}

const BED = { x: 20, y: -390 };
const grown = (name: string, icon: Picture, size: number, opacity = 0) =>
  picture(name, icon, { ...standingAt(BED.x, BED.y, size), opacity });
/**
 * Offsets within the crown, stretched when used: [-120, -60] lands at x -168, y 30.
 */
const NUTS = [
  [-120, -60],
  [0, 130],
  [120, -40],
  [-70, 50],
  [80, 60],
] as const;
const states = [
  grown('nut', pic('chestnut'), 170, 255),
  grown('shoot', pic('seedling'), 250),
  grown('sapling', pic('herb'), 400),
  picture(
    'tree',
    'three-sip-nut-tree',
    { x: BED.x, y: BED.y + 360, opacity: 0 },
    ...NUTS.map(([x, y], i) => picture(`nut ${i}`, 'chestnut', square(x * 1.4, y + 90, 80))),
  ),
];
const { block, disc, dome, outlined } = paint;
const can = painting(
  'can',
  { x: -225, y: -110 },
  false,
  picture('tin', 'tipping-tin-can', {}, beckoning(0.05)),
  painting('bolt', {}, outlined(disc(0, 0, 28, sun))),
);
const stand = painting(
  'stand',
  { x: -225, y: -440 },
  outlined(block(0, 0, 34, 340, wood, 8), block(0, -6, 140, 30, wood, 10)),
);
const soil = painting('soil', { x: BED.x, y: BED.y - 44 }, [
  outlined(dome(0, 0, 320, 70, '#9A6B45')),
  paint.row(4, 56, (x, i) => disc(x, 20 + (i % 2) * 18, 12, '#7A5133')),
]);
/**
 * Wide enough to take in both the can and the bed, so a tap on either counts.
 */
const garden = node('garden', { x: -80, y: -200, width: 560, height: 500 });
const squirrel = friend(
  'squirrel',
  { animal: 'squirrel', wears: 'gardener', feels: 'think', looks: 'left', reacts: true },
  { x: 245, y: -460, size: 380 },
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_451,
  '让种子长大。',
  { gameBase: base, touchNode: garden, stateNodes: states, endNode: can, gardener: squirrel },
  base,
  farm({ variant: 1, time: 'dawn' }),
  groundShadow(-225, -444, 180),
  ...states,
  soil,
  stand,
  can,
  garden,
  squirrel,
  rightMark({ x: 280, y: 330 }),
);

export const solve = repeat(3, tap('can'), wait(0.4));
