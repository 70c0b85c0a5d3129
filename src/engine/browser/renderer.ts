/*
 * Creates the shared WebGL renderer, which PixiJS requires to be initialised before drawing.
 */
import { WebGLRenderer } from 'pixi.js';

export const renderer = new WebGLRenderer<HTMLCanvasElement>();
