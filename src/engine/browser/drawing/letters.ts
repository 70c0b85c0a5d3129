import { FONT, Label } from '../../show/label';
import { RichText } from '../../show/richText';
import { measureWith } from '../../show/text';
import { typeface } from '../../show/typeface';
import { stage } from '../../tree/stage';
import { atMost } from '../patience';
import { newCanvas, type Shared, TextureStore } from './textures';

/** How far below the middle of its line a letter stands, in parts of its size. */
const BASE = 0.37;

const LONGEST_WAIT = 3000;

const store = new TextureStore(0);
const [, ruler] = newCanvas(1, 1);
/** The font of a language's own characters. */
const fontOf = (language: string) => `${FONT}-${language}`;
/** As CSS writes it. Latin and Korean characters are the same in every font, as no other language has them. */
export const face = ({ size, font }: { size: number; font: string }) =>
  `bold ${size}px ${FONT}, ${font}, ${fontOf('ko')}, sans-serif`;

/** Increases when missing glyphs have loaded; every text is then redrawn. */
export let typefaces = 0;

/** Settles when the Latin glyphs have loaded, or after a time limit. */
export async function startLetters() {
  measureWith((text, size, font) => {
    ruler.font = face({ size, font });
    return ruler.measureText(text).width;
  });
  const redraw = () => {
    typefaces++;
    for (const node of stage.root.all()) {
      node.get(Label)?.fitNode();
      node.get(RichText)?.fitNode();
    }
  };
  const missing = () => console.warn('a slice of the typeface is missing');
  // Safari never fires `loadingdone`
  for (const slice of document.fonts) slice.loaded.then(redraw, missing);
  const done = () => {};
  const load = (font: string, text: string) => document.fonts.load(`bold 16px ${font}`, text).then(done, done);
  typeface.loadFor = (text, language) => load(fontOf(language), text);
  typeface.loadAll = async language => {
    const slices = [...document.fonts].filter(({ family }) => family === fontOf(language));
    // one at a time, so that the next level isn't kept waiting
    for (const slice of slices) if (slice.status === 'unloaded') await slice.load().catch(done);
  };
  await atMost(LONGEST_WAIT, load(FONT, 'A'));
}

/** A text with some room around it. It is white, for tinting; with an outline it has its colours already. */
export function lettersOf(label: Label, lines: string[], scale: number): Shared & { room: number } {
  const { size, align, lineHeight, outline, typed, node } = label;
  const font = face(label);
  const room = size * 0.3 + (outline?.width ?? 0);
  const color = outline ? node.color : '#ffffff';
  const key = JSON.stringify([lines, font, align, lineHeight, outline, typed, color, typefaces]);
  const found = store.find(key, other => other === scale);
  if (found) return Object.assign(found, { room });

  ruler.font = font;
  const widths = lines.map(line => ruler.measureText(line).width);
  const width = Math.max(...widths) + 2 * room;
  const height = lines.length * lineHeight + 2 * room;
  const [canvas, context] = newCanvas(width * scale, height * scale);
  context.scale(scale, scale);
  Object.assign(context, { font, lineJoin: 'round', fillStyle: color });
  let toCome = typed;
  for (const [i, whole] of lines.entries()) {
    const line = whole.slice(0, toCome);
    toCome = Math.max(0, toCome - whole.length);
    const free = width - 2 * room - widths[i]!;
    const x = room + (align === 'left' ? 0 : align === 'right' ? free : free / 2);
    const y = room + (i + 0.5) * lineHeight + BASE * size;
    if (outline) {
      context.strokeStyle = outline.color;
      context.lineWidth = outline.width * 2;
      context.strokeText(line, x, y);
    }
    context.fillText(line, x, y);
  }
  return Object.assign(store.add(key, scale, canvas), { room });
}

export const tidyLetters = (now: number) => store.tidy(now);
