import { type Node, needsAll, node, Particles, Prefab, part, particles } from '#engine';
import { Effect } from '../../frame/ConstDefine';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { UIEffectCtrl } from './UIEffectCtrl';

/** Plays an effect in front of all screens; it stays until its path is closed. */
export class UIEffectView extends View {
  /** Each bears its number as its name. */
  effects = needsAll(Particles);
  btnClose?: Node;

  override clickHandlers(): ClickEntry[] {
    return [this.btnClose && [this.btnClose, this.onClose]];
  }

  override onOpen() {
    const name = `${UIEffectCtrl.data.getEffectID()}`;
    this.effects.find(({ node }) => node.name === name)?.restart();
  }
}

const win = particles(`${Effect.winEffectID}`, 'confetti', { y: -200, width: 300 }, { amount: 140 });

export default new Prefab(node('UIEffect', {}, part(UIEffectView, { effects: [win] }), win));
