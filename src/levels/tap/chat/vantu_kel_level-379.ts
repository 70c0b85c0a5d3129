/*
 * Runs conversation -379 in a park; reply 1 fails in turn one.
 */
import { park } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-379, '野餐邀请', park({ variant: 4 }));

export const solve = replies(0, 1, 0);
export const wrong = repliesUntilRestart(1);
