/*
 * Drags the four sunrise boards to their places as a hint.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './sunrise';

export default boardsHint(scene, ways);
