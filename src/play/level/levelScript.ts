import type { Component, Node } from '#engine';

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
