import { Component, type NodeSpec, node, type Place, part, pic, Sprite, tween } from '#engine';

/** A ring that draws itself around what has been found. */
export class CircleEff extends Component {
  /** The ring's sprite; its `share` says how much of it is drawn. */
  sprite!: Sprite;

  showEffect() {
    this.node.active = true;
    this.sprite.share = 0;
    tween(this.sprite).to(0.2, { share: 1 });
  }
}

/** A hidden ring; a level declares its field with `needs(CircleEff)`. */
export function foundRing(name: string, place: Place): NodeSpec {
  const sprite = part(Sprite, { picture: pic('clue-ring'), cut: 'around', from: 90 });
  return node(name, { width: 190, height: 190, active: false, ...place }, sprite, part(CircleEff, { sprite }));
}
