import { bus, type EventName, type Node, Sprite } from '#engine';
import { scriptOf } from '../level/levelScript';

/** Whether a level is a story. */
export const isStory = (level: Node) => !!level.get('LevelStory');

/** The two questions that every level answers. What is no level, such as a screen, always takes moves. */
export const takesMoves = (level: Node) => level.isValid && (scriptOf(level)?.takesMoves() ?? true);
export const isWon = (level: Node) => level.isValid && !!scriptOf(level)?.isWon;

/** How opaque a node is drawn, from 0 to 1, with all its parents counted in. */
export const opacityOf = (node: Node | null): number => (node ? (node.opacity / 255) * opacityOf(node.parent) : 1);

/** Whether the wrong mark, or a copy of it, can be seen. */
export function showsWrongMark(node: Node): boolean {
  if (!node.active || !node.opacity || !node.scaleX) return false;
  const isMark = node.name.startsWith('wrong mark') || node.get(Sprite)?.picture?.name === 'mark-wrong';
  return isMark || node.children.some(showsWrongMark);
}

/** "game_success1" comes with the right mark, "game_success2" when the level is over. */
export const WINS = ['game_success1', 'game_success2'] as const;
/** A level asks for its own restart; a story reaches its bad ending; a level waits for the restart button. */
export const LOSSES = ['onRestartBtn', 'story-lost', 'level-lost'] as const;

/** Seconds after which a story that has come neither to the player's turn nor to its end is stuck. */
export const TELLING = 60;

/** Writes these events into a list as they are sent. */
export function recordEvents(names: readonly EventName[], events: EventName[] = []) {
  for (const name of names) bus.on(name, () => void events.push(name));
  return events;
}
