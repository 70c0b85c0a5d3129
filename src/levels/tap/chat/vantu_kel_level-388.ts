/*
 * Runs conversation -388 on a beach; reply 1 fails in turn one.
 */
import { beach } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-388, '代养植物', beach({ variant: 4 }));

export const solve = replies(0, 1, 0);
export const wrong = repliesUntilRestart(1);
