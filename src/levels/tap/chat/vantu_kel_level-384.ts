/*
 * Runs conversation -384 in a dusky street; reply 0 fails in turn one.
 */
import { street } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-384, '我的伞呢', street({ variant: 3, time: 'dusk' }));

export const solve = replies(1, 0, 1);
export const wrong = repliesUntilRestart(0);
