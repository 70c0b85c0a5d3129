/*
 * Runs conversation -381 in a living room; reply 0 fails in turn one.
 */
import { livingRoom } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-381, '不能说的派对', livingRoom({ variant: 10 }));

export const solve = replies(1, 0, 0);
export const wrong = repliesUntilRestart(0);
