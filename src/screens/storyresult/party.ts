import { label, node, part, shape } from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { puppet } from '../../play/puppet/Puppet';
import { coral, ink } from '../../play/scenery/palette';
import { confetti } from '../parts/confetti';
import { ribbon } from '../parts/panel';
import { rays } from '../parts/shining';

const FLOOR = -240;
const dancing = { animation: 'anim_action_dance_0' };

/** The friends of the stories on their dance floor. */
export const party = node(
  'Common',
  {},
  rays({ y: 60 }, 1000),
  shape('_floor', { y: FLOOR + 30, width: 690, height: 190 }, { form: 'circle', fill: coral, line: ink }),
  puppet('fibs', 'fibs', { x: -212, y: FLOOR + 62, scale: 0.74 }, dancing),
  puppet('bun', 'bun', { x: 212, y: FLOOR + 62, scale: 0.74, scaleX: -0.74 }, dancing),
  puppet('minnow', 'minnow', { y: FLOOR, scale: 0.94 }, dancing),
  node('title', { y: 20 }, ribbon('恭喜过关', 880)),
  label('lblTips', '未完待续，敬请期待', { y: -606 }, { size: 40 }, part(Shrinks, { room: 680 })),
);

export const win = confetti('win', { y: 360, width: 640 }, 44);
