/*
 * Shows the five balloon boards being dragged home, small one last.
 */
import { scene, ways } from './balloon';
import { boardsHint } from './boardsHint';

export default boardsHint(scene, ways);
