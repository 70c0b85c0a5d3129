import { Align, type Node, type NodeSpec, node, part, shape } from '#engine';
import { switchNumber } from '../../frame/host';
import { Platform } from '../../hosts/Platform';
import { cream } from '../../play/scenery/palette';
import { GameLaunch } from '../splash/GameLaunch';

/** The height of the top bar. */
export const TOP_BAR = 150;

/** A bar that stays at the window's upper edge. */
export const topBar = (...things: NodeSpec[]): NodeSpec =>
  node('Top', { width: 750, height: 100 }, part(Align, { top: 36 }), ...things);

/** Lets a list fade out below the bar. */
export const fadeBelow = (top: number): NodeSpec =>
  shape('fade', { width: 1000, height: 24 }, { fill: { from: cream, to: '#FFF6E300' } }, part(Align, { top }));

/** Moves nodes out of the top left corner on OPPO editions, where the camera is. Returns whether it did. */
export function avoidCameraHole(...things: (Node | undefined)[]) {
  const { platformId, pid } = Platform.instance;
  const hasCamera = platformId === pid.OPPO_Android || platformId === pid.OPPO || platformId === pid.OPPO_BRADE;
  if (hasCamera) for (const each of things) each?.moveBy({ x: 100, y: 0 });
  return hasCamera;
}

/** True when the stamina bar shows its own buttons, some of which appear after a delay. */
export const hasTimedButtons = () => GameLaunch.instance.isOpenPowerSystem && switchNumber('Adpannel') === 2;
