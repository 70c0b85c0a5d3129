import { InputBlocker, label, type NodeSpec, node, part, shape } from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { closeButton } from '../../play/scenery/buttons';
import { coral, cream, ink, white } from '../../play/scenery/palette';

interface Panel {
  width?: number;
  height: number;
  y?: number;
}

/** A popup's title on its coral ribbon, across the upper edge of a card of that height. */
export const ribbon = (title: string, height: number, name = 'lblTitle'): NodeSpec =>
  node(
    'ribbon',
    { y: height / 2 },
    shape('_ribbonEdge', { y: -8, width: 420, height: 110 }, { fill: ink, radius: 44 }),
    shape('_ribbonFace', { width: 420, height: 110 }, { fill: coral, line: ink, radius: 44 }),
    label(name, title, { color: white }, { size: 54 }, part(Shrinks, { room: 360 })),
  );

/** The cream card of a popup. Its children are placed relative to its centre. */
export function card({ width = 620, height, y = 0 }: Panel, ...things: NodeSpec[]): NodeSpec {
  const size = { width, height };
  return node(
    'panel',
    { y, ...size },
    part(InputBlocker),
    shape('_edge', { ...size, y: -12 }, { fill: ink, radius: 48 }),
    shape('_card', size, { fill: cream, line: ink, radius: 48 }),
    ...things,
  );
}

/** The close button on the upper right corner of a card of that height. */
export const cardClose = (height: number, name?: string) => closeButton({ x: 284, y: height / 2 - 10 }, name);

/** A card under its ribbon. */
export const panel = (title: string, look: Panel, ...things: NodeSpec[]): NodeSpec =>
  card(look, ...things, ribbon(title, look.height));
