import { ClipPlayer, Component } from '../engine';
import { Language } from './Language';

/** Plays the clip that is named after the language. */
export class AnimationLanguage extends Component {
  start() {
    this.node.get(ClipPlayer)?.play(Language.instance.lan);
  }
}
