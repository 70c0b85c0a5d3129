import { Component, type NodeSpec, node, type Place, part, pic, Sprite, tween } from '#engine';

/** A ring that draws itself around what has been found. */
export class CircleEff extends Component {
  /** Cut around its centre. */
  sprite!: Sprite;

  showEffect() {
    this.sprite.share = 0;
    tween(this.sprite).to(0.2, { share: 1 });
  }
}

/** Hidden until it is needed; a field takes `partOf(ring, CircleEff)`. */
export function foundRing(name: string, place: Place): NodeSpec {
  const sprite = part(Sprite, { picture: pic('hollow-red-circle'), cut: 'around', from: 90 });
  return node(name, { width: 190, height: 190, active: false, ...place }, sprite, part(CircleEff, { sprite }));
}
