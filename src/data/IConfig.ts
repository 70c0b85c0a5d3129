/** What the rows of all tables have in common. */
export interface Row {
  id: number;
}
