import { Container } from 'pixi.js';
import { Particles } from '../../particles/particles';
import { cameraFor, viewOf } from '../../show/camera';
import { Drawing } from '../../show/drawing';
import { eachJiggle } from '../../show/jiggle';
import { Label } from '../../show/label';
import { Shape } from '../../show/shape';
import { Sprite } from '../../show/sprite';
import { finishNewcomers } from '../../time/loop';
import { screen } from '../../tree/screen';
import { stage } from '../../tree/stage';
import { DrawingPainter } from './drawingPainter';
import { endLeft, GroupView, tilt } from './groupView';
import { LabelPainter } from './labelPainter';
import { startLetters, tidyLetters } from './letters';
import { paintWith } from './painters';
import { ParticlesPainter } from './particlesPainter';
import { preparePictures, tidyPictures } from './pictures';
import { rebatch, renderer, repaint, startRenderer } from './renderer';
import { forgetGradients, ShapePainter } from './shapePainter';
import { SpritePainter } from './spritePainter';
import { enlarged } from './view';

const TIDY_EVERY = 120;

const world = new Container({ isRenderGroup: true });
/** A render group doesn't note changes of its own root, so the camera moves this one. */
const seen = world.addChild(new Container());
let root: GroupView | null = null;
let drawn = 0;

export async function startDrawing(canvas: HTMLCanvasElement) {
  const { width, height } = screen.frame;
  await startRenderer(canvas, width, height);
  // PixiJS, which has listened first, draws again by then
  canvas.addEventListener('webglcontextrestored', startOver);
  await startLetters();
  preparePictures();
  paintWith(Sprite, sprite => new SpritePainter(sprite));
  paintWith(Label, label => new LabelPainter(label));
  paintWith(Shape, shape => new ShapePainter(shape));
  paintWith(Drawing, drawing => new DrawingPainter(drawing));
  paintWith(Particles, particles => new ParticlesPainter(particles));
}

/** The device had taken the graphics memory away, and with it all that was drawn on canvases and textures. */
function startOver() {
  root?.end();
  root = null;
  tidyPictures(Number.POSITIVE_INFINITY);
  tidyLetters(Number.POSITIVE_INFINITY);
  forgetGradients();
  repaint.isDue = true;
}

/** Shows the scene as it stands now. */
export function draw() {
  repaint.isDue = true;
  drawChanges();
}

/** PixiJS notes every change to what it shows, for its own next picture. */
function hasChanged() {
  const { structureDidChange, childrenToUpdate, childrenRenderablesToUpdate } = world.renderGroup;
  return (
    structureDidChange ||
    childrenRenderablesToUpdate.index > 0 ||
    Object.values(childrenToUpdate).some(({ index }) => index > 0)
  );
}

/** Like `draw`, but leaves the last picture on the screen when nothing has changed. */
export function drawChanges() {
  // a shader that PixiJS first uses while the graphics are away has no textures when they are back
  if (renderer.context.isLost) return;
  finishNewcomers();
  const { frame, visible } = screen;
  if (renderer.width !== frame.width || renderer.height !== frame.height) {
    renderer.resize(frame.width, frame.height);
    repaint.isDue = true;
  }
  if (root?.node !== stage.root) {
    root?.end();
    root = new GroupView(stage.root);
    seen.addChild(root.display);
  }
  const pixels = frame.height / visible.height;
  const { a: zoom, x, y } = viewOf(cameraFor(''));
  seen.position.set(x * pixels, (visible.height - y) * pixels);
  seen.scale.set(zoom * pixels);
  root.copy(pixels * enlarged({ scaleX: zoom, scaleY: zoom }));
  endLeft();
  eachJiggle(tilt);
  if (repaint.isDue || hasChanged()) {
    if (rebatch.isDue) world.renderGroup.structureDidChange = true;
    rebatch.isDue = false;
    renderer.render(world);
  }
  repaint.isDue = false;
  if (++drawn % TIDY_EVERY) return;
  tidyPictures(performance.now());
  tidyLetters(performance.now());
}
