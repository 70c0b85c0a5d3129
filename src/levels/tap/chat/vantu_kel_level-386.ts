/*
 * Runs conversation -386 in a bedroom, where reply 0 fails in turn one.
 */
import { bedroom } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-386, '新发型', bedroom({ variant: 4 }));

export const solve = replies(1, 0, 1);
export const wrong = repliesUntilRestart(0);
