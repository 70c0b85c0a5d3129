import { InputBlocker, label, type NodeSpec, node, part, shape } from '../../engine';
import { coral, cream, ink, white } from '../../play/look';
import { Shrinks } from './Shrinks';

interface Panel {
  width?: number;
  height: number;
  y?: number;
  /** The title's name in the screen's dictionary. */
  titleName?: string;
}

/** The cream card of a popup under its coral ribbon. Things on it count from its middle. */
export function panel(
  title: string,
  { width = 620, height, y = 0, titleName = 'lblTitle' }: Panel,
  ...things: NodeSpec[]
) {
  const size = { width, height };
  return node(
    'panel',
    { y, ...size },
    part(InputBlocker),
    shape('_edge', { ...size, y: -12 }, { fill: ink, radius: 48 }),
    shape('_card', size, { fill: cream, line: ink, radius: 48 }),
    ...things,
    node(
      'ribbon',
      { y: height / 2 },
      shape('_ribbonEdge', { y: -8, width: 420, height: 110 }, { fill: ink, radius: 44 }),
      shape('_ribbonFace', { width: 420, height: 110 }, { fill: coral, line: ink, radius: 44 }),
      label(titleName, title, { color: white }, { size: 54 }, part(Shrinks, { room: 360 })),
    ),
  );
}
