import {
  Camera,
  type Color,
  colorOf,
  instantiate,
  node,
  part,
  resetEngine,
  runFrame,
  Shape,
  stage,
  type Touch,
} from '../../../src/engine';
import { draw, openPage, picturesLoaded } from '../../../src/engine/browser';
import { scenes } from './scenes';

const paper = Object.assign(document.createElement('canvas'), { width: 750, height: 1334 });
const pixels = paper.getContext('2d', { willReadFrequently: true })!;

/** Shows a scene and reads the colours at its points. */
async function look(name: string): Promise<Color[]> {
  resetEngine();
  stage.canvas = stage.root.add(instantiate(node('Canvas', {}, node('Main Camera', {}, part(Camera)))));
  stage.fit();
  const { scene, colors } = scenes[name]!;
  stage.canvas.add(instantiate(scene));
  for (let i = 0; i < 5; i++) {
    runFrame();
    draw();
  }
  await picturesLoaded();
  draw();
  pixels.fillStyle = '#000000';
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
      if (thing.get(Shape)) thing.on(phase, tell, touches);
    }
  }
  runFrame();
  for (const thing of stage.canvas!.all()) thing.off({ target: touches });
  return heard;
}

await openPage(document.querySelector<HTMLElement>('#game')!);

const drawing = { look, touches };
export type DrawingPage = typeof drawing;
Object.assign(window, { drawing });
