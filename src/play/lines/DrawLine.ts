import { audio, bus, Component, Label, type Node, needs, needsAll, type Prefab, type Sound, type Touch } from '#engine';
import { Body, type Collider, type Contact } from '#physics';
import { DrawLineBody } from './DrawLineBody';
import { PhysicsContact } from './elements/relays';
import { playEffectAt, prepareLineGame } from './lineGame';

/** The line game for a script that holds a `gameBase`: the script assigns the hooks, and its base shows the marks. */
export class DrawLine extends Component {
  drawBody = needs(DrawLineBody);
  /** The bodies whose contacts reach the hooks. */
  lineBreakObjs = needsAll(PhysicsContact);
  /** The bodies that wait for the first line. */
  dynamicObjs = needsAll(Body);
  bombEff?: Prefab;
  bombSound?: Sound;
  lblTime = needs(Label);
  /** The length of the countdown in seconds. */
  resultTime = 5;
  /** The areas in which nothing can be drawn. */
  polyNodes?: Node[];

  private _isGame = true;

  /** False stops the drawing and the countdown. */
  get isGame() {
    return this._isGame;
  }
  set isGame(isGame: boolean) {
    this._isGame = isGame;
    this.drawBody.setCanDraw(isGame);
  }

  onFirstDrawEnd() {}
  onTimeEnd() {}
  onBreakObjBeginContact(_contact: Contact, _own: Collider, _other: Collider) {}
  onBreakObjEndContact(_contact: Contact, _own: Collider, _other: Collider) {}
  onDrawStartCallBack(_touch: Touch) {}

  onLoad() {
    this.drawBody.onDrawStartCallBack = touch => this.onDrawStartCallBack(touch);
    this.drawBody.onFirstDrawEndCallBack = prepareLineGame(this);
  }

  /** The drawing clears its ban areas when it loads, which may be after this component. */
  start() {
    this.drawBody.setBanAreaNodes(this.polyNodes ?? []);
  }

  setDebug(flags: number) {
    this.drawBody.setDebug(flags);
  }

  killCharacter(character: Node) {
    character.active = false;
    this.playBombEff(character);
  }

  playBombEff(at: Node) {
    playEffectAt(this.bombEff, this.node, at);
  }

  playBombSound() {
    audio.effect(this.bombSound);
  }

  restartGame(seconds: number) {
    this.after(seconds, () => bus.emit('onRestartBtn'));
  }
}
