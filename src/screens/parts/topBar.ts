import { Align, type Node, type NodeSpec, node, part, shape } from '../../engine';
import { Platform } from '../../hosts/Platform';
import { cream } from '../../play/look';

/** How much of the window it takes. */
export const TOP_BAR = 150;

/** Stays at the window's upper edge. */
export const topBar = (...things: NodeSpec[]): NodeSpec =>
  node('Top', { width: 750, height: 100 }, part(Align, { top: 36 }), ...things);

/** Lets a list fade out below the bar. */
export const fadeBelow = (top: number): NodeSpec =>
  shape('fade', { width: 1000, height: 24 }, { fill: { from: cream, to: '#FFF6E300' } }, part(Align, { top }));

/** Some phones of the OPPO store have their camera in the left corner: what stands there moves aside. */
export function clearCamera(...things: (Node | undefined)[]) {
  const { platformId, pid } = Platform.instance;
  const hasCamera = platformId === pid.OPPO_Android || platformId === pid.OPPO || platformId === pid.OPPO_BRADE;
  if (hasCamera) for (const each of things) each?.moveBy({ x: 100, y: 0 });
  return hasCamera;
}

/** Quick games have a menu of their host's in the right corner. */
export const hasHostMenu = () => Platform.instance.getIsOppo() || Platform.instance.getIsVivo();
