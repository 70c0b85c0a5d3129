/*
 * Assembles the coffee bubble as a node tree: tail, cup picture, typed words, video button and a
 * bar below the button. The root starts inactive, so it stays hidden until it is activated. The
 * inner nodes are also exported, to be addressed on their own.
 */
import { Label, node, part, partOf, picture, shape } from '#engine';
import { bubbleTail, coral, fillBar, ink, white } from '#scenery';
import { typewriterDialogue } from '#talk';
import { typedText } from '../parts/typedText';
import { sized, videoPill } from '../parts/widgets';

const words = typedText({ width: 296, height: 130 }, 30);
/**
 * The dialogue has to get the Label of the same words that hang here as a child.
 */
export const imgBubble = node('ImgBubble', { y: 64 }, part(typewriterDialogue, { label: partOf(words, Label) }), words);
export const btnGameEvent = videoPill('btnGameEvent', '来一杯', { x: -14, y: -52, width: 270, height: 84 });
const barPlace = { x: -14, y: -124, width: 250, height: 34 };
export const btnGameEventProg = fillBar('btnGameEventProg', barPlace, { fill: coral });

/** The bubble that sells double income for a video. */
export const order = shape(
  'order',
  { x: -192, y: 250, width: 340, height: 304, active: false },
  { fill: white, line: ink, radius: 40 },
  bubbleTail('_tail', { x: 166, y: 20, angle: 90 }, 0),
  picture('_cup', 'hot-beverage', sized(96, { x: 178, y: -84 })),
  imgBubble,
  btnGameEvent,
  btnGameEventProg,
);
