import { Align, type NodeSpec, node, part, shape } from '../../engine';
import { cream } from '../../play/look';

/** How much of the window it takes. */
export const TOP_BAR = 150;

/** Stays at the window's upper edge. */
export const topBar = (...things: NodeSpec[]): NodeSpec =>
  node('Top', { width: 750, height: 100 }, part(Align, { top: 36 }), ...things);

/** Lets a list fade out below the bar. */
export const fadeBelow = (top: number): NodeSpec =>
  shape('fade', { width: 1000, height: 24 }, { fill: { from: cream, to: '#FFF6E300' } }, part(Align, { top }));
