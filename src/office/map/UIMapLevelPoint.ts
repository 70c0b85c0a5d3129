/*
 * Shows one level as a point on a map page and keeps its look in step with the player's progress.
 * `initItemData` takes over a row and places the node, then `updateItem` works out the look from
 * that row, the top level and the open reward. The same `updateItem` runs again on 'uihome-open',
 * without a new row. A touch goes out through `onTouchEnd`, which the owner of the point sets.
 */
import { Label, label, type Node, needs, node, Prefab, part, picture, shape } from '#engine';
import { beckoning, coral, fillButton, ink, leaf, pressable, sun, swaying } from '#scenery';
import { GameData } from '../../data/GameData';
import type { LevelRow } from '../../data/rows';
import { type ClickEntry, ScrollItem } from '../../frame/view/MVCS';
import { Item } from '../economy/Item';
import { GuideButton } from '../guide/chains';
import { registerGuide, withGuideRing } from '../guide/guided';
import { FAINT, GREY, plate, sized } from '../parts/widgets';
import { UIHomeCtrl } from './UIHomeCtrl';

/** A level on the map: passed, next or locked, and with the reward that it still holds. */
export class UIMapLevelPoint extends ScrollItem {
  lblMapName = needs(Label);
  /** The signs of a level that is locked, next or passed. */
  locked!: Node;
  open!: Node;
  passed!: Node;
  /** A special level has a crown, and until it is passed a ring too. */
  bossIcon!: Node;
  boss!: Node;
  itemReward!: Node;
  rewardPicture!: Node;

  level = 0;
  onTouchEnd = (_level: number, _row: LevelRow) => {};
  private data?: LevelRow;

  override clickHandlers(): ClickEntry[] {
    // The fields are read at the moment of the touch, so a point that has been given another row,
    // or another `onTouchEnd`, answers with the current one.
    return [[this.node, () => this.onTouchEnd(this.level, this.data!)]];
  }

  override registerEventListener() {
    this.on('uihome-open', this.updateItem, this);
  }

  /**
   * A call without a row changes nothing: a point that its page hides keeps the row it had before.
   */
  initItemData(row?: LevelRow) {
    if (!row) return;
    const [x = 0, y = 0] = row.levelPoint ?? [];
    this.data = row;
    this.level = row.id;
    this.node.name = `level ${row.id}`;
    this.node.position = { x, y };
    // the reward stands on the side that is free of the road
    this.itemReward.x = x > 0 ? 112 : -112;
    if (row.id === 1) registerGuide(GuideButton.FirstLevel, this.node);
    this.updateItem();
  }

  updateItem() {
    if (!this.data) return;
    const { id, levelName = '', isSpecial } = this.data;
    // With a top level of 4, `next` is 5: levels 1 to 4 show as passed, 5 as open, and 6 onwards
    // as locked, with a grey fill and a faint name.
    const next = GameData.instance.getTopLevel() + 1;
    const reward = UIHomeCtrl.data.getOpenReward(id);
    this.lblMapName.text = levelName;
    this.lblMapName.node.color = id > next ? FAINT : ink;
    fillButton(this.node, id < next ? leaf : id === next ? sun : GREY);
    this.locked.active = id > next;
    this.open.active = id === next;
    this.passed.active = id < next;
    this.boss.active = !!isSpecial && id >= next;
    this.bossIcon.active = !!isSpecial;
    this.itemReward.active = !!reward;
    // Item 0 stands in when there is no reward; the bubble around the picture is hidden then.
    Item.setSpriteByItemID(reward?.itemID ?? 0, this.rewardPicture);
  }
}

const SIZE = 110;
const BADGE = { x: 42, y: -38 };

const rewardPicture = node('rewardPicture');
/**
 * The keys are the field names of `UIMapLevelPoint`, and their order is the order of the children
 * in the prefab. `rewardPicture` isn't among them, because it already hangs inside the bubble, so
 * it is passed to the part separately.
 */
const pieces = {
  open: shape('Unlock', sized(SIZE + 26), { form: 'circle', line: '#FFFFFF', lineWidth: 9 }, beckoning(0.12)),
  boss: shape('Boss', sized(SIZE - 10), { form: 'circle', line: coral, lineWidth: 10 }),
  lblMapName: label('lblMapName', '', {}, { size: 44 }),
  locked: picture('Lock', 'locked', sized(44, BADGE)),
  passed: picture('IsPass', 'check-mark-button', sized(40, BADGE)),
  bossIcon: picture('bossIcon', 'crown', sized(60, { x: -34, y: 58, angle: 28 })),
  itemReward: node('itemReward', { y: 20 }, plate('bubble', sized(96), undefined, swaying(7), rewardPicture)),
};

export const levelPoint = new Prefab(
  withGuideRing(
    pressable('level', sized(SIZE), {}, part(UIMapLevelPoint, { ...pieces, rewardPicture }), ...Object.values(pieces)),
  ),
);
