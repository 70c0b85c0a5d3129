import { Manager } from '../../frame/Manager';

/** The prefab of a level. */
export const levelPath = (levelID: string) => `vantu_kel/prefab/level/vantu_kel_level${levelID}`;

/** Preloads prefabs, so that the first tap opens them at once. A failed one is loaded again when it is needed. */
export function loadAhead(...paths: string[]) {
  for (const path of paths) Manager.Assets.loadPrefab(path).catch(() => {});
}
