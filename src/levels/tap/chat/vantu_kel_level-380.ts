/*
 * Runs conversation -380 in a kitchen, where reply 0 fails in turn one.
 */
import { kitchen } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-380, '蛋糕疑案', kitchen({ variant: 2 }));

export const solve = replies(1, 0, 1);
export const wrong = repliesUntilRestart(0);
