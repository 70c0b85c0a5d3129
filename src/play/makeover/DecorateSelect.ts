/*
 * Lets the player pick one numbered option from a panel that fades in, and passes the pick to the
 * level above. It goes from `selectHandle` through `choose` to `selectSucCb`, which stores it,
 * tells the level and closes the panel. `initView` has to come first, as it sets the two numbers
 * that the keys are built from.
 */
import { Component, Label, type Node, needs, type Touch } from '#engine';
import { type Choice, choose, closePanel, hideUnlockedBadges } from './choosing';
import { levelAbove } from './contract';
import { fadeIn } from './fades';

export const PICKS = { decoration: 0, color: 1 };

/** A picker of colours or decorations. Options 2 and 3 can be locked behind a video. */
export class DecorateSelect extends Component {
  titleLabel = needs(Label);
  /** The frame around the chosen button. */
  selectNode!: Node;
  video2Icon!: Node;
  video3Icon!: Node;
  chooseIndex = -1;
  levelID = 0;
  decorateType = -1;

  private get choice(): Choice {
    return {
      owner: this,
      badges: { 2: this.video2Icon, 3: this.video3Icon },
      // Level 3, type 1 and option 2 give `id3_dec1_video2`, so each level and type has keys of
      // its own.
      keyOf: option => `id${this.levelID}_dec${this.decorateType}_video${option}`,
      isOpen: () => this.chooseIndex === -1,
    };
  }

  initView(type: number, levelID: number, videoLock = true, delay = 0) {
    fadeIn(this.node, 0.4, delay);
    this.levelID = levelID;
    this.decorateType = type;
    if (videoLock) hideUnlockedBadges(this.choice);
    else this.video2Icon.active = this.video3Icon.active = false;
  }

  selectHandle({ current: button }: Touch, option: string) {
    const isVisible = this.node.opacity > 0;
    if (isVisible) choose(this.choice, Number(option), () => this.selectSucCb(option, button));
  }

  selectSucCb(option: string, button: Node) {
    this.chooseIndex = Number(option);
    const level = levelAbove(this.node);
    if (this.decorateType === PICKS.decoration) level.setDecorateIndex(this.chooseIndex);
    else level.setColorIndex(this.chooseIndex);
    closePanel(this.node, this.selectNode, button);
  }
}
