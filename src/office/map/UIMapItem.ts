import { node, part, pic, picture, Sprite } from '#engine';
import { groundShadow, standingAt } from '#scenery';
import { View } from '../../frame/view/MVCS';
import { PAGE_HEIGHT, pages } from './mapGeometry';
import { levelPoint, UIMapLevelPoint } from './UIMapLevelPoint';

const POINTS_PER_PAGE = Math.max(...pages.map(rows => rows.length));

/** Six on every page, so the two halves take turns. */
const buildings = [
  ...['house-with-garden', 'convenience-store', 'school', 'circus-tent', 'hospital', 'fountain'],
  ...['bank', 'factory', 'hotel', 'department-store', 'ferris-wheel', 'castle'],
];
/** Where their feet are. */
const plots = [
  [-250, -500],
  [255, -270],
  [-270, -10],
  [270, 190],
  [-275, 350],
  [260, 470],
] as const;
const trees = [
  ['deciduous-tree', 300, -630],
  ['evergreen-tree', -325, -290],
  ['deciduous-tree', 320, -40],
  ['evergreen-tree', -220, 540],
  ['deciduous-tree', -440, -560],
  ['evergreen-tree', 450, -380],
  ['deciduous-tree', -450, 150],
  ['deciduous-tree', 450, 350],
] as const;

/** One page of the map; the list uses it for one stretch of the road after the other. */
export class UIMapItem extends View {
  /** Kept here, for the tutorial may lift a point off its page. */
  private points: UIMapLevelPoint[] = [];

  onLoadComplete() {
    this.points = this.node.getAll(UIMapLevelPoint);
  }

  updateItem(index: number, onLevelTouch: (level: number) => void) {
    for (const k of plots.keys()) {
      this.dict[`b${k + 1}`]!.get(Sprite)!.picture = pic(buildings[(plots.length * index + k) % buildings.length]!);
    }
    for (const [i, point] of this.points.entries()) {
      const row = pages[index]![i];
      point.node.active = !!row;
      point.onTouchEnd = onLevelTouch;
      if (row) point.initItemData(row);
    }
  }
}

/** Wider than any window, so that the list has one column. */
export const mapPage = node(
  'page',
  { width: 3000, height: PAGE_HEIGHT },
  part(UIMapItem),
  picture('_road', 'office-map-road'),
  ...trees.flatMap(([tree, x, y]) => [groundShadow(x, y, 80), picture('_tree', tree, standingAt(x, y, 120))]),
  ...plots.flatMap(([x, y], k) => [
    groundShadow(x, y, 200),
    picture(`b${k + 1}`, buildings[k]!, standingAt(x, y, 175)),
  ]),
  ...Array.from({ length: POINTS_PER_PAGE }, levelPoint),
);
