// ---- fixed names; the game itself never uses them

import { ClipPlayer, Component } from '../engine';
import { Language } from './Language';

/** Plays the clip that is named after the language. No scene of the game has one: it is for prefabs from elsewhere. */
export class AnimationLanguage extends Component {
  override start() {
    this.node.get(ClipPlayer)?.play(Language.instance.lan);
  }
}
