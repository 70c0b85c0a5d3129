/*
 * Runs conversation -382 in a street, where reply 0 fails in turn two.
 */
import { street } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-382, '闪电快车', street({ variant: 1 }));

export const solve = replies(0, 1, 1);
export const wrong = repliesUntilRestart(0, 0);
