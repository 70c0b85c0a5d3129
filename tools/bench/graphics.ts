import { renderer } from '../../src/engine/browser/drawing/renderer';

/** Waits for a machine without a graphics card to paint what it was given, so that no timed frame has to. */
export function untilPainted() {
  const { gl } = renderer;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** The script does all its drawing, but no pixel is painted: in software that would take hours for all levels. */
export async function withoutPixels<T>(work: () => Promise<T>) {
  const { gl } = renderer;
  gl.enable(gl.RASTERIZER_DISCARD);
  try {
    return await work();
  } finally {
    gl.disable(gl.RASTERIZER_DISCARD);
  }
}
