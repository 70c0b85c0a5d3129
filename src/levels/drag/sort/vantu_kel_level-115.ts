/*
 * Deals six T-shirts in two colours onto three mats and dresses a waiting friend once that
 * friend's colour lies on one pile. laundry turns the list of piles into nodes and into the fields
 * that ClothesSorting works on. The base class calls colourDone for a newly completed colour, and
 * celebrate when both are complete. TEAMS, bathers and the base's colours share one index, so they
 * must keep the same order.
 */
import { burst, type Color, type Node, needsAll, node, picture, tween } from '#engine';
import { appearsAtEnd, playFinale } from '#finale';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { foldBox } from '#piles';
import { Friend, friend } from '#puppet';
import { bathroom, coral, counter, cream, paint, painting, shadowed, sky, standingAt, sun, white } from '#scenery';
import { ClothesSorting, dyes, laundry, restack } from './ClothesSorting';

/**
 * Index 0 is lan and 1 is fen: the key order of dyes, with lv dropped because no piece here has
 * it.
 */
const TEAMS = [dyes.lan, dyes.fen];

/** Two friends wait in their bathrobes until the T-shirts of their colours are found. */
export class vantu_kel_level_115 extends ClothesSorting {
  bathers = needsAll(Friend);
  duck!: Node;

  protected colourDone(colour: number) {
    const bather = this.bathers[colour]!;
    burst(this.node, 'smoke', { x: bather.node.x, y: 80 }, { lasts: 0.6, spread: 180, speed: 300 });
    bather.wear({ wears: 'starShirt', color: TEAMS[colour] }).feel('proud').act('stand').act('twirl');
  }

  protected celebrate() {
    for (const bather of this.bathers) bather.feel('laugh').act('dance');
    playFinale(this.node);
    this.sortDuck();
  }

  /** It is neither blue nor pink, so it makes a pile of its own. */
  private sortDuck() {
    const { duck } = this;
    // Two finished colours take up at most two of the three piles, so there is an empty one to
    // find. The jump below takes an offset, not a target: with the middle pile free at (0, -335),
    // the duck moves from (-5, -165) by (5, -225).
    const { x, y } = this.boxes.find(box => !box.get(foldBox)!.bagArray.length)!;
    // The clothes are listed after the duck and would otherwise be drawn over it.
    duck.zIndex = 1;
    tween(duck).together(
      hop => hop.jump(0.5, { x: x - duck.x, y: y - 55 - duck.y }, 160),
      grow => grow.to(0.5, { scale: 1.7 }),
    );
  }
}

const { block, bothSides, darker, disc, dome, edged, lighter, line, outlined, oval, row, star } = paint;
const tShirt = (color: Color, number: number) => [
  bothSides(line(darker(color, 0.25), 4, 62, 58, 66, 12, 86, 2)),
  outlined(dome(0, 65, 84, -38, white), dome(0, 65, 52, -20, darker(color, 0.3))),
  [star(0, -4, 46, sun), row(3, 28, x => disc(x, -4, 17, white)), [2, -16].map(y => block(0, y, 84, 9, white, 4))][
    number - 1
  ]!,
];

const [SPACING, TABLE] = [236, -335];
/**
 * A shirt's width of 190 and the reach of 44 make 234, just under the spacing of 236.
 */
const { fields, clothes } = laundry({
  piles: [
    { x: -SPACING, y: TABLE, holds: ['lan1', 'lan2', 'fen1'] },
    { x: 0, y: TABLE, holds: ['lan3', 'fen2', 'fen3'] },
    { x: SPACING, y: TABLE, holds: [] },
  ],
  reach: 44,
  trim: tShirt,
});
const mats = painting(
  'mats',
  { y: TABLE - 84 },
  row(3, SPACING, x => edged(block(x, 0, 220, 140, sun, 26), block(x, 14, 192, 112, lighter(sun, 0.6), 16))),
);
const waiting = { wears: 'bathrobe', color: white, does: 'shiver', feels: 'cold' } as const;
const bathers = [
  friend(
    'elephant',
    { ...waiting, animal: 'elephant', hat: 'beanie', hatColor: dyes.lan },
    { x: -170, y: -190, size: 520 },
  ),
  friend(
    'pig',
    { ...waiting, animal: 'pig', hat: 'hairBow', hatColor: dyes.fen, looks: 'left' },
    { x: 140, y: -190, size: 480 },
  ),
];
const duck = node(
  'bather',
  { x: -5, y: -165 },
  ...shadowed(
    picture(
      'duck',
      'duck',
      standingAt(0, 0, 100),
      clicks(vantu_kel_level_115, 'onBtnSound', { grow: 1.15 }),
      painting(
        'jumper',
        { x: 12, y: -16, scale: 0 },
        [outlined(oval(0, 0, 70, 46, coral)), row(3, 17, x => line(white, 6, x, -15, x, 15))],
        appearsAtEnd(),
      ),
    ),
  ),
);

export default level(
  vantu_kel_level_115,
  '将衣服按颜色分类。',
  { ...fields, bathers, duck },
  bathroom({ variant: 1, tone: 'mint', horizon: -80 }),
  ...bathers,
  counter({ y: -120, depth: 330, top: cream, front: sky }),
  mats,
  duck,
  clothes,
  rightMark({ x: -10, y: 50, width: 150, height: 150 }),
);

/**
 * fen3 lies on fen2 and has to go first. Then lan3 is free to join lan1 and lan2, which leaves the
 * middle pile empty for the duck.
 */
export const solve = [restack('fen1', 3), restack('fen3', 3), restack('fen2', 3), restack('lan3', 1)];
