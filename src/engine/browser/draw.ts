/*
 * Renders the engine's scene with PixiJS through a tree of views that mirrors the nodes. The setup
 * has to finish before the first draw, which relies on the renderer and the registered painters.
 * Each draw fits the renderer to the screen, moves the world container by the camera, copies the
 * nodes into their views and renders.
 */
import { Container } from 'pixi.js';
import { Particles } from '../particles/particles';
import { cameraFor, viewOf } from '../show/camera';
import { Drawing } from '../show/drawing';
import { Label } from '../show/label';
import { Shape } from '../show/shape';
import { Sprite } from '../show/sprite';
import { screen } from '../tree/screen';
import { stage } from '../tree/stage';
import { DrawingPainter } from './drawingPainter';
import { endLeft, GroupView } from './groupView';
import { LabelPainter } from './labelPainter';
import { startLetters, tidyLetters } from './letters';
import { paintWith } from './painters';
import { ParticlesPainter } from './particlesPainter';
import { preparePictures, tidyPictures } from './pictures';
import { renderer, startRenderer } from './renderer';
import { ShapePainter } from './shapePainter';
import { SpritePainter } from './spritePainter';
import { enlarged } from './view';

const TIDY_EVERY = 120;

const world = new Container();
let root: GroupView | null = null;
let drawn = 0;

export async function startDrawing(canvas: HTMLCanvasElement) {
  const { width, height } = screen.frame;
  await startRenderer(canvas, width, height);
  await startLetters();
  preparePictures();
  paintWith(Sprite, sprite => new SpritePainter(sprite));
  paintWith(Label, label => new LabelPainter(label));
  paintWith(Shape, shape => new ShapePainter(shape));
  paintWith(Drawing, drawing => new DrawingPainter(drawing));
  paintWith(Particles, particles => new ParticlesPainter(particles));
}

/** Shows the scene as it stands now. */
export function draw() {
  const { frame, visible } = screen;
  if (renderer.width !== frame.width || renderer.height !== frame.height) renderer.resize(frame.width, frame.height);
  if (root?.node !== stage.root) {
    root?.end();
    root = new GroupView(stage.root);
    world.addChild(root.display);
  }
  // Screen pixels for one design unit: a frame 1920 high that shows 960 units gives 2.
  const pixels = frame.height / visible.height;
  const { a: zoom, x, y } = viewOf(cameraFor(''));
  // The design's y runs up from the bottom edge, so y is taken from the visible height: with 960
  // units at 2 pixels each, y 100 lands at 1720.
  world.position.set(x * pixels, (visible.height - y) * pixels);
  world.scale.set(zoom * pixels);
  root.copy(pixels * enlarged({ scaleX: zoom, scaleY: zoom }));
  // This has to follow the copy, because a view dropped by one parent may be taken by another
  // later in the same pass.
  endLeft();
  renderer.render(world);
  if (++drawn % TIDY_EVERY) return;
  tidyPictures(performance.now());
  tidyLetters(performance.now());
}
