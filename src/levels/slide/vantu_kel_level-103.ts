/*
 * Hides a hippopotamus in a wide backdrop behind a row of seven things, and wins once the backdrop
 * has been slid far enough to the right. The row is a sibling of the backdrop, so the slider's
 * move handler has to carry it along. Dragging one of the things counts as a mistake.
 */
import { type Node, node, picture, type Touch } from '#engine';
import { draggable, slider } from '#gestures';
import { ClassicLevel, level } from '#level';
import { curtains, livingRoom, square, WINDOW } from '#scenery';
import { drag } from '#solving';

/** The backdrop's x at which the hider is seen, and the end of its way. */
const UNCOVERED = 200;
const FARTHEST = 538.883;

/** Who is hiding? The things in front are decoys: slide the backdrop itself aside. */
export class vantu_kel_level_103 extends ClassicLevel {
  goodsRootNode!: Node;
  bgRootNode!: Node;
  protected winTimes = { start: 0.4, before: 0.2, after: 2 };

  onLoad() {
    const { goodsRootNode: row, bgRootNode: backdrop } = this;
    for (const thing of row.children) {
      // The row shifts sideways, so its x is added to place the mistake in the level.
      const miss = ({ delta }: Touch) => this.gameError({ x: row.x + thing.x + delta.x, y: thing.y + delta.y });
      draggable(this, thing, { oneFinger: true, hearsCancel: false, miss });
    }
    const move = () => {
      row.x = backdrop.x;
      if (row.x >= UNCOVERED) this.winOnce();
    };
    slider(this, backdrop, { axis: 'x', range: [0, FARTHEST], edge: 'drop', oneFinger: true, always: true, move });
  }
}

const things = ['potted-plant', 'teddy-bear', 'basket', 'wrapped-gift', 'guitar', 'trophy', 'books'];
const goods = node('goods', {}, ...things.map((icon, i) => picture(`${i}`, icon, square(i * 103 - 309, -345, 104))));
const hider = picture('hider', 'hippopotamus', square(-480, -110, 220));
/**
 * Wider by FARTHEST on both sides, so the left edge still reaches the window's at the end of the
 * way.
 */
const backdrop = livingRoom({ width: WINDOW.width + 2 * FARTHEST }, hider);

export default level(
  vantu_kel_level_103,
  '谁躲在后面？',
  { goodsRootNode: goods, bgRootNode: backdrop },
  backdrop,
  goods,
  curtains(),
);

/**
 * 220 px passes the needed 200 and brings the hider from x -480 to -260.
 */
export const solve = [drag('backdrop', { by: [220, 0] })];
export const wrong = [drag('3', { by: [0, 120] })];
