import type { DialogRow } from '../../data/rows';
import { tables } from '../../data/tables';

const lines = new Map(Object.values(tables.Dialog as Record<string, DialogRow>).map(row => [row.dialogID, row]));

/** A line of a story by its number. */
export function lineOf(id: number): DialogRow {
  const line = lines.get(id);
  if (!line) throw new Error(`there is no line ${id}`);
  return line;
}
