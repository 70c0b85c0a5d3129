import { pictures } from '../../load/pictures';
import { type Picture, pictureNamed } from '../../show/picture';
import type { Size } from '../../tree/geometry';
import { atMost } from '../patience';
import { newCanvas, type Shared, TextureStore } from './textures';

/** The longest side of a picture in device pixels. */
const MOST = 2048;
/** A browser holds a whole document for each drawing, so only so many stay: those that were used last. */
const KEPT = 400;

const store = new TextureStore(10_000);
const images = new Map<string, HTMLImageElement | 'loading' | 'broken'>();
let loading = 0;
const waiting: (() => void)[] = [];

async function load({ name, address }: Picture) {
  images.set(name, 'loading');
  loading++;
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = address;
  try {
    await image.decode();
    images.set(name, image);
  } catch {
    images.set(name, 'broken');
    console.error(`picture "${name}" ${pictures.has(name) ? 'is broken' : 'is missing'}`);
  }
  if (--loading === 0) for (const call of waiting.splice(0)) call();
}

/** A scene waits for its pictures, but not longer than this, in milliseconds. */
const PATIENCE = 1000;

/** Decodes pictures before anything shows them. */
export function preparePictures() {
  pictures.prepareWith(names => {
    const fresh = names.filter(name => !images.has(name));
    return atMost(PATIENCE, Promise.all(fresh.map(name => load(pictureNamed(name)))));
  });
}

/** Settles when no picture is loading any more. */
export const picturesLoaded = () => (loading ? new Promise<void>(done => waiting.push(done)) : Promise.resolve());

/** The placeholder for a picture that can't be shown. */
function drawGap(context: CanvasRenderingContext2D, { width, height }: HTMLCanvasElement) {
  const edge = Math.min(width, height) / 16;
  context.fillStyle = '#FFF6E3';
  context.strokeStyle = '#E7C193';
  context.lineWidth = edge;
  context.beginPath();
  context.roundRect(edge, edge, width - 2 * edge, height - 2 * edge, 3 * edge);
  context.fill();
  context.stroke();
}

/** A picture's texture for a size and a resolution in device pixels per design px; null while it is loading. */
export function pixelsOf(picture: Picture | null, place: Size, sharp: number): Shared | null {
  if (!picture) return null;
  const image = images.get(picture.name);
  if (!image) void load(picture);
  if (!image || image === 'loading') return null;
  // to the end of the list, which is tidied from its beginning
  images.delete(picture.name);
  images.set(picture.name, image);
  const { width, height } = picture.size;
  const wanted = sharp * Math.max(place.width / width, place.height / height);
  const scale = Math.min(Math.max(wanted, 0.1), MOST / Math.max(width, height));
  const found = store.find(picture.name, other => other >= scale * 0.9 && other <= scale * 2);
  if (found) return found;
  const [canvas, context] = newCanvas(width * scale, height * scale);
  if (image === 'broken') drawGap(context, canvas);
  else context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return store.add(picture.name, scale, canvas);
}

export function tidyPictures(now: number) {
  store.tidy(now);
  for (const name of [...images.keys()].slice(0, -KEPT)) images.delete(name);
}
