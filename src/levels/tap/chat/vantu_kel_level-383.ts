/*
 * Runs conversation -383 in an office, where reply 1 fails in turn one.
 */
import { office } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-383, '请假的艺术', office({ variant: 7 }));

export const solve = replies(0, 1, 0);
export const wrong = repliesUntilRestart(1);
