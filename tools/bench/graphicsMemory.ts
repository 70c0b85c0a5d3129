import { TexturePool } from 'pixi.js';
import { resetEngine } from '../../src/engine';
import { draw } from '../../src/engine/browser';
import { tidyLetters } from '../../src/engine/browser/drawing/letters';
import { tidyPictures } from '../../src/engine/browser/drawing/pictures';
import { renderer } from '../../src/engine/browser/drawing/renderer';
import { playMoves } from '../../src/play/solving';
import { placedLevel } from '../look/levelScreen.ts';
import { openQuietly } from '../look/openQuietly.ts';
import { Viewing } from '../look/Viewing.ts';
import { levelIDs, openStage, solutionOf } from './levelFrames.ts';

const GL = WebGL2RenderingContext;
type Size = [width: number, height: number];

/** The bytes of each texture and buffer. */
const held = new Map<object, number>();
let now = 0;
let most = 0;

function hold(what: object, [width, height]: Size, samples = 1) {
  const bytes = 4 * width * height * samples;
  now += bytes - (held.get(what) ?? 0);
  held.set(what, bytes);
  most = Math.max(most, now);
}
const release = (what: object) => hold(what, [0, 0]);
const texture = () => renderer.gl.getParameter(GL.TEXTURE_BINDING_2D);
const buffer = () => renderer.gl.getParameter(GL.RENDERBUFFER_BINDING);

/** Notes the calls of a WebGL function. They aren't carried out: nothing looks at the pixels. */
function note(name: keyof WebGL2RenderingContext, how: (...args: never[]) => void) {
  Object.assign(GL.prototype, { [name]: how });
}

note('texImage2D', (_target: number, level: number, _format: number, ...size: Size) => {
  // smaller copies of a picture don't count
  if (!level) hold(texture(), size);
});
note('renderbufferStorage', (_target: number, _format: number, ...size: Size) => hold(buffer(), size));
note('renderbufferStorageMultisample', (_target: number, samples: number, _format: number, ...size: Size) =>
  hold(buffer(), size, samples),
);
note('deleteTexture', release);
note('deleteRenderbuffer', release);
const UNSEEN = ['texSubImage2D', 'generateMipmap', 'clear', 'drawElements', 'drawArrays', 'blitFramebuffer'] as const;
for (const name of UNSEEN) note(name, () => {});

/** What fills the memory stays longer than the frames between two pictures. */
const FRAMES_PER_PICTURE = 4;
const SECONDS_AFTER_THE_MOVES = 5;

class DrawnViewing extends Viewing {
  private frames = 0;

  override async frame() {
    await super.frame();
    if (++this.frames % FRAMES_PER_PICTURE === 0) draw();
  }
}

/** The most megabytes of graphics memory that a level takes at any moment, from its start to the result screen. */
async function graphicsMemory(levelID: string) {
  most = now;
  for (const [step, moves] of await solutionOf(levelID)) {
    const view = new DrawnViewing(levelID, 1, placedLevel, []);
    await openStage(view, levelID, step);
    await view.wait(1);
    await playMoves(moves, view);
    await view.wait(SECONDS_AFTER_THE_MOVES);
  }
  // what a level leaves behind for a while would count with the next one
  resetEngine();
  draw();
  const later = performance.now() + 60_000;
  tidyPictures(later);
  tidyLetters(later);
  TexturePool.clear();
  return most / 1e6;
}

await openQuietly();

const memory = { levelIDs, graphicsMemory };
export type MemoryPage = typeof memory;
Object.assign(window, { memory });
