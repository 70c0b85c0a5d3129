/*
 * Lets the player search a crate of tomatoes for the one apple. A tap on the crate brings a wrong
 * mark, while the apple's ring calls `clickBtn`, which unmasks the apple and passes on to `onBtn`
 * for the win. `finshArr` and `finshNum` record what has been found.
 */
import type { Node } from '#engine';
import { clicks, onTap } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import { groundShadow, shop } from '#scenery';
import { tap } from '#solving';
import { appleRing, crate, insult, unmask } from './tomatoCrate';

const FOUND = 2;
const SPOTS_TO_FIND = 1;

/** One apple hides among forty tomatoes. */
export class vantu_kel_level714 extends NumberedLevel {
  pic!: Node;
  /**
   * Holds 0 for a spot until it is found; the '0' that the ring sends is an index into it.
   */
  private finshArr = [0];
  private finshNum = 0;
  private isFinsh = false;

  override onLoad() {
    this.setUpTouch(this.pic);
  }

  setUpTouch(node: Node) {
    onTap(
      this,
      node,
      touch => {
        this.clickMusic();
        // `insult` gets the point in the crate's own space, the mark below gets it in the level's.
        // Without an insult the mark carries no words.
        const why = insult(this.pic, this.pic.fromWorld(touch.point)) ? '我可是番茄！' : undefined;
        this.playWrongAction(this.node, this.node.fromWorld(touch.point), { why });
      },
      { on: 'lift' },
    );
  }

  clickBtn({ node: ring }: { node: Node }, data: string) {
    const spot = Number.parseInt(data, 10);
    this.clickMusic();
    // A spot counts once, so a second tap cannot raise `finshNum`.
    if (this.finshArr[spot] || this.isEnd) return;
    this.finshArr[spot] = 1;
    unmask(this.pic.find('apple')!, ring);
    this.isFinsh = ++this.finshNum >= SPOTS_TO_FIND;
    if (this.isFinsh) this.onBtn({ node: this.pic }, FOUND);
  }

  onBtn({ node }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== FOUND || !this.isFinsh) return this.playWrongAction(node);
    this.decideWin();
    this.playRightAction(node, { x: 138, y: -205 }, 1.5);
  }
}

const grocer = friend(
  'grocer',
  { animal: 'hedgehog', wears: 'gardener', feels: 'think', shadow: false, reacts: true },
  { x: -170, y: -40, size: 400 },
);

export default level(
  vantu_kel_level714,
  '番茄堆里混进了一个苹果。',
  { pic: crate },
  shop({ variant: 12, horizon: -60 }),
  grocer,
  groundShadow(0, -478, 760),
  crate,
  appleRing(clicks(vantu_kel_level714, 'clickBtn', { text: '0' })),
);

export const solve = [tap('apple')];
export const wrong = [tap([-200, -100])];
