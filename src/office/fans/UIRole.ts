/*
 * Lays out the whole collection as a fixed tree while the module is evaluated, so
 * `tables.FansRole` must be readable by then. Opening the view changes just the line about the
 * next fan, which compares the level from `FansData` with the highest one from `GameData`.
 */
import { type Color, Layout, node, part, ScrollView } from '#engine';
import { pink, sky, sun } from '#scenery';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { line, modal, plate, popup, richLine, TALL, write } from '../parts/widgets';
import { rowsOf, tables } from '../tables';
import { FansData } from './FansData';
import { roleEntry } from './UIRoleScrollSubItem';

const NEXT_FAN =
  '<color=#493222>再过</c><color=#ff445e>%d</color><color=#493222>关可获得</color><color=#ff445e>新粉丝</color>';

/** All fans, won or not. */
export class UIRoleView extends View {
  clickHandlers(): ClickEntry[] {
    return [[this.dict.btnClose, this.onClose]];
  }

  onOpen() {
    const fans = FansData.instance;
    // A next fan at level 20 and a highest level of 18 give 2. Zero or less means there is nothing
    // to announce, and the label is switched off.
    const levels = fans.getNextUnlockFansRoleLevel() - GameData.instance.getTopLevelByGameMode(fans.getFirstMode());
    this.dict.lblNextFansDesc!.active = levels > 0;
    write(this.dict.lblNextFansDesc, formatStr(NEXT_FAN, levels));
  }
}

/** By `displayType`, from 1. */
const blocks: [title: string, Color][] = [
  ['超能力者', sky],
  ['人气明星', sun],
  ['暖心达人', pink],
];
const WIDTH = 648;

/**
 * `flatMap` puts two neighbours into the column for each category, the heading and then its block.
 * Index 0 takes the rows with `displayType` 1; a heading appears even if no row matches.
 */
const itemLayer = node(
  '_itemLayer',
  { anchorY: 1 },
  part(Layout, { direction: 'column', gapY: 14, marginY: 8 }),
  ...blocks.flatMap(([title, fill], i) => [
    plate('heading', { width: WIDTH, height: 68 }, fill, line('lblTitle', title, {}, 38, 560)),
    node(
      'block',
      { width: WIDTH },
      part(Layout, { direction: 'rows', gapX: 12, gapY: 12 }),
      ...rowsOf(tables.FansRole)
        .filter(row => row.displayType === i + 1)
        .map(roleEntry),
    ),
  ]),
);

export default modal(
  'UIRole',
  part(UIRoleView),
  popup(
    '我的粉丝',
    TALL,
    richLine('lblNextFansDesc', { y: 400 }, 34, 600),
    node('ScrollView', { y: -56, width: 670, height: 832 }, part(ScrollView, { content: itemLayer }), itemLayer),
  ),
);
