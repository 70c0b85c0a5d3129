import { type Color, label, node, type Picture, type Place, part, pic, picture, Shape, Sprite } from '#engine';
import { white } from '#scenery';
import { View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { rivalPicture } from '../art/pictures';
import { line, plate, sized, write } from '../parts/widgets';
import type { RankItemData } from './UIRankCtrl';

const NAME_LENGTH = 10;
const OWN_ROW: Color = '#83ECFF';
const MEDAL_ROW: Color = '#FFD9A8';

/** A row of the rich list. */
export class UIRankItem extends View {
  /** For the first three places. */
  medalSpriteFrame!: Picture[];

  onClick() {
    click();
  }

  updateItem(row?: RankItemData) {
    if (!row) return;
    const { rankIndex, name, gold, iconID, isSelf } = row;
    const { rankingLabel, medalSprite, iconSprite, nameLabel, moneyLabel } = this.dict;
    const medal = this.medalSpriteFrame[rankIndex - 1];
    write(rankingLabel, rankIndex);
    write(nameLabel, name.slice(0, NAME_LENGTH));
    write(moneyLabel, gold.getNumStr());
    rankingLabel!.active = !medal;
    medalSprite!.get(Sprite)!.picture = medal ?? null;
    iconSprite!.get(Sprite)!.picture = rivalPicture(iconID);
    this.node.get(Shape)!.fill = isSelf ? OWN_ROW : medal ? MEDAL_ROW : white;
  }
}

export const rankItem = (name: string, place: Place = {}) =>
  plate(
    name,
    { ...place, width: 650, height: 92 },
    white,
    part(UIRankItem, { medalSpriteFrame: ['1st-place-medal', '2nd-place-medal', '3rd-place-medal'].map(pic) }),
    label('rankingLabel', '', { x: -275 }, { size: 38 }),
    node('medalSprite', sized(72, { x: -275 }), part(Sprite)),
    picture('iconSprite', 'honeybee', sized(70, { x: -192 })),
    line('nameLabel', '', { x: -142, anchorX: 0 }, 34, 270),
    line('moneyLabel', '', { x: 300, anchorX: 1 }, 36, 160),
  );
