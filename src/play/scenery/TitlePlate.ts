import { Component, Label, label, type Node, type NodeSpec, part, partOf, shape } from '#engine';
import { Mute } from '../answers/Mute';
import { ink, white } from './palette';
import { isShortWindow } from './stageSize';

/** Between the stage and the top bar, where two lines just fit. */
const Y = 472;
const TEXT_WIDTH = 660;
/** The height with one line. */
const HEIGHT = 88;
const PADDING = 32;
/** A line's height in letter sizes, and the room above and below the lines. */
const ROOMY = { line: 1.15, padding: 12 };
const TIGHT = { line: 1.08, padding: 8 };
const SIGN_GAP = 12;
/** Letter sizes in the order they are tried, each with the lines it may take. */
const FITS = [
  [50, 1],
  [46, 1],
  [42, 1],
  [40, 2],
  [36, 2],
  [32, 2],
  [30, Number.POSITIVE_INFINITY],
] as const;

/** Wraps the title and keeps the plate around it, also when a level changes or hides the title. */
class TitlePlate extends Component {
  title!: Label;
  /** Stands left of the title. */
  sign?: Node;
  private fitted: string | null = null;
  private isTight = false;

  override lateUpdate() {
    const { node, title } = this;
    node.opacity = title.node.active && title.text ? title.node.opacity : 0;
    if (title.text !== this.fitted || isShortWindow() !== this.isTight) this.fit();
  }

  private fit() {
    const { node, title, sign } = this;
    const signWidth = sign ? sign.width + SIGN_GAP : 0;
    this.fitted = title.text;
    this.isTight = isShortWindow();
    const { line, padding } = this.isTight ? TIGHT : ROOMY;
    for (const [size, lines] of FITS) {
      title.size = size;
      if (title.brokenLines().length <= lines) break;
    }
    title.lineHeight = title.size * line;
    const lines = title.brokenLines();
    title.node.height = lines.length * title.lineHeight;
    node.width = title.widthOf(...lines) + signWidth + 2 * PADDING;
    node.height = Math.max(HEIGHT, title.node.height + 2 * padding);
    // in a short window it grows only downwards, away from the buttons
    node.y = title.node.y = this.isTight ? Y - (node.height - HEIGHT) / 2 : Y;
    title.node.x = signWidth / 2;
    if (sign) sign.x = (sign.width - node.width) / 2 + PADDING;
  }
}

/**
 * A level's plate, with a sign if there is one, and the label "title" on it. Plate and label are siblings: the level
 * screen looks for the label on the root.
 */
export function titleOnPlate(text: string, sign?: NodeSpec): NodeSpec[] {
  const width = TEXT_WIDTH - (sign ? sign.props.width! + SIGN_GAP : 0);
  const title = label('title', text, { y: Y, width, height: 60 }, { size: 50, wraps: true });
  const fits = part(TitlePlate, { title: partOf(title, Label), sign });
  const plate = shape(
    'title plate',
    { y: Y },
    { fill: white, line: ink, radius: 44 },
    fits,
    part(Mute),
    ...(sign ? [sign] : []),
  );
  return [plate, title];
}
