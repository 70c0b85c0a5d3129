import { type NodeSpec, node, Prefab, shape } from '../../../src/engine';
import { cast, type Who } from '../../../src/play/puppet/cast';
import { puppet } from '../../../src/play/puppet/Puppet';

/** Rows of up to four figures at their usual size. */
export const rows = (figures: ((place: object) => NodeSpec)[], columns = 4) =>
  new Prefab(
    node(
      'puppets',
      { width: 750, height: 1334 },
      shape('wall', { width: 750, height: 1334 }, { fill: '#F9DFAE' }),
      ...figures.map((figure, i) => {
        const row = Math.floor(i / columns);
        const left = Math.min(columns, figures.length - row * columns);
        const x = ((i % columns) - (left - 1) / 2) * (730 / columns);
        const scale = 2.24 / columns;
        return figure({ x, y: 640 - (row + 1) * 735 * scale, scale });
      }),
    ),
  );

export default rows((Object.keys(cast) as Who[]).map(who => place => puppet(who, who, place)));
