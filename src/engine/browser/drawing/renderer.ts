import { WebGLRenderer } from 'pixi.js';
// masks are filters; the pointers and page elements that PixiJS would bring along stay out
import 'pixi.js/filters';
// some sites forbid scripts that are made from texts, which PixiJS would use
import 'pixi.js/unsafe-eval';

export const renderer = new WebGLRenderer<HTMLCanvasElement>();

/** Set by changes that the tree of PixiJS objects doesn't show, such as new pixels in a texture. */
export const repaint = { isDue: true };

/** Set when a texture goes: PixiJS binds it until its batches are sorted anew, even if no node shows it. */
export const rebatch = { isDue: false };

export function startRenderer(canvas: HTMLCanvasElement, width: number, height: number) {
  return renderer.init({ canvas, width, height, antialias: true, backgroundAlpha: 0, skipExtensionImports: true });
}
