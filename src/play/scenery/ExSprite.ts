// ---- fixed names; the game itself never uses them

import { resources, Sprite } from '#engine';
import { Language } from '../../data/Language';

/** A picture of a word; it swaps itself for the picture of the same name in the player's language. */
export class ExSprite extends Sprite {
  override async onLoad() {
    const { node, picture } = this;
    if (!picture?.name) return;
    const { opacity } = node;
    node.opacity = 0;
    const path = `morra3/ui/word/${Language.instance.lan}/${picture.name}`;
    const word = await resources.load('picture', path).catch(() => null);
    if (!this.isValid) return;
    node.opacity = opacity;
    if (word) this.picture = word;
  }
}
