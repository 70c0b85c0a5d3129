import { label, node, Prefab, part, picture, shape } from '#engine';
import { beckoning, coral, ink, leaf, pressable, sun, swaying } from '#scenery';
import { GameData } from '../../data/GameData';
import type { LevelRow } from '../../data/rows';
import { type ClickEntry, ScrollItem } from '../../frame/view/MVCS';
import { Item } from '../economy/Item';
import { GuideButton } from '../guide/chains';
import { registerGuide, withGuideRing } from '../guide/guided';
import { FAINT, GREY, paint, plate, sized, write } from '../parts/widgets';
import { UIHomeCtrl } from './UIHomeCtrl';

/** A level on the map: passed, next or locked, and with the reward that it still holds. */
export class UIMapLevelPoint extends ScrollItem {
  level = 0;
  onTouchEnd = (_level: number, _row: LevelRow) => {};
  private data?: LevelRow;

  clickHandlers(): ClickEntry[] {
    return [[this.node, () => this.onTouchEnd(this.level, this.data!)]];
  }

  registerEventListener() {
    this.on('uihome-open', this.updateItem, this);
  }

  initItemData(row?: LevelRow) {
    if (!row) return;
    const [x = 0, y = 0] = row.levelPoint ?? [];
    this.data = row;
    this.level = row.id;
    this.node.name = `level ${row.id}`;
    this.node.position = { x, y };
    // the reward stands on the side that is free of the road
    this.dict.itemReward!.x = x > 0 ? 112 : -112;
    if (row.id === 1) registerGuide(GuideButton.FirstLevel, this.node);
    this.updateItem();
  }

  updateItem() {
    if (!this.data) return;
    const { id, levelName = '', isSpecial } = this.data;
    const { dict } = this;
    const next = GameData.instance.getTopLevel() + 1;
    const reward = UIHomeCtrl.data.getOpenReward(id);
    write(dict.lblMapName, levelName);
    dict.lblMapName!.color = id > next ? FAINT : ink;
    paint(this.node, id < next ? leaf : id === next ? sun : GREY);
    dict.Lock!.active = id > next;
    dict.Unlock!.active = id === next;
    dict.IsPass!.active = id < next;
    dict.Boss!.active = !!isSpecial && id >= next;
    dict.bossIcon!.active = !!isSpecial;
    dict.itemReward!.active = !!reward;
    Item.setSpriteByItemID(reward?.itemID ?? 0, dict.rewardPicture);
  }
}

const SIZE = 110;
const BADGE = { x: 42, y: -38 };

export const levelPoint = new Prefab(
  withGuideRing(
    pressable(
      'level',
      sized(SIZE),
      {},
      part(UIMapLevelPoint),
      shape('Unlock', sized(SIZE + 26), { form: 'circle', line: '#FFFFFF', lineWidth: 9 }, beckoning(0.12)),
      shape('Boss', sized(SIZE - 10), { form: 'circle', line: coral, lineWidth: 10 }),
      label('lblMapName', '', {}, { size: 44 }),
      picture('Lock', 'locked', sized(44, BADGE)),
      picture('IsPass', 'check-mark-button', sized(40, BADGE)),
      picture('bossIcon', 'crown', sized(60, { x: -34, y: 58, angle: 28 })),
      node('itemReward', { y: 20 }, plate('bubble', sized(96), undefined, swaying(7), node('rewardPicture'))),
    ),
  ),
);
