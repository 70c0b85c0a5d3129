import { Cfg } from '../../src/data/Cfg';
import { Language } from '../../src/data/Language';
import type { LanguageCode } from '../../src/data/rows';
import { GameLanguage, originOf, translate } from '../../src/data/texts';
import { type Box, box, Label, Mask, type Node, type Point, RichText, Shape } from '../../src/engine';
import { Shrinks } from '../../src/frame/fit/Shrinks';
import { onScreen } from '../../src/play/gestures';
import { boxOnScreen, opacityOf } from '../../src/play/solving';
import { hides } from '../levels/checks/reach';

/** In these languages no text may be missing or run out of its box. A new one joins when it is translated. */
export const COMPLETE: readonly LanguageCode[] = ['zh', 'tw', 'en', 'ja', 'ko', 'de'];

const WRITES_CHINESE = ['zh', 'tw', 'ja'];
/** Characters, and signs of full width. */
const CHINESE = /[\p{Script=Han}\u3000-\u303f\uff01-\uff60]/u;
/** Letters below this many px are too small to read. */
const SMALLEST = 22;

/** What is wrong with the words of a text in the current language. The game knows the text by its Chinese source. */
export function wrongWords(source: string, shown = translate(source)) {
  const isWrong = CHINESE.test(shown) && !WRITES_CHINESE.includes(Language.instance.lan);
  if (GameLanguage.get(source) === '' || (isWrong && shown === source)) return 'is not translated';
  if (isWrong) return 'has Chinese characters';
}

/** The face on which a text stands: a panel, button, bubble or sign around it or behind it. */
function faceUnder(text: Node, at: Point) {
  for (let node = text; node.parent && !node.get(Mask)?.enabled; node = node.parent) {
    const { drawn } = node.parent;
    const behind = drawn.slice(0, drawn.indexOf(node)).reverse();
    const face = [...behind.flatMap(other => [other, ...other.children]), node.parent].find(
      other => other.isLive && hides(other, at),
    );
    if (face) return face;
  }
}

/** The part of the screen that the letters take. */
function inkOf({ node, align, lineHeight }: Label, lines: string[], width: number): Box {
  const free = node.width - width;
  const height = (lines.length - 0.4) * lineHeight;
  const x = node.rect.x + { left: 0, center: free / 2, right: free }[align];
  const ink = { x, y: node.rect.y + (node.height - height) / 2, width, height };
  return box.around(box.corners(ink).map(corner => onScreen(node, corner)));
}

/** By how much a text or what it stands in was made smaller for want of room. */
const shrunkBy = (node: Node | null): number =>
  node ? (node.get(Shrinks) ? node.scale : 1) * shrunkBy(node.parent) : 1;

function misfit(label: Label) {
  const { node, size, lineHeight } = label;
  const lines = label.brokenLines();
  const width = label.widthOf(...lines);
  if (label.wraps && width > node.width + 1) return 'has too long a word';
  if (label.wraps && node.height && lines.length * lineHeight > node.height + 1) return 'has too many lines';
  if (node.name === 'title' && lines.length > 2) return 'takes more than two lines';
  if (size * shrunkBy(node) < SMALLEST) return 'is too small to read';
  // an outlined text can be read on anything
  if (label.outline) return;
  const ink = inkOf(label, lines, width);
  const face = faceUnder(node, box.centre(ink));
  if (!face || face.get(Shape)?.form === 'polygon') return;
  const room = boxOnScreen(face);
  if (ink.x < room.x - 1 || ink.x + ink.width > room.x + room.width + 1) return `is too wide for its "${face.name}"`;
  if (ink.height > room.height + 1) return `is too high for its "${face.name}"`;
}

/** What is wrong with the text on a node in the current language, if anything. */
export function complaint(node: Node) {
  const label = node.get(Label);
  const text = label?.text ?? node.get(RichText)?.text;
  // numbers are the same in all languages
  if (!text || !/\p{L}/u.test(text)) return;
  const source = originOf(text)?.format ?? label?.source ?? text;
  // what was never shown has not been translated yet
  if (!node.isLive) return wrongWords(source);
  if (/%[sd]/.test(text)) return 'has an unfilled place';
  return wrongWords(source, text) ?? (label && opacityOf(node) > 0.95 ? misfit(label) : undefined);
}

/** What is wrong with the texts below a node, a line each. */
export const complaints = (root: Node) =>
  root.all().flatMap(node => {
    const found = complaint(node);
    return found ? `${Language.instance.lan}: "${node.get(Label)?.text ?? node.get(RichText)?.text}" ${found}` : [];
  });

/** The same in each language in turn. Screens need some frames to make room for another one. */
export async function complaintsInEach(root: Node, settle: () => Promise<void>) {
  const found: string[] = [];
  for (const language of COMPLETE) {
    await Cfg.Language.load(language);
    Language.instance.lan = language;
    await settle();
    found.push(...complaints(root));
  }
  return found;
}
