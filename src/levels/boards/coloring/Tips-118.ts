/*
 * Plays the rocket solution as a hint, one drag per board.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './rocket';

export default boardsHint(scene, ways);
