import {
  backOut,
  Component,
  clamp,
  Label,
  label,
  type Node,
  node,
  type Point,
  part,
  partOf,
  shape,
  tween,
} from '#engine';
import { ink, white } from '../scenery/palette';
import { bubbleTail } from '../scenery/saying';
import { typewriterDialogue } from './typewriterDialogue';
import { centreLines, Typing } from './typing';

const MARGIN = { x: 28, y: 20 };
const TAIL_HEIGHT = 50;
/** The least distance from the tail to the bubble's side. */
const CORNER = 58;
/** No bubble reaches further from the middle of the level. */
const EDGE = 364;
const SECONDS_PER_LETTER = 0.03;
const SECONDS_TO_READ = 0.5;

/** Sizes a bubble to its label's text. The node stands at the tail's tip, so the tail stays on the speaker. */
class FittedBubble extends Component {
  body!: Node;
  label!: Label;
  /** How far the bubble's middle would like to be from the tail. */
  shift = 0;

  override onLoad() {
    this.fit();
  }

  fit() {
    const { body, label, node } = this;
    const { count, width } = centreLines(label);
    label.node.height = count * label.lineHeight;
    body.width = Math.max(width + 2 * MARGIN.x, 2 * CORNER);
    body.height = label.node.height + 2 * MARGIN.y;
    const half = body.width / 2;
    const onStage = clamp(this.shift, half - EDGE - node.x, EDGE - half - node.x);
    body.position = { x: clamp(onStage, CORNER - half, half - CORNER), y: TAIL_HEIGHT + body.height / 2 };
  }
}

/** Fills a bubble until its first letter is typed. */
class Dots extends Component {
  body!: Node;
  label!: Label;

  override lateUpdate() {
    const { body, label, node } = this;
    node.position = body.position;
    node.opacity = label.node.opacity && label.typed ? 0 : 255;
  }
}

/** A speech bubble that pops up when its level asks, types its line and stays. Scenes make it with `dialogue`. */
export class Dialogue extends Component {
  label!: Label;
  private readonly typing = new Typing(this);

  /** Calls back once, when the line has been typed and read. A further call starts over and drops the earlier callback. */
  init(onDone = () => {}) {
    const { node, label } = this;
    this.cancel();
    node.stopTweens();
    Object.assign(node, { active: true, opacity: 255, scale: 0 });
    node.get(FittedBubble)?.fit();
    this.typing.set(label, label.source);
    tween(node).to(0.25, { scale: 1 }, backOut);
    this.after(0.15, () => this.typing.start(SECONDS_PER_LETTER, () => this.after(SECONDS_TO_READ, onDone)));
  }

  /** Like `init`, with another line. */
  say(line: string, onDone?: () => void) {
    this.label.text = line;
    this.init(onDone);
  }
}

/** Plays bubbles one after the other; each stays on screen. */
export function converse([first, ...rest]: readonly Dialogue[], onDone = () => {}) {
  first ? first.init(() => converse(rest, onDone)) : onDone();
}

/** `x` and `y` are the tip of the tail, just above the speaker's head. The bubble grows upwards from there. */
export interface BubblePlace extends Point {
  /** The widest that the bubble gets (350, so that two fit side by side). */
  width?: number;
  /** Moves the bubble sideways along its tail. */
  shift?: number;
  /** Moves the tail's tip sideways from there, to a speaker beside the bubble. */
  lean?: number;
}

function fittedBubble(words: string, { width = 350, shift = 0, lean = 0 }: BubblePlace) {
  const text = label('text', words, { width: width - 2 * MARGIN.x }, { size: 34, wraps: true, align: 'left' });
  const body = shape('body', {}, { fill: white, line: ink, radius: 36 }, text);
  const line = partOf(text, Label);
  const pieces = [
    body,
    bubbleTail('tail', { y: TAIL_HEIGHT + 3 }, lean),
    part(FittedBubble, { body, label: line, shift }),
  ];
  return { line, body, pieces };
}

/** A hidden bubble with a `Dialogue`; a level declares its field with `needs(Dialogue)`. */
export function dialogue(name: string, words: string, place: BubblePlace) {
  const { line, pieces } = fittedBubble(words, place);
  return node(name, { x: place.x, y: place.y, active: false }, ...pieces, part(Dialogue, { label: line }));
}

/** A bubble of the same look that types itself, `delayTime` seconds after the level is shown. */
export function selfTyping(name: string, words: string, place: BubblePlace, delayTime = 0) {
  const { line, body, pieces } = fittedBubble(words, place);
  const dot = (x: number) => shape('dot', { x, width: 12, height: 12 }, { fill: ink, radius: 6 });
  const dots = node('dots', {}, part(Dots, { body, label: line }), ...[-24, 0, 24].map(dot));
  const typewriter = part(typewriterDialogue, { label: line, beginShow: true, delayTime, incrementScale: 0.08 });
  return node(name, { x: place.x, y: place.y }, ...pieces, dots, typewriter);
}
