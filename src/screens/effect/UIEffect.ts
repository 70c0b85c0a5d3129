import { node, Particles, Prefab, part, particles } from '#engine';
import { Effect } from '../../frame/ConstDefine';
import { View } from '../../frame/view/MVCS';
import { UIEffectCtrl } from './UIEffectCtrl';

/** Plays an effect in front of all screens; it stays until its path is closed. */
export class UIEffectView extends View {
  clickHandlers() {
    return this.optionalButtons({ btnClose: this.onClose });
  }

  onOpen() {
    this.dict[UIEffectCtrl.data.getEffectID()]?.get(Particles)?.restart();
  }
}

export default new Prefab(
  node(
    'UIEffect',
    {},
    part(UIEffectView),
    particles(`${Effect.winEffectID}`, 'confetti', { y: -200, width: 300 }, { amount: 140 }),
  ),
);
