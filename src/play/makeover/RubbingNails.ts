import { Component, type Node, needs, Particles, Skeleton, tween } from '#engine';
import { listen } from '../gestures/listening';
import { BARE_NAIL, levelAbove, NAIL_COLORS } from './contract';
import { blinkTwice } from './fades';

/** The holding time that fills the step bar. */
export const FILING_SECONDS = 5;

/** A nail file that works while a button is held; the step ends with its animation. It is the level's grandchild. */
export abstract class Filing extends Component {
  abrasivesArmature = needs(Skeleton);
  /** The dust, which follows the armature's bone "lizi". */
  liziNode!: Node;
  /** The prompt to press and hold. */
  repressTextNode!: Node;
  /** The file's still picture, shown until it is used. */
  abrasivesNode!: Node;
  touchNode!: Node;
  colorArr = [...NAIL_COLORS, BARE_NAIL];
  /** Seconds held in all. */
  time = 0;
  isAnim = false;

  protected get armatures(): Skeleton[] {
    return [this.abrasivesArmature];
  }

  private get level() {
    return levelAbove(this.node.parent!);
  }

  override start() {
    listen(this, this.touchNode, { start: () => this.open(), lift: () => this.close() });
    this.abrasivesArmature.onEnd = () => this.overCB();
  }

  initView(colorIndex: number) {
    const { abrasivesNode, repressTextNode, touchNode } = this;
    tween(repressTextNode).forever(steps => blinkTwice(steps).wait(2));
    const dust = this.liziNode.get(Particles)!;
    dust.startColor = dust.endColor = this.colorArr[colorIndex]!;
    abrasivesNode.active = true;
    tween(abrasivesNode)
      .to(0.3, { opacity: 255 })
      .call(() => void (repressTextNode.active = touchNode.active = true));
  }

  open() {
    this.level.colorNails.active = this.abrasivesNode.active = false;
    for (const armature of this.armatures) armature.node.active = true;
    this.run(true);
  }

  close() {
    this.run(false);
  }

  overCB() {
    this.abrasivesArmature.node.active = this.repressTextNode.active = this.touchNode.active = false;
    this.run(false);
    this.level.overCB();
  }

  override update(seconds: number) {
    const { abrasivesArmature: file, liziNode } = this;
    if (file.node.active) liziNode.position = file.part('lizi')!.toSpaceOf(liziNode.parent!);
    if (!this.isAnim) return;
    this.time += seconds;
    this.level.rubbingNailsProgress(this.time / FILING_SECONDS);
  }

  private run(on: boolean) {
    this.isAnim = this.liziNode.active = on;
    for (const armature of this.armatures) armature.speed = on ? 1 : 0;
  }
}

/** Files bare nails, and leaves when it is done. */
export class RubbingNails0 extends Filing {
  override overCB() {
    this.node.active = false;
    super.overCB();
  }
}

/** Files coloured nails, which have an armature of their own and stay. */
export class RubbingNails extends Filing {
  nailsArmature = needs(Skeleton);

  protected override get armatures() {
    return [this.abrasivesArmature, this.nailsArmature];
  }

  override initView(colorIndex: number) {
    super.initView(colorIndex);
    this.nailsArmature.node.color = this.colorArr[colorIndex]!;
  }
}
