// ---- fixed names; the game itself never uses them

import { SplitTexture } from './SplitTexture';

/** The piece of a plain `SplitPicture`. No game calls its `init`, so it finds its mass centre by itself. */
export class SplitPictureItem extends SplitTexture {
  override start() {
    super.start();
    this.init();
  }
}
