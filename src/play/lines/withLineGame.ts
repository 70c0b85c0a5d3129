import { audio, type Class, type Component, Label, type Node, needs, needsAll, type Prefab, type Sound } from '#engine';
import { Body, type Collider, type Contact } from '#physics';
import { countDown } from './countdown';
import type { DrawLineBody } from './DrawLineBody';
import { PhysicsContact } from './elements/relays';
import { playEffectAt } from './playEffectAt';

/**
 * Adds the course of a line game to a class: the first line sets the scene going and starts a countdown. This is all
 * that `DrawPhysicsLineGame` and `DrawLine` share.
 */
export function withLineGame<B extends Class<Component>>(Base: B) {
  abstract class WithLineGame extends Base {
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

    protected abstract get lineDrawing(): DrawLineBody;

    /** False stops the drawing and the countdown. */
    get isGame() {
      return this._isGame;
    }
    set isGame(isGame: boolean) {
      this._isGame = isGame;
      this.lineDrawing.setCanDraw(isGame);
    }

    onFirstDrawEnd() {}
    onBreakObjBeginContact(_contact: Contact, _own: Collider, _other: Collider) {}
    onBreakObjEndContact(_contact: Contact, _own: Collider, _other: Collider) {}
    /** The countdown has run out and the level is still undecided. */
    onTimeEnd() {}

    playBombEff(at: Node) {
      playEffectAt(this.bombEff, this.node, at);
    }

    playBombSound() {
      audio.effect(this.bombSound);
    }

    /**
     * Holds the waiting bodies still and routes the contacts to the hooks. Returns the function that sets the scene
     * going; only its first call counts.
     */
    protected prepareGame(): () => void {
      for (const relay of this.lineBreakObjs) {
        relay.onBeginContact = (...notice) => this.onBreakObjBeginContact(...notice);
        relay.onEndContact = (...notice) => this.onBreakObjEndContact(...notice);
      }
      const waiting = this.dynamicObjs.map(
        body => ({ body, kind: body.kind === 'static' ? 'dynamic' : body.kind }) as const,
      );
      for (const { body } of waiting) body.kind = 'static';
      this.lblTime.text = Math.ceil(this.resultTime);

      let hasBegun = false;
      return () => {
        if (hasBegun) return;
        hasBegun = true;
        this.onFirstDrawEnd();
        for (const { body, kind } of waiting) body.kind = kind;
        countDown(this, this.lblTime, {
          seconds: this.resultTime,
          when: () => this.isGame,
          end: () => this.onTimeEnd(),
        });
      };
    }
  }
  return WithLineGame;
}
