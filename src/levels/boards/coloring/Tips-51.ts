/*
 * Turns the butterfly layout and its ways into an animated hint.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './butterfly';

export default boardsHint(scene, ways);
