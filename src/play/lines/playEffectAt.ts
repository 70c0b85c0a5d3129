import { ClipPlayer, instantiate, type Node, type Prefab } from '#engine';
import { placeInWorld } from '../gestures/space';

/** Plays an instance of an effect under `parent`, at the place of another node. */
export function playEffectAt(effect: Prefab | undefined, parent: Node, at: Node): Node | null {
  if (!effect) return null;
  const shown = parent.addChild(instantiate(effect));
  placeInWorld(shown, at.toWorld());
  shown.opacity = 255;
  shown.get(ClipPlayer)?.play();
  return shown;
}
