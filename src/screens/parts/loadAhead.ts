import { Manager } from '../../frame/Manager';

/** Preloads prefabs, so that the first tap opens them at once. A failed one is loaded again when it is needed. */
export function loadAhead(...paths: string[]) {
  for (const path of paths) Manager.Assets.loadPrefab(path).catch(() => {});
}
