import { instantiate, type Node, type Point, point, type Sound, tween } from '#engine';
import { type LevelScript, tellWin } from '../level/levelScript';
import { showLost, showRight } from '../level/marks';
import { COUNTING_SECONDS, Pizza } from './Pizza';
import { SplitPicture } from './SplitPicture';

export const CUTS = 2;
/** In px a second, away from each cut. */
const PUSH = 30;
const DRIFT_SECONDS = 0.992;
/** From the verdict until the labels have counted up; the marks wait for that. */
export const UNTIL_COUNTED = COUNTING_SECONDS - DRIFT_SECONDS;

/** Cut a picture into equal parts with two swipes. */
export class SplitGame extends SplitPicture implements LevelScript {
  imgRight!: Node;
  imgWrong!: Node;
  rightSound!: Sound;
  wrongSound!: Sound;
  /** The lowest and the highest share that passes. */
  winRange = [0.2, 0.3];
  /** Whether the cuts are fair; the shares are still being counted. */
  isWin = false;
  isWon = false;

  protected get pieces() {
    return this.splitTexList.map(piece => piece.node.get(Pizza)!);
  }

  override start() {
    const whole = instantiate(this.splitSpritePrefabs);
    const texture = whole.get(Pizza)!;
    texture.setAllArea(texture.getArea());
    whole.zIndex = -1;
    this.node.addChild(whole);
  }

  takesMoves() {
    return this.canSplit;
  }

  protected override onSplitCallBack(lineNum: number) {
    if (lineNum < CUTS) return;
    this.canSplit = false;
    this.showCount();
  }

  protected isFair({ percent }: Pizza) {
    return percent >= this.winRange[0]! && percent <= this.winRange[1]!;
  }

  protected gameRight() {
    showRight(this, this.imgRight, this.rightSound, { start: UNTIL_COUNTED, before: 0.2, after: 1.5 });
  }

  protected gameWrong() {
    this.after(UNTIL_COUNTED, () => showLost(this.imgWrong, this.wrongSound));
  }

  private showCount() {
    for (const piece of this.pieces) {
      piece.init();
      piece.showText();
      tween(piece.node).by(DRIFT_SECONDS, point.times(this.pushOn(piece.massCenter), DRIFT_SECONDS));
    }
    this.isWin = this.pieces.every(piece => this.isFair(piece));
    if (this.isWin) tellWin(this);
    this.after(DRIFT_SECONDS, () => (this.isWin ? this.gameRight() : this.gameWrong()));
  }

  private pushOn(centre: Point) {
    const pushes = this.touchList.map(([start, end]) => {
      const way = point.unit(point.sub(end, start));
      const side = Math.sign(this.ab_cross_ac(start, end, centre));
      return point.times(point.turned(way, 90), side * PUSH);
    });
    return pushes.reduce(point.add);
  }
}
