/*
 * Forms one category of the collection from a coloured heading and a grid of cards. The owner
 * calls `setTitle` and `setData` after instantiating `roleBlock`; each row is handed to its own
 * card, which looks up the fan's state itself.
 */
import {
  type Color,
  Component,
  instantiate,
  Label,
  Layout,
  type Node,
  needs,
  node,
  Prefab,
  part,
  Shape,
} from '#engine';
import { white } from '#scenery';
import { line, plate } from '../parts/widgets';
import type { FansRoleRow } from '../rows';
import { roleEntry, UIRoleScrollSubItem } from './UIRoleScrollSubItem';

/** One category of the collection: a heading, and its fans below. */
export class UIRoleScrollItem extends Component {
  subItemPrefab!: Prefab;
  lblTitle = needs(Label);
  itemLayer!: Node;
  heading = needs(Shape);

  private title = '超能力者';
  private readonly itemList: UIRoleScrollSubItem[] = [];

  setTitle(title: string, fill: Color = white) {
    this.title = title;
    this.heading.fill = fill;
    this.onReflesh();
  }

  /**
   * Makes a card only for an index that has none yet and reuses it afterwards, so card and row
   * stay matched by position.
   */
  setData(rows: readonly FansRoleRow[]) {
    for (const [i, row] of rows.entries()) {
      this.itemList[i] ??= this.itemLayer.addChild(instantiate(this.subItemPrefab)).get(UIRoleScrollSubItem)!;
      this.itemList[i].setData(row);
    }
  }

  onReflesh() {
    this.lblTitle.text = this.title;
  }
}

/**
 * Holds three cards of 208 with two gaps of 12: 624 + 24 = 648.
 */
const WIDTH = 648;

const lblTitle = line('lblTitle', '', {}, 38, 560);
const heading = plate('heading', { width: WIDTH, height: 68 }, white, lblTitle);
const itemLayer = node('itemLayer', { width: WIDTH }, part(Layout, { direction: 'rows', gapX: 12, gapY: 12 }));

export const roleBlock = new Prefab(
  node(
    'block',
    {},
    part(UIRoleScrollItem, { subItemPrefab: roleEntry, lblTitle, itemLayer, heading }),
    part(Layout, { direction: 'column', gapY: 14 }),
    heading,
    itemLayer,
  ),
);
