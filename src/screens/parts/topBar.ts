import { Align, type NodeSpec, node, part, shape } from '../../engine';
import { FillsWindow } from '../../frame/FillsWindow';
import { cream } from '../../play/look';

/** How much of the window it takes. */
export const TOP_BAR = 150;

/** Stays at the window's upper edge. */
export const topBar = (...things: NodeSpec[]): NodeSpec =>
  node('Top', { width: 750, height: 100 }, part(Align, { top: 36 }), ...things);
