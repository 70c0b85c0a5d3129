import type { Point } from '#engine';
import { rowsOf, tables } from '../tables';

export const PAGE_HEIGHT = 1334;

const levels = rowsOf(tables.LevelMap);
/** The levels of each page, from the bottom of the map. */
export const pages = [...new Set(levels.map(row => row.mapID))].map(id => levels.filter(row => row.mapID === id));

/** Where a level lies on the whole map, counted from the middle of its upper edge. */
export function mapPosition(level: number): Point {
  const { mapID = 1, levelPoint: [x = 0, y = 0] = [] } = tables.LevelMap.get(level)!;
  return { x, y: y + PAGE_HEIGHT * (mapID - pages.length - 0.5) };
}
