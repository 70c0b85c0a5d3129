/*
 * Has a hand cover the fruit bowl picture, board by board.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './fruitBowl';

export default boardsHint(scene, ways);
