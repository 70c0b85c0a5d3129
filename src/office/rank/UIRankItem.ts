/*
 * Draws one row of the rich list, with a medal or a number for the place. rankItem builds the
 * nodes and hands them to UIRankItem as its fields; updateItem then fills them from an entry. Rows
 * are refilled with other entries, so updateItem has to set everything that can differ between two
 * of them.
 */
import {
  type Color,
  Component,
  Label,
  label,
  needs,
  node,
  type Picture,
  type Place,
  part,
  pics,
  picture,
  Shape,
  Sprite,
} from '#engine';
import { white } from '#scenery';
import { click } from '../../screens/parts/click';
import { rivalPicture } from '../art/pictures';
import { line, plate, sized } from '../parts/widgets';
import type { RankItemData } from './UIRankCtrl';

const NAME_LENGTH = 10;
const OWN_ROW: Color = '#83ECFF';
const MEDAL_ROW: Color = '#FFD9A8';

/** A row of the rich list. */
export class UIRankItem extends Component {
  rankingLabel = needs(Label);
  iconSprite = needs(Sprite);
  nameLabel = needs(Label);
  moneyLabel = needs(Label);
  medalSprite = needs(Sprite);
  /** For the first three places. */
  medalSpriteFrame!: Picture[];

  onClick() {
    click();
  }

  updateItem(row?: RankItemData) {
    if (!row) return;
    const { rankIndex, name, gold, iconID, isSelf } = row;
    // Places count from 1 and the medals from 0: place 3 gets the medal at index 2, place 4 gets
    // undefined and shows its number.
    const medal = this.medalSpriteFrame[rankIndex - 1];
    this.rankingLabel.text = rankIndex;
    this.nameLabel.text = name.slice(0, NAME_LENGTH);
    this.moneyLabel.text = gold.getNumStr();
    this.rankingLabel.node.active = !medal;
    // The null takes away a medal that an earlier entry left in this row.
    this.medalSprite.picture = medal ?? null;
    this.iconSprite.picture = rivalPicture(iconID);
    // The player's colour goes before the medal colour, so a player in second place has a blue row
    // with a medal.
    this.node.get(Shape)!.fill = isSelf ? OWN_ROW : medal ? MEDAL_ROW : white;
  }
}

const medalSpriteFrame = pics('1st-place-medal', '2nd-place-medal', '3rd-place-medal');

export function rankItem(name: string, place: Place = {}) {
  const pieces = {
    rankingLabel: label('rankingLabel', '', { x: -275 }, { size: 38 }),
    medalSprite: node('medalSprite', sized(72, { x: -275 }), part(Sprite)),
    iconSprite: picture('iconSprite', 'honeybee', sized(70, { x: -192 })),
    nameLabel: line('nameLabel', '', { x: -142, anchorX: 0 }, 34, 270),
    moneyLabel: line('moneyLabel', '', { x: 300, anchorX: 1 }, 36, 160),
  };
  // The same pieces serve twice: here as the fields of the script, below as the children of the
  // plate.
  const script = part(UIRankItem, { ...pieces, medalSpriteFrame });
  return plate(name, { ...place, width: 650, height: 92 }, white, script, ...Object.values(pieces));
}
