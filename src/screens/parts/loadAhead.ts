import { Manager } from '../../frame/Manager';

/** Has screens ready, so that the first tap opens them at once. What can't be had is asked for again by the tap. */
export function loadAhead(...paths: string[]) {
  for (const path of paths) Manager.Assets.loadPrefab(path).catch(() => {});
}
