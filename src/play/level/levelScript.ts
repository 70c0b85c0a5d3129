import type { Component, Node } from '#engine';

/** The two questions that the script of every level answers, whatever its base keeps in its fields. */
export interface LevelScript extends Component {
  /** False once the level is decided, and while a move is being shown. Gestures pause meanwhile. */
  takesMoves(): boolean;
  /** True from the moment the win is announced, by the right mark or by the story that goes on. */
  isWon: boolean;
}

/** The script of a level, which stands on its root. */
export const scriptOf = (level: Node) =>
  level.components.find((part): part is LevelScript => 'takesMoves' in part && 'isWon' in part);
