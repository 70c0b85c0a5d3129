/*
 * Leads a manicure through wiping, filing and colouring, with a decoration in two of the three
 * levels, and ends on a result view. Control passes from callback to callback: finishStep ends a
 * wiping step, overCB follows the filing, and setColorIndex and setDecorateIndex take the player's
 * choices. The chosen indices are kept in fields until showResult hands them to the result view.
 * The levels differ in order: 280 and 281 file before they paint, 283 paints first.
 */
import { ClipPlayer, type Node, needs, tween } from '#engine';
import {
  DecorateSelect,
  Filing,
  FLIGHT_SECONDS,
  fadeIn,
  MakeoverLevel,
  NAIL_COLORS,
  PICKS,
  ResultRole,
} from '#makeover';
import { Friend } from '#puppet';
import { LogUtils } from '../../../frame/log/LogUtils';

/** The filing stage's colour index of a bare nail. */
const BARE = 4;
/** The bar's last step in the levels that end with a decoration. */
const DECORATING = 3;

/** A manicure: clean, file and paint the claws, perhaps decorate them, and show them off. */
export abstract class NailLevel extends MakeoverLevel {
  customer = needs(Friend);
  rubbingNailsRoot = needs<Filing>(Filing);
  /** The claws as they are until the filing starts. */
  colorNails!: Node;
  colorSelectRoot = needs(DecorateSelect);
  /** Its child i shows decoration i on the claws. */
  describeIcon?: Node | null;
  gameNode!: Node;
  resultNode = needs(ResultRole);
  override thresholds = [0.9, 0.9];
  /**
   * Stays -1 until a colour is chosen; decorateIndex does the same, and 280 passes that -1 on to
   * the result view.
   */
  colorIndex = -1;
  decorateIndex = -1;
  colorArr = NAIL_COLORS;

  /**
   * Adds the filing tool, which is not among the items that wipe layers.
   */
  protected override get tools() {
    return [...this.items, this.rubbingNailsRoot.abrasivesNode];
  }

  rubbingNailsProgress(share: number) {
    this.makeUpProgress.updateProgress(share);
    this.customer.feel('sweat', 0.2);
  }

  setColorIndex(option: number) {
    this.colorIndex = option;
    // In 283 this is what brings layer 1 in. In 280 finishStep has already done so after the
    // cleaning.
    this.daubs[1]!.node.active = true;
    this.customer.feel('standard').feel('amazed', 1);
  }

  suc() {
    this.gameRight(2.5);
  }

  /**
   * Needs describeIcon to be set, although the field is optional. The picker takes 0.3 seconds to
   * fade and 0.5 to wait, then showResult takes 0.3 to fade and 0.5 to wait, so the star sound
   * comes 1.6 seconds after the choice.
   */
  protected decorate(option: number, picker: DecorateSelect, nailType: number, decorationType: number) {
    this.decideWin();
    this.decorateIndex = option;
    this.makeUpProgress.checkOff(DECORATING);
    this.makeUpProgress.updateProgress(1, true);
    this.describeIcon!.child(option)!.active = true;
    this.customer.feel('love');
    tween(picker.node)
      .to(0.3, { opacity: 0 })
      .wait(0.5)
      .call(() => this.showResult(0.3, nailType, decorationType));
  }

  /**
   * The result view is filled only after the game has faded out. Without a decoration,
   * decorationType is left undefined.
   */
  protected showResult(fadeSeconds: number, nailType: number, decorationType?: number) {
    tween(this.gameNode)
      .to(fadeSeconds, { opacity: 0 })
      .call(() => this.resultNode.initView(nailType, this.colorIndex, decorationType, this.decorateIndex))
      .wait(0.5)
      .call(() => this.playStarSound());
  }
}

/** Cleaning, filing, then colour. */
export class vantu_kel_level_280 extends NailLevel {
  /** The colour under the bare claws of layer 1. */
  daub1_bg!: Node;

  protected finishStep(step: number) {
    this.daubs[step]!.node.active = false;
    // Shows the bare claws of layer 1 as soon as the cleaned layer goes, while the tool is still
    // flying off.
    if (step === 0) this.daubs[1]!.node.active = true;
    this.flyOff(this.items[step]!)
      .hide()
      .call(() => (step === 0 ? this.cleaned() : this.painted()));
  }

  overCB() {
    this.rubbingNailsRoot.node.active = this.colorNails.active = false;
    this.makeUpProgress.updateProgress(1);
    // The full bar stays for 0.3 seconds before the step is ticked off and the colours appear.
    this.after(0.3, () => {
      this.tickOff(1);
      this.colorSelectRoot.initView(PICKS.color, this.levelID, false);
    });
  }

  override setColorIndex(option: number) {
    super.setColorIndex(option);
    const brush = this.items[this.gameStep]!;
    this.daub1_bg.active = true;
    // The layer below and the brush's first child get the same colour, so wiping layer 1 uncovers
    // what the brush seems to paint.
    this.daub1_bg.color = brush.child(0)!.color = this.colorArr[option]!;
    fadeIn(brush, 0.5);
  }

  protected painted() {
    this.decideWin();
    this.makeUpProgress.checkOff(2);
    this.showResult(0.5, 1);
  }

  private cleaned() {
    this.tickOff(0);
    this.rubbingNailsRoot.initView(BARE);
  }
}

/** The same, with a decoration at the end. */
export class vantu_kel_level_281 extends vantu_kel_level_280 {
  decorateNode = needs(DecorateSelect);

  /**
   * Replaces the ending of 280: the win is not decided here but in decorate, once a decoration has
   * been picked.
   */
  protected override painted() {
    this.makeUpProgress.checkOff(2);
    this.decorateNode.initView(PICKS.decoration, this.levelID, false);
    this.after(0.3, () => this.makeUpProgress.updateProgress(0));
  }

  setDecorateIndex(option: number) {
    this.decorate(option, this.decorateNode, 2, 0);
  }
}

/** Cleaning, colour on a mould, filing, then a decoration. */
export class vantu_kel_level_283 extends NailLevel {
  mouldNode = needs(ClipPlayer);
  decorateSelectRoot = needs(DecorateSelect);

  /**
   * Step 1 goes its own way through painted, where the brush fades instead of flying off.
   */
  protected finishStep(step: number) {
    const tool = this.items[step]!;
    if (step === 1) return this.painted(tool);
    this.flyOff(tool)
      .wait(FLIGHT_SECONDS)
      .hide()
      .call(() => {
        this.tickOff(0);
        this.mouldNode.node.active = true;
        this.colorSelectRoot.initView(PICKS.color, this.levelID, false, 1.87);
      });
  }

  override setColorIndex(option: number) {
    super.setColorIndex(option);
    const brush = this.items[1]!;
    this.colorNails.color = this.colorArr[option]!;
    // The brush has one child for each colour and shows the chosen one, where 280 tints a single
    // child.
    this.colorNails.active = brush.active = brush.child(option)!.active = true;
    tween(brush).to(0.5, { opacity: 255 });
  }

  overCB() {
    LogUtils.log('第二步完成');
    // Filing is step 2 on the bar here and step 1 in 280, because the colour comes before it.
    this.makeUpProgress.checkOff(2);
    this.decorateSelectRoot.initView(PICKS.decoration, this.levelID, false, 1);
    this.after(1, () => this.makeUpProgress.updateProgress(0));
  }

  setDecorateIndex(option: number) {
    this.decorate(option, this.decorateSelectRoot, 1, 2);
  }

  private painted(brush: Node) {
    this.playStarSound();
    tween(brush)
      .to(0.5, { opacity: 0 })
      .hide()
      .call(() => {
        this.mouldNode.play('move2');
        this.makeUpProgress.checkOff(1);
      })
      .wait(0.67)
      .call(() => {
        this.makeUpProgress.updateProgress(0);
        // The claws are already painted, so the filing starts with the chosen colour and not with
        // BARE.
        this.rubbingNailsRoot.initView(this.colorIndex);
      });
  }
}
