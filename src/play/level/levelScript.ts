import { bus, type Component, type Node } from '#engine';

/** The two questions that the script of every level answers, whatever its base keeps in its fields. */
export interface LevelScript extends Component {
  /** False once the level is decided, and while a move is being shown. Gestures pause meanwhile. */
  takesMoves(): boolean;
  /** True once the win is announced: the right mark shows, or the stage of a story has been told to its end. */
  isWon: boolean;
}

/** The script of a level, which stands on its root. */
export const scriptOf = (level: Node) =>
  level.components.find((part): part is LevelScript => 'takesMoves' in part && 'isWon' in part);

const won = new WeakSet<Node>();

/** Tells that a level is won, once however often its script and its parts say so. */
export function tellWin({ node }: Component) {
  let level = node;
  for (let above: Node | null = node; above; above = above.parent) if (scriptOf(above)) level = above;
  if (won.has(level)) return;
  won.add(level);
  bus.emit('level-won');
}
