/*
 * Runs inside the browser: opens the engine's page and hands the tests a set of functions through
 * `window.drawing`. They work on one shared stage and renderer, so `look`, `redraws` and
 * `exchangeText` reset the engine before they build their scene. `touches` instead listens to the
 * scene that an earlier `look` has left. `drawing` is set last, so its presence means that the
 * page is open.
 */
import {
  Camera,
  type Color,
  colorOf,
  Drawing,
  instantiate,
  Label,
  label,
  Mask,
  node,
  part,
  picture,
  pictureNamed,
  resetEngine,
  runFrame,
  Shape,
  Sprite,
  shape,
  stage,
  type Touch,
} from '../../../src/engine';
import { draw, openPage, picturesLoaded } from '../../../src/engine/browser';
import { drawChanges } from '../../../src/engine/browser/drawing/draw';
import { pixelsOf } from '../../../src/engine/browser/drawing/pictures';
import { renderer } from '../../../src/engine/browser/drawing/renderer';
import { packPictures as bring } from '../../../src/engine/load/pictures';
import { scenes } from './scenes';

/**
 * A 2D canvas to copy the picture onto, since `getImageData` does not exist on a WebGL context.
 */
const paper = Object.assign(document.createElement('canvas'), { width: 750, height: 1334 });
const pixels = paper.getContext('2d', { willReadFrequently: true })!;

/** Shows a scene and reads the colours at its points. */
async function look(name: string): Promise<Color[]> {
  resetEngine();
  stage.canvas = stage.root.addChild(instantiate(node('Canvas', {}, node('Main Camera', {}, part(Camera)))));
  stage.fit();
  const { scene, colors } = scenes[name]!;
  stage.canvas.addChild(instantiate(scene));
  // `Stamps` fills one circle a frame and the longest list has 12, so 15 frames finish it. Drawing
  // after each frame makes the strokes arrive over many draws instead of in one.
  for (let i = 0; i < 15; i++) {
    runFrame();
    draw();
  }
  await picturesLoaded();
  // Shows pictures that arrived during the wait. No await may come between this and the copy
  // below: a WebGL canvas can lose its content once the browser has presented it.
  draw();
  pixels.fillStyle = '#000000';
  // Covers the last scene's pixels, and makes places where nothing is drawn read as black.
  pixels.fillRect(0, 0, 750, 1334);
  pixels.drawImage(document.querySelector('canvas')!, 0, 0);
  return colors.map(([x, y]) => {
    const [red, green, blue] = pixels.getImageData(375 + x, 667 - y, 1, 1).data;
    return colorOf(red!, green!, blue!);
  });
}

/** What the things in the scene hear of the pointers in one frame. */
function touches(): string[] {
  const heard: string[] = [];
  for (const thing of stage.canvas!.all()) {
    for (const phase of ['start', 'move', 'end', 'cancel'] as const) {
      const tell = ({ fingers }: Touch) => void heard.push(`${thing.name} ${phase}, ${fingers.length} down`);
      // The function itself serves as the listeners' target, so that one `off` per thing removes
      // them all below.
      if (thing.get(Shape)) thing.on(phase, tell, touches);
    }
  }
  // The listeners are added after the click and still hear it, because this frame is what delivers
  // it.
  runFrame();
  for (const thing of stage.canvas!.all()) thing.off({ target: touches });
  return heard;
}

/** For each kind of change, whether the refresh after it draws, and whether the one after that does. */
async function redraws() {
  resetEngine();
  const box = { width: 100, height: 100 };
  const scene = node(
    'Canvas',
    {},
    node('Main Camera', {}, part(Camera)),
    picture('cow', 'cow', box),
    picture('cut', 'fish', box, part(Drawing)),
    label('word', 'A'),
    node('wipe', box, part(Drawing), part(Mask, { shape: 'drawing' }), shape('layer', box, { fill: '#ff0000' })),
  );
  stage.canvas = stage.root.addChild(instantiate(scene));
  const find = (path: string) => stage.canvas!.find(path)!;
  const wipe = find('wipe').get(Drawing)!;
  const stamp = (x: number) => {
    wipe.circle(x, 0, 10);
    wipe.fill();
  };
  stamp(0);
  // A picture that arrived later could cause a draw that no change below had asked for.
  await picturesLoaded();
  let renders = 0;
  const counter = {
    // Counts renders to the view itself; those into other targets do not show that the screen was
    // drawn.
    prerender: ({ target }: { target?: unknown }) => target === renderer.view.renderTarget && renders++,
  };
  renderer.runners.prerender.add(counter);
  const refresh = () => {
    renders = 0;
    runFrame();
    drawChanges();
    return renders > 0;
  };
  // These run in this order on one scene, so later ones build on earlier ones: `share` needs the
  // cut made by `cut`, and `hide` and `destroy` come after the other changes to their nodes.
  // `start` changes nothing and stands for the first draw of the scene.
  const changes = {
    start: () => {},
    move: () => find('cow').x++,
    fade: () => find('cow').opacity--,
    tint: () => (find('word').color = '#00ff00'),
    picture: () => (find('cow').get(Sprite)!.picture = find('cut').get(Sprite)!.picture),
    text: () => (find('word').get(Label)!.text = 'B'),
    fill: () => (find('wipe/layer').get(Shape)!.fill = '#0000ff'),
    cut: () => Object.assign(find('cut').get(Sprite)!, { cut: 'around', share: 0.5 }),
    share: () => (find('cut').get(Sprite)!.share = 0.6),
    wipe: () => stamp(5),
    camera: () => find('Main Camera').x++,
    hide: () => (find('cow').active = false),
    destroy: () => find('word').destroy(),
  };
  const drawn = Object.entries(changes).map(([name, change]) => {
    change();
    // The order of the fields matters: the first refresh takes up the change, the second must find
    // nothing left to do.
    return { name, after: refresh(), atRest: refresh() };
  });
  renderer.runners.prerender.remove(counter);
  return drawn;
}

/** Gives a label the text of another one, and tells later whose texture and canvas still take memory. */
function exchangeText() {
  resetEngine();
  const camera = node('Main Camera', {}, part(Camera));
  stage.canvas = stage.root.addChild(
    instantiate(node('Canvas', {}, camera, label('one', 'old'), label('other', 'new'))),
  );
  draw();
  // The two newest textures that are backed by a canvas belong to the labels just drawn, 'old'
  // before 'new'.
  const texts = renderer.texture.managedTextures.filter(each => each?.resource instanceof HTMLCanvasElement).slice(-2);
  const canvases = texts.map(text => text.resource as HTMLCanvasElement);
  stage.canvas.find('one')!.get(Label)!.text = 'new';
  // A text out of use need not go at once, so many refreshes pass before the check.
  for (let i = 0; i < 200; i++) drawChanges();
  draw();
  // A canvas set to width 0 gives up its pixels, so each pair tells whether the texture is still
  // managed and whether its canvas still has any.
  return texts.map((text, i) => [renderer.texture.managedTextures.includes(text), canvases[i]!.width > 0]);
}

/** Brings so many pictures along, and tells whether the first of them can still be shown afterwards. */
async function outgrow(count: number) {
  const size = { width: 20, height: 20 };
  for (let i = 0; i < count; i++) {
    // The radius differs each time, so no two pictures have the same source.
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><circle r="${i}"/></svg>`;
    bring({ [`past ${i}`]: { ...size, svg } });
  }
  await picturesLoaded();
  for (let i = 0; i < 200; i++) drawChanges();
  // The first request may find the picture gone and start loading it again; the answer that counts
  // is the one after the wait.
  pixelsOf(pictureNamed('past 0'), size, 1);
  await picturesLoaded();
  return !!pixelsOf(pictureNamed('past 0'), size, 1);
}

/** What a device does that needs memory: it takes the graphics away, and gives them back later. */
async function turnGraphics(how: 'lost' | 'restored') {
  // Listens before the call, so that the event cannot be missed.
  const done = new Promise(heard => renderer.canvas.addEventListener(`webglcontext${how}`, heard, { once: true }));
  const tools = renderer.context.extensions.loseContext!;
  // `restoreContext` works just on a context lost through `loseContext`, so 'restored' must follow
  // 'lost'; otherwise the event never comes and this waits forever.
  how === 'lost' ? tools.loseContext() : tools.restoreContext();
  await done;
}

await openPage(document.querySelector<HTMLElement>('#game')!);

const drawing = { look, touches, redraws, exchangeText, outgrow, turnGraphics };
export type DrawingPage = typeof drawing;
Object.assign(window, { drawing });
