import { node, Prefab, shape } from '#engine';
import { beckoning, white } from '#scenery';
import { sized } from './widgets';

/** The red dot on a button behind which something waits. */
export default new Prefab(
  node(
    'Remind',
    {},
    shape('dot', sized(36), { form: 'circle', fill: '#F0443A', line: white, lineWidth: 5 }, beckoning(0.2)),
  ),
);
