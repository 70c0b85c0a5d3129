/*
 * Lets a hand lay the four cottage boards, in solution order.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './cottage';

export default boardsHint(scene, ways);
