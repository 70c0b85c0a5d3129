/*
 * Gathers six imported bindings into one default-exported array, in import order.
 */
import { a } from '../levels/x';
import { b } from '../../levels/x/y';
import { c } from '../screens';
import { d } from '../data/x';
import { e } from 'pixi.js';
import { f } from '../hosts/x';
export default [a, b, c, d, e, f];
