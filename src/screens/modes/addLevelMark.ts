import type { Node } from '#engine';
import { Manager } from '../../frame/Manager';
import type { LevelMark } from './LevelMark.prefab';

/** Puts a mode's badge on the upper right corner of a button. */
export function addLevelMark(button: Node, mode: number) {
  const add = (badge: Node) => {
    if (!button.isValid) return;
    badge.position = { x: button.width / 2 - 50, y: button.height / 2 - 5 };
    button.addChild(badge);
    (badge.get('LevelMark') as LevelMark).setFlag(mode);
  };
  // the button works without its badge too
  Manager.Res.getPrefab(Manager.Res.resPath.UILevelMark).then(add, () => {});
}
