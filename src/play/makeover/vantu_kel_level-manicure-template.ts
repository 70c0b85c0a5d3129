// ---- fixed names; the game itself never uses them

import { type Node, needs, Sprite, type Touch, tween } from '#engine';
import { DaubGameBase } from '../wipe/DaubGameBase';
import { type Choice, choose, closePanel, hideUnlockedBadges } from './choosing';

/** A base for a nail level with a colour panel and a step bar of its own. The level calls these steps itself. */
export class vantu_kel_level_manicure_template extends DaubGameBase {
  /** One child for each step, with the children "index" and "check". */
  stepArr!: Node;
  gameNode!: Node;
  resultNode!: Node;
  /** The result's nails, one child for each colour. */
  nailColor!: Node;
  progBar = needs(Sprite);
  color2_video!: Node;
  color3_video!: Node;
  /** The swatches, one child for each colour. */
  colorImg!: Node;
  selectNode!: Node;
  colorRootNode!: Node;
  fingerBgNode!: Node;
  repressNode?: Node | null;
  fingerNode!: Node;
  frictionNailArmature?: Node | null;
  frictionMachine?: Node | null;
  colorIndex = -1;
  levelID = 0;
  currProg = 0;

  private get choice(): Choice {
    return {
      owner: this,
      badges: { 2: this.color2_video, 3: this.color3_video },
      keyOf: option => `color${option}_video_${this.levelID}`,
      isOpen: () => this.colorIndex === -1,
    };
  }

  updateVideoColorIcon() {
    hideUnlockedBadges(this.choice);
  }

  hideGuideHand() {
    this.fingerBgNode.active = this.fingerNode.active = false;
  }

  selectHandle({ current: button }: Touch, option: string) {
    choose(this.choice, Number(option), () => this.selectSucCb(option, button));
  }

  selectSucCb(option: string, button: Node) {
    this.colorIndex = Number(option);
    this.colorImg.child(this.colorIndex)!.active = true;
    closePanel(this.colorRootNode, this.selectNode, button).call(() => {
      const tool = this.items[this.gameStep]!;
      tool.active = tool.child(this.colorIndex)!.active = true;
      this.setProgress(0);
      tween(tool).to(0.5, { opacity: 255 });
    });
  }

  setProgress(value: number) {
    this.currProg = value;
    this.updateGameProg();
  }

  updateGameProg() {
    this.progBar.share = this.currProg;
  }

  checkOff(step: number) {
    const marker = this.stepArr.child(step)!;
    marker.child('index')!.active = false;
    marker.child('check')!.active = true;
  }

  roleAppear() {
    tween(this.gameNode).to(0.3, { opacity: 0 });
    Object.assign(this.resultNode, { scale: 0, active: true });
    this.nailColor.child(this.colorIndex)!.active = true;
    tween(this.resultNode)
      .to(0.6, { scale: 1 })
      .call(() => this.gameRight(1.5));
  }
}
