/*
 * Runs conversation -387 in a bedroom at night; reply 0 fails in turn two.
 */
import { bedroom } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-387, '衣柜里的怪物', bedroom({ variant: 8, time: 'night' }));

export const solve = replies(0, 1, 0);
export const wrong = repliesUntilRestart(0, 0);
