import { bus, type Node } from '#engine';
import { LevelStory } from './LevelStory';

/** "-story01_01:3" is the third stage of a story; without a number the first one is meant. */
export function stageNamed(name: string): { levelID: string; step: number } {
  const [levelID = '', step = '1'] = name.split(':');
  return { levelID, step: Number(step) };
}

/** Tells a level that stands alone that it has been loaded; a story begins with one of its stages. */
export function beginLevel(level: Node, step: number) {
  bus.emit('load-level');
  level.get(LevelStory)?.startSegment(step);
}
