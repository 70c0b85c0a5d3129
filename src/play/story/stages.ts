import type { Node } from '../../engine';
import { LevelStory } from './LevelStory';

/** "-story01_01:3" is the third stage of a story; without a number the first one is meant. */
export function stageNamed(name: string): { levelID: string; step: number } {
  const [levelID = '', step = '1'] = name.split(':');
  return { levelID, step: Number(step) };
}

/** Has a story that stands alone begin with one of its stages; to other levels this does nothing. */
export function beginStage(level: Node, step: number) {
  level.get(LevelStory)?.startSegment(step);
}
