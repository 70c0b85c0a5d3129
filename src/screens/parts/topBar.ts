import { Align, type Node, type NodeSpec, node, part, shape } from '#engine';
import { switched } from '../../frame/host';
import { Platform } from '../../hosts/Platform';
import { cream } from '../../play/scenery/palette';
import { GameLaunch } from '../splash/GameLaunch';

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

/** The stamina bar has buttons of its own, some of which come when a level takes long. */
export const hasTimedButtons = () => GameLaunch.instance.isOpenPowerSystem && switched('Adpannel') === 2;
