import type { Node } from '#engine';
import { boxesMeet } from '#gestures';
import { SLOW_WIN } from '#level';
import { BlankLevel } from './BlankLevel';

/** Every item belongs on the place of its own name. */
export abstract class NameMatching extends BlankLevel {
  containerRootNode!: Node;
  goodsRootNode!: Node;
  protected override winTimes = SLOW_WIN;
  /** The item of each place. */
  protected pairNode: (Node | undefined)[] = [];

  protected get places() {
    return this.containerRootNode.children;
  }

  /** The item of a place's name, if it overlaps the place. */
  protected itemOn(place: Node) {
    return this.goodsRootNode.children.find(item => item.name === place.name && boxesMeet(item, place));
  }
}
