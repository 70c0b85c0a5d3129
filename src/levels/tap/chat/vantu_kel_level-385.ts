/*
 * Runs conversation -385 in a living room at dusk; reply 1 fails at once.
 */
import { livingRoom } from '#scenery';
import { chatLevel, replies, repliesUntilRestart } from './chatLevel';

export default chatLevel(-385, '旺叔学手机', livingRoom({ variant: 2, time: 'dusk' }));

export const solve = replies(0, 1, 1);
export const wrong = repliesUntilRestart(1);
