import { audio, type Node, type Picture, type Point, type Sound, Sprite, type Touch } from '#engine';
import type { LevelScript } from '../level/levelScript';
import { showLost, showRight } from '../level/marks';
import { edgesAlong, lengthOf } from '../polygons/polyline';
import { DrawLineBody } from './DrawLineBody';
import { withLineGame } from './withLineGame';

/** A level in which the first line sets the scene going and starts a countdown. The script decides it in the hooks. */
export class DrawPhysicsLineGame extends withLineGame(DrawLineBody) implements LevelScript {
  wrongNode!: Node;
  rightNode!: Node;
  clickSound?: Sound;
  wrongSound?: Sound;
  rightSound?: Sound;
  /** Further pictures for the wrong mark. */
  wrongFrames?: Picture[];
  isWon = false;

  /** Scripts may clear `isGame` before they give their verdict, so that flag can't tell whether one was given. */
  private hasVerdict = false;
  private setGoing = () => {};

  protected get lineDrawing(): DrawLineBody {
    return this;
  }

  override onLoad() {
    super.onLoad();
    this.setBanAreaNodes(this.polyNodes ?? []);
    this.setGoing = this.prepareGame();
  }

  takesMoves() {
    return this.isGame;
  }

  /** The corners of each line. Mere dots don't count: they show nothing, so words about them would puzzle. */
  protected get strokes(): Point[][] {
    return this.lines
      .map(({ node }, i) => this.lineLocalPoints[i]!.map(corner => node.toSpaceOf(this.node, corner)))
      .filter(corners => corners.length > 1);
  }

  /** Whether the player has only tapped so far, or drawn nothing as long as this. */
  protected hasOnlyStubs(length: number) {
    return this.strokes.every(corners => lengthOf(edgesAlong(corners)) < length);
  }

  override onDrawStartCallBack(_touch: Touch) {
    audio.effect(this.clickSound);
  }

  override onFirstDrawEndCallBack(_touch: Touch) {
    this.setGoing();
  }

  /** Wins at once; the mark shows after the delay. */
  gameRight(delay = 0) {
    if (this.decide()) showRight(this, this.rightNode, this.rightSound, { start: delay, before: 0.2, after: 1.7 });
  }

  /** Loses. The mark stays until the player restarts; `frame` picks one of `wrongFrames` for it. */
  showWrong(frame?: number) {
    if (!this.decide()) return;
    const picture = frame === undefined ? undefined : this.wrongFrames?.[frame];
    if (picture) this.wrongNode.get(Sprite)!.picture = picture;
    showLost(this.wrongNode, this.wrongSound, this.advice);
  }

  /** Ends the attempt; false when it already has its verdict. */
  private decide() {
    if (this.hasVerdict) return false;
    this.hasVerdict = true;
    this.isGame = false;
    return true;
  }
}

// ---- fixed names; the game itself never uses them

export class vantu_kel_level_drawline_template extends DrawPhysicsLineGame {}
