import {
  type Box,
  box,
  bus,
  Component,
  clamp,
  instantiate,
  Label,
  label,
  type Node,
  type Point,
  part,
  type Size,
  shape,
} from '#engine';
import { Front } from '../../frame/layers';
import { ink, white } from '../scenery/palette';
import { speakUp } from '../scenery/saying';
import { STAGE } from '../scenery/stageSize';

export interface Reason {
  /** A few words below the wrong mark that say why; a text of the scene like any other. */
  why?: string;
}

const NAME = 'reason';
const MOST_WIDTH = 380;
/** How far from the middle levels play. */
const REACH = 360;
const PADDING = { x: 28, y: 14 };
/** From the middle of the mark to the edge of the words. */
const GAP = 82;

/** Seconds that it takes to read words: a Chinese sign takes the time of two letters, as it takes their room. */
const readingTime = (words: Label) => 1.4 + (0.13 * words.widthOf(words.text)) / words.size;

/** Goes as soon as the level is won or a story goes on. */
class Reasoning extends Component {
  override onLoad() {
    for (const event of ['level-won', 'hide-bottom'] as const) bus.on(event, () => this.node.destroy(), this);
  }
}

const plate = (why: string) =>
  shape(
    NAME,
    { zIndex: Front.Mark },
    { fill: white, line: ink, lineWidth: 5, radius: 30 },
    part(Reasoning),
    label('words', why, { width: MOST_WIDTH }, { size: 34, wraps: true }),
  );

/** Of the size that the words need. */
function written(why: string): Node {
  const reason = instantiate(plate(why));
  const words = reason.child(0)!.get(Label)!;
  const lines = words.brokenLines();
  reason.width = words.widthOf(...lines) + 2 * PADDING.x;
  reason.height = lines.length * words.lineHeight + 2 * PADDING.y;
  return reason;
}

/** Where words stand: below their mark, or above it at the bottom of the stage. */
function placeBeside(mark: Point, { width, height }: Size): Point {
  const reach = REACH - width / 2;
  const below = mark.y - GAP - height / 2;
  const isAtBottom = below - height / 2 < STAGE.bottom;
  return { x: clamp(mark.x, -reach, reach), y: isAtBottom ? mark.y + GAP + height / 2 : below };
}

/**
 * Says below a wrong mark why, long enough to read it. The bases do it for a `why`; in other places call it yourself.
 * Words about something else than the mark stand below another point.
 */
export function sayWhy(mark: Node, why: string, at: Point = mark) {
  const layer = mark.parent!;
  layer.child(NAME)?.destroy();
  const reason = written(why);
  layer.addChild(reason);
  reason.position = placeBeside(at, reason);
  speakUp(reason, readingTime(reason.child(0)!.get(Label)!));
}

/** For who looks for a free place: the room that the words would take beside a mark. */
export function roomForWhy(why: string): (mark: Point) => Box {
  const reason = written(why);
  const { width, height } = reason;
  reason.destroy();
  return mark => box.centredOn(placeBeside(mark, { width, height }), { width, height });
}
