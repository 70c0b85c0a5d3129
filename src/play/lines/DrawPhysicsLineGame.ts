import {
  audio,
  Label,
  type Node,
  needs,
  needsAll,
  type Picture,
  type Prefab,
  type Sound,
  Sprite,
  type Touch,
} from '#engine';
import { Body, type Collider, type Contact } from '#physics';
import { showLost, showRight } from '../level/marks';
import { DrawLineBody } from './DrawLineBody';
import { PhysicsContact } from './elements/relays';
import { playEffectAt, prepareLineGame } from './lineGame';

/** A level in which the first line sets the scene going and starts a countdown. The script decides it in the hooks. */
export class DrawPhysicsLineGame extends DrawLineBody {
  /** The bodies whose contacts reach the hooks. */
  lineBreakObjs = needsAll(PhysicsContact);
  /** The bodies that wait for the first line. */
  dynamicObjs = needsAll(Body);
  bombEff?: Prefab;
  wrongNode!: Node;
  rightNode!: Node;
  clickSound?: Sound;
  wrongSound?: Sound;
  rightSound?: Sound;
  bombSound?: Sound;
  lblTime = needs(Label);
  /** The length of the countdown in seconds. */
  resultTime = 5;
  /** Further pictures for the wrong mark. */
  wrongFrames?: Picture[];
  /** The areas in which nothing can be drawn. */
  polyNodes?: Node[];

  private _isGame = true;
  /** Scripts may clear `isGame` before they give their verdict, so that flag can't tell whether one was given. */
  private hasVerdict = false;
  private setGoing = () => {};

  get isGame() {
    return this._isGame;
  }
  set isGame(isGame: boolean) {
    this._isGame = isGame;
    this.setCanDraw(isGame);
  }

  onFirstDrawEnd() {}
  onBreakObjBeginContact(_contact: Contact, _own: Collider, _other: Collider) {}
  onBreakObjEndContact(_contact: Contact, _own: Collider, _other: Collider) {}
  /** The countdown has run out and the level is still undecided. */
  onTimeEnd() {}

  override onLoad() {
    super.onLoad();
    this.setBanAreaNodes(this.polyNodes ?? []);
    this.setGoing = prepareLineGame(this);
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
    showLost(this.wrongNode, this.wrongSound);
  }

  playBombEff(at: Node) {
    playEffectAt(this.bombEff, this.node, at);
  }

  playBombSound() {
    audio.effect(this.bombSound);
  }

  /** Ends the attempt; false when it already has its verdict. */
  private decide() {
    if (this.hasVerdict) return false;
    this.hasVerdict = true;
    this.isGame = false;
    return true;
  }
}

/** The starting point of a new line level. */
export class vantu_kel_level_drawline_template extends DrawPhysicsLineGame {}
