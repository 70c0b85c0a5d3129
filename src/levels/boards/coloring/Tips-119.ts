/*
 * Demonstrates the turtle solution, including the board that crosses the frame.
 */
import { boardsHint } from './boardsHint';
import { scene, ways } from './turtle';

export default boardsHint(scene, ways);
