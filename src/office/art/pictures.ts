import { type Color, node, type Picture, pic, pics, picture } from '#engine';
import { ItemType } from '../../frame/ConstDefine';
import { GOLD, sized } from '../parts/widgets';
import { OFFICE_ITEMS } from '../rows';
import { tables } from '../tables';
import { adviserFigure, adviserHead, playerHead } from './figures';

/** Stands for an office that isn't there yet. */
export const SITE = 0;

/** By id. */
const offices: [icon: Picture, ground: Color, badge?: Picture][] = [
  [pic('construction'), '#E9E2D6'],
  [pic('house'), '#FFE3C2', pic('automobile')],
  [pic('house-with-garden'), '#D9F2C4'],
  [pic('office-building'), '#CDE9FF'],
  [pic('department-store'), '#FFD6E8', pic('musical-note')],
  [pic('bank'), '#D8E2F3', pic('gemini')],
  [pic('castle'), '#FFD9F0', pic('lollipop')],
  [pic('ferris-wheel'), '#D2F0F5', pic('star')],
  [pic('ringed-planet'), '#A9A6E8', pic('light-bulb')],
];

export const officeColor = (id: number) => offices[id]![1];

export function officePicture(id: number, size: number, badge = offices[id]![2]) {
  const corner = sized(size * 0.4, { x: size * 0.34, y: size * 0.34 });
  return picture(`office ${id}`, offices[id]![0], sized(size), ...(badge ? [picture('_badge', badge, corner)] : []));
}

/** A reward of the map as a small picture; nothing for an id without a row. */
export function itemIcon(id: number, size: number) {
  switch (tables.Item.get(id)?.itemType) {
    case ItemType.Adviser:
      return adviserHead(id, size);
    case ItemType.Office:
      return officePicture(id - OFFICE_ITEMS, size, pic('key'));
    case ItemType.Currency:
      return picture('gold', GOLD, sized(size));
    case ItemType.SpecialCurrency:
      return picture('multiplier', 'star', sized(size));
  }
}

/** The same in full size, where an adviser comes in person. */
export const itemDisplay = (id: number) =>
  tables.Item.get(id)?.itemType === ItemType.Adviser
    ? node(`item ${id}`, {}, adviserFigure(id, { y: -200, scale: 1.15 }))
    : itemIcon(id, 280);

/** From the poorest rival, "richlist_001", to the richest. */
const rivals = [
  ...pics(
    'honeybee',
    'ant',
    'snail',
    'front-facing-baby-chick',
    'rabbit-face',
    'pig-face',
    'cow-face',
    'ewe',
    'turtle',
  ),
  ...pics('hedgehog', 'otter', 'raccoon', 'parrot', 'turkey', 'crocodile', 'two-hump-camel', 'octopus', 'hippopotamus'),
  ...pics('giraffe', 't-rex', 'swan', 'elephant', 'spouting-whale', 'unicorn', 'dragon-face'),
];

/** "richlist_000" is the player. */
export function rivalPicture(iconID: string) {
  const rival = rivals[Number(iconID.slice(-3)) - 1];
  return rival ?? playerHead();
}
