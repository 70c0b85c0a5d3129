/*
 * Lets the player slide a wide room sideways until a friend beyond its left part comes into view.
 * The goods lie in a row of their own in front of the room, and each move copies the room's x to
 * that row so that the two travel as one. Dragging one of the goods is an error; sliding the room
 * far enough wins at once, and the friend then walks out.
 */
import { type Node, needs, node, pic, pics, picture, type Touch } from '#engine';
import { draggable, slider } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { curtains, groundShadow, livingRoom, paint, painting, remark, speakUp, standingAt, WINDOW } from '#scenery';
import { drag } from '#solving';

/** The backdrop's x at which the hider is seen, and the end of its way. */
const UNCOVERED = 200;
/**
 * The room is made wider by this much on both sides, so at the end of the slide its left edge only
 * just reaches the window's.
 */
const FARTHEST = 538.883;

/** Who is hiding? The things in front are decoys: slide the backdrop itself aside. */
export class vantu_kel_level_103 extends ClassicLevel {
  goodsRootNode!: Node;
  bgRootNode!: Node;
  hider = needs(Friend);
  /** What the hider says to every wrong guess. */
  giggle!: Node;
  protected override winTimes = { start: 0.4, before: 0.2, after: 2 };

  override onLoad() {
    const { goodsRootNode: row, bgRootNode: backdrop } = this;
    for (const thing of row.children) {
      const miss = ({ delta }: Touch) => {
        // The goods are children of the row, so the row's x is added to mark the error where the
        // thing is seen, even after a partial slide.
        this.gameError({ x: row.x + thing.x + delta.x, y: thing.y + delta.y });
        if (!this.isWon) speakUp(this.giggle);
      };
      draggable(this, thing, { oneFinger: true, miss });
    }
    // Judged while sliding, not at the lift. The condition stays true for every further move,
    // hence `winOnce`.
    const move = () => {
      row.x = backdrop.x;
      if (row.x >= UNCOVERED) this.winOnce(() => this.after(this.winTimes.before, () => this.stepOut()));
    };
    slider(this, backdrop, { axis: 'x', range: [0, FARTHEST], edge: 'drop', oneFinger: true, always: true, move });
  }

  /** To the same place on the stage, however far the backdrop was slid. */
  private stepOut() {
    // The hider is a child of the backdrop, so the slide is subtracted: at 200 it walks to -420,
    // which is -220 on the stage.
    this.hider.feel('blush').walkTo({ x: -220 - this.bgRootNode.x }, () => this.hider.turn('right'));
  }
}

const icons = pics('teddy-bear', 'guitar', 'basket', 'wrapped-gift', 'books', 'trophy', 'bucket');
/**
 * Seven spots from x -282 to 282, the odd ones in a row further back.
 */
const spots = icons.map((_, i) => ({ x: i * 94 - 282, y: i % 2 ? -335 : -470 }));
const goods = node('goods', {}, ...spots.map(({ x, y }, i) => picture(`${i}`, icons[i]!, standingAt(x, y, 150))));
/**
 * These belong to the backdrop, not to the goods, and stay under them only because both have the
 * same x.
 */
const shadows = spots.map(({ x, y }) => groundShadow(x, y, 130));
const hippo = { animal: 'hippo', wears: 'braces', holds: pic('potted-plant') } as const;
const mouse = {
  animal: 'mouse',
  wears: 'detective',
  holds: pic('magnifying-glass-tilted-right'),
  feels: 'think',
  reacts: true,
} as const;
const hider = friend('hider', hippo, { x: -555, y: -230, size: 600 });
const seeker = friend('seeker', mouse, { x: 10, y: -150, size: 470 });
const print = [paint.oval(0, 0, 70, 34, '#7A523699'), paint.row(3, 15, y => paint.oval(-46, y, 20, 12, '#7A523699'))];
const trail = painting(
  'trail',
  { x: -290, y: -150 },
  paint.row(5, 95, (x, i) => paint.at(x, i % 2 ? 24 : -24, print)),
);
const backdrop = livingRoom({ width: WINDOW.width + 2 * FARTHEST, horizon: -70 }, trail, seeker, hider, ...shadows);

const giggle = remark('giggle', '嘻嘻！', { x: -248, y: 110, width: 190, height: 96 }, 'left');
const fields = { goodsRootNode: goods, bgRootNode: backdrop, hider, giggle };
export default level(
  vantu_kel_level_103,
  '谁躲在后面？',
  fields,
  backdrop,
  goods,
  curtains(),
  giggle,
  rightMark({ x: 60, y: 330 }),
);

export const solve = [drag('backdrop', { by: [220, 0] })];
export const wrong = [drag('3', { by: [0, 120] })];
