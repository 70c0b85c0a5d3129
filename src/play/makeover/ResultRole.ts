/*
 * Dresses the nails in the chosen shape, colour and decoration, fades the customer in, then shows
 * the star and 0.3 seconds later reports success to the level. One call of `initView` runs it all,
 * taking its pictures from the fields by index.
 */
import { Component, type Node, type Picture, Sprite } from '#engine';
import { levelAbove, NAIL_COLORS } from './contract';
import { fadeIn } from './fades';

/** This nail keeps its own shape. */
const THUMB = 4;

/** The customer who shows off the finished nails. */
export class ResultRole extends Component {
  nailRoot!: Node;
  decorateArrNode: Node[] = [];
  nailTypeSpriteFrame: Picture[] = [];
  decorate0SpriteFrame?: Picture[];
  decorate1SpriteFrame?: Picture[];
  decorate2SpriteFrame?: Picture[];
  starNode!: Node;
  colorArr = NAIL_COLORS;

  initView(nailType: number, colorIndex: number, decorationType?: number, decorationIndex = 0) {
    for (const [i, nail] of this.nailRoot.children.entries()) {
      if (i !== THUMB) nail.get(Sprite)!.picture = this.nailTypeSpriteFrame[nailType]!;
      nail.color = this.colorArr[colorIndex]!;
    }
    // Type 1 with index 2 takes `decorate1SpriteFrame[2]`. The set of a given type must be filled
    // in, or the lookup throws.
    const sets = [this.decorate0SpriteFrame, this.decorate1SpriteFrame, this.decorate2SpriteFrame];
    for (const decoration of this.decorateArrNode) {
      if (decorationType === undefined) decoration.active = false;
      else decoration.get(Sprite)!.picture = sets[decorationType]![decorationIndex]!;
    }
    fadeIn(this.node, 0.4)
      .call(() => void (this.starNode.active = true))
      .wait(0.3)
      .call(() => levelAbove(this.node).suc());
  }
}
