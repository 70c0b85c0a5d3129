import { type Label, label, type Node, type NodeSpec, type Point, shape } from '#engine';
import { ink, white } from '../scenery/palette';
import { bubbleTail } from '../scenery/saying';

const TAIL = 204.696;
const BOTTOM = 65;
const MARGIN = 32;
const WIDTH = 540;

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

/** A white bubble whose text is typed: with its label and its tail, for the fields of what types it. */
export function speechBubble(name: string, place: Point = { x: 0, y: 0 }) {
  const text = label('Text', '', { width: WIDTH - 2 * MARGIN }, { size: 40, wraps: true, align: 'left' });
  const tail = bubbleTail('Subscript', { x: -TAIL, y: -BOTTOM }, -30);
  const look = { fill: white, line: ink, radius: 40 };
  const bubble: NodeSpec = shape(name, { ...place, width: WIDTH, height: 2 * BOTTOM, active: false }, look, text, tail);
  return { bubble, text, tail };
}
