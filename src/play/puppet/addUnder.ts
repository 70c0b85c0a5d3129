/** Adds an entry to a table and returns its key, which is made unique: two stories may pick the same name. */
export function addUnder<T>(table: Record<string, T>, name: string, entry: T): string {
  let key = `${name}+`;
  while (key in table) key += '+';
  table[key] = entry;
  return key;
}
