import { type Node, node, type Point, picture, pop, type Touch, tween } from '#engine';
import { ClassicLevel, level, STAGE } from '#level';
import { curtains, livingRoom, square } from '#scenery';
import { drag } from '#solving';

/** Who is hiding? The things in front are decoys: slide the backdrop itself aside. */
export class vantu_kel_level_103 extends ClassicLevel {
  goodsRootNode!: Node;
  bgRootNode!: Node;
  protected winTimes = { start: 0.4, before: 0.2, after: 2 };

  onLoad() {
    for (const thing of this.goodsRootNode.children) {
      const home = thing.position;
      this.oneFinger(thing, {
        move: touch => thing.moveBy(touch.delta),
        end: touch => this.putBack(thing, home, touch),
      });
    }
    this.oneFinger(this.bgRootNode, { move: touch => this.slide(touch.delta.x) });
  }

  update() {
    if (this.goodsRootNode.x >= 200) this.winOnce();
  }

  private putBack(thing: Node, home: Point, touch: Touch) {
    if (this.gameState === 1) return;
    this.gameError({ x: this.goodsRootNode.x + thing.x + touch.delta.x, y: thing.y + touch.delta.y });
    tween(thing).to(0.3, home, pop);
  }

  /** The backdrop and the row move together, and only between their two ends. */
  private slide(dx: number) {
    const x = this.bgRootNode.x + dx;
    if (x < 0 || x > 538.883) return;
    this.bgRootNode.x = this.goodsRootNode.x = x;
  }
}

const things = ['potted-plant', 'teddy-bear', 'basket', 'wrapped-gift', 'guitar', 'trophy', 'books'];
const goods = node('goods', {}, ...things.map((icon, i) => picture(`${i}`, icon, square(i * 103 - 309, -345, 104))));
const hider = picture('hider', 'hippopotamus', square(-480, -110, 220));
const backdrop = livingRoom({ width: STAGE.width + 1100 }, hider);

export default level(
  vantu_kel_level_103,
  '谁躲在后面？',
  { goodsRootNode: goods, bgRootNode: backdrop },
  backdrop,
  goods,
  curtains(),
);

export const solve = [drag('backdrop', { by: [220, 0] })];
export const wrong = [drag('3', { by: [0, 120] })];
