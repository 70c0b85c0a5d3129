import { clamp, type Label, label, type Node, type NodeSpec, type Point, shape } from '#engine';
import { ink, white } from '../scenery/palette';
import { bubbleTail } from '../scenery/saying';

const TAIL = 204.696;
const BOTTOM = 65;
const MARGIN = 32;
const WIDTH = 540;
const NARROWEST = 190;
/** From the tail's base to its tip, on the left side. */
const TIP = { x: -30, y: -50 };
/** From the bubble's side to the tail's base. */
const INSET = WIDTH / 2 - TAIL;

/** Puts a bubble's tail on the speaker's side: 0 is the left. */
export function lineUp(tail: Node, side: number) {
  tail.x = side === 0 ? -TAIL : TAIL;
  tail.scaleX = side === 0 ? 1 : -1;
}

/** Makes room for so many lines; the bubble grows upwards. */
export function fitBubble(bubble: Node, text: Label, lines: number) {
  text.node.height = lines * text.lineHeight;
  bubble.height = text.node.height + 2 * MARGIN;
  bubble.anchorY = BOTTOM / bubble.height;
  text.node.y = bubble.height / 2 - BOTTOM;
}

/** Puts the tail on the upper edge, for a bubble that hangs below its speaker, or back on the lower one. */
export function flipBubble(bubble: Node, tail: Node, below: boolean) {
  tail.y = below ? bubble.height - BOTTOM : -BOTTOM;
  tail.scaleY = below ? -1 : 1;
}

/** Where the tail ends, in the bubble's space. */
export const tipOf = (tail: Node): Point => ({ x: tail.x + TIP.x * tail.scaleX, y: tail.y + TIP.y * tail.scaleY });

/** Narrows the bubble to its text and slides it along its tail, which stays put, until it lies between two edges. */
export function slideBubble(bubble: Node, text: Label, tail: Node, textWidth: number, [left, right]: [number, number]) {
  const half = Math.max(NARROWEST, textWidth + 2 * MARGIN + 8) / 2;
  const wanted = tail.x + tail.scaleX * (half - INSET);
  const middle = clamp(wanted, left + half, right - half);
  bubble.width = 2 * half;
  bubble.anchorX = 0.5 - middle / bubble.width;
  text.node.x = middle + (text.node.width - textWidth) / 2;
}

/** A white bubble whose text is typed: with its label and its tail, for the fields of what types it. */
export function speechBubble(name: string, place: Point = { x: 0, y: 0 }) {
  const text = label('Text', '', { width: WIDTH - 2 * MARGIN }, { size: 40, wraps: true, align: 'left' });
  const tail = bubbleTail('Subscript', { x: -TAIL, y: -BOTTOM }, TIP.x);
  const look = { fill: white, line: ink, radius: 40 };
  const bubble: NodeSpec = shape(name, { ...place, width: WIDTH, height: 2 * BOTTOM, active: false }, look, text, tail);
  return { bubble, text, tail };
}
