/*
 * Builds the tile of the level grid and paints it for one level. The grid's render callback sets
 * `index` and then calls `updateItem`, which compares it with the number of levels passed. A tile
 * can be painted again for another index, so no look may depend on what it showed before.
 */
import { Label, label, type Node, needs, node, Prefab, part, picture, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { ScrollItem } from '../../frame/view/MVCS';
import { fillButton, pressable } from '../../play/scenery/buttons';
import { coral, ink, sky, sun, white } from '../../play/scenery/palette';

/** One tile of the level grid. */
export class UILevelSelectItem extends ScrollItem {
  unlockNode!: Node;
  lockNode!: Node;
  isPass!: Node;
  notPass!: Node;
  lblLevel = needs(Label);

  updateItem() {
    const top = GameData.instance.getTopLevel();
    // With 4 levels passed, indexes 0 to 3 are white with a check mark, index 4 is yellow and
    // marked as new, and 5 upwards are locked.
    const isOpen = this.index <= top;
    this.unlockNode.active = isOpen;
    this.lockNode.active = !isOpen;
    fillButton(this.node, isOpen ? (this.index < top ? white : sun) : sky);
    // The number and both marks sit inside the hidden `unlockNode`, so their old values can't be
    // seen.
    if (!isOpen) return;
    // Indexes count from 0, the levels that players see from 1.
    this.lblLevel.text = this.index + 1;
    this.isPass.active = this.index < top;
    this.notPass.active = !this.isPass.active;
  }
}

const number = label('lblLevel', '', { y: 4 }, { size: 54 });
const passed = picture('isPass', 'check-mark-button', { x: 46, y: 46, width: 48, height: 48 });
const fresh = shape(
  'notPass',
  { y: 62, width: 116, height: 46 },
  { fill: coral, line: ink, lineWidth: 4, radius: 23 },
  label('_new', '新关卡', { color: white }, { size: 30 }, part(Shrinks, { room: 98 })),
);
const open = node('unlockNode', {}, number, passed, fresh);
const lock = picture('lockNode', 'locked', { width: 64, height: 64 });

export const levelTile = new Prefab(
  pressable(
    'level',
    { width: 126, height: 126 },
    { radius: 36 },
    part(UILevelSelectItem, {
      unlockNode: open,
      lockNode: lock,
      isPass: passed,
      notPass: fresh,
      lblLevel: number,
    }),
    open,
    lock,
  ),
);
