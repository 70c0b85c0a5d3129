import { instantiate, needsAll, node, type Prefab, part, pic, pics, picture, Sprite } from '#engine';
import { groundShadow, standingAt } from '#scenery';
import type { LevelRow } from '../../data/rows';
import { ScrollItem } from '../../frame/view/MVCS';
import { PAGE_HEIGHT } from './UIHomeData';
import { levelPoint, UIMapLevelPoint } from './UIMapLevelPoint';

/** Six on every page, so the two halves take turns. */
const town = [
  ...pics('house-with-garden', 'convenience-store', 'school', 'circus-tent', 'hospital', 'fountain'),
  ...pics('bank', 'factory', 'hotel', 'department-store', 'ferris-wheel', 'castle'),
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
  [pic('deciduous-tree'), 300, -630],
  [pic('evergreen-tree'), -325, -290],
  [pic('deciduous-tree'), 320, -40],
  [pic('evergreen-tree'), -220, 540],
  [pic('deciduous-tree'), -440, -560],
  [pic('evergreen-tree'), 450, -380],
  [pic('deciduous-tree'), -450, 150],
  [pic('deciduous-tree'), 450, 350],
] as const;

/** One page of the map; the list uses it for one stretch of the road after the other. */
export class UIMapItem extends ScrollItem {
  /** One on each plot. */
  buildings = needsAll(Sprite);
  mapPoint!: Prefab;
  onMapLevelPointTouchCallBack = (_level: number, _row: LevelRow) => {};

  private data: readonly LevelRow[] = [];
  /** Kept here, for the tutorial may lift a point off its page. */
  private readonly levelPointList: UIMapLevelPoint[] = [];

  initItemData(rows?: readonly LevelRow[]) {
    if (!rows) return;
    this.data = rows;
    this.updateItem();
  }

  updateItem() {
    this.updateImgBuilding();
    this.updateMapPoint();
  }

  updateImgBuilding() {
    for (const [k, building] of this.buildings.entries()) {
      building.picture = town[(plots.length * this.index + k) % town.length]!;
    }
  }

  /** Points that this stretch doesn't need are hidden, and kept for the next one. */
  updateMapPoint() {
    while (this.levelPointList.length < this.data.length) this.addMapPoint();
    for (const [i, point] of this.levelPointList.entries()) {
      point.node.active = i < this.data.length;
      point.initItemData(this.data[i]);
    }
  }

  onMapLevelPointTouch(level: number, row: LevelRow) {
    this.onMapLevelPointTouchCallBack(level, row);
  }

  private addMapPoint() {
    const point = this.node.addChild(instantiate(this.mapPoint)).get(UIMapLevelPoint)!;
    point.onTouchEnd = (level, row) => this.onMapLevelPointTouch(level, row);
    this.levelPointList.push(point);
  }
}

const buildings = plots.map(([x, y], k) => picture(`b${k + 1}`, town[k]!, standingAt(x, y, 175)));

/** Wider than any window, so that the list has one column. */
export const mapPage = node(
  'page',
  { width: 3000, height: PAGE_HEIGHT },
  part(UIMapItem, { buildings, mapPoint: levelPoint }),
  picture('_road', 'office-map-road'),
  ...trees.flatMap(([tree, x, y]) => [groundShadow(x, y, 80), picture('_tree', tree, standingAt(x, y, 120))]),
  ...plots.flatMap(([x, y], k) => [groundShadow(x, y, 200), buildings[k]!]),
);
