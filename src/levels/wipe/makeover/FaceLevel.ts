import { type Node, needs, tween } from '#engine';
import { blinkTwice, fadeIn, MakeoverLevel } from '#makeover';
import { LogUtils } from '../../../frame/log/LogUtils';
import { Portrait } from './Portrait';

export const TOOL_FADE = 0.3;

/** Face care: each finished tool flies off while the next one is already coming in. */
export abstract class FaceLevel extends MakeoverLevel {
  customer = needs(Portrait);
  /** Shown at the finish. */
  starNode!: Node;
  /** The bar's step of wipe step 0: 1 after a stage with a tool of its own. */
  protected firstBarStep = 0;
  protected emptiesBarAtEnd = false;
  /** True once the stage before the wiping has ended. */
  protected isAcneSuc = false;

  protected finishStep(step: number) {
    const next = this.daubs[step + 1];
    LogUtils.log('步骤', this.gameStep);
    this.customer.feel('standard');
    this.flyOff(this.items[step]!)
      .hide()
      .call(() => {
        this.makeUpProgress.checkOff(this.firstBarStep + step);
        if (next || this.emptiesBarAtEnd) this.makeUpProgress.updateProgress(0);
      });
    if (!next) return this.allWiped();
    next.node.active = true;
    this.bringTool(step + 1);
  }

  protected bringTool(step: number) {
    return fadeIn(this.items[step]!, TOOL_FADE);
  }

  /** Sends the tool of the first stage off and begins the wiping; further calls do nothing. */
  protected endFirstStage(tool: Node) {
    if (this.isAcneSuc) return;
    this.isAcneSuc = true;
    this.flyOff(tool).call(() => {
      this.makeUpProgress.checkOff(0);
      this.bringTool(0).call(() => this.makeUpProgress.updateProgress(0));
    });
  }

  protected allWiped() {
    this.finish(1);
  }

  protected finish(delay: number) {
    this.gameRight(delay);
    this.starNode.active = true;
    this.playStarSound();
    this.customer.feel('amazed');
  }
}

/** Face care with a dashed outline for each step, and one eye that stays shut for a while. */
export class OutlinedFaceLevel extends FaceLevel {
  /** Its child i outlines wipe step i. */
  shadowRoot!: Node;
  /** The shut eye, and the open one that takes its place. */
  daub1_bg!: Node;
  rightEye!: Node;
  /** Stands in for layer 3 until step 0 is done. */
  daub3_tempNode?: Node | null;
  /** The eye opens after this step. */
  eyeStep = 1;

  xuxianTip() {
    for (const outline of this.shadowRoot.children) if (outline.active) blinkTwice(tween(outline));
  }

  protected override wiped(progress: number) {
    LogUtils.low('dp11====', progress);
  }

  protected override finishStep(step: number) {
    this.shadowRoot.child(step)!.active = false;
    if (step === 0 && this.daub3_tempNode) {
      this.daub3_tempNode.active = false;
      this.daubs[3]!.node.active = true;
    }
    if (step === this.eyeStep) {
      this.daubs[step]!.node.active = this.daub1_bg.active = false;
      this.rightEye.active = true;
    }
    super.finishStep(step);
  }

  protected override bringTool(step: number) {
    this.shadowRoot.child(step)!.active = true;
    this.xuxianTip();
    return super.bringTool(step);
  }
}
