import { audio, type Node, type Point, picture, pop, tween } from '#engine';
import { distanceBetween, draggable, onTap, throb } from '#gestures';
import { ClassicLevel, type WrongForm } from '#level';
import { Friend } from '#puppet';
import { FINGERTIP, speakUp } from '#scenery';
import { ActionUtils } from '../../../frame/ActionUtils';

/** From this distance on the pillow is out of the way. */
const UNCOVERED = 100;
const PILLOW_MOVED = 2;
export const ON_SHOW = { x: -26.976, y: 122.265, scale: 1, angle: 0 };

/** Somebody hides evidence under a pillow: move the pillow, then tap the evidence. */
export abstract class PillowSecret extends ClassicLevel {
  /** The evidence. */
  licenseNode!: Node;
  pillowNode!: Node;
  /** Tapping this is a wrong move. */
  mapNode!: Node;
  fingerNode!: Node;
  /** The culprit, a `Friend`. */
  boyNode!: Node;
  /** What the culprit says while the search goes wrong. */
  bluff?: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2 };
  protected override wrongForm: WrongForm = { form: 'locked' };
  private isGuide = false;

  /** Who is looking for the evidence. */
  protected abstract get seeker(): Friend;
  /** The evidence is on show; this ends in `winTrembling`. */
  protected abstract confront(culprit: Friend): void;

  override takesMoves() {
    return this.gameState !== 1;
  }

  override onLoad() {
    const move = () => void (this.gameState = PILLOW_MOVED);
    const start = () => void this.boyNode.get(Friend)!.feel('afraid', 1);
    draggable(this, this.pillowNode, { home: false, oneFinger: true, start, move });
    onTap(this, this.licenseNode, () => this.showEvidence(), { when: () => this.gameState === PILLOW_MOVED });
    onTap(this, this.mapNode, touch => {
      this.wrongTouch(touch);
      this.seeker.refuse('think');
      this.boyNode.get(Friend)!.feel('happy', 1.5);
      if (this.bluff) speakUp(this.bluff);
    });
  }

  override update() {
    if (this.isGuide || !this.takesMoves() || distanceBetween(this.pillowNode, this.licenseNode) < UNCOVERED) return;
    this.isGuide = true;
    this.fingerNode.active = true;
    throb(this.fingerNode, 0.9, 0.2);
    this.boyNode.get(Friend)!.feel('afraid');
    // a faded pillow would still catch the tap that is meant for the evidence
    tween(this.pillowNode)
      .to(0.3, { opacity: 0 })
      .hide()
      .call(() => audio.effect(this.clickSound));
  }

  protected showEvidence() {
    this.decideWin();
    audio.effect(this.clickSound);
    this.fingerNode.stopTweens();
    this.fingerNode.active = false;
    this.licenseNode.index = Number.POSITIVE_INFINITY;
    tween(this.licenseNode)
      .to(0.5, ON_SHOW, pop)
      .call(() => this.confront(this.boyNode.get(Friend)!));
  }

  protected winTrembling(alongside = () => {}) {
    this.gameRight(() => {
      ActionUtils.shackAction(0.1, 3)(tween(this.boyNode));
      alongside();
    });
  }
}

/** The hidden hand whose fingertip is at a point. */
export const pointingAt = (tip: Point) =>
  picture('finger', 'hand', { ...tip, width: 100, height: 113, ...FINGERTIP, active: false });
