/*
 * Acts out the farmyard solution with its three boards in turn.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './farmyard';

export default boardsHint(scene, ways);
