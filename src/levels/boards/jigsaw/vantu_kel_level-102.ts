/*
 * Builds a jigsaw of a monster at dinner and fades in a room behind it at the win. The artwork
 * holds the meal's timing, and jigsaw cuts it into pieces. The room's node goes both into the
 * fields, where the class finds it, and into the scene.
 */
import { appears, artwork, travels, vanishes } from '#artwork';
import { type Node, node, picture, pop, tween } from '#engine';
import { level, type WinTimes } from '#level';
import { breathing, kitchen, patterned, square } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

/** The monster roars for its dinner until its table is whole; then it eats up, and its kitchen appears around it. */
export class vantu_kel_level_102 extends JigsawLevel {
  bgNode!: Node;
  protected override winTimes: WinTimes = { start: 0.5, before: 0.2, after: 1 };

  /**
   * The room starts to fade in before the shared finish brings the picture to life and reports the
   * win.
   */
  override onPuzzleFinishCallBack() {
    tween(this.bgNode).to(0.6, { opacity: 255 }, pop);
    super.onPuzzleFinishCallBack();
  }
}

/**
 * The last bite starts at 0.8 and lands at 0.8 + 0.35 = 1.15 seconds, just when the roar gives way
 * to the grin. If this changes, those two times must follow.
 */
const BITE_SECONDS = 0.35;
/** Flies from its place on the table into the open mouth. */
const eaten = (x: number, y: number, delay: number) => [
  travels(-x, -y, BITE_SECONDS, delay),
  vanishes(delay + BITE_SECONDS),
];
/**
 * Each dish flies to (0, 0), close to the mouth at y = 20 - 22 = -2. The broccoli goes first, then
 * the pudding and the noodles.
 */
const dinner = artwork(
  'monster at dinner',
  600,
  600,
  picture('wall', 'monster-wall'),
  node(
    'monster',
    { y: 20 },
    breathing(0.6),
    picture('body', 'hungry-monster'),
    picture('roar', 'monster-roar', { y: -22 }, vanishes(1.15)),
    picture('grin', 'monster-grin', { y: -22 }, appears(1.15)),
  ),
  picture('table', 'laid-table', { y: -210 }),
  picture('noodles', 'spaghetti', square(0, -195, 200), ...eaten(0, -195, 0.8)),
  picture('broccoli', 'broccoli', square(-205, -195, 125), ...eaten(-205, -195, 0)),
  picture('pudding', 'custard', square(205, -200, 130), ...eaten(205, -200, 0.4)),
);
const { fields, nodes, moves } = jigsaw(dinner, {
  rows: [4, 4],
  dealt: [
    [6, 3, 4, 1],
    [2, 7, 0, 5],
  ],
});
/**
 * It starts invisible and stands between the patterned ground and the pieces, so that it covers
 * the one but not the other.
 */
const bgNode = node('dining room', { opacity: 0 }, kitchen({ variant: 4, tone: 'mint' }));

export default level(
  vantu_kel_level_102,
  '小怪兽开饭啦！',
  { ...fields, bgNode },
  patterned({ variant: 1, tone: 'blue' }),
  bgNode,
  ...nodes,
);

export const solve = moves();
